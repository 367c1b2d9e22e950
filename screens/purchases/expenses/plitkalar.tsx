import { Pressable, StyleSheet, View } from "react-native";
import { ToifaBelgisi } from "@/ui/expenses/ToifaBelgisi";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

interface Props {
  nom: string;
  /** A picture of the app's own set; without one the glyph is drawn. */
  registr?: IkonkaId | null;
  glif: string;
  tanlangan?: boolean;
  onPress: () => void;
}

/** Two in a row. */
export function Plitka({ nom, registr = null, glif, tanlangan = false, onPress }: Props) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={nom}
      aria-selected={tanlangan}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.plitka,
        {
          borderColor: tanlangan ? r.urgu : r.chiziq,
          backgroundColor: tanlangan ? r.urguYumshoq : r.karta,
        },
        pressed && u.bosilgan,
      ]}
    >
      <ToifaBelgisi registr={registr} glif={glif} registrOlcham={28} glifOlcham={24} rang={r.urgu} />
      <Text numberOfLines={2} style={[u.matnQalin, uslub.matn]}>
        {nom}
      </Text>
    </Pressable>
  );
}

export function Chip({ nom, registr = null, glif, tanlangan = false, onPress }: Props) {
  const { r, u } = useTema();
  const rang = tanlangan ? r.karta : r.matn;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={nom}
      aria-selected={tanlangan}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.chip,
        { borderColor: tanlangan ? r.urgu : r.chiziq, backgroundColor: tanlangan ? r.urgu : r.karta },
        pressed && u.bosilgan,
      ]}
    >
      <ToifaBelgisi registr={registr} glif={glif} registrOlcham={20} glifOlcham={18} rang={rang} />
      <Text {...BITTA_QATOR} style={[u.matnQalin, uslub.matn, { color: rang }]}>
        {nom}
      </Text>
    </Pressable>
  );
}

export function Plitkalar({ children }: { children: React.ReactNode }) {
  return <View style={uslub.plitkalar}>{children}</View>;
}

const uslub = StyleSheet.create({
  plitkalar: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.sm },
  plitka: {
    flexBasis: "47%",
    flexGrow: 1,
    minHeight: ENG_KICHIK_BOSISH + 12,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    paddingHorizontal: oraliq.md,
    paddingVertical: oraliq.xs,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  chip: {
    maxWidth: "100%",
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.xs,
    paddingHorizontal: oraliq.md,
    borderWidth: 1,
    borderRadius: radius.toliq,
  },
  matn: { flexShrink: 1 },
});
