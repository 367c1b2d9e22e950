import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Circle, Svg } from "react-native-svg";
import { halqaYoyi } from "@/domain/trade/pulGrafigi";
import { useTema } from "@/ui/theme/tema";

export const HALQA = 96;
export const HALQA_R = 38;
export const HALQA_QALIN = 12;

const KATTA = { olcham: HALQA, radius: HALQA_R, qalin: HALQA_QALIN };

interface Props {
  ulush: number | null;
  rang: string;
  /** Of the part that the share leaves. */
  tor?: string;
  /** Side of the drawing, radius and width of the ring. */
  shakl?: typeof KATTA;
  children: ReactNode;
}

/** A share as a ring that fills clockwise from the top. */
export function PulHalqa({ ulush, rang, tor, shakl = KATTA, children }: Props) {
  const { r } = useTema();
  const { olcham, radius, qalin } = shakl;
  const oq = olcham / 2;
  const { aylana, yoy } = halqaYoyi(ulush, radius);
  const chiziq = { cx: oq, cy: oq, r: radius, strokeWidth: qalin, fill: "none" };
  return (
    <View style={[uslub.quti, { width: olcham, height: olcham }]}>
      <Svg width={olcham} height={olcham} style={StyleSheet.absoluteFill}>
        <Circle {...chiziq} stroke={tor ?? r.grafikTor} />
        {yoy > 0 && (
          <Circle
            {...chiziq}
            stroke={rang}
            strokeLinecap="round"
            strokeDasharray={`${yoy} ${aylana}`}
            transform={`rotate(-90 ${oq} ${oq})`}
          />
        )}
      </Svg>
      {/* Inside the ring, clear of its stroke */}
      <View style={[uslub.ichi, { width: 2 * radius - qalin - 4 }]}>{children}</View>
    </View>
  );
}

const uslub = StyleSheet.create({
  quti: { alignItems: "center", justifyContent: "center" },
  ichi: { alignItems: "center" },
});
