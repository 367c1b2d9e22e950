import type { SanaKalit } from "@/domain/core/turlar";
import type { EkranXaritasi } from "@/ui/nav/ekranlar";
import { OnaYigimSahifa } from "./eggs/OnaYigimSahifa";
import { RezervSahifa } from "./eggs/RezervSahifa";
import { SaralashSahifa } from "./eggs/SaralashSahifa";
import { TuxumPartiya } from "./eggs/TuxumPartiya";
import { TuxumYigimSahifa } from "./eggs/TuxumYigimSahifa";
import { PodaHarakati } from "./flocks/PodaHarakati";
import { PodaQaydForma } from "./flocks/PodaQaydForma";
import type { PodaHarakatTuri } from "./flocks/podaHarakatlari";
import { TuxumchiPoda } from "./flocks/TuxumchiPoda";
import { XorozHarakatiSahifa } from "./flocks/XorozHarakatiSahifa";
import { YangiPoda } from "./flocks/YangiPoda";
import { ApparatQoshish } from "./hatchery/ApparatQoshish";
import { InkChiqish } from "./hatchery/InkChiqish";
import { InkKochirish } from "./hatchery/InkKochirish";
import { InkMuhit } from "./hatchery/InkMuhit";
import { InkTekshiruv } from "./hatchery/InkTekshiruv";
import { InkubatorApparat } from "./hatchery/InkubatorApparat";
import { InkubatorlarEkran } from "./hatchery/InkubatorlarEkran";
import { InkubatorSahifa } from "./hatchery/InkubatorSahifa";
import { InkubatsiyaTarixi } from "./hatchery/InkubatsiyaTarixi";
import { KelibChiqishEkran } from "./hatchery/KelibChiqishEkran";
import { MijozTuxum } from "./hatchery/MijozTuxum";
import { TaqsimlashSahifa, type TaqsimotTuri } from "./hatchery/TaqsimlashSahifa";
import { TuxumQoyish } from "./hatchery/TuxumQoyish";
import { XizmatHujjatiEkran } from "./hatchery/XizmatHujjatiEkran";

declare module "@/ui/nav/marshrut" {
  interface MarshrutParametrlari {
    tuxum: { flockId: string; sana?: SanaKalit | null };
    tuxumYigim: { flockId: string; sana?: SanaKalit | null };
    onaYigim: { flockId: string; sana?: SanaKalit | null };
    saralash: { lotId?: string | null };
    tuxumPartiya: { lotId: string };
    rezerv: { lotId: string };
    podaQayd: { flockId: string; sana?: SanaKalit | null };
    yangiPoda: { turi: string };
    podaHarakati: { flockId: string; harakat?: PodaHarakatTuri; sana?: SanaKalit | null };
    xorozHarakati: { flockId: string; sana?: SanaKalit | null };
    inkubator: { batchId: string };
    taqsimlash: { batchId: string; tur: TaqsimotTuri };
    inkTekshiruv: { batchId: string };
    inkMuhit: { batchId: string };
    inkKochirish: { batchId: string };
    inkChiqish: { batchId: string };
    inkZanjir: { batchId: string };
    inkTarix: { batchId: string };
    xizmatHujjati: { id: string };
    inkubatorApparat: { id: string };
  }
}

export const layersEkranlari = {
  tuxum: ({ flockId, sana }) => <TuxumchiPoda flockId={flockId} sana={sana} />,
  tuxumYigim: ({ flockId, sana }) => <TuxumYigimSahifa flockId={flockId} sana={sana} />,
  podaQayd: ({ flockId, sana }) => <PodaQaydForma flockId={flockId} sana={sana} />,
  yangiPoda: ({ turi }) => <YangiPoda turi={turi} />,
  podaHarakati: ({ flockId, harakat, sana }) => (
    <PodaHarakati flockId={flockId} harakat={harakat} sana={sana} />
  ),
  saralash: ({ lotId }) => <SaralashSahifa lotId={lotId} />,
  tuxumPartiya: ({ lotId }) => <TuxumPartiya lotId={lotId} />,
  onaYigim: ({ flockId, sana }) => <OnaYigimSahifa flockId={flockId} sana={sana} />,
  xorozHarakati: ({ flockId, sana }) => <XorozHarakatiSahifa flockId={flockId} sana={sana} />,
  rezerv: ({ lotId }) => <RezervSahifa lotId={lotId} />,
  inkubator: ({ batchId }) => <InkubatorSahifa batchId={batchId} />,
  taqsimlash: ({ batchId, tur }) => <TaqsimlashSahifa batchId={batchId} tur={tur} />,
  inkubatorlar: () => <InkubatorlarEkran />,
  apparatQoshish: () => <ApparatQoshish />,
  tuxumQoyish: () => <TuxumQoyish />,
  inkTekshiruv: ({ batchId }) => <InkTekshiruv batchId={batchId} />,
  inkMuhit: ({ batchId }) => <InkMuhit batchId={batchId} />,
  inkKochirish: ({ batchId }) => <InkKochirish batchId={batchId} />,
  inkChiqish: ({ batchId }) => <InkChiqish batchId={batchId} />,
  inkZanjir: ({ batchId }) => <KelibChiqishEkran batchId={batchId} />,
  inkTarix: ({ batchId }) => <InkubatsiyaTarixi batchId={batchId} />,
  mijozTuxum: () => <MijozTuxum />,
  xizmatHujjati: ({ id }) => <XizmatHujjatiEkran id={id} />,
  inkubatorApparat: ({ id }) => <InkubatorApparat id={id} />,
} satisfies EkranXaritasi;
