import type { SanaKalit } from "@/domain/core/turlar";

// What the purchase pages send.

/** A batch that the goods are for. */
interface XaridBogi {
  turi: "BROYLER";
  id: string;
}

/** What is paid along with goods that come in. */
export interface QabulTolovTanasi {
  tolanganTiyin: number;
  kassaId: string | null;
  /** When the rest falls due. */
  muddat: SanaKalit | null;
  transportTiyin: number | null;
  tashuvchi: string | null;
}

/** The receipt of a purchase that isn't written yet: its lines go by their place. */
export interface YangiXaridQabuli extends QabulTolovTanasi {
  qabulQatorlari: { tartib: number; miqdor: string }[];
}

/** POST "/xarid/:id/qabul". */
export interface XaridQabulTanasi extends QabulTolovTanasi {
  sana: SanaKalit;
  qabulQatorlari: { lineId: string; miqdor: string }[];
  supplierId?: string;
}

/** POST "/xarid"; without a receipt it is an order only. */
export interface XaridTanasi {
  supplierId?: string | null;
  /** The name of one who isn't on the list. */
  yangiTaminotchi?: string;
  sana: SanaKalit;
  bog?: XaridBogi;
  warehouseId: string;
  qatorlar: { productId: string | null; miqdor: string | null; narxTiyin: number | null }[];
  qabul: YangiXaridQabuli | null;
}

/** POST "/xarid/:id/qaytarish". */
export interface XaridQaytarishTanasi {
  lineId: string;
  miqdor: string;
  sabab: string | null;
  /** For money, or off the debt. */
  usul: "PUL" | "QARZDAN";
  kassaId: string | null;
  izoh: string | null;
}

/** POST "/xarid/mahsulot": a product of the user's own, or one of the ready names. */
export interface XaridMahsulotiTanasi {
  nom: string;
  turi: string;
  ikonka?: string | null;
  birlik?: string;
}

/** POST "/yem/kirim": feed by its template or as a product of the farm's. */
export interface YemKirimTanasi {
  templateKey?: string;
  productId?: string;
  supplierId?: string;
  yangiYetkazuvchi?: string;
  sana: SanaKalit;
  miqdor: string;
  birlik: "kg" | "t";
  narxTiyin: number;
  tolanganTiyin: number;
  kassaId: string | null;
  muddat: SanaKalit | null;
  izoh: null;
  bog?: XaridBogi;
  /** The house whose store takes it. */
  roomId?: string;
}

/** POST "/yem/kirim/:id/tuzatish": the quantity in the receipt's own unit, or its price. */
export interface YemKirimTuzatishTanasi {
  sabab: string;
  miqdor?: number | null;
  narxTiyin?: number | null;
}
