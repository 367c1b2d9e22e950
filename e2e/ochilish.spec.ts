import { yarimTungachaMs } from "@/data/today/sana";
import { expect, test } from "./asos";

test("the app opens, online and off", async ({ page, kir, tarmoq, rasm, xatolar }) => {
  await kir("botir");
  await page.goto("/");
  await expect(page.locator("#root")).not.toBeEmpty();
  await tarmoq.uz();
  await page.reload();
  await expect(page.locator("#root")).not.toBeEmpty();
  expect(
    await page.evaluate(() => [navigator.onLine, matchMedia("(prefers-reduced-motion)").matches]),
  ).toEqual([false, true]);
  await expect(page.evaluate(() => fetch("/api/v1/salomatlik"))).rejects.toThrow();
  await tarmoq.ula();
  expect(await page.evaluate(() => fetch("/api/v1/salomatlik").then((j) => j.status))).toBe(200);
  await rasm("ochilish");
  expect(xatolar.filter((x) => !x.includes("ERR_INTERNET_DISCONNECTED"))).toEqual([]);
});

test("midnight in Tashkent brings the new day's data, once", async ({ page, kir }) => {
  const hozir = Date.now();
  await page.clock.install({ time: hozir + yarimTungachaMs(hozir) - 60_000 });
  await kir("botir");
  await page.goto("/");
  await expect(page.getByRole("tablist")).toBeVisible();
  await page.waitForLoadState("networkidle");
  let sorovlar = 0;
  page.on("request", (s) => {
    if (s.url().endsWith("/bugun")) sorovlar++;
  });
  for (const [ms, soni] of [
    [50_000, 0],
    [12_000, 1],
    [60_000, 1],
  ] as const) {
    await page.clock.fastForward(ms);
    await page.waitForTimeout(300);
    expect(sorovlar).toBe(soni);
  }
});
