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
