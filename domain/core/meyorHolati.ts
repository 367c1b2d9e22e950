import type { AnalitikaBolimi } from "./analitika";
import { haroratHolati } from "./harorat";
import { NOBUD_VET_BP, SUV_YEM_MEYOR_CHEGARA_FOIZ, TUSHISH_CHEGARA_FOIZ } from "./meyor";
import { yaxlitMing } from "./miqdor";
import { type VaznNuqtasi, vaznKunHolatlari } from "./olchash";
import { foiz, kiritilganmi } from "./son";
import type { AnalitikaKuni, MeyorRangi } from "./turlar";

type Taqqos = { farq: number; oldingi: number };

/** The change since the day before and what it started from: per head, or in thousandths of the day's total. */
function kunTaqqosi({ jami, farq, boshga, boshgaFarq }: AnalitikaKuni): Taqqos | null {
  if (jami == null) return null;
  if (boshga != null) {
    return boshgaFarq == null ? null : { farq: boshgaFarq, oldingi: boshga - boshgaFarq };
  }
  if (farq == null) return null;
  const ming = yaxlitMing(farq);
  return { farq: ming, oldingi: yaxlitMing(jami) - ming };
}

/** A comparison that can be judged: of a finished day, with something to start from. */
function baholanadiganTaqqos(kun: AnalitikaKuni | undefined): Taqqos | null {
  const taqqos = kun && !kun.bugunmi ? kunTaqqosi(kun) : null;
  return taqqos && taqqos.oldingi > 0 ? taqqos : null;
}

/** Per head or of the total, as the day allows: only its sign means the same everywhere. */
export function kechagiFarqi(kun: AnalitikaKuni): number | null {
  return kunTaqqosi(kun)?.farq ?? null;
}

export function kechagidanFoiz(kun: AnalitikaKuni): number | null {
  const taqqos = baholanadiganTaqqos(kun);
  return taqqos && foiz(taqqos.farq, taqqos.oldingi);
}

const tushganmi = (t: Taqqos | null) => !!t && 100 * t.farq <= -TUSHISH_CHEGARA_FOIZ * t.oldingi;

/** Water and feed should grow every day: two days tell a bad day from a trend. */
function oqimHolati(
  bolim: AnalitikaBolimi,
  bugungi: Taqqos | null,
  kechagi: Taqqos | null,
): MeyorRangi | null {
  if (!bugungi) return null;
  if (tushganmi(bugungi)) return tushganmi(kechagi) ? "qizil" : "sariq";
  if (bolim === "suv" && bugungi.farq <= 0 && kechagi && kechagi.farq <= 0) return "sariq";
  return bugungi.farq >= 0 ? "yashil" : "kulrang";
}

/** Of a finished day. The bar of the day that is being written has its own limit: `tolishHolati`. */
function nobudHolati({ jami, meyor, tirikBosh }: AnalitikaKuni): MeyorRangi | null {
  if (jami == null || meyor == null || tirikBosh == null || tirikBosh <= 0) return null;
  const boshBp = yaxlitMing(jami) * 10;
  if (boshBp <= meyor * tirikBosh) return "yashil";
  return boshBp <= NOBUD_VET_BP * tirikBosh ? "sariq" : "qizil";
}

/** The colour of each day; `oldingiTortish` is the last weighing before the period. */
export function analitikaKunHolatlari(
  bolim: AnalitikaBolimi,
  kunlar: readonly AnalitikaKuni[],
  oldingiTortish: VaznNuqtasi | null = null,
): (MeyorRangi | null)[] {
  if (bolim === "vazn") return vaznKunHolatlari(kunlar, oldingiTortish);
  return kunlar.map((kun, i) => {
    if (kun.bugunmi || kun.jami == null) return null;
    if (bolim === "harorat") return haroratHolati(kun.jami, kun.meyor);
    if (bolim === "nobud") return nobudHolati(kun);
    return oqimHolati(bolim, baholanadiganTaqqos(kun), baholanadiganTaqqos(kunlar[i - 1]));
  });
}

export function meyorNisbatHolati(
  qiymat: number | null,
  meyor: number | null,
): "yashil" | "sariq" | "qizil" | null {
  if (qiymat == null || meyor == null || meyor <= 0) return null;
  const farq = 100 * (qiymat - meyor);
  const chegara = SUV_YEM_MEYOR_CHEGARA_FOIZ * meyor;
  return farq > chegara ? "sariq" : farq < -chegara ? "qizil" : "yashil";
}

/** The day's norm for all heads, in the section's own unit. */
export function kunMeyorJami(
  bolim: AnalitikaBolimi,
  meyor: number | null,
  tirikBosh: number | null,
): number | null {
  if (meyor == null || tirikBosh == null || tirikBosh <= 0) return null;
  if (bolim === "suv" || bolim === "yem") return (meyor * tirikBosh) / 1000;
  return bolim === "nobud" ? (meyor * tirikBosh) / 10_000 : null;
}

/** How far a value fills its norm: the bar's width from 0 to 100, and the percent without that limit. */
export interface MeyorTolishi {
  eni: number;
  foiz: number;
  holat: MeyorRangi;
}

function tolishHolati(bolim: AnalitikaBolimi, qiymat: number, meyor: number): MeyorRangi {
  if (bolim === "nobud") return qiymat > meyor ? "qizil" : "yashil";
  const holat = meyorNisbatHolati(qiymat, meyor);
  // the day isn't over: below the norm is no fault yet
  return holat === "yashil" || holat === "sariq" ? holat : "jarayonda";
}

export function meyorTolishi(
  bolim: AnalitikaBolimi,
  qiymat: number | null,
  meyor: number | null,
): MeyorTolishi | null {
  if (meyor == null || meyor <= 0) return null;
  const ulush = (100 * (qiymat ?? 0)) / meyor;
  if (Math.abs(ulush) > Number.MAX_SAFE_INTEGER) return null;
  return {
    eni: Math.min(100, Math.max(0, ulush)),
    foiz: Math.round(ulush),
    holat: tolishHolati(bolim, qiymat ?? 0, meyor),
  };
}

export function meyorTolishiKeyin(
  bolim: AnalitikaBolimi,
  qiymat: number | null,
  yozilayotgan: number | null | undefined,
  meyor: number | null,
): MeyorTolishi | null {
  return kiritilganmi(yozilayotgan) ? meyorTolishi(bolim, (qiymat ?? 0) + yozilayotgan, meyor) : null;
}
