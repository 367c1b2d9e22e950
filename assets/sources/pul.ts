import { BOYOQ, type Boyoq, CHIZIQ, dog, iz, jism, joy, tuxumsimon } from "./qalam";

const nishon = (x: number, y: number, r: number, rang: Boyoq, belgi: string) =>
  jism(tuxumsimon(x, y, r), rang, { soya: 2.5, nur: 1.4 }) + joy(x, y, r / 10, iz(belgi, 3, "#FFFFFF"));

/** A stack of coins whose top face is centred at x, y. */
function ustuncha(x: number, y: number, soni: number, a = 14, c = 5.5, h = 6.5): string {
  const tana = `M${x - a} ${y}V${y + h * soni}A${a} ${c} 0 0 0 ${x + a} ${y + h * soni}V${y}Z`;
  const chet = Array.from(
    { length: soni - 1 },
    (_, i) => `M${x - a} ${y + h * (i + 1)}A${a} ${c} 0 0 0 ${x + a} ${y + h * (i + 1)}`,
  ).join("");
  return (
    jism(tana, BOYOQ.oltin, { soya: 4, nur: 1.5 }) +
    iz(chet, 1.8) +
    jism(tuxumsimon(x, y, a, c), BOYOQ.oltin, {
      soya: 0,
      nur: 0,
      ustida: dog(tuxumsimon(x, y, a * 0.62, c * 0.55), BOYOQ.oltin.nur),
    })
  );
}

export const tangalar = (): string => ustuncha(46, 18, 6) + ustuncha(22, 34, 4);

const TEPA = "M4 30L38 12L68 26L34 45Z";
export const naqd = (): string =>
  jism("M4 30L34 45V62L4 46Z", BOYOQ.yashil, {
    soya: 0,
    nur: 0,
    ustida: iz("M4 34.5L34 49.5M4 38.5L34 53.5M4 42.5L34 57.5", 1.3, BOYOQ.yashil.soya),
  }) +
  jism(
    "M34 45L68 26V42L34 62Z",
    { asos: BOYOQ.yashil.soya, soya: "#135C2D", nur: BOYOQ.yashil.asos },
    {
      soya: 0,
      nur: 0,
      ustida: iz("M34 49.5L68 30.5M34 53.5L68 34.5M34 57.5L68 38.5", 1.3, "#135C2D"),
    },
  ) +
  jism(
    TEPA,
    { asos: "#7FDB9B", soya: "#2FA85A", nur: "#B4F0C6" },
    {
      soya: 0,
      nur: 0,
      ustida:
        iz("M11 30L38 16L61 26.5L34 41Z", 1.5, BOYOQ.yashil.asos) +
        dog(tuxumsimon(36, 28.5, 9, 5.5), BOYOQ.yashil.asos),
    },
  );

const KUPYURA =
  "M7 14H61C63.5 14 65 15.5 65 18V46C65 48.5 63.5 50 61 50H7C4.5 50 3 48.5 3 46V18C3 15.5 4.5 14 7 14Z";
const kupyura = () =>
  jism(
    KUPYURA,
    { asos: "#7FDB9B", soya: "#4DBD74", nur: "#B4F0C6" },
    {
      soya: 4,
      nur: 1.8,
      ustida:
        iz("M9 20H59V44H9Z", 1.8, BOYOQ.yashil.asos) +
        dog(tuxumsimon(34, 32, 8.5), BOYOQ.yashil.asos) +
        dog(tuxumsimon(34, 32, 4), "#B4F0C6"),
    },
  );

export const olinadigan = (): string =>
  kupyura() + nishon(52, 51, 17, BOYOQ.yashil, "M0 -5V5M-4.5 1L0 5.5L4.5 1");
export const beriladigan = (): string =>
  kupyura() + nishon(52, 51, 17, BOYOQ.qizil, "M0 5V-5M-4.5 -1L0 -5.5L4.5 -1");

