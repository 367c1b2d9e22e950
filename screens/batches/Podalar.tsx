import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { BIRINCHI_PODA } from "@/data/batches/boshHolat";
import { PODA_YONALISHI_NOMI, podaYonalishlari, xonaBolimlari } from "@/data/batches/podalar";
import { useQator } from "@/data/session/ruxsatlar";
import { useKontekst } from "@/data/today/kontekst";
import { useBugungiYosh } from "@/data/today/useBugun";
import { sonMatn } from "@/domain/core/son";
import { useTezPartiya } from "@/ui/batches/useTezPartiya";
import { QidiruvMaydon } from "@/ui/forms/QidiruvMaydon";
import { SegmentTanlov } from "@/ui/forms/SegmentTanlov";
import { useKlaviatura } from "@/ui/keyboard/klaviatura";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { BoshHolat } from "@/ui/kit/BoshHolat";
import { type BoshqaAmal, BoshqaAmallar } from "@/ui/kit/BoshqaAmallar";
import { useKechikkan } from "@/ui/kit/useKechikkan";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { type PodaTanlovi, PodaTanlovOynasi } from "./PodaTanlovOynasi";
import { BoshXonalarKartasi, JamiKarta, PodaQatori, XonaSarlavhasi } from "./podaQismlari";
import { usePodalar } from "./usePodalar";

const SARLAVHA = "Xonalar va podalar";

/** The farm's batches and flocks, house by house. */
export function Podalar() {
  if (useQator("broyler.korish:podalar")) return <Royxat />;
  return (
    <Sahifa ichki sarlavha={SARLAVHA}>
      <BoshHolat
        ikonka="lock-outline"
        sarlavha="Ruxsat yo'q"
        izoh="Xonalar va podalar ro'yxati sizga yopilgan — xo'jalik egasiga murojaat qiling."
      />
    </Sahifa>
  );
}

