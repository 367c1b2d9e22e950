/*
 * Draws one bar per day with its value above it, the norm as a dashed line, and a strip over each
 * day that can be pressed. UstunGrafik settles the right margin, GrafikMaydoni hands back the
 * width, and Chizma derives one vertical scale and one column step from them. Bars, grid, norm,
 * numbers and press strips all use that scale and step, which keeps the Svg and the native views
 * laid over it in line. The chosen day belongs to the caller: it comes in as an index and changes
 * through `onTanla`.
 */
import { Fragment, useId } from "react";
import { Pressable, StyleSheet } from "react-native";
import { ClipPath, Defs, G, Line, Path, Polyline, Rect, Svg, Text as SvgText } from "react-native-svg";
import { maketOlcham } from "@/ui/theme/olchamlar";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { type MaketShriftNomi, maketShrift, tizimShriftOilasi } from "@/ui/theme/yozuvlar";
import { holatBelgisi } from "./belgilar";
import { GrafikMaydoni } from "./GrafikMaydoni";
import { belgiSonJoyi } from "./matnEni";
import { chiroyliYuqori, xYorliqIndekslari, xYorliqTanlovBilan } from "./oq";
import { XYorligi, YYorligi } from "./oqYozuvlari";
import { MeyorNuqtasi, MeyorYorligi } from "./qiymatlar";
import { grafikHolatRangi, ustunPalitrasi, ustunTuri } from "./ranglar";
import { Shtrix } from "./Shtrix";
import type { GrafikNuqtasi } from "./turlar";
import { svgId, uzluksizBolaklar, yumshoqUstunYoli } from "./yollar";
import { type UstunYorligi, type UstunYorliqJoyi, ustunSonJoylari, ustunSonY } from "./yorliqlar";

const o = maketOlcham.grafik;
/** Room beside the plot: values of the axis, the norm of the chosen day, labels of the days. */
const CHAP = 38;
/**
 * With a norm the right side has to hold the label of its value, which starts 6 px after the plot
 * and gets the remaining 48 px.
 */
const ONG = { meyorli: 54, meyorsiz: 10 };
const TEPA = 18;
const PAST = 22;
const Y_YORLIQ = 32;
const X_YORLIQ = 34;
/**
 * Counts the gaps, not the lines: 4 gaps need 5 lines, the baseline included.
 */
const TOR_ORALIQLARI = 4;
/** In narrower columns the dashes of missing days would join into a line. */
const YOQ_USTUNI = 5;

interface Props {
  nuqtalar: readonly GrafikNuqtasi[];
  bolim: string;
  /**
   * An index into `nuqtalar`; one out of range is brought back to the nearest day when drawing.
   */
  tanlangan: number;
  onTanla: (i: number) => void;
  qiymatMatn: (qiymat: number) => string;
  /** Over the bars; `qiymatMatn` when left out. */
  ustunMatn?: (qiymat: number) => string;
  oqMatn: (qiymat: number) => string;
  balandlik?: number;
}

/** A bar for each day, against the dashed norm. */
export function UstunGrafik({ balandlik = 172, ...qolgani }: Props) {
  // One day with a norm is enough to keep the wide margin. It doesn't depend on the chosen day, so
  // the columns don't shift when the choice moves to a day without a norm.
  const meyorli = qolgani.nuqtalar.some((n) => n.meyor != null);
  const ong = meyorli ? ONG.meyorli : ONG.meyorsiz;
  return (
    <GrafikMaydoni balandlik={balandlik} engTor={CHAP + ong}>
      {(eni) => qolgani.nuqtalar.length > 0 && <Chizma {...qolgani} eni={eni} boyi={balandlik} ong={ong} />}
    </GrafikMaydoni>
  );
}

type ChizmaProps = Omit<Props, "balandlik"> & { eni: number; boyi: number; ong: number };

