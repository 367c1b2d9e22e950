import { avtoChip, buyurtmaKg, yemBuyurtmaMarshrut } from "@/data/tasks/avto";
import type { AvtoVazifa } from "@/data/tasks/javoblar";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import type { EkranMarshruti } from "@/ui/nav/marshrut";

const IKONKALAR: Readonly<Record<string, IkonkaId>> = {
  YEM_KAM: "feed.sacks",
  YEM_NOMALUM: "feed.sacks",
  YEM_KEYINGI_KAM: "feed.sacks",
  QAYD_YOZILMAGAN: "record.clipboard",
  VAZN_OLCHASH: "weight.scale.reference",
  TOLOV_MUDDATI: "money.coins.stack",
  INKUBATOR_VAZIFA: "egg.single",
  ISTEMOL_PASAYDI: "feed.consumed.accent",
  XONA_YEM_MINUS: "feed.bowl",
};

/** Null for a kind that a newer server knows of. */
export const avtoIkonka = (turi: string): IkonkaId | null =>
  Object.hasOwn(IKONKALAR, turi) ? IKONKALAR[turi]! : null;

export interface AvtoHuquqlar {
  xarid: boolean;
  /** Giving stock out to a house. */
  xonaga: boolean;
}

/** Where a reminder leads: a page, or the money tab. Null where it concerns a unit that it doesn't name. */
export function avtoAmali(v: AvtoVazifa, huquq: AvtoHuquqlar): EkranMarshruti | "pul" | null {
  const { birlikId } = v;
  const zaxira: EkranMarshruti = { nom: "yemZaxirasi" };
  switch (v.turi) {
    case "YEM_KAM":
      return huquq.xarid ? { nom: "yemXaridi", ...(birlikId && { bogBatchId: birlikId }) } : zaxira;
    case "YEM_KEYINGI_KAM":
      return yemBuyurtmaMarshrut({ ...v, kg: buyurtmaKg(v.kamKg) }, huquq.xarid);
    case "QAYD_YOZILMAGAN":
      return birlikId ? { nom: "kunlikQayd", batchId: birlikId } : null;
    case "VAZN_OLCHASH":
      return birlikId ? { nom: "vaznOlchash", batchId: birlikId } : null;
    case "INKUBATOR_VAZIFA":
      return birlikId ? { nom: "inkubator", batchId: birlikId } : null;
    case "TOLOV_MUDDATI":
      return "pul";
    case "ISTEMOL_PASAYDI":
      return birlikId ? { ...zaxira, batchId: birlikId } : zaxira;
    case "XONA_YEM_MINUS":
      return huquq.xonaga
        ? { nom: "omborAmal", amal: "ROOM_ISSUE", roomId: v.roomId, productId: v.productId }
        : zaxira;
    default:
      return zaxira;
  }
}

export const avtoAmalMatni = (turi: string, { xarid }: AvtoHuquqlar): string =>
  avtoChip(turi, xarid) ?? "Ko'rish ›";
