/*
 * Draws a section's days as rows of date and age, bar, and chip, with a legend below when there is
 * something to explain. The rows come ready and in order, together with the one maximum that all
 * bars are measured against. The card's inner width is measured once here and shared out into
 * three column widths, which go to each row, so no bar has to measure itself. The text scale
 * enlarges heights and fixed widths alike, and the bar gets what remains.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Line, Svg } from "react-native-svg";
import type { YoshBirlik } from "@/data/analytics/javoblar";
import { useBugunKun } from "@/data/today/useBugun";
import { kunOy } from "@/domain/core/sana";
import { yoshMatni } from "@/domain/core/sarf";
import { HolatChipi } from "@/ui/charts/HolatChipi";
import { OynaliQatorlar, useQatorShkalasi } from "@/ui/page/OynaliQatorlar";
import { maketOlcham } from "@/ui/theme/olchamlar";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import type { KunQatori, KunQatorlari } from "./kunQatorlari";
import { Yolak } from "./Yolak";

const o = maketOlcham.kunlar;
/** Date and age, or a bar with a line below it. */
const QATOR_BOYI = 2 * o.qatorPadV + 40;
/** "104-hafta" is longer than "27-kun". */
const HAFTA_ENI = 62;
/** One for all rows, so that equal bars are equally long. */
const CHIP_ENI = 128;

interface Props extends KunQatorlari {
  yoshBirlik: YoshBirlik;
}

/** The days of a section, the latest first, as bars on one scale. */
export function KunlarRoyxati({ qatorlar, max, legenda, yoshBirlik }: Props) {
  const { r, u } = useTema();
  // Decides only which row says "Bugun" instead of a date. The bar's colour and opacity go by the
  // row's own bugunmi.
  const bugun = useBugunKun();
  const shkala = useQatorShkalasi();
  // Each row's height is told to OynaliQatorlar beforehand and not measured, so whatever is added
  // to a row has to fit into QATOR_BOYI.
  const boy = Math.round(QATOR_BOYI * shkala);
  // Measured on an empty View inside the card, so the card's padding is already taken off. It is 0
  // until the first layout.
  const [eni, setEni] = useState(0);
  // Weeks need the wider column for their longer age text; any other unit takes the width from the
  // theme.
  const sanaEni = (yoshBirlik === "hafta" ? HAFTA_ENI : o.sanaEni) * shkala;
  const chipEni = CHIP_ENI * shkala;
  // With 340 inside, 62 for the date, 128 for the chip and gaps of 8, the bar gets 340 - 62 - 128
  // - 16 = 134. Before the first layout the sum is negative and is held at 0, at which Yolak draws
  // no norm tick.
  const enlar = { sanaEni, chipEni, yolakEni: Math.max(0, eni - sanaEni - chipEni - 2 * o.gap) };
  return (
    <View style={uslub.ustun}>
      <View style={[u.karta, uslub.karta]}>
        <View onLayout={(e) => setEni(e.nativeEvent.layout.width)} />
        <OynaliQatorlar
          qatorlar={qatorlar.map(({ kalit }) => ({ kalit, boy }))}
          chiz={(i) => (
            <Qator
              q={qatorlar[i]!}
              sana={qatorlar[i]!.kalit === bugun ? "Bugun" : kunOy(qatorlar[i]!.kalit)}
              max={max}
              yoshBirlik={yoshBirlik}
              birinchi={i === 0}
              shkala={shkala}
              {...enlar}
            />
          )}
        />
      </View>
      {(legenda.meyor ?? legenda.chip) != null && (
        <View style={uslub.legenda}>
          {legenda.meyor != null && (
            <View style={uslub.namuna}>
              <Svg width={o.legendaShtrix} height={2}>
                <Line
                  x2={o.legendaShtrix}
                  y1={1}
                  y2={1}
                  stroke={r.yaxshi}
                  strokeWidth={2}
                  strokeDasharray="3 2"
                />
              </Svg>
              <Text style={[maketMatn("kunYosh"), { color: r.matn2 }]}>{legenda.meyor}</Text>
            </View>
          )}
          {legenda.chip != null && (
            <Text style={[maketMatn("kunYosh"), { color: r.matn2 }]}>{legenda.chip}</Text>
          )}
        </View>
      )}
    </View>
  );
}

