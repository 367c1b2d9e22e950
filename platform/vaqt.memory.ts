import type { Vaqt } from "./turlar";
import { qurilmaXotirasi } from "./xotira";

/** Stands still until a test moves it. */
export const vaqt: Vaqt = {
  hozir: () => qurilmaXotirasi.hozir,
  monoton: () => qurilmaXotirasi.monoton,
  taymer: (ish, ms) => taymerQoy(ish, ms, false),
  kadrdanKeyin(ish) {
    let bekor = false;
    queueMicrotask(() => {
      if (!bekor) ish();
    });
    return () => {
      bekor = true;
    };
  },
  tasodif: () => qurilmaXotirasi.tasodif(),
};

export function taymerQoy(ish: () => void, ms: number, tashqi: boolean): () => void {
  const q = qurilmaXotirasi;
  const t = { tartib: q.taymerSoni++, muddat: q.monoton + Math.max(0, ms || 0), ish, tashqi };
  q.taymerlar.push(t);
  return () => {
    q.taymerlar = q.taymerlar.filter((x) => x !== t);
  };
}
