/*
 * Turns a section's answer into what its bar chart and texts need: points, states, a title and
 * functions that format values. One of two builders is picked by section, and each first decides
 * on a single measure for the whole period, so that the bars can be compared with each other.
 * `bolimGrafigi` then joins the builder's values with the states and labels of the days.
 */
import type { AnalitikaBolimJavobi, YoshBirlik } from "@/data/analytics/javoblar";
import { vaznKartaSarlavhasi } from "@/data/analytics/vaznGrafigi";
import { jadvaldan } from "@/domain/core/jadval";
import { grafikQatori } from "@/domain/core/matn";
import { bazisdanFoiz } from "@/domain/core/meyor";
import { analitikaKunHolatlari, kechagidanFoiz } from "@/domain/core/meyorHolati";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { foizMatn, sonMatn } from "@/domain/core/son";
import type { AnalitikaKuni, MeyorRangi } from "@/domain/core/turlar";
import { hozircha, kunNomi, kunXYorligi, oqSoni } from "./kunYozuvlari";
import type { GrafikNuqtasi } from "./turlar";

/** Units of a value per head. */
export const BOSHGA_BIRLIK = { suv: "ml", yem: "g" } as const;

/**
 * Sections without a unit per head get an empty text instead of undefined, so it can go straight
 * into a template.
 */
export function boshgaBirligi(bolim: string): string {
  return jadvaldan(BOSHGA_BIRLIK, bolim) ?? "";
}

/** A section as its chart shows it, with the texts of its days. */
export interface BolimGrafikMalumoti {
  sarlavha: string;
  nuqtalar: GrafikNuqtasi[];
  holatlar: (MeyorRangi | null)[];
  meyorBor: boolean;
  ustunMatn: (qiymat: number) => string;
  oqMatn: (qiymat: number) => string;
  kattaQiymat: (kun: AnalitikaKuni) => string;
  chipMatn: (kun: AnalitikaKuni) => string;
  qatorMatni: (kun: AnalitikaKuni) => string;
}

/**
 * The arrow carries the sign, so the percent is written without it: a change of -5 gives "▼" and
 * the text for 5. No change counts as up. `chipYozuvi` looks for this arrow at the very start of
 * the text.
 */
export function kechagidanMatn(kun: AnalitikaKuni): string {
  const farq = kechagidanFoiz(kun);
  return farq == null ? "—" : `${farq < 0 ? "▼" : "▲"} ${foizMatn(Math.abs(farq))}`;
}

/**
 * The three fields left out follow from the days and are filled in by `bolimGrafigi`; a builder
 * supplies `nuqtasi` in their place.
 */
type Korinish = Omit<BolimGrafikMalumoti, "nuqtalar" | "holatlar" | "meyorBor"> & {
  nuqtasi: (kun: AnalitikaKuni) => { qiymat: number | null; meyor: number | null };
};

/** Water and feed: per head as soon as one day can be, because only that compares with the norm. */
function sarfKorinishi(b: AnalitikaBolimJavobi, yoshBirlik: YoshBirlik): Korinish {
  // Decided once for all days, as bars in two units can't share an axis. In a section shown per
  // head, a day that has only a total therefore gets no bar.
  const boshgami = b.kunlar.some((kun) => kun.boshga != null);
  const birlik = boshgaBirligi(b.bolim);
  const jamiMatni = (jami: number) => `${yaxlitMiqdorMatn(jami)} ${b.birlik}`;
  const boshgaMatni = (boshga: number) => `${sonMatn(boshga)} ${birlik}`;
  return {
    sarlavha: `${b.nom} · ${boshgami ? `${birlik} / bosh` : b.birlik}`,
    // Totals go without a norm, which is per head; drawn beside them it would compare two
    // different units.
    nuqtasi: ({ jami, boshga, meyor }) =>
      boshgami ? { qiymat: boshga, meyor } : { qiymat: jami, meyor: null },
    ustunMatn: (qiymat) => (boshgami ? sonMatn(qiymat) : yaxlitMiqdorMatn(qiymat)),
    oqMatn: oqSoni,
    // Follows the measure of the bars, so the big number and the chosen bar agree.
    kattaQiymat: ({ jami, boshga }) => {
      const qiymat = boshgami ? boshga : jami;
      if (qiymat == null) return "—";
      return boshgami ? boshgaMatni(qiymat) : jamiMatni(qiymat);
    },
    chipMatn: kechagidanMatn,
    // Lists both the total and the value per head, whichever the bars show. A day without a total
    // counts as not entered, even if other fields are set.
    qatorMatni: (kun) => {
      const { jami, boshga, meyor, bugunmi } = kun;
      const boshi = kunNomi(kun, yoshBirlik);
      if (jami == null) return grafikQatori([...boshi, "kiritilmagan"]);
      // Left out for today, whose total is still growing and would be held against the norm of a
      // full day.
      const meyorMatni = meyor == null || bugunmi ? null : `me'yor ${boshgaMatni(meyor)}`;
      const boshgasi = boshga == null ? null : `${boshgaMatni(boshga)} / bosh`;
      return grafikQatori([...boshi, boshgasi, hozircha(kun, jamiMatni(jami)), meyorMatni]);
    },
  };
}

