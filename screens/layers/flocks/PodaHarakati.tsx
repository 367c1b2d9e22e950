import { useState } from "react";
import { View } from "react-native";
import type { PodalarJavobi } from "@/data/batches/javoblar";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import { useQator } from "@/data/session/ruxsatlar";
import { NOBUD_SABABLARI } from "@/domain/core/boshHodisa";
import { sanaMatn } from "@/domain/core/sana";
import { ayir, jamla, sonMatn } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { kunlikFormaFiltri } from "@/queue/kunlik";
import { KunlikNavbatOgoh } from "@/ui/forms/kunlikNavbat";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Info } from "@/ui/kit/Info";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useJoyHolati, useJoyKuni, useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { oraliq } from "@/ui/theme/tokenlar";
import { donaOqi } from "../donaOqi";
import {
  chiqimXatosi,
  type Jins,
  PODA_HARAKATLARI,
  type PodaHarakatTuri,
  podaHodisasiTanasi,
} from "./podaHarakatlari";
import { usePodaKuni } from "./podaKuni";
import { usePodaYozuvlari } from "./usePodaYozuvlari";

const SARLAVHA = "Poda harakati";

interface Props {
  flockId: string;
  /** Chosen in advance. */
  harakat?: PodaHarakatTuri;
  /** A past day; absent for today. */
  sana?: SanaKalit | null;
}

