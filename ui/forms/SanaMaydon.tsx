import { useState } from "react";
import { View } from "react-native";
import { sanaMatn } from "@/domain/core/sana";
import { Glif } from "@/ui/kit/Glif";
import { SanaTanlagich } from "@/ui/page/SanaTanlagich";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { useKiritishUslubi } from "./kiritishUslubi";
import { Quti } from "./Quti";
import type { SanaMaydonProps } from "./turlar";
import { majburiyIzohi, Yorliq } from "./Yorliq";

export function SanaMaydon({
  sarlavha,
  qiymat,
  onChange,
  majburiy,
  engErta,
  engKech,
  tushuntirish,
  belgisiz = false,
}: SanaMaydonProps) {
  const { r } = useTema();
  const kiritish = useKiritishUslubi();
  const [ochiq, setOchiq] = useState(false);
  const sana = sanaMatn(qiymat);
  return (
    <View>
      <Yorliq aytilgan matn={sarlavha} majburiy={majburiy} tushuntirish={tushuntirish} />
      <Quti
        accessibilityRole="button"
        aria-label={`${sarlavha}: ${sana}`}
        accessibilityHint={majburiyIzohi(majburiy)}
        onPress={() => setOchiq(true)}
      >
        {!belgisiz && (
          <Glif nom="calendar-month-outline" olcham={22} rang={r.urgu} style={{ marginLeft: oraliq.md }} />
        )}
        <Text {...BITTA_QATOR} style={kiritish}>
          {sana}
        </Text>
        {belgisiz && (
          <Glif nom="calendar-blank-outline" olcham={22} rang={r.matn2} style={{ marginRight: oraliq.md }} />
        )}
      </Quti>
      <SanaTanlagich
        korinadi={ochiq}
        qiymat={qiymat}
        engErta={engErta}
        engKech={engKech}
        onTanla={onChange}
        onYop={() => setOchiq(false)}
      />
    </View>
  );
}
