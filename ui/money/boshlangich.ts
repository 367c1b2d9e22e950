import { boshlangichJami } from "@/access/pulVakolati";
import type { BoshlangichToplami } from "@/data/money/tanalar";
import type { SanaKalit } from "@/domain/core/turlar";

/** An account on the screen of opening balances. */
export interface BoshlangichQatori {
  hisobId: string;
  /** Null until its opening balance is entered. */
  docId: string | null;
  /** Typed now. */
  summaTiyin: number | null;
}

export const boshlangichKiritilganmi = (q: Pick<BoshlangichQatori, "docId">): boolean => q.docId != null;

export const boshlangichHammasiKiritilgan = (
  qatorlar: readonly Pick<BoshlangichQatori, "docId">[],
): boolean => qatorlar.length > 0 && qatorlar.every(boshlangichKiritilganmi);

export function boshlangichToplamTanasi(
  sana: SanaKalit,
  qatorlar: readonly BoshlangichQatori[],
): BoshlangichToplami {
  return {
    sana,
    qatorlar: qatorlar.flatMap(({ hisobId, docId, summaTiyin }) =>
      docId == null && summaTiyin != null && summaTiyin > 0 ? [{ hisobId, summaTiyin }] : [],
    ),
  };
}

/** Null while the total already entered isn't known. */
export function boshlangichEkranJami(
  kiritilganTiyin: number | null,
  summalar: readonly (number | null)[],
): number | null {
  return kiritilganTiyin == null ? null : boshlangichJami([kiritilganTiyin, ...summalar]);
}
