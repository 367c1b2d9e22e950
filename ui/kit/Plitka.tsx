/*
 * Draws an icon centred in a fixed square with rounded corners, on the caller's background or, if
 * that is null or undefined, on the theme's soft accent colour, so callers needn't know the theme.
 */
import { StyleSheet, View } from "react-native";
import { Ikonka } from "@/ui/icons/Ikonka";
import { useTema } from "@/ui/theme/tema";
import { belgi, radius } from "@/ui/theme/tokenlar";
import { PLITKA } from "./olchamlar";
import type { PlitkaProps } from "./turlar";

export function Plitka({ ikonka, fon }: PlitkaProps) {
  const { r } = useTema();
  return (
    <View style={[uslub.plitka, { backgroundColor: fon ?? r.urguYumshoq }]}>
      <Ikonka id={ikonka} olcham={belgi.orta} />
    </View>
  );
}

const uslub = StyleSheet.create({
  plitka: {
    width: PLITKA,
    height: PLITKA,
    borderRadius: radius.sm,
    alignItems: "center",
    justifyContent: "center",
  },
});
