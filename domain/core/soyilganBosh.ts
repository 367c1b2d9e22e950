/*
 * Counts the birds slaughtered on a day and spreads by-product weights over them as grams per
 * bird. Heads come from sold sales and from entries made by hand; the two are added, and the sale
 * is named as the source whenever it has heads. The batch report groups by-product lines by the
 * day of their lot, divides each sum by that day's heads, and hands the result to the text
 * functions near the end. A count of zero is passed on as null, so it reads as not entered.
 * Nothing here keeps state between calls.
 */
import { ortachaVaznG } from "./davrStatistikasi";
import { kalitBoyicha } from "./jadval";
import { kodTaqqosla } from "./matn";
import { mingdanBir, yaxlitMiqdorMatn } from "./miqdor";
import { kunOy, sanaMatn } from "./sana";
import { sonMatn } from "./son";
import { GOSHT_MAHSULOTLARI, mingdanKgMatn, SOYISH_CHIQISH_QISMI } from "./soyish";
import type { SanaKalit } from "./turlar";

/** Slaughters through a sale make the day's main head count once they are sold. */
export const KUN_BOSH_ASOSIY_USULLAR: readonly string[] = ["SAVDO"];
/**
 * A sale in another state adds no heads to the day.
 */
export const KUN_BOSH_ASOSIY_HOLAT = "SOTILDI";
/** Heads written by hand. */
export const KUN_BOSH_ZAXIRA_USUL = "QOLDA";
/**
 * By-product lines of lots with another method are left out of the batch report. This list is
 * separate from the one that governs head counts, so changing one doesn't change the other.
 */
export const QISM_ANALITIKA_LOT_USULLARI: readonly string[] = ["SAVDO"];
/**
 * The limit itself is still accepted. The error text below spells the number out, so the two must
 * change together.
 */
export const SOYILDI_BOSH_MAX = 1000000;

export interface SoyishLoti {
  id: string;
  sana: SanaKalit;
  bosh: number;
  usul: string;
  holat: string;
  /**
   * Null for a lot tied to no batch; its by-products then appear in the report of whichever batch
   * is asked for, in a group of their own.
   */
  broilerBatchId: string | null;
}

/**
 * The total and its source are null together, when both parts are 0; otherwise the total is the
 * sum of the parts.
 */
export interface KunBoshi {
  bosh: number | null;
  manba: "SAVDO" | "QOLDA" | null;
  savdo: number;
  qolda: number;
}

/**
 * Turns whatever isn't a positive whole number into 0, so the sums below never meet NaN, a
 * fraction or a negative.
 */
const sanoq = (x: unknown): number => (Number.isInteger(x) && (x as number) > 0 ? (x as number) : 0);

/**
 * Adds both sources but names just one: 120 sold and 30 by hand give 150 with "SAVDO" as the
 * source.
 */
export function kunBoshTanla(savdoBoshi: number | null, qoldaBoshi: number | null): KunBoshi {
  const savdo = sanoq(savdoBoshi);
  const qolda = sanoq(qoldaBoshi);
  return {
    bosh: savdo + qolda || null,
    manba: savdo > 0 ? "SAVDO" : qolda > 0 ? "QOLDA" : null,
    savdo,
    qolda,
  };
}

/**
 * Expects the lots of a single day: it has no date to check and adds up whatever it is given. The
 * extra sale heads come on top of those in the lots, so they must not be in the list already.
 */
export function kunSoyilganBosh(
  lotlar: readonly Pick<SoyishLoti, "bosh" | "usul" | "holat">[],
  qoshimchaSavdo = 0,
): KunBoshi {
  let savdo = sanoq(qoshimchaSavdo);
  let qolda = 0;
  for (const { bosh, usul, holat } of lotlar) {
    // An unsold sale fails this test and the next one too, so it is skipped rather than counted as
    // a manual entry.
    if (KUN_BOSH_ASOSIY_USULLAR.includes(usul) && holat === KUN_BOSH_ASOSIY_HOLAT) savdo += sanoq(bosh);
    else if (usul === KUN_BOSH_ZAXIRA_USUL) qolda += sanoq(bosh);
  }
  return kunBoshTanla(savdo, qolda);
}

export function kunSavdoBoshi(yozuv: { savdo?: unknown }): number {
  return sanoq(yozuv.savdo);
}

