/*
 * Fixes the money arithmetic in worked amounts: texts, shares of a total, line sums, payments
 * against debts, and totals over sales and cash movements. Amounts are whole tiyin, 100 to the
 * soʻm, so the expected numbers are exact. One property test draws random totals and weights; the
 * rest are fixed cases, and none depends on another.
 */
import fc from "fast-check";
import { expect, test } from "vitest";
import { bolNoldan, bolYuqoriga, summaYokiXato } from "./butun";
import {
  davrSavdoJamlanmasi,
  kassaTushumi,
  muddatiKelganQarzlar,
  pulMatn,
  pulMlnMatn,
  pulQismlari,
  qatorSummasi,
  somdanTiyin,
  taqsimla,
  tolovniTaqsimla,
} from "./pul";
import type { SotuvSummalari } from "./turlar";

test("money texts", () => {
  expect([pulMatn(123456), pulMatn(-150), pulMatn(null), pulMatn(100000, "")]).toEqual([
    "1\u00a0234,56 so'm",
    "-1,50 so'm",
    "—",
    "1\u00a0000 ",
  ]);
  // the last tiyin of the largest exact amount is beyond what a soʻm fraction can hold
  expect(pulMatn(Number.MAX_SAFE_INTEGER)).toBe("90\u00a0071\u00a0992\u00a0547\u00a0409,91 so'm");
  // 150,000,000 tiyin is 1.5 million soʻm, not a whole number of millions, so it stays in soʻm.
  // Zero would count as whole and has its own check.
  expect([500000000, 150000000, 0, null].map(pulQismlari)).toEqual([
    { son: "5", birlik: "mln so'm" },
    { son: "1\u00a0500\u00a0000", birlik: "so'm" },
    { son: "0", birlik: "so'm" },
    { son: "—", birlik: "" },
  ]);
  // Tenths are rounded on the absolute value, so 5,000,000 tiyin and its negative both reach 0,1,
  // while -1 rounds to zero and drops its minus.
  expect([1234567890000, 5000000, 4999999, -5000000, -1].map(pulMlnMatn)).toEqual([
    "12 345,7",
    "0,1",
    "0,0",
    "-0,1",
    "0,0",
  ]);
  expect([somdanTiyin(12.345), somdanTiyin(-0.005)]).toEqual([1235, -1]);
});

test("shares add up to the total, whatever the weights", () => {
  // The floors are 3, 3, 3 with one tiyin left; equal remainders go by position, so the first
  // share gets it.
  expect(taqsimla(10, [1, 1, 1])).toEqual([4, 3, 3]);
  expect(taqsimla(100, [1, 2, 3])).toEqual([17, 33, 50]);
  // Weights that sum to zero split evenly. An empty list has no share to hold the total, so the
  // property below needs at least one weight.
  expect([taqsimla(7, [0, 0]), taqsimla(-7, [0, 0]), taqsimla(5, [])]).toEqual([[4, 3], [-4, -3], []]);
  // so large that the share, worked out in doubles, comes out a tiyin above the total
  expect(taqsimla(6734587729773278, [7430407075952205])).toEqual([6734587729773278]);
  fc.assert(
    fc.property(fc.maxSafeInteger(), fc.array(fc.nat(1e15), { minLength: 1 }), (jami, vaznlar) => {
      expect(taqsimla(jami, vaznlar).reduce((a, b) => a + b, 0)).toBe(jami);
    }),
  );
});

test("a line's sum is exact and rounds half a tiyin up", () => {
  // 1500 thousandths × 333 is 499,500, or 499.5 tiyin, which goes up to 500.
  expect([qatorSummasi("1,5", 333), qatorSummasi("0,001", 499), qatorSummasi("0,001", 500)]).toEqual([
    500, 0, 1,
  ]);
  // 123456789.123 × 72,000,001 needs more digits than a double has on the way
  expect(qatorSummasi("123456789.123", 72000001)).toBe(8888888940312789);
  expect(() => qatorSummasi("1", 1.5)).toThrow("Narx noto'g'ri: 1.5");
  expect(() => qatorSummasi("-1", 5)).toThrow("Miqdor manfiy: -1");
  // The product is 10^19 tiyin, past the safe integers; this error becomes a result, while the
  // unreadable quantity below still throws.
  expect(summaYokiXato(() => qatorSummasi("1000000000", 10 ** 10))).toEqual({
    xato: "Summa juda katta",
    summaTiyin: null,
  });
  expect(() => summaYokiXato(() => qatorSummasi("x", 5))).toThrow("Miqdor noto'g'ri");
});

