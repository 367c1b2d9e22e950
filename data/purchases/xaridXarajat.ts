import { qisqaSana } from "@/domain/core/sana";
import { foizMatn, yaxlit } from "@/domain/core/son";
import type { KalitNom, SanaKalit } from "@/domain/core/turlar";
import { bolinmasSumma } from "@/domain/trade/bolinmasPul";
import {
  type KategoriyaQatori,
  kategoriyaPuliYoqmi,
  XARAJAT_ESKI_KALITI,
  XARID_XARAJAT_YAKUN_NOMLARI,
  type XaridXarajatElementi,
  type XaridXarajatTomoni,
  type YopiqKategoriyaQatori,
} from "@/domain/trade/xaridXarajat";
import { XARID_PLITKALARI } from "./plitkalar";

// Where a batch's money goes: the server's answers, and how they read.

type Tiyin = number | null;

/** A category of a side; its sums are null for a user who may not see them. */
export type XaridXarajatQatori = KategoriyaQatori | YopiqKategoriyaQatori;

export interface TomonYakuni {
  jamiTiyin: Tiyin;
  tolanganTiyin: Tiyin;
  qarzTiyin: Tiyin;
  /** Paid beyond the amount: an advance. */
  ortiqchaTiyin: Tiyin;
  muddatOtganQarzTiyin: Tiyin;
  kategoriyalar: XaridXarajatQatori[];
}

interface Asos {
  partiya: { id: string; kod: string | null };
  bugun: SanaKalit;
  /** The sums are hidden: all of them are null. */
  summalarYopiq?: boolean;
}

/** GET "/xarid-xarajat/partiya". */
export interface XaridXarajatJavobi extends Asos {
  xarid: TomonYakuni;
  xarajat: TomonYakuni;
  jami: Record<"chiqimTiyin" | "tolanganTiyin" | "qarzTiyin" | "ortiqchaTiyin", Tiyin>;
}

type PulMaydoni = "tiyin" | "tolanganTiyin" | "qarzTiyin" | "ortiqchaTiyin";

/** One document of a batch. */
export type HujjatElementi = Omit<XaridXarajatElementi, PulMaydoni> & Record<PulMaydoni, Tiyin>;

/** A purchase and its delivery may share an id. */
export const hujjatKaliti = (e: Pick<HujjatElementi, "manba" | "id">): string => `${e.manba}:${e.id}`;

/** GET "/xarid-xarajat/partiya/ichi": one category with all its documents, newest first. */
export interface XaridXarajatIchiJavobi extends Asos {
  qator: XaridXarajatQatori;
  elementlar: HujjatElementi[];
}

/** GET "/xarid-xarajat/partiya/hujjatlar": one page. */
export interface HujjatSahifasi {
  elementlar: HujjatElementi[];
  keyingi: string | null;
  bugun: SanaKalit;
}

export const XARID_XARAJAT_SEGMENTLARI = [
  { kalit: "XARID", nom: "Xarid" },
  { kalit: "XARAJAT", nom: "Xarajat" },
] as const satisfies readonly KalitNom[];

export const XARID_BOLIM_KORINISHLARI = [
  { kalit: "TOIFALAR", nom: "Toifalar" },
  { kalit: "HUJJATLAR", nom: "Hujjatlar" },
] as const satisfies readonly KalitNom[];
export type BolimKorinishi = (typeof XARID_BOLIM_KORINISHLARI)[number]["kalit"];

// ——— Paths ———

const partiyaSorovi = (batchId: string, davrSorovi: string) =>
  `bogTuri=BROYLER&bogId=${encodeURIComponent(batchId)}&${davrSorovi}`;

export const xulosaYoli = (batchId: string, davrSorovi: string): string =>
  `/xarid-xarajat/partiya?${partiyaSorovi(batchId, davrSorovi)}`;

export const ichiYoli = (
  batchId: string,
  davrSorovi: string,
  tomon: XaridXarajatTomoni,
  kalit: string,
): string =>
  `/xarid-xarajat/partiya/ichi?${partiyaSorovi(batchId, davrSorovi)}&tomon=${tomon}&kalit=${encodeURIComponent(kalit)}`;

