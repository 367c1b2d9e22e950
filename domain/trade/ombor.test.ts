/*
 * Pins down the stock arithmetic, which counts in whole thousandths of a unit: texts, balances per
 * place and lot, checks on issues and counts, and splits over places. Across the cases null means
 * that a result can't be known or done, while zero is a real amount.
 */
import { describe, expect, test } from "vitest";
import {
  chiqimXatosi,
  joyQoldigi,
  joyQoldiqlari,
  lotdanTaqsimla,
  mingdanMiqdorMatn,
  mingMatn,
  minimalZaxiraHolati,
  qadoqdanAsosiy,
  qadoqMatn,
  sanashFarqi,
  sarfKiritilganKunlar,
  taqsimlaKamomadBilan,
  yemQaytarTaqsimoti,
} from "./ombor";

// The two formatters differ on purpose: mingMatn gives a decimal comma and a true minus sign,
// mingdanMiqdorMatn a point and a hyphen. In the last row 3 packs of 0,5 make 1.5, or 1500
// thousandths.
test.each([
  [qadoqMatn("KG", "QOP", 50), "kg · qop 50 kg"],
  [qadoqMatn("KG", "XALTA", 2.5), "kg · xalta 2,5 kg"],
  [qadoqMatn("QUTI", null, 4), "quti"],
  [mingMatn(1_234_567), "1 234,567"],
  [mingMatn(-1500), "\u22121,5"],
  [mingdanMiqdorMatn(-1500), "-1.5"],
  [String(qadoqdanAsosiy(3, "0,5")), "1500"],
])("text %#", (natija, kutilgan) => expect(natija).toBe(kutilgan));

test("balances per place: one bad movement spoils only its own", () => {
  const harakatlar = [
    { turi: "KIRIM", miqdor: "10", omborId: "a", lotId: "1" },
    { turi: "KIRIM", miqdor: "5.5", omborId: "a" },
    { turi: "CHIQIM", miqdor: "12", omborId: "a", lotId: "1" },
    { turi: "KIRIM", miqdor: "-1", omborId: "b", lotId: null },
    { turi: "KIRIM", miqdor: "7", omborId: "b", lotId: null },
  ] as const;
  // Lot 1 goes below zero, 10 − 12 = −2, and isn't cut off at zero. A missing lotId and a null one
  // are the same place.
  expect(joyQoldiqlari(harakatlar)).toEqual([
    { omborId: "a", lotId: "1", ming: -2000 },
    { omborId: "a", lotId: null, ming: 5500 },
    { omborId: "b", lotId: null, ming: null },
  ]);
  expect(joyQoldigi(harakatlar, "a")).toBe(3500);
  // An explicit null asks for stock without a lot; leaving the argument out adds up all lots,
  // −2000 + 5500 = 3500.
  expect(joyQoldigi(harakatlar, "a", null)).toBe(5500);
  expect([joyQoldigi(harakatlar, "b"), joyQoldigi(harakatlar, "yo'q")]).toEqual([null, 0]);
});

// The second row shows the order of checks: a fractional piece count is reported before the
// unknown balance.
test.each([
  [5000, 0, "KG", "Miqdor 0 dan katta bo'lsin"],
  [null, 1500, "DONA", "Dona butun son bo'lsin"],
  [null, 1000, "DONA", "Qoldiq noma'lum — avval ombor harakatlarini tekshiring"],
  [5000, 5000, "KG", null],
  [1_500_000, 1_500_001, "KG", "Omborda yetarli emas: qoldiq 1 500 kg"],
  [-2500, 1, "KG", "Omborda yetarli emas: qoldiq \u22122,5 kg"],
])("issue from %s of %s %s", (qoldiq, miqdor, birlik, xato) =>
  expect(chiqimXatosi(qoldiq, miqdor, birlik)).toBe(xato),
);

test("a stock count left empty is not a count of zero", () => {
  expect(sanashFarqi(2000, null)).toMatchObject({ xato: expect.stringContaining("0 emas"), farqMing: null });
  // The difference is counted minus expected, so a real zero gives −2000.
  expect(sanashFarqi(2000, 0)).toEqual({ xato: null, sanalganMing: 0, farqMing: -2000 });
  expect(sanashFarqi(null, 1.5)).toMatchObject({ sanalganMing: 1500, farqMing: null });
  expect(sanashFarqi(2000, 1.5, "DONA").xato).toBe("Dona butun son bo'lsin");
  expect([minimalZaxiraHolati(1, 1), minimalZaxiraHolati(0.999, 1)]).toEqual(["YETARLI", "KAM"]);
});

test("days with feed entered, each once, within the window", () => {
  // Seven days ending on the 10th begin on the 4th: the 3rd and the 11th fall outside, and the
  // repeated 10th counts once.
  const sanalar = ["2025-03-10", "2025-03-10", "2025-03-04", "2025-03-03", "2025-03-11"];
  expect(sarfKiritilganKunlar(sanalar, "2025-03-10", 7)).toBe(2);
});

describe("splits", () => {
  test("over places, with what is missing", () => {
    const joylar = [
      { omborId: "a", ming: 2000 },
      { omborId: "b", ming: 0 },
      { omborId: "c", ming: 1000 },
    ];
    // The empty place gets no share, not a share of zero.
    const ulushlar = [joylar[0], joylar[2]];
    expect(taqsimlaKamomadBilan(joylar, 5000)).toEqual({ ulushlar, kamomadMing: 2000 });
    // Unlike the split above, this one is all or nothing.
    expect(lotdanTaqsimla(joylar, 5000)).toBeNull();
    expect(lotdanTaqsimla(joylar, 3000)).toEqual(ulushlar);
    expect(taqsimlaKamomadBilan(joylar, 0.5)).toBeNull();
  });

  test("a feed return goes to the latest issue first", () => {
    const chiqim = (lotId: string, ming: number, lotKod: string | null = null) => ({
      yonalish: "CHIQIM",
      omborId: "o",
      lotId,
      lotKod,
      ming,
    });
    const harakatlar = [
      chiqim("A", 2000),
      chiqim("B", 2000, "L-B"),
      { ...chiqim("B", 500), yonalish: "KIRIM" },
    ];
    // Lot B was issued last and has 2000 − 500 = 1500 left to return; the other 1000 comes from A.
    expect(yemQaytarTaqsimoti(harakatlar, 2500)).toEqual([
      { omborId: "o", lotId: "B", lotKod: "L-B", ming: 1500 },
      { omborId: "o", lotId: "A", lotKod: null, ming: 1000 },
    ]);
    // Only 1500 + 2000 = 3500 is still out, so one thousandth more is refused whole.
    expect(yemQaytarTaqsimoti(harakatlar, 3501)).toBeNull();
  });
});
