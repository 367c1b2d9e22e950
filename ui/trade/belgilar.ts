import type { GoshtQismi } from "@/domain/trade/savdo";
import type { IkonkaId } from "@/ui/icons/ikonkalar";

/** Icons of the meat parts. */
export const QISM_BELGI: Record<GoshtQismi, IkonkaId> = {
  GOSHT: "meat.part.gosht",
  JIGAR: "meat.part.jigar",
  OSHQOZON: "meat.part.oshqozon",
  ARALASH: "meat.part.aralash",
  OYOQ: "meat.part.oyoq",
  ICHAK: "meat.part.ichak",
  BOSHQA: "meat.part.boshqa",
};

export const TIRIK_BELGI: IkonkaId = "revavez.hen.hero";
