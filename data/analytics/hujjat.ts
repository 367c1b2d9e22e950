/*
 * Turns an analytics answer into a named document. The day table and the facts around it are built
 * once, then either laid out as one HTML page or written as workbook sheets, so both formats draw
 * on the same model.
 */
import type { HujjatManbasi } from "../export/eksport";
import { xlsxBaytlari } from "../export/xlsx";
import { type HujjatKonteksti, hujjatFaylNomi, hujjatMetasi } from "./hujjatMetasi";
import { a4Html, type HujjatRanglari } from "./hujjatSahifasi";
import { excelJadvali, manbalarVaragi, suvAralashmaVaragi } from "./hujjatVaraqlari";
import type { AnalitikaJavobi } from "./javoblar";
import { kunJadvali } from "./kunJadvali";

/** The day-by-day table on paper or as a workbook. */
export function hujjatYasa(
  d: AnalitikaJavobi,
  format: HujjatManbasi["format"],
  kontekst: HujjatKonteksti,
  ranglar: HujjatRanglari,
): { nom: string; mazmun: HujjatManbasi } {
  const jadval = kunJadvali(d, d.yoshBirlik);
  const meta = hujjatMetasi(d, kontekst);
  const nom = hujjatFaylNomi(meta.kod, meta.dan, meta.gacha);
  const aralashma = d.suvAralashma ?? [];
  if (format === "PDF") return { nom, mazmun: { format, html: a4Html(jadval, meta, ranglar, aralashma) } };
  // The sheets keep this order: days, norm sources, then the water mixture when it has rows.
  const varaqlar = [excelJadvali(jadval, d.yoshBirlik), manbalarVaragi(meta)];
  if (aralashma.length > 0) varaqlar.push(suvAralashmaVaragi(aralashma));
  return { nom, mazmun: { format, baytlar: xlsxBaytlari(varaqlar) } };
}
