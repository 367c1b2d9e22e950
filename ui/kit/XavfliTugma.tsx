/*
 * Draws the button of a destructive action, with the delete icon and its text in the danger
 * colours. The caller owns the busy state: while `yuklanmoqda` is true, a spinner takes the place
 * of icon and text.
 */
import { ActivityIndicator, Pressable, StyleSheet } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { Glif } from "./Glif";
import { OCHIRISH_IKONKASI } from "./olchamlar";
import type { XavfliTugmaProps } from "./turlar";

/**
 * A busy button is disabled, so a second press can't start the action again. `accessibilityLabel`
 * keeps its name for a screen reader while the text is gone.
 */
export function XavfliTugma({ matn, onPress, yuklanmoqda = false }: XavfliTugmaProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={matn}
      aria-busy={yuklanmoqda}
      disabled={yuklanmoqda}
      onPress={onPress}
      style={({ pressed }) => [
        u.asosiyTugma,
        uslub.tugma,
        { backgroundColor: r.yomonYumshoq, borderColor: r.yomon },
        pressed && uslub.bosilgan,
      ]}
    >
      {yuklanmoqda ? (
        <ActivityIndicator color={r.yomon} />
      ) : (
        <>
          <Glif nom={OCHIRISH_IKONKASI} olcham={22} rang={r.yomon} />
          <Text style={[u.asosiyTugmaMatn, uslub.matn, { color: r.yomon }]}>{matn}</Text>
        </>
      )}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  tugma: { borderWidth: 2, paddingVertical: oraliq.sm, flexDirection: "row", gap: oraliq.sm },
  bosilgan: { opacity: 0.8 },
  matn: { flexShrink: 1, textAlign: "center" },
});
