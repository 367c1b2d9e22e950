import type { KalitNom, SanaKalit, SanaOraligi } from "@/domain/core/turlar";
import type { KalkHodisasi } from "@/domain/trade/kalkJurnal";
import type { MijozHujjati as HisoblanganMijozHujjati, MijozTafsiloti } from "@/domain/trade/mijozSavdosi";
import type { SavdoKunPartiyaBloki } from "@/domain/trade/savdoKuni";
import type { SavdoManbasi } from "@/domain/trade/savdoManbasi";
import type { SavdoTabMalumoti, SavdoTuri } from "@/domain/trade/savdoQatori";
import type {
  SavdoKunHujjati as HisoblanganKunHujjati,
  MijozSavdosi,
  OraliqJavobi,
  PartiyaJavobi,
  SavdoJamlari,
  SavdoKuni,
} from "@/domain/trade/savdoXulosasi";

/** Null where the server withholds a sum from this user; also where it can't be worked out. */
type PuliYashirin<T> = T extends object
  ? { [M in keyof T]: M extends `${string}${"T" | "t"}iyin` ? T[M] | null : PuliYashirin<T[M]> }
  : T;

// ——— What can be sold ———

/** GET "/savdo/malumotnoma"; "?tahrir=" and a sale's id adds back what that sale itself holds. */
export interface SavdoMalumotnomasi {
  mijozlar: { id: string; ism: string }[];
  manbalar: SavdoManbasi[];
  kassalar: { id: string; nom: string; qoldiqTiyin: number | null }[];
  /** The kinds of goods that the farm sells. */
  turlar: KalitNom<SavdoTuri>[];
  /** The kinds that the farm added itself. */
  savdoTablari?: SavdoTabMalumoti[];
  /** Hatches that are not out yet. */
  kelgusiJojalar: { id: string; kod: string; chiqishRejaSana: SanaKalit }[];
  /** "SIFAT" marks the quality control. */
  omborlar: { id: string; nom: string; turi: string }[];
  /** The states of returned goods. */
  holatlar: KalitNom[];
}

/** GET "/savdo/kun-bosh?sana=": heads slaughtered on a day. */
export interface SavdoKunBoshJavobi {
  sana: SanaKalit;
  /** Through sales, and written by hand. */
  savdo: number;
  qolda: number;
}

// ——— The sales of a period ———

export type SavdoJami = PuliYashirin<Omit<SavdoJamlari, "ogoh">>;
export type SavdoKunQatori = PuliYashirin<SavdoKuni>;
export type SavdoMijozQatori = PuliYashirin<MijozSavdosi>;

/** GET "/savdo/xulosa". */
export interface SavdoXulosaJavobi {
  partiya: PartiyaJavobi | null;
  oraliq: OraliqJavobi | null;
  jami: SavdoJami;
  /** In date order. */
  kunlar: SavdoKunQatori[];
  mijozlar: SavdoMijozQatori[];
  /** The customers are withheld from this user. */
  mijozlarYopiq?: boolean;
}

export type SavdoKunHujjati = PuliYashirin<Omit<HisoblanganKunHujjati, "kgNarxTiyin">> & {
  /** Older servers don't send it. */
  kgNarxTiyin?: number | null;
};

/** GET "/savdo/kun": one day, its cancelled documents listed but not counted. */
export interface SavdoKunJavobi {
  sana: SanaKalit;
  /** The batch's age on that day. */
  kun: number | null;
  jami: SavdoJami;
  hujjatlar: SavdoKunHujjati[];
}

/** GET "/savdo/kun-hisobot": what a bird of the batch cost and brought, over its whole range or on one day. */
export interface SavdoKunHisobotJavobi {
  rejim: "umumiy" | "kun";
  sana: SanaKalit | null;
  oraliq: SanaOraligi;
  pulKorinadi: boolean;
  sotuv: { hujjat: number; sofTiyin: number | null; qarzTiyin: number | null };
  /** Heads slaughtered without a batch, whose cost is unknown. */
  partiyasizBosh: number;
  kunlar: {
    sana: SanaKalit;
    soyildi: number;
    sotildi: number;
    goshtFoydaTiyin: number | null;
    tirikFoydaTiyin: number | null;
  }[];
  /** Where the batch's birds went. */
  balans: {
    keldi: number;
    soyishKuni: number;
    soyildi: number;
    sotildi: number;
    kochdi: number;
    nobud: number;
    tirik: number;
  } | null;
  partiya: SavdoKunPartiyaBloki | null;
}

// ——— One customer ———

export type MijozHujjati = Omit<
  PuliYashirin<HisoblanganMijozHujjati>,
  "miqdor" | "hisobKgE7" | "tahrirMumkin" | "kgTahrirMumkin"
> &
  Partial<Pick<HisoblanganMijozHujjati, "miqdor" | "hisobKgE7" | "tahrirMumkin" | "kgTahrirMumkin">>;

