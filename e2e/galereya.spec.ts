import { readdirSync } from "node:fs";
import { expect, test } from "./asos";

const BOLIMLAR = readdirSync("ui/gallery/sections").map((nom) => nom.replace(".tsx", ""));

for (const bolim of BOLIMLAR) {
  test(`gallery: ${bolim}`, async ({ page, rasm, xatolar }) => {
    await page.goto(`/#galereya/${bolim}`);
    await expect(page.locator("#root > *").first()).toBeVisible();
    await rasm(`galereya-${bolim}`);
    // One sample fails on purpose, to show what is left standing around it
    expect(xatolar.filter((x) => !x.includes("yoq.bunday"))).toEqual([]);
  });
}
