/*
 * Checks the egg's geometry and timing as plain functions, without rendering. The motion tests
 * build a segment, the record of one move, and ask nuqta for the pose at a progress p from 0 to 1.
 * The others check what nests, icons and shadow make of a pose, the size of the drawing and where
 * blur is on.
 */
import { expect, test } from "vitest";
import {
  blurIshlaydimi,
  burchakNishon,
  harakatTuri,
  ikonkaKorinishi,
  keyingiSegment,
  nuqta,
  sakrashSegmenti,
  segmentQur,
  soyaK,
  type TuxumSegmenti,
  tabMarkazi,
  tinchBoshliq,
  tinchSegment,
  tuxumIkonkaShaffofligi,
  tuxumPastki,
  tuxumSvgRamka,
  uyaK,
  uyaLab,
  uyaOlcham,
} from "./tuxumHisob";
import { SARIG_DY, TUXUM, TUXUM_BOSH_JOY } from "./tuxumOlchami";

/**
 * Five tabs of 78 put the centres at 39, 117, 195, 273 and 351, which the expected x values below
 * refer to.
 */
const ENI = 390;
const W = ENI / 5;
const tinch = (tab: number) => tinchSegment(tabMarkazi(tab, ENI), tab);
/** The move that a press on a tab starts while another one is under way. */
const bos = (s: TuxumSegmenti, p: number, tab: number) => keyingiSegment(s, p, tab, ENI, 5);

// Up to two tabs away the egg rolls, one full turn per tab; from three on it jumps in an arc of 40
// with a single turn. The angle's sign follows the direction.
test.each([
  [0, 1, "yaqin", 280, 360, 0],
  [0, 2, "yaqin", 320, 720, 0],
  [0, 3, "uzoq", 340, 360, 40],
  [0, 4, "uzoq", 380, 360, 40],
  [4, 3, "yaqin", 280, -360, 0],
  [4, 2, "yaqin", 320, -720, 0],
  [4, 1, "uzoq", 340, -360, 40],
  [4, 0, "uzoq", 380, -360, 40],
])("from tab %i to tab %i: %s, %i ms, %i°, arc of %i", (dan, ga, tur, ms, a1, h) => {
  const s = bos(tinch(dan), 1, ga);
  expect(s).toMatchObject({ tur, ms, a1, h, x1: 39 + 78 * ga, manba: dan, nishon: ga, yerdan: true });
  expect(nuqta(s, 1)).toEqual({ x: s.x1, dy: 0, burchak: a1, sx: 1, sy: 1 });
  // It stays within the room that the bar keeps for it, and never sinks
  for (let p = 0; p <= 1; p += 0.01) {
    // dy counts downwards, so the bottom edge may not pass its resting place, and the top edge,
    // one boyi higher, must stay within TUXUM_BOSH_JOY.
    const pastki = tuxumPastki(nuqta(s, p));
    expect(pastki).toBeLessThanOrEqual(tinchBoshliq() + TUXUM.boyi);
    expect(pastki - TUXUM.boyi).toBeGreaterThan(-TUXUM_BOSH_JOY);
  }
});

test("limits between hop, roll and jump; shells turn with the travel and end upright", () => {
  // Distance counts in tab widths: below 0.05 it is a hop, from 2.5 a jump.
  expect([0.049, 0.05, 2.49, 2.5].map((d) => harakatTuri(0, 0, d * 100, 100))).toEqual([
    "joyida",
    "yaqin",
    "yaqin",
    "uzoq",
  ]);
  // An egg more than 22 up jumps even where the distance alone would make it roll.
  expect([-22, -22.1].map((dy) => harakatTuri(0, dy, 100, 100))).toEqual(["yaqin", "uzoq"]);
  expect(harakatTuri(0, 0, 100, 0)).toBe("joyida");
  expect(burchakNishon(0, -1, 0.5)).toBeCloseTo(0);
  // From 200° the shell goes on to the next upright angle in its direction: 360 forwards, 0
  // backwards.
  expect([1, -1].map((yon) => burchakNishon(200, yon, 0))).toEqual([360, 0]);
  expect(segmentQur({ x: 0, dy: -25, burchak: 0 }, 0.3 * W, W, 0, 1)).toMatchObject({
    tur: "uzoq",
    h: 13.75,
    ms: 260,
    yerdan: false,
  });
});

