import { type KunlikMeyor, ROSS308_YEM_G } from "./meyor";
import { kunQosh, sanaKalitMi } from "./sana";
import { donaMi, kiritilganmi, musbatmi } from "./son";
import type { SanaKalit } from "./turlar";

/** The forecast looks a year ahead; feed that lasts longer counts as a year's. */
export const YEM_PROGNOZ_UFQ = 365;
/** Bounds of the factor between what the birds eat and their norm. */
export const YEM_TUZATISH_ENG_KAM = 0.5;
export const YEM_TUZATISH_ENG_KOP = 1.5;

export interface YemIstemolchisi {
  tirikBosh: number | null;
  yoshBugun: number;
  /** The batch's own norm, grams by age day. */
  meyorG?: KunlikMeyor | null;
}

/** Three decimals, a half going up: the feed rules don't use the nudge of `yaxlit`. */
export const uchXona = (x: number): number => Math.round(x * 1000) / 1000;

export const musbatYoki = (x: number | null | undefined, aksHolda: number): number =>
  musbatmi(x) ? x : aksHolda;

/** The norm of an age, carried over days without one: back from the next day that has it, and on past the last. */
export function yemMeyoriDavomli(meyorG: KunlikMeyor, yosh: number): number | null {
  if (!donaMi(yosh)) return null;
  for (let kun = yosh; kun < meyorG.length; kun++) {
    const g = meyorG[kun];
    if (g != null) return g;
  }
  return yosh < meyorG.length ? null : (meyorG.findLast((g) => g != null) ?? null);
}

/** Feed that the batches need by their norms on the day that lies `siljish` days ahead. */
export function yemMeyorKunKg(
  partiyalar: readonly YemIstemolchisi[],
  siljish: number,
  meyorG: KunlikMeyor = ROSS308_YEM_G,
): number | null {
  let gramm = 0;
  for (const p of partiyalar) {
    const g = yemMeyoriDavomli(p.meyorG ?? meyorG, p.yoshBugun + siljish);
    if (g == null) return null;
    gramm += (p.tirikBosh ?? 0) * g;
  }
  return gramm / 1000;
}

export interface YemPrognozi {
  /** Days that the stock lasts. */
  kun: number;
  bugungiSarfKg: number;
}

export function yemPrognozKun(
  zaxiraKg: number | null,
  partiyalar: readonly YemIstemolchisi[],
  meyorG: KunlikMeyor = ROSS308_YEM_G,
  koef = 1,
  qoshimchaKg = 0,
): YemPrognozi | null {
  if (!kiritilganmi(zaxiraKg)) return null;
  const yeydiganlar = partiyalar.filter((p) => musbatmi(p.tirikBosh) && donaMi(p.yoshBugun));
  const k = musbatYoki(koef, 1);
  const qoshimcha = musbatYoki(qoshimchaKg, 0);
  const bugungi = yemMeyorKunKg(yeydiganlar, 0, meyorG);
  if (bugungi == null || bugungi <= 0) return null;
  const prognoz = (kun: number): YemPrognozi => ({ kun, bugungiSarfKg: uchXona(bugungi * k + qoshimcha) });
  if (zaxiraKg <= 0) return prognoz(0);
  let qoldi = zaxiraKg;
  for (let kun = 0; kun < YEM_PROGNOZ_UFQ; kun++) {
    const meyor = yemMeyorKunKg(yeydiganlar, kun, meyorG);
    if (meyor == null) return null;
    const kerak = meyor * k + qoshimcha;
    if (kerak <= 0) continue;
    if (qoldi < kerak) return prognoz(uchXona(kun + qoldi / kerak));
    qoldi -= kerak;
  }
  return prognoz(YEM_PROGNOZ_UFQ);
}

export interface YemPrognozHolati {
  kun: number | null;
  bugungiSarfKg: number;
  /** No bird is left to eat this feed. */
  ehtiyojYoq: boolean;
}

export function yemPrognozHolati(
  zaxiraKg: number | null,
  partiyalar: readonly YemIstemolchisi[],
  meyorG: KunlikMeyor = ROSS308_YEM_G,
  koef = 1,
  qoshimchaKg = 0,
): YemPrognozHolati | null {
  if (partiyalar.length === 0 || partiyalar.some((p) => p.tirikBosh !== 0)) {
    const prognoz = yemPrognozKun(zaxiraKg, partiyalar, meyorG, koef, qoshimchaKg);
    return prognoz && { ...prognoz, ehtiyojYoq: false };
  }
  const qoshimcha = musbatYoki(qoshimchaKg, 0);
  if (qoshimcha === 0) return { kun: null, bugungiSarfKg: 0, ehtiyojYoq: true };
  if (!kiritilganmi(zaxiraKg)) return null;
  const kun = zaxiraKg <= 0 ? 0 : Math.min(YEM_PROGNOZ_UFQ, uchXona(zaxiraKg / qoshimcha));
  return { kun, bugungiSarfKg: uchXona(qoshimcha), ehtiyojYoq: false };
}

export function tuzatishChegarasida(koef: number): number {
  return Math.min(YEM_TUZATISH_ENG_KOP, Math.max(YEM_TUZATISH_ENG_KAM, koef));
}

/** What was given on some days against their norm. */
export interface YemKuni {
  faktKg: number | null;
  meyorKg: number | null;
}

export function yemTuzatishKoef(kunlar: readonly YemKuni[]): number {
  let fakt = 0;
  let meyor = 0;
  for (const { faktKg, meyorKg } of kunlar) {
    if (!kiritilganmi(faktKg) || !kiritilganmi(meyorKg)) continue;
    fakt += faktKg;
    meyor += meyorKg;
  }
  return fakt <= 0 || meyor <= 0 ? 1 : tuzatishChegarasida(fakt / meyor);
}

export function yemTugashSana(bugun: SanaKalit, kun: number | null): SanaKalit | null {
  return kiritilganmi(kun) && kun >= 0 ? kunQosh(bugun, Math.floor(kun)) : null;
}

export function yemZaxiraMatni(yemNomi: string | null, kun: number, tugashSana: SanaKalit | null): string {
  const sana = sanaKalitMi(tugashSana) ? ` (${tugashSana.slice(8)}.${tugashSana.slice(5, 7)})` : "";
  return `${yemNomi?.trim() || "Yem"} ${Math.max(0, Math.floor(kun))} kunga yetadi${sana}`;
}

export function yemEslatmaMatni(kun: number, tugashSana: SanaKalit | null): string {
  return yemZaxiraMatni("Yem", kun, tugashSana);
}
