/*
 * Shows a signed headline figure in a card and, under it, either the reason it is missing or its
 * split into two parts. The total decides the branch: when it is null the split isn't mounted, and
 * the price per kilogram then picks which of two reasons is shown. The split can leave out its
 * bar, but its two legend entries stay in place either way.
 */
import { StyleSheet, View } from "react-native";
import { pulMlnMatn } from "@/domain/core/pul";
import { manfiyEmasmi } from "@/domain/core/son";
import type { PartiyaPuli } from "@/domain/trade/partiyaPulJavobi";
import { ishoraliMln, pulUlushi } from "@/domain/trade/pulGrafigi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { PulChizigi } from "./PulChizigi";
import { BIR_QATOR, PulKarta, PulKartaSarlavhasi, PulNuqtasi } from "./PulKarta";

/** The batch's result if the birds left are sold at the last price. */
export function PulOxirida({ oxirida }: { oxirida: PartiyaPuli["oxirida"] }) {
  const { r } = useTema();
  const { jamiTiyin } = oxirida;
  // Null is tested before the sign because null < 0 is false in JavaScript, so an unknown total
  // would otherwise come out green. A total of exactly 0 counts as green too.
  const rang = jamiTiyin == null ? r.matn2 : jamiTiyin < 0 ? r.pulQizil : r.pulYashil;
  return (
    <PulKarta style={uslub.karta}>
      <PulKartaSarlavhasi nom="Partiya oxirida" izoh="qolganlar sotilsa" />
      <Text {...BIR_QATOR} style={[uslub.son, { color: rang }]}>
        {ishoraliMln(jamiTiyin)}
        {jamiTiyin != null && <Text style={uslub.birlik}>{"  mln so'm"}</Text>}
      </Text>
      {jamiTiyin == null ? (
        <Text style={[uslub.izoh, { color: r.matn2 }]}>
          {oxirida.narxKgTiyin == null
            ? "Tirik sotuv yo'q — narx bilinmaydi"
            : "Yem narxi noma'lum — hisoblab bo'lmaydi"}
        </Text>
      ) : (
        <Bolinishi {...oxirida} />
      )}
    </PulKarta>
  );
}

function Bolinishi({
  boldiTiyin,
  kutilmoqdaTiyin,
}: Pick<PartiyaPuli["oxirida"], "boldiTiyin" | "kutilmoqdaTiyin">) {
  const { r } = useTema();
  // Both parts must pass the check before they are added, since the sum serves as the whole of the
  // bar. With 300 and 100, pulUlushi gets 300 as the part and 400 as the whole. If either part
  // fails, the share is null.
  const ulush =
    manfiyEmasmi(boldiTiyin) && manfiyEmasmi(kutilmoqdaTiyin)
      ? pulUlushi(boldiTiyin, boldiTiyin + kutilmoqdaTiyin)
      : null;
  // The share is compared with null because a share of 0 must still draw its bar.
  return (
    <>
      {ulush != null && <PulChizigi ulush={ulush} rang={r.pulYashil} trek={r.pulYashilYumshoq} />}
      <View style={uslub.afsona}>
        <OxirAfsona nom="Bo'ldi" tiyin={boldiTiyin} />
        <OxirAfsona nom="Kutilmoqda" tiyin={kutilmoqdaTiyin} ochiq />
      </View>
    </>
  );
}

/**
 * Both entries use the same green, so apart from the label only the filled or hollow dot tells
 * them apart.
 */
function OxirAfsona({ nom, tiyin, ochiq }: { nom: string; tiyin: number | null; ochiq?: boolean }) {
  const { r } = useTema();
  return (
    <View style={uslub.band}>
      <PulNuqtasi rang={r.pulYashil} ochiq={ochiq} />
      <Text {...BIR_QATOR} style={[uslub.izoh, uslub.bandMatni, { color: r.matn2 }]}>
        {nom}
        <Text style={[uslub.qiymat, { color: r.matn }]}>{`  ${pulMlnMatn(tiyin)}`}</Text>
      </Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  karta: { gap: 8 },
  son: { fontSize: 29, fontWeight: "800", letterSpacing: -0.6 },
  birlik: { fontSize: 15, fontWeight: "600", letterSpacing: 0 },
  izoh: { fontSize: 14 },
  afsona: { flexDirection: "row", justifyContent: "space-between", gap: 12 },
  band: { flexDirection: "row", alignItems: "center", gap: 6, flexShrink: 1 },
  bandMatni: { flexShrink: 1 },
  qiymat: { fontWeight: "700" },
});
