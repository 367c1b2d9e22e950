import type { KalitNom, SanaKalit } from "@/domain/core/turlar";
import type { BekorTasiri } from "@/domain/trade/bekor";
import type { HamkorIkonkasi } from "@/domain/trade/hamkorKorinishi";
import type { KassaTekshiruvHolati } from "@/domain/trade/kassaTekshiruvi";
import type { PulHisobi } from "@/domain/trade/mablag";
import type { PulPartiyasi } from "@/domain/trade/pulDavri";
import type { PulYonalishi } from "@/domain/trade/pulHujjat";
import type { PUL_FAOLIYAT_NOMI } from "@/domain/trade/pulOqimi";
import type { QarzMuddatHolati } from "@/domain/trade/qarzMuddati";
import type { RejaKuni, RejaQatori, TolovRejasi } from "@/domain/trade/tolovRejasi";

/** An amount that the server may withhold from this user. */
type Tiyin = number | null;

/** GET "/pul/hisoblar". */
export interface PulHisoblariJavobi {
  hisoblar: PulHisobi[];
  /** Null when withheld from this user. */
  jamiTiyin?: Tiyin;
  turlar: KalitNom[];
  /** Who may be made responsible for an account. */
  xodimlar?: { id: string; ism: string }[];
}

/** An account as the money forms offer it. */
export type KassaJavobi = Pick<PulHisobi, "id" | "nom" | "turi" | "qoldiqTiyin">;

/** GET "/pul/hujjat/:id": one cash document. */
export interface PulHujjati {
  raqam: string;
  turiNomi: string;
  summaTiyin: Tiyin;
  sana: SanaKalit;
  qayerdan?: string | null;
  qayerga?: string | null;
  /** Of the bank; an expense of its own. */
  komissiyaTiyin?: number | null;
  ega?: string | null;
  dalil?: string | null;
  izoh?: string | null;
}

interface QarzQatori extends QarzMuddatHolati {
  id: string;
  qarzTiyin: number;
  engYaqinMuddat: SanaKalit | null;
  ikonka: HamkorIkonkasi;
}

/** GET "/pul/qarzdorlar", with "?q=" for a search: who owes the farm. */
export interface QarzdorlarRoyxati {
  /** A server may give the total alone, below. */
  jami?: { qarzTiyin?: Tiyin; kechikkanSoni?: number; mijozSoni?: number };
  jamiQarzTiyin?: Tiyin;
  mijozlar: (QarzQatori & { ism: string })[];
}

/** GET "/pul/kreditorlar", with "?q=" for a search: whom the farm owes. */
export interface KreditorlarRoyxati {
  hamkorJamiTiyin: Tiyin;
  hamkorSoni: number;
  taminotchi: { royxat: (QarzQatori & { nom: string })[] };
  /** The owner's loan to the farm. */
  ega: { qarzTiyin: number } | null;
}

/** GET "/pul": the money centre. */
export interface PulPaneliJavobi {
  /** The server's today. */
  sana: SanaKalit;
  jamiTiyin: Tiyin;
  /** Null for a user who is held to some houses. */
  naqdTiyin: Tiyin;
  /** Banks and cards. */
  bankTiyin: Tiyin;
  jamiQarzTiyin: Tiyin;
  /** Of the current month. */
  oqim: PulOqimiJavobi | null;
  summalarYopiq: boolean;
  /** Cash counts that wait for a review. */
  kutilayotganSverkaSoni: number;
  kassalar: KassaJavobi[];
}

interface KirimChiqim {
  kirimTiyin: Tiyin;
  /** Positive. */
  chiqimTiyin: Tiyin;
}

/** GET "/pul/oqim": the cash flow of a period, of all accounts, one account or one batch. */
export interface PulOqimiJavobi extends KirimChiqim {
  dan: SanaKalit;
  gacha: SanaKalit;
  partiyaId?: string | null;
  boshQoldiqTiyin: Tiyin;
  sofTiyin: Tiyin;
  otkazmaKirimTiyin?: Tiyin;
  otkazmaChiqimTiyin?: Tiyin;
  yakuniyQoldiqTiyin: Tiyin;
  /** Of a batch's report: the period's money that belongs to no batch. */
  biriktirilmagan?: KirimChiqim | null;
  /** Documents that several batches share, and so none has. */
  ikkiKalitSoni?: number | null;
  /** Between the flow and the balances; 0 when they agree. */
  invariantFarqTiyin?: Tiyin;
  faoliyat?: FaoliyatQatoriJavobi[];
}

