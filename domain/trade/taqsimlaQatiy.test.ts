/*
 * The tests fix how a total is split over weights: worked examples, the refusals by code, and a
 * property over random large weights.
 */
import fc from "fast-check";
import { expect, test } from "vitest";
import { taqsimlaQatiy } from "./taqsimlaQatiy";

// For 7 over 2, 1, 0 the rounded-down parts are 4, 2, 0 with remainders 2, 1, 0, so the one unit
// left goes to the first.
test.each([
  [100n, [1n, 1n, 1n], [34n, 33n, 33n]],
  [7n, [2n, 1n, 0n], [5n, 2n, 0n]],
  [3_500_000n, [660_000n, 330_000n], [2_333_333n, 1_166_667n]],
  [0n, [], []],
])("%s over %s", (jami, ogirliklar, kutilgan) => expect(taqsimlaQatiy(jami, ogirliklar)).toEqual(kutilgan));

test.each([
  [5n, [], "OGIRLIK_NOL"],
  [0n, [0n, 0n], "OGIRLIK_NOL"],
  [-1n, [1n], "JAMI_MANFIY"],
  [1n, [2n, -1n], "OGIRLIK_MANFIY"],
])("%s over %s is refused", (jami, ogirliklar, kod) => {
  expect(() => taqsimlaQatiy(jami, ogirliklar)).toThrow(
    expect.objectContaining({ kod, name: "YemZavodXato" }),
  );
});

test("no part strays a whole unit from its exact share", () => {
  const ogirlik = fc.bigInt({ min: 0n, max: 10n ** 20n });
  fc.assert(
    fc.property(ogirlik, fc.array(ogirlik, { minLength: 1 }), (jami, ogirliklar) => {
      const yigindi = ogirliklar.reduce((s, w) => s + w, 0n);
      // Weights that sum to zero are refused by the function, so such samples are skipped.
      fc.pre(yigindi > 0n);
      const ulushlar = taqsimlaQatiy(jami, ogirliklar);
      expect(ulushlar.reduce((s, u) => s + u, 0n)).toBe(jami);
      ulushlar.forEach((u, i) => {
        // Both sides are multiplied by the weight sum, which keeps the comparison in whole bigints
        // without a rounding division.
        const farq = u * yigindi - jami * ogirliklar[i]!;
        expect(farq < yigindi && -farq < yigindi).toBe(true);
      });
    }),
  );
});
