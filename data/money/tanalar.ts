import type { SanaKalit } from "@/domain/core/turlar";
import type { PulHisobTuri } from "@/domain/trade/mablag";
import type { BOSHLANGICH_QARZ_TURLARI } from "@/domain/trade/xarid";
import type { HamkorKind, HamkorTuri } from "./hamkorJavoblari";

// What the money pages send. A form builds its body before it is filled in, hence the missing amounts and accounts.

/** What every payment says. */
export interface PulTanasi {
  sana: SanaKalit;
  summaTiyin: number | null;
  izoh?: string | null;
}

/** POST "/pul/tolov". Without `hujjatIdlar` the oldest documents are paid first. */
export interface MijozTolovTanasi extends PulTanasi {
  mijozId: string | null;
  hujjatIdlar?: string[];
  kassaId: string | undefined;
  /** What is paid above the debt is kept as an advance. */
  avansga: boolean;
}

/** POST "/taminotchi/:id/tolov": against a debt, or an advance. */
export interface TaminotchiTolovTanasi extends PulTanasi {
  kassaId: string | undefined;
  sabab?: "AVANS";
  hujjatId?: string | null;
  avansga?: false;
}

/** POST "/pul/otkazma". */
export interface OtkazmaTanasi extends PulTanasi {
  manbaId: string | undefined;
  manzilId: string | undefined;
  komissiyaTiyin: number | null;
}

/** POST "/pul/ega/kiritish" and "/pul/ega/olish". */
export interface EgaPulTanasi extends PulTanasi {
  egaUserId: string | undefined;
  hisobId: string | undefined;
  turi: "KAPITAL" | "QARZ";
}

/** POST "/pul/xodim/:userId/tolov". */
export interface XodimTolovTanasi extends PulTanasi {
  turi: "ISH_HAQI" | "AVANS" | "HISOBDOR";
  hisobId: string | undefined;
  davr: string;
}

/** POST "/pul/hisob". */
export interface PulHisobTanasi {
  nom: string;
  turi: PulHisobTuri;
  valyuta: "UZS";
  masulUserId: string | undefined;
  rekvizit: string | null;
  manfiyRuxsat: boolean;
}

/** POST "/pul/boshlangich": the opening balance of one account, and the paper that says so. */
export interface BoshlangichPulTanasi extends PulTanasi {
  hisobId: string | null;
  dalil: string;
}

/** POST "/pul/boshlangich/toplam": all opening balances of a day at once. */
export interface BoshlangichToplami {
  sana: SanaKalit;
  qatorlar: { hisobId: string; summaTiyin: number }[];
}

/** POST "/hamkor": a new partner, or with `kind` and `id` one that is there. */
export interface HamkorTanasi {
  kind?: HamkorKind;
  id?: string;
  turi: HamkorTuri;
  nom: string;
  telefon: string;
  manzil: string | null;
  masul: string | null;
  izoh: string | null;
  /** The user has said that somebody else may have this phone, too. */
  takrorRuxsat: boolean;
}

/** POST "/hamkor/boshlangich". */
export interface BoshlangichQarzTanasi extends PulTanasi {
  kind: HamkorKind;
  hamkorId: string;
  turi: (typeof BOSHLANGICH_QARZ_TURLARI)[number]["kalit"];
  muddat: SanaKalit | null;
  dalil: string;
}

/** POST "/pul/sverka". Who sees the balance sends the one he saw, anybody else the account's version. */
export interface SanoqTanasi {
  hisobId: string;
  kutilganTiyin?: number;
  versiya?: string | null;
  sanalganTiyin: number;
  izoh: string | null;
  /** The user has confirmed that there is more money than there should be. */
  minusTasdiq?: true;
}

/** POST "/pul/sverka/:id/tasdiq". */
export interface SanoqQaroriTanasi extends Pick<SanoqTanasi, "izoh" | "minusTasdiq"> {
  qaror: "TASDIQ" | "QAYTA";
}
