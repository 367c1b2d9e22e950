import { BOYOQ, dog, iz, jism, joy, tuxumsimon } from "./qalam";

const donlar = (nuqtalar: [number, number][]) =>
  nuqtalar
    .map(([x, y], i) => dog(tuxumsimon(x, y, 2.6, 1.9), i % 3 ? BOYOQ.don.soya : BOYOQ.don.nur))
    .join("");

const TANA = "M13 24C7 32 4 44 6 51C7 54.5 49 54.5 50 51C52 44 49 32 43 24Z";

/** An open burlap sack with grain. */
export const qanor = (): string =>
  jism("M12 22C15 9 22 4 29 4.5C37 5 42 11 44 22Z", BOYOQ.don, {
    soya: 2.5,
    nur: 1.5,
    ustida: donlar([
      [23, 11],
      [30, 9],
      [36, 14],
      [19, 17],
      [27, 16],
      [33, 19],
      [39, 19],
    ]),
  }) +
  jism(TANA, BOYOQ.qop, {
    soya: 4,
    nur: 1.6,
    ustida: iz("M20 33C18 39 17 45 18 50M36 33C38 39 39 45 38 50", 1.5, BOYOQ.qop.soya),
  }) +
  jism(
    "M9.5 20C11 16.5 18 21 28 21C38 21 45 16.5 46.5 20C48.5 25 44 29 28 29C12 29 7.5 25 9.5 20Z",
    BOYOQ.qop,
    { soya: 2, nur: 1.2 },
  );

const boshoq = (x: number, y: number, k: number, rang = BOYOQ.don.soya) =>
  joy(
    x,
    y,
    k,
    iz("M0 14V-4", 2, rang) +
      [0, 1, 2]
        .map((i) =>
          dog(
            `M0 ${9 - i * 6}C-6 ${8 - i * 6} -7 ${3 - i * 6} -6 ${1 - i * 6}C-2 ${2 - i * 6} 0 ${5 - i * 6} 0 ${9 - i * 6}C0 ${5 - i * 6} 2 ${2 - i * 6} 6 ${1 - i * 6}C7 ${3 - i * 6} 6 ${8 - i * 6} 0 ${9 - i * 6}Z`,
            rang,
          ),
        )
        .join("") +
      dog("M0 -5C-3 -8 -2 -12 0 -14C2 -12 3 -8 0 -5Z", rang),
  );

/** A sewn, full sack, 36 × 46. */
const yopiq = (yorliq: string) =>
  jism(
    "M3 6C1 4 2 1 5 1.5C12 4 24 4 31 1.5C34 1 35 4 33 6C32 9 33 13 34 18C36 28 36 38 33 43C31 46 5 46 3 43C0 38 0 28 2 18C3 13 4 9 3 6Z",
    BOYOQ.qop,
    { soya: 3.5, nur: 1.5, ustida: yorliq },
  ) + iz("M4 8C12 10.5 24 10.5 32 8", 1.5);

export const qoplar = (): string =>
  joy(34, 9, 1, yopiq(boshoq(20, 27, 0.9))) + joy(4, 17, 1.15, yopiq(boshoq(18, 27, 1.05)));

export const narxliQop = (): string =>
  joy(5, 2, 1.45, yopiq(boshoq(18, 24, 1))) +
  jism(tuxumsimon(53, 53, 15), BOYOQ.oltin, {
    soya: 3,
    nur: 1.8,
    ustida: iz(tuxumsimon(53, 53, 8.5), 2.4, BOYOQ.oltin.soya),
  });
