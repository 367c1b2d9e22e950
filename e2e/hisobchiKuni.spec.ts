import type { Page } from "@playwright/test";
import { amaldagiRuxsatlar } from "@/access/ruxsat";
import { somMatn } from "@/domain/core/pul";
import { hamkorHisobi, hisobQoldigi } from "@/server/ledger";
import { expect, oqtepa, test, tugma } from "./asos";

const miqdor = (page: Page) => page.getByLabel("Miqdor, soʻm");
/** As a screen reader says it, whichever blanks stand in it. */
const som = (tiyin: number) => new RegExp(`${somMatn(tiyin).replace(/\s/g, "\\s")}\\ssoʻm`);

test("an accountant's day: debts taken in and paid, the cash counted short, a wrong payment voided; all pages agree", async ({
  page,
  kir,
  server,
  rasm,
}) => {
  test.setTimeout(120_000);
  const x = oqtepa(server);
  const nigora = server.holat.foydalanuvchilar.find((f) => f.id === "nigora")!;
  nigora.ruxsatlar = [...amaldagiRuxsatlar({ rol: nigora.rol, ruxsatlar: [] }), "pul.sverka", "moliya.bekor"];
  const chorsu = () => hamkorHisobi(x, "MIJOZ", "m-1").qarzTiyin;
  const anvar = () => hamkorHisobi(x, "MIJOZ", "m-2").qarzTiyin;
  const taminotchi = () => hamkorHisobi(x, "TAMINOTCHI", "t-1").qarzTiyin;
  const naqd = () => hisobQoldigi(x, "h-naqd");
  const boshi = { chorsu: chorsu(), anvar: anvar(), taminotchi: taminotchi(), naqd: naqd() };
  const pulTabi = () => page.getByRole("tab", { name: "Pul", exact: true }).click();
  const naqdni = async (qator: RegExp) => {
    await tugma(page, qator).click();
    await page.locator("[aria-modal]").getByRole("button", { name: /^Naqd/ }).first().click();
  };
  const qabulQil = async (mijoz: RegExp, summa: string, hujjat?: RegExp) => {
    await pulTabi();
    await tugma(page, /^Bizga qarzdor/).click();
    await tugma(page, mijoz).first().click();
    await tugma(page, "Pul qabul qilish").click();
    if (hujjat) await page.getByRole("checkbox", { name: hujjat }).click();
    await miqdor(page).fill(summa);
    await naqdni(/^Qaysi hisobga/);
    await tugma(page, /qabul qilish$/).click();
    await expect(miqdor(page)).toBeHidden();
  };

  await kir("nigora");
  await page.goto("/");

  // A part of a debt, and then another customer's money under this one's name
  await qabulQil(/^Chorsu/, "10000000,50");
  await expect(page.getByRole("group", { name: som(boshi.chorsu - 1_000_000_050) })).toBeVisible();
  await qabulQil(/^Chorsu/, "700000", /^S-0114/);
  expect([boshi.chorsu - chorsu(), naqd() - boshi.naqd]).toEqual([1_070_000_050, 1_070_000_050]);

  await pulTabi();
  await tugma(page, /^Biz qarzdormiz/).click();
  await tugma(page, new RegExp(`^${x.taminotchilar.find((t) => t.id === "t-1")!.nom}`)).click();
  await tugma(page, "Toʻlov qilish").click();
  await miqdor(page).fill("2000000");
  await naqdni(/^Qaysi hisobdan/);
  await tugma(page, /toʻlash$/).click();
  await expect(miqdor(page)).toBeHidden();
  expect(boshi.taminotchi - taminotchi()).toBe(200_000_000);

  // The wrong one is found in the journal, voided, and entered where it belongs
  await pulTabi();
  await tugma(page, "Barcha boʻlimlar").click();
  await tugma(page, "Hujjatlar jurnali").click();
  await tugma(page, /\+700\s000/).click();
  await tugma(page, "Tuzatish").click();
  await page.getByLabel("Sabab, majburiy").fill("Anvarning puli");
  await tugma(page, "Tuzatishni tasdiqlash").click();
  await tugma(page, "Bekor qilish").last().click();
  await expect(page.getByText("Sabab: Anvarning puli")).toBeVisible();
  await qabulQil(/^Anvar/, "700000");
  expect([boshi.chorsu - chorsu(), boshi.anvar - anvar()]).toEqual([1_000_000_050, 70_000_000]);

  // 50 000 soʻm are missing from the box
  await pulTabi();
  await tugma(page, "Barcha boʻlimlar").click();
  await tugma(page, "Kassani tekshirish").click();
  await tugma(page, "Yangi tekshiruv").click();
  await page.getByLabel("Sanalgan summa, soʻm").fill(somMatn(naqd() - 5_000_000));
  await tugma(page, "Natijani koʻrish").click();
  await expect(page.getByRole("group", { name: /^Kamomad, 50\s000\ssoʻm$/ })).toBeVisible();
  await tugma(page, "Masʻulga yuborish").click();
  await expect(page.getByText(/masʻul koʻrib chiqmoqda/)).toBeVisible();

  // Until the owner has looked at the count the books stand as they were, on every page
  expect(naqd()).toBe(boshi.naqd + 1_000_000_050 + 70_000_000 - 200_000_000);
  await pulTabi();
  await expect(tugma(page, new RegExp(`^Naqd, ${som(naqd()).source}`))).toBeVisible();
  const olinadi = x.mijozlar.reduce((s, m) => s + hamkorHisobi(x, "MIJOZ", m.id).qarzTiyin, 0);
  await expect(tugma(page, new RegExp(`^Bizga qarzdor, ${som(olinadi).source}`))).toBeVisible();
  await rasm("hisobchi-kuni");
  await tugma(page, /^Naqd, /).click();
  await expect(page.getByLabel(new RegExp(`^Naqd kassa, ${som(naqd()).source}`))).toBeVisible();
  await pulTabi();
  await tugma(page, /^Biz qarzdormiz/).click();
  await expect(tugma(page, new RegExp(`^Omad yem zavodi, ${som(taminotchi()).source}`))).toBeVisible();
});
