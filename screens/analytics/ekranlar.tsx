/*
 * Maps the route names of the analytics area to the screens they open, and declares what
 * parameters those routes carry. The declaration merges into the navigation module's own
 * interface, so the types hold wherever that interface is used. Entries with parameters unpack
 * them and pass them on as props.
 */
import type { AnalitikaSorovBolimi } from "@/data/analytics/javoblar";
import type { BirlikManbasi } from "@/data/cache/oflaynYollar";
import type { DavrKalit } from "@/domain/core/turlar";
import type { EkranXaritasi } from "@/ui/nav/ekranlar";
import { AnalitikaSahifa } from "./AnalitikaSahifa";
import { BroylerSamaradorligi } from "./reports/BroylerSamaradorligi";
import { Eksport, type EksportProps } from "./reports/Eksport";
import { Hisobotlar, type HisobotlarProps } from "./reports/Hisobotlar";
import { InkubatorNatijalari, type InkubatorNatijalariProps } from "./reports/InkubatorNatijalari";
import { KunlarYigim, type KunlarYigimProps } from "./reports/KunlarYigim";
import { PartiyaNatijalari, type PartiyaNatijalariProps } from "./reports/PartiyaNatijalari";
import { PartiyaNatijasi } from "./reports/PartiyaNatijasi";
import { TannarxTafsiloti } from "./reports/TannarxTafsiloti";
import { TuxumchilikHisoboti, type TuxumchilikHisobotiProps } from "./reports/TuxumchilikHisoboti";
import { PartiyalarKesimi } from "./statistics/PartiyalarKesimi";
import { SamaradorlikTafsiloti } from "./statistics/SamaradorlikTafsiloti";
import { UmumiyStatistika } from "./statistics/UmumiyStatistika";

/**
 * Module augmentation: the path must name the module that owns MarshrutParametrlari, or the
 * entries would not merge into it.
 */
declare module "@/ui/nav/marshrut" {
  interface MarshrutParametrlari {
    /**
     * Only the kind of unit travels as manba; the screen entry joins it with id again into the
     * object the page takes.
     */
    analitika: { manba: BirlikManbasi["tur"]; id: string; bolim: AnalitikaSorovBolimi };
    hisobotlar: HisobotlarProps;
    partiyaNatijalari: PartiyaNatijalariProps;
    partiyaNatijasi: { batchId: string };
    tannarxTafsiloti: { batchId: string };
    broylerSamaradorligi: { batchId: string };
    inkubatorNatijalari: InkubatorNatijalariProps;
    tuxumchilikHisoboti: TuxumchilikHisobotiProps;
    kunlarYigim: KunlarYigimProps;
    eksport: EksportProps;
    umumiyStat: { davr?: DavrKalit };
  }
}

/**
 * satisfies checks the map against EkranXaritasi without widening it, so the exact route names
 * stay in its type.
 */
export const analyticsEkranlari = {
  // Another section or unit is another page: it must not begin with the answer of the last one
  analitika: ({ manba, id, bolim }) => (
    <AnalitikaSahifa key={`${manba} ${id} ${bolim}`} manba={{ tur: manba, id }} bolim={bolim} />
  ),
  hisobotlar: ({ davr, xona }) => <Hisobotlar davr={davr} xona={xona} />,
  partiyaNatijalari: ({ davr, xona }) => <PartiyaNatijalari davr={davr} xona={xona} />,
  partiyaNatijasi: ({ batchId }) => <PartiyaNatijasi batchId={batchId} />,
  // The key remounts the page for another batch, so no local state passes from one batch to the
  // next.
  tannarxTafsiloti: ({ batchId }) => <TannarxTafsiloti key={batchId} batchId={batchId} />,
  broylerSamaradorligi: ({ batchId }) => <BroylerSamaradorligi batchId={batchId} />,
  // No room is passed here: this report takes kesim beside the period, not xona.
  inkubatorNatijalari: ({ davr, kesim }) => <InkubatorNatijalari davr={davr} kesim={kesim} />,
  tuxumchilikHisoboti: ({ flockId, davr, xona }) => (
    <TuxumchilikHisoboti flockId={flockId} davr={davr} xona={xona} />
  ),
  kunlarYigim: ({ flockId, dan, gacha }) => <KunlarYigim flockId={flockId} dan={dan} gacha={gacha} />,
  eksport: ({ turi, id, kind, dan, gacha }) => (
    <Eksport turi={turi} id={id} kind={kind} dan={dan} gacha={gacha} />
  ),
  umumiyStat: ({ davr }) => <UmumiyStatistika davr={davr} />,
  // These last two take no parameters, and the interface above declares none for them.
  samaradorlik: () => <SamaradorlikTafsiloti />,
  partiyalarKesimi: () => <PartiyalarKesimi />,
} satisfies EkranXaritasi;
