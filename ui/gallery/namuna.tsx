/*
 * Stacks gallery samples: one wrapper puts a caption above its children with a small gap, and the
 * other is the scrolling page that spaces those groups apart. Both take their text and screen
 * styles from the theme hook.
 */
import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

/** Rows of samples under a caption. */
export function Namuna({ nom, children }: { nom: string; children: ReactNode }) {
  const { u } = useTema();
  return (
    <View style={{ gap: oraliq.sm }}>
      <Text style={u.izoh}>{nom}</Text>
      {children}
    </View>
  );
}

/** A page of samples that scrolls. */
export function Namunalar({ children }: { children: ReactNode }) {
  const { u } = useTema();
  return (
    <ScrollView style={u.ekran} contentContainerStyle={[u.ekranIchi, { gap: oraliq.lg }]}>
      {children}
    </ScrollView>
  );
}
