/*
 * Shapes the day table, the norm sources and the water mixture into sheets for the workbook. A
 * sheet is a plain object with a name, headings, rows and column widths. Quantities are passed on
 * as numbers and not as formatted text, so a spreadsheet can calculate with them. Labels that the
 * page shows as well are exported from here.
 */
import { haroratOraligi } from "@/domain/core/harorat";
import { jadvaldan } from "@/domain/core/jadval";
import { sanaMatn } from "@/domain/core/sana";
import type { SuvAralashmaQatori } from "@/domain/core/suvKursi";
import type { XlsxKatak, XlsxVaraq } from "../export/xlsx";
import type { HujjatMetasi } from "./hujjatMetasi";
import type { YoshBirlik } from "./javoblar";
import type { KunJadvalModeli } from "./kunJadvali";

type Kataklar = KunJadvalModeli["jami"];
/**
 * One column of the day sheet. `katak` reads a day and the totals through the same record type, so
 * both rows stay aligned.
 */
interface Ustun {
  nom: string;
  katak: (k: Kataklar) => XlsxKatak;
  /** Only where there are norms. */
  norma?: true;
}

/**
 * Listed in sheet order, after age, date and live heads. The temperature norm is held as one
 * number, so haroratOraligi opens it into a low and a high end for two columns.
 */
const USTUNLAR: readonly Ustun[] = [
  { nom: "Suv ferma, l", katak: (k) => k.suv.fq },
  { nom: "Suv norma, l", katak: (k) => k.suv.nq, norma: true },
  { nom: "Yem ferma, kg", katak: (k) => k.yem.fq },
  { nom: "Yem norma, kg", katak: (k) => k.yem.nq, norma: true },
  { nom: "Chiqim ferma", katak: (k) => k.nobud.fq },
  { nom: "Chiqim norma", katak: (k) => k.nobud.nq, norma: true },
  { nom: "Harorat o'rtacha", katak: (k) => k.gradus.fq },
  { nom: "Harorat eng past", katak: (k) => k.gradus.diapazon?.min },
  { nom: "Harorat eng yuqori", katak: (k) => k.gradus.diapazon?.max },
  { nom: "Harorat marta", katak: (k) => k.gradus.diapazon?.soni },
  { nom: "Harorat norma min", katak: (k) => haroratOraligi(k.gradus.nq)?.pastC, norma: true },
  { nom: "Harorat norma max", katak: (k) => haroratOraligi(k.gradus.nq)?.yuqoriC, norma: true },
  { nom: "Vazn ferma, g", katak: (k) => k.vazn.fq },
  { nom: "Vazn norma, g", katak: (k) => k.vazn.nq, norma: true },
];

const BIRINCHI_ENI = 16;
const ENG_TOR = 10;

export const JAMI_NOMI = "Jami / o'rtacha, bugunsiz";

/** The table as plain numbers; the totals stand under an empty row. */
export function excelJadvali(
  { meyorli, qatorlar, jami }: KunJadvalModeli,
  yoshBirlik: YoshBirlik,
): XlsxVaraq {
  const ustunlar = USTUNLAR.filter((u) => meyorli || !u.norma);
  const sarlavha = [yoshBirlik === "hafta" ? "Hafta" : "Kun", "Sana", "Tirik", ...ustunlar.map((u) => u.nom)];
  // `qalin` counts rows from zero without the heading: with three days the empty row is 3 and the
  // totals are 4, which is row 6 of the sheet. Widths follow the headings: "Suv ferma, l" has 12
  // characters and gets 14, while "Tirik" gets the minimum of 10.
  return {
    nom: "Kunma-kun",
    sarlavha,
    qatorlar: [
      ...qatorlar.map((q) => [q.yosh, sanaMatn(q.kalit), q.tirik, ...ustunlar.map((u) => u.katak(q.katak))]),
      [],
      [JAMI_NOMI, null, null, ...ustunlar.map((u) => u.katak(jami))],
    ],
    enlar: sarlavha.map((nom, i) => (i === 0 ? BIRINCHI_ENI : Math.max(ENG_TOR, nom.length + 2))),
    qalin: [qatorlar.length + 1],
  };
}

export function manbalarVaragi({ manbalar }: HujjatMetasi): XlsxVaraq {
  const qatorlar = manbalar.map(({ sarlavha, asos, manba }) => [sarlavha, asos, manba]);
  // Without sources one explaining row takes their place, so the sheet is not left with headings
  // alone.
  return {
    nom: "Manbalar",
    sarlavha: ["Me'yor", "Asos", "Manba"],
    qatorlar: qatorlar.length > 0 ? qatorlar : [["Me'yor yo'q (poda)", null, null]],
    enlar: [22, 80, 80],
  };
}

const SUV_TURLARI = { ODDIY: "Oddiy", VAKSINA: "Vaksina", TOZA: "Toza" } as const;
/**
 * A type that the table does not know is shown by its raw code.
 */
export const suvTuriNomi = (turi: string): string => jadvaldan(SUV_TURLARI, turi) ?? turi;

export const ARALASHMA_NOMI = "Suv aralashmasi";
/**
 * Heads both the sheet and the page table. A change of order has to be repeated in the cells and
 * widths of suvAralashmaVaragi and in the cells of aralashmaBolimi.
 */
export const ARALASHMA_USTUNLARI = ["Sana", "Vaqt", "Tur", "Bak litri", "Nomi", "Doza", "Miqdor", "Birlik"];

export function suvAralashmaVaragi(aralashma: readonly SuvAralashmaQatori[]): XlsxVaraq {
  return {
    nom: ARALASHMA_NOMI,
    sarlavha: ARALASHMA_USTUNLARI,
    qatorlar: aralashma.map((q) => [
      sanaMatn(q.sana),
      q.vaqt,
      suvTuriNomi(q.turi),
      q.bakLitr,
      q.nom,
      q.doza,
      q.miqdor,
      q.birlik,
    ]),
    enlar: [12, 8, 10, 12, 28, 26, 12, 8],
  };
}
