import { StyleSheet, View } from "react-native";
import { qarzHolatiMatni } from "@/data/sales/savdoMatnlari";
import { somMatn } from "@/domain/core/pul";
import { sonMatn } from "@/domain/core/son";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

/** The caption of a list with how many rows it has. */
export function BolimSarlavha({ nom, soni }: { nom: string; soni: number }) {
  const { r } = useTema();
  return (
    <View style={uslub.boshi}>
      <Text accessibilityRole="header" style={[uslub.nom, { color: r.matn2 }]}>
        {nom}
      </Text>
      <Text style={[uslub.soni, { color: r.matn2 }]}>{`${sonMatn(soni)} ta`}</Text>
    </View>
  );
}

export const summaYorligi = (tiyin: number | null) => `${somMatn(tiyin)} so'm`;

/** What was sold for, and what of it is still owed. */
export function SummaHolat({ sofTiyin, qarzTiyin }: { sofTiyin: number | null; qarzTiyin: number | null }) {
  const { r } = useTema();
  const holat = qarzHolatiMatni(qarzTiyin);
  return (
    <View style={uslub.summalar}>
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
  boshi: { flexDirection: "row", justifyContent: "space-between", paddingHorizontal: oraliq.xs },
  nom: { fontSize: 13, fontWeight: "700", letterSpacing: 0.8 },
  soni: { fontSize: 13 },
  summalar: { maxWidth: 136, flexShrink: 0, alignItems: "flex-end" },
  summa: { fontSize: 17, fontWeight: "700", fontVariant: ["tabular-nums"], textAlign: "right" },
  holat: { fontSize: 13, fontWeight: "600", textAlign: "right" },
});
