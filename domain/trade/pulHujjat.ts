/*
 * Classifies a money movement by its document type, direction and, for cash documents, the
 * document's own kind. Two constant tables hold the rules, and the lookups turn a key into its row
 * or null. `oqimTasnifi` decides the flow first; `pulFaoliyati` and `pulChiqimSatri` both build on
 * its answer, so the three views agree on what is unclassified or internal. An unknown combination
 * yields "TASNIFLANMAGAN" rather than an error; only a misplaced investment flag throws.
 */
import { jadvaldan } from "@/domain/core/jadval";
import { OYLIK_KALITI } from "@/domain/core/shablonlar";

export type PulYonalishi = "KIRIM" | "CHIQIM";

/** Where a movement stands in the cash flow: outside money, the owner's, or the farm's own moves. */
export type PulOqimi = "TASHQI" | "EGA" | "OTKAZMA" | "BOSHLANGICH" | "TASNIFLANMAGAN";

export type PulFaoliyati = "ASOSIY" | "INVESTITSIYA" | "MOLIYA" | "ICHKI" | "TASNIFLANMAGAN";

/**
 * "KASSA_KAMOMAD" and "XARAJAT_TOIFA" stand in neither table: `pulChiqimSatri` derives them from
 * the expense category.
 */
export type PulChiqimSatri =
  | "YETKAZIB_BERUVCHI"
  | "MIJOZGA_QAYTARILDI"
  | "XODIM"
  | "EGA_OLDI"
  | "EGA_QARZI_QAYTARILDI"
  | "KASSA_KAMOMAD"
  | "XARAJAT_TOIFA"
  | "TASNIFLANMAGAN";

export type PulHujjatTavsifi = {
  nom: string;
  /** Filter group of the money journal. */
  chip: string;
  /** "CASH_DOC": the cash document's own kind decides. */
  oqim: "TASHQI" | "CASH_DOC" | "BOSHLANGICH";
  /** The server record a movement refers to; a direction without one can't occur. */
  referent: Partial<Record<PulYonalishi, string>>;
  /**
   * "CASH_DOC_TURI" hands the choice over to the row in `CASH_DOC_TURLARI`.
   */
  faoliyat: "ASOSIY" | "ICHKI" | "CASH_DOC_TURI";
  /**
   * True for purchases, expenses and the returns and corrections that undo them, so that money
   * coming back can be booked under the same activity as the money spent.
   */
  investitsiyaMumkin: boolean;
  /** Line of the outflow structure; "XARAJAT" is split further by category. */
  chiqimSatri: "YETKAZIB_BERUVCHI" | "MIJOZGA_QAYTARILDI" | "XODIM" | "XARAJAT" | "CASH_DOC_TURI" | null;
};

export type CashDocTavsifi = {
  oqim: "OTKAZMA" | "EGA" | "BOSHLANGICH";
  faoliyat: "ICHKI" | "MOLIYA";
  /**
   * Null gives an outgoing movement of this kind no line of its own; `pulChiqimSatri` then decides
   * between null and "TASNIFLANMAGAN" by the flow.
   */
  chiqimSatri: "EGA_OLDI" | "EGA_QARZI_QAYTARILDI" | null;
};

/**
 * `satisfies` checks each row against the description type while `as const` keeps the literal
 * values. A new row needs a `referent` for every direction it may take, or its movements in that
 * direction end up unclassified.
 */
