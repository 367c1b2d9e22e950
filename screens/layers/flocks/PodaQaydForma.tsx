import { useState } from "react";
import { View } from "react-native";
import { asosYoli, type BirlikManbasi, KUNLIK_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import { podaAmalYoli } from "@/data/layers/yollar";
import { useQator } from "@/data/session/ruxsatlar";
import { useIlova } from "@/data/today/ilova";
import { useKunAlmashsa } from "@/data/today/useBugun";
import { useFormaSuvTanasi } from "@/data/water/useSuvOyna";
import { sanaMatn } from "@/domain/core/sana";
import { type ZaxiraOgohi, zaxiraSaqlanganMatni } from "@/domain/core/sarf";
import type { SanaKalit } from "@/domain/core/turlar";
import { kunlikKorinish } from "@/queue/kunlik";
import { AnalitikaTugmasi } from "@/ui/charts/AnalitikaTugmasi";
import { KunlikNavbatBlok, KunlikNavbatOgoh } from "@/ui/forms/kunlikNavbat";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { useQaydKuni } from "@/ui/forms/qaydKuni";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { useYemTuri } from "@/ui/forms/YemTuriMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { KartaQator } from "@/ui/kit/KartaQator";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { useTurganmi } from "@/ui/nav/useTurganmi";
import { Sahifa } from "@/ui/page/Sahifa";
import { kutishMatni, YuklashTanasi } from "@/ui/page/Yuklash";
import { useKunlikYubor } from "@/ui/queue/useYuborgich";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { PodaQaydMaydonlari } from "./PodaQaydMaydonlari";
import {
  BOSH_PODA_QAYDI,
  PODA_QAYD_MAYDONLARI,
  podaQaydHukmi,
  podaQaydKuni,
  podaQaydTanasi,
  podaTarixMatni,
} from "./podaQayd";

interface QaydJavobi {
  ogohlantirish?: ZaxiraOgohi | null;
  ogohlantirishlar?: string[];
}

interface Props {
  flockId: string;
  /** A past day; absent for today. */
  sana?: SanaKalit | null;
}

/** One day of a flock: feed and water as often as given, weight and temperature once. */
export function PodaQaydForma({ flockId, sana = null }: Props) {
  const manba: BirlikManbasi = { tur: "poda", id: flockId };
  const { bugun, kun, setKun, kunniQoyver } = useQaydKuni(sana);
  // Today's answer without its date is on the phone, so that the form opens without a network
  const sorov = kun === bugun ? null : kun;
  const yuklash = useYuklash(KUNLIK_YOL.podaQayd(flockId, sorov));
  useKunAlmashsa(sorov, bugun, yuklash.qayta);
  const suv = useFormaSuvTanasi(manba, sorov);
  const ruxsat = useQator("tuxum.yigim:kunlik-qayd");
  const { yangila } = useIlova();
  const { orqaga } = useNavAmallar();
  const turganmi = useTurganmi();
  const kunlikYubor = useKunlikYubor();
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });

  const [saqlandi, setSaqlandi] = useState<string | null>(null);
  const [matnlar, setMatnlar] = useJoyHolati("matnlar", BOSH_PODA_QAYDI);
  const [izoh, setIzoh] = useJoyHolati("izoh", "");
  const [yemTuri, setYemTuri] = useYemTuri();

  const bosha = () => {
    setMatnlar(BOSH_PODA_QAYDI);
    setIzoh("");
  };
  const kunTanla = (yangi: SanaKalit) => {
    setKun(yangi);
    bosha();
    setSaqlandi(null);
  };

  const boshi = {
    ichki: true,
    oddiyScroll: true,
    sarlavha: "Poda kunlik qaydi",
    oxiri: <AnalitikaTugmasi manba={manba} bolim="hammasi" />,
  };
  // Another day's answer still names the flock
  const poda = yuklash.data?.poda;
  const nimaga = (
    <>
      <OqishMaydon sarlavha="Poda" belgi="revavez.hen.flat" qiymat={poda?.kod ?? kutishMatni(yuklash)} />
      <SanaMaydon
        sarlavha="Sana"
        qiymat={kun}
        onChange={kunTanla}
        engErta={poda?.joylashganSana ?? undefined}
      />
    </>
  );
  const yuklashXatosi = yuklash.holat === "xato" ? (yuklash.xato ?? "Xato") : null;
  if (!yuklash.data || yuklash.begona)
    return (
      <Sahifa {...boshi}>
        {nimaga}
        <YuklashTanasi xato={yuklashXatosi} qayta={yuklash.qayta} />
      </Sahifa>
    );

  const [k, jamisiz] = podaQaydKuni(yuklash.data, kun);
  const hukm = podaQaydHukmi(matnlar, k, yemTuri(matnlar.yemKg !== "", k.yemlar, k.oxirgiYemMahsulotId));
  const yozadi = k.poda.ochiq && ruxsat;
  // The server may answer a chosen day with another one
  const kuniTogri = sorov == null || !jamisiz;
  const filtr = { yolBoshi: `${asosYoli(manba)}/`, sana: kun };

  const saqla = () => {
    const yol = podaAmalYoli(flockId, "kunlik-qayd");
    const { qiymatlar } = hukm;
    const suvli = qiymatlar.suvLitr !== undefined;
    const tana = podaQaydTanasi(hukm, { sana: kun, izoh });
    const korinish = kunlikKorinish(`Poda kunlik qaydi · ${k.poda.kod}`, [
      ...PODA_QAYD_MAYDONLARI.map(
        ({ kalit, qisqa, birlik }) =>
          [qisqa, qiymatlar[kalit] === undefined ? null : `${qiymatlar[kalit]} ${birlik}`] as const,
      ),
      ["Yem turi", qiymatlar.yemKg === undefined ? null : k.yemlar.find((y) => y.id === hukm.yemTuriId)?.nom],
    ]);
    void yoz(
      { yol, tana },
      (kalit) =>
        kunlikYubor({
          yol,
          tana: { ...tana, ...(suvli && suv.tana(kalit)) },
          idempotencyKey: kalit,
          korinish,
        }),
      {
        keyin: (natija) => {
          yangila();
          const ogoh = natija.navbatda ? null : (natija.javob as QaydJavobi).ogohlantirish;
          // Drawn anew behind the PIN lock the form would be empty, and ask for the same day again
          if (!ogoh || !turganmi()) return orqaga();
          setSaqlandi(zaxiraSaqlanganMatni(ogoh));
          // It is written: whatever is typed from here on is another record
          bosha();
          kunniQoyver();
          yuklash.qayta();
        },
        kapsula: (natija) =>
          saqlashKapsulasi({
            ...natija,
            bolim: "Kunlik qayd",
            qisqa: k.poda.kod,
            ogoh: natija.navbatda ? null : (natija.javob as QaydJavobi).ogohlantirishlar,
            izoh: suvli ? suv.kursIzohi() : null,
          }),
      },
    );
  };

  return (
    <Sahifa
      {...boshi}
      cta={
        yozadi && (
          <View style={{ gap: oraliq.sm }}>
            {saqlandi == null && <KunlikNavbatOgoh filtr={filtr} />}
            {xato != null && <XabarQatori turi="xato" matn={xato} />}
            {saqlandi != null && <XabarQatori turi="xato" matn={saqlandi} />}
            {saqlandi == null ? (
              <AsosiyTugma
                {...hukm.tugma}
                ikonka="check"
                ochiq={hukm.tugma.ochiq && kuniTogri && yuklashXatosi == null}
                yuklanmoqda={band}
                onPress={saqla}
              />
            ) : (
              <AsosiyTugma matn="Qayd saqlandi — orqaga" onPress={orqaga} />
            )}
          </View>
        )
      }
    >
      {nimaga}
      {yuklashXatosi != null && <XatoKarta xabar={yuklashXatosi} onQayta={yuklash.qayta} />}
      <KunlikNavbatBlok filtr={filtr} qayta={yuklash.qayta} />
      <PodaQaydMaydonlari
        manba={manba}
        kunNomi={kun === bugun ? "Bugun" : sanaMatn(kun)}
        k={k}
        jamisiz={jamisiz}
        yozadi={yozadi}
        hukm={hukm}
        matnlar={matnlar}
        ozgartir={(qism) => {
          setSaqlandi(null);
          setMatnlar((hozir) => ({ ...hozir, ...qism }));
        }}
        onYemTuri={setYemTuri}
      />
      {yozadi && (
        <MatnMaydon
          sarlavha="Izoh"
          belgi="expense.receipt.reference"
          kopQator
          maxUzunlik={500}
          qiymat={izoh}
          onChange={(yangi) => {
            setSaqlandi(null);
            setIzoh(yangi);
          }}
        />
      )}
      {k.tarix.map((oldingi) => (
        <KartaQator
          key={oldingi.id}
          belgi="record.clipboard"
          sarlavha={sanaMatn(oldingi.sana)}
          izoh={podaTarixMatni(oldingi)}
          onPress={() => kunTanla(oldingi.sana)}
        />
      ))}
    </Sahifa>
  );
}
