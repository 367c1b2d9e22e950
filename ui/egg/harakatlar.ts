import type { Animated } from "react-native";
import {
  chayqalGrad,
  namunaNuqtalari,
  OCHILISH_NUQTALARI,
  type OchilishKadri,
  ochilishKadri,
  QAYTA_YON_JAMI_MS,
  qaytaYonShaffofligi,
  YOY_SOKIN,
  yoyShaffofligi,
} from "./kadrlar";
import type { YoyKaliti } from "./olchamlar";

const QADAM_MS = 25;

export type Qiymat<T extends number | string> = T | Animated.AnimatedInterpolation<T>;
export type YoyShaffofliklari = Record<YoyKaliti, Qiymat<number>>;

/** A motion as a list of points on a clock, so that no script runs from frame to frame. */
const namuna = <T extends number | string>(
  soat: Animated.Value,
  nuqtalar: number[],
  kadr: (t: number) => T,
): Animated.AnimatedInterpolation<T> =>
  soat.interpolate({
    inputRange: nuqtalar,
    outputRange: nuqtalar.map(kadr) as number[] | string[],
    extrapolate: "clamp",
  });

const grad = (son: number) => `${son.toFixed(3)}deg`;

const yoylar = (
  soat: Animated.Value,
  nuqtalar: number[],
  kadr: (t: number, yoy: YoyKaliti) => number,
): YoyShaffofliklari => ({
  y1: namuna(soat, nuqtalar, (t) => kadr(t, "y1")),
  y2: namuna(soat, nuqtalar, (t) => kadr(t, "y2")),
  y3: namuna(soat, nuqtalar, (t) => kadr(t, "y3")),
});

export const SOKIN_YOYLAR: YoyShaffofliklari = { y1: YOY_SOKIN, y2: YOY_SOKIN, y3: YOY_SOKIN };

export interface Chayqalish {
  burchak: Qiymat<string>;
  yoylar: YoyShaffofliklari;
}

export function chayqalishHarakati(soat: Animated.Value, davr: number): Chayqalish {
  const nuqtalar = namunaNuqtalari(davr, QADAM_MS);
  return {
    burchak: namuna(soat, nuqtalar, (t) => grad(chayqalGrad(t, davr))),
    yoylar: yoylar(soat, nuqtalar, (t, yoy) => yoyShaffofligi(t, yoy, davr)),
  };
}

export const qaytaYonHarakati = (soat: Animated.Value): YoyShaffofliklari =>
  yoylar(soat, namunaNuqtalari(QAYTA_YON_JAMI_MS, QADAM_MS), qaytaYonShaffofligi);

/** The hatch; `k` is the size of the figure over its base size. */
export function ochilishHarakati(soat: Animated.Value, k: number) {
  const son = (ol: (kadr: OchilishKadri) => number) =>
    namuna(soat, OCHILISH_NUQTALARI, (t) => ol(ochilishKadri(t)));
  const burchak = (ol: (kadr: OchilishKadri) => number) =>
    namuna(soat, OCHILISH_NUQTALARI, (t) => grad(ol(ochilishKadri(t))));
  const parcha = (nom: "parchaA" | "parchaB") => ({
    opacity: son((kadr) => kadr[nom].shaffof),
    transform: [
      { translateX: son((kadr) => kadr[nom].x * k) },
      { translateY: son((kadr) => kadr[nom].y * k) },
      { rotate: burchak((kadr) => kadr[nom].grad) },
    ],
  });
  return {
    yorilish: {
      opacity: son((kadr) => kadr.yorilish),
      transform: [{ rotate: burchak((kadr) => kadr.silkGrad) }],
    },
    ochilish: { opacity: son((kadr) => kadr.ochilish) },
    jonzot: {
      opacity: son((kadr) => kadr.jonzot.shaffof),
      transform: [
        { translateY: son((kadr) => kadr.jonzot.pastga * k) },
        { scale: son((kadr) => kadr.jonzot.masshtab) },
      ],
    },
    parchaA: parcha("parchaA"),
    parchaB: parcha("parchaB"),
  };
}
