/** Rows that belong together, such as those of one day. */
export interface RoyxatBolimi<Q> {
  /** Unique in the list. */
  kalit: string;
  /** Without one the rows follow on, unless the list draws headings of its own. */
  sarlavha?: string;
  qatorlar: readonly Q[];
}

/** Where a row stands in its section. */
export interface QatorJoyi {
  i: number;
  birinchi: boolean;
  oxirgi: boolean;
}

export type RoyxatElementi<Q, B> =
  { tur: "bosh"; kalit: string; bolim: B } | ({ tur: "qator"; kalit: string; qator: Q } & QatorJoyi);

/** Headings and rows one after the other: only in one flat list are just the visible ones drawn. */
export function royxatElementlari<Q, B extends RoyxatBolimi<Q>>(
  bolimlar: readonly B[],
  kalit: (qator: Q, i: number) => string,
  ozBoshi: boolean,
): RoyxatElementi<Q, B>[] {
  const natija: RoyxatElementi<Q, B>[] = [];
  for (const bolim of bolimlar) {
    if (ozBoshi || bolim.sarlavha) natija.push({ tur: "bosh", kalit: bolim.kalit, bolim });
    bolim.qatorlar.forEach((qator, i) => {
      natija.push({
        tur: "qator",
        kalit: `${bolim.kalit}/${kalit(qator, i)}`,
        qator,
        i,
        birinchi: i === 0,
        oxirgi: i === bolim.qatorlar.length - 1,
      });
    });
  }
  return natija;
}
