import { StyleSheet, View } from "react-native";
import type { vaznKiritishMeyorBandi } from "@/data/analytics/vaznMeyorlari";
import { Ikonka } from "@/ui/icons/Ikonka";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

type Props = NonNullable<ReturnType<typeof vaznKiritishMeyorBandi>>;

/** What a bird should weigh on the day of the weighing. */
export function MeyorBandi({ sarlavha, meyor, izoh }: Props) {
  const { r, u } = useTema();
  return (
    <View
      accessible
      accessibilityLabel={[sarlavha, meyor, izoh].filter(Boolean).join(", ")}
      style={[u.qator, uslub.band, { backgroundColor: r.oraliqFon }]}
    >
      <Ikonka id="weight.scale.reference" olcham={30} />
      <View style={uslub.matnlar}>
        <Text style={u.matnQalin}>{sarlavha}</Text>
        {izoh && <Text style={u.izoh}>{izoh}</Text>}
      </View>
      <Text {...BITTA_QATOR} style={[u.ortaRaqam, uslub.meyor]}>
        {meyor}
      </Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  band: {
    gap: oraliq.md,
    borderRadius: radius.lg,
    paddingHorizontal: oraliq.md,
    paddingVertical: oraliq.sm,
  },
  matnlar: { flex: 1, minWidth: 0 },
  meyor: { maxWidth: "45%" },
});
