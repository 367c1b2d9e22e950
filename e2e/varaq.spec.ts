import type { Page } from "@playwright/test";
import { sonMatn } from "@/domain/core/son";
import { yangiXojalik } from "@/server/ferma";
import { tirikBosh } from "@/server/ledger";
import type { NamunaServer } from "@/server/och";
import { ekrandanKir, expect, orqaga, test, aniqTugma as tugma } from "./asos";

const birlik = (page: Page, nom: string) => tugma(page, new RegExp(`^${nom},`));
/** The card with the orange border. */
const tanlangan = (page: Page) => page.getByRole("dialog").locator('[aria-selected="true"][aria-label*=","]');
/** One red point. */
const RASM =
  "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR4nGP4z8DwHwAFAAH/iZk9HQAAAABJRU5ErkJggg==";

/** Opens the sheet as the first tab does. */
async function och(page: Page, sorov: { partiyaQoshish?: boolean; yangiXojalik?: boolean } = {}) {
  await expect(page.getByRole("tablist")).toBeVisible();
  await page.evaluate((s) => globalThis.__sinov?.varaqOch?.({ filtr: "hammasi", ...s }), {
    partiyaQoshish: true,
    ...sorov,
  });
  await expect(tugma(page, "Yopish")).toBeVisible();
}

/** More farms than the row can show, one with a name that fits nowhere. */
function kopXojalik({ holat }: NamunaServer, kim: string) {
  const nomlar = ["Qoʻqon parrandachilik xoʻjaligi va yem zavodi", "Bahor", "Yangi hayot", "Oltin-tuxum"];
  for (const [i, nom] of nomlar.entries()) {
    const id = `sinov-${i}`;
    holat.xojaliklar.push(yangiXojalik({ id, nom, hudud: null }));
    holat.foydalanuvchilar.find((f) => f.login === kim)?.xojaliklar.push(id);
  }
}

test("every page of the sheet; hardware back leaves one at a time", async ({
  page,
  server,
  kir,
  rasm,
  xatolar,
}) => {
  kopXojalik(server, "botir");
  await kir("botir");
  await page.goto("/");
  await och(page);
  // In an accessible name every blank is a plain one
  const tirik = sonMatn(tirikBosh(server.holat.xojaliklar[0]!, "b-024")).replace(/\s/, " ");
  await expect(tugma(page, new RegExp(`^B-024,.*${tirik}`))).toBeVisible();
  await rasm("varaq-asosiy");
  await tugma(page, "Oqtepa parranda").click({ delay: 500 });
  await expect(page.getByText("Xonalar (7)")).toBeVisible();
  await rasm("varaq-menyu");
  await tugma(page, "Arxivga olish").click();
  await rasm("varaq-pul");
  await tugma(page, "Tushunarli").click();
  await tugma(page, /^Xonalar/).click();
  await rasm("varaq-xonalar");
  await tugma(page, "Orqaga").click();
  await tugma(page, "Xo'jalik nomi va rasmi").click();
  await rasm("varaq-nom");
  await orqaga(page);
  await tugma(page, "B-024: nomi va rasmi").click();
  await rasm("varaq-partiyaNom");
  await orqaga(page);
  await tugma(page, "Yangi xo'jalik").click();
  await rasm("varaq-yangi");
  await orqaga(page);
  await tugma(page, /^Qoʻqon/).click();
  await expect(page.getByText("Birinchi partiyani boshlang")).toBeVisible();
  await rasm("varaq-bosh");

  await tugma(page, "Oltin-tuxum").click();
  await orqaga(page);
  await expect(tugma(page, "Yopish")).toBeHidden();
  await och(page);
  await expect(tugma(page, "Oltin-tuxum")).toBeInViewport({ ratio: 1 });
  expect(xatolar).toEqual([]);
});

