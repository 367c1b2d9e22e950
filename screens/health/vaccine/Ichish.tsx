import { StyleSheet, View } from "react-native";
import { IchildiSaqlanmadi } from "@/data/vaccine/jarayon";
import { vaksinaEskirganMatni, vaksinaYoli } from "@/data/vaccine/manba";
import { ichishIzohi } from "@/data/vaccine/matnlar";
import type { VaksinaJarayoni } from "@/data/water/javoblar";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { suvPalitra } from "@/ui/theme/suvPalitralar";
import { useTema } from "@/ui/theme/tema";
import { saqlashKapsulasi } from "@/ui/toast";
import { Idish } from "../water/Idish";
import { SUV_SARLAVHA } from "../water/joylashuv";
import { qisqaKasr } from "../water/matnlar";
import { kursRangi } from "../water/ranglar";
import { SuvCta, SuvEkran } from "../water/SuvEkran";
import { QadamChizigi, type QadamProps, Qator, Sanoq, SanoqIzoh, Taymer, Xato } from "./qismlar";

interface Props extends QadamProps {
  v: VaksinaJarayoni;
  farq: number;
}

/** The vaccine is in the water, and the birds drink. */
export function Ichish({ manba, oqim, eskirgan, v, farq }: Props) {
  const { u, rejim } = useTema();
  const p = suvPalitra[rejim].idish;
  const rang = kursRangi(rejim, "kok").c;
  const { band, xato, yoz } = useYozuvYuborish("qoyadi", { radYangilar: true });

  const ichildi = () =>
    yoz({ yol: vaksinaYoli(manba, v.id, "ichildi"), tana: {} }, (kalit) => oqim.ichildi(v, kalit), {
      keyin: (javob) => javob && oqim.ornat(javob),
      kapsula: (javob) => javob && saqlashKapsulasi({ bolim: "Vaksina", qisqa: v.vaksinaNom }),
      xatoMatni: (x) => (x instanceof IchildiSaqlanmadi ? x.message : vaksinaEskirganMatni(x)),
    });

  return (
    <SuvEkran
      sarlavha="Vaksina suvi"
      scrollsiz
      yuqori={<QadamChizigi joriy={2} />}
      pastki={<Xato matn={xato ?? eskirgan} />}
      cta={<SuvCta matn="Hammasi ichildi" ochiq={v.amallar.tugatish} yuklanmoqda={band} onPress={ichildi} />}
    >
      <Taymer>
        <Idish
          katta
          balandlik={178}
          foiz={62}
          gradient={{ tepa: p.vkTepa, past: p.vkPast }}
          tomchilar={[
            { kalit: "chap", rang, olcham: 30, chap: 34, past: 22 },
            { kalit: "ong", rang, olcham: 24, ong: 38, past: 46 },
          ]}
        />
        <Sanoq v={v} farq={farq} />
        <SanoqIzoh matnlar={["", `${qisqaKasr(v.litr, 1)} l`, ` · ${ichishIzohi(v)}`]} />
      </Taymer>
      <View style={[u.karta, uslub.karta]}>
        <Qator birinchi nom="Vaksina" qiymat={`${v.flakonSoni} flakon`} />
        <Qator nom={v.neyt.nom} qiymat={`${qisqaKasr(v.neyt.gramm, 1)} g`} />
      </View>
    </SuvEkran>
  );
}

const uslub = StyleSheet.create({
  karta: { marginHorizontal: SUV_SARLAVHA.scrollYon, paddingVertical: 0 },
});
