import { BOYOQ, CHIZIQ, dog, iz, jism, joy, tuxumsimon } from "./qalam";

export const yem = (): string =>
  jism("M8 29C11 14 20 7 28 7C37 7 45 15 48 29Z", BOYOQ.don, {
    soya: 3,
    nur: 1.6,
    ustida: [
      [22, 14],
      [30, 12],
      [37, 18],
      [16, 22],
      [25, 21],
      [33, 24],
      [42, 25],
      [20, 27],
    ]
      .map(([x, y], i) => dog(tuxumsimon(x!, y!, 2.6, 1.9), i % 3 ? BOYOQ.don.soya : BOYOQ.don.nur))
      .join(""),
  }) +
  jism("M5 32H51C50 44 43 52 28 52C13 52 6 44 5 32Z", BOYOQ.apelsin, { soya: 4, nur: 1.6 }) +
  jism("M4 27.5H52C54.5 27.5 54.5 34 52 34H4C1.5 34 1.5 27.5 4 27.5Z", BOYOQ.apelsin, {
    soya: 1.5,
    nur: 1.5,
  });

export const suv = (): string =>
  jism(
    "M28 2.5C33 13 46.5 23 46.5 36C46.5 46.5 38.5 53.5 28 53.5C17.5 53.5 9.5 46.5 9.5 36C9.5 23 23 13 28 2.5Z",
    BOYOQ.kok,
    {
      soya: 4.5,
      nur: 0,
      ustida: dog(
        "M16 35C16 30 19 25 22 22C24 20 26 22 24.5 25C22 29 21 32 21 36C21 40 16 40 16 35Z",
        "#FFFFFF",
        0.85,
      ),
    },
  );

export const chiqim = (): string =>
  jism(
    "M28 3.5C42 3.5 51 13 51 25.5C51 32 48 36 43.5 38.5V46C43.5 50 41.5 52.5 38 52.5H18C14.5 52.5 12.5 50 12.5 46V38.5C8 36 5 32 5 25.5C5 13 14 3.5 28 3.5Z",
    { asos: "#F4F1EA", soya: "#CFC8BC", nur: "#FFFFFF" },
    { soya: 4, nur: 1.6 },
  ) +
  dog(`${tuxumsimon(18.5, 27, 6.5, 7) + tuxumsimon(37.5, 27, 6.5, 7)}M28 34L31.5 40.5H24.5Z`, CHIZIQ) +
  iz("M23 46V52M28 46V52M33 46V52", 2);

export const emlash = (): string =>
  joy(
    28,
    28,
    1,
    iz("M20 0H34", 4.2) +
      iz("M20 0H34", 1.6, "#C3CCD8") +
      iz("M-30 -6V6", 6.5) +
      iz("M-30 -6V6", 3, BOYOQ.apelsin.asos) +
      jism("M-29 -2H-12V2H-29Z", BOYOQ.kul, { soya: 1, nur: 0 }) +
      jism("M-14 -8H13C15 -8 16 -7 16 -5L20 -2.5V2.5L16 5C16 7 15 8 13 8H-14Z", BOYOQ.qogoz, {
        soya: 2,
        nur: 0,
        ustida: dog("M-2 -9H22V9H-2Z", BOYOQ.yashil.asos) + dog("M-2 3H22V9H-2Z", BOYOQ.yashil.soya),
      }) +
      iz("M-14 -11V11", 4) +
      iz("M-8 -8V-3M-2 -8V-3M4 -8V-3", 1.8),
    135,
  );

export const tarozi = (): string =>
  jism("M26 19H38V30H26Z", BOYOQ.kul, { soya: 2, nur: 0 }) +
  jism("M5 8H59C60.5 16 55 21 49 21H15C9 21 3.5 16 5 8Z", BOYOQ.kul, { soya: 3, nur: 1.6 }) +
  jism(
    "M15 27H49C52 27 54 29 54.5 32L57.5 55C58 59 56 61.5 53 61.5H11C8 61.5 6 59 6.5 55L9.5 32C10 29 12 27 15 27Z",
    BOYOQ.yashil,
    { soya: 4, nur: 1.6 },
  ) +
  jism(tuxumsimon(32, 44, 12.5), BOYOQ.qogoz, { soya: 2, nur: 0 }) +
  iz("M32 35V36M23 44H24M40 44H41M25.6 37.6L26.2 38.2", 2) +
  iz("M32 44L38 37.5", 2.8, BOYOQ.qizil.asos) +
  dog(tuxumsimon(32, 44, 2.6), CHIZIQ);

/** A wheel with `n` teeth. */
function tishli(x: number, y: number, ichki: number, tashqi: number, n: number): string {
  const nuqta = (burchak: number, r: number) =>
    `${(x + r * Math.sin(burchak)).toFixed(1)} ${(y - r * Math.cos(burchak)).toFixed(1)}`;
  const q = (Math.PI * 2) / n;
  return `M${Array.from({ length: n }, (_, i) => [nuqta((i - 0.3) * q, ichki), nuqta((i - 0.2) * q, tashqi), nuqta((i + 0.2) * q, tashqi), nuqta((i + 0.3) * q, ichki)].join("L")).join("L")}Z`;
}

export const sozlama = (): string =>
  jism(tishli(36, 36, 25, 33.5, 8), BOYOQ.toqKul, { soya: 4.5, nur: 2 }) +
  jism(tuxumsimon(36, 36, 12), BOYOQ.apelsin, { soya: 3, nur: 1.5 });
