/*
 * Turns weighings of birds into a daily average in grams, judges that average against the norm,
 * and says when the next weighing is due. Kilograms are first read into whole thousandths, which
 * are grams, so that sums and comparisons stay in integers. The averaging functions share one
 * summing step, and the colours use both the distance from the norm and the growth since the last
 * weighed day. Nothing is kept between calls, so the caller supplies the earlier weighing when a
 * period begins after it.
 */
import { butunBol } from "./butun";
import { VAZN_CHEGARA_FOIZ, VAZN_RANGSIZ_KUN } from "./meyor";
import { mingdanBir, yaxlitMing } from "./miqdor";
import { donaMi, kiritilganmi, sonMatn } from "./son";
import type { AnalitikaKuni, KalitNom, MeyorRangi } from "./turlar";

export const VAZN_REJIMLARI = [
  { kalit: "HAFTALIK", nom: "Haftalik" },
  { kalit: "HAR_KUNI", nom: "Har kuni" },
] as const satisfies readonly KalitNom[];
export type VaznRejimi = (typeof VAZN_REJIMLARI)[number]["kalit"];
export const VAZN_REJIMI_STANDART: VaznRejimi = "HAFTALIK";

/** Where in the house a weighing is taken. */
export const VAZN_JOYLARI = [
  { kalit: "ESHIK", nom: "Eshik oldi" },
  { kalit: "ORTA", nom: "O'rta" },
  { kalit: "OXIRI", nom: "Oxiri" },
] as const satisfies readonly KalitNom[];
export type VaznJoyi = (typeof VAZN_JOYLARI)[number]["kalit"];

/** Heads weighed together, or every bird on its own. */
export type VaznUsuli = "GURUH" | "YAKKA";

/** The most single weighings of one sample. */
export const VAZN_TORTISH_MAX = 1000;

export interface VaznNamunasi {
  jamiVaznKg: string | number;
  olchanganBosh: number;
}

/** The average weight at one age, beside the breed's. */
export interface VaznNuqtasi {
  yosh: number | null;
  g: number;
  meyor: number | null;
}

/** Grams gained since the previous weighing, and what the norm gained meanwhile. */
export interface VaznOsishi {
  osishG: number;
  meyorOsishG: number;
}

export function vaznRejimiMi(x: unknown): x is VaznRejimi {
  return VAZN_REJIMLARI.some((r) => r.kalit === x);
}

/**
 * Anything that isn't a known mode falls back to the weekly default instead of failing.
 */
export function vaznRejimiOqi(x: unknown): VaznRejimi {
  return vaznRejimiMi(x) ? x : VAZN_REJIMI_STANDART;
}

export function vaznJoyiMi(x: unknown): x is VaznJoyi {
  return VAZN_JOYLARI.some((j) => j.kalit === x);
}

/**
 * Age 0 is a weighing day in the weekly mode too, since 0 % 7 is 0.
 */
export function vaznOlchashKunimi(yosh: number | null | undefined, rejim: VaznRejimi): boolean {
  return donaMi(yosh) && (rejim === "HAR_KUNI" || yosh % 7 === 0);
}

export function keyingiOlchashYoshi(
  yosh: number | null | undefined,
  bugunOlchandi: boolean,
  rejim: VaznRejimi,
): number | null {
  if (!donaMi(yosh)) return null;
  const qadam = rejim === "HAR_KUNI" ? 1 : 7;
  // Rounds the age up to the next multiple of the step: on day 15 of a weekly schedule ceil(15 /
  // 7) * 7 = 21. A scheduled day yields itself, so the line below must move one step on once
  // today's weighing is done, from 14 to 21.
  const keyingi = Math.ceil(yosh / qadam) * qadam;
  return bugunOlchandi && keyingi === yosh ? keyingi + qadam : keyingi;
}

export function vaznOlchashVazifasimi(
  yosh: number | null | undefined,
  bugunOlchandi: boolean,
  rejim: VaznRejimi,
): boolean {
  return !bugunOlchandi && vaznOlchashKunimi(yosh, rejim);
}

