/*
 * Sums up customers' open debts in three ways: for the whole group with its farms and overdue
 * customers, for single customers, and as rows joined by phone number. The first two go through
 * the documents once, adding to running entries in maps, and depend on a `bugun` given by the
 * caller, so the same input gives the same result on any day. Amounts are whole tiyin and never
 * negative, which the loops check before adding them. Dates are compared as keys with plain
 * operators. The phone grouping stands apart and works on any rows that have a `telefon`.
 */
import { kodTaqqosla } from "@/domain/core/matn";
import { sanaKalitMi } from "@/domain/core/sana";
import { telefonNormal } from "@/domain/core/telefon";
import type { SanaKalit } from "@/domain/core/turlar";
import { xavfsizmi } from "./jamlanma";

/** An open debt of one customer's document. */
export interface MijozQarzHujjati {
  farmId: string;
  tur: "SALE" | "OPENING";
  /** Of this document alone: an overpaid one lowers no other debt. */
  qarzTiyin: number;
  muddat: SanaKalit | null;
  /**
   * A debt without a customer counts in the group's sums but not in `mijozBoyichaQarz`.
   */
  mijozId: string | null;
  mijozNom: string;
}

export interface MuddatiOtganMijoz {
  farmId: string;
  mijozId: string | null;
  mijozNom: string;
  qarzTiyin: number;
  /**
   * The earliest due date among the customer's overdue documents.
   */
  engEskiMuddat: SanaKalit;
  hujjatSoni: number;
}

export interface MijozQarzi {
  qarzTiyin: number;
  muddatiOtganTiyin: number;
  /**
   * Unlike the field of this name in `MuddatiOtganMijoz`, it may lie in the future, and it is null
   * when no document has a due date.
   */
  engEskiMuddat: SanaKalit | null;
  hujjatSoni: number;
}

interface QarzJamlari {
  jamiTiyin: number;
  muddatiOtganTiyin: number;
  /** Due by today, what is overdue included. */
  muddatiKelganTiyin: number;
}

export interface HoldingQarzXulosasi extends QarzJamlari {
  /**
   * Debts without a due date are part of `jamiTiyin` but of neither of the due sums. What is left
   * after these and `muddatiKelganTiyin` falls due later.
   */
  muddatsizTiyin: number;
  xojalikBoyicha: ({ farmId: string } & QarzJamlari)[];
  muddatiOtganMijoz: MuddatiOtganMijoz[];
}

const XULOSA = "holdingQarzXulosasi";
const BOYICHA = "mijozBoyichaQarz";

/**
 * The separator keeps pairs apart that would run together: farm "a" with customer "bc" and farm
 * "ab" with customer "c" get different keys.
 */
export const mijozQarzKaliti = (farmId: string, mijozId: string): string => `${farmId}\u0000${mijozId}`;

/**
 * Throws at the first bad document, so no summary comes out of a list that has one.
 */
function hujjatniTekshir({ tur, qarzTiyin, muddat }: MijozQarzHujjati): void {
  const xato = (matn: string) => new Error(`${XULOSA}: ${matn}`);
  if (tur !== "SALE" && tur !== "OPENING") throw xato(`noma'lum hujjat turi (${tur})`);
  if (!Number.isSafeInteger(qarzTiyin)) throw xato(`qarz butun tiyin emas (${qarzTiyin})`);
  if (qarzTiyin < 0) throw xato(`manfiy qarz (${qarzTiyin}) — qobiq netlagan yoki yozuvchi bug'i`);
  if (muddat != null && !sanaKalitMi(muddat)) throw xato(`muddat noto'g'ri (${muddat})`);
}

