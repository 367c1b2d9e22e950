/*
 * Judges temperature readings against a norm and sums them up by day and by period. A reading goes
 * through haroratYuzdanBir first, which makes it a whole number of hundredths; comparing, adding
 * and finding extremes happen in that unit, and yuzdanBirdanC turns the result back into degrees
 * at the end. This keeps the limits exact, where floating-point degrees could put a reading on the
 * wrong side. A missing reading or norm gives null, not a verdict.
 */
import { butunBol } from "./butun";
import { kalitBoyicha } from "./jadval";
import { kodTaqqosla } from "./matn";
import { HARORAT_CHEGARA_YUZDAN } from "./meyor";
import { mingdanBir } from "./miqdor";
import { yaxlit } from "./son";
import type { AnalitikaKuni, SanaKalit } from "./turlar";

/** The range in which a typed reading is believed. */
export const HARORAT_KIRITISH_CHEGARASI = { minC: -40, maxC: 60 } as const;

export type HaroratHolati = "yashil" | "sariq" | "qizil";
export type HaroratYonalishi = "norma" | "sovuq" | "issiq";
type Harorat = string | number;

/** a ÷ b to the nearest whole number, a half going away from zero. */
export function simmetrikYaxlit(a: number, b: number): number {
  // The size is divided without its sign, which is put back afterwards, so that 5 and −5 round to
  // the same distance from zero.
  const bolinma = butunBol(Math.abs(a), b);
  // Subtracting from 0 keeps a small negative value that rounds to nothing at 0; a plain minus
  // sign would give −0.
  return a < 0 ? 0 - bolinma : bolinma;
}

/** Temperatures are compared and averaged as whole hundredths of a degree; a mean may have more decimals. */
export function haroratYuzdanBir(harorat: Harorat): number {
  // A number is rounded to three decimals before it becomes thousandths, then the last digit is
  // rounded away: 36.125 → 36125 → 3613. Text goes to mingdanBir unchanged.
  return simmetrikYaxlit(mingdanBir(typeof harorat === "number" ? yaxlit(harorat, 3) : harorat), 10);
}

export function yuzdanBirdanC(yuzdan: number): number {
  return yuzdan / 100;
}

/**
 * Both sides are rounded before they are subtracted: 33.3 against 32 is 3330 − 3200 = 130, exactly
 * 1.3 degrees.
 */
function ogishYuzdan(harorat: Harorat | null, meyor: Harorat | null): number | null {
  return harorat == null || meyor == null ? null : haroratYuzdanBir(harorat) - haroratYuzdanBir(meyor);
}

export function haroratOgishi(harorat: Harorat | null, meyor: Harorat | null): number | null {
  const ogish = ogishYuzdan(harorat, meyor);
  return ogish == null ? null : yuzdanBirdanC(ogish);
}

export function haroratHolati(harorat: Harorat | null, meyor: Harorat | null): HaroratHolati | null {
  const ogish = ogishYuzdan(harorat, meyor);
  if (ogish == null) return null;
  // A deviation right on a limit belongs to the milder state, in both directions.
  if (Math.abs(ogish) <= HARORAT_CHEGARA_YUZDAN.yashil) return "yashil";
  return Math.abs(ogish) <= HARORAT_CHEGARA_YUZDAN.sariq ? "sariq" : "qizil";
}

export function haroratYonalishi(harorat: Harorat | null, meyor: Harorat | null): HaroratYonalishi | null {
  const ogish = ogishYuzdan(harorat, meyor);
  if (ogish == null) return null;
  // This is the same limit as in haroratHolati, so "norma" and "yashil" always go together. If one
  // of them changes, the other has to follow.
  if (Math.abs(ogish) <= HARORAT_CHEGARA_YUZDAN.yashil) return "norma";
  return ogish < 0 ? "sovuq" : "issiq";
}

export function haroratOlchovBahosi(
  harorat: number | null,
  meyor: Harorat | null,
): { ogish: number; holat: HaroratHolati; yonalish: HaroratYonalishi } | null {
  const ogish = haroratOgishi(harorat, meyor);
  const holat = haroratHolati(harorat, meyor);
  const yonalish = haroratYonalishi(harorat, meyor);
  // The three values are null in the same cases, namely when the reading or the norm is missing;
  // the checks also narrow their types.
  return ogish == null || holat == null || yonalish == null ? null : { ogish, holat, yonalish };
}

