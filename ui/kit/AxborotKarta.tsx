import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { Glif } from "./Glif";

/** Says what one setting has done to another. */
export function AxborotKarta({ children }: { children: ReactNode }) {
  const { r } = useTema();
  return (
    <View style={[uslub.karta, { backgroundColor: r.axborotYumshoq }]}>
      <Glif nom="link-variant" olcham={22} rang={r.axborot} />
      <View style={uslub.ichi}>{children}</View>
    </View>
  );
}

const uslub = StyleSheet.create({
  karta: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.md,
    borderRadius: radius.lg,
    padding: oraliq.md,
  },
  ichi: { flex: 1 },
});
