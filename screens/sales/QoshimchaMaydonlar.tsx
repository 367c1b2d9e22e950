import { type ReactNode, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";

interface Props {
  nom: string;
  /** What it holds, in short. */
  qisqa: string;
  children: ReactNode;
}

/** Fields that few need, folded up at first. */
export function QoshimchaMaydonlar({ nom, qisqa, children }: Props) {
  const { r, u } = useTema();
  const [ochiq, setOchiq] = useState(false);
  return (
    <View style={uslub.blok}>
      <Pressable
        accessibilityRole="button"
        aria-label={nom}
        aria-expanded={ochiq}
        onPress={() => setOchiq(!ochiq)}
        style={({ pressed }) => [uslub.boshi, pressed && u.bosilgan]}
      >
        <Glif nom={ochiq ? "chevron-up" : "chevron-down"} olcham={22} rang={r.matn2} />
        <View style={uslub.matnlar}>
          <Text style={u.matnQalin}>{nom}</Text>
          <Text numberOfLines={1} style={u.izoh}>
            {qisqa}
          </Text>
        </View>
      </Pressable>
      {ochiq && children}
    </View>
  );
}

const uslub = StyleSheet.create({
  blok: { gap: oraliq.sm },
  boshi: { flexDirection: "row", alignItems: "center", gap: oraliq.sm, minHeight: ENG_KICHIK_BOSISH },
  matnlar: { flex: 1 },
});
