import type { Page } from "@playwright/test";
import { kunQosh, sanaKaliti, sanaMatn } from "@/domain/core/sana";
import { hodisalar, tirikBosh, Yozuvchi } from "@/server/ledger";
import { aniqTugma, expect, maydon, och, oqtepa, tanla, test, tugma } from "./asos";

const sahifa = (page: Page, nom: string | RegExp) => page.getByRole("heading", { name: nom });

const BUGUN = sanaKaliti(Date.now());

test("eggs collected after midnight without a network are the new day's", async ({
  page,
  server,
  kir,
  tarmoq,
  rasm,
}) => {
  test.setTimeout(120_000);
  const ertaga = kunQosh(BUGUN, 1);
  await page.clock.install();
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  await och(page, { nom: "tuxumYigim", flockId: "t-07" });
  await expect(tugma(page, "Yig'im: Tushda")).toBeVisible();
  await tarmoq.uz();
  await page.clock.fastForward("24:00:00");
  await page.reload();
  await och(page, { nom: "tuxumYigim", flockId: "t-07" });
  // Yesterday's shifts say nothing of today
  await expect(tugma(page, "Yig'im: Ertalab")).toBeVisible();
  await maydon(page, /^Butun/).fill("2000");
  await maydon(page, /^Singan/).fill("12");
  await maydon(page, /^Brak/).fill("0");
  await rasm("tx-oflayn-yigim");
  await tugma(page, "Yig'imni saqlash").click();
  await expect(page.getByText("Navbatga qo'yildi")).toBeVisible();
  await och(page, { nom: "tuxumYigim", flockId: "t-07" });
  await expect(page.getByText(/^Shu kun uchun 1 ta yozuv navbatda/)).toBeVisible();

  server.holat.soat = () => Date.now() + 86_400_000;
  await tarmoq.ula();
  await expect(async () => {
    await page.clock.fastForward(10_000);
    expect(hodisalar(oqtepa(server), "t-07", "TUXUM", { dan: ertaga })).toMatchObject([
      { sana: ertaga, smena: "ERTALAB", butun: 2000, singan: 12 },
    ]);
  }).toPass();
  await expect(tugma(page, "Yig'im: Tushda")).toBeVisible();
});

