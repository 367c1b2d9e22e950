import { xojalikDoiraTema } from "@/ui/theme/palitralar";
import { useTema } from "@/ui/theme/tema";

export type DoiraTemasi = (typeof xojalikDoiraTema)["yorug" | "qorongi"];

/** The sheet of farms has colours of its own. */
export const useDoiraTema = (): DoiraTemasi => xojalikDoiraTema[useTema().rejim];

/** Free space at both sides of the sheet's pages. */
export const VARAQ_CHETI = 18;
