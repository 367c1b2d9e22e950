/*
 * Turns a section's answer into rows for the day list, with one builder for water, feed and losses
 * and another for temperature. Both map the days in their given order, because statuses are
 * matched to days by index, and only then pass them to royxat, which reverses them and works out
 * the common scale. Today is treated apart throughout: it has no norm and its chip says that the
 * day is still going on.
 */
import type { AnalitikaBolimJavobi } from "@/data/analytics/javoblar";
import { gradus } from "@/domain/core/haroratMatni";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { sonMatn } from "@/domain/core/son";
import type { AnalitikaKuni, SanaKalit } from "@/domain/core/turlar";
import { type BolimGrafikMalumoti, boshgaBirligi } from "@/ui/charts/bolimGrafigi";
import { royxatChipHolati } from "@/ui/charts/bolimOqishi";
import { type HaroratGrafikMalumoti, haroratChipi, type KunChipi } from "@/ui/charts/haroratGrafigi";
import { chiroyliYuqori } from "@/ui/charts/oq";

/** A day in the list of a section: its bar, the norm on it and what is written beside. */
export interface KunQatori {
  kalit: SanaKalit;
  yosh: number | null;
  bugunmi: boolean;
  /**
   * In the same unit as meyor, since both are drawn on one scale.
   */
  qiymat: number | null;
  meyor: number | null;
  meyorIzoh: string;
  /** On the bar; null where nothing was entered. */
  matn: string | null;
  ostki: string | null;
  chip: KunChipi | null;
  izoh: string;
}

export interface KunQatorlari {
  /** The latest first. */
  qatorlar: KunQatori[];
  /** The value of a full bar. */
  max: number;
  /** What the ticks stand for, and the chips. */
  legenda: { meyor: string | null; chip: string | null };
}

const DAVOM: KunChipi = { holat: null, matn: "davom etmoqda" };

function royxat(qatorlar: KunQatori[], legenda: KunQatorlari["legenda"]): KunQatorlari {
  // Norms count too, so a tick above every value still fits on the bar. Nulls count as 0.
  const engKatta = qatorlar.reduce((max, q) => Math.max(max, q.qiymat ?? 0, q.meyor ?? 0), 0);
  // reverse works in place, which is fine for the new array that map made. A largest value of 250
  // passes 262.5 to chiroyliYuqori.
  return { qatorlar: qatorlar.reverse(), max: chiroyliYuqori(1.05 * engKatta), legenda };
}

/** Water and feed are compared per head as soon as one day can be. */
export const boshgami = ({ bolim, kunlar }: AnalitikaBolimJavobi): boolean =>
  bolim !== "nobud" && kunlar.some((kun) => kun.boshga != null);

export function bolimKunQatorlari(b: AnalitikaBolimJavobi, g: BolimGrafikMalumoti): KunQatorlari {
  const nobudmi = b.bolim === "nobud";
  // Decided once for the whole list, so that bars never mix totals with values per head. A day
  // with a total but no value per head then has no filling, yet its total is still written.
  const boshga = boshgami(b);
  const birlik = boshgaBirligi(b.bolim);
  const boshgaMatni = (x: number) => `${sonMatn(x)} ${birlik}`;
  const jamiMatni = (x: number) => (nobudmi ? `${sonMatn(x)} bosh` : `${yaxlitMiqdorMatn(x)} ${b.birlik}`);
  // The second line gives what the first leaves out: living heads for losses, the total where the
  // bar is per head. With no entry, or today, there is none.
  const ostki = ({ jami, tirikBosh, bugunmi }: AnalitikaKuni) => {
    if (jami == null || bugunmi) return null;
    if (nobudmi) return tirikBosh == null ? null : `${sonMatn(tirikBosh)} tirikdan`;
    return boshga ? `${jamiMatni(jami)} jami` : null;
  };
  const qatorlar = b.kunlar.map((kun, i): KunQatori => {
    const { sana, yosh, bugunmi, jami } = kun;
    // Norms are per head, so they can't stand beside totals; an unfinished day would only seem to
    // fall short.
    const meyor = boshga && !bugunmi ? kun.meyor : null;
    // Used only for a finished day with an entry; today gets DAVOM and an empty day gets no chip.
    const yopilgan = { holat: royxatChipHolati(b.bolim, g.holatlar[i] ?? null), matn: g.chipMatn(kun) };
    return {
      kalit: sana,
      yosh,
      bugunmi,
      meyor,
      qiymat: boshga ? kun.boshga : jami,
      meyorIzoh: meyor == null ? "" : `me'yor ${boshgaMatni(meyor)}`,
      // today's value per head would be read as the day's
      matn:
        jami == null
          ? null
          : boshga && !bugunmi && kun.boshga != null
            ? boshgaMatni(kun.boshga)
            : jamiMatni(jami),
      ostki: ostki(kun),
      chip: bugunmi ? DAVOM : jami == null ? null : yopilgan,
      izoh: g.qatorMatni(kun),
    };
  });
  return royxat(qatorlar, {
    meyor: qatorlar.some((q) => q.meyor != null) ? `me'yor, ${birlik} / bosh` : null,
    chip: nobudmi ? null : "% — kechagidan farq",
  });
}

export function haroratKunQatorlari(b: AnalitikaBolimJavobi, g: HaroratGrafikMalumoti): KunQatorlari {
  const qatorlar = b.kunlar.map((kun, i): KunQatori => {
    const { sana, yosh, bugunmi, jami } = kun;
    // Today's reading is still drawn, but not judged against the norm.
    const meyor = bugunmi ? null : kun.meyor;
    return {
      kalit: sana,
      yosh,
      bugunmi,
      meyor,
      ostki: null,
      qiymat: jami,
      meyorIzoh: meyor == null ? "" : `me'yor ${gradus(meyor)}`,
      matn: jami == null ? null : gradus(jami),
      chip: bugunmi ? DAVOM : haroratChipi(kun, b.holatlar?.[i] ?? null),
      izoh: g.qatorMatni(kun),
    };
  });
  const meyorli = qatorlar.some((q) => q.meyor != null);
  // The change from the day before is explained only when no day shows a norm, as the legend then
  // has no other meaning to give the chips.
  const farqli = !meyorli && b.kunlar.some((kun) => kun.farq != null);
  return royxat(qatorlar, {
    meyor: meyorli ? "me'yor, °C · chip — me'yordan og'ish" : null,
    chip: farqli ? "▲▼ — kechagidan farq" : null,
  });
}
