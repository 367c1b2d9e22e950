import { StyleSheet, View } from "react-native";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { SegmentYoli } from "./SegmentYoli";
import type { UrguSegmentProps } from "./turlar";

export function UrguSegment<K extends string>(tanlov: UrguSegmentProps<K>) {
  const { r, u } = useTema();
  return (
    <View style={uslub.tepa}>
      <SegmentYoli
        {...tanlov}
        rol="tab"
        yol={{ fon: r.oraliqFon, radius: radius.lg, ichki: 3 }}
        chiz={({ nom }, { shu, bosilgan }) => (
          <View style={[uslub.segment, shu && { backgroundColor: r.urgu }, bosilgan && !shu && u.bosilgan]}>
            <Text {...BITTA_QATOR} style={[uslub.matn, { color: shu ? r.karta : r.matn2 }]}>
              {nom}
            </Text>
          </View>
        )}
      />
    </View>
  );
}

const uslub = StyleSheet.create({
  tepa: { marginTop: oraliq.xs },
  segment: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: oraliq.xs,
    borderRadius: 11,
  },
  matn: { fontSize: 16, fontWeight: "700" },
});
