import { qatorOchiqmi, yopiqAsosQatorlar } from "@/access/qator";
import { PARTIYA_KORISH_KALITI, type RuxsatKaliti } from "@/access/ruxsat";

/** Why a farm shows no broiler batch, and what its user can do about it. */

/** "yopiq": batches are closed to this user; "qoshish": he may open one; "yoq": there is none yet. */
export type PartiyaBoshHolati = "yopiq" | "qoshish" | "yoq";

type RuxsatTesti = (kalit: RuxsatKaliti) => boolean;
type Taqiqlar = readonly string[] | null;

/** Where a manager finds the permission that opens batches. */
export const RAHBAR_YOLI = ["Xodimlar", "Ruxsatlar", "Partiyalar", "Ko'rish"];

export const PARTIYA_YOQ_MATNI: Record<
  Exclude<PartiyaBoshHolati, "qoshish">,
  { sarlavha: string; matn: string; pastki: string }
> = {
  yopiq: {
    sarlavha: "Partiyalar sizga hali ochilmagan",
    matn: "Partiyalarni ko'rish ruxsati berilmagan. Rahbaringiz yoqib qo'ysa, partiyalar shu yerda o'zi chiqadi.",
    pastki: "Ruxsat berilgach «Yangilash» ni bosing yoki ilovani qayta oching.",
  },
  yoq: {
    sarlavha: "Bu xo'jalikda hali partiya yo'q",
    matn: "Hozir ochiq partiya yo'q. Yangi partiya ochilishi bilan shu yerda ko'rinadi.",
    pastki: "Partiya ochish ruxsati bor xodimda bu yerda «+ Partiya» tugmasi chiqadi.",
  },
};

/** What a farm without layers or parents is asked to begin with. */
export const BIRINCHI_PODA = {
  sarlavha: "Birinchi podangizni qo'shing",
  izoh: "Xona va jo'ja kirimidan boshlang",
};

/** The key is held, but one of the rows that the whole section rests on is banned. */
const asosiYopiqmi = (taqiqlar: Taqiqlar): boolean =>
  yopiqAsosQatorlar([PARTIYA_KORISH_KALITI], taqiqlar, PARTIYA_KORISH_KALITI).length > 0;

export function partiyaBoshHolati(bormi: RuxsatTesti, taqiqlar: Taqiqlar = null): PartiyaBoshHolati {
  if (!bormi(PARTIYA_KORISH_KALITI) || asosiYopiqmi(taqiqlar)) return "yopiq";
  const ochadi =
    bormi("broyler.boshqarish") &&
    qatorOchiqmi(["broyler.boshqarish"], taqiqlar, "broyler.boshqarish:ochish");
  return ochadi ? "qoshish" : "yoq";
}

/** Which empty page the first tab shows on a farm without units. */
export function bugunBoshTuri(
  faqatBroyler: boolean,
  bormi: RuxsatTesti,
  taqiqlar: Taqiqlar = null,
): "partiya" | "yopiq" | "poda" {
  if (faqatBroyler) return "partiya";
  return bormi(PARTIYA_KORISH_KALITI) && asosiYopiqmi(taqiqlar) ? "yopiq" : "poda";
}

/** Stands after the farm's name. */
export function partiyaHolatQoshimchasi(holat: PartiyaBoshHolati): string | null {
  if (holat === "qoshish") return null;
  return holat === "yopiq" ? "· partiyalar yopiq" : "· partiya yo'q";
}

export const boshXonaChipi = (nom: string): string => `${nom} · bo'sh`;
