import { yaxlitMing } from "@/domain/core/miqdor";
import type { SoyishTafsiloti } from "./javoblar";

/** What the slaughtered birds weighed alive; null where they weren't weighed. */
export function tirikVaznMing({ faktlar, tirikVaznKg }: SoyishTafsiloti): number | null {
  if (faktlar) return faktlar.tirikMing;
  return tirikVaznKg == null ? null : yaxlitMing(tirikVaznKg);
}
