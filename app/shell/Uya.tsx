/*
 * Draws what lies on the bar beneath the egg: a nest for a tab, and the egg's shadow. Both work
 * out their look from holat inside animated styles and need no timing of their own. A nest stays
 * at its tab and opens by uyaK as the egg comes near, while the shadow travels with the egg's x
 * and answers to its height through soyaK.
 */
import { StyleSheet } from "react-native";
import Animated, { useAnimatedProps, useAnimatedStyle } from "react-native-reanimated";
import { Defs, Ellipse, Path, RadialGradient, Stop, Svg } from "react-native-svg";
import { tuxumPanelTema } from "@/ui/theme/palitralar";
import type { TemaRejimi } from "@/ui/theme/ranglar";
import { soyaK, tabMarkazi, uyaK, uyaLab, uyaOlcham } from "./tuxumHisob";
import { TUXUM } from "./tuxumOlchami";
import type { TuxumHarakati } from "./useTuxumHarakati";

/**
 * Path has to be wrapped before it can take animatedProps.
 */
const AnimatedPath = Animated.createAnimatedComponent(Path);
const { uyaRx, uyaRy } = TUXUM;

interface UyaProps extends Pick<TuxumHarakati, "holat"> {
  rejim: TemaRejimi;
  index: number;
  eni: number;
  soni: number;
}

/**
 * The hollow under a tab's egg. Only the lip, a line of constant width, is drawn again as the nest grows; the
 * shading is drawn once and scaled.
 */
export function Uya({ rejim, index, eni, soni, holat }: UyaProps) {
  const { uyaSoya, uyaLab: lab } = tuxumPanelTema[rejim];
  // uyaK is 1 under a resting egg, 0.5 with the egg half a tab aside and 0 once it is 24 up, so a
  // nest without its egg is invisible.
  const korinish = useAnimatedStyle(() => ({ opacity: uyaK(index, holat.get(), eni, soni) }));
  const olcham = useAnimatedStyle(() => ({
    transform: [{ scale: uyaOlcham(uyaK(index, holat.get(), eni, soni)).rx / uyaRx }],
  }));
  // At 0 the curve collapses into its centre point; at 1 it spans 46 units, for example from 16 to
  // 62 around a centre of 39.
  const labYoli = useAnimatedProps(() => ({
    d: uyaLab(uyaRx, uyaRy, uyaK(index, holat.get(), eni, soni)),
  }));
  return (
    <Animated.View style={[uslub.uya, { left: tabMarkazi(index, eni, soni) - uyaRx }, korinish]}>
      <Animated.View style={olcham}>
        <Svg width={2 * uyaRx} height={2 * uyaRy}>
          <Defs>
            <RadialGradient id="uya-soya" cx="50%" cy="50%" r="50%">
              <Stop offset="0" stopColor={uyaSoya.rang} stopOpacity={uyaSoya.ichki} />
              <Stop offset="0.72" stopColor={uyaSoya.rang} stopOpacity={uyaSoya.orta} />
              <Stop offset="1" stopColor={uyaSoya.rang} stopOpacity={0} />
            </RadialGradient>
          </Defs>
          <Ellipse cx={uyaRx} cy={uyaRy} rx={uyaRx} ry={uyaRy} fill="url(#uya-soya)" />
        </Svg>
      </Animated.View>
      <Svg width={2 * uyaRx} height={2 * uyaRy} style={uslub.lab}>
        <AnimatedPath
          animatedProps={labYoli}
          fill="none"
          stroke={lab.rang}
          strokeOpacity={lab.shaffof}
          strokeWidth={1.5}
          strokeLinecap="round"
        />
      </Svg>
    </Animated.View>
  );
}

const SOYA_RX = 0.3 * TUXUM.eni + 5;
const SOYA_RY = 4;

/** Shrinks and pales as the egg rises. */
export function TuxumSoyasi({ rejim, holat }: Pick<UyaProps, "rejim" | "holat">) {
  const { rang, shaffof } = tuxumPanelTema[rejim].soya;
  const korinish = useAnimatedStyle(() => {
    const { x, dy } = holat.get();
    // soyaK gives 1 on the ground and 0.5 at dy -30. There the half width is 0.3 × 39.53 × 0.5 + 5
    // = 10.9 against a SOYA_RX of 16.9, a scaleX of about 0.65, and scaleY is 2.5 / 4. The added 5
    // and 1 make the size shrink more slowly than k.
    const k = soyaK(dy);
    return {
      opacity: k,
      transform: [
        { translateX: x - SOYA_RX },
        { scaleX: (0.3 * TUXUM.eni * k + 5) / SOYA_RX },
        { scaleY: (3 * k + 1) / SOYA_RY },
      ],
    };
  });
  return (
    <Animated.View style={[uslub.soya, korinish]}>
      <Svg width={2 * SOYA_RX} height={2 * SOYA_RY}>
        <Ellipse cx={SOYA_RX} cy={SOYA_RY} rx={SOYA_RX} ry={SOYA_RY} fill={rang} fillOpacity={shaffof} />
      </Svg>
    </Animated.View>
  );
}

const uslub = StyleSheet.create({
  uya: { position: "absolute", top: TUXUM.markazY + TUXUM.uyaDy - uyaRy },
  lab: { position: "absolute", top: 0, left: 0 },
  soya: { position: "absolute", left: 0, top: TUXUM.markazY + TUXUM.soyaDy - SOYA_RY },
});
