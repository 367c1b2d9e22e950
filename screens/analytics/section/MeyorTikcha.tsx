import { useContext, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { Line, Path, Svg } from "react-native-svg";
import { maketOlcham } from "@/ui/theme/olchamlar";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { TikchaHolati } from "./tikchaHolati";

const { tikcha: QALIN, tikchaChiqish } = maketOlcham.kunlar;
const BOSISH_ENI = 24;
const HIT_SLOP = { top: 10, bottom: 10, left: 4, right: 4 };
/** The bubble may reach so far past the ends of the bar. */
const CHET = 4;
const UCHBURCHAK = 5;

interface Props {
  /** Unique on its page. */
  kalit: string;
  chap: number;
  /** Of the bar. */
  eni: number;
  balandlik: number;
  izoh: string;
  /** How far it stands out above and below the bar, and by how much the line is shorter at each end. */
  chiqish?: number;
  ichki?: number;
  rang?: string;
}

/** Where the norm lies on a bar; a press says how much it is. */
export function MeyorTikcha(h: Props) {
  const { kalit, chap, balandlik, izoh, chiqish = tikchaChiqish, ichki = 0, rang } = h;
  const { r } = useTema();
  const sahifa = useContext(TikchaHolati);
  const [ozi, setOzi] = useState(false);
  const ochiq = sahifa ? sahifa.ochiq === kalit : ozi;
  const boyi = balandlik + 2 * chiqish;
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={izoh}
        accessibilityState={{ expanded: ochiq }}
        hitSlop={HIT_SLOP}
        onPress={() => (sahifa ? sahifa.och(ochiq ? null : kalit) : setOzi(!ozi))}
        style={[uslub.joy, { left: chap - BOSISH_ENI / 2, top: -chiqish, height: boyi }]}
      >
        <Svg width={QALIN} height={boyi}>
          <Line
            x1={QALIN / 2}
            x2={QALIN / 2}
            y1={ichki}
            y2={boyi - ichki}
            stroke={rang ?? r.yaxshi}
            strokeWidth={QALIN}
            strokeDasharray={ochiq ? undefined : "4 3"}
          />
        </Svg>
      </Pressable>
      {ochiq && <Pufak {...h} past={balandlik + chiqish} />}
    </>
  );
}

function Pufak({ chap, eni, izoh, past }: Props & { past: number }) {
  const { r } = useTema();
  const [oz, setOz] = useState(0);
  const x = Math.min(Math.max(-CHET, chap - oz / 2), Math.max(-CHET, eni - oz + CHET));
  return (
    <>
      <View
        onLayout={(e) => setOz(e.nativeEvent.layout.width)}
        style={[
          uslub.pufak,
          {
            left: x,
            bottom: past + UCHBURCHAK,
            // At its first place it would be seen to jump
            opacity: oz > 0 ? 1 : 0,
            backgroundColor: r.yaxshiYumshoq,
            borderColor: r.yaxshi,
          },
        ]}
      >
        <Text numberOfLines={1} style={[maketMatn("ustunQiymat"), { color: r.yaxshi }]}>
          {izoh}
        </Text>
      </View>
      <View style={[uslub.uchi, { left: chap - UCHBURCHAK, bottom: past }]}>
        <Svg width={2 * UCHBURCHAK} height={UCHBURCHAK}>
          <Path d={`M0,0 H${2 * UCHBURCHAK} L${UCHBURCHAK},${UCHBURCHAK} Z`} fill={r.yaxshi} />
        </Svg>
      </View>
    </>
  );
}

const uslub = StyleSheet.create({
  joy: { position: "absolute", zIndex: 1, width: BOSISH_ENI, alignItems: "center" },
  pufak: {
    position: "absolute",
    zIndex: 2,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: 8,
    pointerEvents: "none",
  },
  uchi: { position: "absolute", zIndex: 2, pointerEvents: "none" },
});
