import { useEffect, useState } from "react";
import { Animated, Easing, Platform } from "react-native";
import { ilovaHolati } from "@/platform/ilovaHolati";
import { useKamHarakat } from "./kamHarakat";

/** For `useNativeDriver`: a browser has no native side to run animations on. */
export const NATIV_HARAKAT = Platform.OS !== "web";

/** A value that changes from frame to frame; made once for the life of the component. */
export function useHarakatQiymati(boshi: number): Animated.Value {
  const [qiymat] = useState(() => new Animated.Value(boshi));
  return qiymat;
}

/** Whether motion without an end may run: not with reduced motion, nor while nobody sees the app. */
export function useCheksizHarakat(): boolean {
  const kam = useKamHarakat();
  const [korinadi, setKorinadi] = useState(() => ilovaHolati.hozir() !== "background");
  useEffect(() => ilovaHolati.tingla((holat) => setKorinadi(holat !== "background")), []);
  return !kam && korinadi;
}

/** A clock that runs from 0 to `davr` milliseconds over and over while `yursin`, and else stands at 0. */
export function useAylanmaSoat(davr: number, yursin: boolean): Animated.Value {
  const soat = useHarakatQiymati(0);
  useEffect(() => {
    if (!yursin) return;
    const yurish = Animated.loop(
      Animated.timing(soat, {
        toValue: davr,
        duration: davr,
        easing: Easing.linear,
        useNativeDriver: NATIV_HARAKAT,
        isInteraction: false,
      }),
    );
    yurish.start();
    return () => {
      yurish.stop();
      soat.setValue(0);
    };
  }, [soat, davr, yursin]);
  return soat;
}
