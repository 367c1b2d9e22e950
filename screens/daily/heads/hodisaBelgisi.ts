import type { BoshHodisaTuri } from "@/domain/core/turlar";
import type { IkonkaId } from "@/ui/icons/ikonkalar";

export const HODISA_BELGISI: Record<BoshHodisaTuri, IkonkaId> = {
  KELDI: "revavez.chick.hero",
  KOCHIRILIB_KELDI: "revavez.chick.hero",
  NOBUD: "mortality.skull",
  SARALANDI: "mortality.skull",
  TIRIK_SOTILDI: "sale.cart.accent",
  SOYILDI: "meat.steak",
  KOCHIRILIB_KETDI: "action.swap",
};

/** The icon of a head event; the server may know kinds that this app doesn't. */
export const hodisaBelgisi = (turi: string): IkonkaId =>
  (HODISA_BELGISI as Partial<Record<string, IkonkaId>>)[turi] ?? "doc.outline";