export const PUL_HUJJAT_TURLARI = {
  SALE_PAYMENT: {
    nom: "Sotuv toʻlovi",
    chip: "TOLOV",
    oqim: "TASHQI",
    referent: { KIRIM: "SalePayment" },
    faoliyat: "ASOSIY",
    investitsiyaMumkin: false,
    chiqimSatri: null,
  },
  CUSTOMER_ADVANCE: {
    nom: "Mijoz avansi",
    chip: "TOLOV",
    oqim: "TASHQI",
    referent: { KIRIM: "SalePayment" },
    faoliyat: "ASOSIY",
    investitsiyaMumkin: false,
    chiqimSatri: null,
  },
  PARTNER_OPENING: {
    nom: "Boshlangʻich qarz toʻlovi",
    chip: "TOLOV",
    oqim: "TASHQI",
    referent: { KIRIM: "SalePayment", CHIQIM: "PartnerOpening" },
    faoliyat: "ASOSIY",
    investitsiyaMumkin: false,
    chiqimSatri: "YETKAZIB_BERUVCHI",
  },
  PURCHASE: {
    nom: "Xarid toʻlovi",
    chip: "TOLOV",
    oqim: "TASHQI",
    referent: { KIRIM: "Purchase", CHIQIM: "Purchase" },
    faoliyat: "ASOSIY",
    investitsiyaMumkin: true,
    chiqimSatri: "YETKAZIB_BERUVCHI",
  },
  SUPPLIER_ADVANCE: {
    nom: "Taʻminotchiga avans",
    chip: "TOLOV",
    oqim: "TASHQI",
    referent: { CHIQIM: "Supplier" },
    faoliyat: "ASOSIY",
    investitsiyaMumkin: false,
    chiqimSatri: "YETKAZIB_BERUVCHI",
  },
  XARAJAT: {
    nom: "Xarajat",
    chip: "XARAJAT",
    oqim: "TASHQI",
    referent: { KIRIM: "Expense", CHIQIM: "Expense" },
    faoliyat: "ASOSIY",
    investitsiyaMumkin: true,
    chiqimSatri: "XARAJAT",
  },
  SALE_RETURN: {
    nom: "Mijozga pul qaytarildi",
    chip: "QAYTARISH",
    oqim: "TASHQI",
    referent: { CHIQIM: "SaleReturn" },
    faoliyat: "ASOSIY",
    investitsiyaMumkin: false,
    chiqimSatri: "MIJOZGA_QAYTARILDI",
  },
  CUSTOMER_ADVANCE_REFUND: {
    nom: "Mijozga avans qaytarildi",
    chip: "QAYTARISH",
    oqim: "TASHQI",
    referent: { CHIQIM: "Customer" },
    faoliyat: "ASOSIY",
    investitsiyaMumkin: false,
    chiqimSatri: "MIJOZGA_QAYTARILDI",
  },
  PURCHASE_RETURN: {
    nom: "Xarid qaytarildi",
    chip: "QAYTARISH",
    oqim: "TASHQI",
    referent: { KIRIM: "PurchaseReturn" },
    faoliyat: "ASOSIY",
    investitsiyaMumkin: true,
    chiqimSatri: null,
  },
  PURCHASE_TUZATISH: {
    nom: "Xarid tuzatildi — toʻlov qaytdi",
    chip: "TUZATISH",
    oqim: "TASHQI",
    referent: { KIRIM: "Purchase" },
    faoliyat: "ASOSIY",
    investitsiyaMumkin: true,
    chiqimSatri: null,
  },
  XARAJAT_TUZATISH: {
    nom: "Xarajat tuzatildi — toʻlov qaytdi",
    chip: "TUZATISH",
    oqim: "TASHQI",
    referent: { KIRIM: "Expense" },
    faoliyat: "ASOSIY",
    investitsiyaMumkin: true,
    chiqimSatri: null,
  },
  CASH_DOC: {
    nom: "Pul hujjati",
    chip: "OTKAZMA",
    oqim: "CASH_DOC",
    referent: { KIRIM: "CashDoc", CHIQIM: "CashDoc" },
    faoliyat: "CASH_DOC_TURI",
    investitsiyaMumkin: false,
    chiqimSatri: "CASH_DOC_TURI",
  },
  BOSHLANGICH: {
    nom: "Boshlangʻich qoldiq",
    chip: "BOSHLANGICH",
    oqim: "BOSHLANGICH",
    referent: { KIRIM: "CashDoc" },
    faoliyat: "ICHKI",
    investitsiyaMumkin: false,
    chiqimSatri: null,
  },
  SVERKA_ORTIQCHA: {
    nom: "Kassa ortiqchasi (sverka)",
    chip: "SVERKA",
    oqim: "TASHQI",
    referent: { KIRIM: "CashCount" },
    faoliyat: "ASOSIY",
    investitsiyaMumkin: false,
    chiqimSatri: null,
  },
  XODIM_AVANS: {
    nom: "Xodimga avans",
    chip: "OYLIK",
    oqim: "TASHQI",
    referent: { CHIQIM: "XodimMablag" },
    faoliyat: "ASOSIY",
    investitsiyaMumkin: false,
    chiqimSatri: "XODIM",
  },
} as const satisfies Record<string, PulHujjatTavsifi>;

