/*
 * Stacks a number and a mark, both aligned to the right. Either can be absent, and the mark may be
 * a string, styled here, or a ready element, drawn as it comes.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import type { OngUstunProps } from "./turlar";

/** The value at the right end of a row, with a mark under it. */
export function OngUstun({ son, nishon, rang, olcham = 17, sonYorliq, kichraymasin = false }: OngUstunProps) {
  // A `son` of 0 is drawn, since the test drops just null and undefined. `rang` colours the number
  // and a string mark, but doesn't reach a mark passed as an element.
  const { r } = useTema();
  return (
    <View style={uslub.ustun}>
      {son != null && (
        <Text
          accessibilityLabel={sonYorliq}
          {...(!kichraymasin && { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.8 })}
          style={[uslub.son, { fontSize: olcham, color: rang ?? r.matn }]}
        >
          {son}
        </Text>
      )}
      {typeof nishon === "string" ? (
        <Text numberOfLines={1} style={[uslub.nishon, { color: rang ?? r.matn2 }]}>
          {nishon}
        </Text>
      ) : (
        nishon
      )}
    </View>
  );
}

/**
 * `flexShrink: 0` makes the rest of a tight row give way before this column does.
 */
const uslub = StyleSheet.create({
  ustun: { alignItems: "flex-end", flexShrink: 0, gap: 2, marginLeft: oraliq.sm },
  son: { fontWeight: "700", textAlign: "right" },
  nishon: { fontSize: 12, fontWeight: "600" },
});
