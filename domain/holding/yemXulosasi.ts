/*
 * Sorts feed rows into four groups, finds the row that runs out first and totals the kilograms by
 * kind of feed. Rows are checked for duplicates, then one pass fills the groups and `engKam`, and
 * `kgTurBoyicha` does the kilograms apart from that. Days and kilograms may come from different
 * lists: when `zaxira` is given, the kilograms are taken from it alone.
 */
import { type HoldingJami, holdingJamla, takrorsiz } from "./jamlanma";

export interface YemQatori {
  farmId: string;
  nom: string;
  /** Kind of feed. */
  tur: string;
  /** The stock that it is taken from. */
  havza: string;
  qoldiqKg: number | null;
  /**
   * Null, NaN and infinity all count as unknown.
   */
  kun: number | null;
  yetadi: boolean;
  /** Null when the caller has no answer. */
  yemKamMi: boolean | null;
  /** False for a farm that has nothing to feed. */
  hisoblanadimi: boolean;
}

export interface HoldingYemXulosasi<Q extends YemQatori = YemQatori> {
  /** Runs out first. */
  engKam: Q | null;
  chegaradanPast: Q[];
  yetadi: Q[];
  nomalum: Q[];
  hisoblanmaydi: Q[];
  kgTurBoyicha: { tur: string; kg: HoldingJami }[];
}

/**
 * A farm may have several rows as long as the stock or the kind of feed differs.
 */
const kaliti = (q: YemQatori) => `${q.farmId}|${q.havza}|${q.tur}`;
const kunlimi = (q: YemQatori) => Number.isFinite(q.kun);

/** Sorts the farms by how long their feed lasts; `zaxira` gives the stock where it comes in rows of its own. */
export function holdingYemXulosasi<Q extends YemQatori>(
  qatorlar: readonly Q[],
  zaxira?: readonly YemQatori[],
): HoldingYemXulosasi<Q> {
  // With a separate stock list a farm may have one row of days at most, while its kilograms are
  // still told apart by stock and kind.
  if (zaxira) {
    takrorsiz(
      qatorlar.map((q) => q.farmId),
      "holdingYemXulosasi(kun)",
    );
    takrorsiz(zaxira.map(kaliti), "holdingYemXulosasi(kg)");
  } else takrorsiz(qatorlar.map(kaliti), "holdingYemXulosasi");

  const x: Omit<HoldingYemXulosasi<Q>, "kgTurBoyicha"> = {
    engKam: null,
    chegaradanPast: [],
    yetadi: [],
    nomalum: [],
    hisoblanmaydi: [],
  };
  for (const q of qatorlar) {
    if (!q.hisoblanadimi) {
      x.hisoblanmaydi.push(q);
      continue;
    }
    // A set `yetadi` wins even when the days are unknown. Otherwise both the days and the caller's
    // answer are needed: 4 days with a null `yemKamMi` go to `nomalum`.
    if (q.yetadi || (kunlimi(q) && q.yemKamMi === false)) x.yetadi.push(q);
    else if (kunlimi(q) && q.yemKamMi === true) x.chegaradanPast.push(q);
    else x.nomalum.push(q);
    // Chosen apart from the groups, so a row in `nomalum` with finite days can be the first to run
    // out. On a tie the earlier row stays.
    if (!q.yetadi && kunlimi(q) && (x.engKam == null || (q.kun as number) < (x.engKam.kun as number)))
      x.engKam = q;
  }
  // The casts hold because a row gets into this group with finite days only; the other groups keep
  // the order of the input.
  x.chegaradanPast.sort((a, b) => (a.kun as number) - (b.kun as number));
  return { ...x, kgTurBoyicha: kgTurBoyicha(zaxira ?? qatorlar) };
}

function kgTurBoyicha(qatorlar: readonly YemQatori[]): HoldingYemXulosasi["kgTurBoyicha"] {
  const turlar = new Map<string, Map<string, number | null>>();
  for (const { tur, farmId, qoldiqKg } of qatorlar) {
    const xojaliklar = turlar.get(tur) ?? new Map<string, number | null>();
    turlar.set(tur, xojaliklar);
    // A farm's first row starts from 0, but a stored null must stay null: 100, null and 50 kg give
    // null, not 150 or 50.
    const oldingi = xojaliklar.has(farmId) ? (xojaliklar.get(farmId) ?? null) : 0;
    const malum = oldingi != null && qoldiqKg != null && Number.isFinite(qoldiqKg);
    xojaliklar.set(farmId, malum ? oldingi + qoldiqKg : null);
  }
  return Array.from(turlar, ([tur, xojaliklar]) => ({
    tur,
    kg: holdingJamla(
      Array.from(xojaliklar, ([farmId, kg]) => ({
        farmId,
        holat: kg == null ? ("kiritilmagan" as const) : ("bor" as const),
        qiymat: kg,
      })),
    ),
  }));
}
