import type { XarajatKatalogi, XarajatToifaGuruhi, YangiToifaJavobi } from "./javoblar";

/**
 * The catalogue with what was just added to it, so that a form can choose it without a new load. Null where the answer
 * doesn't name it: then the catalogue has to load anew.
 */
export function katalogQosh(
  katalog: XarajatKatalogi,
  { ota, quyi }: Partial<YangiToifaJavobi>,
): XarajatKatalogi | null {
  if (!ota) return null;
  const yangi = quyi && { ...quyi, templateKey: null };
  const bor = katalog.toifalar.find(({ id }) => id === ota.id);
  if (!bor) {
    const guruh: XarajatToifaGuruhi = {
      ...ota,
      templateKey: null,
      oylikmi: false,
      quyi: yangi ? [yangi] : [],
    };
    return { ...katalog, toifalar: [...katalog.toifalar, guruh] };
  }
  if (!yangi || bor.quyi.some(({ id }) => id === yangi.id)) return katalog;
  return {
    ...katalog,
    toifalar: katalog.toifalar.map((t) => (t === bor ? { ...t, quyi: [...t.quyi, yangi] } : t)),
  };
}
