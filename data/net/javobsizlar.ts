import { navbatIzi } from "@/queue/ega";
import type { NavbatKaliti } from "@/queue/turlar";

/** The keys of records whose answer was lost, by what was sent, and when. */
export type Javobsizlar = Map<string, { kalit: string; lahza: number }>;

const egalar = new Map<string, Javobsizlar>();

/** Of one user on one farm. They outlive the form, and a look into another farm. */
export function javobsizlari(ega: NavbatKaliti | null): Javobsizlar {
  if (!ega) return new Map();
  const iz = navbatIzi(ega);
  const bor = egalar.get(iz) ?? new Map();
  egalar.set(iz, bor);
  return bor;
}

/** Paths of writes that take something back, or put it right. */
const QAYTARADI = /(bekor|qaytarish|tuzatish|tahrir|olib-tashlash|xonadan)$/;

/**
 * A write is about to go out. What it may take back can be typed once more as a new record: under the key of the lost
 * one the server would show the old record, and write nothing.
 */
export function javobsizlarniKuzat(ega: NavbatKaliti | null, yol: string): void {
  if (QAYTARADI.test(yol)) javobsizlari(ega).clear();
}
