/*
 * Lays out the legend as a row of small drawn samples with their names, which wraps when it is too
 * narrow. Each entry depends on its own prop: the norm, the line of real values and the day still
 * being filled. The samples reuse the chart's palette, the norm's dash pattern and the Shtrix
 * hatch, so a change to those shows in the chart and here alike.
 */
import { type ReactNode, useId } from "react";
import { StyleSheet, View } from "react-native";
import { Defs, Line, Rect, Svg } from "react-native-svg";
import { maketOlcham, oraliq } from "@/ui/theme/olchamlar";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { ustunPalitrasi } from "./ranglar";
import { Shtrix } from "./Shtrix";
import { svgId } from "./yollar";

const o = maketOlcham.legenda;
/**
 * Least height of the row, held even when it has no entries or only low ones, so what lies below
 * moves less as they change.
 */
const ENG_PAST = 24;

interface Props {
  bolim: string;
  meyorBor: boolean;
  /** Stands behind the norm's name. */
  qoshimcha?: ReactNode;
  /**
   * Shown unless false is given. An undefined passed on by a wrapper counts as left out, so
   * MeyorLegenda without this prop shows the entry too.
   */
  bugun?: boolean;
  /** Name of the line of real values. */
  chiziq?: string | null;
}

export function UstunLegenda({ bolim, meyorBor, qoshimcha, bugun = true, chiziq = null }: Props) {
  const { r } = useTema();
  const rang = ustunPalitrasi(r, bolim);
  // Made even when the hatch isn't shown, because hooks must run on every render in the same
  // order.
  const shtrix = svgId(useId(), "lg");
  // A stroke spreads evenly to both sides of its line, so half of the height centres it in the
  // sample.
  const orta = o.belgiH / 2;
  return (
    <View style={uslub.qator}>
      {meyorBor && (
        <Band
          nom="Me'yor"
          belgi={
            <Svg width={o.shtrix} height={o.belgiH}>
              <Line
                x2={o.shtrix}
                y1={orta}
                y2={orta}
                stroke={r.grafikMeyor}
                strokeWidth={o.qalin}
                strokeDasharray={maketOlcham.grafik.meyorShtrix}
                strokeLinecap="round"
              />
            </Svg>
          }
        >
          {qoshimcha}
        </Band>
      )}
      {chiziq != null && (
        <Band
          nom={chiziq}
          belgi={
            <Svg width={o.shtrix} height={o.belgiH}>
              <Line
                x1={o.chiziqChet}
                x2={o.shtrix - o.chiziqChet}
                y1={orta}
                y2={orta}
                stroke={rang.to}
                strokeWidth={o.chiziqQalin}
                strokeLinecap="round"
              />
            </Svg>
          }
        />
      )}
      {bugun && (
        <Band
          nom="bugun"
          belgi={
            <Svg width={o.bugun} height={o.bugunH}>
              <Defs>
                <Shtrix id={shtrix} rang={rang} qadam={o.bugunQadam} eni={o.bugunShtrix} />
              </Defs>
              <Rect width={o.bugun} height={o.bugunH} rx={o.bugunRadius} fill={`url(#${shtrix})`} />
            </Svg>
          }
        />
      )}
    </View>
  );
}

/**
 * The name is the part that gives way: it shrinks and is cut to one line, while the band stays
 * within the row's width. What is passed as children follows the name, such as the button that
 * explains the norm.
 */
function Band({ belgi, nom, children }: { belgi: ReactNode; nom: string; children?: ReactNode }) {
  const { r } = useTema();
  return (
    <View style={uslub.band}>
      {belgi}
      <Text numberOfLines={1} style={[maketMatn("legenda"), uslub.nom, { color: r.matn2 }]}>
        {nom}
      </Text>
      {children}
    </View>
  );
}

const uslub = StyleSheet.create({
  qator: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    minHeight: ENG_PAST,
    columnGap: o.gap,
    rowGap: oraliq.xs,
  },
  band: { flexDirection: "row", alignItems: "center", gap: o.ichkiGap, maxWidth: "100%" },
  nom: { flexShrink: 1 },
});
