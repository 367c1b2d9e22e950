import { useEffect, useLayoutEffect, useState, useSyncExternalStore } from "react";
import { StatusBar, StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useKamHarakat } from "@/ui/theme/kamHarakat";
import { kapsulaDokon, kapsulaVariantiJoriy, kapsulaYop } from "./dokon";
import { kapsulaJoyi } from "./joylashuv";
import { KapsulaKorinishi } from "./KapsulaKorinishi";
import type { JoriyKapsula } from "./turlar";

interface Props {
  /** The window draws under the status bar. */
  oynaTiniq?: boolean;
  yashirin?: boolean;
}

/** Draws the toast in the window that it stands in. Of all layers on screen the newest one draws. */
export function KapsulaQatlam({ oynaTiniq = false, yashirin = false }: Props) {
  const { joriy, faolQatlam } = useSyncExternalStore(
    kapsulaDokon.obuna,
    kapsulaDokon.holat,
    kapsulaDokon.holat,
  );
  const [id, setId] = useState<number | null>(null);
  useEffect(() => {
    const qatlam = kapsulaDokon.qatlamQosh();
    setId(qatlam.id);
    return qatlam.ol;
  }, []);
  useLayoutEffect(() => (yashirin ? kapsulaDokon.yashir() : undefined), [yashirin]);
  if (yashirin || id == null || faolQatlam !== id || !joriy) return null;
  return <KapsulaJoylashuv key={joriy.kalit} k={joriy} oynaTiniq={oynaTiniq} />;
}

export function KapsulaJoylashuv({ k, oynaTiniq }: { k: JoriyKapsula; oynaTiniq: boolean }) {
  const { width } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const kamHarakat = useKamHarakat();
  const variant = kapsulaVariantiJoriy;
  const joy = kapsulaJoyi({ variant, insTop: top, statusBar: StatusBar.currentHeight, oynaTiniq });
  return (
    <View style={uslub.ustida}>
      <KapsulaKorinishi
        k={k}
        variant={variant}
        ekranEni={width}
        {...joy}
        kamHarakat={kamHarakat}
        onYop={kapsulaYop}
      />
    </View>
  );
}

const uslub = StyleSheet.create({
  ustida: { ...StyleSheet.absoluteFill, pointerEvents: "box-none", zIndex: 9000, elevation: 9000 },
});
