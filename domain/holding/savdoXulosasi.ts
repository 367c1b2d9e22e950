/*
 * Rolls the sales and the income of several farms up into totals for the holding. Both functions
 * reduce a farm's figures to numbers or null for unknown, pass them with the farm's id to
 * `holdingPulJamla`, and take its `toliq` as the total. Sales must first pass `savdoYaroqlimi`,
 * while income is taken as it comes. The farms' own figures are returned beside the totals, with a
 * list of the farms whose figures failed.
 */
import { holdingPulJamla, takrorsiz } from "./jamlanma";
import { savdoYaroqlimi, type XojalikSavdosi } from "./savdo";

type SavdoSummalari = Record<"yalpiTiyin" | "qaytarishTiyin" | "sofTiyin" | "tushganTiyin", number | null>;

export interface HoldingSavdoXulosasi extends SavdoSummalari {
  /** Returns and money received are those of the same sales. */
  usul: "KOGORTA";
  toliq: boolean;
  xatoXojaliklar: string[];
  xojalikBoyicha: ({ farmId: string } & SavdoSummalari)[];
}

export function holdingSavdoXulosasi(
  qismlar: readonly { farmId: string; savdo: XojalikSavdosi | null }[],
): HoldingSavdoXulosasi {
  // Rows below are built one per entry and never merged, so a farm given twice would appear twice;
  // the ids are therefore checked before anything is summed.
  takrorsiz(
    qismlar.map((q) => q.farmId),
    "holdingSavdoXulosasi",
  );
  const xojalikBoyicha = qismlar.map(({ farmId, savdo }) => {
    // One contradiction voids the whole farm: returns of 12 on sales of 10 make its four sums
    // null, the money received included.
    const s = savdoYaroqlimi(savdo) ? savdo : null;
    return {
      farmId,
      yalpiTiyin: s?.yalpiTiyin ?? null,
      qaytarishTiyin: s?.qaytarishTiyin ?? null,
      sofTiyin: s && s.yalpiTiyin - s.qaytarishTiyin,
      tushganTiyin: s?.tushganTiyin ?? null,
    };
  });
  const jami = (maydon: keyof SavdoSummalari) =>
    holdingPulJamla(xojalikBoyicha.map((q) => ({ farmId: q.farmId, tiyin: q[maydon] }))).toliq;
  // Testing one field is enough, since the four sums of a farm are null together; sales of 0
  // aren't null and don't count as an error.
  const xatoXojaliklar = xojalikBoyicha.filter((q) => q.yalpiTiyin == null).map((q) => q.farmId);
  return {
    usul: "KOGORTA",
    yalpiTiyin: jami("yalpiTiyin"),
    qaytarishTiyin: jami("qaytarishTiyin"),
    sofTiyin: jami("sofTiyin"),
    tushganTiyin: jami("tushganTiyin"),
    toliq: xatoXojaliklar.length === 0,
    xatoXojaliklar,
    xojalikBoyicha,
  };
}

export interface XojalikTushumi {
  farmId: string;
  tushum: {
    sofTiyin: number | null;
    boshqaKirimTiyin: number | null;
    /** Income of a kind that nobody has named. */
    nomalumKirimTiyin?: number | null;
    /**
     * Absent and null both mean unknown, and one such farm makes the holding's count null.
     */
    nomalumKirimSoni?: number | null;
  } | null;
}

export interface HoldingTushumi {
  sofTiyin: number | null;
  boshqaKirimTiyin: number | null;
  nomalumKirimTiyin: number | null;
  nomalumKirimSoni: number | null;
  xatoXojaliklar: string[];
  xojalikBoyicha: { farmId: string; sofTiyin: number | null; boshqaKirimTiyin: number | null }[];
}

export function holdingTushum(xojaliklar: readonly XojalikTushumi[]): HoldingTushumi {
  const jami = (maydon: "sofTiyin" | "boshqaKirimTiyin" | "nomalumKirimTiyin") =>
    holdingPulJamla(xojaliklar.map(({ farmId, tushum }) => ({ farmId, tiyin: tushum?.[maydon] ?? null })));
  const [sof, boshqa] = [jami("sofTiyin"), jami("boshqaKirimTiyin")];
  let nomalumKirimSoni: number | null = 0;
  for (const { tushum } of xojaliklar) {
    const soni: number | null = tushum?.nomalumKirimSoni ?? null;
    // Null sticks once it is reached: counts of 2, null and 3 give null, not 5. Without farms the
    // count stays 0.
    nomalumKirimSoni = nomalumKirimSoni == null || soni == null ? null : nomalumKirimSoni + soni;
  }
  return {
    sofTiyin: sof.toliq,
    boshqaKirimTiyin: boshqa.toliq,
    nomalumKirimTiyin: jami("nomalumKirimTiyin").toliq,
    nomalumKirimSoni,
    xatoXojaliklar: [...new Set([...sof.xatoXojaliklar, ...boshqa.xatoXojaliklar])],
    xojalikBoyicha: xojaliklar.map(({ farmId, tushum }) => ({
      farmId,
      sofTiyin: tushum?.sofTiyin ?? null,
      boshqaKirimTiyin: tushum?.boshqaKirimTiyin ?? null,
    })),
  };
}
