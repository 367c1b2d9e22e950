import { useState } from "react";
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { useSessiya } from "@/data/session/turlar";
import { tortishQatorlari } from "@/domain/core/vaznKiritish";
import type { Tortish } from "@/domain/core/vaznQoralama";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

interface Props {
  nom: string;
  tortishlar: readonly Tortish[];
  onYop: () => void;
}

const QATOR = 32;
const KORINADIGAN = 280;
/** Rows are drawn in steps of so many: a place may hold a thousand. */
const QADAM = 15;

/** How the total of a place came about. */
export function TortishRoyxati({ nom, tortishlar, onYop }: Props) {
  const { r, u } = useTema();
  const kim = useSessiya().men?.foydalanuvchi.ism ?? null;
  const { qatorlar, jami, jamiYorliq, pastki } = tortishQatorlari(tortishlar, kim);
  const balandlik = Math.ceil(QATOR * useWindowDimensions().fontScale);
  const [birinchi, setBirinchi] = useState(0);
  const oxirgi = birinchi + Math.ceil(KORINADIGAN / QATOR) + 2 * QADAM;
  return (
    <View style={[uslub.quti, { backgroundColor: r.oraliqFon }]}>
      <View style={[u.qator, uslub.qator]}>
        <Text style={[u.matnQalin, uslub.matn]}>{`${nom} · jami qanday chiqqan`}</Text>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Yopish"
          onPress={onYop}
          style={uslub.yopish}
        >
          <Glif nom="close" olcham={20} rang={r.matn2} />
        </Pressable>
      </View>
      <ScrollView
        nestedScrollEnabled
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => {
          const qadam = Math.floor(nativeEvent.contentOffset.y / balandlik / QADAM);
          setBirinchi(Math.max(0, (qadam - 1) * QADAM));
        }}
        style={uslub.royxat}
        contentContainerStyle={{ height: balandlik * qatorlar.length, paddingTop: balandlik * birinchi }}
      >
        {qatorlar.slice(birinchi, oxirgi).map((q) => (
          <View key={q.nom} style={[u.qator, uslub.qator, { height: balandlik }]}>
            <Text numberOfLines={1} style={[u.matn, uslub.matn]}>
              {q.nom}
              {q.had ? <Text style={u.izoh}>{`  ${q.had}`}</Text> : null}
            </Text>
            <Text style={u.matn}>{q.kg}</Text>
          </View>
        ))}
      </ScrollView>
      <View style={[u.qator, uslub.qator, uslub.jami, { borderTopColor: r.ustun }]}>
        <Text style={[u.matnQalin, uslub.matn]}>{jamiYorliq}</Text>
        <Text style={u.matnQalin}>{jami}</Text>
      </View>
      <Text style={u.izoh}>{pastki}</Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  quti: { borderRadius: radius.md, paddingHorizontal: oraliq.md, paddingBottom: oraliq.sm },
  qator: { justifyContent: "space-between", gap: oraliq.sm },
  matn: { flexShrink: 1 },
  yopish: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    marginRight: -oraliq.md,
    alignItems: "center",
    justifyContent: "center",
  },
  royxat: { maxHeight: KORINADIGAN },
  jami: { borderTopWidth: 1, marginTop: oraliq.xs, paddingVertical: oraliq.xs },
});
