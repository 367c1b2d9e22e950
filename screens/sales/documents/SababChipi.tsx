import { Pressable, StyleSheet } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

interface Props {
  matn: string;
  shu: boolean;
  onPress: () => void;
}

/** One of the usual reasons. */
export function SababChipi({ matn, shu, onPress }: Props) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="radio"
      aria-label={matn}
      aria-checked={shu}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.chip,
        { backgroundColor: shu ? r.matn : r.pulChipKulrang },
        pressed && u.bosilgan,
      ]}
    >
      <Text style={[u.matnQalin, { color: shu ? r.karta : r.matn }]}>{matn}</Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  chip: {
    minHeight: ENG_KICHIK_BOSISH,
    justifyContent: "center",
    paddingHorizontal: oraliq.lg,
    borderRadius: radius.toliq,
  },
});
