import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { kundalikPanel } from "@/ui/theme/tokenlar";

/** Cards side by side in one block. */
export function PanelJuft({ children }: { children: ReactNode }) {
  return <View style={uslub.qator}>{children}</View>;
}

const uslub = StyleSheet.create({
  qator: { flex: 1, flexDirection: "row", gap: kundalikPanel.oraliq },
});
