import { Pressable, StyleSheet, View } from "react-native";
import { Glif } from "@/ui/kit/Glif";
import { TextInput } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import type { QidiruvMaydonProps } from "./turlar";

export function QidiruvMaydon({ qiymat, onChange, placeholder = "Qidiruv" }: QidiruvMaydonProps) {
  const { r } = useTema();
  return (
    <View style={[uslub.qator, { backgroundColor: r.chiziq }]}>
      <Glif nom="magnify" olcham={22} rang={r.matn2} />
      <TextInput
        aria-label={placeholder}
        value={qiymat}
        onChangeText={onChange}
        placeholder={placeholder}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="search"
        style={[uslub.matn, { color: r.matn }]}
      />
      {qiymat !== "" && (
        <Pressable
          accessibilityRole="button"
          aria-label="Qidiruvni tozalash"
          onPress={() => onChange("")}
          style={uslub.tozalash}
        >
          <Glif nom="close-circle-outline" olcham={20} rang={r.matn2} />
        </Pressable>
      )}
    </View>
  );
}

const uslub = StyleSheet.create({
  qator: {
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    paddingHorizontal: oraliq.md,
    borderRadius: radius.md,
  },
  matn: { flex: 1, minWidth: 0, minHeight: ENG_KICHIK_BOSISH, fontSize: 17, paddingVertical: oraliq.sm },
  // Reaches to the box's edge; the cross stands where its 20 alone would.
  tozalash: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    marginLeft: (20 - ENG_KICHIK_BOSISH) / 2,
    marginRight: (20 - ENG_KICHIK_BOSISH) / 2,
    alignItems: "center",
    justifyContent: "center",
  },
});
