import { Pressable, StyleSheet } from "react-native";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, maketOlcham } from "@/ui/theme/tokenlar";

interface Props {
  matn: string;
  onPress: () => void;
  tur?: "asosiy" | "urgu" | "oddiy";
}

/** A button under a calendar. */
export function KalendarTugmasi({ matn, onPress, tur = "oddiy" }: Props) {
  const { r, u } = useTema();
  const asosiy = tur === "asosiy";
  const chet = tur === "oddiy" ? r.chiziq : r.urgu;
  const yozuv = { asosiy: r.karta, urgu: r.urguMatn, oddiy: r.matn }[tur];
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [
        uslub.tugma,
        { backgroundColor: asosiy ? r.urgu : r.karta, borderColor: chet },
        pressed && u.bosilgan,
      ]}
    >
      <Text style={[maketMatn("tayyorTugma"), { color: yozuv }]}>{matn}</Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  tugma: {
    flex: 1,
    minHeight: ENG_KICHIK_BOSISH,
    borderRadius: maketOlcham.kalendar.tayyorRadius,
    borderWidth: 1,
    alignItems: "center",
    justifyContent: "center",
  },
});
