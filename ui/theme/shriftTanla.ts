import { shriftOilasi } from "./yozuvlar";

/** The family that carries a weight; there is no medium one, so 500 draws semi-bold. */
export function shriftTanla(ogirlik: string | number | undefined): string {
  const son = ogirlik === "bold" ? 700 : Number(ogirlik);
  if (son >= 800) return shriftOilasi.kuchli;
  if (son >= 700) return shriftOilasi.qalin;
  if (son >= 500) return shriftOilasi.yarimQalin;
  return shriftOilasi.oddiy;
}
