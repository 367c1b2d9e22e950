import { StyleSheet, View } from "react-native";
import type { TovuqSoniKorinishi } from "@/data/daily/javoblar";
import { sonMatn } from "@/domain/core/son";
import { Ikonka } from "@/ui/icons/Ikonka";
import { qiyofaIkonkasi } from "@/ui/icons/qiyofaBelgisi";
import { Karta } from "@/ui/kit/Karta";
import { chiqimIzohi } from "@/ui/panel/vaznKartasi";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { OziHisob } from "./qismlar";
import { chiqganMatni } from "./tovuqSoni";

interface Props {
  yoshKun: number | null;
  /** Null before the arrival: there is nothing to count yet. */
  balans: TovuqSoniKorinishi["balans"] | null;
}

/** The live heads, with what came and what left. */
export function TirikBoshKartasi({ yoshKun, balans }: Props) {
  const { r, u } = useTema();
  const tirik = balans ? sonMatn(balans.tirikBosh) : "Ma'lumot yo'q";
  const izoh = balans && chiqimIzohi(balans);
  return (
    <Karta style={uslub.karta}>
      <View accessible accessibilityLabel={`Tirik bosh: ${tirik}`} style={uslub.boshi}>
        <Ikonka id={qiyofaIkonkasi(yoshKun)} olcham={56} />
        <View style={uslub.orta}>
          <Text style={u.matn}>Tirik bosh</Text>
          <Text {...BITTA_QATOR} style={balans ? u.kattaRaqam : u.matnQalin}>
            {tirik}
          </Text>
          {balans && (
            <Text style={u.izoh}>
              {sonMatn(balans.kirim)} − {sonMatn(balans.chiqim)}
            </Text>
          )}
        </View>
        <OziHisob />
      </View>
      {balans && (
        <View style={uslub.kataklar}>
          {[
            ["Keldi", sonMatn(balans.kirim)],
            ["Chiqim", chiqganMatni(balans.nobud)],
            ["So'yildi", chiqganMatni(balans.soyildi)],
            ["Sotildi", chiqganMatni(balans.tirikSotildi)],
          ].map(([nom, qiymat]) => (
            <View
              key={nom}
              accessible
              accessibilityLabel={`${nom}: ${qiymat}`}
              style={[uslub.katak, { backgroundColor: r.oraliqFon }]}
            >
              <Text {...BITTA_QATOR} style={u.matnQalin}>
                {qiymat}
              </Text>
              <Text {...BITTA_QATOR} style={[u.izoh, uslub.nom]}>
                {nom}
              </Text>
            </View>
          ))}
        </View>
      )}
      {izoh && <Text style={u.izoh}>{izoh}</Text>}
    </Karta>
  );
}

const uslub = StyleSheet.create({
  karta: { gap: oraliq.md },
  boshi: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: oraliq.md },
  orta: { flex: 1, minWidth: 110 },
  kataklar: { flexDirection: "row", gap: oraliq.sm },
  katak: { flex: 1, alignItems: "center", borderRadius: radius.md, padding: oraliq.sm },
  nom: { fontSize: 12 },
});
