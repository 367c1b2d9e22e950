import type { AsosTekshiruvi } from "@/data/cache/asos";
import type { QiymatTekshiruvi, TuzatishTanasi, YozuvRejimi, YozuvVakolati } from "@/domain/core/yozuvAmali";
import type { Belgi } from "@/ui/kit/turlar";

/** The texts of one kind of record, where the usual ones don't fit. */
export interface YozuvAmalMatnlari {
  tahrirKarta?: string;
  ochirishKarta?: string;
  tahrirIzoh?: string;
  ochirishIzoh?: string;
  tahrirPlaceholder?: string;
  ochirishPlaceholder?: string;
  /** What a new value changes beside the record. */
  tahrirTasiri?: (qiymat: number) => string | null;
  ochirishTasiri?: string | null;
}

export interface YozuvAmallariProps<T = unknown> {
  /** The record's path on the server. */
  yoli: string;
  joriy: number;
  vakolat: YozuvVakolati;
  /** The record may still change. */
  ochiq: boolean;
  holat: string;
  /** Decimals of a new value. */
  kasr: number;
  birlik: string;
  /** A value with its unit; without it the unit follows the number. */
  qiymatMatni?: (qiymat: number) => string;
  nom?: string;
  /** Tells the record apart in the question, such as its day and time. */
  tavsif?: string;
  belgi?: Belgi;
  qoshimcha?: QiymatTekshiruvi;
  tahrirTosigi?: string | null;
  ochirishTosigi?: string | null;
  tuzatishTanasi?: TuzatishTanasi;
  /**
   * For a record whose request doesn't name the old value; see `asosTekshiruvi`. `yetganmi` answers for the record's
   * state and value.
   */
  asos?: (yetganmi: (holat: string, joriy: number | null) => boolean) => AsosTekshiruvi;
  tasirNeytral?: (rejim: YozuvRejimi, qiymat: number | null) => boolean;
  matnlar?: YozuvAmalMatnlari;
  /** Gets the server's answer; the page shows the record anew. */
  onTayyor: (javob: Partial<T>) => unknown;
}
