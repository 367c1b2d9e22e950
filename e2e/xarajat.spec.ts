import type { Page } from "@playwright/test";
import { hisobQoldigi, hujjatJami } from "@/server/ledger";
import { expect, och, oqtepa, orqaga, tanla, test } from "./asos";

type Holat = { holat: import("@/server/holat").Holat };
const tugma = (page: Page, name: string | RegExp) => page.getByRole("button", { name }).last();
const xarajatlar = (server: Holat) =>
  oqtepa(server).daftar.hujjatlar.filter((h) => h.turi === "XARAJAT" && !h.bekor);
const partiyasi = (server: Holat) => {
  const { id } = oqtepa(server).partiyalar.find((p) => p.yopilganSana === null)!;
  return id;
};
/** What the batch has cost by the expenses booked on it. */
const partiyaXarajati = (server: Holat, batchId: string) =>
  xarajatlar(server)
    .filter((h) => h.qatorlar[0]?.birlikId === batchId)
    .reduce((s, h) => s + hujjatJami(h), 0);

/** An expense of 1 000 soʻm and 1 tiyin, up to its save button. */
const SHAKLLAR = [
  {
    nom: "from a batch",
    saqlash: "Saqlash",
    async toldir(page: Page, batchId: string) {
      await och(page, {
        nom: "xarajatYozish",
        hisoblash: "JAMI",
        yonalish: "BROYLER",
        bog: `BROYLER:${batchId}`,
        qaytish: "OYNA",
        orqaMatn: "Xarid",
      });
      await tugma(page, /^Kommunal.* › Gaz$/).click();
      await page.getByLabel(/^Summa/).fill("1000,01");
      await tanla(page, "Hisob", /^Naqd/);
    },
    bog: true,
  },
  {
    nom: "from the money centre",
    saqlash: "Xarajatni saqlash",
    async toldir(page: Page) {
      await och(page, { nom: "xarajatYozish", hisoblash: "JAMI", korinish: "PUL" });
      await page.getByLabel("Miqdor, soʻm").fill("1000,01");
      await tugma(page, /^Toifa/).click();
      await page.locator("[aria-modal]").getByRole("button", { name: /^Gaz/ }).click();
      await tugma(page, /^Biriktirish/).click();
      await page
        .locator("[aria-modal]")
        .getByRole("button", { name: /^Umumiy/ })
        .click();
      await tugma(page, /^Hisob/).click();
      await page.locator("[aria-modal]").getByRole("button", { name: /^Naqd/ }).click();
    },
    bog: false,
  },
];

for (const { nom, toldir, saqlash, bog } of SHAKLLAR) {
  test(`an expense ${nom}: online, offline and with its answer lost, each once`, async ({
    page,
    kir,
    server,
    tarmoq,
  }) => {
    test.slow();
    const batchId = partiyasi(server);
    const [soni, naqd] = [xarajatlar(server).length, hisobQoldigi(oqtepa(server), "h-naqd")];
    const tekshir = (marta: number) => {
      const yangilar = xarajatlar(server).slice(soni);
      expect(yangilar.map((h) => [hujjatJami(h), h.qatorlar[0]?.birlikId ?? null])).toEqual(
        Array.from({ length: marta }, () => [100001, bog ? batchId : null]),
      );
      expect(hisobQoldigi(oqtepa(server), "h-naqd")).toBe(naqd - marta * 100001);
    };
    await kir("botir");
    await page.goto("/");

    await toldir(page, batchId);
    await tugma(page, saqlash).click();
    await expect(tugma(page, saqlash)).toBeHidden();
    tekshir(1);

    await toldir(page, batchId);
    await tarmoq.uz();
    await tugma(page, saqlash).click();
    await expect(page.getByText("Qoralama saqlandi")).toBeVisible();
    tekshir(1);
    await tarmoq.ula();
    await expect(page.getByText("Yuborilmagan yozuv yoʻq")).toBeVisible({ timeout: 15_000 });
    tekshir(2);

    await toldir(page, batchId);
    server.holat.nosozliklar.push({ usul: "POST", yol: /xarajat$/, uzil: "keyin" });
    await tugma(page, saqlash).click();
    await expect(page.getByText("Yuborilmagan yozuv yoʻq")).toBeVisible({ timeout: 25_000 });
    tekshir(3);
  });
}

const panelda = (page: Page, nom: string | RegExp) =>
  page.locator("[aria-modal]").getByRole("button", { name: nom }).last();

