/*
 * Tests the weighing calculator mostly by typing strings of keys into its reducer, starting from
 * the empty state, and comparing the line, the stored weighings and the shown total. Line values
 * are also checked directly, with and without earlier weighings. Expected amounts are in
 * thousandths of a kilogram, so 37_500 stands for 37,5 kg.
 */
import { describe, expect, test } from "vitest";
import {
  hadHisobla,
  joriyMing,
  KALK_BOSH,
  type KalkAmali,
  type KalkHolat,
  kalkIzohi,
  kalkKorinishi,
  kalkReduktor,
  kalkTasdiqla,
} from "./kalkulyator";

/**
 * One character for each key that isn't a digit. The minus is the sign "−", not a hyphen, and must
 * match the one the calculator writes.
 */
const AMALLAR: Record<string, KalkAmali> = {
  ",": { tur: "vergul" },
  "−": { tur: "ayir" },
  "×": { tur: "kopaytir" },
  "÷": { tur: "bol" },
  "%": { tur: "foizla" },
  "±": { tur: "ishora" },
  "+": { tur: "qosh", vaqt: "t" },
  "<": { tur: "ochir" },
  C: { tur: "tozala" },
  A: { tur: "tozala", hammasi: true },
};
/**
 * Presses the keys one by one, each on the state left by the last. A character missing from the
 * table is sent as a digit.
 */
const bos = (h: KalkHolat, tugmalar: string) =>
  [...tugmalar].reduce((holat, t) => kalkReduktor(holat, AMALLAR[t] ?? { tur: "raqam", r: t }), h);
const ter = (tugmalar: string) => bos(KALK_BOSH, tugmalar);
/**
 * Fills the calculator with 1 kg weighings directly, without pressing thousands of keys.
 */
const mingta = (soni: number): KalkHolat => ({
  tortishlar: Array.from({ length: soni }, () => ({ ming: 1000, vaqt: "t" })),
  joriy: "",
});

describe("a line's value", () => {
  // A number is the expected value, a string the expected error, and null a line with neither. In
  // the row with 50_000 before it, 20−10% takes 10% of 70 kg, which leaves 13.
  test.each([
    ["12,5×3", null, 37_500],
    ["1,234×1,5", null, 1851],
    ["12,5×3%", null, 375],
    ["2−3×−4÷2", null, 8000],
    ["5−−3", null, 8000],
    ["12×−", null, 12_000],
    ["5÷10%", null, 50_000],
    // a float loses the first, 64 bits wrap at the second
    ["99999×99999×99999÷99999÷99999", null, 99_999_000],
    ["99999×99999×99999×99999×99999", null, "Son juda katta"],
    // a percent is of everything before it
    ["10%", null, 100],
    ["10%", 50_000, 5000],
    ["50−10%", null, 45_000],
    ["20−10%", 50_000, 13_000],
    ["10÷3", null, "Natija aniq emas (3 kasrdan ko'p)"],
    ["10÷3×3", null, 10_000],
    ["5÷0×2", null, "0 ga bo'lib bo'lmaydi"],
    ["5−5", null, "Natija 0 dan katta bo'lsin"],
    ["−5", null, "Natija 0 dan katta bo'lsin"],
    ["0,", null, null],
    ["−", null, null],
    // from a text field
    ["1,2345", null, null],
    ["1,5кг×2", null, null],
    ["9".repeat(400), null, null],
  ])("%s, earlier weighings %j: %j", (qator, asos, kutilgan) => {
    const xatomi = typeof kutilgan === "string";
    expect(hadHisobla(qator, asos)).toEqual({
      ming: xatomi ? null : kutilgan,
      xato: xatomi ? kutilgan : null,
    });
  });
});

