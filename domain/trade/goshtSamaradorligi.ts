/*
 * Works out how much meat batches gave for their feed, as a percent, and words the result. Each
 * batch is turned into a row of masses, and `hisobla` derives billed masses and percents from it;
 * the totals go through the same function with the rows' summed masses, so their percent is
 * weighted by feed and isn't an average. Unknown masses stay null all the way, and a missing
 * percent carries its reason. The text helpers at the end format masses, percents and the formula.
 */
import { kasrliMatn } from "@/domain/core/matn";
import { mingdanBir, omborQoldigi } from "@/domain/core/miqdor";
import { ayir, foiz, jamla, kiritilganmi, yaxlit } from "@/domain/core/son";
import type { OmborHarakati } from "@/domain/core/turlar";
import { foizKgHosilasi } from "./savdo";

// Masses are whole thousandths of a kilogram (Ming); billed ones, after a percent was taken off, 1/10⁷ kg (E7).

const E7_MINGDA = 10_000;
const YEM_KIRITILMAGAN = "Yem sarfi kiritilmagan — foiz hisoblanmaydi";
const YEM_NOL = "Sarflangan yem 0 — foiz hisoblanmaydi";
const GOSHT_TASDIQLANMAGAN = "Go'sht chiqishi hali tasdiqlanmagan";
export const GOSHT_OLINMAGAN_SABABI = "Bu partiyadan go'sht olinmagan — tirik sotilgan";

/** Meat as a percent of the feed, or why there is none. */
export interface Samaradorlik {
  /**
   * When null, `sabab` says why; a computed percent comes with a null `sabab`.
   */
  foiz: number | null;
  sabab: string | null;
}

export interface GoshtSotuvi {
  miqdorMing: number;
  qaytarilganMing: number;
  /**
   * Percent of the weight not billed; null and 0 both take nothing off.
   */
  foiz: number | null;
}

export interface SamaradorlikPartiyasi {
  id: string;
  kod: string;
  /**
   * Kilograms as text. An empty list means feed was not entered, which is reported differently
   * from a feed of 0.
   */
  yemSarflari: readonly string[];
  /** Null when no meat was obtained from the batch. */
  goshtKirimlari: readonly string[] | null;
  sotuvlar: readonly GoshtSotuvi[];
  omborHarakatlari: readonly OmborHarakati[];
  boqishDavomEtadi: boolean;
}

export interface SamaradorlikJami {
  yemMing: number | null;
  olinganMing: number | null;
  /** Net of returns. */
  sotilganMing: number | null;
  chegirmaE7: number | null;
  /**
   * Meat obtained less the weight taken off the sales. Unsold meat has no deduction.
   */
  olinganHisobE7: number | null;
  sotilganHisobE7: number | null;
  /**
   * Carried along for display; no percent depends on it.
   */
  omborMing: number | null;
  olingan: Samaradorlik;
  sotilgan: Samaradorlik;
}
export type SamaradorlikQatori = SamaradorlikJami & { id: string; kod: string; joriymi: boolean };

/**
 * Both masses must be on the same scale, Ming or E7, since only their ratio counts. Feed is
 * checked first, so a batch lacking both feed and meat reports the feed.
 */
export function yemGoshtFoizi(goshtMing: number | null, yemMing: number | null): Samaradorlik {
  const yoq = (sabab: string): Samaradorlik => ({ foiz: null, sabab });
  if (yemMing == null) return yoq(YEM_KIRITILMAGAN);
  if (yemMing <= 0) return yoq(YEM_NOL);
  if (goshtMing == null) return yoq(GOSHT_TASDIQLANMAGAN);
  return { foiz: foiz(goshtMing, yemMing), sabab: null };
}

/**
 * One thousandth of a kilogram is 10,000 E7 units: 700,250 becomes 7,002,500,000.
 */
const e7 = (ming: number | null) => (ming == null ? null : ming * E7_MINGDA);

