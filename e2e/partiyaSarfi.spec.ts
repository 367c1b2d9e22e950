import type { Page } from "@playwright/test";
import { expect, och, test, tort } from "./asos";

async function bolimOch(page: Page) {
  await page.goto("/");
  await page.getByRole("tab", { name: "Xarid", exact: true }).click();
}
const jamiSarf = (page: Page) => page.getByRole("button", { name: /^Partiya jami sarfi/ });

test("where a batch's money goes: from the tab to one category and back", async ({ page, kir, rasm }) => {
  await kir("botir");
  await bolimOch(page);
  await page.getByRole("tab", { name: "Xarajat", exact: true }).click();
  await expect(page.getByText("Jami xarajat", { exact: true })).toBeVisible();
  await page.getByRole("button", { name: /^Toifalarni sozlash/ }).scrollIntoViewIfNeeded();
  await rasm("sarf-sozlash");
  await jamiSarf(page).scrollIntoViewIfNeeded();
  await jamiSarf(page).click();
  await expect(page.getByText(/^\d ta toifa$/)).toBeVisible();
  await rasm("sarf-pat");
  await page.getByRole("button", { name: /^Dori, xarid/ }).click();
  await expect(page.getByText("HUJJATLAR")).toBeVisible();
  await rasm("sarf-jami-toifa");
  await page.getByRole("button", { name: "Orqaga: Jami sarf" }).click();
  // The side stands in the route: the page itself was gone meanwhile
  await page.getByRole("button", { name: /^Kommunal: / }).click();
  await expect(page.getByText("yangisi tepada")).toBeVisible();
  await rasm("sarf-ichi");
  await page.getByRole("button", { name: "Kommunal xarajati" }).click();
  await expect(page.getByText("Yangi toifa")).toBeVisible();
  await rasm("sarf-quyi");
});

test("another batch on a slow network: never the old sums under the new name", async ({ page, kir }) => {
  await kir("botir");
  await bolimOch(page);
  await jamiSarf(page).waitFor();
  await page.route(/xarid-xarajat/, async (route) => {
    await new Promise((r) => setTimeout(r, 1500));
    await route.continue();
  });
  await page.getByRole("button", { name: "Partiya: B-024" }).click();
  await page
    .getByText(/^B-025/)
    .last()
    .click();
  await expect(page.getByRole("button", { name: "Partiya: B-025" })).toBeVisible();
  await expect(jamiSarf(page)).toBeHidden();
  await expect(jamiSarf(page)).toBeVisible();
});

test("a stale cursor starts the documents again, without an error", async ({ page, kir }) => {
  await kir("botir");
  let eski = true;
  await page.route(/partiya\/hujjatlar\?(?!.*keyingi)/, async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    await route.fulfill({ response, json: eski ? { ...json, keyingi: "yo'q" } : json });
  });
  await bolimOch(page);
  await page.getByText("Hujjatlar", { exact: true }).click();
  const yana = page.getByRole("button", { name: "Yana yuklash" });
  await yana.waitFor();
  eski = false;
  await yana.click();
  await expect(yana).toBeHidden();
  await expect(page.getByText(/boshidan yuklang/)).toBeHidden();
  await expect(page.getByText("Agro Ta'minot Savdo").first()).toBeVisible();

  await page.mouse.move(180, 300);
  await page.mouse.wheel(0, -9000);
  await expect(page.getByRole("heading", { name: "Xarid va xarajat" })).toBeInViewport();
  const hujjatlar = page.waitForRequest(/partiya\/hujjatlar/);
  await tort(page);
  await hujjatlar;
});

test("hidden sums stay hidden; without the right nothing is asked for", async ({ page, kir, server }) => {
  const kim = server.holat.foydalanuvchilar.find((f) => f.login === "dilnoza")!;
  kim.ruxsatlar = ["broyler.korish", "pul.korish", "xarid.yozish"];
  kim.qatorTaqiqlari = ["pul.korish:summalar"];
  await kir("dilnoza");
  await bolimOch(page);
  await expect(jamiSarf(page)).toBeDisabled();
  await page.getByText("Hujjatlar", { exact: true }).click();
  await expect(page.getByText("Agro Ta'minot Savdo").first()).toBeVisible();
  await expect(page.getByText(/To'langan$|^Qarz \d/)).toHaveCount(1);
  await och(page, { nom: "oylikTafsilot" });
  await expect(page.getByText("Jasur Toʻxtayev")).toBeVisible();
  await expect(page.getByText("—", { exact: true })).toHaveCount(3);
  kim.qatorTaqiqlari = ["pul.korish:xarid-xarajat"];
  await page.reload();
  await page.getByRole("tab", { name: "Xarid", exact: true }).click();
  await expect(page.getByText(/^Ruxsat yo'q/)).toBeVisible();
});
