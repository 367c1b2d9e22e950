/*
 * Puts the cost of one live bird beside a small line chart of its recent course. The left side
 * handles a known, an estimated and a missing cost; the chart is built separately from the same
 * object and may be absent while the figure is there. With a handler the chart also becomes the
 * button that leads to the day-by-day view.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { Circle, Path, Svg } from "react-native-svg";
import { tiyindanSom } from "@/domain/core/pul";
import { yaxlit } from "@/domain/core/son";
import { type PartiyaPuli, pulTannarxChipi } from "@/domain/trade/partiyaPulJavobi";
import { aniqSonMatn, sparklineYol } from "@/domain/trade/pulGrafigi";
import type { GlifNomi } from "@/ui/icons/glif";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { BIR_QATOR, PulKarta, PulKartaSarlavhasi } from "./PulKarta";

/**
 * The width and height size both the canvas and the paths computed for it, so they have to come
 * from one place; otherwise the line would be cut off or leave part of the canvas blank.
 */
const CHIZMA = { eni: 130, boyi: 60, chet: 5 };

interface Props {
  tannarx: PartiyaPuli["tannarx"];
  /**
   * Without it the chart is only a picture, with no link text.
   */
  onKunmaKun?: () => void;
  /** Why there is no figure. */
  yoqBelgi?: string | null;
}

/** What one live bird has cost so far, and how that went on the last days. */
export function PulTannarx({ tannarx, onKunmaKun, yoqBelgi }: Props) {
  const { r } = useTema();
  // A missing cost and an estimate share the grey tone, but only the estimate has a number, marked
  // with "≈". The stored amount is in tiyin: 1000 of them read as 10 so'm. The unit is dropped
  // along with the number, so a missing cost is a bare dash.
  const { boshTiyin, taxminiy } = tannarx;
  // This chip follows from the cost data and may be absent. The caller's reason is a separate chip
  // and is ignored as soon as there is a figure.
  const chip = pulTannarxChipi(tannarx);
  return (
    <PulKarta style={uslub.karta}>
      <View style={uslub.chap}>
        <PulKartaSarlavhasi nom="1 tirik jo'ja" />
        <Text {...BIR_QATOR} style={[uslub.son, { color: boshTiyin == null || taxminiy ? r.matn2 : r.matn }]}>
          {boshTiyin == null
            ? "—"
            : `${taxminiy ? "≈ " : ""}${aniqSonMatn(tiyindanSom(yaxlit(boshTiyin)), 2)}`}
          {boshTiyin != null && <Text style={uslub.birlik}> so'm</Text>}
        </Text>
        {chip && <Chip glif="clock-outline" matn={chip} />}
        {boshTiyin == null && yoqBelgi ? <Chip glif="alert-circle-outline" matn={yoqBelgi} /> : null}
      </View>
      <TannarxChizigi tannarx={tannarx} onPress={onKunmaKun} />
    </PulKarta>
  );
}

/**
 * Both uses share the amber tone; only the icon and the text differ.
 */
function Chip({ glif, matn }: { glif: GlifNomi; matn: string }) {
  const { r } = useTema();
  return (
    <View style={[uslub.chip, { backgroundColor: r.pulAmberYumshoq }]}>
      <Glif nom={glif} olcham={14} rang={r.pulAmber} />
      <Text style={[uslub.chipMatni, { color: r.pulAmber }]}>{matn}</Text>
    </View>
  );
}

function TannarxChizigi({ tannarx, onPress }: { tannarx: PartiyaPuli["tannarx"]; onPress?: () => void }) {
  const { r } = useTema();
  const { eni, boyi, chet } = CHIZMA;
  // The solid pieces, the dashed path and the end point are independent of each other. Each solid
  // piece is its own Path, keyed by its path text, so the pieces have to differ from one another.
  const { bolaklar, shtrix, nuqta } = sparklineYol(tannarx.sparkline, eni, boyi, chet, tannarx.taxminiy);
  // This comes before the button is built, so there is never a pressable area around an empty
  // chart. A dashed path alone is enough to draw.
  if (bolaklar.length === 0 && shtrix == null) return null;
  const chizma = (
    <Svg width={eni} height={boyi}>
      {bolaklar.map((yol) => (
        <Path
          key={yol}
          d={yol}
          stroke={r.pulYashil}
          strokeWidth={3}
          strokeLinecap="round"
          strokeLinejoin="round"
          fill="none"
        />
      ))}
      {shtrix != null && (
        <Path
          d={shtrix}
          stroke={r.matn2}
          strokeWidth={3}
          strokeDasharray="4 4"
          strokeLinecap="round"
          fill="none"
        />
      )}
      {nuqta && <Circle cx={nuqta.x} cy={nuqta.y} r={4} fill={r.pulYashil} />}
    </Svg>
  );
  // Returning the bare chart keeps screen readers from announcing a button that does nothing.
  if (!onPress) return chizma;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Kunma-kun tannarx"
      hitSlop={8}
      onPress={onPress}
      style={({ pressed }) => [uslub.tugma, pressed && uslub.bosilgan]}
    >
      <Text style={[uslub.havola, { color: r.urguMatn }]}>kunma-kun ›</Text>
      {chizma}
    </Pressable>
  );
}

/**
 * The left column takes the width that the fixed chart leaves, and its minimum of 0 lets long text
 * shrink there without pushing the chart out.
 */
const uslub = StyleSheet.create({
  karta: { flexDirection: "row", alignItems: "center", gap: 12 },
  chap: { flex: 1, minWidth: 0, gap: 4, alignItems: "flex-start" },
  son: { fontSize: 27, fontWeight: "800", letterSpacing: -0.5 },
  birlik: { fontSize: 15, fontWeight: "600", letterSpacing: 0 },
  chip: {
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    borderRadius: 8,
    paddingHorizontal: 8,
    paddingVertical: 3,
  },
  chipMatni: { fontSize: 13, fontWeight: "600", flexShrink: 1 },
  tugma: { alignItems: "flex-end" },
  bosilgan: { opacity: 0.6 },
  havola: { fontSize: 14, fontWeight: "600" },
});
