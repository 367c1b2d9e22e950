/*
 * These tests pin the texts and parsing around a money field. Stored amounts are whole numbers of
 * tiyin, a hundred to the soʻm, while the field holds a raw string with a decimal comma. The cases
 * follow an amount from keystroke to raw string, to tiyin and back, and check the display texts
 * and the outflow warning. Spaces and signs are compared character by character.
 */
import fc from "fast-check";
import { expect, test } from "vitest";
import {
  pulBirlikAjrat,
  pulIshoraliMatn,
  pulKassaMinusMatni,
  pulSom,
  qisqaSon,
  qisqaSumma,
  summaIflosmi,
  summaKorinish,
  summaShriftKoeff,
  summaTiyin,
  summaXomTozala,
  tiyinXom,
} from "./summa";

const som = (son: string) => `${son}\u00a0so\u02bbm`;

test("money texts: no-break spaces, the letter apostrophe, the true minus", () => {
  expect([pulSom(123456), pulSom(-500000), pulSom(null)]).toEqual([
    som("1\u00a0234,56"),
    som("\u22125\u00a0000"),
    "—",
  ]);
  expect([500000, 0, -100].map((t) => pulSom(t, { ishorali: true }))).toEqual([
    som("+5\u00a0000"),
    som("0"),
    som("\u22121"),
  ]);
  expect([pulIshoraliMatn(-150), pulIshoraliMatn(null)]).toEqual(["\u22121,50", "—"]);
  // The switch to millions sits at exactly 100000000 tiyin, so one tiyin less is still written out
  // in full. The sign is taken off before the comparison, so negative amounts switch too.
  expect([99999999, 100000000, -149999999].map((t) => qisqaSumma(t))).toEqual([
    som("999\u00a0999,99"),
    "1,0 mln",
    "\u22121,5 mln",
  ]);
  expect(qisqaSon(99999999)).toBe("999\u00a0999,99");
  // The bare suffix has no number in front of it, so it comes back whole instead of as an empty
  // number.
  expect([pulSom(500), "—", som("")].map(pulBirlikAjrat)).toEqual([
    { son: "5", birlik: som("") },
    { son: "—", birlik: null },
    { son: som(""), birlik: null },
  ]);
});

test("warning of an outflow below zero", () => {
  expect(pulKassaMinusMatni(1200000000, 800000000)).toBe(
    `Hisobda ${som("8\u00a0000\u00a0000")} bor — saqlansa ${som("\u22124\u00a0000\u00a0000")} boʻladi (minus)`,
  );
  expect(pulKassaMinusMatni(50000, -100000, "Kassada")).toBe(
    `Kassada ${som("\u22121\u00a0000")} bor — saqlansa ${som("\u22121\u00a0500")} boʻladi (minus)`,
  );
  // A zero outflow doesn't warn even on a negative balance, and spending exactly what is there
  // leaves zero, which isn't a minus.
  expect([pulKassaMinusMatni(0, -5), pulKassaMinusMatni(7, 7), pulKassaMinusMatni(null, 7)]).toEqual([
    null,
    null,
    null,
  ]);
});

test.each([
  ["1 234", "1234"],
  ["0005", "5"],
  [",5", "0,5"],
  [".", "0,"],
  ["12.34", "12,34"],
  ["12,", "12,"],
  ["", ""],
  ["123456789012", "123456789012"],
  ["1234567890123", "oldingi"],
  ["12,345", "oldingi"],
  ["1,2,3", "oldingi"],
  ["12a", "oldingi"],
])("typing %j leaves %j in the field", (yozilgan, xom) =>
  expect(summaXomTozala(yozilgan, "oldingi")).toBe(xom),
);

test("the field's display and font", () => {
  expect([summaKorinish("1234567,5"), summaKorinish("12,"), summaKorinish("")]).toEqual([
    "1\u00a0234\u00a0567,5",
    "12,",
    "",
  ]);
  // Spaces don't count towards the length: 8 digits keep full size, 9 give 0.8 and 12 give 0.65.
  expect(["12 345 678", "123 456 789", "123 456 789 012"].map(summaShriftKoeff)).toEqual([1, 0.8, 0.65]);
});

test("raw amounts and tiyin", () => {
  expect(["12", ",5", "0,05", "1,", "", ",", "1,234", "a"].map(summaTiyin)).toEqual([
    1200,
    50,
    5,
    100,
    null,
    null,
    null,
    null,
  ]);
  expect([0, 150, 105, -1, null].map(tiyinXom)).toEqual(["0", "1,5", "1,05", "", ""]);
  // The comparison is on text, so "1,50" counts as changed although it is the same 150 tiyin.
  expect([summaIflosmi(" 1,5 ", 150), summaIflosmi("", null), summaIflosmi("1,50", 150)]).toEqual([
    false,
    false,
    true,
  ]);
  fc.assert(fc.property(fc.maxSafeNat(), (tiyin) => summaTiyin(tiyinXom(tiyin)) === tiyin));
});
