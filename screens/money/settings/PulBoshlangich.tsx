import { useState } from "react";
import { boshlangichJami } from "@/access/pulVakolati";
import { useYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import type { BoshlangichJavobi } from "@/data/money/javoblar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import type { SanaKalit } from "@/domain/core/turlar";
import { pulSom } from "@/domain/trade/summa";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { PulHavola } from "@/ui/money/belgilar";
import {
  boshlangichEkranJami,
  boshlangichHammasiKiritilgan,
  boshlangichKiritilganmi,
  boshlangichToplamTanasi,
} from "@/ui/money/boshlangich";
import { PulSegmentV2 } from "@/ui/money/boshqaruv";
import { hisobIkonka } from "@/ui/money/formaHisobi";
import { oldingiQoldiqIzohi, sanaUzun, summaOqi } from "@/ui/money/hisobMatnlari";
import { PulFormaSahifa } from "@/ui/money/PulFormaSahifa";
import { PulGuruhKarta, PulGuruhSarlavha } from "@/ui/money/PulGuruhKarta";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PulSummaKiritish } from "@/ui/money/PulSummaKiritish";
import { PulTasdiqVaraq } from "@/ui/money/PulTasdiqVaraq";
import { PulYuklash } from "@/ui/money/sozlama";
import { tasirRangi, tasirTonu } from "@/ui/money/tasirTonu";
import { PUL_SOM } from "@/ui/money/tokenlar";
import { PulCta } from "@/ui/money/tugmalar";
import { useJoyHolati, useJoyKuni, useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { SanaTanlagich } from "@/ui/page/SanaTanlagich";
import { yuklashHolati } from "@/ui/page/Yuklash";
import { useTema } from "@/ui/theme/tema";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { HisobQatori, JamiKarta, QarzJami } from "./boshlangichKartalari";

const SARLAVHA = "Boshlangʻich qoldiq";
const BOSHLANISH = "Hisob boshlanishi";
const SEGMENTLAR = [
  { kalit: "PUL", nom: "Pul" },
  { kalit: "BIZGA", nom: "Bizga qarz" },
  { kalit: "BIZ", nom: "Biz qarz" },
] as const;
type Segment = (typeof SEGMENTLAR)[number]["kalit"];

export interface PulBoshlangichProps {
  /** Proposed as the first day of the books. */
  sana?: SanaKalit | null;
}

/** How much money each account held when the farm began to keep its books here. */
export function PulBoshlangich({ sana }: PulBoshlangichProps) {
  const y = useYuklash<BoshlangichJavobi>("/pul/boshlangich");
  if (!y.data) return <PulYuklash sarlavha={SARLAVHA} {...yuklashHolati(y)} />;
  return <Forma y={y} javob={y.data} taklif={sana} />;
}

interface FormaProps {
  y: YuklashNatijasi<BoshlangichJavobi>;
  javob: BoshlangichJavobi;
  taklif?: SanaKalit | null;
}

function Forma({ y, javob, taklif }: FormaProps) {
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const { och, orqaga } = useNavAmallar();
  const { r } = useTema();
  const bugun = useBugunKun();
  const { band, xato, noaniq, yoz } = useYozuvYuborish("qoyadi", { forma: true });
  const [segment, setSegment] = useJoyTanlovi<Segment>("segment", "PUL");
  const [kun, setKun] = useJoyKuni(taklif);
  const [summalar, setSummalar] = useJoyHolati<Readonly<Record<string, string>>>("summalar", {});
  const [ochiqId, setOchiqId] = useState<string | null>(null);
  const [oyna, setOyna] = useState<"sana" | "tasdiq" | null>(null);
  const yop = () => setOyna(null);

  const sana = javob.sana ?? kun ?? bugun;
  const qatorlar = javob.hisoblar.map((h) => {
    const xom = boshlangichKiritilganmi(h) ? "" : (summalar[h.hisobId] ?? "");
    const oqilgan = summaOqi(xom);
    const xatoli = oqilgan === "xato";
    return { ...h, xom, xatoli, kiritilgan: h.summaTiyin, summaTiyin: xatoli ? null : oqilgan };
  });
  const xatoli = qatorlar.some((q) => q.xatoli);
  const toplam = boshlangichToplamTanasi(sana, qatorlar);
  const yangilar = toplam.qatorlar.map((q) => q.summaTiyin);
  const kiritilayotgan = boshlangichJami(yangilar);
  const jami = xatoli ? null : boshlangichEkranJami(javob.jamiTiyin, yangilar);
  const hammasi = boshlangichHammasiKiritilgan(javob.hisoblar);
  const yuklanmoqda = y.holat === "yuklanmoqda";
  const ochiq = qatorlar.find((q) => q.hisobId === ochiqId && !boshlangichKiritilganmi(q));
  const rangi = (tiyin: number | null) => tasirRangi(tasirTonu("hisob", tiyin ?? 0), r);

  const saqla = () => {
    yop();
    const yol = "/pul/boshlangich/toplam";
    const yubor = async (kalit: string) => {
      try {
        return await api("POST", yol, toplam, kalit);
      } catch (x) {
        // The balances may stand all the same, or somebody else has entered one: that is shown, and not sent again
        y.qayta();
        throw x;
      }
    };
    return yoz({ yol, tana: toplam }, yubor, {
      keyin() {
        setSummalar({});
        y.qayta();
        yangila();
        orqaga();
      },
      kapsula: () => saqlashKapsulasi({ bolim: SARLAVHA }),
    });
  };

  return (
    <PulFormaSahifa
      sarlavha={SARLAVHA}
      iflos={qatorlar.some((q) => q.xom.trim() !== "")}
      cta={
        segment === "PUL" &&
        !hammasi && (
          <>
            {xato != null && oyna !== "tasdiq" && !(noaniq && yangilar.length === 0) && (
              <XabarQatori turi="xato" matn={xato} />
            )}
            <PulCta
              matn="Qoldiqlarni tasdiqlash"
              navbatsiz="boshlangich"
              band={band}
              ochiq={!xatoli && !yuklanmoqda && !y.keshdan && kiritilayotgan != null && yangilar.length > 0}
              onPress={() => {
                setOchiqId(null);
                setOyna("tasdiq");
              }}
            />
          </>
        )
      }
    >
      <PulGuruhSarlavha matn={BOSHLANISH} />
      <PulGuruhKarta>
        <PulQatorForma
          birinchi
          ikonka="calendar-outline"
          yorliq={sanaUzun(sana)}
          a11y={`${BOSHLANISH}: ${sanaUzun(sana)}`}
          onPress={javob.sana == null ? () => setOyna("sana") : undefined}
        />
      </PulGuruhKarta>
      <PulSegmentV2 variantlar={SEGMENTLAR} tanlangan={segment} onTanla={setSegment} />
      {segment === "PUL" ? (
        <>
          <PulGuruhKarta>
            {qatorlar.length === 0 && (
              <PulOgohQator ton="info" fonsiz matn="Faol pul hisobi yoʻq — avval hisob qoʻshing." />
            )}
            {qatorlar.map((q, i) => (
              <HisobQatori
                key={q.hisobId}
                q={q}
                sana={sana}
                birinchi={i === 0}
                rang={
                  q.xatoli
                    ? r.yomon
                    : boshlangichKiritilganmi(q)
                      ? rangi(q.kiritilgan)
                      : q.xom === ""
                        ? r.matn2
                        : q === ochiq
                          ? r.pulUrguMatn
                          : rangi(q.summaTiyin)
                }
                onOch={yuklanmoqda || band ? undefined : () => setOchiqId(q.hisobId)}
              />
            ))}
          </PulGuruhKarta>
          {qatorlar
            .filter((q) => q.oldingiHarakat)
            .map(({ hisobId, nom }) => (
              <PulOgohQator
                key={hisobId}
                ikonka="alert-circle-outline"
                matn={[{ matn: nom, qalin: true }, " • ", "Hisobda boshlangʻichdan oldingi harakat bor"]}
              />
            ))}
          {ochiq && (
            <PulSummaKiritish
              key={ochiq.hisobId}
              korinish="forma"
              avtoFokus
              yorliq={`${ochiq.nom} — boshlangʻich qoldiq`}
              a11y={`${ochiq.nom} boshlangʻich qoldigʻi`}
              xom={ochiq.xom}
              xato={ochiq.xatoli}
              onChange={(xom) => setSummalar({ ...summalar, [ochiq.hisobId]: xom })}
              onTayyor={() => setOchiqId(null)}
            />
          )}
          <JamiKarta
            summa={jami}
            birlik={PUL_SOM}
            rang={rangi(jami)}
            izoh={oldingiQoldiqIzohi(sana)}
            a11y={jami == null ? "Jami nomaʻlum" : `Jami ${pulSom(jami)}`}
          />
          <PulOgohQator ton="axborot" fonsiz matn="Boshlangʻich qoldiq kirim yoki foyda hisoblanmaydi." />
        </>
      ) : (
        <QarzJami javob={javob} tomon={segment} />
      )}
      <PulHavola matn="Qarz qoldiqlarini kiritish" onPress={() => och({ nom: "hamkorBoshlangich" })} />

      <SanaTanlagich
        korinadi={oyna === "sana"}
        qiymat={sana}
        bugun={bugun}
        engKech={bugun}
        onTanla={(yangi) => {
          yop();
          setKun(yangi);
        }}
        onYop={yop}
      />
      <PulTasdiqVaraq
        korinadi={oyna === "tasdiq"}
        sarlavha="Boshlangʻich qoldiqlarni tasdiqlash"
        qatorlar={[
          { ikonka: "calendar-outline", yorliq: "Sana", qiymat: sanaUzun(sana) },
          ...qatorlar
            .filter((q) => toplam.qatorlar.some(({ hisobId }) => hisobId === q.hisobId))
            .map((q) => ({
              ikonka: hisobIkonka(q.turi),
              yorliq: q.nom,
              qiymat: pulSom(q.summaTiyin),
              qiymatRang: tasirTonu("hisob", q.summaTiyin ?? 0),
            })),
          {
            ikonka: "calculator-outline",
            yorliq: "Kiritilayotgan jami",
            qiymat: pulSom(kiritilayotgan),
            qiymatRang: tasirTonu("hisob", kiritilayotgan ?? 0),
          },
        ]}
        asosiy={{ matn: "Bekor", onPress: yop }}
        ikkilamchi={{ matn: "Tasdiqlash", onPress: saqla }}
        xavfsiz="asosiy"
        onYop={yop}
      />
    </PulFormaSahifa>
  );
}
