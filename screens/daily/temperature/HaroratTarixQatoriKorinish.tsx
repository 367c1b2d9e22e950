import { StyleSheet, View } from "react-native";
import { type HaroratOlchovi, haroratTarixKorinishi } from "@/domain/core/haroratYozuvi";
import type { YozuvHolati } from "@/domain/core/yozuvHolati";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Glif } from "@/ui/kit/Glif";
import { YaxlitQator } from "@/ui/kit/YaxlitQator";
import { YozuvBelgiChip, yozuvQiymatUslubi } from "@/ui/records/YozuvBelgiChip";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { haroratRangi } from "./haroratRangi";

interface Props {
  q: HaroratOlchovi;
  birinchi: boolean;
  onPress: () => void;
}

function olchovHolati(q: Pick<HaroratOlchovi, "bekor" | "tuzatilgan">): YozuvHolati {
  if (q.bekor) return "BEKOR";
  return q.tuzatilgan ? "TUZATILGAN" : "AMALDAGI";
}

/** One reading in the history of a batch's temperatures. */
export function HaroratTarixQatoriKorinish({ q, birinchi, onPress }: Props) {
  const { r, u } = useTema();
  const k = haroratTarixKorinishi(q);
  const holat = olchovHolati(q);
  const rang = k.ogish && haroratRangi(k.ogish.holat);
  const kichik = [u.izoh, uslub.kichik];
  return (
    <YaxlitQator
      yorliq={k.oqish}
      onPress={onPress}
      style={[
        uslub.qator,
        !birinchi && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: r.chiziq },
      ]}
    >
      <Ikonka id="utility.temperature" olcham={26} />
      <View style={uslub.matnlar}>
        <View style={uslub.satr}>
          <Text style={[u.matnQalin, rang && { color: r[rang.matn] }, yozuvQiymatUslubi(r, holat)]}>
            {k.qiymatMatni}
          </Text>
          <YozuvBelgiChip holat={holat} />
          {k.ogish && rang && (
            <View style={[uslub.chip, { backgroundColor: r[rang.fon] }]}>
              <Text style={[uslub.chipMatni, { color: r[rang.matn] }]}>{k.ogish.soz}</Text>
            </View>
          )}
          {k.fotoSoni > 0 && <Ikonka id="media.image" olcham={14} />}
          {k.izohBor && <Ikonka id="note.chat" olcham={14} />}
        </View>
        <View style={uslub.satr}>
          <Ikonka id="time.clock" olcham={14} />
          <Text style={kichik}>{k.vaqt}</Text>
          {[k.yoshChip, k.kochirilgan].map(
            (matn) =>
              matn && (
                <View key={matn} style={[uslub.chip, { backgroundColor: r.oraliqFon }]}>
                  <Text style={[uslub.chipMatni, { color: r.matnOrta }]}>{matn}</Text>
                </View>
              ),
          )}
        </View>
        <View style={uslub.satr}>
          <Ikonka id="people.accent" olcham={14} />
          <Text style={kichik}>{k.kim}</Text>
        </View>
      </View>
      <Glif nom="chevron-right" olcham={22} rang={r.matn2} />
    </YaxlitQator>
  );
}

const uslub = StyleSheet.create({
  qator: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.md,
    minHeight: ENG_KICHIK_BOSISH,
    paddingVertical: oraliq.md,
  },
  matnlar: { flex: 1, minWidth: 0, gap: 3 },
  satr: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 6, rowGap: 2 },
  kichik: { fontSize: 13, flexShrink: 1 },
  chip: { borderRadius: radius.sm, paddingHorizontal: 6, paddingVertical: 2 },
  chipMatni: { fontSize: 11, fontWeight: "700" },
});
