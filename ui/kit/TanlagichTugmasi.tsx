/*
 * Draws a card-like button that shows the current choice and a down arrow. It opens nothing by
 * itself: the caller does that in `onPress`. The spoken label puts the word for choosing before
 * the text, so that it sounds like an action.
 */
import { Pressable, StyleSheet } from "react-native";
import { BelgiChiz } from "@/ui/icons/BelgiChiz";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { belgi as belgiOlchami, oraliq } from "@/ui/theme/tokenlar";
import { Glif } from "./Glif";
import type { TanlagichTugmasiProps } from "./turlar";

export function TanlagichTugmasi({ belgi, matn, onPress }: TanlagichTugmasiProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Tanlash: ${matn}`}
      onPress={onPress}
      style={({ pressed }) => [u.karta, u.tanlagich, pressed && u.bosilgan]}
    >
      <BelgiChiz belgi={belgi} olcham={belgiOlchami.orta} style={uslub.belgi} />
      <Text numberOfLines={1} style={[u.tanlagichMatn, uslub.matn]}>
        {matn}
      </Text>
      <Glif nom="chevron-down" olcham={24} rang={r.matn} />
    </Pressable>
  );
}

/**
 * The text fills the space between icon and arrow, and a long one is cut to a single line.
 */
const uslub = StyleSheet.create({ belgi: { marginRight: oraliq.md }, matn: { flex: 1 } });
