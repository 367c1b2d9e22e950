/*
 * Sums up the owner's dealings with the farm and words the refusals of a loan repayment. Movements
 * are sorted by document kind into capital, which is counted within a period, and loans, whose
 * balance also runs from the first movement given. Amounts are whole tiyin. The repayment checks
 * take a balance from the caller and return a message, or null when the repayment fits.
 */
import { pulMatn } from "@/domain/core/pul";
import type { KalitNom, SanaKalit } from "@/domain/core/turlar";

export const EGA_KAPITAL_KIRITISH = "EGA_KIRITISH";
export const EGA_KAPITAL_OLISH = "EGA_OLISH";
/** The owner lends money to the farm. */
export const EGA_QARZ_KIRITISH = "EGA_QARZ_KIRITISH";
/** The farm repays the owner. */
export const EGA_QARZ_QAYTARISH = "EGA_QARZ_QAYTARISH";
/**
 * `egaHisobi` counts only the kinds listed here. A new kind also needs a key in its `davrda` tally
 * and a branch in `egaGuruhi`.
 */
export const EGA_HUJJAT_TURLARI = [
  EGA_KAPITAL_KIRITISH,
  EGA_KAPITAL_OLISH,
  EGA_QARZ_KIRITISH,
  EGA_QARZ_QAYTARISH,
] as const;
export const EGA_QARZ_TURLARI = { KIRITISH: EGA_QARZ_KIRITISH, QAYTARISH: EGA_QARZ_QAYTARISH } as const;

/**
 * These keys are bare directions, not document kinds; `egaGuruhi` returns null for them.
 */
export const EGA_HARAKATLARI = [
  { kalit: "KIRITISH", nom: "Mablag' kiritish" },
  { kalit: "OLISH", nom: "Mablag' olish" },
] as const satisfies readonly KalitNom[];

/**
 * Wording without the balance; `egaQarzOrtiqMatni` gives the one that states it.
 */
export const EGA_QARZ_ORTIQ_UMUMIY = "Summa ega oldidagi qarzdan oshgan — ortigʻini «Kapital olish» bilan";
/** The server's code for a repayment dated before the money it repays was lent. */
export const EGA_QARZ_SANA_OLDIN = "EGA_QARZ_SANA_OLDIN";
export const EGA_QARZ_SANA_UMUMIY =
  "Bu sanagacha olingan qarz qaytarish summasiga yetmaydi — qaytarish sanasi qarz olingan sanadan oldin boʻlmasin";

export type EgaHisobi = {
  /**
   * The net is negative when the owner took out more than was put in.
   */
  kapital: { kiritilganTiyin: number; olinganTiyin: number; sofTiyin: number };
  qarz: {
    olinganTiyin: number;
    qaytarilganTiyin: number;
    /** Owed to the owner at the end of the period, from the beginning of the records. */
    qoldiqTiyin: number;
  };
};

export function egaGuruhi(hujjatTuri: string | null | undefined): "KAPITAL" | "QARZ" | null {
  if (hujjatTuri === EGA_KAPITAL_KIRITISH || hujjatTuri === EGA_KAPITAL_OLISH) return "KAPITAL";
  return hujjatTuri === EGA_QARZ_KIRITISH || hujjatTuri === EGA_QARZ_QAYTARISH ? "QARZ" : null;
}

/**
 * Both ends of the period are inclusive. Movements after `gacha` are left out of the loan balance
 * too, while those before `dan` count only there.
 */
export function egaHisobi(
  harakatlar: readonly { turi: string; sana: SanaKalit; summaTiyin: number }[],
  dan: SanaKalit,
  gacha: SanaKalit,
): EgaHisobi {
  /** Sums by kind: within the period, and from the beginning of the records. */
  const davrda = { EGA_KIRITISH: 0, EGA_OLISH: 0, EGA_QARZ_KIRITISH: 0, EGA_QARZ_QAYTARISH: 0 };
  // The copy keeps two separate tallies; sharing one object would add movements within the period
  // twice.
  const boshidan = { ...davrda };
  for (const { turi, sana, summaTiyin } of harakatlar) {
    // Runs before the kind and date filters, so a bad amount fails the whole calculation even in a
    // row that would be skipped. Zero passes; fractions, NaN and sums beyond exact integers don't.
    if (!Number.isSafeInteger(summaTiyin) || summaTiyin < 0) {
      throw new RangeError(`egaHisobi: summa butun musbat tiyin emas (${summaTiyin})`);
    }
    const tur = EGA_HUJJAT_TURLARI.find((t) => t === turi);
    // Date keys such as 2025-02-28 are compared directly, which follows the calendar as long as
    // year, month and day are zero-padded.
    if (!tur || sana > gacha) continue;
    boshidan[tur] += summaTiyin;
    if (sana >= dan) davrda[tur] += summaTiyin;
  }
  return {
    kapital: {
      kiritilganTiyin: davrda.EGA_KIRITISH,
      olinganTiyin: davrda.EGA_OLISH,
      sofTiyin: davrda.EGA_KIRITISH - davrda.EGA_OLISH,
    },
    qarz: {
      olinganTiyin: davrda.EGA_QARZ_KIRITISH,
      qaytarilganTiyin: davrda.EGA_QARZ_QAYTARISH,
      qoldiqTiyin: boshidan.EGA_QARZ_KIRITISH - boshidan.EGA_QARZ_QAYTARISH,
    },
  };
}

export function egaQarzOrtiqMatni(qoldiqTiyin: number): string {
  return `Egadan qarz qoldigʻi ${pulMatn(qoldiqTiyin)} — ortigʻini «Kapital olish» bilan`;
}

export function egaQarzQaytarishXatosi(qoldiqTiyin: number, qaytarishTiyin: number): string | null {
  // Repaying the exact balance is allowed. A negative balance is shown as 0 in the message, but
  // the comparison uses it as it is.
  return qaytarishTiyin <= qoldiqTiyin ? null : egaQarzOrtiqMatni(Math.max(0, qoldiqTiyin));
}

export function egaQarzSanaOldinMatni(qoldiqTiyin: number): string {
  return `Bu sanagacha egadan olingan qarz qoldigʻi ${pulMatn(qoldiqTiyin)} — qaytarish sanasi qarz olingan sanadan oldin boʻlmasin`;
}

/** `qoldiqTiyin` is the loan balance as of the repayment date. */
export function egaQarzSanaXatosi(qoldiqTiyin: number, qaytarishTiyin: number): string | null {
  return qaytarishTiyin <= qoldiqTiyin ? null : egaQarzSanaOldinMatni(Math.max(0, qoldiqTiyin));
}
