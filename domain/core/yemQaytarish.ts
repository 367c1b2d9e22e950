import { kiritilganmi, musbatmi, yaxlit } from "./son";
import { yemKgMatn } from "./yemZaxira";

// What can be done with feed that is left over, and the units of a feed receipt.

export type QaytarishYoli = "TAMINOTCHI" | "OMBOR" | "BUZILDI";
/** A house's own store, or the farm's. */
export type YemJoyi = "XONA" | "XOJALIK";

export interface QaytarishYollari {
  yollar: { yol: QaytarishYoli; sarlavha: string; izoh: string }[];
  /** Why a way isn't offered. */
  izohlar: string[];
}

export function qaytarishYollari(joy: YemJoyi, kirimSoni: number, qoldiqKg: number | null): QaytarishYollari {
  const natija: QaytarishYollari = { yollar: [], izohlar: [] };
  if (!musbatmi(qoldiqKg)) return natija;
  const { yollar, izohlar } = natija;
  const xonada = joy === "XONA";
  if (kirimSoni > 0)
    yollar.push({
      yol: "TAMINOTCHI",
      sarlavha: "Ta'minotchiga",
      izoh: xonada ? "Avval xonadan omborga, keyin xarid qaytarish hujjati" : "Xarid qaytarish hujjati",
    });
  else izohlar.push("Ta'minotchiga: xarid hujjati yo'q");
  if (xonada)
    yollar.push({
      yol: "OMBOR",
      sarlavha: "➜ Omborga",
      izoh: "Xonadan umumiy omborga — keyingi partiya ishlatadi",
    });
  else izohlar.push("Yem allaqachon umumiy omborda");
  yollar.push({ yol: "BUZILDI", sarlavha: "✕ Buzildi", izoh: "Hisobdan chiqariladi (yo'qotish)" });
  return natija;
}

/** A decimal text as it is typed. */
const kiritishMatni = (x: number): string => String(x).replace(".", ",");

/** What the button "all of it" types; the field takes no more decimals, and a sum of the server may trail some. */
export function hammasiMiqdor(qoldiqKg: number | null): string {
  const kg = kiritilganmi(qoldiqKg) ? yaxlit(qoldiqKg, 3) : null;
  return musbatmi(kg) ? kiritishMatni(kg) : "";
}

/** Feed that is written off is gone. */
export const tasdiqKerak = (yol: QaytarishYoli | null): boolean => yol === "BUZILDI";

export const buzildiTasdiqMatn = (kg: number, nom: string): string =>
  `${yemKgMatn(kg)} ${nom} hisobdan chiqariladi. Bu qaytarilmaydi.`;

export type KirimBirligi = "t" | "kg";

/** How a receipt begins: in tonnes, unless the kilograms are given. */
export const kirimBoshQiymati = (kg?: number | null): { birlik: KirimBirligi; miqdor: string } =>
  musbatmi(kg) ? { birlik: "kg", miqdor: kiritishMatni(kg) } : { birlik: "t", miqdor: "" };

export function narxBirlikda(narx: number, birlik: string, kerakli: string): number | null {
  if (birlik === kerakli) return narx;
  if (birlik === "t" && kerakli === "kg") return narx / 1000;
  return birlik === "kg" && kerakli === "t" ? narx * 1000 : null;
}

/** The typed quantity after its unit was switched. What doesn't read as a number stays as it is. */
export function kirimBirlikMiqdori(
  matn: string,
  eski: KirimBirligi,
  yangi: KirimBirligi,
  aylantirilsin: boolean,
): string {
  const son = matn.trim() === "" ? null : Number(matn.replace(",", "."));
  if (!aylantirilsin || eski === yangi || !kiritilganmi(son)) return matn;
  return kiritishMatni(yaxlit(yangi === "t" ? son / 1000 : son * 1000, 3));
}
