import type { KursBoshlashTanasi, KursTuri } from "@/data/water/javoblar";
import { type Lahza, lahzaOqi } from "@/domain/core/kursVaqti";
import { kunQosh } from "@/domain/core/sana";
import {
  type DozaAsosi,
  type DozaBirligi,
  type KursDozasi,
  kursDoriBirligi,
  kursDoriBirlikXatosi,
  kursDozaXatosi,
  kursHarfi,
  type SuvKursRangi,
} from "@/domain/core/suvKursi";
import type { KiritishNatijasi, SanaKalit } from "@/domain/core/turlar";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";
import { KURS_TURI_CHIPLARI } from "./matnlar";
import { yangiKursRangi } from "./ranglar";
import { lahzaQismlari, mahalliyLahza } from "./vaqtMatnlari";

/** What a new course takes over from a dose reckoned before, or from a finished course. */
export interface KursShabloni {
  nom: string;
  doza: KursDozasi;
  /** Whole days; null for a course without an end. */
  muddatKun: number | null;
}

/** A medicine in stock. */
export interface OmborDorisi {
  id: string;
  nom: string;
  birlik: string;
}

/** The add-course form as it is typed. */
export interface KursFormasi {
  turi: KursTuri;
  nom: string;
  asos: DozaAsosi;
  birlik: DozaBirligi;
  doza: string;
  kuch: string;
  boshKun: SanaKalit;
  /** "HH:MM", of the start and of the end. */
  soat: string;
  tugashi: boolean;
  oxirKun: SanaKalit;
  cheklov: SanaKalit | null;
  dori: OmborDorisi | null;
}

const STANDART_KUN = 6;
const sonXomi = (x: number | null | undefined) => (x == null ? "" : String(x).replace(".", ","));

export function kursFormasi(shablon: KursShabloni | null, bugun: SanaKalit, hozir: Lahza): KursFormasi {
  const doza = shablon?.doza;
  // The day of that very hour: abroad the farm's may be another one, and the course would begin a day late
  const { sana: boshKun, soat } = lahzaQismlari(hozir) ?? { sana: bugun, soat: "08:00" };
  return {
    turi: "DORI",
    nom: shablon?.nom ?? "",
    asos: doza?.asos ?? "L",
    birlik: doza?.birlik ?? "g",
    doza: sonXomi(doza?.miqdor),
    kuch: sonXomi(doza?.kuchFoiz),
    boshKun,
    soat,
    tugashi: !shablon || shablon.muddatKun != null,
    oxirKun: kunQosh(boshKun, shablon?.muddatKun ?? STANDART_KUN),
    cheklov: null,
    dori: null,
  };
}

/** Another start day takes the end along when that would not be later any more. */
export const boshKunQoy = (f: KursFormasi, boshKun: SanaKalit): KursFormasi => ({
  ...f,
  boshKun,
  oxirKun: f.oxirKun > boshKun ? f.oxirKun : kunQosh(boshKun, STANDART_KUN),
});

/** Chosen again, a medicine is let go; name and unit stay as they are. */
export const doriTanla = (f: KursFormasi, dori: OmborDorisi): KursFormasi =>
  f.dori?.id === dori.id
    ? { ...f, dori: null }
    : { ...f, dori, nom: dori.nom, birlik: kursDoriBirligi(dori.birlik) ?? f.birlik };

const xatosi = (n: KiritishNatijasi) => (n.ok ? null : n.xato);
const qiymati = (n: KiritishNatijasi) => (n.ok ? n.qiymat : null);

export interface KursFormaHolati {
  /** What stands under the dose. */
  dozaXatosi: string | null;
  boshlandi: string;
  tugaydi: string | null;
  rang: SuvKursRangi;
  /** Null until the form is complete. */
  tana: KursBoshlashTanasi | null;
}

export function kursFormaHolati(f: KursFormasi, bandRanglar: readonly string[]): KursFormaHolati {
  const vaznga = f.asos === "KG";
  const miqdor = maydonniOqi(f.doza, 4);
  const kuch = maydonniOqi(vaznga ? f.kuch : "", 2);
  const doza: KursDozasi = {
    asos: f.asos,
    miqdor: qiymati(miqdor) ?? 0,
    birlik: vaznga ? "g" : f.birlik,
    kuchFoiz: qiymati(kuch),
  };
  const bosh = f.doza.trim() === "";
  // A strength that can't be read must not pass for "none", which stands for 100 %
  const dozaXatosi = bosh ? "Doza kiriting" : (xatosi(miqdor) ?? xatosi(kuch) ?? kursDozaXatosi(doza));
  const birlikXatosi = f.dori && kursDoriBirlikXatosi(doza.birlik, f.dori.birlik);
  const boshlandi = mahalliyLahza(f.boshKun, f.soat);
  const tugaydi = f.tugashi ? mahalliyLahza(f.oxirKun, f.soat) : null;
  const rang = yangiKursRangi(KURS_TURI_CHIPLARI.find((c) => c.kalit === f.turi)!.rang, bandRanglar);
  const nom = f.nom.trim();
  const muddatli = tugaydi == null || lahzaOqi(tugaydi)! > lahzaOqi(boshlandi)!;
  const toliq = nom !== "" && !dozaXatosi && !birlikXatosi && muddatli;
  return {
    dozaXatosi: birlikXatosi ?? (bosh ? null : dozaXatosi),
    boshlandi,
    tugaydi,
    rang,
    tana: toliq
      ? {
          nom,
          turi: f.turi,
          rang,
          harf: kursHarfi(nom),
          doza,
          boshlandi,
          tugaydi,
          sotuvCheklovi: f.cheklov,
          productId: f.dori?.id ?? null,
        }
      : null,
  };
}
