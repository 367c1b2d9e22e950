import { useState } from "react";
import { useYuklash } from "@/data/cache/useYuklash";
import { taminotchiPulDarvozasi } from "@/data/purchases/darvoza";
import type { XaridHujjatiJavobi, XaridMalumotnomasi } from "@/data/purchases/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { useIlova } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import { pulMatn } from "@/domain/core/pul";
import { kunQosh } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { birlikKasri, birlikNomi } from "@/domain/trade/ombor";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { type KeshHolati, useKeshHolati } from "@/ui/money/keshHolati";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { useNavbatliYuborish } from "@/ui/queue/useYuborgich";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { qatorQabuli, standartQabul } from "./hujjatHisobi";
import { QabulTolovMaydonlari } from "./QabulTolovMaydonlari";
import { BOSH_TOLOV, MUDDAT_KUNLARI, qabulTolovi, qatorlarJami } from "./qabulTolovi";
import { xaridQabuliTanasi } from "./xaridQabuli";

/** Goods of an order that came in. What arrives without a network waits in the queue. */
export function XaridQabul({ id }: { id: string }) {
  const yuklash = useYuklash<XaridHujjatiJavobi>(`/xarid/${id}`);
  const malumotnoma = useYuklash<XaridMalumotnomasi>("/xarid/malumotnoma");
  const kesh = useKeshHolati(malumotnoma);
  const xarid = yuklash.begona ? null : yuklash.data;
  if (!xarid || !malumotnoma.data) {
    const holat = yuklashHolati({ ...yuklash, data: xarid }, malumotnoma);
    return <Yuklash sarlavha="Qabul va to'lov" {...holat} />;
  }
  return <Forma id={id} xarid={xarid} kassalar={malumotnoma.data.kassalar} kesh={kesh} />;
}

interface FormaProps {
  id: string;
  xarid: XaridHujjatiJavobi;
  kassalar: XaridMalumotnomasi["kassalar"];
  kesh: KeshHolati;
}

function Forma({ id, xarid, kassalar, kesh }: FormaProps) {
  const { yangila } = useIlova();
  const bugun = useBugunKun();
  const { orqaga } = useNavAmallar();
  const { post, navbatniOch } = useNavbatliYuborish();
  const tolovRuxsati = useQator("taminotchi.tolov:kirim-tolov");
  const { band, xato, yoz } = useYozuvYuborish("qoshadi");
  const [qabullar, setQabullar] = useState<Readonly<Record<string, string>>>({});
  const [matnlar, setMatnlar] = useState(BOSH_TOLOV);
  const [muddat, setMuddat] = useState<SanaKalit | null>(null);

  const qatorlar = xarid.qatorlar.map((qator) => {
    const matn = qabullar[qator.id] ?? standartQabul(qator);
    return { qator, matn, ...qatorQabuli(qator, matn) };
  });
  const { summaTiyin: qiymatTiyin } = qatorlarJami(qatorlar.map((q) => q.tiyin));
  const tolov = qabulTolovi(matnlar, { qiymatTiyin, oldingi: xarid, kassalar, tolovRuxsati });

  const saqla = () => {
    const tana = xaridQabuliTanasi(xarid, { bugun, qatorlar, tolov, matnlar, muddat });
    const yozuv = { yol: `/xarid/${id}/qabul`, tana };
    const korinish = {
      sarlavha: `Qabul · ${xarid.raqam}`,
      qatorlar: [{ yorliq: "Ta'minotchi", qiymat: xarid.taminotchi ?? "—" }],
      ...(qiymatTiyin !== null && { summaTiyin: qiymatTiyin }),
    };
    const yubor = async (kalit: string) => {
      taminotchiPulDarvozasi(tolovRuxsati, "qabul", tana);
      return post({ ...yozuv, marshrut: "/xarid/:id/qabul", kalit, korinish });
    };
    void yoz(yozuv, yubor, {
      keyin: (natija) => {
        yangila();
        if (natija.navbatda) navbatniOch(natija.id);
        else orqaga();
      },
      kapsula: (natija) => saqlashKapsulasi({ bolim: "Xarid", qisqa: `${xarid.raqam} qabul`, ...natija }),
    });
  };

  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha="Qabul va to'lov"
      cta={
        <>
          {xato && <XabarQatori turi="xato" matn={xato} />}
          <AsosiyTugma
            matn="Qabulni tasdiqlash"
            ikonka="check"
            ochiq={tolov.tayyor}
            yuklanmoqda={band}
            onPress={saqla}
          />
        </>
      }
    >
      <HisobKarta
        sarlavha={`Hujjat · ${xarid.raqam}`}
        belgi="purchase.bag"
        qiymat={pulMatn(xarid.jamiTiyin)}
      />
      {qatorlar.map(({ qator, matn, xato: miqdorXatosi }) => (
        <SonMaydon
          key={qator.id}
          sarlavha={`Qabul miqdori · ${qator.nom}`}
          majburiy
          birlik={birlikNomi(qator.birlik)}
          kasr={birlikKasri(qator.birlik)}
          qiymat={matn}
          onChange={(yangi) => setQabullar((oldin) => ({ ...oldin, [qator.id]: yangi }))}
          xato={miqdorXatosi}
        />
      ))}
      <QabulTolovMaydonlari
        matnlar={matnlar}
        onChange={(yangi) => setMatnlar((oldin) => ({ ...oldin, ...yangi }))}
        hisob={tolov}
        tolovRuxsati={tolovRuxsati}
        kassalar={kassalar}
        kesh={kesh}
        muddat={
          xarid.muddat === null
            ? {
                ...{ qiymat: muddat, onChange: setMuddat, engErta: bugun },
                taklif: () => kunQosh(bugun, MUDDAT_KUNLARI),
              }
            : undefined
        }
      />
    </Sahifa>
  );
}
