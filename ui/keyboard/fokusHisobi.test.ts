import { expect, test } from "vitest";
import { keyingiMaydonChet, klaviaturaKesishmasi, korinishSiljishi } from "./fokusHisobi";

test.each([
  [800, 600, 200],
  [590, 600, 0],
  [700.4, 600, 100],
  [800, null, 0],
])("a container that ends at %s over a keyboard at %s gets %s", (past, tepa, kutilgan) =>
  expect(klaviaturaKesishmasi(past, tepa)).toBe(kutilgan),
);

test.each([
  ["up by what the keyboard and the next fields need", [400, 448], 500, 68],
  ["down to a field above the frame", [50, 98], null, -62],
  ["not at all without room", [400, 448], 120, 0],
  ["never so far that the field itself leaves at the top", [150, 470], 500, 38],
  ["not at all when everything is in sight", [200, 248], 500, 0],
])("scrolls %s", (_nom, [tepa = 0, past = 0], klaviatura, kutilgan) => {
  const keyingi = keyingiMaydonChet(past - tepa, 12);
  expect(korinishSiljishi({ tepa, past }, { tepa: 100, past: 800 }, klaviatura, 12, keyingi)).toBe(kutilgan);
});
