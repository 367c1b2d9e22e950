/*
 * Calculates what a vaccination through drinking water needs and decides which steps it may take.
 * The amounts and times are independent calculations that give null on unusable input instead of
 * throwing. The process itself runs from SUVSIZ through ICHILMOQDA to TUGADI, or from SUVSIZ to
 * BEKOR; the caller passes in the current state and gets back the next one or a refusal text.
 * Nothing is stored here, so keeping the state and writing the history record are up to the
 * caller.
 */
import { type Lahza, lahzaOqi } from "./kursVaqti";
import { manfiyEmasmi, musbatmi, sonMatn } from "./son";
import type { SuvAralashmaYozuvi } from "./suvKursi";
import type { KalitNom } from "./turlar";

/** Vaccine water as a percent of what was drunk the day before. */
export const VAKSINA_TAKLIF_FOIZ = 30;
/** Litres per thousand heads and day of age, where yesterday's water isn't known. */
export const VAKSINA_ZAXIRA_KOEFF = 2;
export const SUVSIZLANTIRISH_DAQ_STANDART = 60;
export const ICHISH_DAQ_STANDART = 120;

/** Without water, being drunk, finished, cancelled. */
export const VAKSINA_HOLATLARI = ["SUVSIZ", "ICHILMOQDA", "TUGADI", "BEKOR"] as const;
export type VaksinaHolati = (typeof VAKSINA_HOLATLARI)[number];
/**
 * Typed as plain strings so that `includes` accepts a state that hasn't been narrowed to the union
 * yet.
 */
export const VAKSINA_OCHIQ_HOLATLARI: readonly string[] = ["SUVSIZ", "ICHILMOQDA"];
export type VaksinaAmali = "BERISH" | "ICHILDI" | "TUGATISH" | "BEKOR";

/** Grams for so many litres, and the minutes to wait before the vaccine goes in. */
export interface Neytrallovchi extends KalitNom {
  /**
   * The dose is a ratio, `gSurat` grams to `lMaxraj` litres, which keeps both numbers whole: 2,5 g
   * per litre is held as 25 to 10.
   */
  readonly gSurat: number;
  readonly lMaxraj: number;
  readonly kutishDaq: number;
  readonly izoh: string;
}

export const NEYTRALLOVCHILAR: readonly Neytrallovchi[] = [
  {
    kalit: "CHIKENBLUE_KUKUN",
    nom: "Chikenblue kukun",
    gSurat: 10,
    lMaxraj: 100,
    kutishDaq: 10,
    izoh: "10 g / 100 l, 10 daq kuting",
  },
  {
    kalit: "CHIKENBLUE_GRANULA",
    nom: "Chikenblue granula",
    gSurat: 25,
    lMaxraj: 200,
    kutishDaq: 10,
    izoh: "25 g / 200 l, 10 daq kuting",
  },
  {
    kalit: "SUT_KUKUNI",
    nom: "Sut kukuni",
    gSurat: 25,
    lMaxraj: 10,
    kutishDaq: 20,
    izoh: "2,5 g / 1 l, 20 daq kuting",
  },
];

export interface VaksinaTaklifi {
  litr: number;
  /** From yesterday's water, or from heads and age. */
  asos: "KECHA" | "ZAXIRA";
  izoh: string;
  /** Whole litres, for the form. */
  qollash: number;
}

/** How much water the vaccine should go into. */
export function vaksinaTaklifi(
  kechaSuvL: number | null,
  bosh: number | null,
  yosh: number | null,
): VaksinaTaklifi | null {
  // Comes before yesterday's water is looked at, so an empty house gets no suggestion however much
  // was drunk. An unknown head count passes, because the first branch doesn't need it.
  if (bosh != null && bosh <= 0) return null;
  if (musbatmi(kechaSuvL)) {
    const litr = (kechaSuvL * VAKSINA_TAKLIF_FOIZ) / 100;
    const izoh = `Kecha ${sonMatn(kechaSuvL)} l × ${VAKSINA_TAKLIF_FOIZ}%`;
    return { litr, asos: "KECHA", izoh, qollash: Math.round(litr) };
  }
  // The fallback multiplies heads by age, so both must be known and above zero; on day 0 there is
  // no suggestion.
  if (!musbatmi(bosh) || !musbatmi(yosh)) return null;
  const izoh = `${sonMatn(bosh / 1000, 2)} ming bosh × ${sonMatn(yosh)} kun × ${VAKSINA_ZAXIRA_KOEFF}`;
  const litr = (bosh / 1000) * yosh * VAKSINA_ZAXIRA_KOEFF;
  return { litr, asos: "ZAXIRA", izoh, qollash: Math.round(litr) };
}

export function flakonSoni(
  dozalar: number | null | undefined,
  flakonDoza: number | null | undefined,
): number | null {
  // Rounds up because a vial can't be opened in part: 10 001 doses at 2500 take 5. Zero doses give
  // 0, but a vial size of zero gives null, which keeps the division from yielding Infinity or NaN.
  return manfiyEmasmi(dozalar) && musbatmi(flakonDoza) ? Math.ceil(dozalar / flakonDoza) : null;
}

