import type { Page } from "@playwright/test";
import { och, test } from "./asos";

test.beforeEach(async ({ page, kir }) => {
  test.setTimeout(100_000);
  page.setDefaultTimeout(7000);
  await kir("botir");
  await page.goto("/");
});

const olchov = async (page: Page, qator: string | RegExp, variant: string | RegExp) => {
  await page.getByRole("button", { name: qator }).click();
  await page.locator("[aria-modal]").getByRole("button", { name: variant }).first().click();
};

test("r1", async ({ page, rasm }) => {
  await och(page, { nom: "tolov" });
  await olchov(page, /^Kimdan/, /soʻm/);
  await page.getByRole("checkbox").first().click();
  await page.getByLabel("Miqdor, soʻm").fill("900000000");
  await rasm("pf-tolov");
  await page.getByText("Izoh va ilova").scrollIntoViewIfNeeded();
  await page.getByText("Izoh va ilova").click();
  await rasm("pf-tolov2");
});
test("r2", async ({ page, rasm }) => {
  await och(page, { nom: "pulBerish" });
  await olchov(page, /^Kimga/, /soʻm/);
  await page.getByLabel("Miqdor, soʻm").fill("1000000");
  await page.getByRole("button", { name: /^Hujjat: / }).waitFor();
  await rasm("pf-berish");
  await olchov(page, /^Sabab/, /^Avans/);
  await olchov(page, /^Kimga/, /Yangi/);
  await page.getByLabel("Telefon").fill("9");
  await rasm("pf-yangi");
});
test("r3", async ({ page, rasm }) => {
  await och(page, { nom: "pulHujjatForma", amal: "OTKAZMA", manbaId: "h-naqd" });
  await page.getByLabel("Miqdor, soʻm").fill("1000000");
  await olchov(page, "Hisobni tanlang", /[Bb]ank/);
  await page.getByRole("button", { name: /^Komissiya/ }).click();
  await page.getByLabel("Komissiya, soʻm").fill("12000");
  await rasm("pf-otkazma");
  await page.getByText("Natija").scrollIntoViewIfNeeded();
  await page.getByText("Izoh va ilova").scrollIntoViewIfNeeded();
  await rasm("pf-otkazma2");
});
test("r4", async ({ page, rasm }) => {
  await och(page, { nom: "pulHujjatForma", amal: "EGA", turi: "QARZ", yonalish: "OLISH" });
  await page.getByLabel("Miqdor, soʻm").fill("1000000");
  await rasm("pf-ega");
  await och(page, { nom: "avansQaytarish", kind: "m", id: "m-4" });
  await page.getByText("Avans holati").waitFor();
  await rasm("pf-avans");
});
test("r5", async ({ page, rasm }) => {
  await och(page, { nom: "pulJurnal" });
  await page.getByText("Bugun", { exact: true }).first().waitFor();
  await page.waitForTimeout(1000);
  await rasm("pf-jurnal");
  await page.getByRole("button", { name: "Filtrlar" }).click();
  await rasm("pf-filtr");
  await page.getByText("Tayyor").last().click();
  await page
    .getByRole("button", { name: /Tasdiqlangan/ })
    .nth(2)
    .click();
  await page.getByText("Tarix").waitFor();
  await rasm("pf-harakat");
});
test("r6", async ({ page, rasm }) => {
  await och(page, { nom: "pulJurnal" });
  await page.getByLabel("Ism, summa yoki hujjat").fill("Mijoz");
  await page.waitForTimeout(1500);
  await rasm("pf-qidiruv");
  await page
    .getByRole("button", { name: /toʻlov.*Tasdiqlangan/i })
    .first()
    .click();
  await page.getByRole("button", { name: "Tuzatish" }).click();
  await page.waitForTimeout(500);
  await rasm("pf-tuzatish");
});
