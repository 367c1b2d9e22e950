import type { TarmoqHodisa, UlanishHolati } from "./turlar";
import { qurilmaXotirasi, tinglovchilar } from "./xotira";

const hodisa = tinglovchilar<UlanishHolati>();

export const tarmoqHodisa: TarmoqHodisa = {
  hozir: async () => qurilmaXotirasi.ulangan,
  tingla(ish) {
    let tirik = true;
    const bekor = hodisa.qosh(ish);
    queueMicrotask(() => tirik && ish(qurilmaXotirasi.ulangan));
    return () => {
      tirik = false;
      bekor();
    };
  },
};

export function tarmoqQoy(ulangan: UlanishHolati): void {
  qurilmaXotirasi.ulangan = ulangan;
  hodisa.ayt(ulangan);
}
