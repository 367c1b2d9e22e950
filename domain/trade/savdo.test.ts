/*
 * Tests for the arithmetic and input checks of sales: live birds, discounts, payments, billed
 * weight, typed quantities, names of kinds, meat parts and returns. Most are literal tables of
 * input and expected message, and several pin which message wins when more than one thing is
 * wrong. One property test checks over random sales that discounts and total add up to the gross.
 * Money is in tiyin, quantities mostly in thousandths.
 */
import fc from "fast-check";
import { describe, expect, test } from "vitest";
import {
  foizKgHosilasi,
  kgE7Matn,
  kirimsizQatorXatosi,
  qismQoldiqlari,
  SAVDO_TIZIM_NOMLARI,
  savdoJamisi,
  savdoMiqdori,
  savdoMiqdorKasri,
  savdoQatorlarJamisi,
  savdoQaytarishXatosi,
  savdoQoshiladiganQismlar,
  savdoTabQismi,
  savdoTurNomiXatosi,
  sotuvTolovi,
  tirikSotuvSummasi,
} from "./savdo";

/**
 * The largest integer that a number holds exactly; sums beyond it must be refused, not rounded.
 */
const KATTA = Number.MAX_SAFE_INTEGER;

describe("live birds", () => {
  // Each row gives unit, heads, weight and price. By weight the sum is rounded to a whole tiyin:
  // 25.333 × 3 = 75.999 gives 76. Half a bird is refused even when priced by the kilogram.
  test.each([
    [["BOSH", 10, null, 2_000_000], null, 20_000_000],
    [["KG", 10, 25.333, 3], null, 76],
    [["KG", 10, null, 2_000_000], "Kg narxlashda tirik vazn majburiy", null],
    [["KG", 1.5, 25, 3], "Sotiladigan boshni kiriting", null],
    [["BOSH", 10, null, 0], "Narxni kiriting", null],
    // a slip of the finger must not take the form down
    [["BOSH", 2, null, KATTA], "Summa juda katta", null],
    [["KG", 2, 1.001, KATTA], "Summa juda katta", null],
  ] as const)("%j", ([birlik, bosh, vazn, narx], xato, summaTiyin) => {
    expect(tirikSotuvSummasi(birlik, bosh, vazn, narx)).toEqual({ xato, summaTiyin });
  });
});

describe("totals", () => {
  test("a percent on the line and a discount on the whole sale", () => {
    expect(savdoQatorlarJamisi([{ summaTiyin: 100_000, foiz: 12.5 }], null)).toEqual({
      xato: null,
      yalpiTiyin: 100_000,
      qatorlar: [{ foiz: 12.5, foizTiyin: 12_500, sofTiyin: 87_500, chegirmaTiyin: 12_500 }],
      jamiTiyin: 87_500,
    });
    // A discount of 2 over three lines of 1 can't be split evenly, so whole tiyins go to the first
    // two lines and the third gets none.
    const uchta = savdoQatorlarJamisi([{ summaTiyin: 1 }, { summaTiyin: 1 }, { summaTiyin: 1, foiz: 0 }], 2);
    expect(uchta.qatorlar.map((x) => x.chegirmaTiyin)).toEqual([1, 1, 0]);
  });

  const q = (summaTiyin: number, foiz: number | null = null) => ({ summaTiyin, foiz });
  // The line number is put before a message only when there is more than one line. The gross is
  // still reported on refusal, and a discount is measured against the sum after line percents: 51
  // is too much for 50.
  test.each([
    [[], 0, "Kamida bitta qator qo'shing", 0],
    [[q(100), q(100, 12.345)], 0, "2-qator: Foiz 2 kasrdan oshmasin", 200],
    [[q(100, 12.345)], 0, "Foiz 2 kasrdan oshmasin", 100],
    [[q(100, 50)], 51, "Chegirma jamidan ko'p bo'lmaydi", 100],
    [[q(100)], 0.5, "Chegirma manfiy bo'lmaydi", 100],
    [[q(KATTA), q(2)], 0, "Summa juda katta", KATTA + 2],
  ])("refused: %j with %d off", (qatorlar, chegirma, xato, yalpiTiyin) => {
    expect(savdoQatorlarJamisi(qatorlar, chegirma)).toEqual({
      xato,
      yalpiTiyin,
      qatorlar: [],
      jamiTiyin: null,
    });
  });

  test("the same guards hold for plain sums", () => {
    // A discount equal to the whole sum is allowed and leaves 0.
    expect(savdoJamisi([60, 40], 100).jamiTiyin).toBe(0);
    expect(savdoJamisi([KATTA, 1], 0)).toMatchObject({ xato: "Summa juda katta", jamiTiyin: null });
  });

  test("discounts and total make the gross to the tiyin", () => {
    // Eight lines of at most 1e13 stay well below the exact integer limit, so overflow can't get
    // in the way. Percents are made from hundredths, as more than two decimals would be refused.
    const qator = fc.record({
      summaTiyin: fc.nat(1e13),
      foiz: fc.option(fc.nat(10_000).map((bp) => bp / 100)),
    });
    fc.assert(
      fc.property(fc.array(qator, { minLength: 1, maxLength: 8 }), fc.nat(10_000), (qatorlar, ulush) => {
        // The net total is found first without a sale discount, so that the discount drawn next is
        // a share of it and is never too large.
        const sof = savdoQatorlarJamisi(qatorlar, null).jamiTiyin!;
        const jami = savdoQatorlarJamisi(qatorlar, Math.floor((sof / 10_000) * ulush));
        expect(jami.xato).toBeNull();
        const chegirmalar = jami.qatorlar.reduce((s, x) => s + x.chegirmaTiyin, 0);
        // Exact equality, with no tolerance: rounding may move a tiyin between lines but not lose
        // one.
        expect(chegirmalar + jami.jamiTiyin!).toBe(jami.yalpiTiyin);
      }),
    );
  });
});

