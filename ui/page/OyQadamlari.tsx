import { Pressable, StyleSheet, View } from "react-native";
import type { GlifNomi } from "@/ui/icons/glif";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, maketOlcham } from "@/ui/theme/tokenlar";

interface Props {
  nom: string;
  /** Whether an earlier or a later month may be shown. */
  oldingi: boolean;
  keyingi: boolean;
  onQadam: (qadam: -1 | 1) => void;
  birlik?: "oy" | "yil";
}

/** The name of a calendar's month, or year, between the buttons that change it. */
export function OyQadamlari({ nom, oldingi, keyingi, onQadam, birlik = "oy" }: Props) {
  const { r } = useTema();
  return (
    <View style={uslub.qator}>
      <Qadam nom={`Oldingi ${birlik}`} glif="chevron-left" ochiq={oldingi} onPress={() => onQadam(-1)} />
      <Text style={[maketMatn("oyNomi"), uslub.nom, { color: r.matn }]}>{nom}</Text>
      <Qadam nom={`Keyingi ${birlik}`} glif="chevron-right" ochiq={keyingi} onPress={() => onQadam(1)} />
    </View>
  );
}

interface QadamProps {
  nom: string;
  glif: GlifNomi;
  ochiq: boolean;
  onPress: () => void;
}

function Qadam({ nom, glif, ochiq, onPress }: QadamProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={nom}
      disabled={!ochiq}
      onPress={onPress}
      style={({ pressed }) => [uslub.qadam, !ochiq && uslub.yopiq, pressed && u.bosilgan]}
    >
      <Glif nom={glif} olcham={28} rang={r.matn} />
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", alignItems: "center" },
  nom: { flex: 1, textAlign: "center" },
  qadam: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
  },
  yopiq: { opacity: maketOlcham.kalendar.ochiqShaffof },
});
