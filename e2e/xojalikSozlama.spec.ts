import type { Page } from "@playwright/test";
import { expect, och, tanla, test, aniqTugma as tugma } from "./asos";
import { kirilgan } from "./kirilgan";

const qator = (page: Page, nom: string) => page.getByRole("button", { name: new RegExp(`^${nom}`) });

test("another farm's settings open for that farm alone, also for one that this phone didn't know", async ({
  page,
  kir,
  server,
  rasm,
}) => {
  const [oqtepa, chirchiq] = server.holat.xojaliklar;
  const kim = server.holat.foydalanuvchilar.find((f) => f.login === "botir")!;
  kim.xojaliklar = ["oqtepa"];
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "fermalar" });
  await expect(page.getByText("1 ta", { exact: true })).toBeVisible();
  kim.xojaliklar = ["oqtepa", "chirchiq"];
  await page.getByPlaceholder("Ferma nomi").fill("chir");
  await qator(page, "Chirchiq tuxum").click();
  const nom = page.getByLabel("Xo'jalik nomi");
  await expect(nom).toHaveValue("Chirchiq tuxum");
  await nom.fill("Chirchiq oltin tuxum");
  await tanla(page, "Vaqt mintaqasi", "Asia/Samarkand");
  server.holat.nosozliklar.push({ usul: "POST", yol: "/sozlamalar/xojalik", kechikMs: 1000 });
  await tugma(page, "Sozlamalarni saqlash").click();
  // An edit made during the save waits for the next one
  await page.getByRole("checkbox", { name: "Broyler" }).click();
  await tugma(page, "Sozlamalarni saqlash").click();
  await expect(page.getByRole("checkbox", { name: "Broyler" })).toBeChecked();
  await expect.poll(() => chirchiq!.yonalishlar).toEqual(["BROYLER", "TUXUMCHI"]);
  await expect(tugma(page, "Sozlamalarni saqlash")).toBeDisabled();
  expect([oqtepa!.nom, chirchiq!.nom]).toEqual(["Oqtepa parranda", "Chirchiq oltin tuxum"]);
  expect(chirchiq!.vaqtMintaqasi).toBe("Asia/Samarkand");

  await page.getByRole("checkbox", { name: "Tuxumchi" }).click();
  await tugma(page, "Sozlamalarni saqlash").click();
  await expect(page.getByText(/faol partiya yoki poda bor/)).toBeVisible();
  await rasm("xojalik-rad");
  await page.getByRole("switch").scrollIntoViewIfNeeded();
  server.holat.nosozliklar.push({ usul: "POST", yol: "/sozlamalar/xodim-korinishi", uzil: "keyin" });
  await page.getByRole("switch").click();
  await expect.poll(() => chirchiq!.cheklanganSavdoKorinadi).toBe(false);
  await expect(page.getByRole("switch")).toBeEnabled();
  await expect(page.getByRole("switch")).not.toBeChecked();
  await expect(page.getByText(/SAQLANMADI/)).toHaveCount(0);
  await rasm("xojalik-past");
  await page.getByRole("button", { name: /^Orqaga/ }).click();
  await expect(qator(page, "Chirchiq oltin tuxum")).toContainText("Joriy");
});

test("a farm that is found too late doesn't open under somebody who has gone on", async ({
  page,
  kir,
  server,
}) => {
  const kim = server.holat.foydalanuvchilar.find((f) => f.login === "botir")!;
  kim.xojaliklar = ["oqtepa"];
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "sozlamalar" });
  await expect(qator(page, "Fermalar")).toContainText("1 ta");
  kim.xojaliklar = ["oqtepa", "chirchiq"];
  await qator(page, "Fermalar").click();
  server.holat.nosozliklar.push({ yol: "/men", kechikMs: 1500 });
  await qator(page, "Chirchiq tuxum").click();
  await page.getByRole("button", { name: /^Orqaga/ }).click();
  await expect(qator(page, "Fermalar")).toContainText("2 ta");
  await expect(qator(page, "Fermalar")).toContainText("Joriy: Oqtepa parranda");
});