/** The weight that percents took off the sales. */
export function sotuvChegirmaE7(sotuvlar: readonly GoshtSotuvi[]): number {
  let jami = 0;
  for (const { miqdorMing, qaytarilganMing, foiz: olinadi } of sotuvlar) {
    const sofMing = miqdorMing - qaytarilganMing;
    // A sale that was returned in full has no weight left to reduce, so it never reaches the
    // helper below.
    if (!olinadi || sofMing === 0) continue;
    const hosila = foizKgHosilasi(sofMing, olinadi);
    // Throwing stops the whole calculation; counting the deduction as 0 would quietly raise the
    // percent.
    if (!hosila) {
      throw new Error(`Samaradorlik: sotuv kg chegirmasi noto'g'ri (yalpi ${sofMing}, foiz ${olinadi})`);
    }
    jami += hosila.chegirmaE7;
  }
  return jami;
}

type Massalar = Pick<
  SamaradorlikJami,
  "yemMing" | "olinganMing" | "sotilganMing" | "chegirmaE7" | "omborMing"
>;

function hisobla(m: Massalar): SamaradorlikJami {
  // The same deduction comes off both masses. With 700.25 kg obtained, 100 kg sold and 10 kg taken
  // off, 690.25 and 90 remain.
  const olinganHisobE7 = ayir(e7(m.olinganMing), m.chegirmaE7);
  const sotilganHisobE7 = ayir(e7(m.sotilganMing), m.chegirmaE7);
  // Feed is scaled up to match the billed masses; without it the percent would be 10,000 times too
  // large.
  const yemE7 = e7(m.yemMing);
  return {
    ...m,
    olinganHisobE7,
    sotilganHisobE7,
    olingan: yemGoshtFoizi(olinganHisobE7, yemE7),
    sotilgan: yemGoshtFoizi(sotilganHisobE7, yemE7),
  };
}

/**
 * Each text is converted before adding, so the sum is over thousandths: "1000" and "500.5" give
 * 1,500,500.
 */
const kgJami = (matnlar: readonly string[]) => matnlar.reduce((jami, kg) => jami + mingdanBir(kg), 0);

function partiyaQatori(p: SamaradorlikPartiyasi): SamaradorlikQatori {
  // Null means no meat and makes the obtained, sold and deducted masses null as well. An empty
  // list is different: it sums to 0 and yields a percent when there is feed.
  const gosht = p.goshtKirimlari;
  const omborKg = omborQoldigi(p.omborHarakatlari);
  const jami = hisobla({
    yemMing: p.yemSarflari.length === 0 ? null : kgJami(p.yemSarflari),
    olinganMing: gosht && kgJami(gosht),
    sotilganMing: gosht && p.sotuvlar.reduce((s, q) => s + q.miqdorMing - q.qaytarilganMing, 0),
    chegirmaE7: gosht && sotuvChegirmaE7(p.sotuvlar),
    omborMing: omborKg == null ? null : mingdanBir(omborKg),
  });
  // No meat and no more feeding. This reason then replaces any other, including missing feed;
  // while feeding goes on, the reason from `yemGoshtFoizi` stands.
  const tirikSotilgan = gosht == null && !p.boqishDavomEtadi;
  const sababli = (s: Samaradorlik): Samaradorlik =>
    s.foiz == null && tirikSotilgan ? { foiz: null, sabab: GOSHT_OLINMAGAN_SABABI } : s;
  return {
    ...jami,
    olingan: sababli(jami.olingan),
    sotilgan: sababli(jami.sotilgan),
    id: p.id,
    kod: p.kod,
    joriymi: p.boqishDavomEtadi,
  };
}

/** The totals have no percent while a batch has none: the reason names those batches. */
function jamiSababi(
  jami: Samaradorlik,
  qatorlar: readonly SamaradorlikQatori[],
  asos: "olingan" | "sotilgan",
): Samaradorlik {
  if (jami.foiz != null) return jami;
  // Must come before the row check: with no rows the totals would otherwise blame missing feed.
  if (qatorlar.length === 0) return { foiz: null, sabab: "Partiya tanlanmagan" };
  const foizsiz = qatorlar.filter((q) => q[asos].foiz == null);
  const birinchi = foizsiz[0];
  if (!birinchi) return jami;
  // All batches without a percent are named, followed by the reason of the first one, as in "B-2:
  // ...".
  return { foiz: null, sabab: `${foizsiz.map((q) => q.kod).join(", ")}: ${birinchi[asos].sabab}` };
}

