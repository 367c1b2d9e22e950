/*
 * Builds an outlined button on the main button's shared styles, so that both keep the same base
 * shape. The local styles come later in the array and win: they add the row, the border and the
 * card-coloured background, which changes while pressed.
 */
import { Pressable, StyleSheet } from "react-native";
import type { GlifNomi } from "@/ui/icons/glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { Glif } from "./Glif";

interface Props {
  matn: string;
  ikonka?: GlifNomi;
  onPress: () => void;
}

/** As large as the main button, but only outlined. */
export function ChetTugma({ matn, ikonka, onPress }: Props) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={matn}
      onPress={onPress}
      style={({ pressed }) => [
        u.asosiyTugma,
        uslub.tugma,
        { borderColor: r.chiziq, backgroundColor: pressed ? r.belgilangan : r.karta },
      ]}
    >
      {ikonka && <Glif nom={ikonka} olcham={22} rang={r.urguMatn} />}
      <Text style={[u.asosiyTugmaMatn, uslub.matn, { color: r.urguMatn }]}>{matn}</Text>
    </Pressable>
  );
}

/**
 * A long text shrinks and wraps beside the glyph instead of pushing it out of the row.
 */
const uslub = StyleSheet.create({
  tugma: { flexDirection: "row", gap: oraliq.sm, borderWidth: 1.5, paddingVertical: oraliq.sm },
  matn: { flexShrink: 1, textAlign: "center" },
});
