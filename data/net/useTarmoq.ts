import { useSyncExternalStore } from "react";
import { tarmoqHolati, tarmoqKorinishObuna, tarmoqKorinishOflaynmi, tarmoqObuna } from "./tarmoq";
import type { TarmoqAhvoli } from "./tarmoqQadam";

/** Redraws on every change of the network state; a screen that only shows the banner takes useOflaynKorinish. */
export const useTarmoq = (): TarmoqAhvoli => useSyncExternalStore(tarmoqObuna, tarmoqHolati, tarmoqHolati);

export const useOflaynKorinish = (): boolean =>
  useSyncExternalStore(tarmoqKorinishObuna, tarmoqKorinishOflaynmi, tarmoqKorinishOflaynmi);
