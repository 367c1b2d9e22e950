import { expect, test } from "vitest";
import { summaOlchami } from "./summaOlchami";

const FORMA = { fontSize: 44, lineHeight: 52 };

test.each([
  ["12345678", 296, 44, 52],
  ["123456789", 296, 35, 42],
  // billions in the narrow field of a form, where the type of their length would be cut off
  ["1234567890", 205, 30, 42],
  ["123456789012,55", 205, 22, 34],
  ["123456789012,55", null, 29, 34],
])("%s in %s", (xom, eni, fontSize, lineHeight) => {
  expect(summaOlchami(xom, FORMA, eni, 0.58)).toEqual({ fontSize, lineHeight });
});
