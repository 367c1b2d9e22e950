/*
 * Draws a course as a row of dots whose look depends on whether the day is past, today or still to
 * come. The caller works out the list of days and the two flags; this code turns them into shapes
 * and marks. The row is hidden from screen readers, so whoever uses it has to put the same facts
 * into words.
 */
import { StyleSheet, View } from "react-native";
import type { KursNuqtasi } from "@/domain/core/kursVaqti";
import { suvQator } from "@/ui/theme/suvYozuvi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

/**
 * Today's ring spreads 2 + 2 = 4 px beyond its dot, exactly the gap, so it reaches the next dot
 * without covering it. Raise the gap along with the ring.
 */
const NUQTA = { olcham: 12, gap: 4, halqaIchki: 2, halqaTashqi: 2, kelChegara: 1.5 };
/** The days to come of a course without an end. */
const SONUVCHI = [0.3, 0.14];

interface Props {
  nuqtalar: readonly KursNuqtasi[];
  cheksiz: boolean;
  /** Earlier days are left out. */
  kesilgan: boolean;
  rang: string;
  fon: string;
  ixcham?: boolean;
}

/** A dot for each day of a course. */
export function KursNuqtalari({ nuqtalar, cheksiz, kesilgan, rang, fon, ixcham = false }: Props) {
  const { r } = useTema();
  // The first shadow lies on top of the second: 2 px in the card's colour hide the inner part of
  // the 4 px in the course's colour, which leaves a gap and then a 2 px ring. Shadows take no room
  // in the layout, so today's dot does not push its neighbours.
  const halqa = `0px 0px 0px ${NUQTA.halqaIchki}px ${r.karta}, 0px 0px 0px ${NUQTA.halqaIchki + NUQTA.halqaTashqi}px ${rang}`;
  // Keyed by the values of KursNuqtasi; a new kind of day needs its entry here.
  const uslublar = {
    OTGAN: { backgroundColor: rang },
    BUGUN: { backgroundColor: rang, boxShadow: halqa },
    KELADI: { backgroundColor: fon, borderWidth: NUQTA.kelChegara, borderColor: rang, opacity: 0.75 },
  };
  const belgi = [suvQator("inter", 12, 1), { color: rang }];
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[uslub.qator, { marginTop: ixcham ? 4 : 7 }]}
    >
      {kesilgan && <Text style={belgi}>…</Text>}
      {nuqtalar.map((tur, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a day has nothing but its place
        <View key={i} style={[uslub.nuqta, uslublar[tur]]} />
      ))}
      {cheksiz &&
        SONUVCHI.map((opacity) => (
          <View key={opacity} style={[uslub.nuqta, { backgroundColor: rang, opacity }]} />
        ))}
      {cheksiz && <Text style={belgi}>∞</Text>}
    </View>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: NUQTA.gap },
  nuqta: { width: NUQTA.olcham, height: NUQTA.olcham, borderRadius: NUQTA.olcham / 2 },
});
