import { ScrollView, StyleSheet, View } from "react-native";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Glif } from "@/ui/kit/Glif";
import { Varaq } from "@/ui/kit/Varaq";
import { Text } from "@/ui/theme/Text";
import { oraliq } from "@/ui/theme/tokenlar";
import { useDoiraTema } from "./doiraTemasi";
import type { PulBorDialogi } from "./menyu";

/** Why a farm can't be archived yet: the money that isn't settled. */
export function PulBorOynasi({ dialog, onYop }: { dialog: PulBorDialogi | null; onYop: () => void }) {
  const d = useDoiraTema();
  if (!dialog) return null;
  return (
    <Varaq katta korinadi onYop={onYop} fon={d.varaq} cta={<AsosiyTugma matn="Tushunarli" onPress={onYop} />}>
      <ScrollView style={uslub.aylanma} contentContainerStyle={uslub.ustun}>
        <Glif nom="cash-lock" olcham={44} rang={d.xavfli} />
        <Text accessibilityRole="header" style={[uslub.sarlavha, { color: d.matn }]}>
          {dialog.sarlavha}
        </Text>
        <Text style={[uslub.matn, { color: d.matn2 }]}>{dialog.matn}</Text>
        {dialog.summalar.length > 0 && (
          <View style={[uslub.karta, { backgroundColor: d.karta }]}>
            {dialog.summalar.map(({ nom, qiymat }, i) => (
              <View
                key={nom}
                accessible
                style={[uslub.qator, i > 0 && { borderTopWidth: 1, borderTopColor: d.menyuAjratgich }]}
              >
                <Text style={[uslub.nom, { color: d.matn }]}>{nom}</Text>
                <Text style={[uslub.qiymat, { color: d.matn }]}>{qiymat}</Text>
              </View>
            ))}
          </View>
        )}
      </ScrollView>
    </Varaq>
  );
}

const uslub = StyleSheet.create({
  aylanma: { flexGrow: 0, flexShrink: 1 },
  ustun: { alignItems: "center", gap: oraliq.sm },
  sarlavha: { fontSize: 24, fontWeight: "800", textAlign: "center" },
  matn: { fontSize: 16, textAlign: "center" },
  karta: { alignSelf: "stretch", borderRadius: 16, paddingHorizontal: oraliq.lg, marginTop: oraliq.sm },
  qator: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    columnGap: oraliq.md,
    paddingVertical: oraliq.md,
  },
  nom: { fontSize: 15 },
  qiymat: { fontSize: 16, fontWeight: "700", fontVariant: ["tabular-nums"] },
});
