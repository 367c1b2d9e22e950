import type { Page } from "@playwright/test";
import { davrMatn } from "@/domain/core/davr";
import { miqdorMatn } from "@/domain/core/miqdor";
import { kunQosh, qisqaSana, sanaKaliti, sanaMatn } from "@/domain/core/sana";
import { hodisalar, qoldiqMing, Yozuvchi } from "@/server/ledger";
import type { NamunaServer } from "@/server/och";
import { expect, maydon, och, oqtepa, orqaga, tanla, test, tugma } from "./asos";

const sahifa = (page: Page, nom: string) => page.getByRole("heading", { name: nom, exact: true });

const BUGUN = sanaKaliti(Date.now());
/** What the server holds of a batch's day. */
const kuni = <T extends "YEM" | "SUV" | "BOSH">(
  server: NamunaServer,
  tur: T,
  sana: string,
  partiya = "b-024",
) => hodisalar(oqtepa(server), partiya, tur).filter((h) => h.sana === sana);

async function qaydniOch(page: Page) {
  await tugma(page, / — hammasi$/).click({ timeout: 15_000 });
  await expect(sahifa(page, "Kunlik qayd")).toBeVisible();
}

test("on a morning without a network a day is written in two goes; each figure arrives once", async ({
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
  await tarmoq.uz();
  await page.clock.fastForward("24:00:00");
  await page.reload();

  await qaydniOch(page);
  await expect(page.getByText("Bugun: —").first()).toBeVisible();
  await expect(tugma(page, "Majburiy: chiqim")).toBeVisible();
  await rasm("kq-oflayn-tong");
  await maydon(page, /^Yem qo'shish/).fill("500");
  await maydon(page, /^Suv qo'shish/).fill("900,5");
  await maydon(page, /^Chiqim/).fill("3");
  await rasm("kq-oflayn-toldi");
  await tugma(page, "Qaydni saqlash").click();
  await expect(page.getByText("Navbatga qo'yildi")).toBeVisible();

  await qaydniOch(page);
  await expect(page.getByText("1 ta yuborilmagan")).toBeVisible();
  await expect(page.getByText("Bugun: kiritilgan")).toBeVisible();
  await rasm("kq-oflayn-ikkinchi");
  await maydon(page, /^Chiqim qo'shish/).fill("2");
  await tugma(page, "Qaydni saqlash").click();
  await expect(sahifa(page, "Kunlik qayd")).toBeHidden();

  server.holat.soat = () => Date.now() + 86_400_000;
  await tarmoq.ula();
  await expect(async () => {
    await page.clock.fastForward(10_000);
    expect(kuni(server, "BOSH", ertaga)).toMatchObject([{ bosh: 3 }, { bosh: 2 }]);
  }).toPass();
  expect(kuni(server, "YEM", ertaga)).toMatchObject([{ ming: 500_000 }]);
  expect(kuni(server, "SUV", ertaga)).toMatchObject([{ ming: 900_500 }]);
});

test("a batch changed on a slow network: nothing of the first one is saved to the second", async ({
  page,
  server,
  kir,
  rasm,
}) => {
  await kir("botir");
  await page.goto("/");
  await qaydniOch(page);
  await rasm("kq-kunlik");
  await maydon(page, /^Yem qo'shish/).fill("40");
  await maydon(page, /^Suv qo'shish/).fill("75");
  server.holat.nosozliklar.push(
    { yol: "/broyler/b-025", kechikMs: 3000 },
    { yol: "/suv/partiya/b-025", javob: { status: 503 }, marta: 9 },
  );
  await tugma(page, /^Poda: B-024/).click();
  await tugma(page, /^B-025/).click();
  await expect(page.getByText("Yuklanmoqda…")).toBeVisible();
  await expect(tugma(page, "Qaydni saqlash")).toBeHidden();
  await rasm("kq-almashdi");
  await expect(maydon(page, /^Yem qo'shish/)).toBeVisible();
  // A look at the charts takes away neither the choice nor the figures
  await tugma(page, /^Analitika$/).click();
  await expect(sahifa(page, "Kunlik qayd")).toBeHidden();
  await orqaga(page);
  await expect(tugma(page, /^Poda: B-025/)).toBeVisible();
  await expect(maydon(page, /^Yem qo'shish/)).toHaveValue("40");
  await maydon(page, /^Chiqim/).fill("0");
  await rasm("kq-kunlik-b025");
  await tugma(page, "Qaydni saqlash").click();
  await expect(sahifa(page, "Kunlik qayd")).toBeHidden();
  expect(kuni(server, "YEM", BUGUN, "b-025").at(-1)).toMatchObject({ ming: 40_000 });
  expect(kuni(server, "BOSH", BUGUN, "b-025")).toMatchObject([{ bosh: 0 }]);
  // The medicine in the first batch's water isn't in the second one's
  await expect(page.getByText("Kurslar yuklanmadi, dori bu yozuvga qo'shilmaydi")).toBeVisible();
  expect(kuni(server, "SUV", BUGUN, "b-025").at(-1)).toMatchObject({ ming: 75_000 });
  expect(JSON.parse(server.holat.yozuvlar.at(-1)!.tana)).not.toHaveProperty("kurslar");
});

test("a day saved with more feed than there is says what is missing; the next house is another record", async ({
  page,
  server,
  kir,
  rasm,
}) => {
  await kir("botir");
  await page.goto("/");
  await qaydniOch(page);
  await maydon(page, /^Yem qo'shish/).fill("20000");
  await maydon(page, /^Chiqim/).fill("0");
  const bashorat = page.getByText(/kg yozilyapti/);
  await expect(bashorat).toBeVisible();
  await tugma(page, "Qaydni saqlash").click();
  await expect(page.getByText(/^Saqlandi, lekin/)).toBeVisible();
  // The day's new figures have come
  await expect(page.getByText(/^20.\d{3},5 kg · 2 marta$/)).toBeVisible();
  await expect(bashorat).toBeHidden();
  // What is typed over the warning is added to it, not to what is saved already
  await expect(maydon(page, /^Yem qo'shish/)).toHaveValue("");
  await expect(page.getByText("Qo'shiladigan chiqim 0 dan katta bo'lsin")).toBeHidden();
  await rasm("kq-minus-saqlandi");
  expect(kuni(server, "YEM", BUGUN).at(-1)).toMatchObject({ ming: 20_000_000 });

  await tugma(page, /^Poda: B-024/).click();
  await tugma(page, /^B-025/).click();
  await maydon(page, /^Yem qo'shish/).fill("55");
  await maydon(page, /^Chiqim/).fill("4");
  await tugma(page, "Qaydni saqlash").click();
  await expect.poll(() => kuni(server, "BOSH", BUGUN, "b-025").at(-1)).toMatchObject({ bosh: 4 });
  expect(kuni(server, "YEM", BUGUN, "b-025").at(-1)).toMatchObject({ ming: 55_000 });
});

test("deaths that someone else has written meanwhile are asked about, and then added once", async ({
  page,
  server,
  kir,
  rasm,
}) => {
  await kir("botir");
  await page.goto("/");
  await qaydniOch(page);
  new Yozuvchi(oqtepa(server), "jasur", Date.now()).hodisa({
    tur: "BOSH",
    birlikId: "b-024",
    sana: BUGUN,
    turi: "NOBUD",
    bosh: 4,
    kunlik: true,
  });
  await maydon(page, /^Chiqim/).fill("3");
  await tugma(page, "Qaydni saqlash").click();
  await expect(page.getByText("Chiqim qo'shish: 3 bosh")).toBeVisible();
  await rasm("kq-ziddiyat");
  expect(kuni(server, "BOSH", BUGUN)).toHaveLength(1);
  // Accepted without a body, as when the line breaks right after the headers
  server.holat.nosozliklar.push({ usul: "POST", tanasiz: true });
  await tugma(page, "Baribir yozish").click();
  await expect(page.getByText("Saqlandi")).toBeVisible();
  await expect(sahifa(page, "Kunlik qayd")).toBeHidden();
  expect(kuni(server, "BOSH", BUGUN)).toMatchObject([{ bosh: 4 }, { bosh: 3 }]);
});

test("deaths that someone else has written are asked about at every press; without them the feed is saved", async ({
  page,
  server,
  kir,
}) => {
  await kir("botir");
  await page.goto("/");
  await qaydniOch(page);
  await maydon(page, /^Yem qo'shish/).fill("41");
  await maydon(page, /^Chiqim/).fill("5");
  new Yozuvchi(oqtepa(server), "jasur", Date.now()).hodisa({
    tur: "BOSH",
    birlikId: "b-024",
    sana: BUGUN,
    turi: "NOBUD",
    bosh: 5,
    kunlik: true,
  });
  for (const _ of [1, 2]) {
    await tugma(page, "Qaydni saqlash").click();
    await tugma(page, "Bekor qilish").click();
    // The next press must not meet the question that still fades
    await expect(tugma(page, "Bekor qilish")).toBeHidden();
    // The page knows of them by now
    await expect(maydon(page, /^Chiqim qo'shish/)).toHaveValue("5");
  }
  await maydon(page, /^Chiqim/).fill("");
  await tugma(page, "Qaydni saqlash").click();
  await expect(sahifa(page, "Kunlik qayd")).toBeHidden();
  expect(kuni(server, "BOSH", BUGUN)).toMatchObject([{ bosh: 5 }]);
  expect(kuni(server, "YEM", BUGUN).at(-1)).toMatchObject({ ming: 41_000 });
});

test("deaths typed before a colleague's came are asked about, though the network is gone again by the press", async ({
  page,
  server,
  kir,
  tarmoq,
}) => {
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  await tarmoq.uz();
  await och(page, { nom: "nobudKiritish", batchId: "b-024" });
  await maydon(page, /^Chiqim soni/).fill("5");
  const nobud = { birlikId: "b-024", sana: BUGUN, turi: "NOBUD", bosh: 5, kunlik: true } as const;
  new Yozuvchi(oqtepa(server), "jasur", Date.now()).hodisa({ tur: "BOSH", ...nobud });
  await tarmoq.ula();
  await expect(page.getByLabel(/^Bugun jami: 5 bosh/)).toBeVisible();
  await tarmoq.uz();
  await tugma(page, "Chiqimni saqlash").click();
  await expect(tugma(page, "Chiqimni saqlash")).toBeHidden();
  await tarmoq.ula();
  await expect(page.getByText("Yuborilmadi").first()).toBeVisible();
  expect(kuni(server, "BOSH", BUGUN)).toMatchObject([{ bosh: 5 }]);
});

/** A photo to choose. Feed that carries one doesn't go through the queue. */
async function galereyaQoy(page: Page) {
  const base64 =
    "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==";
  await page.addInitScript((b) => {
    globalThis.__sinov = {
      rasmTanlash: {
        galereyaSora: async () => true,
        galereya: async () => ({ tur: "ok", uri: `data:image/png;base64,${b}`, base64: b, mime: null }),
      },
    };
  }, base64);
}
async function rasmliSaqla(page: Page) {
  await tugma(page, "Rasm qo'shish").click();
  await tugma(page, /^Galereyadan/).click();
  await tugma(page, "Yemni saqlash").click();
}

test("the day's feed in three presses; with a photo and a lost answer it is pressed again, and written once; what was changed is to be looked up", async ({
  page,
  server,
  kir,
  rasm,
}) => {
  await galereyaQoy(page);
  const oldin = kuni(server, "YEM", BUGUN).length;
  await kir("jasur");
  await page.goto("/");
  await tugma(page, /^Yem: /).click();
  await maydon(page, /^Berilgan yem/).fill("120");
  server.holat.nosozliklar.push({ yol: "/broyler/b-024/yem", usul: "POST", kechikMs: 1500 });
  await tugma(page, "Yemni saqlash").click();
  // The next one is typed meanwhile
  await maydon(page, /^Berilgan yem/).fill("30,5");
  await maydon(page, /^Izoh/).fill("yangi qopdan");
  await tugma(page, "Rasm qo'shish").click();
  await tugma(page, /^Galereyadan/).click();
  await expect(page.getByText("+120 kg")).toBeVisible();
  await expect(maydon(page, /^Berilgan yem/)).toHaveValue("30,5");
  await expect(maydon(page, /^Izoh/)).toHaveValue("yangi qopdan");

  server.holat.nosozliklar.push({ yol: "/broyler/b-024/yem", usul: "POST", uzil: "keyin" });
  await tugma(page, "Yemni saqlash").click();
  await expect(page.getByText("Yozuv SAQLANMADI")).toBeVisible();
  await rasm("kq-yem-uzildi");
  await tugma(page, "Yemni saqlash").click();
  await expect(maydon(page, /^Berilgan yem/)).toHaveValue("");
  const yemlar = () => kuni(server, "YEM", BUGUN).slice(oldin);
  expect(yemlar()).toMatchObject([
    { ming: 120_000 },
    { ming: 30_500, izoh: "yangi qopdan", fotolar: [expect.any(String)] },
  ]);

  await maydon(page, /^Berilgan yem/).fill("20");
  server.holat.nosozliklar.push({ yol: "/broyler/b-024/yem", usul: "POST", uzil: "keyin" });
  await rasmliSaqla(page);
  await expect(page.getByText("Yozuv SAQLANMADI")).toBeVisible();
  await maydon(page, /^Berilgan yem/).fill("25");
  await tugma(page, "Yemni saqlash").click();
  await expect(page.getByText(/^Bu yozuv daftarda BOR/)).toBeVisible();
  await expect(tugma(page, /^20 kg, /)).toBeVisible();
  await rasm("kq-yem-bor");
  expect(yemlar()).toHaveLength(3);
});

test("pages left while they save tell of a refusal; a record of the queue waits with its reason", async ({
  page,
  server,
  kir,
  rasm,
}) => {
  const [yem] = kuni(server, "YEM", BUGUN);
  const rad = { usul: "POST", kechikMs: 1500, javob: { status: 422, xabar: "Partiya yopilgan" } } as const;
  await kir("botir");
  await page.goto("/");
  await expect(page.getByText("Bugungi qayd")).toBeVisible();
  await och(page, { nom: "sarfTafsiloti", batchId: "b-024", turi: "yem", id: yem!.id });
  await tugma(page, /^Keraksiz/).click();
  await maydon(page, "Nega o'chiramiz?").fill("Boshqa xonaga berilgan");
  await tugma(page, "Davom etish").click();
  server.holat.nosozliklar.push({ ...rad, yol: /bekor$/ });
  await tugma(page, "Ha, o'chirish").click();
  await och(page, { nom: "yemKiritish", batchId: "b-024" });
  await expect(page.getByText("Yozuv SAQLANMADI")).toBeVisible();
  // Over the next form it must say which
  await expect(page.getByText(/^Yem · [\d\s,]+ kg: Partiya yopilgan$/)).toBeVisible();
  await rasm("kq-tark-etilgan");

  await maydon(page, /^Berilgan yem/).fill("77");
  server.holat.nosozliklar.push({ ...rad, yol: /yem$/ });
  await tugma(page, "Yemni saqlash").click();
  await och(page, { nom: "pulQoralamalar", guruh: "KUNLIK" });
  await expect(page.getByText("Navbatda qoldi")).toBeVisible();
  await tugma(page, /77 kg/).click();
  await expect(page.getByText("Partiya yopilgan")).toBeVisible();
});

test("a giving that was corrected elsewhere meanwhile is corrected from what it is by then", async ({
  page,
  server,
  kir,
}) => {
  const [yem] = kuni(server, "YEM", BUGUN);
  await kir("botir");
  await page.goto("/");
  await expect(page.getByText("Bugungi qayd")).toBeVisible();
  await och(page, { nom: "sarfTafsiloti", batchId: "b-024", turi: "yem", id: yem!.id });
  await tugma(page, /^Xato ketdi/).click();
  await maydon(page, /^To'g'ri qiymat/).fill("700");
  await maydon(page, "Nima xato ketdi?").fill("Qop yarimta edi");
  yem!.ming = 650_000;
  await tugma(page, "Davom etish").click();
  await tugma(page, "Ha, saqlash").click();
  await expect(page.getByText("650 kg → 700 kg")).toBeVisible();
  await tugma(page, "Ha, saqlash").click();
  await expect(sahifa(page, "Yem · 700 kg")).toBeVisible();
});

test("a saved giving is corrected, then taken back; the day's total and the stock follow", async ({
  page,
  server,
  kir,
  rasm,
}) => {
  const x = oqtepa(server);
  const [yem] = kuni(server, "YEM", BUGUN);
  const qoldiq = () => qoldiqMing(x, yem!.mahsulotId!);
  const bor = qoldiq();
  const { ming } = yem!;
  await kir("botir");
  await page.goto("/");
  await tugma(page, /^Yem: /).click();
  await tugma(page, new RegExp(`^${miqdorMatn(ming / 1000)} kg`)).click();
  await tugma(page, /^Xato ketdi/).click();
  await maydon(page, /^To'g'ri qiymat/).fill("700");
  await maydon(page, "Nima xato ketdi?").fill("Qop yarimta edi");
  await tugma(page, "Davom etish").click();
  await expect(page.getByText(/→ 700 kg · omborga [\d,]+ kg qaytadi/)).toBeVisible();
  await rasm("kq-tuzatish");
  await tugma(page, "Ha, saqlash").click();
  await expect(sahifa(page, "Yem · 700 kg")).toBeVisible();
  expect(qoldiq()).toBe(bor + ming - 700_000);

  await tugma(page, /^Keraksiz/).click();
  await maydon(page, "Nega o'chiramiz?").fill("Boshqa xonaga berilgan");
  await tugma(page, "Davom etish").click();
  await expect(page.getByText(/→ kiritilmagan/)).toBeVisible();
  await tugma(page, "Ha, o'chirish").click();
  await expect(page.getByText("O'chirilgan — kunlik jamiga kirmaydi")).toBeVisible();
  await rasm("kq-ochirilgan");
  expect(qoldiq()).toBe(bor + ming);
});

const korinish = (page: Page, holat: "hidden" | "visible") =>
  page.evaluate((h) => {
    Object.defineProperty(document, "visibilityState", { value: h, configurable: true });
    document.dispatchEvent(new Event("visibilitychange"));
  }, holat);

async function tunda(page: Page, server: NamunaServer, kunlar = 1) {
  const ms = kunlar * 86_400_000;
  await korinish(page, "hidden");
  server.holat.soat = () => Date.now() + ms;
  await page.clock.fastForward(ms);
  await korinish(page, "visible");
  await page.clock.runFor(1000);
}

test("put away overnight, a day's number begins anew, but not one whose answer was lost", async ({
  page,
  server,
  kir,
}) => {
  await galereyaQoy(page);
  await page.clock.install();
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "yemKiritish", batchId: "b-024" });
  await tanla(page, "Yem turi", /yem/);
  const yem = maydon(page, /^Berilgan yem/);
  await yem.fill("31");
  await tunda(page, server);
  await expect(yem).toHaveValue("", { timeout: 3000 });

  await tanla(page, "Yem turi", /yem/);
  await yem.fill("31");
  server.holat.nosozliklar.push({ yol: "/broyler/b-024/yem", usul: "POST", uzil: "keyin" });
  await rasmliSaqla(page);
  await expect(page.getByText("Yozuv SAQLANMADI")).toBeVisible();
  await tunda(page, server);
  await tugma(page, "Yemni saqlash").click({ timeout: 5000 });
  // The very same record once more, of its own day
  await expect(yem).toHaveValue("");
  const yozilgan = hodisalar(oqtepa(server), "b-024", "YEM", { dan: BUGUN, gacha: kunQosh(BUGUN, 9) });
  expect(yozilgan.filter(({ ming }) => ming === 31_000)).toHaveLength(1);
});

test("put away overnight: what was typed stays with its day, a period up to today goes on with it", async ({
  page,
  server,
  kir,
}) => {
  const [kecha, ertaga] = [kunQosh(BUGUN, -1), kunQosh(BUGUN, 1)];
  const davr = async (...kunlar: string[]) => {
    await page.getByRole("button", { name: /^Davr: / }).click();
    for (const kun of kunlar) await tugma(page, sanaMatn(kun)).click();
    await tugma(page, "Tayyor").click();
  };
  await page.clock.install();
  await kir("botir");
  await page.goto("/");
  await davr(kunQosh(BUGUN, -5), kecha);
  // The range is there to read: money is spent today
  await och(page, { nom: "xarajatYozish", hisoblash: "JAMI" });
  await expect(page.getByText(`Bugun, ${sanaMatn(BUGUN)}`)).toBeVisible();
  await orqaga(page);
  await davr(BUGUN);
  await och(page, { nom: "yangiSoyish" });
  await maydon(page, /^Bosh soni/).fill("7");
  await orqaga(page);
  await qaydniOch(page);
  await maydon(page, /^Yem qo'shish/).fill("41");
  await maydon(page, /^Chiqim/).fill("3");

  await tunda(page, server);
  await expect(tugma(page, `Sana: ${sanaMatn(BUGUN)}`)).toBeVisible();
  await tugma(page, "Qaydni saqlash").click();
  await expect(sahifa(page, "Kunlik qayd")).toBeHidden();
  expect(kuni(server, "YEM", BUGUN).at(-1)).toMatchObject({ ming: 41_000 });
  await expect(tugma(page, `Davr: ${qisqaSana(ertaga)}`)).toBeVisible();
  await expect(page.getByText("Bugungi qayd")).toBeVisible();
  await och(page, { nom: "yangiSoyish" });
  await expect(maydon(page, /^Bosh soni/)).toHaveValue("7");
  await expect(tugma(page, `Sana: ${sanaMatn(BUGUN)}`)).toBeVisible();
});

test("deaths that are asked about over midnight are written for the day that they were typed for", async ({
  page,
  server,
  kir,
}) => {
  test.setTimeout(60_000);
  await page.clock.install();
  await kir("botir");
  await page.goto("/");
  const sahifalar = [
    ["kunlikQayd", /^Chiqim/, "Qaydni saqlash"],
    ["nobudKiritish", /^Chiqim soni/, "Chiqimni saqlash"],
    ["boshHodisa", /^Bosh soni/, "Hodisani yozish"],
  ] as const;
  for (const [i, [nom, soni, saqlash]] of sahifalar.entries()) {
    const kun = kunQosh(BUGUN, i);
    await och(page, { nom, batchId: "b-024" });
    if (nom === "boshHodisa") {
      await tanla(page, "Hodisa turi", /^Chiqim/);
      await tanla(page, "Sabab", /^Kasal/);
    }
    await maydon(page, soni).fill("3");
    const boshqa = { tur: "BOSH", turi: "NOBUD", bosh: 4, kunlik: true } as const;
    new Yozuvchi(oqtepa(server), "jasur", server.holat.soat()).hodisa({
      ...boshqa,
      birlikId: "b-024",
      sana: kun,
    });
    await tugma(page, saqlash).click();
    await expect(tugma(page, "Baribir yozish")).toBeVisible();
    // The page stays in sight
    server.holat.soat = () => Date.now() + (i + 1) * 86_400_000;
    await page.clock.fastForward("24:00:00");
    await page.clock.runFor(1000);
    await tugma(page, "Baribir yozish").click();
    await expect(tugma(page, "Baribir yozish")).toBeHidden();
    expect(kuni(server, "BOSH", kun).map(({ bosh }) => bosh)).toEqual([4, 3]);
  }
});

test("a wage left half filled as its month ends stays that month's", async ({ page, server, kir }) => {
  await page.clock.install();
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "oylikYozish" });
  await maydon(page, /^Hisoblangan/).fill("2000000");
  await tunda(page, server, 31);
  await expect(tugma(page, `Davr: ${davrMatn(BUGUN.slice(0, 7))}`)).toBeVisible();
  await expect(maydon(page, /^Hisoblangan/)).toHaveValue(/^2\s000\s000$/);
});

test("kilograms typed for one kind of feed stay that kind's, also when another one turns out to be the last", async ({
  page,
  server,
  kir,
  tarmoq,
}) => {
  await kir("botir");
  await page.goto("/", { waitUntil: "networkidle" });
  const yemniOch = async () => {
    await och(page, { nom: "yemKiritish", batchId: "b-024" });
    await expect(tugma(page, "Yem turi: Finish yem")).toBeVisible();
  };
  await yemniOch();
  await tarmoq.uz();
  await tanla(page, "Yem turi", /^Start/);
  await maydon(page, /^Berilgan yem/).fill("10");
  await tugma(page, "Yemni saqlash").click();
  await expect(page.getByText("1 ta yuborilmagan").first()).toBeVisible();
  await yemniOch();
  await maydon(page, /^Berilgan yem/).fill("41");
  const yangisi = page.waitForResponse((j) => j.request().method() === "POST" && /\/yem$/.test(j.url()));
  await tarmoq.ula();
  await yangisi;
  await page.waitForLoadState("networkidle");
  await tugma(page, "Yemni saqlash").click();
  await expect
    .poll(() => kuni(server, "YEM", BUGUN).at(-1))
    .toMatchObject({ mahsulotId: "y-3", ming: 41_000 });
});

test("left open after its record was saved, the form writes the next morning's for the new day", async ({
  page,
  server,
  kir,
}) => {
  await page.clock.install();
  await kir("botir");
  await page.goto("/");
  await qaydniOch(page);
  const yoz = async (kg: string) => {
    await maydon(page, /^Yem qo'shish/).fill(kg);
    await maydon(page, /^Chiqim/).fill("3");
    await tugma(page, "Qaydni saqlash").click();
  };
  // More than the store has: the page stays, and says so
  await yoz("9900");
  await expect(tugma(page, "Qayd saqlandi — orqaga")).toBeVisible();
  server.holat.soat = () => Date.now() + 86_400_000;
  await page.clock.fastForward("24:00:00");
  await page.clock.runFor(1000);
  await yoz("41");
  await expect.poll(() => kuni(server, "YEM", kunQosh(BUGUN, 1))).toMatchObject([{ ming: 41_000 }]);
});

test("a flock's record saved on the next morning is yesterday's, what is typed after it today's", async ({
  page,
  server,
  kir,
}) => {
  await page.clock.install();
  await kir("botir");
  await page.goto("/");
  await och(page, { nom: "podaQayd", flockId: "t-07" });
  const yoz = (kg: string) => maydon(page, /^Yem/).first().fill(kg);
  const saqla = () => tugma(page, /saqlash$/).click();
  await yoz("99000");
  await tunda(page, server);
  await saqla();
  await expect(tugma(page, "Qayd saqlandi — orqaga")).toBeVisible();
  expect(kuni(server, "YEM", BUGUN, "t-07").at(-1)).toMatchObject({ ming: 99_000_000 });
  await expect(tugma(page, `Sana: ${sanaMatn(kunQosh(BUGUN, 1))}`)).toBeVisible();
  await yoz("41");
  await saqla();
  await expect.poll(() => kuni(server, "YEM", kunQosh(BUGUN, 1), "t-07")).toMatchObject([{ ming: 41_000 }]);
});
