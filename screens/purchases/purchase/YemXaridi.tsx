import { useState } from "react";
import { View } from "react-native";
import { useYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { taminotchiPulDarvozasi } from "@/data/purchases/darvoza";
import type { YemTurlariJavobi } from "@/data/purchases/javoblar";
import {
  kontekstPartiyasi,
  natijadanTanlov,
  type QabulJoyi,
  qabulJoyiKutilmoqda,
  qabulRoomId,
  qabulXonasi,
  sanaQatorMatn,
  tanlovKaliti,
  type YemPulMaydonlari,
  type YemTanlovi,
  yemChiplari,
  yemMahsulotQosh,
  yemXaridHisobi,
  yemYonalishi,
} from "@/data/purchases/yemXaridi";
import { useJoriyXojalik, useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { joriyBirlik } from "@/data/today/birlik";
import { useIlova } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import { sanaMatn } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { useKorsatilgan } from "@/ui/forms/korsatilgan";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { SegmentTanlov } from "@/ui/forms/SegmentTanlov";
import { useMaydonlar } from "@/ui/forms/useMaydonlar";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { GuruhKarta, GuruhSarlavha } from "@/ui/kit/GuruhKarta";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { formaHisobi } from "@/ui/money/formaHisobi";
import { useKeshHolati } from "@/ui/money/keshHolati";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { SanaTanlagich } from "@/ui/page/SanaTanlagich";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { PartiyaChipi } from "@/ui/trade/PartiyaChipi";
import { XaridMahsulotOyna } from "./XaridMahsulotOyna";
import { YANGI_TAMINOTCHI_ID } from "./xaridHisobi";
import { YemPuli } from "./YemPuli";
import { YemChiplari, YemQatori } from "./yemQismlari";

interface Props {
  /** The batch that the feed is booked to. */
  bogBatchId?: string | null;
  templateKey?: string;
  productId?: string;
  kg?: number;
  joriyId: string | null;
}

const SARLAVHA = "Yem xaridi";
const SAHIFA = { kattaSarlavha: true, orqaMatn: "Xarid" } as const;

export function YemXaridi(props: Props) {
  const yuklash = useYuklash<YemTurlariJavobi>("/yem/turlar");
  const ilova = useIlova();
  // Today's data names the batch and its house: without it the feed would land in the general store
  if (!yuklash.data || !ilova.data)
    return <Yuklash sarlavha={SARLAVHA} sahifa={SAHIFA} {...yuklashHolati(yuklash, ilova)} />;
  return <Forma {...props} javob={yuklash.data} yuklash={yuklash} />;
}

type Oyna = "mahsulot" | "taminotchi" | "sana";

const boshTanlov = ({ templateKey, productId }: Props): YemTanlovi | null =>
  natijadanTanlov({ templateKey, id: productId ?? null });

interface Maydonlar extends YemPulMaydonlari {
  tanlov: YemTanlovi | null;
  taminotchiId: string | null;
  yangiNom: string;
  /** Null for today. */
  kun: SanaKalit | null;
  kassaId: string | null;
  joy: QabulJoyi;
  /** Chosen in place of one that has closed meanwhile. */
  partiyaId: string | null;
}

interface FormaProps extends Props {
  javob: YemTurlariJavobi;
  yuklash: YuklashNatijasi<YemTurlariJavobi>;
}

function Forma(props: FormaProps) {
  const { bogBatchId, joriyId, javob, yuklash } = props;
  const { api } = useSessiya();
  const { data: ilova, yangila } = useIlova();
  const { orqaga } = useNavAmallar();
  const bugun = useBugunKun();
  const kesh = useKeshHolati(yuklash);
  const xojalik = useJoriyXojalik();
  const tolaydi = useQator("taminotchi.tolov:kirim-tolov");
  const yaratadi = useQator("xarid.yozish:yem-kirim");
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });

  const boshMiqdor = props.kg === undefined ? "" : String(props.kg);
  const [m, qoy] = useMaydonlar<Maydonlar>(() => ({
    tanlov: boshTanlov(props),
    taminotchiId: null,
    yangiNom: "",
    kun: null,
    birlik: "kg",
    narx: "",
    miqdor: boshMiqdor,
    rejim: tolaydi ? "TOLANDI" : "QARZGA",
    tolov: "",
    kassaId: null,
    muddat: null,
    joy: "XONA",
    partiyaId: null,
  }));
  const { tanlov, taminotchiId, joy } = m;
  const korsatilganPartiya = useKorsatilgan<string | null>("partiya");
  const korsatilganXona = useKorsatilgan<ReturnType<typeof qabulXonasi>>("xona");
  const [oyna, setOyna] = useState<Oyna | null>(null);
  const yop = () => setOyna(null);

  const sana = m.kun ?? bugun;
  const yonalish = bogBatchId ? "BROYLER" : yemYonalishi(xojalik?.yonalishlar ?? []);
  const chiplar = yemChiplari(javob, yonalish, tanlov);
  const chip = chiplar.find((c) => tanlov != null && c.kalit === tanlovKaliti(tanlov));
  const kassa = formaHisobi(javob.kassalar, m.kassaId);
  const birliklar = ilova?.birliklar ?? [];
  const partiyalar = javob.partiyalar ?? [];
  const tanlangan = m.partiyaId ?? kontekstPartiyasi(bogBatchId, joriyBirlik(birliklar, joriyId), partiyalar);
  const yozilganmi = taminotchiId != null || m.miqdor !== boshMiqdor || m.narx !== "";
  const partiyaId = korsatilganPartiya(yozilganmi, tanlangan, m.partiyaId ?? "") ?? tanlangan;
  const partiya = partiyalar.find((p) => p.id === partiyaId);
  // What was typed for a batch that has closed since goes to no other one
  const batchId = (m.partiyaId == null && bogBatchId) || partiya?.id || null;
  const yopilgan = partiyaId != null && !partiya && partiyalar.length > 0;
  const almashadi = m.partiyaId != null || (yopilgan && (batchId == null || xato != null));
  const xonasi = qabulXonasi(
    birliklar.find((b) => b.turi === "BROYLER" && b.id === batchId)?.xona,
    javob.xonalar,
  );
  // Once a batch closes, today's data has no house for it, and its feed would land in the general store
  const xona = korsatilganXona(yozilganmi, xonasi, batchId ?? "") ?? xonasi;
  // Only what the form shows is sent: a supplier or a feed may be gone meanwhile
  const hamkor = javob.hamkorlar.find((h) => h.id === taminotchiId);
  const yangisi = taminotchiId === YANGI_TAMINOTCHI_ID ? m.yangiNom.trim() : "";
  const hisob = yemXaridHisobi(
    m,
    {
      sana,
      batchId,
      tanlov: chip?.tanlov ?? null,
      taminotchi: hamkor ? { supplierId: hamkor.id } : yangisi ? { yangiYetkazuvchi: yangisi } : null,
      kassaId: kassa?.id ?? null,
      roomId: qabulRoomId(xona, joy),
    },
    tolaydi,
  );
  const tana = qabulJoyiKutilmoqda(javob.xonalar, kesh.yangi) ? null : hisob.tana;

  const saqla = () => {
    if (!tana) return;
    const yozuv = { yol: "/yem/kirim", tana };
    const yubor = async (kalit: string) => {
      taminotchiPulDarvozasi(tolaydi, "kirim", tana);
      return api("POST", yozuv.yol, tana, kalit);
    };
    void yoz(yozuv, yubor, {
      keyin: () => {
        yangila();
        orqaga();
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Yem kirimi" }),
    });
  };

  const partiyaYoq =
    partiyalar.length > 0
      ? "Partiya aniqlanmadi — Bugun'da partiyani tanlang"
      : "Ochiq partiya yo'q — avval partiya oching";
  const taminotchiNomi = taminotchiId === YANGI_TAMINOTCHI_ID ? "Yangi" : hamkor?.nom;
  const partiyaNomi = partiya && [...new Set([partiya.kod, partiya.nom])].filter(Boolean).join(" · ");

  return (
    <Sahifa
      ichki
      oddiyScroll
      {...SAHIFA}
      sarlavha={SARLAVHA}
      ostki={partiyaNomi && `Partiya ${partiyaNomi}`}
      cta={
        <>
          {batchId == null && !almashadi && <XabarQatori turi="ogoh" matn={partiyaYoq} />}
          {xato && <XabarQatori turi="xato" matn={xato} />}
          {almashadi && (
            <PartiyaChipi
              birliklar={birliklar}
              partiyaId={batchId}
              ochiq={!band}
              onTanla={(yangi) => qoy({ partiyaId: yangi })}
            />
          )}
          <AsosiyTugma matn="Saqlash" ochiq={tana != null} yuklanmoqda={band} onPress={saqla} />
        </>
      }
    >
      <GuruhSarlavha matn="Qaysi yem" />
      <YemChiplari
        chiplar={chiplar}
        tanlangan={tanlov && tanlovKaliti(tanlov)}
        onTanla={(c) => qoy({ tanlov: c.tanlov })}
        onYangi={yaratadi ? () => setOyna("mahsulot") : undefined}
      />
      <GuruhKarta>
        <YemQatori
          birinchi
          ikonka="truck-outline"
          nom="Ta'minotchi"
          qiymat={taminotchiNomi ?? null}
          onPress={() => setOyna("taminotchi")}
        />
        {taminotchiId === YANGI_TAMINOTCHI_ID && (
          <View style={{ padding: oraliq.md }}>
            <MatnMaydon
              sarlavha="Ta'minotchi nomi"
              majburiy
              maxUzunlik={80}
              qiymat={m.yangiNom}
              onChange={(yangiNom) => qoy({ yangiNom })}
            />
          </View>
        )}
        <YemQatori
          ikonka="calendar-month-outline"
          nom="Sana"
          yorliq={`Sana: ${sanaMatn(sana)}`}
          qiymat={sanaQatorMatn(sana, bugun)}
          onPress={() => setOyna("sana")}
        />
        {xona && (
          <YemQatori ikonka="barn" nom="Qabul joyi">
            <View style={{ flexGrow: 1, flexBasis: 176 }}>
              <SegmentTanlov
                variantlar={[
                  { kalit: "XONA", nom: xona.nom },
                  { kalit: "UMUMIY", nom: "Umumiy ombor" },
                ]}
                tanlangan={joy}
                onTanla={(yangi: QabulJoyi) => qoy({ joy: yangi })}
              />
            </View>
          </YemQatori>
        )}
      </GuruhKarta>
      <YemPuli
        m={m}
        qoy={qoy}
        hisob={hisob}
        oxirgi={chip?.oxirgi ?? null}
        sana={sana}
        kassalar={javob.kassalar}
        kassa={kassa}
        kesh={kesh}
        tolaydi={tolaydi}
      />

      <XaridMahsulotOyna
        ochiq={oyna === "mahsulot"}
        turi="YEM"
        onYop={yop}
        onQoshildi={(mahsulot) => {
          yop();
          yuklash.ornat(mahsulot && yemMahsulotQosh(javob, mahsulot));
          if (mahsulot) qoy({ tanlov: natijadanTanlov(mahsulot) });
        }}
      />
      <TanlovOynasi
        korinadi={oyna === "taminotchi"}
        sarlavha="Ta'minotchi"
        variantlar={javob.hamkorlar.map((h) => ({ id: h.id, matn: h.nom }))}
        tanlangan={taminotchiId === YANGI_TAMINOTCHI_ID ? null : taminotchiId}
        onTanla={(id) => {
          yop();
          qoy({ taminotchiId: id });
        }}
        onYop={yop}
        amal={{
          matn: "+ Yangi ta'minotchi",
          onPress: () => {
            yop();
            qoy({ taminotchiId: YANGI_TAMINOTCHI_ID });
          },
        }}
      />
      <SanaTanlagich
        korinadi={oyna === "sana"}
        qiymat={sana}
        engKech={bugun}
        onTanla={(kun) => {
          yop();
          qoy({ kun });
        }}
        onYop={yop}
      />
    </Sahifa>
  );
}
