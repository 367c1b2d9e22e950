import type { Page } from "@playwright/test";
import { expect, test } from "./asos";

/** A finger that goes sideways, in steps. */
async function surt(page: Page, [x, y]: [number, number], dx: number) {
  const barmoq = await page.context().newCDPSession(page);
  const yubor = (type: "touchStart" | "touchMove" | "touchEnd", joy: number) =>
    barmoq.send("Input.dispatchTouchEvent", {
      type,
      touchPoints: type === "touchEnd" ? [] : [{ x: joy, y }],
    });
  await yubor("touchStart", x);
  for (let i = 1; i <= 10; i++) await yubor("touchMove", x + (dx * i) / 10);
  await yubor("touchEnd", x + dx);
}

test("a drag on the line chart goes from day to day, and only beside it the carousel turns", async ({
  page,
}) => {
  await page.goto("/#galereya/chiziqGrafik");
  const karusel = page.getByTestId("karusel");
  const grafik = karusel.getByRole("slider");
  await expect(grafik).toHaveAccessibleName(/^Bugun/);
  const { x, y, width, height } = (await grafik.boundingBox())!;
  const siljish = () => karusel.evaluate((el) => el.scrollLeft);

  await page.touchscreen.tap(x + 40, y + height / 2);
  await expect(grafik).toHaveAccessibleName(/^01\.03/);
  await surt(page, [x + width - 70, y + height / 2], -100);
  await expect(grafik).toHaveAccessibleName(/^2\d\.03/);
  expect(await siljish()).toBe(0);

  await surt(page, [x + width - 40, y - 12], -220);
  await expect.poll(siljish).toBeGreaterThan(200);
});
