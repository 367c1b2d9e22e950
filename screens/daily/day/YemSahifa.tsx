import { useState } from "react";
import type { QatorIdi } from "@/access/qatorKatalogi";
import type { PartiyaKorinishi } from "@/data/batches/javoblar";
import { asosYoli, type BirlikManbasi, KUNLIK_YOL } from "@/data/cache/oflaynYollar";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { PodaSarfOynasi, SarfTarixiJavobi, YemBerishJavobi } from "@/data/daily/javoblar";
import { API_ENG_UZOQ_KUTISH_MS } from "@/data/net/sorov";
import { jamiSarlavhasi } from "@/data/period/davr";
import { useQator, useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { useIlova } from "@/data/today/ilova";
import { kechagiNusxami } from "@/data/today/sana";
import { useBugunKun, useKunAlmashsa, useKunLahzasi } from "@/data/today/useBugun";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { kunlikJamiMatn, SARF_NOL_IZOHI, zaxiraOgohMatni, zaxiraSaqlanganMatni } from "@/domain/core/sarf";
import type { SanaKalit } from "@/domain/core/turlar";
import { klaviatura } from "@/platform/klaviatura";
import { kunlikFormaFiltri, kunlikKorinish } from "@/queue/kunlik";
import { AnalitikaTugmasi } from "@/ui/charts/AnalitikaTugmasi";
import { useKunlikYuborildiQayta } from "@/ui/forms/kunlikNavbat";
import { useBosishKuni } from "@/ui/forms/useBosishKuni";
import { useYemTuri, YemTuriMaydon } from "@/ui/forms/YemTuriMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { useJoyKunSoni, useNavAmallar } from "@/ui/nav/nav";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { useKunlikYubor } from "@/ui/queue/useYuborgich";
import { BittaQiymatSahifa } from "@/ui/records/BittaQiymatSahifa";
import { meyorChizigi } from "@/ui/records/meyorQatori";
import { useIzohFoto } from "@/ui/records/useIzohFoto";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { SarfTarixiBlok } from "./SarfTarixiBlok";
import { yemHukmi, yemOynasi, yemTana } from "./yemOynasi";

type Oyna = PartiyaKorinishi | PodaSarfOynasi;

/** The feed just given to a batch or a flock, with everything given before. */
export function YemSahifa({ manba, sana = null }: { manba: BirlikManbasi; sana?: SanaKalit | null }) {
  const bugun = useBugunKun();
  const lahza = useKunLahzasi();
  const oyna = useOziniYuklash<Oyna>(KUNLIK_YOL.sarfOyna(manba, sana));
  const tarix = useOziniYuklash<SarfTarixiJavobi>(KUNLIK_YOL.sarfTarixi(manba, "yem"));
  useKunlikYuborildiQayta(oyna.qayta);
  useKunAlmashsa(sana, bugun, oyna.qayta);
  const ruxsat = {
    partiya: useQator("broyler.qayd:yem"),
    poda: useQator("tuxum.yigim:yem-suv"),
  }[manba.tur];
  const { yangila } = useIlova();
  const kunlikYubor = useKunlikYubor();
  const { band, xato, noaniq, yoz } = useYozuvYuborish("qoshadi");

  const yuborilgan = band || noaniq;
  const kun = useBosishKuni(sana ?? bugun, yuborilgan);
  const [matn, setMatn] = useJoyKunSoni("matn", "", yuborilgan);
  const [izoh, setIzoh] = useJoyKunSoni("izoh", "", yuborilgan);
  const foto = useIzohFoto(yuborilgan);
  const [yemTuri, setYemTuri] = useYemTuri();
  const [saqlandi, setSaqlandi] = useState<string | null>(null);

  const { data } = oyna;
  if (!data) return <Yuklash sarlavha="Yem" {...yuklashHolati(oyna)} />;

  const kechagi = sana == null && kechagiNusxami(oyna.olingan, lahza);
  const k = yemOynasi(data, { sana, bugun, kechagi });
  const turId = yemTuri(matn !== "", k.turlar, k.oxirgiTur);
  const hukm = yemHukmi(k, { matn, turId, ruxsat });
  const { kg } = hukm;
  const turNomi = k.turlar.find((t) => t.id === turId)?.nom ?? null;

  const saqla = () => {
    if (kg == null) return;
    const yol = `${asosYoli(manba)}/yem`;
    const tana = (fotolar: readonly object[]) => yemTana({ kg, turId, izoh, fotolar, sana: kun });
    const miqdor = `${yaxlitMiqdorMatn(kg)} kg`;
    const korinish = kunlikKorinish(`Yem · ${k.kod}`, [
      ["Yem", miqdor],
      ["Turi", turNomi],
    ]);
    void yoz(
      { yol, tana: tana(foto.fotolar.map(({ uri }) => ({ uri }))) },
      (kalit) =>
        kunlikYubor({
          yol,
          tana: tana(foto.yuborish()),
          idempotencyKey: kalit,
          korinish,
          kutishMs: API_ENG_UZOQ_KUTISH_MS,
        }),
      {
        keyin: (natija) => {
          klaviatura.yashir();
          // The next feeding may have been typed while this one was on its way
          setMatn((hozirgi) => (hozirgi === matn ? "" : hozirgi));
          setIzoh((hozirgi) => (hozirgi === izoh ? "" : hozirgi));
          foto.tozala();
          const javob = natija.navbatda ? null : (natija.javob as YemBerishJavobi);
          setSaqlandi(javob?.ogohlantirish ? zaxiraSaqlanganMatni(javob.ogohlantirish) : null);
          if (javob && sana == null && javob.korinish) oyna.ornat(javob.korinish);
          else if (javob) oyna.qayta();
          tarix.qayta();
          yangila();
        },
        kapsula: (natija) =>
          saqlashKapsulasi({ ...natija, bolim: "Yem", qisqa: turNomi, qiymat: `+${miqdor}` }),
      },
    );
  };

  return (
    <BittaQiymatSahifa
      sarlavha="Yem"
      oxiri={<AnalitikaTugmasi manba={manba} bolim="yem" />}
      pastSatr={k.pastSatr}
      jami={{
        ikonka: "feed.bowl",
        sarlavha: jamiSarlavhasi(sana),
        qiymat: k.jami == null ? "—" : kunlikJamiMatn(k.jami, "kg", yaxlitMiqdorMatn),
      }}
      meyor={k.jami && meyorChizigi("yem", k.jami.jami, kg, k.meyorKg, "kg")}
      tepa={
        k.yopiqMatni != null ? (
          <XabarQatori turi="xato" matn={k.yopiqMatni} />
        ) : k.turlar.length === 0 ? (
          <YemYoq manba={manba} />
        ) : (
          <YemTuriMaydon
            tushuntirish="Qaysi yem berilgani. Bitta tur bo'lsa yoki shu podaga oxirgi berilgani — o'zi tanlangan."
            turlar={k.turlar}
            tanlangan={turId}
            onTanla={(id) => {
              setYemTuri(id);
              setSaqlandi(null);
            }}
          />
        )
      }
      maydon={{
        sarlavha: "Berilgan yem",
        tushuntirish:
          "Hozir podaga BERILGAN yem, kg. Har saqlash bugungi jamiga QO'SHILADI (kunda istalgancha). Xarid qilingan yem emas — FCR shu sondan hisoblanadi.",
        belgi: "feed.bowl",
        birlik: "kg",
        kasr: 3,
        qiymat: matn,
        onChange: (yangi) => {
          setMatn(yangi);
          setSaqlandi(null);
        },
        xato: hukm.xato,
        maslahat: hukm.xato == null ? null : SARF_NOL_IZOHI,
      }}
      izoh={{
        qiymat: izoh,
        onChange: setIzoh,
        placeholder: "Izoh yozing yoki rasm qo'shing… (yangi qopdan, kechki berish)",
        foto,
      }}
      natija={null}
      royxat={(forma) => <SarfTarixiBlok manba={manba} turi="yem" t={tarix} boshi={forma} />}
      navbat={kunlikFormaFiltri(manba, sana ?? bugun, [
        manba.tur === "partiya" ? "/broyler/:id/yem" : "/podalar/:id/yem",
      ])}
      cta={{ ...hukm.tugma, yuklanmoqda: band, onPress: saqla, xato, ogoh: saqlandi }}
    >
      {hukm.zaxira && <XabarQatori turi="xato" matn={zaxiraOgohMatni(hukm.zaxira)} />}
    </BittaQiymatSahifa>
  );
}

/** Nothing is in store to give: leads to where feed is bought. */
function YemYoq({ manba }: { manba: BirlikManbasi }) {
  const { och } = useNavAmallar();
  const ochiq = useQatorliRuxsat();
  const [ruxsat, xarid]: [QatorIdi, EkranMarshruti] =
    manba.tur === "partiya"
      ? ["xarid.yozish:yem-kirim", { nom: "yemXaridi", bogBatchId: manba.id }]
      : ["xarid.yozish:xarid", { nom: "yangiXarid", turi: "YEM", bogBatchId: null }];
  return (
    <>
      <XabarQatori turi="xato" matn="Yem mahsuloti yo'q — avval Ombor'ga yem kirim qiling" />
      {ochiq(ruxsat) && <MatnTugma matn="Yem xaridi" onPress={() => och(xarid)} />}
    </>
  );
}
