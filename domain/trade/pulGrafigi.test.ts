/*
 * Checks the geometry and the number texts of the money cards with values that can be worked out
 * by hand.
 */
import { expect, test } from "vitest";
import {
  aniqSonMatn,
  boshKgQismlari,
  halqaYoyi,
  heroSotuvUlushi,
  ishoraliMln,
  jojaSegmentlari,
  pulUlushi,
  qarzEgalariIzohi,
  sparklineYol,
  tonnaMatn,
} from "./pulGrafigi";

// With width 130, height 60 and margin 5, x runs from 5 to 125 and y from 5 for the highest value
// to 55 for the lowest. In the first row 20 lies halfway, at y 30, while the lone 30 after the gap
// gets a dot but no path.
test.each<[(number | null)[], boolean, string[], string | null, object | null]>([
  [[10, 20, null, 30], false, ["M5,55 L45,30"], null, { x: 125, y: 5 }],
  [[10, 20, 30], true, ["M5,55 L65,30"], "M65,30 L125,5", { x: 65, y: 30 }],
  [[7, 7, 7], false, ["M5,30 L65,30 L125,30"], null, { x: 125, y: 30 }],
  [[1, null, 2], true, [], null, { x: 125, y: 5 }],
  [[null, 4, null], false, [], null, null],
])("cost line of %j, the last one an estimate: %j", (qiymatlar, taxminiy, bolaklar, shtrix, nuqta) =>
  expect(sparklineYol(qiymatlar, 130, 60, 5, taxminiy)).toEqual({ bolaklar, shtrix, nuqta }),
);

test("shares: of nothing there is none, and no bar runs over", () => {
  expect([pulUlushi(5, 0), pulUlushi(15, 10), pulUlushi(-3, 10)]).toEqual([null, 1, 0]);
  expect([heroSotuvUlushi(9, null), heroSotuvUlushi(0, 0), heroSotuvUlushi(-5, 10)]).toEqual([null, null, 0]);
  // The share 1.7 is cut to 1, so the arc equals the whole ring.
  const { aylana, yoy } = halqaYoyi(1.7, 38);
  expect([yoy, halqaYoyi(null, 38).yoy]).toEqual([aylana, 0]);
});

test("the legend names every fate, the strip only those that befell a bird", () => {
  const joja = { tirik: 10_000, chiqdi: 0, soyildi: 0, sotildi: 0, nobud: 0, kochdi: 0 };
  const { afsona, chiziq } = jojaSegmentlari(joja);
  expect(afsona.map(({ nom }) => nom)).toEqual(["Tirik", "So'yildi", "Nobud"]);
  expect(chiziq).toEqual([{ kalit: "tirik", nom: "Tirik", son: 10_000, ulush: 1 }]);
  // With birds sold and none slaughtered, the segment for those that left is called "Sotildi".
  expect(jojaSegmentlari({ ...joja, chiqdi: 5, sotildi: 5, kochdi: 1 }).afsona.map(({ nom }) => nom)).toEqual(
    ["Tirik", "Sotildi", "Nobud", "Ko'chdi"],
  );
});

test("numbers with the decimals that they need, unknown ones as a dash", () => {
  // The arrow keeps `map` from passing its index as the limit of decimals.
  expect([10_875, 2.5, 1 / 3, null].map((x) => aniqSonMatn(x))).toEqual(["10\u00a0875", "2,5", "0,333", "—"]);
  expect([32_800, 0.5, 0, null].map(tonnaMatn)).toEqual(["32,8", "0,0005", "0", "—"]);
  expect([0.85, 3.644, null].map(boshKgQismlari)).toEqual([
    { son: "850", birlik: "g" },
    { son: "3,64", birlik: "kg" },
    { son: "—", birlik: "" },
  ]);
  // The sign comes from the exact amount, so 40 000 tiyin keeps its plus although it rounds to
  // 0,0.
  expect([40_000, -250_000_000, 0, null].map(ishoraliMln)).toEqual(["+0,0", "−2,5", "0,0", "—"]);
  expect([
    qarzEgalariIzohi(3, "mijoz", 9),
    qarzEgalariIzohi(0, "mijoz", 0),
    qarzEgalariIzohi(null, "x", 9),
  ]).toEqual(["3 mijoz", "qarz yo'q", "kontragentsiz"]);
});
