import { beforeEach, describe, expect, test } from "vitest";
import { fayllar } from "@/testing/fayllar";
import { hozirIso, saqlanganYozuv, tolov, yangiYozuv } from "@/testing/navbat";
import { navbatBosh } from "./hujjat";
import { navbatReyestri, navbatYol, navbatYolMos, navbatYolParametri } from "./marshrut";
import { NAVBAT_MARSHRUTLARI } from "./marshrutlar";
import { navbatAvtoTuzatTanasi, navbatQaytaNavbatga } from "./qayta";
import { navbatQosh } from "./qosh";
import { navbatEskirganmi, navbatSanaXatosi } from "./tekshir";
import type { NavbatHujjati, NavbatMarshruti, NavbatYozuvi, YangiNavbatYozuvi } from "./turlar";
import {
  navbatKutishMs,
  navbatNatija,
  navbatNoaniqmi,
  navbatUrinishBoshla,
  navbatUrinishQarori,
  navbatUrinishYakun,
} from "./urinish";

const REYESTR = navbatReyestri(NAVBAT_MARSHRUTLARI);
const BOSH = navbatBosh({ userId: "u1", xojalikId: "x1" });
const KUN = 86_400_000;

beforeEach(() => fayllar.nolla());

const qosh = (h: NavbatHujjati, ...yangilar: YangiNavbatYozuvi[]): NavbatHujjati =>
  yangilar.reduce((x, y) => {
    const r = navbatQosh(REYESTR, x, y);
    if (!r.ok) throw new Error(r.xato);
    return r.h;
  }, h);

describe("routes", () => {
  test.each([
    ["/broyler/:id/yem", "/broyler/B-7/yem", true],
    ["/broyler/:id/yem", "/broyler//yem", false],
    ["/broyler/:id/yem", "/broyler/../yem", false],
    ["/broyler/:id/yem", "/broyler/a b/yem", false],
    ["/broyler/:id/yem", "/broyler/B-7/yem/", false],
    ["/broyler/:id/yem", "/broyler/B?x=1/yem", false],
    ["/xarid", "/xarid/1", false],
  ])("%s against %s: %s", (shablon, yol, mos) => expect(navbatYolMos(shablon, yol)).toBe(mos));

  test("a parameter goes into a path and comes out of it unchanged", () => {
    const yol = navbatYol("/taminotchi/:id/tolov", { id: "a b/ж" });
    expect(navbatYolParametri("/taminotchi/:id/tolov", yol, "id")).toBe("a b/ж");
    expect(() => navbatYol("/taminotchi/:id/tolov", {})).toThrow("Navbat yo'li: :id berilmagan");
  });

  const m = { kalit: "/a/:id", nom: "", guruh: "G", usul: "POST", kassagaTasir: true } as NavbatMarshruti;
  test.each([
    [[m, m], "takroriy marshrut /a/:id"],
    [[{ ...m, kalit: "/a//b" }], "yaroqsiz shablon"],
    [[{ ...m, kalit: "a" }], "yaroqsiz shablon"],
    [[{ ...m, guruhMax: 0 }], "guruhMax"],
    [[{ ...m, kassagaTasir: undefined } as unknown as NavbatMarshruti], "kassagaTasir"],
  ])("a faulty table %# is refused", (royxat, xato) => expect(() => navbatReyestri(royxat)).toThrow(xato));

  test.each([
    ["/xarajat", "/xarajat", { supplierId: "s", xodimUserId: "x" }, "t:s"],
    ["/xarajat", "/xarajat", { supplierId: "", xodimUserId: "x" }, "x:x"],
    ["/xarajat", "/xarajat", {}, null],
    ["/taminotchi/:id/tolov", "/taminotchi/s%20/tolov", {}, "t:s "],
    ["/broyler/:batchId/vazn", "/broyler/b1/vazn", {}, "p:b1"],
    ["/broyler/:id/yem", "/broyler/b1/yem", {}, null],
  ])("%s: counterparty %#", (marshrut, yol, tana, kutilgan) => {
    const h = qosh(BOSH, yangiYozuv({ marshrut, yol, tana: { sana: "2026-01-15", ...tana } }));
    expect(h.royxat[0]!.kontragent).toBe(kutilgan);
  });
});