test("a switch of the farm happens under the open sheet; each farm keeps its own unit until the sign-out", async ({
  page,
  server,
  kir,
}) => {
  await kir("botir");
  await page.goto("/");
  await page.getByRole("tab", { name: "Yana" }).click();
  await och(page);
  await birlik(page, "B-025").click();
  await expect(tugma(page, "Yopish")).toBeHidden();
  await och(page);
  await expect(tanlangan(page)).toHaveAccessibleName(/^B-025/);

  const vazifalar = page.waitForRequest("**/api/v1/vazifalar");
  await tugma(page, "Chirchiq tuxum").click();
  expect((await vazifalar).headers()["x-xojalik-id"]).toBe("chirchiq");
  await expect(tanlangan(page)).toHaveAccessibleName(/^T-02/);
  await expect(page.getByRole("tab", { name: "Yana", includeHidden: true })).toHaveAttribute(
    "aria-selected",
    "true",
  );
  await tugma(page, "Oqtepa parranda").click();
  await expect(tanlangan(page)).toHaveAccessibleName(/^B-025/);

  await tugma(page, "Chirchiq tuxum").click();
  await expect(tanlangan(page)).toHaveAccessibleName(/^T-02/);
  server.holat.tokenlar.clear();
  server.holat.sessiyalar = [];
  await tugma(page, "Oqtepa parranda").click();
  await ekrandanKir(page, "botir");
  await expect(tugma(page, "Yopish")).toBeHidden();
  await och(page);
  await expect(tanlangan(page)).toHaveAccessibleName(/^B-024/);
});

test("a new farm is made once, whatever happens on the way", async ({ page, server, kir, rasm }) => {
  const { holat } = server;
  const oldin = holat.xojaliklar.length;
  await page.addInitScript((base64) => {
    globalThis.__sinov = {
      rasmTanlash: {
        galereyaSora: async () => true,
        galereya: async () => ({ tur: "ok", uri: `data:image/png;base64,${base64}`, base64, mime: null }),
      },
    };
  }, RASM);
  await kir("botir");
  await page.goto("/");
  await och(page, { yangiXojalik: true });
  const nom = page.getByLabel("Xo'jalik nomi", { exact: true });
  const qosh = tugma(page, "Xo'jalikni qo'shish");
  await nom.fill(" chirchiq TUXUM");
  await expect(page.getByText("Bu nomli xo'jalik bor")).toBeVisible();
  await expect(qosh).toBeDisabled();
  await nom.fill("Bahor");
  await tugma(page, "Ko'paytirish").click();
  await tugma(page, "Galereya").click();

  holat.nosozliklar.push({ yol: "/xojaliklar", usul: "POST", uzil: "keyin" });
  await qosh.click();
  await expect(page.getByText("takror yozilmaydi")).toBeVisible();
  await expect(tugma(page, "Ko'paytirish")).toBeDisabled();
  await rasm("varaq-yangi-uzildi");
  await nom.fill("Bahor fermasi");
  await tugma(page, "Rang 4").click();
  holat.nosozliklar.push({ yol: /rasm$/, usul: "POST", javob: { status: 503, xabar: "Server band" } });
  await qosh.click();
  await expect(page.getByText("Server band")).toBeVisible();
  await qosh.click();

  await expect(page.getByText("Birinchi partiyani boshlang")).toBeVisible();
  await expect(page.getByText("Saqlandi")).toBeVisible();
  await rasm("varaq-yangi-xojalik");
  expect(holat.xojaliklar.slice(oldin)).toMatchObject([
    { nom: "Bahor fermasi", rang: "#A855F7", rasm: expect.any(String), xonalar: { length: 5 } },
  ]);
  // The form is not waiting on the farm that it was opened from
  await tugma(page, "Oqtepa parranda").click();
  await expect(birlik(page, "B-024")).toBeVisible();
});

test("quick batches: one for each press that counts, and never another farm's", async ({
  page,
  server,
  kir,
  tarmoq,
}) => {
  const oqtepa = server.holat.xojaliklar[0]!;
  const oldin = oqtepa.partiyalar.length;
  await kir("botir");
  await page.goto("/");
  await och(page);
  const qosh = tugma(page, "Partiya qo'shish");
  await tarmoq.uz();
  await expect(page.getByText("Internet kerak")).toBeVisible();
  await qosh.click();
  await tarmoq.ula();
  await expect(page.getByText("Internet kerak")).toBeHidden();
  server.holat.nosozliklar.push({ yol: "/broyler/tez", uzil: "keyin" });
  await qosh.click();
  await expect(page.getByText("takror yozilmaydi")).toBeVisible();
  // The failure has made the app doubt the network; it takes no batch until it has found it again
  await expect(async () => {
    await qosh.click();
    await expect(tugma(page, "Yopish")).toBeHidden({ timeout: 500 });
  }).toPass();
  expect(oqtepa.partiyalar).toHaveLength(oldin + 1);
  await och(page);
  await expect(tanlangan(page)).toHaveAccessibleName(/^B-027/);

  // An answer that comes after the sheet was closed leaves alone what has been opened since
  Object.assign(oqtepa.partiyalar.at(-1)!, { bosqich: "YOPILDI", yopilganSana: "2025-01-05" });
  server.holat.nosozliklar.push({ yol: "/broyler/tez", kechikMs: 1000 });
  const javob = page.waitForResponse("**/broyler/tez");
  await qosh.click();
  await tugma(page, "Yopish").click({ position: { x: 5, y: 5 } });
  await och(page, { yangiXojalik: true });
  const nom = page.getByLabel("Xo'jalik nomi", { exact: true });
  await nom.fill("Bahor");
  await javob;
  await expect(nom).toHaveValue("Bahor");
  await orqaga(page);
  await expect(tanlangan(page)).toHaveAccessibleName(/^B-028/);
});

