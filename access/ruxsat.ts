/**
 * Every permission of the app with its label. A key such as "pul.korish" opens rows, "pul.korish:xodim-karta" among
 * them, which can be taken away one by one: `qatorKatalogi.ts` lists them. What each role gets is `ROL_STANDARTI`.
 * The order is the canonical one: key lists are built and compared in it.
 */
export const RUXSAT_NOMLARI = {
  "xojalik.hammasi": "Barcha xo'jaliklarni ko'rish",
  "broyler.korish": "Broylerni ko'rish",
  "broyler.qayd": "Kunlik qayd yozish",
  "tuxum.korish": "Tuxumchilikni ko'rish",
  "tuxum.yigim": "Tuxum yig'imi yozish",
  "inkubator.korish": "Inkubatorni ko'rish",
  "inkubator.taqsimlash": "Jo'ja taqsimlash",
  "pul.korish": "Pulni ko'rish",
  "savdo.yozish": "Savdo qilish",
  "savdo.bekor": "Sotuvni bekor qilish",
  "pul.yozish": "To'lov olish",
  "xojalik.boshqarish": "Xo'jalik sozlamalari",
  "xona.boshqarish": "Bino va xonalar",
  "broyler.boshqarish": "Partiya ochish va yopish",
  "poda.boshqarish": "Poda boshqarish",
  "xarajat.yozish": "Xarajat yozish",
  "xarajat.toifa": "Xarajat toifalarini boshqarish",
  "xarid.yozish": "Xarid va yem kirimi",
  "ombor.korish": "Omborni ko'rish",
  "ombor.yozish": "Ombor harakati",
  "ombor.tuzatish": "Qoldiq tuzatish",
  "hamkor.boshqarish": "Hamkorlar",
  "pul.hisob": "Pul hisoblari",
  "pul.otkazma": "Hisoblararo o'tkazma",
  "pul.sverka": "Kassa sverkasi",
  "pul.farq": "Kassa farqini tasdiqlash",
  "pul.ega": "Ega mablag'i",
  "pul.boshlangich": "Boshlang'ich qoldiq",
  "salomatlik.yozish": "Salomatlik yozuvi",
  "vazifa.yozish": "Vazifa yaratish",
  "hujjat.tuzatish": "Tuzatish / tasdiqlash",
  "yem.tahrir": "Yem berishni tahrirlash",
  "yem.bekor": "Yem berishni o'chirish",
  "suv.tahrir": "Suvni tahrirlash",
  "suv.bekor": "Suvni o'chirish",
  "nobud.tahrir": "Nobudni tahrirlash",
  "nobud.bekor": "Nobudni o'chirish",
  "harorat.tahrir": "Haroratni tahrirlash",
  "harorat.bekor": "Haroratni o'chirish",
  "vazn.tahrir": "Vaznni tahrirlash",
  "vazn.bekor": "Vaznni o'chirish",
  "xarajat.tahrir": "Xarajatni tahrirlash",
  "xarajat.bekor": "Xarajatni o'chirish",
  "xarid.tahrir": "Yem kirimini tahrirlash",
  "xarid.bekor": "Yem kirimini o'chirish",
  "inkubator.yozish": "Inkubatsiya amallari",
  "inkubator.boshqarish": "Apparat va mijoz tuxumi",
  "xodim.boshqarish": "Xodimlarni boshqarish",
  "olchov.korish": "O'lchovlarni ko'rish",
  "salomatlik.korish": "Sog'liqni ko'rish",
  "hisobot.eksport": "Hisobot eksporti",
  "ruxsat.boshqarish": "Ruxsatlarni boshqarish",
  "taminotchi.tolov": "Ta'minotchiga to'lov",
  "holding.korish": "Holding (barcha xo'jaliklar jamlanmasi)",
  "moliya.bekor": "Pul hujjatini bekor qilish",
  "pul.oylik": "Xodimga oylik va avans",
} as const;

export type RuxsatKaliti = keyof typeof RUXSAT_NOMLARI;
export const RUXSAT_KALITLARI = Object.keys(RUXSAT_NOMLARI) as readonly RuxsatKaliti[];

/** The key ISHCHI is labelled "Xodim" and KUNLIK_ISHCHI "Ishchi"; not the other way round. */
export const ROL_NOMLARI = {
  EGASI: "Ferma egasi",
  BOSHQARUVCHI: "Menejer",
  ISHCHI: "Xodim",
  KUNLIK_ISHCHI: "Ishchi",
  VETERINAR: "Veterinar",
  OMBORCHI: "Omborchi",
  HISOBCHI: "Hisobchi",
} as const;
export type RolKaliti = keyof typeof ROL_NOMLARI;

