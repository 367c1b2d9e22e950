/*
 * Prepares temperature measurements for display: the row of one measurement, the card of a day,
 * the live verdict on a value being typed, and the checks before a correction or a voiding. Data
 * comes in as the server shapes HaroratOlchovi and HaroratKunJavobi and goes out as finished
 * texts, with null for a part that shouldn't be shown. Numbers are compared in harorat.ts, and the
 * rules shared with other kinds of records come from yozuvAmali and yozuvHolati, so what remains
 * here is the choice of words and of what to hide.
 */
import {
  type HaroratKuni,
  type HaroratYonalishi,
  haroratKiritishXatosi,
  haroratOgishi,
  haroratOlchovBahosi,
} from "./harorat";
import { gradus } from "./haroratMatni";
import { yaxlitMiqdorMatn } from "./miqdor";
import { sanaMatn } from "./sana";
import { kunlikJamiMatn } from "./sarf";
import type { MeyorRangi, SanaKalit } from "./turlar";
import {
  type YozuvIzi,
  type YozuvIzKorinishi,
  yozuvAmallariKorinadi,
  yozuvIzKorinishi,
  yozuvTuzatishTekshiruvi,
} from "./yozuvAmali";
import { bekorSababXatosi, YOZUV_HOLAT_BELGISI } from "./yozuvHolati";

/** On a measurement that was taken over from an older daily record. */
export const KOCHIRILGAN_BELGISI = "kunlik qayddan";
export const BEKOR_BELGISI = YOZUV_HOLAT_BELGISI.BEKOR;
export const TUZATILGAN_BELGISI = YOZUV_HOLAT_BELGISI.TUZATILGAN;

/**
 * The Record type makes a new direction fail to compile until it has a word.
 */
const YONALISH_SOZI: Readonly<Record<HaroratYonalishi, string>> = {
  sovuq: "Sovuq",
  norma: "Norma",
  issiq: "Issiq",
};

/** One change of a measurement. */
export interface HaroratIzi extends Omit<YozuvIzi, "oldingi" | "yangi"> {
  /**
   * These two replace the omitted oldingi and yangi with numbers in °C; haroratIzKorinishi maps
   * them back.
   */
  oldingiC: number | null;
  yangiC: number | null;
}

/** A saved temperature measurement, as the server gives it. */
export interface HaroratOlchovi {
  id: string;
  haroratC: number;
  /** As first written. */
  asliC: number | null;
  /**
   * The day the measurement belongs to. yozilganSana and yozilganSoat tell when it was written
   * down, which can be a later day.
   */
  sana: SanaKalit;
  yozilganSana: SanaKalit;
  yozilganSoat: string;
  kochirilgan: boolean;
  bekor: boolean;
  tuzatilgan: boolean;
  /**
   * Null here or in ogish means that no deviation is shown, see ogishBelgisi.
   */
  yonalish: HaroratYonalishi | null;
  ogish: number | null;
  holat: MeyorRangi | null;
  meyorC: number | null;
  kim: string | null;
  yoshKun: number | null;
  izohBor: boolean;
  fotoSoni: number;
  izlar: HaroratIzi[];
}

/** The measurements of one day together, as the server gives them. */
export interface HaroratKunJavobi {
  /** Of those in force. */
  agregat: HaroratKuni | null;
  meyorC: number | null;
  yoshKun: number | null;
  oraliq: { pastC: number; yuqoriC: number } | null;
  holat: MeyorRangi | null;
  yonalish: HaroratYonalishi | null;
  /** Measurements outside the band. */
  tashqariSoni: number;
}

/**
 * Two decimals at most and no unit, for places where the unit follows later in the text.
 */
const soni = (c: number) => yaxlitMiqdorMatn(c, 2);

function ogishMatni(yonalish: HaroratYonalishi, ogish: number): string {
  // Within the norm the size of the deviation is left out, so small differences don't look like a
  // problem.
  if (yonalish === "norma") return YONALISH_SOZI.norma;
  // Only the plus sign is added here, since a negative number brings its own minus: 2 gives "Issiq
  // +2 °C", −1.5 gives "Sovuq −1,5 °C".
  return `${YONALISH_SOZI[yonalish]} ${ogish > 0 ? "+" : ""}${gradus(ogish)}`;
}

export function haroratJamiMatn(kun: { haroratC: number | null; haroratSoni: number }): string {
  return kunlikJamiMatn({ jami: kun.haroratC, soni: kun.haroratSoni }, "°C", soni);
}

