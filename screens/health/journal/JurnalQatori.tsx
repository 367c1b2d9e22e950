import { StyleSheet, View } from "react-native";
import type { VetYozuvi } from "@/data/health/javoblar";
import { kunOy, sanaMatn } from "@/domain/core/sana";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { OngUstun } from "@/ui/kit/OngUstun";
import { AJRATGICH_CHAP } from "@/ui/kit/olchamlar";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { ChapChiziq, KvQator, TurPlitkasi } from "./qismlar";

interface Props {
  y: VetYozuvi;
  birinchi: boolean;
  ochiq: boolean;
  onPress: () => void;
}

/** One record; a press shows the rest of it. */
export function JurnalQatori({ y, birinchi, ochiq, onPress }: Props) {
  const { r } = useTema();
  const rang = y.cheklovFaol ? r.ogoh : r.matn2;
  const cheklov = y.cheklovTugashi && {
    son: y.cheklovFaol ? "cheklov" : "tugagan",
    nishon: `${kunOy(y.cheklovTugashi)} gacha`,
  };
  return (
    <ChapChiziq rang={y.cheklovFaol ? r.ogoh : null}>
      <GuruhQatori
        birinchi={birinchi}
        chap={<TurPlitkasi tur={y.turi} />}
        ajratgichChap={AJRATGICH_CHAP}
        sarlavha={`${y.turNomi} · ${y.poda}`}
        sarlavhaQalin="orta"
        sarlavhaSatr={2}
        izohSatr={2}
        izoh={`${sanaMatn(y.sana)} · ${y.vosita}`}
        ong={cheklov && <OngUstun {...cheklov} olcham={14} rang={rang} />}
        ongYorliq={cheklov ? `${cheklov.son} ${cheklov.nishon}` : undefined}
        onPress={onPress}
      />
      {ochiq && (
        <View style={uslub.tafsilot}>
          <KvQator nom="Vosita" qiymat={y.vosita} />
          <KvQator nom="Miqdor" qiymat={y.miqdorMatn} />
          <KvQator nom="Mas'ul" qiymat={y.mutaxassis} />
          {y.cheklovTugashi && (
            <KvQator nom="Sotuv/so'yish cheklovi" qiymat={`${sanaMatn(y.cheklovTugashi)} gacha`} />
          )}
          {y.izoh && <KvQator nom="Izoh" qiymat={y.izoh} />}
        </View>
      )}
    </ChapChiziq>
  );
}

const uslub = StyleSheet.create({
  tafsilot: { paddingHorizontal: oraliq.lg, paddingBottom: oraliq.md },
});
