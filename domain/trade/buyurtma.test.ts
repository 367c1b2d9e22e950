/*
 * Checks order arithmetic through its exported functions: open quantities and states, advance
 * warnings, saleable stock, money totals and the summary text. Quantities are whole thousandths of
 * a unit and money is whole tiyin. The `qator` builder fills in a plain egg line, and `tirik`
 * builds on it for live birds priced by weight. A property test adds random lines to the worked
 * examples.
 */
import fc from "fast-check";
import { describe, expect, test } from "vitest";
import {
  BUYURTMA_AVANS_KAMAYGAN,
  BUYURTMA_AVANS_QOLLANMAYDI,
  type BuyurtmaQatori,
  buyurtmaAvansOgohi,
  buyurtmaHolati,
  buyurtmaJami,
  buyurtmaQatorQiymati,
  buyurtmaQoldigi,
  buyurtmaTarkibMatn,
  rezervdanBosh,
  sotishXatosi,
  topshirishXatosi,
} from "./buyurtma";

const m = (buyurtmaMing: number, topshirilganMing: number, bekorMing: number) => ({
  buyurtmaMing,
  topshirilganMing,
  bekorMing,
});
const qator = (q: Partial<BuyurtmaQatori>): BuyurtmaQatori => ({
  turi: "TUXUM",
  narxBirligi: "DONA",
  narxTiyin: 100_000,
  miqdorMing: 1000,
  topshirilganMing: 0,
  bekorMing: 0,
  vaznKg: null,
  kelgusi: false,
  ...q,
});
const tirik = qator({
  turi: "TIRIK",
  narxBirligi: "KG",
  narxTiyin: 28_000,
  miqdorMing: 100_000,
  vaznKg: "250.5",
});

test("open quantity, deliveries and the order's state", () => {
  // More was delivered and cancelled than ordered (10,000 - 11,000), so the open quantity stops at
  // 0.
  expect(buyurtmaQoldigi(m(10_000, 6000, 5000))).toBe(0);
  // With 4000 of 10,000 delivered, 6000 remain: 7000 is refused, exactly 6000 passes, and 0 fails
  // before the remainder is looked at.
  expect([7000, 6000, 0].map((hozir) => topshirishXatosi(10_000, 4000, hozir, 0))).toEqual([
    "Buyurtmadan ko'p topshirib bo'lmaydi (qoladi 6)",
    null,
    "Topshiriladigan miqdor 0 dan katta bo'lsin",
  ]);
  // A line with nothing open counts as closed; any delivery then makes the order TOPSHIRILDI
  // instead of BEKOR. An order without lines stays OCHIQ.
  expect(
    [[m(4, 0, 4)], [m(4, 2, 2)], [m(4, 2, 0), m(4, 4, 0)], [m(4, 0, 1)], []].map(buyurtmaHolati),
  ).toEqual(["BEKOR", "TOPSHIRILDI", "QISMAN", "OCHIQ", "OCHIQ"]);
});

test("warns of a cancelled advance", () => {
  const ogoh = (qolganAvansTiyin: number) =>
    buyurtmaAvansOgohi({ avansTiyin: 500_000, qollanganAvansTiyin: 200_000, qolganAvansTiyin });
  // 500,000 taken less 200,000 applied should leave 300,000. Holding that much gives no warning.
  expect([300_000, 100_000, 0].map(ogoh)).toEqual([
    null,
    BUYURTMA_AVANS_KAMAYGAN,
    BUYURTMA_AVANS_QOLLANMAYDI,
  ]);
});

test("reserved heads are not for sale", () => {
  expect([rezervdanBosh(10, [4, 8]), rezervdanBosh(null, [1])]).toEqual([0, null]);
  // A 0 here stands for unknown stock; the quantity then becomes 1, because a zero quantity would
  // be reported first.
  expect([0, 1, 3500].map((miqdor) => sotishXatosi(miqdor ? 2500 : null, miqdor || 1, "B-1"))).toEqual([
    "B-1: qoldiq noma'lum",
    null,
    "B-1: sotishga bo'sh qoldiq 2.5 (rezervlar ayirilgan)",
  ]);
});

