import type { KursTuri } from "@/data/water/javoblar";
import type { VaznJoyi, VaznUsuli } from "@/domain/core/olchash";
import type { KursDozasi } from "@/domain/core/suvKursi";
import type { BoshHodisaTuri, DavrKalit, SanaKalit } from "@/domain/core/turlar";
import type { VaksinaHolati } from "@/domain/core/vaksina";
import type { PUL_HUJJAT_TURLARI, PulYonalishi } from "@/domain/trade/pulHujjat";
import type { Rasm } from "../turlar";

/** One change of a record: a correction of a field, or its void under the field name "bekor". */
export interface Iz {
  id: string;
  maydon: string;
  eski: unknown;
  yangi: unknown;
  sabab: string | null;
  kimId: string;
  lahza: number;
}

/** What every record of the ledger has. */
export interface YozuvAsosi {
  id: string;
  /** The day it counts for; `lahza` is when it was written, and orders the records of one day. */
  sana: SanaKalit;
  lahza: number;
  kimId: string;
  /** The record that this one belongs to, as the sale that took the birds: voided along with it. */
  asosId: string | null;
  izoh: string | null;
  /** Ids of its photos. */
  fotolar: string[];
  /** Oldest first. */
  izlar: Iz[];
  /** A void record stays in lists, and counts in no sum. */
  bekor: boolean;
}

/** What happens to a batch, a flock or an incubation, kind by kind. A new kind is one more line here. */
export interface HodisaTurlari {
  BOSH: {
    turi: BoshHodisaTuri;
    bosh: number;
    jins?: "URGOCHI" | "XOROZ";
    sabab?: string | null;
    /** Of moved birds, all together. */
    vaznMing?: number | null;
    /** The purchase that an arrival came with. */
    xaridId?: string;
    /** Part of the day's record, and no loss entered on its own. */
    kunlik?: boolean;
    /** Who got the chicks of an incubation, a batch or a customer, and who answers for it. */
    manzilId?: string;
    masulId?: string;
  };
  YEM: { mahsulotId: string | null; ming: number };
  SUV: {
    ming: number;
    /** The courses that were in it, and how much of each, in g or ml. */
    kurslar?: string[];
    /** Water given in a vaccination; ordinary water without it. */
    suvTuri?: "VAKSINA" | "TOZA";
    aralashma?: { kursId: string; miqdor: number | null; chiqimMing: number; kamomadMatn?: string }[];
  };
  /** An additive that goes into the water for some days. Instants are ISO text. */
  KURS: {
    nom: string;
    turi: KursTuri;
    rang: string;
    harf: string | null;
    doza: KursDozasi;
    boshlandi: string;
    tugaydi: string | null;
    toxtatildi: string | null;
    sotuvCheklovi: SanaKalit | null;
    mahsulotId: string | null;
    versiya: number;
  };
  /** A vaccination through the water, which waits for it and then drinks it. Instants are ISO text. */
  VAKSINA: {
    holat: VaksinaHolati;
    versiya: number;
    vaksinaNom: string;
    litr: number;
    flakonSoni: number;
    mahsulotId: string | null;
    neyt: { nom: string; gramm: number };
    suvsizBoshlandi: string;
    ichishBoshlandi: string | null;
    ichildi: string | null;
    suvsizDaq: number;
    ichishDaq: number;
    /** Until then the additives stay out of the water. */
    kursQaytish: string | null;
  };
  /** `manba` is "KUNLIK_QAYD" when it came with the day's record. */
  HARORAT: { haroratC: number; manba?: string };
  VAZN: {
    /** "HH:MM" of the weighing. */
    vaqt: string | null;
    joy: VaznJoyi | null;
    usul: VaznUsuli;
    jamiMing: number;
    olchanganBosh: number;
    tortishlar?: { ming: number; vaqt: string }[];
  };
  /** A layer flock's eggs are whole or not; a parent flock's whole ones go to the incubator or to food. */
  TUXUM: { smena: string; butun: number; singan: number; brak: number; inkubatsiyaga?: number };
  /** Eggs held to the light: a full check takes `ajratilgan` out. `soat` is "HH:MM", here and below. */
  OVOSKOP: {
    soat: string;
    lotok: string;
    usul: string;
    qamrov: string;
    tekshirilgan: number;
    tiniq: number;
    toxtagan: number;
    ajratilgan: number;
  };
  /** What was read off an incubator by hand, as decimal texts. */
  MUHIT: { soat: string; haroratC: string; namlik: string; aylantirish: string; favqulodda: string };
  /** Eggs that went on to the hatcher. */
  INK_KOCHIRISH: { soat: string; apparatId: string; miqdor: number; lotoklar: string };
  /** The healthy chicks also arrive as heads. */
  CHIQISH: { uruglangan: number | null; chiqqanJami: number; soglom: number; saralangan: number };
  IZOH: { matn: string };
  /** Meat on the scale, under the id of its slaughter or of the sale on its way. A correction is a row of its own. */
  TORTISH: {
    /** The meat lot, which has its slaughter's id. */
    lotId: string;
    mahsulot: string;
    holat: "FAOL" | "BEKOR" | "TUZATILDI";
    usul: "BRUTTO_TARA" | "SOF";
    ming: number;
    ifoda: string | null;
    versiya: number;
    sabab: string | null;
    /** The sale that took it. */
    savdoId: string | null;
  };
  /** A treatment, a vaccine or an observation. */
  SALOMATLIK: {
    turi: string;
    vosita: string;
    miqdorMatn: string | null;
    mutaxassis: string;
    cheklovTugashi: SanaKalit | null;
  };
}
export type HodisaTuri = keyof HodisaTurlari;
export type Hodisa<T extends HodisaTuri = HodisaTuri> = {
  [K in T]: YozuvAsosi & { tur: K; birlikId: string } & HodisaTurlari[K];
}[T];

