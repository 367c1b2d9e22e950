/*
 * Lists the payments expected in the next 7 or 30 days, grouped by day, for all batches or for
 * one. The number of days and the batch live in the route, and a choice replaces it. Above the
 * list stand the pickers, a summary of the expected balance and a warning about what is late;
 * below it stands what has no due date. Sums of money to be paid arrive without a minus and get
 * one just for display.
 */
import { StyleSheet, View } from "react-native";
import { ishoraliPul, mlnMatn, sanaGuruhMatn } from "@/data/money/hisobot";
import type { RejaQatoriJavobi, TolovRejasiJavobi } from "@/data/money/javoblar";
import { usePulPartiyalar, useTolovRejasi } from "@/data/money/useHisobot";
import { hammasiDavri, partiyaDavri } from "@/domain/trade/pulDavri";
import { pulSom } from "@/domain/trade/summa";
import { PulBelgi } from "@/ui/money/belgilar";
import { PulSegmentV2 } from "@/ui/money/boshqaruv";
import { PulJamlanma } from "@/ui/money/jamlanma";
import { KeshHolatIzohi } from "@/ui/money/KeshHolatIzohi";
import { PulKpiKarta } from "@/ui/money/korsatkichlar";
import { PulBoshHolat } from "@/ui/money/ogohlar";
import { PulElement, yorliqYasa } from "@/ui/money/oila";
import { PulDavrTanlov } from "@/ui/money/PulDavrTanlov";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulGuruhSarlavha } from "@/ui/money/PulGuruhKarta";
import { PulHujjatQatori } from "@/ui/money/PulHujjatQatori";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { pulV2O } from "@/ui/money/tokenlar";
import type { PulJamlanmaQatori } from "@/ui/money/turlar";
import { useNavAmallar } from "@/ui/nav/nav";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { YuklashTanasi } from "@/ui/page/Yuklash";
import { useTema } from "@/ui/theme/tema";
import { ChipQatori, chiqimRangi, HisobotYopiq, KichikSatr, useHisobotRuxsati } from "./qismlar";
import {
  kechikkanMatn,
  muddatsizMatn,
  rejaKorinadimi,
  rejaQatorIzoh,
  rejaQatorKaliti,
  rejaQatorManzili,
  rejaQatorNomi,
} from "./rejaMatnlari";

export interface PulTolovRejasiProps {
  /** 30, or else a week. */
  kun?: number;
  /**
   * All batches when left out.
   */
  partiyaId?: string;
}

const SARLAVHA = "Toʻlov rejasi";
/**
 * The segment works with text keys, so the days are turned into text for it and back into a number
 * when one is picked.
 */
const MUDDATLAR = [
  { kalit: "7", nom: "7 kun", a11y: "Kelgusi 7 kun" },
  { kalit: "30", nom: "30 kun", a11y: "Kelgusi 30 kun" },
] as const;

