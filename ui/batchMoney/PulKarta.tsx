import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

/** For a figure that must stay whole on its line: it may shrink to half its size. */
export const BIR_QATOR = { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.5 } as const;

/** The rounded card of the money cards and heroes. */
export function PulKarta({ children, style }: { children?: ReactNode; style?: StyleProp<ViewStyle> }) {
  const { u } = useTema();
  return <View style={[u.karta, uslub.karta, style]}>{children}</View>;
}

/** A card's title; the note stands behind it on the same line. */
export function PulKartaSarlavhasi({ nom, izoh }: { nom: string; izoh?: string }) {
  const { r } = useTema();
  return (
    <Text {...BIR_QATOR} accessibilityRole="header" style={[uslub.sarlavha, { color: r.matn }]}>
      {nom}
      {izoh ? <Text style={[uslub.izoh, { color: r.matn2 }]}>{`  ${izoh}`}</Text> : null}
    </Text>
  );
}

/** The dot of a legend; a hollow one stands for what is only expected. */
export function PulNuqtasi({ rang, ochiq = false }: { rang: string; ochiq?: boolean }) {
  return (
    <View
      style={[uslub.nuqta, ochiq ? { borderWidth: 1.5, borderColor: rang } : { backgroundColor: rang }]}
    />
  );
}

const uslub = StyleSheet.create({
  karta: { borderRadius: 20, paddingVertical: 16, paddingHorizontal: 18 },
  sarlavha: { fontSize: 17, fontWeight: "700" },
  izoh: { fontSize: 14, fontWeight: "400" },
  nuqta: { width: 9, height: 9, borderRadius: 4.5 },
});