/** Stock that came or went. Quantities are thousandths of the product's unit. */
export interface OmborYozuvi extends YozuvAsosi {
  tur: "OMBOR";
  mahsulotId: string;
  omborId: string;
  lotId: string | null;
  turi: "KIRIM" | "QAYTARISH" | "CHIQIM";
  ming: number;
  /** The kind of document behind it, as `domain/trade/omborHujjati` names them. */
  hujjatTuri: string | null;
  /** The batch or flock that it went to. */
  birlikId: string | null;
  qiymatTiyin: number | null;
}

/** Money that came or went. */
export interface PulYozuvi extends YozuvAsosi {
  tur: "PUL";
  /** Null moves no cash: an advance that is set off against a debt, a debt written off. */
  hisobId: string | null;
  turi: PulYonalishi;
  summaTiyin: number;
  pulTuri: keyof typeof PUL_HUJJAT_TURLARI;
  /** The document that it pays or pays back. Without one, the money is the party's advance. */
  hujjatId: string | null;
  hamkorId: string | null;
  xodimId: string | null;
}

/** The side that a document's debt stands on; null for documents that owe nothing. */
export const HUJJAT_TOMONI = {
  SAVDO: "MIJOZ",
  /** What a customer owed when the books were opened. */
  OLINADIGAN_QARZ: "MIJOZ",
  XARID: "TAMINOTCHI",
  XARAJAT: "TAMINOTCHI",
  BERILADIGAN_QARZ: "TAMINOTCHI",
  /** Goods of a purchase that came in: only these are owed for. */
  QABUL: null,
  /** Goods of a sale or a purchase that went back. */
  QAYTARISH: null,
  /** What won't come any more of an order. */
  QOLDIQ_BEKOR: null,
  BUYURTMA: null,
  SOYISH: null,
  /** One payment, which may be spread over several documents. */
  TOLOV: null,
  /** A transfer, the owner's money, an opening balance: `pulTuri` says which. */
  PUL: null,
  SANASH: null,
  /** Stock that was moved, counted or written off by hand. */
  OMBOR: null,
} as const satisfies Record<string, "MIJOZ" | "TAMINOTCHI" | null>;
export type HujjatTuri = keyof typeof HUJJAT_TOMONI;
export type Tomon = "MIJOZ" | "TAMINOTCHI";

export interface HujjatQatori {
  id: string;
  nom: string;
  /** The line of the linked document that this one receives, returns or delivers. */
  asosQatorId?: string | null;
  mahsulotId?: string | null;
  lotId?: string | null;
  /** The batch or flock that it was sold from, or is a cost of. */
  birlikId?: string | null;
  ming?: number | null;
  birlik?: string | null;
  bosh?: number | null;
  narxTiyin?: number | null;
  summaTiyin: number;
}

export interface Hujjat extends YozuvAsosi {
  tur: "HUJJAT";
  turi: HujjatTuri;
  /** "S-0042": what people call it. */
  raqam: string;
  /** The document that this one receives, returns or delivers. */
  hujjatId: string | null;
  hamkorId: string | null;
  xodimId: string | null;
  muddat: SanaKalit | null;
  qatorlar: HujjatQatori[];
  /** Kind of a money document: a key of `CASH_DOC_TURLARI`. */
  pulTuri?: string;
  /** Section of a purchase, where its lines don't say it: "JOJA" for chicks. */
  bolim?: string;
  /** Category of an expense. */
  toifaId?: string | null;
  /** The month that a wage is for. */
  davr?: DavrKalit | null;
  /** Whatever else its own area keeps with it; that area's route file types it. */
  tafsilot?: unknown;
}

export type Yozuv = Hodisa | OmborYozuvi | PulYozuvi | Hujjat;

/** A farm's ledger: read it by the functions of `hisob.ts`, write it by a `Yozuvchi`. */
export interface Daftar {
  /** By `hodisaKaliti`. */
  hodisalar: Map<string, Hodisa[]>;
  /** By product. */
  ombor: Map<string, OmborYozuvi[]>;
  pul: PulYozuvi[];
  hujjatlar: Hujjat[];
  idlar: Map<string, Yozuv>;
  /** Photos of the records. */
  fotolar: Map<string, Rasm>;
  /** Takes the running write back, last step first. */
  ortga: (() => void)[];
}

/** Records of one kind of one unit stand together: a flock of two years has thousands. */
export const hodisaKaliti = (birlikId: string, tur: HodisaTuri) => `${tur}:${birlikId}`;

export const yangiDaftar = (): Daftar => ({
  hodisalar: new Map(),
  ombor: new Map(),
  pul: [],
  hujjatlar: [],
  idlar: new Map(),
  fotolar: new Map(),
  ortga: [],
});
