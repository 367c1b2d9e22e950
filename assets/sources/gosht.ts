import { BOYOQ, dog, iz, jism, joy, tuxumsimon } from "./qalam";

const STEYK = "M7 19C9 7 25 2 38 6C50 10 55 23 51 36C47 50 31 55 20 49C13 45 16 39 11 34C6 30 6 24 7 19Z";

export const steyk = (): string =>
  jism(STEYK, BOYOQ.yog, {
    soya: 4,
    nur: 1.5,
    ustida:
      dog(
        "M12.5 20C14 11 26 7 37 10.5C47 14 50 24 46.5 34C43 45 31 49 23 45C18 42 20 36 15.5 31.5C12 28 12 24 12.5 20Z",
        BOYOQ.gosht.asos,
      ) +
      dog(
        "M46.5 34C43 45 31 49 23 45C21 43.5 20.5 41.5 20 39C30 43 41 37 44 24C45 19 44 16 42 13C48 18 49.5 26 46.5 34Z",
        BOYOQ.gosht.soya,
      ) +
      iz("M34 18C38 20 40 23 39 28M30 36C33 36 35 34 36 32", 2, BOYOQ.gosht.nur),
  }) +
  jism(tuxumsimon(23, 21.5, 6), BOYOQ.qogoz, {
    soya: 1.5,
    nur: 0,
    ustida: dog(tuxumsimon(23, 21.5, 2.4), BOYOQ.gosht.soya),
  });

export const yoqotish = (): string =>
  steyk() +
  jism(tuxumsimon(43, 43, 11.5), BOYOQ.qizil, { soya: 2, nur: 1.2 }) +
  iz("M38 43H48", 3.4, "#FFFFFF");

/**
 * The parts of a slaughtered bird. `q` is the width of the outline: the small pictures take a thick one and leave out
 * what would only blur.
 */
const MAYDA = 3;

const suyak = (x: number, y: number, burish: number, q: number) =>
  joy(
    x,
    y,
    1,
    jism(
      "M-4 14V-4C-10 -4 -11 -13 -5 -13C-3 -13 -1 -12 0 -10C1 -12 3 -13 5 -13C11 -13 10 -4 4 -4V14Z",
      BOYOQ.qogoz,
      { soya: 2, nur: 0, chiziq: q },
    ),
    burish,
  );

const TUSHKA =
  "M6 58C6 39 23 26 43 27C62 28 80 38 86 52C91 66 79 78 64 83C52 87 40 88 29 85C14 81 6 72 6 58Z";
const BOLDIR =
  "M40 62C38 49 49 42 60 42C69 42 75 39 79 35L87 43C85 50 84 56 80 64C74 76 61 81 51 77C44 74 41 69 40 62Z";

export const tushka = (q = 2): string =>
  q < MAYDA
    ? suyak(72, 20, 25, q) +
      jism("M48 44C50 32 60 32 65 27L74 31C76 42 72 54 62 58Z", BOYOQ.teri, { soya: 5, nur: 2 }) +
      jism(TUSHKA, BOYOQ.teri, { soya: 8, nur: 3 }) +
      suyak(83, 35, 45, q) +
      jism(BOLDIR, BOYOQ.teri, { soya: 5, nur: 2.5 }) +
      iz("M13 56C17 47 32 47 36 55C39 62 31 68 21 69", 2)
    : jism("M5 59C5 40 22 29 42 29C64 29 83 40 91 56C96 71 82 84 64 88C38 92 5 84 5 59Z", BOYOQ.teri, {
        soya: 8,
        nur: 3,
        chiziq: q,
      }) +
      joy(80, 27, 1.2, suyak(0, 0, 42, 3.4)) +
      jism(
        "M31 61C29 46 42 37 56 37C65 37 70 33 74 27L86 38C83 46 80 52 75 58C66 70 52 77 41 72C35 70 32 66 31 61Z",
        BOYOQ.teri,
        { soya: 5, nur: 2.5, chiziq: q },
      );

const yaltiroq = (x: number, y: number, k: number) =>
  joy(x, y, k, dog("M0 10C1 3 7 -1 14 0C18 1 18 6 13 6C8 7 6 10 5 14C3 18 -1 16 0 10Z", "#F7A79C"));