export function samaradorlik(partiyalar: readonly SamaradorlikPartiyasi[]): {
  qatorlar: SamaradorlikQatori[];
  jami: SamaradorlikJami;
  /** No batch is being fed any more, so the figures stand. */
  yakuniymi: boolean;
  joriyPartiyalar: string[];
} {
  const qatorlar = partiyalar.map(partiyaQatori);
  // One unknown mass makes the total unknown, so a partial sum is never passed off as the whole.
  // No batches give null, not 0.
  const yigindi = (maydon: keyof Massalar) =>
    qatorlar.length === 0 ? null : jamla(...qatorlar.map((q) => q[maydon]));
  const jami = hisobla({
    yemMing: yigindi("yemMing"),
    olinganMing: yigindi("olinganMing"),
    sotilganMing: yigindi("sotilganMing"),
    chegirmaE7: yigindi("chegirmaE7"),
    omborMing: yigindi("omborMing"),
  });
  const olingan = jamiSababi(jami.olingan, qatorlar, "olingan");
  // A batch still being fed can already have a percent; it is listed here and keeps `yakuniymi`
  // false.
  const joriyPartiyalar = qatorlar.filter((q) => q.joriymi).map((q) => q.kod);
  return {
    qatorlar,
    jami: { ...jami, olingan, sotilgan: jamiSababi(jami.sotilgan, qatorlar, "sotilgan") },
    yakuniymi: qatorlar.length > 0 && joriyPartiyalar.length === 0 && olingan.foiz != null,
    joriyPartiyalar,
  };
}

export function samaradorlikFoizMatn(x: number | null): string {
  // Rounds to two decimals without padding: 45.678 gives "45,68%" and 45.6 gives "45,6%".
  return kiritilganmi(x) ? `${String(yaxlit(x, 2)).replace(".", ",")}%` : "Ma'lumot yetarli emas";
}

/**
 * Returns null when there is no percent, so the text never shows a division by missing or zero
 * feed.
 */
const formula = (gosht: string, yemMing: number | null, natija: Samaradorlik) =>
  natija.foiz == null
    ? null
    : `${gosht} ÷ ${massaMatn(yemMing)} × 100 = ${samaradorlikFoizMatn(natija.foiz)}`;

export function samaradorlikFormulasi(goshtMing: number | null, yemMing: number | null): string | null {
  return formula(massaMatn(goshtMing), yemMing, yemGoshtFoizi(goshtMing, yemMing));
}

export function samaradorlikFormulasiE7(goshtE7: number | null, yemMing: number | null): string | null {
  // Feed is passed in Ming for the text but scaled to E7 for the ratio, to match the meat.
  return formula(massaMatnE7(goshtE7), yemMing, yemGoshtFoizi(goshtE7, e7(yemMing)));
}

/** The filled part of a bar. */
export function foizdanUlush(x: number | null): number | null {
  // Clamped so that a bar neither overflows nor turns negative: 150 gives 1, -5 gives 0 and 40
  // gives 0.4.
  return x == null ? null : Math.min(1, Math.max(0, x / 100));
}

/** Kilograms, from a tonne up tonnes; `kgXona` is the decimals of a kilogram. */
function massa(qiymat: number | null, kgXona: 3 | 7): string {
  if (qiymat == null) return "Ma'lumot yo'q";
  // A tonne needs three more decimals than a kilogram, so the limit is 10⁶ in Ming and 10¹⁰ in E7.
  // The absolute value lets negative masses switch units too.
  const tonnami = Math.abs(qiymat) >= 10 ** (kgXona + 3);
  return `${kasrliMatn(qiymat, tonnami ? kgXona + 3 : kgXona)} ${tonnami ? "t" : "kg"}`;
}

export function massaMatn(ming: number | null): string {
  return massa(ming, 3);
}

export function massaMatnE7(massaE7: number | null): string {
  return massa(massaE7, 7);
}
