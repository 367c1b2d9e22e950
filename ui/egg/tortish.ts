// The pull-to-refresh in numbers: lengths in points, times in milliseconds.

export const TORTISH_KOEF = 0.55;
export const TORTISH_MAX = 110;
/** A release must exceed this offset to refresh. */
export const TORTISH_CHEGARA = 60;
export const TORTISH_USHLASH = 84;
export const TORTISH_USHLASH_MS = 900;
export const TORTISH_QAYTISH_MS = 350;
export const TORTISH_KORINISH_YOL = 70;
export const TORTISH_ZONA_H = 84;
/** The longest wait for a refresh. */
export const TORTISH_ENG_UZOQ_MS = 8000;

/** How far the page follows the finger. */
export const tortishSiljishi = (dy: number): number => Math.max(0, Math.min(TORTISH_MAX, TORTISH_KOEF * dy));

export const tortishZonaShaffofligi = (siljish: number): number =>
  Math.min(1, Math.max(0, siljish) / TORTISH_KORINISH_YOL);

export const tortishYangilasinmi = (siljish: number): boolean => siljish > TORTISH_CHEGARA;

/** A clear pull downwards, neither a tap nor a swipe to the side. */
export const tortishBoshlandimi = (dx: number, dy: number): boolean => dy > 10 && dy > 1.5 * Math.abs(dx);
