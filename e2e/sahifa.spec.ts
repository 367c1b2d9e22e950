import type { Page } from "@playwright/test";
import { expect, test, tort } from "./asos";

const och = async (page: Page, nom: string) => {
  await page.goto("/#galereya/sahifa");
  await page.getByText(nom, { exact: true }).click();
};

for (const nom of [
  "Ichki, qisqa",
  "Biroz uzun",
  "Uzun sarlavha",
  "Forma",
  "Uzun forma",
  "Katta sarlavha",
  "Logo oʻrtada",
  "Chip tepada",
  "Kundalik",
  "Uzun roʻyxat",
  "Yuklanmoqda",
  "Roʻyxat yuklanmoqda",
  "Yuklash xatosi",
])
  test(`page: ${nom}`, async ({ page, rasm, xatolar }) => {
    await och(page, nom);
    await rasm(`sahifa-${nom}`);
    expect(xatolar).toEqual([]);
  });

test("a page fits the screen; while typing it scrolls, then it stands as before", async ({ page }) => {
  await och(page, "Biroz uzun");
  const maydon = page.getByLabel("Maydon 4");
  const pasti = async () => {
    const quti = await maydon.boundingBox();
    return quti!.y + quti!.height;
  };
  const saqla = await page.getByRole("button", { name: "Saqlash" }).boundingBox();
  const joyi = await pasti();
  expect(joyi).toBeLessThan(saqla!.y);

  await maydon.click();
  await page.evaluate(() => globalThis.__sinov?.klaviatura?.(300));
  await expect.poll(pasti).toBeLessThan(740 - 300);
  await page.evaluate(() => globalThis.__sinov?.klaviatura?.(0));
  await expect.poll(pasti).toBe(joyi);
});

test("a period picked in the header leads back to the tab's root and holds there", async ({ page }) => {
  await page.clock.setFixedTime("2026-03-14T08:00:00Z");
  await och(page, "Ichki, qisqa");
  await expect(page.getByRole("button", { name: "Orqaga: Bugun" })).toBeVisible();
  await page.getByRole("button", { name: "Davr: Butun partiya" }).click();
  await page.getByRole("button", { name: "10.03.2026" }).click();
  await page.getByRole("button", { name: "Tayyor" }).click();
  await expect(page.getByRole("heading", { name: "Sahifalar" })).toBeVisible();
  await expect(page.getByRole("button", { name: "Davr: 10-mar" })).toBeVisible();
  await expect(page.getByRole("button", { name: "Eslatmalar: 3 ta" })).toBeVisible();
});

test("a long list pulls the page down only from its top", async ({ page }) => {
  await och(page, "Uzun roʻyxat");
  await page.mouse.move(180, 400);
  await page.mouse.wheel(0, 400);
  await expect(page.getByText("1-mart")).not.toBeInViewport();
  await tort(page);
  await expect(page.getByLabel("Yangilanmoqda")).toHaveCount(0);
  await page.mouse.wheel(0, -400);
  await expect(page.getByText("1-mart")).toBeInViewport();
  await tort(page);
  await expect(page.getByLabel("Yangilanmoqda")).toBeVisible();
});
