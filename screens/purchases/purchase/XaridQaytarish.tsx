import { useOziniYuklash, useYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { taminotchiPulDarvozasi } from "@/data/purchases/darvoza";
import type { XaridHujjatiJavobi, XaridHujjatiQatori, XaridMalumotnomasi } from "@/data/purchases/javoblar";
import type { XaridQaytarishTanasi } from "@/data/purchases/tanalar";
import { useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { pulMatn } from "@/domain/core/pul";
import { birlikKasri, birlikNomi } from "@/domain/trade/ombor";
import { qaytarishTaqsimoti } from "@/domain/trade/xarid";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { Tablar } from "@/ui/forms/Tablar";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useBirinchiQadam } from "@/ui/forms/useBirinchiQadam";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { Info } from "@/ui/kit/Info";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { formaHisobi } from "@/ui/money/formaHisobi";
import { useHujjatga, useJoyHolati } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { qatorQaytishi } from "./hujjatHisobi";
import { KeshXatosi } from "./KeshXatosi";
import { qabulMiqdorMatni } from "./xaridHisobi";

const SARLAVHA = "Xaridni qaytarish";
const USULLAR = [
  { kalit: "QARZDAN", nom: "Qarzdan kamaytirish" },
  { kalit: "PUL", nom: "Pul qaytarish" },
] as const;
type Usul = (typeof USULLAR)[number]["kalit"];

/** Goods of one line go back to the supplier, at the price that they were bought for. */
export function XaridQaytarish({ id, lineId }: { id: string; lineId: string }) {
  const yuklash = useOziniYuklash<XaridHujjatiJavobi>(`/xarid/${id}`);
  const malumotnoma = useYuklash<XaridMalumotnomasi>("/xarid/malumotnoma");
  const xarid = yuklash.data;
  if (!xarid || !malumotnoma.data)
    return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(yuklash, malumotnoma)} />;
  const qator = xarid.qatorlar.find((q) => q.id === lineId);
  if (!qator) return <Yuklash sarlavha={SARLAVHA} xato="Xarid qatori topilmadi" qayta={yuklash.qayta} />;
  return <Forma id={id} xarid={xarid} qator={qator} yuklash={yuklash} malumotnoma={malumotnoma.data} />;
}

interface FormaProps {
  id: string;
  xarid: XaridHujjatiJavobi;
  qator: XaridHujjatiQatori;
  malumotnoma: XaridMalumotnomasi;
  /** Of the purchase: what may still go back is known only once the server has answered. */
  yuklash: YuklashNatijasi<XaridHujjatiJavobi>;
}

