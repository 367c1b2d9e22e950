import { Pressable, StyleSheet, View } from "react-native";
import { Glif } from "@/ui/kit/Glif";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import type { BelgiKatakProps } from "./turlar";

export function BelgiKatak({ belgilangan, onChange, children }: BelgiKatakProps) {
  const { r } = useTema();
  return (
    <Pressable
      accessibilityRole="checkbox"
      aria-checked={belgilangan}
      onPress={() => onChange(!belgilangan)}
      style={uslub.qator}
    >
      <View style={[uslub.katak, { borderColor: r.urgu, backgroundColor: belgilangan ? r.urgu : r.karta }]}>
        {belgilangan && <Glif nom="check" olcham={20} rang={r.karta} />}
      </View>
      <View style={uslub.yorliq}>{children}</View>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  qator: { minHeight: ENG_KICHIK_BOSISH, flexDirection: "row", alignItems: "center", gap: oraliq.md },
  katak: {
    width: 28,
    height: 28,
    borderRadius: radius.sm,
    borderWidth: 2,
    alignItems: "center",
    justifyContent: "center",
  },
  yorliq: { flex: 1 },
});
