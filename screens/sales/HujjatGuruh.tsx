/*
 * Draws a titled card with an optional text and then rows of name and value. Null rows are dropped
 * first, so callers can list each possible row and pass null for what doesn't apply.
 */
import { StyleSheet, View } from "react-native";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { guruhQatorJoyi } from "@/ui/kit/olchamlar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

export interface HujjatGuruhQatori {
  /** Once in a group. */
  nom: string;
  qiymat: string;
  /** Needs attention. */
  urgu?: boolean;
}

interface Props {
  sarlavha: string;
  /** What doesn't apply is null. */
  qatorlar?: readonly (HujjatGuruhQatori | null)[];
  /**
   * Nothing is drawn for an empty string.
   */
  matn?: string;
}

/** A titled group of what a document says. */
export function HujjatGuruh({ sarlavha, qatorlar = [], matn }: Props) {
  const { r } = useTema();
  // Filtering before the map makes the index count shown rows only: [null, A, B] draws A without a
  // line above it and B with one.
  const bor = qatorlar.filter((q) => q != null);
  return (
    <GuruhKarta sarlavha={sarlavha}>
      {matn ? <Text style={[uslub.matn, { color: r.matn }]}>{matn}</Text> : null}
      {bor.map(({ nom, qiymat, urgu = false }, i) => (
        <View key={nom} accessible role="group" aria-label={`${nom}: ${qiymat}`} style={guruhQatorJoyi}>
          {i > 0 && <View style={[uslub.ajratgich, { backgroundColor: r.chiziq }]} />}
          <Text style={[uslub.nom, { color: r.matn }]}>{nom}</Text>
          <Text
            numberOfLines={2}
            style={[uslub.qiymat, { color: urgu ? r.ogoh : r.matn }, urgu && uslub.urgu]}
          >
            {qiymat}
          </Text>
        </View>
      ))}
    </GuruhKarta>
  );
}

/**
 * The separator is positioned absolutely, so it takes no room in the row. The value stops at 62%
 * of the width, which leaves the rest to the name.
 */
const uslub = StyleSheet.create({
  matn: { fontSize: 17, paddingHorizontal: oraliq.lg, paddingVertical: oraliq.md },
  ajratgich: { position: "absolute", top: 0, left: oraliq.lg, right: 0, height: StyleSheet.hairlineWidth },
  nom: { flex: 1, fontSize: 17 },
  qiymat: { maxWidth: "62%", flexShrink: 0, fontSize: 16, textAlign: "right" },
  urgu: { fontWeight: "700" },
});
