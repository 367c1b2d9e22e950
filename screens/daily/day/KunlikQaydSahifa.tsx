import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { BirlikManbasi } from "@/data/cache/oflaynYollar";
import { useQator } from "@/data/session/ruxsatlar";
import { useIlova } from "@/data/today/ilova";
import { useFormaSuvTanasi } from "@/data/water/useSuvOyna";
import { sanaMatn } from "@/domain/core/sana";
import { type ZaxiraOgohi, zaxiraSaqlanganMatni } from "@/domain/core/sarf";
import { sonMatn } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { type NavbatFiltri, partiyaNavbatFiltri } from "@/queue/kunlik";
import { AnalitikaTugmasi } from "@/ui/charts/AnalitikaTugmasi";
import { useKorsatilgan } from "@/ui/forms/korsatilgan";
import { KunlikNavbatBlok, KunlikNavbatOgoh } from "@/ui/forms/kunlikNavbat";
import { useYemTuri } from "@/ui/forms/YemTuriMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { useTurganmi } from "@/ui/nav/useTurganmi";
import { Sahifa } from "@/ui/page/Sahifa";
import { YuklashTanasi } from "@/ui/page/Yuklash";
import { useKunlikYubor } from "@/ui/queue/useYuborgich";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { IkkinchiAmal } from "./IkkinchiAmal";
import { JojasizOgoh } from "./JojasizOgoh";
import { KunlikMaydonlar } from "./KunlikMaydonlar";
import {
  BOSH_KUNLIK_MATNLAR,
  kunlikHukm,
  kunlikNusxa,
  kunlikTana,
  type KunlikMaydonlar as Maydonlar,
  nobudBormi,
} from "./kunlikQayd";
import { KunVaPoda, usePodaTanlovi } from "./PodaMaydon";
import { usePartiyaKuni } from "./partiyaKuni";
import { useNobudYozilgan } from "./useNobudYozilgan";

interface KunlikQaydJavobi {
  ogohlantirishlar?: string[];
  ogohlantirish?: ZaxiraOgohi | null;
}

