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
  /** The first page's last row: a cursor that counts rows stays the same when a new row pushes the last one off. */
  boshOxirgiId: unknown;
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
    keyingi.boshKursor === birinchi.kursor &&
    keyingi.boshOxirgiId === oxirgiId(birinchi.qatorlar);
  if (!davomimi) return { qatorlar: birinchi.qatorlar, kursor: birinchi.kursor, qoshimcha: [] };
  return {
    qatorlar: takrorsiz([...birinchi.qatorlar, ...keyingi.qatorlar]),
    kursor: keyingi.kursor,
    qoshimcha: keyingi.qatorlar,
  };
}

const idsi = (qator: object): unknown => ("id" in qator ? qator.id : undefined);

export function oxirgiId(qatorlar: readonly object[]): unknown {
  const oxirgi = qatorlar.at(-1);
  return oxirgi && idsi(oxirgi);
}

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