test("the day's reminders follow their settings", async ({ page, kir, server }) => {
  await kir("botir");
  await page.goto("/");
  const eslatmalar = page.getByRole("button", { name: /^Eslatmalar: / });
  await expect(eslatmalar).toBeVisible();
  const oldin = await eslatmalar.getAttribute("aria-label");
  await och(page, { nom: "eslatmaSozlama" });
  const chegara = page.getByLabel(/Yem zaxirasi chegarasi/);
  await chegara.fill("61");
  await expect(page.getByText("Yem chegarasi 1–60 kun oralig'ida butun son")).toBeVisible();
  await chegara.fill("60");
  await page.getByLabel("Tinch vaqt boshi").fill("");
  await expect(page.getByText("Tinch vaqtning boshi va oxirini birga kiriting")).toBeVisible();
  await page.getByLabel("Tinch vaqt boshi").fill("2130");
  await tugma(page, "Sozlamalarni saqlash").click();
  await expect(eslatmalar).not.toHaveAttribute("aria-label", oldin!);
  expect(server.holat.xojaliklar[0]!.eslatma).toMatchObject({ yemChegaraKun: 60, tinchBoshi: "21:30" });
});

test("a package is added once and changed; the history tells of a correction", async ({
  page,
  kir,
  server,
  rasm,
}) => {
  const { qadoqlar } = server.holat.xojaliklar[0]!;
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "qadoqlar" });
  await tugma(page, "Qadoq qo'shish").click();
  await page.getByLabel("Nomi").fill("Quti 360");
  await page.getByLabel(/Bir qadoqdagi miqdor,/).fill("360");
  server.holat.nosozliklar.push({ usul: "POST", yol: "/qadoq", uzil: "keyin" });
  await tugma(page, "Saqlash").click();
  await expect(page.getByText(/SAQLANMADI/)).toBeVisible();
  await tugma(page, "Saqlash").click();
  await qator(page, "Yem qopi").click();
  await expect(page.getByLabel(/Bir qadoqdagi miqdor,/)).toHaveValue("12,5");
  await page.getByRole("tab", { name: "Nofaol" }).click();
  await tugma(page, "Saqlash").click();
  await expect(qator(page, "Quti 360")).toBeVisible();
  expect(qadoqlar.filter((q) => q.nom === "Quti 360")).toMatchObject([{ sigim: 360, faol: true }]);
  expect(qadoqlar[1]).toMatchObject({ sigim: 12.5, faol: false });

  const kun = new Date(Date.now() + 5 * 3_600_000 - 86_400_000).toISOString().slice(0, 10);
  await och(page, { nom: "kunlikTuzatish", id: `b-024:${kun}` });
  await tanla(page, "Tuzatiladigan qiymat", /^Suv/);
  await page.getByLabel(/^To'g'ri qiymat/).fill("2500");
  await page.getByLabel("Tuzatish sababi").fill("Hisoblagich xato o'qilgan");
  await tugma(page, "Tuzatishni tasdiqlash").click();
  await expect(qator(page, "Quti 360")).toBeVisible();
  await och(page, { nom: "hujjatTarixi", turi: "DAILY_LOG", id: `b-024:${kun}` });
  await expect(page.getByText("Sabab: Hisoblagich xato o'qilgan")).toBeVisible();
  await rasm("hujjat-tarixi");
});

test("each role finds what is its own; without a network nothing is saved from a stored copy", async ({
  page,
  browser,
  kir,
  server,
  tarmoq,
  rasm,
}) => {
  const ishchi = await browser.newPage({ baseURL: server.manzil });
  await kirilgan(ishchi.context(), server, "jasur");
  await ishchi.goto("/");
  await och(ishchi, { nom: "sozlamalar" });
  await expect(qator(ishchi, "Yordam va aloqa")).toBeVisible();
  for (const nom of ["Oqtepa parranda sozlamasi", "Xodimlar", "Eslatmalar"])
    await expect(qator(ishchi, nom)).toHaveCount(0);

  await kir("nigora");
  await page.goto("/");
  await och(page, { nom: "sozlamalar" });
  await expect(qator(page, "Xodimlar, Ruxsat yo'q")).toBeDisabled();
  await rasm("sozlamalar-hisobchi");
  await och(page, { nom: "xojalikSozlama" });
  await expect(page.getByLabel("Xo'jalik nomi")).toBeVisible();
  await page.waitForTimeout(500);
  await tarmoq.uz();
  await page.reload();
  await och(page, { nom: "xojalikSozlama" });
  await page.getByLabel("Xo'jalik nomi").fill("Eski nusxa");
  await expect(tugma(page, "Sozlamalarni saqlash")).toBeDisabled();
  await rasm("xojalik-oflayn");
  // The own account is never kept on the phone
  await och(page, { nom: "profil" });
  await expect(page.getByRole("button", { name: /qayta urinish uchun/ })).toBeVisible();
  await rasm("profil-oflayn");
});
