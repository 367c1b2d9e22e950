/*
 * Turns a temperature section into a period summary and a table by days. Both take a day's lowest
 * and highest reading from `kunDiapazoni`, which looks it up by the day's index in the answer.
 * `kunlar`, `haroratKunlari` and `holatlar` run parallel, so that index has to be kept through
 * filtering and sorting. Today's values appear in the table but don't enter the extremes taken
 * from single readings.
 */
import {
  type HaroratStatistikasi,
  type HaroratYonalishi,
  haroratOgishi,
  haroratStatistikasi,
  haroratYonalishi,
} from "@/domain/core/harorat";
import { diapazonMatni, gradus, type HaroratDiapazoni, normaOraligiMatn } from "@/domain/core/haroratMatni";
import { kodTaqqosla } from "@/domain/core/matn";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { kunOy } from "@/domain/core/sana";
import { yoshMatni } from "@/domain/core/sarf";
import { yaxlit } from "@/domain/core/son";
import type { AnalitikaKuni, MeyorRangi, SanaKalit } from "@/domain/core/turlar";
import type { AnalitikaBolimJavobi, YoshBirlik } from "./javoblar";

/** The day's lowest and highest reading. */
export function kunDiapazoni(bolim: AnalitikaBolimJavobi, i: number): HaroratDiapazoni | null {
  // A day without a mean gives null even where a range was sent, so a range isn't shown for a day
  // that counts as not measured.
  const jami = bolim.kunlar[i]?.jami ?? null;
  return jami == null ? null : (bolim.haroratKunlari?.[i] ?? null);
}

/** A period's summary; its extremes are single readings where the answer has them, else the days' means. */
export function haroratDavrStatistikasi(bolim: AnalitikaBolimJavobi): HaroratStatistikasi | null {
  const umumiy = haroratStatistikasi(bolim.kunlar);
  // Without single readings the summary made from the daily means is returned as it is.
  if (!umumiy || !bolim.haroratKunlari) return umumiy;
  const olchovlar = bolim.kunlar
    .flatMap(({ sana, bugunmi }, i) => {
      // The index is that of `kunlar`, so today and empty days are dropped here and not by a
      // filter beforehand, which would shift it.
      const diapazon = bugunmi ? null : kunDiapazoni(bolim, i);
      return diapazon ? [{ sana, ...diapazon }] : [];
    })
    .sort((a, b) => kodTaqqosla(a.sana, b.sana));
  let { min, maks } = umumiy;
  for (const [n, kun] of olchovlar.entries()) {
    // The first day replaces the means' extreme whatever its value: a lowest mean of 23 gives way
    // to a reading of 21. Later days must be strictly lower or higher, so on a tie the earliest
    // date stays. With no readings at all the means remain.
    if (n === 0 || kun.min < min!.qiymat) min = { qiymat: kun.min, sana: kun.sana };
    if (n === 0 || kun.max > maks!.qiymat) maks = { qiymat: kun.max, sana: kun.sana };
  }
  return { ...umumiy, min, maks };
}

export interface HaroratQatori {
  kalit: SanaKalit;
  kun: string;
  kunIzoh: string | null;
  haqiqiy: string;
  /** The norm's band, or the change since the day before in a table without norms. */
  uchinchi: string;
  holatMatn: string | null;
  /** Null shows `holatMatn` as plain text. */
  holat: MeyorRangi | null;
  diapazon: HaroratDiapazoni | null;
  diapazonMatn: string | null;
}

const HOLAT_SOZI: Record<HaroratYonalishi, string> = { norma: "Norma", sovuq: "Sovuq", issiq: "Issiq" };
const DAVOM = "davom etmoqda";

/**
 * The sign is decided after rounding to two decimals, so 0.004 gets no plus before a printed zero.
 * Nothing is added to negative numbers.
 */
const plyus = (x: number) => (yaxlit(x, 2) > 0 ? "+" : "");

function ogishMatni({ jami, meyor }: AnalitikaKuni): string | null {
  // Null when there is nothing to compare; within the norm the word stands alone, without the
  // difference.
  const yonalish = haroratYonalishi(jami, meyor);
  const ogish = haroratOgishi(jami, meyor);
  if (yonalish == null || ogish == null) return null;
  if (yonalish === "norma") return HOLAT_SOZI.norma;
  return `${HOLAT_SOZI[yonalish]} ${plyus(ogish)}${yaxlitMiqdorMatn(ogish, 2)}`;
}

/** Day by day, today last. */
export function haroratJadvali(
  bolim: AnalitikaBolimJavobi,
  yoshBirlik: YoshBirlik,
): { meyorli: boolean; qatorlar: HaroratQatori[] } {
  // One day with a norm is enough to give the whole table its norm column; the days without one
  // show a dash there.
  const meyorli = bolim.kunlar.some((kun) => kun.meyor != null);
  // The index is paired with the day before sorting, as ranges and colours are still looked up by
  // the original order. Today goes last whatever its date.
  const qatorlar = bolim.kunlar
    .map((kun, i) => ({ kun, i }))
    .sort((a, b) => Number(a.kun.bugunmi) - Number(b.kun.bugunmi) || kodTaqqosla(a.kun.sana, b.kun.sana))
    .map(({ kun, i }): HaroratQatori => {
      const { sana, jami, meyor, farq, bugunmi } = kun;
      const yosh = yoshMatni(kun.yosh, yoshBirlik);
      const diapazon = kunDiapazoni(bolim, i);
      // The age names the row and the date becomes its note; without an age the date moves up and
      // the note stays null, so it isn't shown twice.
      const umumiy = {
        kalit: sana,
        kun: yosh ?? kunOy(sana),
        kunIzoh: yosh && kunOy(sana),
        haqiqiy: jami == null ? "—" : gradus(jami),
        diapazon,
        diapazonMatn: diapazonMatni(diapazon),
      };
      if (!meyorli) {
        return {
          ...umumiy,
          kunIzoh: bugunmi ? DAVOM : umumiy.kunIzoh,
          uchinchi: jami == null || farq == null ? "—" : `${plyus(farq)}${gradus(farq)}`,
          holatMatn: null,
          holat: null,
        };
      }
      // Today isn't judged yet: it gets the words for "in progress", and its `holat` stays null
      // even if the answer has a colour. A day that can't be compared loses its colour too.
      const holatMatn = bugunmi ? DAVOM : ogishMatni(kun);
      return {
        ...umumiy,
        uchinchi: normaOraligiMatn(meyor) ?? "—",
        holatMatn,
        holat: bugunmi || holatMatn == null ? null : (bolim.holatlar?.[i] ?? null),
      };
    });
  return { meyorli, qatorlar };
}
