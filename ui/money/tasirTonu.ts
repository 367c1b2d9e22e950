import type { BekorTasiri } from "@/domain/trade/bekor";
import type { TemaRanglari } from "@/ui/theme/ranglar";

/** Whether a change of a balance is good for the farm. */
export type TasirTonu = "yaxshi" | "yomon" | "neytral";

/** What a balance is to the farm: an asset is good when it grows, a liability when it shrinks. */
export const PUL_TASIR_TASNIFI = {
  hisob: "aktiv",
  mijozQarzi: "aktiv",
  mijozAvansi: "majburiyat",
  taminotchiQarzi: "majburiyat",
  taminotchiAvansi: "aktiv",
  egaKapital: "neytral",
  egaQarzi: "majburiyat",
  xodimQarzi: "majburiyat",
  otkazma: "neytral",
} as const;
export type PulTasirTuri = keyof typeof PUL_TASIR_TASNIFI;

/** The debts and advances that a void changes. */
export const BEKOR_TASIR_TURI = {
  mijozQarziTiyin: "mijozQarzi",
  mijozAvansiTiyin: "mijozAvansi",
  taminotchiQarziTiyin: "taminotchiQarzi",
  taminotchiAvansiTiyin: "taminotchiAvansi",
} as const satisfies Record<Exclude<keyof BekorTasiri, "hisoblar">, PulTasirTuri>;

export const EGA_TASIR_TURI = { KAPITAL: "egaKapital", QARZ: "egaQarzi" } as const satisfies Record<
  string,
  PulTasirTuri
>;

/** A class that the table lacks counts as a liability. */
export function tasirTonu(tur: PulTasirTuri | (string & {}), ozgarish: number): TasirTonu {
  const tasnif = (PUL_TASIR_TASNIFI as Record<string, string>)[tur];
  if (!Number.isFinite(ozgarish) || ozgarish === 0 || tasnif === "neytral") return "neytral";
  return (tasnif === "aktiv") === ozgarish > 0 ? "yaxshi" : "yomon";
}

export function tasirRangi(ton: TasirTonu, r: TemaRanglari): string {
  return ton === "yaxshi" ? r.yaxshi : ton === "yomon" ? r.pulChiqim : r.pulMatn;
}