/** The meat itself is no by-product. */
const qoshimchaQismmi = (qism: string | null | undefined): qism is string =>
  !!qism && qism !== SOYISH_CHIQISH_QISMI;

/** Grams of a by-product from each bird. */
export function qismKgBoshG(
  qism: string | null | undefined,
  kg: string | number,
  bosh: number | null,
): number | null {
  return qoshimchaQismmi(qism) ? ortachaVaznG(kg, bosh) : null;
}

/** Says what the day's slaughter already holds, so that no bird is written down twice. */
export function kunSoyildiKorinishi(
  savdoBoshi: number | null,
  qoldaBoshi: number | null,
  sana: SanaKalit,
  bugun: SanaKalit,
): { jami: number; izoh: string | null } {
  const [savdo, qolda] = [sanoq(savdoBoshi), sanoq(qoldaBoshi)];
  const jami = savdo + qolda;
  const bugunmi = sana === bugun;
  let izoh: string | null = null;
  // Heads written by hand alone give no note, though they are still in the total.
  if (savdo > 0 && qolda > 0)
    izoh = `${bugunmi ? "Bugun" : sanaMatn(sana)} jami ${sonMatn(jami)} bosh: sotuvda ${sonMatn(savdo)}, qo'lda ${sonMatn(qolda)}`;
  else if (savdo > 0)
    izoh = `${bugunmi ? "Bugun sotuvda" : `${sanaMatn(sana)} sotuvida`} allaqachon ${sonMatn(savdo)} bosh kiritilgan`;
  return { jami, izoh };
}

export function soyildiBoshXatosi(bosh: number | null | undefined): string | null {
  // Must come before the whole-number check, which null would fail with a less fitting message.
  if (bosh == null) return "So'yilgan bosh sonini kiriting";
  if (!Number.isInteger(bosh)) return "So'yilgan bosh butun son bo'lsin";
  if (bosh <= 0) return "So'yilgan bosh 0 dan katta bo'lsin";
  return bosh > SOYILDI_BOSH_MAX ? "So'yilgan bosh juda katta (≤ 1 000 000)" : null;
}

/** The heads that a by-product line is spread over: the whole day's, or those of its scale slaughter. */
export interface QismBoshAsosi {
  bosh: number;
  manba: "SAVDO" | "QOLDA" | "LOT";
  kgBoshG: number | null;
}

/**
 * A lot from a sale takes the heads of the entire day, manual ones included; a scale slaughter
 * takes its own. So 8 kg gives 20 g per bird over a day of 400, but 40 g over a lot of 200.
 */
export function qismBoshMaydoni(qator: {
  qism: string | null;
  lotId: string | null;
  kg: string | number;
  /** Lots slaughtered through sales. */
  savdoSoyishIds: readonly string[];
  kunBosh: KunBoshi | null;
  taroziSoyishlar: readonly { id: string; bosh: number }[];
}): QismBoshAsosi | null {
  const { qism, lotId, kg, kunBosh } = qator;
  if (!qoshimchaQismmi(qism) || !lotId) return null;
  const asos = (bosh: number, manba: QismBoshAsosi["manba"]) => ({
    bosh,
    manba,
    kgBoshG: qismKgBoshG(qism, kg, bosh),
  });
  if (qator.savdoSoyishIds.includes(lotId)) {
    // With no known heads for the day the answer is null; the scale lots aren't tried instead.
    return kunBosh?.bosh && kunBosh.manba ? asos(kunBosh.bosh, kunBosh.manba) : null;
  }
  const soyish = qator.taroziSoyishlar.find((s) => s.id === lotId);
  return soyish && soyish.bosh > 0 ? asos(soyish.bosh, "LOT") : null;
}

export interface QismChiqishi {
  qism: string;
  kg: string;
  kgBoshG: number | null;
}
export interface QismKuni {
  sana: SanaKalit;
  bosh: number | null;
  manba: KunBoshi["manba"];
  /** By-products of this batch's lots, and of lots without a batch. */
  partiya: QismChiqishi[];
  partiyasiz: QismChiqishi[];
}

/**
 * Products keep the order of the list, and unknown ones share the place after its end. The sort is
 * stable, so those stay in the order they were first met.
 */
const tartibi = (qism: string): number => {
  const i = GOSHT_MAHSULOTLARI.findIndex((m) => m.kalit === qism);
  return i < 0 ? GOSHT_MAHSULOTLARI.length : i;
};

/**
 * The sums are turned into kilograms just once, here, and the grams per bird are worked out from
 * that same text.
 */
