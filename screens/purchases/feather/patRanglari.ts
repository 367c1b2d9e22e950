/*
 * Computes paint data as plain values and draws nothing itself. A tuft's colours all start from
 * one hex colour, which is taken to hue, saturation and lightness, moved, and turned back into
 * hex; the light theme's glint edge is the exception and is passed in. The glows are laid out from
 * a fixed table for the size of the area, and their blur is sampled into gradient stops. The
 * functions keep no state, so equal inputs give equal results.
 */
import type { TemaRejimi } from "@/ui/theme/ranglar";
import { yuzlik } from "./patChizmasi";

// Each tuft is painted with ramps made from one colour; soft glows stand behind the feather.

/** Offset, colour, opacity. */
type RangToxtashi = readonly [joy: number, rang: string, shaffof: number];

interface Qirra {
  rang: string;
  shaffof: number;
  eni: number;
}

export interface TutamRanglari {
  /** Along a barb; the third is a factor of the barb's own opacity. */
  tana: readonly RangToxtashi[];
  /** The sheen across the tuft. */
  nur: readonly RangToxtashi[];
  sh: Qirra;
  hi: Qirra;
  /** The glints. */
  uchqun: string;
}

const orasida = (x: number, dan: number, gacha: number) => Math.min(gacha, Math.max(dan, x));

/**
 * Needs the six-digit form with its hash sign: a short form leaves the last slice empty and yields
 * NaN. #FF6A2B gives a hue of about 17.8, a saturation of 1 and a lightness of about 0.584.
 */
export function hexHsl(rang: string): [tus: number, toyinganlik: number, yorqinlik: number] {
  const [r, g, b] = [1, 3, 5].map((i) => Number.parseInt(rang.slice(i, i + 2), 16) / 255) as [
    number,
    number,
    number,
  ];
  const max = Math.max(r, g, b);
  const min = Math.min(r, g, b);
  const l = (max + min) / 2;
  const d = max - min;
  // Greys have no hue, and leaving here avoids dividing by a zero difference.
  if (d === 0) return [0, 0, l];
  const h = max === r ? ((g - b) / d) % 6 : max === g ? (b - r) / d + 2 : (r - g) / d + 4;
  // The hue can be negative when red is largest and blue exceeds green; adding 360 brings it back
  // into the circle.
  return [(h * 60 + 360) % 360, d / (1 - Math.abs(2 * l - 1)), l];
}

export function hslHex(tus: number, toyinganlik: number, yorqinlik: number): string {
  // Hue is rounded to a tenth of a degree, saturation and lightness to a tenth of a percent.
  // Rounding comes after the wrap, so 360 itself can appear here.
  const h = Math.round(((tus + 360) % 360) * 10) / 10;
  const s = Math.round(Math.min(toyinganlik, 1) * 1000) / 10;
  const l = Math.round(orasida(yorqinlik, 0, 1) * 1000) / 10 / 100;
  // Saturation is in percent at this point and lightness is back between 0 and 1, hence the
  // division by 100.
  const c = ((1 - Math.abs(2 * l - 1)) * s) / 100;
  const x = c * (1 - Math.abs(((h / 60) % 2) - 1));
  const m = l - c / 2;
  const sektorlar = [
    [c, x, 0],
    [x, c, 0],
    [0, c, x],
    [0, x, c],
    [x, 0, c],
    [c, 0, x],
  ];
  // A hue of 359.96 is rounded to 360
  const kanallar = sektorlar[Math.min(5, Math.floor(h / 60))]!;
  return `#${kanallar
    .map((k) =>
      orasida(Math.round((k + m) * 255), 0, 255)
        .toString(16)
        .padStart(2, "0"),
    )
    .join("")}`;
}

/** The colour with its hue and lightness moved. */
export function tov(rang: string, tus: number, yorqinlik = 0): string {
  // Saturation is kept. The lightness shift is added on a scale of 0 to 1 and clamped afterwards,
  // so a shift of 1 gives white.
  const [h, s, l] = hexHsl(rang);
  return hslHex(h + tus, s, l + yorqinlik);
}

/**
 * The given colour stands unchanged at 0.22 of the barb, and the other stops are shifts of it.
 * nurRangi is used for the bright edge in the light theme; the dark theme derives that edge from
 * the tuft's colour.
 */
