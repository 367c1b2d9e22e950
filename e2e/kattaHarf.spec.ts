import type { Locator, Page } from "@playwright/test";
import { expect, harfQoy, maydon, och, oqtepa, test, tinchlik, tugma } from "./asos";

/** What is in sight and ends in "…": amounts, or texts with another thing that matters. */
const kesilganlar = (page: Page, muhim = /\d\s\d{3}/) =>
  page.evaluate(
    (naqsh) =>
      [...document.querySelectorAll("#root div")]
        .filter((x) => {
          const { textOverflow, webkitLineClamp } = getComputedStyle(x);
          if (webkitLineClamp !== "none") return x.scrollHeight > x.clientHeight + 1;
          return textOverflow === "ellipsis" && x.scrollWidth > x.clientWidth;
        })
        .filter((x) => x.checkVisibility({ opacityProperty: true, visibilityProperty: true }))
        .map((x) => x.textContent)
        .filter((matn) => new RegExp(naqsh).test(matn)),
    muhim.source,
  );

/** Words that go on in the next line. */
const bolinganSozlar = (page: Page) =>
  page.evaluate(() => {
    const matnlar = document.createTreeWalker(document.querySelector("#root")!, NodeFilter.SHOW_TEXT);
    const joy = document.createRange();
    const sozlar: string[] = [];
    for (let m = matnlar.nextNode(); m; m = matnlar.nextNode()) {
      if (!m.parentElement!.checkVisibility({ opacityProperty: true, visibilityProperty: true })) continue;
      for (const { 0: soz, index } of m.textContent!.matchAll(/[^\s\-·/–]+/g)) {
        joy.setStart(m, index);
        joy.setEnd(m, index + soz.length);
        if (new Set([...joy.getClientRects()].map(({ top }) => Math.round(top))).size > 1) sozlar.push(soz);
      }
    }
    return sozlar;
  });

const satrlar = (matn: Locator) =>
  matn.evaluate((x) => {
    const ichi = document.createRange();
    ichi.selectNodeContents(x);
    return new Set([...ichi.getClientRects()].map(({ top }) => Math.round(top))).size;
  });

const olcham = (matn: Locator) => matn.evaluate((x) => Number.parseFloat(getComputedStyle(x).fontSize));

