import { Pressable, StyleSheet, View } from "react-native";
import { type KalendarOyi, sanaMatn } from "@/domain/core/sana";
import type { SanaKalit, SanaOraligi } from "@/domain/core/turlar";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { maketOlcham } from "@/ui/theme/tokenlar";
import { KUN_QATORI, useKalendarOlchami } from "./kalendarOlchami";
import { lentaKatagi } from "./oyTori";

export const HAFTA_KUNLARI = ["Du", "Se", "Ch", "Pa", "Ju", "Sh", "Ya"];

interface Props {
  oy: KalendarOyi;
  lenta: SanaOraligi | null;
  onKun: (sana: SanaKalit) => void;
}

/** The days of one month under their weekdays. */
export function OyPanjarasi({ oy, lenta, onKun }: Props) {
  const { r } = useTema();
  const { hafta } = useKalendarOlchami();
  return (
    <View style={uslub.panjara}>
      {HAFTA_KUNLARI.map((nom) => (
        <Text
          key={nom}
          numberOfLines={1}
          style={[maketMatn("haftaKuni"), uslub.hafta, { height: hafta, color: r.matn2 }]}
        >
          {nom}
        </Text>
      ))}
      {oy.boshBosh > 0 && <View style={{ width: `${oy.boshBosh * KATAK_ENI}%` }} />}
      {oy.kunlar.map((kun) => {
        const { fon, radius, urguUstida, ichida } = lentaKatagi(lenta, kun.sana, k.chetRadius);
        const [tepaChap, tepaOng, pastOng, pastChap] = radius;
        const rang = urguUstida ? r.karta : kun.yoqilgan ? r.matn : r.matn2;
        return (
          <Pressable
            key={kun.sana}
            accessibilityRole="button"
            aria-label={kun.bugunmi ? `${sanaMatn(kun.sana)}, bugun` : sanaMatn(kun.sana)}
            aria-selected={ichida}
            disabled={!kun.yoqilgan}
            onPress={() => onKun(kun.sana)}
            style={uslub.kun}
          >
            <View
              style={[
                uslub.shakl,
                {
                  backgroundColor: fon ? r[fon] : undefined,
                  borderTopLeftRadius: tepaChap,
                  borderTopRightRadius: tepaOng,
                  borderBottomRightRadius: pastOng,
                  borderBottomLeftRadius: pastChap,
                },
              ]}
            >
              <Text style={[maketMatn("kalendarKun"), { color: rang }, !kun.yoqilgan && uslub.ochiq]}>
                {kun.kun}
              </Text>
              {kun.bugunmi && <View style={[uslub.bugun, { backgroundColor: rang }]} />}
            </View>
          </Pressable>
        );
      })}
    </View>
  );
}

const k = maketOlcham.kalendar;
// A seventh, and a little less: where the widths of seven cells add up to a hair over the row, Android puts Sunday below
const KATAK_ENI = 14.28;

const uslub = StyleSheet.create({
  panjara: { flexDirection: "row", flexWrap: "wrap" },
  hafta: { width: `${KATAK_ENI}%`, marginBottom: k.haftaPast, textAlign: "center" },
  kun: { width: `${KATAK_ENI}%`, height: KUN_QATORI, justifyContent: "center" },
  shakl: { height: k.katak, alignItems: "center", justifyContent: "center" },
  ochiq: { opacity: k.ochiqShaffof },
  bugun: {
    position: "absolute",
    bottom: k.bugunPast,
    width: k.bugunNuqta,
    height: k.bugunNuqta,
    borderRadius: k.bugunNuqta / 2,
  },
});
