/*
 * Draws a round checkbox that goes one way: a press reports through `onPress`, and once the task
 * is done the circle is filled and takes no more presses. It keeps no state, so the parent decides
 * when it changes.
 */
import { Pressable, StyleSheet } from "react-native";
import { Glif } from "@/ui/kit/Glif";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH } from "@/ui/theme/tokenlar";

interface Props {
  nom: string;
  bajarilgan: boolean;
  kechikkan: boolean;
  /**
   * Blocks presses while set, but leaves the look of the circle as it is.
   */
  band: boolean;
  onPress: () => void;
}

/**
 * Drawn smaller than the least touch size; `hitSlop` adds half of the difference on each side.
 * With a least size of 44 that would be (44 - 30) / 2 = 7.
 */
const OLCHAM = 30;

/** Marks a task as done. */
export function BajarildiDoira({ nom, bajarilgan, kechikkan, band, onPress }: Props) {
  const { r, u } = useTema();
  return (
    <Pressable
      role="checkbox"
      aria-label={bajarilgan ? `${nom}: bajarildi` : `${nom}: bajarildi deb belgilash`}
      aria-checked={bajarilgan}
      aria-disabled={bajarilgan || band}
      disabled={bajarilgan || band}
      hitSlop={(ENG_KICHIK_BOSISH - OLCHAM) / 2}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.doira,
        bajarilgan
          ? { backgroundColor: r.yaxshi }
          : { borderWidth: 2, borderColor: kechikkan ? r.yomon : r.matn3 },
        pressed && u.bosilgan,
      ]}
    >
      {bajarilgan && <Glif nom="check" olcham={20} rang={r.karta} />}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  doira: {
    width: OLCHAM,
    height: OLCHAM,
    borderRadius: OLCHAM / 2,
    alignItems: "center",
    justifyContent: "center",
  },
});