test("eggs go from the collection to the sorting; a lost answer pressed again sorts them once", async ({
  page,
  server,
  kir,
  rasm,
}) => {
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  await och(page, { nom: "tuxumYigim", flockId: "t-07" });
  await maydon(page, /^Butun/).fill("1000");
  await maydon(page, /^Singan/).fill("3");
  await maydon(page, /^Brak/).fill("1");
  await tugma(page, "Yig'imni saqlash").click();
  await expect(sahifa(page, "Tuxumni saralash")).toBeVisible();
  // So does the card of the unsorted lot
  await och(page, { nom: "tuxumPartiya", lotId: oqtepa(server).lotlar.at(-1)!.id });
  await tugma(page, /^Saralash$/).click();
  await expect(tugma(page, /^Tuxum partiyasi: .* 1\s000 butun/)).toBeVisible();
  await maydon(page, /^Yirik/).fill("600");
  await maydon(page, /^O'rta/).fill("300");
  await maydon(page, /^Mayda/).fill("40");
  await tugma(page, /^Qadoq:/).click();
  await tugma(page, "Karton").click();
  await maydon(page, /^Qadoq sig'imi/).fill("30");
  await expect(page.getByText("31 ta to'liq qadoq + 10 dona (yo'qolmaydi)")).toBeVisible();
  await rasm("tx-saralash-toldi");
  server.holat.nosozliklar.push({ usul: "POST", yol: /saralash$/, uzil: "keyin" });
  await tugma(page, "Saralashni tasdiqlash").click();
  await expect(page.getByText(/^Yozuv SAQLANMADI/)).toBeVisible();
  await tugma(page, "Saralashni tasdiqlash").click();
  await expect(page.getByText("31 karton × 30 dona + 10 dona")).toBeVisible();
  await expect(page.getByText("Saralanmagan qoldiq: 60 dona — ochiq turibdi.")).toBeVisible();
});

test("a parent flock's eggs are reserved for the incubator, its roosters go to another flock", async ({
  page,
  server,
  kir,
  rasm,
}) => {
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  await och(page, { nom: "onaYigim", flockId: "o-03" });
  await maydon(page, /^Inkubatsiyaga/).fill("500");
  await maydon(page, /^Oziq/).fill("40");
  await maydon(page, /^Singan/).fill("2");
  await tugma(page, "Yig'imni saqlash").click();
  await tugma(page, "Inkubatorga ajratish").click();
  await maydon(page, /^Miqdor/).fill("501");
  await expect(page.getByText("Qo'yilishga tayyor 500 dona — 501 ajratib bo'lmaydi")).toBeVisible();
  await maydon(page, /^Miqdor/).fill("200");
  await expect(page.getByText("300 dona")).toBeVisible();
  await tugma(page, /^Inkubator:/).click();
  await tugma(page, "Inkubator 1").click();
  await maydon(page, /^Lotok/).fill("A-01 — A-07");
  await tugma(page, "Ajratishni saqlash").click();
  await expect(page.getByText(/^200 dona · Inkubator 1/)).toBeVisible();
  await rasm("tx-nasl");

  await och(page, { nom: "onaYigim", flockId: "o-03" });
  await expect(tugma(page, "Yig'im: Kechqurun")).toBeVisible();
  await maydon(page, /^Inkubatsiyaga/).fill("0");
  await maydon(page, /^Oziq/).fill("0");
  await maydon(page, /^Singan/).fill("5");
  await tugma(page, "Yig'imni saqlash").click();
  // Broken ones alone make no lot
  await expect(sahifa(page, /Naslli tuxum$/)).toBeVisible();

  const x = oqtepa(server);
  x.podalar.push({ ...x.podalar.find(({ id }) => id === "o-03")!, id: "o-04", kod: "O-04" });
  const xorozlar = () => ["o-03", "o-04"].map((id) => tirikBosh(x, id, BUGUN, "XOROZ") ?? 0);
  const [oldin = 0] = xorozlar();
  await page.reload({ waitUntil: "networkidle" });
  await och(page, { nom: "xorozHarakati", flockId: "o-03" });
  await tugma(page, "Harakat turi: tanlanmagan").click();
  await tugma(page, /^Ko'chirish/).click();
  await maydon(page, /^Bosh soni/).fill("7");
  await tanla(page, "Manzil", /^O-04/);
  await maydon(page, /^Sabab/).fill("Almashtirish");
  await tugma(page, "Harakatni tasdiqlash").click();
  await tugma(page, "Tasdiqlash").last().click();
  await expect(sahifa(page, "Xo'roz harakati")).toBeHidden();
  expect(xorozlar()).toEqual([oldin - 7, 7]);
});

test("a flock changed on a slow network: the first one's shifts open nothing", async ({
  page,
  server,
  kir,
}) => {
  // It isn't on the phone yet
  server.holat.nosozliklar.push({ yol: "/tuxum/t-08", javob: { status: 500, xabar: "Xato" } });
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  await och(page, { nom: "tuxumYigim", flockId: "t-07" });
  await maydon(page, /^Butun/).fill("100");
  await maydon(page, /^Singan/).fill("0");
  await maydon(page, /^Brak/).fill("0");
  server.holat.nosozliklar.push({ yol: "/tuxum/t-08", kechikMs: 2000 });
  await tugma(page, /^Poda:/).click();
  await tugma(page, /^T-08/).click();
  await expect(page.getByText("Yuklanmoqda…")).toBeVisible();
  await expect(tugma(page, "Yig'imni saqlash")).toBeHidden();
  await expect(tugma(page, "Yig'im: Ertalab")).toBeVisible();
  await expect(maydon(page, /^Butun/)).toHaveValue("100");
  await tugma(page, "Yig'imni saqlash").click();
  await expect(sahifa(page, "Tuxumni saralash")).toBeVisible();
  expect(hodisalar(oqtepa(server), "t-08", "TUXUM")).toMatchObject([{ smena: "ERTALAB", butun: 100 }]);
});

test("eggs that somebody else has written meanwhile are refused at every press, not booked as the next shift's", async ({
  page,
  server,
  kir,
  tarmoq,
}) => {
  const x = oqtepa(server);
  const [butun, singan, brak] = [1000, 3, 1];
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  await och(page, { nom: "tuxumYigim", flockId: "t-07" });
  await expect(tugma(page, "Yig'im: Tushda")).toBeVisible();
  // Typed beside a stored copy, the eggs are the shown shift's, too
  await tarmoq.uz();
  await page.reload();
  await och(page, { nom: "tuxumYigim", flockId: "t-07" });
  await maydon(page, /^Butun/).fill(`${butun}`);
  await maydon(page, /^Singan/).fill(`${singan}`);
  await maydon(page, /^Brak/).fill(`${brak}`);
  new Yozuvchi(x, "jasur", Date.now()).hodisa({
    tur: "TUXUM",
    birlikId: "t-07",
    sana: BUGUN,
    smena: "TUSHDA",
    butun,
    singan,
    brak,
  });
  const soni = hodisalar(x, "t-07", "TUXUM").length;
  const qaytdi = page.waitForResponse(/\/tuxum\/t-07$/);
  await tarmoq.ula();
  await (await qaytdi).finished();
  for (const _ of [1, 2]) {
    const yangisi = page.waitForResponse(/\/tuxum\/t-07$/);
    await tugma(page, "Yig'imni saqlash").click();
    await expect(page.getByText("Bu smenaning yig'imi yozilgan")).toBeVisible();
    await (await yangisi).finished();
    // Chosen once more it is still that shift
    await tanla(page, "Yig'im", "Tushda");
    await expect(tugma(page, "Yig'im: Tushda")).toBeVisible();
  }
  expect(hodisalar(x, "t-07", "TUXUM")).toHaveLength(soni);
  // Emptied, the form takes the next shift's eggs
  for (const nom of [/^Butun/, /^Singan/, /^Brak/]) await maydon(page, nom).fill("");
  for (const nom of [/^Butun/, /^Singan/, /^Brak/]) await maydon(page, nom).fill("2");
  await expect(tugma(page, "Yig'im: Kechqurun")).toBeVisible();
  await tanla(page, "Yig'im", "Kechqurun");
  await tugma(page, "Yig'imni saqlash").click();
  await expect(sahifa(page, "Tuxumni saralash")).toBeVisible();
});

test("a flock's day: what went unanswered arrives once, and a weight is entered once", async ({
  page,
  server,
  kir,
}) => {
  const kuni = (tur: "YEM" | "SUV" | "VAZN") => hodisalar(oqtepa(server), "t-07", tur, { dan: BUGUN });
  const oldin = kuni("YEM").length;
  await page.clock.install();
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  await och(page, { nom: "podaQayd", flockId: "t-07" });
  await maydon(page, /^Yem qo'shish/).fill("0");
  await expect(tugma(page, "Majburiy: 0 dan katta son kiriting")).toBeDisabled();
  await maydon(page, /^Yem qo'shish/).fill("30,5");
  await maydon(page, /^Suv qo'shish/).fill("80");
  await maydon(page, /^O'rtacha vazn/).fill("1,72");
  server.holat.nosozliklar.push({ usul: "POST", yol: /kunlik-qayd$/, uzil: "keyin" });
  await tugma(page, "Qaydni saqlash").click();
  await expect(sahifa(page, "Poda kunlik qaydi")).toBeHidden();
  await och(page, { nom: "podaQayd", flockId: "t-07" });
  await expect(async () => {
    await page.clock.fastForward(10_000);
    await expect(page.getByText(/yuborilmagan/)).toBeHidden({ timeout: 500 });
    await expect(page.getByLabel("O'rtacha vazn: 1,72 kg/bosh")).toBeVisible({ timeout: 500 });
  }).toPass();
  await expect(maydon(page, /^O'rtacha vazn/)).toBeHidden();
  expect(kuni("YEM").slice(oldin)).toMatchObject([{ ming: 30_500 }]);
  expect(kuni("SUV").at(-1)).toMatchObject({ ming: 80_000 });
});

test("what is typed after a flock's day was saved with a warning is saved, too", async ({
  page,
  server,
  kir,
}) => {
  const kuni = (tur: "YEM" | "SUV") => hodisalar(oqtepa(server), "t-07", tur, { dan: BUGUN });
  const oldin = kuni("YEM").length;
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  await och(page, { nom: "podaQayd", flockId: "t-07" });
  await maydon(page, /^Yem qo'shish/).fill("90000");
  await tugma(page, "Qaydni saqlash").click();
  await expect(tugma(page, "Qayd saqlandi — orqaga")).toBeVisible();
  await maydon(page, /^Suv qo'shish/).fill("333");
  await tugma(page, "Qaydni saqlash").click();
  await expect(sahifa(page, "Poda kunlik qaydi")).toBeHidden();
  expect(kuni("SUV").at(-1)).toMatchObject({ ming: 333_000 });
  expect(kuni("YEM")).toHaveLength(oldin + 1);
});

test("what the server leaves out of a flock's answer is unknown", async ({ page, kir }) => {
  await page.route(/\/tuxum\/t-07$/, async (r) => {
    const response = await r.fetch();
    const { poda, bugun, partiyalar } = await response.json();
    const { yoshHafta: _, ...yoshsiz } = poda;
    const { sana, ogohlantirishlar, kiritilganSmenalar } = bugun;
    const json = { poda: yoshsiz, bugun: { sana, ogohlantirishlar, kiritilganSmenalar }, partiyalar };
    await r.fulfill({ response, json: { ...json, kunlikQayd: { yemSoni: 0, suvSoni: 0 }, ombor: {} } });
  });
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  await och(page, { nom: "tuxum", flockId: "t-07" });
  await expect(page.getByLabel("Bugun yig'ildi, kiritilmagan")).toBeVisible();
  await expect(page.getByLabel("Xona, Tuxumxona", { exact: true })).toBeVisible();
  await expect(tugma(page, "Yem: kiritilmagan")).toBeVisible();
  await expect(page.getByLabel(/^Ombor, sozlanmagan/)).toBeVisible();
});

test("with yesterday chosen the eggs are yesterday's", async ({ page, server, kir }) => {
  const kecha = kunQosh(BUGUN, -1);
  await kir("botir");
  await page.goto("/");
  await tugma(page, /^Poda: /).click();
  await tugma(page, /T-07/).click();
  await page.getByRole("button", { name: /^Davr: / }).click();
  await tugma(page, sanaMatn(kecha)).click();
  await tugma(page, "Tayyor").click();
  await tugma(page, "Tuxum yig'imi").click();
  await maydon(page, /^Butun/).fill("2000");
  await maydon(page, /^Singan/).fill("0");
  await maydon(page, /^Brak/).fill("0");
  await tugma(page, "Yig'imni saqlash").click();
  await expect(page.getByRole("heading", { name: "Tuxumni saralash" })).toBeVisible();
  expect(hodisalar(oqtepa(server), "t-07", "TUXUM").at(-1)).toMatchObject({ sana: kecha, butun: 2000 });

  await och(page, { nom: "tuxum", flockId: "t-07", sana: kecha });
  await aniqTugma(page, "Chiqim").click();
  await expect(tugma(page, `Sana: ${sanaMatn(kecha)}`)).toBeVisible();
});
