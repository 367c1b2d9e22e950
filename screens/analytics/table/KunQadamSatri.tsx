/*
 * Draws a row with a step back, the chosen day and a step forward. The chosen index belongs to the
 * owner: a step only reports the new index through `onTanla`, and the row changes once `tanlangan`
 * comes back changed.
 */
import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { qadamHolati, qadamIndeks } from "@/ui/charts/tanlov";
import { Glif } from "@/ui/kit/Glif";
import { ENG_KICHIK_BOSISH } from "@/ui/theme/olchamlar";
import { useTema } from "@/ui/theme/tema";

interface Props {
  tanlangan: number;
  /** Number of points. */
  n: number;
  onTanla: (i: number) => void;
  /** Opens the chosen day. */
  onOch: (() => void) | null;
  /** The chosen day in words. */
  izoh: string;
  children: ReactNode;
}

/** The chosen day between the steps to its neighbours. */
export function KunQadamSatri({ tanlangan, n, onTanla, onOch, izoh, children }: Props) {
  const { u } = useTema();
  // Worked out anew on each render, so a step is closed or opened as soon as `tanlangan` or `n`
  // changes.
  const { orqaga, oldinga } = qadamHolati(tanlangan, n);
  // Called while rendering to make a handler; the index itself is worked out on the press. With
  // `tanlangan` 3, `qadam(-1)` reports `qadamIndeks(3, -1, n)`.
  const qadam = (yon: -1 | 1) => () => onTanla(qadamIndeks(tanlangan, yon, n));
  return (
    <View style={uslub.qator}>
      <Qadam nom="Oldingi kun" glif="chevron-left" ochiq={orqaga} onPress={qadam(-1)} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${izoh}. Kunni ochish`}
        disabled={!onOch}
        onPress={onOch ?? undefined}
        style={({ pressed }) => [uslub.orta, pressed && u.bosilgan]}
      >
        {children}
      </Pressable>
      <Qadam nom="Keyingi kun" glif="chevron-right" ochiq={oldinga} onPress={qadam(1)} />
    </View>
  );
}

interface QadamProps {
  nom: string;
  glif: "chevron-left" | "chevron-right";
  /**
   * False both blocks the press and draws the glyph in the colour of the lines.
   */
  ochiq: boolean;
  onPress: () => void;
}

function Qadam({ nom, glif, ochiq, onPress }: QadamProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={nom}
      disabled={!ochiq}
      onPress={onPress}
      style={({ pressed }) => [uslub.qadam, pressed && u.bosilgan]}
    >
      <Glif nom={glif} olcham={24} rang={ochiq ? r.matn : r.chiziq} />
    </Pressable>
  );
}

/**
 * The steps are squares of the smallest press size and the middle takes the rest, so the steps
 * keep their place whatever the length of the day's text.
 */
const uslub = StyleSheet.create({
  qator: { flexDirection: "row", alignItems: "center" },
  qadam: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
  },
  orta: { flex: 1, minHeight: ENG_KICHIK_BOSISH, justifyContent: "center" },
});