// ——— Texts ———

const otganSuzi = XARID_XARAJAT_YAKUN_NOMLARI.MUDDATI_OTGAN.toLowerCase();

export const sarlavhaOsti = (kod: string | null | undefined): string | undefined =>
  kod?.trim() ? kod : undefined;

export const sanaQisqa = (sana: SanaKalit, bugun: SanaKalit): string =>
  sana === bugun ? "Bugun" : qisqaSana(sana);

/** Hidden sums keep the server's order: sorting would mix it up without need. */
export const korinadiganKategoriyalar = (qatorlar: readonly XaridXarajatQatori[]): XaridXarajatQatori[] =>
  qatorlar
    .filter((q) => !kategoriyaPuliYoqmi(q))
    .sort((a, b) => (a.tiyin == null || b.tiyin == null ? 0 : b.tiyin - a.tiyin));

export function kategoriyaNomi(q: Pick<XaridXarajatQatori, "kalit" | "nom">, tomon: string): string {
  if (tomon === "XARID") return XARID_PLITKALARI.find((p) => p.kalit === q.kalit)?.nom ?? q.nom;
  return q.kalit === XARAJAT_ESKI_KALITI ? "Eski yozuvlar" : q.nom;
}

export function kategoriyaIzohi(q: XaridXarajatQatori, tomon: string, bugun: SanaKalit): string {
  const soni = `${q.hujjatSoni} ta ${tomon === "XARID" ? "xarid" : "xarajat"}`;
  return q.oxirgiSana ? `${soni} · ${sanaQisqa(q.oxirgiSana, bugun).toLowerCase()}` : soni;
}

export const muddatOtganMatni = (tiyin: Tiyin): string | null =>
  qarzQizilmi(tiyin) ? `${otganSuzi} ${bolinmasSumma(tiyin)}` : null;

export const qarzQizilmi = (muddatOtganTiyin: Tiyin): boolean => (muddatOtganTiyin ?? 0) > 0;

/** A debt is red as soon as a part of it is overdue. */
export const qarzUstuni = (qarz: Tiyin, muddatOtgan: Tiyin): { qizil: boolean } => ({
  qizil: (qarz ?? 0) > 0 && qarzQizilmi(muddatOtgan),
});

/** What is owed for a category, or paid ahead. */
export function toifaHolati(q: XaridXarajatQatori): { matn: string; qizil: boolean } | null {
  const otgan = muddatOtganMatni(q.muddatOtganQarzTiyin);
  if (otgan) return { matn: otgan, qizil: true };
  if (q.qarzTiyin == null || q.ortiqchaTiyin == null) return null;
  if (q.qarzTiyin > 0) return { matn: `qarz ${bolinmasSumma(q.qarzTiyin)}`, qizil: false };
  if (q.ortiqchaTiyin > 0) return { matn: `avans ${bolinmasSumma(q.ortiqchaTiyin)}`, qizil: false };
  return null;
}

export const toifaSoniMatni = (soni: number): string => `${soni} toifa`;

export const tomonSozi = (tomon: string): string =>
  (XARID_XARAJAT_SEGMENTLARI.find((s) => s.kalit === tomon)?.nom ?? tomon).toLowerCase();

// ——— Shares of the batch's total ———

export function ulushFoizi(qism: Tiyin, butun: Tiyin): number {
  if (qism == null || butun == null || !(qism > 0) || !(butun > 0) || !Number.isFinite(butun)) return 0;
  return Math.min(100, (qism / butun) * 100);
}

export function ulushMatni(qism: Tiyin, butun: Tiyin): string {
  const foiz = ulushFoizi(qism, butun);
  if (foiz === 0) return "0%";
  const ondan = yaxlit(foiz, 1);
  if (ondan === 0) return "<0,1%";
  return foizMatn(foiz, ondan < 10 ? 1 : 0);
}

// ——— Cards and sheets ———

