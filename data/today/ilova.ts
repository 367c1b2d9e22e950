import { createContext, useContext } from "react";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import type { BugunJavobi } from "./javoblar";

/** A half-filled form: the last value of each of its fields, and the keys under which it is sent. */
export interface Qoralama {
  maydonlar: Record<string, unknown>;
  yozuvlar: Map<string, unknown>;
}

export type Qoralamalar = Map<string, Qoralama>;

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
