import { useEffect, useState } from "react";
import { Animated, PanResponder, StyleSheet, View } from "react-native";
import { qurilma } from "@/platform/qurilma";
import { Glif } from "@/ui/kit/Glif";
import { NATIV_HARAKAT } from "@/ui/theme/harakat";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { surishJavobgarSozlamasi, surishMaksimum } from "./surish";

const TUGMA = 56;
const CHET = 6;
const BALANDLIK = TUGMA + 2 * CHET;
const TITRASH_MS = 10;
/** The label is gone once the knob has come so far. */
const XIRALASHUV = 140;

interface Props {
  /** Also the control's name. */
  matn: string;
  ochiq: boolean;
  onTasdiq: () => unknown;
}

/** What the gesture needs to know now; it outlives every drawing of the control. */
function surishYarat() {
  const siljish = new Animated.Value(0);
  let joriy: Pick<Props, "ochiq" | "onTasdiq"> = { ochiq: false, onTasdiq: () => {} };
  let max = 0;
  let ishda = false;
  const qaytar = () =>
    Animated.spring(siljish, { toValue: 0, overshootClamping: true, useNativeDriver: NATIV_HARAKAT }).start();
  const bajar = async () => {
    ishda = true;
    qurilma.titra([0, TITRASH_MS]);
    siljish.setValue(max);
    try {
      await joriy.onTasdiq();
    } catch {
      // whoever acts says what went wrong
    } finally {
      ishda = false;
      qaytar();
    }
  };
  const { panHandlers } = PanResponder.create(
    surishJavobgarSozlamasi({
      ochiq: () => joriy.ochiq && !ishda,
      max: () => max,
      onSiljish: (x) => siljish.setValue(x),
      onBajarildi: () => void bajar(),
      onQaytar: qaytar,
    }),
  );
  return {
    siljish,
    panHandlers,
    yangila(yangi: typeof joriy) {
      joriy = yangi;
    },
    olchandi(eni: number) {
      max = surishMaksimum(eni, TUGMA, CHET);
    },
  };
}

/** Confirms what can't be taken back by accident: a knob to be dragged from one end to the other. */
export function SurishTasdiq({ matn, ochiq, onTasdiq }: Props) {
  const { r } = useTema();
  const [surish] = useState(surishYarat);
  useEffect(() => surish.yangila({ ochiq, onTasdiq }));
  const { siljish } = surish;
  const rang = ochiq ? r.yomon : r.matn3;
  const xiralik = siljish.interpolate({
    inputRange: [0, XIRALASHUV],
    outputRange: [1, 0],
    extrapolate: "clamp",
  });
  return (
    <View
      {...surish.panHandlers}
      accessible
      accessibilityRole="button"
      aria-label={matn}
      aria-disabled={!ochiq}
      accessibilityActions={[{ name: "activate", label: matn }]}
      onAccessibilityAction={({ nativeEvent }) => {
        if (nativeEvent.actionName === "activate" && ochiq) void onTasdiq();
      }}
      onLayout={(e) => surish.olchandi(e.nativeEvent.layout.width)}
      style={[uslub.yol, { backgroundColor: ochiq ? r.yomonYumshoq : r.oraliqFon }]}
    >
      <Animated.View style={[uslub.yozuv, { opacity: xiralik }]}>
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.75}
          style={[uslub.matn, { color: rang }]}
        >
          {matn}
        </Text>
        <Glif nom="chevron-right" olcham={22} rang={rang} />
      </Animated.View>
      <Animated.View
        style={[
          uslub.tugma,
          { backgroundColor: ochiq ? r.yomon : r.ustun, transform: [{ translateX: siljish }] },
        ]}
      >
        <Glif nom="close" olcham={26} rang={r.karta} />
      </Animated.View>
    </View>
  );
}

const uslub = StyleSheet.create({
  yol: { height: BALANDLIK, borderRadius: BALANDLIK / 2, userSelect: "none" },
  yozuv: {
    position: "absolute",
    top: 0,
    bottom: 0,
    left: TUGMA + 8,
    right: CHET,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "none",
  },
  matn: { flexShrink: 1, fontSize: 17, fontWeight: "700" },
  tugma: {
    position: "absolute",
    top: CHET,
    left: CHET,
    width: TUGMA,
    height: TUGMA,
    borderRadius: TUGMA / 2,
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "none",
  },
});
