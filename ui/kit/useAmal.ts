import { useRef, useState } from "react";

export interface AmalHolati {
  band: boolean;
  xato: string | null;
  setXato: (xato: string | null) => void;
  /** Runs one action at a time; a press meanwhile does nothing. Never fails. `ozMatni` comes before the usual text. */
  bajar: (ish: () => Promise<unknown>, ozMatni?: (xato: unknown) => string | null) => Promise<void>;
}

/** An action with its spinner and its error text; for loads too, since it opens no key window. */
export function useAmal(matni: (xato: unknown) => string): AmalHolati {
  const [band, setBand] = useState(false);
  const [xato, setXato] = useState<string | null>(null);
  // two taps in one frame both see the old state
  const ishlayapti = useRef(false);
  const bajar: AmalHolati["bajar"] = async (ish, ozMatni) => {
    if (ishlayapti.current) return;
    ishlayapti.current = true;
    setBand(true);
    setXato(null);
    try {
      await ish();
    } catch (e) {
      setXato(ozMatni?.(e) ?? matni(e));
    }
    ishlayapti.current = false;
    setBand(false);
  };
  return { band, xato, setXato, bajar };
}
