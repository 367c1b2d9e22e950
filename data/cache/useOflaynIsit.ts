import { useEffect, useState } from "react";
import { tarmoqHozirOflaynmi } from "../net/tarmoq";
import { useSessiya } from "../session/turlar";
import { onlaynYangilaRoyxat } from "./onlaynYangila";
import { Yuklovchi } from "./yuklovchi";

/**
 * Loads ahead what a screen needs without a network. As long as the screen stands, all of it is looked at again when
 * the network returns and when the queue has sent records; what is fresh isn't asked for.
 */
export function useOflaynIsit(yollar: readonly string[]): void {
  const sessiya = useSessiya();
  const { api, keshIzi } = sessiya;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the same paths in a new list change nothing
  useEffect(() => {
    const uzgichlar = yollar.map((yol) => {
      const yuklovchi = new Yuklovchi(sessiya, yol, { fon: true });
      const uz = yuklovchi.ulan();
      yuklovchi.boshla(yol);
      return uz;
    });
    return () => {
      for (const uz of uzgichlar) uz();
    };
  }, [yollar.join("\n"), api, keshIzi]);
}

/**
 * Loads once more what pages have shown without a network. Nobody opens a second house's day with one: a week later its
 * copy would be gone.
 */
export function useKorilganlarniIsit(): void {
  const { kesh } = useSessiya();
  const [yollar, setYollar] = useState<readonly string[]>([]);
  useEffect(() => {
    const qara = async () => {
      if (!kesh || tarmoqHozirOflaynmi()) return;
      const yangi = await kesh.oflaynKorilganlar();
      // Those of before stay: what the queue sends after them belongs on their pages, too
      setYollar((eski) => [...new Set([...eski, ...yangi])]);
    };
    void qara();
    return onlaynYangilaRoyxat({}, { kerak: () => true, ish: qara });
  }, [kesh]);
  useOflaynIsit(yollar);
}
