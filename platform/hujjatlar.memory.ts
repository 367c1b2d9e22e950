import type { Hujjatlar } from "./turlar";
import { qurilmaXotirasi, xotiraDiski } from "./xotira";

export const hujjatlar: Hujjatlar = {
  oqi: (nom) => xotiraDiski.oqi(qurilmaXotirasi.hujjatlar, nom),
  bormi: (nom) => xotiraDiski.oqi(qurilmaXotirasi.hujjatlar, nom) !== null,
  yoz: (nom, matn) => xotiraDiski.yoz(qurilmaXotirasi.hujjatlar, nom, matn),
  kochir: (dan, ga) => xotiraDiski.kochir(qurilmaXotirasi.hujjatlar, dan, ga),
  ochir: (nom) => xotiraDiski.ochir(qurilmaXotirasi.hujjatlar, nom),
  royxat: () => [...qurilmaXotirasi.hujjatlar.keys()],
  boshqaOynada: () => () => {},
};
