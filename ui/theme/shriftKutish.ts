import { vaqt } from "@/platform/vaqt";

/** The app waits no longer than this for its fonts. */
export const SHRIFT_KUTISH_MS = 400;

/** Whether the fonts count as ready, and why they couldn't be loaded. */
export type ShriftHolati = readonly [tayyor: boolean, xato: Error | null];

/** Follows the load for one caller: `ozgar` gets each new state until the answer is called. */
export function shriftKutish(yuklash: Promise<unknown>, ozgar: (holat: ShriftHolati) => void): () => void {
  let tirik = true;
  let tugadi = false;
  const qoy = (tayyor: boolean, xato: Error | null) => {
    tugadi = true;
    if (tirik) ozgar([tayyor, xato]);
  };
  const taymerOchir = vaqt.taymer(() => {
    if (!tugadi) qoy(true, null);
  }, SHRIFT_KUTISH_MS);
  yuklash.then(
    () => qoy(true, null),
    (x: unknown) => qoy(false, x instanceof Error ? x : new Error(String(x))),
  );
  return () => {
    tirik = false;
    taymerOchir();
  };
}
