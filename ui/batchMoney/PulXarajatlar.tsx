/*
 * Lists a batch's costs by category, each row with a name, a bar and an amount. Rows keep the
 * order in which they arrive. Every bar is measured against the same total, so their lengths can
 * be compared from row to row.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { pulMlnMatn } from "@/domain/core/pul";
import type { PartiyaPuli } from "@/domain/trade/partiyaPulJavobi";
import { pulUlushi } from "@/domain/trade/pulGrafigi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import type { RangNomi } from "@/ui/theme/tokenlar";
import { PulChizigi } from "./PulChizigi";
import { BIR_QATOR, PulKarta, PulKartaSarlavhasi } from "./PulKarta";

/** Categories that the server adds later have no colour. */
const TOIFA_RANG: Partial<Record<string, RangNomi>> = {
  yem: "pulAmber",
  joja: "pulKok",
  tashish: "pulKok",
  umumiy: "matn3",
  dori: "pulYashil",
  xarid: "pulYashil",
  soyim: "pulQizil",
  boshqa: "matn2",
};

export function PulXarajatlar({ xarajat }: { xarajat: PartiyaPuli["xarajat"] }) {
  const { r } = useTema();
  const { toifalar, jamiTiyin } = xarajat;
  // The name column grows with the system font size: at a scale of 1.5 it is 96 × 1.5 = 144 wide.
  // All rows use the same width, so the bars start at one edge.
  const width = NOM_ENI * useWindowDimensions().fontScale;
  return (
    <PulKarta style={uslub.karta}>
      <PulKartaSarlavhasi
        nom="Xarajatlar"
        izoh={jamiTiyin == null ? "jami —" : `jami ${pulMlnMatn(jamiTiyin)} mln`}
      />
      {toifalar.map(({ kalit, nom, tiyin }) => {
        // An unlisted category gives undefined, which is passed on so that the bar falls back to
        // its own handling of a missing colour.
        const rang = TOIFA_RANG[kalit];
        return (
          <View key={kalit} style={uslub.qator}>
            <Text numberOfLines={2} style={[uslub.nom, { width, color: r.matn2 }]}>
              {nom}
            </Text>
            <PulChizigi
              ulush={pulUlushi(tiyin, jamiTiyin)}
              rang={rang && r[rang]}
              trek={r.grafikTor}
              engKam={10}
              style={uslub.chiziq}
            />
            <View style={uslub.summa}>
              <Text {...BIR_QATOR} style={[uslub.summaMatni, { color: r.matn }]}>
                {pulMlnMatn(tiyin)}
              </Text>
            </View>
          </View>
        );
      })}
    </PulKarta>
  );
}

/**
 * Width at a font scale of 1. The component reads it while rendering, after the module has loaded,
 * so it may stand below its use.
 */
const NOM_ENI = 96;

const uslub = StyleSheet.create({
  karta: { gap: 12 },
  qator: { flexDirection: "row", alignItems: "center", gap: 8 },
  nom: { fontSize: 14 },
  chiziq: { flex: 1 },
  summa: { width: 62 },
  summaMatni: { fontSize: 15, fontWeight: "700", textAlign: "right" },
});