function Chizma(h: ChizmaProps) {
  const { nuqtalar, bolim, onTanla, qiymatMatn, ustunMatn = qiymatMatn, oqMatn, eni, boyi, ong } = h;
  const { r } = useTema();
  const nusxa = useId();
  const rang = ustunPalitrasi(r, bolim);
  const n = nuqtalar.length;
  // The list may have become shorter since the choice was made: with 7 days an index of 9 becomes
  // 6. The caller draws this only for a list that isn't empty, so the result points at a real day.
  const tanlangan = Math.max(0, Math.min(n - 1, h.tanlangan));

  // Norms count too, or a norm above the tallest bar would leave the plot. Missing values and
  // norms count as 0. The tenth added below leaves room over the highest one.
  const engKatta = nuqtalar.reduce((max, k) => Math.max(max, k.qiymat ?? 0, k.meyor ?? 0), 0);
  const yuqori = chiroyliYuqori(1.1 * engKatta);
  const asosY = boyi - PAST;
  // Svg's y grows downwards, so the top value lands on TEPA and 0 on the baseline. At a height of
  // 172 the baseline is 150, and half of the top value gives 18 + 0.5 × 132 = 84.
  const y = (qiymat: number) => TEPA + ((yuqori - qiymat) / yuqori) * (asosY - TEPA);
  // Each day gets an equal share of the plot: at a width of 360 with a norm, (360 - 38 - 54) / 7
  // is about 38.3 px, and the first centre is at about 57.1.
  const qadam = (eni - CHAP - ong) / n;
  const ustunEni = Math.min(o.ustunEni, o.ustunUlush * qadam);
  const markaz = (i: number) => CHAP + (i + 0.5) * qadam;
  // Runs from 0 upwards, so index 0 is the baseline and takes the stronger colour below. A top of
  // 100 gives 0, 25, 50, 75 and 100.
  const torlar = Array.from({ length: TOR_ORALIQLARI + 1 }, (_, k) => (yuqori * k) / TOR_ORALIQLARI);
  // The chosen day is passed along with the step, so that the labels can be picked around it.
  const xYorliqlar = xYorliqTanlovBilan(xYorliqIndekslari(n, qadam, X_YORLIQ), tanlangan, n, qadam, X_YORLIQ);
  // Also decides on the label and the dot of the norm. With a single day a polyline would have
  // just one point and show no line, so a short level line across the column is drawn from this
  // value instead.
  const tanlanganMeyor = nuqtalar[tanlangan]!.meyor;

  // Days without a value stay in the list as null, since the places worked out from it are looked
  // up by the day's index. A value below 0 has its number placed as if the bar ended on the
  // baseline.
  const sonlar = nuqtalar.map(({ qiymat, meyor, holat }, i): UstunYorligi | null => {
    if (qiymat == null) return null;
    return {
      x: markaz(i),
      y: ustunSonY(y(Math.max(0, qiymat)), meyor == null ? null : y(meyor), o.son),
      belgi: holatBelgisi(holat),
      son: ustunMatn(qiymat),
      shrift: maketShrift[sonShrifti(i === tanlangan)].olcham,
      tanlangan: i === tanlangan,
      holat,
    };
  });
  const sonJoylari = ustunSonJoylari(sonlar, qadam);

  // Built from `useId`, so that two charts on one screen don't fill their bars from each other's
  // pattern.
  const shtrix = svgId(nusxa, "bg");
  // Fills by the kind that `ustunTuri` returns; "holat" is left out, as its colour depends on the
  // state of the day.
  const fonlar = { bugun: `url(#${shtrix})`, tanlangan: rang.to, oddiy: rang.pastel };
  return (
    <>
      <Svg width={eni} height={boyi}>
        <Defs>
          <Shtrix id={shtrix} rang={rang} qadam={o.shtrixQadam} eni={o.shtrixEni} />
        </Defs>
        {torlar.map((qiymat, k) => (
          <Line
            key={qiymat}
            x1={CHAP}
            x2={eni - ong}
            y1={y(qiymat)}
            y2={y(qiymat)}
            stroke={k === 0 ? r.grafikAsos : r.grafikTor}
          />
        ))}
        {nuqtalar.map((kun, i) => {
          // No value is not the same as 0: such a day has no bar, and a dash is put in its column
          // further down if that is wide enough.
          if (kun.qiymat == null) return null;
          const [chap, tepa] = [markaz(i) - ustunEni / 2, y(kun.qiymat)];
          const yol = yumshoqUstunYoli(chap, asosY, ustunEni, tepa, o.ustunTepa, o.ustunPast);
          // An empty path means there is no bar to show, and its cap must not be drawn either.
          if (yol === "") return null;
          const turi = ustunTuri(kun, i === tanlangan);
          // A state that has no colour of its own falls back to the strong colour of the section.
          const fon = turi === "holat" ? (grafikHolatRangi(r, kun.holat) ?? rang.to) : fonlar[turi];
          // The cap is a plain rectangle, cut to the rounded outline of its own bar; the index
          // keeps the clip ids of the days apart.
          const qirqim = svgId(nusxa, "cp") + i;
          return (
            <Fragment key={kun.kalit}>
              <Path d={yol} fill={fon} />
              {turi === "oddiy" && (
                <>
                  <ClipPath id={qirqim}>
                    <Path d={yol} />
                  </ClipPath>
                  <Rect
                    x={chap}
                    y={tepa}
                    width={ustunEni}
                    height={o.qalpoq}
                    fill={rang.to}
                    clipPath={`url(#${qirqim})`}
                  />
                </>
              )}
            </Fragment>
          );
        })}
        <G
          fill="none"
          stroke={r.grafikMeyor}
          strokeWidth={o.meyorQalin}
          strokeDasharray={o.meyorShtrix}
          strokeLinecap="round"
          strokeLinejoin="round"
        >
          {n === 1 && tanlanganMeyor != null ? (
            <Line x1={CHAP + 4} x2={CHAP + qadam - 4} y1={y(tanlanganMeyor)} y2={y(tanlanganMeyor)} />
          ) : (
            uzluksizBolaklar(nuqtalar.map((k) => k.meyor)).map((bolak) => (
              <Polyline
                key={bolak[0]}
                points={bolak.map((i) => `${markaz(i)},${y(nuqtalar[i]!.meyor!)}`).join(" ")}
              />
            ))
          )}
        </G>
        {sonlar.map((son, i) => {
          // Both lists run parallel to the days, so one index serves all three. A day without a
          // value or without a place for its number shows none.
          const joy = sonJoylari[i];
          return son && joy && <UstunSoni key={nuqtalar[i]!.kalit} son={son} joy={joy} />;
        })}
      </Svg>
      {torlar.map((qiymat) => (
        <YYorligi key={qiymat} y={y(qiymat)} eni={Y_YORLIQ} matn={oqMatn(qiymat)} />
      ))}
      {tanlanganMeyor != null && (
        <MeyorYorligi
          chap={eni - ong + 6}
          tepa={y(tanlanganMeyor) - 13}
          eni={ong - 6}
          matn={qiymatMatn(tanlanganMeyor)}
        />
      )}
      {nuqtalar.map((kun, i) => (
        <Pressable
          key={kun.kalit}
          accessibilityRole="button"
          accessibilityLabel={kun.izoh}
          accessibilityState={{ selected: i === tanlangan }}
          onPress={() => onTanla(i)}
          style={[uslub.ustun, { left: CHAP + i * qadam, width: qadam }]}
        >
          {kun.qiymat == null && qadam >= YOQ_USTUNI && (
            <Text style={[maketMatn("oqMatn"), uslub.yoq, { top: asosY - 16, color: r.grafikOqMatn }]}>
              —
            </Text>
          )}
          {xYorliqlar.has(i) && (
            <XYorligi
              x={qadam / 2}
              tepa={asosY + 5}
              eni={X_YORLIQ}
              matn={kun.xYorliq}
              tanlangan={i === tanlangan}
            />
          )}
        </Pressable>
      ))}
      {tanlanganMeyor != null && <MeyorNuqtasi cx={markaz(tanlangan)} cy={y(tanlanganMeyor)} />}
    </>
  );
}

