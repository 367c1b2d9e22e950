import { Pressable, StyleSheet } from "react-native";
import { suvQator } from "@/ui/theme/suvYozuvi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";

/** Out of the vaccination while nothing has been put into the water yet. */
export function BekorTugmasi({ ochiq, onPress }: { ochiq: boolean; onPress: () => void }) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Jarayonni bekor qilish"
      disabled={!ochiq}
      onPress={onPress}
      style={({ pressed }) => [uslub.tugma, !ochiq && uslub.yopiq, pressed && u.bosilgan]}
    >
      <Text style={[suvQator("inter", 15), uslub.matn, { color: r.yomonMatn }]}>Bekor qilish</Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  tugma: { minHeight: ENG_KICHIK_BOSISH, paddingHorizontal: oraliq.xl, justifyContent: "center" },
  yopiq: { opacity: 0.45 },
  matn: { fontWeight: "600" },
});
