/*
 * Checks the net, the money received, the open debt and the validity flag on one sale and
 * variations of it.
 */
import { expect, test } from "vitest";
import { xojalikDavrSavdosi } from "./savdo";

test("returns above sales leave the net unknown, but not the money received", () => {
  const sotuv = {
    jamiTiyin: 1000000,
    qaytarilganTiyin: 200000,
    tolanganTiyin: 500000,
    qaytganPulTiyin: 50000,
  };
  // Net is 1000000 - 200000 = 800000, received is 500000 - 50000 = 450000, and the debt is the
  // 350000 between them.
  expect(xojalikDavrSavdosi([sotuv])).toEqual({
    sofSotuvTiyin: 800000,
    tushganTiyin: 450000,
    qarzTiyin: 350000,
    yaroqli: true,
  });
  // a total that is no whole tiyin is a bad record, not a sum out of range
  expect(xojalikDavrSavdosi([{ ...sotuv, jamiTiyin: 0.5 }]).sofSotuvTiyin).toBeNull();
  // This sale alone just fits the limit, which is inclusive; the second one takes the running sum
  // over it.
  const chegarada = { ...sotuv, jamiTiyin: Number.MAX_SAFE_INTEGER };
  expect(() => xojalikDavrSavdosi([chegarada, sotuv])).toThrow("yig'indi xavfsiz chegaradan oshdi");
  expect(xojalikDavrSavdosi([{ ...sotuv, qaytarilganTiyin: 1200000 }])).toEqual({
    sofSotuvTiyin: null,
    tushganTiyin: 450000,
    qarzTiyin: 0,
    yaroqli: false,
  });
});
