import { type ReactNode, useState } from "react";
import { KUNLIK_YOL } from "@/data/cache/oflaynYollar";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { TuxumPodaKorinishi } from "@/data/layers/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { korsatilganKun } from "@/data/today/sana";
import { useBugunKun, useKunAlmashsa } from "@/data/today/useBugun";
import { sanaMatn } from "@/domain/core/sana";
import { foizMatn, kiritilganmi, sonMatn } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { ONA_PODA_YONALISHLARI, smenaNomi, tuxumchiEkranRejimi } from "@/domain/core/tuxum";
import { useKunlikYuborildiQayta } from "@/ui/forms/kunlikNavbat";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { BoshqaAmallar } from "@/ui/kit/BoshqaAmallar";
import { KartaQator } from "@/ui/kit/KartaQator";
import { Nishon } from "@/ui/kit/Nishon";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { OstirishTafsiloti } from "@/ui/panel/ostirish";
import { QiymatQator } from "../QiymatQator";
import { PodaQaydlari } from "./PodaQaydlari";
import { usePodaAmallari } from "./usePodaAmallari";

interface Props {
  flockId: string;
  /** A past day; absent for today. */
  sana?: SanaKalit | null;
}

/** A layer or parent flock on one day, and the way to all that is written about it. */
export function TuxumchiPoda({ flockId, sana = null }: Props) {
  const bugun = useBugunKun();
  const yuklash = useOziniYuklash(KUNLIK_YOL.tuxum(flockId, sana));
  useKunlikYuborildiQayta(yuklash.qayta);
  useKunAlmashsa(sana, bugun, yuklash.qayta);
  const k = yuklash.data;
  if (!k) return <Yuklash sarlavha="Poda" {...yuklashHolati(yuklash)} />;

  const { poda } = k;
  const { keshdan } = yuklash;
  const kun = korsatilganKun(sana, { sana: k.bugun.sana, keshdan }, bugun);
  const turi = poda.turi === "ONA_PODA" ? "Ona poda" : "Tuxumchi poda";
  const sarlavha = `${poda.kod} · ${kun == null ? turi : sanaMatn(kun)}`;
  const osmoqda =
    sana == null &&
    poda.turi === "TUXUMCHI" &&
    tuxumchiEkranRejimi(poda.yoshHafta, k.bugun.yigilganJami) === "OSTIRISH";
  if (osmoqda)
    return (
      <Sahifa ichki kundalikMaket scroll={false} sarlavha={sarlavha}>
        <OstirishTafsiloti k={k} flockId={flockId} keshdan={keshdan} />
      </Sahifa>
    );
  const xato = yuklash.holat === "xato" ? (yuklash.xato ?? "Xato") : null;
  return (
    <PodaKartasi k={k} sarlavha={sarlavha} sana={sana} kun={kun}>
      {xato != null && <XatoKarta xabar={xato} onQayta={yuklash.qayta} />}
    </PodaKartasi>
  );
}

interface KartaProps {
  k: TuxumPodaKorinishi;
  sarlavha: string;
  /** The past day that was asked for. */
  sana: SanaKalit | null;
  /** The day that the figures are of, unless it is today. */
  kun: SanaKalit | null;
  children: ReactNode;
}

