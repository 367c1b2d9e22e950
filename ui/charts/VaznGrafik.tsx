/*
 * Draws the weighings as a smooth line over a shaded area, next to the dashed norm, with the
 * chosen weighing marked by a vertical line, a dot and pills at the right. VaznGrafik prepares the
 * data once, GrafikMaydoni supplies the width, and Chizma turns ages and weights into pixels
 * through the X and Y of `joylashuv`. A planned weighing, if given, stretches the axis and the
 * norm up to itself. The choice is held by the caller, as an index among the weighings and not
 * among the days.
 */
import { useId } from "react";
import { Pressable, StyleSheet } from "react-native";
import { Circle, Defs, Line, LinearGradient, Path, Stop, Svg } from "react-native-svg";
import type { AnalitikaBolimJavobi, YoshBirlik } from "@/data/analytics/javoblar";
import {
  type VaznGrafikMalumoti,
  type VaznShkalasi,
  vaznGrafikMalumoti,
  vaznGrafikShkalasi,
  vaznOqYorligi,
} from "@/data/analytics/vaznGrafigi";
import { vaznOqishQatori } from "@/data/analytics/vaznMatni";
import { kunVazniMatni, vaznMatni } from "@/domain/core/olchash";
import { kunOy } from "@/domain/core/sana";
import { maketOlcham } from "@/ui/theme/olchamlar";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { GrafikMaydoni } from "./GrafikMaydoni";
import { XYorligi, YYorligi } from "./oqYozuvlari";
import { MeyorNuqtasi, PILL_BAL, Pill, TanlovNuqtasi } from "./qiymatlar";
import { ustunPalitrasi, vaznNuqtaRangi } from "./ranglar";
import { monotonYol, svgId } from "./yollar";
import { pillJoylari } from "./yorliqlar";

const o = maketOlcham.grafik;
/** Room beside the plot: values of the axis, the pills, labels of the days. */
const CHAP = 34;
/**
 * Holds the pills exactly: they begin 4 px after the plot and are PILL_ENI wide, 4 + 60 = 64.
 * Change these together.
 */
const ONG = 64;
const TEPA = 14;
const PAST = 22;
const Y_YORLIQ = 28;
const X_YORLIQ = 30;
const NUQTA = 4;
const KEYINGI_NUQTA = 5;
/**
 * Also the width of the date over the planned weighing, which is set flush right in a box of this
 * size.
 */
const PILL_ENI = 60;

/** The next planned weighing: its place on the axis, the norm's weight there, and its date. */
export interface KeyingiVazn {
  x: number;
  g: number;
  yorliq: string;
}

interface Props {
  b: AnalitikaBolimJavobi;
  yoshBirlik: YoshBirlik;
  /** Among the weighings. */
  tanlangan: number;
  /**
   * Gets the position among the weighings; `n.i` leads from there to the day in `b.kunlar`.
   */
  onTanla: (i: number) => void;
  balandlik?: number;
  keyingi?: KeyingiVazn | null;
}

/** The weighings against the norm. */
export function VaznGrafik({ balandlik = 196, keyingi = null, ...qolgani }: Props) {
  // Without weighings the area stays empty, so Chizma can count on at least one.
  const malumot = vaznGrafikMalumoti(qolgani.b);
  return (
    <GrafikMaydoni balandlik={balandlik} engTor={CHAP + ONG}>
      {(eni) =>
        malumot.nuqtalar.length > 0 && (
          <Chizma {...qolgani} malumot={malumot} keyingi={keyingi} eni={eni} boyi={balandlik} />
        )
      }
    </GrafikMaydoni>
  );
}

interface ChizmaProps extends Omit<Props, "balandlik"> {
  malumot: VaznGrafikMalumoti;
  keyingi: KeyingiVazn | null;
  eni: number;
  boyi: number;
}

/** Pixels of ages and weights. */
function joylashuv({ xMin, xMax }: VaznGrafikMalumoti, { past, yuqori }: VaznShkalasi, h: ChizmaProps) {
  // The axis ends at the planned weighing if that lies beyond the data, and otherwise at the
  // data's own end.
  const xOxiri = Math.max(xMax, h.keyingi?.x ?? xMax);
  const eni = h.eni - CHAP - ONG;
  return {
    // A single age would divide by zero, so it goes to the middle of the plot. With ages 0 to 21,
    // a planned weighing at 28 and a width of 378, the plot is 280 wide and age 21 lands on 34 +
    // 210 = 244.
    X: (x: number) => CHAP + (xOxiri === xMin ? eni / 2 : ((x - xMin) / (xOxiri - xMin)) * eni),
    // Turned over, as pixels grow downwards. At a height of 196 the plot is 160 high: on a scale
    // from 0 to 2000, a weight of 500 lands on 14 + 0.75 × 160 = 134.
    Y: (g: number) => TEPA + ((yuqori - g) / (yuqori - past)) * (h.boyi - TEPA - PAST),
  };
}

