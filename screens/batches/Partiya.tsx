/*
 * Puts together the page of one batch from three loads: the batch view, its money and its
 * performance. Partiya decides by the user's rights which of them get a path, and waits only for
 * the view. PartiyaKartasi builds the page from it and lets the money parts join when they arrive.
 * BatafsilHisob shows the detailed account with the performance block inside it. Reload functions
 * are passed down, so a rename refreshes the view alone while the queue block can refresh all
 * three.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet } from "react-native";
import { partiyaSamaradorligiYoli, type SamaradorlikJavobi } from "@/data/analytics/samaradorlik";
import { PARTIYA_YOLI, type PartiyaKorinishi, type PartiyaPulJavobi } from "@/data/batches/javoblar";
import type { NomTahrirAmali } from "@/data/batches/nomTahriri";
import { KUNLIK_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { usePartiyaHisobot, useQator } from "@/data/session/ruxsatlar";
import { useBugunKun } from "@/data/today/useBugun";
import { jojaNarxsizmi, pulV2mi } from "@/domain/trade/partiyaPulJavobi";
import { pulKunlari } from "@/domain/trade/pulKunlari";
import { partiyaNavbatFiltri } from "@/queue/kunlik";
import { PulBolimi } from "@/ui/batchMoney/PulBolimi";
import { PulSamaradorlik, PulSamaradorlikXato } from "@/ui/batchMoney/PulSamaradorlik";
import { usePulKunlarEksporti } from "@/ui/batchMoney/pulKunlarXlsx";
import { KunlikNavbatBlok } from "@/ui/forms/kunlikNavbat";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { BoshqaAmallar } from "@/ui/kit/BoshqaAmallar";
import { ElonMatni } from "@/ui/kit/ElonMatni";
import { GuruhSarlavha } from "@/ui/kit/GuruhKarta";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { kiritishOchiqmi } from "@/ui/records/qaydQatorlari";
import { useTema } from "@/ui/theme/tema";
import { NomTahrirVaraq } from "./NomTahrirVaraq";
import { PartiyaHero } from "./PartiyaHero";
import { usePartiyaAmallari } from "./partiyaAmallari";
import { BoqishGuruhi, OgohQatori, PulGuruhi, UmumxojalikGuruhi } from "./partiyaGuruhlari";

/** The card of one broiler batch. */
export function Partiya({ batchId }: { batchId: string }) {
  // The hooks below run on every render whatever the rights are, as React requires; a missing
  // right turns the path into null instead of skipping the call. Money needs both rights,
  // performance just the first.
  const analitika = useQator("broyler.korish:analitika");
  const hisobot = usePartiyaHisobot();
  const korinish = useYuklash<PartiyaKorinishi>(KUNLIK_YOL.sarfOyna({ tur: "partiya", id: batchId }, null));
  const pul = useYuklash<PartiyaPulJavobi>(analitika && hisobot ? PARTIYA_YOLI.pul(batchId) : null);
  const samaradorlik = useYuklash<SamaradorlikJavobi>(analitika ? partiyaSamaradorligiYoli(batchId) : null);
  // Money and performance are left out of this check, so a slow or failed load of either does not
  // hold back the page.
  if (!korinish.data) return <Yuklash sarlavha="Partiya" {...yuklashHolati(korinish)} />;
  return (
    <PartiyaKartasi
      batchId={batchId}
      k={korinish.data}
      olingan={korinish.olingan}
      pul={pul}
      samaradorlik={analitika ? <Samaradorlik yuklash={samaradorlik} /> : null}
      yangila={() => {
        for (const y of [korinish, pul, samaradorlik]) y.qayta();
      }}
      korinishniYangila={korinish.qayta}
    />
  );
}

function Samaradorlik({ yuklash }: { yuklash: YuklashNatijasi<SamaradorlikJavobi> }) {
  // Data is tested before the state, so figures already present stay on screen even if the state
  // is an error. While there is neither data nor an error, nothing is drawn.
  if (yuklash.data) return <PulSamaradorlik st={yuklash.data} />;
  return yuklash.holat === "xato" ? <PulSamaradorlikXato qayta={yuklash.qayta} /> : null;
}

interface KartaProps {
  batchId: string;
  k: PartiyaKorinishi;
  olingan: number | null;
  pul: YuklashNatijasi<PartiyaPulJavobi>;
  samaradorlik: ReactNode;
  yangila: () => void;
  korinishniYangila: () => void;
}