/** The green band around a norm. */
export function haroratOraligi(meyor: Harorat | null): { pastC: number; yuqoriC: number } | null {
  if (meyor == null) return null;
  // The norm is rounded before the band is added, so the edges shown are the ones that
  // haroratHolati compares with.
  const yuzdan = haroratYuzdanBir(meyor);
  const { yashil } = HARORAT_CHEGARA_YUZDAN;
  return { pastC: yuzdanBirdanC(yuzdan - yashil), yuqoriC: yuzdanBirdanC(yuzdan + yashil) };
}

export function haroratKiritishXatosi(harorat: Harorat): string | null {
  const { minC, maxC } = HARORAT_KIRITISH_CHEGARASI;
  const yuzdan = haroratYuzdanBir(harorat);
  // The rounded value is tested, so 60.004 is still accepted as 60.00. Both ends of the range are
  // allowed.
  return yuzdan < minC * 100 || yuzdan > maxC * 100 ? "Harorat −40…60 °C oralig'ida bo'lsin" : null;
}

export interface HaroratKuni {
  ortacha: number;
  min: number;
  max: number;
  soni: number;
}

/**
 * Takes a sum in hundredths and rounds once more: 9200 over 3 readings is 3066.67, so 3067, or
 * 30.67 degrees. soni must not be 0.
 */
const ortachaC = (jami: number, soni: number) => yuzdanBirdanC(simmetrikYaxlit(jami, soni));

export function haroratKunAgregati(olchovlar: readonly Harorat[]): HaroratKuni | null {
  // Without this return an empty day would divide by zero and give infinite extremes.
  if (olchovlar.length === 0) return null;
  let jami = 0;
  let min = Infinity;
  let max = -Infinity;
  for (const olchov of olchovlar) {
    const yuzdan = haroratYuzdanBir(olchov);
    jami += yuzdan;
    min = Math.min(min, yuzdan);
    max = Math.max(max, yuzdan);
  }
  return {
    ortacha: ortachaC(jami, olchovlar.length),
    min: yuzdanBirdanC(min),
    max: yuzdanBirdanC(max),
    soni: olchovlar.length,
  };
}

export function haroratKunlari(
  olchovlar: readonly { sana: SanaKalit; haroratC: Harorat }[],
): Map<SanaKalit, HaroratKuni> {
  const kunlar = kalitBoyicha(olchovlar, (o) => o.sana);
  // The non-null assertion rests on each group holding at least one reading; haroratKunAgregati
  // returns null only for an empty list.
  return new Map(
    Array.from(kunlar, ([sana, kun]) => [sana, haroratKunAgregati(kun.map((o) => o.haroratC))!]),
  );
}

/**
 * dan, gacha and kunSoni also cover days without a reading; kiritilmagan says how many of those
 * there are.
 */
export interface HaroratStatistikasi {
  dan: SanaKalit;
  gacha: SanaKalit;
  kunSoni: number;
  kiritilmagan: number;
  ortacha: number | null;
  min: { qiymat: number; sana: SanaKalit } | null;
  maks: { qiymat: number; sana: SanaKalit } | null;
}

/** A period of temperature days; today is left out, since it is still being filled. */
export function haroratStatistikasi(
  kunlar: readonly Pick<AnalitikaKuni, "sana" | "jami" | "bugunmi">[],
): HaroratStatistikasi | null {
  // filter makes a new array, so the sort doesn't reorder the caller's list. The ascending order
  // is needed for dan and gacha and for the choice between equal extremes below.
  const otgan = kunlar.filter((k) => !k.bugunmi).sort((a, b) => kodTaqqosla(a.sana, b.sana));
  if (otgan.length === 0) return null;
  let jami = 0;
  let soni = 0;
  let min: { yuzdan: number; sana: SanaKalit } | null = null;
  let maks: { yuzdan: number; sana: SanaKalit } | null = null;
  for (const kun of otgan) {
    if (kun.jami == null) continue;
    // Each day has the same weight in the mean, however many readings stand behind its value.
    const yuzdan = haroratYuzdanBir(kun.jami);
    jami += yuzdan;
    soni++;
    // The strict comparison keeps the first of equal values, which is the earlier day thanks to
    // the sort; with <= the latest would win.
    if (min == null || yuzdan < min.yuzdan) min = { yuzdan, sana: kun.sana };
    if (maks == null || yuzdan > maks.yuzdan) maks = { yuzdan, sana: kun.sana };
  }
  return {
    dan: otgan[0]!.sana,
    gacha: otgan.at(-1)!.sana,
    kunSoni: otgan.length,
    kiritilmagan: otgan.length - soni,
    ortacha: soni === 0 ? null : ortachaC(jami, soni),
    min: min && { qiymat: yuzdanBirdanC(min.yuzdan), sana: min.sana },
    maks: maks && { qiymat: yuzdanBirdanC(maks.yuzdan), sana: maks.sana },
  };
}
