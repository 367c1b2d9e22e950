import { useEffect, useEffectEvent, useState } from "react";
import { useSessiya } from "@/data/session/turlar";
import type { LoginBandJavobi } from "@/data/staff/javoblar";
import { vaqt } from "@/platform/vaqt";

const KUTISH_MS = 400;

/**
 * Asks whether a login is free once the typing pauses. Null asks nothing and stops what is under way. The answer to
 * an older question never counts.
 */
export function useLoginTekshiruvi(
  yol: string | null,
  onJavob?: (javob: LoginBandJavobi) => void,
): LoginBandJavobi | null {
  const { api } = useSessiya();
  const [natija, setNatija] = useState<{ yol: string; javob: LoginBandJavobi } | null>(null);
  const sora = useEffectEvent((soralgan: string) => api("GET", soralgan) as Promise<LoginBandJavobi>);
  const keldi = useEffectEvent((soralgan: string, javob: LoginBandJavobi) => {
    setNatija({ yol: soralgan, javob });
    onJavob?.(javob);
  });
  useEffect(() => {
    if (yol == null) return;
    let kerak = true;
    const toxtat = vaqt.taymer(() => {
      sora(yol).then(
        (javob) => kerak && keldi(yol, javob),
        () => {},
      );
    }, KUTISH_MS);
    return () => {
      kerak = false;
      toxtat();
    };
  }, [yol]);
  return natija?.yol === yol ? natija.javob : null;
}
