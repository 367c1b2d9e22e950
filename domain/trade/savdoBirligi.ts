import type { KalitNom } from "@/domain/core/turlar";
import { mingMatn } from "./ombor";
import { SAVDO_TURLARI } from "./savdo";
import { kirimsizmi, type SavdoManbasi } from "./savdoManbasi";
import type { SavdoTuri } from "./savdoQatori";

/** The kinds of goods as the sales pages name and measure them. */

export { savdoMiqdorKasri as kasrOl } from "./savdo";

export const TUR_BELGI: Record<SavdoTuri, string> = {
  TUXUM: "🥚",
  TIRIK: "🐔",
  GOSHT: "🍗",
  JOJA: "🐥",
  MAHSULOT: "📦",
};

export const TUR_NOMI = Object.fromEntries([
  ...SAVDO_TURLARI.map((t: KalitNom) => [t.kalit, t.nom]),
  ["MAHSULOT", "Mahsulot"],
]) as Record<SavdoTuri, string>;

const MAHSULOT_BIRLIGI: Record<string, string> = { KG: "kg", DONA: "dona" };

/** The unit of a quantity; a product has its own. */
export function birlik(turi: string | null | undefined, mahsulotBirligi?: string | null): string {
  if (turi === "MAHSULOT") return MAHSULOT_BIRLIGI[mahsulotBirligi ?? ""] ?? "";
  if (turi === "GOSHT") return "kg";
  return turi === "TUXUM" ? "dona" : "bosh";
}

/** How much of a source is free to sell. */
export function bosh(manba: Pick<SavdoManbasi, "kirimsiz" | "boshMing" | "izoh">): string {
  if (kirimsizmi(manba)) return manba.izoh;
  return manba.boshMing == null ? "qoldiq noma'lum" : `bo'sh ${mingMatn(manba.boshMing)} ${manba.izoh}`;
}
