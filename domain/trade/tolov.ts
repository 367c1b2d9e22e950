import { qarzdanKopMatni } from "@/domain/core/davr";
import { pulMatn, tolovniTaqsimla } from "@/domain/core/pul";
import { musbatButunmi } from "@/domain/core/son";
import type { KalitNom } from "@/domain/core/turlar";

/** A document with money still owed on it; a list of them comes oldest first, which is the payment order. */
export type OchiqHujjat = { id: string; qarzTiyin: number };

export type TolovTaqsimoti = {
  xato: string | null;
  taqsimot: { id: string; summaTiyin: number }[];
  /** The part of the payment beyond all open debt. */
  avansTiyin: number;
  /** The open debt left after the payment. */
  qoladiTiyin: number;
};

/** Paid in full, in part, or not at all. */
export type TolovRejimi = "TOLIQ" | "QISMAN" | "QARZ";

export const PUL_HISOB_TURLARI = [
  { kalit: "NAQD", nom: "Naqd" },
  { kalit: "BANK", nom: "Bank" },
  { kalit: "KARTA", nom: "Karta" },
] as const satisfies readonly KalitNom[];

export const MIJOZ_QARZDAN_ORTIQ_KOD = "MIJOZ_QARZDAN_ORTIQ";
export const MIJOZ_QARZDAN_ORTIQ_UMUMIY_MATNI =
  "To'lov qarzdan ko'p — ortiqchasini avans sifatida yozishni tanlang";
export const MABLAG_YETARLI_EMAS_UMUMIY = "Hisobda mablagʻ yetarli emas";
export const HISOB_QOLDIQ_MANFIY_MATNI = "Hisob qoldigʻi manfiy — avval toʻldiring";

// the server words its refusal the same way, and is recognised by these two ends
const QARZDAN_ORTIQ_BOSHI = "To'lov qarzdan ";
const QARZDAN_ORTIQ_OXIRI = " ko'p — ortiqchasini avans sifatida yozishni tanlang";

export function tolovAvansBilan(
  hujjatlar: readonly OchiqHujjat[],
  summaTiyin: number,
  avansMumkin: boolean,
): Omit<TolovTaqsimoti, "qoladiTiyin"> {
  const xatoli = (xato: string) => ({ xato, taqsimot: [], avansTiyin: 0 });
  if (!musbatButunmi(summaTiyin)) return xatoli("To'lov summasini kiriting");
  const { taqsimot, ortiqcha } = tolovniTaqsimla(hujjatlar, summaTiyin);
  if (ortiqcha > 0 && !avansMumkin) {
    return xatoli(`${QARZDAN_ORTIQ_BOSHI}${pulMatn(ortiqcha)}${QARZDAN_ORTIQ_OXIRI}`);
  }
  return { xato: null, taqsimot, avansTiyin: ortiqcha };
}

/** How a payment will be spread: over the ticked documents first, then over the rest in list order. */
export function tolovPrevyu(
  hujjatlar: readonly OchiqHujjat[],
  summaTiyin: number,
  avansMumkin: boolean,
  tanlangan: string | readonly string[] | null = null,
): TolovTaqsimoti {
  const ochiqQarz = hujjatlar.reduce((jami, { qarzTiyin }) => jami + Math.max(0, qarzTiyin), 0);
  const idlar = new Set(typeof tanlangan === "string" ? [tanlangan] : (tanlangan ?? []));
  const oldin: OchiqHujjat[] = [];
  for (const id of idlar) {
    const hujjat = hujjatlar.find((h) => h.id === id);
    if (!hujjat || hujjat.qarzTiyin <= 0) {
      const xato = "Tanlangan hujjat bo'yicha ochiq qarz yo'q";
      return { xato, taqsimot: [], avansTiyin: 0, qoladiTiyin: ochiqQarz };
    }
    oldin.push(hujjat);
  }
  const tartib = [...oldin, ...hujjatlar.filter((h) => !idlar.has(h.id))];
  const natija = tolovAvansBilan(tartib, summaTiyin, avansMumkin);
  const yopilgan = natija.taqsimot.reduce((jami, qator) => jami + qator.summaTiyin, 0);
  return { ...natija, qoladiTiyin: ochiqQarz - yopilgan };
}

