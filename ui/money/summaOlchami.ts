import { summaKorinish, summaShriftKoeff } from "@/domain/trade/summa";

/** A blank or a comma, measured in digits. */
const AJRATGICH_ENI = 0.5;

/**
 * The size at which the field shows an amount. In a narrow field a long one gets smaller still: its first or last
 * digits must never lie outside. `eni` is the field's width and `raqamEni` a digit's at size 1; both are null until
 * they have been measured.
 */
export function summaOlchami(
  xom: string,
  shrift: { fontSize: number; lineHeight: number },
  eni: number | null,
  raqamEni: number | null,
): { fontSize: number; lineHeight: number } {
  const koeff = summaShriftKoeff(xom);
  const fontSize = Math.round(shrift.fontSize * koeff);
  const lineHeight = Math.round(shrift.lineHeight * koeff);
  if (xom === "" || !eni || !raqamEni) return { fontSize, lineHeight };
  let raqamlar = 0;
  for (const belgi of summaKorinish(xom)) raqamlar += /\d/.test(belgi) ? 1 : AJRATGICH_ENI;
  return { fontSize: Math.min(fontSize, Math.floor(eni / (raqamlar * raqamEni))), lineHeight };
}
