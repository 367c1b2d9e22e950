/*
 * Works out the weights, heads, pieces and prices per kilogram of sales documents, net of returns.
 * Decimal texts become thousandths, each line is reduced to its kept share, and the results are
 * added up per document or per kind. The kilogram totals, the billed weight and the prices share
 * one rule for which lines count as weight, so they can be set side by side. The line details are
 * the exception: they show quantities as sold.
 */
import { kodTaqqosla } from "@/domain/core/matn";
import { mingdanBir, mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { sonMatn } from "@/domain/core/son";
import type { SanaKalit, SotuvSummalari } from "@/domain/core/turlar";
import { mingMatn } from "./ombor";
import { foizKgHosilasi } from "./savdo";

// A line that was partly returned keeps a share of its heads and live weight: those results may be fractions.

/** One line of a sent sale. */
export interface SavdoHujjatQatori {
  /** "TUXUM", "TIRIK", "GOSHT", "JOJA" or "MAHSULOT". */
  turi: string | null;
  nom: string | null;
  /** Decimal texts in the line's unit. */
  miqdor: string;
  qaytarilganMiqdor: string;
  /** Heads and live weight, of live birds only. */
  bosh: number | null;
  vaznKg: string | null;
  narxTiyin: number;
  narxBirligi: string;
  /** Before discounts. */
  summaTiyin: number;
  chegirmaTiyin?: number | null;
  /** The percent taken off the billed weight, and the part of the discount that comes from it. */
  chegirmaFoiz: number | null;
  foizChegirmaTiyin: number | null;
}

export interface SavdoHujjati extends SotuvSummalari {
  id: string;
  raqam: string;
  sana: SanaKalit;
  /** "STORNO" marks a cancelled document. */
  holat: string;
  versiya?: number;
  tahrirSana?: string | null;
  qatorlar: readonly SavdoHujjatQatori[];
}

/** The part of `x` that belongs to the goods that were not returned. */
type QolganQism = (x: number) => number;

/**
 * Works in thousandths. With 10 sold and 4 returned it gives 10,000 sold and 6,000 kept, and
 * `qolgan` turns 5 heads into 3.
 */
function qatorMiqdori(q: SavdoHujjatQatori): { sotilganMing: number; sofMing: number; qolgan: QolganQism } {
  const sotilganMing = mingdanBir(q.miqdor);
  const sofMing = sotilganMing - mingdanBir(q.qaytarilganMiqdor);
  return {
    sotilganMing,
    sofMing,
    // A line without returns gets its number back untouched, free of rounding, and a zero quantity
    // doesn't lead to a division by zero.
    qolgan: (x) => (sofMing === sotilganMing || sotilganMing === 0 ? x : (x * sofMing) / sotilganMing),
  };
}

const donaTuri = (turi: string | null) => turi === "TUXUM" || turi === "JOJA" || turi === "MAHSULOT";

export interface HujjatMiqdori {
  bosh: number;
  kgMing: number;
  donaMing: number;
  goshtMing: number;
  tirikMing: number;
}

/**
 * `goshtMing` and `tirikMing` are parts of `kgMing`, not additions to it. The rest of `kgMing`
 * comes from piece goods priced by the kilogram.
 */
export function hujjatMiqdori({ qatorlar }: Pick<SavdoHujjati, "qatorlar">): HujjatMiqdori {
  const jami = { bosh: 0, kgMing: 0, donaMing: 0, goshtMing: 0, tirikMing: 0 };
  for (const q of qatorlar) {
    const { sofMing, qolgan } = qatorMiqdori(q);
    if (q.turi === "GOSHT") {
      jami.kgMing += sofMing;
      jami.goshtMing += sofMing;
    } else if (q.turi === "TIRIK") {
      // The quantity's kept share is applied to heads and weight alike, so a partial return may
      // leave a fraction of a bird.
      if (q.bosh != null) jami.bosh += qolgan(q.bosh);
      if (q.vaznKg != null) {
        const vaznMing = qolgan(mingdanBir(q.vaznKg));
        jami.kgMing += vaznMing;
        jami.tirikMing += vaznMing;
      }
    } else if (donaTuri(q.turi)) {
      // The unit of the price decides whether the quantity of these kinds means kilograms or
      // pieces.
      jami[q.narxBirligi === "KG" ? "kgMing" : "donaMing"] += sofMing;
    }
  }
  return jami;
}

/** Kilograms kept and sold of a line; null when it isn't measured in kilograms. */
export function qatorSofKgi(
  q: SavdoHujjatQatori,
): { kgMing: number; yalpiMing: number; qolgan: QolganQism } | null {
  const { sotilganMing, sofMing, qolgan } = qatorMiqdori(q);
  if (q.turi === "TIRIK") {
    // Live birds without a weight can't join a kilogram total, whatever their quantity says.
    if (q.vaznKg == null) return null;
    const yalpiMing = mingdanBir(q.vaznKg);
    return { kgMing: qolgan(yalpiMing), yalpiMing, qolgan };
  }
  // Must agree with the branches of `hujjatMiqdori`; otherwise the prices and the billed weight
  // would cover other lines than the total weight.
  const kgdami = q.turi === "GOSHT" || (donaTuri(q.turi) && q.narxBirligi === "KG");
  return kgdami ? { kgMing: sofMing, yalpiMing: sotilganMing, qolgan } : null;
}

/** The weight of a line that is billed once its percent is taken off; null when the percent isn't valid. */
export function qatorHisobKgE7(q: {
  yalpiMing: number;
  qaytganMing: number;
  chegirmaFoiz: number | null;
  turi: string | null;
  narxBirligi?: string | null;
}): { yalpiE7: number; chegirmaE7: number; hisobE7: number } | null {
  const sofMing = q.yalpiMing - q.qaytganMing;
  // Thousandths times 10,000 are ten-millionths of a kilogram: 6 kg is 6,000 and becomes
  // 60,000,000.
  const yalpiE7 = sofMing * 10_000;
  const { chegirmaFoiz } = q;
  // Birds priced by the head aren't billed by weight, so a percent leaves their weight whole.
  if (chegirmaFoiz == null || chegirmaFoiz <= 0 || (q.turi === "TIRIK" && q.narxBirligi === "BOSH")) {
    return { yalpiE7, chegirmaE7: 0, hisobE7: yalpiE7 };
  }
  // A whole number of thousandths goes straight through the product; a null from it is passed on
  // to the caller.
  if (Number.isSafeInteger(sofMing)) {
    const hosila = foizKgHosilasi(sofMing, chegirmaFoiz);
    return hosila && { yalpiE7, ...hosila };
  }
  // A fractional net weight can't take that path, so the percent is applied to the gross weight
  // and both results are scaled down. With 500.5 left of 1,001 the share is 0.5 and each is
  // halved.
  const hosila = q.yalpiMing > 0 && sofMing >= 0 ? foizKgHosilasi(q.yalpiMing, chegirmaFoiz) : null;
  if (!hosila) return null;
  const ulush = sofMing / q.yalpiMing;
  return { yalpiE7, chegirmaE7: hosila.chegirmaE7 * ulush, hisobE7: hosila.hisobE7 * ulush };
}

type Hujjatlar = readonly Pick<SavdoHujjati, "qatorlar">[];

export interface HisobKgi {
  hisobKgE7: number | null;
  chegirmaKgE7: number | null;
}

/**
 * One line with an invalid percent makes both totals null, because a partial sum would look like a
 * complete one. Lines not measured in kilograms are passed over.
 */
export function hisobKgYigma(hujjatlar: Hujjatlar): HisobKgi {
  let yalpiE7 = 0;
  let hisobKgE7 = 0;
  for (const q of hujjatlar.flatMap((h) => h.qatorlar)) {
    const kg = qatorSofKgi(q);
    if (!kg) continue;
    // The return is derived from the kept weight, not read from the line, since a live line's
    // returned quantity need not be in kilograms.
    const hisob = qatorHisobKgE7({ ...q, yalpiMing: kg.yalpiMing, qaytganMing: kg.yalpiMing - kg.kgMing });
    if (!hisob) return { hisobKgE7: null, chegirmaKgE7: null };
    yalpiE7 += hisob.yalpiE7;
    hisobKgE7 += hisob.hisobE7;
  }
  return { hisobKgE7, chegirmaKgE7: yalpiE7 - hisobKgE7 };
}

export interface KgNarxi {
  turi: string;
  kg: number;
  sofTiyin: number;
  /** Net money per kilogram, unrounded. */
  narxTiyin: number | null;
}

const TUR_TARTIBI = ["GOSHT", "TIRIK"];
/**
 * A missing kind gives -1 + 1 = 0, which falls through to the last place: GOSHT is 0, TIRIK 1,
 * others 2.
 */
const turOrni = (turi: string) => (TUR_TARTIBI.indexOf(turi) + 1 || TUR_TARTIBI.length + 1) - 1;

export function kgNarxlari(hujjatlar: Hujjatlar): KgNarxi[] {
  const turlar = new Map<string, { kgMing: number; sofTiyin: number }>();
  for (const q of hujjatlar.flatMap((h) => h.qatorlar)) {
    const kg = qatorSofKgi(q);
    if (!kg || !q.turi) continue;
    const tur = turlar.get(q.turi) ?? { kgMing: 0, sofTiyin: 0 };
    // The map holds the same object that is added to below, so the sums need no second `set`.
    turlar.set(q.turi, tur);
    tur.kgMing += kg.kgMing;
    // The discount comes off before the kept share is taken: 100,000 less 10,000, with 4 of 10
    // returned, leaves 54,000.
    tur.sofTiyin += kg.qolgan(q.summaTiyin - (q.chegirmaTiyin ?? 0));
  }
  // The factor of 1,000 undoes the thousandths: 54,000 over 6,000 is 9,000 per kilogram. When
  // everything was returned there is no weight to divide by and the price is null. Kinds of equal
  // rank are ordered by their code.
  return Array.from(turlar, ([turi, { kgMing, sofTiyin }]) => ({
    turi,
    kg: mingdanBirdanMiqdor(kgMing),
    sofTiyin,
    narxTiyin: kgMing > 0 ? (sofTiyin * 1000) / kgMing : null,
  })).sort((a, b) => turOrni(a.turi) - turOrni(b.turi) || kodTaqqosla(a.turi, b.turi));
}

export type SavdoKgXulosasi = HisobKgi & {
  jamiKg: number;
  goshtKg: number;
  tirikKg: number;
  narxlar: KgNarxi[];
};

/**
 * Weights are added as thousandths and converted once at the end. The billed weight may be null
 * while the other totals stay usable.
 */
export function savdoKgXulosasi(hujjatlar: Hujjatlar): SavdoKgXulosasi {
  let [jamiMing, goshtMing, tirikMing] = [0, 0, 0];
  for (const miqdor of hujjatlar.map(hujjatMiqdori)) {
    jamiMing += miqdor.kgMing;
    goshtMing += miqdor.goshtMing;
    tirikMing += miqdor.tirikMing;
  }
  return {
    jamiKg: mingdanBirdanMiqdor(jamiMing),
    goshtKg: mingdanBirdanMiqdor(goshtMing),
    tirikKg: mingdanBirdanMiqdor(tirikMing),
    narxlar: kgNarxlari(hujjatlar),
    ...hisobKgYigma(hujjatlar),
  };
}

export interface QatorTafsiloti
  extends Pick<
    SavdoHujjatQatori,
    "turi" | "nom" | "narxTiyin" | "narxBirligi" | "chegirmaFoiz" | "foizChegirmaTiyin"
  > {
  /** As sold: returns are not taken off here. */
  miqdorKg: number | null;
  dona: number | null;
  bosh: number | null;
  chegirmaTiyin: number;
  /** The net price got per kilogram. */
  sotilganNarxTiyin: number | null;
}

export function tafsilotQatori(q: SavdoHujjatQatori): QatorTafsiloti {
  let kgMing: number | null = null;
  if (q.turi === "TIRIK") kgMing = q.vaznKg == null ? null : mingdanBir(q.vaznKg);
  else if (q.turi === "GOSHT" || q.narxBirligi === "KG") kgMing = mingdanBir(q.miqdor);
  const chegirmaTiyin = q.chegirmaTiyin ?? 0;
  // Live birds without a weight get neither kilograms nor pieces; their heads are all that is left
  // to show.
  const donalimi = q.turi !== "TIRIK" && kgMing == null;
  return {
    turi: q.turi,
    nom: q.nom,
    miqdorKg: kgMing == null ? null : mingdanBirdanMiqdor(kgMing),
    dona: donalimi ? mingdanBirdanMiqdor(mingdanBir(q.miqdor)) : null,
    bosh: q.turi === "TIRIK" ? q.bosh : null,
    chegirmaTiyin,
    narxTiyin: q.narxTiyin,
    narxBirligi: q.narxBirligi,
    chegirmaFoiz: q.chegirmaFoiz,
    foizChegirmaTiyin: q.foizChegirmaTiyin,
    sotilganNarxTiyin: kgMing != null && kgMing > 0 ? ((q.summaTiyin - chegirmaTiyin) * 1000) / kgMing : null,
  };
}

/** A quantity that may be a computed fraction, where the ordinary quantity text refuses a fourth decimal. */
export function aniqMiqdorMatn(x: number): string {
  const ming = Math.round(x * 1000);
  // The tolerance takes in floating-point noise: 0.1 + 0.2 gives about 300.00000000000006
  // thousandths and is written as 300.
  if (Math.abs(x * 1000 - ming) <= 1e-6) return mingMatn(ming);
  // Real fractions are rounded to three decimals, and the zeros left at the end go together with a
  // bare comma.
  return sonMatn(x, 3).replace(/,?0+$/, "");
}

export function hujjatTurMiqdorMatni(m: {
  goshtKg: number;
  bosh: number;
  tirikKg: number;
  kg: number;
  dona: number;
}): string {
  const qismlar: string[] = [];
  if (m.goshtKg > 0) qismlar.push(`Go'sht ${aniqMiqdorMatn(m.goshtKg)} kg`);
  if (m.bosh > 0 || m.tirikKg > 0) {
    const vazn = m.tirikKg > 0 ? ` / ${aniqMiqdorMatn(m.tirikKg)} kg` : "";
    qismlar.push(`Tirik ${aniqMiqdorMatn(m.bosh)} bosh${vazn}`);
  }
  // What remains after meat and live birds is the piece goods sold by weight, so `kg` has to
  // include both of the others.
  const boshqaKg = m.kg - m.goshtKg - m.tirikKg;
  // Subtracting fractions can leave a tiny residue, which would otherwise appear as an extra zero
  // weight.
  if (boshqaKg > 1e-9) qismlar.push(`${aniqMiqdorMatn(boshqaKg)} kg`);
  if (m.dona > 0) qismlar.push(`${aniqMiqdorMatn(m.dona)} dona`);
  return qismlar.join(" · ");
}
