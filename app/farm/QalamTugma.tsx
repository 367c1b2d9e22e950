import { Pressable, StyleSheet } from "react-native";
import { Glif } from "@/ui/kit/Glif";
import { useTema } from "@/ui/theme/tema";
import { useDoiraTema } from "./doiraTemasi";

/** Opens a profile for renaming. */
export function QalamTugma({ yorliq, onPress }: { yorliq: string; onPress: () => void }) {
  const { u } = useTema();
  const d = useDoiraTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={yorliq}
      hitSlop={10}
      onPress={onPress}
      style={({ pressed }) => [uslub.tugma, { backgroundColor: d.tugmaKul }, pressed && u.bosilgan]}
    >
      <Glif nom="pencil-outline" olcham={18} rang={d.yorliq} />
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  tugma: { width: 32, height: 32, borderRadius: 16, alignItems: "center", justifyContent: "center" },
});
