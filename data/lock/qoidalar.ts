/*
 * Decides everything about the PIN lock that needs neither a store nor a clock: which records and
 * PINs are valid, when a return to the app locks it, and what a start leads to. Callers pass in
 * the stored text and the times, and carry out what is decided. Doubtful input falls to the strict
 * side: a text that can't be understood is "buzuq", not "yoq", and an unknown interval becomes 0.
 */
import { TASHQI_AMAL_OYNA_MS } from "./tashqiAmal";
import type { QulfQiymati, QulfSozlamasi } from "./turlar";

export const PIN_UZUNLIK = 4;
/** Wrong PINs that sign the user out. */
export const XATO_CHEKKA = 5;
export const SUKUT_ORALIQ_MS = 60_000;
export const ORALIQLAR = [
  { ms: 0, nom: "Darhol" },
  { ms: 60_000, nom: "1 daqiqa" },
  { ms: 300_000, nom: "5 daqiqa" },
] as const;

export type SozlamaNatijasi = { tur: "yoq" | "buzuq" | "chekka" } | { tur: "bor"; s: QulfSozlamasi };

export const qulfKalit = (userId: string): string => `vexora.qulf.${userId.replace(/[^A-Za-z0-9._-]/g, "_")}`;

export function pinXatosi(pin: string): string | null {
  const togri = new RegExp(`^[0-9]{${PIN_UZUNLIK}}$`).test(pin);
  return togri ? null : `PIN ${PIN_UZUNLIK} ta raqamdan iborat bo'lsin`;
}

/**
 * Only a listed interval passes. 120 000 or a text gives 0, which locks at once.
 */
export const oraliqTozala = (ms: unknown): number => ORALIQLAR.find((o) => o.ms === ms)?.ms ?? 0;

const hexmi = (x: unknown, uzunlik: number): x is string =>
  typeof x === "string" && x.length === uzunlik && /^[0-9a-f]*$/.test(x);

/**
 * The shape is checked before the count, so a record with a bad salt is "buzuq" even when its
 * count is past the limit.
 */
export function sozlamaOqi(matn: string | null): SozlamaNatijasi {
  if (!matn) return { tur: "yoq" };
  let x: Record<string, unknown> | null;
  try {
    x = JSON.parse(matn);
  } catch {
    return { tur: "buzuq" };
  }
  // The text "null" parses to null, whose typeof is "object" too; the `?.` catches it.
  if (typeof x !== "object" || x?.yoqilgan !== true) return { tur: "buzuq" };
  const { tuz, xesh, xato } = x;
  if (!hexmi(tuz, 32) || !hexmi(xesh, 64) || !Number.isInteger(xato) || (xato as number) < 0)
    return { tur: "buzuq" };
  // No settings go with "chekka", so a caller has no hash left to compare a PIN with.
  if ((xato as number) >= XATO_CHEKKA) return { tur: "chekka" };
  const s = { yoqilgan: true, tuz, xesh, oraliqMs: oraliqTozala(x.oraliqMs), xato: xato as number } as const;
  return { tur: "bor", s };
}

/** Takes as long whatever the place of the first difference. */
export function xeshTeng(a: string, b: string): boolean {
  // Starts non-zero when the lengths differ, so the zeros that stand in for missing characters
  // below can't make two texts equal.
  let farq = a.length ^ b.length;
  for (let i = 0; i < Math.max(a.length, b.length); i++)
    farq |= (a.charCodeAt(i) || 0) ^ (b.charCodeAt(i) || 0);
  return farq === 0;
}

/**
 * From 3 it gives 4 with one try left; from 4 it gives 5, no tries left and `chiqish`.
 */
export function xatoQayd(xato: number): { xato: number; chiqish: boolean; qoldi: number } {
  const yangi = xato + 1;
  return { xato: yangi, chiqish: yangi >= XATO_CHEKKA, qoldi: Math.max(0, XATO_CHEKKA - yangi) };
}

/** The clocks at the moment when the app went to the background. */
export interface FonVaqti {
  devor: number;
  monoton: number | null;
  /** It went there for a screen of the system. */
  tashqi: boolean;
}

/** Either clock alone locks; a wall clock that was set back does so at once. */
export function qulfKerakmi(s: {
  fon: FonVaqti | null;
  hozirDevor: number;
  hozirMonoton: number | null;
  oraliqMs: number;
}): boolean {
  if (!s.fon) return false;
  // A system screen lengthens a short interval to five minutes: with 0 set, 240 s in the camera
  // stays open and 300 s locks.
  const oraliq = s.fon.tashqi ? Math.max(s.oraliqMs, TASHQI_AMAL_OYNA_MS) : s.oraliqMs;
  const devor = s.hozirDevor - s.fon.devor;
  // Put as a negation so that NaN locks as well. With an interval of 0 nothing is below it, so
  // even 0 ms away locks.
  if (!(devor >= 0 && devor < oraliq)) return true;
  // Catches a wall clock that was held back: 10 s by the wall but 70 s by the monotonic clock
  // locks at 60 s. If either reading is missing, the wall clock decides alone.
  return s.hozirMonoton != null && s.fon.monoton != null && s.hozirMonoton - s.fon.monoton >= oraliq;
}

/** Signing in with the password takes the old PIN away; any other start asks for it. */
export function startQarori(
  n: SozlamaNatijasi,
  yangiKirgan: boolean,
): { holat: Exclude<QulfQiymati["holat"], "tekshirilmoqda">; ochirilsin: boolean } {
  // Nothing is deleted here; `ochirilsin` tells the caller to do it, and is false when there is no
  // record.
  if (yangiKirgan || n.tur === "yoq") return { holat: "ochiq", ochirilsin: n.tur !== "yoq" };
  const holat = { bor: "qulfli", buzuq: "buzuq", chekka: "chiqish" } as const;
  return { holat: holat[n.tur], ochirilsin: false };
}

export function qulfIzohi(s: Pick<QulfSozlamasi, "oraliqMs"> | null): string {
  if (!s) return "O'chiq";
  const oraliq = ORALIQLAR.find((o) => o.ms === oraliqTozala(s.oraliqMs)) ?? ORALIQLAR[0];
  return oraliq.ms === 0 ? "PIN · darhol" : `PIN · ${oraliq.nom}dan keyin`;
}

export function xatoMatni(qoldi: number): string {
  return qoldi === 1
    ? "Noto'g'ri PIN. Oxirgi urinish — yana xato bo'lsa ilovadan chiqiladi"
    : `Noto'g'ri PIN. Yana ${qoldi} ta urinish qoldi`;
}
