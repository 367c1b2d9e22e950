import type { MeyorRangi } from "@/domain/core/turlar";
import type { RangNomi } from "@/ui/theme/tokenlar";

/** The result card's tint: its ground, and the text on it. */
export const NATIJA_RANGI: Partial<Record<MeyorRangi, { fon: RangNomi; matn: RangNomi }>> = {
  yashil: { fon: "yaxshiYumshoq", matn: "yaxshiMatn" },
  sariq: { fon: "ogohYumshoq", matn: "ogohMatn" },
  qizil: { fon: "yomonYumshoq", matn: "yomonMatn" },
};
