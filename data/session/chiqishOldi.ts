import type { YozuvEgasi } from "@/queue/turlar";

/** What a user is told before leaving: unsent records, and that there is no way back without a network. */

export const CHIQISH_OFLAYN_SARLAVHA = "Internet yoʻq — chiqsangiz qayta kira olmaysiz";
export const CHIQISH_OFLAYN_IZOH =
  "Qayta kirish uchun internet kerak. Telefonda saqlangan maʼlumotlar shu hisob bilan qoladi.";
export const CHIQISH_OFLAYN_TASDIQ = "Baribir chiqish";
export const CHIQISH_BEKOR = "Bekor";
export const BOSHQA_EGA_IZOH = "Ular shu foydalanuvchi qayta kirgandagina yuboriladi.";
export const BOSHQA_XOJALIK_IZOH = "Yuborish uchun shu xoʻjalikka oʻting.";

type Sanagich = () => number | Promise<number>;
type EgaSanagichi = (ega: YozuvEgasi) => number | Promise<number>;

/** A count that fails or makes no sense is 0. */
async function butunSon(sanagich: Sanagich): Promise<number> {
  try {
    const son = await sanagich();
    return Number.isFinite(son) && son > 0 ? Math.floor(son) : 0;
  } catch {
    return 0;
  }
}

const sanagichlar = new Set<Sanagich>();

export function chiqishOldiSanagichQosh(sanagich: Sanagich): () => void {
  sanagichlar.add(sanagich);
  return () => {
    sanagichlar.delete(sanagich);
  };
}

export async function chiqishOldiSoni(): Promise<number> {
  const sonlar = await Promise.all([...sanagichlar].map(butunSon));
  return sonlar.reduce((jami, son) => jami + son, 0);
}

export const yuborilmaganMatni = (soni: number): string | null =>
  soni > 0 ? `${soni} ta yuborilmagan yozuv bor` : null;

const egasiz: EgaSanagichi = () => 0;
let egaSanagichi = egasiz;

/** Sets who counts the unsent records of other users of this phone. */
export function boshqaEgaSanagichQosh(sanagich: EgaSanagichi): () => void {
  egaSanagichi = sanagich;
  return () => {
    if (egaSanagichi === sanagich) egaSanagichi = egasiz;
  };
}

export const boshqaEgaSoni = (ega: YozuvEgasi): Promise<number> => butunSon(() => egaSanagichi(ega));

export const boshqaEgaMatni = (soni: number): string | null =>
  soni > 0 ? `Boshqa foydalanuvchining ${soni} ta yuborilmagan yozuvi` : null;

export const boshqaXojalikMatni = (nom: string, soni: number): string | null =>
  soni > 0 ? `${nom}: ${soni} ta yuborilmagan yozuv` : null;
