import { kiritilganQiymat } from "@/domain/core/son";

/** Required fields of a day's record that are still empty. A typed 0 is an answer; no deaths written is none. */
export function kunlikQaydKerakli(
  saqlangan: { nobud: number | null },
  forma: { nobud?: unknown },
): "nobud"[] {
  if (saqlangan.nobud != null) return [];
  const natija = kiritilganQiymat(forma.nobud, 0);
  return natija.ok && natija.qiymat == null ? ["nobud"] : [];
}

export function kunlikQaydKerakliMatn(kalitlar: readonly string[]): string | null {
  return kalitlar.length === 0
    ? null
    : "Majburiy: chiqim (bosh). Chiqim bo'lmagan bo'lsa aniq 0 yozing — bo'sh maydon «kiritilmagan» bo'lib qoladi.";
}
