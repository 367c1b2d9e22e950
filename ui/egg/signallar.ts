import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from "react";

/** A number for the whole app that components follow. */
function sanagich() {
  let soni = 0;
  const tinglovchilar = new Set<() => void>();
  return {
    ol: () => soni,
    qosh(farq: number): void {
      soni += farq;
      for (const ish of [...tinglovchilar]) ish();
    },
    obuna(ish: () => void): () => void {
      tinglovchilar.add(ish);
      return () => tinglovchilar.delete(ish);
    },
  };
}
type Sanagich = ReturnType<typeof sanagich>;

const useSanagich = ({ obuna, ol }: Sanagich) => useSyncExternalStore(obuna, ol, ol);

const qaytaYon = sanagich();
const bugun = sanagich();
const oflaynKartalar = sanagich();

/** The app tries to reach the server again: every egg on screen flashes its arcs. */
export const tuxumQaytaYon = (): void => qaytaYon.qosh(1);
/** Changes with every retry. */
export const useTuxumQaytaYon = (): number => useSanagich(qaytaYon);

/** The Today page was pulled down: the panels on it load their own data again. */
export const bugunTortildi = (): void => bugun.qosh(1);

/** Runs the action once after each pull of the Today page that it lives to see. */
export function useBugunTortildiQayta(ish: () => void): void {
  const soni = useSanagich(bugun);
  const korilgan = useRef(soni);
  const qayta = useEffectEvent(ish);
  useEffect(() => {
    if (korilgan.current === soni) return;
    korilgan.current = soni;
    qayta();
  }, [soni]);
}

/** Counts what shows a large egg without a connection, while it is on screen. */
export function useOflaynKartaSanash(bor = true): void {
  useEffect(() => {
    if (!bor) return;
    oflaynKartalar.qosh(1);
    return () => oflaynKartalar.qosh(-1);
  }, [bor]);
}
export const useOflaynKartaBormi = (): boolean => useSanagich(oflaynKartalar) > 0;
