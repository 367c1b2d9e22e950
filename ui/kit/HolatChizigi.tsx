/*
 * Shows a one-line state message whose turi picks the background and, when nothing more specific
 * is given, the leading mark. The content is built once and put in a plain text view or, when
 * there is an onPress, in a button with a chevron. Bosh receives the same props and decides on the
 * mark by itself.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { BelgiChiz } from "@/ui/icons/BelgiChiz";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { belgi as belgiOlchami, oraliq, type RangNomi } from "@/ui/theme/tokenlar";
import { Glif } from "./Glif";
import type { HolatChizigiProps } from "./turlar";

/**
 * Holds names of theme colours, not the colours themselves; they are looked up in r at render, so
 * the line follows the current theme.
 */
const RANGLAR: Record<HolatChizigiProps["turi"], { fon: RangNomi; nuqta: RangNomi }> = {
  muvaffaqiyat: { fon: "yaxshiYumshoq", nuqta: "yaxshi" },
  axborot: { fon: "axborotYumshoq", nuqta: "axborot" },
  ogohlantirish: { fon: "ogohYumshoq", nuqta: "ogoh" },
};

export function HolatChizigi(props: HolatChizigiProps) {
  const { turi, matn, onPress, oxiri, belgisiz = false, ixcham = false } = props;
  const { r, u } = useTema();
  const chiziq = [u.holatChizigi, { backgroundColor: r[RANGLAR[turi].fon] }];
  const ichi = (
    <>
      {!belgisiz && <Bosh {...props} />}
      <Text style={[u.matn, uslub.matn]}>{matn}</Text>
      {oxiri}
      {onPress && <Glif nom="chevron-right" olcham={20} rang={r.matn2} />}
    </>
  );
  // The ixcham style, which lifts the minimum height, is applied only in this branch; a line that
  // can be pressed ignores it.
  if (!onPress) {
    return (
      <View accessibilityRole="text" style={[chiziq, ixcham && uslub.ixcham]}>
        {ichi}
      </View>
    );
  }
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [chiziq, pressed && u.bosilgan]}
    >
      {ichi}
    </Pressable>
  );
}

/**
 * The first match wins: an ikonka, then a belgi, then the alert glyph for a warning, and last a
 * dot in the colour of the turi. A warning with its own belgi therefore shows no alert glyph.
 */
function Bosh({ turi, belgi, ikonka }: HolatChizigiProps) {
  const { r, u } = useTema();
  if (ikonka) return <Ikonka id={ikonka} olcham={belgiOlchami.orta} style={uslub.belgi} />;
  if (belgi) return <BelgiChiz belgi={belgi} olcham={belgiOlchami.orta} style={uslub.belgi} />;
  if (turi === "ogohlantirish")
    return <Glif nom="alert-circle" olcham={22} rang={r.urgu} style={uslub.belgi} />;
  return <View style={[u.nuqta, { backgroundColor: r[RANGLAR[turi].nuqta] }]} />;
}

const uslub = StyleSheet.create({
  belgi: { marginRight: oraliq.sm },
  matn: { flex: 1 },
  ixcham: { minHeight: 0 },
});
