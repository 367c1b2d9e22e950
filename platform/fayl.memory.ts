/*
 * Keeps files as bytes in one map keyed by address, so what one method stores another can read or
 * list. Sharing and opening do nothing.
 */
import type { Fayllar } from "./turlar";

const fayllar = new Map<string, Uint8Array>();

function qoy(manzil: string, baytlar: Uint8Array): string {
  fayllar.set(manzil, baytlar);
  return manzil;
}

export const fayl: Fayllar = {
  // The address is fixed, so each new document replaces the last; the bytes are the HTML itself.
  pdf: async (html) => qoy("xotira:/chop.pdf", new TextEncoder().encode(html)),
  keshgaYoz: async (yol, baytlar) => qoy(`xotira:/${yol}`, baytlar),
  baytlar: async (manzil) => {
    const b = fayllar.get(manzil);
    if (!b) throw new Error(`fayl yo'q: ${manzil}`);
    return b;
  },
  ulasha: async () => true,
  ulash: async () => {},
  och: async () => {},
  papkaTanla: async () => "xotira:/papka",
  // For "xotira:/papka", "xotira:/papka/a.pdf" is listed as "a.pdf".
  papkaRoyxati: async (papka) =>
    [...fayllar.keys()].filter((x) => x.startsWith(`${papka}/`)).map((x) => x.slice(papka.length + 1)),
  papkagaYoz: async (papka, nom, _mime, baytlar) => {
    qoy(`${papka}/${nom}`, baytlar);
    return nom;
  },
};
