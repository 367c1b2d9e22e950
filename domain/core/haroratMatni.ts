/*
 * Writes temperatures, the range of a day and the green band of a norm as short texts, with gradus
 * supplying the rounding to two decimals and the unit.
 */
import { haroratOraligi } from "./harorat";
import { miqdorMatn, yaxlitMiqdorMatn } from "./miqdor";
import { kiritilganmi, sonMatn } from "./son";

/** The lowest and the highest reading of a day, in °C. */
export interface HaroratDiapazoni {
  min: number;
  max: number;
  soni?: number | null;
}

export function gradus(son: number | null | undefined): string {
  return `${yaxlitMiqdorMatn(son, 2)} °C`;
}

export function martaMatn(soni: number | null | undefined): string | null {
  return kiritilganmi(soni) ? `${sonMatn(soni)} marta` : null;
}

export function diapazonMatni(diapazon: HaroratDiapazoni | null | undefined): string | null {
  if (!diapazon) return null;
  const { min, max, soni } = diapazon;
  // A missing count comes back as null and is filtered out, so the text ends after the highest
  // reading without a stray separator.
  return [`eng past ${gradus(min)}`, `eng yuqori ${gradus(max)}`, martaMatn(soni)]
    .filter(Boolean)
    .join(" · ");
}

/** The green band of a norm. */
export function normaOraligiMatn(meyor: number | null): string | null {
  const oraliq = haroratOraligi(meyor);
  // The unit stands only once, behind the high end: a norm of 30 reads "28–32 °C". Without a norm
  // the null is passed on.
  return oraliq && `${miqdorMatn(oraliq.pastC)}–${gradus(oraliq.yuqoriC)}`;
}
