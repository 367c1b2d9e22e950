import type { KalitNom, SanaKalit } from "@/domain/core/turlar";

export type SavdoSegmenti = "SAVDO" | "ANALITIKA";

export const SEGMENTLAR: readonly KalitNom<SavdoSegmenti>[] = [
  { kalit: "SAVDO", nom: "Savdo" },
  { kalit: "ANALITIKA", nom: "Analitika" },
];

/** A day holds only under the farm, unit and period that it was chosen for. */
export interface KunTanlovi {
  kalit: string | null;
  kun: SanaKalit | null;
}

/** The tab's page is mounted anew whenever the user comes back to it; what he looked at there stays. */
export const tabXotirasi: { segment: SavdoSegmenti; kun: KunTanlovi } = {
  segment: "SAVDO",
  kun: { kalit: null, kun: null },
};