export const jigar = (q = 2): string =>
  jism(
    "M49 27C56 12 82 9 92 24C100 40 88 60 73 69C65 74 58 71 55 63C53 78 42 91 27 89C11 86 3 64 5 45C7 25 21 11 35 14C42 16 47 20 49 27Z",
    BOYOQ.jigar,
    { soya: 7, nur: 0, chiziq: q, ustida: yaltiroq(14, 30, 1.3) + yaltiroq(66, 22, 1) },
  ) + iz("M49 27C51 38 50 52 55 63", q);

export const oshqozon = (q = 2): string =>
  jism(
    "M50 18C64 8 88 20 91 44C94 68 74 86 56 82C52 81 48 81 44 82C26 86 6 68 9 44C12 20 36 8 50 18Z",
    BOYOQ.oshqozon,
    {
      soya: 8,
      nur: 2.5,
      chiziq: q,
      ustida:
        q < MAYDA ? iz("M23 34C18 43 18 55 24 64M77 34C82 43 82 55 76 64", 2.5, BOYOQ.oshqozon.soya) : "",
    },
  ) +
  jism(
    "M50 28C60 30 64 42 62 54C60 66 55 72 50 72C45 72 40 66 38 54C36 42 40 30 50 28Z",
    { asos: "#DCE6F2", soya: "#A9BBD2", nur: "#FFFFFF" },
    { soya: 4, nur: 2, chiziq: q },
  );

const yurak = (q: number) =>
  jism(
    "M0 -14C8 -24 24 -16 22 -2C20 10 8 18 2 24C0 26 -2 26 -4 24C-12 16 -22 8 -22 -4C-22 -17 -8 -23 0 -14Z",
    BOYOQ.gosht,
    { soya: 5, nur: 2, chiziq: q },
  );

export const aralash = (q = 2): string =>
  joy(5, 9, 0.58, jigar(q / 0.58)) +
  joy(49, 13, 0.48, oshqozon(q / 0.48)) +
  joy(50, 51, 0.85, yurak(q / 0.85)) +
  jism("M5 57H95C97 57 97.5 59 97 61C93 82 77 92 50 92C23 92 7 82 3 61C2.5 59 3 57 5 57Z", BOYOQ.kok, {
    soya: 6,
    nur: 2.5,
    chiziq: q,
  });

export const ichak = (q = 2): string => {
  const yol =
    q < MAYDA
      ? "M14 24C30 10 70 10 82 20C94 32 74 40 56 38C36 36 12 40 14 54C16 68 40 60 58 60C78 60 92 66 84 78C76 90 40 88 22 80"
      : "M20 24C40 10 76 14 78 30C80 48 22 36 22 56C22 74 60 56 78 76";
  const eni = q < MAYDA ? 13 : 17;
  return iz(yol, eni + q * 2) + iz(yol, eni, BOYOQ.ichak.asos) + iz(yol, eni * 0.32, BOYOQ.ichak.nur);
};

const PANJA =
  "M-6 -40C-6 -44 8 -44 8 -40L7 -4C14 4 24 8 32 14C36 18 32 23 27 21C20 19 12 16 7 14C9 22 9 30 7 37C5 42 -2 41 -2 36C-2 29 -3 22 -5 15C-11 19 -18 23 -25 25C-30 26 -32 20 -28 17C-20 12 -12 6 -7 -3Z";

export const panja = (q = 2): string =>
  q < MAYDA
    ? [
        [64, 46],
        [32.5, 55],
      ]
        .map(([x = 0, y = 0]) =>
          joy(
            x,
            y,
            1,
            jism(PANJA, BOYOQ.tumshuq, {
              soya: 4,
              nur: 2,
              ustida: iz("M-4 -30H5M-4 -22H5M-4 -14H5", 2, BOYOQ.tumshuq.soya),
            }),
          ),
        )
        .join("")
    : joy(48, 52, 1.12, jism(PANJA, BOYOQ.tumshuq, { soya: 4, nur: 2, chiziq: q }));

/** A drumstick: the piece of a bird that everybody knows. */
export const boshqa = (q = 2): string =>
  suyak(76, 22, 42, q) +
  joy(
    44,
    55,
    1,
    jism(
      "M-8 -34C-3 -38 3 -38 8 -34C11 -20 33 -10 33 12C33 31 18 40 0 40S-33 31 -33 12C-33 -10 -11 -20 -8 -34Z",
      BOYOQ.teri,
      {
        soya: 7,
        nur: 3,
        chiziq: q,
        ustida: q < MAYDA ? iz("M-20 12C-20 22 -13 29 -4 31", 2.5, BOYOQ.teri.soya) : "",
      },
    ),
    42,
  );
