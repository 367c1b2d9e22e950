/** POST "/xojaliklar" of a user's first farm. */
export interface XojalikYaratishTanasi {
  /** Direction keys, in the order in which they were chosen. */
  yonalishlar: string[];
  nom: string;
  masul: string;
  hudud: string;
  manzil: string;
  vaqtMintaqasi: string;
  valyuta: string;
}

/** The answer of POST "/xojaliklar". */
export interface XojalikYaratildi {
  id: string;
}

/** POST "/xojaliklar" of a further farm. */
export interface YangiXojalikTanasi {
  yonalishlar: string[];
  nom: string;
  rang: string;
  xonaSoni: number;
  lokatsiya?: { lat: number; lng: number; aniqlik?: number };
}

/** POST "/sozlamalar/xojalik". */
export interface XojalikTahrirTanasi {
  nom: string;
  vaqtMintaqasi: string;
  yonalishlar: string[];
  /** Absent leaves the region as it is. */
  hudud?: string;
}

/** What a farm must have settled before it can be archived, in whole tiyin. */
export interface XojalikPuli {
  kassaQoldiqTiyin: number;
  mijozQarzTiyin: number;
  taminotchiQarzTiyin: number;
  mijozAvansTiyin: number;
  taminotchiAvansTiyin: number;
}

/** GET "/xojaliklar/:id/xulosa". */
export interface XojalikXulosasi extends XojalikPuli {
  xonaSoni: number;
  ochiqPartiyaSoni: number;
  /** The farm's money is not settled. */
  pulBor: boolean;
}

/** GET "/malumotnoma": the lists that many forms choose from. */
export interface Malumotnoma {
  xonalar: { id: string; nom: string }[];
  odamlar: { id: string; ism: string; rol: string }[];
  /** Breeds and crosses. */
  nasllar: string[];
  taminotchilar: { id: string; nom: string }[];
}

/** A farm in the list of GET "/xojaliklar". Counts are null for who may not see them. */
export interface FermaQatori {
  id: string;
  nom: string;
  yonalish: string | null;
  xonaSoni: number | null;
  faolPartiya: number | null;
  ochiqPartiya?: number | null;
  /** The farm that the request was made for. */
  joriy: boolean;
}

/** One page of GET "/xojaliklar". */
export interface FermalarJavobi {
  qatorlar: FermaQatori[];
  /** Over all pages. */
  jami: { soni: number };
  keyingiKursor?: string | null;
}
