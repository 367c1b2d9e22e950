import type { RangNomi, TemaRanglari } from "./ranglar";

/** Colour roles of the drawings, the same in both modes. */
export const rang = {
  asosiy: "#FF5900",
  asosiyBosilgan: "#D94E06",
  asosiyYumshoq: "#FFF1E8",
  asosiyDoira: "#FFE3CE",
  asosiyUstidagiMatn: "#FFFFFF",
  fon: "#FCFCFD",
  karta: "#FFFFFF",
  chegara: "#E6EAF0",
  qoshimchaFon: "#F1F3F6",
  matn: "#08203F",
  matnIkkilamchi: "#64748B",
  matnUchlamchi: "#A09A93",
  muvaffaqiyat: "#16A34A",
  muvaffaqiyatYumshoq: "#E8F6EC",
  ogohlantirish: "#D97706",
  ogohlantirishYumshoq: "#FEF4E6",
  xato: "#DC2626",
  xatoYumshoq: "#FDECEC",
  muvaffaqiyatMatn: "#13743A",
  ogohlantirishMatn: "#9A3412",
  ogohlantirishFon: "#FEF3D9",
  kiritilmaganMatn: "#E2410F",
  kiritilmaganFon: "#FEEAE0",
  quyosh: "#F5B70A",
  matnOrta: "#3E4F63",
  axborot: "#2563EB",
  axborotYumshoq: "#EAF1FE",
  ochiq: "#E5E1DC",
  ochiqMatn: "#A09A93",
  qoplama: "rgba(28, 25, 23, 0.45)",
};
export type RangRoli = keyof typeof rang;

/** Which colour of the sets plays a role on screen. */
export const RANG_TEMA: Record<RangRoli, RangNomi> = {
  asosiy: "urgu",
  asosiyBosilgan: "urguTiniq",
  asosiyYumshoq: "urguYumshoq",
  asosiyDoira: "urguDoira",
  asosiyUstidagiMatn: "urguUstidagiMatn",
  fon: "sahifa",
  karta: "karta",
  chegara: "chiziq",
  qoshimchaFon: "oraliqFon",
  matn: "matn",
  matnIkkilamchi: "matn2",
  matnUchlamchi: "matn3",
  muvaffaqiyat: "yaxshi",
  muvaffaqiyatYumshoq: "yaxshiYumshoq",
  ogohlantirish: "ogoh",
  ogohlantirishYumshoq: "ogohYumshoq",
  xato: "yomon",
  xatoYumshoq: "yomonYumshoq",
  muvaffaqiyatMatn: "yaxshiMatn",
  ogohlantirishMatn: "ogohKuchli",
  ogohlantirishFon: "ogohYumshoq",
  kiritilmaganMatn: "kiritilmaganMatn",
  kiritilmaganFon: "kiritilmaganFon",
  quyosh: "quyosh",
  matnOrta: "matnOrta",
  axborot: "axborot",
  axborotYumshoq: "axborotYumshoq",
  ochiq: "ustun",
  ochiqMatn: "matn2",
  qoplama: "qoplama",
};

/** Roles that need another, stronger colour when they colour a text. */
export const RANG_TEMA_MATN: Partial<Record<RangRoli, RangNomi>> = {
  asosiy: "urguMatn",
  asosiyBosilgan: "urguMatn",
};

export function temaRangi(ranglar: TemaRanglari, rol: RangRoli, tur: "fon" | "matn" = "fon"): string {
  return ranglar[(tur === "matn" && RANG_TEMA_MATN[rol]) || RANG_TEMA[rol]];
}

/** The inks of the vector drawings. */
export const ikonkaPalitra = {
  asosiy: rang.asosiy,
  asosiyBosilgan: rang.asosiyBosilgan,
  asosiyYumshoq: rang.asosiyYumshoq,
  asosiyDoira: rang.asosiyDoira,
  asosiyUstidagiMatn: rang.asosiyUstidagiMatn,
  matn: rang.matn,
  matnIkkilamchi: rang.matnIkkilamchi,
  muvaffaqiyat: rang.muvaffaqiyat,
  muvaffaqiyatYumshoq: rang.muvaffaqiyatYumshoq,
  ogohlantirish: rang.ogohlantirish,
  xato: rang.xato,
  xatoYumshoq: rang.xatoYumshoq,
  kiritilmaganMatn: rang.kiritilmaganMatn,
  quyosh: rang.quyosh,
  axborotYumshoq: rang.axborotYumshoq,
};

export const brendRang = "#FF5900";

/** Pieces of the breaking eggshell. */
export const tuxumParcha = { toldirish: "#F3C9A0", chiziq: "#B9774A" };

/** The order is stored data: a farm's default colour is picked by position. */
export const XOJALIK_RANGLARI = ["#0EA5E9", "#EA580C", "#22C55E", "#A855F7"] as const;
