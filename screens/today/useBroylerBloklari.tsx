/*
 * Turns one loaded view of a broiler batch into the list of blocks for its day panel. The hook
 * first settles which day the figures belong to, as a stored copy may be of an earlier day than
 * the one asked for. From that follow the age that is shown, the weight card and where a press
 * leads. `useKirish` gives each part of the record its press handler, and `useAmallar` adds the
 * sale and expense buttons at the end. Permissions decide between an open, a closed and an absent
 * control.
 */
import type { PartiyaKorinishi } from "@/data/batches/javoblar";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { useSavdoVaraqlarSoni } from "@/data/sales/sheets/useSavdoVaraqlari";
import { useBandKorinishi, useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { bugungiYosh, korsatilganKun } from "@/data/today/sana";
import { useBugunKun } from "@/data/today/useBugun";
import { vaznRejimiOqi } from "@/domain/core/olchash";
import { tirikManbaId } from "@/domain/trade/savdoManbasi";
import { bugunXarajatManzili } from "@/ui/expenses/manzillar";
import { qiyofaIkonkasi } from "@/ui/icons/qiyofaBelgisi";
import { useNavAmallar } from "@/ui/nav/nav";
import { qaydBlokH, qaydKorinarQatorlar } from "@/ui/panel/balandlik";
import type { PanelBlok } from "@/ui/panel/KundalikPanel";
import { PanelAmal } from "@/ui/panel/PanelAmal";
import { PanelHolat } from "@/ui/panel/PanelHolat";
import { PanelJuft } from "@/ui/panel/PanelJuft";
import { ogohBloklari, yangilanmadiBloki } from "@/ui/panel/PanelOgoh";
import { PanelStat } from "@/ui/panel/PanelStat";
import { PanelTanlov } from "@/ui/panel/PanelTanlov";
import { PanelVaznStat } from "@/ui/panel/PanelVaznStat";
import { vaznBugunKartasi } from "@/ui/panel/vaznKartasi";
import { yemZaxiraKorinishi } from "@/ui/panel/yemPlitkasi";
import {
  kiritishOchiqmi,
  type QaydBolimi,
  qaydQatoriMarshruti,
  suvOynasiOchiqmi,
  useQaydQatorlari,
} from "@/ui/records/qaydQatorlari";
import { kundalikPanel } from "@/ui/theme/tokenlar";
import type { TanlovProps } from "./BroylerTanasi";
import { PanelHero } from "./PanelHero";
import { PanelQayd } from "./PanelQayd";

const { broyler, belgi } = kundalikPanel;

interface Props extends TanlovProps {
  /**
   * The data is required here, so the caller must deal with loading and failure before it uses
   * this hook.
   */
  yuklash: YuklashNatijasi<PartiyaKorinishi> & { data: PartiyaKorinishi };
  /** A chosen past day; null for today. */
  sana: string | null;
}

/** The blocks of a broiler batch's day, from top to bottom. */
export function useBroylerBloklari({ yuklash, sana, tanlovMatn, onTanlov }: Props): PanelBlok[] {
  const { data: k, keshdan } = yuklash;
  const { partiya, bugungiQayd: q, balans, yemZaxirasi } = k;
  const batchId = partiya.id;
  const { och } = useNavAmallar();
  const analitika = useQator("broyler.korish:analitika");
  const nobudYozadi = useQator("broyler.qayd:nobud");
  const bugun = useBugunKun();
  // The day the figures are of. Where it differs from `sana`, the copy's own day has taken the
  // place of the one asked for, and the code below treats the record as an old one.
  const kun = korsatilganKun(sana, { sana: q.sana, keshdan }, bugun);
  // Gets `sana` and not `kun`: a press on yesterday's stored copy is meant for today, so the entry
  // must not open on the copy's day.
  const kirish = useKirish(k, sana, kun !== sana);
  const amallar = useAmallar(batchId);

  const yosh = partiya.yoshKun;
  // The stage is today's also where the figures are yesterday's
  const yoshHozir = kun !== sana ? bugungiYosh(yosh, q.sana, bugun) : yosh;
  // The picker and the hero share this icon, so both show the same stage of growth.
  const ikonka = qiyofaIkonkasi(yoshHozir);
  // A batch without stock data gives a falsy value here, and the feed tile is then left out of the
  // pair.
  const zaxira = yemZaxirasi && yemZaxiraKorinishi(yemZaxirasi);
  // Takes the age and the date of the record itself, not `yoshHozir` and `bugun`. The weight is
  // judged against the age it belongs to; mixing in today's age would shift that by the days the
  // copy is old.
  const vazn = vaznBugunKartasi({
    bugungiVazn: k.bugungiVazn,
    otganKun: kun != null,
    nasl: partiya.nasl,
    yosh,
    faol: partiya.kunlikQaydKutiladi,
    rejim: vaznRejimiOqi(partiya.vaznRejimi),
    bugun: q.sana,
  });

  // Warnings, the notice of a failed refresh and the actions are spread in as lists, so an empty
  // one takes up no room. The height of the record's block depends on how many of its rows are
  // visible, and must be reckoned from the same `q` that the block draws.
  return [
    {
      kalit: "tanlov",
      h: broyler.tanlov,
      chiz: <PanelTanlov ikonka={ikonka} matn={tanlovMatn} onPress={onTanlov} />,
    },
    {
      kalit: "holat",
      h: broyler.holat,
      chiz: (
        <PanelHolat
          matn={[yoshHozir == null ? null : `${yoshHozir}-kun`, partiya.holatMatni]
            .filter(Boolean)
            .join(" · ")}
          onPress={() => och({ nom: "partiya", batchId })}
          onAnalitika={
            analitika
              ? () => och({ nom: "analitika", manba: "partiya", id: batchId, bolim: "hammasi" })
              : undefined
          }
        />
      ),
    },
    ...yangilanmadiBloki(yuklash),
    {
      kalit: "hero",
      h: broyler.hero,
      chiz: (
        <PanelHero
          ikonka={ikonka}
          k={k}
          onKiritish={nobudYozadi ? () => och({ nom: "tovuqSoni", batchId }) : undefined}
        />
      ),
    },
    ...ogohBloklari("balans", balans?.ogohlantirishlar ?? [], broyler.ogoh, { xato: true }),
    {
      kalit: "qayd",
      h: qaydBlokH(qaydKorinarQatorlar(q)),
      chiz: (
        <PanelQayd
          q={q}
          sana={kun}
          qaydga={kirish("hammasi")}
          yemga={kirish("yem")}
          suvga={kirish("suv")}
          nobudga={kirish("nobud")}
          haroratga={kirish("harorat")}
        />
      ),
    },
    {
      kalit: "statlar",
      h: broyler.statlar,
      chiz: (
        <PanelJuft>
          <PanelVaznStat karta={vazn} onPress={kirish("vazn")} />
          {zaxira && (
            <PanelStat
              ikonka="feed.sacks"
              ikonkaOlcham={belgi.qop}
              {...zaxira}
              izoh={zaxira.soz ? zaxira.qiymat : undefined}
              onPress={() => och({ nom: "yemZaxirasi", batchId })}
            />
          )}
        </PanelJuft>
      ),
    },
    ...amallar,
  ];
}

/**
 * Where a press on a part of the day's record leads: to its entry, else to its analytics, else nowhere. With `eski`
 * the record shown is yesterday's stored copy: of today nothing is known to be entered.
 */
function useKirish({ partiya, bugungiQayd }: PartiyaKorinishi, sana: string | null, eski: boolean) {
  const { och } = useNavAmallar();
  const analitika = useQator("broyler.korish:analitika");
  const qatorlar = useQaydQatorlari();
  // Water has two permissions of its own, for a course and for a vaccine; either is enough as the
  // health part of its condition.
  const kurs = useQator("salomatlik.yozish:suv-kurs");
  const vaksina = useQator("salomatlik.yozish:vaksina-suv");
  // Zero deaths is an entry too: 0 gives true, and null or undefined gives false. Hence the
  // comparison with null and not a test for truth.
  const nobudYozilgan = !eski && (bugungiQayd.nobud ?? null) != null;
  // Calls no hooks, so it can be used inside the list of blocks, once for each section.
  return (bolim: QaydBolimi): (() => void) | undefined => {
    const shart = { kunlikQaydKutiladi: partiya.kunlikQaydKutiladi, qaydRuxsati: qatorlar[bolim] };
    // Water is judged by its own rule, since health work can matter there besides the daily
    // record.
    const ochiq =
      bolim === "suv"
        ? suvOynasiOchiqmi({ ...shart, salomatlikYozish: kurs || vaksina })
        : kiritishOchiqmi(shart);
    // Undefined, not an empty function, tells the tile that there is nothing to press.
    if (!ochiq && !analitika) return undefined;
    // `ochiq` goes along because this point is also reached with the entry closed and analytics
    // allowed; the route is chosen from it.
    return () => och(qaydQatoriMarshruti(bolim, partiya.id, ochiq, sana, nobudYozilgan));
  };
}

/**
 * The sale and expense buttons, as a list of one block or none. Both open in another tab, through
 * `tabdaOch`, with the batch already filled in.
 */
function useAmallar(batchId: string): PanelBlok[] {
  const { tabdaOch } = useNavAmallar();
  const korinish = useBandKorinishi();
  // Turns a permission into one of several states: "ochiq" can be pressed, "yashirin" isn't drawn,
  // and anything else is drawn closed.
  const sotish = korinish(useQator("savdo.yozish:sotuv"));
  const ochiqSavdolar = useSavdoVaraqlarSoni(useSessiya().xojalikId);
  const xarajat = korinish(useQator("xarajat.yozish:xarajat"));
  // Comes after the last hook. With both hidden there is no block at all, so no empty row is left
  // at the foot of the panel.
  if (sotish === "yashirin" && xarajat === "yashirin") return [];
  // Used for the states that are drawn; a closed button carries its reason, an open one has no
  // note.
  const holati = (band: typeof sotish) => ({
    ochiq: band === "ochiq",
    izoh: band === "ochiq" ? undefined : "Ruxsat yo'q",
  });
  const chiz = (
    <PanelJuft>
      {sotish !== "yashirin" && (
        <PanelAmal
          ikonka="sale.cart.accent"
          matn="Sotish"
          sanoq={ochiqSavdolar}
          {...holati(sotish)}
          onPress={() =>
            tabdaOch("savdo", { nom: "yangiSavdo", tur: "TIRIK", manbaId: tirikManbaId(batchId) })
          }
        />
      )}
      {xarajat !== "yashirin" && (
        <PanelAmal
          ikonka="expense.receipt.reference"
          matn="Xarajat"
          {...holati(xarajat)}
          onPress={() =>
            tabdaOch("xarid", bugunXarajatManzili(batchId), { nom: "ildiz", segment: "XARAJAT" })
          }
        />
      )}
    </PanelJuft>
  );
  // The height is the same with one button as with two.
  return [{ kalit: "amal", h: broyler.amal, chiz }];
}
