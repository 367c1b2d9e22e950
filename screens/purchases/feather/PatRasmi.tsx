/*
 * Paints a ready feather geometry as one SVG, choosing colours, gradients and opacities by theme.
 * The tuft number ties everything together: it indexes the colour names, the ustlar of the
 * geometry and the tutamlar derived here. Gradients are gathered first and defined once, and the
 * shapes then refer to them by id. SVG paints in document order, so the order of the blocks is the
 * layering: sparks, dark-theme rings and seams, barbs, sheen, down, quill and label lines. Moving
 * a block changes what covers what.
 */
import { Fragment, useId } from "react";
import { Circle, Defs, G, LinearGradient, Path, Stop, Svg } from "react-native-svg";
import { useTema } from "@/ui/theme/tema";
import { momiqGuruhlari, NUR_CHIZIQ, type PatChizmasi, tutamShakli, tutamYoli } from "./patChizmasi";
import { ikkiQavat, momiqShaffofi, patTutamRanglari } from "./patRanglari";
import type { PatRangi } from "./patTutamlari";

interface Props {
  /**
   * Its tuft numbers are positions in rangNomlari, so both must come from the same list of tufts.
   */
  chizma: PatChizmasi;
  /** Colour names of the tufts, joined by commas. */
  rangNomlari: string;
  /** The part of the frame to show, as a view box. */
  oyna: string;
}

/** Rings around a tuft in the dark: stroke width and opacity, outermost first. */
const HALQALAR = [
  [56, 0.012],
  [40, 0.04],
  [26, 0.07],
  [16, 0.08],
] as const;
/**
 * Applied to the group as a whole, on top of the opacity of each ring.
 */
const HALQA_KUCHI = 0.5;
/** A tuft of so many pairs shines in full. */
const TOLIQ_JUFT = 30;
/**
 * An exponent below 1 lifts small tufts: 6 pairs of 30 make 0.2, and 0.2 to the power of 0.7 is
 * about 0.32.
 */
const HALQA_DARAJASI = 0.7;
const CHOK = { eni: 5, shaffof: 0.5 };
/** Barbs share a gradient for each tuft, side and step of opacity, or there would be 300. */
const QADAM = 20;

const YUMALOQ = { fill: "none", strokeLinecap: "round", strokeLinejoin: "round" } as const;

