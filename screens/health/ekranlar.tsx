/*
 * Ties the health routes to their pages. The first half adds the parameters of each route to the
 * shared navigation type, and the map below turns those parameters into a drawn page. Several
 * routes lead to the same water window and differ only in how they build its `manba`.
 */
import type { BirlikManbasi } from "@/data/cache/oflaynYollar";
import type { SanaKalit } from "@/domain/core/turlar";
import type { EkranXaritasi } from "@/ui/nav/ekranlar";
import { jurnalFiltri } from "./journal/jurnal";
import { SalomatlikHub } from "./journal/SalomatlikHub";
import { SalomatlikJurnali } from "./journal/SalomatlikJurnali";
import { SalomatlikYozuv } from "./journal/SalomatlikYozuv";
import { VaksinaSahifa } from "./vaccine/VaksinaSahifa";
import type { KursShabloni } from "./water/kursFormasi";
import { SuvHisoblagichSahifa } from "./water/SuvHisoblagichSahifa";
import { SuvOynasi } from "./water/SuvOynasi";
import { SuvTarixiSahifa } from "./water/SuvTarixiSahifa";
import { SuvTugaganKurslarSahifa } from "./water/SuvTugaganKurslarSahifa";

/**
 * Merges into the interface of the navigation module and exists for types alone. A parameter
 * changed here must be changed in the map below as well.
 */
declare module "@/ui/nav/marshrut" {
  interface MarshrutParametrlari {
    vaksina: { manba: BirlikManbasi["tur"]; id: string };
    salomatlik: { tur?: string; davr?: string };
    salomatlikHub: { davr?: string };
    suvKiritish: { batchId: string; sana?: SanaKalit | null };
    podaSuv: { flockId: string };
    suvHisoblagich: { manba: BirlikManbasi };
    suvTarixi: { manba: BirlikManbasi };
    suvTugaganKurslar: { manba: BirlikManbasi };
    /** `yopildi`: the add-course sheet has been closed, and stays so when the page is drawn anew. */
    suvKursQoshish: { manba: BirlikManbasi; shablon: KursShabloni; yopildi?: boolean };
  }
}

/**
 * `satisfies` checks the map against the shared type but keeps the exact keys of this object. The
 * `key` on a page makes React build it anew when the route moves to another unit, so no typed
 * state is carried over.
 */
export const healthEkranlari = {
  // The key holds the kind as well as the id, so a batch and a flock with equal ids would still be
  // two pages.
  vaksina: ({ manba, id }) => <VaksinaSahifa key={`${manba}:${id}`} manba={{ tur: manba, id }} />,
  suvHisoblagich: ({ manba }) => <SuvHisoblagichSahifa key={manba.id} manba={manba} />,
  suvTarixi: ({ manba }) => <SuvTarixiSahifa key={manba.id} manba={manba} />,
  suvTugaganKurslar: ({ manba }) => <SuvTugaganKurslarSahifa key={manba.id} manba={manba} />,
  suvKursQoshish: ({ manba, shablon, yopildi }) => (
    <SuvOynasi key={manba.id} manba={manba} shablon={shablon} yopildi={yopildi} />
  ),
  salomatlik: (m) => <SalomatlikJurnali {...jurnalFiltri({ nom: "salomatlik", ...m })} />,
  // The default covers an absent `davr`, so the page gets null and not undefined.
  salomatlikHub: ({ davr = null }) => <SalomatlikHub davr={davr} />,
  salomatlikYozuv: () => <SalomatlikYozuv />,
  suvKiritish: ({ batchId, sana }) => (
    <SuvOynasi key={batchId} manba={{ tur: "partiya", id: batchId }} sana={sana} />
  ),
  podaSuv: ({ flockId }) => <SuvOynasi key={flockId} manba={{ tur: "poda", id: flockId }} />,
} satisfies EkranXaritasi;
