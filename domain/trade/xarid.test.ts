/*
 * Checks the purchase rules for pricing part of a line, settling a return, receiving an order,
 * cancelling its remainder and totalling opening debts. Money is in whole tiyin, and names ending
 * in Ming count thousandths of a unit, so 2500 is a quantity of 2.5. The functions depend only on
 * their arguments, so most tests are tables, with one property test for rounding. Refusals are
 * matched by their text, so rewording a message breaks a test.
 */
import fc from "fast-check";
import { describe, expect, test } from "vitest";
import {
  boshlangichQarzJami,
  kumulyativQaytarishSummasi,
  qabulHolati,
  qabulXatosi,
  qaytarishTaqsimoti,
  qaytarishXatosi,
  qoldiqBekorQatorlari,
  sverkaYakuni,
  ulushSummasi,
  xaridQarzi,
} from "./xarid";

/**
 * Net value 100 000 less net payment 120 000 − 10 000 = 110 000 gives −10 000: nothing is owed and
 * 10 000 is paid in excess.
 */
const pullar = { qabulTiyin: 100_000, qaytarilganTiyin: 0, tolanganTiyin: 120_000, qaytganPulTiyin: 10_000 };

describe("shares of a line", () => {
  test("halves go up, and a bad part is refused", () => {
    const ulushlar = ["1", "2", "3"].map((q) => ulushSummasi(q, "3", 100));
    expect(ulushlar).toEqual([33, 67, 100]);
    expect(ulushSummasi("1", "2", 5)).toBe(3);
    // The exact share ends in 791.745, so it rounds up to 792; the product behind it is far too
    // large for a double to hold exactly.
    expect(ulushSummasi("999999.999", "1000000", Number.MAX_SAFE_INTEGER)).toBe(9_007_199_245_733_792);
    expect(() => ulushSummasi("1", "0", 5)).toThrow("Qator miqdori 0 — ulush hisoblanmaydi");
    expect(() => ulushSummasi("4", "3", 5)).toThrow("Qism qator miqdoridan oshmaydi");
  });

  test("returns in any steps add up to the line's sum", () => {
    fc.assert(
      fc.property(
        fc.array(fc.integer({ min: 1, max: 50_000 }), { minLength: 1, maxLength: 8 }),
        fc.integer({ min: 0, max: 10 ** 14 }),
        (qadamlar, summa) => {
          const jamiMing = qadamlar.reduce((s, q) => s + q, 0);
          let ming = 0;
          let tiyin = 0;
          for (const qadam of qadamlar) {
            ming += qadam;
            // The last step prices the full quantity, whose share is the whole sum, so whatever
            // earlier steps rounded away comes back by the end.
            tiyin += kumulyativQaytarishSummasi(ming / 1000, jamiMing / 1000, summa, tiyin);
          }
          expect(tiyin).toBe(summa);
        },
      ),
    );
  });
});

describe("money of a return", () => {
  test("what a purchase owes, or has been paid too much", () => {
    expect(xaridQarzi(pullar)).toEqual({ qarzTiyin: 0, ortiqchaTiyin: 10_000 });
  });

  // In the first row the net payment is 99 970, so 30 is owed: a return of 50 clears it and leaves
  // an advance of 20. The PUL rows stand on both sides of the 110 000 paid net.
  test.each([
    [
      "QARZDAN",
      50,
      { ...pullar, tolanganTiyin: 109_970 },
      { qarzdanTiyin: 30, avansTiyin: 20, yangiQarzTiyin: 0 },
    ],
    ["QARZDAN", 50, pullar, { qarzdanTiyin: 0, avansTiyin: 50 }],
    ["PUL", 110_000, pullar, { xato: null, pulTiyin: 110_000, yangiQarzTiyin: 0 }],
    [
      "PUL",
      110_001,
      pullar,
      {
        xato: "To'langan summadan ko'p pul qaytmaydi (to'langan 1\u00a0100 so'm) — «Qarzdan kamaytirish»ni tanlang",
        pulTiyin: 0,
      },
    ],
    ["PUL", 0, pullar, { xato: "Qaytarish summasi noto'g'ri" }],
  ])("%s %d", (usul, qiymat, p, kutilgan) => {
    expect(qaytarishTaqsimoti(usul, qiymat, p)).toMatchObject(kutilgan);
  });

  test("the first reason to refuse a return", () => {
    const m = { yangiMing: 2500, qabulMing: 3000, qaytarilganMing: 500, omborQoldiqMing: 2500 };
    expect(qaytarishXatosi(m)).toBeNull();
    // Two checks would fail here, and the purchase limit has to be reported before the unknown
    // stock.
    expect(qaytarishXatosi({ ...m, yangiMing: 2501, omborQoldiqMing: null })).toContain(
      "(qaytarish mumkin: 2.5)",
    );
    expect(qaytarishXatosi({ ...m, omborQoldiqMing: null })).toContain("noma'lum");
    expect(qaytarishXatosi({ ...m, omborQoldiqMing: 1 })).toBe(
      "Sarflanmagan qoldiq yetmaydi (omborda 0.001)",
    );
  });
});

