import { mingdanBir } from "@/domain/core/miqdor";
import { sanaKaliti, sanaKalitMi } from "@/domain/core/sana";
import { BOSH_ENG_KOP, SARF_ENG_KOP } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { YOZUV_SABAB_MAX } from "@/domain/core/yozuvHolati";
import type { Xojalik } from "./turlar";
import { notogri } from "./xato";

/** The body of a request: all fields that the type of what the app sends may have, none of them read yet. */
export type Kelgan<T> = { [K in T extends unknown ? keyof T : never]?: unknown };

/** The entries of a list, none of their fields read yet. */
export const royxatOqi = <T>(x: unknown): Kelgan<T>[] => (Array.isArray(x) ? x : []);

/** Readers of the fields that requests bring: what doesn't read is refused, what is empty is null. */

const boshmi = (x: unknown) => x === undefined || x === null || x === "";

export function matnOqi(x: unknown, engKop = 500): string | null {
  if (boshmi(x)) return null;
  if (typeof x !== "string" || x.trim().length > engKop) throw notogri("Matn juda uzun");
  return x.trim() || null;
}

/** A text that has to be there. */
export function majburiy(x: unknown, xabar: string, engKop = 60): string {
  const matn = matnOqi(x, engKop);
  if (matn === null) throw notogri(xabar);
  return matn;
}

/** A place on the map; missing where the phone couldn't tell it. */
export function lokatsiyaOqi(x: unknown): Xojalik["lokatsiya"] {
  const { lat, lng, aniqlik } = Object(x);
  if (typeof lat !== "number" || typeof lng !== "number") return undefined;
  return { lat, lng, ...(typeof aniqlik === "number" && { aniqlik }) };
}

/** Why a record is corrected or voided. */
export function sababOqi(x: unknown): string {
  const sabab = matnOqi(x, YOZUV_SABAB_MAX);
  if (sabab === null) throw notogri("Sababini yozing");
  return sabab;
}

/** A quantity, as a number or a decimal text, in thousandths. */
export function mingOqi(x: unknown, nom = "Miqdor"): number | null {
  if (boshmi(x)) return null;
  let ming = -1;
  try {
    if (typeof x === "number" || typeof x === "string") ming = mingdanBir(x);
  } catch {
    // what can't be read is refused below
  }
  if (ming < 0 || ming > SARF_ENG_KOP * 1000) throw notogri(`${nom} noto'g'ri`);
  return ming;
}

export function musbatMing(x: unknown, nom = "Miqdor"): number {
  const ming = mingOqi(x, nom);
  if (!ming) throw notogri(`${nom} 0 dan katta bo'lsin`);
  return ming;
}

/** Heads, eggs and other things that are counted. */
export function donaOqi(x: unknown, nom = "Son", engKop = BOSH_ENG_KOP): number | null {
  if (boshmi(x)) return null;
  if (!Number.isInteger(x) || (x as number) < 0 || (x as number) > engKop) throw notogri(`${nom} noto'g'ri`);
  return x as number;
}

export function musbatDona(x: unknown, nom = "Son"): number {
  const dona = donaOqi(x, nom);
  if (!dona) throw notogri(`${nom} 0 dan katta bo'lsin`);
  return dona;
}

/** Money in whole tiyin. */
export function tiyinOqi(x: unknown, nom = "Summa"): number | null {
  if (boshmi(x)) return null;
  if (!Number.isSafeInteger(x) || (x as number) < 0) throw notogri(`${nom} noto'g'ri`);
  return x as number;
}

export function musbatTiyin(x: unknown, nom = "Summa"): number {
  const tiyin = tiyinOqi(x, nom);
  if (!tiyin) throw notogri(`${nom} 0 dan katta bo'lsin`);
  return tiyin;
}

export function sanaOqi(x: unknown): SanaKalit | null {
  if (boshmi(x)) return null;
  if (!sanaKalitMi(x)) throw notogri("Sana noto'g'ri");
  return x;
}

/** The day that a record counts for, which every form names: up to that of `lahza`. */
export function kunOqi(x: unknown, lahza: number): SanaKalit {
  const kun = sanaOqi(x);
  if (kun === null) throw notogri("Sanani kiriting");
  if (kun > sanaKaliti(lahza)) throw notogri("Kelgusi kunga yozib bo'lmaydi");
  return kun;
}
