import type { KalitNom, SanaKalit } from "@/domain/core/turlar";
import type { HamkorIkonkasi } from "@/domain/trade/hamkorKorinishi";
import type { PulHisobi } from "@/domain/trade/mablag";
import type { QarzMuddatHolati } from "@/domain/trade/qarzMuddati";

/** GET "/pul/hisoblar". */
export interface PulHisoblariJavobi {
  hisoblar: PulHisobi[];
  /** Null when withheld from this user. */
  jamiTiyin?: number | null;
  turlar: KalitNom[];
}

interface QarzQatori extends QarzMuddatHolati {
  id: string;
  qarzTiyin: number;
  engYaqinMuddat: SanaKalit | null;
  ikonka: HamkorIkonkasi;
}

/** GET "/pul/qarzdorlar", with "?q=" for a search: who owes the farm. */
export interface QarzdorlarRoyxati {
  jami: { qarzTiyin: number | null; kechikkanSoni: number; mijozSoni: number };
  mijozlar: (QarzQatori & { ism: string })[];
}

/** GET "/pul/kreditorlar", with "?q=" for a search: whom the farm owes. */
export interface KreditorlarRoyxati {
  hamkorJamiTiyin: number | null;
  hamkorSoni: number;
  taminotchi: { royxat: (QarzQatori & { nom: string })[] };
  /** The owner's loan to the farm. */
  ega: { qarzTiyin: number } | null;
}