/** GET "/savdo/mijoz/:id"; the documents come newest first and in pages, the rest is of the whole period. */
export interface SavdoMijozTafsiloti
  extends Pick<MijozTafsiloti, "partiya" | "oraliq" | "mijoz" | "oxirgiTolovSana"> {
  jami: PuliYashirin<SavdoJamlari>;
  kunlar?: PuliYashirin<MijozTafsiloti["kunlar"][number]>[];
  umumiy?: PuliYashirin<MijozTafsiloti["umumiy"]>;
  hujjatlar: MijozHujjati[];
  /** Null or absent on the last page. */
  keyingiKursor?: string | null;
}

// ——— One document ———

export interface SavdoHujjatQatori {
  /** Also the key under which the calculator's journal names the line. */
  id: string;
  turi: SavdoTuri | null;
  nom: string;
  /** The meat part. */
  qism: string | null;
  /** In the line's unit, as sold and as returned so far. */
  miqdor: number;
  qaytarilganMiqdor: number;
  /** Older servers don't send it. */
  qaytarilganSummaTiyin?: number;
  /** Heads and live weight, of live birds only. */
  bosh: number | null;
  vaznKg: number | null;
  narxTiyin: number;
  narxBirligi: "BOSH" | "KG" | "DONA";
  /** Before discounts. */
  summaTiyin: number;
  chegirmaTiyin: number;
  /** The line's own percent, and the part of its discount that comes from it. */
  chegirmaFoiz: number | null;
  foizChegirmaTiyin: number;
  broilerBatchId: string | null;
  flockId: string | null;
  jins: string | null;
  lotId: string | null;
  productId: string | null;
  /** Meat sold straight from a slaughter. */
  soyish: { bosh: number | null; broilerBatchId?: string | null } | null;
}

/** GET "/savdo/hujjat/:id". */
export interface SavdoHujjati {
  id: string;
  raqam: string;
  /** Absent for the first. */
  versiya?: number;
  sana: SanaKalit;
  /** Null when sold for cash without a customer. */
  mijoz: { id: string; ism: string } | null;
  broilerBatchId?: string | null;
  /** After all discounts. */
  jamiTiyin: number;
  tolanganTiyin: number;
  qarzTiyin: number;
  /** On the whole sale, beside those of the lines. */
  chegirmaTiyin: number;
  qaytarilganTiyin: number;
  muddat: SanaKalit | "" | null;
  holat: string;
  izoh: string | null;
  /** Where the payment went. */
  tolovKassaId?: string | null;
  bekor: { kim: string | null; qachon: string; sabab: string; tuzatishRaqam: string | null } | null;
  kalkTarix: { hodisalar: KalkHodisasi[]; sotuvchi: string | null; tasdiqVaqt: string } | null;
  qatorlar: SavdoHujjatQatori[];
  /** "PUL": money was paid back; anything else lowered the debt. */
  qaytarishlar: { id: string; raqam: string; summaTiyin: number; sana: SanaKalit; usul: string }[];
}

/** GET "/savdo/hujjat/:id/bekor-holat": may the sale be cancelled or edited, and what would that undo? */
export interface SotuvBekorHolati {
  mumkin: boolean;
  sabab: string | null;
  qarzdanChiqadiTiyin: number;
  pulQaytadiTiyin: number;
  avansQoladiTiyin: number;
}

/** POST "/savdo/hujjat/:id/bekor". */
export interface SotuvBekorJavobi {
  /** Paying the money back took an account below zero. */
  qoldiqManfiy: boolean;
}

/** GET "/savdo/qaytarish/:id". */
export interface SavdoQaytarishHujjati {
  raqam: string;
  manba: { id: string; raqam: string } | null;
  mahsulot: string | null;
  miqdor: number;
  /** The state of the goods, and where they went. */
  holati: string;
  ombor: string | null;
  summaTiyin: number;
  usul: string;
  pulTiyin: number;
  qarzdanTiyin: number;
  avansTiyin: number;
  sabab: string;
}

/** What became of money received beyond a changed total. */
export interface OrtiqchaIzi {
  summaTiyin: number;
  usul: "AVANS" | "QAYTARISH";
  kassaId: string | null;
}

export interface TarixIzi {
  /** "bekor", "tahrir" and "tahrirdan" mark the change of a version; anything else is a changed field. */
  maydon: string;
  yorliq: string;
  /** The kind of its values; "tizim" is never shown. */
  tur: string;
  oldingi: string | null;
  yangi: string | null;
  kim: string;
  rol?: string | null;
  qachon: string;
  sabab: string | null;
  versiya: number;
}

export interface HujjatVersiyasi {
  versiya: number;
  kim: string;
  yaratildi: string;
  jamiTiyin: number;
  ortiqcha: OrtiqchaIzi | null;
}

/** GET "/savdo/hujjat/:id/tarix"; the oldest trace comes first. */
export interface SavdoTarixi {
  raqam: string;
  izlar: TarixIzi[];
  versiyalar: HujjatVersiyasi[];
}
