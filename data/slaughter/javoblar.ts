import type { SoyishXarajatTanlovi } from "@/domain/core/soyish";
import type { SanaKalit } from "@/domain/core/turlar";
import type { SotuvRejimi } from "@/domain/trade/goshtSotuvi";

// What the server says of slaughters, the scale and meat. `…Ming` are thousandths of a kilogram, `…Kg` kilograms.

/** "QORALAMA" a draft, "BEKOR" a cancelled one, "SOTILDI" sold at once; any other is in stock as a lot. */
export type SoyishHolati = "QORALAMA" | "BEKOR" | "SOTILDI" | "OMBORGA" | (string & {});
export type SoyishRoyxatHolati = "QORALAMA" | "OMBORDA" | "SOTILGAN";

export interface SoyishQatori {
  id: string;
  sana: SanaKalit;
  holat: SoyishHolati;
  royxatHolati: SoyishRoyxatHolati | null;
  kod: string;
  lotKod: string;
  partiyaKod: string | null;
  bosh: number;
  goshtMing: number | null;
  chiqishFoiz: number | null;
  omborQoldiqMing: number | null;
  usul: string;
}

export interface SoyishRoyxatJavobi {
  soyishlar: SoyishQatori[];
  /** Of the period's confirmed slaughters. */
  jami: {
    soni: number;
    bosh: number;
    goshtMing?: number;
    ortachaChiqishFoiz?: number | null;
    qoralama: number;
    tarozisiz?: number;
    holatSonlari?: Partial<Record<SoyishRoyxatHolati, number>>;
  };
  keyingiKursor: string | null;
}

interface Nomli {
  id: string;
  nom: string;
}

export interface SoyishMalumotnomasi {
  partiyalar: { id: string; kod: string; tirikBosh?: number | null }[];
  omborlar: Nomli[];
  /** Null for a user who books no fee. */
  kassalar: Nomli[] | null;
}

export interface SoyishTanasi {
  sana: SanaKalit;
  broilerBatchId: string;
  bosh: number;
  tirikVaznKg: string;
  ijrochi: string;
  omborId: string;
  xarajatTiyin: number | null;
  kassaId: string | null;
}

export interface TortishYozuvi {
  id: string;
  mahsulot: string;
  /** "FAOL", "BEKOR" or "TUZATILDI". */
  holat: string;
  usul: string;
  sofKg: number;
  ifoda?: string | null;
  operator?: string | null;
  vaqt: string;
  versiya: number;
  sabab?: string | null;
}

export interface LotQismi {
  mahsulot: string;
  nom: string;
  kirimMing: number;
  sotilganMing: number;
  qoldiqMing: number | null;
}

export interface LotHarakati {
  id: string;
  /** "KIRIM", "SOTILDI", "QAYTDI" or "BEKOR". */
  tur: string;
  sana: SanaKalit;
  raqam: string | null;
  mahsulot: string;
  ming: number;
}

export interface SoyishTafsiloti {
  id: string;
  holat: SoyishHolati;
  kod: string;
  lotKod: string;
  partiyaKod: string | null;
  bosh: number;
  sana: SanaKalit;
  vaqt?: string;
  tirikVaznKg: number | null;
  mahsulotlar: { mahsulot: string; nom: string; sofKg: number }[];
  tortishlar: TortishYozuvi[];
  saqlashJoyi: string | null;
  ijrochi: string | null;
  /** Null without a fee, and when the user may not see it. */
  xarajatTiyin: number | null;
  xarajatBor?: boolean;
  xarajatTolanganmi?: boolean;
  xarajatTolanganTiyin?: number | null;
  tasdiqlagan: string | null;
  tasdiqVaqt: string | null;
  faktlar?: {
    tirikMing: number | null;
    goshtMing: number | null;
    chiqishFoiz: number | null;
    bosh: number;
    kgBosh: number | null;
  };
  qismlar?: LotQismi[];
  lotlar: { mahsulot: string; nom: string; kirimKg: number; sotilganKg: number; qoldiqKg: number | null }[];
  harakat?: LotHarakati[];
}

export interface SoyishTasdiqTanasi {
  yakunlash: "OMBORGA";
  yoqotishKg: number | null;
  saqlashJoyi: string;
}

export interface SoyishBekorTanasi {
  sabab: string;
  xarajat?: SoyishXarajatTanlovi;
}

/** What is being weighed: the parts of a slaughter, or what a customer takes from a lot. */
export type TortishKonteksti =
  { kontekst: "SOYISH"; slaughterId: string } | { kontekst: "SAVDO"; lotId: string; qoralamaId: string };

export type TortishTanasi = TortishKonteksti & {
  mahsulot: string;
  usul: "BRUTTO_TARA" | "SOF";
  bruttoKg?: number;
  taraKg?: number;
  sofKg?: number;
  ifoda: string;
};

/** POST "/tortish/:id/tuzatish": the right net weight of a row. */
export interface TortishTuzatishTanasi {
  usul: "SOF";
  sofKg: number | null;
  ifoda: string;
  sabab: string;
}

/** POST "/tortish/:id/bekor". */
export type TortishBekorTanasi = Pick<TortishTuzatishTanasi, "sabab">;

/** The weighings of a sale on its way. */
export interface SavdoTortishlari {
  tortishlar: TortishYozuvi[];
  mahsulot?: string;
  jamiKg: number;
  soni: number;
}

export interface GoshtSotuvMalumotnomasi {
  mijozlar: { id: string; ism: string }[];
  kassalar: Nomli[];
}

/** Without a quantity: what the scale holds under `qoralamaId` is sold. */
export interface GoshtSotuvTanasi {
  sana: SanaKalit;
  lotId: string;
  mahsulot: string;
  qoralamaId: string;
  narxTiyin: number;
  yangiMijoz?: string;
  mijozId?: string;
  tolovRejimi: SotuvRejimi;
  olinganTiyin?: number;
  kassaId: string | null;
  muddat: SanaKalit | null;
}

export interface LotVoqeasi {
  vaqt: string;
  /** "TORTISH", "TUZATISH", "BEKOR", "KIRIM", "SOTUV" or "TOLOV". */
  turi: string;
  muallif: string | null;
  holat?: string | null;
  matn: string;
  summaTiyin?: number | null;
  qarzTiyin?: number | null;
}

export interface GoshtLotTarixi {
  mahsulotNomi: string;
  lotKod: string;
  kirimKg: number | null;
  sotilganKg: number | null;
  qoldiqKg: number | null;
  voqealar: LotVoqeasi[];
}
