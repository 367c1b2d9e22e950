import { useState } from "react";
import { View } from "react-native";
import { useYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { taminotchiPulDarvozasi } from "@/data/purchases/darvoza";
import type { YemTurlariJavobi } from "@/data/purchases/javoblar";
import {
  jamiIzohi,
  kontekstPartiyasi,
  narxYorligi,
  natijadanTanlov,
  type QabulJoyi,
  qabulJoyiKutilmoqda,
  qabulRoomId,
  qabulXonasi,
  qarzHisobi,
  sanaQatorMatn,
  type TolovRejimi,
  tanlovKaliti,
  tolovTiyini,
  YEM_BIRLIKLARI,
  type YemBirligi,
  type YemTanlovi,
  yemChiplari,
  yemJami,
  yemKirimTanasi,
  yemMahsulotQosh,
  yemYonalishi,
} from "@/data/purchases/yemXaridi";
import { useJoriyXojalik, useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { joriyBirlik } from "@/data/today/birlik";
import { useIlova } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import { pulMatn } from "@/domain/core/pul";
import { kunQosh, sanaMatn } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { bolinmasSumma } from "@/domain/trade/bolinmasPul";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { KassaMinusOgohi } from "@/ui/forms/KassaMinusOgohi";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";
import { SegmentTanlov } from "@/ui/forms/SegmentTanlov";
import { somniOqi } from "@/ui/forms/somniOqi";
import { useMaydonlar } from "@/ui/forms/useMaydonlar";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { GuruhKarta, GuruhSarlavha } from "@/ui/kit/GuruhKarta";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { formaHisobi } from "@/ui/money/formaHisobi";
import { qoldiqIzohi, useKeshHolati } from "@/ui/money/keshHolati";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { SanaTanlagich } from "@/ui/page/SanaTanlagich";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { MUDDAT_KUNLARI } from "./qabulTolovi";
import { XaridMahsulotOyna } from "./XaridMahsulotOyna";
import { YANGI_TAMINOTCHI_ID } from "./xaridHisobi";
import { QarzPili, SonKirit, TolovRejimlari, YemChiplari, YemQatori } from "./yemQismlari";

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

type Oyna = "mahsulot" | "taminotchi" | "sana" | "kassa" | "muddat";

const boshTanlov = ({ templateKey, productId }: Props): YemTanlovi | null =>
  natijadanTanlov({ templateKey, id: productId ?? null });

interface Maydonlar {
  tanlov: YemTanlovi | null;
  taminotchiId: string | null;
  yangiNom: string;
  /** Null for today. */
  kun: SanaKalit | null;
  birlik: YemBirligi;
  miqdor: string;
  narx: string;
  rejim: TolovRejimi;
  /** What is paid at once, when that is a part. */
  tolov: string;
  kassaId: string | null;
  muddat: SanaKalit | null;
  joy: QabulJoyi;
  /** The unit selected when it was begun: the feed isn't booked to another that is selected meanwhile. */
  joriyId: string | null;
}

interface FormaProps extends Props {
  javob: YemTurlariJavobi;
  yuklash: YuklashNatijasi<YemTurlariJavobi>;
}

function Forma(props: FormaProps) {
  const { bogBatchId, javob, yuklash } = props;
  const { u } = useTema();
  const { api } = useSessiya();
  const { data: ilova, yangila } = useIlova();
  const { orqaga } = useNavAmallar();
  const bugun = useBugunKun();
  const kesh = useKeshHolati(yuklash);
  const xojalik = useJoriyXojalik();
  const tolaydi = useQator("taminotchi.tolov:kirim-tolov");
  const yaratadi = useQator("xarid.yozish:yem-kirim");
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });

  const [m, qoy] = useMaydonlar<Maydonlar>(() => ({
    tanlov: boshTanlov(props),
    taminotchiId: null,
    yangiNom: "",
    kun: null,
    birlik: "kg",
    narx: "",
    miqdor: props.kg === undefined ? "" : String(props.kg),
    rejim: tolaydi ? "TOLANDI" : "QARZGA",
    tolov: "",
    kassaId: null,
    muddat: null,
    joy: "XONA",
    joriyId: props.joriyId,
  }));
  const { tanlov, taminotchiId, birlik, rejim, joy } = m;
  const [oyna, setOyna] = useState<Oyna | null>(null);
  const yop = () => setOyna(null);

  const sana = m.kun ?? bugun;
  // A debt can't be due before it arises
  const muddat = m.muddat != null && m.muddat >= sana ? m.muddat : null;
  const yonalish = bogBatchId ? "BROYLER" : yemYonalishi(xojalik?.yonalishlar ?? []);
  const chiplar = yemChiplari(javob, yonalish, tanlov);
  const chip = chiplar.find((c) => tanlov != null && c.kalit === tanlovKaliti(tanlov));

  const oqilgan = maydonniOqi(m.miqdor, 3);
  const miqdor = oqilgan.ok && oqilgan.qiymat != null ? m.miqdor.trim().replace(",", ".") : null;
  const { summaTiyin: narxTiyin, xato: narxXatosi } = somniOqi(m.narx);
  const jami = yemJami(miqdor, birlik, narxTiyin);
  const { jamiTiyin } = jami;
  const qisman = somniOqi(m.tolov);
  const tolanganTiyin = tolovTiyini(rejim, jamiTiyin, qisman.summaTiyin, tolaydi);
  const qarz = qarzHisobi(jamiTiyin, tolanganTiyin);
  const kassa = formaHisobi(javob.kassalar, m.kassaId);
  const kassaId = kassa?.id ?? null;

  const birliklar = ilova?.birliklar ?? [];
  const partiyalar = javob.partiyalar ?? [];
  const batchId = kontekstPartiyasi(bogBatchId, joriyBirlik(birliklar, m.joriyId), partiyalar);
  const partiya = partiyalar.find((p) => p.id === batchId);
  const xona = qabulXonasi(
    birliklar.find((b) => b.turi === "BROYLER" && b.id === batchId)?.xona,
    javob.xonalar,
  );
  // Only what the form shows is sent: a supplier or a feed may be gone meanwhile
  const hamkor = javob.hamkorlar.find((h) => h.id === taminotchiId);
  const taminotchi =
    taminotchiId === YANGI_TAMINOTCHI_ID
      ? { yangiYetkazuvchi: m.yangiNom.trim() }
      : { supplierId: hamkor?.id ?? "" };
  const tolandi = (tolanganTiyin ?? 0) > 0;

  const tayyor =
    batchId != null &&
    !qabulJoyiKutilmoqda(javob.xonalar, kesh.yangi) &&
    chip !== undefined &&
    Object.values(taminotchi)[0] !== "" &&
    jami.kg != null &&
    (jamiTiyin ?? 0) > 0 &&
    qarz.qarzTiyin != null &&
    tolanganTiyin != null &&
    (!tolandi || kassaId != null);

  const saqla = () => {
    if (!tayyor || miqdor == null || narxTiyin == null) return;
    const tana = yemKirimTanasi({
      tanlov: chip.tanlov,
      taminotchi,
      sana,
      miqdor,
      birlik,
      narxTiyin,
      tolanganTiyin,
      kassaId,
      muddat,
      batchId,
      qarzTiyin: qarz.qarzTiyin ?? 0,
      roomId: qabulRoomId(xona, joy),
    });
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
  const miqdorXatosi = (oqilgan.ok ? jami.xato : oqilgan.xato) ?? narxXatosi;
  const tolovXatosi = rejim === "QISMAN" && m.tolov.trim() ? (qisman.xato ?? qarz.xato) : null;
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
          {batchId == null && <XabarQatori turi="ogoh" matn={partiyaYoq} />}
          {xato && <XabarQatori turi="xato" matn={xato} />}
          <AsosiyTugma matn="Saqlash" ochiq={tayyor} yuklanmoqda={band} onPress={saqla} />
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
            <View style={{ flex: 2 }}>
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
      <GuruhKarta>
        <YemQatori birinchi ikonka="scale" nom="Miqdor">
          <SonKirit
            yorliq={`Miqdor, ${birlik}`}
            qiymat={m.miqdor}
            onChange={(matn) => qoy({ miqdor: matn })}
          />
          <View style={{ width: 104 }}>
            <SegmentTanlov
              variantlar={YEM_BIRLIKLARI}
              tanlangan={birlik}
              onTanla={(yangi: YemBirligi) => qoy({ birlik: yangi })}
            />
          </View>
        </YemQatori>
        <YemQatori ikonka="tag-outline" nom={narxYorligi(birlik)}>
          <SonKirit
            yorliq={`${narxYorligi(birlik)}, so'm`}
            qiymat={m.narx}
            onChange={(narx) => qoy({ narx })}
            birlik="so'm"
          />
        </YemQatori>
      </GuruhKarta>
      {miqdorXatosi && <XabarQatori turi="xato" matn={miqdorXatosi} />}
      {chip?.oxirgi && chip.oxirgi.narxTiyin != null && (
        <Text style={u.izoh}>
          {`Oxirgi narx: ${pulMatn(chip.oxirgi.narxTiyin)}/${chip.oxirgi.birlik} (${sanaMatn(chip.oxirgi.sana)})`}
        </Text>
      )}
      <HisobKarta katta sarlavha="Jami" belgi="feed.sack.burlap" qiymat={pulMatn(jamiTiyin)} />
      {jamiTiyin != null && miqdor != null && narxTiyin != null && (
        <Text style={u.izoh}>{jamiIzohi(miqdor, birlik, narxTiyin)}</Text>
      )}
      <GuruhSarlavha matn="To'lov" />
      <TolovRejimlari rejim={rejim} onTanla={(yangi) => qoy({ rejim: yangi })} tolaydi={tolaydi} />
      <GuruhKarta>
        {rejim === "QISMAN" ? (
          <YemQatori birinchi ikonka="cash" nom="Hozir to'landi">
            <SonKirit
              yorliq="Hozir to'landi, so'm"
              qiymat={m.tolov}
              onChange={(tolov) => qoy({ tolov })}
              birlik="so'm"
            />
          </YemQatori>
        ) : (
          <YemQatori birinchi ikonka="cash" nom="Hozir to'landi" qiymat={bolinmasSumma(tolanganTiyin)} />
        )}
        {tolandi && (
          <YemQatori
            ikonka="wallet-outline"
            nom="Kassadan"
            qiymat={kassa?.nom ?? null}
            onPress={() => setOyna("kassa")}
          />
        )}
        {(qarz.qarzTiyin ?? 0) > 0 && (
          <YemQatori
            ikonka="clock-outline"
            nom="Qarz qoladi"
            yorliq={`Qarz qoladi ${pulMatn(qarz.qarzTiyin)}, muddat ${muddat ? sanaMatn(muddat) : "tanlanmagan"}`}
            onPress={() => setOyna("muddat")}
          >
            <QarzPili
              qarz={bolinmasSumma(qarz.qarzTiyin)}
              muddat={muddat ? sanaQatorMatn(muddat, "") : "Muddat"}
            />
          </YemQatori>
        )}
      </GuruhKarta>
      {tolovXatosi && <XabarQatori turi="xato" matn={tolovXatosi} />}
      <KassaMinusOgohi kassalar={javob.kassalar} kassaId={kassaId} summaTiyin={tolanganTiyin} />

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
      <TanlovOynasi
        korinadi={oyna === "kassa"}
        sarlavha="Kassadan"
        variantlar={javob.kassalar.map((k) => ({
          id: k.id,
          matn: k.nom,
          izoh: qoldiqIzohi(k.qoldiqTiyin, kesh, "Qoldiq "),
        }))}
        tanlangan={kassaId}
        onTanla={(id) => {
          yop();
          qoy({ kassaId: id });
        }}
        onYop={yop}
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
      <SanaTanlagich
        korinadi={oyna === "muddat"}
        sarlavha="Qarz qachon to'lanadi?"
        qiymat={muddat ?? kunQosh(sana, MUDDAT_KUNLARI)}
        engErta={sana}
        onTanla={(kun) => {
          yop();
          qoy({ muddat: kun });
        }}
        onYop={yop}
      />
    </Sahifa>
  );
}
