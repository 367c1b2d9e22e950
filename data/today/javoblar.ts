import type { AvtoVazifa, EslatmaSozlama } from "@/data/tasks/javoblar";
import type { SanaKalit } from "@/domain/core/turlar";

/** A production unit of the farm: a broiler batch, a layer or parent flock, or an incubation. */
export interface XojalikBirligi {
  id: string;
  turi: "BROYLER" | "TUXUMCHI" | "ONA_PODA" | "INKUBATOR";
  kod: string;
  xona: string | null;
  /** For an incubation it stands in place of the house. */
  izoh: string | null;
  /** Broiler batches only: arrival date and the chicks' age on that day. */
  kelganSana?: SanaKalit;
  jojaYoshiKun?: number;
}

/** GET "/bugun". */
export interface BugunJavobi {
  /** The server's today in Tashkent. */
  sana: SanaKalit;
  xojalik?: { nom: string };
  /** In the server's order; the first is the default selection. */
  birliklar: XojalikBirligi[];
  vazifalar: AvtoVazifa[];
  eslatmaSozlama?: EslatmaSozlama;
  /** The farm holds sample data. */
  demo?: boolean;
}
