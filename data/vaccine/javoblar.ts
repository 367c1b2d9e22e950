import type { VaksinaJarayoni } from "../water/javoblar";

/** The answer of every write of a vaccination. */
export interface VaksinaAmalJavobi {
  serverVaqt: string;
  vaksina: VaksinaJarayoni | null;
  ogohlantirishlar?: string[];
}

/** POST "/suv/:tur/:id/vaksina": the water is withdrawn from now on. */
export interface VaksinaBoshlashTanasi {
  vaksinaNom: string;
  litr: number;
  /** Doses in one vial. */
  flakonDoza: number;
  /** 0 where the live heads aren't known. */
  flakonSoni: number;
  neyt: { kalit: string; nom?: string; gramm: number };
  suvsizDaq: number;
  ichishDaq: number;
  /** The water has had no chlorine for the last 48 hours. */
  xlorOchirildi: boolean;
  /** The stock that the vials are taken from. */
  productId: string | null;
}

/** What the birds get next: clean water, or their additives again. */
export type KeyingiSuv = "TOZA" | "KURSLAR";

/** POST "…/vaksina/:v/tugatish". Instants are UTC text. */
export interface VaksinaTugatishTanasi {
  versiya: number;
  /** Of a hundred chicks, how many the coloured water has marked. */
  boyalgan100: number | null;
  keyin: KeyingiSuv;
  tozaLitr: number | null;
  /** When the water was drunk, where the server doesn't know yet. */
  ichildi?: string;
  kurslargaQaytish?: string;
}
