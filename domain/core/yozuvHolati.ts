/** Longest reason of a record's correction or void. */
export const YOZUV_SABAB_MAX = 300;

/** The field name of a history entry that records a void. */
export const BEKOR_MAYDONI = "bekor";
export type YozuvHolati = "AMALDAGI" | "TUZATILGAN" | "BEKOR";
/** A record in force carries no badge. */
export const YOZUV_HOLAT_BELGISI = {
  BEKOR: "o'chirilgan",
  TUZATILGAN: "tuzatilgan",
} as const satisfies Partial<Record<YozuvHolati, string>>;

export function bekorSababXatosi(sabab: string | null | undefined): string | null {
  const matn = sabab?.trim() ?? "";
  if (matn === "") return "Bekor qilish sababini kiriting";
  return matn.length > YOZUV_SABAB_MAX ? "Bekor qilish sababi noto'g'ri" : null;
}

export function izBekormi(iz: { maydon: string }): boolean {
  return iz.maydon === BEKOR_MAYDONI;
}

/** State of a saved record by its history; a void wins over any corrections. */
export function yozuvHolati(izlar: readonly { maydon: string }[], bekorBelgisi?: unknown): YozuvHolati {
  if (bekorBelgisi != null || izlar.some(izBekormi)) return "BEKOR";
  return izlar.length > 0 ? "TUZATILGAN" : "AMALDAGI";
}

export function tahrirAmallariKorinadi(yozuv: { vakolat: boolean; ochiq: boolean; bekor: boolean }): boolean {
  return yozuv.vakolat && yozuv.ochiq && !yozuv.bekor;
}