export interface FaoliyatQatoriJavobi extends KirimChiqim {
  kalit: keyof typeof PUL_FAOLIYAT_NOMI;
  nom: string;
  sofTiyin: Tiyin;
}

/** GET "/pul/chiqim-tarkibi": where a period's money went. */
export interface ChiqimTarkibiJavobi {
  dan: SanaKalit;
  gacha: SanaKalit;
  jamiTiyin: Tiyin;
  guruhlar: ChiqimGuruhiJavobi[];
}

export interface ChiqimGuruhiJavobi {
  /** A key of `CHIQIM_GURUH_NOMI`, or "XARAJAT:" and the key of an expense category. */
  kalit: string;
  nom: string;
  ikonka: string | null;
  summaTiyin: Tiyin;
  soni: number;
}

/** GET "/pul/tolov-rejasi": what is due within 7 or 30 days. */
export interface TolovRejasiJavobi extends Pick<TolovRejasi, "bugun" | "kun"> {
  hozirTiyin: Tiyin;
  /** Without what is overdue. */
  kutilganKirimTiyin: Tiyin;
  /** With what is overdue. */
  rejadagiTolovTiyin: Tiyin;
  kutiladiganQoldiqTiyin: Tiyin;
  kechikkan: RejaTashqariJami;
  muddatsiz: RejaTashqariJami;
  kunlar: RejaKuniJavobi[];
}

export interface RejaTashqariJami {
  kirimTiyin: Tiyin;
  tolovTiyin: Tiyin;
  soni?: number;
}

export interface RejaKuniJavobi extends Pick<RejaKuni, "sana"> {
  qatorlar: RejaQatoriJavobi[];
}

export interface RejaQatoriJavobi extends Pick<RejaQatori, "tur" | "nom" | "hujjatSoni"> {
  kontragent: { id: string; nom: string } | null;
  summaTiyin: Tiyin;
}

/** GET "/pul/partiyalar": the batches that a money page can be narrowed to. */
export interface PulPartiyalariJavobi {
  partiyalar: PulPartiyasi[];
}

/** "BEKOR" was voided; every other state stands. */
export type PulYozuviHolati = "TASDIQLANGAN" | "BEKOR";

/** One row of the money journal: an action, which may be several movements. */
export interface PulJurnalQatori {
  /** Of its first movement, which the row opens. */
  id: string;
  harakatIdlar: string[];
  sana: SanaKalit;
  /** ISO. */
  vaqt: string;
  turi: PulYonalishi;
  holat: PulYozuviHolati;
  bekor: boolean;
  /** Between the farm's own accounts. */
  neytral: boolean;
  summaTiyin: Tiyin;
  raqam: string | null;
  nom: string;
  /** Kind of the operation as the journal filters by it; null while unclassified. */
  chip: string | null;
  hisob: { id: string; nom: string };
  /** Where a transfer went to. */
  manzilHisob: { id: string; nom: string } | null;
  kontragent: { id: string; nom: string } | null;
  qisman?: boolean;
}

/** GET "/pul/jurnal": a page, newest first. */
export interface PulJurnaliJavobi {
  qatorlar: PulJurnalQatori[];
  keyingiKursor: string | null;
  variantlar?: { xodimlar: { id: string; nom: string }[] };
  /** Of the whole period. */
  jami?: { soni: number };
}

/** A document that a movement is linked to. */
export type PulReferentTuri =
  "SALE" | "PURCHASE" | "EXPENSE" | "OPENING" | "CASH_DOC" | "CASH_COUNT" | "XODIM_MABLAG";

/** What a void would change; each amount is signed. */
export interface BekorTasiriJavobi extends Omit<BekorTasiri, "hisoblar"> {
  hisoblar: (BekorTasiri["hisoblar"][number] & { nom: string })[];
  /** An account would fall below zero. */
  qoldiqManfiy?: boolean;
}

