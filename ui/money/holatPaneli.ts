import { useEffect } from "react";
import { navPanelUslubi } from "@/ui/theme/navPanel";
import { useTema } from "@/ui/theme/tema";

let ochiqSahifalar = 0;

/** Keeps the system bars in the money colour until the last money page closes. */
export function usePulHolatPaneli(): void {
  const { r, statusBar } = useTema();
  useEffect(() => {
    ochiqSahifalar++;
    navPanelUslubi(statusBar, r.pulFon);
    return () => {
      ochiqSahifalar--;
      if (ochiqSahifalar === 0) navPanelUslubi(statusBar, r.sahifa);
    };
  }, [statusBar, r.pulFon, r.sahifa]);
}
