/*
 * Paints an SVG rectangle behind or over its siblings with evenly spaced colour stops. It expects
 * at least two colours, since each offset is the index divided by the count less one.
 */
import { useId } from "react";
import { StyleSheet } from "react-native";
import { Defs, LinearGradient, Rect, Stop, Svg } from "react-native-svg";

/** Fills its parent from the top-left to the bottom-right corner. */
export function DiagonalGradient({ ranglar }: { ranglar: readonly string[] }) {
  // Each instance needs its own id, because the rectangle finds its gradient by that name.
  const id = useId();
  return (
    <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
          {ranglar.map((rang, i) => {
            // Three colours land at 0, 0.5 and 1; the offsets differ, so they can serve as keys.
            const joy = i / (ranglar.length - 1);
            return <Stop key={joy} offset={joy} stopColor={rang} />;
          })}
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}
