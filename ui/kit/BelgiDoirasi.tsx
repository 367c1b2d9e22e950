import type { ReactNode } from "react";
import { View } from "react-native";

interface Props {
  olcham: number;
  fon: string;
  /** A glyph or picture; its name always stands beside the disc. */
  children: ReactNode;
}

/** A mark in the middle of a disc. */
export const BelgiDoirasi = ({ olcham, fon, children }: Props) => (
  <View
    aria-hidden
    importantForAccessibility="no-hide-descendants"
    style={{
      width: olcham,
      height: olcham,
      borderRadius: olcham / 2,
      backgroundColor: fon,
      alignItems: "center",
      justifyContent: "center",
    }}
  >
    {children}
  </View>
);
