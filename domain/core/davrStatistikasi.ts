import { NOBUD_SABABLARI } from "./boshHodisa";
import { butunBol } from "./butun";
import { kodTaqqosla } from "./matn";
import { kechagiFarqi } from "./meyorHolati";
import { mingdanBir, mingdanBirdanMiqdor } from "./miqdor";
import { jamla, musbatButunmi, yaxlit } from "./son";
import type { AnalitikaKuni, SanaKalit } from "./turlar";

/** The most deaths that a batch may have had by an age, in basis points: a base, and more for each day. */
export const EI_ASOS_BP = 100;
export const EI_KUNLIK_BP = 6;
/** The most deaths of age days 0 to 7, in basis points. */
export const BIR_HAFTA_CHEGARA_BP = 70;

export const SABAB_KORSATILMAGAN = "KORSATILMAGAN";
/** Birds that were sorted out are counted among the dead. */
export const SABAB_SARALANDI = "SARALANDI";

/** The value as a whole percent of the norm. */
export function meyorningFoizi(qiymat: number | null, meyor: number | null): number | null {
  if (qiymat == null || qiymat < 0 || meyor == null || meyor <= 0) return null;
  return butunBol(qiymat * 100, meyor);
}

/** Thousandths of heads as basis points of the live ones. */
function bazisPunkt(ming: number, tirikBosh: number | null): number | null {
  return tirikBosh == null || tirikBosh <= 0 ? null : butunBol(ming * 10, tirikBosh);
}

const otganKunlar = (kunlar: readonly AnalitikaKuni[]) => kunlar.filter((k) => !k.bugunmi);

export interface DavrStatistikasi {
  dan: SanaKalit;
  gacha: SanaKalit;
  kunSoni: number;
  kiritilmagan: number;
  jami: number | null;
  /** Sums over the days with a value per head, and how much of the norm that is. */
  boshga: number | null;
  meyor: number | null;
  meyorFoizi: number | null;
  /** The sum in basis points of the first day's live heads. */
  bp: number | null;
}

export function davrStatistikasi(kunlar: readonly AnalitikaKuni[]): DavrStatistikasi | null {
  const otgan = otganKunlar(kunlar).sort((a, b) => kodTaqqosla(a.sana, b.sana));
  const birinchi = otgan[0];
  if (!birinchi) return null;
  const kiritilgan = otgan.filter((k) => k.jami != null);
  const boshgali = kiritilgan.filter((k) => k.boshga != null);
  // The server's figures may carry the dust of binary fractions
  const ming = kiritilgan.reduce((s, k) => s + mingdanBir(yaxlit(k.jami!, 3)), 0);
  const boshga = boshgali.length === 0 ? null : jamla(...boshgali.map((k) => k.boshga));
  const meyor = boshgali.length === 0 ? null : jamla(...boshgali.map((k) => k.meyor));
  return {
    dan: birinchi.sana,
    gacha: otgan.at(-1)!.sana,
    kunSoni: otgan.length,
    kiritilmagan: otgan.length - kiritilgan.length,
    jami: kiritilgan.length === 0 ? null : mingdanBirdanMiqdor(ming),
    boshga,
    meyor,
    meyorFoizi: meyorningFoizi(boshga, meyor),
    bp: kiritilgan.length === 0 ? null : bazisPunkt(ming, birinchi.tirikBosh),
  };
}

export interface NobudYigmasi {
  bosh: number;
  /** Basis points of the live heads on the first of the days. */
  bp: number | null;
  kunSoni: number;
}

function nobudlarYigmasi(kunlar: readonly AnalitikaKuni[]): NobudYigmasi | null {
  if (kunlar.length === 0) return null;
  let ming = 0;
  for (const { jami } of kunlar) {
    if (jami == null) return null;
    ming += mingdanBir(jami);
  }
  return {
    bosh: mingdanBirdanMiqdor(ming),
    bp: bazisPunkt(ming, kunlar[0]!.tirikBosh),
    kunSoni: kunlar.length,
  };
}

export function nobudYigmasi(kunlar: readonly AnalitikaKuni[]): NobudYigmasi | null {
  return nobudlarYigmasi(otganKunlar(kunlar));
}

/** Only for days that begin with the batch: its first live heads are what the share is counted from. */
export function birinchiHaftaNobudi(kunlar: readonly AnalitikaKuni[]): NobudYigmasi | null {
  const hafta = otganKunlar(kunlar).filter((k) => k.yosh != null && k.yosh >= 0 && k.yosh <= 7);
  return hafta[0]?.yosh === 0 ? nobudlarYigmasi(hafta) : null;
}

