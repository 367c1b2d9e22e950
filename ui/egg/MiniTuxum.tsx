/*
 * Fades a small egg in when the connection is lost and no offline card is reported, and out when
 * either changes. Visibility and mounting are separate: opacity follows the need at once, while
 * the egg is unmounted only after its fade has ended.
 */
import { useEffect, useState } from "react";
import { Animated, StyleSheet } from "react-native";
import { useOflaynKorinish } from "@/data/net/useTarmoq";
import { NATIV_HARAKAT, useHarakatQiymati } from "@/ui/theme/harakat";
import { useKamHarakat } from "@/ui/theme/kamHarakat";
import { CHAYQAL_MS, TUXUM_FADE_MS } from "./kadrlar";
import { ALOQA_QIDIRILMOQDA, MINI, MINI_TUXUM, MINI_YOY } from "./olchamlar";
import { useOflaynKartaBormi } from "./signallar";
import { TuxumRasmi, useChayqalish } from "./TuxumRasmi";

/** Beside the logo while there is no connection, unless a larger egg already says so. */
export function MiniTuxum() {
  const oflayn = useOflaynKorinish();
  const kartaBor = useOflaynKartaBormi();
  const kerak = oflayn && !kartaBor;
  const kam = useKamHarakat();
  // Outlives `kerak` by the length of the fade; rendering by `kerak` itself would make the egg
  // disappear in one frame.
  const [bor, setBor] = useState(kerak);
  const shaffof = useHarakatQiymati(kerak ? 1 : 0);
  useEffect(() => {
    if (kerak) setBor(true);
    const yurish = Animated.timing(shaffof, {
      toValue: kerak ? 1 : 0,
      duration: kam ? 0 : TUXUM_FADE_MS,
      useNativeDriver: NATIV_HARAKAT,
    });
    yurish.start(({ finished }) => {
      // If the egg is needed again during the fade-out, the cleanup stops the fade and `finished`
      // is false, so it stays mounted.
      if (finished && !kerak) setBor(false);
    });
    return () => yurish.stop();
  }, [kerak, kam, shaffof]);
  return bor ? <Rasm shaffof={shaffof} /> : null;
}

/**
 * A component of its own, so the wobble's hook lives only while the egg is mounted.
 */
function Rasm({ shaffof }: { shaffof: Animated.Value }) {
  const chayqalish = useChayqalish(CHAYQAL_MS);
  return (
    <Animated.View
      accessible
      role="img"
      aria-label={ALOQA_QIDIRILMOQDA}
      style={[uslub.ramka, { opacity: shaffof }]}
    >
      <TuxumRasmi tuxum={MINI_TUXUM} yoy={MINI_YOY} {...chayqalish} />
    </Animated.View>
  );
}

const uslub = StyleSheet.create({
  ramka: {
    position: "absolute",
    right: MINI.ong,
    top: MINI.tepa,
    width: MINI.w,
    height: MINI.h,
    pointerEvents: "none",
  },
});
