import { ActivityIndicator, Pressable, StyleSheet, View } from "react-native";
import type { PodalarQatori } from "@/data/batches/javoblar";
import type { XojalikBirligi } from "@/data/today/javoblar";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { useDoiraTema } from "./doiraTemasi";
import { QalamTugma } from "./QalamTugma";
import { birlikYoshi, partiyaKartaMatni } from "./qiyofa";
import { YoshHalqa } from "./YoshHalqa";

interface Props {
  birlik: XojalikBirligi;
  /** Null while the list of flocks is missing, or where it doesn't hold the unit. */
  qator: PodalarQatori | null;
  tanlangan: boolean;
  onPress: () => void;
  /** Opens the batch's profile; null hides the pencil. */
  onNom: (() => void) | null;
}

export function PartiyaKarta({ birlik, qator, tanlangan, onPress, onNom }: Props) {
  const { u } = useTema();
  const d = useDoiraTema();
  const { sarlavha, ostki } = partiyaKartaMatni(birlik, qator);
  const yosh = birlikYoshi(birlik, qator);
  return (
    <View style={uslub.katak}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={[sarlavha, ostki, yosh != null && `${yosh}-kun`].filter(Boolean).join(", ")}
        aria-selected={tanlangan}
        onPress={onPress}
        style={({ pressed }) => [
          uslub.karta,
          { backgroundColor: d.karta, borderColor: tanlangan ? d.urgu : d.karta },
          tanlangan && { boxShadow: `0px 6px 14px ${d.urguSoya}` },
          pressed && u.bosilgan,
        ]}
      >
        <YoshHalqa yosh={yosh} rasm={qator?.rasm} />
        <View>
          <Text numberOfLines={2} style={[uslub.sarlavha, { color: d.matn }]}>
            {sarlavha}
          </Text>
          {/* The blank keeps the line, so that the cards of a row stay alike */}
          <Text numberOfLines={1} style={[uslub.ostki, { color: d.matn2 }]}>
            {ostki || " "}
          </Text>
        </View>
      </Pressable>
      {onNom && (
        <View style={uslub.qalam}>
          <QalamTugma yorliq={`${sarlavha}: nomi va rasmi`} onPress={onNom} />
        </View>
      )}
    </View>
  );
}

/** Starts a batch at once. */
export function PartiyaQoshishKarta({ onPress, band }: { onPress: () => void; band: boolean }) {
  const { u } = useTema();
  const d = useDoiraTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Partiya qo'shish"
      aria-busy={band}
      disabled={band}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.qoshish,
        { borderColor: d.qoshishChiziq, backgroundColor: d.qoshishFon },
        pressed && u.bosilgan,
      ]}
    >
      {band ? (
        <ActivityIndicator color={d.qoshishMatn} />
      ) : (
        <Glif nom="plus" olcham={24} rang={d.qoshishMatn} />
      )}
      <Text style={[uslub.qoshishMatni, { color: d.qoshishMatn }]}>Partiya</Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  // Two in a row, also on the narrowest phone: there 48 % twice and the gap are wider than the row
  katak: { flexBasis: "45%", flexGrow: 1, maxWidth: "48%" },
  karta: { flexGrow: 1, borderRadius: 18, borderWidth: 2.5, padding: oraliq.md, gap: oraliq.sm },
  sarlavha: { fontSize: 17, fontWeight: "700" },
  ostki: { fontSize: 13, fontVariant: ["tabular-nums"] },
  qalam: { position: "absolute", top: oraliq.md, right: oraliq.md },
  qoshish: {
    width: "100%",
    minHeight: 58,
    borderRadius: 18,
    borderWidth: 2,
    borderStyle: "dashed",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: oraliq.sm,
  },
  qoshishMatni: { fontSize: 16, fontWeight: "700" },
});
