import { davrMatn, davrQosh } from "@/domain/core/davr";
import type { SanaKalit } from "@/domain/core/turlar";
import type { TanlovVarianti } from "@/ui/kit/oynaTurlari";

const OYLAR = 12;

/** This month and the eleven before it. */
export function davrVariantlari(bugun: SanaKalit): TanlovVarianti[] {
  return Array.from({ length: OYLAR }, (_, i) => {
    const id = davrQosh(bugun.slice(0, 7), -i);
    return { id, matn: davrMatn(id) };
  });
}
