import type { XarajatHisoblash } from "@/domain/core/davr";
import type { DavrKalit, SanaKalit } from "@/domain/core/turlar";
import type { YozuvIzi } from "@/domain/core/yozuvAmali";
import type { ToifaBoshqaruvi } from "@/domain/trade/toifaBoshqaruvi";

/** GET "/xarajat/katalog": what the expense and wage forms choose from. */
export interface XarajatKatalogi {
  toifalar: XarajatToifaGuruhi[];
  /** Ready names for expenses that come up often. */
  yorliqlar: XarajatYorligi[];
  /** Ids of the sub-categories in frequent use. */
  kop: string[];
  boglar: XarajatBogi[];
  kassalar: { id: string; nom: string; qoldiqTiyin: number | null }[];
  hamkorlar: { id: string; nom: string }[];
  odamlar: { id: string; ism: string }[];
  /** Hidden categories. */
  yashirinSoni: number;
}

/** A category or a sub-category: its picture follows from the template, or was chosen by the farm. */
export interface XarajatToifasi {
  id: string;
  nom: string;
  templateKey: string | null;
  ikonka: string | null;
}

export interface XarajatToifaGuruhi extends XarajatToifasi {
  /** The group of wages. */
  oylikmi: boolean;
  quyi: XarajatToifasi[];
}

export interface XarajatYorligi {
  templateKey: string;
  nom: string;
  /** The sub-category that it books to. */
  toifaId: string;
  otaNom: string;
  toifaNom: string;
}

/** What an expense belongs to. */
export interface XarajatBogi {
  turi: "UMUMIY" | "BROYLER" | "PODA";
  id?: string;
  nom: string;
  podaTuri?: string;
}

/** GET "/xarajat/toifa-sozlash": the farm's top categories, hidden ones included. */
export type ToifaSozlashJavobi = Pick<ToifaBoshqaruvi, "toifalar">;
export type ToifaSozlamasi = ToifaBoshqaruvi["toifalar"][number];

/** Answer to a new category, or to a new sub-category of one that is there. */
export interface YangiToifaJavobi {
  ota: Omit<XarajatToifasi, "templateKey">;
  /** The new sub-category; a new category gets its first one along. */
  quyi: Omit<XarajatToifasi, "templateKey"> | null;
}

/** What was booked, or what was paid. */
export type XarajatRejimi = "HISOBLANGAN" | "TOLANGAN";

/** GET "/xarajat/statistika": a period's spending by category, or one category's by sub-category. */
export interface XarajatStatJavobi {
  jamiTiyin: number | null;
  toliqmi: boolean;
  /** This user may not see sums. */
  summalarYopiq?: boolean;
  /** Key of the row of wages. */
  oylikToifaId: string | null;
  qatorlar: {
    /** A category's id, "XARID" for purchases, "ESKI" for old records without a category. */
    kalit: string;
    templateKey: string | null;
    ikonka: string | null;
    nom: string;
    summaTiyin: number | null;
    /** Percent of the total. */
    ulush: number | null;
    izoh: string | null;
  }[];
}

/** GET "/xarajat/hujjatlar". */
export interface XarajatHujjatlariJavobi {
  hujjatlar: XarajatHujjatQatori[];
  keyingiKursor: string | null;
}

export interface XarajatHujjatQatori {
  id: string;
  raqam: string | null;
  sana: SanaKalit;
  toifa: string;
  kontragent: string | null;
  hisoblanganTiyin: number;
  tolanganTiyin: number;
  qarzTiyin: number | null;
  muddat: SanaKalit | null;
  holatMatni: string | null;
  /** What of it falls into the chosen period. */
  shuDavrdaTiyin: number;
  davr: DavrKalit | null;
  ulushMatni: string | null;
}

/** GET "/xarajat/oylik": the wages of a period. The totals are null for a user who may not see sums. */
export interface OylikJavobi {
  hisoblanganTiyin: number | null;
  tolanganTiyin: number | null;
  qolganTiyin: number | null;
  qatorlar: {
    xodimUserId: string;
    ism: string;
    hisoblanganTiyin: number;
    tolanganTiyin: number;
    qolganTiyin: number;
    /** Paid ahead. */
    avansTiyin: number;
    hujjatlar: (string | null)[];
  }[];
}

/** GET "/xarajat/:id". */
export interface XarajatHujjatJavobi {
  id: string;
  raqam: string | null;
  toifa: string;
  sana: SanaKalit;
  /** "BEKOR" when voided, "TUZATILGAN" when corrected. */
  holat: string;
  /** How far it is paid. */
  holatMatni: string | null;
  summaTiyin: number;
  hisoblash: XarajatHisoblash;
  /** Heads or trips. */
  miqdor: number | null;
  /** Of one head or trip. */
  birlikNarxTiyin: number | null;
  tolangan: number;
  qarzTiyin: number | null;
  muddat: SanaKalit | null;
  /** Paid back when it was voided. */
  qaytarilganTiyin: number | null;
  kontragent: { nom: string } | null;
  xodim: { ism: string | null } | null;
  davr: DavrKalit | null;
  izoh: string | null;
  tuzatishlar: YozuvIzi[];
  amallar: { tuzatish: boolean; bekor: boolean };
  /** Its batch or flock is closed. */
  bogYopiq: boolean;
  /** Names the document that it was made from. */
  manbaIzohi: string | null;
  tuzatishTosigi?: string | null;
  bekorTosigi?: string | null;
  /** What a void pays back, by account. */
  kassaQaytishi: { summaTiyin: number; nom: string | null; faol: boolean }[];
  kassaQaytishiXatosi: string | null;
}

// ——— What is sent ———

/** What an expense and a wage have in common. */
interface XarajatAsosi {
  /** A sub-category. */
  toifaId: string;
  sana: SanaKalit;
  /** Paid at once; the rest is owed until `muddat`. */
  tolanganTiyin: number | null;
  kassaId: string | null;
  bog: Pick<XarajatBogi, "turi" | "id">;
  muddat: SanaKalit | null;
}

/** POST "/xarajat". */
export interface XarajatTanasi extends XarajatAsosi {
  hisoblash: XarajatHisoblash;
  /** The total, or heads or trips with the price of one, as `hisoblash` says. */
  jamiTiyin?: number | null;
  miqdor?: number | null;
  birlikNarxTiyin?: number | null;
  supplierId?: string;
  yangiKontragent?: string;
  izoh: string | null;
}

/** POST "/xarajat", of a month's wages. */
export interface OylikTanasi extends XarajatAsosi {
  /** A `DavrKalit`. */
  davr: string;
  xodimUserId: string;
  jamiTiyin: number | null;
}

/** POST "/xarajat/:id/tuzatish": another total, or another price of a head or a trip. */
export interface XarajatTuzatishTanasi {
  jamiTiyin?: number | null;
  birlikNarxTiyin?: number | null;
  sabab: string;
}

/** POST "/xarajat/toifa": a category, or a sub-category of `otaId`. */
export interface YangiToifaTanasi {
  nom: string;
  otaId: string | null;
  ikonka: string | null;
}

/** POST "/xarajat/toifa/:id". */
export interface ToifaNomiTanasi {
  nom: string;
}

/** PATCH "/xarajat/toifa-sozlash": the categories that changed. */
export interface ToifaSozlashTanasi {
  toifalar: Pick<ToifaSozlamasi, "id" | "yashirin" | "tartib">[];
}
