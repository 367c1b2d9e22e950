import { useEffect, useSyncExternalStore } from "react";
import { type DokonHolati, savdoDokoni, type VaraqDokoni } from "./varaqDokoni";

export function useVaraqDokoni(dokon: VaraqDokoni): DokonHolati {
  return useSyncExternalStore(dokon.obuna, dokon.holat, dokon.holat);
}

/** How many sales are open on the device; 0 until their file has been read, and when it can't be. */
export function useSavdoVaraqlarSoni(xojalikId: string | null): number {
  const dokon = savdoDokoni(xojalikId);
  useEffect(() => {
    try {
      dokon.oqi();
    } catch {
      // the page of the sales says so
    }
  }, [dokon]);
  return useSyncExternalStore(dokon.obuna, dokon.soni, dokon.soni);
}
