import { StyleSheet, View } from "react-native";
import { bolinmasSumma } from "@/domain/trade/bolinmasPul";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

interface Props {
  tiyin: number | null | undefined;
  olcham: number;
  rang?: string;
  birliksiz?: boolean;
}

const KATTA = 26;

/** The one figure of a page. It shrinks to its line. */
export function JamiSon({ tiyin, olcham, rang, birliksiz = false }: Props) {
  const { r } = useTema();
  const nomalum = tiyin == null;
  return (
    <View style={uslub.qator}>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.5}
        style={[
          uslub.son,
          olcham >= KATTA ? uslub.katta : uslub.kichik,
          { fontSize: olcham, color: nomalum ? r.matn3 : (rang ?? r.matn) },
        ]}
      >
        {bolinmasSumma(tiyin)}
      </Text>
      {!nomalum && !birliksiz && <Text style={[uslub.birlik, { color: r.matn2 }]}>so'm</Text>}
    </View>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", alignItems: "baseline", gap: oraliq.xs + 2 },
  son: { flexShrink: 1 },
  katta: { fontWeight: "800", letterSpacing: -0.8 },
  kichik: { fontWeight: "700" },
  birlik: { fontSize: 15, fontWeight: "600" },
});