/**
 * The widths arrive already scaled; shkala is passed along only for the height of the bar.
 * Multiplying a width by it again would break the sum that yolakEni comes from.
 */
interface QatorProps {
  q: KunQatori;
  sana: string;
  max: number;
  yoshBirlik: YoshBirlik;
  /**
   * The first row has no line above it, as the card's edge is there.
   */
  birinchi: boolean;
  shkala: number;
  /** Widths of its parts. */
  sanaEni: number;
  yolakEni: number;
  chipEni: number;
}

/**
 * A screen reader gets the row as one element that speaks q.izoh, so the texts inside need no
 * labels of their own. A day without a value still draws its bar's place, with "kiritilmagan" on
 * it. Today's bar has its own colour and opacity, and its text moves beside the filling when that
 * is too short.
 */
function Qator({ q, sana, max, yoshBirlik, birinchi, shkala, sanaEni, yolakEni, chipEni }: QatorProps) {
  const { r } = useTema();
  const yosh = yoshMatni(q.yosh, yoshBirlik);
  return (
    <View
      accessible
      accessibilityLabel={q.izoh}
      style={[uslub.qator, !birinchi && { borderTopWidth: 1, borderTopColor: r.chiziq }]}
    >
      <View style={{ width: sanaEni }}>
        <Text {...BITTA_QATOR} style={[maketMatn("kunSana"), { color: r.matn }]}>
          {sana}
        </Text>
        {yosh != null && (
          <Text {...BITTA_QATOR} style={[maketMatn("kunYosh"), { color: r.matn2 }]}>
            {yosh}
          </Text>
        )}
      </View>
      <View style={uslub.orta}>
        <Yolak
          kalit={`kun-${q.kalit}`}
          qiymat={q.qiymat}
          max={max}
          meyor={q.meyor}
          meyorIzoh={q.meyorIzoh}
          rangi={q.bugunmi ? r.urgu : r.ustun}
          shaffof={q.bugunmi ? o.bugunShaffof : 1}
          balandlik={o.ustunH * shkala}
          eni={yolakEni}
          burchak={{ radius: o.ustunRadius }}
          ichki={o.tikchaIchki}
          matnChekka={o.qiymatChap}
          matnTashqarida={q.bugunmi}
        >
          <Text
            numberOfLines={1}
            style={
              q.matn == null
                ? [maketMatn("kunYosh"), { color: r.matn2 }]
                : [maketMatn("ustunQiymat"), { color: r.matn }]
            }
          >
            {q.matn ?? "kiritilmagan"}
          </Text>
        </Yolak>
        {q.ostki != null && (
          <Text {...BITTA_QATOR} style={[maketMatn("kunYosh"), { color: r.matn2 }]}>
            {q.ostki}
          </Text>
        )}
      </View>
      <View style={[uslub.chip, { width: chipEni }]}>
        {q.chip && (
          <View>
            <HolatChipi {...q.chip} />
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * The middle column is flexible, yet comes out as wide as yolakEni, because both are what the two
 * fixed columns and two gaps leave. A change of gap or padding here must keep that sum true.
 */
const uslub = StyleSheet.create({
  ustun: { gap: o.gap },
  karta: { paddingVertical: o.padV, paddingHorizontal: o.padH },
  qator: { flex: 1, flexDirection: "row", alignItems: "center", gap: o.gap },
  orta: { flex: 1, gap: 2 },
  chip: { alignItems: "flex-end" },
  legenda: { flexDirection: "row", flexWrap: "wrap", columnGap: 12, rowGap: 4, paddingHorizontal: o.padH },
  namuna: { flexDirection: "row", alignItems: "center", gap: 4 },
});
