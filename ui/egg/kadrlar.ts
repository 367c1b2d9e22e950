import { chiqishEgri, type Egri, easeInOut, easeOut } from "./egri";
import type { YoyKaliti } from "./olchamlar";

// Motion of the egg figures as functions of the time in milliseconds.

export const CHAYQAL_MS = 2200;
export const TORTISH_CHAYQAL_MS = 1400;
export const CHAYQAL_GRAD = 5;

export const YOY_KECHIKISH_MS: Record<YoyKaliti, number> = { y1: 0, y2: 220, y3: 440 };
/** Opacity of an arc at rest, and of all arcs with reduced motion. */
export const YOY_SOKIN = 0.18;

export const QAYTA_YON_MS = 900;
export const QAYTA_YON_MARTA = 2;
export const QAYTA_YON_JAMI_MS = QAYTA_YON_MS * QAYTA_YON_MARTA + YOY_KECHIKISH_MS.y3;

export const TUXUM_FADE_MS = 350;
export const JONZOT_FADE_MS = 200;

/** The hatch: the egg cracks, the chick looks out, the creature comes out while the shell flies apart. */
export const YORILISH_MS = 550;
export const OCHILISH_MS = 1100;
export const CHIQISH_MS = 550;
export const PARCHA_MS = 700;
export const OCHILISH_JAMI_MS = 1900;

/** Positions from 0 to 1, rising, each with its value. */
type Jadval = readonly (readonly [joy: number, qiymat: number])[];

const YOY_PULSI: Jadval = [
  [0, YOY_SOKIN],
  [0.35, 1],
  [0.75, YOY_SOKIN],
  [1, YOY_SOKIN],
];
const CHAYQALISH: Jadval = [
  [0, -CHAYQAL_GRAD],
  [0.5, CHAYQAL_GRAD],
  [1, -CHAYQAL_GRAD],
];
const SILKINISH: Jadval = [
  [0, 0],
  [0.25, -7],
  [0.75, 7],
  [1, 0],
];

export function kadrQiymati(jadval: Jadval, joy: number, egri: Egri = easeInOut): number {
  let [chapJoy, chap] = jadval[0]!;
  if (joy <= chapJoy) return chap;
  for (const [ongJoy, ong] of jadval) {
    if (joy <= ongJoy) return chap + (ong - chap) * egri((joy - chapJoy) / (ongJoy - chapJoy));
    [chapJoy, chap] = [ongJoy, ong];
  }
  return chap;
}

/**
 * The moments at which a motion is sampled for the animation driver, which draws straight lines between them. At a
 * break the value jumps, so it gets a point just before it too.
 */
export function namunaNuqtalari(davomi: number, qadam: number, uzilishlar: readonly number[] = []): number[] {
  const nuqtalar = new Set<number>();
  for (let i = 0; i * qadam < davomi; i++) nuqtalar.add(Math.round(i * qadam * 1000) / 1000);
  nuqtalar.add(davomi);
  for (const uzilish of uzilishlar) {
    if (uzilish > 0 && uzilish < davomi) nuqtalar.add(uzilish).add(uzilish - 0.5);
  }
  return [...nuqtalar].sort((a, b) => a - b);
}

export const OCHILISH_NUQTALARI = namunaNuqtalari(OCHILISH_JAMI_MS, 25, [YORILISH_MS, OCHILISH_MS]);

const faza = (t: number, davr: number, kechikish = 0) => ((((t - kechikish) % davr) + davr) % davr) / davr;

/** Opacity of an arc; the pulse runs outwards from the egg. */
export function yoyShaffofligi(t: number, yoy: YoyKaliti, davr = CHAYQAL_MS): number {
  return kadrQiymati(YOY_PULSI, faza(t, davr, YOY_KECHIKISH_MS[yoy]));
}

/** Opacity of an arc in the quick flash after a retry. */
export function qaytaYonShaffofligi(t: number, yoy: YoyKaliti): number {
  const otgan = t - YOY_KECHIKISH_MS[yoy];
  if (otgan < 0 || otgan >= QAYTA_YON_MS * QAYTA_YON_MARTA) return YOY_SOKIN;
  return kadrQiymati(YOY_PULSI, faza(otgan, QAYTA_YON_MS));
}

/** Lean of the rocking egg in degrees. */
export function chayqalGrad(t: number, davr = CHAYQAL_MS): number {
  return kadrQiymati(CHAYQALISH, faza(t, davr));
}

export interface ParchaKadri {
  shaffof: number;
  x: number;
  y: number;
  grad: number;
}

export interface OchilishKadri {
  /** Opacity of the cracking egg. */
  yorilish: number;
  silkGrad: number;
  /** Opacity of the chick that looks out. */
  ochilish: number;
  jonzot: { shaffof: number; masshtab: number; pastga: number };
  parchaA: ParchaKadri;
  parchaB: ParchaKadri;
}

/** The hatch at a moment since its start. */
export function ochilishKadri(t: number): OchilishKadri {
  const yorilmoqda = t < YORILISH_MS;
  const chiqdi = t >= OCHILISH_MS;
  const chiqish = chiqdi ? chiqishEgri((t - OCHILISH_MS) / CHIQISH_MS) : 0;
  const uchish = easeOut((t - OCHILISH_MS) / PARCHA_MS);
  const parcha = (x: number, y: number, grad: number): ParchaKadri =>
    chiqdi && t < OCHILISH_MS + PARCHA_MS
      ? { shaffof: 1 - uchish, x: x * uchish, y: y * uchish, grad: grad * uchish }
      : { shaffof: 0, x: 0, y: 0, grad: 0 };
  return {
    yorilish: yorilmoqda ? 1 : 0,
    silkGrad: yorilmoqda ? kadrQiymati(SILKINISH, t / YORILISH_MS) : 0,
    ochilish: yorilmoqda || chiqdi ? 0 : 1,
    jonzot: {
      shaffof: Math.min(1, chiqish),
      masshtab: 0.55 + 0.45 * chiqish,
      pastga: 10 * (1 - chiqish),
    },
    parchaA: parcha(-30, -26, -70),
    parchaB: parcha(30, -22, 80),
  };
}
