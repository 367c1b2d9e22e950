import type { ComponentType, ReactNode } from "react";
import { PixelRatio, type TextProps, type TextStyle } from "react-native";
import { engKichikOlcham } from "./engKichikOlcham";

/** Null: the phone shrinks a text to its line by itself. */
export const Sigdirgich = null as ComponentType<{
  matn: ReactNode;
  engKichik: number;
  kopSatrli?: boolean;
}> | null;

// Android's text knows a smallest size, but the toolkit passes on only the properties of its own list
interface Royxat {
  get(nom: unknown): { validAttributes: Record<string, true> };
}
const { unstable_NativeText }: { unstable_NativeText: unknown } = require("react-native");
// biome-ignore lint/suspicious/noReactNativeDeepImports: the list is found nowhere else
const { get }: Royxat = require("react-native/Libraries/Renderer/shims/ReactNativeViewConfigRegistry");
get(unstable_NativeText).validAttributes.minimumFontSize = true;

const ODATIY_OLCHAM = 14;

/**
 * Android takes no notice of `minimumFontScale`: without a size in pixels a long name would shrink to a dotted line.
 * Large letters shrink as far as usual ones, or hardly any shrinking would be left to them and amounts would be cut.
 */
export function engKichikShrift(
  { adjustsFontSizeToFit, minimumFontScale, children }: TextProps,
  { fontSize = ODATIY_OLCHAM }: TextStyle = {},
): TextProps | null {
  if (!adjustsFontSizeToFit || !minimumFontScale) return null;
  // Android enlarges what is smaller than the limit, so letters set smaller than usual take it down with them
  const olcham =
    engKichikOlcham(children, fontSize, minimumFontScale) * Math.min(1, PixelRatio.getFontScale());
  return { minimumFontSize: Math.ceil(olcham * PixelRatio.get()) } as TextProps;
}
