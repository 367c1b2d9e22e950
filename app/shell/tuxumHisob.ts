import { TUXUM, TUXUM_K, TUXUM_VB_CHET } from "./tuxumOlchami";

// The motion of the egg. What is marked as a worklet runs on the animation thread, where a function sees only what
// stood above it in the file. Angles are in degrees clockwise, `dy` is 0 on the ground and negative in the air.

export type HarakatTuri = "joyida" | "yaqin" | "uzoq";

/** One move of the egg. */
export interface TuxumSegmenti {
  x0: number;
  dy0: number;
  a0: number;
  x1: number;
  /** A whole number of turns. */
  a1: number;
  tur: HarakatTuri;
  ms: number;
  /** Height of a jump's arc. */
  h: number;
  /** Tabs whose icon the egg carries at the start and at the end. */
  manba: number;
  nishon: number;
  yerdan: boolean;
}

/** The egg in one frame. */
export interface TuxumHolati {
  x: number;
  dy: number;
  burchak: number;
  sx: number;
  sy: number;
}

/** Part of a move after which the egg has landed; the rest is the squash. */
export const QONISH = 0.86;
export const YOL_KASR = 100;

export function chegarala(qiymat: number, past = 0, yuqori = 1): number {
  "worklet";
  return Math.min(yuqori, Math.max(past, qiymat));
}

function lerp(a: number, b: number, t: number): number {
  "worklet";
  return a + (b - a) * t;
}

export function silliq(p: number): number {
  "worklet";
  return p < 0.5 ? 4 * p ** 3 : 1 - (2 - 2 * p) ** 3 / 2;
}

export function tabMarkazi(index: number, eni: number, soni = 5): number {
  "worklet";
  return (eni / soni) * (index + 0.5);
}

/** In tab widths. */
function masofa(x: number, x1: number, w: number): number {
  "worklet";
  return w > 0 ? Math.abs(x1 - x) / w : 0;
}

export function harakatTuri(x: number, dy: number, x1: number, w: number): HarakatTuri {
  "worklet";
  if (dy < -TUXUM.havoChegarasi) return "uzoq";
  const d = masofa(x, x1, w);
  if (d < 0.05) return "joyida";
  return d < 2.5 ? "yaqin" : "uzoq";
}

export function davomiylik(tur: HarakatTuri, d: number): number {
  "worklet";
  if (tur === "joyida") return 260;
  if (tur === "yaqin") return Math.round(240 + 40 * chegarala(d, 0.3, 2));
  return Math.round(chegarala(340 + 40 * (d - 3), 260, 420));
}

/** The upright angle at the end of a move; the egg never turns against its travel. */
export function burchakNishon(a0: number, yon: number, aylanish: number): number {
  "worklet";
  const a1 = 360 * Math.round((a0 + yon * 360 * aylanish) / 360);
  return (a1 - a0) * yon < 0 ? a1 + 360 * yon : a1;
}

export function segmentQur(
  { x, dy, burchak }: Pick<TuxumHolati, "x" | "dy" | "burchak">,
  x1: number,
  w: number,
  manba: number,
  nishon: number,
): TuxumSegmenti {
  "worklet";
  const tur = harakatTuri(x, dy, x1, w);
  const d = masofa(x, x1, w);
  const aylanish = tur === "yaqin" ? d : tur === "uzoq" ? 1 : 0;
  return {
    x0: x,
    dy0: dy,
    a0: burchak,
    x1,
    a1: burchakNishon(burchak, Math.sign(x1 - x), aylanish),
    tur,
    ms: davomiylik(tur, d),
    h: tur === "uzoq" ? Math.max(6, TUXUM.yoy + dy / 2) * chegarala(d / 3, 0.5, 1) : 0,
    manba,
    nishon,
    yerdan: dy > -2,
  };
}

/** The egg at rest. */
export function tinchSegment(x: number, index: number): TuxumSegmenti {
  "worklet";
  return {
    x0: x,
    dy0: 0,
    a0: 0,
    x1: x,
    a1: 0,
    tur: "joyida",
    ms: 0,
    h: 0,
    manba: index,
    nishon: index,
    yerdan: true,
  };
}

/** A hop on the spot, after the given move has ended. */
export function sakrashSegmenti(s: TuxumSegmenti): TuxumSegmenti {
  "worklet";
  const { x1, a1, nishon } = s;
  return { ...tinchSegment(x1, nishon), a0: a1, a1, ms: davomiylik("joyida", 0) };
}