/** Birds that died or were culled, a move of the whole flock, or the way to a sale. */
export function PodaHarakati({ flockId, harakat, sana }: Props) {
  const [tanlanganKun, setTanlanganKun] = useJoyKuni(sana);
  // The flock as it is now, whichever day is written for
  const poda = usePodaKuni(flockId, null);
  const podalar = useYuklash<PodalarJavobi>(OFLAYN_YOL.podalar);
  const { tabdaOch } = useNavAmallar();
  const ruxsatlar = {
    kochirish: useQator("poda.boshqarish:kochirish"),
    hodisa: useQator("tuxum.yigim:hodisa"),
    sotuv: useQator("savdo.yozish:sotuv"),
  };
  const [turi, setTuri] = useJoyTanlovi<PodaHarakatTuri | null>("turi", harakat ?? null);
  const [tanlanganJins, setJins] = useJoyTanlovi<Jins>("jins", "URGOCHI");
  const [boshMatni, setBosh] = useJoyHolati("bosh", "");
  const [manzilRoomId, setManzil] = useJoyTanlovi<string | null>("manzilRoomId", null);
  const [sabab, setSabab] = useJoyTanlovi<string | null>("sabab", null);
  const [izohMatni, setIzoh] = useJoyHolati("izoh", "");
  const [tasdiq, setTasdiq] = useState(false);
  const { kochirish, hodisa } = usePodaYozuvlari(flockId, () => setTasdiq(false));

  const k = poda.data?.poda;
  if (!k || !podalar.data) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(poda, podalar)} />;

  const { boshXonalar } = podalar.data;
  const kun = tanlanganKun ?? poda.bugun;
  const ona = k.turi === "ONA_PODA";
  const jins = ona ? tanlanganJins : "URGOCHI";
  const kochadi = turi === "KOCHIRISH";
  const sotiladi = turi === "SOTISH";
  const hodisami = turi === "NOBUD" || turi === "SARALANDI";
  const harakatNomi = PODA_HARAKATLARI.find((h) => h.kalit === turi)?.nom ?? "";
  const izoh = izohMatni.trim();
  const bosh = donaOqi(boshMatni);
  const podada = poda.nusxa ? null : jins === "XOROZ" ? k.xorozSoni : k.tovuqSoni;
  const butunPoda = ona ? jamla(k.tovuqSoni, k.xorozSoni) : k.tovuqSoni;
  const boshXatosi = hodisami ? chiqimXatosi(podada, bosh) : null;
  const manzil = boshXonalar.find((x) => x.id === manzilRoomId);
  const ruxsat = kochadi ? ruxsatlar.kochirish : ruxsatlar.hodisa;
  const tayyor = kochadi
    ? manzil !== undefined && izoh !== ""
    : hodisami && bosh != null && boshXatosi == null && sabab != null;
  const { band, xato } = kochadi ? kochirish : hodisa;

  const saqla = () => {
    const nomi = { harakat: harakatNomi, poda: k.kod };
    return kochadi
      ? kochirish.saqla({ sana: kun, manzilRoomId, sabab: izoh }, nomi)
      : hodisa.saqla(podaHodisasiTanasi({ sana: kun, turi, bosh, sabab, jins, izoh }), nomi);
  };

  return (
    <Sahifa
      ichki
      sarlavha={SARLAVHA}
      cta={
        <View style={{ gap: oraliq.sm }}>
          {!tasdiq && xato != null && <XabarQatori turi="xato" matn={xato} />}
          {!tasdiq && xato == null && (
            <KunlikNavbatOgoh
              filtr={kunlikFormaFiltri({ tur: "poda", id: flockId }, kun, ["/podalar/:id/hodisa"])}
            />
          )}
          {sotiladi ? (
            <AsosiyTugma
              matn="Sotuvga o‘tish"
              ochiq={k.ochiq && ruxsatlar.sotuv}
              onPress={() =>
                tabdaOch("savdo", { nom: "yangiSavdo", tur: "TIRIK", manbaId: `PODA:${flockId}:${jins}` })
              }
            />
          ) : (
            <AsosiyTugma
              matn={turi == null || ruxsat ? "Davom etish" : "Ruxsat yo'q"}
              ochiq={ruxsat && tayyor}
              yuklanmoqda={band}
              onPress={() => setTasdiq(true)}
            />
          )}
        </View>
      }
    >
      <OqishMaydon sarlavha="Poda" belgi="egg.single" qiymat={[k.kod, k.xona].filter(Boolean).join(" · ")} />
      <SanaMaydon
        sarlavha="Sana"
        majburiy
        qiymat={kun}
        onChange={setTanlanganKun}
        engErta={k.joylashganSana ?? undefined}
        engKech={poda.bugun}
      />
      <TanlovMaydon
        sarlavha="Harakat"
        majburiy
        belgi="action.swap"
        placeholder="Ko'chirish / Sotishga chiqarish"
        variantlar={PODA_HARAKATLARI.map((h) => ({
          id: h.kalit,
          matn: h.nom,
          izoh: "izoh" in h ? h.izoh : null,
        }))}
        tanlangan={turi}
        onTanla={(id) => setTuri(id as PodaHarakatTuri)}
      />
      {sotiladi && (
        <Info matn="Sotuvda miqdor, narx va to‘lovni kiriting. Tasdiqlanganda poda soni, kassa va qarz birga yangilanadi." />
      )}
      {ona && (hodisami || sotiladi) && (
        <TanlovMaydon
          sarlavha="Jins"
          majburiy
          variantlar={[
            { id: "URGOCHI", matn: `Tovuq (${sonMatn(k.tovuqSoni)})` },
            { id: "XOROZ", matn: `Xo'roz (${sonMatn(k.xorozSoni)})` },
          ]}
          tanlangan={jins}
          onTanla={(id) => setJins(id as Jins)}
        />
      )}
      {kochadi ? (
        <>
          <OqishMaydon
            sarlavha="Bosh soni (butun poda)"
            belgi="revavez.hen.hero"
            birlik="bosh"
            qiymat={sonMatn(butunPoda)}
          />
          <TanlovMaydon
            sarlavha="Manzil xona"
            majburiy
            belgi="delivery.truck.reference"
            placeholder={boshXonalar.length === 0 ? "Bo'sh xona yo'q" : "Harakatga qarab"}
            ochiq={boshXonalar.length > 0}
            variantlar={boshXonalar.map(({ id, nom }) => ({ id, matn: nom }))}
            tanlangan={manzilRoomId}
            onTanla={setManzil}
          />
        </>
      ) : (
        <SonMaydon
          sarlavha="Bosh soni"
          majburiy
          kasr={0}
          birlik="bosh"
          qiymat={boshMatni}
          onChange={setBosh}
          xato={boshXatosi}
        />
      )}
      {hodisami && (
        <TanlovMaydon
          sarlavha="Sabab"
          majburiy
          belgi="status.warning"
          variantlar={NOBUD_SABABLARI.map(({ kalit, nom }) => ({ id: kalit, matn: nom }))}
          tanlangan={sabab}
          onTanla={setSabab}
        />
      )}
      {!sotiladi && (
        <MatnMaydon
          {...(kochadi
            ? { sarlavha: "Sabab", majburiy: true, placeholder: "Poda yangilanishi" }
            : { sarlavha: "Izoh", placeholder: "Ixtiyoriy" })}
          kopQator
          maxUzunlik={200}
          belgi="expense.receipt.reference"
          qiymat={izohMatni}
          onChange={setIzoh}
        />
      )}
      <TasdiqOynasi
        korinadi={tasdiq}
        amal={`${k.kod}: ${harakatNomi}`}
        qatorlar={[
          {
            belgi: "revavez.hen.hero",
            sarlavha: "Ta'sir",
            qiymat: kochadi
              ? `${k.xona ?? ""} → ${manzil?.nom ?? ""} · ${sonMatn(butunPoda)} bosh`
              : `${sonMatn(podada)} → ${sonMatn(ayir(podada, bosh))} bosh`,
          },
          { belgi: "calendar.accent", sarlavha: "Sana", qiymat: sanaMatn(kun) },
          {
            belgi: "expense.receipt.reference",
            sarlavha: "Sabab",
            qiymat: kochadi ? izoh : (NOBUD_SABABLARI.find((s) => s.kalit === sabab)?.nom ?? ""),
          },
        ]}
        xato={xato}
        onTasdiq={saqla}
        onBekor={() => setTasdiq(false)}
      />
    </Sahifa>
  );
}
