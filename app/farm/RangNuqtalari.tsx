import { Pressable, StyleSheet, View } from "react-native";
import { ENG_KICHIK_BOSISH, XOJALIK_RANGLARI } from "@/ui/theme/tokenlar";
import type { XojalikRangi } from "./qiyofa";

interface Props {
  tanlangan: XojalikRangi;
  /** Side of a disc, and of the ring around it. */
  disk: number;
  nishon: number;
  /** Between two rings. */
  oraliq: number;
  nofaol?: boolean;
  onTanla: (rang: XojalikRangi) => void;
}

const HALQA = 2;

/** The colours that a farm can wear. */
export function RangNuqtalari({ tanlangan, disk, nishon, oraliq, nofaol, onTanla }: Props) {
  const [tik, yon] = [(ENG_KICHIK_BOSISH - nishon) / 2, oraliq / 2];
  return XOJALIK_RANGLARI.map((rang, i) => (
    <Pressable
      key={rang}
      accessibilityRole="button"
      accessibilityLabel={`Rang ${i + 1}`}
      aria-selected={rang === tanlangan}
      hitSlop={{ top: tik, bottom: tik, left: yon, right: yon }}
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