describe("adding a write", () => {
  test.each<[Partial<YangiNavbatYozuvi>, string]>([
    [{ marshrut: "/yoq" }, "Bu amal internetsiz saqlanmaydi (/yoq)"],
    [{ yol: "/broyler/b1/yem/" }, "Yo'l marshrutga mos emas (/broyler/b1/yem/)"],
    [{ id: "" }, "Yozuv kaliti yo'q"],
    [{ yaratildi: "kecha" }, "Yozuv vaqti noto'g'ri"],
    [{ korinish: { sarlavha: "", qatorlar: [], summaTiyin: 0.5 } }, "Yozuv koʻrinishi notoʻgʻri"],
    [{ tana: {} }, "Yozuv sanasi yo'q"],
    [{ tana: { sana: "2026-02-29" } }, "Yozuv sanasi noto'g'ri (2026-02-29)"],
    [{ tana: { sana: "2026-01-15", fotolar: ["x"] } }, "Rasmli yozuv faqat internet bilan saqlanadi"],
  ])("refused: %j", (farq, xato) => {
    const r = navbatQosh(REYESTR, BOSH, yangiYozuv(farq));
    expect(r).toEqual({ ok: false, xato: expect.stringContaining(xato) });
  });

  test("the same write again changes nothing, another body under its key is refused", () => {
    const y = tolov("t1");
    const h = qosh(BOSH, y);
    expect(navbatQosh(REYESTR, h, structuredClone(y))).toEqual({ ok: true, h, takror: true });
    expect(navbatQosh(REYESTR, h, { ...tolov("t1", "m1", 700_000), id: "boshqa" })).toMatchObject({
      ok: false,
      kod: "IDEM_TANA_FARQ",
    });
  });

  test("the form's own object may change afterwards", () => {
    const tana = { sana: "2026-01-15", kg: 40 };
    const h = qosh(BOSH, yangiYozuv({ tana }));
    tana.kg = 0;
    expect(h.royxat[0]!.tana).toEqual({ sana: "2026-01-15", kg: 40 });
  });

  test("at most 20 money writes and 200 in all", () => {
    const pullar = Array.from({ length: 20 }, (_, i) => tolov(`p${i}`));
    let h = qosh(BOSH, ...pullar);
    expect(navbatQosh(REYESTR, h, tolov("p20"))).toMatchObject({
      ok: false,
      xato: expect.stringMatching(/^PUL yozuvlari 20 tadan oshdi — /),
    });
    h = qosh(h, ...Array.from({ length: 180 }, () => yangiYozuv()));
    expect(navbatQosh(REYESTR, h, yangiYozuv())).toMatchObject({
      ok: false,
      xato: expect.stringMatching(/^Yuborilmagan yozuvlar 200 tadan oshdi — /),
    });
    expect(navbatQosh(REYESTR, h, pullar[0]!)).toMatchObject({ ok: true, takror: true });
  });
});

test.each<[number | null, string | null, string, boolean]>([
  [200, null, "OCHIR", false],
  [204, null, "OCHIR", false],
  [null, "TARMOQ", "QOLADI", true],
  [401, "KIRISH_KERAK", "QOLADI", false],
  [401, "XATO", "QOLADI", false],
  [408, "XATO", "QOLADI", true],
  [429, "XATO", "QOLADI", false],
  [503, "BAND", "QOLADI", true],
  [403, "PAROL_ALMASHTIRISH_KERAK", "QOLADI", false],
  [403, "RUXSAT_YOQ", "XATO", false],
  [404, "XATO", "QOLADI", true],
  [404, "TOPILMADI", "XATO", false],
  [409, "IDEM_TANA_FARQ", "XATO", false],
  [500, "IDEM_TANA_FARQ", "XATO", true],
])("answer %s %s: %s, uncertain %s", (status, kod, natija, noaniq) => {
  expect([navbatNatija(status, kod), navbatNoaniqmi(status, kod)]).toEqual([natija, noaniq]);
});

/** Attempts one after another; each row is [milliseconds since the first, status, code]. */
function urinishlar(qadamlar: [number, number | null, string][]) {
  const t0 = Date.parse("2026-01-15T07:00:00.000Z");
  let h: NavbatHujjati = { ...BOSH, royxat: [saqlanganYozuv({ id: "a" })] };
  return qadamlar.map(([ms, status, kod]) => {
    const oldin = h.royxat[0]!;
    const vaqti = new Date(t0 + ms).toISOString();
    const qaror = navbatUrinishQarori(oldin, vaqti, status, kod);
    h = navbatUrinishYakun(navbatUrinishBoshla(h, "a", vaqti), "a", {
      holat: qaror === "XATO" ? "XATO" : "KUTMOQDA",
      status,
      kod,
      xato: "",
      oldingiNoaniq: oldin.noaniq,
      oldingiNoaniqVaqt: oldin.noaniqVaqt,
    });
    const { noaniq, noaniqVaqt, tekshiruv } = h.royxat[0]!;
    return [qaror, noaniq && Date.parse(noaniqVaqt!) - t0, tekshiruv];
  });
}

test("a refusal is final at once, after a lost answer only at the third check and 120 s", () => {
  expect(urinishlar([[0, 409, "BAND"]])).toEqual([["XATO", false, 0]]);
  expect(
    urinishlar([
      [0, null, "TARMOQ"],
      [10_000, 429, "XATO"],
      [20_000, 409, "BAND"],
      [40_000, 409, "BAND"],
      [119_999, 409, "BAND"],
      [120_000, 409, "BAND"],
    ]),
  ).toEqual([
    ["QOLADI", 0, 0],
    ["QOLADI", 0, 0],
    ["TEKSHIRUV", 0, 1],
    ["TEKSHIRUV", 0, 2],
    ["TEKSHIRUV", 0, 3],
    ["XATO", 0, 4],
  ]);
  expect(
    urinishlar([
      [0, null, "TARMOQ"],
      [10_000, 409, "OGOHLANTIRISH"],
    ]).at(-1),
  ).toEqual(["XATO", 0, 1]);
});

