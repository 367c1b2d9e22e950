/**
 * The table's entry of that key, or null. Keys come from the server and from files: one that names a
 * built-in property, as "constructor", must find nothing.
 */
export function jadvaldan<V>(
  jadval: Readonly<Record<string, V>>,
  kalit: string | null | undefined,
): V | null {
  return kalit != null && Object.hasOwn(jadval, kalit) ? (jadval[kalit] as V) : null;
}

/** Groups rows in the order in which their keys first appear. */
export function kalitBoyicha<T, K>(qatorlar: readonly T[], kalit: (qator: T) => K): Map<K, T[]> {
  const guruhlar = new Map<K, T[]>();
  for (const qator of qatorlar) {
    const k = kalit(qator);
    const guruh = guruhlar.get(k);
    if (guruh) guruh.push(qator);
    else guruhlar.set(k, [qator]);
  }
  return guruhlar;
}
