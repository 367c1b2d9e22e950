/*
 * Ties the route names of the batch screens to functions that render them. The module augmentation
 * declares that five of the routes carry a `batchId`, and the map hands it to the screen as a
 * prop.
 */
import type { EkranXaritasi } from "@/ui/nav/ekranlar";
import { Kochirish } from "./Kochirish";
import { Partiya } from "./Partiya";
import { PodaBoshlangich } from "./PodaBoshlangich";
import { Podalar } from "./Podalar";
import { PulKunmaKunSahifa } from "./PulKunmaKunSahifa";
import { Tarix } from "./Tarix";
import { Yopish } from "./Yopish";

declare module "@/ui/nav/marshrut" {
  interface MarshrutParametrlari {
    partiya: { batchId: string };
    kochirish: { batchId: string };
    yopish: { batchId: string };
    tarix: { batchId: string };
    pulKunmaKun: { batchId: string };
  }
}

/**
 * `satisfies` checks the map against `EkranXaritasi` while the constant keeps its own exact keys.
 */
export const batchesEkranlari = {
  podalar: () => <Podalar />,
  partiya: ({ batchId }) => <Partiya batchId={batchId} />,
  kochirish: ({ batchId }) => <Kochirish batchId={batchId} />,
  yopish: ({ batchId }) => <Yopish batchId={batchId} />,
  tarix: ({ batchId }) => <Tarix batchId={batchId} />,
  pulKunmaKun: ({ batchId }) => <PulKunmaKunSahifa batchId={batchId} />,
  podaBoshlangich: () => <PodaBoshlangich />,
} satisfies EkranXaritasi;
