import type { KalitNom, SanaKalit, XaridPullari } from "@/domain/core/turlar";
import type { YozuvIzi } from "@/domain/core/yozuvAmali";

/** An account that a purchase can be paid from. */
export interface XaridKassasi {
  id: string;
  nom: string;
  /** Null when the user may not see it. */
  qoldiqTiyin: number | null;
}

export interface IdNom {
  id: string;
  nom: string;
}

export interface XaridMahsuloti extends IdNom {
  /** Key of the product's category. */
  turi: string;
  birlik: string;
  omborId?: string | null;
  /** A glyph that the farm chose. */
  ikonka?: string | null;
}

/** GET "/xarid/malumotnoma": what the purchase forms choose from. */
export interface XaridMalumotnomasi {
  taminotchilar: IdNom[];
  omborlar: (IdNom & { asosiy: boolean })[];
  mahsulotlar: XaridMahsuloti[];
  kassalar: XaridKassasi[];
  /** Reasons of a return. */
  sabablar: KalitNom[];
}

/** Answer of POST "/xarid/mahsulot". */
export interface YangiMahsulotJavobi {
  mahsulot: {
    /** Null when the name is that of a feed template, which is no product yet. */
    id: string | null;
    nom: string;
    templateKey?: string | null;
    ikonka?: string | null;
  };
}

/** GET "/xaridlar": one page. */
export interface XaridlarJavobi {
  xaridlar: XaridRoyxatBandi[];
  keyingiKursor: string | null;
  /** On the first page. */
  jami?: {
    davrTiyin: number | null;
    qarzTiyin: number | null;
    muddatiOtganTiyin: number | null;
    holatSonlari: Partial<Record<string, number>>;
  };
}

export interface XaridRoyxatBandi {
  id: string;
  raqam: string;
  sana: SanaKalit;
  taminotchi: string | null;
  mahsulotlar: string[];
  jamiTiyin: number;
  qarzTiyin: number;
  muddatiOtgan: boolean;
  qabulHolati: string;
  holatNomi: string;
}

/** GET "/xarid/:id". */
export interface XaridHujjatiJavobi extends XaridPullari {
  id: string;
  raqam: string;
  qabulHolati: string;
  holatNomi: string;
  /** "YEM" for a purchase of feed. */
  turi: string | null;
  supplierId: string | null;
  taminotchi: string | null;
  sana: SanaKalit;
  partiyaKod: string | null;
  /** The ordered total. */
  jamiTiyin: number;
  /** Value of the cancelled remainders. */
  bekorTiyin?: number;
  qarzTiyin: number;
  ortiqchaTiyin: number;
  muddat: SanaKalit | null;
  muddatKunOtdi?: number | null;
  qatorlar: XaridHujjatiQatori[];
  tolovlar?: {
    /** Of the money movement. */
    id: string;
    sana: SanaKalit;
    /** Paid back by the supplier. */
    qaytim: boolean;
    kassa: string | null;
    summaTiyin: number;
  }[];
  qaytarishlar: { id: string; raqam: string; summaTiyin: number; sana: SanaKalit; usul: string }[];
  bekorlar?: {
    id: string;
    raqam: string;
    qiymatTiyin: number;
    sana: SanaKalit;
    lineId: string;
    miqdor: number;
    sabab: string;
  }[];
}

export interface XaridHujjatiQatori {
  id: string;
  nom: string;
  birlik: string;
  miqdor: number;
  qabulMiqdor: number;
  bekorMiqdor?: number;
  qaytarilganMiqdor: number;
  summaTiyin: number;
  narxTiyin: number | null;
  narxBirligi: string | null;
  lotKod: string | null;
  /** Value of the returns so far. */
  qaytarilganSummaTiyin?: number;
}

/** GET "/xarid/qaytarish/:id". */
export interface XaridQaytarishHujjati {
  raqam: string;
  holat: string;
  manba: { id: string; raqam: string } | null;
  mahsulot: string | null;
  miqdor: number;
  birlik: string | null;
  summaTiyin: number;
  usul: string;
  pulTiyin: number;
  qarzdanTiyin: number;
  avansTiyin: number;
  sabab: string;
  izoh: string | null;
  audit: { kim: string | null; qachon: SanaKalit };
}

/** The latest purchase of a feed. */
export interface OxirgiNarx {
  narxTiyin: number | null;
  birlik: string;
  sana: SanaKalit;
}

/** GET "/yem/turlar": what the feed purchase chooses from. */
export interface YemTurlariJavobi {
  /** The catalogue's feeds. */
  turlar: {
    templateKey: string;
    nom: string;
    guruh: string;
    /** "BROYLER", "TUXUMCHI" or "ONA_PODA". */
    yonalish: string;
    oxirgi: OxirgiNarx | null;
  }[];
  /** The farm's own feeds. */
  mahsulotlar?: {
    productId: string;
    nom: string;
    birlik: string;
    ikonka: string | null;
    qoldiqKg: number | null;
    oxirgi: OxirgiNarx | null;
  }[];
  kassalar: XaridKassasi[];
  hamkorlar: IdNom[];
  /** Open broiler batches. */
  partiyalar?: (IdNom & { kod: string })[];
  /** Houses whose store may receive feed. */
  xonalar?: { roomId: string; nom: string }[];
}

/** GET "/yem/kirim/:id": one received purchase of feed. */
export interface YemKirimHujjatJavobi {
  id: string;
  raqam: string;
  /** "BEKOR" when voided, "TUZATILGAN" when corrected. */
  holat: string;
  izoh: string | null;
  sana: SanaKalit;
  mahsulot: { nom: string } | null;
  yetkazuvchi: IdNom | null;
  ombor: { nom: string } | null;
  /** In `birlik`, "kg" or "t". */
  miqdor: number | null;
  birlik: string | null;
  kg: number | null;
  /** Of one `birlik`. */
  narxTiyin: number | null;
  jamiTiyin: number;
  tolanganTiyin: number;
  qarzTiyin: number;
  /** Paid back when it was voided. */
  qaytarilganTiyin: number | null;
  muddat: SanaKalit | null;
  /** Already eaten or returned; null when the stock can't be worked out. */
  minKg: number | null;
  /** Open batches whose feed cost a correction changes. */
  tasirPartiyalar: number;
  amallar: { tuzatish: boolean; bekor: boolean };
  tuzatishTosigi: string | null;
  narxTosigi: string | null;
  bekorTosigi: string | null;
  /** What a void pays back, by account. */
  kassaQaytishi: { summaTiyin: number; nom: string | null; faol: boolean }[];
  kassaQaytishiXatosi: string | null;
  tuzatishlar: YozuvIzi[];
}
