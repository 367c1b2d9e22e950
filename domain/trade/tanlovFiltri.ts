import { qidiruvKaliti } from "@/domain/core/matn";

/** The options of a money picker whose name or second line has the search text in it. */
export function tanlovFiltri<T extends { nom: string; izoh?: string | null }>(
  variantlar: readonly T[],
  qidiruv: string,
): T[] {
  const izlanadi = qidiruvKaliti(qidiruv);
  if (!izlanadi) return [...variantlar];
  return variantlar.filter((v) => qidiruvKaliti(`${v.nom} ${v.izoh ?? ""}`).includes(izlanadi));
}