test("a clock set back by two days doesn't keep a refused entry in check for two days", () => {
  expect(
    urinishlar([
      [2 * KUN, null, "TARMOQ"],
      [0, 409, "BAND"],
      [60_000, 409, "BAND"],
      [120_000, 409, "BAND"],
    ]).map(([qaror]) => qaror),
  ).toEqual(["QOLADI", "TEKSHIRUV", "TEKSHIRUV", "XATO"]);
});

test.each([
  [0, 0.3, 9200],
  [1, 0, 8000],
  [2, Number.NaN, 20_000],
  [3.7, 0.5, 40_000],
  [6, 0.5, 300_000],
  [100, 0, 240_000],
])("wait before retry %s at %s: %s ms", (n, r, ms) => expect(navbatKutishMs(n, r)).toBe(ms));

test.each([
  [30 * KUN, false],
  [30 * KUN + 1, true],
  [-KUN, false],
  [-KUN - 1, true],
])("an entry of %s ms ago is too old: %s", (yosh, eskirgan) => {
  expect(navbatEskirganmi({ yaratildi: hozirIso(-yosh) }, hozirIso())).toBe(eskirgan);
});

test.each([
  ["2028-02-29", null],
  ["2026-1-5", "Yozuv sanasi yo'q — internetsiz saqlanmaydi"],
  [20260115, "Yozuv sanasi yo'q — internetsiz saqlanmaydi"],
])("body date %s", (sana, xato) => expect(navbatSanaXatosi({ sana })).toBe(xato));

describe("a failed entry", () => {
  const xatoli = (farq: Partial<NavbatYozuvi> = {}) =>
    saqlanganYozuv({ id: "a", holat: "XATO", oxirgiStatus: 422, oxirgiKod: "NOTOGRI", xato: "?", ...farq });
  const qayta = (farq: Partial<NavbatYozuvi>, yangi?: { tana: unknown }) =>
    navbatQaytaNavbatga(REYESTR, { ...BOSH, royxat: [xatoli(farq)] }, "a", yangi, hozirIso());
  const tana = { sana: "2026-01-15", kg: 41 };

  test("goes back into the queue, with a new body only when it surely never arrived", () => {
    expect(qayta({})).toMatchObject({ ok: true, h: { royxat: [{ holat: "KUTMOQDA", xato: null }] } });
    expect(qayta({}, { tana })).toMatchObject({ ok: true, h: { royxat: [{ holat: "KUTMOQDA", tana }] } });
  });

  test("sent again after the server's question it says yes, under its old key", () => {
    const savol = { oxirgiKod: "OGOHLANTIRISH", tana, noaniq: true };
    expect(qayta(savol)).toMatchObject({
      ok: true,
      h: { royxat: [{ id: "a", holat: "KUTMOQDA", tana: { ...tana, ziddiyatTasdiq: true } }] },
    });
  });

  test.each<[Partial<NavbatYozuvi>, { tana: unknown } | undefined, string]>([
    [{ holat: "KUTMOQDA" }, undefined, "Faqat xato yozuv qayta yuboriladi"],
    [{ oxirgiKod: "IDEM_TANA_FARQ" }, undefined, "Bu yozuv avval boshqa qiymat bilan saqlangan"],
    [{ yaratildi: "2025-01-15T07:00:00.000Z" }, undefined, "Yozuv eskirgan"],
    [{ marshrut: "/eski" }, undefined, "Bu amal internetsiz saqlanmaydi (/eski)"],
    [{ noaniq: true }, { tana }, "Serverga yetib borgan bo'lishi mumkin"],
    [{}, { tana: {} }, "Yozuv sanasi yo'q"],
  ])("stays where it is: %j %j", (farq, yangi, xato) => {
    expect(qayta(farq, yangi)).toEqual({ ok: false, xato: expect.stringContaining(xato) });
  });

  test("a payment above the debt is mended once, also when an attempt before got no answer", () => {
    const kop = { sana: "2026-01-15", mijozId: "m1" };
    const farq = { marshrut: "/pul/tolov", tana: kop, oxirgiKod: "MIJOZ_QARZDAN_ORTIQ" };
    const tuzat = (f: Partial<NavbatYozuvi>) =>
      navbatAvtoTuzatTanasi(REYESTR, xatoli({ ...farq, ...f }), hozirIso());
    expect(tuzat({})).toEqual({ ...kop, avansga: true });
    expect(tuzat({ noaniq: true })).toEqual({ ...kop, avansga: true });
    expect(tuzat({ tana: { ...kop, avansga: true } })).toBeNull();
    expect(tuzat({ oxirgiKod: "NOTOGRI" })).toBeNull();
  });
});
