/*
 * Draws a chip that works as a checkbox. It keeps no state: a press only calls `onPress`, and the
 * look changes once the caller passes a new `on`.
 */
import { Pressable, StyleSheet } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";
import { Glif } from "./Glif";

interface Props {
  matn: string;
  on: boolean;
  onPress: () => void;
}

/** A farm among those that an employee works on. */
export function XojalikChip({ matn, on, onPress }: Props) {
  // The check mark stands beside the colours, so the choice doesn't show by colour alone.
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={matn}
      aria-checked={on}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.chip,
        on
          ? { borderColor: r.urgu, backgroundColor: r.urguYumshoq }
          : { borderColor: r.chiziq, backgroundColor: r.karta },
        pressed && u.bosilgan,
      ]}
    >
      {on && <Glif nom="check" olcham={18} rang={r.urguMatn} />}
      <Text numberOfLines={1} style={[uslub.matn, { color: on ? r.urguMatn : r.matn }]}>
        {matn}
      </Text>
    </Pressable>
  );
}

/**
 * Half the least height as radius gives round ends: 24 for a height of 48. `maxWidth` and the
 * text's `flexShrink` cut a long name to one line, while the label still reads it whole.
 */
const uslub = StyleSheet.create({
  chip: {
    minHeight: ENG_KICHIK_BOSISH,
    maxWidth: "100%",
    borderRadius: ENG_KICHIK_BOSISH / 2,
    borderWidth: 1.5,
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: oraliq.lg,
  },
  matn: { flexShrink: 1, fontSize: 16, fontWeight: "600" },
});
