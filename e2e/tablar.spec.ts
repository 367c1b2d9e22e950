import type { Page } from "@playwright/test";
import { expect, test } from "./asos";

const tab = (page: Page, nom: string) => page.getByRole("tab", { name: nom, exact: true });
const qator = (page: Page, nom: string) => page.getByRole("button", { name: nom });

async function markaz(qism: ReturnType<Page["locator"]>) {
  const quti = (await qism.boundingBox())!;
  return { x: quti.x + quti.width / 2, y: quti.y + quti.height / 2 };
}
const tuxumJoyi = (page: Page) => markaz(page.getByRole("tablist").locator("> div > div").last());

test.describe("with motion", () => {
  test.use({ harakat: true });

  test("the egg jumps to the pressed tab, and turns round in the air", async ({ page, kir }) => {
    await page.clock.install();
    await kir("botir");
    await page.goto("/");
    const bugun = await markaz(tab(page, "Bugun"));
    const pul = await markaz(tab(page, "Pul"));
    await expect.poll(async () => (await tuxumJoyi(page)).x).toBeCloseTo(bugun.x, 0);
    const yerda = await tuxumJoyi(page);
    await page.clock.pauseAt(Date.now() + 60_000);

    await tab(page, "Yana").dispatchEvent("click");
    await page.clock.runFor(160);
    const havoda = await tuxumJoyi(page);
    expect(havoda.x).toBeGreaterThan(bugun.x + 50);
    expect(yerda.y - havoda.y).toBeGreaterThan(22);
    await tab(page, "Pul").dispatchEvent("click");
    await page.clock.runFor(16);
    const burilgach = await tuxumJoyi(page);
    expect(Math.hypot(burilgach.x - havoda.x, burilgach.y - havoda.y)).toBeLessThan(25);
    await page.clock.runFor(500);
    expect((await tuxumJoyi(page)).x).toBeCloseTo(pul.x, 0);

    await tab(page, "Pul").dispatchEvent("click");
    await page.clock.runFor(130);
    expect(yerda.y - (await tuxumJoyi(page)).y).toBeGreaterThan(5);
  });
});

test("with reduced motion the egg is there at once; the bar makes way for the keyboard", async ({
  page,
  kir,
}) => {
  await page.clock.install();
  await kir("botir");
  await page.goto("/");
  await expect(tab(page, "Bugun")).toHaveAttribute("aria-selected", "true");
  const yana = await markaz(tab(page, "Yana"));
  await page.clock.pauseAt(Date.now() + 60_000);
  await tab(page, "Yana").dispatchEvent("click");
  await page.clock.runFor(17);
  expect((await tuxumJoyi(page)).x).toBeCloseTo(yana.x, 0);
  await page.clock.resume();
  for (const boyi of [300, 0]) {
    await page.evaluate((b) => globalThis.__sinov?.klaviatura?.(b), boyi);
    await expect(page.getByRole("tablist")).toBeVisible({ visible: boyi === 0 });
  }
  expect((await tuxumJoyi(page)).x).toBeCloseTo(yana.x, 0);
});

const YOZUV = {
  marshrut: "/pul/tolov",
  usul: "POST",
  yol: "/pul/tolov",
  tana: { mijozId: "m1", summaTiyin: 100 },
  yaratildi: "2026-01-05T08:00:00.000Z",
  kontragent: "m:m1",
  urinishlar: 1,
  oxirgiUrinish: null,
  oxirgiStatus: 422,
  oxirgiKod: null,
  noaniq: false,
  noaniqVaqt: null,
  tekshiruv: 0,
  xato: null,
  korinish: { sarlavha: "Mijozdan to'lov", qatorlar: [] },
};

test("the More tab of the owner, with unsent records", async ({ page, kir, rasm }) => {
  const royxat = ["XATO", "BLOK", "BLOK"].map((holat, i) => ({
    ...YOZUV,
    id: `y${i}`,
    seq: i + 1,
    idempotencyKey: `kalit-${i}`,
    holat,
    blokId: i ? "y0" : null,
  }));
  await page.addInitScript(
    (matn) => localStorage.setItem("hujjat:yozuv-navbati-botir-oqtepa.json", matn),
    JSON.stringify({ v: 3, userId: "botir", xojalikId: "oqtepa", keyingiSeq: 4, royxat }),
  );
  await kir("botir");
  await page.goto("/");
  await tab(page, "Yana").click();
  await expect(qator(page, "Yuborilmagan yozuvlar")).toContainText("3 ta yuborilmagan · 1 xato");
  await rasm("yana-egasi");
  await qator(page, "Yem va ombor").click();
  await expect(qator(page, "Yem va ombor")).toBeHidden();
  await tab(page, "Yana").click();
  await expect(qator(page, "Yem va ombor")).toBeVisible();
});

test("closed sections: locked for a manager, left out for a daily worker", async ({
  page,
  server,
  kir,
  rasm,
}) => {
  const kim = server.holat.foydalanuvchilar.find((f) => f.login === "dilnoza")!;
  kim.ism = "Dilnozaxon Abdurahmonova-Toʻxtasinova";
  kim.ruxsatlar = ["broyler.korish"];
  kim.qatorTaqiqlari = ["broyler.korish:soyish", "broyler.korish:hisobot"];
  await kir("dilnoza");
  await page.goto("/");
  await tab(page, "Yana").click();
  await expect(qator(page, "Xonalar va podalar")).toBeEnabled();
  for (const nom of ["Inkubator", "So'yish va go'sht", "Hisobotlar"])
    await expect(qator(page, `${nom}, Ruxsat yo'q`)).toBeDisabled();
  await expect(page.getByText("Ta'minot")).toBeHidden();
  await rasm("yana-boshqaruvchi");

  kim.rol = "KUNLIK_ISHCHI";
  kim.qatorTaqiqlari.push("broyler.korish:podalar");
  await page.reload();
  await tab(page, "Yana").click();
  await expect(qator(page, "Sozlamalar, Ko'rinish · yordam va aloqa")).toBeVisible();
  for (const nom of ["Ishlab chiqarish", "Hisobotlar"]) await expect(page.getByText(nom)).toBeHidden();
  await expect(page.getByRole("tab")).toHaveCount(2);
  await rasm("yana-ishchi");
});
