/** An area of a chart in pixels; y grows downwards. */
export interface Quti {
  x0: number;
  x1: number;
  y0: number;
  y1: number;
}
export type Nuqta = readonly [x: number, y: number];
/** From the first point to the second. */
export type Kesma = readonly [x0: number, y0: number, x1: number, y1: number];

/** Boxes that only share an edge don't touch. */
export function qutiTegadi(a: Quti, b: Quti): boolean {
  return a.x0 < b.x1 && b.x0 < a.x1 && a.y0 < b.y1 && b.y0 < a.y1;
}

/** Whether the segment comes within `pad` of the box: Liang–Barsky clipping. */
export function kesmaQutigaTegadi([sx, sy, ex, ey]: Kesma, quti: Quti, pad = 1): boolean {
  const dx = ex - sx;
  const dy = ey - sy;
  let t0 = 0;
  let t1 = 1;
  for (const [p, q] of [
    [-dx, sx - (quti.x0 - pad)],
    [dx, quti.x1 + pad - sx],
    [-dy, sy - (quti.y0 - pad)],
    [dy, quti.y1 + pad - sy],
  ] as const) {
    if (p === 0) {
      if (q < 0) return false;
      continue;
    }
    if (p < 0) t0 = Math.max(t0, q / p);
    else t1 = Math.min(t1, q / p);
    if (t0 > t1) return false;
  }
  return true;
}
