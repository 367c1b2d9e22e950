import { StyleSheet, View } from "react-native";
import type { HaroratKuniJavobi } from "@/data/daily/javoblar";
import { haroratKunKartasi } from "@/domain/core/haroratYozuvi";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Glif } from "@/ui/kit/Glif";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { haroratRangi } from "./haroratRangi";

interface Props {
  kun: HaroratKuniJavobi;
  /** "Bugungi o'rtacha". */
  sarlavha: string;
  /** How often it was measured isn't known. */
  nomalum: boolean;
}

/** A day's mean temperature against the norm. */
export function HaroratKunKartasi({ kun, sarlavha, nomalum }: Props) {
  const { r, u } = useTema();
  const k = haroratKunKartasi(kun);
  const rang = haroratRangi(k.holat);
  const rangli = k.holat === "sariq" || k.holat === "qizil";
  const statlar = nomalum ? k.statlar.map((s) => ({ ...s, qiymat: "—" })) : k.statlar;
  const oqish = [`${sarlavha} harorat: ${k.ortacha}`, k.holatSozi, k.tashqari].filter(Boolean).join(", ");
  return (
    <View accessible accessibilityLabel={oqish} style={[uslub.karta, { backgroundColor: r[rang.fon] }]}>
      <View style={[u.qator, uslub.tepa]}>
        <Ikonka id="utility.temperature" olcham={48} />
        <View style={uslub.ortacha}>
          <Text style={[u.izoh, { color: r.matnOrta }]}>{sarlavha}</Text>
          <Text {...BITTA_QATOR} style={[u.kattaRaqam, rangli && { color: r[rang.matn] }]}>
            {k.ortacha}
          </Text>
          {k.holatSozi && <Text style={[u.matnQalin, { color: r[rang.matn] }]}>{k.holatSozi}</Text>}
        </View>
      </View>
      <View style={uslub.statlar}>
        {statlar.map(({ nom, qiymat }, i) => (
          <View
            key={nom}
            style={[uslub.stat, i > 0 && { borderLeftWidth: 1, borderLeftColor: r[rang.ajratgich] }]}
          >
            <Text style={[u.izoh, uslub.kichik, { color: r.matnOrta }]}>{nom}</Text>
            <Text {...BITTA_QATOR} style={u.matnQalin}>
              {qiymat}
            </Text>
          </View>
        ))}
      </View>
      {k.meyor && (
        <Text style={[u.izoh, { color: r.matnOrta }]}>
          {k.meyor}
          {k.oraliq && ` · oraliq ${k.oraliq}`}
        </Text>
      )}
      {k.tashqari && (
        <View style={[u.qator, uslub.tashqari]}>
          <Glif nom="alert" olcham={18} rang={r.yomon} />
          <Text style={[u.izoh, uslub.tashqariMatni, { color: r.yomon }]}>{k.tashqari}</Text>
        </View>
      )}
    </View>
  );
}

const uslub = StyleSheet.create({
  karta: { borderRadius: radius.lg, padding: oraliq.lg, gap: oraliq.md },
  tepa: { gap: oraliq.md },
  ortacha: { flex: 1, minWidth: 0 },
  statlar: { flexDirection: "row" },
  stat: { flex: 1, minWidth: 0, alignItems: "center", paddingHorizontal: oraliq.xs, gap: 2 },
  kichik: { fontSize: 12 },
  tashqari: { gap: oraliq.xs },
  tashqariMatni: { flex: 1 },
});
