/** Where the farm menu opens and how far the row of circles is scrolled, in layout units. */

const orasida = (x: number, kam: number, kop: number) => Math.max(kam, Math.min(kop, x));

/** From the menu's left edge to the middle of its circle. */
const DOIRAGACHA = 52;

export function menyuChapi(markaz: number, menyuEni: number, varaqEni: number, chet: number): number {
  const engOng = varaqEni - chet - menyuEni;
  const chap = markaz - DOIRAGACHA;
  return orasida(chap > engOng ? markaz - menyuEni / 2 : chap, chet, engOng);
}

/** Scrolls no further than it takes to show the chosen circle whole. */
export function qatorAylanishi(
  hozirgi: number,
  /** The circle's left edge; null before it is laid out. */
  doira: number | null,
  koringanEni: number,
  ichkiEni: number,
  doiraEni: number,
  chet: number,
): number {
  let yangi = hozirgi;
  if (doira != null && koringanEni > 0) {
    const boshi = doira - chet;
    const oxiri = doira + doiraEni + chet;
    if (boshi < hozirgi) yangi = boshi;
    else if (oxiri > hozirgi + koringanEni) yangi = oxiri - koringanEni;
  }
  return orasida(yangi, 0, Math.max(0, ichkiEni - koringanEni));
}