/** Kinds of a cash document. */
export const CASH_DOC_TURLARI = {
  OTKAZMA: { oqim: "OTKAZMA", faoliyat: "ICHKI", chiqimSatri: null },
  EGA_KIRITISH: { oqim: "EGA", faoliyat: "MOLIYA", chiqimSatri: null },
  EGA_OLISH: { oqim: "EGA", faoliyat: "MOLIYA", chiqimSatri: "EGA_OLDI" },
  BOSHLANGICH: { oqim: "BOSHLANGICH", faoliyat: "ICHKI", chiqimSatri: null },
  EGA_QARZ_KIRITISH: { oqim: "EGA", faoliyat: "MOLIYA", chiqimSatri: null },
  EGA_QARZ_QAYTARISH: { oqim: "EGA", faoliyat: "MOLIYA", chiqimSatri: "EGA_QARZI_QAYTARILDI" },
} as const satisfies Record<string, CashDocTavsifi>;

export const CASH_DOC_AMAL_TURLARI = { TOLOV: { nom: "Toʻlov amali" } } as const;

/** Expense category that books a shortage found at a cash count. */
export const KASSA_KAMOMAD_KALITI = "expense.other.kassa_kamomad";

type Kalit = string | null | undefined;

export function pulHujjatTuri(hujjatTuri: Kalit): PulHujjatTavsifi | null {
  return jadvaldan<PulHujjatTavsifi>(PUL_HUJJAT_TURLARI, hujjatTuri);
}

export function cashDocTuriTavsif(cashDocTuri: Kalit): CashDocTavsifi | null {
  return jadvaldan<CashDocTavsifi>(CASH_DOC_TURLARI, cashDocTuri);
}

export function pulReferent(hujjatTuri: Kalit, turi: string): string | null {
  // An unknown document type is looked up in an empty table, so it ends like a known type with a
  // direction that it doesn't have.
  return jadvaldan<string>(pulHujjatTuri(hujjatTuri)?.referent ?? {}, turi);
}

export function cashDocOqimi(cashDocTuri: Kalit): CashDocTavsifi["oqim"] | null {
  return cashDocTuriTavsif(cashDocTuri)?.oqim ?? null;
}

/** Journal group of an expense by its category and that category's parent. */
export function xarajatChipi(toifaKalit: Kalit, otaToifaKalit: Kalit): "SVERKA" | "OYLIK" | "XARAJAT" {
  // The shortage is tested before the salary category, so it stays "SVERKA" whatever its parent
  // is.
  if (toifaKalit === KASSA_KAMOMAD_KALITI) return "SVERKA";
  // Only one level of parents is looked at: a category two levels below the salary one counts as
  // "XARAJAT".
  return toifaKalit === OYLIK_KALITI || otaToifaKalit === OYLIK_KALITI ? "OYLIK" : "XARAJAT";
}