/** All grams and heads of a day's samples; the average stands in only where there is no sample. */
function kunYigindisi(
  namunalar: readonly VaznNamunasi[],
  ortachaKg: string | number | null | undefined,
): { gramm: number; bosh: number } | null {
  // A day known only by its average counts as one head, so dividing by the heads gives that
  // average back. The -1 sends a missing average down the same path as a negative one, to null.
  if (namunalar.length === 0) {
    const gramm = ortachaKg == null ? -1 : yaxlitMing(ortachaKg);
    return gramm < 0 ? null : { gramm, bosh: 1 };
  }
  let gramm = 0;
  let bosh = 0;
  for (const n of namunalar) {
    // Rounds numbers first because a total may itself be a computed sum: 0.1 + 0.2 has to read as
    // 300 g, where a strict reading would throw on the extra decimals.
    gramm += yaxlitMing(n.jamiVaznKg);
    bosh += n.olchanganBosh;
  }
  return bosh <= 0 || gramm < 0 ? null : { gramm, bosh };
}

export function kunVazniG(
  namunalar: readonly VaznNamunasi[],
  ortachaKg?: string | number | null,
): number | null {
  const kun = kunYigindisi(namunalar, ortachaKg);
  // Null passes straight through; a day of 0 g is still an object here and so isn't mistaken for a
  // missing one.
  return kun && butunBol(kun.gramm, kun.bosh);
}

/** The unrounded average, for averages of averages. */
export function kunVazniXomG(
  namunalar: readonly VaznNamunasi[],
  ortachaKg?: string | number | null,
): number | null {
  const kun = kunYigindisi(namunalar, ortachaKg);
  return kun && kun.gramm / kun.bosh;
}

export function kunVazniBosh(
  namunalar: readonly VaznNamunasi[],
  ortachaKg?: string | number | null,
): number | null {
  const kun = kunYigindisi(namunalar, ortachaKg);
  // The single head that stands for a typed average was never counted, so it must not be reported
  // as a number of weighed birds.
  return kun && namunalar.length > 0 ? kun.bosh : null;
}

/** The weight that the chicks arrived with, as a sample of that day. */
export function kelishVazniNamunasi(
  jamiVaznKg: string | number | null | undefined,
  olchanganBosh: number | null | undefined,
): VaznNamunasi | null {
  if (jamiVaznKg == null) return null;
  // The head count is tested first, so the weight is parsed only when there are heads; parsing
  // throws on malformed text or a fourth decimal.
  if (!kiritilganmi(olchanganBosh) || olchanganBosh <= 0 || mingdanBir(jamiVaznKg) <= 0) return null;
  return { jamiVaznKg, olchanganBosh };
}

export function kelishBilanNamunalar(
  namunalar: readonly VaznNamunasi[],
  ortachaKg: string | number | null | undefined,
  kelish: VaznNamunasi | null,
): readonly VaznNamunasi[] {
  // The arrival weight stands in only when the day has neither samples nor a typed average;
  // otherwise it would override or mix with a real measurement.
  const olchanmagan = namunalar.length === 0 && ortachaKg == null;
  return olchanmagan && kelish ? [kelish] : namunalar;
}

export function vaznOsishi(joriy: VaznNuqtasi, oldingi: VaznNuqtasi | null): VaznOsishi | null {
  // Growth needs two known ages in strictly rising order; two weighings at the same age give null,
  // not a gain of zero.
  if (!oldingi || oldingi.yosh == null || joriy.yosh == null || oldingi.yosh >= joriy.yosh) return null;
  if (oldingi.meyor == null || joriy.meyor == null) return null;
  return { osishG: joriy.g - oldingi.g, meyorOsishG: joriy.meyor - oldingi.meyor };
}

export function vaznHolati(
  g: number | null,
  meyorG: number | null,
  yosh: number | null,
  osish: VaznOsishi | null,
): Exclude<MeyorRangi, "jarayonda"> | null {
  if (g == null || meyorG == null || yosh == null || yosh <= VAZN_RANGSIZ_KUN) return null;
  // Both sides are scaled by 100, which compares percentages without dividing by the norm. The
  // comparisons below are strict, so a weight exactly on the limit is still inside the band.
  const farq = 100 * (g - meyorG);
  const chegara = VAZN_CHEGARA_FOIZ * meyorG;
  if (farq > chegara) return "sariq";
  if (farq < -chegara) return "qizil";
  // Inside the band, grey means that the birds gained less than the norm did over the same days.
  // Without a usable earlier weighing the result is green.
  return osish && osish.osishG < osish.meyorOsishG ? "kulrang" : "yashil";
}

