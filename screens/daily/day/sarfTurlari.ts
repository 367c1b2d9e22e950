import type { SarfYozuvi } from "@/data/daily/javoblar";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";

export const SARF_TURLARI = {
  yem: { nom: "Yem", birlik: "kg", belgi: "feed.bowl" },
  suv: { nom: "Suv", birlik: "l", belgi: "water.drop" },
} as const;

/** What a unit is given and recorded of. */
export type SarfTuri = keyof typeof SARF_TURLARI;

/** A correction document shows which way it went. */
export function qatorMiqdori({ miqdor, tuzatish }: Pick<SarfYozuvi, "miqdor" | "tuzatish">, turi: SarfTuri) {
  const ishora = tuzatish != null && miqdor > 0 ? "+" : "";
  return `${ishora}${yaxlitMiqdorMatn(miqdor)} ${SARF_TURLARI[turi].birlik}`;
}
