import { View } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useKiritishUslubi } from "./kiritishUslubi";
import { Quti } from "./Quti";
import { Belgi, BirlikQutisi } from "./qismlar";
import type { OqishMaydonProps } from "./turlar";
import { Yorliq } from "./Yorliq";

export function OqishMaydon({ sarlavha, qiymat, belgi, birlik, tushuntirish }: OqishMaydonProps) {
  const kiritish = useKiritishUslubi();
  return (
    <View accessible role="group" aria-label={`${sarlavha}: ${qiymat}`}>
      <Yorliq aytilgan matn={sarlavha} tushuntirish={tushuntirish} />
      <Quti faol={false}>
        <Belgi b={belgi} />
        <Text style={[kiritish, { fontSize: 17 }]}>{qiymat}</Text>
        <BirlikQutisi birlik={birlik} />
      </Quti>
    </View>
  );
}
