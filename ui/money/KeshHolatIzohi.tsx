import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import type { MablagYetishmovchiligi } from "@/domain/trade/mablag";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import {
  type KeshHolati,
  type KeshYuklashi,
  keshHolatMatni,
  keshQoldiqOgohMatni,
  useKeshHolati,
} from "./keshHolati";
import { PulElement, PulIkonkaChiz } from "./oila";
import { PulOgohQator } from "./PulOgohQator";
import { pulV2Shrift } from "./tokenlar";

interface IzohProps {
  y: KeshYuklashi | readonly KeshYuklashi[];
  style?: StyleProp<ViewStyle>;
}

// Both texts change with the day, so they are made of the whole state, which is a new object at each drawing: a time
// alone would bring back yesterday's text.
const holatMatni = ({ olingan }: KeshHolati) => (olingan === null ? null : keshHolatMatni(olingan));
const ogohMatni = ({ m, k }: OgohProps) => keshQoldiqOgohMatni(m.matn, k.olingan);

/** From when the money on the screen is; nothing while it is fresh. */
export function KeshHolatIzohi({ y, style }: IzohProps) {
  const { r } = useTema();
  const holat = useKeshHolati(...("length" in y ? y : [y]));
  const matn = holatMatni(holat);
  if (matn === null) return null;
  const { eski } = holat;
  const rang = eski ? r.pulOgohMatn : r.matn2;
  return (
    <PulElement
      a11y={eski ? `${matn}, 24 soatdan eski` : matn}
      style={[uslub.izoh, eski && [uslub.eski, { backgroundColor: r.pulOgohFon }], style]}
    >
      <PulIkonkaChiz ikonka={eski ? "warning-outline" : "time-outline"} olcham={15} rang={rang} />
      <Text style={[pulV2Shrift.izoh, { color: rang }]}>{matn}</Text>
    </PulElement>
  );
}

interface OgohProps {
  m: Pick<MablagYetishmovchiligi, "matn">;
  k: Pick<KeshHolati, "olingan">;
  style?: StyleProp<ViewStyle>;
}

/** A shortage by the last known balance: it warns, since the real one may have grown. */
export function KeshQoldiqOgohi(ogoh: OgohProps) {
  return <PulOgohQator matn={ogohMatni(ogoh)} style={ogoh.style} />;
}

const uslub = StyleSheet.create({
  izoh: { flexDirection: "row", alignItems: "center", alignSelf: "flex-start", gap: 5 },
  eski: { borderRadius: 8, paddingHorizontal: 8, paddingVertical: 4 },
});
