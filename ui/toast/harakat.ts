import { useEffect, useEffectEvent, useState } from "react";
import { Animated, Easing } from "react-native";
import { vaqt } from "@/platform/vaqt";
import { NATIV_HARAKAT } from "@/ui/theme/harakat";
import { BOSH_BOYI, BOSH_ENI } from "./joylashuv";
import type { JoriyKapsula, KapsulaVarianti } from "./turlar";
import { KAPSULA_VAQT, kapsulaKirishMs } from "./vaqtlar";

/** Length of the glyph's stroke; a dash offset of this much hides it. */
export const CHIZIQ_UZUNLIGI = 24;

const osishEgri = Easing.bezier(0.3, 1.45, 0.5, 1);
const chiqishEgri = Easing.bezier(0.5, 0, 0.8, 0.4);
const sekinlash = Easing.out(Easing.quad);

interface Sozlama {
  k: JoriyKapsula;
  variant: KapsulaVarianti;
  kamHarakat: boolean;
  /** How far from its place the capsule begins. */
  boshSiljishi: number;
}

/** The entrance and the exit of one drawing of the capsule. */
export function useKapsulaHarakati({ k, variant, kamHarakat, boshSiljishi }: Sozlama) {
  const v = KAPSULA_VAQT[variant];
  const [h] = useState(() => {
    // One that opened in another window a while ago is simply there
    const tayyor =
      kamHarakat || k.bosqich === "chiqmoqda" || vaqt.hozir() - k.boshlandi >= kapsulaKirishMs(variant);
    const boshi = tayyor ? 1 : 0;
    return {
      kirsin: !tayyor,
      halqa1: new Animated.Value(boshi),
      halqa2: new Animated.Value(boshi),
      osish: new Animated.Value(boshi),
      shaffof: new Animated.Value(boshi),
      surish: new Animated.Value(0),
      // Drawn by script, so it must not share a value with what the native side moves
      chiziq: new Animated.Value(tayyor ? 0 : CHIZIQ_UZUNLIGI),
    };
  });

  const yurit = (
    qiymat: Animated.Value,
    toValue: number,
    duration: number,
    easing: (t: number) => number,
    delay = 0,
  ) =>
    Animated.timing(qiymat, {
      toValue,
      duration,
      easing,
      delay,
      useNativeDriver: qiymat !== h.chiziq && NATIV_HARAKAT,
    });

  const kir = useEffectEvent(() => {
    if (!h.kirsin) return;
    const kirish = Animated.parallel([
      yurit(h.halqa1, 1, v.halqa, sekinlash),
      yurit(h.halqa2, 1, v.halqa, sekinlash, v.halqa2Kechikish),
      yurit(h.osish, 1, v.kirish, osishEgri, v.kirishKechikish),
      yurit(h.shaffof, 1, 0.3 * v.kirish, Easing.linear, v.kirishKechikish),
      yurit(h.chiziq, 0, v.chizDavom, sekinlash, v.chizKechikish),
    ]);
    kirish.start();
    return () => kirish.stop();
  });
  useEffect(() => kir(), []);

  const chiq = useEffectEvent(() => {
    if (kamHarakat) return;
    yurit(h.osish, 0, v.chiqish, chiqishEgri).start();
    yurit(h.shaffof, 0, v.chiqish, chiqishEgri).start();
  });
  useEffect(() => {
    if (k.bosqich === "chiqmoqda") chiq();
  }, [k.bosqich]);

  return {
    halqalar: h.kirsin ? [h.halqa1, h.halqa2] : [],
    chiziq: h.chiziq,
    sur: (siljish: number) => h.surish.setValue(siljish),
    qaytar: () => yurit(h.surish, 0, 160, Easing.inOut(Easing.ease)).start(),
    uslub: {
      opacity: h.shaffof,
      transform: [
        { translateY: h.surish },
        { translateY: h.osish.interpolate({ inputRange: [0, 1], outputRange: [boshSiljishi, 0] }) },
        { scaleX: h.osish.interpolate({ inputRange: [0, 1], outputRange: [BOSH_ENI, 1] }) },
        { scaleY: h.osish.interpolate({ inputRange: [0, 1], outputRange: [BOSH_BOYI, 1] }) },
      ],
    },
  };
}