export function holdingQarzXulosasi(
  hujjatlar: readonly MijozQarzHujjati[],
  bugun: SanaKalit,
): HoldingQarzXulosasi {
  // Checked before the loop, since a malformed key would still compare with the due dates and sort
  // debts wrongly without an error.
  if (!sanaKalitMi(bugun)) throw new Error(`${XULOSA}: bugun noto'g'ri (${bugun})`);
  const jami = { jamiTiyin: 0, muddatiOtganTiyin: 0, muddatiKelganTiyin: 0, muddatsizTiyin: 0 };
  const xojaliklar = new Map<string, { farmId: string } & QarzJamlari>();
  const otganlar = new Map<string, MuddatiOtganMijoz>();
  for (const h of hujjatlar) {
    hujjatniTekshir(h);
    const { farmId, qarzTiyin, muddat, mijozId, mijozNom } = h;
    // A farm appears with its first document, even if the debt is 0. Farms without documents
    // aren't in the result.
    const xojalik = xojaliklar.get(farmId) ?? {
      farmId,
      jamiTiyin: 0,
      muddatiOtganTiyin: 0,
      muddatiKelganTiyin: 0,
    };
    xojaliklar.set(farmId, xojalik);
    // Adds to the group and the farm together, so the farms' sums always make up the group's.
    const qosh = (maydon: keyof QarzJamlari) => {
      jami[maydon] += qarzTiyin;
      xojalik[maydon] += qarzTiyin;
    };
    qosh("jamiTiyin");
    // Checking this one sum is enough: amounts aren't negative, and the other sums add up some of
    // the same documents, so none can exceed it.
    xavfsizmi(jami.jamiTiyin, XULOSA);
    if (muddat == null) {
      jami.muddatsizTiyin += qarzTiyin;
      continue;
    }
    // With a debt of 100 due today, `muddatiKelganTiyin` grows by 100 and `muddatiOtganTiyin`
    // doesn't; due yesterday, both grow. A zero debt is left out below so that it doesn't make its
    // customer overdue.
    if (muddat <= bugun) qosh("muddatiKelganTiyin");
    if (muddat >= bugun || qarzTiyin === 0) continue;
    qosh("muddatiOtganTiyin");
    // A farm's overdue documents without a customer share one entry, which bears the name on the
    // first of them.
    const kalit = mijozQarzKaliti(farmId, mijozId ?? "");
    const mijoz = otganlar.get(kalit) ?? {
      farmId,
      mijozId,
      mijozNom,
      qarzTiyin: 0,
      engEskiMuddat: muddat,
      hujjatSoni: 0,
    };
    otganlar.set(kalit, mijoz);
    mijoz.qarzTiyin += qarzTiyin;
    mijoz.hujjatSoni++;
    if (muddat < mijoz.engEskiMuddat) mijoz.engEskiMuddat = muddat;
  }
  // The oldest due date comes first, then the larger debt. Farm and customer ids settle ties, so
  // the order doesn't depend on that of the documents.
  return {
    ...jami,
    xojalikBoyicha: [...xojaliklar.values()],
    muddatiOtganMijoz: [...otganlar.values()].sort(
      (a, b) =>
        kodTaqqosla(a.engEskiMuddat, b.engEskiMuddat) ||
        b.qarzTiyin - a.qarzTiyin ||
        kodTaqqosla(a.farmId, b.farmId) ||
        kodTaqqosla(a.mijozId ?? "", b.mijozId ?? ""),
    ),
  };
}

/** By `mijozQarzKaliti`; documents without a customer are left out. */
export function mijozBoyichaQarz(
  hujjatlar: readonly MijozQarzHujjati[],
  bugun: SanaKalit,
): Map<string, MijozQarzi> {
  if (!sanaKalitMi(bugun)) throw new Error(`${BOYICHA}: bugun noto'g'ri (${bugun})`);
  const mijozlar = new Map<string, MijozQarzi>();
  for (const { farmId, mijozId, qarzTiyin, muddat } of hujjatlar) {
    // Stands before the amount check, so a document without a customer can't make this function
    // throw.
    if (mijozId == null) continue;
    if (!Number.isSafeInteger(qarzTiyin) || qarzTiyin < 0)
      throw new Error(`${BOYICHA}: qarz butun manfiymas tiyin emas (${qarzTiyin})`);
    // Paid documents leave no trace: they aren't counted, and a customer with nothing else isn't
    // in the map.
    if (qarzTiyin === 0) continue;
    const kalit = mijozQarzKaliti(farmId, mijozId);
    const m = mijozlar.get(kalit) ?? {
      qarzTiyin: 0,
      muddatiOtganTiyin: 0,
      engEskiMuddat: null,
      hujjatSoni: 0,
    };
    mijozlar.set(kalit, m);
    m.qarzTiyin += qarzTiyin;
    xavfsizmi(m.qarzTiyin, BOYICHA);
    m.hujjatSoni++;
    // A debt without a due date is already in the customer's sum and count by now; it just can't
    // be overdue.
    if (muddat == null) continue;
    if (muddat < bugun) m.muddatiOtganTiyin += qarzTiyin;
    // Taken whether or not the date has passed. With dates both behind and ahead, the earlier one
    // wins.
    if (m.engEskiMuddat == null || muddat < m.engEskiMuddat) m.engEskiMuddat = muddat;
  }
  return mijozlar;
}

/** One person may be a customer of several farms. A row without a number stands alone. */
export function mijozlarniTelefonBoyichaGuruhla<Q extends { telefon: string | null }>(
  qatorlar: readonly Q[],
): { telefon: string | null; qatorlar: Q[] }[] {
  // Kept as a list beside the map, so groups stay in the order in which their first rows came, and
  // rows without a number have a place too.
  const guruhlar: { telefon: string | null; qatorlar: Q[] }[] = [];
  const raqamli = new Map<string, Q[]>();
  for (const q of qatorlar) {
    // Drops spaces, brackets, the plus sign and other non-digits, so different spellings of a
    // number can meet. A text without digits counts as no number.
    const raqamlar = (q.telefon ?? "").replace(/[^0-9]/g, "");
    const telefon = raqamlar === "" ? null : telefonNormal(raqamlar);
    const bori = telefon == null ? undefined : raqamli.get(telefon);
    if (bori) {
      // The map holds the very array that is in the group, so this push shows up in `guruhlar` as
      // well.
      bori.push(q);
      continue;
    }
    const guruh = { telefon, qatorlar: [q] };
    guruhlar.push(guruh);
    if (telefon != null) raqamli.set(telefon, guruh.qatorlar);
  }
  return guruhlar;
}
