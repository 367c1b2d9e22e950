/*
 * Checks the figures drawn from a batch's daily records: period totals against the norm,
 * first-week deaths, days without growth, feed conversion and reasons of death. Days come from one
 * small builder and each case overrides only the fields it needs. Two rules recur: today is
 * unfinished and stays out of the counts, and an unknown value makes a sum unknown instead of
 * passing for zero.
 */
import { expect, test } from "vitest";
import { analitikaKunlari } from "@/testing/analitika";
import {
  birinchiHaftaNobudi,
  boshgaYigmasi,
  davrStatistikasi,
  eiChegarasiBp,
  fcrMing,
  meyorningFoizi,
  nobudSabablari,
  nobudYigmasi,
  ortachaVaznG,
  osmaganKunlar,
  partiyaFcri,
} from "./davrStatistikasi";
import { kunQosh } from "./sana";
import type { AnalitikaKuni } from "./turlar";

/**
 * With 10 000 live heads one death is exactly one basis point, so `bp` can be read straight off
 * the death count.
 */
const kun = (yosh: number, ustiga: Partial<AnalitikaKuni> = {}): AnalitikaKuni =>
  analitikaKunlari(kunQosh("2024-05-01", yosh), yosh, [{ tirikBosh: 10_000, ...ustiga }])[0]!;

test("a period counts finished days and compares with the norm only where both are known", () => {
  // The days are out of order on purpose, and today's 99 must not reach the total. Days 2 and 4
  // have no entry and make up `kiritilmagan`.
  const kunlar = [
    kun(5, { jami: 99, bugunmi: true }),
    kun(3, { jami: 25.6, boshga: 26, meyor: 27 }),
    kun(1, { jami: 12.4, boshga: 12, meyor: 13 }),
    kun(2),
    kun(4),
  ];
  expect(davrStatistikasi(kunlar)).toEqual({
    dan: "2024-05-02",
    gacha: "2024-05-05",
    kunSoni: 4,
    kiritilmagan: 2,
    jami: 38,
    boshga: 38,
    meyor: 40,
    meyorFoizi: 95,
    bp: 38,
  });
  // Day 3 loses its norm, which makes the whole norm sum unknown. Day 2 gains a total but no value
  // per head, so `boshga` stays at 38.
  kunlar[1] = kun(3, { jami: 25.6, boshga: 26 });
  kunlar[3] = kun(2, { jami: 1 });
  expect(davrStatistikasi(kunlar)).toMatchObject({ boshga: 38, meyor: null, meyorFoizi: null });
  expect(davrStatistikasi([kunlar[0]!])).toBeNull();
});

test("deaths of the first week count from the day the batch began", () => {
  const kunlar = Array.from({ length: 10 }, (_, yosh) => kun(yosh, { jami: yosh < 3 ? 10 : 0 }));
  // Ages 0 to 7 are eight days, both ends counted.
  expect(birinchiHaftaNobudi(kunlar)).toEqual({ bosh: 30, bp: 30, kunSoni: 8 });
  expect(birinchiHaftaNobudi(kunlar.slice(1))).toBeNull();
  expect(nobudYigmasi(kunlar)).toMatchObject({ bosh: 30, kunSoni: 10 });
  // One finished day without a count voids the sum, since a partial figure would look like fewer
  // deaths.
  expect(nobudYigmasi([...kunlar, kun(10)])).toBeNull();
});

test("days without growth are counted back from yesterday", () => {
  // Read from the end, -2, 0 and -1 show no growth and 3 stops the count, hence 3 days.
  const kunlar = [3, -1, 0, -2].map((farq, i) => kun(i, { jami: 10, farq }));
  const bugun = kun(4, { jami: 50, farq: 40, bugunmi: true });
  expect(osmaganKunlar([...kunlar, bugun])).toBe(3);
  // The same day not marked as today is a finished one, so its growth of 40 ends the count at
  // once.
  expect(osmaganKunlar([...kunlar, kun(4, { jami: 50, farq: 40 })])).toBe(0);
});

test("feed conversion at a weighing", () => {
  const meyorlar = { fcr: () => 1500, vazn: () => 2100 };
  const kunlar = [kun(1, { boshga: 1000, meyor: 900 }), kun(2, { boshga: 1998 })];
  // 40 kg over 20 heads is 2000 g, and 2998 g of feed × 1000 / 2000 gives 1499.
  expect(partiyaFcri(kunlar, { jamiVaznKg: "40", bosh: 20 }, meyorlar)).toEqual({
    kun: 2,
    vaznG: 2000,
    yigmaG: 2998,
    fcr: 1499,
    toliqEmas: 0,
    meyorFcr: 1500,
    meyorVaznG: 2100,
  });
  expect(partiyaFcri([...kunlar, kun(3)], { jamiVaznKg: 40, bosh: 20 }, meyorlar)).toMatchObject({
    yigmaG: null,
    fcr: null,
    toliqEmas: 1,
  });
  // A zero weight can't be divided by, so there is no result at all, unlike the case above where
  // only the feed is unknown.
  expect(partiyaFcri(kunlar, { jamiVaznKg: 0, bosh: 20 }, meyorlar)).toBeNull();
  expect(boshgaYigmasi(kunlar)).toEqual({ yigma: 2998, meyorYigma: null, kunSoni: 2 });
});

test.each([
  [meyorningFoizi(12.5, 13), 96],
  [meyorningFoizi(-1, 13), null],
  [eiChegarasiBp(35), 310],
  [eiChegarasiBp(-1), null],
  [ortachaVaznG("25,6", 20), 1280],
  [ortachaVaznG(0.001, 3), 0],
  [ortachaVaznG(1, 2.5), null],
  [fcrMing(10, 0), null],
])("measure %#", (natija, kutilgan) => expect(natija).toBe(kutilgan));

test("reasons of death", () => {
  // The blank and the null reason merge into one group of 2 + 1 = 3. It ties with "KASALLIK", and
  // the order of the codes settles the tie.
  const sabablar = nobudSabablari([
    { bosh: 2, sabab: " " },
    { bosh: 3, sabab: "KASALLIK" },
    { bosh: 1, sabab: null },
    { bosh: 5, sabab: "ZAIF" },
    { bosh: 0, sabab: "JAROHAT" },
    { bosh: 1, sabab: "constructor" },
  ]);
  expect(sabablar.map((s) => `${s.nom} ${s.bosh}`)).toEqual([
    "Zaif / rivojlanmagan 5",
    "Kasallik 3",
    "Ko'rsatilmagan 3",
    "constructor 1",
  ]);
});