/** GET "/pul/harakat/:id"; the answer of its void has it under `tafsilot`. */
export interface PulHarakatTafsiloti {
  id: string;
  raqam: string | null;
  nom: string;
  turi: PulYonalishi;
  summaTiyin: Tiyin;
  holat: PulYozuviHolati;
  /** `qachon` is ISO. */
  bekor: { sabab: string; kim: string; qachon: string; tuzatishRaqam: string } | null;
  bekorMumkin: { ok: boolean; sabab: string | null };
  /** Closed batches that it belongs to; "?" for one that wasn't found. */
  yopiqPartiyalar?: { kod: string }[];
  hisob: { id: string; nom: string };
  manzilHisob: { id: string; nom: string } | null;
  /** A customer ("m") or a supplier ("t"). */
  kontragent: { id: string; nom: string; kind: "m" | "t" } | null;
  referentlar: { tur: PulReferentTuri; id: string; raqam: string | null; summaTiyin: Tiyin }[];
  /** Empty when it isn't to be shown. */
  ferma: string;
  sana: SanaKalit;
  /** ISO. */
  vaqt: string;
  kiritdi: string | null;
  izoh: string | null;
  /** Of the account, around the movement. */
  qoldiq: { oldinTiyin: number; keyinTiyin: number } | null;
  tarix: { sana: string; amal: string; kim: string; izoh: string }[];
  bekorTasiri: BekorTasiriJavobi | null;
}

/** GET "/pul/mijoz/:id": what a customer's payment can go to. */
export interface PulMijoziJavobi {
  mijoz: { id: string; ism: string; avansTiyin: number };
  /** Oldest first. */
  hujjatlar: { id: string; raqam: string; tur: string; qarzTiyin: number }[];
  kassalar: KassaJavobi[];
}

/** GET "/pul/boshlangich". */
export interface BoshlangichJavobi {
  /** Null until the first opening balance. */
  sana: SanaKalit | null;
  hisoblar: BoshlangichHisobi[];
  jamiTiyin: Tiyin;
  /** What customers owed, and what was owed to suppliers. */
  bizgaQarz: Tiyin;
  bizQarz: Tiyin;
}

export interface BoshlangichHisobi extends Pick<PulHisobi, "nom" | "turi"> {
  hisobId: string;
  /** Its opening document. */
  docId: string | null;
  summaTiyin: Tiyin;
  /** Money moved on it before the opening day. */
  oldingiHarakat: boolean;
}

/** GET "/pul/amallar-tarixi"; null ends the pages. */
export interface PulAmallariJavobi {
  qatorlar: PulAmalYozuvi[];
  kursor: string | null;
}

export interface PulAmalYozuvi {
  id: string;
  turi: string;
  /** ISO. */
  vaqt: string;
  matn: string;
  /** A row that has this field, even as null, may show its amount. */
  sarlavha?: string | null;
  tafsil?: string | null;
  /** Missing where the system acted. */
  kim?: { ism: string } | null;
  summaTiyin?: Tiyin;
}

type SverkaHisobi = Pick<PulHisobi, "id" | "nom" | "turi">;

/** GET "/pul/sverka": the cash counts of one account. */
export interface SverkaJavobi {
  hisob: SverkaHisobi;
  hisoblar: SverkaHisobi[];
  /** Null for a user who counts without seeing the balance. */
  kutilganTiyin: Tiyin;
  /** Of the account; a count without the balance sends it back. */
  versiya: string;
  kutilmoqda: KassaAktiJavobi | null;
  /** Newest first. */
  oxirgi: KassaAktiJavobi[];
  tarix: KassaAktiJavobi[];
  tarixKesildi: boolean;
  koribChiqaOladi: boolean;
  /** A difference that this user counts is booked at once. */
  darholTasdiq: boolean;
  /** The one that was asked for by its id. */
  akt: KassaAktiJavobi | null;
}

/** One count of a cash account. Times are ISO. */
export interface KassaAktiJavobi {
  id: string;
  raqam: string;
  holat: KassaTekshiruvHolati;
  sana: SanaKalit;
  vaqt: string;
  xodim: string | null;
  tizimTiyin: Tiyin;
  sanalganTiyin: number;
  /** Counted minus expected. */
  farqTiyin: Tiyin;
  izoh: string | null;
  tasdiqIzoh: string | null;
  tasdiqXodim: string | null;
  tasdiqVaqt: string | null;
  /** Money moved while it was being counted. */
  oraliqHarakat: boolean;
}
