/*
 * Draws the day panel of one incubation from a single loaded answer. The stage in that answer
 * decides the icon of the chooser block, and whether the blocks of the running process or those of
 * the result follow. Until there is an answer, the chooser still stands on top, with a skeleton or
 * an error card below it, so it can be pressed while nothing else is known.
 */
import { birlikYoli } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { InkubatsiyaKorinishi } from "@/data/layers/javoblar";
import type { InkubatsiyaBosqichi } from "@/domain/core/inkubatsiya";
import { useBugunTortildiQayta } from "@/ui/egg/signallar";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { SkeletKarta } from "@/ui/kit/RoyxatSkelet";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { KundalikPanel, type PanelBlok } from "@/ui/panel/KundalikPanel";
import { yangilanmadiBloki } from "@/ui/panel/PanelOgoh";
import { PanelTanlov } from "@/ui/panel/PanelTanlov";
import { kundalikPanel } from "@/ui/theme/tokenlar";
import type { TanlovProps } from "./BroylerTanasi";
import { jarayonBloklari } from "./inkubatorJarayoni";
import { natijaBloklari } from "./inkubatorNatijasi";
import { OnaPoda } from "./OnaPoda";

const { inkubator } = kundalikPanel;

/** In the chooser; the hero of the process has its own. */
const TANLOV_IKONKASI: Record<InkubatsiyaBosqichi, IkonkaId> = {
  INKUBATSIYA: "eggs.group",
  TAYYORLOV: "eggs.group",
  CHATNASH: "egg.cracking",
  OCHILISH: "chick.hatching",
  NATIJA: "eggs.group",
};

/** One incubation as it stands: the machine's work, then what hatched. */
export function InkubatorPaneli({ batchId, tanlovMatn, onTanlov }: TanlovProps & { batchId: string }) {
  const yuklash = useYuklash<InkubatsiyaKorinishi>(birlikYoli({ id: batchId, turi: "INKUBATOR" }, null));
  const { data: k, holat, xato, qayta } = yuklash;
  useBugunTortildiQayta(qayta);

  // Without data the stage falls back to NATIJA, which then picks only the chooser's icon: the
  // early return below comes before the blocks are chosen by stage.
  const bosqich = k?.jarayon.bosqich ?? "NATIJA";
  const tanlov: PanelBlok = {
    kalit: "tanlov",
    h: inkubator.tanlov,
    chiz: <PanelTanlov ikonka={TANLOV_IKONKASI[bosqich]} matn={tanlovMatn} onPress={onTanlov} />,
  };
  // The error card is for a load that left no data at all. With data in hand the panel is drawn
  // whatever holat says, and yangilanmadiBloki gets the load result to add its own blocks.
  if (!k) {
    const chiz = holat === "xato" ? <XatoKarta xabar={xato ?? "Xato"} onQayta={qayta} /> : <SkeletKarta />;
    return <KundalikPanel bloklar={[tanlov, { kalit: "yuklash", h: inkubator.natija, chiz }]} />;
  }
  return (
    <KundalikPanel
      bloklar={[
        tanlov,
        { kalit: "ona", h: inkubator.ona, chiz: <OnaPoda kod={k.partiya.onaPodaKod} /> },
        ...yangilanmadiBloki(yuklash),
        ...(bosqich === "NATIJA" ? natijaBloklari(k, batchId) : jarayonBloklari(k, batchId, yuklash)),
      ]}
    />
  );
}
