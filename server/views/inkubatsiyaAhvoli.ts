import { apparatBandligi, apparatdagiTuxum } from "@/domain/core/inkubatsiya";
import { type Hodisa, hodisalar, tirikBosh } from "../ledger";
import type { Inkubatsiya, MijozTuxumi, Xojalik } from "../turlar";

export type InkubatsiyaBosqichHolati = "QOYILDI" | "TEKSHIRILDI" | "KOCHIRILDI" | "CHIQDI" | "TAQSIMLANDI";

export interface InkubatsiyaAhvoli {
  holat: InkubatsiyaBosqichHolati;
  qoyilgan: number;
  /** Eggs that full checks took out. */
  ajratilgan: number;
  apparatdagi: number;
  tekshiruvlar: Hodisa<"OVOSKOP">[];
  kochirish: Hodisa<"INK_KOCHIRISH"> | null;
  chiqish: Hodisa<"CHIQISH"> | null;
  /** Healthy chicks that nobody has got yet; null before the hatch. */
  qolgan: number | null;
  /** Of a customer's eggs. */
  mijozQabul: MijozTuxumi | null;
}

/** Where a setting stands by all that was written of it. */
export function inkubatsiyaAhvoli(x: Xojalik, i: Inkubatsiya): InkubatsiyaAhvoli {
  const tekshiruvlar = hodisalar(x, i.id, "OVOSKOP");
  const kochirish = hodisalar(x, i.id, "INK_KOCHIRISH").at(-1) ?? null;
  const chiqish = hodisalar(x, i.id, "CHIQISH").at(-1) ?? null;
  const qolgan = tirikBosh(x, i.id);
  const qoyilgan = i.manbalar.reduce((jami, m) => jami + m.miqdor, 0);
  const olinganlar = tekshiruvlar.map((t) => t.ajratilgan);
  let holat: InkubatsiyaBosqichHolati = "QOYILDI";
  if (chiqish) holat = qolgan === 0 ? "TAQSIMLANDI" : "CHIQDI";
  else if (kochirish) holat = "KOCHIRILDI";
  else if (tekshiruvlar.length > 0) holat = "TEKSHIRILDI";
  return {
    holat,
    qoyilgan,
    ajratilgan: olinganlar.reduce((jami, o) => jami + o, 0),
    apparatdagi: chiqish ? 0 : apparatdagiTuxum(qoyilgan, olinganlar, kochirish?.miqdor ?? null),
    tekshiruvlar,
    kochirish,
    chiqish,
    qolgan,
    mijozQabul: x.mijozTuxumlari.find((q) => q.id === i.manbalar[0]?.mijozQabulId) ?? null,
  };
}

/** Eggs in a machine now. */
export const apparatBandi = (x: Xojalik, apparatId: string): number =>
  apparatBandligi(
    apparatId,
    x.inkubatsiyalar.map((i) => {
      const { holat, apparatdagi, kochirish } = inkubatsiyaAhvoli(x, i);
      return { holat, apparatdagi, apparatId: i.apparatId, qabulApparatId: kochirish?.apparatId ?? null };
    }),
  );

export const mijozTuxumQoldigi = (x: Xojalik, qabul: MijozTuxumi): number =>
  x.inkubatsiyalar
    .flatMap((i) => i.manbalar)
    .reduce((qoldi, m) => (m.mijozQabulId === qabul.id ? qoldi - m.miqdor : qoldi), qabul.soni);

/** A customer's eggs: their chicks are never sold. */
export const mijoznikimi = (i: Inkubatsiya): boolean => i.manbalar.some((m) => m.mijozQabulId !== null);

/** Nothing is left to do for a setting whose chicks have all found a place. */
export const inkubatsiyaOchiqmi = (x: Xojalik, i: Inkubatsiya): boolean =>
  inkubatsiyaAhvoli(x, i).holat !== "TAQSIMLANDI";
