import { somMatn } from "@/domain/core/pul";
import { HAMKOR_TURLARI } from "@/domain/trade/xarid";

/** Room of one totals column, in widths of a character times the font size. */
export const JAMI_USTUN_ENI = 140;
export const JAMI_OLCHAMLAR = [26, 22, 19, 17, 15] as const;
const [ENG_KATTA] = JAMI_OLCHAMLAR;
const RAQAM_ENI = 0.58;
const BELGI_ENI = 0.3;

export function hamkorTuriNishon(turi: string): { matn: string; turi: "axborot" | "ogohlantirish" } {
  const matn = HAMKOR_TURLARI.find(({ kalit }) => kalit === turi)?.nom ?? turi;
  return { matn, turi: turi === "TAMINOTCHI" ? "axborot" : "ogohlantirish" };
}

export function sonEni(matn: string): number {
  return [...matn].reduce((eni, belgi) => eni + (/\d/.test(belgi) ? RAQAM_ENI : BELGI_ENI), 0);
}

/** One size for the figures of columns that stand side by side: the largest at which all of them fit. */
export function jamiSonOlchami(matnlar: readonly string[], engKatta: number = ENG_KATTA): number {
  const eni = Math.max(0, ...matnlar.map(sonEni));
  const olchamlar = JAMI_OLCHAMLAR.filter((o) => o <= engKatta);
  return olchamlar.find((o) => o * eni <= JAMI_USTUN_ENI) ?? olchamlar.at(-1) ?? engKatta;
}

export function pulJamiOlchami(summalar: readonly (number | null)[]): number {
  return jamiSonOlchami(summalar.filter((s) => s != null).map(somMatn));
}
