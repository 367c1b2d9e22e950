import { SUMMA_KATTA } from "@/domain/core/butun";
import { somdanTiyin } from "@/domain/core/pul";
import { maydonniOqi } from "./maydonniOqi";

/**
 * The money in a field of soʻm, in whole tiyin. Null while it is empty or doesn't read, which the field says itself;
 * `xato` is for the field of a sum too large to be counted exactly.
 */
export function somniOqi(matn: string): { summaTiyin: number | null; xato: string | null } {
  const oqilgan = maydonniOqi(matn, 2);
  if (!oqilgan.ok || oqilgan.qiymat == null) return { summaTiyin: null, xato: null };
  const summaTiyin = somdanTiyin(oqilgan.qiymat);
  return Number.isSafeInteger(summaTiyin)
    ? { summaTiyin, xato: null }
    : { summaTiyin: null, xato: SUMMA_KATTA };
}
