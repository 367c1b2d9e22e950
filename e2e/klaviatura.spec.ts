import type { Locator, Page } from "@playwright/test";
import { kunFarqi } from "@/domain/core/sana";
import { bugun } from "@/server/holat";
import { expect, harfQoy, maydon, och, test, tugma } from "./asos";

const KLAVIATURA = 300;

/** Touches the field as a thumb does: the keyboard comes after the focus. */
async function teg(page: Page, joy: Locator) {
  await joy.click();
  await page.evaluate((boyi) => globalThis.__sinov?.klaviatura?.(boyi), KLAVIATURA);
}

/** Wholly on the screen and above the keyboard. */
const korinadi = (page: Page, joy: Locator) =>
  expect(async () => {
    const quti = (await joy.boundingBox())!;
    expect(quti.y).toBeGreaterThanOrEqual(0);
    expect(quti.y + quti.height).toBeLessThanOrEqual(page.viewportSize()!.height - KLAVIATURA);
  }).toPass({ timeout: 10_000 });

/** At the top of its list, under the page's title. */
const tepada = (joy: Locator) =>
  expect(async () => {
    const { y } = (await joy.boundingBox())!;
    expect(y).toBeGreaterThanOrEqual(0);
    expect(y).toBeLessThan(200);
  }).toPass({ timeout: 10_000 });

const QIDIRUVLAR: [boyi: number, Parameters<typeof och>[1], maydon: string, soz: string, qator: RegExp][] = [
  [650, { nom: "hamkorlar" }, "Qidiruv", "anvar", /^Anvar Qodirov/],
  [740, { nom: "podalar" }, "Xona yoki partiya", "024", /^B-024/],
  [640, { nom: "ombor" }, "Mahsulot nomi", "start", /start/i],
  [640, { nom: "hisobTarixi", hisobId: "h-naqd" }, "Qidirish...", "anvar", /Anvar/],
  [640, { nom: "pulQarzlar" }, "Ism yoki hujjat", "anvar", /^Anvar/],
  [640, { nom: "pulJurnal" }, "Ism, summa yoki hujjat", "anvar", /Anvar/],
];

test("what is searched for stands above the keyboard, with the field", async ({ page, kir }) => {
  await kir("botir");
  await page.goto("/");
  for (const [height, marshrut, nom, soz, qator] of QIDIRUVLAR) {
    await page.setViewportSize({ width: 360, height });
    await och(page, marshrut);
    const qidiruv = maydon(page, nom);
    await teg(page, qidiruv);
    await tepada(qidiruv);
    // Mistyped, it finds nothing that could hold the field up there
    await qidiruv.fill(`${soz}qq`);
    await expect(tugma(page, qator)).toHaveCount(0);
    await tepada(qidiruv);
    await qidiruv.fill(soz);
    await korinadi(page, tugma(page, qator).first());
    await tepada(qidiruv);
    await page.evaluate(() => globalThis.__sinov?.klaviatura?.(0));
  }
});

test("the journal's filter is typed and applied above the keyboard", async ({ page, kir }) => {
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "pulJurnal" });
  await tugma(page, "Filtrlar").click();
  await maydon(page, "Summadan").fill("1000000");
  await teg(page, maydon(page, "Summagacha"));
  await maydon(page, "Summagacha").fill("2000000");
  await korinadi(page, maydon(page, "Summagacha"));
  const qolla = tugma(page, "Natijalarni koʻrsatish");
  await qolla.scrollIntoViewIfNeeded();
  await korinadi(page, qolla);
  await qolla.click();
  await expect(tugma(page, "Filtrlar, 1 ta tanlangan")).toBeVisible();
});

test("a flock's long history isn't drawn as a whole under the form, but goes on below", async ({
  page,
  kir,
  server,
}) => {
  await kir("botir");
  await page.goto("/");
  await page.setViewportSize({ width: 360, height: 640 });
  await och(page, { nom: "podaYem", flockId: "t-07" });
  await harfQoy(page, 1.3);
  await teg(page, maydon(page, /^Berilgan yem/));
  const kunlar = page.getByText(/^\d\d\.\d\d\.\d{4}/);
  /** How many days ago was the oldest that is drawn? */
  const engEskisi = async () => {
    const sanalar = (await kunlar.allTextContents()).map((s) =>
      s.slice(0, 10).split(".").reverse().join("-"),
    );
    return kunFarqi(sanalar.sort()[0]!, bugun(server.holat));
  };
  await expect.poll(engEskisi).toBeGreaterThan(45);
  await page.waitForTimeout(1000);
  expect(await engEskisi()).toBeLessThan(55);

  await page.evaluate(() => globalThis.__sinov?.klaviatura?.(0));
  await page.mouse.move(180, 300);
  await expect(async () => {
    await page.mouse.wheel(0, 1000);
    expect(await engEskisi()).toBeGreaterThan(55);
  }).toPass({ intervals: [50] });
});
