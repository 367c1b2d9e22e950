/*
 * Draws a small count badge, or nothing when there is nothing to count. Its colours depend on the
 * surface beneath, so that it stands out on a card and on the accent colour alike.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

interface Props {
  soni: number;
  /** What the badge sits on. */
  ustida?: "karta" | "urgu";
  style?: StyleProp<ViewStyle>;
}

export function SanoqBelgi({ soni, ustida = "karta", style }: Props) {
  const { r } = useTema();
  // Written as a negated test so that NaN hides the badge too; `soni <= 0` would let it through.
  if (!(soni > 0)) return null;
  const urguda = ustida === "urgu";
  return (
    <View
      accessible
      accessibilityLabel={`${soni} ta ochiq`}
      style={[uslub.belgi, { backgroundColor: urguda ? r.urguUstidagiMatn : r.yomonYumshoq }, style]}
    >
      <Text
        maxFontSizeMultiplier={1.3}
        style={[uslub.son, { color: urguda ? r.urguUstidagiBelgiMatn : r.yomon }]}
      >
        {soni}
      </Text>
    </View>
  );
}

/**
 * The height is fixed at 20, which is why text scaling stops at 1.3: size 12 grows to 15.6 at
 * most. A longer number widens the badge.
 */
const uslub = StyleSheet.create({
  belgi: {
    minWidth: 20,
    height: 20,
    paddingHorizontal: oraliq.xs + 2,
    borderRadius: radius.toliq,
    alignItems: "center",
    justifyContent: "center",
  },
  son: { fontSize: 12, lineHeight: 16, fontWeight: "700", fontVariant: ["tabular-nums"] },
});
