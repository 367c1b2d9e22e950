import { createContext, useContext } from "react";
import type { BildirishnomaRuxsati } from "@/platform/turlar";
import type { VazifaYozuvi } from "./javoblar";

export interface EslatmaRuxsati {
  /** Null before the first reading. */
  holat: BildirishnomaRuxsati | null;
  berilgan: boolean;
  /** Asks, or opens the system's settings when it may not ask again; true when notifications are allowed. */
  yoq: () => Promise<boolean>;
  yangila: () => Promise<BildirishnomaRuxsati | null>;
}

export interface VazifalarQiymati {
  royxat: {
    holat: "tayyor" | "yuklanmoqda" | "xato";
    /** Null until something has been loaded. */
    data: VazifaYozuvi[] | null;
    xato: string | null;
  };
  yangila: () => void;
  korishMumkin: boolean;
  ruxsat: EslatmaRuxsati;
}

export const VazifalarKonteksti = createContext<VazifalarQiymati | null>(null);

export function useVazifalarYoki(): VazifalarQiymati | null {
  return useContext(VazifalarKonteksti);
}

export function useVazifalar(): VazifalarQiymati {
  const qiymat = useContext(VazifalarKonteksti);
  if (!qiymat) throw new Error("VazifalarProvider yo'q");
  return qiymat;
}
