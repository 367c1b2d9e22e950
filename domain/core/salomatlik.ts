import { serverLahzasi } from "./lahza";
import {
  kunFarqi,
  kunQosh,
  OZBEKISTON_SILJISH_DAQIQA,
  sanaKaliti,
  sanaKalitMi,
  sanaVaqtdanDate,
  soatMinutMi,
} from "./sana";
import { donaMi } from "./son";
import type { KalitNom, SanaKalit } from "./turlar";

export const SALOMATLIK_TURLARI = [
  { kalit: "KUZATUV", nom: "Kuzatuv" },
  { kalit: "VAKSINA", nom: "Vaksina" },
  { kalit: "MUOLAJA", nom: "Muolaja" },
] as const satisfies readonly KalitNom[];

/** `kun`: the step from one task to the next. */
export const VAZIFA_TAKRORI = [
  { kalit: "YOQ", nom: "Takrorlanmasin", kun: 0 },
  { kalit: "KUNLIK", nom: "Har kuni", kun: 1 },
  { kalit: "HAFTALIK", nom: "Har hafta", kun: 7 },
] as const satisfies readonly (KalitNom & { kun: number })[];

/** Minutes before the due time at which the reminder fires. */
export const ESLATMA_VARIANTLARI = [
  { daqiqa: 0, nom: "Vaqtida" },
  { daqiqa: 15, nom: "15 daqiqa oldin" },
  { daqiqa: 30, nom: "30 daqiqa oldin" },
  { daqiqa: 60, nom: "1 soat oldin" },
  { daqiqa: 1440, nom: "1 kun oldin" },
] as const;

/** The greatest chick day that a task can name. */
export const JOJA_KUNI_MAX = 120;
export const KELGUSI_VAZIFA_XATOSI = "Kelgusi vazifani oldindan bajarilgan deb belgilab bo'lmaydi";

export interface SalomatlikYozuvi {
  turi: string | null;
  /** The product given, or what was seen. */
  vosita: string | null;
  mutaxassis: string | null;
  /** Last day of a restriction, such as a withdrawal period. */
  cheklovTugashi: SanaKalit | null;
  sana: SanaKalit;
}

const boshmi = (matn: string | null) => matn == null || matn.trim() === "";

export function salomatlikXatosi(y: SalomatlikYozuvi): string | null {
  if (!SALOMATLIK_TURLARI.some((t) => t.kalit === y.turi)) return "Turini tanlang";
  if (boshmi(y.vosita)) return "Vosita / izohni kiriting";
  if (boshmi(y.mutaxassis)) return "Mutaxassisni kiriting";
  if (y.cheklovTugashi != null && y.cheklovTugashi < y.sana) {
    return "Cheklov tugashi yozuv sanasidan oldin bo'lmaydi";
  }
  return null;
}

export function cheklovFaolmi(tugashi: SanaKalit | null, bugun: SanaKalit): boolean {
  return tugashi != null && tugashi >= bugun;
}

/** The day on which the last of the restrictions still in force ends. */
export function faolCheklov(tugashlar: readonly (SanaKalit | null)[], bugun: SanaKalit): SanaKalit | null {
  let oxirgi: SanaKalit | null = null;
  for (const tugashi of tugashlar) {
    if (cheklovFaolmi(tugashi, oxirgi ?? bugun)) oxirgi = tugashi;
  }
  return oxirgi;
}

export type VazifaHolati = "BAJARILDI" | "BEKOR" | "KECHIKDI" | "OCHIQ";

export function vazifaHolati(saqlangan: string, muddat: SanaKalit, bugun: SanaKalit): VazifaHolati {
  if (saqlangan === "BAJARILDI" || saqlangan === "BEKOR") return saqlangan;
  return muddat < bugun ? "KECHIKDI" : "OCHIQ";
}

export function keyingiVazifaSanasi(sana: SanaKalit, takror: string): SanaKalit | null {
  const kun = VAZIFA_TAKRORI.find((t) => t.kalit === takror)?.kun;
  return kun ? kunQosh(sana, kun) : null;
}

