/*
 * Puts a weight's standing against its norm into words, for use by charts, cards and tables. The
 * percentages come from `meyorOgishi` through one wrapper, so a reading line and a table chip word
 * the same deviation alike. The functions keep no state, and null stands for "nothing to say".
 */
import { grafikQatori, MINUS } from "@/domain/core/matn";
import { type MeyorOgishi, meyorOgishi } from "@/domain/core/meyorOgishi";
import { kunVazniMatni, vaznMatni } from "@/domain/core/olchash";
import { kunOy } from "@/domain/core/sana";
import { yoshMatni } from "@/domain/core/sarf";
import type { AnalitikaKuni, MeyorRangi } from "@/domain/core/turlar";
import type { YoshBirlik } from "./javoblar";

export const VAZN_HOLAT_SOZI = {
  yashil: "Norma",
  kulrang: "Sekin o'sish",
  sariq: "Yuqori",
  qizil: "Past",
} as const satisfies Partial<Record<MeyorRangi, string>>;

/**
 * "jarayonda" has no word in the table, so it is ruled out before the lookup, just like a missing
 * standing.
 */
export function vaznHolatSozi(holat: MeyorRangi | null): string | null {
  return holat == null || holat === "jarayonda" ? null : VAZN_HOLAT_SOZI[holat];
}

/** A difference of two weights, always with its sign. */
export function vaznFarqiMatni(farqG: number): string {
  // The sign is written apart from the amount, hence the absolute value. Zero counts as a gain and
  // gets "+".
  return `${farqG < 0 ? MINUS : "+"}${vaznMatni(Math.abs(farqG))}`;
}

export function vaznOgishi(
  g: number,
  meyorG: number | null,
): { soz: string; foizMatn: string; ishora: MeyorOgishi["ishora"] } | null {
  const ogish = meyorOgishi(g, meyorG, "foiz");
  return ogish && { soz: ogish.soz, foizMatn: ogish.matn, ishora: ogish.ishora };
}

/** The line under the weight chart, for a day with or without a weighing. */
export function vaznOqishQatori(
  kun: AnalitikaKuni,
  holat: MeyorRangi | null,
  yoshBirlik: YoshBirlik,
  xomG?: number | null,
): { asosiy: string; ogish: string | null; holat: MeyorRangi | null } {
  const { jami, meyor } = kun;
  const boshi = [yoshMatni(kun.yosh, yoshBirlik) ?? kunOy(kun.sana), kun.bugunmi ? "bugun" : null];
  const meyorMatni = meyor == null ? null : `me'yor ${vaznMatni(meyor)}`;
  // Without a weighing there is nothing to compare, so the standing passed in is dropped too; the
  // norm still shows.
  if (jami == null) {
    return { asosiy: grafikQatori([...boshi, "o'lchanmagan", meyorMatni]), ogish: null, holat: null };
  }
  const ogish = vaznOgishi(jami, meyor);
  return {
    asosiy: grafikQatori([...boshi, kunVazniMatni(jami, xomG), meyorMatni]),
    ogish: ogish && grafikQatori([ogish.soz, ogish.foizMatn]),
    holat,
  };
}
