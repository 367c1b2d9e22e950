import type { Page } from "@playwright/test";
import { somMatn } from "@/domain/core/pul";
import { hamkorHisobi, hisobQoldigi, qoldiqMing, tirikBosh } from "@/server/ledger";
import { expect, maydon, oqtepa, orqaga, tanla, test, tugma } from "./asos";

const tab = (page: Page, nom: string) => page.getByRole("tab", { name: nom, exact: true });
const som = (tiyin: number) => somMatn(tiyin).replace(/\s/g, "\\s");

test("an owner's day: chicks and feed come, birds go at the gate, a wage is paid, someone is hired; the month tells it", async ({
  page,
  kir,
  server,
  rasm,
}) => {
  test.setTimeout(180_000);
  const x = oqtepa(server);
  const naqd = () => hisobQoldigi(x, "h-naqd");
  const beriladi = () =>
    x.taminotchilar.reduce((s, t) => s + hamkorHisobi(x, "TAMINOTCHI", t.id).qarzTiyin, 0);
  const boshi = { naqd: naqd(), yem: qoldiqMing(x, "y-1"), tirik: tirikBosh(x, "b-024")! };

  await kir("botir");
  await page.goto("/");

  // A third farm beside the two
  await tugma(page, /^Poda: /).click();
  await page.getByRole("button", { name: "Yangi xo'jalik" }).click();
  await maydon(page, "Xo'jalik nomi").fill("Bahor fermasi");
  await tugma(page, "Xo'jalikni qo'shish").click();
  await expect(page.getByText("Birinchi partiyani boshlang")).toBeVisible();

  // Chicks for the empty house, half of them on credit
  await tugma(page, "Oqtepa parranda").click();
  await tugma(page, "Partiya qo'shish").click();
  await tugma(page, /^Tovuq sonini kiritish/).click();
  await tugma(page, /^Kelgan kuni/).click();
  await tugma(page, "Tanlash").click();
  await maydon(page, /^Umumiy soni/).fill("5000");
  await tanla(page, "Ta'minotchi", "Jo'ja markazi");
  await maydon(page, /^1 jo'ja narxi/).fill("8000");
  await maydon(page, /^Hozir to'lanadi/).fill("5000000");
  await tanla(page, "Hisob", /^Naqd kassa/);
  await tugma(page, "Saqlash").click();
  await expect(page.getByLabel("Tirik bosh: 5 000")).toBeVisible();

  // Its first feed
  await tugma(page, /^Orqaga/).click();
  await tab(page, "Xarid").click();
  await page.getByRole("button", { name: "Xarid", exact: true }).last().click();
  await tugma(page, "Yem").click();
  await page.getByRole("radio", { name: "Start" }).click();
  await tanla(page, "Ta'minotchi", "Omad yem zavodi");
  await page.getByRole("radio", { name: "t", exact: true }).click();
  await maydon(page, /^Miqdor/).fill("2");
  await maydon(page, /^1 t narxi/).fill("5200000");
  await page.getByRole("radio", { name: "Qarzga" }).click();
  await tugma(page, "Saqlash").click();

  // Birds of the grown batch go at the gate
  await tab(page, "Bugun").click();
  await tugma(page, /^Poda: /).click();
  await tugma(page, /^B-024, /).click();
  await tab(page, "Savdo").click();
  await tugma(page, "+ Yangi").click();
  await page.getByRole("tab", { name: "Tirik", exact: true }).click();
  await maydon(page, "Sotiladigan bosh, bosh").fill("20");
  await maydon(page, "Tirik vazn (kg), kg").fill("36,5");
  await maydon(page, "Narx (so'm/kg), so'm/kg").fill("25000");
  await tugma(page, "To'lovga o'tish").click();
  await tanla(page, "Pul hisobi", /^Naqd/);
  await tugma(page, "Savdoni tasdiqlash").click();
  await expect(page.getByText(/^Sotuv S-/)).toBeVisible();

  await tab(page, "Pul").click();
  await tugma(page, "Barcha boʻlimlar").click();
  await tugma(page, "Xodimlar puli").click();
  await tugma(page, /^Jasur Toʻxtayev/).click();
  await tugma(page, "Ish haqi toʻlash").click();
  await expect(maydon(page, "Summa, soʻm")).toHaveValue(/^1\s500\s000$/);
  await tugma(page, "Toʻlovni tasdiqlash").click();
  await expect(page.getByText("Ish haqi · Jasur Toʻxtayev")).toBeVisible();

  await tab(page, "Yana").click();
  await tugma(page, /^Sozlamalar/).click();
  await tugma(page, /^Xodimlar/).click();
  await tugma(page, "Xodim qo'shish").click();
  await page.getByLabel("Ism va familiya").fill("Sherzod Qodirov");
  await expect(page.getByLabel("Login bo'sh")).toBeVisible();
  await page.getByRole("checkbox", { name: /^B-027/ }).click();
  await tugma(page, "Xodim yaratish").click();
  await expect(page.getByText("Xodim yaratildi")).toBeVisible();

  // What has moved, by the books and on the pages
  const kirim = 91_250_000;
  const chiqim = 500_000_000 + 150_000_000;
  expect({
    naqd: naqd() - boshi.naqd,
    yem: qoldiqMing(x, "y-1") - boshi.yem,
    tirik: tirikBosh(x, "b-024")! - boshi.tirik,
  }).toEqual({ naqd: kirim - chiqim, yem: 2_000_000, tirik: -20 });
  await orqaga(page);
  // A second tap on its tab leads to a tab's root
  await tab(page, "Pul").click();
  await tab(page, "Pul").click();
  await expect(tugma(page, new RegExp(`^Naqd, ${som(naqd())}`))).toBeVisible();
  await expect(tugma(page, new RegExp(`^Biz qarzdormiz, ${som(beriladi())}`))).toBeVisible();
  await rasm("ega-pul");
  await tab(page, "Yana").click();
  await tab(page, "Yana").click();
  await tugma(page, /^Hisobotlar/).click();
  await expect(page.getByRole("group", { name: "Hozir: B-024 · 27-kun" })).toContainText(/8\s660 bosh/);
  await tugma(page, /^Umumiy statistika/).click();
  await expect(tugma(page, /^Oylik: 26\s000\s000/)).toBeVisible();
  await rasm("ega-statistika");
});
