/*
 * Turns loaded farm records into summary figures: feed conversion for broilers, hatch totals over
 * several batches, egg production over a period, a table of days, and one CSV row. The functions
 * don't call each other and keep no state; they filter or add up their input first and form the
 * ratios last, from the sums. A result that can be unknown is typed as number or null, so callers
 * have to tell a gap from a real zero.
 */
import type { InkubatsiyaChiqishi } from "./inkubatorNatijasi";
import { fcr } from "./partiya";
import { foiz, jamla, kiritilganmi } from "./son";
import type { SanaKalit } from "./turlar";
import { type TuxumYigimi, tuxumdorlik } from "./tuxum";

export interface BroylerSamaradorligi {
  fcr: number | null;
  tirikVaznKg: number | null;
  nobudUlush: number | null;
  /** What is missing for a final result. */
  yetishmaydi: string[];
}

export function broylerSamaradorligi(b: {
  chiqarishlar: readonly { bosh: number; tirikVaznKg: number | null }[];
  tirikQoldi: number | null;
  yemKg: number | null;
  nobud: number | null;
  keldi: number | null;
}): BroylerSamaradorligi {
  // Entries without birds are dropped first, so an empty one with no weight neither raises a
  // warning nor reaches the weight total.
  const chiqarishlar = b.chiqarishlar.filter((c) => c.bosh > 0);
  const vaznsizlar = chiqarishlar.filter((c) => !kiritilganmi(c.tirikVaznKg));
  const yetishmaydi: string[] = [];
  // The message counts birds, not entries: two unweighed entries of 40 and 60 birds give one line
  // with 100.
  if (vaznsizlar.length > 0) {
    const bosh = vaznsizlar.reduce((jami, c) => jami + c.bosh, 0);
    yetishmaydi.push(`${bosh} bosh chiqarishning tirik vazni yozilmagan`);
  }
  // Null and 0 differ here: null reports an unknown number of live birds, 0 adds nothing because
  // the flock is gone, and 120 marks the result as preliminary.
  if (b.tirikQoldi == null) yetishmaydi.push("Tirik bosh noma'lum");
  else if (b.tirikQoldi > 0) {
    yetishmaydi.push(`${b.tirikQoldi} bosh hali chiqarilmagan — natija dastlabki`);
  }
  if (!kiritilganmi(b.yemKg)) yetishmaydi.push("Yem sarfi kiritilmagan");
  const tirikVaznKg = jamla(...chiqarishlar.map((c) => c.tirikVaznKg));
  // The figures are returned even when yetishmaydi has entries, so a caller has to look at that
  // list before showing them as final.
  return { fcr: fcr(b.yemKg, tirikVaznKg), tirikVaznKg, nobudUlush: foiz(b.nobud, b.keldi), yetishmaydi };
}

export interface InkubatorJamlanma {
  /** Batches with a hatch result, and those still without one. */
  partiyalar: number;
  jarayonda: number;
  qoyilgan: number;
  uruglangan: number | null;
  chiqqan: number;
  soglom: number;
  jamiChiqish: number | null;
  uruglangandanChiqish: number | null;
  soglomChiqish: number | null;
  /** Batches whose fertility was counted, estimated, or not checked. */
  uruglanishQamrovi: { aniq: number; baho: number; yoq: number };
}

export function inkubatorJamlanma(partiyalar: readonly InkubatsiyaChiqishi[]): InkubatorJamlanma {
  // A batch is finished only when both the total hatched and the healthy count are entered; if
  // either is missing it goes into jarayonda.
  const tugagan = partiyalar.filter((p) => kiritilganmi(p.chiqqanJami) && kiritilganmi(p.soglom));
  // The groups are nested, aniq within tekshirilgan within tugagan, so the coverage counts can be
  // taken as differences. With 10 finished, 7 checked and 5 counted batches they are 5, 2 and 3,
  // which add up to 10 again.
  const tekshirilgan = tugagan.filter((p) => kiritilganmi(p.uruglangan));
  const aniq = tekshirilgan.filter((p) => !p.uruglanganBahoMi);
  const yigindi = (
    qatorlar: readonly InkubatsiyaChiqishi[],
    maydon: "qoyilgan" | "uruglangan" | "chiqqanJami" | "soglom",
  ) => qatorlar.reduce((jami, p) => jami + (p[maydon] ?? 0), 0);
  const qoyilgan = yigindi(tugagan, "qoyilgan");
  const chiqqan = yigindi(tugagan, "chiqqanJami");
  const soglom = yigindi(tugagan, "soglom");
  // Estimated batches are left out of the fertile total. Null says that no batch was counted,
  // where the sum of an empty list would be 0.
  const uruglangan = aniq.length === 0 ? null : yigindi(aniq, "uruglangan");
  // uruglangandanChiqish takes the hatched chicks of the counted batches only, so both sides of
  // the ratio cover the same batches. Two batches with 810 chicks each, of which one has 900
  // counted fertile eggs, give 810 of 900 = 90, not 1620 of 900.
  return {
    partiyalar: tugagan.length,
    jarayonda: partiyalar.length - tugagan.length,
    qoyilgan,
    uruglangan,
    chiqqan,
    soglom,
    jamiChiqish: foiz(chiqqan, qoyilgan),
    uruglangandanChiqish: foiz(yigindi(aniq, "chiqqanJami"), uruglangan),
    soglomChiqish: foiz(soglom, qoyilgan),
    uruglanishQamrovi: {
      aniq: aniq.length,
      baho: tekshirilgan.length - aniq.length,
      yoq: tugagan.length - tekshirilgan.length,
    },
  };
}