function Forma({ id, xarid, qator, malumotnoma: { kassalar, sabablar }, yuklash }: FormaProps) {
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const hujjatga = useHujjatga();
  const pulOladi = useQator("taminotchi.tolov:qaytarish");
  const { band, xato, noaniq, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  const [hisobda, setHisobda] = useJoyHolati("hisobda", false);
  const [miqdor, setMiqdor] = useJoyHolati("miqdor", "");
  const [sabab, setSabab] = useJoyHolati<string | null>("sabab", null);
  const [tanlanganUsul, setUsul] = useJoyHolati<Usul>("usul", "QARZDAN");
  const [tanlanganKassa, setKassa] = useJoyHolati<string | null>("kassa", null);
  const [izoh, setIzoh] = useJoyHolati("izoh", "");

  const birlik = birlikNomi(qator.birlik);
  const { tiyin, xato: miqdorXatosi } = qatorQaytishi(qator, miqdor);
  const usul = pulOladi ? tanlanganUsul : "QARZDAN";
  const kassaId = formaHisobi(kassalar, tanlanganKassa)?.id ?? null;
  const radEtildi = hisobda && tiyin != null && xato != null && !noaniq;
  const ortga = useBirinchiQadam(radEtildi, SARLAVHA, () => setHisobda(false));

  if (!hisobda || tiyin == null) {
    return (
      <Sahifa
        ichki
        oddiyScroll
        sarlavha={SARLAVHA}
        cta={
          <SaqlashQismi
            xato={xato}
            matn="Hisob-kitobga o'tish"
            ochiq={tiyin != null && sabab != null}
            onPress={() => setHisobda(true)}
          />
        }
      >
        <OqishMaydon sarlavha="Manba xarid" qiymat={`${xarid.raqam} · ${xarid.taminotchi ?? ""}`} />
        <OqishMaydon
          sarlavha="Mahsulot / lot"
          qiymat={[qator.nom, qator.lotKod].filter(Boolean).join(" · ")}
        />
        <SonMaydon
          sarlavha={`Qaytariladigan (${birlik})`}
          majburiy
          birlik={birlik}
          kasr={birlikKasri(qator.birlik)}
          qiymat={miqdor}
          onChange={setMiqdor}
          xato={miqdorXatosi}
        />
        <OqishMaydon
          sarlavha="Asl narx"
          qiymat={
            qator.narxTiyin == null ? "—" : `${pulMatn(qator.narxTiyin)}/${qator.narxBirligi ?? birlik}`
          }
        />
        <HisobKarta sarlavha="Qaytarish summasi" belgi="action.money.in" qiymat={pulMatn(tiyin)} />
        <TanlovMaydon
          sarlavha="Sabab"
          majburiy
          variantlar={sabablar.map((s) => ({ id: s.kalit, matn: s.nom }))}
          tanlangan={sabab}
          onTanla={setSabab}
        />
        <Info matn="Qaytarish asl hujjat narxida; omborda sarflanmagan qoldiqdan oshmaydi (server tekshiradi)." />
      </Sahifa>
    );
  }

  const taqsimot = qaytarishTaqsimoti(usul, tiyin, xarid);
  const saqla = () => {
    const tana: XaridQaytarishTanasi = {
      lineId: qator.id,
      miqdor: qabulMiqdorMatni(miqdor),
      sabab,
      usul,
      kassaId: usul === "PUL" ? kassaId : null,
      izoh: izoh.trim() || null,
    };
    const yozuv = { yol: `/xarid/${id}/qaytarish`, tana };
    const yubor = async (kalit: string) => {
      taminotchiPulDarvozasi(pulOladi, "qaytarish", tana);
      return api<{ id: string }>("POST", yozuv.yol, tana, kalit);
    };
    void yoz(yozuv, yubor, {
      keyin: (javob) => {
        yangila();
        hujjatga(javob.id && { nom: "qaytarishHujjati", id: javob.id });
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Xarid", qisqa: "qaytarish" }),
    });
  };

  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha="Qaytarish hisob-kitobi"
      {...ortga}
      cta={
        <SaqlashQismi
          xato={xato}
          matn="Qaytarishni tasdiqlash"
          ikonka="check"
          navbatsiz="bekor"
          ochiq={!yuklash.keshdan && taqsimot.xato == null && (usul === "QARZDAN" || kassaId != null)}
          yuklanmoqda={band}
          onPress={saqla}
        />
      }
    >
      <KeshXatosi y={yuklash} />
      <HisobKarta sarlavha="Qaytarish summasi" belgi="action.money.in" qiymat={pulMatn(tiyin)} />
      {pulOladi && <Tablar variantlar={USULLAR} tanlangan={usul} onTanla={setUsul} />}
      {taqsimot.xato && <XabarQatori turi="xato" matn={taqsimot.xato} />}
      {usul === "QARZDAN" ? (
        <>
          <OqishMaydon sarlavha="Qarzdan kamayadi" qiymat={pulMatn(taqsimot.qarzdanTiyin)} />
          {taqsimot.avansTiyin > 0 && (
            <OqishMaydon sarlavha="Ta'minotchidagi avans" qiymat={pulMatn(taqsimot.avansTiyin)} />
          )}
        </>
      ) : (
        <TanlovMaydon
          sarlavha="Pul hisobi"
          majburiy
          belgi="money.bank"
          variantlar={kassalar.map((k) => ({ id: k.id, matn: k.nom }))}
          tanlangan={kassaId}
          onTanla={setKassa}
        />
      )}
      <HisobKarta
        sarlavha={usul === "QARZDAN" ? "Yangi qarz" : "Qarz o'zgarmaydi"}
        belgi="money.coins.flat"
        qiymat={pulMatn(taqsimot.yangiQarzTiyin)}
      />
      <MatnMaydon sarlavha="Izoh" placeholder="Ta'minotchi qabul qildi" qiymat={izoh} onChange={setIzoh} />
    </Sahifa>
  );
}