export function nuqta(s: TuxumSegmenti, progress: number): TuxumHolati {
  "worklet";
  const p = chegarala(progress);
  if (p === 1) return { x: s.x1, dy: 0, burchak: s.a1, sx: 1, sy: 1 };
  const q = chegarala(p / QONISH);
  let e = silliq(q);
  let x = s.x1;
  let dy = lerp(s.dy0, 0, q);
  if (s.tur === "joyida") {
    e = silliq(p);
    dy = lerp(s.dy0, 0, p) - 8 * Math.sin(Math.PI * p);
  } else if (s.tur === "yaqin") {
    x = lerp(s.x0, s.x1, e);
    dy = lerp(dy, -TUXUM.dumalash, 1 - (2 * q - 1) ** 4);
  } else {
    e = 0.5 * q + (1 - Math.cos(Math.PI * q)) / 4;
    x = lerp(s.x0, s.x1, e);
    dy -= 4 * s.h * q * (1 - q);
  }
  let ezilish = 0;
  if (p > QONISH) ezilish = Math.sin((Math.PI * (p - QONISH)) / (1 - QONISH));
  else if (s.yerdan && s.tur !== "joyida" && p < 0.12) ezilish = 0.8 * Math.sin((Math.PI * p) / 0.12);
  return { x, dy, burchak: lerp(s.a0, s.a1, e), sx: 1 + 0.1 * ezilish, sy: 1 - 0.12 * ezilish };
}

/**
 * The move that takes the egg from where it is now to a tab; a resting one (`ms` 0) when it has nowhere to go. `s`
 * and `p` are the move under way.
 */
export function keyingiSegment(
  s: TuxumSegmenti,
  p: number,
  index: number,
  eni: number,
  soni: number,
): TuxumSegmenti {
  "worklet";
  const x1 = tabMarkazi(index, eni, soni);
  const qoyilmagan = s.ms === 0 && s.x1 === 0;
  if (qoyilmagan) return tinchSegment(x1, index);
  const holat = nuqta(s, p);
  const manba = p >= 0.5 ? s.nishon : s.manba;
  if (Math.abs(holat.x - x1) < 0.5 && Math.abs(holat.dy) < 0.5 && manba === index)
    return tinchSegment(x1, index);
  return segmentQur(holat, x1, eni / soni, manba, index);
}

/** 1 on the ground, 0 from `chegara` up. */
export function yer(dy: number, chegara = 24): number {
  "worklet";
  return chegarala(1 + dy / chegara);
}

type Joyi = Pick<TuxumHolati, "x" | "dy">;

/** How much of a tab's nest is there. */
export function uyaK(index: number, holat: Joyi, eni: number, soni = 5): number {
  "worklet";
  const w = eni / soni;
  if (!(w > 0)) return 0;
  const k = chegarala(1 - Math.abs(holat.x - tabMarkazi(index, eni, soni)) / w) * yer(holat.dy);
  return k * k * (3 - 2 * k);
}

export function uyaOlcham(k: number): { rx: number; ry: number } {
  "worklet";
  const m = 0.55 + 0.45 * k;
  return { rx: TUXUM.uyaRx * m, ry: TUXUM.uyaRy * m };
}

function kasr(qiymat: number): number {
  "worklet";
  return Math.round(qiymat * YOL_KASR) / YOL_KASR;
}

export function uyaLab(cx: number, cy: number, k: number): string {
  "worklet";
  const y1 = kasr(cy + TUXUM.labY1 * k);
  const y2 = kasr(cy + TUXUM.labY2 * k);
  return `M${kasr(cx - TUXUM.labDx * k)} ${y1}Q${kasr(cx)} ${y2} ${kasr(cx + TUXUM.labDx * k)} ${y1}`;
}

/** Opacity of a tab's own icon, which gives way to the egg. */
export function ikonkaKorinishi(index: number, holat: Joyi, eni: number, soni = 5): number {
  "worklet";
  const w = eni / soni;
  if (!(w > 0)) return 1;
  const yopiq = chegarala(1 - Math.abs(holat.x - tabMarkazi(index, eni, soni)) / (0.55 * w));
  return 1 - yopiq * yer(holat.dy, 30);
}

/** Opacity of a tab's icon inside the egg, which changes it on the way. */
export function tuxumIkonkaShaffofligi(index: number, s: TuxumSegmenti, p: number): number {
  "worklet";
  if (s.manba === s.nishon) return index === s.nishon ? 1 : 0;
  const t = chegarala((p - 0.4) / 0.2);
  if (index === s.nishon) return t;
  return index === s.manba ? 1 - t : 0;
}

export function soyaK(dy: number): number {
  "worklet";
  return Math.max(0.35, 1 + dy / 60);
}

export const tuxumPastki = (holat: Pick<TuxumHolati, "dy">): number =>
  TUXUM.markazY + holat.dy + TUXUM.boyi / 2;

/** Free height above the resting egg. */
export const tinchBoshliq = (): number => TUXUM.markazY - TUXUM.boyi / 2;

/** Where the egg's drawing stands in the egg's own box. */
export function tuxumSvgRamka() {
  const chet = TUXUM_VB_CHET;
  const eni = TUXUM.vbEni + 2 * chet;
  const boyi = TUXUM.vbBoyi + 2 * chet;
  return {
    left: -chet * TUXUM_K,
    top: -chet * TUXUM_K,
    width: eni * TUXUM_K,
    height: boyi * TUXUM_K,
    viewBox: `${-chet} ${-chet} ${eni} ${boyi}`,
  };
}

/** Older Androids blur too slowly. */
export function blurIshlaydimi(platforma: string, versiya: string | number, ochirilgan: boolean): boolean {
  if (ochirilgan) return false;
  return platforma === "ios" || (platforma === "android" && Number(versiya) >= 31);
}
