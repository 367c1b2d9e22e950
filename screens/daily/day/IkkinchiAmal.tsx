import { Pressable, StyleSheet } from "react-native";
import type { GlifNomi } from "@/ui/icons/glif";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

interface Props {
  ikonka: GlifNomi;
  matn: string;
  onPress: () => void;
}

/** Leads on from a form to a record of another kind; shares its row evenly. */
export function IkkinchiAmal({ ikonka, matn, onPress }: Props) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={matn}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.tugma,
        { borderColor: r.chiziq, backgroundColor: pressed ? r.belgilangan : r.karta },
      ]}
    >
      <Glif nom={ikonka} olcham={20} rang={r.urguMatn} />
      <Text style={[u.matnQalin, uslub.matn, { color: r.urguMatn }]}>{matn}</Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  tugma: {
    flex: 1,
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: oraliq.sm,
    padding: oraliq.sm,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  matn: { flexShrink: 1, textAlign: "center" },
});
