/*
 * Checks how the net sum of a purchase is divided among cost kinds and how much of it enters a
 * batch. The two builders make a purchase and lines that share the id "a", so the lines belong to
 * it unless a test changes the id.
 */
import { expect, test } from "vitest";
import { partiyaXaridTannarxi, xaridTannarxTuri, xaridTannarxUlushi } from "./xaridTannarxi";

const xarid = (qabulTiyin: number, turi: string | null = null, qaytarilganTiyin = 0) => ({
  id: "a",
  turi,
  qabulTiyin,
  qaytarilganTiyin,
});
const qator = (mahsulotTuri: string | null, summaTiyin: number, qabulMiqdor = "1") => ({
  purchaseId: "a",
  mahsulotTuri,
  miqdor: "1",
  qabulMiqdor,
  summaTiyin,
  qaytganTiyin: 0,
});

// In "by number" the weights are 1, 1 and 1, so 9 splits into threes; the unknown "?" takes its 3
// too, which stays out and leaves 6. In the tie, SARF gets the single tiyin although the JIHOZ
// line is listed first.
test.each([
  ["feed goes by another road", xarid(500, "YEM"), [qator("DORI", 1)], {}, 0],
  ["by value", xarid(10_000), [qator("DORI", 3000), qator("YEM", 7000)], { DORI: 3000 }, 3000],
  ["no lines", xarid(70), [], { BOSHQA: 70 }, 70],
  // nothing received of any line: their sums decide, and then their number
  ["by sums", xarid(100), [qator("DORI", 1, "0"), qator("JIHOZ", 3, "0")], { DORI: 25, JIHOZ: 75 }, 100],
  [
    "by number",
    xarid(9),
    [qator("DORI", 0), qator("SARF_MATERIAL", 0), qator("?", 0)],
    { DORI: 3, SARF: 3 },
    6,
  ],
  [
    "a tie goes to the earlier kind",
    xarid(1),
    [qator("JIHOZ", 5), qator("SARF_MATERIAL", 5)],
    { SARF: 1 },
    1,
  ],
  ["more returned than received", xarid(0, null, 10), [qator("JIHOZ", 5)], { JIHOZ: -10 }, -10],
])("%s", (_, x, qatorlar, bolaklar, kirganTiyin) => {
  const ulush = xaridTannarxUlushi(x, qatorlar);
  expect(Object.fromEntries(ulush.bolaklar.map((b) => [b.tur, b.tiyin]))).toEqual(bolaklar);
  expect(ulush).toMatchObject({ kirganTiyin, kirmaganTiyin: ulush.sofTiyin - kirganTiyin });
});

test("a batch's purchases", () => {
  expect(["SARF_MATERIAL", "YEM", "constructor", null].map(xaridTannarxTuri)).toEqual([
    "SARF",
    null,
    null,
    null,
  ]);
  // Purchase b is of kind YEM, so nothing of it enters, and it is dropped from hujjatlar rather
  // than listed with 0.
  expect(partiyaXaridTannarxi([xarid(5), { ...xarid(7, "YEM"), id: "b" }], [])).toEqual({
    jamiTiyin: 5,
    hujjatlar: [{ id: "a", tiyin: 5, turlar: [{ tur: "BOSHQA", tiyin: 5 }] }],
  });
  // A line is needed to reach this check: without one the sum goes to BOSHQA undivided.
  expect(() => xaridTannarxUlushi(xarid(0.5), [qator("DORI", 1)])).toThrow("Xarid sofi butun tiyin emas: a");
});
