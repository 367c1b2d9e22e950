/*
 * Draws the two SVG layers of a line chart: the grid with its shaded norm bands, and over it the
 * data. Both layers must get the same `joy` and the same day order, or the bands slip away from
 * the points. The data layer is positioned absolutely so that it lies on the background instead of
 * below it. Inside it, later elements cover earlier ones: day ranges come first, then the area
 * fills, the norm, the value line and finally the dots.
 */
import { useId } from "react";
import { Defs, G, Line, LinearGradient, Path, Rect, Stop, Svg } from "react-native-svg";
import type { MeyorRangi } from "@/domain/core/turlar";
import { maketOlcham } from "@/ui/theme/olchamlar";
import { useTema } from "@/ui/theme/tema";
import type { ChiziqJoylashuvi, Diapazonlar } from "./chiziqJoylashuvi";
import type { MeyorZonasi } from "./haroratGrafigi";
import type { Nuqta } from "./quti";
import { grafikHolatRangi, ustunPalitrasi } from "./ranglar";
import type { GrafikNuqtasi } from "./turlar";
import { doiraYoli, monotonYol, pogonaYol, svgId, uzluksizBolaklar } from "./yollar";

const o = maketOlcham.grafik;

interface FonProps {
  joy: ChiziqJoylashuvi;
  /**
   * Read by day index. A null entry leaves its day unshaded, and entries past the day count are
   * cut off.
   */
  zonalar: readonly (MeyorZonasi | null)[];
}

/** What lies under the selection line. None of these layers knows of the selection: a finger redraws none of them. */
export function ChiziqFoni({ joy, zonalar }: FonProps) {
  const { r } = useTema();
  const { X, Y, chap, ong, qadam, eni, boyi, n, torlar } = joy;
  return (
    <Svg width={eni} height={boyi}>
      {torlar.map((qiymat, k) => (
        <Line
          key={qiymat}
          x1={chap}
          x2={ong}
          y1={Y(qiymat)}
          y2={Y(qiymat)}
          stroke={k === 0 ? r.grafikAsos : r.grafikTor}
        />
      ))}
      {zonalar.slice(0, n).map((zona, i) => {
        if (!zona) return null;
        // A band reaches half a step to either side of its day and is cut at the plot's edges.
        // With a step of 20 and a day standing on the left edge at 30, it runs from 30 to 40, not
        // from 20.
        const x0 = Math.max(X(i) - qadam / 2, chap);
        const x1 = Math.min(X(i) + qadam / 2, ong);
        // Cutting may leave nothing between the two edges, and a rect can't have a negative width.
        if (x1 <= x0) return null;
        // In SVG y grows downward, so the rect starts at the upper bound and its height is lower
        // minus upper, held at zero should the two come out reversed.
        const tepa = Y(zona.yuqori);
        return (
          <Rect
            // biome-ignore lint/suspicious/noArrayIndexKey: a day is its place
            key={i}
            x={x0}
            y={tepa}
            width={x1 - x0}
            height={Math.max(0, Y(zona.past) - tepa)}
            fill={r.yaxshiYumshoq}
            fillOpacity={0.7}
          />
        );
      })}
    </Svg>
  );
}

interface ChiziqlarProps {
  joy: ChiziqJoylashuvi;
  nuqtalar: readonly GrafikNuqtasi[];
  bolim: string;
  meyorPogona: boolean;
  /**
   * Matched to days by index. Only a day whose highest reading lies above its lowest gets a
   * stroke, so a day with equal readings adds nothing to the path.
   */
  diapazonlar: Diapazonlar;
}