export function bugunHaroratQiymati(kun: { haroratC: number | null; haroratSoni: number }): string | null {
  // Gives null where haroratJamiMatn would say "kiritilmagan", so the caller can choose what to
  // show for a day without a value.
  return kun.haroratC == null ? null : haroratJamiMatn(kun);
}

export interface OgishBelgisi {
  soz: string;
  holat: MeyorRangi | null;
}

export function ogishBelgisi({
  yonalish,
  ogish,
  holat,
}: Pick<HaroratOlchovi, "yonalish" | "ogish" | "holat">): OgishBelgisi | null {
  // A badge exists only for a deviation outside the norm; a reading within it gets none.
  if (yonalish == null || ogish == null || yonalish === "norma") return null;
  return { soz: ogishMatni(yonalish, ogish), holat };
}

export function tuzatilganQiymatMatni({
  tuzatilgan,
  asliC,
  haroratC,
}: Pick<HaroratOlchovi, "tuzatilgan" | "asliC" | "haroratC">): string | null {
  // Both the flag and the first value are needed, since the arrow has nothing to start from
  // otherwise. 21 corrected to 23.5 reads "21 → 23,5 °C".
  return tuzatilgan && asliC != null ? `${soni(asliC)} → ${gradus(haroratC)}` : null;
}

export interface HaroratTarixKorinishi {
  qiymat: string;
  /** With the first value, where it was corrected. */
  qiymatMatni: string;
  vaqt: string;
  ogish: OgishBelgisi | null;
  kochirilgan: string | null;
  bekor: string | null;
  tuzatilgan: string | null;
  yoshChip: string | null;
  kim: string;
  izohBor: boolean;
  fotoSoni: number;
  /** The whole row for screen readers. */
  oqish: string;
}

/**
 * Builds the visible parts first and then joins the same parts into oqish, so the screen reader
 * text can't drift from what is seen.
 */
export function haroratTarixKorinishi(o: HaroratOlchovi): HaroratTarixKorinishi {
  const qiymat = gradus(o.haroratC);
  const tuzatilganMatn = tuzatilganQiymatMatni(o);
  const qiymatMatni = tuzatilganMatn ?? qiymat;
  // For a record that was taken over only its day is shown; otherwise the date and time of writing
  // are.
  const vaqt = o.kochirilgan ? sanaMatn(o.sana) : `${sanaMatn(o.yozilganSana)} ${o.yozilganSoat}`;
  // A voided measurement no longer counts, so it isn't marked as too warm or too cold.
  const ogish = o.bekor ? null : ogishBelgisi(o);
  const kochirilgan = o.kochirilgan ? KOCHIRILGAN_BELGISI : null;
  const bekor = o.bekor ? BEKOR_BELGISI : null;
  // The label depends on the arrow text and not on the flag, so "corrected" never appears without
  // the first value beside it.
  const tuzatilgan = tuzatilganMatn && TUZATILGAN_BELGISI;
  const yoshChip = o.yoshKun == null ? null : `${o.yoshKun}-kun`;
  // An empty name is treated like a missing one, which ?? wouldn't do.
  const kim = o.kim || "noma'lum";
  // The order is the order of speech: value, then its status, time, age and author. Missing parts
  // are null or false and are filtered out, so no double commas are left.
  const oqish = [
    `Harorat ${qiymatMatni}`,
    bekor,
    tuzatilgan,
    ogish?.soz,
    vaqt,
    yoshChip,
    kim,
    kochirilgan,
    o.izohBor && "izoh bor",
    o.fotoSoni > 0 && `${o.fotoSoni} ta foto`,
  ]
    .filter(Boolean)
    .join(", ");
  const { izohBor, fotoSoni } = o;
  return {
    qiymat,
    qiymatMatni,
    vaqt,
    ogish,
    kochirilgan,
    bekor,
    tuzatilgan,
    yoshChip,
    kim,
    izohBor,
    fotoSoni,
    oqish,
  };
}

export function haroratIzKorinishi({ oldingiC, yangiC, ...iz }: HaroratIzi): YozuvIzKorinishi {
  // gradus is passed along as the formatter, so the shared function writes old and new values with
  // unit and rounding.
  return yozuvIzKorinishi({ ...iz, oldingi: oldingiC, yangi: yangiC }, gradus);
}

