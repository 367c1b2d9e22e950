import type { MeyorZonasi } from "./haroratGrafigi";
import { chiziqShkalasi } from "./oq";
import type { Kesma, Quti } from "./quti";
import type { GrafikNuqtasi } from "./turlar";
import { uzluksizBolaklar } from "./yollar";

/** Room beside the plot: values of the axis, the pills, labels of the days. */
export const CHAP = 38;
export const ONG = 64;
export const TEPA = 14;
const PAST = 22;

export interface ChiziqJoylashuvi {
  n: number;
  eni: number;
  boyi: number;
  /** x of the first and of the last day. */
  chap: number;
  ong: number;
  asosY: number;
  /** Between two days. */
  qadam: number;
  /** Values of the grid lines. */
  torlar: number[];
  X: (i: number) => number;
  Y: (qiymat: number) => number;
}

export type Diapazonlar = readonly ({ min: number; max: number } | null)[];

export function chiziqJoylashuvi(
  nuqtalar: readonly GrafikNuqtasi[],
  { eni, boyi }: { eni: number; boyi: number },
  zonalar: readonly (MeyorZonasi | null)[],
  diapazonlar: Diapazonlar,
  manfiyRuxsat: boolean,
): ChiziqJoylashuvi {
  const qiymatlar = [
    ...nuqtalar.flatMap((k) => [k.qiymat, k.meyor]),
    ...zonalar.flatMap((z) => (z ? [z.past, z.yuqori] : [])),
    ...diapazonlar.flatMap((d) => (d ? [d.min, d.max] : [])),
  ];
  const { past, yuqori, torlar } = chiziqShkalasi(
    qiymatlar.filter((q) => q != null),
    manfiyRuxsat,
  );
  const n = nuqtalar.length;
  const [chap, ong, asosY] = [CHAP, eni - ONG, boyi - PAST];
  const qadam = (ong - chap) / Math.max(1, n - 1);
  return {
    n,
    eni,
    boyi,
    chap,
    ong,
    asosY,
    qadam,
    torlar,
    X: (i) => (n === 1 ? (chap + ong) / 2 : chap + i * qadam),
    Y: (qiymat) => TEPA + ((yuqori - qiymat) / (yuqori - past)) * (asosY - TEPA),
  };
}

/** The straight pieces of both lines, which labels keep clear of. */
export function chiziqKesmalari({ X, Y }: ChiziqJoylashuvi, nuqtalar: readonly GrafikNuqtasi[]): Kesma[] {
  return (["qiymat", "meyor"] as const).flatMap((maydon) =>
    uzluksizBolaklar(nuqtalar.map((k) => k[maydon])).flatMap((bolak) =>
      bolak.slice(1).map((i): Kesma => {
        const [oldingi, keyingi] = [nuqtalar[i - 1]![maydon]!, nuqtalar[i]![maydon]!];
        return [X(i - 1), Y(oldingi), X(i), Y(keyingi)];
      }),
    ),
  );
}

/** What the chosen day takes up: its line and its two points. */
export function tanlovQutilari(
  { X, Y, asosY }: ChiziqJoylashuvi,
  i: number,
  kun: GrafikNuqtasi,
  radius: number,
): Quti[] {
  const x = X(i);
  const nuqtalar = [kun.qiymat, kun.meyor].filter((q) => q != null);
  return [
    { x0: x - 2, x1: x + 2, y0: TEPA, y1: asosY },
    ...nuqtalar.map((q) => ({ x0: x - radius, x1: x + radius, y0: Y(q) - radius, y1: Y(q) + radius })),
  ];
}
