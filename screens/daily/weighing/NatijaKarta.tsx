import { StyleSheet, View } from "react-native";
import type { VaznNuqtasi, VaznUsuli } from "@/domain/core/olchash";
import { vaznMatni } from "@/domain/core/olchash";
import { sonMatn } from "@/domain/core/son";
import { natijaChipMatni, natijaOstkiMatni, ogishChipMatni, vaznSonBirlik } from "@/domain/core/vaznKiritish";
import type { VaznKiritishNatijasi } from "@/domain/core/vaznQoralama";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { NATIJA_RANGI } from "./ranglar";

interface Props {
  natija: VaznKiritishNatijasi;
  usul: VaznUsuli;
  oldingi: VaznNuqtasi | null;
  /** The weighing before may still come: its line is kept free. */
  oldingiKeladi: boolean;
  /** The day was weighed before: this adds to it. */
  qoshimcha: boolean;
}

/** The mean weight of what is typed, against the norm and the weighing before. */
export function NatijaKarta({ natija, usul, oldingi, oldingiKeladi, qoshimcha }: Props) {
  const { r, u } = useTema();
  const { ortachaG, holat, ogishFoiz, cvFoiz } = natija;
  const rang = holat && NATIJA_RANGI[holat];
  const matn = rang ? r[rang.matn] : r.matn;
  const { son, birlik } = vaznSonBirlik(vaznMatni(ortachaG));
  const chip = natijaChipMatni(holat, ogishFoiz);
  const ostki = [
    natijaOstkiMatni(null, ortachaG, oldingi).oldingi,
    usul === "YAKKA" && cvFoiz != null && `CV ${sonMatn(cvFoiz, 1)}%`,
  ].filter(Boolean);
  return (
    <View
      style={[
        uslub.karta,
        { backgroundColor: rang ? r[rang.fon] : r.karta, borderColor: r.chiziq },
        holat == null && uslub.chegara,
      ]}
    >
      <Text style={u.izoh}>{qoshimcha ? "Qo'shimcha o'lchov" : "O'rtacha (avtomatik)"}</Text>
      <View style={[u.qator, uslub.qator]}>
        <Text {...BITTA_QATOR} style={[u.kattaRaqam, uslub.son, { color: matn }]}>
          {son}
          {birlik ? <Text style={[u.bolimSarlavha, { color: matn }]}> {birlik}</Text> : null}
        </Text>
        {chip && (
          <View
            accessible
            accessibilityLabel={ogishChipMatni(holat, ogishFoiz) ?? undefined}
            style={[uslub.chip, { backgroundColor: r.karta }]}
          >
            <Text style={[u.matnQalin, { color: matn }]}>{chip}</Text>
          </View>
        )}
      </View>
      {(ostki.length > 0 || oldingiKeladi) && (
        <Text style={[u.izoh, { color: r.matnOrta }]}>{ostki.join(" · ") || "\u00a0"}</Text>
      )}
    </View>
  );
}

const uslub = StyleSheet.create({
  karta: { borderRadius: radius.lg, paddingHorizontal: oraliq.lg, paddingVertical: oraliq.md },
  chegara: { borderWidth: 1 },
  qator: { justifyContent: "space-between", gap: oraliq.md },
  son: { flexShrink: 1 },
  chip: { borderRadius: radius.sm, paddingHorizontal: oraliq.sm, paddingVertical: oraliq.xs },
});