test("payment: sale first, then the advance, and the rest is owed", () => {
  // Of 100 000, the second argument covers 30 000 and the 50 000 received goes to the sale, which
  // leaves 20 000 owed.
  expect(sotuvTolovi(100_000, 30_000, 50_000, false)).toEqual({
    xato: null,
    sotuvgaTiyin: 50_000,
    avansTiyin: 0,
    qarzTiyin: 20_000,
  });
  // The last argument allows the surplus to be kept as an advance. Without it the same payment is
  // refused, with the surplus of 50 000 tiyin worded as 500 so'm and all amounts at 0.
  expect(sotuvTolovi(100_000, 0, 150_000, true)).toMatchObject({ avansTiyin: 50_000, qarzTiyin: 0 });
  expect(sotuvTolovi(100_000, 0, 150_000, false)).toEqual({
    xato: "Olingan pul jamidan 500 so'm ko'p — ortiqchasini avans sifatida yozishni tanlang",
    sotuvgaTiyin: 0,
    avansTiyin: 0,
    qarzTiyin: 0,
  });
  expect(sotuvTolovi(100_000, 0, Number.NaN, true).xato).toBe("Olingan summa noto'g'ri");
});

test("billed weight after a percent, in the finest unit", () => {
  // 12.5 kg less 12.5% is 1.5625 kg off and 10.9375 kg billed, both exact in ten-millionths of a
  // kilogram.
  expect(foizKgHosilasi(12_500, 12.5)).toEqual({ chegirmaE7: 15_625_000, hisobE7: 109_375_000 });
  expect(foizKgHosilasi(1000, 100)).toEqual({ chegirmaE7: 10_000_000, hisobE7: 0 });
  // Zero, more than 100 and more than two decimals all give null.
  expect([0, 100.001, 5.555].map((foiz) => foizKgHosilasi(1000, foiz))).toEqual([null, null, null]);
  // Trailing zeros are dropped, and a negative weight gets the true minus sign, not a hyphen.
  expect([123_456_789, 1_234_567_890_000, -50_000_000, 0].map(kgE7Matn)).toEqual([
    "12,3456789",
    "123 456,789",
    "\u22125",
    "0",
  ]);
});

