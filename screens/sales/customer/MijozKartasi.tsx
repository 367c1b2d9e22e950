import { StyleSheet, View } from "react-native";
import type { SavdoMijozTafsiloti } from "@/data/sales/javoblar";
import { avatarHarfi, avatarRangi, mijozIsmi, mijozIzohi, mijozsizMi } from "@/data/sales/mijozMatnlari";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

interface Props {
  a: Pick<SavdoMijozTafsiloti, "mijoz" | "jami">;
  /** The colour tells of a debt, too. */
  yashirin: boolean;
}

/** Who bought. */
export function MijozKartasi({ a: { mijoz, jami }, yashirin }: Props) {
  const { r, u } = useTema();
  const rang = avatarRangi(mijozsizMi(mijoz), yashirin ? null : jami.qarzTiyin);
  return (
    <View style={[u.karta, uslub.karta]}>
      <View aria-hidden style={[uslub.doira, { backgroundColor: r[rang] }]}>
        <Text style={[uslub.harf, { color: r.karta }]}>{avatarHarfi(mijoz)}</Text>
      </View>
      <View style={uslub.matnlar}>
        <Text accessibilityRole="header" style={[uslub.ism, { color: r.matn }]}>
          {mijozIsmi(mijoz)}
        </Text>
        <Text style={u.izoh}>{mijozIzohi(mijoz.telefon, jami.hujjat)}</Text>
      </View>
    </View>
  );
}

const DOIRA = 56;

const uslub = StyleSheet.create({
  karta: { flexDirection: "row", alignItems: "center", gap: oraliq.md },
  doira: {
    width: DOIRA,
    height: DOIRA,
    borderRadius: DOIRA / 2,
    alignItems: "center",
    justifyContent: "center",
  },
  harf: { fontSize: 24, fontWeight: "700" },
  matnlar: { flex: 1, minWidth: 0 },
  ism: { fontSize: 20, fontWeight: "700" },
});
