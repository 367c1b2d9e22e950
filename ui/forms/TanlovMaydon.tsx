import { useState } from "react";
import { View } from "react-native";
import { Glif } from "@/ui/kit/Glif";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { BITTA_QATOR, Text, useKattaShrift } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { useKiritishUslubi } from "./kiritishUslubi";
import { Quti } from "./Quti";
import { Belgi, XatoMatni } from "./qismlar";
import type { TanlovMaydonProps } from "./turlar";
import { majburiyIzohi, Yorliq } from "./Yorliq";

export function TanlovMaydon({
  sarlavha,
  variantlar,
  tanlangan,
  onTanla,
  majburiy,
  belgi,
  placeholder = "Tanlang",
  xato,
  ochiq = true,
  tushuntirish,
  yorliqsiz = false,
  amal,
}: TanlovMaydonProps) {
  const { r } = useTema();
  const kiritish = useKiritishUslubi();
  const katta = useKattaShrift();
  const [oyna, setOyna] = useState(false);
  const yop = () => setOyna(false);
  const variant = variantlar.find((v) => v.id === tanlangan);
  return (
    <View>
      {!yorliqsiz && <Yorliq aytilgan matn={sarlavha} majburiy={majburiy} tushuntirish={tushuntirish} />}
      <Quti
        xato={!!xato}
        faol={ochiq}
        yorliqsiz={yorliqsiz}
        accessibilityRole="button"
        aria-label={`${sarlavha}: ${variant?.matn ?? "tanlanmagan"}`}
        accessibilityHint={majburiyIzohi(majburiy)}
        disabled={!ochiq}
        onPress={() => setOyna(true)}
      >
        {variant?.ikonka && !variant.belgi ? (
          <Glif nom={variant.ikonka} olcham={24} rang={r.matn2} style={{ marginLeft: oraliq.md }} />
        ) : (
          <Belgi b={variant?.belgi || belgi} />
        )}
        <Text
          {...BITTA_QATOR}
          numberOfLines={katta ? 2 : 1}
          style={[kiritish, !variant && { color: r.matn2 }]}
        >
          {variant?.matn ?? placeholder}
        </Text>
        {ochiq && <Glif nom="chevron-down" olcham={22} rang={r.matn} style={{ marginRight: oraliq.md }} />}
      </Quti>
      <XatoMatni xato={xato} />
      <TanlovOynasi
        korinadi={oyna}
        sarlavha={sarlavha}
        variantlar={variantlar}
        tanlangan={tanlangan}
        onTanla={(id) => {
          yop();
          onTanla(id);
        }}
        onYop={yop}
        amal={
          amal && {
            matn: amal.matn,
            onPress: () => {
              yop();
              amal.onPress();
            },
          }
        }
      />
    </View>
  );
}
