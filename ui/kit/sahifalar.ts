/** What every page of a long list carries besides its rows. */
export interface SahifaJavobi {
  keyingiKursor?: string | null;
}

/** The pages after the first one, and what they continue. */
export interface KeyingiSahifalar<Q> {
  yol: string;
  /** Whose list it is: user, farm and rights. */
  iz: string | null;
  /** The first page's cursor. When another first page comes, rows would be missing in between or come twice. */
  boshKursor: string;
  kursor: string | null;
  qatorlar: Q[];
}

export interface BirinchiSahifa<Q> {
  yol: string | null;
  iz: string | null;
  /** Loaded and not being loaded again. */
  tayyor: boolean;
  kursor: string | null;
  qatorlar: Q[];
}

/** The rows shown and the cursor of the page that follows them. */
export function sahifalarniUla<Q extends object>(
  birinchi: BirinchiSahifa<Q>,
  keyingi: KeyingiSahifalar<Q> | null,
): { qatorlar: Q[]; kursor: string | null; qoshimcha: Q[] } {
  const davomimi =
    birinchi.tayyor &&
    keyingi?.yol === birinchi.yol &&
    keyingi.iz === birinchi.iz &&
    keyingi.boshKursor === birinchi.kursor;
  if (!davomimi) return { qatorlar: birinchi.qatorlar, kursor: birinchi.kursor, qoshimcha: [] };
  return {
    qatorlar: takrorsiz([...birinchi.qatorlar, ...keyingi.qatorlar]),
    kursor: keyingi.kursor,
    qoshimcha: keyingi.qatorlar,
  };
}

/** A row that moved between two requests would come twice. */
function takrorsiz<Q extends object>(qatorlar: Q[]): Q[] {
  const idlar = new Set<unknown>();
  return qatorlar.filter((qator) => {
    if (!("id" in qator)) return true;
    if (idlar.has(qator.id)) return false;
    idlar.add(qator.id);
    return true;
  });
}

export const kursorYoli = (yol: string, kursor: string): string =>
  `${yol}${yol.includes("?") ? "&" : "?"}kursor=${encodeURIComponent(kursor)}`;
