/*
 * Gathers what a document says around its table: whom it covers, the period, the norm sources, the
 * creation line and the file name. hujjatMetasi describes the batch when the answer has one and
 * the flock otherwise. The smaller functions accept missing codes and dates, so a document can be
 * named and titled even without a period.
 */
import { butunIzohi, oraliqKunSoni } from "@/domain/core/davr";
import { nuqtali } from "@/domain/core/matn";
import type { SanaKalit } from "@/domain/core/turlar";
import type { AnalitikaJavobi, MeyorManbasi, YoshBirlik } from "./javoblar";
import type { KunJadvalModeli } from "./kunJadvali";

/** Who makes a document, where and when. */
export interface HujjatKonteksti {
  xojalik: string | null;
  kim: string | null;
  vaqt: Date;
}

/** The facts over and under a document's table. */
export interface HujjatMetasi {
  manbaTuri: "Partiya" | "Poda";
  manba: string;
  kod: string | null;
  xojalik: string | null;
  xona: string | null;
  dan: SanaKalit | null;
  gacha: SanaKalit | null;
  yoshBirlik: YoshBirlik;
  manbalar: MeyorManbasi[];
  yaratildi: string;
}

/**
 * Fixes the order in which norm sources are listed; the flatMap in hujjatMetasi drops a section
 * that has none.
 */
const MANBA_TARTIBI = ["yem", "suv", "nobud", "harorat", "vazn"] as const;

/** By the phone's own clock. */
export function vaqtMatni(vaqt: Date): string {
  const ikki = (x: number) => String(x).padStart(2, "0");
  // getMonth counts from zero, hence the added one: 3 March 2025 at 9:05 gives "03.03.2025 09:05".
  const sana = [ikki(vaqt.getDate()), ikki(vaqt.getMonth() + 1), vaqt.getFullYear()].join(".");
  return `${sana} ${ikki(vaqt.getHours())}:${ikki(vaqt.getMinutes())}`;
}

export function hujjatMetasi(d: AnalitikaJavobi, { xojalik, kim, vaqt }: HujjatKonteksti): HujjatMetasi {
  const { partiya, poda, meyorManba } = d;
  const nomlar = partiya ? [partiya.kod, d.nasl] : [poda?.kod ?? null, poda?.turiMatni ?? null];
  return {
    manbaTuri: partiya ? "Partiya" : "Poda",
    manba: nuqtali(...nomlar) || "—",
    kod: partiya?.kod ?? poda?.kod ?? null,
    xojalik,
    xona: partiya?.xona ?? poda?.xona ?? null,
    dan: d.dan,
    gacha: d.gacha,
    yoshBirlik: d.yoshBirlik,
    manbalar: MANBA_TARTIBI.flatMap((bolim) => meyorManba?.[bolim] ?? []),
    yaratildi: nuqtali("Vexora Vizivov", vaqtMatni(vaqt), kim),
  };
}

export function hujjatFaylNomi(kod: string | null, dan: SanaKalit | null, gacha: SanaKalit | null): string {
  // Missing parts leave no stray underscore: "K-7" with both dates gives
  // "K-7_2025-03-01_2025-03-03", and with nothing known the name is "jadval".
  return [kod ?? "jadval", dan, gacha].filter(Boolean).join("_");
}

/** What the document will be of: "B-7 · 01.03 – 15.04 · 46 kun". */
export function varaqIzohi(kod: string | null, dan: SanaKalit | null, gacha: SanaKalit | null): string {
  return dan && gacha ? butunIzohi(kod, dan, gacha) : (kod?.trim() ?? "");
}

export function davrKunlari(dan: SanaKalit | null, gacha: SanaKalit | null): number | null {
  return dan && gacha ? oraliqKunSoni(dan, gacha) : null;
}

/** Live heads at the end of the table. */
export function tirikOxiri({ qatorlar }: KunJadvalModeli): number | null {
  // The rows come with today last, so today's count wins when it has one; rows without a count are
  // passed over.
  return qatorlar.findLast((q) => q.tirik != null)?.tirik ?? null;
}