export function haroratMeyorBelgisi(o: { meyorC: number | null; bekor: boolean; ogish: boolean }): {
  ikonka: "doc.outline" | "status.warning" | "status.done";
  holat: "neytral" | "ogish" | "norma";
} {
  // A missing norm or a voided record is decided first; ogish has no meaning in either case.
  if (o.meyorC == null || o.bekor) return { ikonka: "doc.outline", holat: "neytral" };
  return o.ogish ? { ikonka: "status.warning", holat: "ogish" } : { ikonka: "status.done", holat: "norma" };
}

// ——— A day ———

type KunMeyori = Pick<HaroratKunJavobi, "meyorC" | "yoshKun" | "oraliq">;

function meyorMatni({ meyorC, yoshKun }: KunMeyori): string | null {
  if (meyorC == null) return null;
  // Without an age the bracket is left out completely: "Me'yor (3-kun): 32 °C" becomes "Me'yor: 32
  // °C".
  return `Me'yor${yoshKun == null ? "" : ` (${yoshKun}-kun)`}: ${gradus(meyorC)}`;
}

/** The unit stands behind the high end only. */
const oraliqMatni = (oraliq: KunMeyori["oraliq"]) =>
  oraliq && `${soni(oraliq.pastC)}–${gradus(oraliq.yuqoriC)}`;

export interface HaroratKunKartasi {
  ortacha: string;
  statlar: { nom: string; qiymat: string }[];
  meyor: string | null;
  oraliq: string | null;
  holat: MeyorRangi | null;
  holatSozi: string | null;
  tashqari: string | null;
}

export function haroratKunKartasi(kun: HaroratKunJavobi): HaroratKunKartasi {
  const { agregat, meyorC, yonalish, tashqariSoni } = kun;
  // The size of the deviation is calculated here from the mean, while its direction comes with the
  // server's answer. haroratOgishi rounds first: 34.016666 against 32 gives 34.02 − 32 = 2.02.
  // Without an aggregate the result is null, and holatSozi with it.
  const ogish = haroratOgishi(agregat?.ortacha ?? null, meyorC);
  // A day without measurements keeps its three statistics, with dashes and a count of 0, so the
  // card doesn't change its layout. Its holat is null whatever state the answer carries, but the
  // norm and band are still shown.
  return {
    ortacha: agregat ? gradus(agregat.ortacha) : "—",
    statlar: [
      { nom: "Eng past", qiymat: agregat ? gradus(agregat.min) : "—" },
      { nom: "Eng yuqori", qiymat: agregat ? gradus(agregat.max) : "—" },
      { nom: "Marta", qiymat: String(agregat?.soni ?? 0) },
    ],
    meyor: meyorMatni(kun),
    oraliq: oraliqMatni(kun.oraliq),
    holat: agregat && kun.holat,
    holatSozi: yonalish == null || ogish == null ? null : ogishMatni(yonalish, ogish),
    tashqari: tashqariSoni > 0 ? `me'yordan tashqari ${tashqariSoni} o'lchov` : null,
  };
}

/** The value being typed against the day's norm. */
export function haroratKiritishNatijasi(
  haroratC: number | null,
  kun: KunMeyori,
): { sarlavha: string; pastSatr: string | null; qiymat: string } | null {
  // Without a norm there is nothing to compare with, so the whole result is null.
  const sarlavha = meyorMatni(kun);
  if (sarlavha == null) return null;
  // baho is null while nothing has been typed. The heading and the band stay, and only the value
  // becomes a dash.
  const baho = haroratOlchovBahosi(haroratC, kun.meyorC);
  return {
    sarlavha,
    pastSatr: kun.oraliq && `oraliq ${oraliqMatni(kun.oraliq)}`,
    qiymat: baho ? ogishMatni(baho.yonalish, baho.ogish) : "—",
  };
}

// ——— Correcting and voiding ———

export function haroratAmallariKorinadi(o: { vakolat: boolean; ochiq: boolean; bekor: boolean }): boolean {
  // Translates the bekor flag into the state name that the shared rule expects.
  return yozuvAmallariKorinadi({ ...o, holat: o.bekor ? "BEKOR" : "AMALDAGI" });
}

export function haroratTuzatishTekshiruvi(
  joriyC: number,
  matn: string,
  sabab: string,
): { qiymat: number | null; xato: string | null } {
  // The temperature range is handed over as a function, so that the shared check can report it
  // along with its own errors.
  return yozuvTuzatishTekshiruvi(joriyC, matn, sabab, 2, haroratKiritishXatosi);
}

export function haroratBekorXatosi(sabab: string | null | undefined): string | null {
  return bekorSababXatosi(sabab);
}
