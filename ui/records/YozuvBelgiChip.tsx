import { StyleSheet, type TextStyle, View } from "react-native";
import { yozuvQatorBezagi } from "@/domain/core/yozuvAmali";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius, type TemaRanglari } from "@/ui/theme/tokenlar";

/** Marks a corrected or a voided record in a list. */
export function YozuvBelgiChip({ holat }: { holat: string }) {
  const { r } = useTema();
  const { belgi, chizilgan } = yozuvQatorBezagi(holat);
  if (belgi == null) return null;
  return (
    <View style={[uslub.chip, { backgroundColor: chizilgan ? r.yomonYumshoq : r.ogohYumshoq }]}>
      <Text style={[uslub.matn, { color: chizilgan ? r.yomon : r.ogohMatn }]}>{belgi}</Text>
    </View>
  );
}

/** The value of a voided record, which counts nowhere. */
export function yozuvQiymatUslubi(r: TemaRanglari, holat: string): TextStyle | null {
  return yozuvQatorBezagi(holat).chizilgan ? { color: r.matn2, textDecorationLine: "line-through" } : null;
}

const uslub = StyleSheet.create({
  chip: {
    alignSelf: "flex-start",
    borderRadius: radius.sm,
    paddingHorizontal: oraliq.sm,
    paddingVertical: 2,
  },
  matn: { fontSize: 11, fontWeight: "700" },
});
