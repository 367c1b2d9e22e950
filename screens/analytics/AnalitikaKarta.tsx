import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { maketOlcham } from "@/ui/theme/olchamlar";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";

interface Props {
  sarlavha?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A card of the analytics pages, under its label in capitals. */
export function AnalitikaKarta({ sarlavha, style, children }: Props) {
  const { r, u } = useTema();
  return (
    <View style={[u.karta, uslub.karta, style]}>
      {sarlavha !== undefined && (
        <Text accessibilityRole="header" style={[maketMatn("label"), { color: r.matn2 }]}>
          {sarlavha}
        </Text>
      )}
      {children}
    </View>
  );
}

/** In place of a chart or a list without days. */
export function IzohMatni({ matn }: { matn: string }) {
  const { r } = useTema();
  return <Text style={[maketMatn("kvNom"), { color: r.matn2 }]}>{matn}</Text>;
}

const uslub = StyleSheet.create({ karta: { gap: maketOlcham.karta.gap } });
