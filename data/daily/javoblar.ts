import type { BoshKunJami, TurBoshi } from "@/domain/core/boshHodisa";
import type { HaroratHolati, HaroratYonalishi } from "@/domain/core/harorat";
import type { HaroratIzi, HaroratOlchovi } from "@/domain/core/haroratYozuvi";
import type { ZaxiraOgohi } from "@/domain/core/sarf";
import type { BoshHodisaTuri, SanaKalit } from "@/domain/core/turlar";
import type { VaznOlchovi } from "@/domain/core/vaznTuzatishi";
import type { YozuvIzi } from "@/domain/core/yozuvAmali";
import type { YozuvHolati } from "@/domain/core/yozuvHolati";
import type { JojaXaridiTanasi, TashishTanasi } from "@/domain/trade/jojaXaridi";
import type { PartiyaKorinishi } from "../batches/javoblar";
import type { SuvsizOraliq, SuvYozuviQismi } from "../water/javoblar";
import type { SuvKursQismi } from "../water/kurslar";

/** The batch as the pages of its records name it. */
export interface QaydPartiyasi {
  id: string;
  kod: string;
  xona: string | null;
  yoshKun: number | null;
  kunlikQaydKutiladi: boolean;
  holatMatni: string;
}

/** The flock as the pages of its records name it. */
export interface QaydPodasi {
  id: string;
  kod: string;
  xona: string | null;
  /** In the answer's `yoshBirlik`. */
  yosh: number | null;
  turiMatni: string;
  ochiq: boolean;
  holatMatni: string;
}

/** When and by whom a record was written, in Tashkent time. */
export interface YozilganVaqt {
  yozilganSana: SanaKalit;
  yozilganSoat: string;
  kim: string | null;
}

/** What the record of one thing carries beside its figure. */
export interface IzohliQaydTanasi {
  sana: SanaKalit;
  izoh: string | null;
  fotolar: readonly object[];
}

// ——— The day's record ———

/** POST "/broyler/:id/kunlik-qayd": whatever was entered of the day. The courses' part only goes with water. */
export interface KunlikQaydTanasi extends Partial<SuvKursQismi> {
  sana: SanaKalit;
  yemKg?: number;
  yemMahsulotId?: string;
  suvLitr?: number;
  /** The day's first figure of deaths; every later one is an addition. */
  nobud?: number;
  nobudQoshish?: number;
  haroratC?: number;
  izoh?: string;
  /** The user was told that the day has its deaths, and means these too. */
  ziddiyatTasdiq?: true;
}

// ——— Feed and water ———

/** GET "/podalar/:id/sarf": what the feed page reads of a flock. */
export interface PodaSarfOynasi {
  poda: QaydPodasi;
  yoshBirlik: "hafta" | "kun";
  bugungiQayd: {
    sana: SanaKalit;
    yemKg: number | null;
    yemSoni: number;
    suvLitr: number | null;
    suvSoni: number;
  };
  yemTurlari: { id: string; nom: string; qoldiqKg: number | null }[];
  oxirgiYemMahsulotId: string | null;
}

/** One giving of feed or water. */
export interface SarfYozuvi extends YozilganVaqt, SuvYozuviQismi {
  id: string;
  sana: SanaKalit;
  /** In kg or litres. A correction document carries the signed difference. */
  miqdor: number;
  /** As first written, where it was corrected. */
  asliMiqdor: number | null;
  tuzatish: { raqam: string; sabab: string } | null;
  holat: YozuvHolati;
  yemTuri: string | null;
  partiyaKuni?: number | null;
  yosh?: number | null;
  izoh: string | null;
  fotoSoni: number;
  fotolar?: { id: string }[];
}

export interface SarfKuni {
  sana: SanaKalit;
  partiyaKuni?: number | null;
  yosh?: number | null;
  jami: number | null;
  soni: number;
  yozuvlar: SarfYozuvi[];
  /** Of water only. */
  suvsizlar?: SuvsizOraliq[];
}