export function Chiziqlar({ joy, nuqtalar, bolim, meyorPogona, diapazonlar }: ChiziqlarProps) {
  const { r } = useTema();
  // The id is made per mounted chart, so that several charts on one page don't fill their areas
  // from each other's gradient.
  const gradient = svgId(useId(), "ln");
  const rang = ustunPalitrasi(r, bolim);
  const { X, Y, asosY, eni, boyi, n } = joy;
  // Turns one field into runs of points, so that a line breaks at a day without a value. Values 5,
  // null, 7, 8 give the index runs [0] and [2, 3]. The non-null assertions rely on the runs
  // holding no empty day.
  const qatori = (maydon: "qiymat" | "meyor") =>
    uzluksizBolaklar(nuqtalar.map((k) => k[maydon])).map((bolak) =>
      bolak.map((i): Nuqta => [X(i), Y(nuqtalar[i]![maydon]!)]),
    );
  const haqiqiy = qatori("qiymat");
  // A lone day between gaps has no second point to draw a line to, so it becomes a dot.
  const yakkalar = haqiqiy.filter((bolak) => bolak.length === 1).flat();
  const chiziqlar = haqiqiy.filter((bolak) => bolak.length > 1);
  const meyorYol = meyorPogona ? pogonaYol : monotonYol;
  // one path for all days: there may be hundreds
  const diapazonYoli = diapazonlar
    .slice(0, n)
    .map((d, i) => (d && d.max > d.min ? `M${X(i)},${Y(d.max)} V${Y(d.min)}` : ""))
    .join("");
  // A day with a state but no value gets no dot. A lone day with a state is drawn twice on the
  // same centre, and the state's dot, coming later, covers the plain one.
  const holatNuqtalari = (holat: MeyorRangi) =>
    nuqtalar.flatMap((k, i): Nuqta[] => (k.holat === holat && k.qiymat != null ? [[X(i), Y(k.qiymat)]] : []));
  // where days stand closer than their dots are wide, rings would rub out the line
  const halqali = joy.qadam >= o.holatNuqta;
  return (
    <Svg width={eni} height={boyi} style={{ position: "absolute" }}>
      <Defs>
        <LinearGradient id={gradient} x1={0} y1={0} x2={0} y2={1}>
          <Stop offset={0} stopColor={rang.to} stopOpacity={o.maydonShaffof} />
          <Stop offset={1} stopColor={rang.to} stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Path d={diapazonYoli} stroke={rang.to} strokeOpacity={0.45} strokeWidth={2.5} strokeLinecap="round" />
      {chiziqlar.map((bolak) => (
        <Path
          key={bolak[0]![0]}
          d={`${monotonYol(bolak)} L${bolak.at(-1)![0]},${asosY} L${bolak[0]![0]},${asosY} Z`}
          fill={`url(#${gradient})`}
        />
      ))}
      <G fill="none" strokeLinecap="round" strokeLinejoin="round">
        <Path
          d={qatori("meyor").map(meyorYol).join(" ")}
          stroke={r.grafikMeyor}
          strokeWidth={o.meyorQalin}
          strokeDasharray={o.meyorShtrix}
        />
        <Path d={chiziqlar.map(monotonYol).join(" ")} stroke={rang.to} strokeWidth={o.chiziq} />
      </G>
      <Nuqtalar markazlar={yakkalar} fon={rang.to} halqali={halqali} />
      {(["sariq", "qizil"] as const).map((holat) => (
        <Nuqtalar
          key={holat}
          markazlar={holatNuqtalari(holat)}
          fon={grafikHolatRangi(r, holat) ?? rang.to}
          halqali={halqali}
        />
      ))}
    </Svg>
  );
}

/** All dots of one colour. Their rings lie under them: among hundreds of days they would hide their neighbours. */
function Nuqtalar({
  markazlar,
  fon,
  halqali,
}: {
  markazlar: readonly Nuqta[];
  fon: string;
  halqali: boolean;
}) {
  const { r } = useTema();
  // The ring's width is centred on the dot's radius. With a radius of 4 and a ring of 2, the
  // card-coloured disc has radius 5 and the dot over it 3, which leaves a ring 2 wide. Without
  // rings the dot keeps the smaller radius.
  const yarimHalqa = o.holatNuqtaChegara / 2;
  return (
    <>
      {halqali && <Path d={doiraYoli(markazlar, o.holatNuqta + yarimHalqa)} fill={r.karta} />}
      <Path d={doiraYoli(markazlar, o.holatNuqta - yarimHalqa)} fill={fon} />
    </>
  );
}