export function neytrallovchiMiqdoriG(
  litr: number | null | undefined,
  neytrallovchi: Pick<Neytrallovchi, "gSurat" | "lMaxraj">,
): number | null {
  const { gSurat, lMaxraj } = neytrallovchi;
  // 400 l at 25 g per 200 l gives 400 × 25 / 200 = 50 g. Zero litres is a valid amount and gives
  // 0, whereas a zero divisor gives null.
  return manfiyEmasmi(litr) && manfiyEmasmi(gSurat) && musbatmi(lMaxraj) ? (litr * gSurat) / lMaxraj : null;
}

const daqiqadanMs = (daqiqa: number) => daqiqa * 60_000;

export function neytrallovchiKutishTugashi(qoshildi: Lahza, kutishDaq: number): number | null {
  const lahza = lahzaOqi(qoshildi);
  // A wait of zero minutes is allowed and ends at the moment of adding. The null check is explicit
  // because a moment of 0 is valid too.
  return lahza == null || !manfiyEmasmi(kutishDaq) ? null : lahza + daqiqadanMs(kutishDaq);
}

/** When the vaccine is to be given, and by when it is to be drunk. */
export function vaksinaVaqtlari(
  suvToxtadi: Lahza,
  suvsizDaq: number,
  ichishDaq: number,
): { suvToxtadi: number; beriladi: number; gacha: number } | null {
  const lahza = lahzaOqi(suvToxtadi);
  // Unlike the neutraliser's wait, both periods must be longer than zero, so the three moments
  // strictly ascend. From 0 with 60 and 120 minutes they are 0, 3 600 000 and 10 800 000.
  if (lahza == null || !musbatmi(suvsizDaq) || !musbatmi(ichishDaq)) return null;
  const beriladi = lahza + daqiqadanMs(suvsizDaq);
  return { suvToxtadi: lahza, beriladi, gacha: beriladi + daqiqadanMs(ichishDaq) };
}

export function qolganMs(gacha: Lahza, hozir: Lahza): number | null {
  const [g, h] = [lahzaOqi(gacha), lahzaOqi(hozir)];
  // Stops at 0 once the deadline has passed, so a countdown doesn't go negative; null is kept for
  // a moment that couldn't be read.
  return g == null || h == null ? null : Math.max(0, g - h);
}

export type VaksinaOtishi = { ok: true; keyingi: VaksinaHolati } | { ok: false; xato: string };

/** Once the vaccine is in the water, the process can only be finished. */
export function vaksinaOtish(holat: string, amal: string): VaksinaOtishi {
  const otish = (keyingi: VaksinaHolati): VaksinaOtishi => ({ ok: true, keyingi });
  const rad = (xato: string): VaksinaOtishi => ({ ok: false, xato });
  switch (holat) {
    case "SUVSIZ":
      if (amal === "BERISH") return otish("ICHILMOQDA");
      // Any action other than BERISH and BEKOR ends here, an unknown one included.
      return amal === "BEKOR" ? otish("BEKOR") : rad("Avval vaksinani bering");
    case "ICHILMOQDA":
      if (amal === "TUGATISH") return otish("TUGADI");
      // Drinking up is accepted without changing the state: TUGATISH is still needed to finish.
      if (amal === "ICHILDI") return otish("ICHILMOQDA");
      return rad(
        amal === "BERISH"
          ? "Vaksina allaqachon berilgan"
          : "Vaksina suvga solingan, jarayonni bekor qilib bo'lmaydi",
      );
    case "TUGADI":
      return rad("Bu vaksina jarayoni allaqachon yakunlangan");
    case "BEKOR":
      return rad("Bu vaksina jarayoni bekor qilingan");
    default:
      // The state is a plain string, so a value outside the known four is refused with a request
      // to refresh instead of throwing.
      return rad("Vaksina jarayoni o'zgargan, yangilang");
  }
}

/** What a vaccination leaves in the history of the water. */
export function vaksinaAralashmaYozuvi(
  v: Pick<SuvAralashmaYozuvi, "sana" | "vaqt" | "lahza"> & {
    vaksinaNom: string;
    flakonSoni: number;
    flakonDoza: number;
    litr: number;
    neytNom: string;
    neytGramm: number;
  },
): SuvAralashmaYozuvi {
  const { sana, vaqt, lahza, litr: bakLitr } = v;
  // The vaccine's amount is put into words here because its row carries no number or unit; the
  // neutraliser's row does the opposite. Both rows repeat the same litres.
  const dozaMatn = `${sonMatn(v.flakonSoni)} flakon, 1 tasi ${sonMatn(v.flakonDoza)} doza`;
  return {
    sana,
    vaqt,
    lahza,
    turi: "VAKSINA",
    bekor: false,
    aralashma: [
      { nom: v.vaksinaNom, dozaMatn, miqdor: null, birlik: null, bakLitr },
      { nom: v.neytNom, dozaMatn: null, miqdor: v.neytGramm, birlik: "g", bakLitr },
    ],
  };
}
