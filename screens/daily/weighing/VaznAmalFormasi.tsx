import { useState } from "react";
import { StyleSheet } from "react-native";
import {
  VAZN_AMAL_MATNI as M,
  type VaznOlchovi,
  type VaznTahriri,
  type VaznYozilgani,
  vaznBoshTahrirlanadimi,
  vaznTortishlimi,
} from "@/domain/core/vaznTuzatishi";
import type { YozuvRejimi } from "@/domain/core/yozuvAmali";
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

interface Props {
  rejim: YozuvRejimi;
  olchov: VaznOlchovi;
  qiymatlar: VaznTahriri;
  onQiymat: (maydon: keyof VaznYozilgani, matn: string) => void;
  sabab: string;
  onSabab: (sabab: string) => void;
  hukm: { tayyor: boolean; xato: string | null; turi: "qiymat" | "ozgarmadi" | "sabab" | null };
  /** The measurement as it would be. */
  keyin: string | null;
  onDavom: () => void;
  onYop: () => void;
}

export function VaznAmalFormasi({ rejim, olchov, qiymatlar, onQiymat, sabab, hukm, ...p }: Props) {
  const { u } = useTema();
  const [sababTegildi, setSababTegildi] = useState(false);
  const { nofaol } = useNavbatsizAmalDarvozasi("tuzatish");
  const tahrir = rejim === "tahrir";
  const xatoKorinadi = hukm.xato != null && (sababTegildi || (tahrir && hukm.turi === "qiymat"));
  const kgMaydoni = { birlik: "kg", kasr: 3, majburiy: true };
  return (
    <Karta style={uslub.forma}>
      <Text accessibilityRole="header" style={[u.matnQalin, uslub.sarlavha]}>
        {tahrir ? M.tahrirSarlavha : M.ochirishSarlavha}
      </Text>
      {!tahrir && <Text style={u.izoh}>{M.ochirishTushuntirish}</Text>}
      {tahrir && vaznBoshTahrirlanadimi(olchov) && (
        <SonMaydon
          sarlavha="Tortilgan bosh"
          birlik="bosh"
          kasr={0}
          majburiy
          qiymat={qiymatlar.bosh}
          onChange={(matn) => onQiymat("bosh", matn)}
        />
      )}
      {tahrir &&
        vaznTortishlimi(olchov) &&
        olchov.tortishlar.map(({ tartib }, i) => (
          <SonMaydon
            {...kgMaydoni}
            key={tartib}
            sarlavha={`${tartib}-tortish`}
            qiymat={qiymatlar.tortishlar[i] ?? ""}
            onChange={(matn) => onQiymat(i, matn)}
          />
        ))}
      {tahrir && !vaznTortishlimi(olchov) && (
        <SonMaydon
          {...kgMaydoni}
          sarlavha="Jami"
          qiymat={qiymatlar.jami}
          onChange={(matn) => onQiymat("jami", matn)}
        />
      )}
      {p.keyin != null && <Text style={u.matnQalin}>{`Yangi: ${p.keyin}`}</Text>}
      <MatnMaydon
        sarlavha={tahrir ? M.sababTahrir : M.sababOchirish}
        majburiy
        kopQator
        maxUzunlik={YOZUV_SABAB_MAX}
        placeholder={tahrir ? M.sababTahrirMisol : M.sababOchirishMisol}
        qiymat={sabab}
        onChange={(yangi) => {
          p.onSabab(yangi);
          if (yangi.trim()) setSababTegildi(true);
        }}
        onBlur={() => setSababTegildi(true)}
      />
      {xatoKorinadi && <XabarQatori turi="xato" matn={hukm.xato!} />}
      {!tahrir && hukm.tayyor && !nofaol ? (
        <XavfliTugma matn={M.davom} onPress={p.onDavom} />
      ) : (
        <AsosiyTugma navbatsiz="tuzatish" matn={M.davom} ochiq={hukm.tayyor} onPress={p.onDavom} />
      )}
      <ChetTugma matn={M.yopish} onPress={p.onYop} />
    </Karta>
  );
}

const uslub = StyleSheet.create({ forma: { gap: oraliq.md }, sarlavha: { fontSize: 17 } });
