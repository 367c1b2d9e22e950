import { StyleSheet, View } from "react-native";
import type { KassaAktiJavobi } from "@/data/money/javoblar";
import { pulSom } from "@/domain/trade/summa";
import { PulDoiraIkonka } from "@/ui/money/hisobKartalari";
import { pulV2Shrift } from "@/ui/money/tokenlar";
import type { PulIkonkaTuri, PulTon } from "@/ui/money/turlar";
import type { TemaRanglari } from "@/ui/theme/ranglar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

interface Belgi {
  ikonka: PulIkonkaTuri;
  ton: PulTon;
  matn: string;
  rang: keyof TemaRanglari;
}

function belgisi({ holat, farqTiyin }: KassaAktiJavobi): Belgi {
  if (holat === "KUTILMOQDA")
    return { ikonka: "time-outline", ton: "ogoh", matn: "Koʻrib chiqilmoqda", rang: "pulUrguMatn" };
  if (holat === "QAYTA")
    return { ikonka: "refresh", ton: "yomon", matn: "Qayta sanash soʻraldi", rang: "yomon" };
  if (farqTiyin == null)
    return { ikonka: "checkmark-done", ton: "yaxshi", matn: "Tasdiqlangan", rang: "matn2" };
  if (farqTiyin === 0) return { ikonka: "checkmark", ton: "yaxshi", matn: "Farq yoʻq", rang: "matn2" };
  return {
    ikonka: "checkmark-done",
    ton: "yaxshi",
    matn: pulSom(farqTiyin, { ishorali: true }),
    rang: farqTiyin < 0 ? "pulChiqim" : "yaxshi",
  };
}

/** How a cash count ended. */
export function HolatBelgisi({ akt }: { akt: KassaAktiJavobi }) {
  const { r } = useTema();
  const { ikonka, ton, matn, rang } = belgisi(akt);
  return (
    <View style={uslub.ustun}>
      <PulDoiraIkonka ikonka={ikonka} ton={ton} olcham={36} />
      <Text numberOfLines={2} style={[pulV2Shrift.kichik, uslub.matn, { color: r[rang] }]}>
        {matn}
      </Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  ustun: { alignItems: "center", gap: 4, maxWidth: 132 },
  matn: { textAlign: "center" },
});
