import type { SanaKalit } from "@/domain/core/turlar";
import type { HamkorIkonkasi } from "@/domain/trade/hamkorKorinishi";
import type { PulYonalishi } from "@/domain/trade/pulHujjat";
import type { QarzMuddatHolati } from "@/domain/trade/qarzMuddati";
import type { HAMKOR_TURLARI } from "@/domain/trade/xarid";

export type HamkorTuri = (typeof HAMKOR_TURLARI)[number]["kalit"];

/** The record that a partner is addressed by: a customer's ("m") or a supplier's ("t"). */
export type HamkorKind = "m" | "t";

/** GET "/hamkorlar", with "tur", "q" and "saralash". */
export interface HamkorlarJavobi {
  hamkorlar: HamkorQatori[];
  jami: {
    olinadiTiyin: number | null;
    beriladiTiyin: number | null;
    muddatiOtganSoni?: number;
    muddatiOtganOlinadiTiyin?: number | null;
    muddatiOtganBeriladiTiyin?: number | null;
  };
  /** This user may not see what customers owe. */
  mijozYashirin?: boolean;
  summalarYopiq?: boolean;
}

export interface HamkorQatori {
  kind: HamkorKind;
  id: string;
  nom: string;
  turi: HamkorTuri;
  telefon: string | null;
  /** What the partner owes the farm, and what the farm owes him. */
  olinadiTiyin: number | null;
  beriladiTiyin: number | null;
  avansOlinganTiyin: number | null;
  avansBerilganTiyin: number | null;
  muddatiOtganOlinadiTiyin?: number | null;
  muddatiOtganBeriladiTiyin?: number | null;
  ochiqHujjatSoni?: number;
  engYaqinMuddat: SanaKalit | null;
}

export type HamkorHujjatTuri = "OPENING" | "SALE" | "PURCHASE" | "EXPENSE";

/** A document that isn't paid in full. */
export interface OchiqHujjatJavobi {
  id: string;
  raqam: string;
  tur: HamkorHujjatTuri;
  sana: SanaKalit;
  muddat?: SanaKalit | null;
  /** Days past due. */
  kunOtdi?: number | null;
  /** What is left of it. */
  qarzTiyin: number;
  qoldiqTiyin?: number;
  summaTiyin?: number;
  jamiTiyin?: number;
}

/** Above zero for money in the usual direction of its side, below for money given back. */
export interface HamkorTolovi {
  id: string;
  sana: SanaKalit;
  summaTiyin: number;
  avans: boolean;
}

interface HamkorTomoni {
  avansTiyin: number;
  muddatiOtganSoni?: number;
  muddatiOtganTiyin?: number;
  hujjatlar: OchiqHujjatJavobi[];
  /** Newest first. */
  tolovlar: HamkorTolovi[];
}

/** GET "/hamkor/:kind/:id": one partner with both sides. */
export interface HamkorKartasi {
  kind: HamkorKind;
  id: string;
  turi: HamkorTuri;
  nom: string;
  manzil: string | null;
  masul: string | null;
  izoh: string | null;
  /** As it was entered, for the form; the card shows the other. */
  telefon: string | null;
  telefonYashirin: string | null;
  mijoz:
    | (HamkorTomoni & {
        customerId: string;
        olinadiTiyin: number;
        /** The part of the advance that can be given back, and the part that orders hold. */
        erkinAvansTiyin: number;
        bandAvansTiyin: number;
      })
    | null;
  taminotchi: (HamkorTomoni & { supplierId: string; beriladiTiyin: number }) | null;
}

/** GET "/hamkor/:kind/:id/tolovlar": a page, newest first. */
export interface HamkorTolovlarJavobi {
  /** Read from the first page. */
  jami: { olinganTiyin: number; berilganTiyin: number; soni: number };
  qatorlar: HamkorTolovQatori[];
  keyingiKursor: string | null;
}

export interface HamkorTolovQatori {
  id: string;
  yonalish: PulYonalishi;
  tur: "TOLOV" | "AVANS" | "AVANS_QAYTARISH" | "BERILDI" | "QAYTIM";
  sana: SanaKalit;
  hujjat: { id: string; raqam: string; tur: HamkorHujjatTuri } | null;
  /** Name of the account. */
  kassa: string | null;
  summaTiyin: number;
}

/** GET "/hamkor/:kind/:id/sverka": the statement of one side of a partner. */
export interface HamkorSverkasiJavobi {
  hamkor: { nom: string };
  tomon: "MIJOZ" | "TAMINOTCHI";
  dan: SanaKalit;
  gacha: SanaKalit;
  yonalish: string;
  boshlangichTiyin: number;
  hujjatlarTiyin: number;
  qaytarishTiyin: number;
  tolovTiyin: number;
  yakuniyQarzTiyin: number;
  /** Apart from the debt. */
  avansTiyin: number;
  qatorlar: HamkorSverkaQatori[];
}

export interface HamkorSverkaQatori {
  sana: SanaKalit;
  matn: string;
  /** Signed effect on the debt; 0 for a payment, whose amount is in `tolovTiyin`. */
  qarzgaTiyin: number;
  tolovTiyin: number;
}

/** GET "/pul/qarzdorlar/:id": a customer's debt. */
export interface MijozQarzKartasi {
  mijoz: { id: string; ism: string; qarzTiyin: number };
  hujjatlar: (QarzMuddatHolati & {
    id: string;
    raqam: string;
    /** "SOTUV" for a sale. */
    turi: string;
    sana: SanaKalit;
    muddatSana: SanaKalit | null;
    qoldiqTiyin: number;
  })[];
  jamlanma?: { kechikdiTiyin: number };
}

/** GET "/pul/hamkor/t/:id": what the farm owes a supplier. */
export interface TaminotchiQarzKartasi {
  hamkor: { id: string; nom: string; rol: string; ikonka: HamkorIkonkasi };
  qarzTiyin: number;
  kechikkanTiyin: number;
  engYaqinTolov: { sana: SanaKalit; summaTiyin: number } | null;
  hujjatlar: {
    /** "PURCHASE" for a purchase; an id is unique only together with it. */
    tur: HamkorHujjatTuri;
    id: string;
    raqam: string;
    toifa: string;
    sana: SanaKalit;
    muddat: SanaKalit | null;
    holat: QarzMuddatHolati["holat"];
    kechikdiKun: number | null;
    qarzTiyin: number;
  }[];
}
