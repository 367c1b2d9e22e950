import { FlatList, StyleSheet, View } from "react-native";
import type { KalkTarixQatori } from "@/domain/trade/kalkJurnal";
import { UZUN_ROYXAT } from "@/ui/kit/uzunRoyxat";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

/** What was done on the calculator, the latest at the bottom and in view. */
export function KalkTarixi({ qatorlar }: { qatorlar: readonly KalkTarixQatori[] }) {
  const { u } = useTema();
  if (qatorlar.length === 0) {
    return (
      <View style={u.markaz}>
        <Text style={u.izoh}>Tarix hozircha bo'sh</Text>
      </View>
    );
  }
  return (
    // turned round, the list stands at its end by itself
    <FlatList
      inverted
      {...UZUN_ROYXAT}
      data={[...qatorlar].reverse()}
      keyExtractor={(_, i) => String(qatorlar.length - i)}
      renderItem={({ item }) => <Qator {...item} />}
      contentContainerStyle={uslub.ichi}
    />
  );
}

function Qator({ vaqt, matn, natija, chizilgan }: KalkTarixQatori) {
  const { r, u } = useTema();
  return (
    <View style={[u.ajratgich, uslub.qator]}>
      <Text style={[u.izoh, uslub.vaqt]}>{vaqt}</Text>
      <Text style={[u.matn, uslub.matn, chizilgan && [uslub.chizilgan, { color: r.matn2 }]]}>{matn}</Text>
      {natija != null && <Text style={[u.matnQalin, uslub.natija]}>{`= ${natija}`}</Text>}
    </View>
  );
}

const uslub = StyleSheet.create({
  // a short list begins at the top, which is its far end
  ichi: { flexGrow: 1, justifyContent: "flex-end" },
  qator: { flexDirection: "row", alignItems: "baseline", gap: oraliq.sm, paddingVertical: oraliq.sm },
  vaqt: { fontVariant: ["tabular-nums"] },
  matn: { flex: 1 },
  chizilgan: { textDecorationLine: "line-through" },
  natija: { flexShrink: 1, textAlign: "right" },
});
