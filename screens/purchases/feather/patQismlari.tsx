/*
 * Holds the sizes and pieces that are used in more than one place: the glass style, the card of
 * paid and owed sums, and the heading of a section. The card takes the glass from the hook and
 * fills two equal halves through one private component, with a thin divider between them. Colours
 * come from the theme at render time, while the layout is fixed in the style sheet at the bottom.
 */
import { StyleSheet, View, type ViewStyle } from "react-native";
import { bolinmasSumma } from "@/domain/trade/bolinmasPul";
import { XARID_XARAJAT_QARZ_IZOHI, XARID_XARAJAT_YAKUN_NOMLARI } from "@/domain/trade/xaridXarajat";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

// What the sheet of all spending and the page of one of its categories share, so that both look alike.

export const VARAQ_RADIUS = 28;
/** Least free height above. */
export const VARAQ_TEPA = 44;

export const QARZ_YORLIGI = "Qarz · biz to'laymiz";

/** The glass of the cards. */
export function useShisha(): ViewStyle {
  // Reads the theme through a hook, so call it at the top level of a component and not inside a
  // condition.
  const { r } = useTema();
  return { backgroundColor: r.patShisha, borderWidth: 1, borderColor: r.patShishaChegara };
}

interface TolovProps {
  tolangan: number | null;
  qarz: number | null;
  /** A debt shows in its colour. */
  qarzRangli?: boolean;
  /**
   * Space above the card, 6 unless the caller sets it.
   */
  ustki?: number;
}

/**
 * The debt takes its own colour when the caller asks for it and the amount is above zero; a null
 * or zero debt keeps the normal text colour.
 */
export function TolovKarta({ tolangan, qarz, qarzRangli = false, ustki = 6 }: TolovProps) {
  const { r } = useTema();
  const shisha = useShisha();
  return (
    <View style={[shisha, uslub.karta, { marginTop: ustki }]}>
      <Yarmi nom={XARID_XARAJAT_YAKUN_NOMLARI.TOLANGAN} tiyin={tolangan} rang={r.patMatn} />
      <View style={{ width: 1, backgroundColor: r.patChiziq }} />
      <Yarmi
        nom={QARZ_YORLIGI}
        tiyin={qarz}
        rang={qarzRangli && (qarz ?? 0) > 0 ? r.patQarz : r.patMatn}
        izoh={XARID_XARAJAT_QARZ_IZOHI}
      />
    </View>
  );
}

/**
 * The half is one accessible element, so name and sum are read together. The note goes to the
 * accessibility hint alone and is not drawn. A long sum shrinks to as little as 70 percent to stay
 * on one line.
 */
function Yarmi({
  nom,
  tiyin,
  rang,
  izoh,
}: {
  nom: string;
  tiyin: number | null;
  rang: string;
  izoh?: string;
}) {
  const { r } = useTema();
  return (
    <View accessible accessibilityHint={izoh} style={uslub.yarmi}>
      <Text numberOfLines={1} style={[uslub.nom, { color: r.patMatn2 }]}>
        {nom}
      </Text>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.7}
        style={[uslub.summa, { color: rang }]}
      >
        {bolinmasSumma(tiyin)}
      </Text>
    </View>
  );
}

export function PatBolimSarlavha({ chap, ong }: { chap: string; ong: string }) {
  const { r } = useTema();
  return (
    <View style={uslub.sarlavha}>
      <Text accessibilityRole="header" style={[uslub.chap, { color: r.patMatn2 }]}>
        {chap}
      </Text>
      <Text style={[uslub.ong, { color: r.patMatn2 }]}>{ong}</Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  karta: { flexDirection: "row", borderRadius: 18, paddingVertical: 12 },
  yarmi: { flex: 1, gap: 2, paddingHorizontal: 14 },
  nom: { fontSize: 12, fontWeight: "500" },
  summa: { fontSize: 18, fontWeight: "700" },
  sarlavha: {
    flexDirection: "row",
    alignItems: "baseline",
    justifyContent: "space-between",
    marginTop: 18,
    marginBottom: 8,
  },
  chap: { fontSize: 13, fontWeight: "700", letterSpacing: 0.6 },
  ong: { fontSize: 12 },
});
