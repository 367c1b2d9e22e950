import type { Locator } from "@playwright/test";
import { expect, maydon, temaQoy, test, tugma } from "./asos";

/** How far a button's text stands out from its fill: 1 is not at all, 21 black on white. */
const kontrast = (joy: Locator, matn: string) =>
  joy.getByText(matn, { exact: true }).evaluate((yozuv) => {
    const yorqinlik = (rang: string) => {
      const [r, g, b] = rang.match(/[\d.]+/g)!.map((x) => {
        const c = Number(x) / 255;
        return c <= 0.04045 ? c / 12.92 : ((c + 0.055) / 1.055) ** 2.4;
      });
      return 0.2126 * r! + 0.7152 * g! + 0.0722 * b!;
    };
    let quti = yozuv;
    while (getComputedStyle(quti).backgroundColor === "rgba(0, 0, 0, 0)") quti = quti.parentElement!;
    const [past, baland] = [getComputedStyle(yozuv).color, getComputedStyle(quti).backgroundColor]
      .map(yorqinlik)
      .sort((a, b) => a - b);
    return getComputedStyle(quti).opacity === "1" ? (baland! + 0.05) / (past! + 0.05) : 1;
  });

test("main buttons can be read in both themes, open and closed", async ({ page, kir }) => {
  const oqiladi = async (joy: Locator, matn: string) => {
    for (const rejim of ["yorug", "qorongi"] as const) {
      await temaQoy(page, rejim);
      await expect.poll(() => kontrast(joy, matn), `${matn}, ${rejim}`).toBeGreaterThan(3);
    }
  };
  await page.goto("/#galereya/tugmalar");
  await oqiladi(tugma(page, "Saqlash").first(), "Saqlash");
  await oqiladi(tugma(page, "Saqlash").and(page.locator(":disabled")).first(), "Saqlash");
  await page.goto("/#galereya/pulBoshqaruv");
  await page.reload();
  await oqiladi(tugma(page, "Saqlash").last(), "Saqlash");
  await oqiladi(tugma(page, "Saqlash").and(page.locator(":disabled")), "Saqlash…");

  await kir("botir");
  await page.goto("/");
  await tugma(page, /^Suv: /).click();
  await oqiladi(tugma(page, "Majburiy: bak litri"), "Majburiy: bak litri");
  await maydon(page, "Bak hajmi, litr").fill("100");
  await oqiladi(tugma(page, "Saqlash"), "Saqlash");

  await page.evaluate(() => globalThis.__sinov?.varaqOch?.({ filtr: "hammasi", yangiXojalik: true }));
  await oqiladi(tugma(page, "Xo'jalikni qo'shish"), "Xo'jalikni qo'shish");
  await maydon(page, "Xo'jalik nomi").fill("Bahor");
  await oqiladi(tugma(page, "Xo'jalikni qo'shish"), "Xo'jalikni qo'shish");
});
