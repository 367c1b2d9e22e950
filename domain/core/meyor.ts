import { butunBol } from "./butun";
import { donaMi } from "./son";

export const NASL_NOMI = { ROSS308: "Ross 308", COBB500: "Cobb 500" } as const;
export type NaslKaliti = keyof typeof NASL_NOMI;
/** The first one is the breed of a new batch that names none. */
export const BROYLER_NASLLARI: readonly string[] = [NASL_NOMI.ROSS308, NASL_NOMI.COBB500];

/** A breed's norm for each age day from 0 to 56; null where the breed's standard has none. */
export type KunlikMeyor = readonly (number | null)[];

/** The first days without a norm are written as their number, not as cells. */
const kunlardan = (birinchiKun: number, qiymatlar: readonly number[]): KunlikMeyor => [
  ...Array<null>(birinchiKun).fill(null),
  ...qiymatlar,
];

/** Feed of the day, grams a head. */
export const ROSS308_YEM_G = kunlardan(
  1,
  [
    12, 16, 20, 24, 27, 31, 35, 39, 44, 48, 52, 57, 62, 67, 72, 77, 83, 88, 94, 100, 105, 111, 117, 122, 128,
    134, 139, 145, 150, 156, 161, 166, 171, 176, 180, 185, 189, 193, 197, 201, 204, 207, 211, 213, 216, 219,
    221, 223, 225, 227, 229, 230, 231, 233, 233, 234,
  ],
);
/** Live weight at the end of the day, grams. */
export const ROSS308_VAZN_G = kunlardan(
  0,
  [
    44, 62, 81, 102, 125, 151, 181, 213, 249, 288, 330, 376, 425, 477, 533, 592, 655, 720, 789, 860, 935,
    1012, 1092, 1174, 1258, 1345, 1434, 1524, 1616, 1710, 1805, 1901, 1999, 2097, 2196, 2296, 2396, 2496,
    2597, 2697, 2798, 2898, 2998, 3097, 3197, 3295, 3393, 3490, 3586, 3681, 3776, 3869, 3961, 4052, 4142,
    4230, 4318,
  ],
);
/** Feed conversion from the first day on, in thousandths. */
export const ROSS308_FCR_MING = kunlardan(
  1,
  [
    196, 352, 476, 577, 658, 724, 780, 826, 865, 900, 930, 957, 982, 1005, 1026, 1047, 1066, 1086, 1105, 1123,
    1142, 1160, 1178, 1196, 1214, 1233, 1251, 1269, 1288, 1306, 1325, 1343, 1362, 1381, 1399, 1418, 1437,
    1456, 1474, 1493, 1512, 1531, 1550, 1569, 1587, 1606, 1625, 1644, 1663, 1681, 1700, 1719, 1738, 1756,
    1775, 1793,
  ],
);
export const COBB500_YEM_G = kunlardan(
  8,
  [
    40, 44, 50, 57, 64, 73, 80, 84, 91, 98, 105, 111, 118, 125, 131, 137, 143, 149, 154, 160, 165, 169, 174,
    178, 183, 187, 191, 194, 198, 202, 206, 209, 213, 217, 220, 224, 228, 232, 236, 239, 243, 247, 250, 253,
    256, 258, 260, 261, 262,
  ],
);
export const COBB500_VAZN_G = kunlardan(
  0,
  [
    42, 55, 71, 90, 112, 138, 168, 202, 240, 283, 330, 382, 440, 503, 570, 639, 711, 786, 864, 945, 1029,
    1116, 1205, 1296, 1390, 1486, 1583, 1682, 1783, 1886, 1989, 2094, 2200, 2306, 2413, 2521, 2629, 2738,
    2846, 2954, 3062, 3170, 3278, 3384, 3490, 3595, 3699, 3801, 3902, 4001, 4099, 4195, 4289, 4380, 4470,
    4557, 4641,
  ],
);
export const COBB500_FCR_MING = kunlardan(
  7,
  [
    891, 917, 933, 952, 971, 991, 1012, 1029, 1050, 1072, 1094, 1116, 1138, 1160, 1182, 1203, 1224, 1245,
    1265, 1284, 1303, 1322, 1340, 1358, 1375, 1392, 1409, 1425, 1441, 1457, 1474, 1490, 1506, 1522, 1539,
    1555, 1573, 1590, 1608, 1627, 1646, 1666, 1686, 1707, 1728, 1750, 1772, 1795, 1818, 1842,
  ],
);

/** House temperature: each step holds from its first age day to the next step. */
export const HARORAT_POGONALARI = [
  { danKun: 0, haroratC: 30 },
  { danKun: 3, haroratC: 28 },
  { danKun: 6, haroratC: 27 },
  { danKun: 10, haroratC: 26 },
  { danKun: 12, haroratC: 25 },
  { danKun: 15, haroratC: 24 },
  { danKun: 19, haroratC: 23 },
  { danKun: 22, haroratC: 22 },
  { danKun: 25, haroratC: 21 },
  { danKun: 28, haroratC: 20 },
] as const;

/** Water drunk for each gram of feed, as a fraction: 1.7 ml. */
export const SUV_YEM_SURAT = 17;
export const SUV_YEM_MAXRAJ = 10;
/** Daily deaths in basis points of the live heads: the norm, and the most before a vet is called. */
export const NOBUD_MEYORI_BP = 10;
export const NOBUD_VET_BP = 17;
/** Water or feed that falls by this much from one day to the next is a warning. */
export const TUSHISH_CHEGARA_FOIZ = 5;
/** How far water or feed per head may lie from the norm. */
export const SUV_YEM_MEYOR_CHEGARA_FOIZ = 10;
/** How far the house may be from the norm, in hundredths of a degree. */
export const HARORAT_CHEGARA_YUZDAN = { yashil: 200, sariq: 400 } as const;
export const VAZN_CHEGARA_FOIZ = 5;
/** Weights up to this age day are not judged. */
export const VAZN_RANGSIZ_KUN = 3;

