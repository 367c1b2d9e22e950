import type { Vaqt } from "./turlar";

/** The longest wait that a timer can hold; a longer one would fire at once. */
const ENG_UZUN = 2 ** 31 - 1;

export const vaqt: Vaqt = {
  hozir: () => Date.now(),
  monoton: () => performance.now(),
  taymer(ish, ms) {
    let id: ReturnType<typeof setTimeout>;
    const kut = (qoldi: number) => {
      id = qoldi > ENG_UZUN ? setTimeout(() => kut(qoldi - ENG_UZUN), ENG_UZUN) : setTimeout(ish, qoldi);
    };
    kut(ms);
    return () => clearTimeout(id);
  },
  kadrdanKeyin(ish) {
    let taymer: ReturnType<typeof setTimeout>;
    const kadr = requestAnimationFrame(() => {
      taymer = setTimeout(ish);
    });
    return () => {
      cancelAnimationFrame(kadr);
      clearTimeout(taymer);
    };
  },
  tasodif: () => Math.random(),
};
