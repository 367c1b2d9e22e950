/*
 * Paints the parts of the tab bar that stand still: the backdrop, the light on its upper edge and
 * the fill behind the system's buttons. Each picks its colours from tuxumPanelTema by rejim and
 * keeps no state. The layers rely on paint order, later siblings covering earlier ones.
 */
import type { RefObject } from "react";
import { Platform, StyleSheet, View } from "react-native";
import { Defs, LinearGradient, Rect, Stop, Svg } from "react-native-svg";
import { XiraFon } from "@/platform/xiralik";
import { tuxumPanelTema } from "@/ui/theme/palitralar";
import type { TemaRejimi } from "@/ui/theme/ranglar";
import { blurIshlaydimi } from "./tuxumHisob";
import { TUXUM } from "./tuxumOlchami";

/**
 * Worked out once, when the module loads, so PanelFoni can't switch between its two branches while
 * the bar is mounted.
 */
export const PANEL_BLUR = blurIshlaydimi("android", Platform.Version, false);

/** How far the system zone's fill reaches up into the tab row, fading. */
const ZONA_OTISH = 14;

interface Props {
  rejim: TemaRejimi;
  /** What the backdrop blurs. */
  nishon: RefObject<View | null>;
}

export function PanelFoni({ rejim, nishon }: Props) {
  const { tint, tintZich, blurKuchi } = tuxumPanelTema[rejim];
  // Without blur one flat layer of tintZich covers the bar, and neither nishon nor blurKuchi is
  // used.
  if (!PANEL_BLUR) return <View style={[uslub.toliq, { backgroundColor: tintZich }]} />;
  return (
    <View style={uslub.toliq}>
      <XiraFon
        nishon={nishon}
        kuch={blurKuchi}
        tus={rejim === "qorongi" ? "dark" : "light"}
        style={uslub.toliq}
      />
      <View style={[uslub.toliq, { backgroundColor: tint }]} />
    </View>
  );
}

/** The light along the panel's upper edge. */
export function PanelNuri({ rejim }: { rejim: TemaRejimi }) {
  const { ustNur, chetChiziq, chetNur } = tuxumPanelTema[rejim];
  // The gradient has faded out at 30 % of the row's height. The two thin lines overlap by 0.4: one
  // spans 0 to 1, the other 0.6 to 1.8.
  return (
    <Svg width="100%" height={TUXUM.qatorH} style={StyleSheet.absoluteFill}>
      <Defs>
        <LinearGradient id="panel-nur" x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={ustNur.rang} stopOpacity={ustNur.shaffof} />
          <Stop offset="0.3" stopColor={ustNur.rang} stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Rect width="100%" height={TUXUM.qatorH} fill="url(#panel-nur)" />
      <Rect width="100%" height={1} fill={chetChiziq.rang} fillOpacity={chetChiziq.shaffof} />
      <Rect y={0.6} width="100%" height={1.2} fill={chetNur.rang} fillOpacity={chetNur.shaffof} />
    </Svg>
  );
}

/** A steady fill behind the system's own buttons. */
export function TizimZona({ rejim, balandlik }: { rejim: TemaRejimi; balandlik: number }) {
  const { rang, shaffof } = tuxumPanelTema[rejim].zona;
  // With balandlik 48 the height is 62 and the middle stop sits at 14 / 62, about 0.23, so the
  // fill reaches its full strength right at the zone's top edge.
  const boyi = balandlik + ZONA_OTISH;
  return (
    <Svg aria-hidden width="100%" height={boyi} style={uslub.zona}>
      <Defs>
        <LinearGradient id="panel-zona" x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={rang} stopOpacity={0} />
          <Stop offset={ZONA_OTISH / boyi} stopColor={rang} stopOpacity={shaffof} />
          <Stop offset="1" stopColor={rang} stopOpacity={shaffof} />
        </LinearGradient>
      </Defs>
      <Rect width="100%" height={boyi} fill="url(#panel-zona)" />
    </Svg>
  );
}

const uslub = StyleSheet.create({
  toliq: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
  zona: { position: "absolute", bottom: 0, left: 0, pointerEvents: "none" },
});
