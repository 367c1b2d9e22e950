/*
 * Shows the batch code as a rounded chip that calls back on a tap. It holds no state: the caller
 * passes the code in and opens the chooser.
 */
import { Pressable, StyleSheet } from "react-native";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

/**
 * The chip is drawn lower than the smallest touch size, and hitSlop gives back half of the
 * difference on each side. Changing this height moves the touch area with it.
 */
const CHIP_H = 36;

/** The batch that the whole tab shows; a tap chooses another one. */
export function PartiyaChipi({ kod, onPress }: { kod: string | undefined; onPress: () => void }) {
  const { r, u } = useTema();
  // Without a code the chip still needs something to tap, so the plain word stands in for it.
  const matn = kod ?? "Partiya";
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Partiya: ${matn}`}
      hitSlop={(ENG_KICHIK_BOSISH - CHIP_H) / 2}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.chip,
        { backgroundColor: r.karta, borderColor: r.chiziq },
        pressed && u.bosilgan,
      ]}
    >
      <Ikonka id="revavez.hen.hero" olcham={18} />
      <Text numberOfLines={1} style={[uslub.matn, { color: r.matn }]}>
        {matn}
      </Text>
      <Glif nom="chevron-down" olcham={18} rang={r.matn2} />
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  chip: {
    minHeight: CHIP_H,
    maxWidth: "50%",
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.xs,
    paddingHorizontal: oraliq.md,
    borderWidth: 1,
    borderRadius: radius.toliq,
  },
  matn: { flexShrink: 1, fontSize: 14, fontWeight: "600" },
});