describe("keys", () => {
  test.each([
    ["123456", "12345"],
    ["1,2345", "1,234"],
    ["0012", "12"],
    ["000", "0"],
    ["±05", "−5"],
    ["±,", "−0,"],
    ["12×,5", "12×0,5"],
    ["12,×", "12×"],
    ["12,%5,%", "12%"],
    ["5×−", "5−"],
    ["5−×", "5×"],
    ["12×±−", "12−"],
    ["±×", "−"],
    ["5−±3", "5−−3"],
    ["12×±±3", "12×3"],
    // the operator goes on with the last weighing
    ["12+×2", "12×2"],
    ["12×3+<", "12×3"],
    ["1234,50+<", "1234,5"],
    ["12C", ""],
  ])("%s leaves the line %j", (tugmalar, joriy) => {
    // The list must be empty too: after a plus, an operator or a delete has to take the weighing
    // back out, not copy it.
    expect(ter(tugmalar)).toEqual({ tortishlar: [], joriy });
  });

  test("a key that does nothing gives back the same state", () => {
    // Each pair is what was typed before, then the key that must do nothing.
    const holatlar: [string, string][] = [
      ["12,5", ","],
      ["12,345", "6"],
      ["12%", "3"],
      ["12×", "×"],
      ["0", "0"],
      ["", "<"],
      ["", "−"],
      ["", "A"],
      ["5−5", "+"],
      ["5+", "C"],
      ["", "%"],
    ];
    for (const [boshi, tugma] of holatlar) {
      const h = ter(boshi);
      // `toBe` compares identity, so an equal copy of the state would fail.
      expect(bos(h, tugma), `${boshi} ${tugma}`).toBe(h);
    }
  });

  test("plus keeps what was typed only when it is a sum", () => {
    // The second operator replaces the first, and the dangling one is dropped on plus, which
    // leaves 12×3. A plain number is stored without `ifoda`.
    expect(ter("12×3,×−+12,5+").tortishlar).toEqual([
      { ming: 36_000, vaqt: "t", ifoda: "12×3" },
      { ming: 12_500, vaqt: "t" },
    ]);
    expect(ter("5+6+7A")).toEqual(KALK_BOSH);
    expect(kalkTasdiqla(ter("5+6"), "t")).toHaveLength(2);
    // A typed 0 has no value, so confirming stores only the 5.
    expect(kalkTasdiqla(ter("5+0"), "t")).toHaveLength(1);
  });
});

describe("what is shown", () => {
  test("the sum, with a percent of all of it", () => {
    expect(kalkKorinishi(ter("12×3+12,5+50−10%"))).toEqual({
      ifoda: "12 × 3 + 12,5 + 50 − 10%",
      // 10 % is of the 98,5 kg before it
      jamiMing: 88_650,
      jamiMatn: "88,65",
      soni: 3,
      tasdiqOchiq: true,
      xato: null,
    });
    expect(kalkKorinishi(ter("1234,5×±2±+")).ifoda).toBe("1234,5 × 2 +");
    expect(kalkKorinishi(ter("5+0"))).toMatchObject({ ifoda: "5 + 0", soni: 1, tasdiqOchiq: true });
    // An error in the open line blocks confirming, even though one weighing is already stored.
    expect(kalkKorinishi(ter("5+5÷0"))).toMatchObject({ soni: 1, tasdiqOchiq: false });
    expect(kalkKorinishi(KALK_BOSH)).toMatchObject({ ifoda: "", jamiMatn: "0", tasdiqOchiq: false });
    expect(kalkIzohi(ter("1200+,5+").tortishlar)).toBe("1 200 + 0,5 = 1 200,5 kg · 2 tortish");
  });

  test("a full calculator takes no more, and its total doesn't promise more", () => {
    // At 1000 weighings the typed 5 is left out of total and count; at 999 it still fits, giving
    // 999 + 5 = 1004 kg.
    const h = bos(mingta(1000), "5");
    expect(bos(h, "+")).toBe(h);
    expect(kalkKorinishi(h)).toMatchObject({ jamiMing: 1_000_000, soni: 1000 });
    expect(kalkTasdiqla(h, "t")).toHaveLength(1000);
    expect(kalkKorinishi(bos(mingta(999), "5"))).toMatchObject({ jamiMing: 1_004_000, soni: 1000 });
  });
});

test("the mean of the line alone knows no earlier weighings", () => {
  // With nothing before it, 10% is simply 0,1 kg; an empty line has no value.
  expect([joriyMing("10%"), joriyMing("")]).toEqual([100, null]);
});
