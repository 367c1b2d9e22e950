import { topuvchi } from "@/domain/core/matn";

/** The options of a money picker whose name or second line has the search text in it. */
export function tanlovFiltri<T extends { nom: string; izoh?: string | null }>(
  variantlar: readonly T[],
  qidiruv: string,
): T[] {
  const topildi = topuvchi(qidiruv);
  return variantlar.filter((v) => topildi(`${v.nom} ${v.izoh ?? ""}`));
}
