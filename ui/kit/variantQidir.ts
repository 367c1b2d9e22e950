import { qidiruvKaliti } from "@/domain/core/matn";
import type { TanlovVarianti } from "./oynaTurlari";

/** The options whose label or second line has the query in it. */
export function variantQidir<T extends Pick<TanlovVarianti, "matn" | "izoh">>(
  variantlar: readonly T[],
  sorov: string,
): readonly T[] {
  const izlanadi = qidiruvKaliti(sorov);
  if (!izlanadi) return variantlar;
  return variantlar.filter((v) => qidiruvKaliti(`${v.matn} ${v.izoh ?? ""}`).includes(izlanadi));
}