/** The colour of each day of a period; `oldingi` is the last weighing before it. */
export function vaznKunHolatlari(
  kunlar: readonly Pick<AnalitikaKuni, "yosh" | "jami" | "meyor" | "bugunmi">[],
  oldingi: VaznNuqtasi | null = null,
): (MeyorRangi | null)[] {
  let oxirgi = oldingi;
  return kunlar.map(({ yosh, jami, meyor, bugunmi }) => {
    if (jami == null) return null;
    const nuqta = { yosh, g: jami, meyor };
    const holat = bugunmi ? null : vaznHolati(jami, meyor, yosh, vaznOsishi(nuqta, oxirgi));
    // Must come after the colour is worked out, or the day would be compared with itself and show
    // no growth. Days without a weight return earlier and leave the reference alone, while today's
    // weight does replace it.
    oxirgi = nuqta;
    return holat;
  });
}

export function vaznMatni(g: number | null | undefined): string {
  if (!kiritilganmi(g)) return "—";
  // The unit is chosen after rounding, so 999.5 becomes "1,00 kg" and not "1000 g".
  return Math.round(g) < 1000 ? `${sonMatn(Math.round(g))} g` : `${sonMatn(g / 1000, 2)} kg`;
}

/** A day's weight; `ornigaG`, when there is one, is shown in its place. */
export function kunVazniMatni(g: number | null | undefined, ornigaG?: number | null): string {
  // The replacement shows only if the day has a weight of its own; without one the text stays a
  // dash.
  return vaznMatni(kiritilganmi(g) ? (ornigaG ?? g) : null);
}

export type TortishlarNamunasi =
  | { ok: true; jamiMing: number; jamiVaznKgMatn: string; olchanganBosh: number | null }
  | { ok: false; xato: string };

/** Checks single weighings against the total and the head count that were typed beside them. */
export function tortishlarNamunasi(
  tortishlar: readonly (string | number)[],
  jamiKg: number | null | undefined,
  olchanganBosh: number | null | undefined,
  usul: VaznUsuli,
): TortishlarNamunasi {
  const rad = (xato: string): TortishlarNamunasi => ({ ok: false, xato });
  const soni = tortishlar.length;
  if (soni === 0) return rad("Tortishlar bo'sh");
  if (soni > VAZN_TORTISH_MAX) return rad(`Tortishlar ${VAZN_TORTISH_MAX} tadan ko'p`);
  let jamiMing = 0;
  for (const [i, kg] of tortishlar.entries()) {
    // Zero and negative weights come back as a message, but malformed text or a fourth decimal
    // throws out of this function.
    const ming = mingdanBir(kg);
    if (ming <= 0) return rad(`${i + 1}-tortish 0 dan katta bo'lsin`);
    jamiMing += ming;
  }
  const jamiVaznKgMatn = (jamiMing / 1000).toFixed(3);
  // Compared in whole grams, so floating-point error in a kilogram sum can't cause a false
  // mismatch: 2.1 and 2.4 give 4500, equal to a typed 4.5.
  if (kiritilganmi(jamiKg) && mingdanBir(jamiKg) !== jamiMing) {
    return rad(`Jami vazn tortishlar yig'indisiga (${jamiVaznKgMatn} kg) mos emas`);
  }
  // One group weighing may hold several birds, so the typed head count is passed on unchecked, or
  // null if there is none.
  if (usul !== "YAKKA") return { ok: true, jamiMing, jamiVaznKgMatn, olchanganBosh: olchanganBosh ?? null };
  if (kiritilganmi(olchanganBosh) && olchanganBosh !== soni) {
    return rad(`Bittalab tortishda o'lchangan bosh tortishlar soniga (${soni}) teng bo'lsin`);
  }
  return { ok: true, jamiMing, jamiVaznKgMatn, olchanganBosh: soni };
}

/** Uniformity of the flock: the coefficient of variation of single weights, in percent. */
export function vaznCvFoiz(tortishlar: readonly (string | number)[]): number | null {
  if (tortishlar.length < 2) return null;
  const gramm = tortishlar.map(mingdanBir);
  const ortacha = gramm.reduce((jami, g) => jami + g, 0) / gramm.length;
  if (ortacha <= 0) return null;
  // Divides by one less than the count, the sample variance, which is why fewer than two weights
  // are refused above.
  const dispersiya = gramm.reduce((jami, g) => jami + (g - ortacha) ** 2, 0) / (gramm.length - 1);
  return Math.round((Math.sqrt(dispersiya) / ortacha) * 1000) / 10;
}
