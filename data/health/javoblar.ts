import type { KalitNom, SanaKalit } from "@/domain/core/turlar";

/** GET "/veterinariya/malumotnoma". */
export interface VetMalumotnomasi {
  turlar: KalitNom[];
  /** The id is "B:" or "F:" and that of a batch or flock. */
  podalar: { id: string; kod: string; xona: string | null; kun?: number | null }[];
  /** `birlik` is the stock's key, "KG", "LITR" or "DONA"; `birlikNomi` makes its text. */
  dorilar: { id: string; nom: string; birlik: string }[];
  xonalar: { id: string; nom: string }[];
  xodimlar: { id: string; ism: string }[];
}

/** One record of the health journal. */
export interface VetYozuvi {
  id: string;
  turi: string;
  turNomi: string;
  poda: string;
  sana: SanaKalit;
  vosita: string;
  miqdorMatn: string | null;
  mutaxassis: string;
  /** Last day of the withdrawal period. */
  cheklovTugashi: SanaKalit | null;
  cheklovFaol: boolean;
  izoh: string | null;
}

/** GET "/veterinariya?davr=", with "&poda=" for one flock. */
export interface VetJurnalJavobi {
  yozuvlar: VetYozuvi[];
}

/** GET "/veterinariya/hub?davr=". */
export interface VetHubJavobi {
  /** Due and still open; null for a user without tasks. */
  bugun: HubVazifasi[] | null;
  cheklovlar: HubCheklovi[];
  /** The month's records of each kind. */
  jurnalSoni: Record<"KUZATUV" | "MUOLAJA" | "VAKSINA", number>;
  davr: string | null;
  /** What is planned for the next seven days. */
  rejaSoni7?: number | null;
}

export interface HubVazifasi {
  id: string;
  nom: string;
  poda: string | null;
  xona: string | null;
  muddatiOtgan: boolean;
  muddat: string;
}

/** Birds that may not be sold or slaughtered yet. */
export interface HubCheklovi {
  yozuvId: string;
  poda: string;
  vosita: string | null;
  /** 0 on the last day. */
  qolganKun: number;
  tugashSana: SanaKalit;
}

/** POST "/veterinariya". */
export interface SalomatlikYozuvTanasi {
  /** As the reference names it. */
  poda: string;
  sana: SanaKalit;
  turi: string;
  vosita: string;
  miqdorMatn: string | null;
  mutaxassis: string;
  cheklovTugashi: SanaKalit | null;
  /** A medicine that leaves the stock, and how much of it as decimal text. */
  doriId: string | null;
  doriMiqdor: string | null;
  izoh: string | null;
}
