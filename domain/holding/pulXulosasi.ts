/*
 * Adds up the cash, bank balances, supplier debts and supplier advances of a group of farms.
 * `holdingPulXulosasi` first replaces a farm's figures by null if `yaroqlimi` refuses them, then
 * builds one row per farm for each subject and sums the columns through `jamla`. The rows keep
 * such a farm with null amounts, and `xatoXojaliklar` names it, so nobody takes it for a farm with
 * no money.
 */
import { holdingPulJamla, takrorsiz } from "./jamlanma";

export const TAMINOTCHI_HUJJAT_TURLARI = ["PURCHASE", "EXPENSE", "OPENING"] as const;
type TaminotchiHujjatTuri = (typeof TAMINOTCHI_HUJJAT_TURLARI)[number];
type TurBoyicha<T> = Record<TaminotchiHujjatTuri, T>;

export interface XojalikPuli {
  /** Balances may be negative. */
  naqdTiyin: number;
  bankTiyin: number;
  taminotchiAvansTiyin: number;
  taminotchiQarzi: TurBoyicha<number>;
}

/**
 * In tiyin. Null means unknown, which must not be confused with 0.
 */
type Summa = number | null;

export interface HoldingPulXulosasi {
  kassaQoldigiTiyin: {
    naqd: Summa;
    bank: Summa;
    jami: Summa;
    xojalikBoyicha: { farmId: string; naqd: Summa; bank: Summa; jami: Summa }[];
  };
  taminotchiQarziTiyin: {
    jami: Summa;
    turBoyicha: TurBoyicha<Summa>;
    xojalikBoyicha: { farmId: string; jami: Summa; turBoyicha: TurBoyicha<Summa> }[];
  };
  taminotchiAvansTiyin: { jami: Summa; xojalikBoyicha: { farmId: string; jami: Summa }[] };
  toliq: boolean;
  xatoXojaliklar: string[];
}

/**
 * A farm is taken whole or not at all: one bad amount makes its other amounts unknown too.
 */
function yaroqlimi(pul: XojalikPuli | null): pul is XojalikPuli {
  if (!pul) return false;
  // Advances and debts may not be negative, while cash and bank may: cash of -500 passes, an
  // advance of -1 doesn't. A missing `taminotchiQarzi` gives undefined here, which then fails the
  // integer test instead of throwing.
  const manfiysiz = [
    pul.taminotchiAvansTiyin,
    ...TAMINOTCHI_HUJJAT_TURLARI.map((t) => pul.taminotchiQarzi?.[t]),
  ];
  return (
    [pul.naqdTiyin, pul.bankTiyin, ...manfiysiz].every(Number.isSafeInteger) && manfiysiz.every((x) => x >= 0)
  );
}

/**
 * Builds the record key by key, so the compiler complains if a document type is added without its
 * entry.
 */
const turlarga = <T>(ol: (tur: TaminotchiHujjatTuri) => T): TurBoyicha<T> => ({
  PURCHASE: ol("PURCHASE"),
  EXPENSE: ol("EXPENSE"),
  OPENING: ol("OPENING"),
});

export function holdingPulXulosasi(
  xojaliklar: readonly { farmId: string; pul: XojalikPuli | null }[],
): HoldingPulXulosasi {
  takrorsiz(
    xojaliklar.map((x) => x.farmId),
    "holdingPulXulosasi",
  );
  // From here on a null `pul` covers both a farm without figures and one with figures that were
  // refused.
  const qatorlar = xojaliklar.map(({ farmId, pul }) => ({ farmId, pul: yaroqlimi(pul) ? pul : null }));
  const xatoXojaliklar = qatorlar.filter((q) => q.pul == null).map((q) => q.farmId);
  // Keeps just `toliq` of the result of `holdingPulJamla`.
  const jamla = <Q extends { farmId: string }>(royxat: Q[], ol: (q: Q) => Summa): Summa =>
    holdingPulJamla(royxat.map((q) => ({ farmId: q.farmId, tiyin: ol(q) }))).toliq;

  // Cash of 300 and a bank balance of -500 give -200. An amount of 0 stays 0, because `??`
  // replaces only null and undefined, and `&&` tests the object, not the sum.
  const kassa = qatorlar.map(({ farmId, pul }) => ({
    farmId,
    naqd: pul?.naqdTiyin ?? null,
    bank: pul?.bankTiyin ?? null,
    jami: pul && pul.naqdTiyin + pul.bankTiyin,
  }));
  // Debts of 100, 50 and 0 by type give 150 for the farm. Advances aren't subtracted; they have a
  // list of their own.
  const qarz = qatorlar.map(({ farmId, pul }) => ({
    farmId,
    jami: pul && TAMINOTCHI_HUJJAT_TURLARI.reduce((s, tur) => s + pul.taminotchiQarzi[tur], 0),
    turBoyicha: turlarga((tur) => pul?.taminotchiQarzi[tur] ?? null),
  }));
  const avans = qatorlar.map(({ farmId, pul }) => ({ farmId, jami: pul?.taminotchiAvansTiyin ?? null }));
  return {
    kassaQoldigiTiyin: {
      naqd: jamla(kassa, (q) => q.naqd),
      bank: jamla(kassa, (q) => q.bank),
      jami: jamla(kassa, (q) => q.jami),
      xojalikBoyicha: kassa,
    },
    taminotchiQarziTiyin: {
      jami: jamla(qarz, (q) => q.jami),
      turBoyicha: turlarga((tur) => jamla(qarz, (q) => q.turBoyicha[tur])),
      xojalikBoyicha: qarz,
    },
    taminotchiAvansTiyin: { jami: jamla(avans, (q) => q.jami), xojalikBoyicha: avans },
    toliq: xatoXojaliklar.length === 0,
    xatoXojaliklar,
  };
}
