import type { SanaKalit } from "@/domain/core/turlar";
import type { EkranXaritasi } from "@/ui/nav/ekranlar";
import { BoshHodisaSahifa } from "./day/BoshHodisaSahifa";
import { KunlikQaydSahifa } from "./day/KunlikQaydSahifa";
import { SarfTafsilotiSahifa } from "./day/SarfTafsilotiSahifa";
import type { SarfTuri } from "./day/sarfTurlari";
import { YemSahifa } from "./day/YemSahifa";
import { YemSilos } from "./feed/YemSilos";
import { HodisaTafsilotiSahifa } from "./heads/HodisaTafsilotiSahifa";
import { JojaTuzatish } from "./heads/JojaTuzatish";
import { NobudSahifa } from "./heads/NobudSahifa";
import { TovuqSoniSahifa } from "./heads/TovuqSoniSahifa";
import { HaroratBolimi } from "./temperature/HaroratBolimi";
import { HaroratKiritish } from "./temperature/HaroratKiritish";
import { HaroratOlchovTafsiloti } from "./temperature/HaroratOlchovTafsiloti";
import { VaznKiritishSahifa } from "./weighing/VaznKiritishSahifa";
import { VaznOlchovTafsiloti } from "./weighing/VaznOlchovTafsiloti";

declare module "@/ui/nav/marshrut" {
  interface MarshrutParametrlari {
    vaznOlchash: { batchId: string; sana?: string };
    harorat: { batchId: string; sana?: SanaKalit };
    haroratKiritish: { batchId: string; sana?: SanaKalit };
    haroratTafsiloti: { batchId: string; olchovId: string };
    hodisaTafsiloti: { batchId: string; hodisaId: string };
    vaznTafsiloti: { batchId: string; olchovId: string };
    kunlikQayd: { batchId: string; sana?: SanaKalit | null };
    boshHodisa: { batchId: string; sana?: SanaKalit };
    tovuqSoni: { batchId: string };
    nobudKiritish: { batchId: string; sana?: SanaKalit | null };
    jojaTuzatish: { batchId: string };
    yemKiritish: { batchId: string; sana?: SanaKalit | null };
    podaYem: { flockId: string };
    yemZaxirasi: { batchId?: string };
    sarfTafsiloti: { batchId: string; turi: SarfTuri; id: string };
    podaSarfTafsiloti: { flockId: string; turi: SarfTuri; id: string };
  }
}

export const dailyEkranlari = {
  kunlikQayd: ({ batchId, sana }) => <KunlikQaydSahifa batchId={batchId} sana={sana} />,
  vaznOlchash: ({ batchId, sana }) => <VaznKiritishSahifa batchId={batchId} sana={sana} />,
  boshHodisa: ({ batchId, sana }) => <BoshHodisaSahifa batchId={batchId} sana={sana} />,
  tovuqSoni: ({ batchId }) => <TovuqSoniSahifa batchId={batchId} />,
  nobudKiritish: ({ batchId, sana }) => <NobudSahifa batchId={batchId} sana={sana} />,
  harorat: ({ batchId, sana }) => <HaroratBolimi batchId={batchId} sana={sana} />,
  haroratKiritish: ({ batchId, sana }) => <HaroratKiritish batchId={batchId} sana={sana} />,
  haroratTafsiloti: ({ batchId, olchovId }) => (
    <HaroratOlchovTafsiloti batchId={batchId} olchovId={olchovId} />
  ),
  vaznTafsiloti: ({ batchId, olchovId }) => <VaznOlchovTafsiloti batchId={batchId} olchovId={olchovId} />,
  yemKiritish: ({ batchId, sana }) => <YemSahifa manba={{ tur: "partiya", id: batchId }} sana={sana} />,
  hodisaTafsiloti: ({ batchId, hodisaId }) => <HodisaTafsilotiSahifa batchId={batchId} hodisaId={hodisaId} />,
  podaYem: ({ flockId }) => <YemSahifa manba={{ tur: "poda", id: flockId }} />,
  sarfTafsiloti: ({ batchId, turi, id }) => (
    <SarfTafsilotiSahifa manba={{ tur: "partiya", id: batchId }} turi={turi} id={id} />
  ),
  podaSarfTafsiloti: ({ flockId, turi, id }) => (
    <SarfTafsilotiSahifa manba={{ tur: "poda", id: flockId }} turi={turi} id={id} />
  ),
  jojaTuzatish: ({ batchId }) => <JojaTuzatish batchId={batchId} />,
  yemZaxirasi: ({ batchId }) => <YemSilos batchId={batchId} />,
} satisfies EkranXaritasi;
