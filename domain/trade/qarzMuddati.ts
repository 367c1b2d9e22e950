/*
 * Classifies debts by how close their due date is and by how old the document is, then sorts,
 * words and totals them. The due state is worked out in one place, and the overdue check, the
 * customer summary and the totals build on it. Amounts are in tiyin, and documents with nothing
 * left to pay are skipped in the sums. A bad due date means no due date, whereas a bad document
 * date throws, because age can't be left open.
 */
import { kodTaqqosla } from "@/domain/core/matn";
import { kunFarqi, sanaKalitMi } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";

/** Debts due within this many days count as due soon. */
export const QARZ_YAQIN_KUN = 7;
/** The order of due states in lists. */
export const QARZ_HOLAT_TARTIBI = { KECHIKDI: 0, YAQIN: 1, YANGI: 2, MUDDATSIZ: 3 } as const;
/** Upper bounds of the age bands, in days. */
export const QARZ_YOSH_CHEGARASI = { K0_7: 7, K8_30: 30 } as const;
export const QARZ_YOSHLARI = ["K0_7", "K8_30", "K30"] as const;

/**
 * Derived from the rank table, so a new state needs a rank there and a counter in qarzJamlanmasi
 * to compile.
 */
export type QarzHolati = keyof typeof QARZ_HOLAT_TARTIBI;
export type QarzYoshi = (typeof QARZ_YOSHLARI)[number];

export type QarzMuddatHolati = {
  holat: QarzHolati;
  /** Days late when overdue, days left otherwise; null without a due date. */
  kun: number | null;
};

export type QarzdorQatori = QarzMuddatHolati & { qarzTiyin: number; ism: string; id: string };

type Muddatli = { qarzTiyin: number; muddat: SanaKalit | null };

export function qarzHolati(muddat: SanaKalit | null | undefined, bugun: SanaKalit): QarzMuddatHolati {
  // Catches null, undefined and keys that aren't real dates alike.
  if (!sanaKalitMi(muddat)) return { holat: "MUDDATSIZ", kun: null };
  // Negative once the due date has passed: due 2025-03-09 with today 2025-03-10 gives -1, reported
  // as 1 day late. Due today gives 0, which is not late.
  const kun = kunFarqi(bugun, muddat);
  if (kun < 0) return { holat: "KECHIKDI", kun: -kun };
  return { holat: kun <= QARZ_YAQIN_KUN ? "YAQIN" : "YANGI", kun };
}

export function muddatOtganmi(
  muddat: SanaKalit | null | undefined,
  qarzTiyin: number,
  bugun: SanaKalit,
): boolean {
  return qarzTiyin > 0 && qarzHolati(muddat, bugun).holat === "KECHIKDI";
}

export function qarzHolatiMatni(
  { holat, kun, muddat }: QarzMuddatHolati & { muddat?: SanaKalit | null },
  bugun?: SanaKalit,
): string {
  if (holat === "MUDDATSIZ" || kun == null) return "muddatsiz";
  const bosh = holat === "KECHIKDI" ? `${kun} kun o'tdi` : kun === 0 ? "bugun" : `${kun} kun qoldi`;
  if (!muddat) return bosh;
  // The two-digit year is added only when today is known and falls in another year.
  const yil = bugun && bugun.slice(0, 4) !== muddat.slice(0, 4) ? `.${muddat.slice(2, 4)}` : "";
  return `${bosh} · ${muddat.slice(8)}.${muddat.slice(5, 7)}${yil}`;
}

/** Most pressing debtor first. */
export function qarzdorSaralash(a: QarzdorQatori, b: QarzdorQatori): number {
  // Undated debtors have no days to compare, so 0 passes the decision on to the debt.
  const kunlar = a.holat === "MUDDATSIZ" ? 0 : (a.kun ?? 0) - (b.kun ?? 0);
  // Each step counts only when the ones before it give 0, so the days are compared only within one
  // state. The sign is flipped for overdue debtors: 9 days late comes before 2, but 0 days left
  // comes before 5.
  return (
    QARZ_HOLAT_TARTIBI[a.holat] - QARZ_HOLAT_TARTIBI[b.holat] ||
    (a.holat === "KECHIKDI" ? -kunlar : kunlar) ||
    b.qarzTiyin - a.qarzTiyin ||
    kodTaqqosla(a.ism, b.ism) ||
    kodTaqqosla(a.id, b.id)
  );
}