/** One day of a broiler batch: feed, water, deaths, temperature and a note, as often as there is something to add. */
export function KunlikQaydSahifa({ batchId, sana = null }: { batchId: string; sana?: SanaKalit | null }) {
  const poda = usePodaTanlovi(batchId, sana);
  const { kun } = poda;
  const manba: BirlikManbasi = { tur: "partiya", id: poda.batchId };
  const { data, jamisiz, olingan, xato: yuklashXatosi, qayta } = usePartiyaKuni(poda.batchId, kun);
  const nobudYozilgan = useNobudYozilgan(poda.batchId, kun, olingan);
  const suv = useFormaSuvTanasi(manba, kun === poda.bugun ? null : kun);
  const { yangila } = useIlova();
  const { orqaga } = useNavAmallar();
  const turganmi = useTurganmi();
  const kunlikYubor = useKunlikYubor();
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });

  const [saqlandi, setSaqlandi] = useState<string | null>(null);
  const [matnlar, setMatnlar] = useJoyHolati("matnlar", BOSH_KUNLIK_MATNLAR);
  const [yemTuri, setYemTuri] = useYemTuri();
  const korsatilgan = useKorsatilgan<boolean>("nobud");
  const [ziddiyat, setZiddiyat] = useState<string | null>(null);

  const boshi = {
    ichki: true,
    oddiyScroll: true,
    sarlavha: "Kunlik qayd",
    oxiri: <AnalitikaTugmasi manba={manba} bolim="hammasi" />,
  };
  const nimaga = (
    <KunVaPoda
      poda={{
        ...poda,
        setBatchId: (id) => {
          setSaqlandi(null);
          poda.setBatchId(id);
        },
        setKun: (yangi) => {
          setSaqlandi(null);
          poda.setKun(yangi);
        },
      }}
      boshlangan={data?.partiya.boshlanganSana}
      tushuntirish="Qayd qaysi kun uchun. Kelajakdagi kunni va partiya boshlanishidan oldingi kunni tanlab bo'lmaydi."
    />
  );
  if (!data)
    return (
      <Sahifa {...boshi}>
        {nimaga}
        <YuklashTanasi xato={yuklashXatosi} qayta={qayta} />
      </Sahifa>
    );

  const { kunlikQaydKutiladi } = data.partiya;
  const { yemTurlari, oxirgiYemMahsulotId } = data;
  const kimniki = `${poda.batchId} ${kun}`;
  const yemTuriId = yemTuri(matnlar.yem !== "", yemTurlari, oxirgiYemMahsulotId, kimniki);
  const nobudi = { qayd: data.bugungiQayd, nobudYozilgan };
  const hukm = kunlikHukm(matnlar, {
    ...nobudi,
    kunlikQaydKutiladi,
    yemTurlari,
    yemTuriId,
    nobudBirinchi: !korsatilgan(matnlar.nobud !== "", nobudBormi(nobudi), kimniki),
  });
  const { maydonlar } = hukm;
  const filtr: NavbatFiltri = { ...partiyaNavbatFiltri(poda.batchId), sana: kun };

  const yubor = (tasdiq: boolean) => {
    const yol = `/broyler/${poda.batchId}/kunlik-qayd`;
    const suvli = maydonlar.suvLitr !== undefined;
    const tana = (kalit: string | null) =>
      kunlikTana(maydonlar, {
        sana: kun,
        tasdiq,
        suvQismi: suvli && kalit != null ? suv.tana(kalit) : null,
      });
    const korinish = kunlikNusxa(poda.nomi, maydonlar, yemTurlari);
    poda.kunniUshla();
    return yoz(
      { yol, tana: tana(null) },
      (kalit) => kunlikYubor({ yol, tana: tana(kalit), idempotencyKey: kalit, korinish }),
      {
        rad: (x) => {
          if (x.kod !== "OGOHLANTIRISH") return false;
          setZiddiyat(x.message);
          return true;
        },
        keyin: (natija) => {
          setZiddiyat(null);
          yangila();
          const ogoh = natija.navbatda ? null : (natija.javob as KunlikQaydJavobi).ogohlantirish;
          // Drawn anew behind the PIN lock the form would be empty, and ask for the same day again
          if (!ogoh || !turganmi()) return orqaga();
          setSaqlandi(zaxiraSaqlanganMatni(ogoh));
          // It is written: whatever is typed from here on is another record
          setMatnlar(BOSH_KUNLIK_MATNLAR);
          poda.kunniQoyver();
        },
        kapsula: (natija) =>
          saqlashKapsulasi({
            ...natija,
            bolim: "Kunlik qayd",
            qisqa: poda.nomi,
            ogoh: natija.navbatda ? null : (natija.javob as KunlikQaydJavobi).ogohlantirishlar,
            izoh: suvli ? suv.kursIzohi() : null,
          }),
      },
    );
  };

  return (
    <Sahifa
      {...boshi}
      cta={
        <View style={uslub.pastki}>
          {saqlandi == null && <KunlikNavbatOgoh filtr={filtr} />}
          {xato != null && <XabarQatori turi="xato" matn={xato} />}
          {saqlandi != null && <XabarQatori turi="xato" matn={saqlandi} />}
          {saqlandi == null ? (
            <AsosiyTugma {...hukm.tugma} yuklanmoqda={band} onPress={() => void yubor(false)} />
          ) : (
            <AsosiyTugma matn="Qayd saqlandi — orqaga" onPress={orqaga} />
          )}
        </View>
      }
    >
      {nimaga}
      {data.balans && data.balans.tirikBosh == null && <JojasizOgoh batchId={poda.batchId} />}
      <KunlikNavbatBlok filtr={filtr} qayta={qayta} />
      <KunlikMaydonlar
        manba={manba}
        kunNomi={kun === poda.bugun ? "Bugun" : sanaMatn(kun)}
        qayd={data.bugungiQayd}
        yemTurlari={yemTurlari}
        yemTuriId={yemTuriId}
        jamisiz={jamisiz}
        hukm={hukm}
        matnlar={matnlar}
        ozgartir={(qism) => {
          setSaqlandi(null);
          setMatnlar((hozir) => ({ ...hozir, ...qism }));
        }}
        onYemTuri={setYemTuri}
      />
      {kunlikQaydKutiladi && <BoshqaYozuvlar manba={manba} sana={kun === poda.bugun ? undefined : kun} />}
      <TasdiqOynasi
        korinadi={ziddiyat != null}
        amal={`Chiqim qo'shish: ${qoshilayotgan(maydonlar)} bosh`}
        qatorlar={[{ belgi: "status.warning", sarlavha: "Ziddiyat", qiymat: ziddiyat ?? "" }]}
        tasdiqMatni="Baribir yozish"
        xato={xato}
        onTasdiq={() => yubor(true)}
        onBekor={() => {
          setZiddiyat(null);
          // The day has its deaths: the rest can be saved without any
          qayta();
        }}
      />
    </Sahifa>
  );
}

/** The day may have its figure of deaths from someone else: then the first one typed here is added, too. */
const qoshilayotgan = ({ nobud, nobudQoshish = nobud }: Maydonlar) =>
  nobudQoshish === undefined ? "" : sonMatn(nobudQoshish);

function BoshqaYozuvlar({ manba, sana }: { manba: BirlikManbasi; sana: SanaKalit | undefined }) {
  const { och } = useNavAmallar();
  const vazn = useQator("broyler.qayd:vazn");
  const hodisa = useQator("broyler.qayd:hodisa");
  const batchId = manba.id;
  return (
    <View style={uslub.amallar}>
      {vazn && (
        <IkkinchiAmal
          ikonka="scale-balance"
          matn="Vazn o'lchash"
          onPress={() => och({ nom: "vaznOlchash", batchId, sana })}
        />
      )}
      <AnalitikaTugmasi manba={manba} bolim="vazn" izoh="Vazn analitikasi" />
      {hodisa && (
        <IkkinchiAmal
          ikonka="skull-outline"
          matn="Chiqim / saralash"
          onPress={() => och({ nom: "boshHodisa", batchId, sana })}
        />
      )}
    </View>
  );
}

const uslub = StyleSheet.create({
  pastki: { gap: oraliq.sm },
  amallar: { flexDirection: "row", gap: oraliq.sm },
});
