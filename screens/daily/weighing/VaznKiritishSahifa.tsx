import { useEffect, useState, useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import type { AnalitikaJavobi } from "@/data/analytics/javoblar";
import { vaznKiritishMeyorBandi } from "@/data/analytics/vaznMeyorlari";
import { type PartiyaKorinishi, vaznAnalitikaYoli } from "@/data/batches/javoblar";
import { useOziniYuklash, useYuklash } from "@/data/cache/useYuklash";
import type { VaznOlchovlariJavobi } from "@/data/daily/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { useIlova } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import { vaznMeyoriG } from "@/domain/core/meyor";
import { kunVazniG, VAZN_JOYLARI, type VaznJoyi, type VaznUsuli } from "@/domain/core/olchash";
import { kunOy } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { vaznUsulAlmashtir, yuborilganOlchov } from "@/domain/core/vaznKiritish";
import {
  type VaznJoyJismi,
  vaznJoyUsuli,
  vaznJoyYangila,
  vaznKiritishNatijasi,
  vaznQoralamaBosmi,
} from "@/domain/core/vaznQoralama";
import { vaznAmaldagiOlchovlar } from "@/domain/core/vaznTuzatishi";
import { AnalitikaTugmasi } from "@/ui/charts/AnalitikaTugmasi";
import { SegmentTanlov } from "@/ui/forms/SegmentTanlov";
import { useYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { JoySaqla } from "@/ui/kit/JoySaqla";
import { SokinTugma } from "@/ui/kit/SokinTugma";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useNavAmallar } from "@/ui/nav/nav";
import { Pastsarlavha } from "@/ui/page/Pastsarlavha";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { useNavbatliYuborish } from "@/ui/queue/useYuborgich";
import type { YuborishNatijasi } from "@/ui/queue/yuborgich";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { JoyKalkulyatori } from "./JoyKalkulyatori";
import { JoyBoshi, JoyQatori } from "./JoyQatori";
import { KiritishDokoni } from "./kiritishDokoni";
import { MeyorBandi } from "./MeyorBandi";
import { NatijaKarta } from "./NatijaKarta";
import { OlchanganBlok } from "./OlchanganBlok";

const SARLAVHA = "Vazn o'lchash";

const USULLAR = [
  { kalit: "GURUH", nom: "Guruhlab" },
  { kalit: "YAKKA", nom: "Donalab" },
] as const satisfies readonly { kalit: VaznUsuli; nom: string }[];

const OLCHANGAN_NAMUNASI = { sarlavha: "—", qiymat: "—", qoshimcha: false, qatorlar: [] };

interface Props {
  batchId: string;
  /** Without it the day is today, and goes on with it. */
  sana?: SanaKalit;
}

export function VaznKiritishSahifa({ batchId, sana }: Props) {
  const partiya = useOziniYuklash<PartiyaKorinishi>(`/broyler/${batchId}`);
  if (!partiya.data) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(partiya)} />;
  return <Kiritish key={`${batchId} ${sana}`} batchId={batchId} sana={sana} korinish={partiya.data} />;
}

/** The draft of the batch's weighing; it is on the disk before the screen shows it. */
function useKiritishDokoni(batchId: string, sana: SanaKalit | undefined) {
  const bugun = useBugunKun();
  const [dokon] = useState(() => KiritishDokoni.och(batchId, sana ?? bugun));
  const holat = useSyncExternalStore(dokon.obuna, dokon.sahifaHolati, dokon.sahifaHolati);
  useEffect(() => {
    if (!sana) dokon.kunQoy(bugun);
  }, [dokon, sana, bugun]);
  return { dokon, bugun, ...holat };
}

