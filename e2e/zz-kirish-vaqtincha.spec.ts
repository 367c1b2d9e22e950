/*
 * Drives the sign-in and registration screens through layouts that are hard to fit, saving a
 * screenshot of each. The first test sets a keyboard height and then a font scale through the
 * page's `__sinov` hooks; the second puts long names into the server's state before signing in.
 */
import { test, expect } from "./asos";
test("klaviatura", async ({ page, rasm }) => {
  await page.goto("/");
  await page.getByLabel("Parol", { exact: true }).focus();
  // Optional chaining makes a missing hook a silent no-op: the shot would then show the ordinary
  // layout.
  await page.evaluate(() => globalThis.__sinov?.klaviatura?.(300));
  await page.waitForTimeout(500);
  await rasm("kirish-klaviatura");
  // Back to 0, so that the next shots differ by the font scale alone.
  await page.evaluate(() => globalThis.__sinov?.klaviatura?.(0));
  await page.evaluate(() => globalThis.__sinov?.shriftKoeffi?.(1.3));
  await page.waitForTimeout(300);
  await rasm("kirish-shrift");
  await page.getByRole("button", { name: "Ro‘yxatdan o‘tish" }).click();
  await page.waitForTimeout(500);
  await rasm("royxat-shrift");
});
test("uzun", async ({ page, rasm, kir, server }) => {
  const b = server.holat.foydalanuvchilar[2]!;
  b.ism = "Abdurahmonjon Xudoyberganov Mamadaliyevich o'g'li";
  server.holat.xojaliklar[0]!.nom = "Yangiyo'l tumani oq oltin parrandachilik fermer xo'jaligi MChJ";
  await page.goto("/");
  await page.getByRole("checkbox").click({ position: { x: 14, y: 24 } });
  await page.getByLabel("Login yoki telefon", { exact: true }).fill("jasur");
  await page.getByLabel("Parol", { exact: true }).fill("parranda2026");
  await page.getByRole("button", { name: "Kirish", exact: true }).click();
  await expect(page.getByText("Xo'jalikni tanlang")).toBeVisible();
  await rasm("xojalikTanlash-uzun");
});
