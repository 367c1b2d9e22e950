import { JOJA_OXIRGI_KUN } from "@/domain/core/partiya";
import { sonMatn } from "@/domain/core/son";
import type { PodalarJavobi, PodalarQatori, XonaGuruhi } from "./javoblar";

/** The farm's units by direction, as the list of houses and flocks shows them. */
export type PodaYonalishi = PodalarQatori["turi"];

export const PODA_YONALISHI_NOMI: Record<PodaYonalishi, string> = {
  BROYLER: "Broyler",
  TUXUMCHI: "Tuxumchi",
  ONA_PODA: "Ona poda",
};

export function podalarYoli(yonalish: PodaYonalishi, qidiruv: string, arxiv: boolean): string {
  const qidiruvi = qidiruv && `&qidiruv=${encodeURIComponent(qidiruv).replaceAll("%20", "+")}`;
  return `/podalar?yonalish=${yonalish}${qidiruvi}${arxiv ? "&holat=YOPILGAN" : ""}`;
}

export function podaIkonkasi({ turi, yoshKun }: Pick<PodalarQatori, "turi" | "yoshKun">) {
  if (turi === "TUXUMCHI") return "revavez.hen.hero";
  if (turi === "ONA_PODA") return "revavez.rooster";
  return yoshKun != null && yoshKun <= JOJA_OXIRGI_KUN ? "revavez.chick.hero" : "revavez.grower.hero";
}

export const podaYonalishlari = (podaKartaOchiq: boolean): PodaYonalishi[] =>
  podaKartaOchiq ? ["BROYLER", "TUXUMCHI", "ONA_PODA"] : ["BROYLER"];

/** Where a farm without broiler batches opens the list. */
export function boshlangichYonalish(
  sonlar: PodalarJavobi["turSonlari"],
  hozir: PodaYonalishi,
): PodaYonalishi {
  const bormi = (y: PodaYonalishi) => (sonlar?.[y] ?? 0) > 0;
  if (!sonlar || bormi("BROYLER")) return hozir;
  if (bormi("TUXUMCHI")) return "TUXUMCHI";
  return bormi("ONA_PODA") ? "ONA_PODA" : hozir;
}

/** Batches that are past feeding but not closed yet, where there are any. */
export function ochiqPartiyaIzohi(faol: number, ochiq?: number | null): string | undefined {
  return ochiq != null && ochiq > faol ? `${sonMatn(ochiq)} ochiq` : undefined;
}

export function partiyaSanoqMatni(faol: number | null | undefined, ochiq?: number | null): string {
  if (faol == null) return `${sonMatn(ochiq)} ochiq`;
  return [`${sonMatn(faol)} faol`, ochiqPartiyaIzohi(faol, ochiq)].filter(Boolean).join(" · ");
}

/** Whether the farm has no unit of any direction. */
export function xojalikBoshmi({ turSonlari, birliklar }: PodalarJavobi, yonalish: PodaYonalishi): boolean {
  if (turSonlari) return podaYonalishlari(true).every((y) => !turSonlari[y]);
  return birliklar.length === 0 && yonalish === "BROYLER";
}

export interface XonaBolimi {
  kalit: string;
  xona: XonaGuruhi | null;
  qatorlar: PodalarQatori[];
}

/** The units house by house; all together when the server doesn't group them. */
export function xonaBolimlari({ birliklar, xonaGuruhlari }: PodalarJavobi): XonaBolimi[] {
  if (!xonaGuruhlari)
    return birliklar.length > 0 ? [{ kalit: "hammasi", xona: null, qatorlar: birliklar }] : [];
  const idlar = new Map(birliklar.map((b) => [b.id, b]));
  return xonaGuruhlari
    .map((xona) => ({
      kalit: xona.roomId ?? "xonasiz",
      xona,
      qatorlar: xona.qatorIdlar.flatMap((id) => idlar.get(id) ?? []),
    }))
    .filter(({ qatorlar }) => qatorlar.length > 0);
}
