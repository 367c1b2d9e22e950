/*
 * Shows a creature while there is a connection and an egg while there is none, with a hatching
 * scene on the way back. A hook turns the connection into one of three states and drives two
 * opacities and a hatching clock; the component picks its layers from the state. The creature's
 * layer stays mounted throughout, the egg's is there until hatching ends, and the cracking scene
 * exists only during hatching. Each change of connection stops the animation before it.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { Animated, Easing, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { Polygon, Svg } from "react-native-svg";
import { useOflaynKorinish } from "@/data/net/useTarmoq";
import { Ikonka } from "@/ui/icons/Ikonka";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { PNG_MANBALAR } from "@/ui/icons/rasmlar";
import { NATIV_HARAKAT, useHarakatQiymati } from "@/ui/theme/harakat";
import { useKamHarakat } from "@/ui/theme/kamHarakat";
import { ochilishHarakati } from "./harakatlar";
import { CHAYQAL_MS, JONZOT_FADE_MS, OCHILISH_JAMI_MS, TUXUM_FADE_MS } from "./kadrlar";
import {
  ALOQA_QIDIRILMOQDA,
  HERO_ASOS,
  HERO_OCHILISH,
  HERO_PARCHA,
  HERO_TUXUM,
  HERO_YOY,
  OCHILISH_RASM,
  PARCHA_A,
  PARCHA_B,
  PARCHA_CHIZIQ,
  PARCHA_TOLDIRISH,
  PARCHA_VIEWBOX,
  YORILISH_RASM,
} from "./olchamlar";
import { useQaytaYonish } from "./qaytaYon";
import { joyi, TuxumRasmi, useChayqalish } from "./TuxumRasmi";

interface Props {
  /** The creature that the egg hides while there is no connection. */
  jonzot: IkonkaId;
  olcham: number;
  style?: StyleProp<ViewStyle>;
}

type Holat = "tuxum" | "ochilish" | "jonzot";

/** The creature of a batch; it goes back into its egg when the connection is lost and hatches when it returns. */
export function HeroTuxumBelgi({ jonzot, olcham, style }: Props) {
  const { holat, tuxumShaffof, jonzotShaffof, ochilishSoati } = useHeroHolati();
  // Sizes in `olchamlar` are for a square of HERO_ASOS; at twice that size `k` is 2 and the egg's
  // parts scale with it.
  const k = olcham / HERO_ASOS;
  // Only the waiting egg has something to say to a screen reader; in the other two states the
  // whole picture is hidden from it.
  const tuxumda = holat === "tuxum";
  // While hatching, the creature's style comes from the clock and `jonzotShaffof` is ignored, so
  // that value must be right again before the state moves on.
  const ochilish = holat === "ochilish" ? ochilishHarakati(ochilishSoati, k) : null;
  return (
    <Animated.View
      accessible={tuxumda}
      role={tuxumda ? "img" : undefined}
      aria-label={tuxumda ? ALOQA_QIDIRILMOQDA : undefined}
      aria-hidden={!tuxumda}
      style={[{ width: olcham, height: olcham }, style]}
    >
      <Animated.View
        style={[StyleSheet.absoluteFill, ochilish ? ochilish.jonzot : { opacity: jonzotShaffof }]}
      >
        <Ikonka id={jonzot} olcham={olcham} />
      </Animated.View>
      {holat !== "jonzot" && (
        <Animated.View style={[StyleSheet.absoluteFill, uslub.tegmas, { opacity: tuxumShaffof }]}>
          <HeroTuxumi k={k} yursin={tuxumda} />
        </Animated.View>
      )}
      {ochilish && <Ochilish k={k} harakat={ochilish} />}
    </Animated.View>
  );
}