/** GET "{base}/yem?kun=hammasi" and the same of water. */
export interface SarfTarixiJavobi {
  kunlar: SarfKuni[];
  bugun: SanaKalit;
  yoshBirlik: "kun" | "hafta";
  partiya?: QaydPartiyasi;
  poda?: QaydPodasi;
}

/** GET "{base}/yem/:id" and the same of water. */
export interface SarfTafsiloti {
  partiya?: QaydPartiyasi;
  poda?: QaydPodasi;
  qator: SarfYozuvi;
  kunJami: { jami: number | null; soni: number };
  yoshBirlik: "kun" | "hafta";
  holat: YozuvHolati;
  tuzatishlar: YozuvIzi[];
  joriy?: number;
}

/** The answer of a correction or a void of feed or water. */
export interface SarfAmalJavobi {
  tafsilot: SarfTafsiloti;
  ogohlantirish: ZaxiraOgohi | null;
}

/** POST "{base}/yem". */
export interface YemBerishTanasi extends IzohliQaydTanasi {
  yemKg: number;
  yemMahsulotId: string | null;
}

/** POST "{base}/suv". */
export interface SuvYozuviTanasi extends IzohliQaydTanasi, Partial<SuvKursQismi> {
  suvLitr: number;
}

/** The answer of POST "{base}/yem". */
export interface YemBerishJavobi {
  ogohlantirish: ZaxiraOgohi | null;
  korinish: PartiyaKorinishi | PodaSarfOynasi | null;
}

// ——— Heads ———

/** One event in the history of a batch's heads. */
export interface TovuqTarixQatori extends YozilganVaqt {
  id: string;
  turi: BoshHodisaTuri;
  nom: string;
  /** The document that it came with. */
  hujjat: string | null;
  sana: SanaKalit;
  bosh: number;
  asliBosh: number | null;
  ozgarish: number;
  holat: YozuvHolati;
  /** The heads that a voided event had. */
  bekorOldingi: number | null;
  oldin: number | null;
  keyin: number;
  partiyaKuni: number | null;
  fotoSoni: number;
  izohBor: boolean;
}

/** GET "/broyler/:id/tovuq-soni". */
export interface TovuqSoniKorinishi {
  bugun: SanaKalit;
  partiya: QaydPartiyasi;
  /** Null until birds have arrived. */
  kelish: { sana: SanaKalit; keldi: number } | null;
  balans: {
    kirim: number | null;
    chiqim: number | null;
    tirikBosh: number | null;
    nobud: number | null;
    soyildi: number | null;
    tirikSotildi: number | null;
    saralandi?: number | null;
    kochirilibKetdi?: number | null;
    ogohlantirishlar: string[];
  };
  yigindi: {
    /** Heads of each kind that occurs, as a list or by its name. */
    turlar: TurBoshi[] | Partial<Record<BoshHodisaTuri, number>>;
    natija: number | null;
    tengmi: boolean;
  };
  kunlar: {
    sana: SanaKalit;
    partiyaKuni: number | null;
    jami: BoshKunJami[];
    yozuvlar: TovuqTarixQatori[];
  }[];
  /** The losses of the day asked for, and their norm in heads. */
  kunNobud?: { jami: number; meyor: number | null };
}

/** GET "/broyler/:id/hodisa/:hodisaId". */
export interface BoshHodisaTafsiloti {
  partiya: QaydPartiyasi;
  qator: TovuqTarixQatori;
  holat: YozuvHolati;
  joriy: number | null;
  izoh: string | null;
  sabab: string | null;
  fotolar: { id: string }[];
  tuzatishlar: YozuvIzi[];
  tirikBosh: number | null;
}

/** POST "/broyler/:id/kelish": the chicks of a batch, with what was paid for them and their transport. */
export interface KelishTanasi extends Partial<JojaXaridiTanasi & TashishTanasi> {
  sana: SanaKalit | null;
  keldi: number | null;
  nobud?: number;
  supplierId?: string;
  yangiTaminotchi?: string;
}

/** POST "/broyler/:id/nobud". */
export interface NobudTanasi extends IzohliQaydTanasi {
  nobud: number | null;
  /** The user was told that the day has its deaths, and means these too. */
  ziddiyatTasdiq: boolean;
}

