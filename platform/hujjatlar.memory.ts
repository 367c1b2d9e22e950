/*
 * Keeps documents in the shared device state, with `diskkacha` naming those written but not yet
 * flushed by `diskka`.
 */
import type { Hujjatlar } from "./turlar";
import { qurilmaXotirasi, xotiraDiski } from "./xotira";

export const hujjatlar: Hujjatlar = {
  oqi: (nom) => xotiraDiski.oqi(qurilmaXotirasi.hujjatlar, nom),
  bormi: (nom) => xotiraDiski.oqi(qurilmaXotirasi.hujjatlar, nom) !== null,
  yoz(nom, matn) {
    qurilmaXotirasi.diskkacha.add(nom);
    xotiraDiski.yoz(qurilmaXotirasi.hujjatlar, nom, matn);
  },
  kochir(dan, ga) {
    const { diskkacha, hujjatlar: fayllar } = qurilmaXotirasi;
    xotiraDiski.kochir(fayllar, dan, ga);
    // The mark travels with the text: an unflushed source marks the target, while a flushed one
    // clears any mark its replaced text had.
    if (diskkacha.delete(dan)) diskkacha.add(ga);
    else diskkacha.delete(ga);
  },
  diskka: (nom) => void qurilmaXotirasi.diskkacha.delete(nom),
  ochir: (nom) => xotiraDiski.ochir(qurilmaXotirasi.hujjatlar, nom),
  royxat: () => [...qurilmaXotirasi.hujjatlar.keys()],
  boshqaOynada: () => () => {},
};
