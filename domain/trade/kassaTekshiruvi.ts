/** Waiting for review, approved, or sent back to be counted again. */
export const KASSA_TEKSHIRUV_HOLATLARI = ["KUTILMOQDA", "TASDIQLANDI", "QAYTA"] as const;
export type KassaTekshiruvHolati = (typeof KASSA_TEKSHIRUV_HOLATLARI)[number];

/** Counted minus expected: negative for a shortage. */
export function kassaFarqi(sanalganTiyin: number, kutilganTiyin: number): number {
  if (!Number.isSafeInteger(sanalganTiyin) || !Number.isSafeInteger(kutilganTiyin)) {
    throw new RangeError("Summa noto'g'ri");
  }
  return sanalganTiyin - kutilganTiyin;
}

export interface TasdiqHuquqi {
  farqTasdiqlayOladi: boolean;
  /** Somebody else on the farm may approve differences. */
  boshqaTasdiqlovchiBor: boolean;
}

export function farqniDarholQollaydimi(sanovchi: TasdiqHuquqi): boolean {
  return sanovchi.farqTasdiqlayOladi && !sanovchi.boshqaTasdiqlovchiBor;
}

export function yangiAktHolati(farqTiyin: number, darholQollanadi: boolean): KassaTekshiruvHolati {
  return farqTiyin === 0 || darholQollanadi ? "TASDIQLANDI" : "KUTILMOQDA";
}

/** Who counted may not review the count, unless nobody else can. */
export function koribChiqaOladimi(
  akt: TasdiqHuquqi & { qoldiqKoradi: boolean; holat: string; sanaganId: string; userId: string },
): boolean {
  if (akt.holat !== "KUTILMOQDA" || !akt.farqTasdiqlayOladi || !akt.qoldiqKoradi) return false;
  return akt.sanaganId !== akt.userId || !akt.boshqaTasdiqlovchiBor;
}
