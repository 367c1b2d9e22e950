import { topuvchi } from "@/domain/core/matn";
import type { TanlovVarianti } from "./oynaTurlari";

/** The options whose label or second line has the query in it. */
export function variantQidir<T extends Pick<TanlovVarianti, "matn" | "izoh">>(
  variantlar: readonly T[],
  sorov: string,
): readonly T[] {
  const topildi = topuvchi(sorov);
  return variantlar.filter((v) => topildi(`${v.matn} ${v.izoh ?? ""}`));
}
