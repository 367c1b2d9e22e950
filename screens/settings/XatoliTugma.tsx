import type { ReactNode } from "react";
import { View } from "react-native";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { oraliq } from "@/ui/theme/tokenlar";

/** The button at the foot of a long form: at its top nobody would see why the save failed. */
export function XatoliTugma({ xato, children }: { xato: string | null; children: ReactNode }) {
  return (
    <View style={{ gap: oraliq.sm }}>
      {xato && <XabarQatori turi="xato" matn={xato} />}
      {children}
    </View>
  );
}
