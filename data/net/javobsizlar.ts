import { navbatIzi } from "@/queue/ega";
import type { NavbatKaliti } from "@/queue/turlar";

/** A record whose answer was lost: the key and the path that it went out under, and when. */
export interface Javobsiz {
  kalit: string;
  yol: string;
  lahza: number;
}

/** By what was sent. */
export type Javobsizlar = Map<string, Javobsiz>;

const egalar = new Map<string, Javobsizlar>();

/** Of one user on one farm. They outlive the form, and a look into another farm. */
export function javobsizlari(ega: NavbatKaliti | null): Javobsizlar {
  if (!ega) return new Map();
  const iz = navbatIzi(ega);
  const bor = egalar.get(iz) ?? new Map();
  egalar.set(iz, bor);
  return bor;
}

/** Paths of writes that take something back, put it right or end it. A flock that moves again undoes its last move. */
const QAYTARADI =
  /(bekor|qaytarish|xonadan|tuzatish|tahrir|toxtatish|yakunlash|olib-tashlash|podalar\/[^/]+\/kochirish)$/;
/** Of these none undoes another: two customers' returns are two. */
const QAYTIM = /(qaytarish|xonadan)$/;

/**
 * A write is about to go out. What it may take back can be typed once more as a new record: under the key of the lost
 * one the server would show the old record, and write nothing. The repeat of a lost write keeps its own key, until the
 * server has answered.
 */
export function javobsizlarniKuzat(ega: NavbatKaliti | null, yol: string, kalit?: string | null): void {
  if (!QAYTARADI.test(yol)) return;
  const javobsizlar = javobsizlari(ega);
  for (const [iz, eski] of javobsizlar) {
    const qoladi = eski.kalit === kalit || (QAYTIM.test(yol) && QAYTIM.test(eski.yol));
    if (!qoladi) javobsizlar.delete(iz);
  }
}
