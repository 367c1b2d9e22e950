/*
 * Shows a large spinner with a caption below it, in the theme's `markaz` layout, for content that
 * is still loading.
 */
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

export function Yuklanmoqda() {
  const { r, u } = useTema();
  return (
    <View style={u.markaz}>
      <ActivityIndicator size="large" color={r.urgu} />
      <Text style={[u.izoh, uslub.matn]}>Yuklanmoqda…</Text>
    </View>
  );
}

const uslub = StyleSheet.create({ matn: { marginTop: oraliq.md } });
