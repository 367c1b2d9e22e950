import { useState } from "react";
import { kripto } from "@/platform/kripto";
import { type IdempotentKalit, idempotentKalitYarat } from "./kalit";

type Nishon = readonly (string | null | undefined)[];

/**
 * A key for each target of one action. Where the farm or the house can change while the page stays open, a key
 * whose answer was lost must repeat its own write only: for another target it would report a record that isn't there.
 */
export function nishonKalitlariYarat(yasa: () => string): (...nishon: Nishon) => IdempotentKalit {
  const kalitlar = new Map<string, IdempotentKalit>();
  return (...nishon) => {
    const nom = JSON.stringify(nishon);
    const kalit = kalitlar.get(nom) ?? idempotentKalitYarat(yasa);
    kalitlar.set(nom, kalit);
    return kalit;
  };
}

export function useNishonKalitlari(): (...nishon: Nishon) => IdempotentKalit {
  const [kalitlar] = useState(() => nishonKalitlariYarat(kripto.uuid));
  return kalitlar;
}
