import type { SanaKalit } from "@/domain/core/turlar";

export interface SanaIzoh {
  /** Null is today, also after midnight. */
  kun: SanaKalit | null;
  izoh: string;
}

export const BOSH_SANA_IZOH: SanaIzoh = { kun: null, izoh: "" };

export const sanaIzohIflosmi = ({ kun, izoh }: SanaIzoh): boolean => kun != null || izoh.trim() !== "";
