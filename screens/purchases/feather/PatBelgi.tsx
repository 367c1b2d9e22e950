/*
 * Draws a small feather icon over a faint square of the same colour, with the barbs of each side
 * joined into one path.
 */
import { StyleSheet, View } from "react-native";
import { Path, Svg } from "react-native-svg";
import { patBelgisi } from "./patChizmasi";

/**
 * Without fill "none" the open strokes would be filled black, the default of SVG.
 */
const chiziq = { fill: "none", strokeLinecap: "round" } as const;

/** A small feather in the colour of a category. */
export function PatBelgi({ rang }: { rang: string }) {
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={uslub.quti}>
      <View style={[StyleSheet.absoluteFill, uslub.fon, { backgroundColor: rang }]} />
      <Svg width={22} height={22} viewBox="0 0 22 22">
        <Path {...chiziq} d={patBelgisi.ozak} stroke={rang} strokeWidth={1.6} />
        <Path {...chiziq} d={patBelgisi.ong.join("")} stroke={rang} strokeWidth={1.3} />
        <Path {...chiziq} d={patBelgisi.chap.join("")} stroke={rang} strokeWidth={1.3} strokeOpacity={0.7} />
      </Svg>
    </View>
  );
}

/**
 * The tint is a layer of its own because opacity on quti would fade the feather as well. The 22
 * wide drawing leaves 8 on each side of the 38 wide box.
 */
const uslub = StyleSheet.create({
  quti: {
    width: 38,
    height: 38,
    flexShrink: 0,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 12,
    overflow: "hidden",
  },
  fon: { opacity: 0.133 },
});
