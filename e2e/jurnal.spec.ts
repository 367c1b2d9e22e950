import { kunQosh } from "@/domain/core/sana";
import { bugun } from "@/server/holat";
import { expect, och, test, aniqTugma as tugma } from "./asos";

test("who goes through a long journal document by document is back at each one's place", async ({
  page,
  kir,
  server,
}) => {
  await kir("botir");
  await page.goto("/");
  await expect(page.getByRole("tab", { name: "Bugun", exact: true })).toBeVisible();
  const gacha = bugun(server.holat);
  await och(page, { nom: "pulJurnal", dan: kunQosh(gacha, -400), gacha });
  const kelgan: string[] = [];
  page.on("response", (javob) => kelgan.push(javob.url()));
  const uchinchi = expect.stringMatching(/&kursor=100$/);
  await expect(async () => {
    await tugma(page, "Yana yuklash").click();
    expect(kelgan).toContainEqual(uchinchi);
  }).toPass();
  /** The first document well in sight: what it says, and its place. */
  const qator = () =>
    page.evaluate(() => {
      for (let y = 300; y < 600; y += 20) {
        const x = document.elementFromPoint(180, y)?.closest("[role=button]");
        if (x) return { nomi: x.ariaLabel, y: Math.round(x.getBoundingClientRect().y) };
      }
      return null;
    });
  const sur = (px: number) =>
    page.evaluate((y) => {
      let x = document.elementFromPoint(180, 400);
      while (x && x.scrollTop === 0) x = x.parentElement;
      x?.scrollBy(0, y);
    }, px);
  for (const px of [-2500, 200, 20_000]) {
    await sur(px);
    // The page hears of a scroll for certain only 100 ms after its end
    await page.waitForTimeout(300);
    const oldin = await qator();
    await page.mouse.click(180, oldin!.y + 20);
    await expect(page.getByPlaceholder("Ism, summa yoki hujjat")).toBeHidden();
    kelgan.length = 0;
    await page.evaluate(() => globalThis.__sinov?.orqagaBos?.());
    await expect.poll(qator, `${px}`).toEqual(oldin);
    // The document may have been voided meanwhile
    await expect.poll(() => kelgan).toContainEqual(uchinchi);
  }
});
