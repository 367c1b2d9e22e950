import { Pressable, StyleSheet } from "react-native";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

export function QatorQoshTugmasi({ matn, onPress }: { matn: string; onPress: () => void }) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      aria-label="Qator qo'shish — bir savdoda bir necha mahsulot"
      onPress={onPress}
      style={({ pressed }) => [uslub.qosh, { borderColor: r.urgu }, pressed && u.bosilgan]}
    >
      <Glif nom="plus" olcham={20} rang={r.urguMatn} />
      <Text style={[u.matnQalin, { color: r.urguMatn }]}>{matn}</Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  qosh: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: oraliq.xs,
    minHeight: ENG_KICHIK_BOSISH,
    paddingHorizontal: oraliq.md,
    borderWidth: 1,
    borderRadius: radius.toliq,
  },
});
