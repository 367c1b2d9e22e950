import { sigdirish } from "@/ui/theme/tokenlar";

/** How much taller than its room a page may be and still count as fitting. */
export const SIGDI_TOLERANS = 0.01;
/** Heights closer than this are the same. */
const PIKSEL = 1;

export interface Joy {
  w: number;
  h: number;
}

/** The scale to draw a page at, or full size and scrolling when it would become too small to read. */
export function sahifaKoeffitsiyenti(
  k: number,
  kMin: number,
  zich = false,
): { k: number; aylanadi: boolean } {
  if (zich) return { k: 1, aylanadi: false };
  return k < kMin ? { k: 1, aylanadi: true } : { k: Math.min(1, k), aylanadi: false };
}

export function sahifaSigdimi(sahifa: {
  joyH: number | null;
  mazmunH: number | null;
  k: number;
  aylanadi: boolean;
  /** The user is typing. */
  klaviatura: boolean;
}): boolean {
  const { joyH, mazmunH, k, aylanadi, klaviatura } = sahifa;
  if (joyH == null || mazmunH == null || klaviatura || aylanadi) return false;
  return mazmunH * k <= joyH * (1 + SIGDI_TOLERANS) + PIKSEL;
}

/** The font size at which a text fits a width; `em` is the width of an average character. */
export function sigadiganOlcham(
  eni: number,
  harflar: number,
  olcham: number,
  engKichikUlush: number,
  shriftKoeffi: number,
  em = 0.62,
): number {
  if (eni <= 0 || harflar <= 0) return olcham;
  return Math.max(olcham * engKichikUlush, Math.min(olcham, eni / (harflar * em * shriftKoeffi)));
}

/** The scale at which a stack of blocks, drawn for a reference width, fills its room. */
export function tabiiyKoeffitsiyent(
  h: number,
  w: number,
  bloklar: readonly number[],
  jadval: { kMax: number; oraliq: number; kenglik: number },
): number {
  const boyi = bloklar.reduce((s, b) => s + b, 0) + jadval.oraliq * Math.max(0, bloklar.length - 1);
  return Math.min(jadval.kMax, h / boyi, w / jadval.kenglik);
}

/** No panel becomes too small to read, and letters enlarged in the system's settings enlarge it: either way it scrolls. */
export function panelKoeffitsiyenti(
  kk: number,
  shriftKoeffi: number,
  kMin: number,
): { kk: number; aylanadi: boolean } {
  const asos = Math.max(kk, kMin);
  const katta = 0.9 * shriftKoeffi * asos;
  return katta > asos ? { kk: katta, aylanadi: true } : { kk: asos, aylanadi: kk < kMin };
}

/** The room that a panel had before, good for as long as the window keeps its size. */
export function eslanganJoy(
  eslangan: (Joy & { oynaW: number; oynaH: number }) | null,
  oynaW: number,
  oynaH: number,
): Joy | null {
  if (eslangan?.oynaW !== oynaW || eslangan.oynaH !== oynaH) return null;
  return { w: eslangan.w, h: eslangan.h };
}

/** Sizes as laid out for the scale and the density of one drawing. */
export interface SigdirOlchovi {
  joy: Joy;
  mazmunH: number;
  k: number;
  zich: boolean;
  yozmoqda: boolean;
}

export interface SigdirHolati {
  joy: Joy | null;
  /** The scale at which the content would fit; below the smallest one the page scrolls at full size instead. */
  k: number;
  zich: boolean;
  /** Changes made since the room or the content was last another one. */
  qadam: number;
  /** The content at its last layout. */
  mazmun: Pick<SigdirOlchovi, "mazmunH" | "k" | "zich"> | null;
  /** Nothing is left to change: the page can be shown. */
  tayyor: boolean;
}

export const sigdirBoshi = (zich: boolean): SigdirHolati => ({
  joy: null,
  k: 1,
  zich,
  qadam: 0,
  mazmun: null,
  tayyor: false,
});

/**
 * One step towards a page that fits: first the dense forms, then a smaller scale. A smaller scale gives the text
 * longer lines and so another height, hence the steps. The same object comes back when nothing changes.
 */
export function sigdirQadami(holat: SigdirHolati, o: SigdirOlchovi): SigdirHolati {
  const { joy, k, zich, mazmun } = holat;
  // Measured before the last change was drawn: that drawing is measured in its turn
  if (o.k !== k || o.zich !== zich) return holat;

  const yangiJoy = !joy || Math.abs(joy.w - o.joy.w) >= PIKSEL || Math.abs(joy.h - o.joy.h) >= PIKSEL;
  const farq = mazmun?.k === k && mazmun.zich === zich ? Math.abs(mazmun.mazmunH - o.mazmunH) : null;
  if (!yangiJoy && farq != null && farq < PIKSEL) return holat;

  const olchangan: SigdirHolati = {
    ...holat,
    joy: yangiJoy ? o.joy : joy,
    mazmun: { mazmunH: o.mazmunH, k, zich },
    qadam: yangiJoy || (farq ?? 0) > 2 ? 0 : holat.qadam,
  };
  const ozgarish = o.yozmoqda ? null : moslash(olchangan, o);
  return ozgarish
    ? { ...olchangan, ...ozgarish, qadam: olchangan.qadam + 1 }
    : { ...olchangan, tayyor: true };
}

function moslash(
  { zich, k, qadam }: SigdirHolati,
  { joy, mazmunH }: SigdirOlchovi,
): Partial<SigdirHolati> | null {
  if (qadam >= sigdirish.qadamlar) return null;
  if (!zich && mazmunH > joy.h + 0.5) return { zich: true };
  const t = Math.min(1, joy.h / mazmunH);
  if (Math.abs(t - k) <= 0.004) return null;
  // Where two scales call for each other, the page ends on the smaller one, which fits
  if (t > k && qadam === sigdirish.qadamlar - 1) return null;
  return { k: t };
}