export function eiChegarasiBp(yosh: number | null | undefined): number | null {
  return yosh == null || yosh < 0 ? null : EI_ASOS_BP + EI_KUNLIK_BP * yosh;
}

/** For how many days, counted back from yesterday, the value hasn't grown. */
export function osmaganKunlar(kunlar: readonly AnalitikaKuni[]): number {
  const orqaga = otganKunlar(kunlar).reverse();
  const osgan = orqaga.findIndex((k) => (kechagiFarqi(k) ?? 1) > 0);
  return osgan < 0 ? orqaga.length : osgan;
}

export function boshgaYigmasi(
  kunlar: readonly AnalitikaKuni[],
): { yigma: number; meyorYigma: number | null; kunSoni: number } | null {
  const otgan = otganKunlar(kunlar);
  const yigma = otgan.length === 0 ? null : jamla(...otgan.map((k) => k.boshga));
  if (yigma == null) return null;
  return { yigma, meyorYigma: jamla(...otgan.map((k) => k.meyor)), kunSoni: otgan.length };
}

/** Whole grams a head. */
export function ortachaVaznG(jamiVaznKg: string | number, bosh: number | null): number | null {
  if (!musbatButunmi(bosh)) return null;
  const gramm = mingdanBir(jamiVaznKg);
  return gramm < 0 ? null : butunBol(gramm, bosh!);
}

/** Feed per gram of live weight, in thousandths. */
export function fcrMing(yemG: number | null, vaznG: number | null): number | null {
  return yemG == null || vaznG == null || yemG < 0 || vaznG <= 0 ? null : butunBol(yemG * 1000, vaznG);
}

export interface PartiyaFcri {
  /** Age on the weighing day. */
  kun: number | null;
  vaznG: number;
  /** Feed eaten by each head since the first day. */
  yigmaG: number | null;
  fcr: number | null;
  /** Days whose feed per head is unknown: one of them leaves the ratio unknown too. */
  toliqEmas: number;
  meyorFcr: number | null;
  meyorVaznG: number | null;
}

/** `kunlar` are the feed days from the batch's first day to the weighing. */
export function partiyaFcri(
  kunlar: readonly AnalitikaKuni[],
  tortish: { jamiVaznKg: string | number; bosh: number | null },
  meyorlar: Record<"fcr" | "vazn", (yosh: number | null) => number | null>,
): PartiyaFcri | null {
  const oxirgi = kunlar.at(-1);
  const vaznG = ortachaVaznG(tortish.jamiVaznKg, tortish.bosh);
  if (!oxirgi || vaznG == null) return null;
  const yigmaG = jamla(...kunlar.map((k) => k.boshga));
  const fcr = fcrMing(yigmaG, vaznG);
  if (yigmaG != null && fcr == null) return null;
  return {
    kun: oxirgi.yosh,
    vaznG,
    yigmaG,
    fcr,
    toliqEmas: kunlar.filter((k) => k.boshga == null).length,
    meyorFcr: meyorlar.fcr(oxirgi.yosh),
    meyorVaznG: meyorlar.vazn(oxirgi.yosh),
  };
}

function sababNomi(sabab: string): string {
  if (sabab === SABAB_KORSATILMAGAN) return "Ko'rsatilmagan";
  if (sabab === SABAB_SARALANDI) return "Saralandi";
  return NOBUD_SABABLARI.find((s) => s.kalit === sabab)?.nom ?? sabab;
}

/** Dead heads by reason, most first. */
export function nobudSabablari(
  yozuvlar: readonly { bosh: number | null; sabab: string | null }[],
): { sabab: string; nom: string; bosh: number }[] {
  const boshlar = new Map<string, number>();
  for (const { bosh, sabab } of yozuvlar) {
    if (bosh == null || bosh <= 0) continue;
    const kalit = sabab?.trim() ? sabab : SABAB_KORSATILMAGAN;
    boshlar.set(kalit, (boshlar.get(kalit) ?? 0) + bosh);
  }
  return Array.from(boshlar, ([sabab, bosh]) => ({ sabab, nom: sababNomi(sabab), bosh })).sort(
    (a, b) => b.bosh - a.bosh || kodTaqqosla(a.sabab, b.sabab),
  );
}
