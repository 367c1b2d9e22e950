import type { SanaKalit } from "@/domain/core/turlar";
import type { BuyurtmaHolati } from "@/domain/trade/buyurtma";
import type { SavdoTuri } from "@/domain/trade/savdoQatori";

/** Answers and bodies of the orders. Sums are null where they can't be known yet, and where they are withheld. */

export type BuyurtmaFiltri = "OCHIQ" | "MUDDATI_OTGAN" | "BU_HAFTA" | "TOPSHIRILGAN" | "BEKOR";

export interface BuyurtmaJamisi {
  /** Of everything still open, at the orders' prices. */
  ochiqTiyin: number | null;
  ochiqTaxminiy: boolean;
  holatSonlari: Record<BuyurtmaFiltri, number>;
  /** Live birds and chicks held back for open orders. */
  rezervBosh: number;
  muddatiOtganSoni: number;
}

interface BuyurtmaAsosi {
  id: string;
  raqam: string;
  holat: BuyurtmaHolati;
  /** Open, and its day has passed. */
  muddatiOtgan: boolean;
  /** Whole days until the delivery; closed orders have none. */
  kunFarqi?: number | null;
  topshirishSana: SanaKalit;
  jamiTiyin: number | null;
  jamiTaxminiy: boolean;
}

export interface BuyurtmaRoyxatQatori extends BuyurtmaAsosi {
  mijoz: string;
  /** What was ordered; may be empty. */
  tarkibMatn: string;
  qatorlar: { bekorMiqdor: number }[];
}

/** GET "/buyurtmalar?holat="; the totals come with the first page alone. */
export interface BuyurtmaRoyxatJavobi {
  qatorlar: BuyurtmaRoyxatQatori[];
  keyingiKursor?: string | null;
  jami: BuyurtmaJamisi;
  summalarYopiq?: boolean;
}

export interface BuyurtmaQatori {
  id: string;
  turi: SavdoTuri;
  nom: string;
  miqdor: number;
  topshirilgan: number;
  bekorMiqdor: number;
  narxTiyin: number;
  /** "KG" for live birds that are weighed at the delivery. */
  narxBirligi: string;
  /** Chicks that are still to hatch. */
  kelgusi: boolean;
  manba?: { turi: BuyurtmaManbaTuri; kod: string | null };
}

export type BuyurtmaManbaTuri = "INKUBATSIYA" | "PARTIYA" | "PODA" | "MAHSULOT" | "LOT";

/** GET "/buyurtma/:id". */
export interface Buyurtma extends BuyurtmaAsosi {
  mijoz: { ism: string } | null;
  mijozTelefon?: string | null;
  /** The sales that its deliveries made. */
  topshirilganTiyin: number | null;
  /** What weighing added or took off. */
  vaznFarqiTiyin: number | null;
  bekorTiyin?: number | null;
  bekorTaxminiy?: boolean;
  ochiqTiyin: number | null;
  ochiqTaxminiy: boolean;
  /** The open value less the advance still held. */
  qoldiqTiyin: number | null;
  avansTiyin: number;
  qollanganAvansTiyin: number;
  qolganAvansTiyin: number;
  /** The batch whose birds are held back. */
  rezerv?: { partiyaId: string | null; partiyaKod: string | null } | null;
  qatorlar: BuyurtmaQatori[];
  sotuvlar: { id: string; raqam: string; sana: SanaKalit; bekor: boolean; jamiTiyin: number | null }[];
}

interface BuyurtmaQatorTanasi {
  turi: SavdoTuri;
  narxTiyin: number;
  narxBirligi?: "BOSH";
  bosh?: string;
  miqdor?: string;
  broilerBatchId?: string | null;
  flockId?: string | null;
  jins?: string | null;
  productId?: string | null;
  lotId?: string | null;
  incubationBatchId?: string | null;
}

/** POST "/buyurtma". */
export interface YangiBuyurtmaTanasi {
  mijozId: string;
  topshirishSana: SanaKalit;
  avansTiyin: number | null;
  kassaId: string | null;
  qatorlar: BuyurtmaQatorTanasi[];
}

/** POST "/buyurtma/:id/topshirish". */
export interface TopshirishTanasi {
  broilerBatchId?: string;
  qabulQiluvchi: string;
  tolanganTiyin: number;
  kassaId: string | null;
  qatorlar: { lineId: string; miqdor: string; vaznKg?: string }[];
}

/** POST "/buyurtma/:id/muddat". */
export interface BuyurtmaMuddatiTanasi {
  topshirishSana: SanaKalit;
}

/** POST "/buyurtma/:id/qoldiq-bekor". */
export interface QoldiqBekorTanasi {
  sabab: string;
}
