import { useState } from "react";
import { type LayoutChangeEvent, Pressable, StyleSheet, View } from "react-native";
import type { SuvOynaJavobi } from "@/data/water/javoblar";
import { suvPalitra } from "@/ui/theme/suvPalitralar";
import { suvQator } from "@/ui/theme/suvYozuvi";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { ikkinchiQatorOraligi } from "./joylashuv";

interface Props {
  amallar: SuvOynaJavobi["amallar"];
  tugaganSoni: number;
  onQoshish: () => void;
  onVaksina: () => void;
  onHisoblagich: () => void;
  onTugagan: () => void;
  /** The courses stand folded in one card: the second row moves to the foot of the first screen. */
  foldOstida?: boolean;
  korinishH: number | null;
}

/** What can be done about the water besides writing it down. */
export function SuvTugmalar({ amallar, tugaganSoni, foldOstida = false, korinishH, ...on }: Props) {
  const { r, rejim } = useTema();
  const p = suvPalitra[rejim].tugma;
  const [tepa, setTepa] = useState<number | null>(null);
  const [birinchiH, setBirinchiH] = useState<number | null>(null);
  const olchaH = (hodisa: LayoutChangeEvent) => setBirinchiH(hodisa.nativeEvent.layout.height);
  const birinchi = amallar.kurs || amallar.vaksina;
  const gap =
    birinchi || foldOstida ? ikkinchiQatorOraligi(foldOstida, korinishH, tepa, birinchi ? birinchiH : 0) : 0;
  return (
    <View onLayout={(hodisa) => setTepa(hodisa.nativeEvent.layout.y)}>
      {birinchi && (
        <View style={uslub.qator} onLayout={olchaH}>
          {amallar.kurs && (
            <Tugma
              matn="+ Qo'shish"
              nom="Suvga qo'shimcha qo'shish"
              rang={r.urguMatn}
              fon={p.qoshFon}
              chiziq={p.qoshChiziq}
              uzuq
              onPress={on.onQoshish}
            />
          )}
          {amallar.vaksina && (
            <Tugma
              matn="Vaksina berish"
              rang={r.axborot}
              fon={r.axborotYumshoq}
              chiziq={p.vkChiziq}
              onPress={on.onVaksina}
            />
          )}
        </View>
      )}
      <View style={[uslub.qator, { marginTop: gap }]}>
        <Tugma matn="Hisoblagich" rang={r.matn} fon={r.karta} chiziq={r.chiziq} onPress={on.onHisoblagich} />
        <Tugma
          matn="Tugagan"
          nom={`Tugagan kurslar, ${tugaganSoni}`}
          yon={`${tugaganSoni} ›`}
          rang={r.matn}
          fon={r.karta}
          chiziq={r.chiziq}
          onPress={on.onTugagan}
        />
      </View>
    </View>
  );
}

interface TugmaProps {
  matn: string;
  /** Spoken in place of the text. */
  nom?: string;
  yon?: string;
  rang: string;
  fon: string;
  chiziq: string;
  uzuq?: boolean;
  onPress: () => void;
}

function Tugma({ matn, nom = matn, yon, rang, fon, chiziq, uzuq = false, onPress }: TugmaProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={nom}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.tugma,
        { backgroundColor: fon, borderColor: chiziq, borderStyle: uzuq ? "dashed" : "solid" },
        pressed && u.bosilgan,
      ]}
    >
      <Text {...BITTA_QATOR} style={[suvQator("inter", 15), uslub.matn, { color: rang }]}>
        {matn}
      </Text>
      {yon && <Text style={[suvQator("inter", 15), { color: r.matn2 }]}>{yon}</Text>}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", gap: oraliq.sm },
  tugma: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: oraliq.sm,
    minHeight: ENG_KICHIK_BOSISH,
    paddingHorizontal: oraliq.md,
    borderWidth: 1,
    borderRadius: radius.lg,
  },
  matn: { fontWeight: "600", flexShrink: 1 },
});
