import { AccessibilityInfo, BackHandler, Vibration } from "react-native";
import type { Qurilma } from "./turlar";

export const qurilma: Qurilma = {
  titra: (naqsh) => Vibration.vibrate(naqsh),
  orqaga(ish) {
    const obuna = BackHandler.addEventListener("hardwareBackPress", ish);
    return () => obuna.remove();
  },
  harakatKam: () => AccessibilityInfo.isReduceMotionEnabled(),
  harakatKamTingla(ish) {
    const obuna = AccessibilityInfo.addEventListener("reduceMotionChanged", ish);
    return () => obuna.remove();
  },
  elonQil: (matn) => AccessibilityInfo.announceForAccessibility(matn),
};
