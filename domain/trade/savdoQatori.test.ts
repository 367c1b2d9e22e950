/*
 * Follows a sale line from the tabs that offer its kind, through filling in its source and working
 * out its percent, to the journal entry and the request body, and ends with the sums of partial
 * returns. Lines hold numbers as typed text, while sums are in tiyin and weights in thousandths of
 * a kilogram, so many expectations check a conversion as well as a rule.
 */
import { expect, test } from "vitest";
import { kalkJurnalTekshir } from "./kalkJurnal";
import { qaytarishOldindanSumma } from "./qaytarishSummasi";
import type { SavdoManbasi, SavdoQatori } from "./savdoManbasi";
import {
  amaldagiQator,
  foizKgMatn,
  mahsulotTabKaliti,
  qatorFoizi,
  qatorOchirildiHodisasi,
  qatorTablari,
  savdoBoshTuri,
  tanlanganTab,
} from "./savdoQatori";
import { qatorTanasi } from "./savdoTanasi";

const qator: SavdoQatori = {
  kalit: "q1",
  turi: "GOSHT",
  qism: null,
  manbaId: null,
  miqdor: "",
  vazn: "",
  narxBirligi: "KG",
  narx: "",
  chegirmaFoiz: "",
};
/**
 * No part is set, so goshtStandartManba finds no match in these sources and a fill can come only
 * from free stock.
 */
const manba = (m: Partial<SavdoManbasi>): SavdoManbasi => ({
  id: "m",
  turi: "GOSHT",
  nom: "Go'sht",
  boshMing: null,
  izoh: "kg",
  ...m,
});

const TURLAR = (["TUXUM", "TIRIK", "GOSHT", "JOJA"] as const).map((kalit) => ({ kalit, nom: kalit }));

test("the tabs follow the farm's directions, its own kinds stand last", () => {
  // An own kind with a part is keyed by that part, one without by its product id.
  const oziniki = [
    { id: "t1", nom: "Oyoq", qism: "OYOQ", birlik: null },
    { id: "p1", nom: "Go'ng", qism: null, birlik: "KG" },
  ];
  const kalitlar = (yonalishlar: string[] | undefined, turlar = TURLAR) =>
    qatorTablari(yonalishlar, turlar, oziniki).map((t) => t.kalit);
  // JOJA is missing because no direction here is INKUBATOR.
  expect(kalitlar(["BROYLER", "TUXUMCHI"])).toEqual([
    "JIGAR",
    "OSHQOZON",
    "ARALASH",
    "GOSHT",
    "TIRIK",
    "TUXUM",
    "OYOQ",
    "MAHSULOT:p1",
  ]);
  // Without directions the given kinds keep their order; OYOQ goes because meat isn't among them,
  // but the product stays.
  expect(kalitlar(undefined, [TURLAR[0]!])).toEqual(["TUXUM", "MAHSULOT:p1"]);
  const tablar = qatorTablari(["BROYLER"], TURLAR, oziniki);
  // A null part is read as the whole carcass.
  expect(tanlanganTab(tablar, "GOSHT", null)).toBe("GOSHT");
  expect(tanlanganTab(tablar, "MAHSULOT", null, mahsulotTabKaliti("p1"))).toBe("MAHSULOT:p1");
  expect(tanlanganTab(tablar, "JOJA", null)).toBeNull();
});

test.each([
  [["BROYLER"], "TIRIK"],
  [["BROYLER", "INKUBATOR"], "TIRIK"],
  [["BROYLER", "ONA_PODA"], "TUXUM"],
  [["TUXUMCHI"], "TUXUM"],
  [["INKUBATOR"], "JOJA"],
  [[], "TUXUM"],
])("a sale on a farm with %j begins with a kind that has its tab: %s", (yonalishlar, turi) => {
  expect(savdoBoshTuri(yonalishlar)).toBe(turi);
  // Guards the link between two separate functions: a starting kind without a tab would leave the
  // new sale with nothing selected.
  expect(qatorTablari(yonalishlar, TURLAR).map((t) => t.kalit)).toContain(turi);
});

test("the only answer is filled in, but never into a line of a sent sale", () => {
  const manbalar = [manba({ id: "lot", boshMing: 5000 }), manba({ id: "bo'sh", boshMing: 0 })];
  // The lot with zero left doesn't count, which leaves a single candidate.
  expect(amaldagiQator(qator, manbalar, null).manbaId).toBe("lot");
  expect(amaldagiQator({ ...qator, hujjatdan: true }, manbalar, null).manbaId).toBeNull();
});