/** What the norm of each analytics section rests on, as the user can read it. The texts repeat the limits above. */
export const MEYOR_MANBA = {
  vazn: {
    sarlavha: "Vazn me'yori",
    asos: "Zotning kun oxiridagi o'rtacha tirik vazni (aralash jins, g / bosh), har kun uchun jadvaldan aynan olingan. Me'yordan 5% dan ko'p yuqori — sariq, 5% dan ko'p past — qizil; me'yor ichida va oldingi o'lchovdan beri me'yorcha o'sgan — yashil, sekin o'sgan — kulrang. 0–3-kun baholanmaydi.",
    manba:
      "Manba: Aviagen, Ross 308 Broiler Performance Objectives 2022, 3-bet. Cobb 500 zoti uchun — Cobb500 Broiler Performance & Nutrition Supplement 2022, 2-bet.",
  },
  harorat: {
    sarlavha: "Harorat me'yori",
    asos: "Butun xona isitilganda (whole-house) jo'ja darajasidagi havo harorati: 0–2-kun 30 °C dan 28-kundan boshlab 20 °C gacha pog'onama-pog'ona tushadi. Qo'llanma jadvali tana vazni bo'yicha — kun Ross 308 me'yoriy vaznidan olingan. ±2 °C — yashil, ±4 °C — sariq, undan ko'p — qizil.",
    manba:
      "Manba: Aviagen, Ross Broiler Management Handbook 2025, 28-bet (Table 2.4). Nisbiy namlik 60–70% (0–3-kun), keyin 50% asosida.",
  },
  suv: {
    sarlavha: "Suv me'yori",
    asos: "21 °C da broyler kuniga yeganidan 1,6–1,8 baravar ko'p suv ichadi; chiziq o'rtacha 1,7 bo'yicha, shu kungi zot yem me'yoridan hisoblangan. Issiq kunda har 1 °C ga ≈ 6,5% ko'p ichadi.",
    manba:
      "Manba: Aviagen, Ross Broiler Management Handbook 2025, 57-bet. Kunma-kun suv jadvali zot qo'llanmalarida yo'q.",
  },
  yem: {
    sarlavha: "Yem me'yori",
    asos: "Zotning kunlik standarti (aralash jins, g / bosh / kun), har kun uchun jadvaldan aynan olingan.",
    manba:
      "Manba: Aviagen, Ross 308 Broiler Performance Objectives 2022, 3-bet. Cobb 500 zoti uchun — Cobb500 Broiler Performance & Nutrition Supplement 2022, 2-bet (1–7-kun kunlik manbada yo'q).",
  },
  nobud: {
    sarlavha: "Chiqim me'yori",
    asos: "Broylerda odatdagi kunlik chiqim 0,05–0,10% tirik boshdan; chiziq yuqori chegarada (0,10%). 0,17% dan oshsa — veterinarga.",
    manba: "Manba: broylerlar chiqimi bo'yicha e'lon qilingan tadqiqotlar.",
  },
} as const;

/** A batch's breed is free text; whatever doesn't name Cobb is judged as Ross 308. */
export function naslMeyori(nasl: unknown): NaslKaliti {
  return typeof nasl === "string" && /cobb/i.test(nasl) ? "COBB500" : "ROSS308";
}

export function broylerNaslidan(xom: unknown): { nasl: string } | { xato: string } {
  const matn = typeof xom === "string" ? xom.trim() : xom;
  if (matn == null || matn === "") return { nasl: NASL_NOMI.ROSS308 };
  const nasl = BROYLER_NASLLARI.find((n) => n === matn);
  return nasl === undefined ? { xato: `Zot: ${BROYLER_NASLLARI.join(" yoki ")}` } : { nasl };
}

type Yosh = number | null | undefined;

const YEM: Record<NaslKaliti, KunlikMeyor> = { ROSS308: ROSS308_YEM_G, COBB500: COBB500_YEM_G };
const VAZN: Record<NaslKaliti, KunlikMeyor> = { ROSS308: ROSS308_VAZN_G, COBB500: COBB500_VAZN_G };
const FCR: Record<NaslKaliti, KunlikMeyor> = { ROSS308: ROSS308_FCR_MING, COBB500: COBB500_FCR_MING };

/** A fraction, a negative day and a day past the table all miss the list: nothing is extrapolated. */
function meyordan(jadvallar: Record<NaslKaliti, KunlikMeyor>, nasl: unknown, yosh: Yosh): number | null {
  return jadvallar[naslMeyori(nasl)][yosh ?? -1] ?? null;
}

export function yemMeyoriG(nasl: unknown, yosh: Yosh): number | null {
  return meyordan(YEM, nasl, yosh);
}

export function vaznMeyoriG(nasl: unknown, yosh: Yosh): number | null {
  return meyordan(VAZN, nasl, yosh);
}

export function fcrMeyoriMing(nasl: unknown, yosh: Yosh): number | null {
  return meyordan(FCR, nasl, yosh);
}

/** Water per head and day, millilitres. */
export function suvMeyoriMl(nasl: unknown, yosh: Yosh): number | null {
  const yem = yemMeyoriG(nasl, yosh);
  return yem == null ? null : butunBol(yem * SUV_YEM_SURAT, SUV_YEM_MAXRAJ);
}

export function haroratMeyoriC(yosh: Yosh): number | null {
  if (!donaMi(yosh)) return null;
  return HARORAT_POGONALARI.findLast((p) => p.danKun <= yosh)?.haroratC ?? null;
}

export function bazisdanFoiz(bp: number): number {
  return bp / 100;
}
