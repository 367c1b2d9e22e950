import { bolYuqoriga, xavfsizSon } from "@/domain/core/butun";
import { mingdanBir, mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { qatorSummasi } from "@/domain/core/pul";
import { kiritilganmi } from "@/domain/core/son";
import { mingdanKgMatn } from "@/domain/core/soyish";

/** Kilograms as a feed receipt records them; throws the text to show under the quantity field. */
export function kirimKg(miqdor: string | number, birlik: string): string {
  const ming = mingdanBir(miqdor);
  if (ming <= 0) throw new Error("Miqdor 0 dan katta bo'lsin");
  // a thousandth of a tonne is a kilogram
  return birlik === "t" ? String(ming) : mingdanKgMatn(ming);
}

/** Quantity × price of its own unit; a form that computes while typing wraps it in `summaYokiXato`. */
export function kirimSummasi(
  miqdor: number | null | undefined,
  narxTiyin: number | null | undefined,
): number | null {
  return kiritilganmi(miqdor) && kiritilganmi(narxTiyin) ? qatorSummasi(miqdor, narxTiyin) : null;
}

/** Tiyin for a kilogram, unrounded. */
export function kgNarxi(jamiTiyin: number, kg: string | number): number | null {
  const ming = mingdanBir(kg);
  return ming <= 0 ? null : (jamiTiyin * 1000) / ming;
}

/** The feed eaten at the average cost of its receipts; unknown as soon as one of them has no price. */
export function sarfTannarxi(
  yeyilganKg: readonly string[],
  kirimlar: readonly { miqdor: string; jamiTiyin: number | null }[],
): { kg: number; tannarxTiyin: number | null } {
  const ming = yeyilganKg.reduce((jami, miqdor) => jami + mingdanBir(miqdor), 0);
  const kg = mingdanBirdanMiqdor(ming);
  if (ming === 0) return { kg, tannarxTiyin: 0 };
  let kirimMing = 0n;
  let qiymat = 0n;
  for (const { miqdor, jamiTiyin } of kirimlar) {
    if (jamiTiyin == null) return { kg, tannarxTiyin: null };
    kirimMing += BigInt(mingdanBir(miqdor));
    qiymat += BigInt(jamiTiyin);
  }
  if (kirimMing <= 0n) return { kg, tannarxTiyin: null };
  const surat = BigInt(ming) * qiymat;
  const tannarx = surat < 0n ? surat / kirimMing : bolYuqoriga(surat, kirimMing);
  return { kg, tannarxTiyin: xavfsizSon(tannarx) };
}
