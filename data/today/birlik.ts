import { nuqtali } from "@/domain/core/matn";
import type { XojalikBirligi } from "./javoblar";

/** Which units a chooser offers. */
export type BirlikFiltri = "hammasi" | "broyler";

/** The selected unit, else the first one: a stored selection may name a unit that is gone for now. */
export function joriyBirlik(
  birliklar: readonly XojalikBirligi[],
  tanlanganId: string | null,
): XojalikBirligi | null {
  return birliklar.find((b) => b.id === tanlanganId) ?? birliklar[0] ?? null;
}

/** The purchase tab works with broiler batches only. */
export function xaridTabPartiyasi(
  birliklar: readonly XojalikBirligi[],
  tanlanganId: string | null,
): XojalikBirligi | null {
  const joriy = joriyBirlik(birliklar, tanlanganId);
  return joriy?.turi === "BROYLER" ? joriy : null;
}

export const xaridTabVariantlari = (birliklar: readonly XojalikBirligi[]): XojalikBirligi[] =>
  birliklar.filter((b) => b.turi === "BROYLER");

/** A flock of hens: layers or parents. */
export const podami = ({ turi }: Pick<XojalikBirligi, "turi">): boolean =>
  turi === "TUXUMCHI" || turi === "ONA_PODA";

/** Ids of the icon set. */
export const BIRLIK_IKONKASI = {
  BROYLER: "revavez.hen.hero",
  TUXUMCHI: "egg.single",
  ONA_PODA: "revavez.hen.hero",
  INKUBATOR: "eggs.group",
} as const satisfies Record<XojalikBirligi["turi"], string>;

const GURUHLAR = [
  ["BROYLER", "Broyler partiyalari"],
  ["TUXUMCHI", "Tuxumchi podalar"],
  ["ONA_PODA", "Ona podalar"],
  ["INKUBATOR", "Inkubator"],
] as const;

/** The longest farm name that the chip keeps whole. */
export const XOJALIK_CHIP_MAX = 16;

export function kontekstChipMatni(xojalikNomi: string | null, b: XojalikBirligi): string {
  const nom = xojalikNomi?.trim() ?? "";
  const qisqa = nom.length > XOJALIK_CHIP_MAX ? `${nom.slice(0, XOJALIK_CHIP_MAX - 1).trimEnd()}…` : nom;
  return nuqtali(qisqa, b.kod, b.turi === "INKUBATOR" ? b.izoh : b.xona, podami(b) ? b.izoh : null);
}

export function birlikSatri(b: XojalikBirligi): { sarlavha: string; izoh: string | null } {
  return { sarlavha: nuqtali(b.kod, b.turi === "INKUBATOR" ? null : b.xona), izoh: b.izoh || null };
}

export function birlikGuruhlari(
  birliklar: readonly XojalikBirligi[],
): { sarlavha: string; birliklar: XojalikBirligi[] }[] {
  return GURUHLAR.map(([turi, sarlavha]) => ({
    sarlavha,
    birliklar: birliklar.filter((b) => b.turi === turi),
  })).filter((guruh) => guruh.birliklar.length > 0);
}

export const xojalikBolimiKorinadimi = (xojaliklar: readonly unknown[]): boolean => xojaliklar.length > 0;

export const varaqBirliklari = (
  filtr: BirlikFiltri,
  birliklar: readonly XojalikBirligi[],
): readonly XojalikBirligi[] => (filtr === "hammasi" ? birliklar : xaridTabVariantlari(birliklar));

export function varaqTanlangani(
  filtr: BirlikFiltri,
  birliklar: readonly XojalikBirligi[],
  tanlanganId: string | null,
): string | null {
  const ol = filtr === "hammasi" ? joriyBirlik : xaridTabPartiyasi;
  return ol(birliklar, tanlanganId)?.id ?? null;
}

export interface VaraqStegi<S extends string = string> {
  /** The farm that the pages were opened for. */
  xojalikId: string | null;
  stek: S[];
}

/** Another farm's pages don't stay open: the sheet falls back to its first one. */
export function varaqStegi<S extends string>(
  saqlangan: VaraqStegi<S>,
  xojalikId: string | null,
): (S | "asosiy")[] {
  return saqlangan.xojalikId === xojalikId ? saqlangan.stek : ["asosiy"];
}

/** Shares of the screen's height. */
export function varaqBalandligi(sahifa: string): { height: "82%" } | { minHeight: "82%"; maxHeight: "94%" } {
  return sahifa === "asosiy" ? { height: "82%" } : { minHeight: "82%", maxHeight: "94%" };
}
