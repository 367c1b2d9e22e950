import type { PngId } from "@/ui/icons/ikonkalar";
import { brendRang, tuxumParcha } from "@/ui/theme/tokenlar";

// Sizes, pictures and colours of the egg figures. Lengths of the hero figure are for a frame of HERO_ASOS; drawn at
// another size, all of them grow with it.

export interface Quti {
  x: number;
  y: number;
  w: number;
  h: number;
}

export const HERO_ASOS = 86;
export const HERO_TUXUM: Quti = { x: 19, y: 28, w: 48, h: 60 };
export const HERO_YOY = { x: 21, y: 0, w: 44, h: 25, qalinlik: 5 };
export const HERO_OCHILISH: Quti = { x: 0, y: 2, w: 86, h: 86 };
export const HERO_PARCHA: Quti = { x: 36, y: 28, w: 14, h: 10 };

/** Hangs over the right and the top edge of its parent. */
export const MINI = { ong: -36, tepa: -8, w: 28, h: 42 };
export const MINI_TUXUM: Quti = { x: 5, y: 15, w: 19, h: 25 };
export const MINI_YOY = { x: 3, y: 0, w: 23, h: 13, qalinlik: 6.5 };

export const TORTISH_TUXUM = { w: 34, h: 44 };
export const TORTISH_YOY = { w: 30, h: 17, qalinlik: 5.5 };

/** Every egg rocks on a point near its base. */
export const TUXUM_AYLANISH = "50% 92%";

export type YoyKaliti = "y1" | "y2" | "y3";

export const TUXUM_YOY_RANG = brendRang;
export const YOY_VIEWBOX = "0 0 64 36";
/** From the egg outwards. */
export const YOY_YOLLARI: Record<YoyKaliti, string> = {
  y1: "M25 34A10 10 0 0 1 39 34",
  y2: "M15 27.5A24 24 0 0 1 49 27.5",
  y3: "M5 21A38 38 0 0 1 59 21",
};

export const PARCHA_VIEWBOX = "0 0 14 10";
export const PARCHA_A = "1,9 4,2 7,6 10,1 13,9";
export const PARCHA_B = "1,9 3,3 7,6 9,1 13,9";
export const PARCHA_TOLDIRISH = tuxumParcha.toldirish;
export const PARCHA_CHIZIQ = tuxumParcha.chiziq;

export const TUXUM_RASM = "egg.single" satisfies PngId;
export const YORILISH_RASM = "egg.cracking" satisfies PngId;
export const OCHILISH_RASM = "chick.hatching" satisfies PngId;

export const ALOQA_QIDIRILMOQDA = "Aloqa qidirilmoqda";
