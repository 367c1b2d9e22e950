/*
 * Turns the spending answer into tufts and the tufts into barb counts, labels and a focus index.
 * Rows with a positive amount become tufts in their given order, and when there are too many the
 * smaller ones are merged into a last one. Later steps refer to tufts by their position in that
 * list, so counts, labels and focus must come from the same list. The rest words the rows of
 * categories and documents.
 */
import {
  elementHolati,
  type HujjatElementi,
  type JamiSarfQatori,
  kategoriyaNomi,
  sanaQisqa,
  tomonQatorlari,
  tomonSozi,
  ulushFoizi,
  ulushMatni,
  type XaridXarajatJavobi,
  type XaridXarajatQatori,
} from "@/data/purchases/xaridXarajat";
import { jadvaldan } from "@/domain/core/jadval";
import type { SanaKalit } from "@/domain/core/turlar";
import { bolinmasSumma } from "@/domain/trade/bolinmasPul";
import type { RangNomi } from "@/ui/theme/ranglar";
import { PAT_JUFT, PAT_KAMIDA, PAT_TUTAM_MAX } from "./patChizmasi";

// Which categories get a tuft of the feather, in which colour and how large; and the short texts around it.

export type PatRangi = Extract<RangNomi, `pat${string}`>;

export interface PatTutami {
  kalit: string;
  nom: string;
  rang: PatRangi;
  tiyin: number;
  /** Empty for the tuft of the rest. */
  ulush: string;
  /** The tuft of the rest has several. */
  qatorlar: JamiSarfQatori[];
}

export interface PatYozuvi {
  rang: PatRangi;
  nom: string;
  ulush: string;
  summa: string;
}

/**
 * Key of the merged tuft. Keys of ordinary tufts contain a bar between side and category, so a
 * purchase category of the same name cannot clash with it.
 */
const QOLGANI = "BOSHQA";

const XARID_RANGLARI = {
  YEM: "patYem",
  JOJA: "patJoja",
  DORI: "patDori",
  SARF: "patSarf",
  JIHOZ: "patJihoz",
  BOSHQA: "patBoshqa",
} as const satisfies Record<string, PatRangi>;

/**
 * Order and length both matter: the fixed places below are indexes into this list, and hashed
 * categories take the remainder by its length, so adding a colour would recolour many of them.
 */
export const XARAJAT_PALITRA = [
  "patX1",
  "patX2",
  "patX3",
  "patX4",
  "patX5",
  "patX6",
  "patX7",
  "patX8",
] as const satisfies readonly PatRangi[];

/** Places in the palette that never change. */
const SHABLON_ORNI = {
  "expense.salary": 0,
  "expense.utility": 1,
  "expense.transport": 2,
  "expense.rent": 3,
  "expense.veterinary": 4,
  "expense.repair": 5,
  "expense.service": 6,
  "expense.cleaning": 7,
} as const;

/** FNV-1a over UTF-16 units, each mixed in whole. */
export function barqarorXesh(matn: string): number {
  let h = 2166136261;
  // Math.imul keeps the product to 32 bits, and the unsigned shift keeps it from going negative,
  // so the remainder is a valid index.
  for (let i = 0; i < matn.length; i++) h = Math.imul(h ^ matn.charCodeAt(i), 16777619) >>> 0;
  return h;
}

export function patRangi(tomon: string, q: Pick<XaridXarajatQatori, "kalit" | "templateKey">): PatRangi {
  if (tomon === "XARID") return jadvaldan<PatRangi>(XARID_RANGLARI, q.kalit) ?? "patBoshqa";
  const { templateKey } = q;
  const orni = templateKey ? jadvaldan<number>(SHABLON_ORNI, templateKey) : null;
  // Place 0 is a real one, so the fallback must test for null and not for falsy. Without a
  // template key the category's own key is hashed.
  return XARAJAT_PALITRA[orni ?? barqarorXesh(templateKey || q.kalit) % XARAJAT_PALITRA.length]!;
}

export const tutamKaliti = (tomon: string, kalit: string): string => `${tomon}|${kalit}`;

/** Purchases stand at the foot of the feather, expenses towards its tip, whatever their sizes. */
export function patTutamlari(d: XaridXarajatJavobi, engKop = PAT_TUTAM_MAX): PatTutami[] {
  // Dropping null and zero amounts here is what lets the sort and the sum below treat tiyin as a
  // number.
  const qatorlar = tomonQatorlari(d).filter((x) => (x.q.tiyin ?? 0) > 0);
  const tutam = (x: JamiSarfQatori): PatTutami => ({
    kalit: tutamKaliti(x.tomon, x.q.kalit),
    nom: kategoriyaNomi(x.q, x.tomon),
    rang: patRangi(x.tomon, x.q),
    tiyin: x.q.tiyin ?? 0,
    ulush: x.ulush,
    qatorlar: [x],
  });
  if (qatorlar.length <= engKop) return qatorlar.map(tutam);
  // Sorts a copy, because the tufts must keep the original order. One place is held back for the
  // rest: of nine rows, seven stay and two are merged, so the rest has at least two rows.
  const kattalar = new Set([...qatorlar].sort((a, b) => b.q.tiyin! - a.q.tiyin!).slice(0, engKop - 1));
  const qolgani = qatorlar.filter((x) => !kattalar.has(x));
  return [
    ...qatorlar.filter((x) => kattalar.has(x)).map(tutam),
    {
      kalit: QOLGANI,
      nom: "Boshqa",
      rang: "patBoshqa",
      ulush: "",
      tiyin: qolgani.reduce((s, x) => s + x.q.tiyin!, 0),
      qatorlar: qolgani,
    },
  ];
}

