/*
 * Does nothing, yet `yashir` still returns a release function to call.
 */
import type { Ekran } from "./turlar";

export const ekran: Ekran = {
  tizimPanellari: () => {},
  sxema: () => {},
  yashir: () => () => {},
};
