import { SUV_KURS_RANGLARI, type SuvKursRangi, suvKursRangimi } from "@/domain/core/suvKursi";
import type { TemaRejimi } from "@/ui/theme/ranglar";
import { suvPalitra } from "@/ui/theme/suvPalitralar";

/** A strong colour and its soft background. */
export interface KursTusi {
  c: string;
  y: string;
}

export const kursRangi = (rejim: TemaRejimi, kalit: string): KursTusi =>
  suvPalitra[rejim].kurs[suvKursRangimi(kalit) ? kalit : "sariq"];

/** The first free colour from the preferred one on; that one itself when none is free. */
export function yangiKursRangi(afzal: SuvKursRangi, band: readonly string[]): SuvKursRangi {
  const boshi = Math.max(0, SUV_KURS_RANGLARI.indexOf(afzal));
  const navbat = [...SUV_KURS_RANGLARI.slice(boshi), ...SUV_KURS_RANGLARI.slice(0, boshi)];
  return navbat.find((rang) => !band.includes(rang)) ?? afzal;
}
