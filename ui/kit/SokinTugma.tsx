import { Pressable, StyleSheet } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius, shrift } from "@/ui/theme/tokenlar";
import { useBoshlangichFokus } from "./boshlangichFokus";

interface Props {
  matn: string;
  /** Spoken in place of the text. */
  yorliq?: string;
  onPress: () => void;
  /** With an outline, filled, or a red text alone. */
  tur: "chetli" | "toliq" | "xavfli";
  /** Colour of the text while the button can be pressed; else it is grey. */
  ohang?: "urguMatn" | "yomon";
  ochiq?: boolean;
  boshlangichFokus?: boolean;
}

/** The quieter button under the main one of a dialog. */
export function SokinTugma(props: Props) {
  const { matn, yorliq, onPress, tur, ohang, ochiq = true, boshlangichFokus = false } = props;
  const { r, u } = useTema();
  const fokus = useBoshlangichFokus(boshlangichFokus);
  return (
    <Pressable
      {...fokus}
      accessibilityRole="button"
      aria-label={yorliq}
      disabled={!ochiq}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.tugma,
        tur === "chetli" && [uslub.chetli, { borderColor: r.chiziq }],
        tur === "toliq" && { backgroundColor: r.chiziq },
        pressed && tur !== "chetli" && u.bosilgan,
      ]}
    >
      <Text
        style={[
          u.matnQalin,
          uslub.matn,
          tur === "xavfli" && { color: r.yomon },
          ohang && { color: ochiq ? r[ohang] : r.matn3 },
        ]}
      >
        {matn}
      </Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  tugma: {
    minHeight: ENG_KICHIK_BOSISH + 4,
    borderRadius: radius.md,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: oraliq.lg,
    paddingVertical: oraliq.sm,
  },
  chetli: { minHeight: ENG_KICHIK_BOSISH, borderWidth: 1 },
  matn: { fontSize: shrift.tugma.olcham, textAlign: "center" },
});
