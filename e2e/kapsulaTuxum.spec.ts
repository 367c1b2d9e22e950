import { expect, test, tort } from "./asos";

test("a toast shows above an open sheet and goes when it is tapped", async ({ page }) => {
  await page.goto("/#galereya/kapsula");
  await page.getByText("Varaq", { exact: true }).click();
  const varaq = page.getByRole("dialog");
  await varaq.getByText("Varaqda saqla").click();
  const kapsula = varaq.getByLabel("Saqlandi. Suv. 120 l");
  await kapsula.click();
  await expect(kapsula).toHaveCount(0);
});

test("a pull loads again, but never takes a drag that should scroll back up", async ({ page }) => {
  await page.goto("/#galereya/tuxum");
  await page.getByText("Uzilsin").waitFor();
  await tort(page);
  await expect(page.getByLabel("Yangilanmoqda")).toBeVisible();
  await expect(page.getByText("Yangilandi: 1")).toBeVisible();
  await expect(page.getByLabel("Yangilanmoqda")).toHaveCount(0);
  await page.mouse.wheel(0, 60);
  await expect(page.getByText("Uzilsin")).not.toBeInViewport({ ratio: 1 });
  await tort(page);
  await page.mouse.wheel(0, -60);
  await expect(page.getByText("Uzilsin")).toBeInViewport({ ratio: 1 });
  await expect(page.getByText("Yangilandi: 1")).toBeVisible();
});

test("without a connection the creature goes back into its egg", async ({ page }) => {
  const tuxumlar = page.getByLabel("Aloqa qidirilmoqda");
  await page.clock.install();
  await page.goto("/#galereya/tuxum");
  await page.getByText("Uzilsin").click();
  await page.clock.runFor(9000);
  await expect(tuxumlar).toHaveCount(0);
  await page.clock.runFor(1000);
  await expect(tuxumlar).toHaveCount(3);
  await page.getByText("Karta").click();
  await page.clock.runFor(100);
  // The card says it already, so the small egg beside the logo goes
  await expect(tuxumlar).toHaveCount(2);
  await page.getByLabel("Aloqa yoʻq, qayta urinish uchun bosing").click();
  await expect(page.getByText("Yangilandi: 1")).toBeVisible();
  await page.getByText("Ulansin").click();
  await expect(tuxumlar).toHaveCount(0);
});
