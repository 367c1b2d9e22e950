/*
 * Checks which stock movements count as received by a pool or as a period's inflow and feeding,
 * and how reversals lower those sums.
 */
import { expect, test } from "vitest";
import type { OmborHarakati } from "@/domain/core/turlar";
import { davrKirimSarf, kirimHajmi } from "./omborHujjati";

const h = (
  turi: OmborHarakati["turi"],
  hujjatTuri: string | null,
  miqdor: number,
  qiymatTiyin?: number,
): OmborHarakati => ({ turi, hujjatTuri, miqdor, ...(qiymatTiyin !== undefined && { qiymatTiyin }) });

test("a pool receives what comes from outside or is made", () => {
  const harakatlar = [
    h("KIRIM", "PURCHASE", 1000, 3_000_000),
    h("KIRIM", "YEM_ISHLAB", 500, 1_200_000),
    h("KIRIM", "ICHKI_OTKAZMA", 9, 9),
    h("KIRIM", "ROOM_RETURN", 9, 9),
    h("QAYTARISH", null, 9, 9),
    h("CHIQIM", "PURCHASE_BEKOR", 9, 9),
  ];
  // Only the first two movements count; the nines would show up in the sums if another slipped in.
  expect(kirimHajmi(harakatlar)).toEqual({ gramm: 1_500_000, qiymatTiyin: 4_200_000n, soni: 2 });
  // The reversal subtracts weight and value yet raises `soni`, which counts movements.
  const storno = h("CHIQIM", "YEM_ISHLAB_STORNO", 500, 1_200_000);
  expect(kirimHajmi([...harakatlar, storno])).toEqual({ gramm: 1_000_000, qiymatTiyin: 3_000_000n, soni: 3 });
  expect(kirimHajmi([h("KIRIM", null, 1), ...harakatlar])).toEqual({
    gramm: 1_501_000,
    qiymatTiyin: null,
    soni: 3,
  });
});

// 1000 - 200 and 300 - 50, in thousandths; the sevens touch neither sum.
test("a period's inflow and feeding, less what was voided", () => {
  expect(
    davrKirimSarf([
      h("KIRIM", "PURCHASE", 1000),
      h("CHIQIM", "PURCHASE_BEKOR", 200),
      h("CHIQIM", "FEED_USE", 300),
      h("KIRIM", "FEED_USE_BEKOR", 50),
      h("CHIQIM", "TRANSFER", 7),
      h("KIRIM", null, 7),
    ]),
  ).toEqual({ kirimMing: 800_000, sarfMing: 250_000 });
});