/** Deaths: as a percent of the live heads as soon as one day has it. */
function nobudKorinishi(b: AnalitikaBolimJavobi, yoshBirlik: YoshBirlik): Korinish {
  const foizdami = b.kunlar.some((kun) => kun.foiz != null);
  const jamiMatni = (jami: number) => `${sonMatn(jami)} ${b.birlik}`;
  return {
    sarlavha: `${b.nom} · ${foizdami ? "% tirikdan" : b.birlik}`,
    // The norm is converted by `bazisdanFoiz` to the same scale as the percent; unconverted it
    // would stretch the axis. Plain counts get no norm.
    nuqtasi: ({ jami, foiz, meyor }) =>
      foizdami
        ? { qiymat: foiz, meyor: meyor == null ? null : bazisdanFoiz(meyor) }
        : { qiymat: jami, meyor: null },
    ustunMatn: (qiymat) => (foizdami ? sonMatn(qiymat, 2) : yaxlitMiqdorMatn(qiymat)),
    oqMatn: (qiymat) => (foizdami ? sonMatn(qiymat, 2) : oqSoni(qiymat)),
    // Stays a count even when the bars show percents; the percent goes into the chip instead.
    kattaQiymat: ({ jami }) => (jami == null ? "—" : jamiMatni(jami)),
    chipMatn: ({ foiz }) => (foiz == null ? "—" : foizMatn(foiz, 2)),
    qatorMatni: (kun) => {
      const { jami, foiz, meyor, bugunmi } = kun;
      const boshi = kunNomi(kun, yoshBirlik);
      if (jami == null) return grafikQatori([...boshi, "kiritilmagan"]);
      const jamisi = hozircha(kun, jamiMatni(jami));
      // The norm is a percent too, so without the day's own percent it is dropped along with it.
      if (foiz == null) return grafikQatori([...boshi, jamisi]);
      const meyorMatni = meyor == null || bugunmi ? null : `me'yor ${foizMatn(bazisdanFoiz(meyor), 2)}`;
      return grafikQatori([...boshi, foizMatn(foiz, 2), jamisi, meyorMatni]);
    },
  };
}

/** Of water, feed and mortality; temperature and weight have charts of their own. */
export function bolimGrafigi(b: AnalitikaBolimJavobi, yoshBirlik: YoshBirlik): BolimGrafikMalumoti {
  // Every section other than "nobud" is treated as consumption, so temperature and weight must be
  // turned away before they get here.
  const korinishi = b.bolim === "nobud" ? nobudKorinishi : sarfKorinishi;
  const { nuqtasi, ...matnlar } = korinishi(b, yoshBirlik);
  // Worked out for all days together and matched to them by index; a day without a state becomes
  // null.
  const holatlar = analitikaKunHolatlari(b.bolim, b.kunlar);
  const nuqtalar = b.kunlar.map(
    (kun, i): GrafikNuqtasi => ({
      kalit: kun.sana,
      ...nuqtasi(kun),
      holat: holatlar[i] ?? null,
      bugunmi: kun.bugunmi,
      xYorliq: kunXYorligi(kun, yoshBirlik),
      izoh: matnlar.qatorMatni(kun),
    }),
  );
  // Reads the finished points and not the days, so a norm that the builder dropped doesn't bring
  // up the legend of a line that isn't drawn.
  return { ...matnlar, nuqtalar, holatlar, meyorBor: nuqtalar.some((n) => n.meyor != null) };
}

/**
 * The two early returns have to stay ahead of the last line, which would describe temperature or
 * weight as consumption.
 */
export function bolimSarlavhasi(b: AnalitikaBolimJavobi, yoshBirlik: YoshBirlik): string {
  if (b.bolim === "harorat") return `${b.nom} · ${b.birlik}`;
  if (b.bolim === "vazn") return `${b.nom} · ${vaznKartaSarlavhasi(b).birlik}`;
  return bolimGrafigi(b, yoshBirlik).sarlavha;
}
