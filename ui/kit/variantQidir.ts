import type { TanlovVarianti } from "./oynaTurlari";

/** The options whose label or second line has the query in it, letter for letter but for capitals. */
export function variantQidir<T extends Pick<TanlovVarianti, "matn" | "izoh">>(
  variantlar: readonly T[],
  sorov: string,
): readonly T[] {
  const izlanadi = sorov.trim().toLowerCase();
  if (!izlanadi) return variantlar;
  return variantlar.filter((v) => `${v.matn} ${v.izoh ?? ""}`.toLowerCase().includes(izlanadi));
}
