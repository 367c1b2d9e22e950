/*
 * Checks how a dose in drinking water turns into a daily amount, an amount per tank, a label and a
 * stock issue. Most tables feed one function with edge values: zero, missing, negative or
 * mismatched units. The unknown inputs matter most, because the calculation must answer null
 * instead of a number that looks real. The last group checks how tank records are flattened into
 * rows.
 */
import { describe, expect, test } from "vitest";
import {
  bakkaMiqdor,
  dozaMatni,
  type KursDozasi,
  kasrMatn,
  kunlikMiqdor,
  kunlikSuvJami,
  kursDoriBirlikXatosi,
  kursDozaXatosi,
  kursHarfi,
  omborChiqimi,
  type SuvAralashmaYozuvi,
  suvAralashmaQatorlari,
} from "./suvKursi";

const doza = (asos: KursDozasi["asos"], miqdor: number, ustiga: Partial<KursDozasi> = {}): KursDozasi => ({
  asos,
  miqdor,
  birlik: "g",
  ...ustiga,
});
/**
 * Gives 20,000 kg of live weight. At 50 mg per kg that is 1000 g a day, or 10,000 g of a 10%
 * preparation; a tank of 200 l is a tenth of yesterday's 2000 l and takes a tenth of it.
 */
const poda = { bosh: 10_000, ortachaVaznKg: 2, kechaSuvL: 2000 };
/**
 * With nothing known about the flock, a dose per litre still gives a tank amount, but no daily
 * one.
 */
const nomalum = { bosh: null, ortachaVaznKg: null, kechaSuvL: null };

test.each([
  [doza("KG", 50, { kuchFoiz: 10 }), poda, 10_000, 1000],
  [doza("KG", 50), poda, 1000, 100],
  [doza("KG", 50, { kuchFoiz: 0 }), poda, null, null],
  [doza("MING_BOSH", 2), { ...poda, bosh: 15_000 }, 30, 3],
  [doza("MING_BOSH", 2), { ...poda, kechaSuvL: 0 }, 20, null],
  [doza("L", 1), nomalum, null, 200],
  [doza("L", 0), poda, 0, 0],
  [doza("KG", 1), nomalum, null, null],
])("%j: %j needs %s a day, %s for a tank of 200 l", (d, kontekst, kunlik, bak) => {
  expect(kunlikMiqdor(d, kontekst)).toBe(kunlik);
  expect(bakkaMiqdor(d, 200, kontekst)).toBe(bak);
});

// "toString" exists on every JavaScript object, so it would slip past a check by property name;
// only the listed bases may pass.
test.each([
  [{ asos: "toString", miqdor: 1, birlik: "g" }, "Doza asosini tanlang"],
  [{ asos: "L", miqdor: 1, birlik: "kg" }, "Birlik: g yoki ml"],
  [doza("L", 0), "Doza 0 dan katta bo'lsin"],
  [doza("L", 1, { kuchFoiz: 5 }), "Preparat kuchi faqat 1 kg vazn asosida kiritiladi"],
  [doza("KG", 1, { birlik: "ml" }), "1 kg vazn dozasi faqat gramm (mg faol modda → g preparat)"],
  [doza("KG", 1, { kuchFoiz: 0 }), "Preparat kuchi 0 dan katta, 100% dan ko'p emas"],
  [doza("KG", 1, { kuchFoiz: 100.5 }), "Preparat kuchi 0 dan katta, 100% dan ko'p emas"],
  [doza("KG", 1, { kuchFoiz: 100 }), null],
])("dose %j: %s", (d, xato) => expect(kursDozaXatosi(d)).toBe(xato));

test.each([
  [kasrMatn(1234.5), "1\u00a0234,5"],
  [kasrMatn(0.125), "0,125"],
  [dozaMatni(doza("L", 1.5, { birlik: "ml" })), "1,5 ml / 1 l"],
  [dozaMatni(doza("KG", 12.5)), "12,5 mg / 1 kg vazn"],
  [dozaMatni(doza("KG", 12.5, { kuchFoiz: 20 })), "12,5 mg / 1 kg vazn · 20%"],
  [kursDoriBirlikXatosi("ml", "KG"), "Dori birligi dozaga mos emas (g — kg, ml — litr)"],
  [kursDoriBirlikXatosi("ml", "LITR"), null],
  [kursHarfi("  5-kun"), "5"],
  [kursHarfi("«ўсиш»"), "Ў"],
  [kursHarfi("…"), "?"],
  [kunlikSuvJami(null, 5), 5],
  [kunlikSuvJami(-1, 5), null],
])("text %#", (natija, kutilgan) => expect(natija).toBe(kutilgan));

// 1500 g is 1.5 kg, and 0.5 kg already issued leaves 1 kg needed. Stock of 0.8 covers that in part
// and leaves 0.2 short; negative stock counts as empty, and unknown stock sets no limit.
test.each([
  [0.5, 0.8, { kerak: 1, chiqim: 0.8, kamomad: 0.2 }],
  [0.5, -3, { kerak: 1, chiqim: 0, kamomad: 1 }],
  [0.5, null, { kerak: 1, chiqim: 1, kamomad: 0 }],
  [2, 5, { kerak: 0, chiqim: 0, kamomad: 0 }],
  [-1, 5, { kerak: 0, chiqim: 0, kamomad: 0 }],
])("1500 g, %s kg issued, %s kg in stock", (chiqarilgan, qoldiq, natija) => {
  expect(omborChiqimi(1500, 0, chiqarilgan, qoldiq)).toEqual(natija);
});

describe("mix rows", () => {
  const qism = (nom: string) => ({ nom, dozaMatn: "d", miqdor: 1, birlik: "g", bakLitr: 200 });
  const yozuv = (sana: string, lahza: number, nomlar: string[], bekor = false): SuvAralashmaYozuvi => ({
    sana,
    vaqt: "08:00",
    lahza,
    turi: "ODDIY",
    bekor,
    aralashma: nomlar.map(qism),
  });

  // The date outranks lahza: z with 99 on the first day comes before a with 5 on the second. A
  // voided record and one without ingredients give no rows, and the ingredients of a tank keep
  // their order.
  test("follow the order of the tanks, without voided ones", () => {
    const qatorlar = suvAralashmaQatorlari([
      yozuv("2024-05-02", 9, ["c"]),
      yozuv("2024-05-02", 5, ["a", "b"]),
      yozuv("2024-05-01", 99, ["z"]),
      yozuv("2024-05-01", 1, ["x"], true),
      yozuv("2024-05-01", 2, []),
    ]);
    expect(qatorlar.map((q) => q.nom)).toEqual(["z", "a", "b", "c"]);
    expect(qatorlar[0]).toEqual({
      sana: "2024-05-01",
      vaqt: "08:00",
      turi: "ODDIY",
      bakLitr: 200,
      nom: "z",
      doza: "d",
      miqdor: 1,
      birlik: "g",
    });
  });
});
