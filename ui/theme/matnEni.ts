import { HARF_ENLARI } from "./harfEnlari";

/** The faces whose widths are known. */
export type OlchovShrifti = keyof typeof HARF_ENLARI;

const QOSHIMCHA: Record<OlchovShrifti, Record<string, number>> = {
  inter400: { "·": 288, ʻ: 268, ʼ: 261, "‘": 261, "’": 261, "—": 1000, "–": 500, "°": 456, "×": 662 },
  inter700: { "·": 334, ʻ: 293, ʼ: 311, "‘": 311, "’": 311, "—": 1000, "–": 500, "°": 459, "×": 679 },
  manrope800: { "·": 280, ʻ: 333, ʼ: 333, "‘": 305, "’": 305, "—": 780, "–": 540, "°": 450, "×": 513 },
};
/** Other letters and emoji. */
const NOMALUM = 700;

/** Width of a text in em, without measuring it on screen. */
export function matnEmEni(matn: string, yuz: OlchovShrifti): number {
  let eni = 0;
  for (const harf of matn) {
    const kod = harf === "\u00a0" ? 32 : harf.codePointAt(0)!;
    eni += HARF_ENLARI[yuz][kod - 32] ?? QOSHIMCHA[yuz][harf] ?? NOMALUM;
  }
  return eni / 1000;
}

export const harfSoni = (matn: string) => [...matn].length;

/** The font size at which a text fills a width, in halves of a point between the two limits. */
export function sigadiganShrift(
  matn: string,
  yuz: OlchovShrifti,
  eni: number,
  engKichik: number,
  engKatta: number,
  harfOraliq = 0,
): number {
  const em = matnEmEni(matn, yuz);
  if (em <= 0) return engKatta;
  const olcham = (eni - harfSoni(matn) * harfOraliq) / em;
  return Math.floor(Math.min(engKatta, Math.max(engKichik, olcham)) * 2) / 2;
}
