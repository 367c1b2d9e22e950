/*
 * Draws one pressable row for a spending category: the feather mark, the name, a line of details,
 * a thin bar, and the sum above its payment state. It keeps no state of its own; the parent hands
 * in the row, the scale for the bar and the current day, and hears of a press through the
 * callback. Names, colour and payment state are worked out first, then the same colour goes to the
 * mark, the share and the bar.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { type JamiSarfQatori, kategoriyaNomi, tomonSozi } from "@/data/purchases/xaridXarajat";
import type { SanaKalit } from "@/domain/core/turlar";
import { bolinmasPul, bolinmasSumma } from "@/domain/trade/bolinmasPul";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH } from "@/ui/theme/tokenlar";
import { PatBelgi } from "./PatBelgi";
import { patRangi, patToifaHolati, toifaChizigi, toifaOsti } from "./patTutamlari";

interface Props {
  x: JamiSarfQatori;
  /**
   * The first row has no top border, so the hairlines stand between rows and not above the list.
   */
  birinchi: boolean;
  /** The largest amount of all rows, which the bars are measured by. */
  engKatta: number;
  bugun: SanaKalit;
  onPress: () => void;
}

export function ToifaQatori({ x: { tomon, q, ulush }, birinchi, engKatta, bugun, onPress }: Props) {
  const { r, u } = useTema();
  // Tufts take their colour from this function too, so row and tuft match unless the category was
  // merged into the tuft of the rest.
  const rang = r[patRangi(tomon, q)];
  const nom = kategoriyaNomi(q, tomon);
  // A debt above zero gives the owed sum in the debt colour; zero or null reads as paid in the
  // muted colour.
  const holat = patToifaHolati(q);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${nom}, ${tomonSozi(tomon)} ${ulush}: ${bolinmasPul(q.tiyin)}`}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.qator,
        !birinchi && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: r.patChiziq },
        pressed && u.bosilgan,
      ]}
    >
      <PatBelgi rang={rang} />
      <View style={uslub.nomlar}>
        <Text numberOfLines={1} style={[uslub.nom, { color: r.patMatn }]}>
          {nom}
        </Text>
        <Text {...BITTA_QATOR} style={[uslub.osti, { color: r.patMatn2 }]}>
          <Text style={[uslub.ulush, { color: rang }]}>{ulush}</Text>
          {` · ${toifaOsti(tomon, q, bugun)}`}
        </Text>
        <View style={[uslub.yol, { backgroundColor: r.patChiziq }]}>
          <View
            style={[uslub.yol, { width: `${toifaChizigi(q.tiyin, engKatta)}%`, backgroundColor: rang }]}
          />
        </View>
      </View>
      <View style={uslub.ong}>
        <Text style={[uslub.summa, { color: r.patMatn }]}>{bolinmasSumma(q.tiyin)}</Text>
        <Text style={[uslub.osti, { color: holat.qarz ? r.patQarz : r.patMatn2 }]}>{holat.matn}</Text>
      </View>
      <Text style={[uslub.belgi, { color: r.patMatn2 }]}>›</Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  qator: {
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    paddingVertical: 10,
    paddingHorizontal: 12,
  },
  nomlar: { flex: 1, gap: 2 },
  nom: { fontSize: 15, fontWeight: "700" },
  osti: { fontSize: 12 },
  ulush: { fontWeight: "700" },
  yol: { height: 3, borderRadius: 2 },
  ong: { alignItems: "flex-end", gap: 2 },
  summa: { fontSize: 15, fontWeight: "700" },
  belgi: { fontSize: 18 },
});
