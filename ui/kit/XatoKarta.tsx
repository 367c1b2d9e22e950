import { Pressable, StyleSheet, View } from "react-native";
import { tarmoqXatosiXabarmi } from "@/data/net/xato";
import { OflaynTuxumKarta } from "@/ui/egg/OflaynTuxumKarta";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { Glif } from "./Glif";
import { Karta } from "./Karta";
import type { XatoKartaProps } from "./turlar";

/** A failed load. Without a connection it is the egg, whose press tries again. */
export function XatoKarta({ xabar, onQayta }: XatoKartaProps) {
  const { r, u } = useTema();
  if (tarmoqXatosiXabarmi(xabar)) {
    return <OflaynTuxumKarta onQayta={onQayta} kartaStil={[u.karta, uslub.shaffof]} />;
  }
  return (
    <Karta style={{ borderColor: r.yomon }}>
      <View style={uslub.qator} accessibilityLiveRegion="polite">
        <Glif nom="alert-circle" olcham={22} rang={r.yomon} />
        <Text style={[u.matn, uslub.matn]}>{xabar}</Text>
      </View>
      {onQayta && (
        <Pressable
          accessibilityRole="button"
          onPress={onQayta}
          style={({ pressed }) => [u.matnTugma, pressed && u.bosilgan]}
        >
          <Text style={u.matnTugmaMatn}>Qayta urinish</Text>
        </Pressable>
      )}
    </Karta>
  );
}

const uslub = StyleSheet.create({
  shaffof: {
    backgroundColor: "transparent",
    borderWidth: 0,
    shadowOpacity: 0,
    elevation: 0,
    paddingVertical: oraliq.xl,
  },
  qator: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  matn: { flex: 1 },
});
