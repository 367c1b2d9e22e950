import { StyleSheet, View } from "react-native";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { kiritilganmi } from "@/domain/core/son";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

// Small pieces of the feed stock page and its sheet.

/** The heading of a card, with a note on the right. */
export function BolimSarlavha({ matn, ong }: { matn: string; ong?: string | null }) {
  const { r, u } = useTema();
  return (
    <View style={uslub.sarlavha}>
      <Text accessibilityRole="header" style={[uslub.bosh, { color: r.matn2 }]}>
        {matn}
      </Text>
      {ong ? <Text style={[u.izoh, uslub.ong]}>{ong}</Text> : null}
    </View>
  );
}

interface SonProps {
  son: number | null | undefined;
  birlik: string;
  olcham: number;
  rang?: string;
  accessibilityLabel?: string;
}

/** A large number with its unit, which is left out where there is no number. */
export function BirlikliSon({ son, birlik, olcham, rang, accessibilityLabel }: SonProps) {
  const { r } = useTema();
  return (
    <Text
      {...BITTA_QATOR}
      minimumFontScale={0.5}
      accessibilityLabel={accessibilityLabel}
      style={[uslub.son, { fontSize: olcham, color: rang ?? r.matn }]}
    >
      {yaxlitMiqdorMatn(son)}
      {kiritilganmi(son) && <Text style={{ fontSize: Math.round(olcham * 0.55) }}>{` ${birlik}`}</Text>}
    </Text>
  );
}

/** A caption over a bold value. */
export function Katak({ sarlavha, qiymat, rang }: { sarlavha: string; qiymat: string; rang?: string }) {
  const { r, u } = useTema();
  return (
    <View
      accessible
      accessibilityLabel={`${sarlavha}: ${qiymat}`}
      style={[uslub.katak, { backgroundColor: r.karta }]}
    >
      <Text {...BITTA_QATOR} style={u.izoh}>
        {sarlavha}
      </Text>
      <Text {...BITTA_QATOR} style={[u.matnQalin, rang !== undefined && { color: rang }]}>
        {qiymat}
      </Text>
    </View>
  );
}

export const YemNuqtasi = ({ rang }: { rang: string }) => (
  <View style={[uslub.nuqta, { backgroundColor: rang }]} />
);

const uslub = StyleSheet.create({
  sarlavha: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: oraliq.sm },
  bosh: { fontSize: 13, fontWeight: "600", letterSpacing: 0.3, textTransform: "uppercase", flexGrow: 1 },
  ong: { fontSize: 13 },
  son: { fontWeight: "700" },
  katak: { flex: 1, minWidth: 0, gap: 2, padding: oraliq.md, borderRadius: radius.md },
  nuqta: { width: 10, height: 10, borderRadius: radius.toliq },
});