/** `ustun` is the column of the cash-flow table; the farm's own moves stand in none. */
export function oqimTasnifi(
  hujjatTuri: Kalit,
  turi: PulYonalishi,
  cashDocTuri: Kalit,
): { ustun: PulYonalishi | null; tur: PulOqimi } {
  const tavsif = pulHujjatTuri(hujjatTuri);
  // An outgoing SALE_PAYMENT, for example, has no referent and lands here. It keeps its direction
  // as the column, so the amount still shows in the table instead of vanishing.
  if (!tavsif || pulReferent(hujjatTuri, turi) == null) return { ustun: turi, tur: "TASNIFLANMAGAN" };
  // A cash document with a missing or unknown kind becomes unclassified too, but through this
  // fallback, since its referents exist for both directions.
  const tur = tavsif.oqim === "CASH_DOC" ? (cashDocOqimi(cashDocTuri) ?? "TASNIFLANMAGAN") : tavsif.oqim;
  return { ustun: tur === "OTKAZMA" || tur === "BOSHLANGICH" ? null : turi, tur };
}

/** Activity of the cash-flow statement. */
export function pulFaoliyati(
  hujjatTuri: Kalit,
  turi: PulYonalishi,
  cashDocTuri: Kalit,
  investitsiya?: boolean | null,
): PulFaoliyati {
  const tavsif = pulHujjatTuri(hujjatTuri);
  // This comes before any classification, so a flag on an unknown document type throws as well
  // instead of returning "TASNIFLANMAGAN". False, null and undefined all mean no investment.
  if (investitsiya === true && !tavsif?.investitsiyaMumkin) {
    throw new RangeError(`investitsiya bayrog'i faqat xarid/xarajat turlarida (${hujjatTuri})`);
  }
  const { tur } = oqimTasnifi(hujjatTuri, turi, cashDocTuri);
  // Must precede the investment test: an outgoing PURCHASE_RETURN with the flag set passes the
  // check above, yet its direction is invalid and it has to stay unclassified.
  if (!tavsif || tur === "TASNIFLANMAGAN") return "TASNIFLANMAGAN";
  if (tur === "OTKAZMA" || tur === "BOSHLANGICH") return "ICHKI";
  if (investitsiya === true) return "INVESTITSIYA";
  if (tavsif.faoliyat !== "CASH_DOC_TURI") return tavsif.faoliyat;
  // Transfers and opening balances have already returned, so what arrives here is an owner's kind,
  // and the answer is "MOLIYA".
  return cashDocTuriTavsif(cashDocTuri)?.faoliyat ?? "TASNIFLANMAGAN";
}

/** Line of the outflow structure; null for what is no outflow of it. */
export function pulChiqimSatri(
  hujjatTuri: Kalit,
  turi: PulYonalishi,
  cashDocTuri: Kalit,
  toifaKalit?: Kalit,
  otaToifaKalit?: Kalit,
): PulChiqimSatri | null {
  // Null means that the movement doesn't belong in the structure at all, while "TASNIFLANMAGAN"
  // means that it does but no line could be found.
  if (turi !== "CHIQIM") return null;
  const { tur } = oqimTasnifi(hujjatTuri, turi, cashDocTuri);
  if (tur === "OTKAZMA" || tur === "BOSHLANGICH") return null;
  // The row's line is ignored when the flow is unclassified, so a type's usual line never hides a
  // bad combination.
  const satr = tur === "TASNIFLANMAGAN" ? null : pulHujjatTuri(hujjatTuri)?.chiqimSatri;
  if (!satr) return "TASNIFLANMAGAN";
  // An outgoing EGA_KIRITISH gets here with the flow "EGA" but no line in its row, and so comes
  // out as "TASNIFLANMAGAN".
  if (satr === "CASH_DOC_TURI") return cashDocTuriTavsif(cashDocTuri)?.chiqimSatri ?? "TASNIFLANMAGAN";
  if (satr !== "XARAJAT") return satr;
  // Reusing the journal's grouping keeps both in step: a salary expense falls under "XODIM", the
  // same line as the XODIM_AVANS advances. Without category keys an expense becomes
  // "XARAJAT_TOIFA".
  const chip = xarajatChipi(toifaKalit, otaToifaKalit);
  return chip === "SVERKA" ? "KASSA_KAMOMAD" : chip === "OYLIK" ? "XODIM" : "XARAJAT_TOIFA";
}
