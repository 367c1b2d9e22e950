/*
 * Pins down the geometry and text helpers that the charts are drawn with: paths, axis scales,
 * label placement, touch handling and marks. They are called directly with small numbers, so
 * nothing is rendered and each expected value can be worked out by hand. Much of it concerns the
 * edges, such as empty lists, single points and zero widths, and which label gives way when two
 * compete for room.
 */
import { expect, test } from "vitest";
import { chipYozuvi } from "./belgilar";
import { belgiSonJoyi, sonMatnEni } from "./matnEni";
import {
  chiroyliYuqori,
  chiziqShkalasi,
  korinadiganKunlar,
  oxirgiYopilgan,
  xYorliqIndekslari,
  xYorliqTanlovBilan,
} from "./oq";
import { kesmaQutigaTegadi } from "./quti";
import { engYaqinIndeks, gorizontalSurishmi, qadamIndeks, sahifaIndeksi } from "./tanlov";
import { monotonYol, pogonaYol, svgId, uzluksizBolaklar, yumshoqUstunYoli } from "./yollar";
import {
  chiziqSonJoylari,
  pillJoylari,
  type UstunYorligi,
  ustunSonJoylari,
  ustunSonY,
  yoziladiganIndekslar,
} from "./yorliqlar";

test("paths", () => {
  // A line needs two points; with fewer the path is an empty string.
  expect([monotonYol([]), monotonYol([[1, 2]]), pogonaYol([[1, 2]])]).toEqual(["", "", ""]);
  // Between two points the control points lie at a third and two thirds of the way, which makes
  // the curve a straight line.
  const chiziq = monotonYol([
    [0, 0],
    [3, 6],
  ]);
  expect(chiziq).toBe("M0,0 C1,2 2,4 3,6");
  // flat at the peak: both control points beside it are at its height
  const choqqi = monotonYol([
    [0, 10],
    [3, 1],
    [6, 10],
  ]);
  expect(choqqi).toBe("M0,10 C1,7 2,1 3,1 C4,1 5,7 6,10");
  const pogona = pogonaYol([
    [0, 1],
    [5, 2],
    [9, 3],
  ]);
  // A step holds its value up to the next day's x and only then jumps, so H comes before V.
  expect(pogona).toBe("M0,1 H5 V2 H9 V3");
  // The pieces hold indices, not values. Null splits them, zero doesn't, and a lone day is a piece
  // of its own.
  expect(uzluksizBolaklar([null, 0, 5, null, null, 2])).toEqual([[1, 2], [5]]);
  expect(svgId(":r1:«a»", "bg")).toBe("bgr1a");
});

test("a bar's corners shrink with it, until there is no bar", () => {
  // The bar is only 4 high, from 96 to 100, so both radii, 7 and 3, are cut to half of that.
  expect(yumshoqUstunYoli(10, 100, 8, 96, 7, 3)).toBe(
    "M10,98 V98 Q10,96 12,96 H16 Q18,96 18,98 V98 Q18,100 16,100 H12 Q10,100 10,98 Z",
  );
  expect([yumshoqUstunYoli(0, 1, 8, 0.5, 7, 3), yumshoqUstunYoli(0, 9, 0, 1, 7, 3)]).toEqual(["", ""]);
});

// Zero and NaN both give 1, so an axis never ends at nothing. 1.21 is just past the step 1.2 and
// goes on to 1.6, while 100 stays on its own step.
test.each([
  [0, 1],
  [Number.NaN, 1],
  [7, 8],
  [1.21, 1.6],
  [100, 100],
  [2500, 3000],
  [0.3, 0.3],
  [999_999_999.999, 1_000_000_000],
])("an axis for %d ends at %d", (max, yuqori) => expect(chiroyliYuqori(max)).toBeCloseTo(yuqori, 9));

test("a line's axis starts at zero unless it may leave it", () => {
  const shkala = (qiymatlar: number[], ozod: boolean) => {
    const { past, yuqori } = chiziqShkalasi(qiymatlar, ozod);
    return [past, yuqori];
  };
  // The top comes from 30 × 1.05 = 31.5, rounded to 40, which makes a step of 8. The bottom is 20
  // less a tenth, 18, taken down to a multiple of the step: 16. Without values there is nothing to
  // leave zero for.
  expect([shkala([20, 30], true), shkala([20, 30], false), shkala([], true)]).toEqual([
    [16, 40],
    [0, 40],
    [0, 1],
  ]);
  // The top is 12 and the step 2.4; −5.5 goes down to −3 steps, or −7.2.
  expect(shkala([-5, 10], true)).toEqual([expect.closeTo(-7.2), 12]);
});

