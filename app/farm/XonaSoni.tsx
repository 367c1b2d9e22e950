import { Pressable, StyleSheet, View } from "react-native";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH } from "@/ui/theme/tokenlar";
import { useDoiraTema } from "./doiraTemasi";
import { xonaSoniChegarada } from "./yangiXojalik";

interface Props {
  soni: number;
  nofaol: boolean;
  onChange: (soni: number) => void;
}

/** How many houses a new farm begins with. */
export function XonaSoni({ soni, nofaol, onChange }: Props) {
  const d = useDoiraTema();
  const qadam = (n: number) => () => onChange(xonaSoniChegarada(soni + n));
  return (
    <View style={[uslub.qator, { backgroundColor: d.karta }, nofaol && uslub.nofaol]}>
      <Tugma belgi="minus" yorliq="Kamaytirish" nofaol={nofaol} onPress={qadam(-1)} />
      <Text accessibilityLabel={`Xonalar soni: ${soni}`} style={[uslub.soni, { color: d.matn }]}>
        {soni}
      </Text>
      <Tugma belgi="plus" yorliq="Ko'paytirish" urgu nofaol={nofaol} onPress={qadam(1)} />
    </View>
  );
}

interface TugmaProps {
  belgi: "minus" | "plus";
  yorliq: string;
  urgu?: boolean;
  nofaol: boolean;
  onPress: () => void;
}

function Tugma({ belgi, yorliq, urgu = false, nofaol, onPress }: TugmaProps) {
  const { u } = useTema();
  const d = useDoiraTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={yorliq}
      disabled={nofaol}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.tugma,
        { backgroundColor: urgu ? d.urgu : d.tugmaKul },
        pressed && u.bosilgan,
      ]}
    >
      <Glif nom={belgi} olcham={26} rang={urgu ? d.urguUstida : d.matn} />
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  qator: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    borderRadius: 16,
    padding: 8,
  },
  nofaol: { opacity: 0.45 },
  soni: { fontSize: 28, fontWeight: "800", fontVariant: ["tabular-nums"] },
  tugma: {
    width: ENG_KICHIK_BOSISH + 8,
    height: ENG_KICHIK_BOSISH,
    borderRadius: 14,
    alignItems: "center",
    justifyContent: "center",
  },
});
