import { createContext, useContext } from "react";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useKlaviatura } from "@/ui/keyboard/klaviatura";

const PanelKonteksti = createContext<number | null>(null);

/** Height of the tab bar; null while it is hidden. */
export const PastkiPanelProvider = PanelKonteksti.Provider;

export function pastkiBoshliq(joy: {
  panel: number | null;
  insBottom: number;
  klaviaturaOchiq: boolean;
}): number {
  return joy.klaviaturaOchiq ? 0 : (joy.panel ?? joy.insBottom);
}

/** The room that a page leaves free below its content. */
export function usePastkiBoshliq(): number {
  const panel = useContext(PanelKonteksti);
  const { bottom } = useSafeAreaInsets();
  const { ochiq } = useKlaviatura();
  return pastkiBoshliq({ panel, insBottom: bottom, klaviaturaOchiq: ochiq });
}
