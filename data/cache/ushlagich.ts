import { createContext } from "react";
import type { Korinish } from "./yuklovchi";

interface Yuklovchi {
  /** What the page shows, to be kept; null where nothing has come yet. */
  ushla(): Korinish | null;
  /** Loads what it was asked for meanwhile. */
  boshatildi(): void;
}

/**
 * Keeps a page as it is from the press of its form until the server has said yes or no, however often it is to load
 * again or is drawn anew. The record may stand: beside what that one has left, the form would close the button that its
 * user is to press once more.
 */
export class Ushlagich {
  private readonly yuklovchilar = new Set<Yuklovchi>();
  private readonly korinishlar = new Map<string | null, Korinish>();

  qosh(yuklovchi: Yuklovchi): () => void {
    this.yuklovchilar.add(yuklovchi);
    return () => void this.yuklovchilar.delete(yuklovchi);
  }

  ushla(): void {
    for (const y of this.yuklovchilar) {
      const korinish = y.ushla();
      if (korinish) this.korinishlar.set(korinish.yol, korinish);
    }
  }

  readonly boshat = (): void => {
    this.korinishlar.clear();
    for (const y of this.yuklovchilar) y.boshatildi();
  };

  ol(yol: string | null, iz: string | null): Korinish | null {
    const korinish = this.korinishlar.get(yol);
    return korinish?.iz === iz ? korinish : null;
  }

  /** The page itself asks for this path anew, or has its answer. */
  unut(yol: string | null): void {
    this.korinishlar.delete(yol);
  }
}

/** Of the page around; null outside of every page. */
export const UshlagichKonteksti = createContext<Ushlagich | null>(null);
