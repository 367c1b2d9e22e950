/*
 * Checks the slaughter calculations with fixed inputs and results: weighing, mass balance, meat
 * yield, discounts, payments and the fee of a cancelled slaughter. Weights ending in Ming are
 * thousandths of a kilogram, and sums ending in Tiyin are whole numbers. The functions keep no
 * state, so the cases need no setup and can run in any order. Error texts are compared too, which
 * makes the wording and the priority of the checks part of what is fixed here.
 */
import { describe, expect, test } from "vitest";
import {
  chegirmaHisobla,
  chegirmaTaqsimla,
  goshtQismi,
  ifodaHisobla,
  mingdanKgMatn,
  soyishBalansi,
  soyishBekorXarajati,
  soyishChiqishi,
  soyishlarChiqishi,
  tolovRejimi,
  tortishHisobla,
} from "./soyish";

describe("ifodaHisobla", () => {
  test("keeps the operands as typed and adds exactly", () => {
    expect(ifodaHisobla("12,5 + 3.25 − 0,75")).toEqual({
      ok: true,
      ming: 15_000,
      operandlar: ["12,5", "3.25", "0,75"],
      amallar: ["+", "-"],
    });
    expect(ifodaHisobla("2-5")).toMatchObject({ ming: -3000 });
  });

  // Characters are checked for the whole text before any number is, so 1.5x+1.2345 is refused for
  // the x and not for its four decimals.
  test.each([
    [" \u00a0", "Ifoda bo'sh"],
    ["-5", "Ifoda son bilan boshlansin"],
    ["5+-2", "Ketma-ket ikki amal"],
    ["5+", "Ifoda amal bilan tugamasin"],
    ["5*2", "Ruxsat etilmagan belgi: *"],
    ["1.5x+1.2345", "Ruxsat etilmagan belgi: x"],
    ["1+1.2345", "Son noto'g'ri yoki 3 kasrdan ko'p: 1.2345"],
    ["1.2.3", "Son noto'g'ri yoki 3 kasrdan ko'p: 1.2.3"],
    ["5.", "Son noto'g'ri yoki 3 kasrdan ko'p: 5."],
  ])("%s → %s", (matn, xato) => expect(ifodaHisobla(matn)).toEqual({ ok: false, xato }));
});

test("weights of the scale", () => {
  expect(tortishHisobla("BRUTTO_TARA", { bruttoKg: 25.5, taraKg: 0.5 })).toMatchObject({ sofMing: 25_000 });
  expect(tortishHisobla("BRUTTO_TARA", { bruttoKg: 2, taraKg: 0 })).toMatchObject({ sofMing: 2000 });
  expect(tortishHisobla("BRUTTO_TARA", { bruttoKg: 2, taraKg: 2 }).xato).toBe("Sof vazn 0 dan katta bo'lsin");
  expect(tortishHisobla("BRUTTO_TARA", { bruttoKg: 2 }).xato).toBe("Tarani kiriting (tara yo'q bo'lsa 0)");
  expect([1250, 5000, -40, 1_234_567].map(mingdanKgMatn)).toEqual(["1.25", "5", "-0.04", "1234.567"]);
});

// The products weigh 95 of 100 kg, so exactly 5 kg must be recorded. With 4.5 the difference is
// 500 thousandths; with nothing recorded it is the whole 5000.
test.each([
  [5, true, 0, null],
  [4.5, false, 500, "Balans teng emas: 95 + 4.5 ≠ 100 kg (farq 0.5 kg)"],
  [null, false, 5000, "Yo'qotishni qayd eting (avtomatik to'ldirilmaydi)"],
])("balance with a loss of %s", (yoqotish, togrimi, farqMing, xato) => {
  expect(soyishBalansi("100", [70_000, 25_000], yoqotish)).toEqual({
    togrimi,
    mahsulotMing: 95_000,
    farqMing,
    xato,
  });
});

test("meat yield", () => {
  expect([soyishChiqishi(2000, 1455), soyishChiqishi(3, 2), soyishChiqishi(0, 1)]).toEqual([
    72.75,
    66.67,
    null,
  ]);
  // The slaughter without a meat weight must drop out entirely: (700 + 800) / 2000 is 75%.
  // Counting its live weight would give 50%.
  const soyishlar = [
    { tirikMing: 1000, goshtMing: 700 },
    { tirikMing: 1000, goshtMing: null },
    { tirikMing: 1000, goshtMing: 800 },
  ];
  expect(soyishlarChiqishi(soyishlar)).toBe(75);
  expect([goshtQismi("meat.jigar"), goshtQismi("meat"), goshtQismi(null)]).toEqual(["JIGAR", null, null]);
});

// Five percent of 1_000_050 is 50_002.5 and rounds up to 50_003, while 50_000.25 rounds down.
test.each([
  [1_000_005, "FOIZ", 5, 50_000],
  [1_000_050, "FOIZ", 5, 50_003],
  [10_000, "FOIZ", 0.29, 29],
  // total × basis points is beyond what a double holds
  [9_007_199_254_740_991, "FOIZ", 99.99, 9_006_298_534_815_517],
  [100, "SUMMA", 100, 100],
  [100, "SUMMA", 101, "Chegirma jamidan ko'p bo'lmaydi"],
  [100, "FOIZ", 12.345, "Foiz 2 kasrdan oshmasin"],
  [100, "FOIZ", 100.1, "Foiz 0 dan 100 gacha bo'lsin"],
])("discount on %d, %s %d", (jami, turi, qiymat, kutilgan) => {
  const n = chegirmaHisobla(jami, turi, qiymat);
  if (typeof kutilgan === "string")
    expect(n).toEqual({ xato: kutilgan, chegirmaTiyin: null, yangiJamiTiyin: null });
  else expect(n).toEqual({ xato: null, chegirmaTiyin: kutilgan, yangiJamiTiyin: jami - kutilgan });
});

test("money of a sale and of a cancelled slaughter", () => {
  // The exact shares are 3.33 and 6.67; the rounded ones must still add up to 10, and a line of
  // zero gets nothing.
  expect(chegirmaTaqsimla([100, 200, 0], 10)).toEqual([3, 7, 0]);
  expect(chegirmaTaqsimla([0, 0], 0)).toEqual([0, 0]);
  expect(tolovRejimi("QISMAN", 100, 40)).toEqual({ xato: null, olinganTiyin: 40, qarzTiyin: 60 });
  expect(tolovRejimi("QISMAN", 100, 100).xato).toContain("«To'liq»");
  expect(tolovRejimi("QISMAN", 100, 0).xato).toContain("0 dan katta");
  // Flattens the result to fee, paid and refund; the null of a choice still to be made passes
  // through.
  const bekor = (tolangan: number, tanlov: "QOLADI" | "QAYTARILDI" | null) => {
    const n = soyishBekorXarajati(300_000, tolangan, tanlov);
    return n && [n.summaTiyin, n.tolanganTiyin, n.qaytimTiyin];
  };
  expect(bekor(200_000, "QOLADI")).toEqual([200_000, 200_000, 0]);
  expect(bekor(200_000, "QAYTARILDI")).toEqual([0, 0, 200_000]);
  expect([bekor(0, null), bekor(1, null)]).toEqual([[0, 0, 0], null]);
});
