import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from "react";
import { StyleSheet } from "react-native";
import { klaviatura } from "@/platform/klaviatura";

interface Qulf {
  yopiq: boolean;
  yop: (yopiq: boolean) => void;
}
const QulfKonteksti = createContext<Qulf | null>(null);

/** Around a page, whose fields `useQulfla` shuts. */
export function QulfDoirasi({ children }: { children?: ReactNode }) {
  const [yopiq, yop] = useState(false);
  return <QulfKonteksti value={{ yopiq, yop }}>{children}</QulfKonteksti>;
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
    yop(true);
    return () => yop(false);
  }, [band, yop]);
}

/** The style of what scrolls the fields. */
export const useQulfUslubi = () => (useContext(QulfKonteksti)?.yopiq ? uslub.yopiq : null);

const uslub = StyleSheet.create({ yopiq: { pointerEvents: "none" } });
