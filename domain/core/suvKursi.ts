import { kodTaqqosla } from "./matn";
import { kiritilganmi, manfiyEmasmi, musbatmi, sonMatn, yaxlit } from "./son";
import type { KalitNom, SanaKalit } from "./turlar";

/** What a dose is counted for, and the unit in which it is typed. */
export const DOZA_ASOSLARI = [
  { kalit: "L", nom: "1 l ga", dozaBirligi: "g / 1 l" },
  { kalit: "KG", nom: "1 kg vaznga", dozaBirligi: "mg / 1 kg" },
  { kalit: "MING_BOSH", nom: "1000 boshga", dozaBirligi: "g / 1000 bosh" },
] as const satisfies readonly (KalitNom & { dozaBirligi: string })[];
export type DozaAsosi = (typeof DOZA_ASOSLARI)[number]["kalit"];

export const KURS_TURLARI = [
  { kalit: "DORI", nom: "Dori" },
  { kalit: "VITAMIN", nom: "Vitamin" },
  { kalit: "PROBIOTIK", nom: "Probiotik" },
  { kalit: "ELEKTROLIT", nom: "Elektrolit" },
  { kalit: "GLYUKOZA", nom: "Glyukoza" },
  { kalit: "BOSHQA", nom: "Boshqa" },
] as const satisfies readonly KalitNom[];

/** In the order in which new courses take them. */
export const SUV_KURS_RANGLARI = [
  "sariq",
  "binafsha",
  "qizil",
  "pushti",
  "tsariq",
  "jigar",
  "yashil",
  "kok",
] as const;
export type SuvKursRangi = (typeof SUV_KURS_RANGLARI)[number];

export const KURS_DORI_BIRLIK_XATOSI = "Dori birligi dozaga mos emas (g — kg, ml — litr)";

export type DozaBirligi = "g" | "ml";

export interface KursDozasi {
  asos: DozaAsosi;
  /** Grams or millilitres of the preparation; by live weight, milligrams of its active substance. */
  miqdor: number;
  birlik: DozaBirligi;
  /** Percent of active substance in the preparation; only for doses by live weight. */
  kuchFoiz?: number | null;
}

export interface KursKonteksti {
  bosh: number | null;
  ortachaVaznKg: number | null;
  /** What the flock drank the day before, litres. */
  kechaSuvL: number | null;
}

export function tirikMassaKg(
  bosh: number | null | undefined,
  ortachaVaznKg: number | null | undefined,
): number | null {
  return manfiyEmasmi(bosh) && manfiyEmasmi(ortachaVaznKg) ? bosh * ortachaVaznKg : null;
}

/** The preparation needed for a day, in the dose's unit. */
export function kunlikMiqdor(doza: KursDozasi, kontekst: KursKonteksti): number | null {
  const { asos, miqdor } = doza;
  if (!manfiyEmasmi(miqdor)) return null;
  if (asos === "KG") {
    const massa = tirikMassaKg(kontekst.bosh, kontekst.ortachaVaznKg);
    const kuch = doza.kuchFoiz ?? 100;
    return massa == null || !musbatmi(kuch) ? null : ((massa * miqdor) / 1000) * (100 / kuch);
  }
  if (asos === "MING_BOSH") return manfiyEmasmi(kontekst.bosh) ? (miqdor * kontekst.bosh) / 1000 : null;
  return asos === "L" && manfiyEmasmi(kontekst.kechaSuvL) ? miqdor * kontekst.kechaSuvL : null;
}

/** The preparation for one tank: the day's amount is spread over the water as it was drunk yesterday. */
export function bakkaMiqdor(doza: KursDozasi, bakLitr: number, kontekst: KursKonteksti): number | null {
  if (!manfiyEmasmi(bakLitr) || !manfiyEmasmi(doza.miqdor)) return null;
  if (doza.asos === "L") return doza.miqdor * bakLitr;
  const kunlik = kunlikMiqdor(doza, kontekst);
  return kunlik == null || !musbatmi(kontekst.kechaSuvL) ? null : (kunlik / kontekst.kechaSuvL) * bakLitr;
}

export function aralashmaSnapshot(
  kurslar: readonly { id: string; nom: string; doza: KursDozasi }[],
  bakLitr: number,
  kontekst: KursKonteksti,
): { kursId: string; nom: string; birlik: DozaBirligi; miqdor: number | null }[] {
  return kurslar.map(({ id, nom, doza }) => ({
    kursId: id,
    nom,
    birlik: doza.birlik,
    miqdor: bakkaMiqdor(doza, bakLitr, kontekst),
  }));
}

export function kunlikSuvJami(a: number | null | undefined, b: number | null | undefined): number | null {
  const [x, y] = [a ?? 0, b ?? 0];
  return manfiyEmasmi(x) && manfiyEmasmi(y) ? x + y : null;
}

/** An amount with all its decimals, unrounded. */
export function kasrMatn(x: number): string {
  const [butun, kasr] = String(x).split(".");
  return `${sonMatn(Number(butun))}${kasr === undefined ? "" : `,${kasr}`}`;
}

