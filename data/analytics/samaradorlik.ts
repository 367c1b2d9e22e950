import type { DavrKalit, SanaKalit } from "@/domain/core/turlar";
import type { SamaradorlikYozuvi } from "@/domain/trade/samaradorlikKorinishi";

/** GET "/statistika/samaradorlik": the meat that a month's batches, or one batch, made of their feed. */
export interface SamaradorlikJavobi {
  davr: DavrKalit;
  davrMatn: string;
  /** Stands in place of `davrMatn`. */
  yorliq?: string;
  gacha: SanaKalit;
  jami: SamaradorlikYozuvi & { omborMing: number | null };
  qatorlar: (SamaradorlikYozuvi & { id: string; kod: string; holatMatni: string; joriymi?: boolean })[];
  /** Batches that may be counted. */
  nomzodlar: { id: string; kod: string }[];
  /** Codes of counted batches that are still being fed. */
  joriyPartiyalar: string[];
  yemKiritilmaganPartiyalar?: string[];
  xarajat: { jamiTiyin: number; oylikTiyin: number | null; toliqmi: boolean } | null;
  yakuniymi: boolean;
}

/** One batch, without the month's expenses. */
export const partiyaSamaradorligiYoli = (batchId: string): string =>
  `/statistika/samaradorlik?partiya=${encodeURIComponent(batchId)}&xarajatsiz=1`;