describe("receiving an order", () => {
  const q = (buyurtmaMing: number, qabulMing: number, bekorMing: number) => ({
    buyurtmaMing,
    qabulMing,
    bekorMing,
  });
  // An empty order is still waiting, though a check over no lines would pass. A line closes when
  // received plus cancelled reaches the ordered quantity, as 3 + 2 does for 5.
  test.each([
    [[], "KUTILMOQDA"],
    [[q(5, 0, 5)], "BEKOR"],
    [[q(5, 3, 2), q(1, 0, 1)], "QABUL"],
    [[q(5, 3, 2), q(1, 0, 0)], "QISMAN"],
    [[q(5, 0, 2)], "KUTILMOQDA"],
  ])("%j is %s", (qatorlar, holat) => expect(qabulHolati(qatorlar)).toBe(holat));

  test.each([
    [3000, 1000, 2000, 0, null],
    [3000, 3000, 1000, 0, "Buyurtmadan ko'p qabul qilib bo'lmaydi (qolgan 0)"],
    [3000, 1000, 2000, 500, "Buyurtmadan ko'p qabul qilib bo'lmaydi (qolgan 1.5)"],
    [3000, 1000, 1, 2000, "Buyurtma qoldig'i bekor qilingan — qabul qilib bo'lmaydi"],
    [3000, 1000, 0.5, 0, "Qabul miqdori noto'g'ri"],
  ])("%d ordered, %d received, %d more, %d cancelled", (b, r, n, c, xato) =>
    expect(qabulXatosi(b, r, n, c)).toBe(xato),
  );

  test("cancelling what is left takes the rest of the line's money", () => {
    const qator = { lineId: "a", miqdor: "3", qabulMiqdor: "1", bekorMiqdor: "0.5", summaTiyin: 100 };
    // Line a has 1 + 0.5 accounted for, so 1.5 is left, worth 100 − 50 = 50. Line b has 2.5 + 0.5
    // = 3 and drops out.
    expect(qoldiqBekorQatorlari([qator, { ...qator, lineId: "b", qabulMiqdor: "2.5" }])).toEqual([
      { lineId: "a", bekorMing: 1500, yangiBekorMiqdor: "2", qiymatTiyin: 50 },
    ]);
  });
});

test("opening debts and a reconciliation keep their direction", () => {
  // Powers of ten show which rows were added: 1 + 100 one way and 10 the other. The unknown kind,
  // worth 1000, must count nowhere.
  const qatorlar = ["OLINADIGAN_QARZ", "OLINGAN_AVANS", "BERILGAN_AVANS", "constructor"].map((turi, i) => ({
    turi,
    summaTiyin: 10 ** i,
  }));
  expect(boshlangichQarzJami(qatorlar)).toEqual({ bizgaQarz: 101, bizQarz: 10 });
  const akt = { boshlangichTiyin: 10, hujjatlarTiyin: 50, qaytarishTiyin: 20, tolovTiyin: 45 };
  expect(sverkaYakuni(akt)).toEqual({ yakuniyQarzTiyin: 0, avansTiyin: 5 });
});
