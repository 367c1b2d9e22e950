/*
 * Turns a batch's daily costs into a one-sheet workbook, hands it to the share sheet and wraps
 * that in a hook for a button. One table pairs each heading with the function that fills its cell,
 * so headings, cells and widths keep the same order. Amounts stay in tiyin up to the cell, where
 * they become so'm.
 */
import { eksportUlash, hujjatTayyorla } from "@/data/export/eksport";
import { type XlsxVaraq, xlsxBaytlari } from "@/data/export/xlsx";
import { tiyindanSom } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import type { TannarxKuni } from "@/domain/trade/partiyaPuli";
import { type KunTafsiloti, kunTafsiloti, yangidanEskiga } from "@/domain/trade/pulKunlari";
import { useAmal } from "@/ui/kit/useAmal";

/**
 * Null stays null, because a 0 would read as a known cost of nothing. 5 050 tiyin become 50.5.
 */
const som = (tiyin: number | null) => (tiyin == null ? null : tiyindanSom(tiyin));

type Katak = (q: TannarxKuni, t: KunTafsiloti | null) => string | number | null;

/**
 * The order here is the order in the sheet. The test picks cells by index, such as 14 for the last
 * column, so an insertion shifts what it reads.
 */
const USTUNLAR: [string, Katak][] = [
  ["Kun", (q) => q.kun],
  ["Sana", (q) => sanaMatn(q.sana)],
  ["Tirik", (q) => q.tirik],
  ["Keldi", (q) => q.hodisa.keldi],
  ["Nobud", (q) => q.hodisa.nobud],
  ["So'yildi", (q) => q.hodisa.soyildi],
  ["Sotildi", (q) => q.hodisa.sotildi],
  ["Ko'chdi", (q) => q.hodisa.kochdi],
  ["Kechagacha umumiy xarajat (so'm)", (_, t) => som(t?.kechagachaTiyin ?? null)],
  ["Bugungi xarajat (so'm)", (_, t) => som(t?.bugungiTiyin ?? null)],
  ["Chiqqanlar olib ketdi (so'm)", (q) => som(q.chiqdiTiyin)],
  ["Nobud yo'qotishi (so'm)", (q) => som(q.yoqotishTiyin)],
  ["Kun oxiridagi umumiy xarajat (so'm)", (_, t) => som(t?.kunOxiriTiyin ?? null)],
  ["1 jo'ja tannarxi (so'm)", (q) => som(q.tannarxTiyin)],
  ["Taxminiy", (q) => (q.taxminiy ? "ha" : "")],
];

/** One row a day, oldest first; a figure that isn't known leaves its cell empty. */
export function pulKunlarVaragi(kunlar: readonly TannarxKuni[], kod?: string | null): XlsxVaraq {
  // The days are put newest first and then reversed, so the caller's order doesn't matter. A width
  // is the heading's length plus 2, but at least 8: "Ko'chdi" gets 7 + 2 = 9, while "Kun" gets 8
  // instead of 5.
  return {
    nom: kod ? `${kod} kunma-kun` : "Kunma-kun",
    sarlavha: USTUNLAR.map(([nom]) => nom),
    qatorlar: yangidanEskiga(kunlar)
      .reverse()
      .map((q) => {
        // Looked up by day number in the whole list, once per row. If it is null, the columns that
        // read it stay empty and the others are still filled.
        const tafsilot = kunTafsiloti(kunlar, q.kun);
        return USTUNLAR.map(([, katak]) => katak(q, tafsilot));
      }),
    enlar: USTUNLAR.map(([nom]) => Math.max(8, nom.length + 2)),
  };
}

export const pulKunlarXlsx = (kunlar: readonly TannarxKuni[], kod?: string | null) => ({
  format: "XLSX" as const,
  baytlar: xlsxBaytlari([pulKunlarVaragi(kunlar, kod)]),
});

export const pulKunlarFaylNomi = (kod?: string | null): string => `${kod ?? "partiya"}-kunma-kun`;

/** Writes the workbook of the days and opens the share sheet. */
export async function pulKunlarUlash(kunlar: readonly TannarxKuni[], kod?: string | null): Promise<void> {
  // The document has to be complete before it can be shared, hence the inner await. A failure in
  // either step rejects the promise.
  await eksportUlash(await hujjatTayyorla(pulKunlarFaylNomi(kod), pulKunlarXlsx(kunlar, kod)));
}

/** The export as a button needs it: one at a time, and the text of the last failure until the next one. */
export function usePulKunlarEksporti() {
  // An error with a message is shown in its own words; anything else gets the fixed text.
  const { band, xato, bajar } = useAmal((x) =>
    x instanceof Error && x.message ? x.message : "Faylni yasab bo'lmadi",
  );
  // The promise is dropped on purpose: a button reads the outcome from band and xato.
  const ulash = (kunlar: readonly TannarxKuni[], kod?: string | null) =>
    void bajar(() => pulKunlarUlash(kunlar, kod));
  return { band, xato, ulash };
}
