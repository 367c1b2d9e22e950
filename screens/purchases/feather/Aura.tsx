/*
 * Fills its parent with a clipped layer of round colour gradients and lays the children over them.
 * The layer measures itself first, and the glows are then computed for that size and the current
 * theme.
 */
import { type ReactNode, useId, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Circle, Defs, RadialGradient, Stop, Svg } from "react-native-svg";
import { useTema } from "@/ui/theme/tema";
import { auraDoglari } from "./patRanglari";

/** Soft glows behind a sheet. What scrolls stands outside of it, so that a scroll never draws them again. */
export function Aura({ children }: { children?: ReactNode }) {
  // Null until the first layout, so no glow is drawn for an unknown size.
  const [olcham, setOlcham] = useState<{ eni: number; boyi: number } | null>(null);
  return (
    <View
      style={[StyleSheet.absoluteFill, uslub.qatlam]}
      onLayout={({ nativeEvent: { layout } }) => {
        const [eni, boyi] = [Math.round(layout.width), Math.round(layout.height)];
        // Handing back the old object lets React skip the render. Widths of 359.6 and 360.2 both
        // round to 360 and count as the same.
        setOlcham((o) => (o?.eni === eni && o.boyi === boyi ? o : { eni, boyi }));
      }}
    >
      {olcham && <Nurlar {...olcham} />}
      {children}
    </View>
  );
}

function Nurlar({ eni, boyi }: { eni: number; boyi: number }) {
  const { r, rejim } = useTema();
  // useId may contain characters that break a url(#…) reference, so only letters and digits stay.
  // The colour name completes the id, so a colour may occur only once among the glows.
  const id = `aura${useId().replace(/[^a-zA-Z0-9]/g, "")}`;
  const doglar = auraDoglari(eni, boyi, rejim);
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={StyleSheet.absoluteFill}>
      <Svg width={eni} height={boyi}>
        <Defs>
          {doglar.map(({ rang, cx, cy, r: radius, toxtash }) => (
            <RadialGradient
              key={rang}
              id={id + rang}
              gradientUnits="userSpaceOnUse"
              cx={cx}
              cy={cy}
              fx={cx}
              fy={cy}
              r={radius}
            >
              {toxtash.map(([joy, shaffof]) => (
                <Stop key={joy} offset={joy} stopColor={r[rang]} stopOpacity={shaffof} />
              ))}
            </RadialGradient>
          ))}
        </Defs>
        {doglar.map(({ rang, cx, cy, r: radius }) => (
          <Circle key={rang} cx={cx} cy={cy} r={radius} fill={`url(#${id}${rang})`} />
        ))}
      </Svg>
    </View>
  );
}

/**
 * box-none lets touches through the layer itself while the children still receive theirs.
 */
const uslub = StyleSheet.create({ qatlam: { overflow: "hidden", pointerEvents: "box-none" } });
