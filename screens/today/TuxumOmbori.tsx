import { StyleSheet, View } from "react-native";
import { kiritilganmi, sonMatn } from "@/domain/core/son";
import { Ikonka } from "@/ui/icons/Ikonka";
import { useKartaUslub } from "@/ui/kit/kartaUslubi";
import { useOlch } from "@/ui/panel/olch";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { kundalikPanel, oraliq } from "@/ui/theme/tokenlar";

const { shrift, belgi, ichki } = kundalikPanel;

/** Eggs ready for sale; null until the farm has an egg product. */
export function TuxumOmbori({ qoldiqDona }: { qoldiqDona: number | null }) {
  const { r } = useTema();
  const olch = useOlch();
  const izoh = { fontSize: olch(shrift.izoh), color: r.matn2 };
  return (
    <View
      style={[
        useKartaUslub(),
        uslub.karta,
        { paddingHorizontal: olch(ichki.yonPadding), paddingVertical: olch(oraliq.sm) },
      ]}
    >
      <View style={[uslub.sarlavha, { gap: olch(oraliq.sm) }]}>
        <Ikonka id="warehouse.accent" olcham={olch(belgi.ombor)} />
        <Text style={{ fontSize: olch(shrift.tuxumNom), fontWeight: "600", color: r.matn }}>
          Tuxum ombori
        </Text>
      </View>
      {!kiritilganmi(qoldiqDona) ? (
        <Text style={{ fontSize: olch(shrift.qator), color: r.matn2 }}>Ombor mahsuloti sozlanmagan</Text>
      ) : (
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.55}
          style={{ fontSize: olch(shrift.omborSon), fontWeight: "800", color: r.matn }}
        >
          {sonMatn(qoldiqDona)}
          <Text style={{ fontSize: olch(shrift.omborDona), fontWeight: "700" }}> dona</Text>
        </Text>
      )}
      <Text style={izoh}>Sotishga tayyor</Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  karta: { flex: 1, justifyContent: "space-between" },
  sarlavha: { flexDirection: "row", alignItems: "center" },
});
