import type { SarfTafsiloti } from "@/data/daily/javoblar";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { kunlikJamiMatn } from "@/domain/core/sarf";
import { kunJamiKeyin, yemOmborTasiri } from "@/domain/core/yozuvAmali";
import type { YozuvAmalMatnlari } from "@/ui/records/turlar";
import { SARF_TURLARI, type SarfTuri } from "./sarfTurlari";

const MATNLAR = {
  suv: {
    tahrirIzoh: "Asl qiymat tarixda saqlanadi, kunlik jami yangi qiymat bilan qayta hisoblanadi.",
    ochirishIzoh:
      "Yozuv tarixda «o'chirilgan» bo'lib qoladi, lekin kunlik jamiga kirmaydi. Qaytarib bo'lmaydi.",
    ochirishKarta: "Yozuv noto'g'ri bo'lsa — kunlik jamiga kirmaydi, tarixda qoladi",
    tahrirPlaceholder: "Masalan: hisoblagich noto'g'ri o'qildi",
    ochirishPlaceholder: "Masalan: boshqa partiyaga yozilgan",
  },
  yem: {
    tahrirIzoh:
      "Asl qiymat tarixda saqlanadi. Farq omborga qaytadi yoki ombordan olinadi, kunlik jami qayta hisoblanadi.",
    ochirishIzoh:
      "Yozuv tarixda «o'chirilgan» bo'lib qoladi, kunlik jamiga kirmaydi, yem omborga qaytadi. Qaytarib bo'lmaydi.",
    ochirishKarta: "Yozuv noto'g'ri bo'lsa — yem omborga qaytadi, tarixda qoladi",
    tahrirPlaceholder: "Masalan: tarozi noto'g'ri ko'rsatdi",
    ochirishPlaceholder: "Masalan: boshqa partiyaga yozilgan",
  },
} satisfies Record<SarfTuri, YozuvAmalMatnlari>;

/** What a correction or a void of a giving changes: the day's total, and for feed the stock. */
export function sarfAmalMatnlari(
  turi: SarfTuri,
  { jami, soni }: SarfTafsiloti["kunJami"],
  joriy: number,
): YozuvAmalMatnlari {
  const { birlik } = SARF_TURLARI[turi];
  const matn = (x: number) => `${yaxlitMiqdorMatn(x)} ${birlik}`;
  const hozir = kunlikJamiMatn({ jami, soni }, birlik, yaxlitMiqdorMatn);
  const qolgani = kunJamiKeyin(jami, joriy, 0);
  const ochirilsa = `${hozir} → ${soni <= 1 && qolgani === 0 ? "kiritilmagan" : matn(qolgani)}`;
  return {
    ...MATNLAR[turi],
    tahrirTasiri: (yangi) =>
      [
        `Kunlik jami ${hozir} → ${matn(kunJamiKeyin(jami, joriy, yangi))}`,
        turi === "yem" && yemOmborTasiri(joriy, yangi, matn),
      ]
        .filter(Boolean)
        .join(" · "),
    ochirishTasiri:
      turi === "yem"
        ? `${matn(joriy)} omborga qaytadi · kunlik jami ${ochirilsa}`
        : `Yozuv kunlik jamiga kirmaydi: ${ochirilsa}`,
  };
}