export function yakunKartasi(d: XaridXarajatJavobi, tomon: XaridXarajatTomoni) {
  const s = tomon === "XARID" ? d.xarid : d.xarajat;
  return {
    nom: XARID_XARAJAT_YAKUN_NOMLARI[tomon],
    jamiTiyin: s.jamiTiyin,
    tolanganTiyin: s.tolanganTiyin,
    qarzTiyin: s.qarzTiyin,
    muddatOtganQarzTiyin: s.muddatOtganQarzTiyin,
    avansTiyin: s.ortiqchaTiyin,
    umumiyNom: XARID_XARAJAT_YAKUN_NOMLARI.JAMI,
    umumiyOsti: XARID_XARAJAT_YAKUN_NOMLARI.JAMI_OSTI,
    umumiyTiyin: d.jami.chiqimTiyin,
  };
}

export interface JamiSarfQatori {
  tomon: XaridXarajatTomoni;
  q: XaridXarajatQatori;
  /** Its share of the batch's total, as text. */
  ulush: string;
}

/** Both sides' categories that carry money, purchases first. */
export function tomonQatorlari(d: XaridXarajatJavobi): JamiSarfQatori[] {
  const qatorlar = (tomon: XaridXarajatTomoni, { kategoriyalar }: TomonYakuni) =>
    korinadiganKategoriyalar(kategoriyalar).map((q) => ({
      tomon,
      q,
      ulush: ulushMatni(q.tiyin, d.jami.chiqimTiyin),
    }));
  return [...qatorlar("XARID", d.xarid), ...qatorlar("XARAJAT", d.xarajat)];
}

export const jamiSarfQatorlari = (d: XaridXarajatJavobi): JamiSarfQatori[] =>
  tomonQatorlari(d).sort((a, b) => (b.q.tiyin ?? 0) - (a.q.tiyin ?? 0));

export function jamiSarfVaragi(d: XaridXarajatJavobi, kod: string | null) {
  const { chiqimTiyin, tolanganTiyin, qarzTiyin } = d.jami;
  const nom = XARID_XARAJAT_YAKUN_NOMLARI.VARAQ;
  return {
    sarlavha: kod?.trim() ? `${nom} · ${kod}` : nom,
    jamiTiyin: chiqimTiyin,
    xaridTiyin: d.xarid.jamiTiyin,
    xarajatTiyin: d.xarajat.jamiTiyin,
    tolanganTiyin,
    qarzTiyin,
    xaridFoiz: ulushFoizi(d.xarid.jamiTiyin, chiqimTiyin),
    xarajatFoiz: ulushFoizi(d.xarajat.jamiTiyin, chiqimTiyin),
  };
}

// ——— Documents ———

type HolatElementi = Pick<HujjatElementi, "qabulHolati" | "qarzTiyin" | "ortiqchaTiyin" | "muddatOtgan">;

const KULRANG = { rang: "matnOrta", fon: "chiziq" } as const;

/** The capsule of a document. With hidden sums nobody may read off it whether something is owed. */
export function elementHolati(e: HolatElementi) {
  if (e.qabulHolati === "KUTILMOQDA")
    return { tur: "kutilmoqda", matn: "kutilmoqda", ikonka: "timer-sand", ...KULRANG } as const;
  if (e.qabulHolati === "BEKOR")
    return { tur: "bekor", matn: "bekor", ikonka: "close-circle-outline", ...KULRANG } as const;
  if (e.qarzTiyin == null) return null;
  if (e.qarzTiyin <= 0) {
    if ((e.ortiqchaTiyin ?? 0) > 0) {
      const matn = `avans ${bolinmasSumma(e.ortiqchaTiyin)}`;
      return { tur: "avans", matn, ikonka: "arrow-up", rang: "axborot", fon: "axborotYumshoq" } as const;
    }
    const rang = { rang: "yaxshi", fon: "yaxshiYumshoq" } as const;
    return { tur: "tolangan", matn: "to'langan", ikonka: "check", ...rang } as const;
  }
  const qarz = { tur: "qarz", ikonka: "clock-outline" } as const;
  const otgan = e.muddatOtgan ? muddatOtganMatni(e.qarzTiyin) : null;
  if (otgan) return { ...qarz, matn: otgan, rang: "xaridQarz", fon: "xaridQarzFon" } as const;
  return { ...qarz, matn: `qarz ${bolinmasSumma(e.qarzTiyin)}`, ...KULRANG } as const;
}
