import { useEffect, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { Glif } from "@/ui/kit/Glif";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { tabMarkazi } from "./tabMarkazi";
import type { TablarProps } from "./turlar";

function markazYarat() {
  let yol: ScrollView | null = null;
  // A strip that slides as the page opens would take the tabs away from under a thumb
  let ochilgan = false;
  return {
    ...tabMarkazi((x) => {
      yol?.scrollTo({ x, animated: ochilgan });
      ochilgan = true;
    }),
    yolQoy(yangi: ScrollView | null) {
      yol = yangi;
    },
  };
}

/** A strip of tabs that scrolls the chosen one into its middle, once for each choice. */
export function Tablar<K extends string>(props: TablarProps<K>) {
  const { variantlar, tanlangan, onTanla, yumshoq = false, onYop, onUzoq, oxiri } = props;
  const { r, u } = useTema();
  const [markaz] = useState(markazYarat);
  useEffect(() => markaz.tanlandi(tanlangan), [markaz, tanlangan]);
  return (
    <ScrollView
      ref={(yol) => markaz.yolQoy(yol)}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      accessibilityRole="tablist"
      onLayout={(e) => markaz.olchandi({ oyna: e.nativeEvent.layout.width })}
      onContentSizeChange={(mazmun) => markaz.olchandi({ mazmun })}
      style={uslub.yol}
      contentContainerStyle={uslub.ichi}
    >
      {variantlar.map(({ kalit, nom, uzoqBosiladi }) => {
        const shu = kalit === tanlangan;
        const uzoq = onUzoq && uzoqBosiladi ? () => onUzoq(kalit) : undefined;
        const fon = shu ? (yumshoq ? r.urguYumshoq : r.urgu) : r.oraliqFon;
        const rang = shu ? (yumshoq ? r.urguMatn : r.karta) : r.matn;
        return (
          <View
            key={kalit}
            onLayout={(e) => markaz.tabOlchandi(kalit, e.nativeEvent.layout)}
            style={[uslub.tab, { backgroundColor: fon }]}
          >
            {/* Under the content, not around it: a button inside a tab would be lost to screen readers. */}
            <Pressable
              accessibilityRole="tab"
              aria-label={nom}
              aria-selected={shu}
              accessibilityHint={uzoq && "Uzoq bosing — nomini o‘zgartirish yoki olib tashlash"}
              onPress={() => onTanla(kalit)}
              onLongPress={uzoq}
              style={StyleSheet.absoluteFill}
            />
            <View aria-hidden style={[uslub.nom, onYop && uslub.yopiladi]}>
              <Text {...BITTA_QATOR} style={[u.matnQalin, { color: rang }]}>
                {nom}
              </Text>
            </View>
            {onYop && (
              <Pressable
                accessibilityRole="button"
                aria-label={`${nom} — yopish`}
                hitSlop={{ right: ENG_KICHIK_BOSISH - YOPISH_ENI }}
                onPress={() => onYop(kalit)}
                style={({ pressed }) => [uslub.yop, pressed && uslub.yopBosilgan]}
              >
                <View style={uslub.doira}>
                  <View style={[uslub.yopFoni, { backgroundColor: rang }]} />
                  <Glif nom="close-thick" olcham={11} rang={rang} />
                </View>
              </Pressable>
            )}
          </View>
        );
      })}
      {oxiri}
    </ScrollView>
  );
}

const YOPISH_ENI = 35;

const uslub = StyleSheet.create({
  yol: { flexGrow: 0 },
  ichi: { minWidth: "100%", gap: oraliq.sm },
  tab: {
    flexGrow: 1,
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: oraliq.sm,
    borderRadius: radius.md,
  },
  nom: { pointerEvents: "none" },
  // The middle of a tab is the tab's own, however short its name
  yopiladi: { minWidth: ENG_KICHIK_BOSISH, alignItems: "flex-end" },
  // What the thumb hits reaches from the name's end over the tab's edge, up to the next tab
  yop: {
    width: YOPISH_ENI,
    height: ENG_KICHIK_BOSISH,
    marginRight: -oraliq.sm,
    paddingLeft: 2,
    justifyContent: "center",
  },
  doira: { width: 18, height: 18, alignItems: "center", justifyContent: "center" },
  yopBosilgan: { opacity: 0.6 },
  yopFoni: { ...StyleSheet.absoluteFill, borderRadius: 9, opacity: 0.22 },
});
