import { createContext, type ReactNode, useContext, useLayoutEffect, useReducer } from "react";
import { StyleSheet } from "react-native";
import { klaviatura } from "@/platform/klaviatura";

interface Qulf {
  yopiq: boolean;
  /** Two may shut one page: the first to end leaves it to the other. */
  yop: (farq: 1 | -1) => void;
}
const QulfKonteksti = createContext<Qulf | null>(null);

/** Around a page, whose fields `useQulfla` shuts. */
export function QulfDoirasi({ children }: { children?: ReactNode }) {
  const [soni, yop] = useReducer((oldin: number, farq: 1 | -1) => oldin + farq, 0);
  return <QulfKonteksti value={{ yopiq: soni > 0, yop }}>{children}</QulfKonteksti>;
}

/**
 * Shuts the fields of the page, and of its sheets, while `band`: they close once the record is saved, and what is
 * typed by then would go with them, unsent.
 */
export function useQulfla(band: boolean): void {
  const yop = useContext(QulfKonteksti)?.yop;
  useLayoutEffect(() => {
    if (!band || !yop) return;
    klaviatura.yashir();
    yop(1);
    return () => yop(-1);
  }, [band, yop]);
}

/** The style of what scrolls the fields. */
export const useQulfUslubi = () => (useContext(QulfKonteksti)?.yopiq ? uslub.yopiq : null);

const uslub = StyleSheet.create({ yopiq: { pointerEvents: "none" } });
