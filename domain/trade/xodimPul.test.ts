/*
 * Checks the salary money summary and the withholding of advances with small ledgers whose results
 * can be worked out by hand. The refusal cases change one field of a consistent ledger and expect
 * the exact rule to be named.
 */
import { expect, test } from "vitest";
import { avansQollashTaqsimoti, xodimHisobi, xodimPulJami } from "./xodimPul";

const daftar = {
  hisoblangan: 5000000,
  tolanganJami: 3000000,
  qollangan: 1000000,
  berilganAvans: 1500000,
  ochiqAvans: 500000,
  hisobdor: [{ summaTiyin: 100, qoplanganTiyin: 40 }],
};

test("the summary, of one employee and of all", () => {
  // 3000000 − 1000000 was paid in money, 5000000 − 3000000 is still due, and 500000 of open
  // advances brings that to 1500000. Of the accountable 100, 40 is covered.
  expect(xodimHisobi(daftar)).toMatchObject({
    tolanganNaqdTiyin: 2000000,
    qoldiqTiyin: 2000000,
    sofTiyin: 1500000,
    hisobdorOchiqTiyin: 60,
  });
  expect(xodimPulJami([daftar, daftar])).toMatchObject({ sofTiyin: 3000000, hisobdorOchiqTiyin: 120 });
  expect(Object.values(xodimPulJami([])).every((x) => x === 0)).toBe(true);
});

test.each([
  [{ hisoblangan: 0.5 }, "xodimPul: hisoblangan butun tiyin emas (0.5)"],
  [{ hisobdor: [{ summaTiyin: 5, qoplanganTiyin: 6 }] }, "I-P10 buzildi — hisobdor[0] qoplangan 6 ∉ [0, 5]"],
  [{ qollangan: 3000001 }, "I-P3′ buzildi — qo'llangan 3000001 > to'langan 3000000"],
  [{ tolanganJami: 5000001 }, "I-P3′ buzildi — to'langan 5000001 > hisoblangan 5000000"],
])("a ledger that contradicts itself: %j", (buzuq, xato) => {
  expect(() => xodimHisobi({ ...daftar, ...buzuq })).toThrow(xato);
});

test("open advances are withheld oldest first, by number within a day", () => {
  const avans = (
    id: string,
    sana: string | number,
    raqam: string,
    summaTiyin: number,
    qoplanganTiyin = 0,
  ) => ({
    id,
    sana,
    raqam,
    summaTiyin,
    qoplanganTiyin,
  });
  const avanslar = [
    avans("yangi", "2025-03-02T00:00:00+05:00", "AV-1", 400),
    avans("o'n", "2025-03-01", "AV-10", 100),
    avans("ikki", Date.parse("2025-03-01"), "AV-2", 500),
    avans("yopiq", "2025-01-01", "AV-0", 900, 900),
  ];
  // "ikki" and "o'n" share a day, so AV-2 precedes AV-10. They take 500 and 100 of the 700,
  // "yangi" gets the last 100 of its 400, and the fully covered advance is skipped.
  expect(avansQollashTaqsimoti(avanslar, 700)).toEqual([
    { mablagId: "ikki", summaTiyin: 500 },
    { mablagId: "o'n", summaTiyin: 100 },
    { mablagId: "yangi", summaTiyin: 100 },
  ]);
  expect(avansQollashTaqsimoti(avanslar, -5)).toEqual([]);
  // Two advances are needed: dates are read while sorting, and a single element is not compared.
  expect(() => avansQollashTaqsimoti([avans("a", "kecha", "1", 5), avans("b", 0, "2", 5)], 5)).toThrow(
    "xodimPul: sana noto'g'ri (kecha)",
  );
});
