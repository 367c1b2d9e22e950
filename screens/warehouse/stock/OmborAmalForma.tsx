import { useState } from "react";
import { useYuklash } from "@/data/cache/useYuklash";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import type { OmborMalumotnomasi } from "@/data/warehouse/javoblar";
import { pulMatn } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import type { OmborAmalTuri } from "@/domain/trade/omborHujjati";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { Info } from "@/ui/kit/Info";
import type { TasdiqQatori } from "@/ui/kit/oynaTurlari";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useHujjatga, useJoyHolati } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { OmborAmalMaydonlari } from "./OmborAmalMaydonlari";
import { OMBOR_AMAL_JADVALI, toifaBelgisi } from "./omborAmallari";
import {
  farqMatni,
  type OmborAmalParametrlari,
  type OmborFormasi,
  type OmborHukmi,
  omborAmalTanasi,
  omborBoshFormasi,
  omborHukmi,
  omborMiqdori,
  TASDIQLI_AMALLAR,
} from "./omborFormasi";

/** One change of stock by hand: the form of all seven kinds. */
export function OmborAmalForma(parametrlar: OmborAmalParametrlari) {
  const { amal } = parametrlar;
  const { sarlavha, cta, yol, info } = OMBOR_AMAL_JADVALI[amal];
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const hujjatga = useHujjatga();
  const bugun = useBugunKun();
  const y = useYuklash<OmborMalumotnomasi>("/ombor/malumotnoma");
  const [f, setF] = useJoyHolati("f", () => omborBoshFormasi(parametrlar));
  const [tasdiq, setTasdiq] = useState(false);
  const { band, xato, yoz, setXato } = useYozuvYuborish("qoshadi", { forma: true });

  const { data: m, keshdan } = y;
  if (!m) return <Yuklash sarlavha={sarlavha} {...yuklashHolati(y)} />;
  const h = omborHukmi(amal, f, m, { bugun, keshdan });

  const ozgar = (yangi: Partial<OmborFormasi>) =>
    setF((eski) => {
      const hozir = { ...eski, ...yangi };
      // Another place or product comes with another lot
      if (!("miqdor" in yangi || "lot" in yangi)) return hozir;
      // Behind the lock the page is drawn anew, with another balance beside the old count
      const asosMing = keshdan ? null : omborHukmi(amal, hozir, m, { bugun, keshdan }).hisobdagiMing;
      return { ...hozir, asosMing };
    });
  const yubor = () => {
    const tana = omborAmalTanasi(amal, f, h);
    // A repeat after midnight is still of the same day
    setF({ ...f, kun: h.sana });
    return yoz({ yol, tana }, (kalit) => api<{ id: string }>("POST", yol, tana, kalit), {
      keyin: ({ id }) => {
        setTasdiq(false);
        yangila();
        hujjatga(id && { nom: "omborHujjat", id });
      },
      // The balance beside the count may be what was refused
      rad: () => {
        setF((eski) => ({ ...eski, asosMing: null }));
        return false;
      },
      kapsula: () => saqlashKapsulasi({ bolim: sarlavha }),
    });
  };
  const bos = () => {
    if (!TASDIQLI_AMALLAR.includes(amal)) return void yubor();
    setXato(null);
    setTasdiq(true);
  };

  return (
    <Sahifa
      ichki
      sarlavha={sarlavha}
      cta={
        <SaqlashQismi
          xato={tasdiq ? null : xato}
          matn={cta}
          navbatsiz="ombor"
          ochiq={h.tayyor}
          yuklanmoqda={band}
          onPress={bos}
        />
      }
    >
      <OmborAmalMaydonlari amal={amal} f={f} h={h} m={m} bugun={bugun} keshdan={keshdan} ozgar={ozgar} />
      {h.xatolar.map((matn) => (
        <XabarQatori key={matn} turi="xato" matn={matn} />
      ))}
      {info && <Info matn={info} />}
      <TasdiqOynasi
        korinadi={tasdiq}
        amal={sarlavha}
        qatorlar={tasdiqQatorlari(amal, f, h)}
        xato={xato}
        onTasdiq={yubor}
        onBekor={() => setTasdiq(false)}
      />
    </Sahifa>
  );
}

function tasdiqQatorlari(amal: OmborAmalTuri, f: OmborFormasi, h: OmborHukmi): TasdiqQatori[] {
  const belgi = toifaBelgisi(h.mahsulot?.turi);
  const miqdor = omborMiqdori(h.miqdorMing, h.birlik) ?? "—";
  const farq = h.sanash?.farqMing ?? null;
  return [
    { belgi: "calendar.accent", sarlavha: "Sana", qiymat: sanaMatn(h.sana) },
    { belgi: "warehouse.accent", sarlavha: "Ombor", qiymat: h.ombor?.nom ?? "—" },
    { belgi, sarlavha: "Mahsulot", qiymat: h.mahsulot?.nom ?? "—" },
    ...(amal === "STOCK_COUNT"
      ? [
          {
            belgi,
            sarlavha: "Hisobdagi qoldiq",
            qiymat: omborMiqdori(h.hisobdagiMing, h.birlik) ?? "Ma'lumot yo'q",
          },
          { belgi, sarlavha: "Sanab topildi", qiymat: miqdor },
          {
            belgi: "weight.scale.reference",
            sarlavha: "Farq",
            qiymat: farq == null ? "—" : farqMatni(farq, h.birlik),
            urgu: true,
          },
        ]
      : [
          { belgi, sarlavha: "Miqdor", qiymat: miqdor },
          {
            belgi: "money.coins.stack",
            sarlavha: "Jami qiymat",
            qiymat: h.jamiTiyin == null ? "—" : pulMatn(h.jamiTiyin),
            urgu: true,
          },
          { belgi: "doc.outline", sarlavha: "Manba / dalil", qiymat: f.dalil.trim() },
        ]),
  ];
}
