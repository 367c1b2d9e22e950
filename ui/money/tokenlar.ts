import type { TextStyle } from "react-native";
import { qurilmaMalumoti } from "@/platform/qurilmaMalumoti";
import { maketShriftOilasi, tizimShriftOilasi } from "@/ui/theme/yozuvlar";

export { PUL_SOM } from "@/domain/trade/summa";

export const PUL_TIZIM_SHRIFTI = tizimShriftOilasi;

/** Android reaches its medium weights through a family of their own, which no browser knows. */
const ORTA: TextStyle =
  qurilmaMalumoti.os === "web"
    ? { fontFamily: PUL_TIZIM_SHRIFTI, fontWeight: "500" }
    : { fontFamily: "sans-serif-medium", fontWeight: "normal" };

/** The system's own family, which money screens are set in; a style that names it keeps the brand's out. */
export function tizim(ogirlik: TextStyle["fontWeight"] = "400"): TextStyle {
  if (ogirlik === "500" || ogirlik === "600") return ORTA;
  return { fontFamily: PUL_TIZIM_SHRIFTI, fontWeight: ogirlik };
}

/** Digits of one width: amounts line up, and a changing one doesn't push its neighbours. */
const RAQAMLI = { fontVariant: ["tabular-nums"] } satisfies TextStyle;

const yozuv = (ogirlik: TextStyle["fontWeight"], fontSize: number, lineHeight: number) => ({
  ...tizim(ogirlik),
  fontSize,
  lineHeight,
});
const raqam = (ogirlik: TextStyle["fontWeight"], fontSize: number, lineHeight: number) => ({
  ...yozuv(ogirlik, fontSize, lineHeight),
  ...RAQAMLI,
});
const displey = (fontSize: number, lineHeight: number) => ({
  fontFamily: maketShriftOilasi.displayQalin,
  fontSize,
  lineHeight,
  ...RAQAMLI,
});

/** Sizes of the debts screen, which keeps an older look; all others take `pulV2O`. */
export const pulO = {
  karta: { padV: 8, padH: 12, radius: 14 },
  qator: { gap: 8, ajrat: 4, minBosish: 36, hitV: 4 },
  chip: { padV: 4, padH: 11, hitV: 11, hitH: 3 },
  seg: { pad: 3, radius: 10, ichRadius: 8, padV: 7 },
  plitka: { radius: 12, padV: 8, padH: 4, doira: 24, ikonka: 16 },
  ikonka: { qadam: 36, radius: 11, ichki: 20, kichik: 20 },
  nuqta: 8,
  maydon: { minH: 44, padH: 12, radius: 12 },
} as const;

export const pulShrift = {
  matn: yozuv("400", 14, 20),
  yorliq: yozuv("400", 13, 18),
  izoh: yozuv("400", 12, 16),
  bolim: { ...yozuv("700", 12, 16), letterSpacing: 0.6, textTransform: "uppercase" },
  qiymat: displey(14, 20),
  qiymatKatta: displey(18, 24),
  chip: yozuv("500", 12, 16),
  seg: yozuv("500", 13, 18),
  plitka: yozuv("500", 12, 16),
} as const satisfies Record<string, TextStyle>;

export const pulV2O = {
  /** Left and right of pages, compact header and bottom actions. */
  chet: 16,
  /** Between the blocks of a page. */
  kartaOraliq: 12,
  karta: { radius: 14, padH: 16, padV: 2 },
  qator: { minH: 44, ikonka: 22, gap: 12, ikonkaUstun: 32, chevron: 18, qiymatUstun: 96 },
  hujjat: { minH: 68, doira: 40, ikonka: 22, gap: 12 },
  amal: { doira: 32, ikonka: 18, kartaMinH: 84, gap: 6 },
  segment: { h: 40, pad: 3, radius: 12, ichRadius: 9 },
  chip: { h: 36, padH: 14, radius: 10 },
  tanlovChip: { h: 34, padH: 14, radius: 17, gap: 4, chevron: 14 },
  cta: { h: 48, radius: 14 },
  ctaIxcham: { h: 48, radius: 12, padH: 64 },
  kiritish: { minH: 64, radius: 14, chegara: 2, padH: 16, tozala: 22 },
  ogoh: { radius: 14, padH: 14, padV: 12, ikonka: 22, gap: 10 },
  banner: { radius: 12, padH: 14, padV: 10 },
  bosh: { doira: 120, ikonka: 56 },
  toggle: { w: 51, h: 31 },
  qidiruv: { h: 40, radius: 12 },
  belgi: { olcham: 22 },
} as const;

export const pulV2Shrift = {
  sarlavha: yozuv("700", 36, 43),
  sarlavhaKatta: yozuv("700", 40, 48),
  ostSarlavha: yozuv("400", 15, 20),
  summa: raqam("700", 38, 46),
  summaForma: raqam("700", 44, 52),
  summaKiritish: raqam("700", 36, 44),
  summaKatta: raqam("700", 40, 48),
  birlik: yozuv("400", 20, 26),
  birlikKichik: yozuv("400", 15, 20),
  qator: yozuv("400", 16, 22),
  qatorQalin: yozuv("600", 16, 22),
  yorliq: yozuv("400", 14, 19),
  qiymat: raqam("500", 16, 21),
  hujjatSumma: raqam("600", 15, 20),
  ixchamQiymat: raqam("600", 15, 20),
  hujjatNom: yozuv("400", 15, 20),
  chip: yozuv("400", 15, 20),
  ogohMatn: yozuv("400", 14, 19),
  izoh: yozuv("400", 13, 18),
  kichik: yozuv("400", 12, 16),
  guruh: { ...yozuv("600", 13, 18), letterSpacing: 0.4, textTransform: "uppercase" },
  bolim: yozuv("600", 17, 22),
  bolimKatta: yozuv("700", 20, 25),
  segment: yozuv("600", 14, 18),
  segmentNofaol: yozuv("500", 14, 18),
  amal: yozuv("400", 13, 18),
  amalKarta: yozuv("400", 14, 19),
  cta: yozuv("500", 17, 22),
  havola: yozuv("400", 17, 22),
  qadam: raqam("400", 15, 20),
  boshSarlavha: yozuv("700", 22, 28),
  boshMatn: yozuv("400", 16, 22),
  belgi: raqam("700", 12, 16),
} as const satisfies Record<string, TextStyle>;

/** Laid over a text's style where it stands on the accent. */
export const pulUrguUstiVazn = tizim("700");