/** A customer is as late as the earliest due date of the open documents. */
export function mijozQarzHolati(
  hujjatlar: readonly Muddatli[],
  bugun: SanaKalit,
): QarzMuddatHolati & { qarzTiyin: number; kechikkanTiyin: number; engYaqinMuddat: SanaKalit | null } {
  let qarzTiyin = 0;
  let kechikkanTiyin = 0;
  let engYaqinMuddat: SanaKalit | null = null;
  for (const hujjat of hujjatlar) {
    // A settled document must not make the customer late, however old its due date.
    if (hujjat.qarzTiyin <= 0) continue;
    qarzTiyin += hujjat.qarzTiyin;
    // The debt is already in the total by now; without a usable date it just can't be late or set
    // the earliest date.
    if (!sanaKalitMi(hujjat.muddat)) continue;
    if (muddatOtganmi(hujjat.muddat, hujjat.qarzTiyin, bugun)) kechikkanTiyin += hujjat.qarzTiyin;
    if (engYaqinMuddat == null || hujjat.muddat < engYaqinMuddat) engYaqinMuddat = hujjat.muddat;
  }
  // If no open document has a usable date, the null here yields MUDDATSIZ.
  return { ...qarzHolati(engYaqinMuddat, bugun), qarzTiyin, kechikkanTiyin, engYaqinMuddat };
}

export function qarzYoshi(hujjatSanasi: SanaKalit, bugun: SanaKalit): QarzYoshi {
  if (!sanaKalitMi(hujjatSanasi)) {
    throw new RangeError(`qarzYoshi: hujjat sanasi kaliti buzuq (${hujjatSanasi})`);
  }
  // A document dated after today gives a negative age and lands in the youngest band.
  const kun = kunFarqi(hujjatSanasi, bugun);
  if (kun <= QARZ_YOSH_CHEGARASI.K0_7) return "K0_7";
  return kun <= QARZ_YOSH_CHEGARASI.K8_30 ? "K8_30" : "K30";
}

export type QarzJamlanmasi = {
  jamiTiyin: number;
  kechikdiTiyin: number;
  yaqinTiyin: number;
  yangiTiyin: number;
  muddatsizTiyin: number;
  /** Debt in good standing: due later, or without a due date. */
  joyidaTiyin: number;
  yosh: Record<QarzYoshi, number>;
  hujjatSoni: number;
};

/**
 * Every open document adds its debt to one state and one age band, so the four states and the
 * three bands each add up to jamiTiyin.
 */
export function qarzJamlanmasi(
  hujjatlar: readonly (Muddatli & { sana: SanaKalit })[],
  bugun: SanaKalit,
): QarzJamlanmasi {
  const holatlar: Record<QarzHolati, number> = { KECHIKDI: 0, YAQIN: 0, YANGI: 0, MUDDATSIZ: 0 };
  const yosh: Record<QarzYoshi, number> = { K0_7: 0, K8_30: 0, K30: 0 };
  let jamiTiyin = 0;
  let hujjatSoni = 0;
  for (const { qarzTiyin, sana, muddat } of hujjatlar) {
    // Checked before the skip below, so a bad amount throws even when it is negative; NaN would
    // otherwise pass that test and spoil every sum.
    if (!Number.isSafeInteger(qarzTiyin)) {
      throw new RangeError(`qarzJamlanmasi: tiyin butun son bo'lishi shart (${qarzTiyin})`);
    }
    if (qarzTiyin <= 0) continue;
    jamiTiyin += qarzTiyin;
    hujjatSoni++;
    yosh[qarzYoshi(sana, bugun)] += qarzTiyin;
    holatlar[qarzHolati(muddat, bugun).holat] += qarzTiyin;
  }
  return {
    jamiTiyin,
    kechikdiTiyin: holatlar.KECHIKDI,
    yaqinTiyin: holatlar.YAQIN,
    yangiTiyin: holatlar.YANGI,
    muddatsizTiyin: holatlar.MUDDATSIZ,
    joyidaTiyin: holatlar.YANGI + holatlar.MUDDATSIZ,
    yosh,
    hujjatSoni,
  };
}

/** The next due date from today on, with all that is due on it. */
export function engYaqinTolov(
  hujjatlar: readonly Muddatli[],
  bugun: SanaKalit,
): { sana: SanaKalit; summaTiyin: number } | null {
  let yaqin: { sana: SanaKalit; summaTiyin: number } | null = null;
  for (const { muddat, qarzTiyin } of hujjatlar) {
    if (!muddat || qarzTiyin <= 0 || muddat < bugun) continue;
    // An earlier date starts the sum again at 0, and the next line then adds this same document.
    // Debts of 50 and 7 on the same day make 57.
    if (yaqin == null || muddat < yaqin.sana) yaqin = { sana: muddat, summaTiyin: 0 };
    if (muddat === yaqin.sana) yaqin.summaTiyin += qarzTiyin;
  }
  return yaqin;
}
