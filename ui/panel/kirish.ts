import { useEffect, useLayoutEffect } from "react";
import { Animated } from "react-native";
import { NATIV_HARAKAT, useHarakatQiymati } from "@/ui/theme/harakat";

export const KIRISH_MS = 120;

/** A stored copy shows at once, an answer of the server fades in. */
export function kirishQarori(bor: boolean, keshdan: boolean): "darhol" | "sekin" | "kutadi" {
  if (!bor) return "kutadi";
  return keshdan ? "darhol" : "sekin";
}

/** The opacity of a panel that takes its skeleton's place. */
export function useSkeletKirish(bor: boolean, keshdan: boolean): Animated.Value {
  const shaffof = useHarakatQiymati(bor ? 1 : 0);
  const qaror = kirishQarori(bor, keshdan);
  useLayoutEffect(() => {
    if (qaror === "darhol") shaffof.setValue(1);
  }, [qaror, shaffof]);
  useEffect(() => {
    if (qaror !== "sekin") return;
    const yurish = Animated.timing(shaffof, {
      toValue: 1,
      duration: KIRISH_MS,
      useNativeDriver: NATIV_HARAKAT,
    });
    yurish.start();
    return () => yurish.stop();
  }, [qaror, shaffof]);
  return shaffof;
}