export const bank = (): string =>
  [14, 30.5, 47]
    .map((x) =>
      jism(
        `M${x} 32H${x + 11}V57H${x}Z`,
        { asos: "#FFF3E2", soya: "#E3C9A4", nur: "#FFFFFF" },
        { soya: 3, nur: 0 },
      ),
    )
    .join("") +
  jism("M36 4L67 23C69 25 68 32 66 32H6C4 32 3 25 5 23Z", BOYOQ.apelsin, { soya: 4, nur: 2 }) +
  jism(tuxumsimon(36, 20.5, 5), BOYOQ.oltin, { soya: 1.5, nur: 0 }) +
  jism("M5 56H67C69 56 69.5 67 67 67H5C2.5 67 3 56 5 56Z", BOYOQ.kul, { soya: 3, nur: 1.5 });

export const xalta = (): string =>
  jism("M25 18C20 10 22 4 26 6C30 8 32 3 36 4C40 3 42 8 46 6C50 4 52 10 47 18Z", BOYOQ.qop, {
    soya: 2.5,
    nur: 1.5,
  }) +
  jism("M25 20C12 30 5 43 7 55C9 66 20 68 36 68C52 68 63 66 65 55C67 43 60 30 47 20Z", BOYOQ.qop, {
    soya: 6,
    nur: 2.2,
  }) +
  iz("M24 19.5H48", 7) +
  iz("M24 19.5H48", 3, BOYOQ.qizil.asos) +
  jism(tuxumsimon(36, 46, 12.5), BOYOQ.oltin, {
    soya: 2.5,
    nur: 1.5,
    ustida: iz(tuxumsimon(36, 46, 7), 2, BOYOQ.oltin.soya),
  });

const hujjat = () =>
  jism("M12 3H38L53 18V56C53 59 51.5 61 48.5 61H12C9 61 7.5 59 7.5 56V8C7.5 5 9 3 12 3Z", BOYOQ.qogoz, {
    soya: 3,
    nur: 0,
    ustida: iz("M15 27H40M15 36H36M15 45H28M15 18H28", 3.2, BOYOQ.kul.soya),
  }) + jism("M38 3V14C38 17 39 18 42 18H53Z", BOYOQ.kul, { soya: 0, nur: 0 });

export const tannarx = (): string =>
  hujjat() +
  jism(tuxumsimon(47, 48, 14), BOYOQ.oltin, {
    soya: 3,
    nur: 1.6,
    ustida: iz(tuxumsimon(47, 48, 8), 2.2, BOYOQ.oltin.soya),
  });
export const yopilgan = (): string =>
  hujjat() + nishon(47, 48, 14, BOYOQ.yashil, "M-4.5 .5L-1.5 3.8L4.8 -3.5");

const doira = (rang: Boyoq, bolak: Boyoq) =>
  jism(tuxumsimon(31, 35, 26), rang, { soya: 5, nur: 2 }) +
  jism("M35 31V4C49 4 61 16 61 31Z", bolak, { soya: 3, nur: 1.8 });
export const ulush = (): string => doira(BOYOQ.kok, BOYOQ.apelsin);
export const chiqimUlushi = (): string => doira(BOYOQ.kul, BOYOQ.qizil);

export const xarid = (): string =>
  iz("M18 25V15C18 3 38 3 38 15V25", 6.5) +
  jism(
    "M10 17H46C48 17 49 18 49.2 20L52 50C52.2 52.5 51 54 48.5 54H7.5C5 54 3.8 52.5 4 50L6.8 20C7 18 8 17 10 17Z",
    BOYOQ.apelsin,
    { soya: 4, nur: 1.8 },
  ) +
  iz("M18 25V15C18 3 38 3 38 15V25", 2.8, BOYOQ.oltin.asos) +
  dog(tuxumsimon(18, 25.5, 2.8) + tuxumsimon(38, 25.5, 2.8), CHIZIQ);
