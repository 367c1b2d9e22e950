import { StyleSheet, View } from "react-native";
import type { BuyurtmaJamisi } from "@/data/sales/buyurtmaJavoblari";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { sonMatn } from "@/domain/core/son";
import { BIR_QATOR } from "@/ui/batchMoney/PulKarta";
import { Karta } from "@/ui/kit/Karta";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { NOMALUM_MATN, summaMatni } from "./buyurtmaMatnlari";

/** What the open orders are worth, and how many are late. */
export function BuyurtmaJamiKartasi({ j, summalarYopiq }: { j: BuyurtmaJamisi; summalarYopiq: boolean }) {
  const { r, u } = useTema();
  const summa = summaMatni(j.ochiqTiyin, j.ochiqTaxminiy);
  const yoqRangi = summalarYopiq ? r.matn2 : r.kiritilmaganMatn;
  return (
    <Karta>
      <View style={uslub.qator}>
        <Text style={[u.matnQalin, uslub.nom]}>Ochiq buyurtmalar</Text>
        <Text style={u.izoh}>so'm</Text>
      </View>
      <View style={uslub.qator}>
        <View style={uslub.keng}>
          <Text {...BIR_QATOR} style={[uslub.son, { color: summa == null ? yoqRangi : r.matn }]}>
            {summa ?? (summalarYopiq ? "—" : NOMALUM_MATN)}
          </Text>
          <Text style={u.izoh}>
            {`${sonMatn(j.holatSonlari.OCHIQ)} buyurtma · ${yaxlitMiqdorMatn(j.rezervBosh)} bosh rezervda`}
          </Text>
        </View>
        <View style={uslub.tor}>
          <Text {...BIR_QATOR} style={[uslub.son, { color: j.muddatiOtganSoni > 0 ? r.yomon : r.matn }]}>
            {sonMatn(j.muddatiOtganSoni)}
          </Text>
          <Text style={u.izoh}>muddati o'tgan</Text>
        </View>
      </View>
      {summa == null && !summalarYopiq && (
        <Text style={[u.izoh, { color: r.kiritilmaganMatn }]}>
          Tirik vazni tortilmagan qator bor — summa tortishdan keyin
        </Text>
      )}
    </Karta>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", gap: oraliq.md },
  nom: { flex: 1 },
  keng: { flex: 1.6 },
  tor: { flex: 1 },
  son: { fontSize: 24, fontWeight: "700", fontVariant: ["tabular-nums"] },
});