/** What is to be paid and received in the coming days. */
export function PulTolovRejasi({ partiyaId, ...p }: PulTolovRejasiProps) {
  const { orqaga, almashtir } = useNavAmallar();
  const ochiq = useHisobotRuxsati();
  // Settles whatever the route brings: 30 stays 30, while 14 or nothing becomes 7. The request,
  // the segment and the empty text all use this value.
  const kun = p.kun === 30 ? 30 : 7;
  const { partiyalar } = usePulPartiyalar(!ochiq);
  // Asks for the plan with the settled number of days, and not with the one from the route.
  const y = useTolovRejasi(kun, partiyaId, !ochiq);

  // Stays after the hooks, so that each render calls the same ones.
  if (!ochiq) return <HisobotYopiq sarlavha={SARLAVHA} />;

  const reja = y.data;
  // Empty until the plan is here; the `!= null` checks below then leave out the late and undated
  // notes.
  const kechikkan = reja && kechikkanMatn(reja.kechikkan);
  const muddatsiz = reja && muddatsizMatn(reja.muddatsiz);
  // Each row gets a copy of its day, because it is drawn apart from its section and has to speak
  // the date. The list's empty state means two things: nothing planned if the plan has loaded, or
  // else loading or an error. The batch picker also appears when a batch is chosen but the list of
  // batches is empty, so that the choice can still be undone. Each change passes on the other
  // setting, as the route is built anew.
  return (
    <PulSahifa
      sarlavha={<PulFormaSarlavha katta sarlavha={SARLAVHA} orqa={{ matn: "Hisobotlar", onPress: orqaga }} />}
      royxat={(xususiyatlar) => (
        <UzunRoyxat
          {...xususiyatlar}
          karta
          yon={pulV2O.karta.padH}
          bolimlar={(reja?.kunlar ?? []).map(({ sana, qatorlar }) => ({
            kalit: sana,
            sana,
            qatorlar: qatorlar.map((q) => ({ ...q, sana })),
          }))}
          kalit={rejaQatorKaliti}
          chizBosh={({ sana }) => <PulGuruhSarlavha matn={sanaGuruhMatn(sana)} style={uslub.kun} />}
          chiz={(q, { birinchi }) => <Qator q={q} birinchi={birinchi} />}
          bosh={
            reja ? (
              <PulBoshHolat
                ikonka="calendar-outline"
                sarlavha="Reja boʻsh"
                matn={`Kelgusi ${kun} kunda kutilgan kirim yoki toʻlov yoʻq.`}
              />
            ) : (
              <YuklashTanasi xato={y.holat === "xato" ? (y.xato ?? "Xato") : null} qayta={y.qayta} />
            )
          }
          oxiri={
            reja && (
              <View style={uslub.oxiri}>
                {muddatsiz != null && <KichikSatr>{muddatsiz}</KichikSatr>}
                <PulOgohQator ton="info" fonsiz matn="Kutilgan tushum kafolatlanmagan" />
              </View>
            )
          }
        />
      )}
    >
      <PulSegmentV2
        variantlar={MUDDATLAR}
        tanlangan={kun === 30 ? "30" : "7"}
        onTanla={(kalit) =>
          almashtir({ nom: "pulTolovRejasi", kun: Number(kalit), ...(partiyaId && { partiyaId }) })
        }
      />
      {(partiyalar.length > 0 || partiyaId) && (
        <ChipQatori
          chap={
            <PulDavrTanlov
              barchasi
              barchasiMatn="Barcha partiyalar"
              sarlavha="Partiya"
              rejimlar={["partiya"]}
              partiyalar={partiyalar}
              qiymat={partiyaId ? partiyaDavri(partiyaId) : hammasiDavri()}
              onChange={(davr) =>
                almashtir({
                  nom: "pulTolovRejasi",
                  kun,
                  ...(davr.partiyaId && { partiyaId: davr.partiyaId }),
                })
              }
            />
          }
        />
      )}
      {reja && <KeshHolatIzohi y={y} />}
      {reja && <Xulosa reja={reja} />}
      {kechikkan != null && <PulOgohQator ikonka="alert-circle-outline" matn={kechikkan} />}
    </PulSahifa>
  );
}

