import { YONALISH_NOMI, YONALISHLAR_MOBIL, type Yonalish } from "@/domain/core/yonalish";

/** Feed is bought for these. */
export const YEM_YONALISHLARI = ["BROYLER", "TUXUMCHI", "ONA_PODA"] as const satisfies readonly Yonalish[];

/** The directions that a form offers: those of the farm, or all when it names none of them. */
export function bolimTanlovi(
  xojalikniki: readonly string[] | null | undefined,
  nomzodlar: readonly Yonalish[] = YONALISHLAR_MOBIL,
  afzal?: string | null,
): { variantlar: { id: Yonalish; matn: string }[]; boshlangich: Yonalish; tanlovKerak: boolean } {
  const oziniki = nomzodlar.filter((y) => xojalikniki?.includes(y));
  const kodlar = oziniki.length > 0 ? oziniki : nomzodlar;
  return {
    variantlar: kodlar.map((id) => ({ id, matn: YONALISH_NOMI[id] })),
    boshlangich: kodlar.find((y) => y === afzal) ?? kodlar[0]!,
    tanlovKerak: kodlar.length > 1,
  };
}