describe("money", () => {
  test("live birds by the kilogram are valued by their planned weight", () => {
    // 250.5 kg planned for 100 birds gives 100.2 kg for 40, times 28,000 tiyin.
    expect(buyurtmaQatorQiymati(tirik, 40_000)).toBe(2_805_600);
    // Without a planned weight the total is unknown even though the egg line has a value. The
    // delivered part is still 0, as a zero quantity returns before the weight is needed.
    expect(buyurtmaJami([{ ...tirik, vaznKg: null }, qator({})], 0, true)).toMatchObject({
      jamiTiyin: null,
      topshirilganRejaTiyin: 0,
      ochiqTiyin: null,
      qoldiqTiyin: null,
    });
  });

  test("an open order: estimates, reserves, weighed deliveries and what is left to pay", () => {
    const qatorlar = [
      { ...tirik, topshirilganMing: 40_000, bekorMing: 10_000 },
      qator({ turi: "JOJA", kelgusi: true }),
    ];
    // The birds are worth 7,014,000 and the chicks 100,000. Cancelled is the value of 50 birds
    // less that of 40: 3,507,000 - 2,805,600. Only the 50 open birds are reserved, since the
    // chicks are still to hatch.
    expect(buyurtmaJami(qatorlar, 600_000, true, 2_900_000)).toEqual({
      jamiTiyin: 7_114_000,
      topshirilganRejaTiyin: 2_805_600,
      topshirilganTiyin: 2_900_000,
      vaznFarqiTiyin: 94_400,
      bekorTiyin: 701_400,
      ochiqTiyin: 3_607_000,
      qoldiqTiyin: 3_007_000,
      taxminiy: true,
      ochiqTaxminiy: true,
      jamiTaxminiy: true,
      bekorTaxminiy: true,
      rezervBosh: 50,
    });
    // A closed order has no open value or reserve, whatever its lines leave undelivered.
    expect(buyurtmaJami(qatorlar, 0, false)).toMatchObject({
      ochiqTiyin: 0,
      qoldiqTiyin: 0,
      rezervBosh: 0,
      ochiqTaxminiy: false,
      vaznFarqiTiyin: null,
    });
  });

  test("delivered, cancelled and open parts make the whole to the tiyin", () => {
    const miqdor = fc.tuple(fc.nat(99_999), fc.nat(99_999), fc.nat(99_999), fc.nat(999_999));
    fc.assert(
      fc.property(fc.array(miqdor, { maxLength: 5 }), (qismlar) => {
        const qatorlar = qismlar.map(([topshirilganMing, bekorMing, ochiq, narxTiyin]) => ({
          ...tirik,
          miqdorMing: topshirilganMing + bekorMing + ochiq,
          topshirilganMing,
          bekorMing,
          narxTiyin,
        }));
        const j = buyurtmaJami(qatorlar, 0, true);
        // Each part is rounded, yet the sum is exact because cancelled and open values are
        // differences between the same rounded figures.
        expect(j.topshirilganRejaTiyin! + j.bekorTiyin! + j.ochiqTiyin!).toBe(j.jamiTiyin);
      }),
    );
  });
});

test("what the order holds", () => {
  const matn = buyurtmaTarkibMatn([
    qator({ miqdorMing: 1_000_000 }),
    qator({ turi: "MAHSULOT", miqdorMing: 2000 }),
    qator({ miqdorMing: 500_000 }),
    qator({ turi: "MAHSULOT", birlik: "KG", nom: "Un", miqdorMing: 2500 }),
  ]);
  expect(matn).toBe("1 500 dona tuxum · 2 dona mahsulot · 2,5 kg Un");
});
