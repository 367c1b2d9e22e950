import { useSyncExternalStore } from "react";
import { Dimensions, type TextStyle } from "react-native";
import { sinov } from "@/platform/sinov";
import type { HarfChegarasi, KattaHarf } from "./kattaHarf";

const ODATIY_OLCHAM = 14;

const matnlar = new Set<() => void>();
// Only a test sets a size of letters here. Its own listener, which comes first, puts it into the window's sizes
if (sinov)
  Dimensions.addEventListener("change", () => {
    for (const chiz of matnlar) chiz();
  });

function obuna(chiz: () => void) {
  matnlar.add(chiz);
  return () => {
    matnlar.delete(chiz);
  };
}
const shriftKoeffi = () => Dimensions.get("window").fontScale;

/** Draws letters as large as a phone would; null at the usual size. A nested text may take its size from outside. */
export function useKattaHarf(
  uslub: TextStyle | undefined,
  { allowFontScaling = true, maxFontSizeMultiplier }: HarfChegarasi,
  ichki = false,
): KattaHarf | null {
  const tizimniki = useSyncExternalStore(obuna, shriftKoeffi);
  const koeff = Math.min(tizimniki, maxFontSizeMultiplier || Number.POSITIVE_INFINITY);
  if (koeff === 1 || !allowFontScaling) return null;
  const { fontSize = ichki ? undefined : ODATIY_OLCHAM, lineHeight, letterSpacing } = uslub ?? {};
  return {
    koeff,
    uslub: {
      ...(fontSize && { fontSize: fontSize * koeff }),
      ...(lineHeight && { lineHeight: lineHeight * koeff }),
      ...(letterSpacing && { letterSpacing: letterSpacing * koeff }),
    },
  };
}
