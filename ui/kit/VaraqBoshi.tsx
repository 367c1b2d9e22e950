/*
 * Draws the head of a confirming sheet: a round icon, a title, up to two smaller texts and
 * whatever the caller adds, all centred in one column. It holds no state; `xavfli` alone switches
 * the icon and its circle from the accent colours to those of danger.
 */
import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import type { GlifNomi } from "@/ui/icons/glif";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { Glif } from "./Glif";

interface Props {
  ikonka: GlifNomi;
  xavfli?: boolean;
  sarlavha: string;
  /**
   * Stands after the `maketMatn` style in the list, so this font size wins over one set there.
   */
  sarlavhaOlchami: number;
  ostki?: string;
  izoh?: string;
  children?: ReactNode;
}

/** The question of a sheet that asks before it acts. It scrolls, so that large letters never push the buttons out. */
export function VaraqBoshi({ ikonka, xavfli, sarlavha, sarlavhaOlchami, ostki, izoh, children }: Props) {
  const { r } = useTema();
  return (
    <ScrollView style={uslub.aylanma} contentContainerStyle={uslub.ustun}>
      <View style={[uslub.doira, { backgroundColor: xavfli ? r.yomonYumshoq : r.urguYumshoq }]}>
        <Glif nom={ikonka} olcham={34} rang={xavfli ? r.yomon : r.urgu} />
      </View>
      <Text
        accessibilityRole="header"
        style={[maketMatn("sahifaSarlavha"), uslub.matn, { fontSize: sarlavhaOlchami, color: r.matn }]}
      >
        {sarlavha}
      </Text>
      {ostki ? <Text style={[uslub.matn, uslub.ostki, { color: r.matn2 }]}>{ostki}</Text> : null}
      {izoh ? <Text style={[uslub.matn, uslub.izoh, { color: r.matn2 }]}>{izoh}</Text> : null}
      {children}
    </ScrollView>
  );
}

/**
 * A ScrollView grows by default. `flexGrow: 0` keeps it as tall as its content, and `flexShrink:
 * 1` lets it get shorter and scroll when space runs out.
 */
const uslub = StyleSheet.create({
  aylanma: { flexGrow: 0, flexShrink: 1 },
  ustun: { alignItems: "center", gap: oraliq.sm },
  doira: { width: 64, height: 64, borderRadius: 32, alignItems: "center", justifyContent: "center" },
  matn: { textAlign: "center" },
  ostki: { fontSize: 17 },
  izoh: { fontSize: 15, lineHeight: 21 },
});
