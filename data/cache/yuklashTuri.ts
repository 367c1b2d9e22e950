declare const javobi: unique symbol;

/** A path that knows what the server answers to it. Any text is a path, too, but a plain one knows nothing. */
export type Yol<T> = string & { readonly [javobi]?: () => T };

/** What the loader gives a screen. */
export interface YuklashNatijasi<T> {
  /** "yuklanmoqda" may come with the old data still shown. */
  holat: "yuklanmoqda" | "tayyor" | "xato";
  data: T | null;
  /**
   * `data` is there, but another path's than the one asked for now: the old answer shows while the new one loads.
   * Meanwhile nothing is saved, exported or called empty.
   */
  begona: boolean;
  xato: string | null;
  qayta: () => void;
  /** Replaces the data here and in both caches; without any, as an answer may come, it loads anew. */
  ornat: (data: T | null | undefined) => void;
  /** The data is a stored copy that no answer has replaced yet. */
  keshdan: boolean;
  /** When the data came from the server, in milliseconds. */
  olingan: number | null;
  eski: boolean;
}
