import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { PulElement, yorliqYasa } from "./oila";
import { PUL_SOM, pulV2O, pulV2Shrift } from "./tokenlar";

export interface PulSummaKartaProps {
  yorliq?: string;
  /** Without its unit. */
  summa: string;
  birlik?: string;
  izoh?: string | null;
  /** A card, or bare on the page. */
  korinish?: "forma" | "markaz" | "chap";
  rang?: string;
  birlikRang?: string;
  yorliqOng?: ReactNode;
  onPress?: () => void;
  a11y?: string;
}

/** One amount, shown large; a long one shrinks to its line. */
export function PulSummaKarta(s: PulSummaKartaProps) {
  const { r } = useTema();
  const { yorliq, summa, birlik = PUL_SOM, izoh, korinish = "forma" } = s;
  const forma = korinish === "forma";
  const sigadi = { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.5 };
  const summaRangi = { color: s.rang ?? r.pulMatn };
  return (
    <PulElement
      a11y={s.a11y ?? yorliqYasa(": ", yorliq, yorliqYasa(" ", summa, birlik))}
      onPress={s.onPress}
      style={forma && [uslub.karta, { backgroundColor: r.karta }]}
    >
      {(!!yorliq || s.yorliqOng) && (
        <View style={[uslub.yorliq, korinish === "markaz" && uslub.ortada]}>
          <Text
            style={[
              forma ? pulV2Shrift.izoh : pulV2Shrift.ostSarlavha,
              uslub.qisiladi,
              { color: r.pulMatn3 },
            ]}
          >
            {yorliq}
          </Text>
          {s.yorliqOng}
        </View>
      )}
      {forma ? (
        <>
          <View style={uslub.summaQatori}>
            <Text {...sigadi} style={[pulV2Shrift.summaForma, uslub.qisiladi, summaRangi]}>
              {summa}
            </Text>
            <Text style={[pulV2Shrift.birlik, uslub.birlik, { color: s.birlikRang ?? r.pulMatn3 }]}>
              {birlik}
            </Text>
          </View>
          {!!izoh && <Text style={[pulV2Shrift.izoh, { color: r.matn2 }]}>{izoh}</Text>}
        </>
      ) : (
        <>
          <Text
            {...sigadi}
            style={[pulV2Shrift.summaKatta, korinish === "markaz" && uslub.markaz, summaRangi]}
          >
            {summa}
          </Text>
          <Text
            style={[
              pulV2Shrift.birlikKichik,
              korinish === "markaz" && uslub.markaz,
              { color: s.birlikRang ?? r.matn2 },
            ]}
          >
            {yorliqYasa(" • ", birlik, izoh)}
          </Text>
        </>
      )}
    </PulElement>
  );
}

const uslub = StyleSheet.create({
  karta: {
    borderRadius: pulV2O.karta.radius,
    paddingHorizontal: pulV2O.karta.padH,
    paddingTop: 12,
    paddingBottom: 14,
  },
  yorliq: { flexDirection: "row", alignItems: "center", gap: 6 },
  ortada: { justifyContent: "center" },
  summaQatori: { flexDirection: "row", alignItems: "baseline", gap: 12, marginTop: 2 },
  qisiladi: { flexShrink: 1, minWidth: 0 },
  birlik: { flexShrink: 0 },
  markaz: { textAlign: "center" },
});
