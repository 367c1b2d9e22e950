import type { DavrKalit, KalitNom, SanaKalit } from "@/domain/core/turlar";
import type { OmborAmalTuri } from "@/domain/trade/omborHujjati";

// What the server says about stock. Balances are thousandths of the product's unit, null where nobody knows them.

export interface OmborBandi {
  id: string;
  nom: string;
  /** A key of `OMBOR_TURLARI`. "XONA" is the own stock of one house. */
  turi: string;
  /** The farm's main store. */
  asosiy: boolean;
}

/** GET "/ombor": what lies in one store, or in all. */
export interface OmborJavobi {
  omborlar: OmborBandi[];
  mahsulotlar: OmborMahsuloti[];
  jami?: OmborJamisi;
}

export interface OmborMahsuloti {
  id: string;
  nom: string;
  /** The key of its category, and the name of that. */
  turi: string;
  toifa: string;
  /** Names of the places that hold it. */
  joylar: string[];
  qoldiqMing: number | null;
  birlik: string;
  manfiy?: boolean;
  minimalHolat: "KAM" | "YETARLI" | null;
}

export interface OmborJamisi {
  yemZaxiraMing: number | null;
  manfiySoni: number;
  /** Nothing eats the feed now. */
  ehtiyojYoq?: boolean;
  fazaOxirigachaYetadi?: boolean;
  kunYetadi?: number | null;
}

/** GET "/ombor/malumotnoma": what the warehouse forms choose from. */
export interface OmborMalumotnomasi {
  omborlar: OmborBandi[];
  mahsulotlar: { id: string; nom: string; turi: string; birlik: string; lotHisobi: boolean }[];
  xonalar: OmborXonasi[];
  qoldiqlar: OmborQoldigi[];
  xodimlar: { id: string; ism: string }[];
  kataloglar: {
    toifalar: KalitNom[];
    birliklar: KalitNom[];
    qadoqlar: KalitNom[];
    omborTurlari: KalitNom[];
    chiqarishSabablari: KalitNom[];
  };
}

export interface OmborXonasi {
  id: string;
  nom: string;
  /** The house's own stock; null until feed first came there. */
  omborId: string | null;
  partiya: { kod: string } | null;
}

export interface OmborQoldigi {
  productId: string;
  omborId: string;
  /** None for stock that is kept without a lot. */
  lotId?: string | null;
  lotKod: string | null;
  ming: number | null;
}

/** GET "/ombor/mahsulot/:id": a product's stock and its movements of a month, page by page. */
export interface MahsulotHarakatJavobi {
  mahsulot: {
    nom: string;
    turi: string;
    toifa: string;
    birlik: string;
    qadoq: string | null;
    /** Of the unit in one package. */
    sigim: number | null;
  };
  davr: DavrKalit;
  /** Of the place asked for. */
  qoldiqMing: number | null;
  davrKirimMing?: number | null;
  davrSarfMing?: number | null;
  joySoni?: number;
  /** All places, whichever was asked for. */
  joylar: MahsulotJoyi[];
  harakatlar: MahsulotHarakati[];
  keyingiKursor: string | null;
}

export interface MahsulotJoyi {
  omborId: string;
  lotId: string | null;
  ombor: string;
  lotKod: string | null;
  ming: number | null;
}

export interface MahsulotHarakati {
  id: string;
  sana: SanaKalit;
  matn: string;
  /** Above 0 for what came in. */
  ming: number | null;
  hujjatId: string | null;
  hujjatTuri: string | null;
  ombor: string | null;
  lotKod: string | null;
  sabab: string | null;
}

/** GET "/ombor/hujjat/:id". Quantities are in the unit itself. */
export interface OmborHujjati {
  raqam: string;
  turiNomi: string;
  mahsulot: string | null;
  miqdor: number | null;
  birlik: string | null;
  sana: SanaKalit | null;
  lotKod: string | null;
  manba: string | null;
  manzil: string | null;
  hisobdagi: number | null;
  sanalgan: number | null;
  birlikTannarxTiyin: number | null;
  jamiTiyin: number | null;
  sabab: string | null;
  dalil: string | null;
  masul: string | null;
  izoh: string | null;
}

// ——— What is sent ———

/** What every change of stock by hand carries. Without a day it is of today, without a lot of all that lies there. */
export interface OmborAmalAsosi {
  productId: string | null;
  sana?: SanaKalit;
  lotId?: string | null;
  izoh?: string | null;
}

/** What those that take goods from a place add. */
export interface OmborChiqimi {
  /** A decimal text, in the product's unit. */
  miqdor: string | null;
  masulUserId: string | null;
}

/** The rest of each kind. */
export interface OmborAmalQismlari {
  /** POST "/ombor/kochirish". */
  TRANSFER: OmborChiqimi & { manbaOmborId: string | null; manzilOmborId: string | null };
  /** POST "/ombor/xonaga". */
  ROOM_ISSUE: OmborChiqimi & { manbaOmborId: string | null; roomId: string | null };
  /** POST "/ombor/xonadan". */
  ROOM_RETURN: OmborChiqimi & { roomId: string | null; manzilOmborId: string | null; sabab: string | null };
  /** POST "/ombor/xonalararo". */
  ROOM_TRANSFER: OmborChiqimi & {
    manbaRoomId: string | null;
    manzilRoomId: string | null;
    sabab: string | null;
  };
  /** POST "/ombor/chiqarish". */
  WRITE_OFF: OmborChiqimi & { omborId: string | null; sabab: string | null };
  /** POST "/ombor/sanash": `hisobdagiMing` is the balance that the user compared with. */
  STOCK_COUNT: {
    omborId: string | null;
    sanalgan: string | null;
    sabab: string | null;
    hisobdagiMing: number | null;
  };
  /** POST "/ombor/boshlangich". */
  OPENING: {
    omborId: string | null;
    miqdor: string | null;
    birlikTannarxTiyin: number | null;
    dalil: string;
    lotKod: string | null;
  };
}

export type OmborAmalTanasi<A extends OmborAmalTuri = OmborAmalTuri> = OmborAmalAsosi & OmborAmalQismlari[A];

/** POST "/ombor/mahsulot". */
export interface YangiMahsulotTanasi {
  nom: string;
  turi: string | null;
  birlik: string | null;
  /** Null for goods without a package. */
  qadoq: string | null;
  /** What one package holds; decimal texts, like the least stock. */
  sigim: string | null;
  minimalZaxira: string | null;
  lotHisobi: boolean;
  omborId: string | null;
}

/** POST "/ombor/omborlar". */
export interface YangiOmborTanasi {
  nom: string;
  turi: string | null;
}
