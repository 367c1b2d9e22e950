/*
 * Puts the reading of one day into a row: the main text, then the deviation if there is one. A
 * deviation with a state becomes a coloured chip, and one without stays plain text in the
 * secondary colour.
 */
import { StyleSheet, View } from "react-native";
import { JonliHudud } from "@/ui/kit/JonliHudud";
import { oraliq } from "@/ui/theme/olchamlar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { HolatChipi } from "./HolatChipi";
import type { OqishQatori } from "./turlar";

/** The chosen day in words, under its chart. */
export function GrafikOqishSatri({ q }: { q: OqishQatori }) {
  const { r, u } = useTema();
  return (
    <JonliHudud>
      <View style={uslub.qator}>
        <Text style={[u.izoh, { color: r.matn }]}>{q.asosiy}</Text>
        {q.ogish != null &&
          (q.holat ? (
            <HolatChipi holat={q.holat} matn={q.ogish} />
          ) : (
            <Text style={[u.izoh, { color: r.matn2 }]}>{q.ogish}</Text>
          ))}
      </View>
    </JonliHudud>
  );
}

/**
 * Wrapping lets the deviation drop to a second line when both texts don't fit side by side.
 */
const uslub = StyleSheet.create({
  qator: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: oraliq.sm,
    rowGap: oraliq.xs,
  },
});