/** The strokes and fills of the feather, back to front. Hundreds of paths: it draws again only for another feather. */
export function PatRasmi({ chizma, rangNomlari, oyna }: Props) {
  const { r, rejim } = useTema();
  const qorongi = rejim === "qorongi";
  // Several feathers may stand on one screen
  const id = `pat${useId().replace(/[^a-zA-Z0-9]/g, "")}`;
  // What follows the prefix can't clash: barbs use a key such as 2r17, the sheen n with the tuft
  // number, and the quill o.
  const url = (nom: string) => `url(#${id}${nom})`;

  const { tolalar, ustlar } = chizma;
  // Splitting an empty string gives one empty name, not none, hence the check.
  const nomlar = (rangNomlari === "" ? [] : rangNomlari.split(",")) as PatRangi[];
  const rang = (tutam: number) => r[nomlar[tutam] ?? "patBoshqa"];
  // Reads ustlar by position, so that array has to stand in tuft order. A tuft without an entry
  // counts as fully lit.
  const fokus = (tutam: number) => ustlar[tutam]?.fokus ?? 1;
  const ulushi = (tutam: number) => {
    // One side is enough, as a pair has one barb there. The result may pass 1, for example 45
    // pairs give 1.5, so it is capped where it is used.
    const soni = tolalar.reduce((s, t) => (t.tutam === tutam && t.tomon === 1 ? s + 1 : s), 0);
    return soni / TOLIQ_JUFT;
  };
  const tutamlar = nomlar.map((_, i) => ({
    yoli: tutamYoli(tolalar, i),
    shakli: tutamShakli(tolalar, i),
    ranglar: patTutamRanglari(rang(i), qorongi, r.patNur),
    ulush: ulushi(i),
  }));

  const gradientlar = new Map<string, { tutam: number; ong: boolean; a: number }>();
  // Rounds each opacity to a twentieth: 0.83 gives step 17, drawn as 0.85, and on side 1 of tuft 2
  // the key is 2r17. Barbs with the same key share one entry in the map. The keys keep the order
  // of tolalar, which the drawing below relies on.
  const tolaKalitlari = tolalar.map(({ tutam, tomon, shaffof }) => {
    const qadam = Math.round(shaffof * QADAM);
    const kalit = `${tutam}${tomon === 1 ? "r" : "l"}${qadam}`;
    gradientlar.set(kalit, { tutam, ong: tomon === 1, a: qadam / QADAM });
    return kalit;
  });

  // Barb gradients run from x 0 to 1 on side 1 and from 1 to 0 on the other, so the two sides
  // mirror each other.
  return (
    <Svg width="100%" height="100%" viewBox={oyna}>
      <Defs>
        {[...gradientlar].map(([kalit, { tutam, ong, a }]) => (
          <LinearGradient key={kalit} id={id + kalit} x1={ong ? 0 : 1} y1={0} x2={ong ? 1 : 0} y2={0}>
            {tutamlar[tutam]?.ranglar.tana.map(([joy, tus, kuch]) => (
              <Stop key={joy} offset={joy} stopColor={tus} stopOpacity={ikkiQavat(a * kuch)} />
            ))}
          </LinearGradient>
        ))}
        {tutamlar.map(({ ranglar }, i) => (
          <LinearGradient
            // biome-ignore lint/suspicious/noArrayIndexKey: a tuft is its place
            key={i}
            id={`${id}n${i}`}
            gradientUnits="userSpaceOnUse"
            {...NUR_CHIZIQ}
          >
            {ranglar.nur.map(([joy, tus, kuch]) => (
              <Stop key={joy} offset={joy} stopColor={tus} stopOpacity={kuch} />
            ))}
          </LinearGradient>
        ))}
        <LinearGradient id={`${id}o`} x1={0} y1={1} x2={0} y2={0}>
          <Stop offset={0} stopColor={r.patOzak} stopOpacity={qorongi ? 0.9 : 0.95} />
          <Stop offset={1} stopColor={r.patOzak} stopOpacity={qorongi ? 0.35 : 0.55} />
        </LinearGradient>
      </Defs>

      {chizma.uchqunlar.map(({ cx, cy, r: radius, shaffof, tutam }) => (
        <Circle key={`${cx} ${cy}`} cx={cx} cy={cy} r={radius} fill={rang(tutam)} fillOpacity={shaffof} />
      ))}

      {qorongi && (
        <G opacity={HALQA_KUCHI}>
          {tutamlar.map(({ yoli, ulush }, i) =>
            HALQALAR.map(([eni, kuch]) => (
              <Path
                // biome-ignore lint/suspicious/noArrayIndexKey: a tuft is its place
                key={`${i} ${eni}`}
                {...YUMALOQ}
                d={yoli}
                stroke={rang(i)}
                strokeWidth={eni}
                strokeOpacity={kuch * fokus(i) * Math.min(1, ulush ** HALQA_DARAJASI)}
              />
            )),
          )}
        </G>
      )}
      {qorongi &&
        chizma.choklar.map(({ past, ust, pastD, ustD }) => {
          // The weaker of the two neighbours sets the strength of the seam, so a small or dimmed
          // tuft doesn't get a bright edge from a large one.
          const kam = Math.min(1, tutamlar[past]?.ulush ?? 1, tutamlar[ust]?.ulush ?? 1);
          const chok = {
            fill: "none",
            strokeLinecap: "round",
            strokeWidth: CHOK.eni,
            strokeOpacity: CHOK.shaffof * Math.min(fokus(past), fokus(ust)) * kam,
          } as const;
          // Keyed by the lower tuft alone, which holds as long as a tuft is the lower one in a
          // single seam.
          return (
            <Fragment key={past}>
              <Path {...chok} d={pastD} stroke={rang(past)} />
              <Path {...chok} d={ustD} stroke={rang(ust)} />
            </Fragment>
          );
        })}

      {tolalar.map(({ d }, i) => {
        // Never undefined: tolaKalitlari was mapped from this same array.
        const bo = url(tolaKalitlari[i]!);
        // In the dark each barb also gets a faint outline in its own gradient, which widens it
        // slightly.
        return (
          <Path
            key={d}
            d={d}
            fill={bo}
            {...(qorongi && { stroke: bo, strokeWidth: 1.6, strokeOpacity: 0.3, strokeLinejoin: "round" })}
          />
        );
      })}

      {ustlar.map(({ tutam, sh, hi, uchlar, fokus: kuch }) => {
        const t = tutamlar[tutam];
        // A tuft without a shape gets no shading, sheen or sparks either.
        if (!t || t.shakli === "") return null;
        const { ranglar } = t;
        // Focus dims the group as a whole. The two strokes inside are keyed by width, so sh and hi
        // need different widths.
        return (
          <G key={tutam} opacity={kuch}>
            {[
              { d: sh, ...ranglar.sh },
              { d: hi, ...ranglar.hi },
            ].map((q) => (
              <Path
                key={q.eni}
                {...YUMALOQ}
                d={q.d}
                stroke={q.rang}
                strokeOpacity={q.shaffof}
                strokeWidth={q.eni}
              />
            ))}
            <Path d={t.shakli} fill={url(`n${tutam}`)} />
            {qorongi &&
              uchlar.map(({ cx, cy }) => (
                <Fragment key={`${cx} ${cy}`}>
                  <Circle cx={cx} cy={cy} r={2.6} fill={ranglar.uchqun} fillOpacity={0.14} />
                  <Circle cx={cx} cy={cy} r={0.8} fill={r.patNur} fillOpacity={0.85} />
                </Fragment>
              ))}
          </G>
        );
      })}

      {momiqGuruhlari(chizma.momiq).map(({ d, shaffof }) => (
        <Path
          key={shaffof}
          d={d}
          fill="none"
          stroke={r.patMomiq}
          strokeWidth={0.8}
          strokeOpacity={momiqShaffofi(shaffof, qorongi)}
        />
      ))}
      <Path d={chizma.ozak} fill={url("o")} />
      {!qorongi && (
        <Path d={chizma.ozakNur} fill="none" stroke={r.patNur} strokeWidth={0.6} strokeOpacity={0.35} />
      )}

      {chizma.yozuvlar.map(({ tutam, ax, ay, d }) => (
        <Fragment key={tutam}>
          <Path d={d} fill="none" stroke={rang(tutam)} strokeWidth={1} strokeOpacity={0.75} />
          <Circle cx={ax} cy={ay} r={2.6} fill={rang(tutam)} />
        </Fragment>
      ))}
    </Svg>
  );
}
