import type { Locator, Page } from "@playwright/test";
import { kunQosh, qisqaSana, sanaKaliti } from "@/domain/core/sana";
import { expect, maydon, orqaga, test, tugma } from "./asos";

async function podalarga(page: Page) {
  await page.goto("/");
  await page.getByRole("tab", { name: "Yana", exact: true }).click();
  await tugma(page, "Xonalar va podalar").click();
}

test("from the list to a day of a batch's money, and back day by day", async ({ page, kir }) => {
  await kir("botir");
  await podalarga(page);
  await tugma(page, /^B-024/).click();
  await expect(page.getByText("Hozirgi foyda")).toBeVisible();
  const yuklash = page.waitForEvent("download");
  await tugma(page, "Excel").click();
  expect((await yuklash).suggestedFilename()).toBe("B-024-kunma-kun.xlsx");

  await tugma(page, "Kunma-kun tannarx").click();
  await tugma(page, /^20-kun/).click();
  await tugma(page, "Bugungi xarajat: nimalarga ketgani").click();
  await expect(page.getByRole("dialog").getByText("20-kun · Bugungi xarajat")).toBeVisible();
  await orqaga(page);
  await expect(page.locator("[aria-modal]")).toHaveCount(0);
  await tugma(page, /^21-kun/).click();
  await expect(page.getByText("21-kunda 1 tirik jo'ja")).toBeVisible();
  await expect(page.getByText(qisqaSana(kunQosh(sanaKaliti(Date.now()), -5)), { exact: true })).toBeVisible();
  // The first press of the phone's back button leaves the day, the second the page
  await orqaga(page);
  await expect(page.getByText("Har kun oxirida 1 tirik jo'ja narxi")).toBeVisible();
  await orqaga(page);
  await expect(page.getByText("B-024 · Partiya")).toBeVisible();
});

