import { ikonkaPalitra as P } from "@/ui/theme/rollar";

/**
 * The inks that each theme mode replaces by its own colours: the two of texts, and the gap between shapes, which is
 * white by day and as dark as a card by night.
 */
export const VEKTOR_SIYOH = { matn: P.matn, matn2: P.matnIkkilamchi, oraliq: "#FFFFFE" };

export const OQ = P.asosiyUstidagiMatn;

export const rasm = (ichi: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48">${ichi}</svg>`;

export const toldir = (rang: string, d: string, qoshimcha = ""): string =>
  `<path d="${d}" fill="${rang}"${qoshimcha}/>`;

/** Even-odd: the inner outlines are holes. */
export const teshik = (rang: string, d: string): string => toldir(rang, d, ' fill-rule="evenodd"');

export const chiziq = (rang: string, d: string, qalin = 4): string =>
  `<path d="${d}" fill="none" stroke="${rang}" stroke-width="${qalin}" stroke-linecap="round" stroke-linejoin="round"/>`;

export const nuqta = (rang: string, x: number, y: number, r: number): string =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${rang}"/>`;

export const quti = (rang: string, x: number, y: number, eni: number, boyi: number, r = 0, qoshimcha = "") =>
  `<rect x="${x}" y="${y}" width="${eni}" height="${boyi}" rx="${r}" fill="${rang}"${qoshimcha}/>`;
