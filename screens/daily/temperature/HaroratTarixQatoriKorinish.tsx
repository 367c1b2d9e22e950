import { type HaroratOlchovi, haroratTarixKorinishi } from "@/domain/core/haroratYozuvi";
import type { YozuvHolati } from "@/domain/core/yozuvHolati";
import { Ikonka } from "@/ui/icons/Ikonka";
import { TarixQatori } from "@/ui/records/TarixQatori";
import { YozuvBelgiChip, yozuvQiymatUslubi } from "@/ui/records/YozuvBelgiChip";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { radius } from "@/ui/theme/tokenlar";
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
  return (
    <TarixQatori
      belgi="utility.temperature"
      yorliq={k.oqish}
      birinchi={birinchi}
      onPress={onPress}
      vaqt={k.vaqt}
      chiplar={[k.yoshChip, k.kochirilgan]}
      kim={k.kim}
    >
      <Text style={[u.matnQalin, rang && { color: r[rang.matn] }, yozuvQiymatUslubi(r, holat)]}>
        {k.qiymatMatni}
      </Text>
      <YozuvBelgiChip holat={holat} />
      {k.ogish && rang && (
        <Text style={[NISHON, { backgroundColor: r[rang.fon], color: r[rang.matn] }]}>{k.ogish.soz}</Text>
      )}
      {k.fotoSoni > 0 && <Ikonka id="media.image" olcham={16} />}
      {k.izohBor && <Ikonka id="note.chat" olcham={16} />}
    </TarixQatori>
  );
}

const NISHON = {
  borderRadius: radius.sm,
  paddingHorizontal: 6,
  paddingVertical: 2,
  fontSize: 11,
  fontWeight: "700",
} as const;
