/*
 * Draws a small rounded label whose colours follow its kind. The kind picks a pair of colour names
 * from the table, and the current theme turns those names into real colours at render, so the
 * table itself holds nothing that depends on the theme.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, type RangNomi, radius } from "@/ui/theme/tokenlar";
import type { NishonProps } from "./turlar";

/**
 * `Record` over the kinds makes the compiler demand a pair for a newly added kind.
 */
const RANGLAR: Record<NishonProps["turi"], { fon: RangNomi; matn: RangNomi }> = {
  ogohlantirish: { fon: "ogohYumshoq", matn: "ogoh" },
  xato: { fon: "yomonYumshoq", matn: "yomon" },
  axborot: { fon: "axborotYumshoq", matn: "axborot" },
  muvaffaqiyat: { fon: "yaxshiYumshoq", matn: "yaxshi" },
  neytral: { fon: "chiziq", matn: "matnOrta" },
};

export function Nishon({ matn, turi, birSatr = false }: NishonProps) {
  // With `birSatr` the text keeps to one line and may shrink to 85% of its size; without it the
  // spread of `false` adds no props and the text can wrap.
  const { r, u } = useTema();
  const ranglar = RANGLAR[turi];
  return (
    <View style={[uslub.nishon, { backgroundColor: r[ranglar.fon] }]}>
      <Text
        {...(birSatr && { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.85 })}
        style={[u.izoh, uslub.matn, { color: r[ranglar.matn] }]}
      >
        {matn}
      </Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  nishon: { borderRadius: radius.sm, paddingHorizontal: oraliq.sm, paddingVertical: oraliq.xs },
  matn: { fontWeight: "600" },
});
