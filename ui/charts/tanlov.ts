/** A finger that has moved less is still pressing. */
export const TEGISH_CHEGARA = 6;

const chegarada = (i: number, n: number) => Math.max(0, Math.min(n - 1, i));

/** The day under a touch, of n days spread evenly from `chap` to `ong`. */
export function engYaqinIndeks(x: number, chap: number, ong: number, n: number): number {
  const qadam = n > 1 ? (ong - chap) / (n - 1) : 0;
  return qadam > 0 ? chegarada(Math.round((x - chap) / qadam), n) : 0;
}

export function qadamIndeks(i: number, qadam: number, n: number): number {
  return chegarada(i + qadam, n);
}

export function qadamHolati(i: number, n: number): { orqaga: boolean; oldinga: boolean } {
  return { orqaga: n > 1 && i > 0, oldinga: n > 1 && i < n - 1 };
}

/** Sideways a drag picks days; up and down it scrolls the page. */
export function gorizontalSurishmi(dx: number, dy: number, chegara = TEGISH_CHEGARA): boolean {
  return Math.abs(dx) > chegara && Math.abs(dx) > Math.abs(dy);
}

export function sahifaIndeksi(siljish: number, sahifaEni: number, soni: number): number {
  return sahifaEni > 0 ? chegarada(Math.round(siljish / sahifaEni), soni) : 0;
}
