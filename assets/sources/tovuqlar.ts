/*
 * Draws the birds as strings of shapes: a grown hen whose colours and comb size the caller picks,
 * a chick, a half-fledged youngster and a rooster. Each function joins pieces made with `qalam`,
 * and the order of joining is the order of painting, so a later piece covers an earlier one. The
 * paths hold absolute coordinates: body, legs, beak and wing fit together only while they move
 * together. The rooster is drawn on a smaller field than the rest and shares no path or leg with
 * them.
 */
import { BOYOQ, type Boyoq, dog, iz, jism, joy, pat, tuxumsimon } from "./qalam";

/** Both legs end on one ground line, 98: the birds take turns on the same spot of a screen. */
export const oyoq = (x: number, y: number, qalin = 2.2, panja = 1) => {
  // `y` is where the leg leaves the body and has to lie above 94, the ankle. With x = 47 the toes
  // end at 42 and 54; a negative `panja` turns the longer toe to the left.
  const d = `M${x} ${y}V94M${x - 5 * panja} 96.5L${x} 94L${x + 7 * panja} 96.5`;
  // The wider stroke goes first and stays visible as a rim of 1.4 on both sides of the coloured
  // one, whatever `qalin` is.
  return iz(d, qalin + 2.8) + iz(d, qalin, BOYOQ.tumshuq.asos);
};

export const koz = (x: number, y: number, r: number) =>
  dog(tuxumsimon(x, y, r), "#2A1208") + dog(tuxumsimon(x - r * 0.3, y - r * 0.35, r * 0.38), "#FFFFFF");

/**
 * Shared by `tovuq` and `osmir`: a change here shows on both bodies.
 */
const QANOT =
  "M72 55C74 67 64 75 52 76C46 76.5 40 78 34 76C29.5 74.5 30 70 34 69.5C28 70 24.5 66.5 26 63.5C27 61.5 30 61.8 32 61.5C27.5 60.5 26 56 29 54C32.5 51.5 38 54 44 51C53 46 70 45 72 55Z";

/**
 * The lowest point is y = 87.5 while the legs start at 84, so the body, painted after them, hides
 * their upper ends.
 */
const TANA =
  "M57 25C57 11 79 9 82.5 22C84 28 82.5 32 83.5 37C86 44 91 51 90 62C88 78 74 87.5 56 87.5C38 87.5 22 79 16.5 63C14.5 56 17 49 21 46C27 50 34 50 40 48C51 44.5 57 37 57 25Z";

const TOJ =
  "M61 18C55.5 14 57 7.5 62 9C61 2.5 69.5 1 71 6.5C73 1 81 3 79.5 9C84 8 86 13.5 81.5 17.5C75 14 67 14 61 18Z";

const SOQOL = "M80 31.5C85 31.5 87 37 85 41.5C83 45.5 78 44.5 77 40.5C76 36.5 77 32 80 31.5Z";

/** Comb and wattle grow with age: `toj` is their share of the full size. */
export function tovuq(tana: Boyoq, qanot: Boyoq, dum: Boyoq, toj = 1): string {
  // The shift makes up for the scaling, so the point (x, y) stays on the head: at `toj` 0.5 the
  // comb's 71 becomes 35.5 + 35.5. Dividing the outline by `toj` keeps it 2 wide at the end, which
  // is why `toj` must be above 0.
  const osish = (x: number, y: number, d: string) =>
    joy(x * (1 - toj), y * (1 - toj), toj, jism(d, BOYOQ.qizil, { soya: 2.5, nur: 1.2, chiziq: 2 / toj }));
  return (
    oyoq(47, 84) +
    oyoq(65, 84) +
    jism(pat(30, 60, 22, 19, 15, 4), dum, { soya: 3 }) +
    jism(pat(29, 62, 10.5, 25, 15, 4), dum, { soya: 3 }) +
    jism(pat(30, 66, 6, 38, 14, 3), dum, { soya: 3 }) +
    osish(71, 18, TOJ) +
    jism(TANA, tana, { soya: 6 }) +
    jism("M81 21.5C87 21.5 93 25 95 29.5C90 32 85 32 80.5 30.5Z", BOYOQ.tumshuq, { soya: 2.5, nur: 1 }) +
    osish(80, 31, SOQOL) +
    koz(73, 23.5, 3) +
    jism(QANOT, qanot, { soya: 4 })
  );
}

const JOJA =
  "M36 35C35 17 51 7 67 10C82 13 89 28 85 42C83.5 47 85 51 86 58C88 75 73 88 51 88C30 88 16 78 13 62C11.5 55 9 49 13 46.5C19 48 27 52 32 48C37 44 36.5 41 36 35Z";

/**
 * Two open strokes whose lower ends the chick's body covers, as it is painted after them.
 */
const KOKIL = "M58 12C55.5 8.5 56 5.5 59 3.5M64 11C63.5 7.5 65.5 5.5 68.5 5.5";

export function joja(): string {
  return (
    oyoq(43, 84) +
    oyoq(61, 84) +
    iz(KOKIL, 5.5) +
    iz(KOKIL, 2.2, BOYOQ.sariq.asos) +
    jism(JOJA, BOYOQ.sariq, { soya: 7, nur: 2.6 }) +
    jism("M84 30C90 30 95 33 97 36.5C93 40 87 41 83 39.5Z", BOYOQ.tumshuq, { soya: 3, nur: 1 }) +
    dog(tuxumsimon(70, 42, 4.5, 3), "#FF9A3D", 0.75) +
    koz(71, 31, 4) +
    jism(
      "M56 60C58 70 50 77 41 76C34 76 28 72 24 67C28 67 29 66 29 65C25 64 23 61 22 58C30 60 36 54 44 53C50 52 55 55 56 60Z",
      BOYOQ.sariq,
      { soya: 4 },
    )
  );
}

