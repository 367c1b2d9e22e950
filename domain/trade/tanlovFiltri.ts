/** The options of a money picker whose name or second line has the search text in it. */
export function tanlovFiltri<T extends { nom: string; izoh?: string | null }>(
  variantlar: readonly T[],
  qidiruv: string,
): T[] {
  const izlanadi = qidiruv.trim().toLowerCase();
  if (!izlanadi) return [...variantlar];
  return variantlar.filter((v) => `${v.nom} ${v.izoh ?? ""}`.toLowerCase().includes(izlanadi));
}
