/*
 * Joins the separate sections of an analytics answer into one table with a row for each date and a
 * cell for each group. kunJadvali indexes the sections by date, has kunKatagi make the cells,
 * sorts the rows and hands the finished days to jamiQatori for the totals. A cell carries display
 * text beside the raw number, and the totals are worked out from the numbers. Today has a row of
 * its own but no colour and no part in the totals.
 */
import type { AnalitikaBolimi } from "@/domain/core/analitika";
import { haroratKunAgregati, haroratOraligi } from "@/domain/core/harorat";
import type { HaroratDiapazoni } from "@/domain/core/haroratMatni";
import { kodTaqqosla } from "@/domain/core/matn";
import { bazisdanFoiz } from "@/domain/core/meyor";
import { analitikaKunHolatlari, kunMeyorJami, meyorNisbatHolati } from "@/domain/core/meyorHolati";
import { mingdanBir, mingdanBirdanMiqdor, miqdorMatn, yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { kunVazniMatni, vaznMatni } from "@/domain/core/olchash";
import { kunOy } from "@/domain/core/sana";
import { yoshMatni } from "@/domain/core/sarf";
import { foizMatn, sonMatn, yaxlit } from "@/domain/core/son";
import type { AnalitikaKuni, MeyorRangi, SanaKalit, TanlanganDavr } from "@/domain/core/turlar";
import { kunDiapazoni } from "./haroratBolimi";
import type { AnalitikaBolimJavobi, AnalitikaJavobi, YoshBirlik } from "./javoblar";

/**
 * The order here is the column order. `kalit` names the group and `bolim` the section it reads;
 * the two differ for temperature, where gradus is filled from harorat.
 */
export const JADVAL_GURUHLARI = [
  { kalit: "suv", nom: "Suv", birlik: "l", bolim: "suv" },
  { kalit: "yem", nom: "Yem", birlik: "kg", bolim: "yem" },
  { kalit: "nobud", nom: "Chiqim", birlik: "bosh", bolim: "nobud" },
  { kalit: "gradus", nom: "Gradus", birlik: "°C", bolim: "harorat" },
  // the weight texts carry their own unit
  { kalit: "vazn", nom: "Vazn", birlik: "", bolim: "vazn" },
] as const satisfies readonly { kalit: string; nom: string; birlik: string; bolim: AnalitikaBolimi }[];
export type JadvalGuruhi = (typeof JADVAL_GURUHLARI)[number]["kalit"];

/** The farm's value (`f`, `fq`) beside its norm (`n`, `nq`), as texts and as numbers. */
export interface JadvalKatagi {
  f: string;
  /**
   * The percent beside a day's deaths, or "Oxirgi" on the weight total.
   */
  fIzoh: string | null;
  n: string;
  /**
   * The norm of deaths as a percent; on the weight total, the label of the day that the norm
   * belongs to.
   */
  nIzoh: string | null;
  fq: number | null;
  nq: number | null;
  holat: MeyorRangi | null;
  /**
   * Set for temperature cells only: lowest, highest and number of readings.
   */
  diapazon?: HaroratDiapazoni | null;
}

export interface KunJadvalQatori {
  kalit: SanaKalit;
  /** The age, or the short date where there is none. */
  kun: string;
  /** The short date beside an age. */
  sana: string | null;
  yosh: number | null;
  tirik: number | null;
  bugunmi: boolean;
  katak: Record<JadvalGuruhi, JadvalKatagi>;
}

export interface KunJadvalModeli {
  meyorli: boolean;
  /** Today last. */
  qatorlar: KunJadvalQatori[];
  jami: Record<JadvalGuruhi, JadvalKatagi>;
}

/**
 * This one object stands for every empty cell, so it must be spread into a new one and never
 * changed in place.
 */
const BOSH_KATAK: JadvalKatagi = {
  f: "—",
  fIzoh: null,
  n: "—",
  nIzoh: null,
  fq: null,
  nq: null,
  holat: null,
};

const guruhlarga = (katagi: (guruh: JadvalGuruhi) => JadvalKatagi) =>
  Object.fromEntries(JADVAL_GURUHLARI.map(({ kalit }) => [kalit, katagi(kalit)])) as KunJadvalQatori["katak"];

export function gradusOraligi(meyor: number | null): string {
  const oraliq = haroratOraligi(meyor);
  return oraliq ? `${miqdorMatn(oraliq.pastC)}–${miqdorMatn(oraliq.yuqoriC)}` : "—";
}

export function kunGradusi(kun: AnalitikaKuni): number | null {
  return kun.jami;
}

/** One day is shown as a card, more of them as a chart and a table. */
export function grafikRejimi(davr: TanlanganDavr): "kun" | "davr" {
  // A range with the same date at both ends is one day. A whole period gives "davr" even if it
  // happens to hold a single day.
  return davr.tur === "oraliq" && davr.dan === davr.gacha ? "kun" : "davr";
}

/** One section's day: the section, its place there, and the colour that the app gives it. */
interface BolimKuni {
  bolim: AnalitikaBolimJavobi;
  /**
   * The place in the section's own list and not in the table, because lists such as `xomlar` are
   * read by it.
   */
  i: number;
  kun: AnalitikaKuni;
  holat: MeyorRangi | null;
}

function kunKatagi(guruh: JadvalGuruhi, { bolim, i, kun, holat }: BolimKuni, meyorli: boolean): JadvalKatagi {
  const { jami, bugunmi } = kun;
  const meyor = meyorli ? kun.meyor : null;
  switch (guruh) {
    case "suv":
    case "yem": {
      // Scales the norm to the live heads, so that it can stand beside the day's total: a norm of
      // 20 with 1000 heads gives 20 litres of water.
      const nq = kunMeyorJami(guruh, meyor, kun.tirikBosh);
      // Today's amount is still growing and would look too low against a full day's norm, so it is
      // not judged. The colour compares the amounts per head and does not use `holat` from the
      // section.
      const baholanadi = !bugunmi && jami != null;
      return {
        ...BOSH_KATAK,
        fq: jami,
        f: yaxlitMiqdorMatn(jami),
        nq,
        n: sonMatn(nq),
        holat: baholanadi ? meyorNisbatHolati(kun.boshga, kun.meyor) : null,
      };
    }
    case "nobud": {
      const nq = kunMeyorJami(guruh, meyor, kun.tirikBosh);
      // The percent needs a recorded count beside it, while the norm's percent stands on its own.
      // Without a count there is no colour either.
      return {
        fq: jami,
        f: sonMatn(jami),
        nq,
        n: sonMatn(nq),
        fIzoh: jami != null && kun.foiz != null ? foizMatn(kun.foiz, 2) : null,
        nIzoh: meyor != null ? foizMatn(bazisdanFoiz(meyor), 2) : null,
        holat: jami == null ? null : holat,
      };
    }
    case "gradus": {
      const fq = kunGradusi(kun);
      // Whole degrees are printed without a decimal, so 31 stays "31" while 29.5 keeps one. `nq`
      // holds the norm as a single number, and the text shows it as a range.
      return {
        ...BOSH_KATAK,
        fq,
        f: sonMatn(fq, Number.isInteger(fq) ? 0 : 1),
        nq: meyor,
        n: gradusOraligi(meyor),
        holat: fq == null ? null : holat,
        diapazon: kunDiapazoni(bolim, i),
      };
    }
    case "vazn":
      // The text can come from the unrounded average in `xomlar`, while `fq` stays with `jami`.
      return {
        ...BOSH_KATAK,
        fq: jami,
        f: kunVazniMatni(jami, bolim.xomlar?.[i]),
        nq: meyor,
        n: vaznMatni(meyor),
        holat: jami == null ? null : holat,
      };
  }
}

/** The days of an answer with all their sections side by side; callers build it once an answer. */
export function kunJadvali(javob: AnalitikaJavobi, yoshBirlik: YoshBirlik): KunJadvalModeli {
  // One norm on any day of any section is enough to give the whole table its norm columns.
  const meyorli = javob.bolimlar.some((b) => b.kunlar.some((kun) => kun.meyor != null));
  const kunlar = new Map<SanaKalit, Pick<KunJadvalQatori, "yosh" | "tirik" | "bugunmi">>();
  const bolimlar = new Map<AnalitikaBolimi, Map<SanaKalit, BolimKuni>>();
  for (const bolim of javob.bolimlar) {
    for (const { sana, yosh, tirikBosh, bugunmi } of bolim.kunlar) {
      // Sections may cover different days, so a date's facts are merged: the age comes from the
      // first section that has the date, the live count from the first that knows it, and one
      // section is enough to mark today.
      const bor = kunlar.get(sana) ?? { yosh, tirik: null, bugunmi: false };
      kunlar.set(sana, { ...bor, tirik: bor.tirik ?? tirikBosh, bugunmi: bor.bugunmi || bugunmi });
    }
    // If a section is repeated, the first one fills the cells; the days of the later one have
    // still been added as rows above.
    if (bolimlar.has(bolim.bolim)) continue;
    // Deaths are coloured from the whole list of days at once; other sections use the colours sent
    // with them, and a list that is missing or too short gives none.
    const holatlar = bolim.bolim === "nobud" ? analitikaKunHolatlari("nobud", bolim.kunlar) : bolim.holatlar;
    bolimlar.set(
      bolim.bolim,
      new Map(bolim.kunlar.map((kun, i) => [kun.sana, { bolim, i, kun, holat: holatlar?.[i] ?? null }])),
    );
  }

  // In the sort today's flag counts as 1 and other days' as 0, so today comes last whatever its
  // date, and the rest follow by date. tirikOxiri and oxirgiVazn search from the end and depend on
  // this order.
  const qatorlar = Array.from(kunlar, ([sana, { yosh, tirik, bugunmi }]): KunJadvalQatori => {
    const yoshi = yoshMatni(yosh, yoshBirlik);
    const katak = guruhlarga((guruh) => {
      const { bolim } = JADVAL_GURUHLARI.find((g) => g.kalit === guruh)!;
      const kun = bolimlar.get(bolim)?.get(sana);
      if (!kun) return BOSH_KATAK;
      // a day that is still being filled has no colour
      return { ...kunKatagi(guruh, kun, meyorli), ...(bugunmi && { holat: null }) };
    });
    // With an age, `kun` shows it and `sana` the short date. Without one the date moves into `kun`
    // and `sana` stays empty, so it is not printed twice.
    return {
      kalit: sana,
      kun: yoshi ?? kunOy(sana),
      sana: yoshi && kunOy(sana),
      yosh,
      tirik,
      bugunmi,
      katak,
    };
  }).sort((a, b) => Number(a.bugunmi) - Number(b.bugunmi) || kodTaqqosla(a.kalit, b.kalit));

  return {
    meyorli,
    qatorlar,
    jami: jamiQatori(
      qatorlar.filter((q) => !q.bugunmi),
      meyorli,
    ),
  };
}

/**
 * Keeps the days that have a value; a recorded zero is one of them.
 */
const qiymatlilar = (qatorlar: readonly KunJadvalQatori[], guruh: JadvalGuruhi) =>
  qatorlar.map((q) => q.katak[guruh]).filter((k) => k.fq != null);

/** Exact: quantities are added as whole thousandths. */
const aniqJami = (sonlar: readonly number[]) =>
  mingdanBirdanMiqdor(sonlar.reduce((jami, x) => jami + mingdanBir(yaxlit(x, 3)), 0));

/** Totals of water, feed or deaths; the norm counts only the days that have a value. */
export function yigindi(
  qatorlar: readonly KunJadvalQatori[],
  guruh: "suv" | "yem" | "nobud",
  meyorli: boolean,
): JadvalKatagi {
  const kataklar = qiymatlilar(qatorlar, guruh);
  // No recorded day at all gives a dash and not a total of zero.
  if (kataklar.length === 0) return BOSH_KATAK;
  // 12.3 and 45.6 are added as 12300 + 45600 = 57900 and come back as 57.9, without the stray
  // digits that adding fractions can leave.
  const fq = aniqJami(kataklar.map((k) => k.fq!));
  // A day without a value has already been filtered out, so its norm does not count against the
  // farm; a day with a value but no norm adds nothing here.
  const meyorlar = meyorli ? kataklar.flatMap((k) => k.nq ?? []) : [];
  const nq = meyorlar.length === 0 ? null : meyorlar.reduce((jami, x) => jami + x, 0);
  return { ...BOSH_KATAK, fq, f: guruh === "nobud" ? sonMatn(fq) : miqdorMatn(fq), nq, n: sonMatn(nq) };
}

function gradusJami(qatorlar: readonly KunJadvalQatori[], meyorli: boolean): JadvalKatagi {
  const kataklar = qiymatlilar(qatorlar, "gradus");
  // The mean of the daily averages, in which each day weighs the same however many readings it
  // had: 29.5 and 31 give 30.25.
  const fq = kataklar.length === 0 ? null : kataklar.reduce((jami, k) => jami + k.fq!, 0) / kataklar.length;
  const nq = meyorli ? (haroratKunAgregati(kataklar.flatMap((k) => k.nq ?? []))?.ortacha ?? null) : null;
  // Taken from all the given rows, so a day with a range but no average still counts.
  const diapazonlar = qatorlar.flatMap((q) => q.katak.gradus.diapazon ?? []);
  // The empty list needs its own branch, because Math.min and Math.max of nothing return
  // infinities. Otherwise the range runs from the lowest minimum to the highest maximum, and a
  // missing reading count adds zero.
  return {
    ...BOSH_KATAK,
    fq,
    f: sonMatn(fq, 1),
    nq,
    n: sonMatn(nq, 1),
    diapazon:
      diapazonlar.length === 0
        ? null
        : {
            min: Math.min(...diapazonlar.map((d) => d.min)),
            max: Math.max(...diapazonlar.map((d) => d.max)),
            soni: diapazonlar.reduce((jami, d) => jami + (d.soni ?? 0), 0),
          },
  };
}

function oxirgiVazn(qatorlar: readonly KunJadvalQatori[]): JadvalKatagi {
  // Weights are not added up; the latest weighing stands for the period.
  const qator = qatorlar.findLast((q) => q.katak.vazn.fq != null);
  if (!qator) return BOSH_KATAK;
  const katak = qator.katak.vazn;
  // The norm depends on the day of that weighing, so its label goes along as the note. The day's
  // colour is removed, since totals carry none.
  return { ...katak, holat: null, fIzoh: "Oxirgi", nIzoh: katak.nq == null ? null : qator.kun };
}

/**
 * Does not leave out today by itself: callers pass finished days only, in date order.
 */
export function jamiQatori(qatorlar: readonly KunJadvalQatori[], meyorli: boolean): KunJadvalModeli["jami"] {
  return guruhlarga((guruh) => {
    if (guruh === "gradus") return gradusJami(qatorlar, meyorli);
    return guruh === "vazn" ? oxirgiVazn(qatorlar) : yigindi(qatorlar, guruh, meyorli);
  });
}
