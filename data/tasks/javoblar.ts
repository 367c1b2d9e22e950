import type { SanaKalit } from "@/domain/core/turlar";

/** One task of the farm, as GET "/vazifalar" lists them; times are ISO texts. */
export interface VazifaYozuvi {
  id: string;
  nom: string;
  muddat: string;
  eslatmaVaqti: string | null;
  eslatmaDaqiqa: number | null;
  /** "OCHIQ", "KECHIKDI" or "BAJARILDI"; any other value counts as not open. */
  holat: string;
  partiya: { id: string; kod: string } | null;
  jojaKuni: number | null;
  /** Null when the task is for everybody. */
  masul: string | null;
  masulId?: string | null;
  xona?: string;
  bajarildi?: { vaqt: string };
}

/** The body of POST "/vazifa". */
export interface YangiVazifa {
  sana: string;
  nom: string;
  muddatSoat: string;
  takror: string;
  broilerBatchId?: string;
  muddatSana?: string;
  jojaKuni?: number;
  eslatmaDaqiqa: number | null;
  masulUserId?: string;
  izoh?: string;
}

/** A task that the server finds by itself; part of the day's data. */
export interface AvtoVazifa {
  turi: string;
  matn: string;
  /** Absent when it concerns the whole farm. */
  birlikId?: string;
  tugashSana?: SanaKalit;
  otishSana?: SanaKalit;
  templateKey?: string;
  yemNom?: string;
  kamKg?: number;
  roomId?: string;
  productId?: string;
}

/** The farm's reminder settings. */
export interface EslatmaSozlama {
  qaydVaqti: string;
  /** Null means the standard threshold. */
  yemChegaraKun: number | null;
  qarzEslatmaKun: number;
  inkubatorEslatma: boolean;
  /** Quiet hours, HH:MM; both null when there are none. */
  tinchBoshi: string | null;
  tinchOxiri: string | null;
}
