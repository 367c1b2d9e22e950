import { yaxlitMing } from "@/domain/core/miqdor";
import type { KalitNom } from "@/domain/core/turlar";
import { bekorSababiXatosi } from "./bekor";
import { xaridQabulYopiqmi } from "./xarid";

/** "OCHIQ" asks for all that are still to be received. */
export const XARID_HOLAT_FILTRI = [
  { kalit: "HAMMASI", nom: "Barchasi" },
  { kalit: "KUTILMOQDA", nom: "Kutilmoqda" },
  { kalit: "QISMAN", nom: "Qisman" },
  { kalit: "QABUL", nom: "Qabul" },
  { kalit: "BEKOR", nom: "Bekor" },
  { kalit: "OCHIQ", nom: "Ochiq" },
] as const satisfies readonly KalitNom[];

/** Quantities in the line's own unit. */
export interface QoldiqliQator {
  miqdor: number | string;
  qabulMiqdor: number | string;
  bekorMiqdor?: number | string | null;
}

/** Thousandths still to be received; a line that got more than was ordered has none. */
export function qatorQoldigiMing({ miqdor, qabulMiqdor, bekorMiqdor }: QoldiqliQator): number {
  return Math.max(0, yaxlitMing(miqdor) - yaxlitMing(qabulMiqdor) - yaxlitMing(bekorMiqdor ?? 0));
}

export const qabulKutiladimi = (qabulHolati: string): boolean => !xaridQabulYopiqmi(qabulHolati);

export const qoldiqBekorMumkinmi = (
  xarid: { qabulHolati: string; qatorlar: readonly QoldiqliQator[] },
  ruxsatBor: boolean,
): boolean =>
  ruxsatBor && qabulKutiladimi(xarid.qabulHolati) && xarid.qatorlar.some((q) => qatorQoldigiMing(q) > 0);

export const qoldiqBekorSababXatosi = (sabab: unknown): string | null =>
  bekorSababiXatosi(sabab, "Qoldiqni bekor qilish");

export const qoldiqBekorTanasi = (sabab: string, izoh: string): { sabab: string; izoh: string | null } => ({
  sabab: sabab.trim(),
  izoh: izoh.trim() || null,
});

/** Colour kind of the badge of a receiving state. */
export function holatNishonTuri(
  qabulHolati: string,
): "muvaffaqiyat" | "ogohlantirish" | "neytral" | "axborot" {
  if (qabulHolati === "QABUL") return "muvaffaqiyat";
  if (qabulHolati === "QISMAN") return "ogohlantirish";
  return qabulHolati === "BEKOR" ? "neytral" : "axborot";
}

/** What an expense or payroll form belongs to when it opens; null leaves it to the farm as a whole. */
export function formaBogKaliti(
  bog: string | null | undefined,
  tabPartiyaId: string | null,
  yonalish: string | null | undefined,
): string | null {
  if (bog) return bog;
  return tabPartiyaId != null && (!yonalish || yonalish === "BROYLER") ? `BROYLER:${tabPartiyaId}` : null;
}
