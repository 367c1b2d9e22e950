/*
 * Stacks an optional heading over a rounded, card-coloured box that holds the rows. The heading is
 * a component of its own, so it can also stand above rows that are laid out in some other way.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import type { GuruhKartaProps } from "./turlar";

/** A card of rows, which bring their own inner space. */
export function GuruhKarta({ sarlavha, children, style }: GuruhKartaProps) {
  // The caller's style goes to the outer view, so a margin or width given there moves the heading
  // and the card together.
  const { r } = useTema();
  return (
    <View style={style}>
      {sarlavha ? <GuruhSarlavha matn={sarlavha} /> : null}
      <View style={[uslub.karta, { backgroundColor: r.karta }]}>{children}</View>
    </View>
  );
}

/** The heading above a card of rows. */
export function GuruhSarlavha({ matn }: { matn: string }) {
  const { r } = useTema();
  return (
    <Text accessibilityRole="header" style={[uslub.sarlavha, { color: r.matn2 }]}>
      {matn}
    </Text>
  );
}

/**
 * Rows paint their own backgrounds, such as the selected or pressed colour; overflow hidden cuts
 * them to the card's round corners.
 */
const uslub = StyleSheet.create({
  sarlavha: {
    fontSize: 13,
    textTransform: "uppercase",
    letterSpacing: 0.3,
    marginBottom: oraliq.sm,
    marginHorizontal: oraliq.lg,
  },
  karta: { borderRadius: radius.lg, overflow: "hidden" },
});
