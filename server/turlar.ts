import type { RolKaliti, RuxsatKaliti } from "@/access/ruxsat";
import type { EslatmaSozlama } from "@/data/tasks/javoblar";
import type { SanaKalit } from "@/domain/core/turlar";

/** The facts that the sample server keeps. What a screen asks for is worked out from them. */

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
  ombor: Mahsulot[];
  vazifalar: Vazifa[];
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
  /** Null until the arrival is written. */
  kelganBosh: number | null;
  yopilganSana: SanaKalit | null;
}

/** A layer or parent flock. */
export interface Poda {
  id: string;
  turi: "TUXUMCHI" | "ONA_PODA";
  kod: string;
  nom: string | null;
  rasm: string | null;
  xonaId: string;
  chiqqanSana: SanaKalit;
  tovuq: number;
  xoroz: number;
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
}

/** Money in whole tiyin; a negative balance is an advance. */
export interface Hamkor {
  id: string;
  nom: string;
  telefon: string | null;
  qarzTiyin: number;
  muddat: SanaKalit | null;
}

export interface PulHisobi {
  id: string;
  nom: string;
  turi: "NAQD" | "BANK" | "KARTA";
  qoldiqTiyin: number;
}

export interface Mahsulot {
  id: string;
  nom: string;
  birlik: "KG" | "DONA" | "LITR";
  qoldiq: number;
  /** The feed template that it stands for, where it is a feed. */
  templateKey: string | null;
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
