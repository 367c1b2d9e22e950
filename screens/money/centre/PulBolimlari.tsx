import { StyleSheet, View } from "react-native";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { PulPaneliJavobi, QarzdorlarRoyxati } from "@/data/money/javoblar";
import { summalarYopiqmi, xonaCheklanganmi } from "@/data/money/kirish";
import { useJoriyXojalik, useQator } from "@/data/session/ruxsatlar";
import { PulBelgi } from "@/ui/money/belgilar";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulGuruhKarta, PulGuruhSarlavha } from "@/ui/money/PulGuruhKarta";
import { PulQatorForma, type PulQatorFormaProps } from "@/ui/money/PulQatorForma";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { pulV2O } from "@/ui/money/tokenlar";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { useNavAmallar } from "@/ui/nav/nav";

type Bolim = Pick<PulQatorFormaProps, "ikonka" | "yorliq" | "belgi" | "ong" | "a11y"> & {
  marshrut: EkranMarshruti;
  ochiq?: boolean;
};

/** Every section of the farm's money that this user may open. */
export function PulBolimlari() {
  const { orqaga } = useNavAmallar();
  const xojalik = useJoriyXojalik();
  const panelli = useQator("pul.korish:panel");
  const hamkorli = useQator("pul.korish:hamkor-karta");
  const panel = useYuklash<PulPaneliJavobi>(panelli ? OFLAYN_YOL.panel : null).data;
  const qarzdorlar = useYuklash<QarzdorlarRoyxati>(hamkorli ? OFLAYN_YOL.qarzdorlar : null).data;
  const cheklangan = xonaCheklanganmi(panel);
  const kechikkan = qarzdorlar?.jami?.kechikkanSoni ?? 0;
  const kutilmoqda = (panel?.kutilayotganSverkaSoni ?? 0) > 0;

  const kundalik: Bolim[] = [
    { ikonka: "wallet-outline", yorliq: "Hisoblar", marshrut: { nom: "pulHisoblari" } },
    {
      ikonka: "people-outline",
      yorliq: "Qarzlar",
      ochiq: hamkorli,
      belgi: kechikkan,
      a11y: kechikkan > 0 ? `Qarzlar, ${kechikkan} ta muddati oʻtgan` : "Qarzlar",
      marshrut: { nom: "pulQarzlar" },
    },
    {
      ikonka: "reader-outline",
      yorliq: "Hujjatlar jurnali",
      ochiq: useQator("pul.korish:jurnal"),
      marshrut: { nom: "pulJurnal" },
    },
  ];
  const hisobKitob: Bolim[] = [
    {
      ikonka: "person-outline",
      yorliq: "Xodimlar puli",
      ochiq: useQator("pul.korish:xodim-karta"),
      marshrut: { nom: "xodimlarPuli" },
    },
    {
      ikonka: "pie-chart-outline",
      yorliq: "Ega mablagʻi",
      ochiq: useQator("pul.ega:mablag"),
      marshrut: { nom: "egaMablagi" },
    },
    {
      ikonka: "checkbox-outline",
      yorliq: "Kassani tekshirish",
      ochiq: !cheklangan || summalarYopiqmi(panel),
      ong: kutilmoqda && <PulBelgi ton="ogoh" matn="Koʻrib chiqilmoqda" />,
      a11y: kutilmoqda ? "Kassani tekshirish, koʻrib chiqilmoqda" : "Kassani tekshirish",
      marshrut: { nom: "pulSverka" },
    },
  ];
  const boshqaruv: Bolim[] = [
    {
      ikonka: "stats-chart-outline",
      yorliq: "Hisobotlar",
      ochiq: !cheklangan,
      marshrut: { nom: "pulHisobot" },
    },
    { ikonka: "settings-outline", yorliq: "Pul sozlamalari", marshrut: { nom: "pulSozlamalari" } },
  ];

  return (
    <PulSahifa
      sarlavha={
        <PulFormaSarlavha
          katta
          sarlavha="Pul boʻlimlari"
          ostSarlavha={xojalik?.nom}
          orqa={{ matn: "Pul", onPress: orqaga }}
        />
      }
    >
      <Guruh nom="Kundalik" bolimlar={kundalik} />
      <Guruh nom="Hisob-kitob" bolimlar={hisobKitob} />
      <Guruh nom="Tahlil va boshqaruv" bolimlar={boshqaruv} />
    </PulSahifa>
  );
}

function Guruh({ nom, bolimlar }: { nom: string; bolimlar: readonly Bolim[] }) {
  const { och } = useNavAmallar();
  return (
    <View style={uslub.guruh}>
      <PulGuruhSarlavha matn={nom} />
      <PulGuruhKarta>
        {bolimlar
          .filter(({ ochiq }) => ochiq !== false)
          .map(({ marshrut, ochiq: _, ...qator }, i) => (
            <PulQatorForma key={qator.yorliq} {...qator} birinchi={i === 0} onPress={() => och(marshrut)} />
          ))}
      </PulGuruhKarta>
    </View>
  );
}

const uslub = StyleSheet.create({ guruh: { gap: pulV2O.kartaOraliq } });
