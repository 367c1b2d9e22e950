import type { AnalitikaBolimi } from "@/domain/core/analitika";
import type { HaroratDiapazoni } from "@/domain/core/haroratMatni";
import type { VaznNuqtasi, VaznRejimi } from "@/domain/core/olchash";
import type { QismKuni } from "@/domain/core/soyilganBosh";
import type { SuvAralashmaQatori } from "@/domain/core/suvKursi";
import type { AnalitikaKuni, MeyorRangi, SanaKalit, TanlanganDavr } from "@/domain/core/turlar";
import { asosYoli, type BirlikManbasi } from "../cache/oflaynYollar";

/** What the server can be asked for: one section, or the first five together. */
export type AnalitikaSorovBolimi = AnalitikaBolimi | "hammasi" | "soyish" | "pul";

export function analitikaYoli(
  manba: BirlikManbasi,
  bolim: AnalitikaSorovBolimi,
  tanlov: TanlanganDavr = { tur: "butun" },
): string {
  const davr = tanlov.tur === "oraliq" ? `&dan=${tanlov.dan}&gacha=${tanlov.gacha}` : "";
  return `${asosYoli(manba)}/analitika?bolim=${bolim}${davr}`;
}

/** The unit of every age in an answer: batches count days, flocks weeks. */
export type YoshBirlik = "kun" | "hafta";

/** The answer of `analitikaYoli`. The common fields come with every section, the others only with their own. */
export interface AnalitikaJavobi {
  tanlov: TanlanganDavr;
  dan: SanaKalit | null;
  gacha: SanaKalit | null;
  bugun: SanaKalit;
  /** Either this or `poda`. */
  partiya?: {
    kod: string;
    xona: string | null;
    yoshKun: number | null;
    boshlanganSana?: SanaKalit | null;
    /** Whether the batch still takes a record every day. */
    kunlikQaydKutiladi: boolean;
  };
  poda?: { kod: string; xona: string | null; yosh: number | null; turiMatni: string };
  yoshBirlik: YoshBirlik;
  nasl: string | null;
  meyorManba: MeyorManbalari | null;
  bolimlar: AnalitikaBolimJavobi[];
  /** The batch's money, read by its own rules. */
  pul?: unknown;
  soyish?: { kunlar: QismKuni[] };
  /** What was in the water of the period. */
  suvAralashma?: SuvAralashmaQatori[];
}

/** What a section's norm rests on. */
export interface MeyorManbasi {
  sarlavha: string;
  asos?: string;
  manba?: string;
}
export type MeyorManbalari = Partial<Record<AnalitikaBolimi, MeyorManbasi>>;

/** Lists beside `kunlar` go by the day's place in it; one that is missing or too short has nothing for that day. */
export interface AnalitikaBolimJavobi {
  bolim: AnalitikaBolimi;
  nom: string;
  birlik: string;
  /** In date order. */
  kunlar: AnalitikaKuni[];
  /** For temperature and weight only: the app itself colours the days of the other sections. */
  holatlar?: (MeyorRangi | null)[];
  haroratKunlari?: (HaroratDiapazoni | null)[];
  vaznRejimi?: VaznRejimi | null;
  /** Unrounded average weights, shown in place of `jami`. */
  xomlar?: (number | null)[];
  /** Birds weighed. */
  boshlar?: (number | null)[];
  /** The last weighing before the period. */
  oldingiOlchov?: VaznNuqtasi | null;
  fcr?: YemSamarasi | null;
  sabablar?: { sabab: string; nom: string; bosh: number }[];
}

/** Feed conversion at the last weighing; `fcr` and its norm in thousandths, weights in grams a head. */
export interface YemSamarasi {
  kun: number | null;
  fcr: number | null;
  yigmaG: number | null;
  vaznG: number;
  /** Days without a feed entry. */
  toliqEmas: number;
  meyorFcr: number | null;
  meyorVaznG: number | null;
}

/** POST "/broyler/:id/vazn-rejimi": how often the batch is weighed. */
export interface VaznRejimiTanasi {
  vaznRejimi: VaznRejimi;
}
