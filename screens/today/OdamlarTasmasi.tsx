/*
 * Draws a strip of people that scrolls sideways, each with a round mark, a name and a count. It
 * keeps no choice of its own: the parent gives the chosen key, each item is compared with it, and
 * a press reports the item's key back. A press on the chosen item reports its key as well, so
 * clearing a choice is left to the parent.
 */
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import type { OdamBandi } from "@/data/tasks/tasma";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

interface Props {
  /**
   * Drawn in the order given. Their kalit serves as the React key, so it has to be unique within
   * the list.
   */
  odamlar: readonly OdamBandi[];
  /**
   * Null when nobody is chosen; no item matches then.
   */
  tanlangan: string | null;
  onOdam: (kalit: string) => void;
}

/** Whose tasks: the viewer's, an employee's, or what the app reminds of by itself. */
export function OdamlarTasmasi({ odamlar, tanlangan, onOdam }: Props) {
  return (
    <ScrollView
      horizontal
      nestedScrollEnabled
      showsHorizontalScrollIndicator={false}
      style={uslub.lenta}
      contentContainerStyle={uslub.ichi}
    >
      {odamlar.map((odam) => (
        <Odam key={odam.kalit} odam={odam} tanlangan={odam.kalit === tanlangan} onOdam={onOdam} />
      ))}
    </ScrollView>
  );
}

function Odam({ odam, tanlangan, onOdam }: { odam: OdamBandi; tanlangan: boolean; onOdam: Props["onOdam"] }) {
  const { r, u } = useTema();
  // A null harf puts the lightning sign where the letter would be. The badge appears only when
  // soni is above 0, though the label for screen readers gives the count even then, as "0 ochiq".
  // qizil colours nothing but the badge.
  const { kalit, ism, harf, tur, soni, qizil } = odam;
  // Being chosen wins over the kind: an "avto" item drops its warning colours while it is chosen.
  // belgi below tests in the same order, so the sign and the circle behind it stay a matching
  // pair.
  const fon = tanlangan ? r.urgu : tur === "avto" ? r.ogohYumshoq : r.oraliqFon;
  const belgi = tanlangan ? r.karta : tur === "avto" ? r.ogohKuchli : r.matn;
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={`${ism}: ${soni} ochiq`}
      aria-selected={tanlangan}
      onPress={() => onOdam(kalit)}
      style={({ pressed }) => [uslub.odam, pressed && u.bosilgan]}
    >
      <View style={[uslub.halqa, { borderColor: tanlangan ? r.urgu : "transparent" }]}>
        <View style={[uslub.doira, { backgroundColor: fon }]}>
          {harf == null ? (
            <Glif nom="lightning-bolt" olcham={28} rang={belgi} />
          ) : (
            <Text maxFontSizeMultiplier={1.3} style={[uslub.harf, { color: belgi }]}>
              {harf}
            </Text>
          )}
        </View>
        {soni > 0 && (
          <View
            style={[uslub.nishon, { backgroundColor: qizil ? r.yomon : r.matn, borderColor: r.ekranFon }]}
          >
            <Text maxFontSizeMultiplier={1.15} style={[uslub.soni, { color: r.sahifa }]}>
              {soni}
            </Text>
          </View>
        )}
      </View>
      <Text
        numberOfLines={1}
        style={[uslub.ism, tanlangan ? [uslub.qalin, { color: r.urguMatn }] : { color: r.matn }]}
      >
        {ism}
      </Text>
    </Pressable>
  );
}

/**
 * The ring keeps its border when not chosen, only transparent, so nothing moves on a press. Its
 * border of 2 on each side leaves 64 inside, and the circle of 58 stands in it with a gap of 3 all
 * round.
 */
const HALQA = 68;
const DOIRA = 58;

/**
 * The content is padded by the same oraliq.lg that the strip reaches out by, so the first item
 * still lines up with the page. The ring is 2 wider than its item of 66, which the gap of 14 takes
 * up.
 */
const uslub = StyleSheet.create({
  // Up to the edges of the page
  lenta: { flexGrow: 0, marginHorizontal: -oraliq.lg },
  ichi: { gap: 14, paddingHorizontal: oraliq.lg },
  odam: { width: 66, alignItems: "center", gap: oraliq.xs },
  halqa: {
    width: HALQA,
    height: HALQA,
    borderWidth: 2,
    borderRadius: HALQA / 2,
    alignItems: "center",
    justifyContent: "center",
  },
  doira: {
    width: DOIRA,
    height: DOIRA,
    borderRadius: DOIRA / 2,
    alignItems: "center",
    justifyContent: "center",
  },
  harf: { fontSize: 24, fontWeight: "700" },
  nishon: {
    position: "absolute",
    top: 0,
    right: 0,
    minWidth: 22,
    height: 22,
    paddingHorizontal: oraliq.xs,
    borderWidth: 2,
    borderRadius: radius.toliq,
    alignItems: "center",
    justifyContent: "center",
  },
  soni: { fontSize: 12, lineHeight: 16, fontWeight: "700", fontVariant: ["tabular-nums"] },
  ism: { maxWidth: 66, fontSize: 13, textAlign: "center" },
  qalin: { fontWeight: "700" },
});