export const XODIM_ROLLARI = [
  "ISHCHI",
  "KUNLIK_ISHCHI",
  "BOSHQARUVCHI",
  "VETERINAR",
  "OMBORCHI",
  "HISOBCHI",
] as const satisfies readonly RolKaliti[];

const KORISH = [
  "broyler.korish",
  "tuxum.korish",
  "inkubator.korish",
  "ombor.korish",
  "olchov.korish",
  "salomatlik.korish",
] as const satisfies readonly RuxsatKaliti[];

/** What a role may do while the user has no key list of his own. */
export const ROL_STANDARTI: Readonly<Record<RolKaliti, readonly RuxsatKaliti[]>> = {
  EGASI: RUXSAT_KALITLARI,
  BOSHQARUVCHI: RUXSAT_KALITLARI,
  ISHCHI: [
    ...KORISH,
    "broyler.qayd",
    "tuxum.yigim",
    "inkubator.taqsimlash",
    "inkubator.yozish",
    "salomatlik.yozish",
  ],
  KUNLIK_ISHCHI: [
    "broyler.korish",
    "olchov.korish",
    "broyler.qayd",
    "yem.tahrir",
    "suv.tahrir",
    "nobud.tahrir",
    "harorat.tahrir",
    "vazn.tahrir",
  ],
  OMBORCHI: [...KORISH, "ombor.yozish"],
  HISOBCHI: [
    ...KORISH,
    "pul.korish",
    "savdo.yozish",
    "pul.yozish",
    "xarajat.yozish",
    "xarajat.toifa",
    "pul.oylik",
    "xarid.yozish",
    "taminotchi.tolov",
    "ombor.yozish",
    "hamkor.boshqarish",
    "pul.hisob",
    "pul.otkazma",
    "hisobot.eksport",
    "holding.korish",
  ],
  VETERINAR: [
    "broyler.korish",
    "tuxum.korish",
    "inkubator.korish",
    "olchov.korish",
    "salomatlik.korish",
    "salomatlik.yozish",
    "vazifa.yozish",
  ],
};

/** Keys and bans arrive from the server as plain texts: a key this version doesn't know is kept, not refused. */
export interface RuxsatProfili {
  rol: string;
  /** Empty stands for the role's defaults; anything else replaces them entirely. */
  ruxsatlar: readonly string[];
  qatorTaqiqlari?: readonly string[] | null;
}

export const PARTIYA_KORISH_KALITI: RuxsatKaliti = "broyler.korish";
export const HAMMA_JOY = "Hamma joy";

/** An own entry only: a role text such as "constructor" must find nothing. */
export function rolBandi<T>(jadval: Readonly<Partial<Record<string, T>>>, rol: string): T | undefined {
  return Object.hasOwn(jadval, rol) ? jadval[rol] : undefined;
}

export function xodimRoliMi(x: unknown): x is (typeof XODIM_ROLLARI)[number] {
  return (XODIM_ROLLARI as readonly unknown[]).includes(x);
}

export function can(profil: RuxsatProfili, kalit: string): boolean {
  const kalitlar: readonly string[] =
    profil.ruxsatlar.length > 0 ? profil.ruxsatlar : (rolBandi(ROL_STANDARTI, profil.rol) ?? []);
  return kalitlar.includes(kalit);
}

export function amaldagiRuxsatlar(profil: RuxsatProfili): RuxsatKaliti[] {
  return RUXSAT_KALITLARI.filter((kalit) => can(profil, kalit));
}

export function andozaKalitlari(rol: string): RuxsatKaliti[] {
  return amaldagiRuxsatlar({ rol, ruxsatlar: [] });
}

/** Whether the user works only in the places that he was given. */
export function joyCheklanadimi(profil: RuxsatProfili): boolean {
  if (profil.rol === "EGASI") return false;
  return !can(profil, "xojalik.hammasi") && !can(profil, "xodim.boshqarish");
}

/** An employee limited to chosen batches keeps the right to see them, if the granter has it; null: no change. */
export function partiyaKorishKafolati(
  kalitlar: readonly string[],
  beruvchi: readonly string[],
  partiyaCheklangan: boolean,
): string[] | null {
  if (!partiyaCheklangan || kalitlar.includes(PARTIYA_KORISH_KALITI)) return null;
  return beruvchi.includes(PARTIYA_KORISH_KALITI) ? [...kalitlar, PARTIYA_KORISH_KALITI] : null;
}
