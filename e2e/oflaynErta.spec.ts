import type { Page } from "@playwright/test";
import { kunQosh, sanaKaliti } from "@/domain/core/sana";
import { hodisalar, Yozuvchi } from "@/server/ledger";
import { expect, maydon, och, oqtepa, orqaga, tanla, test, tinchlik, tugma } from "./asos";

const SOAT = 3_600_000;

/** From the list of flocks to the form for dead hens. */
async function podaChiqimi(page: Page) {
  await page.getByRole("radio", { name: /^Tuxumchi/ }).click();
  await tugma(page, /^T-07/).click();
  await tugma(page, "Boshqa amallar").click();
  await tugma(page, /^Poda harakati/).click();
  await tanla(page, "Harakat", /^Chiqim/);
  await expect(maydon(page, /^Bosh soni/)).toBeVisible();
}

test("a phone that meets a network in the evenings only, its app killed in between, opens each morning with all that the day needs", async ({
  page,
  server,
  kir,
  tarmoq,
}) => {
  test.setTimeout(180_000);
  const { mijozlar } = oqtepa(server);
  const tinch = tinchlik(page);
  const formalar = async (mijoz: string) => {
    for (const batchId of ["b-024", "b-025"]) {
      await och(page, { nom: "yemKiritish", batchId });
      await expect(maydon(page, /^Berilgan yem/)).toBeVisible();
      await och(page, { nom: "nobudKiritish", batchId });
      await expect(maydon(page, /^Chiqim soni/)).toBeVisible();
    }
    await och(page, { nom: "podalar" });
    await podaChiqimi(page);
    await och(page, { nom: "yangiSavdo" });
    await tanla(page, "Mijoz", mijoz);
  };
  await page.clock.install();
  await kir("botir");
  await page.goto("/");
  // Once with a network; from then on nobody opens any of it with one
  await formalar(mijozlar[0]!.nom);
  // Seldom enough for every copy to grow too old before the last morning
  for (const tun of [1, 2, 3]) {
    const nom = `Mijoz ${tun}`;
    mijozlar.push({ ...mijozlar[0]!, id: nom, nom });
    const tayyor = page.waitForResponse(/savdo\/malumotnoma$/);
    await tarmoq.ula();
    // One evening the app is open already as the network returns
    if (tun !== 2) await page.reload();
    await tayyor;
    await tinch();
    await tarmoq.uz();
    await page.clock.fastForward(71 * SOAT);
    server.holat.soat = () => Date.now() + tun * 71 * SOAT;
    await page.reload();
    await formalar(nom);
    await page.reload();
    await expect(tugma(page, /^Poda: /)).toBeVisible();
  }
});

test("what the queue sends while Today is in sight stands on the pages of both houses once the network is gone again", async ({
  page,
  server,
  kir,
  tarmoq,
}) => {
  const uylar = ["b-024", "b-026"];
  const suv = (batchId: string) => och(page, { nom: "suvKiritish", batchId });
  const litr = maydon(page, "Bak hajmi, litr");
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  await suv("b-026");
  await expect(litr).toBeVisible();
  await tarmoq.uz();
  for (const uy of uylar) {
    await suv(uy);
    await litr.fill("101");
    await tugma(page, "Saqlash").click();
    await expect(litr).toHaveValue("");
  }
  for (const _ of ["b-026", ...uylar]) await orqaga(page);
  await expect(tugma(page, /^Poda: /)).toBeVisible();

  const yangi = uylar.map((uy) =>
    page.waitForResponse((j) => j.url().endsWith(`/suv/partiya/${uy}`) && server.holat.yozuvlar.length > 1),
  );
  await tarmoq.ula();
  await Promise.all(yangi);
  await tarmoq.uz();
  for (const uy of uylar) {
    await suv(uy);
    await expect(page.getByText("Bugun · 2 marta ›")).toBeVisible();
  }
  // Nor has this page been opened before
  await och(page, { nom: "salomatlikHub" });
  await tugma(page, "Yangi yozuv").click();
  await expect(page.getByLabel("Vosita / izoh")).toBeVisible();
});

test("a house that nobody has opened with a network takes its records without one", async ({
  page,
  kir,
  tarmoq,
}) => {
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  await tarmoq.uz();
  await och(page, { nom: "kunlikQayd", batchId: "b-025" });
  await expect(maydon(page, /^Chiqim/)).toBeVisible();
  await och(page, { nom: "nobudKiritish", batchId: "b-026" });
  await expect(maydon(page, /^Chiqim soni/)).toBeVisible();
  await och(page, { nom: "tuxumYigim", flockId: "t-07" });
  await expect(maydon(page, /^Butun/)).toBeVisible();
});

test("yesterday's deaths don't say yes to adding today's to a colleague's", async ({
  page,
  server,
  kir,
  tarmoq,
}) => {
  const x = oqtepa(server);
  const ertaga = kunQosh(sanaKaliti(Date.now()), 1);
  const nobud = async (bosh: string) => {
    await och(page, { nom: "nobudKiritish", batchId: "b-024" });
    await maydon(page, /^Chiqim soni/).fill(bosh);
    await tugma(page, "Chiqimni saqlash").click();
    await expect(tugma(page, "Chiqimni saqlash")).toBeHidden();
  };
  await page.clock.install();
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  await nobud("2");
  await expect(page.getByText("jami chiqim 2")).toBeVisible();
  await tarmoq.uz();
  await page.clock.fastForward("24:00:00");
  await nobud("3");
  server.holat.soat = () => Date.now() + 86_400_000;
  const d = new Yozuvchi(x, "olim", server.holat.soat());
  d.hodisa({ tur: "BOSH", birlikId: "b-024", sana: ertaga, turi: "NOBUD", bosh: 3, kunlik: true });
  await tarmoq.ula();
  await expect(async () => {
    await page.clock.fastForward(10_000);
    await expect(page.getByText("Yuborilmadi").first()).toBeVisible({ timeout: 500 });
  }).toPass({ timeout: 30_000 });
  expect(hodisalar(x, "b-024", "BOSH", { dan: ertaga }).map(({ bosh }) => bosh)).toEqual([3]);
});

test("a flock that nobody has opened with a network takes its feed, water and dead hens on the next morning", async ({
  page,
  server,
  kir,
  tarmoq,
}) => {
  const tinch = tinchlik(page);
  await page.clock.install();
  await kir("botir");
  const podaSuvi = page.waitForResponse(/suv\/poda\/t-07$/);
  await page.goto("/");
  await podaSuvi;
  await tinch();
  await tarmoq.uz();
  await page.clock.fastForward(14 * SOAT);
  server.holat.soat = () => Date.now() + 14 * SOAT;
  await page.reload();
  await tugma(page, /^Poda: /).click();
  await page.getByText(/^T-07/).last().click();
  for (const [nomi, matni] of [
    [/^Yem · /, /^Berilgan yem/],
    [/^Suv · /, "Bak hajmi, litr"],
  ] as const) {
    await tugma(page, nomi).click();
    await expect(maydon(page, matni)).toBeVisible();
    await orqaga(page);
  }
  await page.getByRole("tab", { name: /Yana/ }).click();
  await page.getByText("Xonalar va podalar").first().click();
  await podaChiqimi(page);
});
