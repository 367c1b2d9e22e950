/*
 * Draws a row with an icon, a name, an optional note and an optional value. The wrapper gets one
 * spoken label that joins name and value, and the press handler; the arrow at the end appears just
 * when there is such a handler.
 */
import { StyleSheet, View } from "react-native";
import { BelgiChiz } from "@/ui/icons/BelgiChiz";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { belgi as belgiOlchami, oraliq } from "@/ui/theme/tokenlar";
import { Glif } from "./Glif";
import type { QatorElementiProps } from "./turlar";
import { YaxlitQator } from "./YaxlitQator";

/**
 * Shared by the chip and the spoken label, so what is seen and what is heard stay the same.
 */
const KIRITILMAGAN = "kiritilmagan";

function KiritilmaganChip() {
  const { u } = useTema();
  return (
    <View style={u.chip}>
      <Text style={u.chipMatn}>{KIRITILMAGAN}</Text>
    </View>
  );
}

/**
 * `qiymat` has three cases: undefined means a row without a value, and the label is the name
 * alone; null means a value not given yet, shown as the chip and spoken; a text is drawn at the
 * right. Merging null with undefined would lose the chip.
 */
export function QatorElementi({
  belgi,
  ikonka,
  nom,
  qiymat,
  onPress,
  oxirgi = false,
  style,
  izoh,
}: QatorElementiProps) {
  // An empty `ikonka` falls back to `belgi`, because `||` is used and not `??`.
  const { r, u } = useTema();
  return (
    <YaxlitQator
      yorliq={qiymat === undefined ? nom : `${nom}: ${qiymat ?? KIRITILMAGAN}`}
      onPress={onPress}
      style={[u.qatorElementi, !oxirgi && u.ajratgich, style]}
    >
      <BelgiChiz belgi={ikonka || belgi} olcham={belgiOlchami.orta} style={uslub.belgi} />
      <View style={uslub.orta}>
        <View style={uslub.nomlar}>
          <Text style={izoh ? u.matnQalin : u.matn}>{nom}</Text>
          {izoh ? <Text style={u.izoh}>{izoh}</Text> : null}
        </View>
        {
          // biome-ignore lint/plugin: undefined is a row without a value
          qiymat === null ? (
            <KiritilmaganChip />
          ) : (
            qiymat && <Text style={[u.qiymatQalin, uslub.qiymat]}>{qiymat}</Text>
          )
        }
      </View>
      {onPress && <Glif nom="chevron-right" olcham={20} rang={r.matn2} />}
    </YaxlitQator>
  );
}

const uslub = StyleSheet.create({
  belgi: { marginRight: oraliq.md },
  // A value that leaves the name too little room goes below it.
  orta: {
    flex: 1,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: oraliq.sm,
    rowGap: oraliq.xs,
  },
  nomlar: { flexGrow: 1, flexShrink: 1, flexBasis: "40%" },
  qiymat: { marginLeft: "auto" },
});
