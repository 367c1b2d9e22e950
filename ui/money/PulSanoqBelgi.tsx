import { StyleSheet, View } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { pulUrguUstiVazn, pulV2O, pulV2Shrift } from "./tokenlar";

interface Props {
  soni: number;
  olcham?: number;
}

/** A count; nothing when there is nothing to count. */
export function PulSanoqBelgi({ soni, olcham = pulV2O.belgi.olcham }: Props) {
  const { r } = useTema();
  if (!(soni > 0)) return null;
  return (
    <View
      style={[
        uslub.belgi,
        { minWidth: olcham, height: olcham, borderRadius: olcham / 2, backgroundColor: r.pulUrgu },
      ]}
    >
      <Text
        maxFontSizeMultiplier={1.3}
        style={[pulV2Shrift.belgi, pulUrguUstiVazn, { color: r.urguUstidagiMatn }]}
      >
        {soni > 99 ? "99+" : soni}
      </Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  belgi: { paddingHorizontal: 6, alignItems: "center", justifyContent: "center" },
});
