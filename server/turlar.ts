import type { RolKaliti, RuxsatKaliti } from "@/access/ruxsat";
import type { YangiXojalikTanasi } from "@/data/farms/javoblar";
import type { QadoqYozuvi } from "@/data/settings/javoblar";
import type { EslatmaSozlama } from "@/data/tasks/javoblar";
import type { VaznRejimi } from "@/domain/core/olchash";
import type { PartiyaBosqichi } from "@/domain/core/partiya";
import type { SanaKalit } from "@/domain/core/turlar";
import type { Yonalish } from "@/domain/core/yonalish";
import type { PulHisobTuri } from "@/domain/trade/mablag";
import type { XarajatToifasi } from "@/domain/trade/xaridXarajat";
import type { Daftar } from "./ledger/turlar";

/** What the sample server keeps beside the ledger. What a screen asks for is worked out from both. */

export interface Foydalanuvchi {
  id: string;
  ism: string;
  login: string;
  telefon: string;
  parol: string;
  parolAlmashtirsin: boolean;
  rol: RolKaliti;
  /** The user's own keys; empty stands for the role's. */
  ruxsatlar: RuxsatKaliti[];
  qatorTaqiqlari: string[];
  xojaliklar: string[];
  /** Where a person held to places works; nothing at all is everywhere. */
  joylar: { xonalar: string[]; partiyalar: string[]; podalar: string[] };
  rasm: string | null;
  /** False while the access is stopped. */
  active: boolean;
  oxirgiKirish: number | null;
  /** What happened to the account, oldest first. */
  tarix: HisobHodisasi[];
}

/** As an audit record keeps it: what `auditMatni` reads. */
export interface HisobHodisasi {
  id: string;
  turi: string;
  vaqt: number;
  kim: string;
  oldingi: unknown;
  keyingi: unknown;
}

export interface Xojalik {
  id: string;
  nom: string;
  hudud: string | null;
  /** Where it stands, as the phone has measured it. */
  lokatsiya?: YangiXojalikTanasi["lokatsiya"];
  /** Of a first farm, which is described whole. */
  masul?: string | null;
  manzil?: string | null;
  rang: string | null;
  rasm: string | null;
  arxiv: boolean;
  yonalishlar: Yonalish[];
  vaqtMintaqasi: string;
  eslatma: EslatmaSozlama;
  qadoqlar: QadoqYozuvi[];
  /** Whether people held to places see the sales of others. */
  cheklanganSavdoKorinadi: boolean;
  xonalar: Xona[];
  partiyalar: Partiya[];
  podalar: Poda[];
  apparatlar: Apparat[];
  inkubatsiyalar: Inkubatsiya[];
  mijozTuxumlari: MijozTuxumi[];
  mijozlar: Hamkor[];
  taminotchilar: Hamkor[];
  hisoblar: PulHisobi[];
  mahsulotlar: Mahsulot[];
  omborlar: Ombor[];
  lotlar: Lot[];
  /** Expense categories; a category without a parent is a group. */
  toifalar: (XarajatToifasi & { yashirin?: boolean; tartib?: number })[];
  vazifalar: Vazifa[];
  /** All that happened, and so every figure: heads, stock, money, debts. */
  daftar: Daftar;
}

export interface Xona {
  id: string;
  nom: string;
  sigim: number | null;
}

/** A broiler batch. */
export interface Partiya {
  id: string;
  kod: string;
  nom: string | null;
  rasm: string | null;
  nasl: string;
  xonaId: string;
  kelganSana: SanaKalit;
  jojaYoshiKun: number;
  bosqich: PartiyaBosqichi;
  vaznRejimi: VaznRejimi;
  /** The last closing; it stays when the batch is opened again, so `bosqich` says whether it is closed. */
  yopilganSana: SanaKalit | null;
  /** How many documents the farm had at the last closing: those after them change the sealed result. */
  muhrSoni?: number;
  /** Both confirmed by hand before the closing. */
  qoldiqTekshirildi: boolean;
  xarajatTaqsimlandi: boolean;
}

