/*
 * Compares a farm's summary line and the list's path with exact texts, covering hidden counts,
 * farms without batches and a search text that holds an ampersand.
 */
import { expect, test } from "vitest";
import { fermaIzohi, fermalarYoli } from "./fermalar";

// In the fourth row the open count is missing, so the active one stands in for it.
test.each([
  ["BROYLER", 4, 2, 3, "Broyler · 4 xona · 2 faol · 3 ochiq"],
  ["TUXUMCHI", 3, null, null, "Tuxumchi · 3 xona · partiya —"],
  [null, null, null, null, "sonlar — ruxsat yo'q"],
  [null, null, 1, null, "xona — · 1 faol"],
  ["INKUBATOR", 2, 0, 0, "Inkubator · 2 xona · bo'sh"],
  ["ONA_PODA", 1, 0, 2, "Ona poda · 1 xona · 0 faol · 2 ochiq"],
])("%s, %s, %s, %s → %s", (yonalish, xonaSoni, faolPartiya, ochiqPartiya, izoh) =>
  expect(fermaIzohi({ id: "f", nom: "F", joriy: false, yonalish, xonaSoni, faolPartiya, ochiqPartiya })).toBe(
    izoh,
  ),
);

test("what is searched for stays one value", () => {
  expect(fermalarYoli("  ")).toBe("/xojaliklar?limit=50");
  expect(fermalarYoli(" Oq & tepa ")).toBe("/xojaliklar?q=Oq%20%26%20tepa&limit=50");
});
