import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { useYuklash } from "@/data/cache/useYuklash";
import type { SavdoKunBoshJavobi } from "@/data/sales/javoblar";
import { qatorManbasi } from "@/data/sales/varaqHisobi";
import { qatorniAlmashtir, qatorniOchir, qatorQosh } from "@/data/sales/varaqQatorlari";
import { SAVDO_VARAQ_MAX, savdoVaraqQoshMumkinmi } from "@/data/sales/varaqToplami";
import { savdoKunBoshSorovi } from "@/data/sales/yollar";
import { useJoriyXojalik, useQator } from "@/data/session/ruxsatlar";
import { pulMatn } from "@/domain/core/pul";
import { qismKunBoshMatn } from "@/domain/trade/kgBoshMatni";
import { joriyGoshtBoshi } from "@/domain/trade/kirimsizSotuv";
import { joriyPartiyaId, type SavdoQatori } from "@/domain/trade/savdoManbasi";
import { qatorTablari } from "@/domain/trade/savdoQatori";
import { vaqt } from "@/platform/vaqt";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { klaviaturaliRoyxat } from "@/ui/keyboard/KlaviaturaScroll";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { type BoshqaAmal, BoshqaAmallar } from "@/ui/kit/BoshqaAmallar";
import { Glif } from "@/ui/kit/Glif";
import { Info } from "@/ui/kit/Info";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { Sahifa } from "@/ui/page/Sahifa";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";
import { PartiyaChipi } from "@/ui/trade/PartiyaChipi";
import { MijozTanlovi } from "./MijozTanlovi";
import { type QatorAmallari, QatorKarta, QatorQoshTugmasi } from "./QatorKarta";
import { type Oyna, QatorlarOynasi } from "./QatorlarOynasi";
import { VaraqTablari } from "./VaraqTablari";
import { useVaraqQadami, type VaraqQadami } from "./varaqQadami";

interface Props extends Pick<VaraqQadami, "dokon" | "band" | "boshQatorlar"> {
  /** The page was opened to sell live birds, and nothing else was added. */
  faqatTirik: boolean;
  /** There is something to throw away. */
  tozalanadi: boolean;
  /** The discount's field shows without being asked for. */
  chegirmali: boolean;
  qoshMumkin: boolean;
  partiyaYoq: boolean;
  tayyor: boolean;
  onTolov: () => void;
}

/** The first step: who buys what, for how much. */
export function QatorlarSahifasi(props: Props) {
  const { dokon, band, boshQatorlar, qoshMumkin } = props;
  const [oyna, setOyna] = useState<Oyna | null>(null);
  const [chegirmaOchiq, setChegirmaOchiq] = useState(false);
  const turQoshiladi = useQator("savdo.yozish:turlar");
  const turBoshqariladi = useQator("xojalik.boshqarish:savdo-tur");
  const chegirmali = chegirmaOchiq || props.chegirmali;

  const boshqaAmallar: BoshqaAmal[] = [];
  if (!chegirmali) {
    boshqaAmallar.push({ id: "chegirma", matn: "Chegirma", onPress: () => setChegirmaOchiq(true) });
  }
  if (props.tozalanadi) {
    boshqaAmallar.push({
      id: "tozalash",
      matn: "Qoralamani tozalash",
      izoh: "Kiritilganlar va kalkulyator tarixi o'chiriladi",
      onPress: () => setOyna({ tur: "tozalash" }),
    });
  }

  return (
    <Sahifa
      ichki
      scroll={false}
      sarlavha={props.faqatTirik ? "Tirik tovuq savdosi" : "Yangi savdo"}
      oxiri={
        <View style={uslub.boshAmallari}>
          <VaraqQoshTugmasi ochiq={qoshMumkin && !band} onPress={() => dokon.qosh(boshQatorlar)} />
          <BoshqaAmallar amallar={boshqaAmallar} />
        </View>
      }
      cta={
        <View style={uslub.past}>
          {props.partiyaYoq && <XabarQatori turi="xato" matn="Partiya tanlang" />}
          <AsosiyTugma
            matn="To'lovga o'tish"
            ikonka="cash"
            ochiq={props.tayyor}
            yuklanmoqda={band}
            onPress={props.onTolov}
          />
        </View>
      }
    >
      <Qatorlar
        chegirmali={chegirmali}
        turQoshiladi={turQoshiladi}
        turBoshqariladi={turBoshqariladi}
        onOyna={setOyna}
      />
      {oyna && (
        <QatorlarOynasi
          oyna={oyna}
          onYop={() => setOyna(null)}
          turQoshiladi={turQoshiladi}
          turBoshqariladi={turBoshqariladi}
        />
      )}
    </Sahifa>
  );
}

interface QatorlarProps {
  chegirmali: boolean;
  turQoshiladi: boolean;
  turBoshqariladi: boolean;
  onOyna: (oyna: Oyna) => void;
}

