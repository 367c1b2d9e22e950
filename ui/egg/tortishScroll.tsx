import { createContext, useContext, useEffect, useState } from "react";
import { Platform, RefreshControl, type RefreshControlProps, type ScrollViewProps } from "react-native";
import { useTema } from "@/ui/theme/tema";

interface Tortish {
  /** Whether that scroll view has a use of its own for a downward drag. */
  belgila(kim: object, surilgan: boolean): void;
  /** Loads again; never fails. */
  yangila(): Promise<void>;
}

/** The pull-to-refresh around a page's body. */
export const TortishKonteksti = createContext<Tortish | null>(null);

/**
 * For a vertical scroll view inside a pull-to-refresh. On the phone it takes every drag for itself, at its top too,
 * before the page around it could, so there it brings the system's own control. In a browser the page is told when
 * the list has left its top: a drag that should bring it back up would pull the page down instead.
 */
export function useTortishScroll(): Pick<ScrollViewProps, "onScroll" | "refreshControl"> {
  const tortish = useContext(TortishKonteksti);
  const [men] = useState(() => ({}));
  useEffect(() => {
    if (Platform.OS !== "web") tortish?.belgila(men, true);
    return () => tortish?.belgila(men, false);
  }, [tortish, men]);
  if (!tortish) return {};
  if (Platform.OS !== "web") return { refreshControl: <Yangilagich yangila={tortish.yangila} /> };
  return { onScroll: ({ nativeEvent }) => tortish.belgila(men, nativeEvent.contentOffset.y > 0) };
}

/** The scroll view hands over its place, and itself as the child. */
function Yangilagich({ yangila, ...joy }: Pick<Tortish, "yangila"> & Partial<RefreshControlProps>) {
  const { r } = useTema();
  const [band, setBand] = useState(false);
  const boshla = () => {
    setBand(true);
    void yangila().then(() => setBand(false));
  };
  return <RefreshControl {...joy} refreshing={band} onRefresh={boshla} colors={[r.urgu]} />;
}
