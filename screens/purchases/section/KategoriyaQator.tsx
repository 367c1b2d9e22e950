/*
 * Renders one category as a pressable row: picture, name with a note, then the sum with an
 * optional status. The texts are worked out from the same `q` and `tomon`, so they cannot drift
 * apart, and the row keeps no state and leaves the tap to its caller.
 */
import { StyleSheet, View } from "react-native";
import {
  kategoriyaIzohi,
  kategoriyaNomi,
  toifaHolati,
  type XaridXarajatQatori,
} from "@/data/purchases/xaridXarajat";
import type { SanaKalit } from "@/domain/core/turlar";
import { bolinmasPul, bolinmasSumma } from "@/domain/trade/bolinmasPul";
import { Glif } from "@/ui/kit/Glif";
import { YaxlitQator } from "@/ui/kit/YaxlitQator";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";
import { KategoriyaDoirasi } from "./Doira";

interface Props {
  q: XaridXarajatQatori;
  tomon: string;
  bugun: SanaKalit;
  /**
   * The first row draws no top border, so hairlines stand between rows and not above the list.
   */
  birinchi: boolean;
  onPress: () => void;
}

/** One category of a side, with what it cost. */
export function KategoriyaQator({ q, tomon, bugun, birinchi, onPress }: Props) {
  const { r, u } = useTema();
  const nom = kategoriyaNomi(q, tomon);
  const holat = toifaHolati(q);
  // The status is appended to this label when there is one, giving "name: sum, status". The red
  // colour is therefore not the sole sign of a status that needs attention.
  const yorliq = `${nom}: ${bolinmasPul(q.tiyin)}`;
  return (
    <YaxlitQator
      yorliq={holat ? `${yorliq}, ${holat.matn}` : yorliq}
      onPress={onPress}
      style={[uslub.qator, !birinchi && [uslub.chiziqli, { borderTopColor: r.chiziq }]]}
    >
      <KategoriyaDoirasi {...q} tomon={tomon} />
      <View style={uslub.nomlar}>
        <Text numberOfLines={2} style={u.matnQalin}>
          {nom}
        </Text>
        <Text style={u.izoh}>{kategoriyaIzohi(q, tomon, bugun)}</Text>
      </View>
      <View style={uslub.ong}>
        <Text style={u.matnQalin}>{bolinmasSumma(q.tiyin)}</Text>
        {holat && (
          <Text style={[u.izoh, uslub.holat, holat.qizil && [uslub.qizil, { color: r.xaridQarz }]]}>
            {holat.matn}
          </Text>
        )}
      </View>
      <Glif nom="chevron-right" olcham={20} rang={r.matn2} />
    </YaxlitQator>
  );
}

/**
 * The sum may take at most half of the row, which leaves a long name room to wrap onto its second
 * line.
 */
const uslub = StyleSheet.create({
  qator: {
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    paddingVertical: oraliq.md,
    paddingLeft: oraliq.md,
    paddingRight: oraliq.sm,
  },
  chiziqli: { borderTopWidth: StyleSheet.hairlineWidth },
  nomlar: { flex: 1, gap: 2 },
  ong: { alignItems: "flex-end", gap: 2, maxWidth: "50%" },
  holat: { textAlign: "right" },
  qizil: { fontWeight: "600" },
});