/**
 * Used for the size when places are worked out and for the weight when the text is drawn, so both
 * come from the same font entry.
 */
const sonShrifti = (tanlangan: boolean): MaketShriftNomi =>
  tanlangan ? "ustunUstiSonTanlangan" : "ustunUstiSon";

/** The value over a bar, readable on whatever lies under it. */
function UstunSoni({ son, joy }: { son: UstunYorligi; joy: UstunYorliqJoyi }) {
  const { r } = useTema();
  // Where the full text has no room, an empty number is passed and only the mark of the state is
  // left to show.
  const joylar = belgiSonJoyi(son.belgi, joy.toliq ? son.son : "", son.x, son.shrift);
  const yozuvlar = [
    { matn: son.belgi, joyi: joylar.belgi, ogirlik: "800", rang: grafikHolatRangi(r, son.holat) ?? r.matn },
    {
      matn: son.son,
      joyi: joylar.son,
      ogirlik: maketShrift[sonShrifti(son.tanlangan)].ogirlik,
      rang: son.tanlangan ? r.matn : r.grafikSon,
    },
  ];
  // The halos of both texts come first and the coloured texts after them. Svg paints in order, so
  // drawing each text whole would let the halo of the number cover part of the mark.
  return [true, false].map((halo) =>
    yozuvlar.map(({ matn, joyi, ogirlik, rang }) => {
      // A text that was given no place is skipped in both rounds.
      if (!joyi) return null;
      const haloChizigi = { stroke: r.karta, strokeWidth: o.sonHalo, strokeLinejoin: "round" } as const;
      return (
        <SvgText
          key={`${halo}${ogirlik}`}
          x={joyi.x}
          y={joy.y}
          textAnchor={joyi.langar}
          fontFamily={tizimShriftOilasi}
          fontSize={son.shrift}
          fontWeight={ogirlik}
          fill={halo ? r.karta : rang}
          {...(halo && haloChizigi)}
        >
          {matn}
        </SvgText>
      );
    }),
  );
}

const uslub = StyleSheet.create({
  ustun: { position: "absolute", top: 0, bottom: 0 },
  yoq: { position: "absolute", left: 0, right: 0, textAlign: "center" },
});
