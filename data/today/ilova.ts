import { createContext, useContext } from "react";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import type { BugunJavobi } from "./javoblar";

/** Unfinished form fields: a screen's draft key to the last value of each of its fields. */
export type Qoralamalar = Map<string, Record<string, unknown>>;

export interface IlovaQiymati extends YuklashNatijasi<BugunJavobi> {
  yangila: () => void;
  /** Those of the current user and farm, in memory only. */
  qoralamalar: Qoralamalar;
}

export const IlovaKonteksti = createContext<IlovaQiymati | null>(null);

export function useIlovaYoki(): IlovaQiymati | null {
  return useContext(IlovaKonteksti);
}

export function useIlova(): IlovaQiymati {
  const qiymat = useContext(IlovaKonteksti);
  if (!qiymat) throw new Error("IlovaProvider yo'q");
  return qiymat;
}
