import { useState } from "react";
import { type StyleProp, StyleSheet, type TextStyle, useWindowDimensions, View } from "react-native";
import { sigadiganOlcham } from "@/ui/page/sigdirish";
import { Text } from "@/ui/theme/Text";
import { shrift } from "@/ui/theme/tokenlar";

interface Props {
  son: string;
  /** Empty for none. */
  birlik: string;
  sonUslub?: StyleProp<TextStyle>;
  birlikUslub?: StyleProp<TextStyle>;
  /** The smallest share of the number's size. */
  minUlush: number;
  gap: number;
  /** Inside a panel, which scales its letters itself. */
  panelda?: boolean;
}

/** A figure that shrinks until it stands beside its unit. */
export function SonBirlik({ son, birlik, sonUslub, birlikUslub, minUlush, gap, panelda = false }: Props) {
  const { fontScale } = useWindowDimensions();
  const [eni, setEni] = useState(0);
  const [birlikEni, setBirlikEni] = useState(0);
  const asos = StyleSheet.flatten(sonUslub)?.fontSize ?? shrift.kattaRaqam.olcham;
  const joy = eni - (birlik ? birlikEni + gap : 0);
  const fontSize =
    eni === 0 ? asos : sigadiganOlcham(joy, son.length, asos, minUlush, panelda ? 1 : fontScale);
  return (
    <View style={[uslub.qator, { columnGap: gap }]} onLayout={(h) => setEni(h.nativeEvent.layout.width)}>
      <Text numberOfLines={1} style={[sonUslub, { fontSize }]}>
        {son}
      </Text>
      {birlik !== "" && (
        <Text
          numberOfLines={1}
          style={birlikUslub}
          onLayout={(h) => setBirlikEni(h.nativeEvent.layout.width)}
        >
          {birlik}
        </Text>
      )}
    </View>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline" },
});
