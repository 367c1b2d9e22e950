import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { Buyurtma } from "@/data/sales/buyurtmaJavoblari";
import { sanaMatn } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { Varaq } from "@/ui/kit/Varaq";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { buyurtmaNomi } from "./buyurtmaMatnlari";

interface Props {
  b: Buyurtma;
  korinadi: boolean;
  onYop: () => void;
  xato: string | null;
  onTasdiq: (sana: SanaKalit) => unknown;
}

/** Moves the day of the delivery. */
export function MuddatVaragi(props: Props) {
  const { b, korinadi, onYop } = props;
  return (
    <Varaq katta korinadi={korinadi} onYop={onYop} sarlavha="Muddatni surish" ostki={buyurtmaNomi(b)}>
      <Ichi {...props} />
    </Varaq>
  );
}

/** Begins with the day in force each time the sheet opens. */
function Ichi({ b, xato, onTasdiq }: Props) {
  const { u } = useTema();
  const [sana, setSana] = useState(b.topshirishSana);
  const [tasdiq, setTasdiq] = useState(false);
  const yangi = sana !== b.topshirishSana;
  return (
    <View style={uslub.ichi}>
      <Text style={u.matn}>
        {`Hozirgi topshirish sanasi: ${sanaMatn(b.topshirishSana)}. Pul, avans va rezerv o'zgarmaydi.`}
      </Text>
      <SanaMaydon sarlavha="Yangi topshirish sanasi" majburiy qiymat={sana} onChange={setSana} />
      <AsosiyTugma
        matn={yangi ? "Davom etish" : "Yangi sanani tanlang"}
        navbatsiz="buyurtma"
        ochiq={yangi}
        onPress={() => setTasdiq(true)}
      />
      <TasdiqOynasi
        korinadi={tasdiq && yangi}
        amal="Topshirish muddatini surish"
        qatorlar={[
          { belgi: "expense.receipt.reference", sarlavha: "Buyurtma", qiymat: buyurtmaNomi(b) },
          {
            belgi: "calendar.field",
            sarlavha: "Muddat",
            qiymat: `${sanaMatn(b.topshirishSana)} → ${sanaMatn(sana)}`,
          },
        ]}
        tasdiqMatni="Ha, muddatni surish"
        bekorMatni="Ortga"
        xato={xato}
        onTasdiq={() => onTasdiq(sana)}
        onBekor={() => setTasdiq(false)}
      />
    </View>
  );
}

const uslub = StyleSheet.create({ ichi: { gap: oraliq.lg } });
