/*
 * Applies background and colour scheme to the page's root element; hiding does nothing.
 */
import type { Ekran } from "./turlar";

export const ekran: Ekran = {
  tizimPanellari(_belgilar, fon) {
    document.documentElement.style.backgroundColor = fon;
  },
  sxema(rejim) {
    document.documentElement.style.colorScheme = rejim;
  },
  yashir: () => () => {},
};
