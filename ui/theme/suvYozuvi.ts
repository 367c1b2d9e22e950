import { qurilmaMalumoti } from "@/platform/qurilmaMalumoti";
import { maketShriftOilasi, shriftOilasi } from "./yozuvlar";

// Line heights out of the fonts' own metrics, for the toast and the figures of the water pages.

/** From the font files. */
export const SUV_SHRIFT_METRIKA = {
  inter: { birlik: 2048, tepa: 1984, past: 494, oraliq: 0 },
  manrope: { birlik: 2000, tepa: 2132, past: 600, oraliq: 0 },
};
export type SuvOilasi = keyof typeof SUV_SHRIFT_METRIKA;
/** A factor of the size, or the font's own height. */
export type SuvQatorBoyi = number | "normal";

/** Padding inside the inputs of the water pages. */
export const SUV_KIRISH_ICHKI = { paddingVertical: 1, paddingHorizontal: 2 };

export function suvNormalQator(oila: SuvOilasi, olcham: number): number {
  const { birlik, tepa, past, oraliq } = SUV_SHRIFT_METRIKA[oila];
  const s = olcham / birlik;
  return Math.round(tepa * s) + Math.round(past * s) + Math.round(oraliq * s);
}

export function suvQator(oila: SuvOilasi, olcham: number, boyi: SuvQatorBoyi = "normal") {
  return {
    fontSize: olcham,
    lineHeight: boyi === "normal" ? suvNormalQator(oila, olcham) : olcham * boyi,
  };
}

/** Inter gets its family from the weight. */
export function suvMatn(oila: SuvOilasi, olcham: number, boyi: SuvQatorBoyi = "normal", kuchli = true) {
  const qator = suvQator(oila, olcham, boyi);
  if (oila === "inter") return qator;
  const { displayKuchli, displayQalin } = maketShriftOilasi;
  return { ...qator, fontFamily: kuchli ? displayKuchli : displayQalin };
}

/** In a browser, what stands in until the font has come. */
export const suvZaxiraOilasi = (oila: string): string =>
  qurilmaMalumoti.os === "web" ? `${oila}, ${shriftOilasi.kuchli}, system-ui, sans-serif` : oila;
