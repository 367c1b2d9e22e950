import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { vaksinaEskirganMatni, vaksinaYoli } from "@/data/vaccine/manba";
import { suvsizIzohi } from "@/data/vaccine/matnlar";
import type { VaksinaJarayoni } from "@/data/water/javoblar";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { suvPalitra } from "@/ui/theme/suvPalitralar";
import { useTema } from "@/ui/theme/tema";
import { saqlashKapsulasi } from "@/ui/toast";
import { Idish } from "../water/Idish";
import { SuvCta, SuvEkran } from "../water/SuvEkran";
import { BekorTugmasi } from "./BekorTugmasi";
import { QadamChizigi, type QadamProps, Sanoq, SanoqIzoh, Taymer, Xato } from "./qismlar";

interface Props extends QadamProps {
  v: VaksinaJarayoni;
  farq: number;
}

/** The birds go without water, so that they will drink the vaccine at once. */
export function Suvsiz({ manba, oqim, eskirgan, v, farq }: Props) {
  const { rejim } = useTema();
  const p = suvPalitra[rejim].idish;
  const { band, xato, yoz } = useYozuvYuborish("qoyadi", { radYangilar: true });
  const [sorov, setSorov] = useState(false);
  const izoh = suvsizIzohi(v);
  const tana = { versiya: v.versiya };

  const ber = () =>
    yoz(
      { yol: vaksinaYoli(manba, v.id, "berish"), tana },
      (kalit) => oqim.amallar().berish(v.id, tana, kalit),
      {
        keyin: oqim.ornat,
        kapsula: ({ ogohlantirishlar }) =>
          saqlashKapsulasi({ bolim: "Vaksina", qisqa: v.vaksinaNom, ogoh: ogohlantirishlar }),
        xatoMatni: vaksinaEskirganMatni,
      },
    );
  const bekorQil = async () => {
    await yoz(
      { yol: vaksinaYoli(manba, v.id, "bekor"), tana },
      (kalit) => oqim.amallar().bekor(v.id, tana, kalit),
      { keyin: oqim.ornat, xatoMatni: vaksinaEskirganMatni },
    );
    setSorov(false);
  };

  return (
    <SuvEkran
      sarlavha="Suvsizlantirish"
      scrollsiz
      yuqori={<QadamChizigi joriy={1} />}
      pastki={
        <View style={uslub.pastki}>
          <Xato matn={xato ?? eskirgan} />
          <BekorTugmasi ochiq={v.amallar.bekor && !band} onPress={() => setSorov(true)} />
        </View>
      }
      cta={<SuvCta matn="Vaksina suvini berish" ochiq={v.amallar.berish} yuklanmoqda={band} onPress={ber} />}
    >
      <Taymer>
        <Idish katta foiz={5} gradient={{ tepa: p.suvTepa, past: p.boshPast }} />
        <Sanoq v={v} farq={farq} />
        <SanoqIzoh
          matnlar={["Suv ", izoh.toxtadi, " da to'xtadi\nVaksina suvi ", izoh.beriladi, " da beriladi"]}
        />
      </Taymer>
      <TasdiqOynasi
        korinadi={sorov}
        xavfli
        amal="Suvsizlantirishni bekor qilish"
        qatorlar={[
          { belgi: "health.syringe", sarlavha: "Vaksina", qiymat: v.vaksinaNom },
          { belgi: "water.drop", sarlavha: "Suv to'xtadi", qiymat: izoh.toxtadi },
        ]}
        tasdiqMatni="Ha, bekor qilish"
        bekorMatni="Ortga"
        onTasdiq={bekorQil}
        onBekor={() => setSorov(false)}
      />
    </SuvEkran>
  );
}

const uslub = StyleSheet.create({ pastki: { alignItems: "center" } });
