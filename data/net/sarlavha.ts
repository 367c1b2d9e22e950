/** Reading the time headers of an answer. */

export const BAND_STANDART_S = 5;
export const BAND_MIN_S = 1;
export const BAND_MAX_S = 60;
export const BAND_JITTER = 0.2;

/** Spreads a wait by ±`ulush`, so that many phones don't come back at the same moment. */
export function tarqat(ms: number, ulush: number, tasodif: number): number {
  const r = Math.min(1, Math.max(0, tasodif));
  return Math.round(ms * (1 - ulush + 2 * ulush * r));
}

/** Milliseconds of an HTTP date, or null when it doesn't parse. */
export function serverSanasi(matn: string | null | undefined): number | null {
  const ms = matn ? Date.parse(matn) : Number.NaN;
  return Number.isNaN(ms) ? null : ms;
}

/**
 * The wait that a "retry-after" header asks for. A date is measured against the server's own clock, because the
 * phone's may be wrong.
 */
export function retryAfterMs(
  matn: string | null,
  hozir: number,
  tasodif: number,
  serverVaqti: number | null,
): number {
  const m = (matn ?? "").trim();
  let soniya = BAND_STANDART_S;
  if (/^\d+$/.test(m)) soniya = Number(m);
  else if (/\p{L}/u.test(m)) {
    const sana = serverSanasi(m);
    if (sana != null) soniya = (sana - (serverVaqti ?? hozir)) / 1000;
  }
  const ms = Math.min(BAND_MAX_S, Math.max(BAND_MIN_S, soniya)) * 1000;
  return Math.min(BAND_MAX_S * 1000, tarqat(ms, BAND_JITTER, tasodif));
}
