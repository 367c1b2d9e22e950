import { Pressable, StyleSheet } from "react-native";
import { Glif } from "@/ui/kit/Glif";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, radius } from "@/ui/theme/tokenlar";

/** Adds a kind of goods, at the end of a line's tabs. */
export function TurQoshChipi({ onPress }: { onPress: () => void }) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      aria-label="Mahsulot turi qo'shish"
      onPress={onPress}
      style={({ pressed }) => [uslub.chip, { backgroundColor: r.urguYumshoq }, pressed && u.bosilgan]}
    >
      <Glif nom="plus" olcham={22} rang={r.urguMatn} />
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  chip: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.md,
  },
});
