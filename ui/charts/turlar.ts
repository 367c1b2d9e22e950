import type { MeyorRangi } from "@/domain/core/turlar";

/** One day of a chart. */
export interface GrafikNuqtasi {
  /** The day's date key. */
  kalit: string;
  /** Null where nothing was entered. */
  qiymat: number | null;
  meyor: number | null;
  holat: MeyorRangi | null;
  /** The day is still being filled. */
  bugunmi: boolean;
  /** Spoken when the day is selected. */
  izoh: string;
  xYorliq: string;
}

/** The line under a chart: the chosen day, and how far it lies from its norm. */
export interface OqishQatori {
  asosiy: string;
  ogish: string | null;
  holat: MeyorRangi | null;
}
