import { Pressable, StyleSheet, View } from "react-native";
import { XOJALIK_RANGLARI } from "@/ui/theme/tokenlar";
import type { XojalikRangi } from "./doira";

interface Props {
  tanlangan: XojalikRangi;
  /** Side of a disc, and of what the thumb can hit. */
  disk: number;
  nishon: number;
  hitSlop?: number;
  nofaol?: boolean;
  onTanla: (rang: XojalikRangi) => void;
}

const HALQA = 2;

/** The colours that a farm can wear. */
export function RangNuqtalari({ tanlangan, disk, nishon, hitSlop, nofaol, onTanla }: Props) {
  return XOJALIK_RANGLARI.map((rang, i) => (
    <Pressable
      key={rang}
      accessibilityRole="button"
      accessibilityLabel={`Rang ${i + 1}`}
      aria-selected={rang === tanlangan}
      hitSlop={hitSlop}
      disabled={nofaol}
      onPress={() => onTanla(rang)}
      style={[
        uslub.nishon,
        { width: nishon, height: nishon, borderRadius: nishon / 2 },
        { borderColor: rang === tanlangan ? rang : "transparent" },
      ]}
    >
      <View style={{ width: disk, height: disk, borderRadius: disk / 2, backgroundColor: rang }} />
    </Pressable>
  ));
}

const uslub = StyleSheet.create({
  nishon: { borderWidth: HALQA, alignItems: "center", justifyContent: "center" },
});
