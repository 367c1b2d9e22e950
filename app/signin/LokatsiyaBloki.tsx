import { ActivityIndicator, StyleSheet, View } from "react-native";
import { havolalar } from "@/platform/havolalar";
import { Yorliq } from "@/ui/forms/Yorliq";
import { ElonMatni } from "@/ui/kit/ElonMatni";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";
import type { LokatsiyaHolati } from "./useLokatsiya";

interface Props {
  holat: LokatsiyaHolati;
  onAniqla: () => void;
  ochiq: boolean;
}

export function LokatsiyaBloki(blok: Props) {
  return (
    <View>
      <Yorliq matn="Lokatsiya" majburiy />
      <Holati {...blok} />
    </View>
  );
}

function Holati({ holat, onAniqla, ochiq }: Props) {
  const { r, u } = useTema();
  const qayta = <MatnTugma matn="Qayta urinish" ochiq={ochiq} onPress={onAniqla} />;
  switch (holat.tur) {
    case "aniqlanmoqda":
      return (
        <View style={uslub.kutish}>
          <ActivityIndicator color={r.urgu} />
          <ElonMatni matn="Joylashuv aniqlanmoqda…" style={u.matn} />
        </View>
      );
    case "ok":
      return (
        <>
          <XabarQatori
            turi="ok"
            matn={
              holat.hudud == null
                ? "Joylashuv aniqlandi — hudud server tomonidan belgilanadi"
                : `Aniqlandi: ${holat.hudud}`
            }
          />
          <MatnTugma matn="Qayta aniqlash" ochiq={ochiq} onPress={onAniqla} />
        </>
      );
    case "rad":
      return (
        <>
          <XabarQatori
            turi="xato"
            matn="Lokatsiyaga ruxsat berilmadi — ro‘yxatdan o‘tish uchun kerak (viloyat avtomatik tanlanadi)."
          />
          <View style={uslub.tugmalar}>
            <MatnTugma
              matn="Sozlamalarni ochish"
              ochiq={ochiq}
              onPress={() => void havolalar.ilovaSozlamasi().catch(() => {})}
            />
            {holat.qaytaSorasa && qayta}
          </View>
        </>
      );
    case "xato":
      return (
        <>
          <XabarQatori turi="ogoh" matn={holat.xabar} />
          {qayta}
        </>
      );
  }
}

const uslub = StyleSheet.create({
  // As high as the place that it gives way to: what is being pressed below mustn't move
  kutish: { minHeight: 2 * ENG_KICHIK_BOSISH, flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  tugmalar: { flexDirection: "row", flexWrap: "wrap", columnGap: oraliq.xl },
});
