/** How far a load has come. */
type YukHolati = "yuklanmoqda" | "tayyor" | "xato";

/** Without the documents a payment can still go: the server pays the oldest first. */
export const FIFO_SERVERDA = "Hujjatlar yuklanmadi — server FIFO boʻyicha taqsimlaydi";

/** The card of the chosen customer; while another one's is still there, none. */
export function joriyMijozHujjatlari<K extends { mijoz: { id: string } }>(
  karta: K | null,
  mijozId: string | null,
): K | null {
  return mijozId != null && karta?.mijoz.id === mijozId ? karta : null;
}

/** What stands in place of the documents, and whether they can be asked for again; null shows them. */
export function qarzBolimHolati(
  mijozId: string | null,
  holat: YukHolati,
  hujjatSoni: number | null,
): { matn: string; qayta: boolean } | null {
  if (mijozId == null) return { matn: "Avval mijozni tanlang", qayta: false };
  if (hujjatSoni != null) return hujjatSoni > 0 ? null : { matn: "Ochiq hujjat yoʻq", qayta: false };
  return holat === "xato" ? { matn: FIFO_SERVERDA, qayta: true } : { matn: "Yuklanmoqda…", qayta: false };
}

/** Whether a customer's payment leaves its spreading to the server. */
export function hujjatsizFifo(tanlangan: boolean, holat: YukHolati, kartaBor: boolean): boolean {
  return tanlangan && !kartaBor && holat === "xato";
}

/** Why a supplier's card is missing; `fifo` tells that the payment may go all the same. */
export function taminotchiKartaHolati(t: {
  tanlangan: boolean;
  holat: YukHolati;
  kartaBor: boolean;
  /** The chosen party is a supplier's record, and so can be paid without its card. */
  supplierMalum: boolean;
  hujjatTanlangan: boolean;
}): { matn: string; fifo: boolean } | null {
  if (!hujjatsizFifo(t.tanlangan, t.holat, t.kartaBor)) return null;
  if (!t.supplierMalum) return { matn: "Taʻminotchi maʻlumoti yuklanmadi", fifo: false };
  if (t.hujjatTanlangan) return { matn: "Hujjat maʻlumoti yuklanmadi", fifo: false };
  return { matn: FIFO_SERVERDA, fifo: true };
}