test.each([
  ["", null],
  ["0", null],
  ["abc", "Faqat son kiriting"],
  ["150", "Foiz 0 dan 100 gacha bo'lsin"],
  ["2,555", "Foiz 2 kasrdan oshmasin"],
])("a percent of %j", (matn, xato) => {
  // An empty or zero percent gives no result at all, which reads here the same as a result without
  // an error.
  expect(qatorFoizi(100_000, matn, 12_500)?.xato ?? null).toBe(xato);
});

test("a percent takes off weight and money alike", () => {
  const natija = qatorFoizi(12_500_000, "2", 12_500);
  // 2 % of 12 500 000 is 250 000, and of 12,5 kg it is 0,25 kg, leaving 12,25 kg.
  expect(natija).toMatchObject({ foizTiyin: 250_000, sofTiyin: 12_250_000 });
  expect(foizKgMatn(natija, null)?.replaceAll("\u00a0", " ")).toBe("−0,25 kg → 12,25 kg = 122 500 so'm");
});

test("a deleted line never spoils the journal", () => {
  const t = "2026-03-05T04:30:00.000Z";
  const hodisalar = ["1234,5", "12kg", ""].map((miqdor) => qatorOchirildiHodisasi({ ...qator, miqdor }, t));
  // The readable quantity is stored regrouped; for the other two the field is left out, and the
  // journal still accepts the entries.
  expect(hodisalar.map((h) => h.n)).toEqual(["1 234,5", undefined, undefined]);
  expect(kalkJurnalTekshir(hodisalar).xato).toBeNull();
});

test("the body of a line carries what its kind needs, nothing else", () => {
  const sotuv = { ...qator, miqdor: "1 200", narx: "12 500,5", chegirmaFoiz: "1,5" };
  const tirik = manba({ id: "TIRIK:b", turi: "TIRIK", broilerBatchId: "b" });
  // The JSON round trip drops undefined keys, so the comparison sees what serializing would leave.
  const tana = (q: SavdoQatori, m: SavdoManbasi) => JSON.parse(JSON.stringify(qatorTanasi(q, m)));
  expect(tana({ ...sotuv, turi: "TIRIK", narxBirligi: "BOSH" }, tirik)).toEqual({
    kalit: "q1",
    turi: "TIRIK",
    broilerBatchId: "b",
    bosh: "1200",
    vaznKg: null,
    narxBirligi: "BOSH",
    narxTiyin: 1_250_050,
    // left over from when the price was per kilogram
    chegirmaFoiz: null,
  });
  // Typed spaces and decimal commas are normalized: "1 200" becomes "1200" and "1,5" becomes
  // "1.5".
  expect(tana(sotuv, manba({ lotId: "l", productId: "p" }))).toMatchObject({
    lotId: "l",
    miqdor: "1200",
    chegirmaFoiz: "1.5",
  });
  expect(() => qatorTanasi(sotuv, manba({ kirimsiz: true }))).toThrow("Go'sht qismini tanlang");
});

test("returns in steps add up to the line's value", () => {
  const qiymatlar: number[] = [];
  // Each step gets the sum already returned: two of three units are worth 667, less the 333 paid
  // makes 334, and the last step takes the remaining 333.
  for (const qaytarilganMiqdor of [0, 1, 2]) {
    const qaytarilganSummaTiyin = qiymatlar.reduce((s, x) => s + x, 0);
    const holat = { miqdor: 3, qaytarilganMiqdor, qaytarilganSummaTiyin };
    qiymatlar.push(qaytarishOldindanSumma(holat, 1000, 1000));
  }
  expect(qiymatlar).toEqual([333, 334, 333]);
  // Without the returned sum, absent or null, the second unit is valued on its own at 333 instead
  // of 334.
  const eskiServerdan = { miqdor: 3, qaytarilganMiqdor: 1 };
  expect(qaytarishOldindanSumma(eskiServerdan, 1000, 1000)).toBe(333);
  expect(qaytarishOldindanSumma({ ...eskiServerdan, qaytarilganSummaTiyin: null }, 1000, 1000)).toBe(333);
});
