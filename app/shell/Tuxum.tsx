/*
 * Draws the egg and moves it by the shared values in harakat. The pose in holat is split over two
 * views: the outer one takes place and squash, the inner one the turn of the shell alone. Yolk and
 * icons lie outside the inner view, so they stay upright in a roll, while segment and p decide
 * which icon shows.
 */
import { StyleSheet } from "react-native";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { Circle, Defs, Ellipse, LinearGradient, Path, RadialGradient, Stop, Svg } from "react-native-svg";
import { Ikonka } from "@/ui/icons/Ikonka";
import { tuxumPanelTema } from "@/ui/theme/palitralar";
import type { TemaRejimi } from "@/ui/theme/ranglar";
import type { TabKaliti } from "@/ui/theme/tokenlar";
import { TAB_IKONKA, TUXUM_IKONKA_O } from "./tabIkonkalari";
import { tinchBoshliq, tuxumIkonkaShaffofligi, tuxumSvgRamka } from "./tuxumHisob";
import { SARIG_DY, TUXUM, TUXUM_BOSH_JOY, TUXUM_KONTUR, TUXUM_YOLI } from "./tuxumOlchami";
import type { TuxumHarakati } from "./useTuxumHarakati";

/**
 * The frame is larger than the egg's box: 62 viewBox units drawn 43.76 wide make about 0.706 per
 * unit, and the left of -2.12 hangs the 3-unit margin outside the box.
 */
const { viewBox, ...ramka } = tuxumSvgRamka();
/**
 * These lists pair by index with the palette's colours. A palette list longer than its offsets
 * would give the extra stop an undefined offset and key.
 */
const QOBIQ_JOYLARI = [0, 0.68, 1];
const NUR_JOYLARI = [0, 0.28, 0.52, 0.76, 1];
const SARIG_JOYLARI = [0, 0.42, 1];

interface Props {
  rejim: TemaRejimi;
  tablar: readonly { kalit: TabKaliti }[];
  harakat: TuxumHarakati;
}

/** The egg. In a roll its shell turns around a steady yolk, which carries the icon. */
export function Tuxum({ rejim, tablar, harakat }: Props) {
  const { segment, holat } = harakat;
  // x is the egg's centre, hence the half width taken off: x 195 puts the left edge at about
  // 175.2. The moves stand before the scales so that a squash doesn't stretch the travel, and the
  // origin at the bottom edge keeps the base on the ground.
  const joyi = useAnimatedStyle(() => {
    const { x, dy, sx, sy } = holat.get();
    return {
      // Nobody may see it before it has its place
      opacity: segment.get().x1 > 0 ? 1 : 0,
      transform: [{ translateX: x - TUXUM.eni / 2 }, { translateY: dy }, { scaleX: sx }, { scaleY: sy }],
    };
  });
  const aylanish = useAnimatedStyle(() => ({ transform: [{ rotate: `${holat.get().burchak}deg` }] }));
  return (
    <Animated.View aria-hidden style={[uslub.tuxum, joyi]}>
      <Animated.View style={[uslub.toliq, aylanish]}>
        <Qobiq rejim={rejim} />
      </Animated.View>
      <Sarig rejim={rejim} />
      {tablar.map(({ kalit }, index) => (
        <TuxumIkonka key={kalit} kalit={kalit} index={index} {...harakat} />
      ))}
    </Animated.View>
  );
}

function Qobiq({ rejim }: { rejim: TemaRejimi }) {
  const { qobiq, nur } = tuxumPanelTema[rejim];
  return (
    <Svg viewBox={viewBox} {...ramka} style={[uslub.rasm, ramka]}>
      <Defs>
        <RadialGradient id="tuxum-qobiq" cx="42%" cy="36%" r="78%">
          {qobiq.map(({ rang, shaffof }, i) => (
            <Stop key={QOBIQ_JOYLARI[i]} offset={QOBIQ_JOYLARI[i]} stopColor={rang} stopOpacity={shaffof} />
          ))}
        </RadialGradient>
        <LinearGradient id="tuxum-nur" x1="0" y1="0" x2="1" y2="1">
          {nur.map((rang, i) => (
            <Stop key={NUR_JOYLARI[i]} offset={NUR_JOYLARI[i]} stopColor={rang} />
          ))}
        </LinearGradient>
      </Defs>
      <Path d={TUXUM_YOLI} fill="url(#tuxum-qobiq)" />
      <Path d={TUXUM_YOLI} fill="none" stroke="url(#tuxum-nur)" strokeWidth={TUXUM_KONTUR} />
    </Svg>
  );
}

function Sarig({ rejim }: { rejim: TemaRejimi }) {
  const { sarig, yaltiroq, pastLab } = tuxumPanelTema[rejim];
  // The shine near the top and the arc below belong to this drawing because in the shell's they
  // would circle with it.
  return (
    <Svg viewBox={viewBox} {...ramka} style={[uslub.rasm, ramka]}>
      <Defs>
        <RadialGradient id="tuxum-sarig" cx="40%" cy="32%" r="78%">
          {sarig.map((rang, i) => (
            <Stop key={SARIG_JOYLARI[i]} offset={SARIG_JOYLARI[i]} stopColor={rang} />
          ))}
        </RadialGradient>
        <LinearGradient id="tuxum-yaltiroq" x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={yaltiroq.rang} stopOpacity={0.95} />
          <Stop offset="1" stopColor={yaltiroq.rang} stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Circle cx={28} cy={38} r={21.5} fill="url(#tuxum-sarig)" />
      <Ellipse cx={26} cy={11} rx={10} ry={4.5} fill="url(#tuxum-yaltiroq)" opacity={yaltiroq.shaffof} />
      <Path
        d="M12 54C18 62 38 62 44 54"
        fill="none"
        stroke={pastLab.rang}
        strokeOpacity={pastLab.shaffof}
        strokeWidth={1.8}
        strokeLinecap="round"
      />
    </Svg>
  );
}

function TuxumIkonka({ kalit, index, segment, p }: { kalit: TabKaliti; index: number } & TuxumHarakati) {
  // In a move from tab 0 to tab 1 the old icon is alone at p 0.4, the new one is at half at 0.5
  // and alone at 0.61.
  const korinish = useAnimatedStyle(() => ({
    opacity: tuxumIkonkaShaffofligi(index, segment.get(), p.get()),
  }));
  return (
    <Animated.View style={[uslub.toliq, uslub.ikonka, korinish]}>
      <Ikonka id={TAB_IKONKA[kalit].tuxum} olcham={TUXUM_IKONKA_O} />
    </Animated.View>
  );
}

/**
 * Padding shifts centred content by half of itself, so twice SARIG_DY lowers the icon by SARIG_DY,
 * onto the yolk: its centre at 38 is 4 units below the drawing's middle at 34, and 4 × 0.706 is
 * 2.82.
 */
const uslub = StyleSheet.create({
  tuxum: {
    position: "absolute",
    left: 0,
    top: TUXUM_BOSH_JOY + tinchBoshliq(),
    width: TUXUM.eni,
    height: TUXUM.boyi,
    transformOrigin: "50% 100%",
    pointerEvents: "none",
  },
  toliq: StyleSheet.absoluteFill,
  rasm: { position: "absolute" },
  ikonka: { alignItems: "center", justifyContent: "center", paddingTop: 2 * SARIG_DY },
});
