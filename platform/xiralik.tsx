import { BlurTargetView, BlurView } from "expo-blur";
import type { RefObject } from "react";
import type { StyleProp, View, ViewStyle } from "react-native";

/** Holds what a backdrop blurs; the backdrop itself must stand outside. */
export const XiralikNishoni = BlurTargetView;

interface Props {
  /** A `XiralikNishoni`. */
  nishon: RefObject<View | null>;
  /** 1 to 100. */
  kuch: number;
  tus: "light" | "dark";
  style?: StyleProp<ViewStyle>;
}

/** A backdrop that blurs what lies behind it; before Android 12 it only tints. */
export function XiraFon({ nishon, kuch, tus, style }: Props) {
  return (
    <BlurView
      blurTarget={nishon}
      blurMethod="dimezisBlurViewSdk31Plus"
      intensity={kuch}
      tint={tus}
      style={style}
    />
  );
}
