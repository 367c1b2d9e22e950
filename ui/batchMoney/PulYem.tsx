/*
 * Draws a ring with the feed used per bird in its centre, and beside it the total weight and cost.
 * The ring measures money while its centre shows weight, so the two aren't the same quantity. An
 * unknown cost replaces only the money line; the weights are still shown.
 */
import { StyleSheet, View } from "react-native";
import { pulMlnMatn } from "@/domain/core/pul";
import type { PartiyaPuli } from "@/domain/trade/partiyaPulJavobi";
import { boshKgQismlari, pulUlushi, tonnaMatn } from "@/domain/trade/pulGrafigi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { PulHalqa } from "./PulHalqa";
import { BIR_QATOR, PulKarta, PulKartaSarlavhasi } from "./PulKarta";

/** The feed, and its share of everything that the batch has cost. */
export function PulYem({
  yem,
  jamiXarajatTiyin,
}: {
  yem: PartiyaPuli["yem"];
  /**
   * Passed in separately because the share needs the cost of all categories, which the feed data
   * doesn't hold.
   */
  jamiXarajatTiyin: number | null;
}) {
  const { r } = useTema();
  // Number and unit come apart so that they can have different sizes. Without a unit the lower
  // line says only that the figure is per bird.
  const { son, birlik } = boshKgQismlari(yem.boshKg);
  return (
    <PulKarta style={uslub.karta}>
      <PulHalqa ulush={pulUlushi(yem.tiyin, jamiXarajatTiyin)} rang={r.pulAmber}>
        <Text {...BIR_QATOR} style={[uslub.boshiga, { color: r.matn }]}>
          {son}
        </Text>
        <Text {...BIR_QATOR} style={[uslub.boshigaIzohi, { color: r.matn2 }]}>
          {birlik ? `${birlik} / jo'ja` : "1 jo'jaga"}
        </Text>
      </PulHalqa>
      <View style={uslub.ong}>
        <PulKartaSarlavhasi nom="Yem" />
        <Text {...BIR_QATOR} style={[uslub.son, { color: r.matn }]}>
          {tonnaMatn(yem.kg)}
          <Text style={uslub.birlik}> tonna</Text>
        </Text>
        <Text style={[uslub.narx, { color: r.matn2 }]}>
          {yem.tiyin == null ? "narxi noma'lum" : `${pulMlnMatn(yem.tiyin)} mln so'm`}
        </Text>
      </View>
    </PulKarta>
  );
}

const uslub = StyleSheet.create({
  karta: { flexDirection: "row", alignItems: "center", gap: 16 },
  boshiga: { fontSize: 18, fontWeight: "700" },
  boshigaIzohi: { fontSize: 11 },
  ong: { flex: 1, minWidth: 0 },
  son: { fontSize: 27, fontWeight: "800", letterSpacing: -0.5 },
  birlik: { fontSize: 15, fontWeight: "600", letterSpacing: 0 },
  narx: { fontSize: 14 },
});
