import { useEffect, useRef, useState } from "react";
import { Animated, Easing } from "react-native";
import { NATIV_HARAKAT, useHarakatQiymati } from "@/ui/theme/harakat";
import { qaytaYonHarakati, type YoyShaffofliklari } from "./harakatlar";
import { QAYTA_YON_JAMI_MS } from "./kadrlar";
import { useTuxumQaytaYon } from "./signallar";

/** The arcs of the quick flash that follows a retry, while it runs. A retry that comes while it can't run is past. */
export function useQaytaYonish(mumkin: boolean): YoyShaffofliklari | null {
  const signal = useTuxumQaytaYon();
  const korilgan = useRef(signal);
  const soat = useHarakatQiymati(0);
  const [yoylar] = useState(() => qaytaYonHarakati(soat));
  const [yonyapti, setYonyapti] = useState(false);
  useEffect(() => {
    if (korilgan.current === signal) return;
    korilgan.current = signal;
    if (!mumkin) return;
    soat.setValue(0);
    setYonyapti(true);
    const yurish = Animated.timing(soat, {
      toValue: QAYTA_YON_JAMI_MS,
      duration: QAYTA_YON_JAMI_MS,
      easing: Easing.linear,
      useNativeDriver: NATIV_HARAKAT,
    });
    yurish.start(() => setYonyapti(false));
    return () => yurish.stop();
  }, [signal, mumkin, soat]);
  return yonyapti ? yoylar : null;
}
