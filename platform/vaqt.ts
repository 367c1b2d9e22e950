import type { Vaqt } from "./turlar";

/** The longest wait that a timer can hold; a longer one would fire at once. */
const ENG_UZUN = 2 ** 31 - 1;

/** A frame that hasn't come by then doesn't come. */
const KADRSIZ_MS = 1000;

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
    // A page out of sight draws no frames
    let taymer = setTimeout(() => {
      cancelAnimationFrame(kadr);
      ish();
    }, KADRSIZ_MS);
    const kadr = requestAnimationFrame(() => {
      clearTimeout(taymer);
      taymer = setTimeout(ish);
    });
    return () => {
      cancelAnimationFrame(kadr);
      clearTimeout(taymer);
    };
  },
  tasodif: () => Math.random(),
};