/** The weighings that have a label under the axis: the chosen one, and of the others those that have room. */
function xYorliqlilar(xlar: readonly number[], tanlangan: number): Set<number> {
  // The chosen one is in from the start, whatever room there is.
  const natija = new Set([tanlangan]);
  let oxirgi = Number.NEGATIVE_INFINITY;
  for (const [i, x] of xlar.entries()) {
    // Others must keep a label's width from the chosen one as well as from the last one accepted.
    // For 100, 120, 160 and a chosen 180, the 100 stays, 120 is too close to 100, and 160 is too
    // close to 180. This relies on places that run from left to right.
    const tanlovdanUzoq = i === tanlangan || Math.abs(x - xlar[tanlangan]!) >= X_YORLIQ;
    if (x - oxirgi < X_YORLIQ || !tanlovdanUzoq) continue;
    natija.add(i);
    // Moves only for accepted labels; a skipped one takes no room and must not push out the next.
    oxirgi = x;
  }
  return natija;
}

function Chizma(h: ChizmaProps) {
  const { b, yoshBirlik, onTanla, malumot, keyingi, eni, boyi } = h;
  const { r } = useTema();
  const gradient = svgId(useId(), "vz");
  const rang = ustunPalitrasi(r, "vazn");
  const { nuqtalar, meyorNuqtalari } = malumot;
  // The planned weighing is passed in as well, since its ring and the norm's extension are drawn
  // on the same scale.
  const shkala = vaznGrafikShkalasi(malumot, keyingi);
  const { X, Y } = joylashuv(malumot, shkala, h);
  // The grid's frame, the shaded area, the line of the choice and the labels of the days all take
  // their lower edge from the place of weight 0.
  const asosY = Y(0);
  const plotOngi = eni - ONG;

  const tanlangan = Math.max(0, Math.min(nuqtalar.length - 1, h.tanlangan));
  // Its dot is left out of the Svg's dots and drawn last, over everything else, with the norm's
  // dot just below it in order.
  const t = nuqtalar[tanlangan]!;
  const xlar = nuqtalar.map((n) => X(n.x));
  const xYorliqlar = xYorliqlilar(xlar, tanlangan);

  // Used twice: as the line itself, and closed down to the baseline as the outline of the shaded
  // area. When it is empty, both are left out.
  const yol = monotonYol(nuqtalar.map((n) => [X(n.x), Y(n.g)]));
  const oxirgiMeyor = meyorNuqtalari.at(-1);
  // Only a planned weighing beyond the last point of the norm extends it; one at the same age or
  // earlier would make the path turn back. With no norm at all there is nothing to extend.
  const meyorDavomi = keyingi && oxirgiMeyor && keyingi.x > oxirgiMeyor.x ? [keyingi] : [];
  const meyorYoli = monotonYol([...meyorNuqtalari, ...meyorDavomi].map((n) => [X(n.x), Y(n.g)]));
  // The pills want to sit level with their weights, and the bounds are for their centres, hence
  // half of a pill's height at both ends. A missing norm is passed as null, and a pill without a
  // place isn't drawn.
  const pilllar = pillJoylari(Y(t.g), t.meyor == null ? null : Y(t.meyor), {
    yuqori: TEPA + PILL_BAL / 2 - 4,
    past: asosY - PILL_BAL / 2,
  });
  const pill = { chap: plotOngi + 4, eni: PILL_ENI };
  return (
    <>
      <Svg width={eni} height={boyi}>
        <Defs>
          <LinearGradient id={gradient} x1={0} y1={0} x2={0} y2={1}>
            <Stop offset={0} stopColor={rang.to} stopOpacity={o.maydonShaffof} />
            <Stop offset={1} stopColor={rang.to} stopOpacity={0} />
          </LinearGradient>
        </Defs>
        {shkala.torlar.map((g, k) => (
          <Line
            key={g}
            x1={CHAP}
            x2={plotOngi}
            y1={Y(g)}
            y2={Y(g)}
            stroke={k === 0 ? r.grafikAsos : r.grafikTor}
          />
        ))}
        <Line
          x1={X(t.x)}
          x2={X(t.x)}
          y1={TEPA}
          y2={asosY}
          stroke={r.grafikTor}
          strokeWidth={o.tanlovChiziq}
          strokeLinecap="round"
        />
        {yol !== "" && (
          <Path d={`${yol} L${xlar.at(-1)},${asosY} L${xlar[0]},${asosY} Z`} fill={`url(#${gradient})`} />
        )}
        {meyorYoli !== "" && (
          <Path
            d={meyorYoli}
            fill="none"
            stroke={r.grafikMeyor}
            strokeWidth={o.meyorQalin}
            strokeDasharray={o.meyorShtrix}
            strokeLinecap="round"
          />
        )}
        {yol !== "" && (
          <Path
            d={yol}
            fill="none"
            stroke={rang.to}
            strokeWidth={o.chiziq}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        )}
        {keyingi && (
          <Circle
            cx={X(keyingi.x)}
            cy={Y(keyingi.g)}
            r={KEYINGI_NUQTA}
            fill={r.karta}
            stroke={r.matn2}
            strokeWidth={1.5}
            strokeDasharray="2 2"
          />
        )}
        {nuqtalar.map(
          (n, i) =>
            i !== tanlangan && (
              <Circle
                key={n.kalit}
                cx={X(n.x)}
                cy={Y(n.g)}
                r={NUQTA}
                fill={vaznNuqtaRangi(r, n.holat, rang.to)}
                stroke={r.karta}
                strokeWidth={o.holatNuqtaChegara}
              />
            ),
        )}
      </Svg>
      {shkala.torlar.map((g) => (
        <YYorligi key={g} y={Y(g)} eni={Y_YORLIQ} matn={vaznOqYorligi(g, shkala.yuqori)} />
      ))}
      {nuqtalar.map((n, i) => {
        // Two indexes are in play: `i` counts weighings and `n.i` counts days. Using `i` here
        // would read out the weight of another day.
        const kun = b.kunlar[n.i]!;
        // Strips meet halfway between neighbours, so a press picks the nearest weighing and the
        // plot has no gaps. For places 34, 134 and 234 the middle strip runs from 84 to 184; the
        // outer ones reach the plot's edges.
        const chap = i === 0 ? CHAP : (xlar[i - 1]! + xlar[i]!) / 2;
        const ong = i === xlar.length - 1 ? plotOngi : (xlar[i]! + xlar[i + 1]!) / 2;
        // Gives the spoken label of the strip; an empty deviation is filtered out, so no separator
        // is left hanging.
        const { asosiy, ogish } = vaznOqishQatori(kun, n.holat, yoshBirlik, n.xom);
        return (
          <Pressable
            key={n.kalit}
            accessibilityRole="button"
            accessibilityLabel={[asosiy, ogish].filter(Boolean).join(" · ")}
            accessibilityState={{ selected: i === tanlangan }}
            onPress={() => onTanla(i)}
            style={[uslub.ustun, { left: chap, width: Math.max(0, ong - chap) }]}
          >
            {xYorliqlar.has(i) && (
              <XYorligi
                x={xlar[i]! - chap}
                tepa={asosY + 5}
                eni={X_YORLIQ}
                matn={yoshBirlik === "kun" && kun.yosh != null ? String(kun.yosh) : kunOy(kun.sana)}
                tanlangan={i === tanlangan}
              />
            )}
          </Pressable>
        );
      })}
      {keyingi && (
        <Text
          numberOfLines={1}
          style={[
            maketMatn("oqMatn"),
            uslub.keyingi,
            {
              left: X(keyingi.x) + 4 - PILL_ENI,
              // clear of the ring and of the last weighing's dot
              top: Math.min(Y(keyingi.g), Y(nuqtalar.at(-1)!.g) - o.tanlovNuqta) - KEYINGI_NUQTA - 16,
              color: r.matn2,
            },
          ]}
        >
          {keyingi.yorliq}
        </Text>
      )}
      {pilllar.meyor != null && (
        <Pill
          {...pill}
          markaz={pilllar.meyor}
          nom="me'yor"
          qiymat={vaznMatni(t.meyor)}
          rang={r.grafikMeyor}
          fon={r.yaxshiYumshoq}
        />
      )}
      {pilllar.haqiqiy != null && (
        <Pill
          {...pill}
          markaz={pilllar.haqiqiy}
          nom="haqiqiy"
          qiymat={kunVazniMatni(t.g, t.xom)}
          rang={rang.to}
          fon={rang.trek}
        />
      )}
      {t.meyor != null && <MeyorNuqtasi cx={X(t.x)} cy={Y(t.meyor)} />}
      <TanlovNuqtasi cx={X(t.x)} cy={Y(t.g)} fon={vaznNuqtaRangi(r, t.holat, rang.to)} />
    </>
  );
}

/**
 * The date of the planned weighing lies over the press strips, so it lets touches through to them.
 */
const uslub = StyleSheet.create({
  ustun: { position: "absolute", top: 0, bottom: 0 },
  keyingi: { position: "absolute", width: PILL_ENI, textAlign: "right", pointerEvents: "none" },
});
