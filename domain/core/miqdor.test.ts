/*
 * Pins down how quantities are read into whole thousandths, written back as text, summed into a
 * balance, averaged per day and turned into feed warnings. Expected values are exact, so a change
 * in rounding, separators or window limits shows up here.
 */
import { expect, test } from "vitest";
import {
  mingdanBir,
  miqdorMatn,
  omborQoldigi,
  ortachaKunlikSarf,
  yemDarajasi,
  yemZaxiraPlitkasi,
  zaxiraKunMatn,
} from "./miqdor";

test("mingdanBir reads at most three decimals", () => {
  expect([" 12,345 ", "0.007", "-2", 1.5, "-0"].map(mingdanBir)).toEqual([12345, 7, -2000, 1500, 0]);
  // 1e21 fails because its text is "1e+21", and 0.0001 because it has a fourth decimal.
  for (const x of ["1.", ".5", "1,2345", "+1", "1 000", "", 1e21, 0.0001]) {
    expect(() => mingdanBir(x), String(x)).toThrow(`Miqdor noto'g'ri yoki 3 kasrdan ko'p: ${x}`);
  }
});

test("quantity texts group with plain spaces and carry the true minus", () => {
  expect([1234.5, 1000, -0.25, -1000, 0, "1234567.890", "abc", "1.2345", null].map(miqdorMatn)).toEqual([
    "1 234,5",
    "1 000",
    "\u22120,25",
    "\u22121 000",
    "0",
    "1 234 567,89",
    "—",
    "—",
    "—",
  ]);
  expect(() => miqdorMatn(0.0001)).toThrow("3 kasrdan ko'p");
});

test("stock balance", () => {
  const harakat = (turi: string, miqdor: string) => ({ turi: turi as "KIRIM", miqdor });
  expect(omborQoldigi([harakat("KIRIM", "10,5"), harakat("QAYTARISH", "0,5"), harakat("CHIQIM", "3")])).toBe(
    8,
  );
  expect([omborQoldigi([]), omborQoldigi([harakat("CHIQIM", "5")])]).toEqual([0, -5]);
  expect([omborQoldigi([harakat("TRANSFER", "1")]), omborQoldigi([harakat("KIRIM", "-1")])]).toEqual([
    null,
    null,
  ]);
});

test("average consumption counts only days with entries inside the window", () => {
  const sarf = (sana: string, miqdor: number) => ({ sana, miqdor });
  const sarflar = [
    sarf("2024-03-10", 100),
    sarf("2024-03-09", 50),
    sarf("2024-03-09", 30),
    sarf("2024-03-06", 500),
    sarf("2024-03-11", 900),
  ];
  // The default window is three days ending on the given day, so the 6th is too old and the 11th
  // lies ahead. The two entries of the 9th share one day: (100 + 80) / 2 = 90.
  expect([ortachaKunlikSarf(sarflar, "2024-03-10"), ortachaKunlikSarf([], "2024-03-10")]).toEqual([90, null]);
});

test("days of feed left", () => {
  expect([3.99, 4, 5, -1, null].map((kun) => yemDarajasi(kun))).toEqual([
    "tugayapti",
    "kam",
    "yetarli",
    "tugayapti",
    null,
  ]);
  // With the limit at 3 nothing can be "kam", since below four days "tugayapti" is decided first.
  expect(yemDarajasi(4, 3)).toBe("yetarli");
  expect([0.5, -2, 7.9].map(zaxiraKunMatn)).toEqual(["1 kundan kam", "Zaxira minusda", "7 kun"]);
  expect(yemZaxiraPlitkasi(-12.5, 3)).toEqual({ nom: "Yem minusda", qiymat: "\u221212,5 kg", minus: true });
  expect(yemZaxiraPlitkasi(0, null)).toEqual({ nom: "Yem zaxirasi", qiymat: "Ma'lumot yo'q", minus: false });
});
