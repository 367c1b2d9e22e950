import { Pressable, StyleSheet, View } from "react-native";
import type { TuxumPodaKorinishi } from "@/data/layers/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { kiritilganmi } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { Ikonka } from "@/ui/icons/Ikonka";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { Karta } from "@/ui/kit/Karta";
import { useNavAmallar } from "@/ui/nav/nav";
import { podaQaydManzili, podaSarfManzili } from "@/ui/panel/podaManzillari";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

interface Props {
  k: TuxumPodaKorinishi;
  /** A past day; null for today. */
  sana: SanaKalit | null;
}

/** The day's records of a flock: each is one press away. */
export function PodaQaydlari({ k: { poda, kunlikQayd }, sana }: Props) {
  const { u } = useTema();
  const { och } = useNavAmallar();
  const hodisa = useQator("tuxum.yigim:hodisa");
  const flockId = poda.id;
  const qiymat = (x: number | null, birlik: string) =>
    kiritilganmi(x) ? `${yaxlitMiqdorMatn(x)} ${birlik}` : "kiritilmagan";
  return (
    <Karta style={uslub.karta}>
      <View style={uslub.sarlavha}>
        <Ikonka id="record.clipboard" olcham={26} />
        <Text style={u.matnQalin}>Qaydlar</Text>
      </View>
      <View style={uslub.tugmalar}>
        <QaydTugmasi
          ikonka="feed.bowl"
          nom="Yem"
          qiymat={qiymat(kunlikQayd.yemKg, "kg")}
          onPress={() => och(podaSarfManzili("podaYem", flockId, sana))}
        />
        <QaydTugmasi
          ikonka="water.drop"
          nom="Suv"
          qiymat={qiymat(kunlikQayd.suvLitr, "litr")}
          onPress={() => och(podaSarfManzili("podaSuv", flockId, sana))}
        />
        <QaydTugmasi
          ikonka="weight.scale.reference"
          nom="Vazn"
          qiymat={qiymat(kunlikQayd.ortachaVaznKg, "kg")}
          onPress={() => och(podaQaydManzili(flockId, sana))}
        />
        <QaydTugmasi
          ikonka="mortality.skull"
          nom="Chiqim"
          ochiq={poda.ochiq && hodisa}
          onPress={() => och({ nom: "podaHarakati", flockId, harakat: "NOBUD", sana })}
        />
      </View>
    </Karta>
  );
}

interface TugmaProps {
  ikonka: IkonkaId;
  nom: string;
  /** Only spoken. */
  qiymat?: string;
  ochiq?: boolean;
  onPress: () => void;
}

function QaydTugmasi({ ikonka, nom, qiymat, ochiq = true, onPress }: TugmaProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={qiymat ? `${nom}: ${qiymat}` : nom}
      disabled={!ochiq}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.tugma,
        { backgroundColor: r.oraliqFon },
        !ochiq && uslub.yopiq,
        pressed && u.bosilgan,
      ]}
    >
      <Ikonka id={ikonka} olcham={34} />
      <Text numberOfLines={1} style={u.matn}>
        {nom}
      </Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  karta: { gap: oraliq.sm },
  sarlavha: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  tugmalar: { flexDirection: "row", gap: oraliq.sm },
  tugma: {
    flex: 1,
    minHeight: ENG_KICHIK_BOSISH + 20,
    alignItems: "center",
    justifyContent: "center",
    gap: oraliq.xs,
    paddingVertical: oraliq.xs,
    borderRadius: radius.md,
  },
  yopiq: { opacity: 0.45 },
});
