import { createElement, type ReactNode } from "react";
import { expect, test } from "vitest";
import { engKichikOlcham } from "./engKichikOlcham";

/** What Android makes of the parts of a text that fits as it is. */
function android(qismlar: number[], engKichik: number): number[] {
  const oxiri = Math.max(...qismlar);
  let [boshi, oldingi, natija] = [engKichik, oxiri, qismlar];
  for (;;) {
    const hozir = Math.floor((boshi + oxiri + 1) / 2);
    natija = natija.map((x) => Math.max(Math.floor((x * hozir) / oldingi), engKichik));
    if (boshi === oxiri) return natija;
    boshi = oldingi = hozir;
  }
}

const matn = (fontSize: number | undefined, ...ichi: ReactNode[]) =>
  createElement("span", { style: [{ fontSize: 99 }, fontSize && { fontSize }, null] } as object, ...ichi);

test.each([
  ["a unit", ["39,3", matn(17, " mln so'm")], [38, 17], 0.5],
  ["a unit in a fragment", [false, createElement("i", null, matn(14, " kg"), "!")], [34, 14], 0.75],
  ["a larger figure", ["Jami ", matn(30, "8 496")], [16, 30], 0.75],
])("%s inside a text that fits keeps its size", (_nom, ichi, olchamlar, ulush) => {
  const zichlik = 100; // Fine enough that rounding to whole pixels doesn't count
  const chegara = Math.ceil(engKichikOlcham(ichi, olchamlar[0]!, ulush) * zichlik);
  const chiqdi = android(
    olchamlar.map((x) => x * zichlik),
    chegara,
  );
  olchamlar.forEach((x, i) => {
    expect(chiqdi[i]! / zichlik).toBeCloseTo(x, 0);
  });
});

test("texts of one size shrink by the share that was asked for", () =>
  expect(engKichikOlcham(["Partiya: ", createElement("b", null, "B-024")], 16, 0.75)).toBe(12));
