/*
 * Pins down how numbers are added, rounded, written out and read back from typed text. A missing
 * or non-finite operand makes a result unknown, which the formatters show as a dash or a phrase.
 * Typed values come back either as a number or null, or as a refusal with its message.
 */
import { describe, expect, test } from "vitest";
import {
  ayir,
  BOSH_ENG_KOP,
  engKopXatosi,
  foiz,
  foizMatn,
  jamla,
  kiritilganQiymat,
  kiritishniAjrat,
  kiritishXomi,
  sigimXatosi,
  sonMatn,
  yaxlit,
} from "./son";

test("one missing operand makes the result unknown", () => {
  // An empty sum is a known zero, while NaN counts as missing.
  expect([jamla(), jamla(1, null), jamla(0.5, 2), jamla(1, Number.NaN)]).toEqual([0, null, 2.5, null]);
  expect([ayir(10, 3, 2), ayir(10, undefined), ayir(null, 1)]).toEqual([5, null, null]);
  expect([foiz(1, 4), foiz(5, 0), foiz(5, -1), foiz(null, 3)]).toEqual([25, null, null, null]);
});

// 1.005 × 100 is 100.49999999999999 in binary, which plain rounding would take down to 1. Since
// toBe tells -0 from 0, the -0.4 row also proves that the sign is dropped.
test.each([
  [2.5, 0, 3],
  [-2.5, 0, -3],
  [1.005, 2, 1.01],
  [-0.5, 0, -1],
  [-0.4, 0, 0],
  [Number.POSITIVE_INFINITY, 2, Number.POSITIVE_INFINITY],
])("yaxlit %d at %d decimals is %d", (x, kasr, kutilgan) => expect(yaxlit(x, kasr)).toBe(kutilgan));

test("number and percent texts", () => {
  expect(sonMatn(1234567.891, 2)).toBe("1\u00a0234\u00a0567,89");
  expect(sonMatn(1234.5, 2)).toBe("1\u00a0234,50");
  expect([-1234, -0.4, 999, null, Number.NaN, 4.98e25].map((x) => sonMatn(x))).toEqual([
    "-1\u00a0234",
    "0",
    "999",
    "—",
    "—",
    "—",
  ]);
  // Rounding comes before writing, so -0.01 leaves no minus sign behind.
  expect([12.345, 0.05, 99.95, -3.25, -0.01].map((x) => foizMatn(x))).toEqual([
    "12,3%",
    "0,1%",
    "100,0%",
    "-3,3%",
    "0,0%",
  ]);
  expect([foizMatn(7, 0), foizMatn(null), foizMatn(Number.NaN)]).toEqual([
    "7%",
    "Ma'lumot yo'q",
    "Ma'lumot yo'q",
  ]);
});

describe("kiritilganQiymat", () => {
  // Leading zeros don't count towards the 15 whole digits allowed.
  test.each<[unknown, number | undefined, number | null]>([
    ["1 234,5", 1, 1234.5],
    [" \u00a0 ", 0, null],
    [undefined, 0, null],
    ["0000000000000001", 0, 1],
    [1.25, undefined, 1.25],
  ])("%j with %j decimals reads %j", (yozilgan, kasr, qiymat) => {
    expect(kiritilganQiymat(yozilgan, kasr)).toEqual({ ok: true, qiymat });
  });

  // The order of the checks matters: "-x" is refused for its minus before its letter, and 1e-7 for
  // its exponent before its decimals are counted.
  test.each<[unknown, number, string]>([
    ["1,25", 1, "Ko'pi bilan 1 xona kasr"],
    ["1,5", 0, "Butun son kiriting"],
    ["-x", 0, "Manfiy bo'lishi mumkin emas"],
    [-3, 0, "Manfiy bo'lishi mumkin emas"],
    ["1,2,3", 3, "Faqat son kiriting"],
    ["+5", 3, "Faqat son kiriting"],
    ["1234567890123456", 0, "Qiymat juda katta"],
    [1e21, 0, "Son noto'g'ri"],
    [1e-7, 9, "Son noto'g'ri"],
    [true, 0, "Son noto'g'ri"],
  ])("%j with %j decimals is refused: %s", (yozilgan, kasr, xato) => {
    expect(kiritilganQiymat(yozilgan, kasr)).toEqual({ ok: false, xato });
  });
});

test("the mask of numeric fields groups with plain spaces and comes off again", () => {
  // Old spaces are stripped before grouping, so one left in the wrong place by an edit moves.
  // Digits after a letter or a comma stay ungrouped.
  expect(["1234567,5", "1 2345", ",5", "abc 1234"].map(kiritishniAjrat)).toEqual([
    "1 234 567,5",
    "12 345",
    ",5",
    "abc1234",
  ]);
  expect(kiritishXomi("1\u00a0234 567")).toBe("1234567");
});

test("limits of typed values", () => {
  expect([engKopXatosi(BOSH_ENG_KOP, BOSH_ENG_KOP), engKopXatosi(BOSH_ENG_KOP + 1, BOSH_ENG_KOP)]).toEqual([
    null,
    "10 000 000 dan oshmasin",
  ]);
  expect([sigimXatosi(999999999.999), sigimXatosi(1e9), sigimXatosi(-5), sigimXatosi(null)]).toEqual([
    null,
    "Qiymat juda katta",
    null,
    null,
  ]);
});
