import { useState } from "react";
import { StyleSheet } from "react-native";
import {
  YOZUV_AMAL_MATNI,
  type YozuvAmalHolati,
  type YozuvRejimi,
  yozuvFormaXatolari,
} from "@/domain/core/yozuvAmali";
import { YOZUV_SABAB_MAX } from "@/domain/core/yozuvHolati";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { ChetTugma } from "@/ui/kit/ChetTugma";
import { Karta } from "@/ui/kit/Karta";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { XavfliTugma } from "@/ui/kit/XavfliTugma";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import type { YozuvAmallariProps } from "./turlar";

interface Props
  extends Pick<
    YozuvAmallariProps,
    "kasr" | "birlik" | "belgi" | "matnlar" | "tahrirTosigi" | "ochirishTosigi"
  > {
  rejim: YozuvRejimi;
  joriyMatni: string;
  matn: string;
  setMatn: (matn: string) => void;
  sabab: string;
  setSabab: (sabab: string) => void;
  hukm: YozuvAmalHolati;
  onDavom: () => void;
  onYop: () => void;
}

export function YozuvAmalFormasi({ rejim, matnlar = {}, hukm, matn, sabab, ...p }: Props) {
  const { u } = useTema();
  const [sababTegildi, setSababTegildi] = useState(false);
  const darvoza = useNavbatsizAmalDarvozasi("tuzatish");
  const tahrir = rejim === "tahrir";
  const xatolar = yozuvFormaXatolari({ rejim, xato: hukm.xato, matn, sabab, sababTegildi });
  const tosiq = tahrir ? p.tahrirTosigi : p.ochirishTosigi;
  const izoh = tahrir
    ? `Hozirgi qiymat: ${p.joriyMatni}. ${matnlar.tahrirIzoh ?? "Asl qiymat tarixda saqlanadi."}`
    : (matnlar.ochirishIzoh ??
      "Yozuv jamiga kirmaydi; asl qiymat tarixda «o'chirilgan» bo'lib qoladi. Qaytarib bo'lmaydi.");
  const majburiy = tahrir ? "Majburiy: qiymat va sabab" : "Majburiy: sabab";
  return (
    <Karta style={uslub.forma}>
      <Text accessibilityRole="header" style={[u.matnQalin, uslub.sarlavha]}>
        {YOZUV_AMAL_MATNI[rejim]}
      </Text>
      <Text style={u.izoh}>{izoh}</Text>
      {tahrir && (
        <SonMaydon
          sarlavha="To'g'ri qiymat"
          majburiy
          qiymat={matn}
          onChange={p.setMatn}
          kasr={p.kasr}
          birlik={p.birlik}
          belgi={p.belgi}
        />
      )}
      <MatnMaydon
        sarlavha={tahrir ? YOZUV_AMAL_MATNI.tahrirSabab : YOZUV_AMAL_MATNI.ochirishSabab}
        majburiy
        kopQator
        maxUzunlik={YOZUV_SABAB_MAX}
        placeholder={
          tahrir
            ? (matnlar.tahrirPlaceholder ?? "Masalan: noto'g'ri yozilgan")
            : (matnlar.ochirishPlaceholder ?? "Masalan: boshqa partiyaga yozilgan")
        }
        qiymat={sabab}
        onChange={(yangi) => {
          p.setSabab(yangi);
          if (yangi.trim()) setSababTegildi(true);
        }}
        onBlur={() => setSababTegildi(true)}
        xato={xatolar.sabab}
      />
      {tahrir && xatolar.qiymat != null && <XabarQatori turi="xato" matn={xatolar.qiymat} />}
      {tosiq ? <XabarQatori turi="xato" matn={tosiq} /> : null}
      {!tahrir && hukm.tayyor && !darvoza.nofaol ? (
        <XavfliTugma matn="Davom etish" onPress={p.onDavom} />
      ) : (
        <AsosiyTugma
          navbatsiz="tuzatish"
          matn={hukm.tayyor ? "Davom etish" : majburiy}
          ochiq={hukm.tayyor}
          onPress={p.onDavom}
        />
      )}
      <ChetTugma matn="Yopish" onPress={p.onYop} />
    </Karta>
  );
}

const uslub = StyleSheet.create({ forma: { gap: oraliq.md }, sarlavha: { fontSize: 17 } });
