/*
 * Covers the correction rules one by one: which writes touch supplier money, which permission keys
 * a chick purchase asks for, how old a document may be, how low an arrival count may go, and how a
 * refund is spread over past payments.
 */
import { expect, test } from "vitest";
import {
  jojaTashishTolovBormi,
  jojaTuzatishKalitlari,
  keldiTuzatishXatosi,
  lifoQaytim,
  taminotchiPuliBormi,
  tuzatishMuddatiXatosi,
  yangiTaminotchiBormi,
} from "./tuzatish";

// Unreadable amounts such as "abc", NaN or an array in place of the nested body count as money,
// while "0" and "0.0" are read as zero. The nested `qabul` matters for the kind "kirim" and not
// for "qabul".
test.each<[string, unknown, boolean]>([
  ["xarajat", { supplierId: "1", tolanganTiyin: "0" }, false],
  ["xarajat", { supplierId: "1", tolanganTiyin: "abc" }, true],
  ["xarajat", { supplierId: "1" }, false],
  ["xarajat", { yangiKontragent: "Ali", tolanganTiyin: 5 }, true],
  ["xarajat", { supplierId: " ", tolanganTiyin: 5 }, false],
  ["kirim", { qabul: { tolanganTiyin: 5000 } }, true],
  ["kirim", { qabul: [] }, true],
  ["kirim", { qabul: { tolanganTiyin: "0.0" } }, false],
  ["qabul", { qabul: { tolanganTiyin: 5000 } }, false],
  ["qabul", { tolanganTiyin: Number.NaN }, true],
  ["qaytarish", { usul: "PUL" }, true],
  ["qaytarish", { usul: "QARZDAN", tolanganTiyin: 5 }, false],
  ["kirim", null, false],
])("%s %j moves supplier money: %s", (tur, yozuv, kutilgan) =>
  expect(taminotchiPuliBormi(tur, yozuv)).toBe(kutilgan),
);

test("new counterparties, transport and correction rights", () => {
  expect([
    yangiTaminotchiBormi({ supplierId: "  ", yangiKontragent: "Ali" }),
    yangiTaminotchiBormi({ supplierId: "1", yangiKontragent: "Ali" }),
    yangiTaminotchiBormi([]),
  ]).toEqual([true, false, false]);
  expect(jojaTashishTolovBormi({ tashuvchi: "Ali", tashishTolanganTiyin: 0 })).toBe(false);
  // The presence of `keldi` asks for the right even when its value is null; `tolovKamaysin` asks
  // for one by its value, so false adds nothing.
  expect(jojaTuzatishKalitlari({ keldi: null, tolovKamaysin: false })).toEqual([
    "hujjat.tuzatish",
    "xarid.yozish",
    "broyler.boshqarish",
  ]);
  expect(jojaTuzatishKalitlari({ tashuvchi: "Ali", tolovKamaysin: true })).toEqual([
    "hujjat.tuzatish",
    "xarid.yozish",
    "xarajat.yozish",
    "taminotchi.tolov",
  ]);
});

test("the correction deadline includes its last day", () => {
  // Ten days apart still passes, eleven doesn't.
  expect([
    tuzatishMuddatiXatosi("2025-03-01", "2025-03-11"),
    tuzatishMuddatiXatosi("2025-03-01", "2025-03-12"),
  ]).toEqual([null, "Hujjat 10 kundan eski — tuzatib bo'lmaydi"]);
});

test("an arrival count must cover every day's losses", () => {
  const nobud = (sana: string, bosh: number) => ({ turi: "NOBUD" as const, sana, bosh, lahza: 0 });
  // Listed out of date order on purpose of the check: the losses add up to 50 by the 2nd and 95 by
  // the 3rd, so 95 is the smallest count that fits.
  const hodisalar = [nobud("2025-03-03", 45), nobud("2025-03-02", 50)];
  expect([
    keldiTuzatishXatosi(95, hodisalar),
    keldiTuzatishXatosi(0, []),
    keldiTuzatishXatosi(1.5, []),
  ]).toEqual([null, null, "Jo'ja soni noto'g'ri"]);
  expect(keldiTuzatishXatosi(90, hodisalar)).toBe(
    "03.03.2025 kuni tirik -5 bo'lardi — soni kamida 95 bo'lsin",
  );
});

test("refunds go back latest payment first", () => {
  const tolov = (kassaId: string, summaTiyin: number) => ({ kassaId, summaTiyin });
  const tolovlar = [tolov("A", 100000), tolov("B", 50000)];
  // The earlier 30000 is charged to B, which leaves 20000 there; the other 40000 comes from A.
  expect(lifoQaytim(tolovlar, 30000, 60000)).toEqual([tolov("B", 20000), tolov("A", 40000)]);
  // the refund before took all of B and a part of A
  expect(lifoQaytim(tolovlar, 60000, 90000)).toEqual([tolov("A", 90000)]);
  // Of 150000 paid, 60000 is already back, so 90000 is the most that can still be returned.
  expect(lifoQaytim(tolovlar, 60000, 90001)).toBeNull();
  expect([lifoQaytim(tolovlar, 30000, 130000), lifoQaytim([], 0, 0)]).toEqual([null, []]);
  // Neighbouring payments from one account come out as a single row: 5 and 3 make 8.
  expect(lifoQaytim([tolov("A", 5), tolov("A", 5)], 0, 8)).toEqual([tolov("A", 8)]);
});
