import { StyleSheet, View } from "react-native";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { Glif } from "@/ui/kit/Glif";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { Plitka } from "@/ui/kit/Plitka";
import { useTema } from "@/ui/theme/tema";

interface Band {
  ikonka: IkonkaId;
  fon?: string;
  matn: string;
  izoh: string;
  /** False for what this user may not see. */
  ochiq: boolean;
  onPress: () => void;
}

export function HubGuruh({ sarlavha, bandlar }: { sarlavha: string; bandlar: Band[] }) {
  const { r } = useTema();
  return (
    <GuruhKarta sarlavha={sarlavha}>
      {bandlar.map(({ ikonka, fon, matn, izoh, ochiq, onPress }, i) => (
        <View key={matn} style={!ochiq && uslub.yopiq}>
          <GuruhQatori
            birinchi={i === 0}
            chap={<Plitka ikonka={ikonka} fon={fon} />}
            sarlavha={matn}
            sarlavhaQalin="orta"
            izoh={ochiq ? izoh : "Ruxsat yo'q"}
            izohSatr={2}
            ong={ochiq ? undefined : <Glif nom="lock-outline" olcham={20} rang={r.matn2} />}
            onPress={ochiq ? onPress : undefined}
          />
        </View>
      ))}
    </GuruhKarta>
  );
}

const uslub = StyleSheet.create({ yopiq: { opacity: 0.55 } });
