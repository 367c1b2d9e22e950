/*
 * Draws the headline card: the signed profit or loss, a bar under it and a legend with sales and
 * costs. The sign of `sotuvdanTiyin` picks the wording and the background, while the bar's share
 * comes separately from sales and total cost. The bar and legend use the same two colours, which
 * is how a reader matches them.
 */
import { StyleSheet, View } from "react-native";
import { pulMlnMatn } from "@/domain/core/pul";
import type { PartiyaPuli } from "@/domain/trade/partiyaPulJavobi";
import { heroSotuvUlushi, ishoraliMln } from "@/domain/trade/pulGrafigi";
import { DiagonalGradient } from "@/ui/kit/DiagonalGradient";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { PulChizigi } from "./PulChizigi";
import { BIR_QATOR, PulNuqtasi } from "./PulKarta";

/** The batch's profit so far, or its loss: of an open batch only on the birds sold, whatever the others have cost. */
export function PulHero({ foyda }: { foyda: PartiyaPuli["foyda"] }) {
  const { r } = useTema();
  const { sotuvdanTiyin, sofSavdoTiyin, jamiXarajatTiyin, dastlabki } = foyda;
  // Zero and an unknown amount both count as no loss, so they get the profit wording and the
  // gradient. The unknown one also drops the unit after the figure.
  const zarar = sotuvdanTiyin != null && sotuvdanTiyin < 0;
  // Null leaves out the whole bar, whereas 0 still draws the empty track. A share of 0.25 fills a
  // quarter of it.
  const ulush = heroSotuvUlushi(sofSavdoTiyin, jamiXarajatTiyin);
  // The gradient is a child and would paint over the red background, so a loss leaves it out.
  return (
    <View style={[uslub.karta, zarar && { backgroundColor: r.pulQizil }]}>
      {!zarar && <DiagonalGradient ranglar={[r.pulHeroA, r.pulHeroB]} />}
      <Text style={[uslub.izoh, { color: r.pulHeroMatn2 }]}>
        {(zarar ? "Hozirgi zarar" : "Hozirgi foyda") + (dastlabki ? " · sotilganidan" : "")}
      </Text>
      <Text {...BIR_QATOR} style={[uslub.son, { color: r.pulHeroMatn }]}>
        {ishoraliMln(sotuvdanTiyin)}
        {sotuvdanTiyin != null && <Text style={uslub.birlik}>{"  mln so'm"}</Text>}
      </Text>
      {ulush != null && (
        <PulChizigi ulush={ulush} rang={r.pulHeroMatn} trek={r.pulHeroChiziq} style={uslub.chiziq} />
      )}
      <View style={uslub.afsona}>
        <HeroAfsona rang={r.pulHeroMatn} nom="Sotuv" tiyin={sofSavdoTiyin} />
        <HeroAfsona rang={r.pulHeroChiziq} nom="Xarajat" tiyin={jamiXarajatTiyin} />
      </View>
    </View>
  );
}

/**
 * `rang` must be the colour of the matching bar part: the fill for sales, the track for costs.
 */
function HeroAfsona({ rang, nom, tiyin }: { rang: string; nom: string; tiyin: number | null }) {
  const { r } = useTema();
  return (
    <View style={uslub.band}>
      <PulNuqtasi rang={rang} />
      <Text {...BIR_QATOR} style={[uslub.bandMatni, { color: r.pulHeroMatn2 }]}>
        {nom}
        <Text style={[uslub.qiymat, { color: r.pulHeroMatn }]}>{`  ${pulMlnMatn(tiyin)}`}</Text>
      </Text>
    </View>
  );
}

/**
 * `overflow` clips the gradient to the round corners. The unit is nested in the figure's text and
 * would inherit its tight letter spacing, hence the 0.
 */
const uslub = StyleSheet.create({
  karta: { borderRadius: 22, overflow: "hidden", paddingVertical: 18, paddingHorizontal: 20 },
  izoh: { fontSize: 15 },
  son: { fontSize: 38, fontWeight: "800", letterSpacing: -0.8 },
  birlik: { fontSize: 17, fontWeight: "600", letterSpacing: 0 },
  chiziq: { marginTop: 12 },
  afsona: { flexDirection: "row", justifyContent: "space-between", gap: 12, marginTop: 10 },
  band: { flexDirection: "row", alignItems: "center", gap: 6, flexShrink: 1 },
  bandMatni: { fontSize: 14, flexShrink: 1 },
  qiymat: { fontWeight: "700" },
});
