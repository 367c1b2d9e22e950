/*
 * Checks the texts, colours and request paths that the stock screens take from `korinish`, on
 * small hand-made data.
 */
import { expect, test } from "vitest";
import type { MahsulotHarakatJavobi } from "@/data/warehouse/javoblar";
import { HAMMASI, harakatRangi, mahsulotYoli, omborKunSatri, omborYoli, qoldiqSarlavhasi } from "./korinish";

// The second and third rows carry 5 days as well, to show that the flags outrank the day count.
// 12.7 is cut to 12, not rounded up.
test.each([
  [null, null],
  [{ ehtiyojYoq: true, kunYetadi: 5 }, null],
  [{ fazaOxirigachaYetadi: true, kunYetadi: 5 }, "faza oxirigacha yetadi"],
  [{ kunYetadi: null }, null],
  [{ kunYetadi: 0.4 }, "1 kundan kam qoldi"],
  [{ kunYetadi: 12.7 }, "~12 kunga yetadi"],
])("feed lasts: %j → %j", (jami, satr) => expect(omborKunSatri(jami)).toBe(satr));

test("only a loss is red", () => {
  expect([-3000, 50_000, null].map((ming) => harakatRangi(ming, "WRITE_OFF"))).toEqual([
    "yomon",
    "yaxshi",
    "matn3",
  ]);
  // The amount that was red as a write-off is plain as feed use.
  expect(harakatRangi(-3000, "FEED_USE")).toBe("matn");
});

test("a place is asked for by its store and its lot, and named as the user chose it", () => {
  expect([omborYoli(null, ""), omborYoli("o 1", "yem")]).toEqual(["/ombor", "/ombor?omborId=o%201&q=yem"]);
  expect(mahsulotYoli("p", HAMMASI, null)).toBe("/ombor/mahsulot/p?limit=50");
  expect(mahsulotYoli("p", "o1|L1", "2026-03")).toBe(
    "/ombor/mahsulot/p?omborId=o1&lotId=L1&davr=2026-03&limit=50",
  );
  const joy = { omborId: "o1", lotId: "L1", ombor: "Markaz", lotKod: "E-020", ming: 1 };
  // One place is listed while `joySoni` is 2: the title must take its count from the field, not
  // from the length of the list.
  const javob = { joylar: [joy], joySoni: 2 } as unknown as MahsulotHarakatJavobi;
  expect([HAMMASI, "o1|", "o1|L1", "o9|"].map((k) => qoldiqSarlavhasi(k, javob))).toEqual([
    "Qoldiq · 2 joyda",
    "Qoldiq · Markaz",
    "Qoldiq · Markaz · E-020",
    "Qoldiq · tanlangan joy",
  ]);
});