test("poses on the way: crouch, height of a roll and of a jump, landing", () => {
  const dumalash = bos(tinch(0), 1, 1);
  const sakrash = bos(tinch(0), 1, 4);
  // 0.43 is the middle of the travel: 78 lies halfway between 39 and 117, and 180° is half the
  // turn.
  expect(nuqta(dumalash, 0.43)).toMatchObject({ x: 78, dy: -18, burchak: 180, sx: 1 });
  expect(nuqta(sakrash, 0.43)).toMatchObject({ x: 195, dy: -40 });
  expect(nuqta(sakrash, 0.06).sy).toBeCloseTo(1 - 0.8 * 0.12);
  expect(nuqta(sakrash, 0.93)).toMatchObject({ x: 351, sx: 1.1, sy: 0.88 });
  const joyida = sakrashSegmenti(sakrash);
  expect(joyida).toMatchObject({ tur: "joyida", ms: 260, manba: 4, nishon: 4 });
  expect(nuqta(joyida, 0.5)).toMatchObject({ x: 351, dy: -8, burchak: 360, sx: 1 });
});

test("a move that is aimed anew goes on from the place on screen, with the icon shown there", () => {
  const birinchi = bos(tinch(0), 1, 4);
  for (const [p, manba] of [
    [0.2, 0],
    [0.45, 0],
    [0.7, 4],
  ] as const) {
    // By 0.7 the icon has changed to tab 4's, so the new move takes 4 as its manba although the
    // first one hasn't ended. Any squash is dropped at the start.
    const { x, dy, burchak } = nuqta(birinchi, p);
    const s = bos(birinchi, p, 1);
    expect(nuqta(s, 0)).toEqual({ x, dy, burchak, sx: 1, sy: 1 });
    expect(s).toMatchObject({ manba, nishon: 1 });
  }
  // Placed without a move the first time; nothing to do where it already stands
  expect(bos(tinchSegment(0, 0), 1, 3)).toEqual(tinch(3));
  expect(bos(birinchi, 1, 4)).toEqual(tinch(4));
});

test("nest, icons and shadow follow the egg", () => {
  const yerda = { x: 195, dy: 0 };
  expect([1, 2, 3].map((i) => uyaK(i, yerda, ENI))).toEqual([0, 1, 0]);
  expect(uyaK(2, { x: 195, dy: -24 }, ENI)).toBe(0);
  expect(uyaK(2, { x: 195 + W / 2, dy: 0 }, ENI)).toBe(0.5);
  expect(uyaOlcham(0)).toEqual({ rx: 29 * 0.55, ry: 31 * 0.55 });
  expect(uyaLab(39, 37, 1)).toBe("M16 57Q39 72 62 57");
  expect(uyaLab(39, 37, 0)).toBe("M39 37Q39 37 39 37");
  expect([1, 2].map((i) => ikonkaKorinishi(i, yerda, ENI))).toEqual([1, 0]);
  expect(ikonkaKorinishi(2, { x: 195, dy: -15 }, ENI)).toBe(0.5);
  // With a width of 0 there are no tab centres to compare: the nest stays hidden and the tab's own
  // icon visible.
  expect([uyaK(0, yerda, 0), ikonkaKorinishi(0, yerda, 0)]).toEqual([0, 1]);
  expect([0, -30, -60].map(soyaK)).toEqual([1, 0.5, 0.35]);
  const s = bos(tinch(0), 1, 1);
  const shaffoflik = (p: number) => [0, 1, 2].map((i) => tuxumIkonkaShaffofligi(i, s, p));
  expect(shaffoflik(0.4)).toEqual([1, 0, 0]);
  expect(shaffoflik(0.5)[1]).toBeCloseTo(0.5);
  expect(shaffoflik(0.61)).toEqual([0, 1, 0]);
});

test("sizes of the drawing, and where the backdrop blurs", () => {
  const { viewBox, left, width, height } = tuxumSvgRamka();
  expect(viewBox).toBe("-3 -3 62 74");
  // Rounded to six places, so that the last digits of floating-point results don't matter.
  expect([TUXUM.eni, SARIG_DY, left, width, height].map((x) => x.toFixed(6))).toEqual(
    [39.529411764705884, 2.8235294117647065, -2.1176470588235294, 43.76470588235294, 52.235294117647065].map(
      (x) => x.toFixed(6),
    ),
  );
  // The version may come as a number or a string, and 31 is the lowest here that turns blur on.
  expect([30, 31, "31"].map((v) => blurIshlaydimi("android", v, false))).toEqual([false, true, true]);
  expect([blurIshlaydimi("ios", "", true), blurIshlaydimi("web", 99, false)]).toEqual([false, false]);
});