/** Whole counts that add up to `jami`, by largest remainders, and none below `kamida`. */
export function tolaTaqsimoti(qiymatlar: readonly number[], jami = PAT_JUFT, kamida = PAT_KAMIDA): number[] {
  // Negative, infinite and NaN values count as zero, so they cannot spoil the total.
  const musbat = qiymatlar.map((x) => (Number.isFinite(x) && x > 0 ? x : 0));
  const yigindi = musbat.reduce((s, x) => s + x, 0);
  // With nothing to compare, the total is split evenly: two zeros get 75 each.
  const ulushlar = musbat.map((x) => (yigindi === 0 ? jami / musbat.length : (x / yigindi) * jami));
  const soni = ulushlar.map((x) => Math.max(kamida, Math.floor(x)));
  if (soni.length === 0) return soni;
  // Goes below zero when small shares were lifted to the minimum: 100 and 1 fit exactly as 148 and
  // 2, but 1000, 1, 1 overshoot by 3.
  let qoldiq = jami - soni.reduce((s, x) => s + x, 0);
  const kasr = (i: number) => ulushlar[i]! - Math.floor(ulushlar[i]!);
  // Fractions are read from the untouched shares, so raising a count does not disturb the order.
  // Equal fractions keep their positions, and the earlier one is served first.
  for (const i of soni.map((_, j) => j).sort((a, b) => kasr(b) - kasr(a))) {
    if (qoldiq <= 0) break;
    soni[i]!++;
    qoldiq--;
  }
  if (qoldiq > 0) soni[0]! += qoldiq;
  for (; qoldiq < 0; qoldiq++) {
    const eng = Math.max(...soni);
    // All counts are at the minimum, so the sum stays above jami; with the defaults this takes
    // more than 75 values.
    if (eng <= kamida) break;
    soni[soni.indexOf(eng)]!--;
  }
  return soni;
}

export const patSoni = (tutamlar: readonly PatTutami[]): number[] =>
  tolaTaqsimoti(tutamlar.map((t) => t.tiyin));

export const patYozuvlari = (tutamlar: readonly PatTutami[]): PatYozuvi[] =>
  tutamlar.map(({ kalit, rang, nom, ulush, tiyin, qatorlar }) => ({
    rang,
    nom,
    ulush,
    summa: kalit === QOLGANI ? `${qatorlar.length} ta toifa` : bolinmasSumma(tiyin),
  }));

/** The tuft that holds a category. */
export function fokusTutami(tutamlar: readonly PatTutami[], tomon: string, kalit: string): number | null {
  // Looks through the rows inside each tuft and not at its key, so a merged category leads to the
  // tuft of the rest.
  const i = tutamlar.findIndex((t) => t.qatorlar.some((x) => x.tomon === tomon && x.q.kalit === kalit));
  // A category without a positive amount has no tuft and gives null. The drawing takes null as no
  // focus at all, while -1 would dim the whole feather.
  return i === -1 ? null : i;
}

// ——— Texts ———

export const hujjatlarSoni = (tomon: string, soni: number): string =>
  `${soni} ta ${tomon === "XARID" ? "xarid" : "hujjat"}`;

export function toifaOsti(tomon: string, q: XaridXarajatQatori, bugun: SanaKalit): string {
  const soni = hujjatlarSoni(tomon, q.hujjatSoni);
  // Without a last date the text is the count alone, such as "3 ta hujjat".
  return q.oxirgiSana ? `${soni} · ${sanaQisqa(q.oxirgiSana, bugun).toLowerCase()}` : soni;
}

export function patToifaHolati(q: XaridXarajatQatori): { matn: string; qarz: boolean } {
  // An unknown debt is treated like none, so the row then reads as paid.
  const qarz = (q.qarzTiyin ?? 0) > 0;
  return { matn: qarz ? `qarz ${bolinmasSumma(q.qarzTiyin)}` : "to'langan", qarz };
}

/** Width of a category's bar, in percent. */
export const toifaChizigi = (tiyin: number | null, engKatta: number): number =>
  Math.max(1.5, ulushFoizi(tiyin, engKatta));

export const tafsilotUsti = (tomon: string, tiyin: number | null, butun: number | null): string =>
  `${tomonSozi(tomon).toUpperCase()} · ${ulushMatni(tiyin, butun)} SARFDAN`;

export function hujjatHolati(
  e: Parameters<typeof elementHolati>[0],
): { matn: string; tur: "tolangan" | "qarz" | "boshqa" } | null {
  const holat = elementHolati(e);
  if (!holat) return null;
  if (holat.tur === "tolangan") return { matn: "to'langan ✓", tur: "tolangan" };
  // The wording is kept, but kinds other than paid and owed are folded into one for the caller.
  return { matn: holat.matn, tur: holat.tur === "qarz" ? "qarz" : "boshqa" };
}

/**
 * A day that starts with a single digit and a hyphen gets a leading zero, while a word such as
 * "bugun" stays as it is. Empty notes are left out, so no stray separator appears.
 */
export const hujjatQatori = (
  e: Pick<HujjatElementi, "sana" | "sarlavha" | "izoh" | "ulushMatni">,
  bugun: SanaKalit,
) => ({
  // One width for every day of the column
  sana: sanaQisqa(e.sana, bugun)
    .toLowerCase()
    .replace(/^(\d-)/, "0$1"),
  sarlavha: e.sarlavha,
  izoh: [e.izoh, e.ulushMatni].filter(Boolean).join(" · "),
});