test("the two roundings differ below zero only", () => {
  // They part at exact halves: -1.5 gives -1 upward and -2 away from zero, but -1.4 gives -1 in
  // both.
  const yarimlar = [-15n, -14n, -5n, 5n, 14n, 15n];
  expect(yarimlar.map((a) => bolYuqoriga(a, 10n))).toEqual([-1n, -1n, 0n, 1n, 1n, 2n]);
  expect(yarimlar.map((a) => bolNoldan(a, 10n))).toEqual([-2n, -1n, -1n, 1n, 1n, 2n]);
});

test("a payment pays debts in order", () => {
  const qarzlar = [100, 0, 50].map((qarzTiyin, i) => ({ id: `q${i}`, qarzTiyin }));
  // The zero debt q1 gets no row of its own; the 20 left after q0 goes on to q2.
  expect(tolovniTaqsimla(qarzlar, 120)).toEqual({
    taqsimot: [
      { id: "q0", summaTiyin: 100 },
      { id: "q2", summaTiyin: 20 },
    ],
    ortiqcha: 0,
  });
  expect(tolovniTaqsimla(qarzlar, 200).ortiqcha).toBe(50);
  expect(() => tolovniTaqsimla(qarzlar, 0)).toThrow("To'lov summasi noto'g'ri: 0");
});

test("an overpaid sale lowers no other sale's debt", () => {
  const sotuv = (
    jamiTiyin: number,
    tolanganTiyin: number,
    muddat: string | null,
    mijozId = "m",
  ): SotuvSummalari => ({
    jamiTiyin,
    qaytarilganTiyin: 0,
    tolanganTiyin,
    qaytganPulTiyin: 0,
    muddat,
    mijozId,
  });
  const sotuvlar = [
    sotuv(100, 150, "2024-03-01"),
    sotuv(100, 40, "2024-03-10"),
    sotuv(100, 0, "2024-03-11"),
    sotuv(30, 0, "2024-01-01"),
  ];
  // The debts are 0 + 60 + 100 + 30 = 190. Netting the totals instead, 330 - 190 = 140, would let
  // the first sale's extra 50 hide debt of the others.
  expect(davrSavdoJamlanmasi(sotuvlar)).toEqual({ sofSotuvTiyin: 330, tushganTiyin: 190, qarzTiyin: 190 });
  // A debt due today counts, so 60 and 30 are taken; the first sale owes nothing and the third is
  // due tomorrow.
  expect(muddatiKelganQarzlar(sotuvlar, "2024-03-10")).toEqual({
    mijozlarSoni: 1,
    sotuvlarSoni: 2,
    jamiQarzTiyin: 90,
  });
});

test("takings of a cash book leave out the farm's own moves", () => {
  const harakat = (turi: "KIRIM" | "CHIQIM", hujjatTuri: string | null, summaTiyin: number) => ({
    turi,
    hujjatTuri,
    summaTiyin,
  });
  expect(
    kassaTushumi([
      harakat("KIRIM", "SALE_PAYMENT", 1000),
      harakat("KIRIM", "PURCHASE_RETURN", 20),
      harakat("KIRIM", "CASH_DOC", 500),
      harakat("KIRIM", null, 7),
      harakat("CHIQIM", "SALE_RETURN", 300),
      harakat("CHIQIM", "XARAJAT", 50),
    ]),
  ).toEqual({
    tushumTiyin: 1000,
    qaytarilganTiyin: 300,
    sofTiyin: 700,
    boshqaKirimTiyin: 20,
    nomalumKirimTiyin: 7,
    nomalumKirimSoni: 1,
  });
  expect(() => kassaTushumi([harakat("KIRIM", null, 10.5)])).toThrow(
    "kassaTushumi: summa butun tiyin emas: 10.5",
  );
  expect(() => kassaTushumi([harakat("X" as "KIRIM", null, 1)])).toThrow("kutilmagan harakat turi: X");
  // Each amount passes the check on single movements; it is their sum that the final check on the
  // totals refuses.
  const chegara = harakat("KIRIM", null, Number.MAX_SAFE_INTEGER);
  expect(() => kassaTushumi([chegara, chegara])).toThrow("kassaTushumi: tiyin chegarasi");
});
