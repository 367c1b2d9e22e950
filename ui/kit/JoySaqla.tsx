import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

interface Props {
  /** What will stand here: it is laid out, but neither seen, read out nor pressed. */
  namuna: ReactNode;
  /** What stands in its room meanwhile. */
  children?: ReactNode;
}

/** Keeps the room of a block that is on its way, so that the controls below it don't move when it comes. */
export function JoySaqla({ namuna, children }: Props) {
  return (
    <View style={uslub.joy}>
      <View aria-hidden importantForAccessibility="no-hide-descendants" style={[uslub.toliq, uslub.korinmas]}>
        {namuna}
      </View>
      <View style={[uslub.toliq, uslub.ustida]}>{children}</View>
    </View>
  );
}

const uslub = StyleSheet.create({
  // Side by side, the second drawn over the first: the room is as high as the higher one
  joy: { flexDirection: "row", alignItems: "center" },
  toliq: { width: "100%", flexShrink: 0 },
  ustida: { marginLeft: "-100%" },
  korinmas: { opacity: 0, pointerEvents: "none" },
});
