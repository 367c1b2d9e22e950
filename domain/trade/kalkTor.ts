import { serverLahzasi } from "@/domain/core/lahza";
import { kunOy, mahalliySoat } from "@/domain/core/sana";
import { yaxlit } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { aniqMiqdorMatn, type SavdoHujjatQatori } from "./hujjatMiqdori";
import { type KalkHodisasi, type KalkIfodasi, type KalkMaydoni, kalkKgIfodalari } from "./kalkJurnal";

/** Columns of a grid of weighings. */
export const KALK_TOR_USTUN = 5;
/** A block of more weighings scrolls, and shows so many lines at once. */
export const KALK_TOR_SKROL_CHEGARA = 100;
export const KALK_TOR_MAX_QATOR = 20;

/** The weighings behind one confirmed total of a sale's line. */
export interface KalkTorBloki extends Omit<KalkIfodasi, "m"> {
  sarlavha: string;
  birlik: KalkMaydoni;
}

export function kalkTorBloklari(
  hodisalar: readonly KalkHodisasi[],
  qatorlar: readonly { id: string; nom: string | null }[],
): KalkTorBloki[] {
  return kalkKgIfodalari(hodisalar).map(({ m, ...ifoda }) => ({
    ...ifoda,
    sarlavha: qatorlar.find((q) => q.id === ifoda.q)?.nom ?? "o'chirilgan qator",
    birlik: m,
    jami: ifoda.jamiSon == null ? ifoda.jami : aniqMiqdorMatn(ifoda.jamiSon),
  }));
}

export function kalkTorSarlavhaMatni(hujjat: {
  hujjatSana: SanaKalit;
  tasdiqVaqt: string | null;
  sotuvchi: string | null;
}): string {
  const lahza = serverLahzasi(hujjat.tasdiqVaqt);
  const yozildi = lahza == null ? null : `yozildi ${mahalliySoat(lahza)}`;
  return [kunOy(hujjat.hujjatSana), yozildi, hujjat.sotuvchi?.trim()].filter(Boolean).join(" · ");
}

export function kalkTorIzohi(bloklar: readonly KalkTorBloki[]): string {
  const tortishlar = bloklar.flatMap((b) => b.tortishlar);
  const ochirilgan = tortishlar.filter((t) => t.ochirilgan).length;
  const qoshildi = `${tortishlar.length - ochirilgan} ta qo'shildi`;
  return ochirilgan > 0 ? `${qoshildi} · ${ochirilgan} ta o'chirildi` : qoshildi;
}

export function kalkTorSkrollimi({ tortishlar }: Pick<KalkTorBloki, "tortishlar">): boolean {
  return tortishlar.length > KALK_TOR_SKROL_CHEGARA;
}

/** The total of the only block in kilograms; several can't be told as one. */
const yagonaKgJamisi = (bloklar: readonly KalkTorBloki[]): string | null => {
  const kgli = bloklar.filter((b) => b.birlik === "kg");
  return kgli.length === 1 ? kgli[0]!.jami : null;
};

/** The total under the blocks, with its unit. */
export function kalkTorJamiMatni(bloklar: readonly KalkTorBloki[]): string | null {
  const kg = yagonaKgJamisi(bloklar);
  if (kg != null) return `${kg} kg`;
  return bloklar.length === 1 ? `${bloklar[0]!.jami} ${bloklar[0]!.birlik}` : null;
}

export function kalkSatriMatni(bloklar: readonly KalkTorBloki[] | null, hujjatKg: number | null): string {
  const hujjatdan = hujjatKg == null ? null : aniqMiqdorMatn(hujjatKg);
  const boshi = bloklar ? `${bloklar.reduce((soni, b) => soni + b.hadlar.length, 0)} tortish` : "Urilgan kg";
  const jami = (bloklar && yagonaKgJamisi(bloklar)) ?? hujjatdan;
  return jami == null ? boshi : `${boshi} · = ${jami} kg`;
}

/** Says so when a line's weight is no longer what the scale gave. */
export function kalkMosKelmaslikMatni(
  bloklar: readonly KalkTorBloki[],
  qatorlar: readonly (Pick<SavdoHujjatQatori, "turi" | "vaznKg"> & { id: string; miqdor: string | null })[],
): string | null {
  for (const { birlik, q, jamiSon } of bloklar) {
    if (birlik !== "kg" || q == null || jamiSon == null) continue;
    const qator = qatorlar.find(({ id }) => id === q);
    const kg = qator?.turi === "TIRIK" ? qator.vaznKg : qator?.miqdor;
    // By whole grams: a server may have reckoned the line's weight
    if (kg == null || yaxlit(Number(kg), 3) === jamiSon) continue;
    return `tarozi ${aniqMiqdorMatn(jamiSon)} kg · hujjat ${aniqMiqdorMatn(Number(kg))} kg — tahrirda o'zgardi`;
  }
  return null;
}
