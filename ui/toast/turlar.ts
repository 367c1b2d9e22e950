/** Saved, put in the queue, sent from the queue, saved with warnings. */
export type KapsulaTuri = "saqlandi" | "navbat" | "yuborildi" | "ogoh";

/** A toast as it is asked for. */
export interface Kapsula {
  turi: KapsulaTuri;
  /** The kind's own title when it is left out. */
  sarlavha?: string | null;
  /** Second line: the kind's own when left out, none when null. */
  kontekst?: string | null;
  /** An amount or a quantity, shown large. */
  qiymat?: string | null;
  /** Something went wrong: an exclamation mark stands in place of the tick. */
  muammo?: boolean;
  /** The key of the record that it tells of: once that is saved, its trouble is over. */
  yozuv?: string;
}

/** The toast on screen. */
export interface JoriyKapsula {
  /** A new key starts a new drawing; a toast that replaces another in place keeps its key. */
  kalit: number;
  turi: KapsulaTuri;
  sarlavha: string;
  kontekst: string | null;
  qiymat: string | null;
  muammo: boolean;
  yozuv?: string;
  shakl: KapsulaShakli;
  /** Clock time at which it opened; a replacement keeps it. */
  boshlandi: number;
  bosqich: "ochiq" | "chiqmoqda";
}

export type KapsulaShakli = "toliq" | "kichik";

/** The shape family: a capsule that grows out of the camera's cut-out. */
export type KapsulaVarianti = "teshik";
