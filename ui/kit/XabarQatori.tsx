/*
 * Shows one message of a form as a tinted row with a glyph, and has it announced. The kind of
 * message picks a table entry, whose colour names are then looked up in the current theme.
 */
import { StyleSheet, View } from "react-native";
import { sonlarBirSatrda } from "@/domain/core/matn";
import type { GlifNomi } from "@/ui/icons/glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { belgi, oraliq, type RangNomi, radius } from "@/ui/theme/tokenlar";
import { useElon } from "./elon";
import { Glif } from "./Glif";
import type { XabarQatoriProps } from "./turlar";

/**
 * Holds names of colours, not the colours themselves, so one table serves each theme. The `Record`
 * type makes a new `turi` without an entry here a type error.
 */
const KORINISH: Record<XabarQatoriProps["turi"], { fon: RangNomi; rang: RangNomi; glif: GlifNomi }> = {
  xato: { fon: "yomonYumshoq", rang: "yomon", glif: "alert-circle" },
  ogoh: { fon: "ogohYumshoq", rang: "ogoh", glif: "alert" },
  ok: { fon: "yaxshiYumshoq", rang: "yaxshi", glif: "check-circle" },
};

/** The error, warning or success of a form, below its fields. */
export function XabarQatori({ matn, turi }: XabarQatoriProps) {
  const { r, u } = useTema();
  const { fon, rang, glif } = KORINISH[turi];
  useElon(matn);
  return (
    <View role="status" style={[uslub.qator, { backgroundColor: r[fon] }]}>
      <Glif nom={glif} olcham={belgi.kichik} rang={r[rang]} />
      <Text style={[u.matn, uslub.matn]}>{sonlarBirSatrda(matn)}</Text>
    </View>
  );
}

/**
 * `flex: 1` gives the text the width left beside the glyph, so a long message wraps inside the
 * row.
 */
const uslub = StyleSheet.create({
  qator: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    padding: oraliq.md,
    borderRadius: radius.md,
  },
  matn: { flex: 1 },
});