export function dozaMatni({ asos, miqdor, birlik, kuchFoiz }: KursDozasi): string {
  const matn = kasrMatn(miqdor);
  switch (asos) {
    case "L":
      return `${matn} ${birlik} / 1 l`;
    case "MING_BOSH":
      return `${matn} ${birlik} / 1000 bosh`;
    case "KG": {
      const kuch = kuchFoiz == null ? "" : ` · ${kasrMatn(kuchFoiz)}%`;
      return `${matn} mg / 1 kg vazn${kuch}`;
    }
    default:
      return "";
  }
}

/** A dose as it is being typed. */
export interface XomDoza {
  asos?: string | null;
  miqdor?: number | null;
  birlik?: string | null;
  kuchFoiz?: number | null;
}

export function kursDozaXatosi({ asos, miqdor, birlik, kuchFoiz }: XomDoza): string | null {
  if (!DOZA_ASOSLARI.some((a) => a.kalit === asos)) return "Doza asosini tanlang";
  if (birlik !== "g" && birlik !== "ml") return "Birlik: g yoki ml";
  if (!musbatmi(miqdor)) return "Doza 0 dan katta bo'lsin";
  const kuchBerilgan = kuchFoiz != null;
  if (asos !== "KG") return kuchBerilgan ? "Preparat kuchi faqat 1 kg vazn asosida kiritiladi" : null;
  if (birlik !== "g") return "1 kg vazn dozasi faqat gramm (mg faol modda → g preparat)";
  return kuchBerilgan && !(musbatmi(kuchFoiz) && kuchFoiz <= 100)
    ? "Preparat kuchi 0 dan katta, 100% dan ko'p emas"
    : null;
}

/** The dose unit that goes with a stock product's unit. */
export function kursDoriBirligi(omborBirligi: string | null | undefined): DozaBirligi | null {
  return omborBirligi === "KG" ? "g" : omborBirligi === "LITR" ? "ml" : null;
}

export function omborBirligiMos(birlik: string, omborBirligi: string): boolean {
  return birlik === kursDoriBirligi(omborBirligi);
}

export function kursDoriBirlikXatosi(birlik: string, omborBirligi: string): string | null {
  return omborBirligiMos(birlik, omborBirligi) ? null : KURS_DORI_BIRLIK_XATOSI;
}

/** The letter on a course's badge. */
export function kursHarfi(nom: string | null | undefined): string {
  return /[\p{L}\p{Nd}]/u.exec(nom ?? "")?.[0].toUpperCase() ?? "?";
}

export function suvKursRangimi(x: unknown): x is SuvKursRangi {
  return (SUV_KURS_RANGLARI as readonly unknown[]).includes(x);
}

/**
 * What must leave the warehouse so that both amounts (g or ml) are covered. What was issued, the stock and
 * the answer are in the stock's unit; a stock that isn't known never limits.
 */
export function omborChiqimi(
  a: number,
  b: number,
  chiqarilgan: number,
  qoldiq: number | null = null,
): { kerak: number; chiqim: number; kamomad: number } {
  if (![a, b, chiqarilgan].every(manfiyEmasmi)) return { kerak: 0, chiqim: 0, kamomad: 0 };
  const kerak = Math.max(0, yaxlit(yaxlit((a + b) / 1000, 3) - chiqarilgan, 3));
  if (!kiritilganmi(qoldiq)) return { kerak, chiqim: kerak, kamomad: 0 };
  const bor = Math.max(0, qoldiq);
  const chiqim = kerak <= bor ? kerak : yaxlit(bor, 3);
  return { kerak, chiqim, kamomad: yaxlit(kerak - chiqim, 3) };
}

/** One ingredient of a tank. */
export interface AralashmaQismi {
  nom: string;
  dozaMatn: string | null;
  miqdor: number | null;
  birlik: string | null;
  bakLitr: number;
}

export interface SuvAralashmaYozuvi {
  sana: SanaKalit;
  vaqt: string;
  /** Orders the records of one day. */
  lahza: number;
  /** "ODDIY", "TOZA" or "VAKSINA". */
  turi: string;
  bekor: boolean;
  aralashma: readonly AralashmaQismi[];
}

export interface SuvAralashmaQatori {
  sana: SanaKalit;
  vaqt: string;
  turi: string;
  bakLitr: number;
  nom: string;
  doza: string | null;
  miqdor: number | null;
  birlik: string | null;
}

/** One row for every ingredient, in the order in which the tanks were filled. */
export function suvAralashmaQatorlari(yozuvlar: readonly SuvAralashmaYozuvi[]): SuvAralashmaQatori[] {
  return yozuvlar
    .filter((y) => !y.bekor)
    .sort((a, b) => kodTaqqosla(a.sana, b.sana) || a.lahza - b.lahza)
    .flatMap(({ sana, vaqt, turi, aralashma }) =>
      aralashma.map(({ bakLitr, nom, dozaMatn, miqdor, birlik }) => ({
        sana,
        vaqt,
        turi,
        bakLitr,
        nom,
        doza: dozaMatn,
        miqdor,
        birlik,
      })),
    );
}
