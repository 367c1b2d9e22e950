import { tomonSozi } from "@/data/purchases/xaridXarajat";

// Texts and sizes of one category's page.

export const ICHI_QATOR_OLCHAM = {
  kartaChekka: 14,
  doira: 40,
  oraliq: 12,
  /** The most that the column of amounts takes of a row. */
  ongUlush: 0.5,
  summaShrift: 16,
  kapsulaShrift: 12.5,
  kapsulaIkonka: 13,
  kapsulaChekka: 8,
  kapsulaOraliq: 4,
  minShrift: 0.7,
} as const;

export const ichiOstki = (
  kod: string | null | undefined,
  davrMatni: string,
  soni: number | null,
  tomon: string,
): string =>
  [kod?.trim() ? kod : null, davrMatni, soni == null ? null : `${soni} ta ${tomonSozi(tomon)}`]
    .filter(Boolean)
    .join(" · ");

export const yangiTugmaMatni = (tomon: string, nom: string): string =>
  `${nom} ${tomon === "XARID" ? "xaridi" : "xarajati"}`;

export const ichiRoyxatSarlavhasi = (tomon: string): string =>
  tomon === "XARID" ? "Xaridlar" : "Xarajatlar";
