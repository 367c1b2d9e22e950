import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { tarmoqHozirOflaynmi } from "@/data/net/tarmoq";
import {
  CHIQISH_BEKOR,
  CHIQISH_OFLAYN_IZOH,
  CHIQISH_OFLAYN_SARLAVHA,
  CHIQISH_OFLAYN_TASDIQ,
  chiqishOldiSoni,
  yuborilmaganMatni,
} from "@/data/session/chiqishOldi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { AsosiyTugma } from "./AsosiyTugma";
import type { OflaynChiqish, TasdiqQatori } from "./oynaTurlari";
import { SokinTugma } from "./SokinTugma";
import { Varaq } from "./Varaq";
import { VaraqBoshi } from "./VaraqBoshi";

/** Whoever signs out without a network can't sign in again, so every sign-out control asks here first. */
export function useOflaynChiqish(chiq: () => unknown): OflaynChiqish {
  const [korinadi, setKorinadi] = useState(false);
  /** As they were when the sign-out was asked for. */
  const [yuborilmagan, setYuborilmagan] = useState(0);
  const yop = () => setKorinadi(false);
  return {
    boshla(davom) {
      void chiqishOldiSoni().then((soni) => {
        setYuborilmagan(soni);
        if (tarmoqHozirOflaynmi()) setKorinadi(true);
        else davom();
      });
    },
    qatorlar: (tasir) => chiqishQatorlari(tasir, yuborilmaganMatni(yuborilmagan)),
    varaq: (
      <ChiqishTasdiqVaragi
        korinadi={korinadi}
        yuborilmagan={yuborilmagan}
        onBekor={yop}
        onChiq={() => {
          yop();
          chiq();
        }}
      />
    ),
  };
}

/** What is still on the phone isn't on the server, and leaves only when the same user signs in on it again. */
function chiqishQatorlari(tasir: string, yuborilmagan: string | null): TasdiqQatori[] {
  const qator = { belgi: "device.phone", sarlavha: "Ta'sir" };
  if (!yuborilmagan) return [{ ...qator, qiymat: `${tasir}; yozuvlar serverda saqlanadi` }];
  return [
    { ...qator, qiymat: tasir },
    { belgi: "status.warning", sarlavha: "Navbat", qiymat: yuborilmagan },
  ];
}

interface Props {
  korinadi: boolean;
  yuborilmagan: number;
  onBekor: () => void;
  onChiq: () => void;
}

export function ChiqishTasdiqVaragi({ korinadi, yuborilmagan, onBekor, onChiq }: Props) {
  const { r, u } = useTema();
  const soni = yuborilmaganMatni(yuborilmagan);
  return (
    <Varaq katta korinadi={korinadi} onYop={onBekor} fon={r.karta}>
      <VaraqBoshi
        ikonka="wifi-off"
        xavfli
        sarlavha={CHIQISH_OFLAYN_SARLAVHA}
        sarlavhaOlchami={24}
        izoh={CHIQISH_OFLAYN_IZOH}
      >
        {soni ? <Text style={[u.matnQalin, uslub.soni, { color: r.yomon }]}>{soni}</Text> : null}
      </VaraqBoshi>
      <View style={uslub.tugmalar}>
        <AsosiyTugma boshlangichFokus matn={CHIQISH_BEKOR} onPress={onBekor} />
        <SokinTugma tur="xavfli" matn={CHIQISH_OFLAYN_TASDIQ} onPress={onChiq} />
      </View>
    </Varaq>
  );
}

const uslub = StyleSheet.create({
  soni: { fontSize: 15, textAlign: "center" },
  tugmalar: { gap: oraliq.sm, marginTop: oraliq.lg },
});