function useHeroHolati() {
  const oflayn = useOflaynKorinish();
  const kam = useKamHarakat();
  // The first render takes its state and opacities straight from the connection, so nothing fades
  // or hatches on mount.
  const [holat, setHolat] = useState<Holat>(oflayn ? "tuxum" : "jonzot");
  const tuxumShaffof = useHarakatQiymati(oflayn ? 1 : 0);
  const jonzotShaffof = useHarakatQiymati(oflayn ? 0 : 1);
  const ochilishSoati = useHarakatQiymati(0);
  // The connection state last acted on. The effect also runs on mount, and without this a page
  // opened online would begin with a hatching.
  const oldingi = useRef(oflayn);

  const yurit = (soat: Animated.Value, toValue: number, duration: number, easing?: (t: number) => number) =>
    Animated.timing(soat, { toValue, duration, easing, useNativeDriver: NATIV_HARAKAT });

  // As an effect event it reads the current `kam` without making it a dependency, so a change of
  // the motion setting doesn't replay the transition. With reduced motion both fades last 0 ms.
  const uzildi = useEffectEvent(() => {
    setHolat("tuxum");
    const yurish = Animated.parallel([
      yurit(tuxumShaffof, 1, kam ? 0 : TUXUM_FADE_MS),
      yurit(jonzotShaffof, 0, kam ? 0 : JONZOT_FADE_MS),
    ]);
    yurish.start();
    return yurish;
  });
  // The whole egg vanishes at once, not in a fade, because the hatching scene draws its own egg in
  // the same place.
  const ulandi = useEffectEvent(() => {
    tuxumShaffof.setValue(0);
    // Opacity first, then the state: losing the connection took `jonzotShaffof` to 0, and the
    // creature's layer goes back to that value as soon as hatching is over.
    const tugadi = () => {
      jonzotShaffof.setValue(1);
      setHolat("jonzot");
    };
    // Reduced motion skips the scene. Nothing is returned then, which is why the effect's cleanup
    // uses `?.`.
    if (kam) return tugadi();
    ochilishSoati.setValue(0);
    setHolat("ochilish");
    // Runs linearly to its own duration, so the clock's value is the elapsed time in milliseconds:
    // 300 after 300 ms. Another easing would shift every step timed by it.
    const yurish = yurit(ochilishSoati, OCHILISH_JAMI_MS, OCHILISH_JAMI_MS, Easing.linear);
    yurish.start(({ finished }) => {
      // A stop also calls back, with `finished` false. Without the check, a connection lost in
      // mid-hatching would bring the creature back while offline.
      if (finished) tugadi();
    });
    return yurish;
  });
  useEffect(() => {
    if (oldingi.current === oflayn) return;
    oldingi.current = oflayn;
    const yurish = oflayn ? uzildi() : ulandi();
    return () => yurish?.stop();
  }, [oflayn]);

  return { holat, tuxumShaffof, jonzotShaffof, ochilishSoati };
}

function HeroTuxumi({ k, yursin }: { k: number; yursin: boolean }) {
  const { burchak, yoylar } = useChayqalish(CHAYQAL_MS, yursin);
  // The hook stands left of `&&` so that it runs on each render; behind `yursin` it would be
  // skipped at times, which breaks the order of hooks.
  const yonish = useQaytaYonish(!useKamHarakat() && yursin);
  return <TuxumRasmi tuxum={HERO_TUXUM} yoy={HERO_YOY} k={k} burchak={burchak} yoylar={yonish ?? yoylar} />;
}

/** The cracking egg, the chick that looks out and the two pieces of shell. */
function Ochilish({ k, harakat }: { k: number; harakat: ReturnType<typeof ochilishHarakati> }) {
  const rasm = joyi(HERO_OCHILISH, k);
  const parcha = joyi(HERO_PARCHA, k);
  return (
    <>
      <Animated.Image source={PNG_MANBALAR[YORILISH_RASM]} style={[rasm, harakat.yorilish]} />
      <Animated.Image source={PNG_MANBALAR[OCHILISH_RASM]} style={[rasm, harakat.ochilish]} />
      <Animated.View style={[parcha, uslub.tegmas, harakat.parchaA]}>
        <Parcha nuqtalar={PARCHA_A} />
      </Animated.View>
      <Animated.View style={[parcha, uslub.tegmas, harakat.parchaB]}>
        <Parcha nuqtalar={PARCHA_B} />
      </Animated.View>
    </>
  );
}

function Parcha({ nuqtalar }: { nuqtalar: string }) {
  return (
    <Svg width="100%" height="100%" viewBox={PARCHA_VIEWBOX}>
      <Polygon points={nuqtalar} fill={PARCHA_TOLDIRISH} stroke={PARCHA_CHIZIQ} strokeWidth={0.8} />
    </Svg>
  );
}

const uslub = StyleSheet.create({ tegmas: { pointerEvents: "none" } });
