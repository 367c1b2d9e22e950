/*
 * Opens the money reports: the period's net flow on a card, then a list of links to the detailed
 * reports. The panel is loaded first, since its answer tells whether the reports are open to this
 * user; the flow is asked for after that. The chosen period lives in the route and is passed on to
 * those reports that can use it.
 */
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useOziniYuklash, useYuklash } from "@/data/cache/useYuklash";
import { mlnMatn } from "@/data/money/hisobot";
import type { PulOqimiJavobi, PulPaneliJavobi } from "@/data/money/javoblar";
import { hisobotTaqiqMatni, xonaCheklanganmi } from "@/data/money/kirish";
import { usePulPartiyalar } from "@/data/money/useHisobot";
import { oqimYoli } from "@/data/money/yollar";
import { useQator } from "@/data/session/ruxsatlar";
import { useBugunKun } from "@/data/today/useBugun";
import { davrOyi, oyDavri, type PulDavri } from "@/domain/trade/pulDavri";
import { pulSom } from "@/domain/trade/summa";
import { KeyingiBosqich } from "@/ui/kit/KeyingiBosqich";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { KeshHolatIzohi } from "@/ui/money/KeshHolatIzohi";
import { PulKpiKarta } from "@/ui/money/korsatkichlar";
import { PulDavrTanlov } from "@/ui/money/PulDavrTanlov";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulGuruhKarta } from "@/ui/money/PulGuruhKarta";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PulSahifa } from "@/ui/money/PulSahifa";
import type { PulGlifNomi } from "@/ui/money/turlar";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { useNavAmallar } from "@/ui/nav/nav";
import { YuklashTanasi } from "@/ui/page/Yuklash";
import { useTema } from "@/ui/theme/tema";
import { ChipQatori, HisobotYopiq, ishoraRangi } from "./qismlar";

export interface PulHisobotProps {
  /**
   * The current month when left out.
   */
  davr?: PulDavri;
}

const SARLAVHA = "Hisobotlar";
/**
 * Shared by the printed note and the spoken label, so both carry the same warning.
 */
const FOYDA_EMAS = "Bu foyda koʻrsatkichi emas";

/** The period's net flow, and the way to every money report. */
export function PulHisobot(p: PulHisobotProps) {
  const { orqaga, almashtir } = useNavAmallar();
  const bugun = useBugunKun();
  // Two rights are at work: this one opens the page, while the next is also needed before the net
  // flow is requested.
  const korinadi = useQator("pul.korish:panel");
  const jurnalli = useQator("pul.korish:jurnal");
  const panel = useYuklash<PulPaneliJavobi>(korinadi ? OFLAYN_YOL.panel : null);
  // True once the panel has arrived and doesn't limit the room. It is also false while the panel
  // loads, so false alone doesn't mean a refusal.
  const ochiq = korinadi && panel.data != null && !xonaCheklanganmi(panel.data);
  const { partiyalar } = usePulPartiyalar(!ochiq);
  // "2025-03-05" is cut to "2025-03", the month that stands in when the route brings no period.
  const davr = p.davr ?? oyDavri(bugun.slice(0, 7));
  // The path stays null until the panel has opened the reports, so the flow isn't requested for
  // someone who will be refused.
  const y = useOziniYuklash<PulOqimiJavobi>(ochiq && jurnalli ? oqimYoli(davr) : null);

  // Comes after all the hooks, whose order must not change between renders.
  if (!korinadi) return <HisobotYopiq sarlavha={SARLAVHA} />;
  // Asks for the data first, to tell a refusal from a panel still on its way. Without that check
  // the page would show the refusal for a moment on each slow start.
  if (panel.data && !ochiq)
    return <KeyingiBosqich sarlavha={SARLAVHA} bandlar={[hisobotTaqiqMatni(panel.data)]} />;

  // The error card replaces the net flow just when there are no figures to show, so a failed
  // refresh doesn't take away those already there. The list of reports doesn't wait for the flow
  // and stays usable if it fails.
  const oqim = y.data;
  return (
    <PulSahifa
      sarlavha={<PulFormaSarlavha katta sarlavha={SARLAVHA} orqa={{ matn: "Pul", onPress: orqaga }} />}
    >
      {panel.data ? (
        <>
          <ChipQatori
            chap={
              <PulDavrTanlov
                qiymat={davr}
                partiyalar={partiyalar}
                bugun={bugun}
                onChange={(yangi) => almashtir({ nom: "pulHisobot", davr: yangi })}
              />
            }
          />
          <KeshHolatIzohi y={[panel, y]} />
          {!oqim && y.holat === "xato" ? (
            <XatoKarta xabar={y.xato ?? "Xato"} onQayta={y.qayta} />
          ) : (
            <SofOqim oqim={oqim} />
          )}
          <Hisobotlar davr={davr} oy={davrOyi(davr, bugun)} />
        </>
      ) : (
        <YuklashTanasi xato={panel.holat === "xato" ? (panel.xato ?? "Xato") : null} qayta={panel.qayta} />
      )}
    </PulSahifa>
  );
}

