import { StyleSheet, View } from "react-native";
import { PulIkonkaTugma } from "@/ui/money/belgilar";
import { usePulSarlavhaNomOlchovi } from "@/ui/money/sarlavhaOlchovi";
import { pulV2Shrift } from "@/ui/money/tokenlar";
import { Brend } from "@/ui/page/Brend";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

interface Props {
  sarlavha: string;
  onSozlama?: () => void;
}

/** The title of the money tab; the page makes its compact header from it. */
export function MarkazSarlavha({ sarlavha, onSozlama }: Props) {
  const { r } = useTema();
  const nomOlchovi = usePulSarlavhaNomOlchovi();
  return (
    <View style={uslub.ustun}>
      <BrendQatori onSozlama={onSozlama} />
      <View onLayout={nomOlchovi}>
        <Text accessibilityRole="header" style={[pulV2Shrift.sarlavhaKatta, { color: r.pulMatn }]}>
          {sarlavha}
        </Text>
      </View>
    </View>
  );
}

function BrendQatori({ onSozlama }: Pick<Props, "onSozlama">) {
  return (
    <View style={uslub.brend}>
      <Brend oflaynBelgi />
      {onSozlama && <PulIkonkaTugma ikonka="settings-outline" a11y="Pul sozlamalari" onPress={onSozlama} />}
    </View>
  );
}

const uslub = StyleSheet.create({
  ustun: { gap: 8 },
  brend: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", minHeight: 36 },
});
