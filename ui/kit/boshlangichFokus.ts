import { useRef } from "react";
import type { View } from "react-native";

/** For a pressable control: where a hardware keyboard or a remote control starts. */
export function useBoshlangichFokus(yoqilgan: boolean) {
  const ref = useRef<View>(null);
  return yoqilgan ? { ref, focusable: true, hasTVPreferredFocus: true } : { ref };
}
