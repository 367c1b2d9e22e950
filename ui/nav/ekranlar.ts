import type { ReactNode } from "react";
import type { TabKaliti } from "@/ui/theme/tokenlar";
import type { EkranNomi, EkranParametrlari } from "./marshrut";

/** The unit selected by the user, which some pages work on. Null stands for the first one: see `joriyBirlik`. */
export interface TanlanganBirlik {
  tanlanganId: string | null;
  setTanlanganId: (id: string | null) => void;
}

/** An area's pages: what each of its routes draws. */
export type EkranXaritasi = {
  readonly [N in Exclude<EkranNomi, "ildiz">]?: (
    parametrlar: EkranParametrlari<N>,
    birlik: TanlanganBirlik,
  ) => ReactNode;
};

/** The first pages of the tabs. */
export type TabIldizlari = { readonly [T in TabKaliti]?: (birlik: TanlanganBirlik) => ReactNode };
