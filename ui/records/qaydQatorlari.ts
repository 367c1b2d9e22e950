import { useQator } from "@/data/session/ruxsatlar";
import type { InkubatsiyaAmali } from "@/domain/core/inkubatsiya";
import type { SanaKalit } from "@/domain/core/turlar";
import type { EkranMarshruti } from "@/ui/nav/marshrut";

/** Where each part of a batch's daily record is entered. */
const KIRITISH_EKRANI = {
  hammasi: "kunlikQayd",
  yem: "yemKiritish",
  suv: "suvKiritish",
  nobud: "nobudKiritish",
  vazn: "vaznOlchash",
  harorat: "harorat",
} as const;
export type QaydBolimi = keyof typeof KIRITISH_EKRANI;

interface QaydSharti {
  /** The batch still expects daily records. */
  kunlikQaydKutiladi: boolean;
  qaydRuxsati: boolean;
}

export function kiritishOchiqmi({ kunlikQaydKutiladi, qaydRuxsati }: QaydSharti): boolean {
  return kunlikQaydKutiladi && qaydRuxsati;
}

/** Medicine is given through the water: who treats the birds needs its page too. */
export function suvOynasiOchiqmi(shart: QaydSharti & { salomatlikYozish: boolean }): boolean {
  return shart.kunlikQaydKutiladi && (shart.qaydRuxsati || shart.salomatlikYozish);
}

/**
 * Where a row of the daily record leads. Mortality that is already written is changed on the page of heads; who may
 * not write is led to the analytics, which the caller opens only to those who may see it.
 */
export function qaydQatoriMarshruti(
  bolim: QaydBolimi,
  batchId: string,
  ruxsat: boolean,
  sana?: SanaKalit | null,
  nobudYozilgan = false,
): EkranMarshruti {
  if (!ruxsat) return { nom: "analitika", manba: "partiya", id: batchId, bolim };
  if (bolim === "nobud" && nobudYozilgan) return { nom: "tovuqSoni", batchId };
  return { nom: KIRITISH_EKRANI[bolim], batchId, ...(sana && { sana }) };
}

/** What the user may write of a batch's day. */
export function useQaydQatorlari(): Record<QaydBolimi, boolean> {
  return {
    hammasi: useQator("broyler.qayd:kunlik-qayd"),
    yem: useQator("broyler.qayd:yem"),
    suv: useQator("broyler.qayd:suv"),
    nobud: useQator("broyler.qayd:nobud"),
    vazn: useQator("broyler.qayd:vazn"),
    harorat: useQator("broyler.qayd:harorat"),
  };
}

/** What the user may write of an incubation. */
export function useInkAmalQatori() {
  return {
    TEKSHIRUV: useQator("inkubator.yozish:tekshiruv"),
    KOCHIRISH: useQator("inkubator.yozish:kochirish"),
    MUHIT: useQator("inkubator.yozish:muhit"),
    CHIQISH: useQator("inkubator.yozish:chiqish"),
  };
}

/** What an incubation's main button says, and the form that it opens. */
export const ASOSIY_AMAL_MATNI: Record<
  InkubatsiyaAmali,
  { matn: string; nom: "inkTekshiruv" | "inkKochirish" | "inkMuhit" | "inkChiqish" }
> = {
  TEKSHIRUV: { matn: "Tekshiruv yozish", nom: "inkTekshiruv" },
  KOCHIRISH: { matn: "Chiqarishga ko'chirish", nom: "inkKochirish" },
  MUHIT: { matn: "Muhit qaydi", nom: "inkMuhit" },
  CHIQISH: { matn: "Jo'ja chiqishini kiritish", nom: "inkChiqish" },
};
