import { Fragment } from "react";
import { StyleSheet, View } from "react-native";
import { YOZUV_TARIX_SARLAVHASI, type YozuvIzKorinishi } from "@/domain/core/yozuvAmali";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Karta } from "@/ui/kit/Karta";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

export interface YozuvTarixIzi extends YozuvIzKorinishi {
  id: string;
  bekor: boolean;
}

/** What was corrected in a record, and by whom. */
export function YozuvTarixi({ izlar }: { izlar: readonly YozuvTarixIzi[] }) {
  const { r, u } = useTema();
  if (izlar.length === 0) return null;
  return (
    <View style={uslub.bolim}>
      <Text accessibilityRole="header" style={[u.matnQalin, uslub.sarlavha]}>
        {YOZUV_TARIX_SARLAVHASI}
      </Text>
      <Karta>
        {izlar.map((iz, i) => (
          <Fragment key={iz.id}>
            {i > 0 && <View style={[u.ajratgich, uslub.chiziq]} />}
            <Iz {...iz} rang={iz.bekor ? r.yomon : r.matn} />
          </Fragment>
        ))}
      </Karta>
    </View>
  );
}

function Iz({ sarlavha, ozgarish, sabab, kimQachon, bekor, rang }: YozuvTarixIzi & { rang: string }) {
  const { u } = useTema();
  return (
    <View
      accessible
      accessibilityLabel={`${sarlavha}, ${ozgarish}, sabab: ${sabab}, ${kimQachon}`}
      style={uslub.iz}
    >
      <View style={uslub.birinchi}>
        <Ikonka id={bekor ? "doc.closed" : "action.edit"} olcham={16} />
        <Text style={[u.matnQalin, uslub.matn]}>{sarlavha}</Text>
      </View>
      <Text style={[u.matnQalin, { color: rang }]}>{ozgarish}</Text>
      <Text style={u.matn}>Sabab: {sabab}</Text>
      <Text style={[u.izoh, uslub.kichik]}>{kimQachon}</Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  bolim: { gap: oraliq.sm },
  sarlavha: { fontSize: 17 },
  chiziq: { marginVertical: oraliq.md },
  iz: { gap: oraliq.xs },
  birinchi: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  matn: { flexShrink: 1 },
  kichik: { fontSize: 12 },
});
