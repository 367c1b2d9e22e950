import { Pressable, StyleSheet, View } from "react-native";
import type { BirlikManbasi } from "@/data/cache/oflaynYollar";
import type { SuvKursi, TugaganKurslarJavobi } from "@/data/water/javoblar";
import { SUV_YOLI } from "@/data/water/sorovlar";
import { useSahifaliRoyxat } from "@/ui/kit/useSahifaliRoyxat";
import { useNavAmallar } from "@/ui/nav/nav";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { YanaYuklash } from "@/ui/page/YanaYuklash";
import { yuklashHolati } from "@/ui/page/Yuklash";
import { suvMatn, suvQator } from "@/ui/theme/suvYozuvi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";
import { SUV_ROYXAT } from "./joylashuv";
import { kursRangi } from "./ranglar";
import { SuvEkran } from "./SuvEkran";
import { SuvYuklanishSahifa } from "./SuvYuklanishSahifa";
import { Tomchi } from "./Tomchi";
import { type TugaganKurs, tugaganGuruhlari } from "./tugaganKurslar";

const SARLAVHA = "Tugagan kurslar";

/** What went into the water before, month by month; any of it can begin again. */
export function SuvTugaganKurslarSahifa({ manba }: { manba: BirlikManbasi }) {
  const { r } = useTema();
  const { och } = useNavAmallar();
  const { y, qatorlar, ...keyingi } = useSahifaliRoyxat<TugaganKurslarJavobi, SuvKursi>(
    SUV_YOLI.tugaganKurslar(manba),
    (javob) => javob.kurslar,
  );
  if (!y.data) return <SuvYuklanishSahifa sarlavha={SARLAVHA} {...yuklashHolati(y)} />;
  const qaytadi = y.data.amallar.kurs;
  return (
    <SuvEkran sarlavha={SARLAVHA} scrollsiz>
      <UzunRoyxat
        {...SUV_ROYXAT}
        bolimlar={tugaganGuruhlari(qatorlar).map((oy) => ({ ...oy, qatorlar: oy.kurslar }))}
        kalit={(kurs) => kurs.id}
        chizBosh={({ sarlavha }) => (
          <Text accessibilityRole="header" style={[suvMatn("manrope", 15), uslub.oy, { color: r.matn }]}>
            {sarlavha}
          </Text>
        )}
        chiz={(kurs) => (
          <KursKartasi
            kurs={kurs}
            onQayta={qaytadi ? () => och({ nom: "suvKursQoshish", manba, shablon: kurs.shablon }) : undefined}
          />
        )}
        bosh={<Text style={[suvQator("inter", 15), { color: r.matn2 }]}>Tugagan kurs yo'q</Text>}
        oxiri={<YanaYuklash {...keyingi} matn="Yana" />}
      />
    </SuvEkran>
  );
}

function KursKartasi({ kurs, onQayta }: { kurs: TugaganKurs; onQayta?: () => void }) {
  const { r, u, rejim } = useTema();
  return (
    <View style={[uslub.karta, { backgroundColor: r.karta, borderColor: r.chiziq }]}>
      <Tomchi rang={kursRangi(rejim, kurs.rang).c} olcham={21} />
      <View style={uslub.matnlar}>
        <Text numberOfLines={1} style={[suvQator("inter", 15), uslub.qalin, { color: r.matn }]}>
          {kurs.nom}
        </Text>
        <Text style={[suvQator("inter", 13), { color: r.matn2 }]}>{kurs.izoh}</Text>
      </View>
      {onQayta && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`${kurs.nom} kursini qayta boshlash`}
          onPress={onQayta}
          style={({ pressed }) => [uslub.qayta, pressed && u.bosilgan]}
        >
          <Text style={[suvQator("inter", 15), uslub.qalin, { color: r.urguMatn }]}>Qayta</Text>
        </Pressable>
      )}
    </View>
  );
}

const uslub = StyleSheet.create({
  oy: { paddingTop: oraliq.md, paddingBottom: oraliq.sm },
  karta: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.md,
    minHeight: ENG_KICHIK_BOSISH + 12,
    marginBottom: oraliq.sm,
    paddingLeft: oraliq.md,
    borderWidth: 1,
    borderRadius: 14,
  },
  matnlar: { flex: 1, minWidth: 0, paddingVertical: oraliq.sm },
  qalin: { fontWeight: "600" },
  qayta: { minHeight: ENG_KICHIK_BOSISH, justifyContent: "center", paddingHorizontal: oraliq.md },
});
