/**
 * The table's entry of that key, or null. Keys come from the server and from files: one that names a
 * built-in property, as "constructor", must find nothing.
 */
export function jadvaldan<V>(
  jadval: Readonly<Record<string, V>>,
  kalit: string | null | undefined,
): V | null {
  return kalit !== null && kalit !== undefined && Object.hasOwn(jadval, kalit) ? (jadval[kalit] as V) : null;
}
