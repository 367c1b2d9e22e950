import { tarqat } from "./sarlavha";

/** The rules by which the opinion on the network changes; the state and its timers stand in tarmoq.ts. */

export interface TarmoqAhvoli {
  /** "tekshirilmoqda": a probe is running that started while offline. */
  readonly holat: "onlayn" | "oflayn" | "tekshirilmoqda";
  /** Last proof that the server answers, milliseconds. */
  readonly oxirgiOnlayn: number | null;
  /** Failed probes in a row. */
  readonly urinish: number;
}

export type TarmoqHodisasi =
  | { tur: "os"; ulangan: boolean }
  | { tur: "javob"; vaqt: number }
  | { tur: "probaOk"; vaqt: number }
  | { tur: "tarmoqXato" }
  | { tur: "probaBoshlandi" }
  | { tur: "probaXato" };

export const TARMOQ_BOSH: TarmoqAhvoli = { holat: "onlayn", oxirgiOnlayn: null, urinish: 0 };

export const PROBA_KUTISH_MS = 6000;
export const PROBA_BACKOFF_MS = [5000, 10000] as const;
export const PROBA_SHIFT_MS = PROBA_BACKOFF_MS[1];
export const PROBA_JITTER = 0.2;
export const SEKIN_SOROV_MS = 1500;
export const SEKIN_PROBA_ORALIQ_MS = 10000;
export const OFLAYN_GET_KUTISH_MS = 4000;
export const ONLAYN_VAQT_ANIQLIK_MS = 30000;
export const OFLAYN_KORINISH_KECHIKISH_MS = 10000;
export const ONLAYN_PROBA_MS = 30000;

export const tarmoqOflaynmi = (ahvol: TarmoqAhvoli): boolean => ahvol.holat !== "onlayn";

/** The very same value comes back when an event changes nothing, so that nobody is told. */
export function tarmoqQadam(ahvol: TarmoqAhvoli, hodisa: TarmoqHodisasi): TarmoqAhvoli {
  switch (hodisa.tur) {
    case "os":
      // a connection proves nothing of the server: only its answer makes the state "onlayn"
      return hodisa.ulangan ? ahvol : uzildi(ahvol);
    case "javob":
    case "probaOk": {
      const yaqinda = ahvol.oxirgiOnlayn != null && hodisa.vaqt - ahvol.oxirgiOnlayn < ONLAYN_VAQT_ANIQLIK_MS;
      if (ahvol.holat === "onlayn" && yaqinda) return ahvol;
      return { holat: "onlayn", oxirgiOnlayn: hodisa.vaqt, urinish: 0 };
    }
    case "tarmoqXato":
      return uzildi(ahvol);
    case "probaBoshlandi":
      return ahvol.holat === "oflayn" ? { ...ahvol, holat: "tekshirilmoqda" } : ahvol;
    case "probaXato":
      return { ...ahvol, holat: "oflayn", urinish: ahvol.urinish + 1 };
  }
}

const uzildi = (ahvol: TarmoqAhvoli): TarmoqAhvoli =>
  ahvol.holat === "oflayn" ? ahvol : { ...ahvol, holat: "oflayn" };

export const onlaynBoldimi = (oldingi: TarmoqAhvoli, keyingi: TarmoqAhvoli): boolean =>
  tarmoqOflaynmi(oldingi) && !tarmoqOflaynmi(keyingi);

export const oflaynBoshiQadam = (boshi: number | null, ahvol: TarmoqAhvoli, hozir: number): number | null =>
  tarmoqOflaynmi(ahvol) ? (boshi ?? hozir) : null;

/** The banner waits a while, so that a short drop doesn't flash it. */
export const korinishOflaynmi = (boshi: number | null, hozir: number): boolean =>
  boshi != null && hozir - boshi >= OFLAYN_KORINISH_KECHIKISH_MS;

export const korinishgachaMs = (boshi: number | null, hozir: number): number | null =>
  boshi == null ? null : Math.max(0, boshi + OFLAYN_KORINISH_KECHIKISH_MS - hozir);

export function keyingiProbaMs(urinish: number, tasodif: number): number {
  const i = Math.min(PROBA_BACKOFF_MS.length - 1, Math.max(0, Math.floor(urinish)));
  return tarqat(PROBA_BACKOFF_MS[i]!, PROBA_JITTER, tasodif);
}

export const onlaynProbaMs = (tasodif: number): number => tarqat(ONLAYN_PROBA_MS, PROBA_JITTER, tasodif);

/** While reachable, only a screen with an online-only action is worth a heartbeat. */
export const onlaynYurakKerakmi = (ahvol: TarmoqAhvoli, faol: boolean, darvozalar: number): boolean =>
  !tarmoqOflaynmi(ahvol) && faol && darvozalar > 0;

export const bandOynasiQadam = (bor: number | null, yangi: number): number =>
  bor == null ? yangi : Math.max(bor, yangi);
