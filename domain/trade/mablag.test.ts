/*
 * Checks that a shortage of money blocks only on fresh balances and warns only on cached ones, and
 * that a picker's search covers both texts of an item.
 */
import { expect, test } from "vitest";
import { hisobMablagPrevyu, hisobMablagYumshoq } from "./mablag";
import { tanlovFiltri } from "./tanlovFiltri";

const hisoblar = [
  { id: "kassa", qoldiqTiyin: 100, manfiyRuxsat: false },
  { id: "minus", qoldiqTiyin: 100, manfiyRuxsat: true },
  { id: "noaniq", qoldiqTiyin: 100 },
  { id: "yashirin", qoldiqTiyin: null, manfiyRuxsat: false },
];

test.each([
  ["kassa", 100, null],
  ["kassa", 101, 1],
  ["kassa", null, null],
  ["minus", 101, null],
  ["noaniq", 101, null],
  ["yashirin", 101, null],
  ["yoq", 101, null],
])("%s, %s tiyin: fresh balances block, cached ones warn", (id, summa, kam) => {
  // Both functions get the same input, so the one expected shortage, 101 − 100 = 1, must come from
  // exactly one of them.
  const natija = (yangi: boolean) =>
    [hisobMablagPrevyu, hisobMablagYumshoq].map(
      (f) => f(hisoblar, id, summa, { yangi })?.yetishmaydiTiyin ?? null,
    );
  expect(natija(true)).toEqual([kam, null]);
  expect(natija(false)).toEqual([null, kam]);
});

test("a picker's search reads both lines", () => {
  const royxat = [{ nom: "B-12", izoh: "Faol" }, { nom: "B-13" }];
  expect(tanlovFiltri(royxat, " b-1 ")).toEqual(royxat);
  expect(tanlovFiltri(royxat, "12 f")).toEqual([royxat[0]]);
  // A blank search must still give a new array.
  expect(tanlovFiltri(royxat, "  ")).not.toBe(royxat);
});