test("a name whose answer was lost can be corrected; a taken one is refused", async ({
  page,
  kir,
  server,
}) => {
  const [xojalik] = server.holat.xojaliklar;
  await kir("botir");
  await podalarga(page);
  await tugma(page, /^B-025/).click();
  const nomla = async (amal: RegExp, yorliq: string, nom: string) => {
    await tugma(page, "Boshqa amallar").click();
    await tugma(page, amal).click();
    await maydon(page, yorliq).fill(nom);
  };
  await nomla(/^Nomini o'zgartirish/, "Partiya nomi", "Qshki");
  server.holat.nosozliklar.push({ usul: "PATCH", uzil: "keyin" });
  await tugma(page, "Saqlash").click();
  await expect(page.getByText("Yozuv SAQLANMADI")).toBeVisible();
  await maydon(page, "Partiya nomi").fill("Qishki");
  await tugma(page, "Saqlash").click();
  await expect(page.getByText("B-025 · Qishki")).toBeVisible();
  expect(xojalik?.partiyalar.find((p) => p.kod === "B-025")?.nom).toBe("Qishki");

  await nomla(/^Xona nomini o'zgartirish/, "Xona nomi", "1-xona");
  await tugma(page, "Saqlash").click();
  await expect(page.getByText("Bu nom band — boshqa nom tanlang")).toBeVisible();
  await maydon(page, "Xona nomi").fill("Yangi bino");
  await tugma(page, "Saqlash").click();
  await expect(page.getByText(/^Yangi bino · Ross 308/)).toBeVisible();
});

test("the archive never shows live batches; an empty farm starts its first one with a tap", async ({
  page,
  kir,
  server,
}) => {
  const [xojalik] = server.holat.xojaliklar;
  await kir("botir");
  await podalarga(page);
  await expect(tugma(page, /^B-024/)).toBeVisible();
  server.holat.nosozliklar.push({ yol: "/podalar", kechikMs: 1500 });
  await tugma(page, "Boshqa amallar").click();
  await tugma(page, "Yopilganlar (arxiv)").click();
  await expect(page.getByText("Yopilgan podalar (arxiv)")).toBeVisible();
  await expect(tugma(page, /^B-024/)).toBeHidden();
  await expect(tugma(page, /^B-023/)).toBeVisible();

  Object.assign(xojalik!, { partiyalar: [], podalar: [] });
  await page.reload();
  await page.getByRole("tab", { name: "Yana", exact: true }).click();
  await tugma(page, "Xonalar va podalar").click();
  await expect(page.getByText("Hali partiya yo'q")).toBeVisible();
  await tugma(page, "Partiya boshlash").click();
  await expect(page.getByText("B-001 · Partiya")).toBeVisible();
  await expect(page.getByText("bosh tirik · noma'lum")).toBeVisible();
});

test("a farm of layers alone begins with a flock", async ({ page, kir, server, rasm }) => {
  server.holat.xojaliklar.find((x) => x.id === "chirchiq")!.podalar = [];
  await kir("botir", "chirchiq");
  await page.goto("/");
  await tugma(page, "Poda qo'shish").click();
  await expect(page.getByText("Birinchi podangizni qo'shing")).toBeVisible();
  await rasm("podalar-bosh");
  await tugma(page, "Yangi tuxumchi poda").click();
  await tugma(page, /^Xona: /).click();
  await expect(page.getByRole("button", { name: /^Katta xona/ })).toBeVisible();
});

test("stored lists that each send to the other direction leave the page standing", async ({
  page,
  kir,
  server,
  xatolar,
}) => {
  const x = server.holat.xojaliklar.find(({ id }) => id === "chirchiq")!;
  const [tuxumchi] = x.podalar;
  x.podalar.push({ ...tuxumchi!, id: "ona", kod: "ON-1", turi: "ONA_PODA" });
  await kir("botir", "chirchiq");
  await podalarga(page);
  await page.getByRole("radio", { name: "Ona poda 1" }).click();
  await expect(tugma(page, /^ON-1/)).toBeVisible();
  await orqaga(page);
  tuxumchi!.yopilganSana = tuxumchi!.joylashganSana;
  await tugma(page, "Xonalar va podalar").click();
  await expect(page.getByRole("radio", { name: "Tuxumchi 0" })).toBeVisible();
  await expect(tugma(page, /^ON-1/)).toBeVisible();
  expect(xatolar).toEqual([]);
});

test("who looks through the archive finds the card and the list again where he left them", async ({
  page,
  kir,
  server,
}) => {
  const { partiyalar } = server.holat.xojaliklar[0]!;
  const yopilgan = partiyalar.find((p) => p.kod === "B-021")!;
  for (let i = 1; i < 15; i++) partiyalar.push({ ...yopilgan, id: `b-0${i + 30}`, kod: `B-0${i + 30}` });
  /** How far the page is scrolled that this stands on. */
  const siljish = (nima: Locator) =>
    nima.evaluate((x) => {
      let ota: Element | null = x;
      while (ota && ota.scrollTop === 0) ota = ota.parentElement;
      return ota?.scrollTop ?? 0;
    });
  const surib = async (nima: Locator) => {
    await nima.scrollIntoViewIfNeeded();
    await expect.poll(() => siljish(nima)).toBeGreaterThan(50);
    // The page hears of a scroll for certain only 100 ms after its end; no finger is faster
    await page.waitForTimeout(200);
    return siljish(nima);
  };
  await kir("botir");
  await podalarga(page);
  await tugma(page, "Boshqa amallar").click();
  await tugma(page, "Yopilganlar (arxiv)").click();
  const qator = tugma(page, /^B-021/);
  const royxatda = await surib(qator);
  await qator.click();
  const kunmaKun = tugma(page, "Kunma-kun tannarx");
  const kartada = await surib(kunmaKun);
  await kunmaKun.click();
  await expect(page.getByText("Har kun oxirida 1 tirik jo'ja narxi")).toBeVisible();

  // A page that comes late stays at its top; on a busy machine every page would
  await page.evaluate(() => {
    const hozir = performance.now();
    performance.now = () => hozir;
  });
  await orqaga(page);
  await expect.poll(() => siljish(kunmaKun)).toBe(kartada);
  await orqaga(page);
  await expect.poll(() => siljish(qator)).toBe(royxatda);
});
