import { StyleSheet, View } from "react-native";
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

const uslub = StyleSheet.create({
  boshi: { flexDirection: "row", justifyContent: "space-between", paddingHorizontal: oraliq.xs },
  nom: { fontSize: 13, fontWeight: "700", letterSpacing: 0.8 },
  soni: { fontSize: 13 },
});
