import { kunQosh } from "@/domain/core/sana";
import { bugun } from "@/server/holat";
import { expect, och, oqtepa, orqaga, test, aniqTugma as tugma } from "./asos";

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
    let oldin: Awaited<ReturnType<typeof qator>> = null;
    // The page hears of a scroll for certain only 100 ms after its end, and a busy machine draws the rows late
    await expect(async () => {
      const avvalgi = oldin;
      await page.waitForTimeout(300);
      oldin = await qator();
      expect(oldin).toEqual(avvalgi);
    }).toPass();
    await page.mouse.click(180, oldin!.y + 20);
    await expect(page.getByPlaceholder("Ism, summa yoki hujjat")).toBeHidden();
    kelgan.length = 0;
    await orqaga(page);
    await expect.poll(qator, `${px}`).toEqual(oldin);
    // The document may have been voided meanwhile
    await expect.poll(() => kelgan).toContainEqual(uchinchi);
  }

  // Voided, and a further page that was asked for at once comes last: it doesn't bring the old rows back
  // The last rows, which stay drawn as the button under them is pressed
  await expect(async () => {
    await sur(20_000);
    await page.waitForTimeout(300);
    await expect(tugma(page, "Yana yuklash")).toBeInViewport({ timeout: 1 });
  }).toPass();
  const oxirgi = (await qator())!;
  await page.mouse.click(180, oxirgi.y + 20);
  await expect(page.getByPlaceholder("Ism, summa yoki hujjat")).toBeHidden();
  const { daftar } = oqtepa(server);
  const raqam = oxirgi.nomi!.split(" ")[0]!;
  const hujjat = daftar.hujjatlar.find((h) => h.raqam === raqam)!;
  for (const p of daftar.pul) if (p.asosId === hujjat.id) p.bekor = true;
  const tortinchi = /&kursor=150$/;
  await page.route(tortinchi, async (sorov) => {
    await page.waitForTimeout(1000);
    await sorov.continue();
  });
  const keldi = page.waitForResponse(tortinchi);
  await orqaga(page);
  await tugma(page, "Yana yuklash").click();
  await keldi;
  await expect(tugma(page, new RegExp(`^${raqam} .*Bekor qilingan`))).toBeVisible();
});
