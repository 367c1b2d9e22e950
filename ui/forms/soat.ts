import { soatMinutMi } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";

// Times of day as "HH:MM": of one width, so they compare as texts. A border (`chegara`) is the last time that has
// passed; null where nothing has.

export const SOAT_TEZ = ["06:00", "08:00", "12:00", "18:00"] as const;
export const DAQIQALAR = [0, 15, 30, 45] as const;
export const SOATLAR: readonly number[] = Array.from({ length: 24 }, (_, i) => i);

const oraliqda = (x: number, engKatta: number) => Math.min(engKatta, Math.max(0, Math.trunc(x)));
const ikkiXona = (x: number) => String(x).padStart(2, "0");

export const soatYasa = (soat: number, daqiqa: number): string =>
  `${ikkiXona(oraliqda(soat, 23))}:${ikkiXona(oraliqda(daqiqa, 59))}`;

export function soatQismlari(matn: string): { soat: number; daqiqa: number } | null {
  return soatMinutMi(matn) ? { soat: Number(matn.slice(0, 2)), daqiqa: Number(matn.slice(3)) } : null;
}

/** Picked on the sheet, not among the quick hours. */
export const soatMaxsusmi = (soat: string): boolean => !(SOAT_TEZ as readonly string[]).includes(soat);

/** Only today has hours that have passed. */
export const otganChegara = (bugun: SanaKalit, kun: SanaKalit, hozir: string | null): string | null =>
  kun === bugun ? hozir : null;

export const soatOtganmi = (soat: string, chegara: string | null): boolean =>
  chegara != null && soat <= chegara;

/** Whether nothing is left of an hour, counted by the steps of the sheet. */
export const soatQatoriOtganmi = (soat: number, chegara: string | null): boolean =>
  soatOtganmi(soatYasa(soat, DAQIQALAR[DAQIQALAR.length - 1]!), chegara);
