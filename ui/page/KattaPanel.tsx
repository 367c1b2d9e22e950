import { useState } from "react";
import { Animated, Pressable, StyleSheet, View } from "react-native";
import { useNav } from "@/ui/nav/nav";
import { OrqagaTugma } from "@/ui/nav/OrqagaTugma";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";
import type { SahifaAylanishi } from "./aylanish";
import type { SahifaProps } from "./turlar";

type Props = Omit<SahifaProps, "children"> & { aylanish: SahifaAylanishi };

/** The slim bar above a large title. */
export function KattaPanel(sahifa: Props) {
  const { orqaTur = "orqa", orqaMatn, onOrtga, ongHavola, navOngi, ongMatn, aylanish } = sahifa;
  const { r, u } = useTema();
  const { chuqurlik, orqaga } = useNav();
  const orqaBor = (orqaMatn || orqaTur === "bekor") && (onOrtga || chuqurlik > 1);
  return (
    <View style={uslub.panel}>
      {orqaBor && <OrqagaTugma tur={orqaTur} matn={orqaMatn} onPress={onOrtga ?? orqaga} />}
      <View style={uslub.oraliq} />
      {sahifa.yigilganSarlavha && sahifa.oddiyScroll && (
        <YigilganSarlavha matn={sahifa.sarlavha} aylanish={aylanish} />
      )}
      {ongHavola && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={ongHavola.matn}
          hitSlop={oraliq.sm}
          onPress={ongHavola.onPress}
          style={({ pressed }) => [uslub.havola, pressed && u.bosilgan]}
        >
          <Text style={{ fontSize: 17, color: r.urguMatn }}>{ongHavola.matn}</Text>
        </Pressable>
      )}
      {navOngi && <View style={uslub.ongi}>{navOngi}</View>}
      {ongMatn && (
        <Text numberOfLines={1} style={[uslub.ongMatn, { color: r.matn2 }]}>
          {ongMatn}
        </Text>
      )}
    </View>
  );
}

/** Appears as the large title slides out of sight. */
function YigilganSarlavha({ matn, aylanish }: { matn?: string; aylanish: SahifaAylanishi }) {
  const { r } = useTema();
  const [opacity] = useState(() =>
    aylanish.y.interpolate({ inputRange: [34, 50], outputRange: [0, 1], extrapolate: "clamp" }),
  );
  return (
    <Animated.View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[uslub.yigilgan, { opacity }]}
    >
      <Text numberOfLines={1} style={{ fontSize: 17, fontWeight: "700", color: r.matn }}>
        {matn}
      </Text>
    </Animated.View>
  );
}

const uslub = StyleSheet.create({
  panel: {
    minHeight: ENG_KICHIK_BOSISH,
    paddingHorizontal: oraliq.lg,
    paddingTop: oraliq.xs,
    flexDirection: "row",
    alignItems: "center",
  },
  oraliq: { flex: 1 },
  ongi: { flexShrink: 1 },
  yigilgan: {
    pointerEvents: "none",
    position: "absolute",
    top: oraliq.xs,
    bottom: 0,
    left: 0,
    right: 0,
    alignItems: "center",
    justifyContent: "center",
    // Clear of the buttons at both ends
    paddingHorizontal: 108,
  },
  havola: { minHeight: ENG_KICHIK_BOSISH, justifyContent: "center" },
  ongMatn: { fontSize: 15, flexShrink: 1 },
});
