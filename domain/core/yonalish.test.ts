/*
 * Checks which directions a farm's flags yield, which one a section opens with, and when a choice
 * is needed.
 */
import { expect, test } from "vitest";
import { bolimYonalishi, xojalikYonalishlari, yonalishTanloviKerakmi } from "./yonalish";

test("a farm's directions and the one that a section opens with", () => {
  // Truthy values such as 1 and "true" don't count, and the result follows the key list's order.
  expect(xojalikYonalishlari({ onaPoda: true, broyler: true, inkubator: 1, tuxumchilik: "true" })).toEqual([
    "BROYLER",
    "ONA_PODA",
  ]);
  const ikkita = ["BROYLER", "TUXUMCHI"];
  expect(["INKUBATOR", "TUXUMCHI", null].map((x) => bolimYonalishi(ikkita, x))).toEqual([
    "BROYLER",
    "TUXUMCHI",
    "BROYLER",
  ]);
  expect([bolimYonalishi([], "BROYLER"), bolimYonalishi(undefined)]).toEqual([null, null]);
  expect([undefined, [], ikkita, ["BROYLER"]].map(yonalishTanloviKerakmi)).toEqual([true, true, true, false]);
});
