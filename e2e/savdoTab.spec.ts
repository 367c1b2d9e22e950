import type { Page } from "@playwright/test";
import type { NamunaServer } from "@/server/och";
import { expect, och, sur, test, tugma } from "./asos";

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
