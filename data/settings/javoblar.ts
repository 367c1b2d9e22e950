import type { Yol } from "@/data/cache/yuklashTuri";
import type { EslatmaSozlama } from "@/data/tasks/javoblar";
import type { KalitNom, SanaKalit } from "@/domain/core/turlar";

/** Server paths of the settings pages, with what they answer and take. */
export const SOZLAMA_YOLI = {
  sozlamalar: "/sozlamalar" as Yol<XojalikSozlamasi>,
  xojalik: "/sozlamalar/xojalik",
  eslatma: "/sozlamalar/eslatma",
  xodimSanogi: "/xodimlar/sanoq" as Yol<XodimlarSanogi>,
  qadoqlar: "/qadoqlar" as Yol<QadoqlarJavobi>,
  qadoq: "/qadoq",
  murojaat: "/murojaat",
  murojaatMalumotnoma: "/murojaat/malumotnoma" as Yol<MurojaatMalumotnomasi>,
  murojaatlar: "/murojaatlar" as Yol<MurojaatQatori[]>,
  hujjatTarixi: (turi: string, id: string): Yol<HujjatTarixiJavobi> =>
    `/hujjat-tarixi/${encodeURIComponent(turi)}/${encodeURIComponent(id)}`,
} as const;

/** Whether employees who are held to places see the sales of other places. */
export const KORINISH_SOZLAMA_YOLI = "/sozlamalar/xodim-korinishi";

export interface XojalikSozlamasi {
  xojalik: {
    nom: string;
    valyuta: string;
    hudud?: string | null;
    vaqtMintaqasi: string;
    yonalishlar: string[];
    /** The region was found from the farm's saved location. */
    lokatsiyaBor: boolean;
  };
  tanlovlar: {
    vaqtMintaqalari: string[];
    yonalishlar: KalitNom[];
    hududlar?: string[];
    standartYemChegara: number;
  };
  eslatma: EslatmaSozlama;
  sonlar: { qadoqlar: number };
  xodim?: { cheklanganSavdoKorinadi: boolean } | null;
}

/** POST "/sozlamalar/eslatma". The threshold goes out as the text that was typed. */
export interface EslatmaTanasi extends Omit<EslatmaSozlama, "yemChegaraKun"> {
  yemChegaraKun: string | null;
}

/** POST "/sozlamalar/xodim-korinishi". */
export interface XodimKorinishiTanasi {
  cheklanganSavdoKorinadi: boolean;
}

export interface XodimlarSanogi {
  jami: number;
  /** Invitations that nobody has accepted yet. */
  kutilmoqda: number;
}

export interface QadoqYozuvi {
  id: string;
  nom: string;
  asosiyBirlik: "DONA" | "KG";
  /** Base units in one package. */
  sigim: number | null;
  izoh: string | null;
  faol: boolean;
}

export interface QadoqlarJavobi {
  qadoqlar: QadoqYozuvi[];
}

/** POST "/qadoq"; one without an id is new. */
export interface QadoqTanasi {
  id?: string;
  nom: string;
  asosiyBirlik: string;
  sigim: string;
  faol: boolean;
  izoh: string | null;
}

export interface MurojaatMalumotnomasi {
  turlar: KalitNom[];
  bolimlar: KalitNom[];
}

export interface MurojaatQatori {
  id: string;
  turi: string;
  raqam: string;
  sana: SanaKalit;
  /** Null for a request to delete the account. */
  bolim: string | null;
  holat: string;
}

/** POST "/murojaat". */
export interface MurojaatTanasi {
  turi: string;
  bolim: string | null;
  xabar: string;
  tasdiq?: boolean;
}

export interface MurojaatJavobi {
  /** All of the user's requests, the newest first. */
  royxat: MurojaatQatori[];
}

export interface HujjatTarixiJavobi {
  hujjat: { id: string; raqam: string; partiya?: string | null };
  yaratildi: { kim: string; vaqt: string };
  /** The values as they were first saved; empty while nothing has been corrected. */
  asl: { maydon: string; qiymat: string | null }[];
  tuzatishlar: {
    id: string;
    raqam: string;
    maydon: string;
    oldingi: string | null;
    yangi: string | null;
    kim: string;
    vaqt: string;
    sabab: string;
  }[];
}
