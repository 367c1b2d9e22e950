import { createContext, useContext, useEffect, useState } from "react";
import type { NativeScrollEvent, NativeSyntheticEvent } from "react-native";

/** Tells the pull-to-refresh around it whether a scroll view has left its top. */
export const TortishKonteksti = createContext<(kim: object, surilgan: boolean) => void>(() => {});

/**
 * The `onScroll` of a vertical scroll view inside a pull-to-refresh: without it a drag that should bring the list
 * back up would pull the page down instead.
 */
export function useTortishScroll(): (hodisa: NativeSyntheticEvent<NativeScrollEvent>) => void {
  const belgila = useContext(TortishKonteksti);
  const [men] = useState(() => ({}));
  useEffect(() => () => belgila(men, false), [belgila, men]);
  return (hodisa) => belgila(men, hodisa.nativeEvent.contentOffset.y > 0);
}
