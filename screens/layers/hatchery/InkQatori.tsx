/*
 * Lays out one pressable list row: an icon tile on the left, then the name with its number, a
 * note, an optional badge and any extra children stacked beside it. Data comes only from props and
 * nothing is remembered between renders. The danger flag drives two things at once, the number's
 * colour and the strip on the row's edge, so they cannot disagree.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { Nishon } from "@/ui/kit/Nishon";
import { AJRATGICH_CHAP, guruhQatorJoyi } from "@/ui/kit/olchamlar";
import { Plitka } from "@/ui/kit/Plitka";
import type { NishonProps } from "@/ui/kit/turlar";
import { YaxlitQator } from "@/ui/kit/YaxlitQator";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

interface Props {
  /**
   * The divider is drawn at the top of a row, so the first row must set this to avoid a line above
   * the list.
   */
  birinchi: boolean;
  ikonka: IkonkaId;
  /** Colour of the icon's tile. */
  fon: string;
  nomi: string;
  izoh: string;
  son: string;
  /**
   * Its matn is also added to the row's label, so the badge's text is part of that label.
   */
  nishon?: NishonProps;
  /** Red number, and a red edge. */
  xavf?: boolean;
  onPress: () => void;
  children?: ReactNode;
}

/** A setting or a machine in a list. Its mark stands below the text: beside it, a narrow phone would cut both. */
export function InkQatori(props: Props) {
  const { birinchi, ikonka, fon, nomi, izoh, son, nishon, xavf = false, onPress, children } = props;
  const { r } = useTema();
  // The label joins name, note, number and badge text with commas. filter(Boolean) removes empty
  // strings and a missing badge, so no stray comma is left.
  return (
    <YaxlitQator
      yorliq={[nomi, izoh, son, nishon?.matn].filter(Boolean).join(", ")}
      onPress={onPress}
      style={[guruhQatorJoyi, uslub.qator]}
      bosilgan={{ backgroundColor: r.belgilangan }}
    >
      {!birinchi && <View style={[uslub.ajratgich, { backgroundColor: r.chiziq }]} />}
      {xavf && <View style={[uslub.chet, { backgroundColor: r.yomon }]} />}
      <Plitka ikonka={ikonka} fon={fon} />
      <View style={uslub.orta}>
        <View style={uslub.bosh}>
          <Text style={[uslub.nom, { color: r.matn }]}>{nomi}</Text>
          <Text style={[uslub.son, { color: xavf ? r.yomon : r.matn }]}>{son}</Text>
        </View>
        <Text style={[uslub.izoh, { color: r.matn2 }]}>{izoh}</Text>
        {nishon && (
          <View style={uslub.nishon}>
            <Nishon birSatr {...nishon} />
          </View>
        )}
        {children}
      </View>
    </YaxlitQator>
  );
}

/**
 * The divider and the edge strip are positioned absolutely and take no space, so the text stays in
 * the same place whether or not they are drawn.
 */
const uslub = StyleSheet.create({
  qator: { alignItems: "flex-start" },
  ajratgich: {
    position: "absolute",
    top: 0,
    left: AJRATGICH_CHAP,
    right: 0,
    height: StyleSheet.hairlineWidth,
  },
  chet: { position: "absolute", left: 0, top: 0, bottom: 0, width: 3 },
  orta: { flex: 1, minWidth: 0, gap: oraliq.xs },
  bosh: { flexDirection: "row", justifyContent: "space-between", gap: oraliq.sm },
  nom: { flex: 1, fontSize: 17, fontWeight: "600" },
  son: { fontSize: 17, fontWeight: "700", textAlign: "right" },
  izoh: { fontSize: 14 },
  nishon: { alignItems: "flex-start" },
});
