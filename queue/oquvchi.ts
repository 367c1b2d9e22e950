import type { NavbatHujjati, NavbatMarshruti, NavbatReyestri, NavbatYozuvi } from "./turlar";

/** Which routes count; entries whose route is gone from the registry always do. */
export type MarshrutFiltri = (marshrut: NavbatMarshruti) => boolean;

export const KASSAGA_TASIR: MarshrutFiltri = (m) => m.kassagaTasir;

export const NAVBAT_TOSIQ_MATN =
  "ta yozuv hali yuborilmagan — internet boʻlsa oʻzi yuboriladi, keyin ochiladi";

/** `xato` of them were refused, and never leave by themselves. */
export const navbatTosiqMatni = (n: number, xato = 0): string =>
  xato > 0
    ? `${n} ta yozuv yuborilmagan · ${xato} xato — «Yana» → «Yuborilmagan yozuvlar»da hal qiling, keyin ochiladi`
    : `${n} ${NAVBAT_TOSIQ_MATN}`;

/** In the order of sending. */
export const navbatTartibda = (h: NavbatHujjati): NavbatYozuvi[] =>
  [...h.royxat].sort((a, b) => a.seq - b.seq);

export const navbatKutmoqda = (h: NavbatHujjati): NavbatYozuvi[] =>
  navbatTartibda(h).filter((y) => y.holat === "KUTMOQDA");

export function navbatYozuvFiltrda(
  yozuv: NavbatYozuvi,
  reyestr: NavbatReyestri,
  filtr: MarshrutFiltri,
): boolean {
  const m = reyestr.marshrutlar.get(yozuv.marshrut);
  return !m || filtr(m);
}

export function yuborilmaganSoni(h: NavbatHujjati, filtr?: MarshrutFiltri, reyestr?: NavbatReyestri): number {
  if (!filtr) return h.royxat.length;
  if (!reyestr) throw new Error("yuborilmaganSoni: filtr reyestrsiz berildi");
  return h.royxat.filter((y) => navbatYozuvFiltrda(y, reyestr, filtr)).length;
}

export const navbatBoshmi = (h: NavbatHujjati, filtr?: MarshrutFiltri, reyestr?: NavbatReyestri): boolean =>
  yuborilmaganSoni(h, filtr, reyestr) === 0;

export function navbatSanoq(h: NavbatHujjati): { kutmoqda: number; blok: number; xato: number } {
  const xato = h.royxat.filter((y) => y.holat === "XATO").length;
  const blok = h.royxat.filter((y) => y.holat === "BLOK").length;
  return { kutmoqda: h.royxat.length - xato - blok, blok, xato };
}
