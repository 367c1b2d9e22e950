import { haftaBoshi, kunlarOyi } from "@/data/tasks/tasma";
import { kunFarqi, kunQosh } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";

// The week strip holds a window of days that grows where the user comes near its end. A step (`qadam`) is the way
// from one day to the next, `x` the offset at the left edge and `eni` the strip's width, all in pixels.

export const LENTA_GAP = 4;
export const LENTA_KORINADI = 7;
export const LENTA_BOSH_HAFTA = 8;
export const LENTA_CHEKKA_KUN = 14;
export const LENTA_QOSHIMCHA_KUN = 28;

/** Consecutive days. The first is always a Monday. */
export interface LentaOraligi {
  bosh: SanaKalit;
  soni: number;
}

export interface Osgan {
  oraliq: LentaOraligi;
  /** Days added on the left: by so many the old ones have moved. */
  siljish: number;
}

/** Seven days fill the strip. */
export const chipEni = (eni: number): number => (eni - (LENTA_KORINADI - 1) * LENTA_GAP) / LENTA_KORINADI;
export const kunQadami = (eni: number): number => chipEni(eni) + LENTA_GAP;

export const boshlangichOraliq = (bugun: SanaKalit): LentaOraligi => ({
  bosh: kunQosh(haftaBoshi(bugun), -7 * LENTA_BOSH_HAFTA),
  soni: 7 * (2 * LENTA_BOSH_HAFTA + 1),
});

/** A day's week at the left edge. */
export const boshlangichOfset = (kun: SanaKalit, oraliq: LentaOraligi, qadam: number): number =>
  kunFarqi(oraliq.bosh, haftaBoshi(kun)) * qadam;

export function koringanKunlar(
  x: number,
  eni: number,
  qadam: number,
  soni: number,
): { birinchi: number; oxirgi: number } {
  const ichida = (i: number) => Math.min(soni - 1, Math.max(0, i));
  const birinchi = ichida(Math.floor(x / qadam));
  return { birinchi, oxirgi: Math.max(birinchi, ichida(Math.floor((x + eni - 1) / qadam))) };
}

export function lentaOyi(oraliq: LentaOraligi, x: number, eni: number, qadam: number): string {
  const { birinchi, oxirgi } = koringanKunlar(x, eni, qadam, oraliq.soni);
  return kunlarOyi(kunQosh(oraliq.bosh, birinchi), kunQosh(oraliq.bosh, oxirgi));
}

/** The side on which days are to be added. */
export function kengaytirish(x: number, eni: number, soni: number, qadam: number): "chap" | "ong" | null {
  const chekka = LENTA_CHEKKA_KUN * qadam;
  if (x <= chekka) return "chap";
  return soni * qadam - (x + eni) <= chekka ? "ong" : null;
}

export function kengaytir({ bosh, soni }: LentaOraligi, tomon: "chap" | "ong"): Osgan {
  const siljish = tomon === "chap" ? LENTA_QOSHIMCHA_KUN : 0;
  return { oraliq: { bosh: kunQosh(bosh, -siljish), soni: soni + LENTA_QOSHIMCHA_KUN }, siljish };
}

/** Grows the window until there is room around the day's week. The same window when there was. */
export function oraliqniQamra(oraliq: LentaOraligi, kun: SanaKalit): Osgan {
  const dushanba = haftaBoshi(kun);
  let osgan: Osgan = { oraliq, siljish: 0 };
  const os = (tomon: "chap" | "ong") => {
    const { oraliq: yangi, siljish } = kengaytir(osgan.oraliq, tomon);
    osgan = { oraliq: yangi, siljish: osgan.siljish + siljish };
  };
  while (kunFarqi(osgan.oraliq.bosh, dushanba) < LENTA_CHEKKA_KUN) os("chap");
  while (osgan.oraliq.soni - 1 - (kunFarqi(osgan.oraliq.bosh, dushanba) + 6) < LENTA_CHEKKA_KUN) os("ong");
  return osgan;
}

/** A day wholly in view stays where it is; another brings its week. */
export function fokusOfseti(
  x: number,
  kun: SanaKalit,
  oraliq: LentaOraligi,
  qadam: number,
  eni: number,
): number {
  const joy = kunFarqi(oraliq.bosh, kun) * qadam;
  const korinadi = joy >= x - 0.5 && joy + qadam - LENTA_GAP <= x + eni + 0.5;
  return korinadi ? x : boshlangichOfset(kun, oraliq, qadam);
}

export const haftaSiljishOfseti = (x: number, yon: -1 | 1, qadam: number): number =>
  Math.max(0, x + yon * 7 * qadam);