/**
 * Tells three states apart: no response yet, a response without a sum, and a sum. The card prints
 * "…" for the first.
 */
function SofOqim({ oqim }: { oqim: PulOqimiJavobi | null }) {
  const { r } = useTema();
  // Spoken in words, because "…" would say nothing to a screen reader.
  const aytilishi =
    oqim == null ? "yuklanmoqda" : oqim.sofTiyin == null ? "maʻlumot yoʻq" : pulSom(oqim.sofTiyin);
  return (
    <PulKpiKarta
      sarlavha="Sof pul oqimi"
      summa={oqim ? mlnMatn(oqim.sofTiyin) : "…"}
      rang={ishoraRangi(r, oqim?.sofTiyin)}
      izoh={FOYDA_EMAS}
      a11y={`Sof pul oqimi, ${aytilishi}. ${FOYDA_EMAS}`}
    />
  );
}

interface Hisobot {
  ikonka: PulGlifNomi;
  nom: string;
  izoh: string;
  /**
   * Typed as a route, so a wrong screen name or parameter fails at compile time.
   */
  marshrut: EkranMarshruti;
}

/** `oy` is for the reports that know only months. */
function Hisobotlar({ davr, oy }: { davr: PulDavri; oy: string }) {
  const { och } = useNavAmallar();
  // The same right that guards the batch cost link in the breakdown of expenses.
  const tannarxli = useQator("broyler.korish:hisobot");
  const { partiyaId } = davr;
  // The order here is the order on the page. The flow and the breakdown take the period as it is,
  // the turnover takes the month, and the debts take nothing. The payment plan gets a batch just
  // when the period is in batch mode and has an id; otherwise the spread adds no field and the
  // plan covers all batches.
  const hisobotlar: Hisobot[] = [
    {
      ikonka: "bar-chart-outline",
      nom: "Pul oqimi",
      izoh: "Kirim, chiqim va davr qoldigʻi",
      marshrut: { nom: "pulOqim", davr },
    },
    {
      ikonka: "pie-chart-outline",
      nom: "Chiqimlar tahlili",
      izoh: "Pul qayerga sarflandi",
      marshrut: { nom: "pulChiqimTarkibi", davr },
    },
    {
      ikonka: "people-outline",
      nom: "Qarzlar hisoboti",
      izoh: "Muddatlar va qarzdorlar",
      marshrut: { nom: "pulQarzlar" },
    },
    {
      ikonka: "card-outline",
      nom: "Hisoblar aylanmasi",
      izoh: "Kassa, bank va karta",
      marshrut: { nom: "pulAylanma", davr: oy },
    },
    {
      ikonka: "calendar-outline",
      nom: "Toʻlov rejasi",
      izoh: "Kelgusi 7 / 30 kun",
      marshrut: { nom: "pulTolovRejasi", ...(davr.rejim === "partiya" && partiyaId && { partiyaId }) },
    },
  ];
  // Added at the end, so the other reports keep their places with or without it.
  if (tannarxli)
    hisobotlar.push({
      ikonka: "cube-outline",
      nom: "Partiya tannarxi",
      izoh: "Partiya hisobotiga oʻtish",
      marshrut: { nom: "partiyaNatijalari", davr: oy },
    });
  // The name doubles as the React key, so two reports must not share one. `marshrut` is taken out
  // before the rest is spread, as the row has no use for it.
  return (
    <PulGuruhKarta>
      {hisobotlar.map(({ nom, marshrut, ...qator }, i) => (
        <PulQatorForma
          key={nom}
          {...qator}
          birinchi={i === 0}
          yorliqQalin
          yorliq={nom}
          a11y={`${nom}. ${qator.izoh}`}
          onPress={() => och(marshrut)}
        />
      ))}
    </PulGuruhKarta>
  );
}