export function patTutamRanglari(rang: string, qorongi: boolean, nurRangi: string): TutamRanglari {
  const t = (tus: number, yorqinlik: number) => tov(rang, tus, yorqinlik);
  const soya = t(0, qorongi ? -0.38 : -0.3);
  const nur = t(4, qorongi ? 0.24 : 0.22);
  const nurKuchi = qorongi ? 0.5 : 0.6;
  return {
    tana: qorongi
      ? [
          [0, t(-6, 0.2), 0.95],
          [0.22, rang, 1],
          [0.7, t(8, 0), 1],
          [1, t(15, 0.1), 0.7],
        ]
      : [
          [0, t(-6, 0.12), 0.9],
          [0.22, rang, 1],
          [0.7, t(8, -0.03), 1],
          [1, t(15, -0.07), 0.65],
        ],
    // A narrow bright band with a darker one just after it
    nur: [
      [0.34, t(4, 0.3), 0],
      [0.44, nur, nurKuchi],
      [0.5, nur, nurKuchi],
      [0.57, soya, 0],
      [0.63, soya, qorongi ? 0.42 : 0.16],
      [0.74, t(0, -0.3), 0],
    ],
    sh: { rang: t(0, -0.25), shaffof: qorongi ? 0.2 : 0.28, eni: 0.45 },
    hi: qorongi ? { rang: t(4, 0.32), shaffof: 0.45, eni: 0.4 } : { rang: nurRangi, shaffof: 0.55, eni: 0.4 },
    uchqun: t(15, 0.3),
  };
}

/** Opacity of two layers laid over each other. */
export const ikkiQavat = (a: number): number => 1 - (1 - a) ** 2;

/**
 * Rounds first and then takes 0.6 for the dark theme: 0.246 becomes 0.25 and then 0.15.
 */
export const momiqShaffofi = (a: number, qorongi: boolean): number =>
  qorongi ? yuzlik(yuzlik(a) * 0.6) : yuzlik(a);

/** The error function, by Abramowitz and Stegun 7.1.26. */
export function erf(x: number): number {
  const t = 1 / (1 + 0.3275911 * Math.abs(x));
  const k = ((((1.061405429 * t - 1.453152027) * t + 1.421413741) * t - 0.284496736) * t + 0.254829592) * t;
  // The approximation holds for x from zero up, so it is computed on the absolute value and the
  // sign is put back.
  return (x < 0 ? -1 : 1) * (1 - k * Math.exp(-x * x));
}

/**
 * Asks for one horizontal and one vertical edge. A negative offset pushes the disc partly out of
 * the area.
 */
type AuraJoyi = ({ chap: number } | { ong: number }) & ({ tepa: number } | { past: number });
type AuraDogi = AuraJoyi & {
  rang: "patAuraA" | "patAuraB" | "patAuraC";
  /**
   * Diameter of the disc before the blur.
   */
  tomon: number;
  sigma: number;
  shaffof: Record<TemaRejimi, number>;
};

/** Blurred discs, each set against two edges of the area. */
export const AURA_DOGLARI: readonly AuraDogi[] = [
  {
    rang: "patAuraA",
    tomon: 300,
    chap: -80,
    tepa: 160,
    sigma: 90,
    shaffof: { qorongi: 0.38, yorug: 0.22 },
  },
  {
    rang: "patAuraB",
    tomon: 240,
    ong: -70,
    tepa: 40,
    sigma: 90,
    shaffof: { qorongi: 0.32, yorug: 0.18 },
  },
  {
    rang: "patAuraC",
    tomon: 260,
    ong: -40,
    past: -60,
    sigma: 100,
    shaffof: { qorongi: 0.22, yorug: 0.12 },
  },
];

export interface AuraNuri {
  rang: AuraDogi["rang"];
  cx: number;
  cy: number;
  r: number;
  toxtash: [joy: number, shaffof: number][];
}

/**
 * Gives qadam + 1 stops from the centre outwards, so qadam must be at least 1.
 */
export function auraDoglari(eni: number, boyi: number, rejim: TemaRejimi, qadam = 10): AuraNuri[] {
  return AURA_DOGLARI.map((d) => {
    const r0 = d.tomon / 2;
    const s = d.sigma * Math.SQRT2;
    // Profile of a strip from -r0 to r0 after a Gaussian blur, at distance x from its middle. The
    // stops multiply it by f(0), the share left by the blur across the other axis.
    const f = (x: number) => (erf((r0 - x) / s) + erf((r0 + x) / s)) / 2;
    // At 2.4 sigma beyond the edge a trace of colour is still left, so the last stop is set to 0
    // to avoid a visible rim.
    const r = r0 + 2.4 * d.sigma;
    return {
      rang: d.rang,
      cx: "chap" in d ? d.chap + r0 : eni - d.ong - r0,
      cy: "tepa" in d ? d.tepa + r0 : boyi - d.past - r0,
      r,
      toxtash: Array.from({ length: qadam + 1 }, (_, i) => [
        i / qadam,
        i === qadam ? 0 : d.shaffof[rejim] * f((r * i) / qadam) * f(0),
      ]),
    };
  });
}
