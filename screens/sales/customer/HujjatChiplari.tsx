import { Pressable, StyleSheet, View } from "react-native";
import type { HujjatChipi } from "@/data/sales/mijozMatnlari";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, type RangNomi, radius } from "@/ui/theme/tokenlar";

const RANGLAR: Record<HujjatChipi["rang"], { fon: RangNomi; matn: RangNomi }> = {
  yashil: { fon: "pulYashilYumshoq", matn: "pulYashil" },
  qizil: { fon: "pulQizilYumshoq", matn: "yomonMatn" },
  amber: { fon: "pulAmberYumshoq", matn: "pulAmber" },
};

export function Chip({ matn, rang }: HujjatChipi) {
  const { r } = useTema();
  const ranglar = RANGLAR[rang];
  return (
    <View style={[uslub.chip, { backgroundColor: r[ranglar.fon] }]}>
      <Text style={[uslub.matn, { color: r[ranglar.matn] }]}>{matn}</Text>
    </View>
  );
}

/** The sale isn't as it was first written. */
export function TahrirChipi({ matn, onPress }: { matn: string; onPress: () => void }) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={`${matn}, tarixni ochish`}
      hitSlop={oraliq.md}
      onPress={onPress}
      style={({ pressed }) => [uslub.chip, { backgroundColor: r.pulChipKulrang }, pressed && u.bosilgan]}
    >
      <Glif nom="pencil-outline" olcham={14} rang={r.matn2} />
      <Text style={[uslub.matn, { color: r.matnOrta }]}>{matn}</Text>
    </Pressable>
  );
}

/** Unfolds how the sale was weighed. */
export function KalkBelgisi({ ochiq, onPress }: { ochiq: boolean; onPress: () => void }) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      aria-label="Kalkulyator tarixi"
      aria-expanded={ochiq}
      hitSlop={oraliq.md}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.chip,
        { backgroundColor: ochiq ? r.urgu : r.urguYumshoq },
        pressed && u.bosilgan,
      ]}
    >
      <Glif nom="calculator" olcham={16} rang={ochiq ? r.karta : r.urguMatn} />
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  chip: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.xs,
    minHeight: 26,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: radius.toliq,
  },
  matn: { fontSize: 13, fontWeight: "600" },
});
