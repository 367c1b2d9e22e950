import type { Page } from "@playwright/test";
import { tirikBosh, Yozuvchi } from "@/server/ledger";
import { qoyishYoz } from "@/server/writes/qoyish";
import { expect, maydon, och, oqtepa, orqaga, tanla, test, tugma } from "./asos";

const sahifa = (page: Page, nom: string | RegExp) => page.getByRole("heading", { name: nom });

async function toldir(page: Page, maydonlar: [string | RegExp, string][]) {
  for (const [nom, matn] of maydonlar) await maydon(page, nom).fill(matn);
}

test("eggs of a lot and of its reserve become chicks of a broiler batch, and the chain tells it", async ({
  page,
  server,
  kir,
  rasm,
}) => {
  test.setTimeout(180_000);
  const x = oqtepa(server);
  const oldin = tirikBosh(x, "b-026")!;
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  await page.getByRole("tab", { name: "Yana", exact: true }).click();
  await tugma(page, /^Inkubator/).click();
  await expect(page.getByText("Muddati o'tgan", { exact: true })).toBeVisible();
  await rasm("ink-royxat");
  await page.getByRole("tab", { name: /^Apparatlar/ }).click();
  await tugma(page, /^Inkubator 1/).click();
  await expect(page.getByText(/^Ichidagi qo'yishlar/)).toBeVisible();
  await orqaga(page);

  await tugma(page, "Tuxum qo'yish").click();
  await tanla(page, "Apparat", /^Inkubator 2/);
  await maydon(page, /rezerv A-01/).fill("300");
  await maydon(page, /qo'yilishga tayyor/)
    .first()
    .fill("100");
  await maydon(page, /^Lotoklar/).fill("C guruhi");
  await expect(page.getByText("400 dona")).toBeVisible();
  await rasm("ink-qoyish");
  server.holat.nosozliklar.push({ usul: "POST", yol: /inkubatsiya$/, uzil: "keyin" });
  await tugma(page, "Qo'yishni tasdiqlash").click();
  await expect(page.getByText(/^Yozuv SAQLANMADI/)).toBeVisible();
  await tugma(page, "Qo'yishni tasdiqlash").click();
  await expect(sahifa(page, "I-06 · Inkubatsiya")).toBeVisible();
  expect(x.inkubatsiyalar).toHaveLength(6);

  await tugma(page, "Tekshiruv yozish").click();
  await maydon(page, /^Lotok/).fill("C guruhi");
  await tanla(page, "Qamrov", "To'liq");
  await toldir(page, [
    [/^Tekshirilgan/, "400"],
    [/^Tiniq/, "30"],
    [/^Rivojlanish/, "10"],
  ]);
  await expect(page.getByText("40 dona")).toBeVisible();
  await tugma(page, "Tekshiruvni saqlash").click();
  await tugma(page, /^Holat: /).click();
  await tugma(page, "Chiqarishga ko'chirish").click();
  await tanla(page, "Qabul apparati", /^Chiqarish 1/);
  await maydon(page, /^Ko'chirilgan/).fill("361");
  await expect(page.getByText("Apparatda 360 tuxum bor")).toBeVisible();
  await maydon(page, /^Ko'chirilgan/).fill("360");
  await maydon(page, /^Lotoklar/).fill("H guruh");
  await tugma(page, "Ko'chirishni tasdiqlash").click();
  await tugma(page, /^Jo'ja chiqishi/).click();
  await toldir(page, [
    [/^Urug'langan/, "12,5"],
    [/^Chiqqan/, "330"],
    [/^Sog'lom/, "320"],
    [/^Saralangan/, "10"],
  ]);
  await expect(tugma(page, "Natijani tasdiqlash")).toBeDisabled();
  await maydon(page, /^Urug'langan/).fill("");
  await tugma(page, "Natijani tasdiqlash").click();
  await expect(sahifa(page, "I-06 · Amallar va tarix")).toBeVisible();
  await orqaga(page);
  await expect(page.getByText("82,5%")).toBeVisible();
  await rasm("ink-natija");

  await tugma(page, "Jo'jalarni taqsimlash").click();
  await tanla(page, "Broyler partiyasi", "B-026");
  await toldir(page, [
    [/^Partiyaga/, "300"],
    [/^Sotishga/, "0"],
  ]);
  await tanla(page, "Mas'ul", /^Olim/);
  await tugma(page, "Taqsimlashni tasdiqlash").click();
  await expect(sahifa(page, "Xonalar va podalar")).toBeVisible();
  expect(tirikBosh(x, "b-026")).toBe(oldin + 300);

  await och(page, { nom: "inkZanjir", batchId: x.inkubatsiyalar[5]!.id });
  await expect(tugma(page, /^B-026 ga, 300 bosh/)).toBeVisible();
  await expect(page.getByText("20 bosh", { exact: true })).toBeVisible();
  await rasm("ink-zanjir");
});

test("eggs that somebody else has set meanwhile are not set in part by the next press", async ({
  page,
  server,
  kir,
}) => {
  const x = oqtepa(server);
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "tuxumQoyish" });
  await tanla(page, "Apparat", /^Inkubator 2/);
  const [birinchi, ikkinchi] = [maydon(page, /tayyor 512 dona/), maydon(page, /tayyor 1\s069 dona/)];
  await birinchi.fill("512");
  await ikkinchi.fill("500");
  await maydon(page, /^Lotoklar/).fill("C guruhi");
  let soni = 0;
  await page.route(/\/inkubatsiya$/, async (route) => {
    if (route.request().method() === "POST" && soni === 0) {
      qoyishYoz(new Yozuvchi(x, "jasur", Date.now()), route.request().postDataJSON());
      soni = x.inkubatsiyalar.length;
    }
    await route.continue();
  });
  await tugma(page, "Qo'yishni tasdiqlash").click();
  await expect(page.getByText("Ko'pi bilan 0")).toBeVisible();
  await expect(tugma(page, "Qo'yishni tasdiqlash")).toBeDisabled();
  // He may have set the first lot alone
  await maydon(page, /qolgan 0 dona/).fill("");
  // All that is left: set by a press that went unanswered, it can be pressed again, also after a look elsewhere
  await maydon(page, /tayyor 569 dona/).fill("569");
  server.holat.nosozliklar.push({ usul: "POST", yol: /inkubatsiya$/, uzil: "keyin" });
  await tugma(page, "Qo'yishni tasdiqlash").click();
  await expect(page.getByText(/tugmani yana bosing/)).toBeVisible();
  await och(page, { nom: "yordam" });
  await expect(maydon(page, "Xabar")).toBeVisible();
  await orqaga(page);
  await tugma(page, "Qo'yishni tasdiqlash").click();
  await expect(sahifa(page, "I-07 · Inkubatsiya")).toBeVisible();
  expect(x.inkubatsiyalar).toHaveLength(soni + 1);
});

test("chicks typed for the only open batch go to no other one that is open once it is closed", async ({
  page,
  server,
  kir,
}) => {
  const x = oqtepa(server);
  const [b24, b25, b26] = ["b-024", "b-025", "b-026"].map((id) => x.partiyalar.find((p) => p.id === id)!);
  const { bosqich } = b25!;
  b24!.bosqich = b25!.bosqich = "YOPILDI";
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "taqsimlash", batchId: x.inkubatsiyalar[1]!.id, tur: "BROYLER_PARTIYASIGA" });
  await expect(tugma(page, "Broyler partiyasi: B-026")).toBeVisible();
  await toldir(page, [
    [/^Partiyaga/, "100"],
    [/^Sotishga/, "0"],
  ]);
  await tanla(page, "Mas'ul", /^Olim/);
  Object.assign(b25!, { bosqich });
  b26!.bosqich = "YOPILDI";
  const oldin = tirikBosh(x, "b-025")!;
  await tugma(page, "Taqsimlashni tasdiqlash").click();
  await expect(tugma(page, "Broyler partiyasi: tanlanmagan")).toBeVisible();
  await expect(tugma(page, "Taqsimlashni tasdiqlash")).toBeDisabled();
  await tanla(page, "Broyler partiyasi", "B-025");
  await tugma(page, "Taqsimlashni tasdiqlash").click();
  await expect.poll(() => tirikBosh(x, "b-025")).toBe(oldin + 100);
});

test("a customer's eggs are hatched as a service: the price stays, the chicks go back", async ({
  page,
  server,
  kir,
  rasm,
}) => {
  const x = oqtepa(server);
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  await och(page, { nom: "mijozTuxum" });
  await tanla(page, "Mijoz", "Gulnora Ergasheva");
  await toldir(page, [
    [/^Tuxum soni/, "600"],
    [/^Qabul loti/, "MX-008"],
    [/^Kelishilgan/, "900000,5"],
  ]);
  await tugma(page, "Qabul hujjatini yaratish").click();
  await expect(page.getByLabel("Topshiriladigan jo'ja: Natija kiritilmagan")).toBeVisible();

  await och(page, { nom: "tuxumQoyish" });
  await tanla(page, "Apparat", /^Inkubator 2/);
  await page.getByRole("tab", { name: "Mijoz tuxumi" }).click();
  await maydon(page, /^MX-008/).fill("601");
  await expect(page.getByText("Ko'pi bilan 600")).toBeVisible();
  await maydon(page, /^MX-008/).fill("600");
  await maydon(page, /^Lotoklar/).fill("D guruhi");
  await tugma(page, "Qo'yishni tasdiqlash").click();
  await expect(tugma(page, "Manbalar: Mijoz loti MX-008")).toBeVisible();

  const batchId = x.inkubatsiyalar.at(-1)!.id;
  await och(page, { nom: "inkChiqish", batchId });
  await toldir(page, [
    [/^Chiqqan/, "500"],
    [/^Sog'lom/, "490"],
    [/^Saralangan/, "10"],
  ]);
  await tugma(page, "Natijani tasdiqlash").click();
  await tugma(page, "Mijozga topshirish").click();
  await maydon(page, /^Jo'ja soni/).fill("491");
  await expect(page.getByText("Qoldiqdan (490 bosh) oshmasin va 0 dan katta bo'lsin")).toBeVisible();
  await maydon(page, /^Jo'ja soni/).fill("200");
  await tugma(page, "Topshirishni tasdiqlash").click();
  await tugma(page, /^Xizmat hisob-kitobi/).click();
  await expect(page.getByLabel("Topshiriladigan jo'ja: 490 bosh (topshirilgan 200)")).toBeVisible();
  await expect(page.getByLabel(/^Qolgan to'lov: 900\s000,50 so'm/)).toBeVisible();
  await rasm("ink-xizmat-natija");
  await tugma(page, /^Xizmat hujjati · /).click();
  await expect(page.getByText(/^Inkubatsiya xizmati · MX-008/)).toBeVisible();
  await expect(page.getByText(/^0 ×/)).toHaveCount(0);
  // Such a document has no line that a sheet could show
  await expect(tugma(page, "Bekor qilish")).toBeVisible();
  await expect(tugma(page, "Tahrirlash")).toBeHidden();
});