export function osmir(): string {
  // This body ends at 84.5, higher than `TANA`, hence the legs of this bird begin at 81 and not at
  // 84.
  const tana =
    "M55.5 28C54 14 64 8.5 73 9C83 9.5 89 18 87.5 27C87 32 84.5 35 84 39C87 45 88.5 51 87.5 58C85.5 74 72 84.5 54 84.5C37 84.5 24 77 19 65C16.5 58 16 52 19.5 49C25 52.5 33 53 40 51C50 48 56.5 40 55.5 28Z";
  // Only the scalloped lower edge, at y 42–53, matters on the body. The rest runs past the head up
  // to y = 0 and x = 100, so the picture relies on `jism` keeping `ustida` within the outline.
  const momiq =
    "M36 0H100V42C97 49 92 49 89.5 44C88 51 82.5 52 80 46C78 53 72 53 70 47C67 53 61 52 60 46C56 50 52 50 50 46Z";
  return (
    oyoq(45, 81) +
    oyoq(62, 81) +
    jism(pat(29, 62, 12, 37, 11, 2), BOYOQ.oqPat, { soya: 3 }) +
    jism(pat(29, 66, 7, 48, 11, 2), BOYOQ.oqPat, { soya: 3 }) +
    jism(
      "M62 13C57.5 8.5 61 3.5 65.5 5.5C66 1 72 .8 73.5 5C76.5 1.8 82.5 4.5 80.5 10.5C75 7.5 68 8 62 13Z",
      BOYOQ.qizil,
      { soya: 1.5, nur: 1 },
    ) +
    jism(tana, BOYOQ.oqPat, {
      soya: 6,
      ustida:
        dog(momiq, BOYOQ.sariq.asos) +
        dog(
          "M82 8H100V42C97 49 92 49 89.5 44C88 50 84.5 51.5 82 49C80 42 80 36 82 30C84 22 84 15 82 8Z",
          BOYOQ.sariq.soya,
        ),
    }) +
    jism("M86.5 21.5C91 22 95 25 96 28.5C92.5 30.5 89 31 86 30Z", BOYOQ.tumshuq, { soya: 2.5, nur: 1 }) +
    koz(76.5, 22.5, 3.3) +
    jism(QANOT, BOYOQ.oqPat, { soya: 4 })
  );
}

export function xoroz(): string {
  // The feet end at y = 53 here, so `oyoq` with its fixed ankle at 94 can't serve.
  return (
    iz("M26 46V51.5M21 53L26 51L32 53M36 46V51.5M31 53L36 51L42 53", 4.6) +
    iz("M26 46V51.5M21 53L26 51L32 53M36 46V51.5M31 53L36 51L42 53", 2, BOYOQ.tumshuq.asos) +
    jism(
      "M21 34C21 20 18 6 9 3.5C5 4 7 8 8 12C3 11 1.5 15 3 20C2 22 2 27 4 31C6 37 12 40 18 40Z",
      BOYOQ.yashil,
      {
        soya: 2.5,
        nur: 1.5,
        ustida: iz("M8 12C13 18 15 26 16 33M3 20C8 24 11 30 13 36", 1.6, BOYOQ.yashil.soya),
      },
    ) +
    jism(
      "M33 10C30 7 31 3.5 34.5 4.5C35 1 39.5 1 40.5 3.8C42 1.2 46.5 2.5 45.5 6C48.5 6 49 9.5 46 11.5Z",
      BOYOQ.qizil,
      { soya: 1.5, nur: 1 },
    ) +
    jism(XOROZ, BOYOQ.jigarPat, {
      soya: 4,
      nur: 1.5,
      ustida:
        dog("M24 0H56V26L50 30.5L47.5 26L44 32L40.5 27.5L37 33L33.5 28.5L29 32L27 27Z", BOYOQ.oltin.asos) +
        dog("M43 0H56V26L50 30.5L47.5 26L44.5 31C47 20 46 10 43 0Z", BOYOQ.oltin.soya),
    }) +
    jism("M45.5 12C49 12 52.5 14 53.5 17C50.5 18.5 47.5 18.5 45 17.5Z", BOYOQ.tumshuq, {
      soya: 1.5,
      nur: 0,
      chiziq: 1.8,
    }) +
    jism("M45 18C48.5 18 49 22 47.5 25C46 27 43 26 42.5 23.5C42 21 43 18.5 45 18Z", BOYOQ.qizil, {
      soya: 1.2,
      nur: 0.7,
      chiziq: 1.8,
    }) +
    dog(tuxumsimon(40.5, 13.5, 2), "#2A1208") +
    jism(
      "M36 37C35 43 29 44.5 24 43.5C20 43 18 40 17 36.5C23 38 27 33 32 33C35 33 36 34.5 36 37Z",
      BOYOQ.toqPat,
      { soya: 1.5, nur: 1 },
    )
  );
}
/**
 * Read only when `xoroz` is called, so it may stand below it; a call while this module is still
 * loading would throw.
 */
const XOROZ =
  "M31 18C30 8 42 5 45.5 12C47 15 46.5 18 47 20.5C49.5 24 51 29 50 34C48.5 43 41 48.5 32 48.5C22 48.5 15 43.5 13.5 36C12.5 32 13 29 15.5 28C20 31 25 30.5 28 28C31 25.5 31.5 22 31 18Z";