test("labels under the axis", () => {
  const indekslar = (n: number, qadam: number) => [...xYorliqIndekslari(n, qadam, 30)];
  // Labels 30 wide on days 10 apart allow every third day. With nine days, day 6 is skipped
  // because it is closer than that to the last, which is always labelled.
  expect([indekslar(9, 10), indekslar(10, 10), indekslar(5, 0), indekslar(1, 200), indekslar(0, 1)]).toEqual([
    [0, 3, 8],
    [0, 3, 6, 9],
    [4],
    [0],
    [],
  ]);
  // Day 4 needs 34 units around it: days 3 and 6 are 10 and 20 away and go, while 0 and 9 are 40
  // and 50 away and stay.
  expect([...xYorliqTanlovBilan(new Set([0, 3, 6, 9]), 4, 10, 10, 34)].sort()).toEqual([0, 4, 9]);
});

test("the values over the bars: who gives way", () => {
  const yorliq = (x: number, h: Partial<UstunYorligi>): UstunYorligi => {
    return { x, y: 50, belgi: "", son: "120", shrift: 10, tanlangan: false, holat: null, ...h };
  };
  const qizil = { belgi: "!!", holat: "qizil" } as const;
  const toliq = { y: 50, toliq: true };
  expect(ustunSonJoylari([yorliq(0, {}), null, yorliq(40, { son: "1200000" })], 20)).toEqual([
    toliq,
    null,
    null,
  ]);
  // the right one of two red neighbours moves up, or keeps its mark alone where the chart ends above it
  expect(ustunSonJoylari([yorliq(0, qizil), yorliq(20, qizil)], 20)).toEqual([toliq, { y: 38, toliq: true }]);
  // Moving up by 12 from here would put the label at 0, so only the mark remains, at its old
  // height.
  const tepada = { ...qizil, y: 12 };
  expect(ustunSonJoylari([yorliq(0, tepada), yorliq(20, tepada)], 20)[1]).toEqual({ y: 12, toliq: false });
  // a plain day never covers the chosen one, whatever their order
  expect(ustunSonJoylari([yorliq(0, {}), yorliq(5, { tanlangan: true })], 20)).toEqual([null, toliq]);
  const son = { tepa: 6, oyna: 12, past: 2, kotarish: 7 };
  // A label normally stands 6 above its bar, at 94. A norm line at 90 would run through it, so it
  // moves to 7 above that line, at 83; lines at 101, 102 and 60 miss it.
  expect([null, 90, 101, 102, 60].map((meyorY) => ustunSonY(100, meyorY, son))).toEqual([94, 83, 94, 94, 94]);
});

test("a line's values stand above their point, else below, else nowhere", () => {
  const nuqta = { i: 3, x: 50, y: 60, holat: null, matn: "12" };
  const joy = (
    h: Partial<typeof nuqta>,
    ...qolgani: [Parameters<typeof chiziqSonJoylari>[1]?, typeof kesma?]
  ) => chiziqSonJoylari([{ ...nuqta, ...h }], qolgani[0] ?? [], 9.5, 2, qolgani[1]).get(3);
  const kesma = [[0, 50, 100, 50]] as const;
  const pastda = { x0: 40, x1: 60, y0: 66, y1: 70 };
  // Above means 17 up, from 60 to 43, and below means 5 down. At y = 16 there is no room above,
  // and the segment at 50 blocks that place too. With the box below as well, the point gets no
  // entry.
  expect([joy({}), joy({ y: 16 }), joy({}, [], kesma), joy({}, [pastda], kesma)]).toEqual([
    43,
    21,
    65,
    undefined,
  ]);
  // The diagonal enters neither box, but a near miss counts: at x = 6 it passes 2 from the edge at
  // y = 4, while at x = 7 it is 3 away.
  expect(kesmaQutigaTegadi([0, 0, 10, 10], { x0: 6, x1: 9, y0: 0, y1: 4 })).toBe(true);
  expect(kesmaQutigaTegadi([0, 0, 10, 10], { x0: 7, x1: 9, y0: 0, y1: 4 })).toBe(false);
});