function PodaKartasi({ k, sarlavha, sana, kun, children }: KartaProps) {
  const { och } = useNavAmallar();
  const yigim = useQator("tuxum.yigim:yigim");
  const [lotlar, setLotlar] = useState(false);
  const amallar = usePodaAmallari(k, sana, () => setLotlar(true));
  const { poda, bugun } = k;
  const ona = poda.turi === "ONA_PODA";
  const flockId = poda.id;
  const xona = [poda.xona, kiritilganmi(poda.yoshHafta) && `${poda.yoshHafta}-hafta`]
    .filter(Boolean)
    .join(" · ");
  const dona = (soni: number | null) => (kiritilganmi(soni) ? `${sonMatn(soni)} dona` : null);
  const yigildi = ona ? "Bugungi tuxum" : "Bugun yig'ildi";

  return (
    <Sahifa
      ichki
      sarlavha={sarlavha}
      oxiri={<BoshqaAmallar amallar={amallar} />}
      cta={
        sana == null &&
        poda.ochiq &&
        yigim && (
          <AsosiyTugma
            matn={ona ? "Tuxumni qayd etish" : "Tuxum yig'imini yozish"}
            onPress={() => och({ nom: ona ? "onaYigim" : "tuxumYigim", flockId })}
          />
        )
      }
    >
      {children}
      <KartaQator
        belgi={ona ? "🐔" : "egg.single"}
        sarlavha={poda.kod}
        izoh={ona ? poda.yonalishMatni : xona}
        nishon={
          <Nishon turi={poda.ochiq ? "muvaffaqiyat" : "axborot"} matn={`● ${poda.holatMatni}`} birSatr />
        }
      />
      {ona && <QiymatQator belgi="direction.target" nom="Yo'nalish" qiymat={yonalishMatni(poda)} />}
      <QiymatQator
        belgi="expense.rent"
        nom={ona ? "Xona / yosh" : "Xona"}
        qiymat={xona || null}
        izoh={ona ? hujjatMatni(poda) : null}
      />
      <QiymatQator
        belgi="revavez.hen.hero"
        nom={ona ? "Tovuqlar" : "Tirik tovuq"}
        qiymat={`${sonMatn(poda.tovuqSoni)} bosh`}
      />
      {ona && (
        <QiymatQator belgi="revavez.rooster" nom="Xo'rozlar" qiymat={`${sonMatn(poda.xorozSoni)} bosh`} />
      )}
      <QiymatQator
        belgi="egg.single"
        nom={kun == null ? yigildi : "Shu kun yig'ildi"}
        qiymat={dona(bugun.yigilganJami)}
      />
      {ona && (
        <QiymatQator belgi="egg.fertile" nom="Inkubatsiyaga ajratildi" qiymat={dona(k.inkubatsiyaga)} />
      )}
      <QiymatQator belgi="chart.bars.rising" nom="Tuxumdorlik" qiymat={foizMatn(bugun.tuxumdorlik)} />
      <PodaQaydlari k={k} sana={sana} />
      <QiymatQator
        belgi="warehouse.accent"
        nom="Ombor"
        qiymat={dona(k.ombor.qoldiqDona) ?? "sozlanmagan"}
        izoh="Sotishga tayyor (butun tuxum, xo'jalik bo'yicha)"
      />
      <TanlovOynasi
        korinadi={lotlar}
        sarlavha="Tuxum partiyalari"
        tanlangan={null}
        variantlar={k.partiyalar.map((lot) => ({
          id: lot.id,
          matn: `${lot.kod} · ${sonMatn(lot.butunKirim)} butun`,
          belgi: "eggs.group",
          izoh: [sanaMatn(lot.sana), smenaNomi(lot.smena), lot.holatMatni].join(" · "),
        }))}
        onTanla={(lotId) => {
          setLotlar(false);
          och({ nom: "tuxumPartiya", lotId });
        }}
        onYop={() => setLotlar(false)}
      />
    </Sahifa>
  );
}

const yonalishMatni = ({ yonalish, yonalishMatni: matn }: TuxumPodaKorinishi["poda"]): string =>
  ONA_PODA_YONALISHLARI.find((y) => y.kalit === yonalish)?.qisqa ?? matn ?? "belgilanmagan";

function hujjatMatni({ manbaHujjat, joylashganSana }: TuxumPodaKorinishi["poda"]): string | null {
  if (!manbaHujjat) return null;
  const joylashgan = joylashganSana ? ` · joylashgan ${sanaMatn(joylashganSana)}` : "";
  return `Manba hujjati: ${manbaHujjat}${joylashgan}`;
}
