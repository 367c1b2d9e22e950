import { sirlar } from "@/platform/sirlar";
import { vaqt } from "@/platform/vaqt";
import type { TemaRejimi } from "./ranglar";

export const TEMA_KALITI = "revavez_tema";
/** The app waits no longer than this for the stored mode. */
const KUTISH_MS = 800;

export function temaRejiminiOqi(matn: string | null): TemaRejimi {
  return matn === "qorongi" ? "qorongi" : "yorug";
}

export interface RejimXotirasi {
  /** Null until the mode is known. */
  ol(): TemaRejimi | null;
  qoy(rejim: TemaRejimi): void;
  tingla(ish: () => void): () => void;
  /** Reads the stored mode; the answer stops it. */
  boshla(): () => void;
}

export function rejimXotirasi(): RejimXotirasi {
  const tinglovchilar = new Set<() => void>();
  let rejim: TemaRejimi | null = null;
  let tanlandi = false;

  function ozgartir(yangi: TemaRejimi) {
    if (rejim === yangi) return;
    rejim = yangi;
    for (const ish of [...tinglovchilar]) ish();
  }

  return {
    ol: () => rejim,
    qoy(yangi) {
      tanlandi = true;
      ozgartir(yangi);
      sirlar.qoy(TEMA_KALITI, yangi, "odatiy").catch(() => {});
    },
    tingla(ish) {
      tinglovchilar.add(ish);
      return () => tinglovchilar.delete(ish);
    },
    boshla() {
      let tirik = true;
      const yorugYoq = () => {
        if (tirik && rejim == null) ozgartir("yorug");
      };
      const taymerOchir = vaqt.taymer(yorugYoq, KUTISH_MS);
      sirlar.ol(TEMA_KALITI).then((matn) => {
        // A slow store may answer after the app has started light: a stored dark mode still counts then.
        if (tirik && !tanlandi) ozgartir(temaRejiminiOqi(matn));
      }, yorugYoq);
      return () => {
        tirik = false;
        taymerOchir();
      };
    },
  };
}
