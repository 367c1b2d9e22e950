import { StyleSheet, View } from "react-native";
import type { TovuqTarixQatori } from "@/data/daily/javoblar";
import { sanaMatn } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Glif } from "@/ui/kit/Glif";
import { YaxlitQator } from "@/ui/kit/YaxlitQator";
import { YozuvBelgiChip, yozuvQiymatUslubi } from "@/ui/records/YozuvBelgiChip";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { hodisaBelgisi } from "./hodisaBelgisi";
import { qatorOqilishi, qatorSoni } from "./tovuqSoni";

interface Props {
  q: TovuqTarixQatori;
  /** The first row of its card draws no line above itself. */
  birinchi: boolean;
  onPress: () => void;
}

/** One change of a batch's heads. */
export function TarixQatoriKorinish({ q, birinchi, onPress }: Props) {
  const { r, u } = useTema();
  const kichik = [u.izoh, uslub.kichik];
  return (
    <YaxlitQator
      yorliq={qatorOqilishi(q)}
      onPress={onPress}
      style={[
        uslub.qator,
        !birinchi && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: r.chiziq },
      ]}
    >
      <Ikonka id={hodisaBelgisi(q.turi)} olcham={26} />
      <View style={uslub.matnlar}>
        <View style={uslub.satr}>
          <Text style={u.matnQalin}>{q.nom}</Text>
          {q.hujjat && <Text style={kichik}>{q.hujjat}</Text>}
          <Text style={[u.matnQalin, q.ozgarish > 0 && { color: r.yaxshi }, yozuvQiymatUslubi(r, q.holat)]}>
            {qatorSoni(q)}
          </Text>
          <YozuvBelgiChip holat={q.holat} />
          {q.fotoSoni > 0 && <Ikonka id="media.image" olcham={16} nom={`${q.fotoSoni} ta foto`} />}
          {q.izohBor && <Ikonka id="note.chat" olcham={16} nom="izoh bor" />}
        </View>
        <View style={uslub.satr}>
          <Ikonka id="time.clock" olcham={14} />
          <Text style={kichik}>
            {sanaMatn(q.yozilganSana)} {q.yozilganSoat}
          </Text>
          {q.partiyaKuni !== null && (
            <Text style={[kichik, uslub.chip, { backgroundColor: r.oraliqFon }]}>{q.partiyaKuni}-kun</Text>
          )}
        </View>
        <View style={uslub.satr}>
          <Ikonka id="people.accent" olcham={14} />
          <Text style={[kichik, uslub.kim]}>{q.kim || "noma'lum"}</Text>
          <Text style={[kichik, uslub.chip, { backgroundColor: r.oraliqFon }]}>
            {q.oldin === null ? "—" : sonMatn(q.oldin)} →{" "}
            <Text style={[uslub.keyin, { color: r.matn }]}>{sonMatn(q.keyin)}</Text>
          </Text>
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
  kim: { flexGrow: 1 },
  chip: { borderRadius: radius.sm, paddingHorizontal: 6, paddingVertical: 2 },
  keyin: { fontWeight: "700" },
});
