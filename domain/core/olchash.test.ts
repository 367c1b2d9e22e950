/*
 * Covers the weighing rules from raw samples to display: the day's average, its colour against the
 * norm, the next weighing day, and the check of single weighings against typed totals. Most cases
 * sit right at a limit, so that moving a comparison from strict to inclusive fails a test.
 */
import { describe, expect, test } from "vitest";
import {
  kelishBilanNamunalar,
  kelishVazniNamunasi,
  keyingiOlchashYoshi,
  kunVazniBosh,
  kunVazniG,
  kunVazniMatni,
  kunVazniXomG,
  tortishlarNamunasi,
  vaznCvFoiz,
  vaznHolati,
  vaznKunHolatlari,
  vaznMatni,
  vaznOlchashKunimi,
  vaznOsishi,
} from "./olchash";

const n = (jamiVaznKg: string | number, olchanganBosh: number) => ({ jamiVaznKg, olchanganBosh });

// In the first row 12,500 g and 13,100 g over 20 heads give 1280 g, and the typed average 9 is
// ignored because samples exist.
test.each([
  [kunVazniG([n("12,5", 10), n(13.1, 10)], 9), 1280],
  [kunVazniG([], 2.345), 2345],
  // a sum of the server's
  [kunVazniG([n(0.1 + 0.2, 1)]), 300],
  [kunVazniG([n(5, 0)], 2), null],
  [kunVazniG([]), null],
  [kunVazniXomG([n(1, 3)]), 1000 / 3],
  [kunVazniBosh([n(1, 3), n(1, 2)]), 5],
  [kunVazniBosh([], 2), null],
  [kelishBilanNamunalar([], null, kelishVazniNamunasi("4.4", 100)), [n("4.4", 100)]],
  [kelishBilanNamunalar([], 0.05, n(4.4, 100)), []],
  [kelishVazniNamunasi(0, 100), null],
])("day weight %#", (natija, kutilgan) => expect(natija).toEqual(kutilgan));

describe("colour", () => {
  // A deviation of exactly 100 g on either side of 2000 g stays green, and one gram more changes
  // the colour. Day 3 gives no colour even for a weight that is red on day 4.
  test.each([
    [2100, 30, "yashil"],
    [2101, 30, "sariq"],
    [1900, 30, "yashil"],
    [1899, 30, "qizil"],
    [1899, 4, "qizil"],
    [1899, 3, null],
  ])("%i g against 2000 g on day %i: %s", (g, yosh, holat) => {
    expect(vaznHolati(g, 2000, yosh, null)).toBe(holat);
  });

  test("growth counts from the last weighed day, also from one before the period", () => {
    const kun = (yosh: number, jami: number | null, meyor: number, bugunmi = false) => ({
      yosh,
      jami,
      meyor,
      bugunmi,
    });
    const oldingi = { yosh: 21, g: 1000, meyor: 1012 };
    // The norm gains 604 g from day 21 to 28
    expect(vaznKunHolatlari([kun(27, null, 1524), kun(28, 1600, 1616)], oldingi)).toEqual([null, "kulrang"]);
    // A gain of 620 g is enough for green; the last day is today, which gets no colour although it
    // has a weight.
    expect(vaznKunHolatlari([kun(28, 1620, 1616), kun(35, 2300, 2296, true)], oldingi)).toEqual([
      "yashil",
      null,
    ]);
    expect(vaznOsishi({ yosh: 21, g: 1, meyor: 1 }, oldingi)).toBeNull();
  });
});

test.each([
  [vaznMatni(999.4), "999 g"],
  [vaznMatni(999.5), "1,00 kg"],
  [vaznMatni(2345), "2,35 kg"],
  [kunVazniMatni(null, 500), "—"],
  [kunVazniMatni(400, 500), "500 g"],
])("text %#", (matn, kutilgan) => expect(matn).toBe(kutilgan));

test.each([
  [14, true, "HAFTALIK", 21],
  [14, false, "HAFTALIK", 14],
  [15, true, "HAFTALIK", 21],
  [0, true, "HAFTALIK", 7],
  [5, true, "HAR_KUNI", 6],
  [5, false, "HAR_KUNI", 5],
  [-1, false, "HAR_KUNI", null],
] as const)("day %i, weighed today %s, %s: next on %s", (yosh, olchandi, rejim, keyingi) => {
  expect(keyingiOlchashYoshi(yosh, olchandi, rejim)).toBe(keyingi);
  expect(vaznOlchashKunimi(yosh, rejim)).toBe(yosh >= 0 && (rejim === "HAR_KUNI" || yosh % 7 === 0));
});

test("single weighings must agree with what was typed beside them", () => {
  const xato = (...a: Parameters<typeof tortishlarNamunasi>) => {
    const natija = tortishlarNamunasi(...a);
    return natija.ok ? null : natija.xato;
  };
  expect(xato([], null, null, "GURUH")).toBe("Tortishlar bo'sh");
  // Zeros would each fail on their own, so this also shows that the number of weighings is checked
  // before their values.
  expect(xato(Array(1001).fill(0), null, null, "GURUH")).toBe("Tortishlar 1000 tadan ko'p");
  expect(xato(["2,1", 0], 9, null, "GURUH")).toBe("2-tortish 0 dan katta bo'lsin");
  expect(xato([2.1, 2.4], 4.6, null, "GURUH")).toBe("Jami vazn tortishlar yig'indisiga (4.500 kg) mos emas");
  expect(xato([2.1, 2.4], 4.5, 3, "YAKKA")).toBe(
    "Bittalab tortishda o'lchangan bosh tortishlar soniga (2) teng bo'lsin",
  );
  expect(tortishlarNamunasi([2.1, 2.4], null, null, "YAKKA")).toEqual({
    ok: true,
    jamiMing: 4500,
    jamiVaznKgMatn: "4.500",
    olchanganBosh: 2,
  });
});

test("uniformity", () => {
  // For 2, 2.2 and 1.8 kg the mean is 2000 g and the sample deviation 200 g, hence 10 percent. One
  // weighing has no spread, and a zero mean can't be divided by.
  expect([[2, 2.2, 1.8], [2], [0, 0]].map(vaznCvFoiz)).toEqual([10, null, null]);
});
