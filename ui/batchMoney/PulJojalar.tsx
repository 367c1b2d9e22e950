/*
 * Shows a split bar with a legend of counts below it, both from one call to `jojaSegmentlari`.
 * Each part's key leads through `RANGLAR` to a theme colour, so bar and legend agree. The number
 * that arrived comes in separately and isn't summed from the parts.
 */
import { StyleSheet, View } from "react-native";
import { sonMatn } from "@/domain/core/son";
import type { PartiyaPuli } from "@/domain/trade/partiyaPulJavobi";
import { type JojaSegmentKaliti, jojaSegmentlari } from "@/domain/trade/pulGrafigi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import type { RangNomi } from "@/ui/theme/tokenlar";
import { BIR_QATOR, PulKarta, PulKartaSarlavhasi, PulNuqtasi } from "./PulKarta";

/**
 * Holds names of theme colours, looked up in the current theme at render. A new segment key won't
 * compile until it has a colour here.
 */
const RANGLAR: Record<JojaSegmentKaliti, RangNomi> = {
  tirik: "pulYashil",
  chiqdi: "pulKok",
  nobud: "pulQizil",
  kochdi: "matn3",
};

/** Where the batch's chicks are now. */
export function PulJojalar({ jojalar, keldi }: { jojalar: PartiyaPuli["jojalar"]; keldi: number }) {
  const { r } = useTema();
  // Without bar parts the bar is left out, but the legend stays. Shares act as flex weights: 0.5,
  // 0.25 and 0.25 on a 204 wide bar with two gaps of 2 become 100, 50 and 50.
  const { afsona, chiziq } = jojaSegmentlari(jojalar);
  return (
    <PulKarta style={uslub.karta}>
      <PulKartaSarlavhasi nom="Jo'jalar" izoh={`${sonMatn(keldi)} keldi`} />
      {chiziq.length > 0 && (
        <View style={uslub.chiziq}>
          {chiziq.map(({ kalit, ulush }) => (
            <View key={kalit} style={{ flex: ulush, backgroundColor: r[RANGLAR[kalit]] }} />
          ))}
        </View>
      )}
      <View style={uslub.afsona}>
        {afsona.map(({ kalit, nom, son }) => (
          <View key={kalit} style={uslub.ustun}>
            <View style={uslub.nom}>
              <PulNuqtasi rang={r[RANGLAR[kalit]]} />
              <Text {...BIR_QATOR} style={[uslub.nomMatni, { color: r.matn2 }]}>
                {nom}
              </Text>
            </View>
            <Text {...BIR_QATOR} style={[uslub.son, { color: r.matn }]}>
              {sonMatn(son)}
            </Text>
          </View>
        ))}
      </View>
    </PulKarta>
  );
}

const uslub = StyleSheet.create({
  karta: { gap: 12 },
  chiziq: { flexDirection: "row", gap: 2, height: 12, borderRadius: 6, overflow: "hidden" },
  afsona: { flexDirection: "row", gap: 8 },
  ustun: { flex: 1, minWidth: 0 },
  nom: { flexDirection: "row", alignItems: "center", gap: 6 },
  nomMatni: { fontSize: 14, flexShrink: 1 },
  son: { fontSize: 19, fontWeight: "700" },
});