test("a debt of a batch is corrected and voided: its cost and the cash follow", async ({
  page,
  kir,
  server,
}) => {
  const x = oqtepa(server);
  const batchId = partiyasi(server);
  const naqd = hisobQoldigi(x, "h-naqd");
  const sarfi = () => partiyaXarajati(server, batchId);
  const boshi = sarfi();
  await kir("botir");
  await page.goto("/");
  await och(page, {
    nom: "xarajatYozish",
    hisoblash: "BOSHIGA",
    yorliq: "So‘yuvchi",
    bog: `BROYLER:${batchId}`,
    toifaId: x.toifalar.find((t) => t.templateKey === "expense.service.slaughter")!.id,
  });
  await page.getByLabel(/^Bosh soni/).fill("100");
  await page.getByLabel(/^Bir bosh uchun/).fill("1500");
  await tanla(page, "Xizmat ko'rsatuvchi", "+ Yangi kontragent");
  await page.getByLabel(/^Ism \/ nom/).fill("Usta Karim");
  await page.getByRole("tab", { name: "Qisman" }).click();
  await page.getByLabel(/^Hozir to'lanadi/).fill("50000");
  await tanla(page, "Hisob", /^Naqd/);
  await tugma(page, "7 kundan keyin").click();
  await tugma(page, "Xarajatni saqlash").click();
  await expect(page.getByText("Partiyaning o'z xarajati", { exact: false })).toBeVisible();
  expect([sarfi() - boshi, naqd - hisobQoldigi(x, "h-naqd")]).toEqual([15_000_000, 5_000_000]);

  await tugma(page, /^Xizmat/).click();
  await tugma(page, "Hujjatlarni ko'rish").click();
  await page
    .getByRole("button", { name: /^XR-.* tafsiloti$/ })
    .first()
    .click();
  await tugma(page, /tuzataman/).click();
  await page.getByLabel("To'g'ri qiymat").fill("400");
  await page.getByLabel("Nima xato ketdi?").fill("Narx xato yozilgan");
  await expect(page.getByText(/undan kam qilib bo'lmaydi/)).toBeVisible();
  await page.getByLabel("To'g'ri qiymat").fill("1000");
  await tugma(page, "Davom etish").click();
  await panelda(page, "Ha, saqlash").click();
  await expect(page.getByText("O'zgarishlar tarixi")).toBeVisible();
  expect(sarfi() - boshi).toBe(10_000_000);

  await tugma(page, /o'chiraman/).click();
  await page.getByLabel("Nega o'chiramiz?").fill("Ikki marta yozilgan");
  await tugma(page, "Davom etish").click();
  await panelda(page, "Ha, o'chirish").click();
  await expect(page.getByText("O'chirilgan — hisobotlarga kirmaydi")).toBeVisible();
  expect([sarfi(), hisobQoldigi(x, "h-naqd")]).toEqual([boshi, naqd]);
});

test("a wage by way of a payroll category; a new category with a long name, hidden later", async ({
  page,
  kir,
  server,
}) => {
  test.slow();
  const x = oqtepa(server);
  const soni = xarajatlar(server).length;
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "xarajatTurlari" });
  await tugma(page, "Yangi toifa").click();
  await page
    .getByLabel(/^Toifa nomi/)
    .pressSequentially("Qadoqlash va saralash uchun ishlatiladigan materiallar, idishlar");
  await panelda(page, "Qo'shish").click();
  const nom = "Qadoqlash va saralash uchun ishlatiladig";
  await expect(tugma(page, nom)).toHaveAttribute("aria-selected", "true");
  await expect(tugma(page, "Xarajat yozish")).toBeEnabled();

  await tugma(page, /^Oylik/).click();
  await tugma(page, "Xarajat yozish").click();
  await tanla(page, "Xodim", server.holat.foydalanuvchilar.find((f) => f.xojaliklar.includes(x.id))!.ism);
  await page.getByLabel(/^Hisoblangan/).fill("3000000");
  await page.getByRole("tab", { name: "Qarzga" }).click();
  await tugma(page, "14 kundan keyin").click();
  await tugma(page, "Oylikni tasdiqlash").click();
  await expect(page.getByText("Oylik tafsiloti").first()).toBeVisible();
  const yangi = xarajatlar(server).slice(soni);
  expect(yangi.map((h) => [hujjatJami(h), h.xodimId !== null, h.davr?.length])).toEqual([
    [300_000_000, true, 7],
  ]);
  // Written wrongly, it is taken back
  await tugma(page, "Hujjatlarni ko'rish").click();
  await tugma(page, `${yangi[0]!.raqam} tafsiloti`).click();
  await tugma(page, /o'chiraman/).click();
  await page.getByLabel("Nega o'chiramiz?").fill("Boshqa xodimniki");
  await tugma(page, "Davom etish").click();
  await panelda(page, "Ha, o'chirish").click();
  await expect(page.getByText("O'chirilgan — hisobotlarga kirmaydi")).toBeVisible();
  expect(yangi[0]!.bekor).toBe(true);

  // The batch that was picked in the expense form goes on to the wage
  await och(page, { nom: "xarajatYozish", hisoblash: "JAMI", korinish: "PUL" });
  await tugma(page, /^Biriktirish/).click();
  await panelda(page, /^B-025/).click();
  await tugma(page, /^Toifa/).click();
  await page.locator("[aria-modal]").getByRole("button", { name: /Oylik/ }).first().click();
  await expect(tugma(page, /^Bog'lash: B-025/)).toBeVisible();

  await och(page, { nom: "xarajatYozish", hisoblash: "JAMI" });
  await tugma(page, /^Barcha toifalar/).click();
  await panelda(page, /^Toifalarni sozlash/).click();
  await page.getByRole("switch", { name: `${nom}: ko'rinadi` }).click();
  await panelda(page, "Tayyor").click();
  await panelda(page, "Yashirish").click();
  await expect(page.getByText("Toifalarni sozlash")).toBeHidden();
  expect(x.toifalar.find((t) => t.nom === nom)?.yashirin).toBe(true);
});

test("a correction stands on the expense alone that it was typed for", async ({ page, kir, server }) => {
  const yoqilgi = xarajatlar(server).filter((h) => h.qatorlar[0]?.nom.startsWith("Yoqil"));
  const hujjatniOch = (i: number) => tugma(page, `${yoqilgi.at(i)!.raqam} tafsiloti`).click();
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "toifaTafsilot", otaId: "oqtepa:expense.transport", nom2: "Transport" });
  await tugma(page, "Hujjatlarni ko'rish").click();
  await hujjatniOch(-1);
  await tugma(page, /tuzataman/).click();
  await page.getByLabel("To'g'ri qiymat").fill("1400000");
  await orqaga(page);
  await hujjatniOch(-2);
  await expect(tugma(page, /tuzataman/)).toBeVisible();
  await expect(page.getByLabel("To'g'ri qiymat")).toBeHidden();
});
