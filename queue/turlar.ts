/** What the offline write queue keeps and what its routes tell of themselves. */

/** The owner of one queue. */
export interface NavbatKaliti {
  tenantId?: string;
  userId: string;
  xojalikId: string;
}

/** The owner without the farm: who may change and send an entry. */
export interface YozuvEgasi {
  tenantId: string | null;
  userId: string;
}

export interface KorinishQatori {
  yorliq: string;
  qiymat: string;
}

/** The readable copy of a write, for the lists of unsent records. */
export interface YozuvKorinishi {
  sarlavha: string;
  qatorlar: KorinishQatori[];
  summaTiyin?: number;
  tur?: string;
}

/** Waiting to be sent; held back by an earlier failed one of the same counterparty; failed, the user must act. */
export type NavbatHolati = "KUTMOQDA" | "BLOK" | "XATO";

export type NavbatUsuli = "POST" | "PATCH";

export interface NavbatYozuvi {
  id: string;
  /** The order of sending. */
  seq: number;
  marshrut: string;
  usul: NavbatUsuli;
  yol: string;
  tana: unknown;
  idempotencyKey: string;
  yaratildi: string;
  /** A letter, a colon and an id: "m:" customer, "t:" supplier, "x:" employee, "e:" owner, "p:" batch. */
  kontragent: string | null;
  urinishlar: number;
  oxirgiUrinish: string | null;
  /** Null before the first attempt and when no answer came. */
  oxirgiStatus: number | null;
  oxirgiKod: string | null;
  /** How often the server itself has failed at it. */
  serverXatosi: number;
  /** The server may have applied the write without the app knowing. */
  noaniq: boolean;
  noaniqVaqt: string | null;
  /** Checks made since the uncertainty began. */
  tekshiruv: number;
  holat: NavbatHolati;
  xato: string | null;
  /** The failed entry that holds this one back. */
  blokId: string | null;
  korinish: YozuvKorinishi;
}

/** The whole content of one owner's queue file. */
export interface NavbatHujjati extends NavbatKaliti {
  v: 3;
  keyingiSeq: number;
  royxat: NavbatYozuvi[];
}

/** A write as its sender hands it over. */
export interface YangiNavbatYozuvi {
  id: string;
  marshrut: string;
  yol: string;
  tana: unknown;
  idempotencyKey: string;
  yaratildi: string;
  korinish: YozuvKorinishi;
}

/** A kind of write that may wait on the device. */
export interface NavbatMarshruti {
  /** The path template, "/broyler/:id/yem". */
  kalit: string;
  nom: string;
  guruh: string;
  /** At most this many entries of the group in one queue. */
  guruhMax?: number;
  usul: NavbatUsuli;
  /** Changes cash balances. */
  kassagaTasir: boolean;
  /** A refusal may be corrected or believed although an earlier attempt got no answer. */
  ertaTakror?: boolean;
  /** Entries of one counterparty leave in order; a failed one holds the later ones back. */
  kontragentKaliti?: (tana: unknown, yol: string) => string | null;
  /** The body that would be accepted in place of the refused one. */
  xatoTuzat?: (rad: { tana: unknown; kod: string | null; xato: string | null }) => unknown;
  natijaXabari?: (yozuv: NavbatYozuvi, javob: unknown) => string | null;
  /** What `natijaXabari` tells, without names and sums: for a phone whose owner has set a PIN. */
  yashirinXabar?: string;
  tanaTekshir?: (tana: unknown) => string | null;
  tahrirMarshruti?: string;
}

export interface NavbatReyestri {
  /** By `kalit`, in the order of the route table. */
  marshrutlar: ReadonlyMap<string, NavbatMarshruti>;
}

/** What became of one attempt; `status` is null when no answer came and 200 for every success. */
export interface NavbatJavobi {
  status: number | null;
  kod?: string | null;
  xabar: string;
  javob?: unknown;
  xatoObyekt?: unknown;
  retryAfterMs?: number | null;
}

export type Yuboruvchi = (yozuv: NavbatYozuvi) => Promise<NavbatJavobi>;

/** Files of the documents folder, each replaced whole. */
export interface NavbatIO {
  oqi(nom: string): string | null;
  yoz(nom: string, matn: string): void;
  ochir(nom: string): void;
  /** Keeps a copy of an unreadable text beside its file; false when this very text is already kept. */
  zaxira(nom: string, matn: string): boolean;
}
