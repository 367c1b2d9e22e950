import { kunFarqi, sanaKalitMi } from "@/domain/core/sana";
import { foizMatn } from "@/domain/core/son";
import { pulSon } from "./summa";
import { XARAJAT_XARID_KALITI } from "./xaridBolimi";

/** An expense dated further than this from today is worth a second look. */
export const XARAJAT_SANA_CHEGARA_KUN = 3;

export function xarajatSanaOgohi(sana: string, bugun: string): string | null {
  if (!sanaKalitMi(sana) || !sanaKalitMi(bugun)) return null;
  const farq = kunFarqi(bugun, sana);
  if (Math.abs(farq) <= XARAJAT_SANA_CHEGARA_KUN) return null;
  const qachon = farq < 0 ? "oldin" : "keyin";
  return `Sana bugundan ${Math.abs(farq)} kun ${qachon} — toʻgʻri tanlanganini tekshiring.`;
}

export const xaridQatorimi = (kalit: string): boolean => kalit === XARAJAT_XARID_KALITI;

export function xaridPodaIzohi(bog = "HAMMASI"): string | null {
  return bog.split(":")[0] === "PODA"
    ? "Xaridlar podaga bog'lanmaydi — «Xarid (mahsulot)» Butun xo'jalik va Umumxo'jalik ko'rinishida."
    : null;
}

/** How the overall statistics show spending: not at all, as a way to its page, or in figures. */
export function xarajatBlokHolati(blok: unknown, ruxsat: boolean): "YOQ" | "ESHIK" | "RAQAM" {
  if (!ruxsat) return "YOQ";
  return blok ? "RAQAM" : "ESHIK";
}

export function xarajatJamiSarlavha(
  asos: string,
  { summalarYopiq, toliqmi }: { summalarYopiq?: boolean; toliqmi: boolean },
): string {
  if (summalarYopiq) return asos;
  return `${asos} · so'm${toliqmi ? "" : " (to'liq emas)"}`;
}

/** `ulushFoiz` is for the bar, which can't be longer than its track. */
export function ulushQatorKorinish(
  summaTiyin: number | null,
  ulush: number | null,
  yopiq: boolean,
): { summaMatn: string; ulushFoiz: number | null; ulushMatn: string | null } {
  const summaMatn = summaTiyin != null ? pulSon(summaTiyin) : yopiq ? "—" : "Narx noma'lum";
  if (ulush == null || !Number.isFinite(ulush)) return { summaMatn, ulushFoiz: null, ulushMatn: null };
  return { summaMatn, ulushFoiz: Math.min(100, ulush), ulushMatn: foizMatn(ulush) };
}
