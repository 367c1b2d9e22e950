import { expect, test } from "./asos";

test("an hour, a day, a month and an action are picked from their sheets", async ({ page }) => {
  const tanla = page.getByRole("button", { name: "Tanlash" });
  // Half a screen, beside another app: the buttons are reached by scrolling
  await page.setViewportSize({ width: 360, height: 400 });
  await page.goto("/#galereya/vaqtTanlovi");

  await page.getByRole("button", { name: "Boshqa soat", exact: true }).click();
  await page.getByLabel("Soat 10").click();
  await expect(tanla).toBeDisabled();
  await page.getByLabel("45 daqiqa").click();
  await tanla.click();
  await expect(tanla).toBeHidden();
  await expect(page.getByLabel("Boshqa soat, 10:45")).toBeVisible();

  await page.getByText("2026-03-14").click();
  await page.getByLabel("18.03.2026, 27-kun").click();
  await tanla.click();
  await expect(page.getByText("2026-03-18")).toBeVisible();

  await page.getByLabel("Davr: Mart 2026").first().click();
  await page.getByText("Yanvar 2026").click();
  await expect(page.getByLabel("Davr: Yanvar 2026")).toHaveCount(2);

  await page.getByRole("button", { name: "Boshqa amallar" }).click();
  await page.getByText("Ko'chirish").click();
  await expect(page.getByText("BoshqaAmallar: kochir")).toBeVisible();
});
