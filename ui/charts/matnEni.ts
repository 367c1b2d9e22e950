/** Gap between a mark and its number, in ems. */
export const BELGI_ORALIQ_EM = 0.3;

/** Text is never measured: a chart places hundreds of labels at every touch. */
function belgiEni(belgi: string): number {
  if (/\d/.test(belgi)) return 0.56;
  if (/[!,.:;\s]/.test(belgi)) return BELGI_ORALIQ_EM;
  return belgi === "%" ? 0.85 : 0.6;
}

export function sonMatnEni(matn: string, shrift: number): number {
  let em = 0;
  for (const belgi of matn) em += belgiEni(belgi);
  return em * shrift;
}

export function matnEniTaxmin(matn: string, shrift: number): number {
  return matn.length * shrift * 0.6;
}

export function qiymatSigadimi(matn: string, eni: number, shrift: number): boolean {
  return eni > 0 && matnEniTaxmin(matn, shrift) <= eni;
}

/** Left edge of a value in a horizontal bar: inside its filled part, or right of it where it doesn't fit. */
export function yolakMatnChapi(toldirishEni: number, matnEni: number, chet: number): number {
  return matnEni + 2 * chet <= toldirishEni ? chet : Math.max(0, toldirishEni) + chet;
}

export interface MatnJoyi {
  x: number;
  /** An SVG text anchor. */
  langar: "middle" | "end" | "start";
}

/** A mark and a number that are written apart, but stand centred on x together. */
export function belgiSonJoyi(
  belgi: string,
  son: string,
  x: number,
  shrift: number,
): { belgi: MatnJoyi | null; son: MatnJoyi | null } {
  if (belgi === "" || son === "") {
    const markaz: MatnJoyi = { x, langar: "middle" };
    return { belgi: belgi === "" ? null : markaz, son: son === "" ? null : markaz };
  }
  const belgiEnlari = sonMatnEni(belgi, shrift);
  const oraliq = shrift * BELGI_ORALIQ_EM;
  const belgiOngi = x - (belgiEnlari + oraliq + sonMatnEni(son, shrift)) / 2 + belgiEnlari;
  return { belgi: { x: belgiOngi, langar: "end" }, son: { x: belgiOngi + oraliq, langar: "start" } };
}
