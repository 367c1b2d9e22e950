import type { PanResponderCallbacks } from "react-native";
import { gorizontalSurishmi } from "@/ui/charts/tanlov";

/** How far a knob has to be dragged for a swipe to count. */

/** The share of its way at which the knob may be let go. */
export const SURISH_CHEGARA = 0.85;
const GORIZONTAL_CHEGARA = 6;

export const surishMaksimum = (yolEni: number, tugmaEni: number, chet: number): number =>
  Math.max(0, yolEni - tugmaEni - 2 * chet);

export const surishQiymati = (dx: number, max: number): number => Math.min(Math.max(dx, 0), max);

export const surishBajarildimi = (dx: number, max: number): boolean =>
  max > 0 && surishQiymati(dx, max) >= max * SURISH_CHEGARA;

interface SurishJavobgari {
  ochiq: () => boolean;
  max: () => number;
  onSiljish: (siljish: number) => void;
  onBajarildi: () => void;
  onQaytar: () => void;
}

/** The finger is the knob's from the first touch on: a list around it doesn't scroll meanwhile. */
export function surishJavobgarSozlamasi(s: SurishJavobgari): PanResponderCallbacks {
  const surilyapti: PanResponderCallbacks["onMoveShouldSetPanResponder"] = (_, { dx, dy }) =>
    s.ochiq() && gorizontalSurishmi(dx, dy, GORIZONTAL_CHEGARA);
  return {
    onStartShouldSetPanResponder: () => s.ochiq(),
    onMoveShouldSetPanResponder: surilyapti,
    onMoveShouldSetPanResponderCapture: surilyapti,
    onPanResponderMove: (_, { dx }) => s.onSiljish(surishQiymati(dx, s.max())),
    onPanResponderRelease: (_, { dx }) => {
      if (s.ochiq() && surishBajarildimi(dx, s.max())) s.onBajarildi();
      else s.onQaytar();
    },
    onPanResponderTerminate: () => s.onQaytar(),
    onPanResponderTerminationRequest: () => false,
    onShouldBlockNativeResponder: () => true,
  };
}
