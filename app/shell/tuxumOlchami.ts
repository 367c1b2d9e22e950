/**
 * Sizes of the tab bar and of its egg, in points. x runs from the left edge of the bar, y down from the top of the
 * tab row. The egg is drawn in a box of 56 × 68 units of its own.
 */
export const TUXUM = {
  /** The tab row, without the system's zone below it. */
  qatorH: 88,
  /** Centre of the resting egg. */
  markazY: 35,
  eni: (56 * 48) / 68,
  boyi: 48,
  vbEni: 56,
  vbBoyi: 68,
  /** Radii of a full nest, and how far its centre lies below the egg's. */
  uyaRx: 29,
  uyaRy: 31,
  uyaDy: 2,
  /** Lip of a full nest, from the nest's centre: half its width, the depth of its ends and of its control point. */
  labDx: 23,
  labY1: 20,
  labY2: 35,
  soyaDy: 23,
  ikonkaH: 62,
  yorliqH: 18,
  /** Height of a jump's arc, and of the hop in a roll. */
  yoy: 40,
  dumalash: 18,
  /** An egg that is higher than this can't roll: its next move is a jump. */
  havoChegarasi: 22,
};

/** Room above the tab row for the egg's flight. */
export const TUXUM_BOSH_JOY = TUXUM.yoy + TUXUM.boyi / 2;
/** Box units to points. */
export const TUXUM_K = TUXUM.boyi / TUXUM.vbBoyi;
/** How far the centre of the yolk lies below the egg's. */
export const SARIG_DY = 38 * TUXUM_K - TUXUM.boyi / 2;

/** Outline, its stroke, and the margin that keeps the stroke whole, in box units. */
export const TUXUM_YOLI = "M28 0C43 0 56 22 56 42C56 58 44 68 28 68C12 68 0 58 0 42C0 22 13 0 28 0Z";
export const TUXUM_KONTUR = 2.4;
export const TUXUM_VB_CHET = 3;
