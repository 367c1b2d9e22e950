/*
 * Draws a rounded box in the soft information colour, with a glyph and the given text side by
 * side, and leaves a margin below for what follows.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { Glif } from "./Glif";

/** The soft note above a form. */
export function Info({ matn }: { matn: string }) {
  const { r, u } = useTema();
  return (
    <View style={[uslub.quti, { backgroundColor: r.axborotYumshoq }]}>
      <Glif nom="information-outline" olcham={20} rang={r.matn2} />
      <Text style={[u.izoh, uslub.matn]}>{matn}</Text>
    </View>
  );
}

/**
 * The text takes the width left by the glyph, so a long note wraps inside the box.
 */
const uslub = StyleSheet.create({
  quti: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    borderRadius: radius.md,
    padding: oraliq.md,
    marginBottom: oraliq.lg,
  },
  matn: { flex: 1 },
});
