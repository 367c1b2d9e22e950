import type { Page } from "@playwright/test";
import { tirikBosh } from "@/server/ledger";
import type { NamunaServer } from "@/server/och";
import { expect, maydon, och, oqtepa, orqaga, sur, tanla, test, tugma } from "./asos";

const tab = (page: Page, name: string) => page.getByRole("tab", { name, exact: true });

test("a chosen day stays over a detour, and its cancelled sale leaves every total", async ({ page, kir }) => {
  await kir("botir");
  await page.goto("/");
  await tab(page, "Savdo").click();
  await expect(tugma(page, /^Chorsu go'sht do'koni, .* hujjat, qarz /)).toBeVisible();
  // Yesterday: the strip draws other days first
  await tugma(page, /, 26-kun, dekabr$/).click();
  await expect(page.getByText("Kun savdosi")).toBeVisible();
  await expect(page.getByText("4 ta", { exact: true })).toBeVisible();
  await tab(page, "Bugun").click();
  await tab(page, "Savdo").click();
  await expect(page.getByText("Kun savdosi")).toBeVisible();
  const jami = page.getByLabel(/^Kun savdosi /);
  const oldin = await jami.textContent();
  await tugma(page, / amallari$/)
    .first()
    .click();
  await tugma(page, "Bekor qilish").click();
  await page.getByRole("radio", { name: "Mijoz voz kechdi" }).click();
  await expect(tugma(page, "Surib bekor qiling")).toBeEnabled();
  await sur(page, "Surib bekor qiling");
  await expect(page.getByText("Bekor qilingan").first()).toBeVisible();
  await expect(jami).not.toHaveText(oldin!);
});

test("another batch's analytics never stand in for those that are on their way", async ({
  page,
  kir,
  server,
}) => {
  await kir("botir");
  await page.goto("/");
  await tab(page, "Savdo").click();
  await tab(page, "Analitika").click();
  await expect(page.getByText("PARTIYA CHEKI")).toBeVisible();
  await tugma(page, /^Umumiy/).click();
  server.holat.nosozliklar.push({ yol: "/savdo/kun-hisobot", kechikMs: 1500 });
  await page.locator("[aria-modal]").getByText("B-025").first().click();
  await expect(page.getByText(/^B-025 · butun partiya/)).toBeVisible();
  await expect(page.getByText("PARTIYA CHEKI")).toBeHidden();
  await expect(page.getByText("Bu partiyada hali so'yish yoki tirik sotuv yo'q")).toBeVisible();
});

const yop = (server: NamunaServer, id: string, qator: string) => {
  server.holat.foydalanuvchilar.find((f) => f.id === id)!.qatorTaqiqlari = [qator];
};

test("without the right to see sums there is no money", async ({ page, kir, server }) => {
  yop(server, "dilnoza", "pul.korish:summalar");
  await kir("dilnoza");
  await page.goto("/");
  await tab(page, "Savdo").click();
  await expect(page.getByText("Jami sotildi")).toBeVisible();
  await expect(page.getByText(/qarz|to'langan|so'm/)).toHaveCount(0);
  await tab(page, "Analitika").click();
  await expect(page.getByText("PARTIYA CHEKI")).toBeVisible();
  await expect(page.getByText(/FOYDA|so'm/)).toHaveCount(0);
  // Birds ordered at a price per head have a sum; it is only withheld
  await och(page, { nom: "buyurtmalar" });
  await tugma(page, /^Yangiyo'l.*, —, /).click();
  await expect(page.getByLabel("Ochiq, —", { exact: true })).toBeVisible();
  await expect(page.getByText(/noma'lum|tortilgach/)).toHaveCount(0);
});

test("who may not sell asks the server nothing", async ({ page, kir, server }) => {
  yop(server, "nigora", "savdo.yozish:sotuv");
  const sorovlar: string[] = [];
  page.on("request", (s) => sorovlar.push(s.url()));
  await kir("nigora");
  await page.goto("/");
  await tab(page, "Savdo").click();
  await expect(page.getByText("Sotuv uchun ruxsat yo'q")).toBeVisible();
  expect(sorovlar.filter((url) => url.includes("/savdo/"))).toEqual([]);
});

test("a sale begins with goods that the farm has", async ({ page, kir, server }) => {
  server.holat.xojaliklar.find((x) => x.id === "oqtepa")!.yonalishlar = ["BROYLER"];
  await kir("botir");
  await page.goto("/");
  await tab(page, "Savdo").click();
  await tugma(page, "+ Yangi").click();
  await expect(page.getByText("1-qator · Tirik tovuq")).toBeVisible();
});

test("an open sale stays with the batch that it was typed for, and says so where another is selected", async ({
  page,
  kir,
  server,
}) => {
  const tirik = (id: string) => tirikBosh(oqtepa(server), id)!;
  const oldin = tirik("b-024");
  await kir("botir");
  await page.goto("/");
  await tab(page, "Savdo").click();
  await tugma(page, "+ Yangi").click();
  await tab(page, "Go'sht").last().click();
  await maydon(page, /^Miqdor \(kg\)/).fill("100");
  await maydon(page, /^So'yilgan bosh/).fill("50");
  await maydon(page, /^Narx/).fill("30000");
  await orqaga(page);
  await tab(page, "Bugun").click();
  await tugma(page, /^Poda: .*B-024/).click();
  await page
    .getByText(/^B-025/)
    .last()
    .click();
  await expect(tugma(page, /^Poda: .*B-025/)).toBeVisible();

  await tab(page, "Savdo").click();
  await tugma(page, /^\+ Yangi/).click();
  await expect(tugma(page, /^Partiya B-024/)).toBeVisible();
  await tugma(page, "To'lovga o'tish").click();
  await tanla(page, "Pul hisobi", /^Naqd/);
  await tugma(page, "Savdoni tasdiqlash").click();
  await expect.poll(() => tirik("b-024")).toBe(oldin - 50);
});
