/*
 * Draws the hatchery summary card: a heading with today's task count, then three columns for eggs,
 * capacity in use and overdue settings. The totals arrive ready through props, so the component
 * keeps no state and only picks the wording for each case before formatting it.
 */
import { StyleSheet, View } from "react-native";
import type { InkubatorlarJami } from "@/data/hatchery/javoblar";
import { foizMatn, kiritilganmi, sonMatn } from "@/domain/core/son";
import { JamiUstun } from "@/ui/kit/JamiUstun";
import { Karta } from "@/ui/kit/Karta";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

interface Props {
  jami: InkubatorlarJami;
  qoyishSoni: number;
  vazifaSoni: number;
}

/** The whole hatchery in three numbers. */
export function InkJamiKarta({ jami, qoyishSoni, vazifaSoni }: Props) {
  const { r, u } = useTema();
  // bandFoiz may be null, which shows a dash and a label saying the capacity was not entered. A 0
  // still counts as a percentage and is formatted as one.
  const { tuxumIchida, apparatlardaTuxum, bandFoiz, muddatiOtganSoni } = jami;
  // Picks the note under the egg count. With tuxumIchida 5000 and apparatlardaTuxum also 5000, or
  // not entered, the note gives the number of settings; with 4200 in the machines it gives that
  // 4200, so the gap between the two totals shows.
  const hammasiApparatda = !kiritilganmi(apparatlardaTuxum) || apparatlardaTuxum === tuxumIchida;
  return (
    <Karta style={uslub.karta}>
      <View style={uslub.bosh}>
        <Text accessibilityRole="header" style={u.matnQalin}>
          Inkubatsiyada
        </Text>
        {vazifaSoni > 0 && <Text style={u.izoh}>{`bugun ${sonMatn(vazifaSoni)} vazifa`}</Text>}
      </View>
      <View style={uslub.ustunlar}>
        <JamiUstun
          son={sonMatn(tuxumIchida)}
          yorliq="tuxum"
          izoh={
            hammasiApparatda ? `${sonMatn(qoyishSoni)} qo'yish` : `apparatlarda ${sonMatn(apparatlardaTuxum)}`
          }
        />
        <JamiUstun
          chiziq
          son={bandFoiz == null ? "—" : foizMatn(bandFoiz)}
          yorliq={bandFoiz == null ? "sig'im kiritilmagan" : "sig'im band"}
        />
        <JamiUstun
          chiziq
          son={sonMatn(muddatiOtganSoni)}
          yorliq="muddati o'tgan"
          rang={muddatiOtganSoni > 0 ? r.yomon : undefined}
        />
      </View>
    </Karta>
  );
}

const uslub = StyleSheet.create({
  karta: { gap: oraliq.md },
  bosh: { flexDirection: "row", justifyContent: "space-between", alignItems: "center", gap: oraliq.sm },
  ustunlar: { flexDirection: "row", gap: oraliq.md },
});
