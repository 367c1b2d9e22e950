/*
 * Pins what the money reports show and send: amounts, period and file names, cash-flow rows,
 * request paths, who counts as a cash counter, and the shortage read from a refusal. Cases that
 * call the code inside their table rows run it while the file loads, so a throw there fails the
 * whole file and not one case. `jadval` and `rad` each lay a case's fields over a valid default,
 * so a case names only what it changes.
 */
import { expect, test } from "vitest";
import { hammasiDavri, kunDavri, oyDavri, partiyaDavri } from "@/domain/trade/pulDavri";
import { ApiXato, tarmoqXatosi } from "../net/xato";
import {
  biriktirilmaganSatrlari,
  davrFaylKaliti,
  davrHujjatMatni,
  ishoraliPul,
  mlnMatn,
  oqimJadvalSatrlari,
  sanaGuruhMatn,
  tiyinMatn2,
} from "./hisobot";
import type { PulOqimiJavobi } from "./javoblar";
import { sanoqchiKirishi } from "./kirish";
import { mablagXatosidan } from "./mablagXatosi";
import { chiqimTarkibiYoli, davrParametrlari, oqimYoli, tolovRejasiYoli } from "./yollar";

// 4 999 999 tiyin is 0.04999999 million, which would round to "0,0" and is written out; one tiyin
// more rounds up to "0,1 mln". Grouping uses no-break spaces, replaced here to keep the table
// readable.
test.each([
  [tiyinMatn2(5), "0,05"],
  [tiyinMatn2(123456), "1 234,56"],
  [tiyinMatn2(-100, true), "−1,00"],
  [tiyinMatn2(0, true), "0,00"],
  [tiyinMatn2(null), "—"],
  [mlnMatn(4_999_999), "+49 999,99"],
  [mlnMatn(5_000_000), "+0,1 mln"],
  [mlnMatn(12_345_678_900), "+123,5 mln"],
  [mlnMatn(-20_000_000, false), "0,2 mln"],
  [mlnMatn(0), "0"],
  [ishoraliPul(-500), "−5"],
  [ishoraliPul(500, false), "5"],
  [sanaGuruhMatn("2024-03-05"), "5 MART"],
])("%s", (matn, kutilgan) => expect(matn.replaceAll("\u00a0", " ")).toBe(kutilgan));

const partiyalar = [{ id: "p1", kod: "B 12/a", faol: true, izoh: "01.03–05.04" }];

// "p 2" isn't in the list, so the document falls back to a general word and the file name to the
// id. Each run of other characters becomes one dash.
test.each([
  [oyDavri("2024-02"), "1–29 fevral 2024", "2024-02"],
  [kunDavri("2024-03-05"), "5 mart 2024", "2024-03-05"],
  [partiyaDavri("p1"), "B 12/a partiya (01.03–05.04)", "partiya-B-12-a"],
  [partiyaDavri("p 2"), "Partiya", "partiya-p-2"],
  [hammasiDavri(), "Barchasi", "davr"],
])("%j in a document and in its file's name", (davr, matn, fayl) =>
  expect([davrHujjatMatni(davr, partiyalar), davrFaylKaliti(davr, partiyalar)]).toEqual([matn, fayl]),
);

/**
 * The figures agree: 1000 + 500 - 200 + (300 - 100) = 1500.
 */
const oqim: PulOqimiJavobi = {
  dan: "2024-03-01",
  gacha: "2024-03-31",
  boshQoldiqTiyin: 1000,
  kirimTiyin: 500,
  chiqimTiyin: 200,
  sofTiyin: 300,
  otkazmaKirimTiyin: 300,
  otkazmaChiqimTiyin: 100,
  yakuniyQoldiqTiyin: 1500,
  biriktirilmagan: { kirimTiyin: 7, chiqimTiyin: null },
};
const jadval = (o: Partial<PulOqimiJavobi>) => {
  const qatorlar = [...oqimJadvalSatrlari({ ...oqim, ...o }), ...biriktirilmaganSatrlari({ ...oqim, ...o })];
  return qatorlar.map((q) => `${q.kalit} ${q.tiyin}`).join(", ");
};

// Equal transfers, or one withheld side, net to 0 and drop the row. An empty `partiyaId` is no
// batch. 299.6 is rounded, and a withheld amount stays null instead of turning into 0.
test.each([
  [{}, "BOSH 1000, KIRIM 500, CHIQIM -200, SOF 300, OTKAZMA 200, OXIRI 1500"],
  [{ otkazmaKirimTiyin: 100 }, "BOSH 1000, KIRIM 500, CHIQIM -200, SOF 300, OXIRI 1500"],
  [{ otkazmaKirimTiyin: null, partiyaId: "" }, "BOSH 1000, KIRIM 500, CHIQIM -200, SOF 300, OXIRI 1500"],
  [{ partiyaId: "p1", sofTiyin: 299.6 }, "KIRIM 500, CHIQIM -200, SOF 300, BIR_KIRIM 7, BIR_CHIQIM null"],
])("the cash-flow table of %j", (o, kutilgan) => expect(jadval(o)).toBe(kutilgan));

test("queries", () => {
  const mart = oyDavri("2024-03");
  expect(oqimYoli(mart, "h 1")).toBe("/pul/oqim?dan=2024-03-01&gacha=2024-03-31&hisobId=h%201");
  expect(chiqimTarkibiYoli(partiyaDavri("p&1"))).toBe("/pul/chiqim-tarkibi?partiyaId=p%261");
  // A span of 14 days is asked for as 7.
  expect([tolovRejasiYoli(14), tolovRejasiYoli(30, "p1")]).toEqual([
    "/pul/tolov-rejasi?kun=7",
    "/pul/tolov-rejasi?kun=30&partiyaId=p1",
  ]);
  // The whole-time period has no dates to send.
  expect(() => davrParametrlari(hammasiDavri())).toThrow("Davr sanasi yoʻq");
});

test("a cash counter sees no balance and is held to no house", () => {
  const sanoqchi = (kalit: string) => kalit === "pul.sverka:sanash";
  expect([sanoqchiKirishi(sanoqchi, []), sanoqchiKirishi(sanoqchi, ["x1"])]).toEqual([true, false]);
  // Holding every permission includes the panel, so such a user isn't a mere counter.
  expect(sanoqchiKirishi(() => true, null)).toBe(false);
});

const rad = (tafsilot: object, { status = 422, xabar = "" } = {}) =>
  mablagXatosidan(
    new ApiXato(status, "MABLAG_YETARLI_EMAS", xabar, {
      mavjudTiyin: 0,
      yetishmaydiTiyin: null,
      ...tafsilot,
    }),
  );

test("reads a shortage out of the server's refusal, and nothing else", () => {
  // An id that isn't a string is dropped, but the shortage of 150 000 tiyin is still told.
  expect(rad({ hisobId: 7, yetishmaydiTiyin: 150_000 })).toMatchObject({
    hisobId: null,
    matn: "1\u00a0500 soʻm yetishmayapti",
  });
  expect(rad({}, { xabar: " " })?.matn).toBe("Hisobda mablagʻ yetarli emas");
  // A zero shortage, a fraction of a tiyin and another status are each refused.
  const boshqalar = [rad({ yetishmaydiTiyin: 0 }), rad({ mavjudTiyin: 0.5 }), rad({}, { status: 409 })];
  expect([...boshqalar, mablagXatosidan(tarmoqXatosi())]).toEqual([null, null, null, null]);
});
