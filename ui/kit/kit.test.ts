/*
 * Pins the colour chosen for a key and the options that a search text finds.
 */
import { expect, test } from "vitest";
import { avatarRangi } from "./avatarRangi";
import { variantQidir } from "./variantQidir";

// "a" has code 97, and 97 % 3 = 1 picks the second colour. The ten-letter key runs past 32 bits.
test.each([
  ["", "binafsha"],
  ["a", "axborot"],
  ["abc", "binafsha"],
  ["abcdefghij", "urgu"],
])("avatar of %j is %s", (kalit, rang) => expect(avatarRangi(kalit)).toBe(rang));

test.each([
  ["", [0, 1, 2]],
  ["  KARIM ", [0, 1]],
  ["toʻy", [1]],
  ["TO‘Y", [1]],
  ["oqʻon", []],
  ["ov fargʻ", [0]],
  // As most people type them: without the mark, with a blank too many
  ["toychi", [1]],
  ["karimov  farg", [0]],
  ["null", []],
])("a search for %j finds the options %j", (sorov, topilgan) => {
  const variantlar = [
    { matn: "Botir Karimov", izoh: "Fargʻona" },
    { matn: "Toʻychi Karim", izoh: null },
    { matn: "Zokir" },
  ];
  // `indexOf` compares by identity, so the search must return the very objects it was given.
  expect(variantQidir(variantlar, sorov).map((v) => variantlar.indexOf(v))).toEqual(topilgan);
});
