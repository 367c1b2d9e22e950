import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import type { TemaRanglari } from "@/ui/theme/ranglar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { pulV2O, pulV2Shrift } from "./tokenlar";

interface KartaProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Rows bring their own height, so the card only adds room at the sides. */
  ichPad?: boolean;
}

/** The white card that holds rows. */
export function PulGuruhKarta({ children, style, ichPad = true }: KartaProps) {
  const { r } = useTema();
  return (
    <View style={[uslub.karta, { backgroundColor: r.karta }, ichPad && uslub.ichPad, style]}>{children}</View>
  );
}

interface SarlavhaProps {
  matn: string;
  tur?: "kichik" | "yorliq" | "bolim" | "bolimKatta";
  ong?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

const turlar: Record<
  NonNullable<SarlavhaProps["tur"]>,
  { shrift: keyof typeof pulV2Shrift; rang: keyof TemaRanglari; yon: number; tepa: number }
> = {
  kichik: { shrift: "guruh", rang: "matn2", yon: 4, tepa: 8 },
  yorliq: { shrift: "yorliq", rang: "matn2", yon: 4, tepa: 4 },
  bolim: { shrift: "bolim", rang: "pulMatn", yon: 2, tepa: 4 },
  bolimKatta: { shrift: "bolimKatta", rang: "pulMatn", yon: 2, tepa: 4 },
};

/** A heading; the page's gap leaves 11 between it and its card. */
export function PulGuruhSarlavha({ matn, tur = "kichik", ong, style }: SarlavhaProps) {
  const { r } = useTema();
  const { shrift, rang, yon, tepa } = turlar[tur];
  return (
    <View style={[uslub.sarlavha, { paddingHorizontal: yon, marginTop: tepa }, style]}>
      <Text
        numberOfLines={1}
        accessibilityRole="header"
        style={[pulV2Shrift[shrift], uslub.matn, { color: r[rang] }]}
      >
        {matn}
      </Text>
      {ong}
    </View>
  );
}

const uslub = StyleSheet.create({
  karta: { borderRadius: pulV2O.karta.radius, overflow: "hidden" },
  ichPad: { paddingHorizontal: pulV2O.karta.padH, paddingVertical: pulV2O.karta.padV },
  sarlavha: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    marginBottom: 11 - pulV2O.kartaOraliq,
  },
  matn: { flex: 1, minWidth: 0 },
});
