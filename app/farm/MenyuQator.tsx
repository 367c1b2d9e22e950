import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { Text, useKattaShrift } from "@/ui/theme/Text";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";
import { useDoiraTema } from "./doiraTemasi";

interface Props {
  matn: string;
  onPress?: () => void;
  xavfli?: boolean;
  /** At the right end. */
  ong?: ReactNode;
  nofaol?: boolean;
}

/** One line of the farm menu. */
export function MenyuQator({ matn, onPress, xavfli = false, ong, nofaol = false }: Props) {
  const d = useDoiraTema();
  const satr = useKattaShrift() ? 2 : 1;
  const ichi = (
    <>
      <Text numberOfLines={satr} style={[uslub.matn, { color: xavfli ? d.xavfli : d.matn }]}>
        {matn}
      </Text>
      {ong}
    </>
  );
  const uslublar = [uslub.qator, nofaol && uslub.nofaol];
  // A button of its own would hide the buttons at its right end from a screen reader
  if (!onPress) return <View style={uslublar}>{ichi}</View>;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={matn}
      disabled={nofaol}
      onPress={onPress}
      style={({ pressed }) => [uslublar, pressed && { backgroundColor: d.menyuBolak }]}
    >
      {ichi}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  qator: {
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    paddingHorizontal: oraliq.lg,
    paddingVertical: oraliq.xs,
  },
  nofaol: { opacity: 0.45 },
  matn: { flex: 1, fontSize: 16, fontWeight: "500" },
});
