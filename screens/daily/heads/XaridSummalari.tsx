import { StyleSheet, View } from "react-native";
import { Karta } from "@/ui/kit/Karta";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

/** The sums of a purchase, each whole on its line. */
export function XaridSummalari({ qatorlar }: { qatorlar: { sarlavha: string; qiymat: string }[] }) {
  const { u } = useTema();
  return (
    <Karta style={uslub.karta}>
      {qatorlar.map(({ sarlavha, qiymat }) => (
        <View key={sarlavha} accessible accessibilityLabel={`${sarlavha}: ${qiymat}`} style={uslub.qator}>
          <Text style={u.matn}>{sarlavha}</Text>
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={0.7}
            style={[u.matnQalin, uslub.qiymat]}
          >
            {qiymat}
          </Text>
        </View>
      ))}
    </Karta>
  );
}

const uslub = StyleSheet.create({
  karta: { gap: oraliq.sm },
  qator: { flexDirection: "row", alignItems: "center", gap: oraliq.md },
  qiymat: { flex: 1, textAlign: "right" },
});
