import { createContext, useContext } from "react";
import { forma } from "@/ui/theme/tokenlar";

export interface FormaOlcham {
  qutiBalandlik: number;
  /** Between two fields. */
  maydonOraliq: number;
  /** Under a field's label. */
  yorliqOraliq: number;
  /** Above and below the text in a field's box. */
  qutiIchki: number;
}

/** The forms below take their dense sizes. Screens with a scrolling list of their own provide it themselves. */
export const ZichlikKonteksti = createContext(false);

export const useZich = (): boolean => useContext(ZichlikKonteksti);

export const useFormaOlcham = (): FormaOlcham => (useZich() ? forma.zich : forma);
