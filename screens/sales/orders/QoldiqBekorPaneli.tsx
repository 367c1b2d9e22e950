import { useState } from "react";
import { StyleSheet } from "react-native";
import type { Buyurtma } from "@/data/sales/buyurtmaJavoblari";
import { mingMatn } from "@/domain/trade/ombor";
import { birlik } from "@/domain/trade/savdoBirligi";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { ChetTugma } from "@/ui/kit/ChetTugma";
import { Karta } from "@/ui/kit/Karta";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { buyurtmaNomi } from "./buyurtmaMatnlari";
import { qatorQoldigi } from "./topshirish";

interface Props {
  b: Buyurtma;
  onYop: () => void;
  xato: string | null;
  onTasdiq: (sabab: string) => unknown;
}

/** Closes an order whose rest the customer won't take. */
export function QoldiqBekorPaneli({ b, onYop, xato, onTasdiq }: Props) {
  const { u } = useTema();
  const [yozilgan, setYozilgan] = useState("");
  const [tasdiq, setTasdiq] = useState(false);
  const sabab = yozilgan.trim();
  return (
    <Karta style={uslub.panel}>
      <Text accessibilityRole="header" style={u.bolimSarlavha}>
        Qoldiqni bekor qilish
      </Text>
      <Text style={u.matn}>
        Topshirilmagan qoldiq rezervdan chiqadi, buyurtma yopiladi. Topshirilgani va avans o'zgarmaydi:
        qo'llanmagan avans mijoz avansi bo'lib qoladi. Qaytarib bo'lmaydi.
      </Text>
      <MatnMaydon
        sarlavha="Bekor qilish sababi"
        majburiy
        kopQator
        maxUzunlik={200}
        placeholder="Masalan: mijoz qolganini olmaydi"
        qiymat={yozilgan}
        onChange={setYozilgan}
      />
      <AsosiyTugma
        matn={sabab ? "Davom etish" : "Majburiy: sabab"}
        navbatsiz="buyurtma"
        ochiq={sabab !== ""}
        onPress={() => setTasdiq(true)}
      />
      <ChetTugma matn="Yopish" onPress={onYop} />
      <TasdiqOynasi
        xavfli
        korinadi={tasdiq && sabab !== ""}
        amal="Buyurtma qoldig'ini bekor qilish"
        qatorlar={[
          { belgi: "expense.receipt.reference", sarlavha: "Buyurtma", qiymat: buyurtmaNomi(b) },
          ...b.qatorlar
            .filter((q) => qatorQoldigi(q) > 0)
            .map((q) => ({
              belgi: "doc.closed",
              sarlavha: q.nom,
              qiymat: `${mingMatn(qatorQoldigi(q))} ${birlik(q.turi)} bekor qilinadi`,
            })),
          { belgi: "note.chat", sarlavha: "Sabab", qiymat: sabab },
          {
            belgi: "status.warning",
            sarlavha: "Ta'sir",
            qiymat: "Kassa, avans va qarz o'zgarmaydi; rezerv bo'shaydi",
          },
        ]}
        tasdiqMatni="Ha, qoldiqni bekor qilish"
        bekorMatni="Ortga"
        xato={xato}
        onTasdiq={() => onTasdiq(sabab)}
        onBekor={() => setTasdiq(false)}
      />
    </Karta>
  );
}

const uslub = StyleSheet.create({ panel: { gap: oraliq.md } });
