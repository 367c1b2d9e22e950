import { yarimTungachaMs } from "@/data/today/sana";
import { expect, test } from "./asos";

test("the app opens, online and off", async ({ page, kir, tarmoq, rasm, xatolar }) => {
  await kir("botir");
  await page.goto("/");
  await expect(page.locator("#root")).not.toBeEmpty();
  await tarmoq.uz();
  await page.reload();
  // The last of the page's own files has come then
  await expect(page.getByRole("tab").first()).toBeVisible();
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
  const yarimTun = Date.now() + yarimTungachaMs(Date.now());
  const DAQIQA = 60_000;
  // Far enough ahead that a slow start isn't over midnight
  await page.clock.install({ time: yarimTun - 10 * DAQIQA });
  await kir("botir");
  let sorovlar = 0;
  page.on("request", (s) => {
    if (s.url().endsWith("/bugun")) sorovlar++;
  });
  await page.goto("/");
  await expect(page.getByRole("tablist")).toBeVisible();
  // Asked for once more with the new token that a phone needs so late in the day
  let ilgari = 0;
  await expect(async () => {
    ilgari = sorovlar;
    await page.waitForTimeout(1500);
    expect([ilgari > 0, sorovlar]).toEqual([true, ilgari]);
  }).toPass();
  for (const [nuqta, soni] of [
    [-DAQIQA, 0],
    [DAQIQA, 1],
    [3 * DAQIQA, 1],
  ] as const) {
    const soat = await page.evaluate(() => Date.now());
    await page.clock.fastForward(yarimTun + nuqta - soat);
    await expect.poll(() => sorovlar - ilgari).toBe(soni);
    await page.waitForTimeout(300);
    expect(sorovlar - ilgari).toBe(soni);
  }
});
