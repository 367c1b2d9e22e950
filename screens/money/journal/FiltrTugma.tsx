import { StyleSheet } from "react-native";
import { PulElement, PulIkonkaChiz } from "@/ui/money/oila";
import { PulSanoqBelgi } from "@/ui/money/PulSanoqBelgi";
import { pulV2O } from "@/ui/money/tokenlar";
import { useTema } from "@/ui/theme/tema";

/** Opens the filter, and tells how much of it no chip shows. */
export function FiltrTugma({ soni, onPress }: { soni: number; onPress: () => void }) {
  const { r } = useTema();
  return (
    <PulElement
      a11y={soni > 0 ? `Filtrlar, ${soni} ta tanlangan` : "Filtrlar"}
      onPress={onPress}
      hitSlop={8}
      style={[uslub.tugma, { backgroundColor: r.karta }]}
    >
      <PulIkonkaChiz ikonka="options-outline" olcham={20} rang={r.pulMatn} />
      <PulSanoqBelgi soni={soni} olcham={18} />
    </PulElement>
  );
}

const uslub = StyleSheet.create({
  tugma: {
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    height: pulV2O.tanlovChip.h,
    borderRadius: pulV2O.tanlovChip.radius,
    paddingHorizontal: 10,
  },
});
