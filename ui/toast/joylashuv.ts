import type { KapsulaVarianti } from "./turlar";

// Where the capsule stands and how it answers a finger, in points.

/** Share of its height at which the capsule starts to grow. */
export const BOSH_BOYI = 0.12;
export const BOSH_ENI = 0.07;

const TEGISH = 6;
const SURIB_YOPISH = -24;
/** Points a millisecond. */
const SILTAB_YOPISH = -0.3;

export interface KapsulaJoyi {
  /** Top edge of the capsule. */
  tepa: number;
  /** Height of the middle of the camera's cut-out. */
  halqaMarkaz: number;
}

/** The cut-out lies in the middle of the status bar; a window that begins below the bar counts from there. */
export function kapsulaJoyi(k: {
  variant: KapsulaVarianti;
  /** Safe area at the top. */
  insTop: number;
  statusBar?: number;
  /** The window draws under the status bar. */
  oynaTiniq: boolean;
}): KapsulaJoyi {
  const bar = k.statusBar ?? 0;
  const yuqori = Math.max(k.insTop, bar);
  const tuzatma = k.insTop === 0 && !k.oynaTiniq ? bar : 0;
  return { tepa: Math.max(yuqori - tuzatma + 2, 8), halqaMarkaz: yuqori / 2 - tuzatma };
}

/** How far from its place the capsule begins: a sliver in the middle of the cut-out. */
export function kapsulaBoshSiljishi(k: KapsulaJoyi & { balandlik: number; boshY: number }): number {
  return (k.halqaMarkaz - k.tepa - k.balandlik / 2) * (1 - k.boshY);
}

/** It follows the finger upwards only. */
export const kapsulaSurishi = (dy: number): number => Math.min(0, dy);

/** A tap, a drag upwards or a flick upwards closes it. */
export function kapsulaYopiladimi(dx: number, dy: number, vy: number): boolean {
  if (Math.abs(dx) < TEGISH && Math.abs(dy) < TEGISH) return true;
  return dy <= SURIB_YOPISH || (dy < 0 && vy <= SILTAB_YOPISH);
}
