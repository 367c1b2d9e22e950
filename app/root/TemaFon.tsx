import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { YangilanishBanner } from "@/app/update/YangilanishBanner";
import { useTema } from "@/ui/theme/tema";

/** The background of every root screen, with the update banner above its content. */
export function TemaFon({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const { r } = useTema();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[uslub.toliq, { backgroundColor: r.sahifa, paddingTop: top }]}>
      <YangilanishBanner />
      <View style={[uslub.toliq, style]}>{children}</View>
    </View>
  );
}

const uslub = StyleSheet.create({ toliq: { flex: 1 } });
