import { createContext, type RefObject, useContext } from "react";
import type { Animated, View } from "react-native";

/** How far the page is scrolled, and what its content is measured against. */
export interface SahifaAylanishi {
  y: Animated.Value;
  mazmun: RefObject<View | null>;
}

export const AylanishKonteksti = createContext<SahifaAylanishi | null>(null);

/** Null unless the caller stands in a page that scrolls at full size. */
export const useSahifaAylanish = (): SahifaAylanishi | null => useContext(AylanishKonteksti);
