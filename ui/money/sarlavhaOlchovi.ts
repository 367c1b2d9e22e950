import { createContext, useContext } from "react";
import type { LayoutChangeEvent } from "react-native";

/** How a money page learns where the name in its title stands: that line hands its layout over. */
export const PulSarlavhaNomOlchovi = createContext<((hodisa: LayoutChangeEvent) => void) | null>(null);

/** For `onLayout` of the title's name line; nothing outside a money page's title. */
export const usePulSarlavhaNomOlchovi = () => useContext(PulSarlavhaNomOlchovi) ?? undefined;
