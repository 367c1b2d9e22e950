import { useSyncExternalStore } from "react";
import { vaqt } from "@/platform/vaqt";

/** Without listeners the time is read anew, but two reads of one frame must agree. */
const KADR_MS = 1000;

/** One clock for all texts of one pace; it runs while one of them is on screen. */
class SuvSoati {
  constructor(private readonly tikMs: number) {}

  private hozir = vaqt.hozir();
  private readonly tinglovchilar = new Set<() => void>();
  private toxtat: (() => void) | null = null;

  ol = (): number => {
    const endi = vaqt.hozir();
    if (this.tinglovchilar.size === 0 && Math.abs(endi - this.hozir) >= KADR_MS) this.hozir = endi;
    return this.hozir;
  };

  tingla = (ish: () => void) => {
    this.tinglovchilar.add(ish);
    if (!this.toxtat) this.kut();
    return () => {
      this.tinglovchilar.delete(ish);
      if (this.tinglovchilar.size > 0) return;
      this.toxtat?.();
      this.toxtat = null;
    };
  };

  /** A new answer may tell of a moment after the last tick. */
  yangila = () => {
    this.hozir = vaqt.hozir();
    for (const ish of this.tinglovchilar) ish();
  };

  private kut() {
    this.toxtat = vaqt.taymer(() => {
      this.kut();
      this.yangila();
    }, this.tikMs);
  }
}

const soat = new SuvSoati(30_000);
export const suvSoatiniYangila = soat.yangila;
/** For countdowns. */
export const soniyaSoati = new SuvSoati(1000);

/**
 * What `oqi` makes of the server's time; the component is drawn again only when that is another value, so it has to
 * be a text or a number.
 */
export function useSuvSoati<T extends string | number | boolean>(
  siljish: number,
  oqi: (hozir: number) => T,
  manba = soat,
): T {
  const ol = () => oqi(manba.ol() + siljish);
  return useSyncExternalStore(manba.tingla, ol, ol);
}

/** The server's time itself, moving on every 30 seconds. */
export const useSuvHozir = (siljish: number): number => useSuvSoati(siljish, (hozir) => hozir);
