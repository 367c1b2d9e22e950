/*
 * Words one day's record for display as a main text, a deviation from the norm and a colour.
 * Whether values are compared is settled once for the whole section by `bolimSolishtirishRejimi`
 * and handed to `bolimOqishQatori` as `solishtir`, though a single day without a value still falls
 * back to its plain total. The section decides the measure: a percentage for mortality, an amount
 * per head otherwise.
 */
import type {
  AnalitikaBolimJavobi,
  MeyorManbalari,
  MeyorManbasi,
  YoshBirlik,
} from "@/data/analytics/javoblar";
import type { AnalitikaBolimi } from "@/domain/core/analitika";
import { grafikQatori } from "@/domain/core/matn";
import { bazisdanFoiz } from "@/domain/core/meyor";
import { meyorNisbatHolati } from "@/domain/core/meyorHolati";
import { type MeyorOgishi, meyorOgishi } from "@/domain/core/meyorOgishi";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { foizMatn, sonMatn } from "@/domain/core/son";
import type { AnalitikaKuni, MeyorRangi } from "@/domain/core/turlar";
import { boshgaBirligi } from "./bolimGrafigi";
import { hozircha, kunBoshi } from "./kunYozuvlari";
import type { OqishQatori } from "./turlar";

export function bolimManbasi(
  manbalar: MeyorManbalari | null | undefined,
  bolim: AnalitikaBolimi,
): MeyorManbasi | null {
  return manbalar?.[bolim] ?? null;
}

/** Whether the section's days can be compared with their norms. */
export function bolimSolishtirishRejimi({ bolim, kunlar }: AnalitikaBolimJavobi): boolean {
  // One day with a value is enough, and zero counts as a value because only null and undefined
  // fail this check.
  return kunlar.some((kun) => (bolim === "nobud" ? kun.foiz : kun.boshga) != null);
}

/** In a list of days only mortality chips have a colour. */
export function royxatChipHolati(bolim: AnalitikaBolimi, holat: MeyorRangi | null): MeyorRangi | null {
  return bolim === "nobud" ? holat : null;
}

export const ogishMatni = (ogish: MeyorOgishi | null): string | null =>
  ogish && grafikQatori([ogish.soz, ogish.matn]);

interface OqishSozlamasi {
  bolim: AnalitikaBolimi;
  birlik: string;
  /** What `bolimSolishtirishRejimi` says of the section. */
  solishtir: boolean;
  holat: MeyorRangi | null;
  yoshBirlik: YoshBirlik;
}

/** The line under the chart of water, feed or mortality. */
export function bolimOqishQatori(kun: AnalitikaKuni, sozlama: OqishSozlamasi): OqishQatori {
  const { bolim, birlik, solishtir, yoshBirlik } = sozlama;
  const nobudmi = bolim === "nobud";
  const boshgaBirlik = boshgaBirligi(bolim);
  const qiymat = nobudmi ? kun.foiz : kun.boshga;
  // Today is still being filled, so its norm is dropped here, and with it the norm part of the
  // main text.
  const xomMeyor = solishtir && !kun.bugunmi ? kun.meyor : null;
  // The mortality norm comes in hundredths of a percent: 17 becomes 0.17, which can be set against
  // `foiz`.
  const meyor = nobudmi && xomMeyor != null ? bazisdanFoiz(xomMeyor) : xomMeyor;
  const meyorMatni = nobudmi ? foizMatn(meyor, 2) : `${sonMatn(meyor)} ${boshgaBirlik}`;
  const asosiy = (matn: string) =>
    grafikQatori([...kunBoshi(kun, yoshBirlik), matn, meyor == null ? null : `me'yor ${meyorMatni}`]);

  if (kun.jami == null) return { asosiy: asosiy("kiritilmagan"), ogish: null, holat: null };
  // A total can't be set against a per-head or percentage norm, so this branch gives neither
  // deviation nor colour.
  if (!solishtir || qiymat == null) {
    const jami = nobudmi ? sonMatn(kun.jami) : yaxlitMiqdorMatn(kun.jami);
    return { asosiy: asosiy(hozircha(kun, `${jami} ${birlik}`)), ogish: null, holat: null };
  }
  const ogish = ogishMatni(meyorOgishi(qiymat, meyor, "foiz"));
  const holat = nobudmi ? sozlama.holat : meyorNisbatHolati(qiymat, meyor);
  const qiymatMatni = nobudmi ? `${foizMatn(qiymat, 2)} / kun` : `${sonMatn(qiymat)} ${boshgaBirlik} / bosh`;
  // Without a deviation there is nothing to colour, so even a mortality colour passed in by the
  // caller is dropped.
  return { asosiy: asosiy(hozircha(kun, qiymatMatni)), ogish, holat: ogish == null ? null : holat };
}
