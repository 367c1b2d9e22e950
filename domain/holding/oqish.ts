import { ShaklXato } from "@/domain/core/shaklXato";

// Readers of single fields of an answer. Each fails with the path of the value that it found wrong.

export type Obyekt = Record<string, unknown>;

export const obyektmi = (x: unknown): x is Obyekt => typeof x === "object" && x !== null && !Array.isArray(x);

export function sonYokiNull(x: unknown, yol: string): number | null {
  if (x === null || x === undefined) return null;
  if (typeof x !== "number" || !Number.isFinite(x)) throw new ShaklXato(yol);
  return x;
}

export function tiyinYokiNull(x: unknown, yol: string): number | null {
  if (x === null || x === undefined) return null;
  if (!Number.isSafeInteger(x)) throw new ShaklXato(yol);
  return x as number;
}

type Oquvchi<T> = (x: unknown, yol: string) => T;

function oquvchi<T>(yaroqlimi: (x: unknown) => boolean): Oquvchi<T> {
  return (x, yol) => {
    if (!yaroqlimi(x)) throw new ShaklXato(yol);
    return x as T;
  };
}

export const obyekt = oquvchi<Obyekt>(obyektmi);
export const royxat = oquvchi<unknown[]>(Array.isArray);
export const matn = oquvchi<string>((x) => typeof x === "string");
export const bayroq = oquvchi<boolean>((x) => typeof x === "boolean");
export const chekliSon = oquvchi<number>(Number.isFinite);
export const sanoq = oquvchi<number>((x) => Number.isInteger(x) && (x as number) >= 0);
export const xavfsizSanoq = oquvchi<number>((x) => Number.isSafeInteger(x) && (x as number) >= 0);

/** Absent and null are the same here. */
export const ixtiyoriyMatn: Oquvchi<string | null> = (x, yol) =>
  x === null || x === undefined ? null : matn(x, yol);
/** These may be absent, but not null. */
export const borBolsa =
  <T, Y>(oqi: Oquvchi<T>, yoq: Y): Oquvchi<T | Y> =>
  (x, yol) =>
    x === undefined ? yoq : oqi(x, yol);

export const matnlar: Oquvchi<string[]> = (x, yol) => royxat(x, yol).map((m, i) => matn(m, `${yol}[${i}]`));

export const birortasi =
  <T extends string>(variantlar: readonly T[]): Oquvchi<T> =>
  (x, yol) => {
    const topilgan = variantlar.find((v) => v === x);
    if (topilgan === undefined) throw new ShaklXato(yol);
    return topilgan;
  };

/** Reads the fields in the order in which they are named, all at their own paths. */
export function maydonlar<S extends Record<string, Oquvchi<unknown>>>(
  x: Obyekt,
  yol: string,
  sxema: S,
): { [K in keyof S]: ReturnType<S[K]> } {
  const natija: Obyekt = {};
  for (const [nom, oqi] of Object.entries(sxema)) natija[nom] = oqi(x[nom], `${yol}.${nom}`);
  return natija as { [K in keyof S]: ReturnType<S[K]> };
}
