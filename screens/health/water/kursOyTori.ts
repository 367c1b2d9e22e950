import { type KalendarOyi, kunQosh } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";

export interface KursOyKatagi {
  sana: SanaKalit;
  kun: number;
  /** Of the month itself, not of its neighbours. */
  joriyOy: boolean;
  /** In the course, its first and last day included. */
  ora: boolean;
  bosh: boolean;
  oxir: boolean;
  bugun: boolean;
}

const KATAKLAR = 42;

/** Six weeks from Monday on, with the days of the neighbouring months. */
export function kursOyTori(
  { boshBosh, kunlar }: KalendarOyi,
  bosh: SanaKalit | null,
  oxir: SanaKalit | null,
  bugun: SanaKalit | null,
): KursOyKatagi[] {
  const birinchi = kunlar[0]!.sana;
  return Array.from({ length: KATAKLAR }, (_, i) => {
    const tartib = i - boshBosh;
    const sana = kunQosh(birinchi, tartib);
    return {
      sana,
      kun: Number(sana.slice(8)),
      joriyOy: tartib >= 0 && tartib < kunlar.length,
      ora: bosh != null && oxir != null && bosh <= sana && sana <= oxir,
      bosh: sana === bosh,
      oxir: sana === oxir,
      bugun: sana === bugun,
    };
  });
}
