import { useState } from "react";
import { StyleSheet, View } from "react-native";
import {
  BOSHLANGICH_KEYIN,
  type KeyinForma,
  keyingiButunSoat,
  tugatishTanasi,
} from "@/data/vaccine/formalar";
import { ichildiOchir } from "@/data/vaccine/ichildi";
import { vaksinaEskirganMatni, vaksinaYoli } from "@/data/vaccine/manba";
import { ichildiIzohi, kursNomlari, lahzaSoati } from "@/data/vaccine/matnlar";
import type { SuvOynaJavobi, VaksinaJarayoni } from "@/data/water/javoblar";
import { miqdorMatn } from "@/domain/core/miqdor";
import { klaviatura } from "@/platform/klaviatura";
import { SoatTanlov } from "@/ui/forms/SoatTanlov";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { suvPalitra } from "@/ui/theme/suvPalitralar";
import { suvMatn, suvQator } from "@/ui/theme/suvYozuvi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast";
import { qisqaKasr } from "../water/matnlar";
import { kursRangi } from "../water/ranglar";
import { SuvCta, SuvEkran } from "../water/SuvEkran";
import { useSuvHozir } from "../water/soat";
import { Bolim, Kir, Tanlov } from "./kiritish";
import { QadamChizigi, type QadamProps, Qator, Xato } from "./qismlar";

interface Props extends QadamProps {
  v: VaksinaJarayoni;
  oyna: SuvOynaJavobi;
  /** When the water was drunk, by the server's clock. */
  ichildi: number;
  farq: number;
}

/** The vaccine is drunk: how well it took, and which water comes next. */
export function Keyin({ manba, oqim, eskirgan, v, oyna, ichildi, farq }: Props) {
  const { r, u, rejim } = useTema();
  const { orqaga } = useNavAmallar();
  const { band, xato, yoz } = useYozuvYuborish("qoyadi", { radYangilar: true, yopadi: true });
  const [f, setF] = useJoyHolati(`keyin ${v.id}`, BOSHLANGICH_KEYIN, band);
  const qoy = (yangi: Partial<KeyinForma>) => setF((eski) => ({ ...eski, ...yangi }));
  const hozir = useSuvHozir(farq);
  const kurslar = v.toxtabTurganKurslar.length > 0 ? v.toxtabTurganKurslar : oyna.faolKurslar;
  const nomlar = kursNomlari(kurslar);
  const natija = tugatishTanasi(f, {
    versiya: v.versiya,
    ichildi,
    ichildiYuborilsin: !v.ichildi,
    hozir,
    kursBor: nomlar != null,
  });

  const saqla = () => {
    if (!natija.ok) return;
    klaviatura.yashir();
    const { tana } = natija;
    return yoz(
      { yol: vaksinaYoli(manba, v.id, "tugatish"), tana },
      (kalit) => oqim.amallar().tugatish(v.id, tana, kalit),
      {
        keyin: (javob) => {
          oqim.ornat(javob);
          void ichildiOchir(v.id);
          orqaga();
        },
        kapsula: () =>
          saqlashKapsulasi({ bolim: "Vaksina", qisqa: "tugatildi", qiymat: `${miqdorMatn(v.litr)} l` }),
        xatoMatni: vaksinaEskirganMatni,
      },
    );
  };

  return (
    <SuvEkran
      sarlavha="Vaksina tugadi"
      yuqori={<QadamChizigi joriy={3} />}
      pastki={<Xato matn={xato ?? eskirgan ?? (natija.ok ? null : natija.xato)} />}
      cta={
        <SuvCta matn="Saqlash" ochiq={natija.ok && v.amallar.tugatish} yuklanmoqda={band} onPress={saqla} />
      }
    >
      <View style={u.karta}>
        <View style={uslub.litr}>
          <Text style={[suvMatn("manrope", 36), { color: r.matn }]}>{qisqaKasr(v.litr, 1)}</Text>
          <Text style={[suvMatn("manrope", 20), { color: r.matn2 }]}>l</Text>
        </View>
        <Text style={[suvQator("inter", 15), { color: r.matn2 }]}>
          {ichildiIzohi(v.ichishBoshlandi, ichildi)}
        </Text>
      </View>
      <View style={[u.karta, uslub.karta]}>
        <Qator
          birinchi
          nom="100 jo'jadan bo'yalgan"
          ong={
            <Kir
              kichik
              label="100 jo'jadan bo'yalgani"
              qiymat={f.boyalgan}
              onChange={(boyalgan) => qoy({ boyalgan })}
            />
          }
        />
      </View>
      <Bolim matn="Keyin nima beriladi" />
      <Tanlov
        nom="Toza suv"
        izoh="Qo'shimchasiz"
        tomchiRang={suvPalitra[rejim].idish.toza}
        tanlangan={f.keyin === "TOZA"}
        onPress={() => qoy({ keyin: "TOZA" })}
      />
      <Tanlov
        nom="Kurslarga qaytish"
        izoh={nomlar ?? "Faol kurs yo'q"}
        tomchiRang={kursRangi(rejim, kurslar[0]?.rang ?? "sariq").c}
        tanlangan={f.keyin === "KURSLAR"}
        ochiq={nomlar != null}
        onPress={() => qoy({ keyin: "KURSLAR" })}
      />
      <Bolim matn="Toza suv" />
      <View style={[u.karta, uslub.karta]}>
        <Qator
          birinchi
          nom="Necha litr"
          ong={
            <Kir
              kasr={3}
              birlik="l"
              label="Toza suv, litr"
              qiymat={f.tozaLitr}
              onChange={(tozaLitr) => qoy({ tozaLitr })}
            />
          }
        />
      </View>
      {nomlar != null && (
        <QaytishSoati
          soat={f.qaytishSoati ?? keyingiButunSoat(hozir).matn}
          hozir={hozir}
          onTanla={(qaytishSoati) => qoy({ qaytishSoati })}
        />
      )}
    </SuvEkran>
  );
}

interface QaytishProps {
  soat: string;
  hozir: number;
  onTanla: (soat: string) => void;
}

function QaytishSoati({ soat, hozir, onTanla }: QaytishProps) {
  const { u } = useTema();
  const [ochiq, setOchiq] = useState(false);
  return (
    <View style={[u.karta, uslub.karta]}>
      <Qator birinchi nom="Kurslarga qaytish" qiymat={soat} onPress={() => setOchiq(!ochiq)} />
      {ochiq && (
        <View style={uslub.soatlar}>
          <SoatTanlov
            qiymat={soat}
            chegara={lahzaSoati(hozir)}
            onTanla={(tanlangan) => {
              onTanla(tanlangan);
              setOchiq(false);
            }}
          />
        </View>
      )}
    </View>
  );
}

const uslub = StyleSheet.create({
  karta: { paddingVertical: oraliq.xs },
  litr: { flexDirection: "row", alignItems: "baseline", gap: 4 },
  soatlar: { paddingVertical: oraliq.sm },
});
