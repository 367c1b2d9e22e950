import { useState } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { tarmoqHozirOflaynmi } from "@/data/net/tarmoq";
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
import { pulV2O, pulV2Shrift } from "./tokenlar";

interface IzohProps {
  y: KeshYuklashi | readonly KeshYuklashi[];
  style?: StyleProp<ViewStyle>;
}

// Both texts change with the day, so they are made of the whole state, which is a new object at each drawing: a time
// alone would bring back yesterday's text.
const holatMatni = ({ olingan }: KeshHolati) => (olingan == null ? null : keshHolatMatni(olingan));
const ogohMatni = ({ m, k }: OgohProps) => keshQoldiqOgohMatni(m.matn, k.olingan);

/**
 * From when the money on the screen is; nothing while it is fresh. What stands below never moves as it comes or goes:
 * offline it has a row, which stays; online it is there until the server answers, as a badge over the gap between two
 * blocks of the page, at the end where neither has text.
 */
export function KeshHolatIzohi({ y, style }: IzohProps) {
  const { r } = useTema();
  const [qatorda] = useState(tarmoqHozirOflaynmi);
  const [korindi, setKorindi] = useState(false);
  const holat = useKeshHolati(...("length" in y ? y : [y]));
  const matn = holatMatni(holat);
  if (matn == null) return qatorda && korindi ? <View style={uslub.joy} /> : null;
  if (!korindi) setKorindi(true);
  const { eski } = holat;
  const rang = eski ? r.pulOgohMatn : r.matn2;
  const izoh = (
    <PulElement
      a11y={eski ? `${matn}, 24 soatdan eski` : matn}
      style={[
        uslub.izoh,
        !qatorda && [uslub.quti, uslub.nishon, { backgroundColor: r.karta, borderColor: r.pulChiziq }],
        eski && [uslub.quti, qatorda && uslub.eskiQator, { backgroundColor: r.pulOgohFon }],
        style,
      ]}
    >
      <PulIkonkaChiz ikonka={eski ? "warning-outline" : "time-outline"} olcham={15} rang={rang} />
      <Text style={[pulV2Shrift.izoh, { color: rang }]}>{matn}</Text>
    </PulElement>
  );
  return qatorda ? izoh : <View style={uslub.oraliqda}>{izoh}</View>;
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
  quti: { borderRadius: 8, paddingHorizontal: 8 },
  eskiQator: { paddingVertical: 4 },
  nishon: { alignSelf: "flex-end", borderWidth: StyleSheet.hairlineWidth },
  joy: { height: pulV2Shrift.izoh.lineHeight },
  oraliqda: {
    height: pulV2O.kartaOraliq,
    marginVertical: -pulV2O.kartaOraliq,
    justifyContent: "center",
    pointerEvents: "none",
    zIndex: 1,
  },
});
