import type { Page } from "@playwright/test";
import { expect, test } from "./asos";

const tugma = (page: Page, nom: string | RegExp) => page.getByRole("button", { name: nom });

async function eslatmalarniOch(page: Page) {
  await tugma(page, /^Eslatmalar: /).click();
}

test("look", async ({ page, kir, rasm, xatolar }) => {
  await kir("botir");
  await page.goto("/");
  await eslatmalarniOch(page);
  await expect(tugma(page, "Vazifa qo'shish")).toBeVisible();
  await page.waitForTimeout(1000);
  await rasm("eslatmalar");
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 600);
  await page.waitForTimeout(300);
  await rasm("eslatmalar-past");
  await tugma(page, "Vazifa qo'shish").click();
  await page.waitForTimeout(800);
  await rasm("vazifa-forma");
  console.log(xatolar);
});
test("ishchi", async ({ page, kir, rasm, xatolar }) => {
  await kir("jasur-2");
  await page.goto("/");
  await eslatmalarniOch(page);
  await page.waitForTimeout(1000);
  await rasm("eslatmalar-ishchi");
  console.log(xatolar);
});
