import { useLayoutEffect } from "react";
import {
  type DerivedValue,
  Easing,
  ReduceMotion,
  type SharedValue,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import { scheduleOnUI } from "react-native-worklets";
import { useKamHarakat } from "@/ui/theme/kamHarakat";
import {
  keyingiSegment,
  nuqta,
  sakrashSegmenti,
  type TuxumHolati,
  type TuxumSegmenti,
  tinchSegment,
} from "./tuxumHisob";

export interface TuxumHarakati {
  /** The move under way, and how far it has come (0 to 1). */
  segment: SharedValue<TuxumSegmenti>;
  p: SharedValue<number>;
  holat: DerivedValue<TuxumHolati>;
}

export interface Joylashuv {
  /** Width of the bar. */
  eni: number;
  soni: number;
  /** The selected tab. */
  index: number;
  /** Multiplies the time of every move. */
  vaqtK: number;
}

function boshla({ segment, p }: Pick<TuxumHarakati, "segment" | "p">, yangi: TuxumSegmenti, vaqtK: number) {
  "worklet";
  segment.set(yangi);
  if (yangi.ms === 0) {
    p.set(1);
    return;
  }
  p.set(0);
  // With reduced motion no move is planned in the first place
  const sozlama = { duration: yangi.ms * vaqtK, easing: Easing.linear, reduceMotion: ReduceMotion.Never };
  p.set(withTiming(1, sozlama));
}

/**
 * Takes the egg to the selected tab whenever that or the layout changes, from wherever it is on screen. Moves are
 * planned on the animation thread, which alone knows that place.
 */
export function useTuxumHarakati({ eni, soni, index, vaqtK }: Joylashuv) {
  const kam = useKamHarakat();
  const segment = useSharedValue(tinchSegment(0, index));
  const p = useSharedValue(1);
  const holat = useDerivedValue(() => nuqta(segment.get(), p.get()));

  useLayoutEffect(() => {
    scheduleOnUI(() => {
      "worklet";
      const yangi = keyingiSegment(segment.get(), p.get(), index, eni, soni);
      boshla({ segment, p }, kam ? tinchSegment(yangi.x1, index) : yangi, vaqtK);
    });
  }, [segment, p, eni, soni, index, vaqtK, kam]);

  /** A hop on the spot, unless the egg is on its way. */
  const sakra = () => {
    if (kam) return;
    scheduleOnUI(() => {
      "worklet";
      if (p.get() === 1) boshla({ segment, p }, sakrashSegmenti(segment.get()), vaqtK);
    });
  };
  const harakat: TuxumHarakati = { segment, p, holat };
  return { harakat, sakra };
}
