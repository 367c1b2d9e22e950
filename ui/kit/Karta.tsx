/*
 * Wraps its children in the theme's card style; the caller's style comes last and wins.
 */
import { View } from "react-native";
import { useTema } from "@/ui/theme/tema";
import type { KartaProps } from "./turlar";

export function Karta({ children, style }: KartaProps) {
  const { u } = useTema();
  return <View style={[u.karta, style]}>{children}</View>;
}
