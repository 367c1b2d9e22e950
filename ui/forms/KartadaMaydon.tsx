import { StyleSheet, View } from "react-native";
import { BelgiChiz } from "@/ui/icons/BelgiChiz";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import type { KartadaMaydonProps } from "./turlar";

/** A card with a picture beside one or more fields. */
export function KartadaMaydon({ belgi, children }: KartadaMaydonProps) {
  const { r } = useTema();
  return (
    <View style={[uslub.karta, { backgroundColor: r.karta, borderColor: r.chiziq }]}>
      <BelgiChiz belgi={belgi} olcham={44} />
      <View style={uslub.maydonlar}>{children}</View>
    </View>
  );
}

const uslub = StyleSheet.create({
  karta: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.md,
    paddingVertical: oraliq.sm,
    paddingHorizontal: oraliq.md,
    borderWidth: 1,
    borderRadius: radius.lg,
  },
  maydonlar: { flex: 1 },
});
