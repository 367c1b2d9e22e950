import type { ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { useFormaOlcham } from "./zichlik";

interface Props {
  style?: StyleProp<ViewStyle>;
  /** The gap between two fields by default. */
  gap?: number;
  /** Padding at both sides. */
  yon?: number;
  children?: ReactNode;
}

/** Stacks the blocks of a page. */
export function IchiQobiq({ style, gap, yon, children }: Props) {
  const { maydonOraliq } = useFormaOlcham();
  return (
    <View style={[style, { gap: gap ?? maydonOraliq }, yon !== undefined && { paddingHorizontal: yon }]}>
      {children}
    </View>
  );
}
