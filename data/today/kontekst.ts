import { createContext, useContext } from "react";
import { type BirlikFiltri, xaridTabPartiyasi } from "./birlik";
import { useIlova } from "./ilova";

/** Asks the sheet of farms and units to open. */
export interface KontekstVaraqSorovi {
  filtr: BirlikFiltri;
  /** Offers to start a batch at once. */
  partiyaQoshish?: boolean;
  /** Opens on the page for a new farm. */
  yangiXojalik?: boolean;
}

export interface KontekstQiymati {
  /** The unit selected by this user on this farm; null until then, and `joriyBirlik` takes the first one. */
  tanlanganId: string | null;
  setTanlanganId: (id: string | null) => void;
  varaq: KontekstVaraqSorovi | null;
  varaqOch: (sorov: KontekstVaraqSorovi | null) => void;
  varaqYop: () => void;
}

export const BirlikKonteksti = createContext<KontekstQiymati | null>(null);

export function useKontekst(): KontekstQiymati {
  const qiymat = useContext(BirlikKonteksti);
  if (!qiymat) throw new Error("KontekstProvider yo'q");
  return qiymat;
}

/** The selected unit, else the first one, if that is a broiler batch; null otherwise. */
export function useJoriyPartiyaId(): string | null {
  const { tanlanganId } = useKontekst();
  return xaridTabPartiyasi(useIlova().data?.birliklar ?? [], tanlanganId)?.id ?? null;
}