/** A layer or parent flock. */
export interface Poda {
  id: string;
  turi: "TUXUMCHI" | "ONA_PODA";
  kod: string;
  nom: string | null;
  rasm: string | null;
  xonaId: string;
  /** The day of hatching, from which weeks are counted; and the day it moved in. */
  chiqqanSana: SanaKalit;
  joylashganSana: SanaKalit;
  yopilganSana: SanaKalit | null;
  nasl?: string | null;
  /** The document that the birds came with. */
  manbaHujjat?: string | null;
  /** Of a parent flock: a key of `ONA_PODA_YONALISHLARI`, the first unless given. */
  yonalish?: string;
}

/** A picture as the server hands it out. */
export interface Rasm {
  turi: string;
  baytlar: Uint8Array<ArrayBuffer>;
}

/** An incubator machine. How full it is follows from the settings that are in it. */
export interface Apparat {
  id: string;
  nom: string;
  /** A key of `APPARAT_VAZIFALARI`. */
  vazifa: string;
  /** In eggs. */
  sigim: number;
  joylashuv: string;
  lotoklar: string | null;
  masulId: string | null;
  /** A key of `APPARAT_HOLATLARI`. */
  holat: string;
  oxirgiXizmat: { sana: SanaKalit; matn: string } | null;
}

/** A customer's eggs, taken in to be hatched as a service. They never enter the stock. */
export interface MijozTuxumi {
  id: string;
  lot: string;
  mijozId: string;
  sana: SanaKalit;
  soni: number;
  nasl: string | null;
  izoh: string | null;
  /** The document that the agreed price is owed on. */
  hujjatId: string;
}

/** One setting of eggs. What was done to it stands in the ledger under its id, and so do its healthy chicks. */
export interface Inkubatsiya {
  id: string;
  kod: string;
  apparatId: string;
  qoyilganSana: SanaKalit;
  /** "HH:MM". */
  soat: string;
  lotoklar: string;
  kochirishReja: SanaKalit;
  chiqishReja: SanaKalit;
  /** Each of either a lot of hatching eggs or a customer's. */
  manbalar: { id: string; lotId: string | null; mijozQabulId: string | null; miqdor: number }[];
}

export interface Hamkor {
  id: string;
  nom: string;
  telefon: string | null;
  manzil?: string | null;
  /** Whom to ask for. */
  masul?: string | null;
  izoh?: string | null;
  /** Of a customer who also sells to the farm: his record as a supplier. */
  taminotchiId?: string | null;
}

export interface PulHisobi {
  id: string;
  nom: string;
  turi: PulHisobTuri;
  /** Whether the balance may go below zero. */
  manfiyRuxsat: boolean;
  active: boolean;
  rekvizit: string | null;
  /** Missing, like the next, on accounts as old as the farm. */
  masulId?: string;
  ochildi?: { lahza: number; kimId: string };
}

export interface Mahsulot {
  id: string;
  nom: string;
  /** A key of `MAHSULOT_TOIFALARI`. */
  toifa: string;
  birlik: "KG" | "DONA" | "LITR";
  /** The feed template that it stands for, where it is a feed. */
  templateKey: string | null;
  /** The phase that a feed without a template was given by hand. */
  fazaKalit?: string | null;
  /** A glyph that the farm chose for it. */
  ikonka?: string | null;
  /** The stock below which it runs low. */
  minimalMing?: number | null;
  /** A key of `QADOQLAR`, and how much of the unit it holds. */
  qadoq?: string | null;
  sigimMing?: number | null;
  /** Every receipt is a lot of its own. */
  lotHisobi?: boolean;
  /** Where it lies unless somebody says otherwise. */
  omborId?: string | null;
}

/** Goods that came in together, as the eggs of one collection. What is left of them is a sum over the ledger. */
export interface Lot {
  id: string;
  kod: string;
  mahsulotId: string;
  sana: SanaKalit;
  /** The batch or flock that it comes from. */
  birlikId: string | null;
  /** Whatever else its own area keeps with it. */
  tafsilot?: unknown;
}

/** A store. The feed of a house lies in a store of its own. */
export interface Ombor {
  id: string;
  nom: string;
  /** A key of `OMBOR_TURLARI`. */
  turi: string;
  xonaId: string | null;
}

export interface Vazifa {
  id: string;
  nom: string;
  muddat: number;
  eslatmaDaqiqa: number | null;
  partiyaId: string | null;
  masulId: string | null;
  takror: string;
  izoh: string | null;
  bajarildi: number | null;
}
