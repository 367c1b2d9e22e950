/*
 * Checks how the cost of live birds is worked out and shown day by day. Tests build their days
 * with `kuni`, overriding just the fields they are about, and compare the results with amounts
 * worked out by hand. Null stands for a figure that isn't known and has to stay apart from zero
 * throughout.
 */
import { expect, test } from "vitest";
import type { TannarxKuni } from "./partiyaPuli";
import {
  bugungiKun,
  hisobPulMatni,
  hodisaTeglari,
  kunOxiriXarajat,
  kunTafsiloti,
  pulKunlari,
  xarajatTafsilotiQatorlari,
} from "./pulKunlari";

/**
 * The base day ends with 100 heads × 2 000 = 200 000 tiyin. Overrides replace whole top-level
 * fields, so a test that changes `hodisa` must give its five counts.
 */
const kuni = (kun: number, ozgarish: Partial<TannarxKuni> = {}): TannarxKuni => ({
  sana: "2024-03-05",
  kun,
  tirik: 100,
  tannarxTiyin: 2_000,
  taxminiy: false,
  kunXarajatTiyin: 500,
  hodisa: { keldi: 0, nobud: 0, soyildi: 0, sotildi: 0, kochdi: 0 },
  chiqdiTiyin: 0,
  yoqotishTiyin: 0,
  kirimTiyin: 0,
  kochirmaTiyin: 0,
  xarajatTafsiloti: { joja: 0, tashish: 0, yem: 0, xizmat: 0, xarid: 0, umumiy: 0 },
  ...ozgarish,
});

test("a day stands on the nearest earlier one, whatever the order and the gaps", () => {
  // For day 7 the nearest earlier day is 3, though it is listed last: 50 × 2 000 = 100 000. Day 0
  // has none before it, so it starts from 0 and takes 90 000 + 500.
  const kunlar = [kuni(7), kuni(0, { kirimTiyin: 90_000 }), kuni(3, { tirik: 50 })];
  expect(kunTafsiloti(kunlar, 7)).toMatchObject({ kechagachaTiyin: 100_000, bugungiTiyin: 500 });
  expect(kunTafsiloti(kunlar, 0)).toMatchObject({ kechagachaTiyin: 0, bugungiTiyin: 90_500 });
  expect(kunTafsiloti(kunlar, 5)).toBeNull();
});

test("the last day of a closed batch isn't today", () => {
  const kunlar = [kuni(36, { sana: "2024-04-10" }), kuni(35, { sana: "2024-04-09" })];
  expect(["2024-04-10", "2024-04-11"].map((bugun) => bugungiKun(kunlar, bugun))).toEqual([36, null]);
});

// With no live birds the per-head cost isn't read: the end is 0 if both the day's expense and the
// amount that left are known, else null.
test.each<[Partial<TannarxKuni>, number | null]>([
  [{ tannarxTiyin: null }, null],
  [{ tirik: 0, tannarxTiyin: null }, 0],
  [{ tirik: 0, tannarxTiyin: 5, chiqdiTiyin: null }, null],
  [{ tirik: 0, kunXarajatTiyin: null }, null],
])("what stands at the end of a day of %j: %j", (q, jami) => expect(kunOxiriXarajat(kuni(0, q))).toBe(jami));

test("cost times heads is a whole amount again", () => {
  // The division leaves a fraction, so the product may miss the whole tiyin slightly; rounding
  // comes before the text.
  const q = kuni(0, { tirik: 4903, tannarxTiyin: 1_086_963_991_000 / 4903 });
  expect(hisobPulMatni(kunOxiriXarajat(q))).toBe("10\u00a0869\u00a0639\u00a0910 so'm");
});

test("without the chick price no day shows a cost that leans on it", () => {
  const kunlar = [kuni(0, { chiqdiTiyin: null }), kuni(1, { tannarxTiyin: null, chiqdiTiyin: 9 })];
  const yashirin = { tannarxTiyin: null, chiqdiTiyin: null };
  expect(pulKunlari({ jojaNarxKiritilmagan: true, kunlar })).toMatchObject([yashirin, yashirin]);
  // `toBe` demands the very same array when nothing has to be hidden.
  expect(pulKunlari({ kunlar })).toBe(kunlar);
  expect([pulKunlari(null), pulKunlari({})]).toEqual([null, null]);
});

test("events and expenses of a day: none of zero, the unknown ones stay", () => {
  const q = kuni(0, {
    hodisa: { keldi: 10_000, nobud: 50, soyildi: 7, sotildi: 0, kochdi: 0 },
    xarajatTafsiloti: { joja: 0, tashish: 3, yem: null, xizmat: 0, xarid: 0, umumiy: 0 },
  });
  // The order is that of the fixed list of verbs, not of the counts or of the object's keys.
  expect(hodisaTeglari(q.hodisa).map((t) => `${t.son} ${t.fel}`)).toEqual([
    "10000 keldi",
    "7 so'yildi",
    "50 nobud",
  ]);
  expect(xarajatTafsilotiQatorlari(q)).toMatchObject([{ nom: "Tashish" }, { nom: "Yem", tiyin: null }]);
});