test("typed quantities", () => {
  expect(savdoMiqdori("1,5", false)).toEqual({ xato: null, ming: 1500 });
  // Where a whole number is required, a fraction is reported first, even for a negative one.
  // Twenty nines are whole but too large to be exact.
  expect(
    (
      [
        ["1,5", true],
        ["-1,5", true],
        ["0", false],
        ["1.2345", false],
        ["9".repeat(20), true],
      ] as const
    ).map(([matn, butunmi]) => savdoMiqdori(matn, butunmi).xato),
  ).toEqual([
    "Butun son kiriting",
    "Butun son kiriting",
    "Miqdor 0 dan katta bo'lsin",
    "Miqdor noto'g'ri",
    "Miqdor noto'g'ri",
  ]);
  // An unknown unit allows no decimals.
  expect([
    savdoMiqdorKasri("GOSHT"),
    savdoMiqdorKasri("MAHSULOT", "KG"),
    savdoMiqdorKasri("MAHSULOT", "?"),
  ]).toEqual([3, 3, 0]);
});

test("names of sale kinds", () => {
  expect(SAVDO_TIZIM_NOMLARI).toHaveLength(11);
  // Letter case, outer and repeated spaces and the form of the apostrophe don't make a name new.
  // The first one clashes with a built-in name, as the list passed in doesn't hold it. A value
  // that isn't text counts as missing.
  const xatolar = ["  GO\u2019SHT ", "Oyoq   uchi", "oyoq  UCHI", "a".repeat(41), " ", 5].map((nom) =>
    savdoTurNomiXatosi(nom, ["Oyoq uchi"]),
  );
  expect(xatolar).toEqual([
    "Bu nom bor",
    "Bu nom bor",
    "Bu nom bor",
    "Nom 40 belgidan oshmasin",
    "Mahsulot nomini kiriting",
    "Mahsulot nomini kiriting",
  ]);
  // This emoji takes two UTF-16 units, so the string's length is 80; the limit counts characters,
  // and 40 of them still fit.
  expect(savdoTurNomiXatosi("\u{1f414}".repeat(40), [])).toBeNull();
});

test("meat parts: tabs and free quantities", () => {
  expect(savdoQoshiladiganQismlar(["OYOQ"])).toEqual(["ICHAK", "BOSHQA"]);
  // Every plain object inherits a "constructor" property, so a bare lookup by key would wrongly
  // find something here.
  expect([savdoTabQismi("savdo.JIGAR"), savdoTabQismi("constructor"), savdoTabQismi(null)]).toEqual([
    "JIGAR",
    null,
    null,
  ]);
  const qoldiqlar = qismQoldiqlari([
    { qism: "JIGAR", boshMing: 500 },
    { qism: "JIGAR", boshMing: -200 },
    { qism: "OYOQ", boshMing: null },
    { qism: "PAT", boshMing: 9 },
  ]);
  // There are seven entries whatever comes in: the unknown PAT adds none. The negative 200 isn't
  // taken off the 500, and a null quantity counts as 0.
  expect([qoldiqlar.size, qoldiqlar.get("JIGAR"), qoldiqlar.get("OYOQ")]).toEqual([7, 500, 0]);
});

test("meat sold without a stock receipt", () => {
  const xato = (qism: string, soyilganBosh: number | null | undefined, lotId: string | null = null) =>
    kirimsizQatorXatosi({ qism, lotId, soyilganBosh });
  // The rows also fix the order of checks: PAT is refused for its part before its 0 heads, and a
  // chosen lot is reported before the head count. Heads are required for GOSHT, up to a million,
  // and must be absent for JIGAR.
  expect([
    xato("PAT", 0),
    xato("GOSHT", 0, "l1"),
    xato("GOSHT", undefined),
    xato("GOSHT", 1_000_001),
    xato("JIGAR", 5),
    xato("JIGAR", null),
  ]).toEqual([
    "Go'sht qismini tanlang",
    "Kirimsiz qatorda lot tanlanmaydi",
    "So'yilgan bosh butun musbat son bo'lsin",
    "So'yilgan bosh juda katta (≤ 1 000 000)",
    "So'yilgan bosh faqat go'sht (karkas) qatorida yoziladi",
    null,
  ]);
});

test("no more comes back than was sold", () => {
  // Arguments are in thousandths: 3500 sold less 1000 returned leaves exactly 2500, which may all
  // come back. With 3250 sold only 2250 is left, worded as 2.25.
  expect(savdoQaytarishXatosi(2500, 3500, 1000)).toBeNull();
  expect(savdoQaytarishXatosi(2500, 3250, 1000)).toBe("Sotilgandan ko'p qaytmaydi (qaytarish mumkin: 2.25)");
});
