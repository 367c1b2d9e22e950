import type { KURS_TURLARI, KursDozasi, KursKonteksti, SuvKursRangi } from "@/domain/core/suvKursi";
import type { SanaKalit } from "@/domain/core/turlar";
import type { Neytrallovchi, VaksinaHolati, VaksinaTaklifi } from "@/domain/core/vaksina";

export type KursTuri = (typeof KURS_TURLARI)[number]["kalit"];

/** GET "/suv/:tur/:id", with "?sana=" for a past day: a unit's water and what goes into it. */
export interface SuvOynaJavobi {
  /** The server's clock when it answered. */
  serverVaqt: string;
  sana: SanaKalit;
  bugunmi: boolean;
  sarlavha: { kod: string; xona: string; yosh: number | null; yoshBirlik: "kun" | "hafta" };
  /** The server always counts; the device has no count for a day that its copy is too old for. */
  kun: { litr: number | null; marta: number | null };
  kontekst: KursKonteksti;
  yoshKun?: number | null;
  vaznSana?: SanaKalit | null;
  meyor: { litr: number; mlBoshga: number } | null;
  faolKurslar: SuvKursi[];
  /** Until then the courses stay out of the water after a vaccination. */
  kursQaytish: { gacha: string } | null;
  tugaganSoni: number;
  /** The open vaccination through the water. */
  vaksina: VaksinaJarayoni | null;
  vaksinaTaklif: Omit<VaksinaTaklifi, "asos"> | null;
  neytrallovchilar: Neytrallovchi[];
  amallar: { kurs: boolean; vaksina: boolean; suv: boolean };
  /** Set only in the window that the device builds itself. */
  oflaynZaxira?: true;
}

/** An additive that goes into the water for some days. */
export interface SuvKursi {
  id: string;
  nom: string;
  /** A key of `SUV_KURS_RANGLARI`. */
  rang: string;
  harf: string | null;
  doza: KursDozasi;
  dozaMatn: string;
  boshlandi: string;
  /** Null for a course without an end. */
  tugaydi: string | null;
  toxtatildi: string | null;
  versiya: number;
  solindi: { miqdor: number; birlik: "g" | "ml" }[];
  sotuvCheklovi: SanaKalit | null;
  ombor: { qoldiq: number | null; birlik: "KG" | "LITR" } | null;
}

/** POST "/suv/:tur/:id/kurslar": starts a course. Instants are UTC text. */
export interface KursBoshlashTanasi {
  nom: string;
  turi: KursTuri;
  rang: SuvKursRangi;
  harf: string;
  doza: KursDozasi;
  boshlandi: string;
  tugaydi: string | null;
  sotuvCheklovi: SanaKalit | null;
  /** The stock that the medicine is taken from. */
  productId: string | null;
}

/** A vaccination through the drinking water, in four timed steps. */
export interface VaksinaJarayoni {
  id: string;
  holat: VaksinaHolati;
  versiya: number;
  vaksinaNom: string;
  litr: number;
  flakonSoni: number;
  neyt: { nom: string; gramm: number };
  suvsizBoshlandi: string;
  ichishBoshlandi: string | null;
  /** When all of the vaccine water was drunk. */
  ichildi: string | null;
  /** When the vaccine water is due, and until when it is drunk. */
  reja: { beriladi: string; gacha: string };
  toxtabTurganKurslar: { nom: string; rang: string }[];
  amallar: { berish: boolean; tugatish: boolean; bekor: boolean };
}

/** What a record of water has beyond one of feed. */
export interface SuvYozuviQismi {
  /** Ordinary water when absent; clean water and vaccine water go with a vaccination. */
  suvTuri?: "ODDIY" | "TOZA" | "VAKSINA";
  /** The additives that went in. */
  aralashma?: SuvAralashmasi[];
  vaksinaNomi?: string | null;
}

export interface SuvAralashmasi {
  nom: string;
  rang: string;
  dozaMatn: string;
  miqdor: number | null;
  birlik: "g" | "ml";
  /** What the stock was short of, "Omborda yetmadi: 0,4 kg". */
  kamomadMatn?: string;
}

/** A time without water before a vaccination. */
export interface SuvsizOraliq {
  boshlandi: string;
  daqiqa: number | null;
}

/** The answer of POST "{base}/suv". */
export interface SuvYozuviJavobi {
  /** The day's total with the new record. */
  kun?: { litr?: number | null };
  /** What the stock is short of, among others. */
  ogohlantirishlar?: string[];
}

/** GET "/suv/:tur/:id/kurslar?holat=tugagan", with "&kursor=" for a further page. */
export interface TugaganKurslarJavobi {
  kurslar: SuvKursi[];
  keyingiKursor: string | null;
  /** Whether the user may start courses. */
  amallar: { kurs: boolean };
}