test("amounts stand whole in large letters", async ({ page, server, kir }) => {
  const tinch = tinchlik(page);
  oqtepa(server).nom = "Chirchiq parranda";
  await kir("botir");
  await page.goto("/");
  const bosh = page.getByLabel(/^Tirik bosh: \d/);
  await bosh.waitFor();
  const sotish = page.getByText("Sotish", { exact: true });
  const sotishOlchami = await olcham(sotish);
  for (const [width, koeff] of [
    [360, 1.5],
    [320, 2],
    [412, 2],
  ] as const) {
    await page.setViewportSize({ width, height: 740 });
    await harfQoy(page, koeff);
    await expect.poll(() => kesilganlar(page, /B.024|\d\s\d{3}/), `Bugun, ${width} ×${koeff}`).toEqual([]);
    await expect.poll(() => bolinganSozlar(page), `Bugun, ${width} ×${koeff}`).toEqual([]);
    expect(await olcham(sotish), `${width} ×${koeff}`).toBeGreaterThan(sotishOlchami);
  }
  await page.setViewportSize({ width: 360, height: 740 });
  for (const kod of ["T-07", "I-03", "I-02"]) {
    await tugma(page, /^Poda: /).click();
    await page
      .locator("[aria-modal]")
      .getByRole("button", { name: new RegExp(kod) })
      .click();
    await expect(tugma(page, new RegExp(`^Poda: .*${kod}`))).toBeVisible();
    await expect.poll(() => kesilganlar(page, /./), kod).toEqual([]);
    await expect.poll(() => bolinganSozlar(page), kod).toEqual([]);
  }

  for (const nom of ["Xarid", "Savdo", "Pul"]) {
    await page.getByRole("tab", { name: nom, exact: true }).click();
    await tinch();
    for (const [width, koeff] of [
      [320, 1.3],
      [360, 1.3],
      [360, 1.5],
    ] as const) {
      await page.setViewportSize({ width, height: 740 });
      await harfQoy(page, koeff);
      await expect.poll(() => kesilganlar(page), `${nom}, ${width} ×${koeff}`).toEqual([]);
    }
  }
  for (const marshrut of [
    { nom: "partiya", batchId: "b-024" },
    { nom: "savdoMijoz", id: "m-1", partiya: null },
    { nom: "hamkor", kind: "m", id: "m-5" },
  ]) {
    await harfQoy(page, 1);
    await och(page, marshrut);
    await tinch();
    const summa = page.getByText(/\d\s\d{3}.*so'm/).first();
    const odatda = await olcham(summa);
    await harfQoy(page, 1.5);
    expect(await olcham(summa), marshrut.nom).toBeCloseTo(1.5 * odatda);
    await expect.poll(() => kesilganlar(page), marshrut.nom).toEqual([]);
  }
  // Two cards side by side leave a sum little room
  await harfQoy(page, 2);
  await och(page, { nom: "oylikTafsilot", bog: "UMUMIY" });
  await expect.poll(() => satrlar(page.getByLabel(/^✓ To'langan: /).getByText(/\d/))).toBe(1);
});

test("a title's words stay whole beside its chips", async ({ page, server, kir }) => {
  await kir("botir");
  await page.goto("/");
  await page.getByRole("tab", { name: "Savdo", exact: true }).click();
  const sarlavha = (name: string) => page.getByRole("heading", { name, exact: true });
  for (const [width, koeff] of [
    [320, 1],
    [320, 1.3],
    [360, 1.5],
    [360, 2],
  ] as const) {
    await page.setViewportSize({ width, height: 740 });
    await harfQoy(page, koeff);
    await expect.poll(() => satrlar(sarlavha("Savdo")), `${width} ×${koeff}`).toBe(1);
    await expect(tugma(page, "+ Yangi")).toBeInViewport({ ratio: 1 });
  }
  await och(page, { nom: "salomatlikHub" });
  await expect.poll(() => satrlar(sarlavha("Salomatlik"))).toBe(1);
  await page.setViewportSize({ width: 320, height: 740 });
  await och(page, { nom: "pulJurnal" });
  await expect.poll(() => satrlar(sarlavha("Hujjatlar"))).toBe(1);
  await page.setViewportSize({ width: 360, height: 740 });

  // A word as wide as the page leaves no room beside it
  const dori = oqtepa(server).mahsulotlar.find(({ id }) => id === "y-2")!;
  dori.nom = "Trimetoprim-sulfametoksazol";
  await harfQoy(page, 1);
  await och(page, { nom: "mahsulotHarakat", productId: dori.id });
  await expect(sarlavha(dori.nom)).toBeVisible();
  const oy = (await tugma(page, /^Davr: .*\d{4}/).boundingBox())!;
  expect(oy.x + oy.width).toBeLessThanOrEqual(360);
});

test("words of a row stay whole beside its amount", async ({ page, kir }) => {
  const tinch = tinchlik(page);
  await kir("botir");
  await page.goto("/");
  await page.getByRole("tab", { name: "Savdo", exact: true }).click();
  const butun = async (nom: string) => {
    await tinch();
    for (const [width, koeff] of [
      [320, 1],
      [360, 1.3],
    ] as const) {
      await page.setViewportSize({ width, height: 740 });
      await harfQoy(page, koeff);
      await expect.poll(() => bolinganSozlar(page), `${nom}, ${width} ×${koeff}`).toEqual([]);
      await expect.poll(() => kesilganlar(page), `${nom}, ${width} ×${koeff}`).toEqual([]);
    }
  };
  await butun("Savdo");
  for (const marshrut of [
    { nom: "ombor" },
    { nom: "partiya", batchId: "b-024" },
    { nom: "pulQarzlar" },
    { nom: "pulJurnal" },
    { nom: "sverka", kind: "m", id: "m-1" },
  ]) {
    await och(page, marshrut);
    await butun(marshrut.nom);
  }
});

test("on the smallest phone a purchase's unit is in reach, and its price whole; so is an amount's first digit", async ({
  page,
  kir,
}) => {
  await page.setViewportSize({ width: 320, height: 1600 });
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "yemXaridi" });
  await expect(page.getByRole("radio", { name: "t", exact: true })).toBeInViewport({ ratio: 1 });
  const narx = maydon(page, "1 kg narxi, so'm");
  await narx.fill("5200000,50");
  for (const koeff of [1.3, 2, 1]) {
    await harfQoy(page, koeff);
    await expect.poll(() => narx.evaluate((x) => x.scrollWidth - x.clientWidth), `×${koeff}`).toBe(0);
  }
  await och(page, { nom: "tolov", mijozId: "m-1" });
  const summa = maydon(page, "Miqdor, soʻm");
  await summa.click({ position: { x: 14, y: 30 }, timeout: 5000 });
  await expect(summa).toBeFocused();
});
