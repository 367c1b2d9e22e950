/*
 * Turns a batch's documents from server pages into what a list shows, with plain functions that
 * hold no state. hujjatlarYoli builds the address of a page, sahifaQosh joins its answer to the
 * pages before it, and hujjatGuruhlari cuts the joined list into days. The remaining functions
 * word a single document: its title, the line under it and its status chip. The cursor in keyingi
 * ties the pages together, and a null cursor ends them.
 */
import { type HujjatElementi, hujjatKaliti } from "@/data/purchases/xaridXarajat";
import { qisqaSana } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { bolinmasSumma } from "@/domain/trade/bolinmasPul";
import type { XaridXarajatTomoni } from "@/domain/trade/xaridXarajat";

// The documents of one side of a batch: their pages, their days and how one reads.

export const HUJJATLAR_SAHIFA_LIMIT = 50;

export interface SahifaRoyxati {
  elementlar: HujjatElementi[];
  /** Null on the last page. */
  keyingi: string | null;
}

/**
 * davrSorovi goes into the query as it is, so it must already be encoded "name=value" text without
 * a leading "&". The batch id and the cursor are encoded here.
 */
export function hujjatlarYoli(
  batchId: string,
  davrSorovi: string,
  tomon: XaridXarajatTomoni,
  keyingi: string | null,
): string {
  const yol = `/xarid-xarajat/partiya/hujjatlar?bogTuri=BROYLER&bogId=${encodeURIComponent(batchId)}&${davrSorovi}&tomon=${tomon}&limit=${HUJJATLAR_SAHIFA_LIMIT}`;
  // A null or empty cursor asks for the first page.
  return keyingi ? `${yol}&keyingi=${encodeURIComponent(keyingi)}` : yol;
}

/**
 * Joins two pages without changing either. A document already in the old pages keeps its old copy
 * and place: [a, b] and [b, c] give [a, b, c]. Repeats inside the new page itself are not looked
 * for.
 */
export function sahifaQosh(oldingi: SahifaRoyxati, yangi: SahifaRoyxati): SahifaRoyxati {
  const bor = new Set(oldingi.elementlar.map(hujjatKaliti));
  return {
    elementlar: [...oldingi.elementlar, ...yangi.elementlar.filter((e) => !bor.has(hujjatKaliti(e)))],
    keyingi: yangi.keyingi,
  };
}

/** The document that the cursor names is gone: only a fresh first page goes on from here. */
export const kursorEskirdimi = (xato: unknown): boolean =>
  typeof xato === "object" && xato != null && "status" in xato && xato.status === 422;

export interface HujjatGuruhi {
  sana: SanaKalit;
  sarlavha: string;
  elementlar: HujjatElementi[];
}

/**
 * Only neighbours share a group, so the list must come ordered by day; the days A, B, A would make
 * three groups.
 */
export function hujjatGuruhlari(elementlar: readonly HujjatElementi[], bugun: SanaKalit): HujjatGuruhi[] {
  const guruhlar: HujjatGuruhi[] = [];
  for (const e of elementlar) {
    // Undefined for the first document, which therefore starts a group.
    const oxirgi = guruhlar.at(-1);
    if (oxirgi?.sana === e.sana) oxirgi.elementlar.push(e);
    else {
      const sana = qisqaSana(e.sana);
      // The whole title is put in capitals, the month too: "Bugun · 5-mar" becomes "BUGUN ·
      // 5-MAR".
      const sarlavha = (e.sana === bugun ? `Bugun · ${sana}` : sana).toUpperCase();
      guruhlar.push({ sana: e.sana, sarlavha, elementlar: [e] });
    }
  }
  return guruhlar;
}

export function hujjatSarlavhasi(e: Pick<HujjatElementi, "manba" | "toifaNomi" | "sarlavha">): string {
  const oziniki = e.sarlavha.trim();
  // Only an expense shows a title of its own, and only if it adds something to the category: under
  // "Kommunal", "Gaz " gives "Kommunal › Gaz", while " " and "Kommunal" give just "Kommunal".
  const faqatToifa = e.manba !== "XARAJAT" || oziniki === "" || oziniki === e.toifaNomi;
  return faqatToifa ? e.toifaNomi : `${e.toifaNomi} › ${oziniki}`;
}

/**
 * A kimga of spaces alone counts as empty and gives way to izoh.
 */
export const hujjatOstki = (e: Pick<HujjatElementi, "kimga" | "izoh">): string =>
  e.kimga?.trim() ? e.kimga : e.izoh;

export interface HujjatChipi {
  tur: "KUTILMOQDA" | "BEKOR" | "MUDDATI_OTGAN" | "QARZ" | "AVANS" | "TOLANGAN";
  matn: string;
}

/** Null when the sums are hidden: nobody may read off it whether something is owed. */
export function hujjatChipi(
  e: Pick<HujjatElementi, "qabulHolati" | "muddatOtgan" | "muddat" | "qarzTiyin" | "ortiqchaTiyin">,
): HujjatChipi | null {
  // The state of receipt comes before money: a pending document that owes 500 still reads
  // "Kutilmoqda".
  if (e.qabulHolati === "KUTILMOQDA") return { tur: "KUTILMOQDA", matn: "Kutilmoqda" };
  if (e.qabulHolati === "BEKOR") return { tur: "BEKOR", matn: "Bekor qilingan" };
  const muddat = e.muddat ? qisqaSana(e.muddat) : null;
  if (e.muddatOtgan)
    return { tur: "MUDDATI_OTGAN", matn: muddat ? `Muddati o'tgan · ${muddat}` : "Muddati o'tgan" };
  if (e.qarzTiyin == null) return null;
  // A due date takes the place of the sum: a debt of 500 reads "Qarz · 9-mar gacha" with a date
  // and "Qarz 5" without one.
  if (e.qarzTiyin > 0)
    return {
      tur: "QARZ",
      matn: muddat ? `Qarz · ${muddat} gacha` : `Qarz ${bolinmasSumma(e.qarzTiyin)}`,
    };
  // A null overpayment counts as none here, and the document then reads as paid.
  if ((e.ortiqchaTiyin ?? 0) > 0) return { tur: "AVANS", matn: `Avans ${bolinmasSumma(e.ortiqchaTiyin)}` };
  return { tur: "TOLANGAN", matn: "To'langan" };
}
