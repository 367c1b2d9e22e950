import type { BosqichHolati } from "@/domain/core/partiya";
import type { BoshHodisaTuri, MeyorRangi, SanaKalit } from "@/domain/core/turlar";
import type { PartiyaPuli } from "@/domain/trade/partiyaPulJavobi";

/** GET "/podalar": the farm's units and houses. The batch lists ask for it by direction and search too. */
export interface PodalarJavobi {
  /** Units of each direction. */
  turSonlari?: Partial<Record<PodalarQatori["turi"], number>>;
  jami?: PodalarJamisi;
  birliklar: PodalarQatori[];
  /** The same units by house. */
  xonaGuruhlari?: XonaGuruhi[];
  boshXonalar: BoshXona[];
  inkubatorlar: { id: string; kod: string; holatMatni: string }[];
}

export interface PodalarQatori {
  id: string;
  turi: "BROYLER" | "TUXUMCHI" | "ONA_PODA";
  kod: string;
  /** The display name, which users may change; the code stays. */
  nom: string | null;
  /** Server path of the photo. */
  rasm: string | null;
  roomId: string | null;
  xona: string | null;
  /** Broiler batches count days, flocks weeks. */
  yoshKun: number | null;
  yoshHafta: number | null;
  faol: boolean;
  /** What has become of a unit that is no longer active. */
  holatMatni: string | null;
  /** Null when unknown or not for this user's eyes. */
  tirikBosh: number | null;
}

export interface PodalarJamisi {
  tirikBosh: number | null;
  tirikBoshYashirin: boolean;
  faolPartiya: number;
  ochiqPartiya?: number;
  boshXona: number;
}

export interface XonaGuruhi {
  /** Null for the units without a house. */
  roomId: string | null;
  nom: string;
  qatorIdlar: string[];
  tirikBosh: number | null;
  tirikBoshYashirin: boolean;
}

export interface BoshXona {
  id: string;
  nom: string;
  /** In heads; null when not set. */
  sigim: number | null;
}

/** POST "/broyler/tez": the server names the batch and, without a house, picks one. */
export interface TezPartiyaSorovi {
  tirikQabul: null;
  nom: null;
  xonaNomi: null;
  xonaId?: string;
}

/** The answer of POST "/broyler/tez". */
export interface PartiyaYaratildi {
  id: string;
}

/**
 * GET "/broyler/:id", with "?sana=" for a past day: a batch on one day. A field that may be missing is hidden from
 * this user; null is a figure that nobody has entered or that can't be worked out.
 */
export interface PartiyaKorinishi {
  partiya: {
    id: string;
    kod: string;
    nom: string | null;
    nasl: string | null;
    xona: string | null;
    /** The house: as a place to move birds from, and as something to rename. */
    roomId: string | null;
    xonaId?: string | null;
    boshlanganSana: SanaKalit;
    /** On the day shown. */
    yoshKun: number | null;
    /** "YOPILDI" is a closed batch, for which `PartiyaBosqichi` has no name. */
    bosqich: string;
    holatMatni: string;
    kunlikQaydKutiladi: boolean;
    vaznRejimi: string;
  };
  bugungiQayd: PartiyaQaydi;
  bugungiVazn: { g: number; meyorG: number | null; holat: MeyorRangi | null; matn: string } | null;
  yemZaxirasi?: PartiyaYemZaxirasi;
  /** Only `tirikBosh` for a user who may see no more. */
  balans?: PartiyaBalansi;
  /** Feeds that can be given. */
  yemTurlari: { id: string; nom: string; qoldiqKg: number | null }[];
  oxirgiYemMahsulotId: string | null;
  kunMeyori?: { yemKg: number | null; suvLitr: number | null };
  bosqichlar: { kalit: string; nom: string; holat: BosqichHolati }[];
}

export interface PartiyaQaydi {
  /** Null while the day has no record. */
  id: string | null;
  sana: SanaKalit;
  yemKg?: number | null;
  yemSoni: number;
  suvLitr?: number | null;
  suvSoni: number;
  nobud?: number | null;
  /** Entered on their own, outside the day's record. */
  alohidaNobud: number | null;
  alohidaSaralandi: number | null;
  izoh: string | null;
  haroratC: number | null;
  haroratSoni: number;
}

/** The feed of the batch's house. */
export interface PartiyaYemZaxirasi {
  yemNom: string;
  qoldiqKg: number | null;
  /** How long it lasts. */
  kun: number | null;
  xonaKg: number | null;
  /** Until the slaughter. */
  yetadi: boolean;
  kam: boolean;
  /** This user sees no more than whether it runs low. */
  cheklangan: boolean;
}

