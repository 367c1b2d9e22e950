/*
 * Holds the rules of an invitation: the form check, the state shown for it, the form of its code,
 * and how lists of permission keys are compared, merged and stored. Nothing here reads the clock;
 * the caller passes today's date. Dates are compared as text, so they must all have one sortable
 * form, year first.
 */
import { ROL_NOMLARI } from "./ruxsat";

/** The roles that an invitation may give. */
export const TAKLIF_ROLLARI = (
  ["BOSHQARUVCHI", "ISHCHI", "KUNLIK_ISHCHI", "OMBORCHI", "HISOBCHI"] as const
).map((kalit) => ({ kalit, nom: ROL_NOMLARI[kalit] }));
/**
 * Used here for the message only. The check compares with `engKech`, so the caller has to derive
 * that date from this number.
 */
export const TAKLIF_ENG_UZOQ_KUN = 30;

export const TAKLIF_HOLAT_NOMI = {
  KUTILMOQDA: "Kutilmoqda",
  ISHLATILDI: "Qabul qilindi",
  BEKOR: "Bekor qilindi",
  MUDDATI_OTDI: "Muddati o'tdi",
} as const;
export type TaklifHolati = keyof typeof TAKLIF_HOLAT_NOMI;

export interface TaklifShakli {
  ism: string;
  rol: string | null;
  /** How many farms are chosen. */
  farmlar: number;
  muddat: string | null;
  bugun: string;
  engKech: string;
}

export function taklifXatosi(t: TaklifShakli): string | null {
  if (t.ism.trim().length < 2) return "Ismni kiriting";
  if (!TAKLIF_ROLLARI.some((r) => r.kalit === t.rol)) return "Vazifani tanlang";
  if (t.farmlar === 0) return "Kamida bitta xo'jalikni tanlang";
  if (!t.muddat) return "Taklif muddatini tanlang";
  // Today itself is accepted, and so is the latest date.
  if (t.muddat < t.bugun) return "Muddat bugundan oldin bo'lmaydi";
  if (t.muddat > t.engKech) return `Muddat ${TAKLIF_ENG_UZOQ_KUN} kundan oshmaydi`;
  return null;
}

export function taklifHolati(
  t: { ishlatilgan: boolean; bekor: boolean; muddat: string },
  bugun: string,
): TaklifHolati {
  // The order matters: a used invitation stays used even if it was also cancelled or its date has
  // passed. An unused one still waits on its last day and expires the day after.
  if (t.ishlatilgan) return "ISHLATILDI";
  if (t.bekor) return "BEKOR";
  return t.muddat < bugun ? "MUDDATI_OTDI" : "KUTILMOQDA";
}

export function taklifKodiMi(x: unknown): boolean {
  // Text only, since a number would lose leading zeros: "004217" passes, 4217 doesn't.
  return typeof x === "string" && /^[0-9]{6}$/.test(x);
}

/** Requested keys that neither list allows. */
export function ortiqchaRuxsatlar(
  ruxsat: readonly string[],
  soralgan: readonly string[],
  qoshimcha: readonly string[] = [],
): string[] {
  return [...new Set(soralgan)].filter((k) => !ruxsat.includes(k) && !qoshimcha.includes(k));
}

/** An editor of some keys replaces those and keeps every other stored one. */
export function kolamBilanBirlashtir(
  kolam: readonly string[],
  tahrirlangan: readonly string[],
  saqlangan: readonly string[],
): string[] {
  // With scope a and b, edited a and c, stored b and d, the result is a and d: c is outside the
  // scope, b was unticked, d is kept.
  const ichi = tahrirlangan.filter((k) => kolam.includes(k));
  const tashqari = saqlangan.filter((k) => !kolam.includes(k));
  return [...new Set([...ichi, ...tashqari])].sort();
}

/** The role's own defaults are stored as an empty list. */
export function saqlanadiganRuxsatlar(tanlangan: readonly string[], standart: readonly string[]): string[] {
  const toplam = [...new Set(tanlangan)].sort();
  // Both sides are deduplicated and sorted, so order and repeats don't make a choice differ from
  // the defaults.
  return toplam.join() === [...new Set(standart)].sort().join() ? [] : toplam;
}
