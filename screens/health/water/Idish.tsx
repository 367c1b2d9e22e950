import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { suvPalitra } from "@/ui/theme/suvPalitralar";
import { useTema } from "@/ui/theme/tema";
import { GradientFon } from "./GradientFon";
import { Tomchi, type TomchiProps } from "./Tomchi";

const IDISH_OLCHAM = {
  oddiy: { eni: 92, boyi: 108, ramka: 3, tepa: 6, past: 26, qirraEni: 6, qirraChap: 6 },
  katta: { eni: 178, boyi: 220, ramka: 4, tepa: 8, past: 46, qirraEni: 9, qirraChap: 10 },
};

/** Where up to three drops float in the small tank, from its left and bottom edges. */
export const IDISH_TOMCHI_JOYLARI = [
  { chap: 6, past: 4 },
  { chap: 52, past: 6 },
  { chap: 29, past: 27 },
] as const;

export interface IdishTomchisi extends Omit<TomchiProps, "style"> {
  kalit: string;
  chap?: number;
  ong?: number;
  past: number;
}

interface Props {
  /** How full, in percent. */
  foiz: number;
  /** Colours of the additives, which tint the water. */
  ranglar?: readonly string[];
  /** Another water, such as that of a vaccine; no additive tints it. */
  gradient?: { tepa: string; past: string };
  katta?: boolean;
  eni?: number;
  balandlik?: number;
  tomchilar?: readonly IdishTomchisi[];
  style?: StyleProp<ViewStyle>;
}

/** The drawn water tank. */
export function Idish({ foiz, ranglar = [], gradient, katta, eni, balandlik, tomchilar = [], style }: Props) {
  const { rejim } = useTema();
  const p = suvPalitra[rejim].idish;
  const o = IDISH_OLCHAM[katta ? "katta" : "oddiy"];
  const toliq = Math.min(100, Math.max(0, Math.round(foiz)));
  const suv = gradient
    ? [gradient.tepa, gradient.past]
    : [p.suvTepa, ...ranglar.map((rang) => `${rang}55`), p.suvPast];
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[
        uslub.idish,
        {
          width: eni ?? o.eni,
          height: balandlik ?? o.boyi,
          borderColor: p.ramka,
          borderWidth: o.ramka,
          borderTopLeftRadius: o.tepa,
          borderTopRightRadius: o.tepa,
          borderBottomLeftRadius: o.past,
          borderBottomRightRadius: o.past,
        },
        style,
      ]}
    >
      <GradientFon ranglar={[p.fonTepa, p.fonPast]} style={StyleSheet.absoluteFill} />
      {toliq > 0 && (
        // The drawing surface of a phone keeps its first size
        <GradientFon key={toliq} ranglar={suv} style={[uslub.suv, { height: `${toliq}%` }]}>
          <GradientFon ellips yorqinlik={1.06} ranglar={suv} style={uslub.sath} />
        </GradientFon>
      )}
      <View
        style={[
          uslub.qirra,
          { left: o.qirraChap, width: o.qirraEni, borderRadius: o.qirraEni / 2, backgroundColor: p.qirra },
        ]}
      />
      {tomchilar.map(({ kalit, chap, ong, past, ...tomchi }) => (
        <Tomchi key={kalit} {...tomchi} style={[uslub.tomchi, { left: chap, right: ong, bottom: past }]} />
      ))}
    </View>
  );
}

const uslub = StyleSheet.create({
  idish: { borderTopWidth: 0, overflow: "hidden" },
  suv: { position: "absolute", left: 0, right: 0, bottom: 0 },
  sath: { position: "absolute", top: -5, left: "-15%", right: "-15%", height: 10 },
  qirra: { position: "absolute", top: 8, bottom: 12, opacity: 0.65 },
  tomchi: { position: "absolute" },
});