/** The balance to be expected, or without it only what comes and goes. */
function Xulosa({ reja }: { reja: TolovRejasiJavobi }) {
  // Shows the flows alone when the expected balance can't be shown, and otherwise puts them under
  // the balance on a card labelled as an estimate.
  const { r } = useTema();
  const { hozirTiyin: hozir, kutilganKirimTiyin: kirim, rejadagiTolovTiyin: tolov } = reja;
  const qoldiq = reja.kutiladiganQoldiqTiyin;
  // A payment of 500 is shown as -500. An unknown one stays null instead of turning into 0, and a
  // payment of 0 stays a plain 0, where negation would give -0. Zero and unknown sums get the
  // muted colour.
  const oqim: PulJamlanmaQatori[] = [
    { yorliq: "Kutilgan kirim:", summa: mlnMatn(kirim), rang: kirim ? r.yaxshi : r.matn2 },
    {
      yorliq: "Rejadagi toʻlov:",
      summa: mlnMatn(tolov == null ? null : 0 - tolov),
      rang: tolov ? chiqimRangi(r) : r.matn2,
    },
  ];
  // Spoken without a minus, as the words already tell the direction. Both layouts below use this
  // text.
  const oqimAytilishi = `Kutilgan kirim: ${pulSom(kirim)}. Rejadagi toʻlov: ${pulSom(tolov)}.`;
  // The comparisons of `qoldiq` with zero further down rely on this check having passed.
  if (!rejaKorinadimi(qoldiq))
    return (
      <PulElement a11y={oqimAytilishi}>
        <PulJamlanma ixcham birlik="" qatorlar={oqim} />
      </PulElement>
    );
  // An unknown present balance leaves its row out, but the spoken label still mentions it as
  // unknown.
  const hozirgi: PulJamlanmaQatori[] = rejaKorinadimi(hozir)
    ? [{ yorliq: "Hozir mavjud:", summa: mlnMatn(hozir, hozir < 0) }]
    : [];
  const hozirAytilishi = rejaKorinadimi(hozir) ? pulSom(hozir) : "nomaʻlum";
  // The second argument of `mlnMatn` is true just for a balance below zero, which also gets the
  // colour of outgoing money. The inner rows drop their side padding because the card around them
  // brings its own.
  return (
    <PulKpiKarta
      sarlavha="Kutiladigan qoldiq"
      summa={mlnMatn(qoldiq, qoldiq < 0)}
      rang={qoldiq < 0 ? chiqimRangi(r) : undefined}
      ong={<PulBelgi matn="Taxmin" />}
      a11y={`Kutiladigan qoldiq, taxmin: ${pulSom(qoldiq)}. Hozir mavjud: ${hozirAytilishi}. ${oqimAytilishi}`}
    >
      <PulJamlanma ixcham birlik="" qatorlar={[...hozirgi, ...oqim]} style={{ paddingHorizontal: 0 }} />
    </PulKpiKarta>
  );
}

/** `sana` is the day of its heading, which is spoken with each row. */
function Qator({ q, birinchi }: { q: RejaQatoriJavobi & { sana: string }; birinchi: boolean }) {
  const { och } = useNavAmallar();
  // Any kind other than `KIRIM` is treated as a payment, in the icon, the sign and the spoken
  // words.
  const kirimmi = q.tur === "KIRIM";
  // A row without a target gets no press handler, so it doesn't pretend to open something.
  const manzil = rejaQatorManzili(q);
  const [nom, izoh] = [rejaQatorNomi(q), rejaQatorIzoh(q)];
  // An outgoing 500 becomes -500, an incoming sum keeps its value, and a missing one passes
  // through as it is.
  const summa = q.summaTiyin != null && !kirimmi ? 0 - q.summaTiyin : q.summaTiyin;
  // The spoken label takes the sum as it came, without the minus, and names the direction in
  // words. It starts with the day, so a row makes sense without its heading.
  return (
    <PulHujjatQatori
      birinchi={birinchi}
      ikonka={kirimmi ? "arrow-down" : "arrow-up"}
      ton={kirimmi ? "yaxshi" : "urgu"}
      nom={nom}
      izoh={izoh}
      summa={ishoraliPul(summa)}
      summaTur={kirimmi ? "kirim" : "oddiy"}
      a11y={yorliqYasa(
        ", ",
        ...[
          sanaGuruhMatn(q.sana),
          `${kirimmi ? "kutilgan kirim" : "toʻlov"}: ${nom}`,
          izoh,
          pulSom(q.summaTiyin),
        ],
      )}
      onPress={manzil ? () => och(manzil) : undefined}
    />
  );
}

/**
 * `kun` sets the headings of the days apart from the rows above them, and `oxiri` spaces the notes
 * under the list like cards.
 */
const uslub = StyleSheet.create({
  kun: { paddingVertical: 6, marginTop: 8 },
  oxiri: { gap: pulV2O.kartaOraliq },
});
