import type { ReactNode } from "react";
import { View } from "react-native";

/** What changes in here is read out. The phone drops a view that draws nothing, and the region with it, unless told. */
export function JonliHudud({ children }: { children: ReactNode }) {
  return (
    <View aria-live="polite" collapsable={false}>
      {children}
    </View>
  );
}
