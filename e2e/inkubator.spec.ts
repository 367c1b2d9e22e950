import type { Page } from "@playwright/test";
import { tirikBosh } from "@/server/ledger";
import type { NamunaServer } from "@/server/och";
import { expect, och, tanla, test } from "./asos";

const tugma = (page: Page, nom: string | RegExp) => page.getByRole("button", { name: nom });
const maydon = (page: Page, nom: string | RegExp) => page.getByRole("textbox", { name: nom });
const sahifa = (page: Page, nom: string | RegExp) => page.getByRole("heading", { name: nom });
const oqtepa = (server: NamunaServer) => server.holat.xojaliklar.find((x) => x.id === "oqtepa")!;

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
  await rasm("ink-apparatlar");
  await tugma(page, /^Inkubator 1/).click();
  await expect(page.getByText(/^Ichidagi qo'yishlar/)).toBeVisible();
  await rasm("ink-apparat");
  await page.evaluate(() => globalThis.__sinov?.orqagaBos?.());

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
  await rasm("ink-jarayon");

  await tugma(page, "Tekshiruv yozish").click();
  await maydon(page, /^Lotok/).fill("C guruhi");
  await tanla(page, "Qamrov", "To'liq");
  await toldir(page, [
    [/^Tekshirilgan/, "400"],
    [/^Tiniq/, "30"],
    [/^Rivojlanish/, "10"],
  ]);
  await expect(page.getByText("40 dona")).toBeVisible();
  await rasm("ink-tekshiruv");
  await tugma(page, "Tekshiruvni saqlash").click();
  await tugma(page, /^Holat: /).click();
  await rasm("ink-tarix");
  await tugma(page, "Chiqarishga ko'chirish").click();
  await tanla(page, "Qabul apparati", /^Chiqarish 1/);
  await maydon(page, /^Ko'chirilgan/).fill("361");
  await expect(page.getByText("Apparatda 360 tuxum bor")).toBeVisible();
  await maydon(page, /^Ko'chirilgan/).fill("360");
  await maydon(page, /^Lotoklar/).fill("H guruh");
  await rasm("ink-kochirish");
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
  await rasm("ink-chiqish");
  await tugma(page, "Natijani tasdiqlash").click();
  await page.evaluate(() => globalThis.__sinov?.orqagaBos?.());
  await expect(page.getByText("82,5%")).toBeVisible();
  await rasm("ink-natija");

  await tugma(page, "Jo'jalarni taqsimlash").click();
  await tanla(page, "Broyler partiyasi", "B-026");
  await toldir(page, [
    [/^Partiyaga/, "300"],
    [/^Sotishga/, "0"],
  ]);
  await tanla(page, "Mas'ul", /^Olim/);
  await rasm("ink-taqsimlash");
  await tugma(page, "Taqsimlashni tasdiqlash").click();
  await expect(sahifa(page, "Xonalar va podalar")).toBeVisible();
  expect(tirikBosh(x, "b-026")).toBe(oldin + 300);

  await och(page, { nom: "inkZanjir", batchId: x.inkubatsiyalar[5]!.id });
  await expect(tugma(page, /^B-026 ga, 300 bosh/)).toBeVisible();
  await expect(page.getByText("20 bosh")).toBeVisible();
  await rasm("ink-zanjir");
});
