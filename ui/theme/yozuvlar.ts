import type { TextStyle } from "react-native";
import { qurilmaMalumoti } from "@/platform/qurilmaMalumoti";

export type Ogirlik = NonNullable<TextStyle["fontWeight"]>;

/** Inter, one family name a weight: Android picks no weight inside a custom family. */
export const shriftOilasi = {
  oddiy: "VexoraRegular",
  yarimQalin: "VexoraSemiBold",
  qalin: "VexoraBold",
  kuchli: "VexoraExtraBold",
};
/** Manrope, for titles and figures. */
export const maketShriftOilasi = { displayQalin: "ManropeBold", displayKuchli: "ManropeExtraBold" };
/** The phone's own. A computer has other fonts, each as wide as it likes, so browsers get the phone's. */
export const tizimShriftOilasi = qurilmaMalumoti.os === "web" ? "Roboto, sans-serif" : "sans-serif";

export const shrift = {
  sarlavha: { olcham: 30, ogirlik: "800" },
  bolimSarlavha: { olcham: 18, ogirlik: "700" },
  kattaRaqam: { olcham: 36, ogirlik: "700" },
  ulkanRaqam: { olcham: 48, ogirlik: "800" },
  ortaRaqam: { olcham: 24, ogirlik: "700" },
  matn: { olcham: 16, ogirlik: "400" },
  matnQalin: { olcham: 16, ogirlik: "600" },
  izoh: { olcham: 14, ogirlik: "400" },
  tugma: { olcham: 17, ogirlik: "700" },
} satisfies Record<string, { olcham: number; ogirlik: Ogirlik }>;

export interface MaketShriftYozuvi {
  olcham: number;
  ogirlik: Ogirlik;
  /** In the display family. */
  display?: true;
  /** In capitals. */
  katta?: true;
  harfOraliq?: number;
}

const yozuvlar = {
  sahifaSarlavha: { olcham: 20, ogirlik: "800", display: true },
  kechaSon: { olcham: 30, ogirlik: "800", display: true },
  kechaBirlik: { olcham: 15, ogirlik: "400" },
  kvSon: { olcham: 21, ogirlik: "700", display: true },
  kvNom: { olcham: 14, ogirlik: "400" },
  kvIzoh: { olcham: 13, ogirlik: "400" },
  label: { olcham: 12, ogirlik: "700", katta: true, harfOraliq: 0.66 },
  chip: { olcham: 13, ogirlik: "700" },
  bugunSarlavha: { olcham: 16, ogirlik: "400" },
  bugunIzoh: { olcham: 14, ogirlik: "400" },
  bugunSon: { olcham: 20, ogirlik: "700", display: true },
  kunSana: { olcham: 15, ogirlik: "400" },
  kunYosh: { olcham: 13, ogirlik: "400" },
  ustunQiymat: { olcham: 15, ogirlik: "700" },
  oqMatn: { olcham: 10, ogirlik: "400" },
  ustunUstiSon: { olcham: 9.5, ogirlik: "600" },
  ustunUstiSonTanlangan: { olcham: 10.5, ogirlik: "700" },
  oqMatnTanlangan: { olcham: 10, ogirlik: "700" },
  readMatn: { olcham: 14, ogirlik: "400" },
  readSana: { olcham: 14, ogirlik: "700", display: true },
  hammasiSon: { olcham: 19, ogirlik: "700", display: true },
  kalendarOraliq: { olcham: 17, ogirlik: "800", display: true },
  kalendarOraliqIzoh: { olcham: 12, ogirlik: "500" },
  butunPartiya: { olcham: 14, ogirlik: "700", display: true },
  oyNomi: { olcham: 13, ogirlik: "700" },
  haftaKuni: { olcham: 11, ogirlik: "400" },
  kalendarKun: { olcham: 13, ogirlik: "600" },
  tayyorTugma: { olcham: 15, ogirlik: "700", display: true },
  davrTugma: { olcham: 13, ogirlik: "600" },
  segment: { olcham: 13, ogirlik: "600" },
  legenda: { olcham: 12, ogirlik: "400" },
  meyorTugma: { olcham: 12, ogirlik: "800", display: true },
  izohMatn: { olcham: 12, ogirlik: "400" },
  izohManba: { olcham: 11, ogirlik: "400" },
  meyorYorliq: { olcham: 9, ogirlik: "400" },
  meyorYorliqSon: { olcham: 11, ogirlik: "700" },
  jadvalKatak: { olcham: 13, ogirlik: "400" },
  jadvalFerma: { olcham: 13, ogirlik: "700" },
  jadvalNorma: { olcham: 13, ogirlik: "600" },
  jadvalTh: { olcham: 11, ogirlik: "600" },
  jadvalGuruh: { olcham: 12, ogirlik: "800", display: true },
  jadvalBirlik: { olcham: 11, ogirlik: "500" },
  jadvalIzoh: { olcham: 10, ogirlik: "500" },
  jadvalSana: { olcham: 11, ogirlik: "400" },
  jadvalJami: { olcham: 13, ogirlik: "800", display: true },
  grafikLegenda: { olcham: 11, ogirlik: "400" },
  menyuQator: { olcham: 15, ogirlik: "500" },
  menyuTanlangan: { olcham: 15, ogirlik: "700" },
  yuklabSarlavha: { olcham: 19, ogirlik: "800", display: true },
  yuklabVariant: { olcham: 16, ogirlik: "800", display: true },
  yuklabIzoh: { olcham: 12, ogirlik: "400" },
  yuklabBelgi: { olcham: 12, ogirlik: "800", display: true },
} satisfies Record<string, MaketShriftYozuvi>;
export type MaketShriftNomi = keyof typeof yozuvlar;

/** Text styles of the analytics, calendar, table and menu screens; `maketMatn` makes a style of one. */
export const maketShrift: Record<MaketShriftNomi, MaketShriftYozuvi> = yozuvlar;
