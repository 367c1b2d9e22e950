import type { KalitNom } from "@/domain/core/turlar";

/** GET "/veterinariya/malumotnoma". */
export interface VetMalumotnomasi {
  turlar: KalitNom[];
  /** The id is "B:" or "F:" and that of a batch or flock. */
  podalar: { id: string; kod: string; xona: string | null; kun?: number | null }[];
  dorilar: { id: string; nom: string; birlik: string }[];
  xonalar: { id: string; nom: string }[];
  xodimlar: { id: string; ism: string }[];
}