/** The same for a supplier, who takes no money beyond the open debt. */
export function taminotchiTolovPrevyu(
  hujjatlar: readonly OchiqHujjat[],
  summaTiyin: number,
  tanlangan: string | readonly string[] | null = null,
): TolovTaqsimoti {
  const prevyu = tolovPrevyu(hujjatlar, summaTiyin, true, tanlangan);
  if (prevyu.xato != null || prevyu.avansTiyin === 0) return prevyu;
  const yopilgan = summaTiyin - prevyu.avansTiyin;
  return {
    xato: qarzdanKopMatni(prevyu.avansTiyin),
    taqsimot: [],
    avansTiyin: 0,
    qoladiTiyin: prevyu.qoladiTiyin + yopilgan,
  };
}

/** Whether the server refused a customer payment because it exceeds the debt. */
export function mijozQarzdanOrtiqmi(kod: unknown, xabar: unknown): boolean {
  if (kod === MIJOZ_QARZDAN_ORTIQ_KOD) return true;
  return (
    kod === "NOTOGRI" &&
    typeof xabar === "string" &&
    xabar.startsWith(QARZDAN_ORTIQ_BOSHI) &&
    xabar.endsWith(QARZDAN_ORTIQ_OXIRI)
  );
}

export function otkazmaXatosi(otkazma: {
  manbaId: string | null;
  manzilId: string | null;
  summaTiyin: number | null;
  komissiyaTiyin: number;
}): string | null {
  const { manbaId, manzilId, summaTiyin, komissiyaTiyin } = otkazma;
  if (!manbaId) return "Qayerdan — hisobni tanlang";
  if (!manzilId) return "Qayerga — hisobni tanlang";
  if (manbaId === manzilId) return "Manba va manzil hisob bir xil bo'lmaydi";
  if (!musbatButunmi(summaTiyin)) return "Summa 0 dan katta bo'lsin";
  return Number.isInteger(komissiyaTiyin) && komissiyaTiyin >= 0 ? null : "Komissiya manfiy bo'lmaydi";
}

export function hisobChiqimXatosi(summaTiyin: number | null): string | null {
  return musbatButunmi(summaTiyin) ? null : "Summa 0 dan katta bo'lsin";
}

/** How much the account lacks for the outflow; null when it lacks nothing or one of the two isn't known. */
function kamomad(
  summaTiyin: number | null | undefined,
  qoldiqTiyin: number | null | undefined,
): number | null {
  if (summaTiyin == null || qoldiqTiyin == null) {
    return null;
  }
  return summaTiyin > 0 && summaTiyin > qoldiqTiyin ? summaTiyin - qoldiqTiyin : null;
}

export function kassaMinusOgohi(
  summaTiyin: number | null | undefined,
  qoldiqTiyin: number | null | undefined,
): string | null {
  const yetmagan = kamomad(summaTiyin, qoldiqTiyin);
  if (yetmagan == null) return null;
  return `Kassada ${pulMatn(qoldiqTiyin)} bor — saqlansa ${pulMatn(-yetmagan)} bo'ladi (minus)`;
}

export function mablagYetishmaydiMatni(kamomadTiyin: number): string {
  return `${pulMatn(kamomadTiyin, "soʻm")} yetishmayapti`;
}

export function mablagYetarliXatosi(
  summaTiyin: number | null | undefined,
  qoldiqTiyin: number | null | undefined,
  minusMumkin: boolean,
): string | null {
  const yetmagan = minusMumkin ? null : kamomad(summaTiyin, qoldiqTiyin);
  return yetmagan == null ? null : mablagYetishmaydiMatni(yetmagan);
}
