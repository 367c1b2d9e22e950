import { qurilmagan } from "@/ui/kit/qurilmagan";
import type { EkranXaritasi } from "@/ui/nav/ekranlar";
import { Partiya } from "./Partiya";
import { Podalar } from "./Podalar";
import { PulKunmaKunSahifa } from "./PulKunmaKunSahifa";
import { Tarix } from "./Tarix";

declare module "@/ui/nav/marshrut" {
  interface MarshrutParametrlari {
    partiya: { batchId: string };
    tarix: { batchId: string };
    pulKunmaKun: { batchId: string };
  }
}

export const batchesEkranlari = {
  podalar: () => <Podalar />,
  partiya: ({ batchId }) => <Partiya batchId={batchId} />,
  kochirish: qurilmagan,
  yopish: qurilmagan,
  tarix: ({ batchId }) => <Tarix batchId={batchId} />,
  pulKunmaKun: ({ batchId }) => <PulKunmaKunSahifa batchId={batchId} />,
  podaBoshlangich: qurilmagan,
} satisfies EkranXaritasi;
