import { Pressable, StyleSheet, View } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { Ajratgich, BOSILGAN, NOFAOL, yorliqYasa } from "./oila";
import { pulV2O, pulV2Shrift } from "./tokenlar";

export interface PulRadioQatorProps {
  matn: string;
  izoh?: string | null;
  tanlangan: boolean;
  onPress: () => void;
  birinchi?: boolean;
  ochiq?: boolean;
}

const DOIRA = 24;
const NUQTA = 10;

/** One of several options of which exactly one is chosen. */
export function PulRadioQator({
  matn,
  izoh,
  tanlangan,
  onPress,
  birinchi = false,
  ochiq = true,
}: PulRadioQatorProps) {
  const { r } = useTema();
  return (
    <>
      {!birinchi && <Ajratgich chap={DOIRA + pulV2O.qator.gap} />}
      <Pressable
        accessibilityRole="radio"
        accessibilityLabel={yorliqYasa(", ", matn, izoh)}
        aria-checked={tanlangan}
        disabled={!ochiq}
        onPress={onPress}
        style={({ pressed }) => [
          uslub.qator,
          pressed && { opacity: BOSILGAN },
          !ochiq && { opacity: NOFAOL },
        ]}
      >
        <View
          style={[
            uslub.doira,
            tanlangan ? { backgroundColor: r.pulUrgu } : { borderWidth: 1.5, borderColor: r.matn3 },
          ]}
        >
          {tanlangan && <View style={[uslub.nuqta, { backgroundColor: r.urguUstidagiMatn }]} />}
        </View>
        <View style={uslub.matnlar}>
          <Text style={[pulV2Shrift.qator, { color: r.pulMatn }]}>{matn}</Text>
          {!!izoh && <Text style={[pulV2Shrift.izoh, { color: r.matn2 }]}>{izoh}</Text>}
        </View>
      </Pressable>
    </>
  );
}

const uslub = StyleSheet.create({
  qator: {
    flexDirection: "row",
    alignItems: "center",
    gap: pulV2O.qator.gap,
    minHeight: 60,
    paddingVertical: 8,
  },
  doira: {
    width: DOIRA,
    height: DOIRA,
    borderRadius: DOIRA / 2,
    alignItems: "center",
    justifyContent: "center",
  },
  nuqta: { width: NUQTA, height: NUQTA, borderRadius: NUQTA / 2 },
  matnlar: { flex: 1, minWidth: 0 },
});
