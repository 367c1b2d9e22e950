import { useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { Path, Svg } from "react-native-svg";
import { PNG_MANBALAR } from "@/ui/icons/rasmlar";
import { useAylanmaSoat, useCheksizHarakat } from "@/ui/theme/harakat";
import { useKamHarakat } from "@/ui/theme/kamHarakat";
import { type Chayqalish, chayqalishHarakati, SOKIN_YOYLAR, type YoyShaffofliklari } from "./harakatlar";
import { type Quti, TUXUM_AYLANISH, TUXUM_RASM, TUXUM_YOY_RANG, YOY_VIEWBOX, YOY_YOLLARI } from "./olchamlar";

/** A box of the figure, `k` times its base size. */
export const joyi = ({ x, y, w, h }: Quti, k = 1) =>
  ({ position: "absolute", left: x * k, top: y * k, width: w * k, height: h * k }) as const;

export interface YoylarProps extends Quti {
  /** In units of the drawing's own box. */
  qalinlik: number;
  shaffof: YoyShaffofliklari;
}

/** The signal arcs. Each has its own layer, so that it can fade without being drawn again. */
export function Yoylar({ qalinlik, shaffof, ...quti }: YoylarProps) {
  return (
    <View style={[joyi(quti), uslub.tegmas]}>
      {(["y3", "y2", "y1"] as const).map((yoy) => (
        <Animated.View key={yoy} style={[StyleSheet.absoluteFill, { opacity: shaffof[yoy] }]}>
          <Svg width="100%" height="100%" viewBox={YOY_VIEWBOX}>
            <Path
              d={YOY_YOLLARI[yoy]}
              stroke={TUXUM_YOY_RANG}
              strokeWidth={qalinlik}
              strokeLinecap="round"
              fill="none"
            />
          </Svg>
        </Animated.View>
      ))}
    </View>
  );
}

/** The rocking and the pulse of the arcs, while `yursin`; with reduced motion everything stands still. */
export function useChayqalish(davr: number, yursin = true): Chayqalish {
  const kam = useKamHarakat();
  const soat = useAylanmaSoat(davr, useCheksizHarakat() && yursin);
  const [harakat] = useState(() => chayqalishHarakati(soat, davr));
  return kam ? { burchak: "0deg", yoylar: SOKIN_YOYLAR } : harakat;
}

interface Props extends Chayqalish {
  tuxum: Quti;
  yoy: Quti & { qalinlik: number };
  k?: number;
}

/** The egg under its arcs. */
export function TuxumRasmi({ tuxum, yoy, k = 1, burchak, yoylar }: Props) {
  return (
    <>
      <Yoylar
        x={yoy.x * k}
        y={yoy.y * k}
        w={yoy.w * k}
        h={yoy.h * k}
        qalinlik={yoy.qalinlik}
        shaffof={yoylar}
      />
      <Animated.Image
        source={PNG_MANBALAR[TUXUM_RASM]}
        resizeMode="contain"
        style={[joyi(tuxum, k), uslub.tuxum, { transform: [{ rotate: burchak }] }]}
      />
    </>
  );
}

const uslub = StyleSheet.create({
  tegmas: { pointerEvents: "none" },
  tuxum: { transformOrigin: TUXUM_AYLANISH },
});
