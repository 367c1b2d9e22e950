/*
 * Draws a checkbox row with a check circle, a title and a line under it. The row holds no state:
 * `on` comes from the caller, and a tap just calls `onPress`. Two flags block it, and they differ
 * in looks while sharing the same disabled behaviour.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { Glif } from "./Glif";
import { guruhQatorJoyi } from "./olchamlar";
import { TANLOV_DOIRA, TanlovDoira } from "./TanlovDoira";

interface Props {
  sarlavha: string;
  /**
   * Shown under the title and spoken after it, in one label.
   */
  ostki: string;
  /**
   * A tap changes this only if the caller passes a new value.
   */
  on: boolean;
  /**
   * Blocks taps like `yopilgan`, but without the lock icon.
   */
  nofaol?: boolean;
  /** Can't be chosen any more. */
  yopilgan?: boolean;
  /** The first row draws no line above itself. */
  birinchi: boolean;
  onPress: () => void;
}

/** One of several options that can be on together. */
export function RadioQator({
  sarlavha,
  ostki,
  on,
  nofaol = false,
  yopilgan = false,
  birinchi,
  onPress,
}: Props) {
  const { r, u } = useTema();
  // Either flag disables the press and removes the highlight of a chosen row. The circle still
  // receives both flags apart, since it draws them differently, and for the title colour
  // `yopilgan` wins when both are set.
  const yopiq = nofaol || yopilgan;
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={`${sarlavha}, ${ostki}`}
      aria-checked={on}
      disabled={yopiq}
      onPress={onPress}
      style={({ pressed }) => [
        guruhQatorJoyi,
        on && !yopiq && { backgroundColor: r.belgilangan },
        pressed && u.bosilgan,
      ]}
    >
      {!birinchi && <View style={[uslub.chiziq, { backgroundColor: r.chiziq }]} />}
      <TanlovDoira on={on} nofaol={nofaol} yopilgan={yopilgan} />
      <View style={uslub.matnlar}>
        <Text
          numberOfLines={1}
          style={[u.matnQalin, { color: yopilgan ? r.matn3 : nofaol ? r.matn2 : r.matn }]}
        >
          {sarlavha}
        </Text>
        <View style={uslub.ostki}>
          {yopilgan && <Glif nom="lock-outline" olcham={14} rang={r.matn2} />}
          <Text numberOfLines={1} style={[u.izoh, uslub.ostkiMatn]}>
            {ostki}
          </Text>
        </View>
      </View>
    </Pressable>
  );
}

/**
 * The dividing line starts after the side padding, the circle's 26 and the gap, so it lines up
 * with the text. It is positioned absolutely and adds no height to the row.
 */
const uslub = StyleSheet.create({
  chiziq: {
    position: "absolute",
    top: 0,
    right: 0,
    left: guruhQatorJoyi.paddingHorizontal + TANLOV_DOIRA + guruhQatorJoyi.gap,
    height: StyleSheet.hairlineWidth,
  },
  matnlar: { flex: 1, minWidth: 0 },
  ostki: { flexDirection: "row", alignItems: "center", gap: oraliq.xs },
  ostkiMatn: { flexShrink: 1 },
});
