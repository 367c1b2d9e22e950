import type { RolKaliti, RuxsatKaliti } from "@/access/ruxsat";
import type { EslatmaSozlama } from "@/data/tasks/javoblar";
import type { VaznRejimi } from "@/domain/core/olchash";
import type { PartiyaBosqichi } from "@/domain/core/partiya";
import type { SanaKalit } from "@/domain/core/turlar";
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
  rasm: string | null;
}

export type Yonalish = "BROYLER" | "TUXUMCHI" | "ONA_PODA" | "INKUBATOR";

export interface Xojalik {
  id: string;
  nom: string;
  hudud: string | null;
  rang: string | null;
  rasm: string | null;
  arxiv: boolean;
  yonalishlar: Yonalish[];
  eslatma: EslatmaSozlama;
  xonalar: Xona[];
  partiyalar: Partiya[];
  podalar: Poda[];
  inkubatsiyalar: Inkubatsiya[];
  mijozlar: Hamkor[];
  taminotchilar: Hamkor[];
  hisoblar: PulHisobi[];
  mahsulotlar: Mahsulot[];
  omborlar: Ombor[];
  lotlar: Lot[];
  /** Expense categories; a category without a parent is a group. */
  toifalar: XarajatToifasi[];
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
}

/** A picture as the server hands it out. */
export interface Rasm {
  turi: string;
  baytlar: Uint8Array<ArrayBuffer>;
}

export interface Inkubatsiya {
  id: string;
  kod: string;
  apparat: string;
  qoyilganSana: SanaKalit;
  tuxum: number;
  /** The parent flock that laid the eggs. */
  onaPodaId?: string;
  /** A customer's eggs. */
  mijozniki?: boolean;
  /** Absent until the hatch is entered. */
  chiqish?: {
    uruglangan: number | null;
    uruglanganBahoMi: boolean;
    chiqqanJami: number;
    soglom: number;
    saralangan: number;
  };
}

export interface Hamkor {
  id: string;
  nom: string;
  telefon: string | null;
}

export interface PulHisobi {
  id: string;
  nom: string;
  turi: PulHisobTuri;
  /** Whether the balance may go below zero. */
  manfiyRuxsat: boolean;
  active: boolean;
  rekvizit: string | null;
}

export interface Mahsulot {
  id: string;
  nom: string;
  /** A key of `MAHSULOT_TOIFALARI`. */
  toifa: string;
  birlik: "KG" | "DONA" | "LITR";
  /** The feed template that it stands for, where it is a feed. */
  templateKey: string | null;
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
