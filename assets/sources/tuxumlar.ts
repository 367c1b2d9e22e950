import { BOYOQ, type Boyoq, dog, iz, jism, joy, tuxumsimon } from "./qalam";
import { koz } from "./tovuqlar";

/** The egg fills a 48 × 60 box to its edges: figures that swap one egg picture for another count on it. */
const TUXUM =
  "M24 .75C35.5 .75 47.25 20 47.25 36C47.25 50 37.5 59.25 24 59.25C10.5 59.25 .75 50 .75 36C.75 20 12.5 .75 24 .75Z";

const yaltirash = (rang: Boyoq) =>
  dog("M15 14C8 22 6 32 7.5 38C8.5 42 12 41 12 37C12 30 14 24 19 17C22 12 19 9.5 15 14Z", rang.nur);
const sepkil = (rang: Boyoq) =>
  dog(
    tuxumsimon(31, 39, 1.2) + tuxumsimon(27, 47, 0.9) + tuxumsimon(36, 30, 0.9) + tuxumsimon(20, 50, 1),
    rang.soya,
  );

export const tuxum = (rang = BOYOQ.tuxum, ustida = "", chiziq = 1.5): string =>
  jism(TUXUM, rang, { soya: 6, nur: 0, chiziq, ustida: yaltirash(rang) + sepkil(rang) + ustida });

/** On the 86-unit board of the egg figures: there the egg stands at x 19–67 and on the lower edge. */
export const chatnagan = (): string =>
  joy(
    19,
    26,
    1,
    tuxum(
      BOYOQ.tuxum,
      dog("M22 15L28 19L36 17L38 24L32 30L24 27L19 22Z", "#6B3417") +
        iz(
          "M22 15L28 19L36 17L38 24L32 30L24 27L19 22ZM22 15L18 9M38 24L45 26M24 27L22 35L28 41L25 48M19 22L11 25L7 22M32 30L36 37",
          1.8,
        ),
    ),
  );

/** The same egg a moment later: its lower half stands where it stood. */
export function ochilgan(): string {
  const kosa =
    "M1 32L8 38L14.5 30.5L21.5 39L28 31L34.5 38.5L41 30.5L47 33C47.25 34 47.25 35 47.25 36C47.25 50 37.5 59.25 24 59.25C10.5 59.25 .75 50 .75 36C.75 34.5 .8 33.5 1 32Z";
  return (
    jism(
      "M26 74C22 62 20 50 22.5 41C22.5 26 32 18.5 44.5 18.5C58 18.5 67 27.5 66 39C66 48 65.5 62 60 74Z",
      BOYOQ.sariq,
      { soya: 5, chiziq: 1.7 },
    ) +
    jism("M65 35C69.5 35 73.5 37.5 75 40.5C72 43 68 43.5 65 42.5Z", BOYOQ.tumshuq, {
      soya: 2,
      nur: 1,
      chiziq: 1.7,
    }) +
    dog(tuxumsimon(55, 45, 4, 2.5), "#FF9A3D", 0.75) +
    koz(55.5, 36, 3.4) +
    jism(
      "M38 50C42 56 39 64 31 64C23 64 16 57 13 48C18 50.5 21 48.5 25 47.5C30 46.5 35 46.5 38 50Z",
      BOYOQ.sariq,
      { soya: 3, nur: 1.5, chiziq: 1.7 },
    ) +
    joy(19, 26, 1, jism(kosa, BOYOQ.tuxum, { soya: 6, nur: 0, chiziq: 1.7, ustida: sepkil(BOYOQ.tuxum) })) +
    jism(
      "M25 28C23.5 15 34 8 44.5 8.5C55 9 64 16 62.5 27.5L56.5 21.5L50.5 28L44.5 21.5L38 28L32 21.5Z",
      BOYOQ.tuxum,
      { soya: 3, nur: 1.5, chiziq: 1.7 },
    )
  );
}

/** An egg held to the light: the germ and its veins. */
export const urugli = (): string =>
  tuxum(
    { asos: "#FFB84D", soya: "#EE7F2B", nur: "#FFE6AE" },
    dog(tuxumsimon(25, 33, 15, 16), "#FFD98A") +
      iz(
        "M25 33C22 28 22 22 17 17M25 33C29 28 34 26 35 17M25 33C32 33 36 36 43 33M25 33C29 39 33 42 34 51M25 33C22 39 17 41 15 50M25 33C18 32 14 34 7 31",
        1.8,
        "#DB3F2B",
      ) +
      iz(
        "M21 23C22 20 24 19 24 15M33 24C36 24 38 24 40 21M35 34.5C38 37 40 38 41 42M31 42C28 44 27 47 27 51M19.5 41C16 41 13 41 10 43M15 32.5C13 29 11 27 10 24",
        1.2,
        "#DB3F2B",
      ) +
      dog("M20.5 34C19 30 23 27.5 26.5 28.5C30 29.5 31 34 28.5 36.5C26 38.5 21.5 37.5 20.5 34Z", "#B3201F"),
  );

export const tuxumlar = (): string =>
  joy(22, 4, 0.74, tuxum({ asos: "#FFF3E2", soya: "#E8CDA9", nur: "#FFFFFF" }, "", 2.4)) +
  joy(3, 23, 0.76, tuxum(BOYOQ.tuxum, "", 2.4)) +
  joy(33, 26, 0.74, tuxum({ asos: "#E9A36B", soya: "#C67A43", nur: "#FFD0A3" }, "", 2.4));

/** An egg on a torch, as it is held up to see what lives in it. */
export const yoruqqa = (): string =>
  iz("M6 9L11 12.5M3 22H9M50 9L45 12.5M53 22H47", 2.8, "#F5B70A") +
  joy(
    14.5,
    1,
    0.56,
    tuxum(
      { asos: "#FFD257", soya: "#FF9F2E", nur: "#FFF6C4" },
      dog(tuxumsimon(25, 30, 6.5, 5.5), "#D6342C"),
      3.4,
    ),
  ) +
  jism("M19.5 39H36.5V52C36.5 54 35.5 55 33.5 55H22.5C20.5 55 19.5 54 19.5 52Z", BOYOQ.toqKul, {
    soya: 3,
    nur: 1.5,
  }) +
  jism(
    "M13 31.5H43C44.5 31.5 45 33 44.5 34.5C43.5 38 41 41.5 37.5 41.5H18.5C15 41.5 12.5 38 11.5 34.5C11 33 11.5 31.5 13 31.5Z",
    BOYOQ.toqKul,
    { soya: 2.5, nur: 1.8 },
  ) +
  iz("M28 45.5V49.5", 3.6, BOYOQ.apelsin.nur);

/** The egg of one colour, its light cut out: for the system bar and for launchers that tint icons. */
export const tuxumShakli = (): string =>
  `<path fill="#FFFFFF" fill-rule="evenodd" d="${TUXUM}M15.5 14.5C8.5 22 6.5 32 8 38C9 42 13 41 13 37C13 30 15 24.5 20 17.5C23 12.5 19.5 10 15.5 14.5Z"/>`;
