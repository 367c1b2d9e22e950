/*
 * Lays out a picture and the given content side by side, centred vertically; the content takes the
 * width that the picture leaves.
 */
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { oraliq, radius } from "@/ui/theme/tokenlar";

interface Props {
  rasm: ReactNode;
  /**
   * Comes after the box's own style, so it can override padding or radius and add a background.
   */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A rounded box with a picture beside what it holds. */
export function RasmliQuti({ rasm, style, children }: Props) {
  return (
    <View style={[uslub.quti, style]}>
      {rasm}
      <View style={uslub.ichi}>{children}</View>
    </View>
  );
}

const uslub = StyleSheet.create({
  quti: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.md,
    padding: oraliq.md,
    borderRadius: radius.lg,
  },
  ichi: { flex: 1 },
});
