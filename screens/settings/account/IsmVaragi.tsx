import { useState } from "react";
import { View } from "react-native";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { PROFIL_YOLI, type ProfilJavobi, type ProfilTanasi } from "@/data/session/javoblar";
import { useSessiya } from "@/data/session/turlar";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Varaq } from "@/ui/kit/Varaq";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";

interface Props {
  korinadi: boolean;
  /** The profile that the name is read from. */
  y: YuklashNatijasi<ProfilJavobi>;
  ism: string;
  onYop: () => void;
}

export function IsmVaragi({ korinadi, y, ism, onYop }: Props) {
  const { api, menniYangila } = useSessiya();
  const { band, xato, yoz, boshqaYozuv } = useYozuvYuborish("qoyadi");
  const [tahrir, setTahrir] = useState<string | null>(null);
  const yop = () => {
    setTahrir(null);
    boshqaYozuv();
    onYop();
  };
  // A refusal shows in the sheet alone
  const yopish = () => !band && yop();
  const saqla = () => {
    const tana: ProfilTanasi = { ism: tahrir ?? ism };
    return yoz({ yol: PROFIL_YOLI.profil, tana }, (kalit) => api("POST", PROFIL_YOLI.profil, tana, kalit), {
      keyin: () => {
        if (y.data) y.ornat({ ...y.data, ...tana });
        yop();
        y.qayta();
        return menniYangila();
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Profil" }),
    });
  };
  return (
    <Varaq korinadi={korinadi} onYop={yopish} sarlavha="Ism">
      <View style={{ gap: oraliq.md }}>
        {xato && <XabarQatori turi="xato" matn={xato} />}
        <MatnMaydon sarlavha="Ism" qotgan={band} qiymat={tahrir ?? ism} onChange={setTahrir} />
        <AsosiyTugma
          matn="Saqlash"
          navbatsiz="sozlama"
          ochiq={tahrir != null && tahrir.trim().length >= 2}
          yuklanmoqda={band}
          onPress={saqla}
        />
      </View>
    </Varaq>
  );
}
