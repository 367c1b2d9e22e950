import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Circle, Svg } from "react-native-svg";
import { halqaYoyi } from "@/domain/trade/pulGrafigi";
import { useTema } from "@/ui/theme/tema";

export const HALQA = 96;
export const HALQA_R = 38;
export const HALQA_QALIN = 12;

const OQ = HALQA / 2;

/** A share as a ring that fills clockwise from the top. */
export function PulHalqa({
  ulush,
  rang,
  children,
}: {
  ulush: number | null;
  rang: string;
  children: ReactNode;
}) {
  const { r } = useTema();
  const { aylana, yoy } = halqaYoyi(ulush, HALQA_R);
  const chiziq = { cx: OQ, cy: OQ, r: HALQA_R, strokeWidth: HALQA_QALIN, fill: "none" };
  return (
    <View style={uslub.quti}>
      <Svg width={HALQA} height={HALQA} style={StyleSheet.absoluteFill}>
        <Circle {...chiziq} stroke={r.grafikTor} />
        {yoy > 0 && (
          <Circle
            {...chiziq}
            stroke={rang}
            strokeLinecap="round"
            strokeDasharray={`${yoy} ${aylana}`}
            transform={`rotate(-90 ${OQ} ${OQ})`}
          />
        )}
      </Svg>
      <View style={uslub.ichi}>{children}</View>
    </View>
  );
}

const uslub = StyleSheet.create({
  quti: { width: HALQA, height: HALQA, alignItems: "center", justifyContent: "center" },
  // Inside the ring, clear of its stroke
  ichi: { width: 2 * HALQA_R - HALQA_QALIN - 4, alignItems: "center" },
});
