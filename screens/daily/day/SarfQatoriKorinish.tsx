import { StyleSheet, View } from "react-native";
import type { SarfYozuvi } from "@/data/daily/javoblar";
import { sanaMatn } from "@/domain/core/sana";
import { yoshMatni } from "@/domain/core/sarf";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Glif } from "@/ui/kit/Glif";
import { TarixQatori } from "@/ui/records/TarixQatori";
import { YozuvBelgiChip, yozuvQiymatUslubi } from "@/ui/records/YozuvBelgiChip";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { qatorMiqdori, SARF_TURLARI, type SarfTuri } from "./sarfTurlari";

interface Props {
  q: SarfYozuvi;
  turi: SarfTuri;
  /** The age's unit. */
  birlik: string;
  birinchi: boolean;
  onPress: () => void;
}

const HOLAT_SOZI: Record<SarfYozuvi["holat"], string | null> = {
  AMALDAGI: null,
  BEKOR: "o'chirilgan",
  TUZATILGAN: "tahrirlangan",
};

/** One giving of feed or water in the history. */
export function SarfQatoriKorinish({ q, turi, birlik, birinchi, onPress }: Props) {
  const { r, u } = useTema();
  const miqdor = qatorMiqdori(q, turi);
  const tuzatish = q.tuzatish && ["Tuzatish", q.tuzatish.raqam].filter(Boolean).join(" ");
  const vaqt = `${sanaMatn(q.yozilganSana)} ${q.yozilganSoat}`;
  const yosh = yoshMatni(q.yosh ?? q.partiyaKuni, birlik);
  const rasmlar = q.fotoSoni > 0 ? `${q.fotoSoni} ta rasm` : null;
  const aytiladi = [
    tuzatish,
    miqdor,
    HOLAT_SOZI[q.holat],
    q.yemTuri,
    vaqt,
    yosh,
    q.kim || "yozgan noma'lum",
    q.izoh && "izoh bor",
    rasmlar,
  ];
  return (
    <TarixQatori
      belgi={q.tuzatish ? "doc.outline" : SARF_TURLARI[turi].belgi}
      yorliq={aytiladi.filter(Boolean).join(", ")}
      birinchi={birinchi}
      onPress={onPress}
      vaqt={vaqt}
      chiplar={[yosh]}
      kim={q.kim || "noma'lum"}
    >
      <Text style={[u.matnQalin, yozuvQiymatUslubi(r, q.holat)]}>{miqdor}</Text>
      <YozuvBelgiChip holat={q.holat} />
      {q.yemTuri && <Text style={[u.izoh, uslub.qisiladi]}>{q.yemTuri}</Text>}
      {tuzatish && (
        <View style={[uslub.nishon, { backgroundColor: r.ogohYumshoq }]}>
          <Glif nom="pencil" olcham={12} rang={r.ogohMatn} />
          <Text style={[uslub.nishonMatni, { color: r.ogohMatn }]}>{tuzatish}</Text>
        </View>
      )}
      {rasmlar && <Ikonka id="media.image" olcham={16} nom={rasmlar} />}
      {q.izoh && <Ikonka id="note.chat" olcham={16} nom="izoh bor" />}
    </TarixQatori>
  );
}

const uslub = StyleSheet.create({
  qisiladi: { flexShrink: 1 },
  nishonMatni: { fontSize: 12 },
  nishon: {
    flexDirection: "row",
    alignItems: "center",
    gap: 2,
    paddingHorizontal: oraliq.sm - 2,
    paddingVertical: 2,
    borderRadius: radius.sm,
  },
});