/** A collection in which every count was entered. */
export type ToliqYigim = { [M in keyof TuxumYigimi]-?: number };

/**
 * Adds the days up before dividing, so a day with many eggs weighs more than one with few. Feed is
 * spread over all eggs, cost over the intact ones only: with 90 intact and 10 broken eggs, 15 kg
 * of feed give 15 × 10 / 100 = 1.5 for ten eggs, and a cost of 9000 gives 100 an egg. A zero
 * divisor gives null.
 */
export function tuxumchilikDavri(
  kunlar: readonly ToliqYigim[],
  yemKg: number | null,
  xarajatTiyin: number | null,
): {
  kunlar: number;
  jami: number;
  yaroqli: number;
  singanBrak: number;
  tuxumdorlik: number | null;
  /** Feed for ten eggs. */
  yem10: number | null;
  tannarxDona: number | null;
} {
  // The hens are added up day by day as well: 100 hens over 7 days make 700, the base that fits
  // the eggs of seven days.
  const y: ToliqYigim = { butun: 0, singan: 0, brak: 0, tovuqSoni: 0 };
  for (const kun of kunlar) {
    y.butun += kun.butun;
    y.singan += kun.singan;
    y.brak += kun.brak;
    y.tovuqSoni += kun.tovuqSoni;
  }
  const singanBrak = y.singan + y.brak;
  const jami = y.butun + singanBrak;
  return {
    kunlar: kunlar.length,
    jami,
    yaroqli: y.butun,
    singanBrak,
    tuxumdorlik: tuxumdorlik(y),
    yem10: kiritilganmi(yemKg) && jami !== 0 ? (yemKg * 10) / jami : null,
    tannarxDona: xarajatTiyin != null && y.butun !== 0 ? xarajatTiyin / y.butun : null,
  };
}

export function kunlarJadvali(
  kunlar: readonly SanaKalit[],
  sonlar: ReadonlyMap<SanaKalit, number>,
): {
  qatorlar: { sana: SanaKalit; dona: number | null }[];
  jami: number;
  yozilgan: number;
  yozilmagan: number;
} {
  // Rows follow the order of kunlar, and dates found only in the map are ignored. A recorded 0
  // stays 0 and counts as yozilgan; only a date without a value becomes null.
  const qatorlar = kunlar.map((sana) => ({ sana, dona: sonlar.get(sana) ?? null }));
  const yozilgan = qatorlar.filter((q) => q.dona != null).length;
  return {
    qatorlar,
    jami: qatorlar.reduce((jami, q) => jami + (q.dona ?? 0), 0),
    yozilgan,
    yozilmagan: qatorlar.length - yozilgan,
  };
}

export function qoldiqlarYigindisi(qoldiqlar: readonly (number | null)[]): number | null {
  return jamla(...qoldiqlar);
}

export function bugungiYigim(
  yigimlar: readonly Pick<ToliqYigim, "butun" | "singan" | "brak">[],
): number | null {
  // No collection at all gives null, while collections that add up to no eggs give 0.
  if (yigimlar.length === 0) return null;
  return yigimlar.reduce((jami, y) => jami + y.butun + y.singan + y.brak, 0);
}

/** One row of a table for spreadsheets, without a line end. */
export function csvQator(kataklar: readonly (string | number | null)[]): string {
  // Each cell is quoted, so a semicolon or line break inside it doesn't split the row, and inner
  // quotes are doubled. Null becomes an empty pair of quotes.
  return kataklar
    .map((katak) => {
      // A spreadsheet runs a text that begins like a formula, also behind a tab or a carriage return.
      const xavfli = typeof katak === "string" && /^[=+\-@\t\r]/.test(katak);
      // Only text gets the apostrophe: the number -5 is written as it is, the text "-5" gets one
      // in front.
      return `"${xavfli ? "'" : ""}${String(katak ?? "").replaceAll('"', '""')}"`;
    })
    .join(";");
}
