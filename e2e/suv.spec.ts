import type { Page } from "@playwright/test";
import { hodisalar } from "@/server/ledger";
import type { NamunaServer } from "@/server/och";
import { expect, maydon, oqtepa, test, tugma } from "./asos";

const kurslar = (server: NamunaServer) => hodisalar(oqtepa(server), "b-024", "KURS");
const oxirgiSuv = (server: NamunaServer) => hodisalar(oqtepa(server), "b-024", "SUV").at(-1)!;

async function suvga(page: Page) {
  await page.goto("/");
  await expect(page.getByText("Bugungi qayd")).toBeVisible();
  await tugma(page, /^Suv: /).click();
  await expect(maydon(page, "Bak hajmi, litr")).toBeVisible();
}

test("water written without a network waits with its courses, outlives a restart and arrives once", async ({
  page,
  kir,
  server,
  tarmoq,
}) => {
  await page.clock.install();
  await kir("botir");
  await suvga(page);
  const oldin = hodisalar(oqtepa(server), "b-024", "SUV").length;
  await tarmoq.uz();
  await maydon(page, "Bak hajmi, litr").fill("100");
  await tugma(page, "Saqlash").click();
  await expect(maydon(page, "Bak hajmi, litr")).toHaveValue("");
  await page.reload();
  await suvga(page);
  await expect(page.getByText(/Suv: 100 l/)).toBeVisible();
  await maydon(page, "Bak hajmi, litr").fill("50");
  await tugma(page, "Saqlash").click();
  await expect(page.getByText(/Suv: 50 l/)).toBeVisible();

  server.holat.nosozliklar.push({ usul: "POST", yol: /suv$/, uzil: "keyin" });
  await tarmoq.ula();
  await expect(async () => {
    await page.clock.fastForward(10_000);
    await expect(page.getByText(/Suv: 50 l/)).toBeHidden({ timeout: 500 });
  }).toPass();
  const yangi = hodisalar(oqtepa(server), "b-024", "SUV").slice(oldin);
  expect(yangi.map((s) => [s.ming, s.kurslar?.length])).toEqual([
    [100_000, 3],
    [50_000, 3],
  ]);
});

test("without a network and a copy of the page, a saved tank isn't offered again", async ({
  page,
  kir,
  server,
  tarmoq,
}) => {
  server.holat.nosozliklar.push({ usul: "GET", yol: /^\/suv\//, uzil: "oldin", marta: 99 });
  await page.clock.install();
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  const oldin = hodisalar(oqtepa(server), "b-024", "SUV").length;
  await tarmoq.uz();
  await tugma(page, /^Suv: /).click();
  for (const litr of ["100", "144"]) {
    await maydon(page, "Bak hajmi, litr").fill(litr);
    await tugma(page, "Saqlash").click();
    await expect(page.getByText(`Suv: ${litr} l`)).toBeVisible();
    await expect(maydon(page, "Bak hajmi, litr")).toHaveValue("");
  }
  await tarmoq.ula();
  await expect(async () => {
    await page.clock.fastForward(10_000);
    const yangi = hodisalar(oqtepa(server), "b-024", "SUV").slice(oldin);
    expect(yangi.map(({ ming }) => ming)).toEqual([100_000, 144_000]);
  }).toPass();
});

test("a course whose answer was lost, started again and then water: each is written once, the next tank stays typed", async ({
  page,
  kir,
  server,
}) => {
  await page.clock.install();
  await kir("botir");
  await suvga(page);
  const oldin = kurslar(server).length;
  await tugma(page, "Suvga qo'shimcha qo'shish").click();
  await maydon(page, "Nomi").fill("Tilozin");
  // The clock of the page behind must not begin the form anew
  await page.clock.fastForward(31_000);
  await maydon(page, "Doza").fill("0,5");
  server.holat.nosozliklar.push({ usul: "POST", yol: /kurslar$/, uzil: "keyin" });
  await tugma(page, "Boshlash").click();
  await expect(page.getByText(/SAQLANMADI/)).toBeVisible();
  await tugma(page, "Boshlash").click();
  await expect(page.getByText("Suvga qo'shimcha")).toBeHidden();
  expect(kurslar(server)).toHaveLength(oldin + 1);

  // The sheet closed over the lost answer: by then the course's colour is taken, and the clock has moved on
  const enro = async () => {
    await tugma(page, "Suvga qo'shimcha qo'shish").click();
    await maydon(page, "Nomi").fill("Enro");
    await maydon(page, "Doza").fill("0,5");
    await tugma(page, "Boshlash").click();
  };
  server.holat.nosozliklar.push({ usul: "POST", yol: /kurslar$/, uzil: "keyin" });
  await enro();
  await expect(page.getByText(/SAQLANMADI/)).toBeVisible();
  await tugma(page, "Yopish").first().click();
  await page.clock.fastForward(61_000);
  await expect(tugma(page, "Enro, ochish")).toBeVisible();
  await enro();
  await expect(page.getByText(/^Bu yozuv daftarda BOR/)).toBeVisible();
  expect(kurslar(server)).toHaveLength(oldin + 2);
  await tugma(page, "Yopish").first().click();

  await maydon(page, "Bak hajmi, litr").fill("12,5");
  server.holat.nosozliklar.push({ usul: "POST", yol: /suv$/, kechikMs: 1500 });
  await tugma(page, "Saqlash").click();
  await maydon(page, "Bak hajmi, litr").fill("30");
  await expect(tugma(page, "Saqlash")).toBeDisabled();
  await expect(tugma(page, "Saqlash")).toBeEnabled();
  await expect(maydon(page, "Bak hajmi, litr")).toHaveValue("30");
  const suv = oxirgiSuv(server);
  expect(suv.ming).toBe(12_500);
  expect(suv.kurslar).toContain(kurslar(server).at(-1)!.id);
});

test("a saved amount of water is corrected, then taken back; the day's total follows", async ({
  page,
  kir,
  server,
}) => {
  const { sana } = oxirgiSuv(server);
  const kuni = () => hodisalar(oqtepa(server), "b-024", "SUV", { dan: sana }).reduce((s, h) => s + h.ming, 0);
  await kir("botir");
  await suvga(page);
  await page.getByText(/1 marta/).click();
  await tugma(page, /1.264,5/)
    .first()
    .click();
  const amal = async (nom: RegExp, qiymat: string | null) => {
    await tugma(page, nom).click();
    if (qiymat) await page.getByRole("textbox").first().fill(qiymat);
    await page.getByRole("textbox").last().fill("Adashdim");
    await tugma(page, /^Davom|^Tuzatish|^Tahrir|^O'chirish/)
      .last()
      .click();
    await tugma(page, /^Ha, /).click();
  };
  await amal(/^Xato ketdi/, "1000");
  await expect(page.getByText(/^Suv · 1.000 l$/)).toBeVisible();
  expect(kuni()).toBe(1_000_000);
  await amal(/^Keraksiz/, null);
  await expect.poll(kuni).toBe(0);
});