function Qatorlar({ chegirmali, turQoshiladi, turBoshqariladi, onOyna }: QatorlarProps) {
  const {
    dokon,
    holat,
    varaq,
    d,
    hisob,
    birlik,
    birliklar,
    partiyaId,
    sana,
    bugun,
    band,
    tur,
    boshQatorlar,
  } = useVaraqQadami();
  const { id } = varaq;
  const { manbalar } = d;
  const yonalishlar = useJoriyXojalik()?.yonalishlar;
  const kunBosh = useYuklash<SavdoKunBoshJavobi>(savdoKunBoshSorovi(sana)).data;
  const tablar = qatorTablari(yonalishlar, d.turlar, d.savdoTablari).map((tab) => ({
    ...tab,
    uzoqBosiladi: tab.savdoTabId !== undefined && (turBoshqariladi || (turQoshiladi && !!tab.productId)),
  }));
  const joriyPartiya = joriyPartiyaId(birlik, manbalar) && birlik ? { id: birlik.id, kod: birlik.kod } : null;
  const goshtBoshi = joriyGoshtBoshi(hisob.qatorlar, manbalar);
  const soni = varaq.qatorlar.length;
  const tekis = tur !== undefined && soni === 1 && holat.toplam.varaqlar.length === 1;

  // Made of what seldom changes, and given to every line: a key typed into one of them leaves the others alone
  const amallar: QatorAmallari = {
    ozgar: (kalit, farq) => dokon.ozgartir(id, (v) => qatorniAlmashtir(v, kalit, (q) => ({ ...q, ...farq }))),
    almashtir: (kalit, yangi) => dokon.ozgartir(id, (v) => qatorniAlmashtir(v, kalit, () => yangi)),
    ochir: (kalit) => dokon.ozgartir(id, (v) => qatorniOchir(v, kalit, new Date(vaqt.hozir()).toISOString())),
    qosh: () => dokon.ozgartir(id, (v) => qatorQosh(v, manbalar, birlik)),
    qism: (kalit) => onOyna({ tur: "qism", kalit }),
    kalk: (kalit) => onOyna({ tur: "kalk", kalit, boshMaydoni: null }),
    boshKalk: (kalit, boshMaydoni) => onOyna({ tur: "kalk", kalit, boshMaydoni }),
    turQosh: (kalit) => onOyna({ tur: "turQosh", kalit }),
    turMenyu: (tab) => onOyna({ tur: "menyu", tab }),
  };
  const kunBoshIzoh = (q: SavdoQatori) =>
    qismKunBoshMatn({
      qism: qatorManbasi(q, manbalar)?.qism,
      miqdor: q.miqdor,
      serverKun: kunBosh?.sana === sana ? kunBosh : null,
      joriyGoshtBosh: goshtBoshi,
      sana,
    });

  return (
    <UzunRoyxat
      renderScrollComponent={klaviaturaliRoyxat}
      bolimlar={[{ kalit: "q", qatorlar: varaq.qatorlar.map((qator, i) => ({ i, qator })) }]}
      // another tab makes another line, and its card should stay
      kalit={({ i }) => String(i)}
      chiz={({ i, qator }) => (
        <View style={uslub.qator}>
          <QatorKarta
            i={i}
            qator={qator}
            d={d}
            birlik={birlik}
            joriyPartiya={joriyPartiya}
            tablar={tablar}
            amallar={amallar}
            tekis={tekis}
            qoshiladi={i === soni - 1}
            ochiriladi={soni > 1}
            turQoshiladi={turQoshiladi}
            kunBoshIzoh={kunBoshIzoh(hisob.qatorlar[i] ?? qator)}
          />
        </View>
      )}
      boshi={
        <>
          <VaraqTablari
            dokon={dokon}
            joriyId={id}
            mijozlar={d.mijozlar}
            band={band}
            boshQatorlar={boshQatorlar}
          />
          {!savdoVaraqQoshMumkinmi(holat.toplam) && (
            <Info matn={`Ochiq savdolar ${SAVDO_VARAQ_MAX} ta — yangisi uchun birortasini yakunlang`} />
          )}
          <MijozTanlovi
            mijoz={varaq.mijoz}
            yangiIsm={varaq.yangiIsm}
            mijozlar={d.mijozlar}
            majburiy
            onChange={(farq) => dokon.ozgartir(id, farq)}
          />
          <SanaMaydon
            sarlavha="Sana"
            majburiy
            qiymat={sana}
            engKech={bugun}
            onChange={(yangi) => dokon.ozgartir(id, { sana: yangi })}
          />
          {hisob.partiyaYoq && (
            <PartiyaChipi
              birliklar={birliklar}
              partiyaId={partiyaId}
              ochiq={!band}
              onTanla={(partiya) => dokon.ozgartir(id, { partiya })}
            />
          )}
        </>
      }
      oxiri={
        <View style={uslub.oxiri}>
          {tekis && <QatorQoshTugmasi matn="Qator qo'shish" onPress={amallar.qosh} />}
          {chegirmali && (
            <SonMaydon
              sarlavha="Chegirma (so'm)"
              birlik="so'm"
              kasr={2}
              qiymat={varaq.chegirma}
              onChange={(chegirma) => dokon.ozgartir(id, { chegirma })}
              xato={hisob.chegirmaXato}
            />
          )}
          <HisobKarta katta sarlavha="Jami" qiymat={pulMatn(hisob.jamiTiyin)} belgi="money.coins.stack" />
          {holat.tiklangan.has(id) && <Info matn="Tugallanmagan savdo tiklandi" />}
          {holat.xato !== null && <XabarQatori turi="xato" matn={holat.xato} />}
          {d.kelgusiJojalar.length > 0 && (
            <Info matn="Hali chiqmagan jo'jani sotib bo'lmaydi — «Buyurtma» orqali oldindan band qiling." />
          )}
        </View>
      }
    />
  );
}

function VaraqQoshTugmasi({ ochiq, onPress }: { ochiq: boolean; onPress: () => void }) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      aria-label="Yangi savdo varag'i"
      disabled={!ochiq}
      onPress={onPress}
      style={({ pressed }) => [uslub.varaqQosh, !ochiq && uslub.yopiq, pressed && u.bosilgan]}
    >
      <Glif nom="plus-circle-outline" olcham={28} rang={r.matn} />
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  boshAmallari: { flexDirection: "row", alignItems: "center" },
  varaqQosh: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
  },
  yopiq: { opacity: 0.35 },
  qator: { paddingBottom: oraliq.md },
  oxiri: { gap: oraliq.md },
  past: { gap: oraliq.sm },
});
