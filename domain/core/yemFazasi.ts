import { YEM_SHABLONLARI } from "./shablonlar";
import { donaMi } from "./son";

/** The ages at which a broiler eats each feed; the last one has no end. */
export const BROYLER_YEM_FAZALARI = [
  { templateKey: "feed.broyler.start", dan: 0, gacha: 10 },
  { templateKey: "feed.broyler.grow", dan: 11, gacha: 24 },
  { templateKey: "feed.broyler.finish", dan: 25, gacha: null },
] as const;
export type YemFazaKaliti = (typeof BROYLER_YEM_FAZALARI)[number]["templateKey"];
export const YEM_FAZA_KALITLARI: readonly YemFazaKaliti[] = BROYLER_YEM_FAZALARI.map((f) => f.templateKey);

export const BROYLER_SOYISH_KUN_STANDART = 42;
/** A batch past its slaughter age is reckoned to eat for so many days more. */
export const SOYISH_KECHIKISH_UFQ_KUN = 7;

export interface YemFazasi {
  templateKey: string;
  dan: number;
  gacha: number | null;
}

/** A feed kind of the farm. */
export interface YemTuri {
  productId: string;
  nom: string;
  templateKey: string | null;
  /** The phase chosen by hand for a feed without a template. */
  fazaKalit?: string | null;
}

export function broylerYemFazasi(yosh: number): YemFazasi | null {
  if (!donaMi(yosh)) return null;
  return BROYLER_YEM_FAZALARI.find((f) => f.gacha == null || yosh <= f.gacha) ?? null;
}

export function yemFazasiKalit(kalit: string | null | undefined): YemFazasi | null {
  return BROYLER_YEM_FAZALARI.find((f) => f.templateKey === kalit) ?? null;
}

export function yemFazaKalitiMi(x: unknown): x is YemFazaKaliti {
  return (YEM_FAZA_KALITLARI as readonly unknown[]).includes(x);
}

export function keyingiYemFazasi(faza: YemFazasi): YemFazasi | null {
  const i = BROYLER_YEM_FAZALARI.findIndex((f) => f.templateKey === faza.templateKey);
  return i < 0 ? null : (BROYLER_YEM_FAZALARI[i + 1] ?? null);
}

export function fazaOxirgiKuni(faza: YemFazasi, soyishKun = BROYLER_SOYISH_KUN_STANDART): number {
  return faza.gacha == null ? soyishKun : Math.min(faza.gacha, soyishKun);
}

export function yemFazaNomi(kalit: string): string {
  return YEM_SHABLONLARI.find((s) => s.templateKey === kalit)?.nom ?? kalit;
}

/** The age up to which the batch is reckoned to eat. */
export function partiyaSoyishKuni(yoshBugun: number, soyishKun = BROYLER_SOYISH_KUN_STANDART): number {
  return yoshBugun <= soyishKun ? soyishKun : yoshBugun + SOYISH_KECHIKISH_UFQ_KUN;
}

/** A feed from a template of other birds has no phase, even if one was chosen by hand. */
export function yemTuriFazasi(yem: YemTuri): YemFazasi | null {
  return yemFazasiKalit(yem.templateKey == null ? yem.fazaKalit : yem.templateKey);
}

export function fazaYemi(yemlar: readonly YemTuri[], faza: YemFazasi | null): YemTuri | null {
  if (faza == null) return null;
  return yemlar.find((y) => yemTuriFazasi(y)?.templateKey === faza.templateKey) ?? null;
}

/** What the batch eats now: the feed last given while it fits the age, else the farm's feed for that age. */
export function partiyaJoriyYemi(
  yoshBugun: number,
  yemlar: readonly YemTuri[],
  oxirgiYemId: string | null,
): YemTuri | null {
  const faza = broylerYemFazasi(yoshBugun);
  const oxirgi = yemlar.find((y) => y.productId === oxirgiYemId) ?? null;
  if (oxirgi && faza && yemTuriFazasi(oxirgi)?.templateKey === faza.templateKey) return oxirgi;
  return fazaYemi(yemlar, faza) ?? oxirgi ?? (yemlar.length === 1 ? yemlar[0]! : null);
}

/** The ages at which the batch eats a feed; null when it never does. */
export function yemOraligi(
  yoshBugun: number,
  joriyYemId: string | null,
  yem: YemTuri,
  oxirgiKun = BROYLER_SOYISH_KUN_STANDART,
): { dan: number; gacha: number } | null {
  const faza = yemTuriFazasi(yem);
  if (faza) return { dan: faza.dan, gacha: fazaOxirgiKuni(faza, oxirgiKun) };
  return joriyYemId === yem.productId ? { dan: yoshBugun, gacha: oxirgiKun } : null;
}
