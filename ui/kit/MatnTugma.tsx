import { Pressable, StyleSheet } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

interface Props {
  matn: string;
  /** Spoken in place of the text, where that says too little by itself. */
  yorliq?: string;
  onPress: () => void;
  ochiq?: boolean;
  markazda?: boolean;
}

/** A link among the text of a page. */
export function MatnTugma({ matn, yorliq, onPress, ochiq = true, markazda = false }: Props) {
  const { u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={yorliq}
      disabled={!ochiq}
      hitSlop={{ left: oraliq.sm, right: oraliq.sm }}
      onPress={onPress}
      style={({ pressed }) => [
        u.matnTugma,
        markazda && uslub.markazda,
        !ochiq && uslub.yopiq,
        pressed && u.bosilgan,
      ]}
    >
      <Text style={u.matnTugmaMatn}>{matn}</Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({ markazda: { alignSelf: "center" }, yopiq: { opacity: 0.45 } });
