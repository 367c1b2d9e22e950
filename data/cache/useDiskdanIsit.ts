import { useEffect } from "react";
import { useOflaynKorinish } from "../net/useTarmoq";
import { useSessiya } from "../session/turlar";
import { diskdanOlinganlar } from "./xotira";
import { Yuklovchi } from "./yuklovchi";

/**
 * Renews what pages have shown without a network, as soon as there is one: nobody need open a second house's day then,
 * and a week later its copy would be gone.
 */
export function useDiskdanIsit(): void {
  const sessiya = useSessiya();
  const { api, keshIzi } = sessiya;
  const oflayn = useOflaynKorinish();
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked anew with each token, not with each change of the session
  useEffect(() => {
    if (keshIzi == null || oflayn) return;
    for (const yol of diskdanOlinganlar(keshIzi)) new Yuklovchi(sessiya, yol, true).boshla(yol);
  }, [api, keshIzi, oflayn]);
}
