import { expect, test } from "vitest";
import { kgNarxi, kirimKg, kirimSummasi, sarfTannarxi } from "./yemKirimi";

test.each([
  ["1,5", "t", "1500"],
  [0.25, "t", "250"],
  ["12,50", "kg", "12.5"],
  [0.005, "kg", "0.005"],
  [7, "kg", "7"],
])("%s %s are %s kg", (miqdor, birlik, kg) => expect(kirimKg(miqdor, birlik)).toBe(kg));

test("refuses a quantity that is none", () => {
  expect(() => kirimKg(0, "kg")).toThrow("Miqdor 0 dan katta bo'lsin");
  expect(() => kirimKg("1,2345", "t")).toThrow("Miqdor noto'g'ri yoki 3 kasrdan ko'p: 1,2345");
});

test("sums and prices", () => {
  expect([kirimSummasi(2.5, 1_000_001), kirimSummasi(null, 5)]).toEqual([2_500_003, null]);
  expect([kgNarxi(100_000, 3), kgNarxi(100_000, 0)]).toEqual([100_000 / 3, null]);
});

test("feed eaten is worth its share of all receipts", () => {
  const kirimlar = [
    { miqdor: "1000", jamiTiyin: 3_000_000 },
    { miqdor: "500", jamiTiyin: 1_600_000 },
  ];
  expect(sarfTannarxi(["200", "50"], kirimlar)).toEqual({ kg: 250, tannarxTiyin: 766_667 });
  expect(sarfTannarxi(["-250"], kirimlar).tannarxTiyin).toBe(-766_666);
  expect(sarfTannarxi([], [])).toEqual({ kg: 0, tannarxTiyin: 0 });
  expect(sarfTannarxi(["1"], []).tannarxTiyin).toBeNull();
  expect(sarfTannarxi(["1"], [...kirimlar, { miqdor: "1", jamiTiyin: null }]).tannarxTiyin).toBeNull();
});
