import { StyleSheet, View } from "react-native";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { SegmentYoli } from "./SegmentYoli";
import type { SegmentTanlovProps } from "./turlar";

const ORALIQ = 2;

export function SegmentTanlov<K extends string>({ katta = false, ...tanlov }: SegmentTanlovProps<K>) {
  const { r } = useTema();
  const { variantlar, tanlangan } = tanlov;
  return (
    <SegmentYoli
      {...tanlov}
      rol="radio"
      yol={{ fon: r.chiziq, radius: radius.md, ichki: ORALIQ }}
      chiz={({ nom }, { shu, i }) => (
        <View
          style={[uslub.segment, shu && { backgroundColor: r.karta, boxShadow: `0px 1px 2px ${r.matn}14` }]}
        >
          {katta && i > 0 && !shu && variantlar[i - 1]?.kalit !== tanlangan && (
            <View style={[uslub.ajratgich, { backgroundColor: r.ustun }]} />
          )}
          <Text
            {...BITTA_QATOR}
            style={
              katta
                ? { fontSize: 16, fontWeight: shu ? "600" : "400", color: shu ? r.matn : r.matnOrta }
                : [maketMatn("segment"), { color: shu ? r.matn : r.matn2 }]
            }
          >
            {nom}
          </Text>
        </View>
      )}
    />
  );
}

const uslub = StyleSheet.create({
  segment: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: oraliq.xs,
    borderRadius: radius.sm,
  },
  // In the middle of the space between two segments.
  ajratgich: { position: "absolute", left: -1.5, width: 1, height: 18 },
});
