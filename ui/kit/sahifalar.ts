/** What every page of a long list carries besides its rows. */
export interface SahifaJavobi {
  keyingiKursor?: string | null;
}

/** A list of which more than the first page was asked for. */
export interface KeyingiSahifalar<Q> {
  yol: string;
  /** Whose list it is: user, farm and rights. */
  iz: string | null;
  /** The answer that its first page came with. */
  bosh: unknown;
  /** Of all pages. */
  qatorlar: Q[];
  kursor: string | null;
}

interface BirinchiSahifa<Q> {
  yol: string | null;
  iz: string | null;
  kursor: string | null;
  qatorlar: Q[];
}

/**
 * The rows shown and the cursor of the page that follows them. A first page that came anew stands before the rows of
 * the old ones, until these are asked for, too: whoever reads further down keeps his place.
 */
export function sahifalarniUla<Q extends object>(
  birinchi: BirinchiSahifa<Q>,
  keyingi: KeyingiSahifalar<Q> | null,
): Pick<KeyingiSahifalar<Q>, "qatorlar" | "kursor"> {
  if (keyingi?.yol !== birinchi.yol || keyingi.iz !== birinchi.iz) return birinchi;
  return { qatorlar: takrorsiz([...birinchi.qatorlar, ...keyingi.qatorlar]), kursor: keyingi.kursor };
}

const idsi = (qator: object): unknown => ("id" in qator ? qator.id : undefined);

/** A row that moved between two requests would come twice. */
function takrorsiz<Q extends object>(qatorlar: Q[]): Q[] {
  const idlar = new Set<unknown>();
  return qatorlar.filter((qator) => {
    const id = idsi(qator);
    if (id === undefined) return true;
    if (idlar.has(id)) return false;
    idlar.add(id);
    return true;
  });
}

export const kursorYoli = (yol: string, kursor: string): string =>
  `${yol}${yol.includes("?") ? "&" : "?"}kursor=${encodeURIComponent(kursor)}`;