function chiqishlar(mingliklar: ReadonlyMap<string, number>, bosh: number | null): QismChiqishi[] {
  return Array.from(mingliklar, ([qism, ming]) => {
    const kg = mingdanKgMatn(ming);
    return { qism, kg, kgBoshG: ortachaVaznG(kg, bosh) };
  }).sort((a, b) => tartibi(a.qism) - tartibi(b.qism));
}

/** A batch's by-products by slaughter day, the latest first. */
export function qismAnalitikasi(
  lotlar: readonly SoyishLoti[],
  qatorlar: readonly { qism: string | null; lotId: string | null; kg: string | number }[],
  batchId: string,
): QismKuni[] {
  const lotlarIdda = new Map(lotlar.map((lot) => [lot.id, lot]));
  const kunlar = new Map<SanaKalit, Record<"partiya" | "partiyasiz", Map<string, number>>>();
  for (const { qism, lotId, kg } of qatorlar) {
    const lot = lotId == null ? undefined : lotlarIdda.get(lotId);
    // Drops the meat, lines without a lot or with an id not in the list, and lots of other
    // methods.
    if (!qoshimchaQismmi(qism) || !lot || !QISM_ANALITIKA_LOT_USULLARI.includes(lot.usul)) continue;
    if (lot.broilerBatchId != null && lot.broilerBatchId !== batchId) continue;
    // A day gets its entry from the first line that passes the checks, so a day with slaughter but
    // no such line is absent from the report.
    const kun = kunlar.get(lot.sana) ?? { partiya: new Map(), partiyasiz: new Map() };
    kunlar.set(lot.sana, kun);
    const guruh = lot.broilerBatchId == null ? kun.partiyasiz : kun.partiya;
    // Sums stay in the unit of mingdanBir until mingdanKgMatn writes them out: "5" and "2,5" of
    // one product become "7.5".
    guruh.set(qism, (guruh.get(qism) ?? 0) + mingdanBir(kg));
  }
  // Built from the full list of lots, not just this batch's, because the divisor is the whole
  // day's heads. A batch with 200 of a day's 300 birds has its weight divided by 300.
  const kunLotlari = kalitBoyicha(lotlar, (lot) => lot.sana);
  return Array.from(kunlar)
    .sort(([a], [b]) => kodTaqqosla(b, a))
    .map(([sana, kun]) => {
      const { bosh, manba } = kunSoyilganBosh(kunLotlari.get(sana) ?? []);
      return {
        sana,
        bosh,
        manba,
        partiya: chiqishlar(kun.partiya, bosh),
        partiyasiz: chiqishlar(kun.partiyasiz, bosh),
      };
    });
}

/** In place of an empty list of by-products. */
export const QISM_ANALITIKA_BOSH = "Bu davrda jigar, oshqozon, oyoq kabi qismlar sotilmagan";

export function qismAnalitikaKunSarlavha({ sana, bosh, manba }: Omit<QismKuni, "partiya" | "partiyasiz">) {
  if (bosh == null) return `${kunOy(sana)} · so'yilgan bosh kiritilmagan`;
  // The source is "QOLDA" just when no sold heads were counted, so a mixed day gets no such
  // remark.
  return `${kunOy(sana)} · kun jami ${sonMatn(bosh)} bosh${manba === "QOLDA" ? " (chiqim: so'yildi)" : ""}`;
}

/**
 * A product missing from the list goes by its own key, and the part per bird is left out when the
 * heads are unknown.
 */
export function qismAnalitikaQatorMatn({ qism, kg, kgBoshG }: QismChiqishi): { nom: string; qiymat: string } {
  // From grams to kilograms, so 85 reads as 0,085.
  const boshga = kgBoshG == null ? null : `${yaxlitMiqdorMatn(kgBoshG / 1000)} kg/bosh`;
  return {
    nom: GOSHT_MAHSULOTLARI.find((m) => m.kalit === qism)?.nom ?? qism,
    qiymat: [`${yaxlitMiqdorMatn(Number(kg))} kg`, boshga].filter(Boolean).join(" · "),
  };
}

/** Follows the name of a slaughter that wasn't weighed. */
export function soyishUsuliBelgisi(usul: string): string {
  if (usul === "SAVDO") return " · tarozisiz";
  return usul === KUN_BOSH_ZAXIRA_USUL ? " · qo'lda (chiqim)" : "";
}
