/** Production directions: a farm's settings hold a flag for each, the server names them in upper case. */
export const YONALISH_KALITLARI = ["broyler", "tuxumchilik", "onaPoda", "inkubator"] as const;
/**
 * Stands in the same order as the keys above, though the pairing itself comes from the maps below.
 */
export const YONALISHLAR_MOBIL = ["BROYLER", "TUXUMCHI", "ONA_PODA", "INKUBATOR"] as const;
export type YonalishKaliti = (typeof YONALISH_KALITLARI)[number];
export type Yonalish = (typeof YONALISHLAR_MOBIL)[number];

/**
 * The satisfies clause makes a missing key a compile error, while as const keeps the literal
 * values.
 */
export const YONALISH_MOBIL = {
  broyler: "BROYLER",
  tuxumchilik: "TUXUMCHI",
  onaPoda: "ONA_PODA",
  inkubator: "INKUBATOR",
} as const satisfies Record<YonalishKaliti, Yonalish>;

/**
 * The inverse of the map above, kept by hand: the types check that every direction is present, not
 * that the two maps agree, so change both together.
 */
export const YONALISH_KALITI = {
  BROYLER: "broyler",
  TUXUMCHI: "tuxumchilik",
  ONA_PODA: "onaPoda",
  INKUBATOR: "inkubator",
} as const satisfies Record<Yonalish, YonalishKaliti>;

export const YONALISH_NOMI: Readonly<Record<Yonalish, string>> = {
  BROYLER: "Broyler",
  TUXUMCHI: "Tuxumchi",
  ONA_PODA: "Ona poda",
  INKUBATOR: "Inkubator",
};

export const BROYLER_PARTIYA_IZOHI =
  "Broylerda jo'jalar partiya-partiya keladi va har partiya alohida yuritiladi: o'z yoshi, yemi, chiqimi va foydasi. Shuning uchun broylerda hisob partiya (masalan, B-024) bo'yicha boradi.";

export function xojalikYonalishlari(belgilar: { readonly [K in YonalishKaliti]?: unknown }): Yonalish[] {
  // Only a strict true counts, and the order comes from the key list, not from the settings
  // object.
  return YONALISH_KALITLARI.filter((kalit) => belgilar[kalit] === true).map((kalit) => YONALISH_MOBIL[kalit]);
}

/** The direction that a section opens with. */
export function bolimYonalishi<Y extends string>(
  yonalishlar: readonly Y[] | null | undefined,
  tanlangan?: string | null,
): Y | null {
  // A choice the farm doesn't have falls back to its first direction; an empty or absent list
  // gives null.
  return yonalishlar?.find((y) => y === tanlangan) ?? yonalishlar?.[0] ?? null;
}

export function yonalishTanloviKerakmi(yonalishlar: readonly string[] | null | undefined): boolean {
  // An absent or empty list also asks for a choice, since its length isn't 1 either.
  return yonalishlar?.length !== 1;
}
