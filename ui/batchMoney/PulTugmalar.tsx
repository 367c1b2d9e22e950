/*
 * Draws a row of up to two buttons, one for the day-by-day view and one for the Excel export, each
 * present only when its handler is given.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { Glif } from "@/ui/kit/Glif";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH } from "@/ui/theme/tokenlar";

interface Props {
  onKunmaKun?: () => void;
  onExcel?: () => void;
}

export function PulTugmalar({ onKunmaKun, onExcel }: Props) {
  // An empty row would still count as a child and take up a gap in a parent that spaces its
  // children.
  if (!onKunmaKun && !onExcel) return null;
  return (
    <View style={uslub.qator}>
      {onKunmaKun && <Tugma matn="Kunma-kun" onPress={onKunmaKun} />}
      {onExcel && <Tugma matn="Excel" yuklash onPress={onExcel} />}
    </View>
  );
}

/**
 * Two buttons share the row equally, and a lone one fills it. The download icon marks an action
 * that yields a file.
 */
function Tugma({ matn, yuklash, onPress }: { matn: string; yuklash?: boolean; onPress: () => void }) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={matn}
      onPress={onPress}
      style={({ pressed }) => [u.karta, uslub.tugma, pressed && uslub.bosilgan]}
    >
      <Text {...BITTA_QATOR} style={u.matnQalin}>
        {matn}
      </Text>
      {yuklash && <Glif nom="download" olcham={20} rang={r.matn} />}
    </Pressable>
  );
}

/**
 * The minimum height keeps the touch target large enough even though the text is short.
 */
const uslub = StyleSheet.create({
  qator: { flexDirection: "row", gap: 10 },
  tugma: {
    flex: 1,
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
    paddingVertical: 8,
  },
  bosilgan: { opacity: 0.6 },
});
