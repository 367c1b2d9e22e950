/*
 * Turns one yield row into the texts for display: meat produced, meat sold, a detail of deductions
 * and the formula against feed. A row with no field for produced mass after deductions is shown
 * from its plain masses, and its formula is worked out from them. Otherwise the masses after
 * deductions are shown with the percent that came in the row. The view by basis is built on the
 * same result, so both agree on masses and on what is missing.
 */
import {
  massaMatn,
  massaMatnE7,
  type SamaradorlikJami,
  samaradorlikFoizMatn,
  samaradorlikFormulasi,
} from "./goshtSamaradorligi";
import { kgE7Matn } from "./savdo";

/**
 * Turns thousandths of a kilogram into ten-millionths: 850 kg is 850 000 and becomes 8 500 000
 * 000.
 */
const E7_MINGDA = 10_000;

/** One row of the server's answer, or its totals. Older servers send no masses after deductions. */
export type SamaradorlikYozuvi = Pick<
  SamaradorlikJami,
  "yemMing" | "olinganMing" | "sotilganMing" | "olingan" | "sotilgan"
> &
  Partial<Pick<SamaradorlikJami, "chegirmaE7" | "olinganHisobE7" | "sotilganHisobE7">>;

export interface SamaradorlikKorinishi {
  /** The masses are those after the deductions of their sales. */
  hisobmi: boolean;
  /**
   * The label changes with the kind of mass shown, so the reader can tell a net figure from a
   * gross one.
   */
  olinganNom: string;
  olingan: string;
  olinganYoq: boolean;
  sotilgan: string;
  sotilganYoq: boolean;
  /**
   * Gross mass and deduction side by side; null when nothing was deducted.
   */
  tafsilot: string | null;
  formula: string | null;
}

/** Nothing fed and nothing slaughtered yet. */
export function samaradorlikBoshmi(q: SamaradorlikYozuvi): boolean {
  return q.yemMing == null && q.olinganMing == null && q.sotilganMing == null;
}

const e7 = (ming: number | null) => (ming == null ? null : ming * E7_MINGDA);

/** The percent is the server's own, so that the line ends in the figure shown above it. */
function hisobFormulasi(gosht: string | null, yemMing: number | null, foiz: number | null): string | null {
  // A gap in any of the three parts leaves no formula at all, not one with a blank in it.
  if (gosht == null || yemMing == null || foiz == null) return null;
  return `${gosht} ÷ ${massaMatn(yemMing)} × 100 = ${samaradorlikFoizMatn(foiz)}`;
}

function tafsilotMatni({ olinganMing, chegirmaE7 }: SamaradorlikYozuvi): string | null {
  const yalpi = e7(olinganMing);
  // A deduction that is absent, null, zero or negative isn't worth a line.
  if (yalpi == null || !chegirmaE7 || chegirmaE7 <= 0) return null;
  return `yalpi ${kgE7Matn(yalpi)} kg · chegirma ${kgE7Matn(chegirmaE7)} kg`;
}

export function samaradorlikKorinish(q: SamaradorlikYozuvi): SamaradorlikKorinishi {
  // Only undefined means the field wasn't sent. Null stays in the branch below and is shown as
  // missing, so loosening this to == null would pass off the gross mass as the answer.
  if (q.olinganHisobE7 === undefined) {
    return {
      hisobmi: false,
      olinganNom: "Olingan go'sht",
      olingan: massaMatn(q.olinganMing),
      olinganYoq: q.olinganMing == null,
      sotilgan: massaMatn(q.sotilganMing),
      sotilganYoq: q.sotilganMing == null,
      tafsilot: null,
      formula: samaradorlikFormulasi(q.olinganMing, q.yemMing),
    };
  }
  const olingan = massaMatnE7(q.olinganHisobE7);
  const olinganYoq = q.olinganHisobE7 == null;
  // The same distinction: a field not sent falls back to the plain sold mass, while null stays
  // missing.
  const sotilganE7 = q.sotilganHisobE7 === undefined ? e7(q.sotilganMing) : q.sotilganHisobE7;
  return {
    hisobmi: true,
    olinganNom: "Olingan go'sht (chegirmadan keyin)",
    olingan,
    olinganYoq,
    sotilgan: massaMatnE7(sotilganE7),
    sotilganYoq: sotilganE7 == null,
    tafsilot: tafsilotMatni(q),
    formula: hisobFormulasi(olinganYoq ? null : olingan, q.yemMing, q.olingan.foiz),
  };
}

/** The same row by the chosen basis: meat produced, or meat sold. */
export function rejimKorinish(
  q: SamaradorlikYozuvi,
  sotilganmi: boolean,
): { gosht: string; goshtYoq: boolean; boshqa: string; boshqaYoq: boolean; formula: string | null } {
  const k = samaradorlikKorinish(q);
  const olingan = { matn: k.olingan, yoq: k.olinganYoq };
  const sotilgan = { matn: k.sotilgan, yoq: k.sotilganYoq };
  // The chosen basis goes first and the other mass is still returned beside it.
  const [shu, boshqa] = sotilganmi ? [sotilgan, olingan] : [olingan, sotilgan];
  // The formula follows the kind of mass: net masses go with the row's own percent for that basis,
  // plain ones are worked out afresh.
  return {
    gosht: shu.matn,
    goshtYoq: shu.yoq,
    boshqa: boshqa.matn,
    boshqaYoq: boshqa.yoq,
    formula: k.hisobmi
      ? hisobFormulasi(shu.yoq ? null : shu.matn, q.yemMing, (sotilganmi ? q.sotilgan : q.olingan).foiz)
      : samaradorlikFormulasi(sotilganmi ? q.sotilganMing : q.olinganMing, q.yemMing),
  };
}