test.each([
  [80, 90, { haqiqiy: 70, meyor: 100 }],
  [90, 80, { haqiqiy: 100, meyor: 70 }],
  [10, 12, { haqiqiy: 24, meyor: 54 }],
  [140, 139, { haqiqiy: 151, meyor: 121 }],
  [500, null, { haqiqiy: 136, meyor: null }],
])("pills of points at %d and %d", (haqiqiy, meyor, joylar) => {
  // Two pills end up 30 apart around the middle of their points, in the points' own order: 80 and
  // 90 give 70 and 100. A lone one is held inside the limits, 500 becoming 136.
  expect(pillJoylari(haqiqiy, meyor, { yuqori: 24, past: 136 })).toEqual(joylar);
});

test("a long period shows its worst and its last closed day", () => {
  const kun = (qiymat: number | null, holat: "qizil" | null = null, bugunmi = false) => {
    return { qiymat, meyor: 100, holat, bugunmi };
  };
  const kunlar = [
    kun(120, "qizil"),
    kun(80, "qizil"),
    kun(300),
    kun(null),
    kun(100),
    kun(100),
    kun(100),
    kun(100),
    kun(5, null, true),
  ];
  // Day 0 wins the tie with day 1, both being 20 off the norm, and 300 doesn't count because it
  // isn't red. Day 7 is the last closed day.
  expect([...yoziladiganIndekslar(kunlar, 8)]).toEqual([0, 7]);
  // The second argument is the chosen day, which is left out of the result. Eight days are few
  // enough for all the other values to be written.
  expect([...yoziladiganIndekslar(kunlar, 7)]).toEqual([0]);
  expect([...yoziladiganIndekslar(kunlar.slice(0, 8), 1)]).toEqual([0, 2, 4, 5, 6, 7]);
});

test("touches", () => {
  // Four days over 30 units are 10 apart; a touch halfway goes to the later day, and one outside
  // the plot to the nearest end.
  expect([5, 15, 99, -9].map((x) => engYaqinIndeks(x, 0, 30, 4))).toEqual([1, 2, 3, 0]);
  expect([engYaqinIndeks(50, 0, 0, 4), engYaqinIndeks(50, 0, 30, 1), qadamIndeks(0, 1, 0)]).toEqual([
    0, 0, 0,
  ]);
  // A horizontal swipe needs more than 6 units and must exceed the vertical movement, so an exact
  // diagonal is not one.
  expect([gorizontalSurishmi(6, 0), gorizontalSurishmi(-7, 6.9), gorizontalSurishmi(7, 7)]).toEqual([
    false,
    true,
    false,
  ]);
  expect([sahifaIndeksi(540, 360, 3), sahifaIndeksi(5, 0, 3), sahifaIndeksi(9999, 360, 3)]).toEqual([
    2, 0, 2,
  ]);
  const kunlar = [false, false, true].map((bugunmi) => ({ bugunmi }));
  // With today alone, today is used. An empty list gives −1, which is no valid index.
  expect([kunlar, kunlar.slice(2), []].map(oxirgiYopilgan)).toEqual([1, 0, -1]);
  expect([kunlar, kunlar.slice(2), []].map(korinadiganKunlar)).toEqual([[0, 1], [0], []]);
});

test("texts of marks", () => {
  // The mark goes between arrow and number. A green tick is left out beside an arrow but stands
  // before a plain word.
  expect(chipYozuvi("qizil", "!!", "▲ 5,3%")).toBe("▲ !! 5,3%");
  expect(chipYozuvi("yashil", "✓", "▼ 1%")).toBe("▼ 1%");
  expect(chipYozuvi("yashil", "✓", " Norma ")).toBe("✓ Norma");
  expect(sonMatnEni("!! 12,5", 9.5)).toBeCloseTo(27.36);
  const { belgi, son } = belgiSonJoyi("!", "12", 100, 10);
  // The mark is 3 wide, the gap 3 and the number 11.2, 17.2 together. Centred on 100 they start at
  // 91.4, so the mark ends at 94.4 and the number begins at 97.4.
  expect([belgi!.x, son!.x]).toEqual([expect.closeTo(94.4), expect.closeTo(97.4)]);
  expect(belgiSonJoyi("", "12", 100, 10)).toEqual({ belgi: null, son: { x: 100, langar: "middle" } });
});
