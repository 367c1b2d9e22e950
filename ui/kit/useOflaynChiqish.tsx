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
import { SokinTugma } from "./SokinTugma";
import type { OflaynChiqish } from "./turlar";
import { Varaq } from "./Varaq";
import { VaraqBoshi } from "./VaraqBoshi";

/** Whoever signs out without a network can't sign in again, so every sign-out control asks here first. */
export function useOflaynChiqish(chiq: () => unknown): OflaynChiqish {
  // The unsent records as they were when the sheet opened; null while it is hidden.
  const [yuborilmagan, setYuborilmagan] = useState<number | null>(null);
  const yop = () => setYuborilmagan(null);
  return {
    boshla(davom) {
      if (tarmoqHozirOflaynmi()) void chiqishOldiSoni().then(setYuborilmagan);
      else davom();
    },
    varaq: (
      <ChiqishTasdiqVaragi
        korinadi={yuborilmagan != null}
        yuborilmagan={yuborilmagan ?? 0}
        onBekor={yop}
        onChiq={() => {
          yop();
          chiq();
        }}
      />
    ),
  };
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
