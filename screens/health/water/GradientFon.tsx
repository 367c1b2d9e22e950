import { type ReactNode, useId } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Defs, Ellipse, LinearGradient, Rect, Stop, Svg } from "react-native-svg";

interface Props {
  /** From top to bottom: "#RRGGBB", or with two more digits for the opacity. */
  ranglar: readonly string[];
  /** An ellipse that fills the box, in place of the box. */
  ellips?: boolean;
  /** Multiplies each channel of the plain colours. */
  yorqinlik?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A view on a vertical gradient. */
export function GradientFon({ ranglar, ellips = false, yorqinlik = 1, style, children }: Props) {
  const id = useId();
  const fill = `url(#${id})`;
  return (
    <View style={style}>
      <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
            {ranglar.map((rang, i) => {
              const joy = i / Math.max(1, ranglar.length - 1);
              return <Stop key={joy} offset={joy} {...toxtash(rang, yorqinlik)} />;
            })}
          </LinearGradient>
        </Defs>
        {ellips ? (
          <Ellipse cx="50%" cy="50%" rx="50%" ry="50%" fill={fill} />
        ) : (
          <Rect width="100%" height="100%" fill={fill} />
        )}
      </Svg>
      {children}
    </View>
  );
}

function toxtash(rang: string, yorqinlik: number): { stopColor: string; stopOpacity: number } {
  if (/^#[\da-f]{8}$/i.test(rang))
    return { stopColor: rang.slice(0, 7), stopOpacity: Number.parseInt(rang.slice(7), 16) / 255 };
  const yorqin = yorqinlik !== 1 && /^#[\da-f]{6}$/i.test(rang);
  return { stopColor: yorqin ? yorit(rang, yorqinlik) : rang, stopOpacity: 1 };
}

const yorit = (rang: string, yorqinlik: number) =>
  rang.replace(/[\da-f]{2}/gi, (kanal) =>
    Math.min(255, Math.round(Number.parseInt(kanal, 16) * yorqinlik))
      .toString(16)
      .padStart(2, "0"),
  );
