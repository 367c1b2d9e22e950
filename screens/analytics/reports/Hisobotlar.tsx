/*
 * Gathers the ways to the reports on one page and shows the current batch above them. Permissions
 * from useQator decide which links are open and whether the hub summary is requested at all. The
 * links are listed without waiting for that summary, whose counts only enrich their captions. The
 * period and room the page was opened with are passed on to the reports that take them.
 */
import { partiyaSanoqMatni } from "@/data/batches/podalar";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import { type HisobotHubJavobi, sorovYoli } from "@/data/reports/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { xaridTabPartiyasi } from "@/data/today/birlik";
import { useIlova } from "@/data/today/ilova";
import { useKontekst } from "@/data/today/kontekst";
import { sonMatn } from "@/domain/core/son";
import type { DavrKalit } from "@/domain/core/turlar";
import { JoySaqla } from "@/ui/kit/JoySaqla";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { HozirKarta, NAMUNA } from "./HozirKarta";
import { HubGuruh } from "./HubGuruh";
import { useNatijaOch } from "./useNatijaOch";

export interface HisobotlarProps {
  davr?: DavrKalit;
  xona?: string;
}

/** The way to every report, with the current batch at a glance. */
export function Hisobotlar({ davr, xona }: HisobotlarProps) {
  const { u } = useTema();
  const { och } = useNavAmallar();
  const natijaOch = useNatijaOch();
  // Empty until the app data is there, so partiya below may be undefined at first.
  const birliklar = useIlova().data?.birliklar ?? [];
  const { tanlanganId } = useKontekst();
  // The hook is called for every permission on each render, in a fixed order, and the results are
  // combined only later; a call inside a condition would break React's rule of hooks.
  const [broyler, summalar] = [useQator("broyler.korish:hisobot"), useQator("pul.korish:summalar")];
  const [tuxum, inkubator] = [useQator("tuxum.korish:hisobot"), useQator("inkubator.korish:hisobot")];
  const [analitika, xarajat] = [useQator("broyler.korish:analitika"), useQator("pul.korish:xarajat")];
  const fayl = useQator("hisobot.eksport:fayl");
  // Undefined is allowed: the hub is still requested, but no sample card is given to hold the
  // place of the batch card.
  const partiya = xaridTabPartiyasi(birliklar, tanlanganId)?.id;
  // Without the broyler right there is no path to load, and the same flag holds back the waiting
  // block below.
  const y = useOziniYuklash<HisobotHubJavobi>(broyler ? sorovYoli("/hisobot/hub", { partiya }) : null);
  const hub = y.data;
  const sanoq = hub?.sanoq;
  // Keys are left out rather than set to undefined. With xona "A" and no davr, davrli is {} and
  // kesim is { xona: "A" }.
  const davrli = davr === undefined ? {} : { davr };
  const kesim = { ...davrli, ...(xona !== undefined && { xona }) };

  return (
    <Sahifa ichki oddiyScroll header="xojalik" sarlavha="Hisobotlar">
      {broyler && !hub && (
        <JoySaqla namuna={partiya === undefined ? null : <HozirKarta j={NAMUNA} onNatija={() => {}} />}>
          <YuklashTanasi {...yuklashHolati(y)} />
        </JoySaqla>
      )}
      {hub && hub.joriy == null && (
        <Text style={u.izoh}>Faol partiya yo'q — natijalar quyidagi bo'limlarda.</Text>
      )}
      {hub?.joriy && (
        <HozirKarta j={hub.joriy} onNatija={() => hub.joriy && natijaOch(hub.joriy.partiyaId)} />
      )}
      <HubGuruh
        sarlavha="Partiya bo'yicha"
        bandlar={[
          {
            ikonka: "doc.cost",
            matn: "Partiya natijalari",
            izoh: sanoq
              ? `${partiyaSanoqMatni(sanoq.faolPartiyalar, sanoq.partiyalar)} · tannarx · foyda`
              : "Tannarx · foyda",
            ochiq: summalar && broyler,
            onPress: () => och({ nom: "partiyaNatijalari", ...kesim }),
          },
          {
            ikonka: "egg.single",
            matn: "Tuxumchilik",
            izoh: sanoq
              ? `${sonMatn(sanoq.tuxumchiPodalar)} ochiq poda · kunlar yig'imi`
              : "Tuxum · kunlar yig'imi",
            ochiq: tuxum,
            onPress: () => och({ nom: "tuxumchilikHisoboti", ...kesim }),
          },
          {
            ikonka: "utility.incubator",
            matn: "Inkubator natijalari",
            izoh: sanoq
              ? `${sonMatn(sanoq.inkubatorFaol)} faol · chiqish foizi`
              : "Chiqish foizi · apparatlar",
            ochiq: inkubator,
            // Only the period goes along, since the incubator report is not cut by room.
            onPress: () => och({ nom: "inkubatorNatijalari", ...davrli }),
          },
        ]}
      />
      <HubGuruh
        sarlavha="Davr bo'yicha"
        bandlar={[
          {
            ikonka: "chart.bars.rising",
            matn: "Umumiy statistika",
            izoh: "Davr kesimi · so'yilgan partiyalar yig'indisi",
            ochiq: analitika || xarajat,
            // Either right opens this link, but analitika decides where it leads: with it to the
            // general statistics, without it to the expense page, which gets no period.
            onPress: () => och(analitika ? { nom: "umumiyStat", ...davrli } : { nom: "xarajatStat" }),
          },
        ]}
      />
      <HubGuruh
        sarlavha="Eksport"
        bandlar={[
          {
            ikonka: "doc.list",
            matn: "Excel'ga yuklash",
            izoh: "Partiya · tuxumchilik · inkubator",
            ochiq: fayl && broyler,
            // Goes without parameters, so this link preselects no report type and passes on
            // neither period nor room.
            onPress: () => och({ nom: "eksport" }),
          },
        ]}
      />
      {xona !== undefined && (
        <Text style={u.izoh}>
          Xona kesimi partiya va tuxumchilikka tegishli. Inkubator va umumiy statistika butun xo'jalik
          bo'yicha.
        </Text>
      )}
    </Sahifa>
  );
}