/** POST "/broyler/:id/hodisa". */
export interface HodisaTanasi {
  sana: SanaKalit;
  turi: string | null;
  bosh: number | null;
  sabab: string | null;
  izoh: string | null;
  /** The user was told that the day has such an event, and means this one too. */
  ziddiyatTasdiq: boolean;
}

/** POST "/broyler/:id/soyildi". */
export interface SoyildiTanasi {
  sana: SanaKalit;
  bosh: number | null;
  izoh: string | null;
}

/** GET "/soyildi/kun?sana=". */
export interface SoyildiKunJavobi {
  sana: SanaKalit;
  bugunSavdoBoshi: number;
  qoldaBoshi: number;
}

/** What the chicks' purchase reads of GET "/yem/turlar": the accounts that can pay for it. */
export interface XaridKassalari {
  kassalar: { id: string; nom: string; qoldiqTiyin: number | null }[];
}

// ——— Temperature ———

export interface HaroratKuniJavobi {
  sana: SanaKalit;
  agregat: { ortacha: number; min: number; max: number; soni: number } | null;
  meyorC: number | null;
  yoshKun: number | null;
  oraliq: { pastC: number; yuqoriC: number } | null;
  holat: HaroratHolati | null;
  yonalish: HaroratYonalishi | null;
  /** Readings outside the norm band. */
  tashqariSoni: number;
}

/** GET "/broyler/:id/harorat", with "?sana=" for a past day. */
export interface HaroratJavobi {
  partiya: QaydPartiyasi;
  bugun: HaroratKuniJavobi;
  tarix: HaroratOlchovi[];
}

/** GET "/broyler/:id/harorat/:olchovId". */
export interface HaroratTafsiloti {
  partiya: QaydPartiyasi;
  kun: HaroratKuniJavobi;
  qator: HaroratOlchovi & {
    izoh: string | null;
    fotolar: { id: string }[];
    /** "KUNLIK_QAYD" when it came from the day's record. */
    manba: string;
    izlar: HaroratIzi[];
  };
}

/** POST "/broyler/:id/harorat". */
export interface HaroratTanasi extends IzohliQaydTanasi {
  haroratC: number;
}

/** POST "/broyler/:id/harorat/:olchovId/tuzatish". */
export interface HaroratTuzatishTanasi {
  haroratC: number;
  oldingi: number;
  sabab: string;
}

// ——— Weighings ———

/** GET "/broyler/:id/vazn". */
export interface VaznOlchovlariJavobi {
  olchovlar: VaznOlchovi[];
}

export interface VaznIzi extends Omit<YozuvIzi, "kim"> {
  kim: { ism: string } | null;
}

/** GET "/broyler/:id/vazn/:olchovId". */
export interface VaznTafsiloti {
  partiya: QaydPartiyasi & { ochiq: boolean };
  /** `cvFoiz` tells how uniform the flock is. */
  olchov: VaznOlchovi & { cvFoiz: number | null; izoh: string | null };
  holat: YozuvHolati;
  bekor: boolean;
  izlar: VaznIzi[];
  amallar: { tuzatish: boolean; bekor: boolean };
}

/** GET "/kunlik-qayd/:id": a saved day's record, whose values can be corrected one by one. */
export interface TuzatiladiganQayd {
  raqam: string;
  /** The code of its batch. */
  partiya: string | null;
  maydonlar: {
    kalit: string;
    nom: string;
    /** As decimal text; null when nothing was entered. */
    qiymat: string | null;
    birlik: string;
    /** Decimals allowed. */
    kasr: number;
  }[];
  tuzatishlar: {
    id: string;
    raqam: string;
    maydon: string;
    oldingi: string | null;
    yangi: string | null;
    sabab: string;
  }[];
}

/** POST "/kunlik-qayd/:id/tuzatish". */
export interface QaydTuzatishTanasi {
  maydon: string;
  /** A decimal text. */
  yangi: string;
  sabab: string;
}

/** The answer of POST "/kunlik-qayd/:id/tuzatish". */
export interface QaydTuzatishJavobi {
  ogohlantirish?: ZaxiraOgohi | null;
}
