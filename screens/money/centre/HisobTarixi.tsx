import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { PulHisoblariJavobi, PulJurnaliJavobi, PulJurnalQatori } from "@/data/money/javoblar";
import { usePulPartiyalar } from "@/data/money/useHisobot";
import { hisobTarixiYoli } from "@/data/money/yollar";
import { useQator, useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { useBugunKun } from "@/data/today/useBugun";
import { jurnalKunMatni, kunlargaAjrat } from "@/domain/trade/jurnalFiltri";
import type { PulHisobi } from "@/domain/trade/mablag";
import { oyDavri, type PulDavri } from "@/domain/trade/pulDavri";
import { pulSom, pulSon } from "@/domain/trade/summa";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { useKechikkan } from "@/ui/kit/useKechikkan";
import { useSahifaliRoyxat } from "@/ui/kit/useSahifaliRoyxat";
import { PulIkonkaTugma, PulKartaOstiIzoh } from "@/ui/money/belgilar";
import { PulQidiruv } from "@/ui/money/boshqaruv";
import { KeshHolatIzohi } from "@/ui/money/KeshHolatIzohi";
import type { KeshYuklashi } from "@/ui/money/keshHolati";
import { PulBoshHolat } from "@/ui/money/ogohlar";
import { PulDavrTanlov } from "@/ui/money/PulDavrTanlov";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulGuruhKarta, PulGuruhSarlavha } from "@/ui/money/PulGuruhKarta";
import { PulHujjatQatori } from "@/ui/money/PulHujjatQatori";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { PulSummaKarta } from "@/ui/money/PulSummaKarta";
import { PUL_KOMPAKT_SARLAVHA_H } from "@/ui/money/sahifaHisobi";
import { YuklashSahifa } from "@/ui/money/sozlama";
import { pulV2O } from "@/ui/money/tokenlar";
import { PulAmalTugma } from "@/ui/money/tugmalar";
import { useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { YanaYuklash } from "@/ui/page/YanaYuklash";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { harakatKorinishi, hisobTuriNomi } from "./hisobMatnlari";

export interface HisobTarixiProps {
  hisobId: string;
  davr?: PulDavri;
}

const ORQA = "Hisoblar";
const JURNAL = { id: "JURNAL", matn: "Hujjatlar jurnali" };
const SVERKA = { id: "SVERKA", matn: "Kassani tekshirish" };

/** One account: its balance, what can be done with it, and what has moved on it. */
export function HisobTarixi({ hisobId, davr }: HisobTarixiProps) {
  const { orqaga } = useNavAmallar();
  const y = useYuklash<PulHisoblariJavobi>(OFLAYN_YOL.hisoblar);
  if (!y.data)
    return <YuklashSahifa sarlavha="Hisob" orqaMatn={ORQA} onOrtga={orqaga} {...yuklashHolati(y)} />;
  const hisob = y.data.hisoblar.find(({ id }) => id === hisobId);
  if (hisob)
    return <Tarix hisob={hisob} yuk={y} turi={hisobTuriNomi(hisob.turi, y.data.turlar)} davr={davr} />;
  return (
    <PulSahifa sarlavha={<PulFormaSarlavha katta sarlavha="Hisob" orqa={{ matn: ORQA, onPress: orqaga }} />}>
      <PulBoshHolat
        ikonka="wallet-outline"
        sarlavha="Hisob topilmadi"
        matn="Hisob oʻchirilgan yoki sizga koʻrinmaydi"
      />
    </PulSahifa>
  );
}

interface TarixProps {
  hisob: PulHisobi;
  /** Brought the account's balance. */
  yuk: KeshYuklashi;
  /** By its name. */
  turi: string;
  davr?: PulDavri;
}

function Tarix({ hisob, yuk, turi, davr: tanlangan }: TarixProps) {
  const { och, orqaga, almashtir } = useNavAmallar();
  const bugun = useBugunKun();
  const { partiyalar } = usePulPartiyalar();
  const davr = tanlangan ?? oyDavri(bugun.slice(0, 7));
  const [qidiruv, setQidiruv] = useJoyTanlovi("qidiruv", "");
  const q = useKechikkan(qidiruv.trim(), 350);
  const [amallar, setAmallar] = useState(false);
  const sanaladi = useQator("pul.sverka:sanash") && hisob.qoldiqTiyin != null && hisob.turi === "NAQD";
  const royxat = useSahifaliRoyxat<PulJurnaliJavobi, PulJurnalQatori>(
    hisobTarixiYoli(hisob.id, davr, q),
    (javob) => javob.qatorlar,
  );
  const { y, qatorlar } = royxat;
  const kunlar = kunlargaAjrat(qatorlar).map((kun, i) => ({ ...kun, kalit: `${i} ${kun.sana}` }));
  const sverka = () => och({ nom: "pulSverka", hisobId: hisob.id });

  return (
    <>
      <PulSahifa
        sarlavha={
          <PulFormaSarlavha
            katta
            sarlavha={hisob.nom}
            orqa={{ matn: ORQA, onPress: orqaga }}
            ong={
              <PulIkonkaTugma
                ikonka="ellipsis-horizontal"
                a11y="Hisob amallari"
                onPress={() => setAmallar(true)}
              />
            }
          />
        }
        royxat={(xususiyatlar) => (
          <UzunRoyxat
            {...xususiyatlar}
            karta
            qidiruvTepasi={PUL_KOMPAKT_SARLAVHA_H + 8}
            yon={pulV2O.karta.padH}
            bolimlar={kunlar}
            kalit={(h) => h.id}
            chizBosh={({ sana }) => <PulGuruhSarlavha matn={jurnalKunMatni(sana, bugun)} style={uslub.kun} />}
            chiz={(h, { birinchi }) => (
              <HarakatQatori h={h} birinchi={birinchi} onPress={() => och({ nom: "pulHarakat", id: h.id })} />
            )}
            bosh={
              y.data && !y.begona ? (
                <PulOgohQator
                  ton="info"
                  fonsiz
                  matn={q === "" ? "Bu davrda operatsiya yoʻq." : "Hech narsa topilmadi."}
                />
              ) : (
                <YuklashTanasi baland xato={y.holat === "xato" ? (y.xato ?? "Xato") : null} qayta={y.qayta} />
              )
            }
            oxiri={
              <View style={uslub.oxiri}>
                {qatorlar.length > 0 && <YanaYuklash {...royxat} />}
                {sanaladi && (
                  <PulGuruhKarta>
                    <PulQatorForma birinchi ikonka="checkbox-outline" yorliq={SVERKA.matn} onPress={sverka} />
                  </PulGuruhKarta>
                )}
              </View>
            }
          />
        )}
      >
        <PulSummaKarta
          korinish="chap"
          summa={pulSon(hisob.qoldiqTiyin)}
          a11y={hisob.qoldiqTiyin == null ? "Qoldiq yashirin" : `Qoldiq, ${pulSom(hisob.qoldiqTiyin)}`}
        />
        <PulKartaOstiIzoh matn={`${turi} • ${hisob.valyuta}`} />
        <KeshHolatIzohi y={yuk} />
        <Amallar hisobId={hisob.id} />
        <PulGuruhSarlavha
          tur="bolim"
          matn="Operatsiyalar"
          ong={
            <PulDavrTanlov
              qiymat={davr}
              partiyalar={partiyalar}
              bugun={bugun}
              onChange={(yangi) => almashtir({ nom: "hisobTarixi", hisobId: hisob.id, davr: yangi })}
            />
          }
        />
        <PulQidiruv placeholder="Qidirish..." qiymat={qidiruv} onChange={setQidiruv} />
      </PulSahifa>
      <TanlovOynasi
        korinadi={amallar}
        sarlavha={hisob.nom}
        variantlar={sanaladi ? [JURNAL, SVERKA] : [JURNAL]}
        tanlangan={null}
        onTanla={(id) => {
          setAmallar(false);
          if (id === SVERKA.id) sverka();
          else och({ nom: "pulJurnal" });
        }}
        onYop={() => setAmallar(false)}
      />
    </>
  );
}

function Amallar({ hisobId }: { hisobId: string }) {
  const { och } = useNavAmallar();
  const ruxsat = useQatorliRuxsat();
  const umumiy = { karta: true, sabab: "Ruxsat yoʻq" };
  return (
    <View style={uslub.amallar}>
      <PulAmalTugma
        {...umumiy}
        ikonka="arrow-down"
        ton="yaxshi"
        matn="Kirim"
        ochiq={useQator("pul.yozish:tolov")}
        onPress={() => och({ nom: "tolov", hisobId })}
      />
      <PulAmalTugma
        {...umumiy}
        ikonka="arrow-up"
        matn="Chiqim"
        ochiq={ruxsat("taminotchi.tolov:pul-berish")}
        onPress={() => och({ nom: "pulBerish", hisobId })}
      />
      <PulAmalTugma
        {...umumiy}
        ikonka="swap-horizontal"
        matn="Oʻtkazma"
        ochiq={useQator("pul.otkazma:otkazma")}
        onPress={() => och({ nom: "pulHujjatForma", amal: "OTKAZMA", manbaId: hisobId })}
      />
    </View>
  );
}

function HarakatQatori(p: { h: PulJurnalQatori; birinchi: boolean; onPress: () => void }) {
  return (
    <PulHujjatQatori {...harakatKorinishi(p.h)} birinchi={p.birinchi} chevron={false} onPress={p.onPress} />
  );
}

const uslub = StyleSheet.create({
  amallar: { flexDirection: "row", gap: 8 },
  kun: { paddingVertical: 6, marginTop: 8 },
  oxiri: { gap: pulV2O.kartaOraliq },
});