export interface PartiyaBalansi {
  tirikBosh?: number | null;
  keldi?: number | null;
  nobud?: number | null;
  /** In percent. */
  nobudUlush?: number | null;
  tirikSotildi?: number | null;
  soyildi?: number | null;
  kochirilibKetdi?: number | null;
  ogohlantirishlar?: string[];
}

/** GET "/broyler/:id/yopish", and the `korinish` of what is done there. */
export interface YopishKorinishi {
  partiya: { kod: string; nom: string | null; holatMatni: string; bosqich: string };
  /** The one stage that the batch may move to now. */
  keyingiBosqich?: string | null;
  /** Null when unknown; this and the debts are absent where the user may not see them. */
  tirikBosh?: number | null;
  qoldiqTekshirildi: boolean;
  xarajatTaqsimlandi: boolean;
  olinadiganQarzTiyin?: number;
  beriladiganQarzTiyin?: number | null;
  yakunlash: { mumkinmi: boolean; sabablar: string[] };
  /** Stays when the batch is opened again: `bosqich` says whether it is closed. */
  yopilganSana: SanaKalit | null;
  ogohlantirish?: string | null;
}

/** POST "/broyler/:id/bosqich", "…/yopish-sharti" and "…/qayta-ochish": each sends what it is about. */
export interface YopishTanasi {
  keyingi?: string | null;
  qoldiqTekshirildi?: true;
  xarajatTaqsimlandi?: true;
  sabab?: string;
}

/** POST "/broyler/:id/kochirish". */
export interface KochirishTanasi {
  sana: SanaKalit;
  manzilRoomId: string | null;
  bosh: number | null;
  vaznKg: number | null;
  sabab: string;
  masulUserId: string | null;
}

/** PATCH "/broyler/:id/nom" and "/xonalar/:id/nom". */
export interface NomTanasi {
  nom: string;
}

/** POST "/poda/boshlangich": birds that stood in a house when the books were opened. */
export interface PodaBoshlangichTanasi {
  yonalish: "BROYLER" | "TUXUMCHI" | "ONA_PODA";
  hisobSana: SanaKalit;
  roomId: string;
  /** Null for a batch, which the server names. */
  kod: string | null;
  /** Heads as decimal text; for a batch all of them are here. */
  urgochi: string;
  erkak: string | null;
  chiqishSana: SanaKalit;
  taxminiy: boolean;
  taxminSabab: string | null;
  qiymatTiyin: number;
  dalil: string;
}

/** GET "/broyler/:id/tarix": what happened to a batch's heads after their arrival. */
export interface PartiyaTarixi {
  kod: string;
  keldi: number;
  boshlanganSana: SanaKalit;
  kelishdaNobud?: number | null;
  hodisalar: TarixHodisasi[];
}

export interface TarixHodisasi {
  id: string;
  turi: BoshHodisaTuri;
  nom: string;
  sana: SanaKalit;
  izoh?: string | null;
  bosh: number;
  bekor: boolean;
  /** The heads that a voided event had. */
  bekorOldingi?: number | null;
}

/** GET "/broyler/:id/analitika?bolim=pul". */
export interface PartiyaPulJavobi {
  partiya?: { kod: string };
  /** Drawn only after a look at its shape. */
  pul?: PartiyaPuli | null;
  /** About this batch, and about the farm's units. */
  ogohlantirishlar?: PulOgohi[];
  umumiyOgohlantirishlar?: PulOgohi[];
}

export interface PulOgohi {
  /** "JOJA_NARXI": the chick price is missing. */
  kalit: string;
  matn: string;
}

const partiyaYoli = (batchId: string) => `/broyler/${encodeURIComponent(batchId)}`;

export const PARTIYA_YOLI = {
  pul: (batchId: string) => `${partiyaYoli(batchId)}/analitika?bolim=pul`,
  tarix: (batchId: string) => `${partiyaYoli(batchId)}/tarix`,
  yopish: (batchId: string) => `${partiyaYoli(batchId)}/yopish`,
};

/** The analytics of the day that a weighing's draft is for. */
export function vaznAnalitikaYoli(batchId: string, qoralama: { sana: SanaKalit } | null): string | null {
  if (qoralama == null) return null;
  const { sana } = qoralama;
  return `${partiyaYoli(batchId)}/analitika?bolim=vazn&dan=${sana}&gacha=${sana}`;
}