/** The day in Tashkent of an instant, or of its ISO text. */
export function vazifaSanasi(vaqt: number | string): SanaKalit | null {
  const lahza = typeof vaqt === "string" ? serverLahzasi(vaqt) : vaqt;
  if (lahza == null) return null;
  try {
    return sanaKaliti(lahza);
  } catch {
    return null;
  }
}

export function vazifaBajarsaBoladimi(muddat: unknown, bugun: unknown): boolean {
  return sanaKalitMi(muddat) && sanaKalitMi(bugun) && muddat <= bugun;
}

/** When a task falls due: on its date, or on the day on which its batch reaches an age. */
export function vazifaMuddati(
  t: { muddatSoat?: unknown; muddatSana?: unknown; jojaKuni?: unknown },
  partiya: { kelganSana: SanaKalit; jojaYoshiKun: number } | null,
): number | null {
  const sana =
    partiya && typeof t.jojaKuni === "number"
      ? jojaKuniSana(partiya.kelganSana, partiya.jojaYoshiKun, t.jojaKuni)
      : t.muddatSana;
  if (!sanaKalitMi(sana) || !soatMinutMi(t.muddatSoat)) return null;
  return sanaVaqtdanDate(sana, t.muddatSoat) - OZBEKISTON_SILJISH_DAQIQA * 60_000;
}

export function eslatmaVaqti(muddat: string, daqiqaOldin: number | null): string | null {
  const lahza = serverLahzasi(muddat);
  if (lahza == null || daqiqaOldin == null) return null;
  return new Date(lahza - daqiqaOldin * 60_000).toISOString();
}

export function jojaKuniYaroqlimi(kun: unknown): kun is number {
  return donaMi(kun as number) && (kun as number) <= JOJA_KUNI_MAX;
}

/** The date on which a batch reaches an age in days; null before its arrival. */
export function jojaKuniSana(kelganSana: SanaKalit, kelganYosh: number, jojaKuni: number): SanaKalit | null {
  if (!sanaKalitMi(kelganSana) || !donaMi(kelganYosh) || !jojaKuniYaroqlimi(jojaKuni)) return null;
  return jojaKuni < kelganYosh ? null : kunQosh(kelganSana, jojaKuni - kelganYosh);
}

/** The batch's age in days on a date; null before its arrival. */
export function sanaJojaKuni(kelganSana: SanaKalit, kelganYosh: number, sana: SanaKalit): number | null {
  if (!sanaKalitMi(kelganSana) || !sanaKalitMi(sana) || !donaMi(kelganYosh)) return null;
  return sana < kelganSana ? null : kunFarqi(kelganSana, sana) + kelganYosh;
}

/** Checks the heads of a flock whose accounting starts in the middle of its life. */
export function boshlangichBoshXatosi(
  yonalish: string,
  /** All heads for broilers. */
  urgochi: number | null,
  erkak: number | null,
): string | null {
  const broyler = yonalish === "BROYLER";
  if (urgochi == null) return broyler ? "Bosh sonini kiriting" : "Urg'ochi boshni kiriting";
  if (!donaMi(urgochi)) return "Bosh soni noto'g'ri";
  if (broyler) {
    if (erkak) return "Broylerda jins ajratilmaydi — jami boshni kiriting";
  } else {
    if (erkak == null) return "Erkak boshni kiriting (bo'lmasa 0)";
    if (!donaMi(erkak)) return "Erkak bosh noto'g'ri";
  }
  if (urgochi + (erkak ?? 0) <= 0) return "Jami bosh 0 dan katta bo'lsin";
  return yonalish === "TUXUMCHI" && erkak ? "Tuxumchi podada xo'roz hisobi yuritilmaydi" : null;
}

export function boshlangichYosh(
  chiqqanSana: SanaKalit | null,
  hisobSanasi: SanaKalit,
): { xato: string | null; kun: number | null } {
  if (chiqqanSana == null) return { xato: null, kun: null };
  if (chiqqanSana > hisobSanasi) {
    return { xato: "Chiqish sanasi hisob sanasidan keyin bo'lmaydi", kun: null };
  }
  return { xato: null, kun: kunFarqi(chiqqanSana, hisobSanasi) };
}