function Royxat() {
  const { u } = useTema();
  const { och } = useNavAmallar();
  const { ochiq: terilmoqda } = useKlaviatura();
  const { setTanlanganId } = useKontekst();
  const podaKarta = useQator("tuxum.korish:poda-karta");
  const inkubatorOchiq = useQator("inkubator.korish:tsikl");
  const partiyaOchadi = useQator("broyler.boshqarish:ochish");
  const podaOchadi = useQator("poda.boshqarish:ochish");
  const [qidiruv, setQidiruv] = useJoyHolati("qidiruv", "");
  const [arxiv, setArxiv] = useJoyHolati("arxiv", false);
  const [oyna, setOyna] = useState<PodaTanlovi | null>(null);
  const { yuklash, yonalish, yonalishTanla, royxat, bosh } = usePodalar({
    yonalishlar: podaYonalishlari(podaKarta),
    qidiruv: useKechikkan(qidiruv.trim()),
    arxiv,
  });
  const tez = useTezPartiya((batchId) => {
    setTanlanganId(batchId);
    och({ nom: "partiya", batchId });
  });

  const { data, begona } = yuklash;
  const bugungiYosh = useBugungiYosh(yuklash.olingan);
  const broylermi = yonalish === "BROYLER";
  const inkubatorlar = inkubatorOchiq && !arxiv && data ? data.inkubatorlar : [];
  const amallar: BoshqaAmal[] = [
    {
      id: "arxiv",
      belgi: "doc.closed",
      matn: arxiv ? "Faollarni ko'rsatish" : "Yopilganlar (arxiv)",
      onPress: () => setArxiv(!arxiv),
    },
  ];
  if (inkubatorlar.length > 0) {
    amallar.push({
      id: "inkubator",
      belgi: "chick",
      matn: `Inkubator partiyalari (${sonMatn(inkubatorlar.length)} ta)`,
      onPress: () => setOyna("inkubator"),
    });
  }

  const cta = () => {
    // While the user searches, its room belongs to the rows
    if (arxiv || terilmoqda) return null;
    if (broylermi) {
      return (
        partiyaOchadi && (
          <View style={uslub.cta}>
            {tez.xato != null && <XabarQatori turi="xato" matn={tez.xato} />}
            <AsosiyTugma
              matn="Partiya boshlash"
              ikonka="plus"
              ochiq={!tez.nofaol}
              yuklanmoqda={tez.band}
              onPress={() => tez.och()}
            />
          </View>
        )
      );
    }
    return (
      podaOchadi && (
        <AsosiyTugma
          matn={yonalish === "TUXUMCHI" ? "Yangi tuxumchi poda" : "Yangi ona poda"}
          ikonka="plus"
          onPress={() => och({ nom: "yangiPoda", turi: yonalish })}
        />
      )
    );
  };

  const boshi = (
    <>
      {/* From the first frame on: what is pressed below it must not move when the figures come */}
      {(!data || data.jami) && (
        <JamiKarta
          jami={data?.jami}
          yonalish={yonalish}
          podaSoni={data?.turSonlari?.[yonalish]}
          arxiv={arxiv}
          kutilmoqda={begona || (!data && yuklash.holat !== "xato")}
        />
      )}
      {podaKarta && (
        <SegmentTanlov
          katta
          variantlar={podaYonalishlari(podaKarta).map((kalit) => {
            const soni = data?.turSonlari?.[kalit];
            const nom = PODA_YONALISHI_NOMI[kalit];
            return { kalit, nom: soni === undefined ? nom : `${nom} ${sonMatn(soni)}` };
          })}
          tanlangan={yonalish}
          onTanla={yonalishTanla}
        />
      )}
      <QidiruvMaydon qiymat={qidiruv} onChange={setQidiruv} placeholder="Xona yoki partiya" />
      {arxiv && <Text style={u.izoh}>Yopilgan podalar (arxiv)</Text>}
    </>
  );
  const orniga = () => {
    if (!royxat) return <YuklashTanasi {...yuklashHolati(yuklash)} />;
    if (!bosh) {
      // An old empty answer says nothing about the search that is under way
      return begona ? undefined : <Text style={u.izoh}>Topilmadi — qidiruv yoki turni o'zgartiring.</Text>;
    }
    // The page's own button begins the first one
    return broylermi ? (
      <BoshHolat
        ikonka="home-outline"
        sarlavha="Hali partiya yo'q"
        izoh="Birinchi partiyani bir bosishda boshlang — xona avtomatik ochiladi. Jo'ja ma'lumoti keyin Bugun'dagi «Kiritish ›» dan."
        ruxsat={partiyaOchadi}
      />
    ) : (
      <BoshHolat ikonka="home-outline" {...BIRINCHI_PODA} ruxsat={podaOchadi} />
    );
  };

  return (
    <Sahifa ichki scroll={false} sarlavha={SARLAVHA} oxiri={<BoshqaAmallar amallar={amallar} />} cta={cta()}>
      <UzunRoyxat
        karta
        joyida
        qidiruvTepasi={oraliq.sm}
        bolimlar={royxat && !bosh ? xonaBolimlari(royxat) : []}
        kalit={(q) => q.id}
        chizBosh={({ xona }) => xona && <XonaSarlavhasi xona={xona} broylermi={broylermi} />}
        chiz={(q, { birinchi }) => (
          <PodaQatori
            q={{ ...q, yoshKun: bugungiYosh(q.yoshKun, q.faol) }}
            birinchi={birinchi}
            xonali={!royxat?.xonaGuruhlari}
            onPress={() =>
              och(q.turi === "BROYLER" ? { nom: "partiya", batchId: q.id } : { nom: "tuxum", flockId: q.id })
            }
          />
        )}
        boshi={boshi}
        bosh={orniga()}
        oxiri={
          royxat &&
          !bosh &&
          !arxiv &&
          broylermi &&
          royxat.boshXonalar.length > 0 && (
            <BoshXonalarKartasi
              soni={royxat.boshXonalar.length}
              ochiq={partiyaOchadi}
              onPress={() => setOyna("xona")}
            />
          )
        }
      />
      <PodaTanlovOynasi
        tur={oyna}
        data={data}
        onYop={() => setOyna(null)}
        onXona={(id) => partiyaOchadi && tez.och(id)}
        onInkubator={(batchId) => och({ nom: "inkubator", batchId })}
      />
    </Sahifa>
  );
}

const uslub = StyleSheet.create({ cta: { gap: oraliq.sm } });
