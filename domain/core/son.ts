import { guruhla, UZILMAS_BOSHLIQ } from "./matn";
import type { KiritishNatijasi } from "./turlar";

/** An explicitly confirmed zero, as opposed to a field left empty. */
export const TASDIQLANGAN_NOL = 0;
/** The largest value of twelve digits of which three are decimals. */
export const DECIMAL_12_3_MAX = 999999999.999;
export const SIGIM_XATOSI = "Qiymat juda katta";
export const BOSH_ENG_KOP = 10000000;
export const VAZN_KG_ENG_KOP = 1000000;
export const SARF_ENG_KOP = 1000000;
export const ORTACHA_VAZN_KG_ENG_KOP = 100;

export function kiritilganmi(x: number | null | undefined): x is number {
  return typeof x === "number" && Number.isFinite(x);
}

export function musbatmi(x: number | null | undefined): x is number {
  return kiritilganmi(x) && x > 0;
}

export function manfiyEmasmi(x: number | null | undefined): x is number {
  return kiritilganmi(x) && x >= 0;
}

export function musbatButunmi(x: number | null | undefined): x is number {
  return Number.isInteger(x) && musbatmi(x);
}

/** Sum of all operands; unknown as soon as one of them is. */
export function jamla(...xs: (number | null | undefined)[]): number | null {
  let jami = 0;
  for (const x of xs) {
    if (!kiritilganmi(x)) return null;
    jami += x;
  }
  return jami;
}

export function ayir(
  birinchi: number | null | undefined,
  ...xs: (number | null | undefined)[]
): number | null {
  if (!kiritilganmi(birinchi)) return null;
  let qoldiq = birinchi;
  for (const x of xs) {
    if (!kiritilganmi(x)) return null;
    qoldiq -= x;
  }
  return qoldiq;
}

/** `qism` as a percentage of `butun`, unrounded. */
export function foiz(qism: number | null | undefined, butun: number | null | undefined): number | null {
  if (!kiritilganmi(qism) || !kiritilganmi(butun) || butun <= 0) return null;
  return (qism / butun) * 100;
}

/** A percentage in whole hundredths; null when it has more than two decimals. */
export function foizBp(qiymat: number): number | null {
  const bp = Math.round(qiymat * 100);
  // 0.29 × 100 is 28.999999999999996: only a real third decimal is refused
  return Math.abs(bp - qiymat * 100) > 1e-6 ? null : bp;
}

export function donaMi(x: number | null | undefined): x is number {
  return Number.isInteger(x) && (x as number) >= 0;
}

/** Half away from zero. The nudge catches halves that binary fractions miss by a hair, as 1.005. */
export function yaxlit(x: number, kasr = 0): number {
  if (!Number.isFinite(x)) return x;
  const p = 10 ** kasr;
  const v = x * p;
  // adding 0 turns -0 into 0
  return Math.round(v < 0 ? v - 1e-9 : v + 1e-9) / p + 0;
}

export function sonMatn(x: number | null | undefined, kasr = 0): string {
  // From here on a number is written with an exponent
  if (!kiritilganmi(x) || Math.abs(x) >= 1e21) return "—";
  const [butun = "", qoldiq] = yaxlit(x, kasr).toFixed(kasr).split(".");
  const guruhlangan = guruhla(butun, UZILMAS_BOSHLIQ);
  return qoldiq === undefined ? guruhlangan : `${guruhlangan},${qoldiq}`;
}

export function foizMatn(x: number | null | undefined, kasr = 1): string {
  if (!kiritilganmi(x)) return "Ma'lumot yo'q";
  return `${yaxlit(x, kasr).toFixed(kasr).replace(".", ",")}%`;
}

const xatoli = (xato: string): KiritishNatijasi => ({ ok: false, xato });

/** Reads what was typed into a numeric field; an empty field is a success without a value. */
export function kiritilganQiymat(yozilgan: unknown, engKopKasr?: number): KiritishNatijasi {
  if (yozilgan == null) return { ok: true, qiymat: null };
  if (typeof yozilgan !== "string" && typeof yozilgan !== "number") return xatoli("Son noto'g'ri");
  const xom = String(yozilgan);
  // infinities, NaN and exponent notation
  if (typeof yozilgan === "number" && !/^-?[\d.]+$/.test(xom)) return xatoli("Son noto'g'ri");
  const matn = kiritishXomi(xom).replace(",", ".");
  if (matn === "") return { ok: true, qiymat: null };
  if (matn.startsWith("-")) return xatoli("Manfiy bo'lishi mumkin emas");
  const bolak = /^(\d+)(?:\.(\d+))?$/.exec(matn);
  if (!bolak) return xatoli("Faqat son kiriting");
  const [, butun = "", kasr = ""] = bolak;
  if (butun.replace(/^0+(?=\d)/, "").length > 15) return xatoli(SIGIM_XATOSI);
  if (engKopKasr !== undefined && kasr.length > engKopKasr) {
    return xatoli(engKopKasr === 0 ? "Butun son kiriting" : `Ko'pi bilan ${engKopKasr} xona kasr`);
  }
  return { ok: true, qiymat: Number(matn) };
}

/** The display mask of a numeric field: its leading digits grouped in threes. */
export function kiritishniAjrat(matn: string): string {
  return kiritishXomi(matn).replace(/^\d+/, (raqamlar) => guruhla(raqamlar, " "));
}

/** The raw value behind the mask. */
export function kiritishXomi(matn: string): string {
  return matn.replace(/\s/g, "");
}

export function sigimXatosi(x: number | null | undefined, chegara = DECIMAL_12_3_MAX): string | null {
  if (x == null) return null;
  return Number.isFinite(x) && x <= chegara ? null : SIGIM_XATOSI;
}

export function engKopXatosi(x: number | null | undefined, chegara: number): string | null {
  if (x == null || x <= chegara) return null;
  return `${guruhla(String(chegara), " ")} dan oshmasin`;
}
