/**
 * The idempotency key of one write of one form. The server takes a repeated key for the same write, so a press
 * after a lost answer must send the old key, and the next record must not.
 */
export interface IdempotentKalit {
  kalit: () => string;
  /** Forgets the key: the next write is another one. */
  yangila: () => void;
}

interface Qayd {
  /** Open submits that took the key. */
  oynalar: number;
  xatoBor: boolean;
  iste: () => void;
}

/** The submits under way, each with the keys taken since it began. */
const ochiqOynalar = new Set<Set<Qayd>>();

export function idempotentKalitYarat(yasa: () => string): IdempotentKalit {
  let joriy: string | null = null;
  const yangila = () => {
    joriy = null;
  };
  const qayd: Qayd = { oynalar: 0, xatoBor: false, iste: yangila };
  return {
    kalit() {
      joriy ??= yasa();
      for (const oyna of ochiqOynalar) {
        if (oyna.has(qayd)) continue;
        oyna.add(qayd);
        qayd.oynalar++;
      }
      return joriy;
    },
    yangila,
  };
}

/** Runs a submit; the keys taken meanwhile are forgotten when it ends well and kept when it fails. */
export async function kalitOynasida<T>(ish: () => Promise<T>): Promise<T> {
  const oyna = new Set<Qayd>();
  ochiqOynalar.add(oyna);
  let xato = true;
  try {
    const natija = await ish();
    xato = false;
    return natija;
  } finally {
    ochiqOynalar.delete(oyna);
    for (const qayd of oyna) {
      qayd.oynalar--;
      qayd.xatoBor ||= xato;
      if (qayd.oynalar > 0) continue;
      if (!qayd.xatoBor) qayd.iste();
      qayd.xatoBor = false;
    }
  }
}