function Kiritish({ batchId, sana, korinish }: Props & { korinish: PartiyaKorinishi }) {
  const { u } = useTema();
  const { och, orqaga } = useNavAmallar();
  const { yangila } = useIlova();
  const { post, navbatniOch } = useNavbatliYuborish({ qoralamali: true });
  const { dokon, bugun, q, xato, band } = useKiritishDokoni(batchId, sana);
  const { xato: yuborishXatosi, yubor } = useYuborish({
    ahvol: () => (dokon.sahifaHolati().band ? "yolda" : null),
  });
  const [royxat, setRoyxat] = useState<VaznJoyi | null>(null);
  const [yangiUsul, setYangiUsul] = useState<VaznUsuli | null>(null);

  const olchovlar = useYuklash<VaznOlchovlariJavobi>(`/broyler/${batchId}/vazn`);
  const analitikaYoli = useQator("broyler.korish:analitika") ? vaznAnalitikaYoli(batchId, q) : null;
  const analitika = useOziniYuklash<AnalitikaJavobi>(analitikaYoli);
  const bolim = analitika.data?.bolimlar.find((b) => b.bolim === "vazn");
  const kun = bolim?.kunlar[0];

  const { kod, nasl, kunlikQaydKutiladi } = korinish.partiya;
  const tirikBosh = korinish.balans?.tirikBosh ?? null;
  const oldingi = bolim?.oldingiOlchov ?? null;
  const natija = vaznKiritishNatijasi(q, {
    tirikBosh,
    yosh: kun?.yosh ?? null,
    meyorG: kun?.meyor ?? null,
    oldingi,
  });
  const saqlanganlar = olchovlar.data?.olchovlar ?? null;
  useEffect(() => {
    if (saqlanganlar) dokon.serverdagi(saqlanganlar);
  }, [dokon, saqlanganlar]);
  const kunniki = saqlanganlar?.filter((o) => o.sana === q.sana) ?? [];
  const kunG = kun ? kun.jami : kunVazniG(vaznAmaldagiOlchovlar(kunniki));
  const olchangan = yuborilganOlchov(saqlanganlar, kunG, q, bugun);
  const meyorBandi = vaznKiritishMeyorBandi(kun && { ...kun, bugunmi: kun.sana === bugun }, nasl);

  // What stands above the fields keeps its room from the first frame: somebody is typing when the answers come
  const olchanadi =
    saqlanganlar == null && olchovlar.holat !== "xato" && korinish.bugungiVazn != null && q.sana === bugun;
  const meyorKeladi =
    analitikaYoli != null &&
    analitika.data == null &&
    analitika.holat !== "xato" &&
    vaznMeyoriG(nasl, korinish.partiya.yoshKun) != null;

  const usulQoy = (usul: VaznUsuli) => dokon.ozgartir((hozir) => vaznUsulAlmashtir(hozir, usul));
  const usulTanla = (usul: VaznUsuli) => {
    if (usul === q.usul || band) return;
    if (vaznQoralamaBosmi(q)) usulQoy(usul);
    else setYangiUsul(usul);
  };

  const kalkOch = (joy: VaznJoyi) => {
    setRoyxat(null);
    dokon.ozgartir((hozir) => {
      const { tortishlar = [] } = hozir.joylar.find((j) => j.joy === joy) ?? {};
      return { ...hozir, kalkulyator: { joy, tortishlar, joriy: "" } };
    });
  };

  const joyniYubor = (jism: VaznJoyJismi, kalit: string) =>
    post({
      marshrut: "/broyler/:batchId/vazn",
      yol: `/broyler/${batchId}/vazn`,
      tana: jism,
      kalit,
      korinish: {
        sarlavha: "Vazn o'lchovi",
        qatorlar: [
          { yorliq: "Partiya", qiymat: kod },
          { yorliq: "Joy", qiymat: jism.joy },
          { yorliq: "Jami", qiymat: `${jism.jamiVaznKg} kg` },
          { yorliq: "Bosh", qiymat: sonMatn(jism.olchanganBosh ?? jism.tortishlar?.length) },
        ],
      },
    });
  const saqla = () =>
    yubor(
      async () => {
        let navbatda: (YuborishNatijasi & { navbatda: true }) | null = null;
        const yuborilish = await dokon.yubor(tirikBosh, async (jism, kalit) => {
          const javob = await joyniYubor(jism, kalit);
          // a refused place is what the user has to see first
          if (javob.navbatda && (!navbatda || (javob.holat === "XATO" && navbatda.holat !== "XATO")))
            navbatda = javob;
        });
        if (yuborilish.yuborildi > 0) {
          olchovlar.qayta();
          analitika.qayta();
        }
        if (yuborilish.xato != null) throw yuborilish.xato;
        if (!yuborilish.tugadi) return null;
        yangila();
        const qoldi = navbatda as (YuborishNatijasi & { navbatda: true }) | null;
        if (qoldi) navbatniOch(qoldi.id);
        else orqaga();
        return qoldi ?? { navbatda: false };
      },
      { kapsula: (javob) => javob && saqlashKapsulasi({ bolim: "Vazn", qisqa: kod, ...javob }) },
    );

  const saqlashMatni = natija.bosh == null ? "Saqlash" : `Saqlash · ${sonMatn(natija.bosh)} bosh`;
  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha={SARLAVHA}
      oxiri={
        <AnalitikaTugmasi manba={{ tur: "partiya", id: batchId }} bolim="vazn" izoh="Vazn analitikasi" />
      }
      cta={
        <View style={uslub.pastki}>
          {xato && <XabarQatori turi="xato" matn={xato} />}
          {yuborishXatosi && <XabarQatori turi="xato" matn={yuborishXatosi} />}
          <View style={uslub.tugmalar}>
            <View style={uslub.bekor}>
              <SokinTugma tur="toliq" matn="Bekor" onPress={orqaga} />
            </View>
            <View style={uslub.saqlash}>
              <AsosiyTugma
                matn={kunlikQaydKutiladi ? saqlashMatni : "Yozuv yopiq"}
                ochiq={kunlikQaydKutiladi && (natija.tayyor || band)}
                yuklanmoqda={band}
                onPress={saqla}
              />
            </View>
          </View>
        </View>
      }
    >
      <Pastsarlavha
        matn={[kod, kun && kun.yosh != null && `${kun.yosh}-kun`, kunOy(q.sana), q.vaqt]
          .filter(Boolean)
          .join(" · ")}
      />
      {/* Partly sent, it keeps its day: a week later the next weighing would be typed over the rest */}
      {q.sana !== (sana ?? bugun) && (
        <XabarQatori
          turi="ogoh"
          matn={`${kunOy(q.sana)} o'lchovining qolgani. Yangi o'lchov uchun uni saqlang yoki o'chirib, sahifani qayta oching.`}
        />
      )}
      {olchangan ? (
        <OlchanganBlok
          olchov={olchangan}
          onOch={(olchovId) => och({ nom: "vaznTafsiloti", batchId, olchovId })}
        />
      ) : (
        olchanadi && <JoySaqla namuna={<OlchanganBlok olchov={OLCHANGAN_NAMUNASI} onOch={() => {}} />} />
      )}
      {meyorBandi ? (
        <MeyorBandi {...meyorBandi} />
      ) : (
        meyorKeladi && <JoySaqla namuna={<MeyorBandi sarlavha="—" meyor="—" izoh="—" />} />
      )}
      <NatijaKarta
        natija={natija}
        usul={q.usul}
        oldingi={oldingi}
        oldingiKeladi={meyorKeladi}
        qoshimcha={olchangan?.qoshimcha ?? false}
      />
      <SegmentTanlov variantlar={USULLAR} tanlangan={q.usul} onTanla={usulTanla} />
      <View style={uslub.joylar}>
        <JoyBoshi />
        {q.joylar.map((joy, i) => (
          <JoyQatori
            key={joy.joy}
            nom={VAZN_JOYLARI[i]!.nom}
            joy={joy}
            hisob={natija.joylar[i]!}
            usul={vaznJoyUsuli(joy, q.usul)}
            qulf={joy.yuborildi || band}
            royxatOchiq={royxat === joy.joy}
            onOzgar={(maydonlar) => dokon.ozgartir((hozir) => vaznJoyYangila(hozir, joy.joy, maydonlar))}
            onKalk={() => kalkOch(joy.joy)}
            onRoyxat={() => setRoyxat(royxat === joy.joy ? null : joy.joy)}
          />
        ))}
      </View>
      <Text style={u.izoh}>Och qoldirmang · eshik va devordan uzoq · qafasdagi hammasini torting</Text>
      {q.kalkulyator && <JoyKalkulyatori dokon={dokon} />}
      <TasdiqOynasi
        korinadi={yangiUsul != null}
        amal={yangiUsul === "GURUH" ? "Guruhlab tortishga o'tish" : "Donalab tortishga o'tish"}
        qatorlar={[{ belgi: "note.chat", sarlavha: "Kiritilgan sonlar", qiymat: "tozalanadi" }]}
        onTasdiq={() => {
          if (yangiUsul) usulQoy(yangiUsul);
          setYangiUsul(null);
        }}
        onBekor={() => setYangiUsul(null)}
      />
    </Sahifa>
  );
}

const uslub = StyleSheet.create({
  joylar: { gap: oraliq.sm },
  pastki: { gap: oraliq.sm },
  tugmalar: { flexDirection: "row", gap: oraliq.sm },
  bekor: { flex: 1 },
  saqlash: { flex: 2.4 },
});
