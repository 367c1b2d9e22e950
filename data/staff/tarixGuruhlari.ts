import type { XodimTarixKuni } from "./javoblar";

/** A day that was split between two pages becomes one again. */
export function qoshGuruhlar(
  oldingi: readonly XodimTarixKuni[],
  yangi: readonly XodimTarixKuni[],
): XodimTarixKuni[] {
  const natija = oldingi.map((g) => ({ ...g, qatorlar: [...g.qatorlar] }));
  for (const g of yangi) {
    const oxirgi = natija.at(-1);
    if (oxirgi?.sana === g.sana) oxirgi.qatorlar.push(...g.qatorlar);
    else natija.push({ ...g, qatorlar: [...g.qatorlar] });
  }
  return natija;
}
