import type { TovuqTarixQatori } from "@/data/daily/javoblar";
import { sanaMatn } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import { Ikonka } from "@/ui/icons/Ikonka";
import { TarixQatori } from "@/ui/records/TarixQatori";
import { YozuvBelgiChip, yozuvQiymatUslubi } from "@/ui/records/YozuvBelgiChip";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { hodisaBelgisi } from "./hodisaBelgisi";
import { qatorOqilishi, qatorSoni } from "./tovuqSoni";

interface Props {
  q: TovuqTarixQatori;
  birinchi: boolean;
  onPress: () => void;
}

/** One change of a batch's heads. */
export function TarixQatoriKorinish({ q, birinchi, onPress }: Props) {
  const { r, u } = useTema();
  return (
    <TarixQatori
      belgi={hodisaBelgisi(q.turi)}
      yorliq={qatorOqilishi(q)}
      birinchi={birinchi}
      onPress={onPress}
      vaqt={`${sanaMatn(q.yozilganSana)} ${q.yozilganSoat}`}
      chiplar={[q.partiyaKuni == null ? null : `${q.partiyaKuni}-kun`]}
      kim={q.kim || "noma'lum"}
      ozgarish={{ oldin: q.oldin == null ? "—" : sonMatn(q.oldin), keyin: sonMatn(q.keyin) }}
    >
      <Text style={u.matnQalin}>{q.nom}</Text>
      {q.hujjat && <Text style={[u.izoh, { fontSize: 13, flexShrink: 1 }]}>{q.hujjat}</Text>}
      <Text style={[u.matnQalin, q.ozgarish > 0 && { color: r.yaxshi }, yozuvQiymatUslubi(r, q.holat)]}>
        {qatorSoni(q)}
      </Text>
      <YozuvBelgiChip holat={q.holat} />
      {q.fotoSoni > 0 && <Ikonka id="media.image" olcham={16} nom={`${q.fotoSoni} ta foto`} />}
      {q.izohBor && <Ikonka id="note.chat" olcham={16} nom="izoh bor" />}
    </TarixQatori>
  );
}