function PartiyaKartasi({ batchId, k, olingan, pul, samaradorlik, yangila, korinishniYangila }: KartaProps) {
  const { och } = useNavAmallar();
  const analitika = useQator("broyler.korish:analitika");
  const hisobot = usePartiyaHisobot();
  const qaydRuxsati = useQator("broyler.qayd:kunlik-qayd");
  // Names which of the two names is being edited; null means the sheet is closed. The menu actions
  // receive the setter as nomla and open the sheet through it.
  const [nomlash, setNomlash] = useState<NomTahrirAmali | null>(null);
  // A stored copy may be yesterday's, whose record says nothing about today
  const bugun = useBugunKun();
  // Null means that no record for today is known. The menu actions use the id, and the feeding
  // group only asks whether there is one.
  const qaydId = k.bugungiQayd.sana === bugun ? k.bugungiQayd.id : null;
  const javob = pul.data;
  // Its warnings and sums stand above rows to press, which must not move away from under a finger
  const pulKutilmoqda = analitika && hisobot && !javob && pul.holat !== "xato";
  // Money in another form than the one pulV2mi accepts counts as absent here: the money group gets
  // null and so does the feed weight. The detailed account still receives the raw pul.
  const puli = pulV2mi(javob?.pul) ? javob.pul : null;
  const amallar = usePartiyaAmallari({
    partiya: k.partiya,
    qaydId,
    jojaNarxsiz: jojaNarxsizmi(javob?.pul),
    nomla: setNomlash,
  });
  // Borrowed from the menu so that the chick price warning can offer the same action. If the menu
  // does not contain it, the warning appears without a button.
  const jojaTuzatish = amallar.find(({ id }) => id === "jojaTuzatish");
  const { partiya } = k;
  const kiritish = kiritishOchiqmi({ kunlikQaydKutiladi: partiya.kunlikQaydKutiladi, qaydRuxsati });
  // One value drives both entry points: when undefined, the bottom button is not drawn and the
  // feeding group gets no handler for the daily record.
  const qaydga = kiritish ? () => och({ nom: "kunlikQayd", batchId }) : undefined;

  // Without both rights the performance block, itself null if analitika is missing, stands alone
  // in place of the detailed account. The rename sheet for a house also needs partiya.xonaId,
  // since that is the id it saves under; a batch without a house never opens it.
  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha={`${partiya.kod} · Partiya`}
      oxiri={<BoshqaAmallar amallar={amallar} />}
      cta={qaydga && <AsosiyTugma matn="Kunlik qayd" ikonka="clipboard-edit-outline" onPress={qaydga} />}
    >
      <PartiyaHero k={k} olingan={olingan} />
      {(javob?.ogohlantirishlar ?? []).map(({ kalit, matn }, i) => (
        <OgohQatori
          // biome-ignore lint/suspicious/noArrayIndexKey: two warnings may read the same
          key={i}
          matn={matn}
          amal={
            kalit === "JOJA_NARXI" && jojaTuzatish
              ? { matn: "Kiritish ›", onPress: jojaTuzatish.onPress }
              : undefined
          }
        />
      ))}
      <UmumxojalikGuruhi
        ogohlar={javob?.umumiyOgohlantirishlar ?? []}
        onTekshir={() => och({ nom: "podalar" })}
      />
      <KunlikNavbatBlok filtr={partiyaNavbatFiltri(batchId)} qayta={yangila} />
      <PulGuruhi pul={puli} />
      {!pulKutilmoqda && (
        <BoqishGuruhi
          yemKg={puli?.yem.kg ?? null}
          qaydKiritilgan={qaydId != null}
          onYem={
            analitika
              ? () => och({ nom: "analitika", manba: "partiya", id: batchId, bolim: "yem" })
              : undefined
          }
          onQayd={qaydga}
          onSalomatlik={() => och({ nom: "salomatlikHub" })}
        />
      )}
      {analitika && hisobot ? (
        <BatafsilHisob batchId={batchId} kod={partiya.kod} pul={pul} samaradorlik={samaradorlik} />
      ) : (
        samaradorlik
      )}
      {nomlash && (nomlash === "partiyaNom" || partiya.xonaId) && (
        <NomTahrirVaraq
          turi={nomlash}
          id={nomlash === "partiyaNom" ? batchId : (partiya.xonaId ?? "")}
          asl={nomlash === "partiyaNom" ? partiya.nom : partiya.xona}
          onYop={() => setNomlash(null)}
          onSaqlandi={() => {
            // Only the view is fetched again, as it is where the page takes both names from.
            setNomlash(null);
            korinishniYangila();
          }}
        />
      )}
    </Sahifa>
  );
}

function BatafsilHisob({
  batchId,
  kod,
  pul,
  samaradorlik,
}: Pick<KartaProps, "batchId" | "pul" | "samaradorlik"> & { kod: string }) {
  const { r } = useTema();
  const { och } = useNavAmallar();
  const eksport = usePulKunlarEksporti();
  // The export is offered only for a list with at least one day; a null result and an empty list
  // both leave onExcel undefined.
  const kunlar = pulKunlari(pul.data?.pul);
  // The performance block is placed in both branches: inside the account once money is there, and
  // below the loading or error state until then. An export failure is announced at the very end.
  return (
    <>
      <GuruhSarlavha matn="Batafsil hisob" />
      {pul.data ? (
        <PulBolimi
          pul={pul.data.pul}
          ogohlantirishsiz
          yemdanKeyin={samaradorlik}
          onKunmaKun={() => och({ nom: "pulKunmaKun", batchId })}
          onExcel={kunlar?.length ? () => eksport.ulash(kunlar, kod) : undefined}
        />
      ) : (
        <>
          <YuklashTanasi {...yuklashHolati(pul)} />
          {samaradorlik}
        </>
      )}
      <ElonMatni matn={eksport.xato} style={[uslub.xato, { color: r.pulQizil }]} />
    </>
  );
}

const uslub = StyleSheet.create({ xato: { textAlign: "center" } });