test("the menu of a farm: its colour, its houses, and the way into the archive", async ({
  page,
  server,
  kir,
  rasm,
}) => {
  const { holat } = server;
  const yangi = yangiXojalik({ id: "y/1", nom: "Bahor", hudud: null });
  holat.xojaliklar.push(yangi);
  holat.foydalanuvchilar[0]!.xojaliklar.push("y/1");
  await kir("botir");
  await page.goto("/");
  await och(page);
  const menyu = (nom: string) => tugma(page, nom).click({ delay: 500 });

  await menyu("Bahor");
  await tugma(page, "Rang 4").click();
  await expect(tugma(page, "Menyuni yopish")).toBeHidden();
  expect(yangi.rang).toBe("#A855F7");

  await menyu("Chirchiq tuxum");
  await tugma(page, "Xonalar (1)").click();
  await expect(tugma(page, "Katta xona: T-02")).toBeVisible();
  await orqaga(page);

  // The summary is missing, so only the server can tell of the money
  holat.nosozliklar.push({ yol: /xulosa$/, javob: { status: 503 } });
  await menyu("Chirchiq tuxum");
  await tugma(page, "Arxivga olish").click();
  const tasdiq = page
    .getByRole("dialog")
    .filter({ hasText: "Arxivga olinsinmi?" })
    .getByRole("button", { name: "Arxivga olish" });
  await rasm("varaq-arxiv");
  await tasdiq.click();
  await expect(page.getByText("Arxivga olib bo'lmaydi")).toBeVisible();
  await tugma(page, "Tushunarli").click();
  await tugma(page, "Menyuni yopish").click({ position: { x: 5, y: 300 } });

  await tugma(page, "Bahor").click();
  await expect(page.getByText("Birinchi partiyani boshlang")).toBeVisible();
  await menyu("Bahor");
  await tugma(page, "Arxivga olish").click();
  await tasdiq.click();
  await expect(tugma(page, "Bahor")).toBeHidden();
  expect(yangi.arxiv).toBe(true);
  await expect(birlik(page, "B-024")).toBeVisible();
});

test("names and photos: what is refused says why, what is saved shows at once", async ({
  page,
  server,
  kir,
}) => {
  await kir("botir");
  await page.goto("/");
  await och(page);
  await tugma(page, "B-024: nomi va rasmi").click();
  const saqla = tugma(page, "Saqlash");
  await expect(saqla).toBeDisabled();
  server.holat.xojaliklar[0]!.partiyalar[1]!.nom = "Katta";
  const nom = page.getByLabel("Partiya nomi");
  await nom.fill("Katta");
  await saqla.click();
  await expect(page.getByText("Bu nom band — boshqa nom tanlang")).toBeVisible();
  await nom.fill("Eng katta");
  await nom.press("Enter");
  await expect(birlik(page, "Eng katta")).toBeVisible();

  await tugma(page, "Xo'jalik nomi va rasmi").click();
  await page.getByLabel("Xo'jalik nomi", { exact: true }).fill("Oqtepa 2");
  await saqla.click();
  await expect(page.getByLabel(/^OQTEPA 2 · \d+ FAOL/)).toBeVisible();
});

for (const kim of ["dilnoza", "jasur", "malika"])
  test(`the sheet of ${kim}`, async ({ page, kir, rasm, xatolar }) => {
    await kir(kim);
    await page.goto("/");
    await och(page, { partiyaQoshish: kim === "dilnoza", yangiXojalik: true });
    await rasm(`varaq-${kim}`);
    expect(xatolar).toEqual([]);
  });
