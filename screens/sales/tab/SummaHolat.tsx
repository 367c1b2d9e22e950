import { StyleSheet, View } from "react-native";
import { qarzHolatiMatni } from "@/data/sales/savdoMatnlari";
import { somMatn } from "@/domain/core/pul";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

export const summaYorligi = (tiyin: number | null) => `${somMatn(tiyin)} so'm`;

interface Props {
  sofTiyin: number | null;
  qarzTiyin: number | null;
  /** Below the name instead of beside it. */
  ostida?: boolean;
}

/** What was sold for, and what of it is still owed. */
export function SummaHolat({ sofTiyin, qarzTiyin, ostida = false }: Props) {
  const { r } = useTema();
  const holat = qarzHolatiMatni(qarzTiyin);
  return (
    <View style={[uslub.summalar, ostida && uslub.ostida]}>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.6}
        aria-label={summaYorligi(sofTiyin)}
        style={[uslub.summa, { color: r.matn }]}
      >
        {somMatn(sofTiyin)}
      </Text>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.6}
        style={[uslub.holat, { color: r[holat.rang] }]}
      >
        {holat.matn}
      </Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  summalar: { maxWidth: 136, flexShrink: 1, alignItems: "flex-end" },
  ostida: { maxWidth: "100%" },
  summa: { fontSize: 17, fontWeight: "700", fontVariant: ["tabular-nums"], textAlign: "right" },
  holat: { fontSize: 13, fontWeight: "600", textAlign: "right" },
});
