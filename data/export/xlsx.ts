/*
 * Builds an XLSX workbook in memory as XML text and packs the parts into an uncompressed archive.
 * The work starts in xlsxBaytlari: each sheet passes through varaqXml, qator and katak, while
 * uslublar writes the one style table that the cells point into by index. A sheet's position ties
 * its file name, sheet id and relationship id together, so these have to be numbered alike.
 */
import { b64Kodla, utf8Kodla } from "../bytes/kodlash";
import { zipStore } from "./zip";

export { crc32 } from "../bytes/crc32";
export { zipStore } from "./zip";
export const utf8 = utf8Kodla;
export const base64 = b64Kodla;

export type XlsxKatak = string | number | null | undefined;

export interface XlsxVaraq {
  nom: string;
  sarlavha: readonly XlsxKatak[];
  qatorlar: readonly (readonly XlsxKatak[])[];
  /** Column widths in characters. */
  enlar?: readonly number[];
  /** Rows to draw bold, counted from 0 without the header. */
  qalin?: readonly number[];
  /** Columns whose numbers are money. */
  pulUstunlar?: readonly number[];
}

const NS = "http://schemas.openxmlformats.org";
const MAIN = `${NS}/spreadsheetml/2006/main`;
const REL = `${NS}/officeDocument/2006/relationships`;
const CT = "application/vnd.openxmlformats-officedocument.spreadsheetml";
const BOSHI = '<?xml version="1.0" encoding="UTF-8" standalone="yes"?>\n';
/**
 * Ids below 164 are kept for built-in number formats, so a custom one starts here.
 */
const PUL_FORMATI = 164;
/** Added to a plain or bold style it gives the same one for money. */
const PUL_USLUBI = 2;

/**
 * The ampersand is replaced before the other signs; later it would escape their entities again and
 * "<" would read "&amp;lt;".
 */
function xml(matn: string): string {
  return (
    matn
      // biome-ignore lint/suspicious/noControlCharactersInRegex: a workbook that holds one doesn't open
      .replace(/[\u0000-\u0008\u000b\u000c\u000e-\u001f]/g, "")
      .replaceAll("&", "&amp;")
      .replaceAll("<", "&lt;")
      .replaceAll(">", "&gt;")
      .replaceAll('"', "&quot;")
  );
}

/**
 * Spreadsheet programs refuse these characters in a sheet name, and more than 31 characters. The
 * cut comes before escaping, so it can't split an entity such as "&amp;".
 */
const varaqNomi = (nom: string) => xml(nom.replace(/[[\]:*?/\\]/g, " ").slice(0, 31) || "Varaq");

/**
 * Counts in base 26 without a zero digit, hence the n - 1 in both places. Column 0 gives "A" and
 * 25 gives "Z"; 26 starts with n = 27, adds "A", goes on with n = 1 and adds another, giving "AA".
 */
export function ustunHarfi(ustun: number): string {
  let harflar = "";
  for (let n = ustun + 1; n > 0; n = Math.floor((n - 1) / 26))
    harflar = String.fromCharCode(65 + ((n - 1) % 26)) + harflar;
  return harflar;
}

/**
 * An empty value, NaN or an infinity leaves no cell at all. The others keep their columns, because
 * each cell carries its own address. Text is written inside the cell, so the workbook needs no
 * table of shared strings.
 */
function katak(qiymat: XlsxKatak, joy: string, uslub: number, pulmi: boolean): string {
  if (typeof qiymat === "number") {
    if (!Number.isFinite(qiymat)) return "";
    // An index into the list that uslublar builds: 0 plain, 1 bold, 2 money, 3 bold money. Bold
    // money is 1 + 2 = 3.
    const s = uslub + (pulmi ? PUL_USLUBI : 0);
    // 15 digits: what a spreadsheet itself keeps, so 0.1 + 0.2 reads 0.3
    return `<c r="${joy}"${s ? ` s="${s}"` : ""}><v>${Number(qiymat.toPrecision(15))}</v></c>`;
  }
  if (qiymat == null) return "";
  // Text in a money column takes only the plain or bold style.
  const s = uslub ? ` s="${uslub}"` : "";
  return `<c r="${joy}"${s} t="inlineStr"><is><t xml:space="preserve">${xml(qiymat)}</t></is></c>`;
}

function qator(
  kataklar: readonly XlsxKatak[],
  raqam: number,
  qalin: boolean,
  pul: readonly number[],
): string {
  const ichi = kataklar.map((k, i) => katak(k, ustunHarfi(i) + raqam, qalin ? 1 : 0, pul.includes(i)));
  return `<row r="${raqam}">${ichi.join("")}</row>`;
}

function varaqXml(v: XlsxVaraq): string {
  const enlar = (v.enlar ?? []).map(
    (en, i) => `<col min="${i + 1}" max="${i + 1}" width="${en}" customWidth="1"/>`,
  );
  // Row 1 is the header, so data row 0 is written as row 2. The bold list is checked against the
  // data index, not the sheet's row number.
  const qatorlar = v.qatorlar.map((q, i) =>
    qator(q, i + 2, v.qalin?.includes(i) === true, v.pulUstunlar ?? []),
  );
  // The format fixes the order of views, widths and data, and doesn't allow an empty list of
  // widths, so that element is left out when there are none.
  return (
    `<worksheet xmlns="${MAIN}"><sheetViews><sheetView workbookViewId="0">` +
    '<pane ySplit="1" topLeftCell="A2" activePane="bottomLeft" state="frozen"/></sheetView></sheetViews>' +
    (enlar.length > 0 ? `<cols>${enlar.join("")}</cols>` : "") +
    `<sheetData>${qator(v.sarlavha, 1, true, [])}${qatorlar.join("")}</sheetData></worksheet>`
  );
}

function uslublar(pulmi: boolean): string {
  // The order here decides the style numbers that katak uses: both plain formats come before both
  // money ones. Without money columns in the workbook, only styles 0 and 1 exist, and no cell asks
  // for more.
  const formatlar = pulmi ? [0, PUL_FORMATI] : [0];
  const xflar = formatlar.flatMap((format) =>
    [0, 1].map(
      (qalin) =>
        `<xf numFmtId="${format}" fontId="${qalin}" fillId="0" borderId="0" xfId="0"` +
        `${qalin ? ' applyFont="1"' : ""}${format ? ' applyNumberFormat="1"' : ""}/>`,
    ),
  );
  const shrift = '<sz val="11"/><name val="Calibri"/>';
  const numFmt = `<numFmts count="1"><numFmt numFmtId="${PUL_FORMATI}" formatCode="${xml("#,##0.00")}"/></numFmts>`;
  return (
    `<styleSheet xmlns="${MAIN}">${pulmi ? numFmt : ""}` +
    `<fonts count="2"><font>${shrift}</font><font><b/>${shrift}</font></fonts>` +
    '<fills count="2"><fill><patternFill patternType="none"/></fill>' +
    '<fill><patternFill patternType="gray125"/></fill></fills>' +
    '<borders count="1"><border><left/><right/><top/><bottom/><diagonal/></border></borders>' +
    '<cellStyleXfs count="1"><xf numFmtId="0" fontId="0" fillId="0" borderId="0"/></cellStyleXfs>' +
    `<cellXfs count="${xflar.length}">${xflar.join("")}</cellXfs>` +
    '<cellStyles count="1"><cellStyle name="Normal" xfId="0" builtinId="0"/></cellStyles></styleSheet>'
  );
}

const boglanishlar = (ichi: string[]) =>
  `<Relationships xmlns="${NS}/package/2006/relationships">${ichi.join("")}</Relationships>`;
const boglanish = (id: number, tur: string, nishon: string) =>
  `<Relationship Id="rId${id}" Type="${REL}/${tur}" Target="${nishon}"/>`;

/** A workbook that spreadsheet programs open as it is: numbers as numbers, the header row frozen. */
export function xlsxBaytlari(varaqlar: readonly XlsxVaraq[]): Uint8Array {
  if (varaqlar.length === 0) throw new Error("Excel faylida kamida bitta varaq bo‘lishi kerak");
  // Relative to the "xl" folder, as the workbook's relationships need them; the content types and
  // the archive names put the folder in front.
  const yollar = varaqlar.map((_, i) => `worksheets/sheet${i + 1}.xml`);
  const turi = (yol: string, tur: string) =>
    `<Override PartName="/xl/${yol}" ContentType="${CT}.${tur}+xml"/>`;
  // Each r:id must match a relationship written below. Two sheets take rId1 and rId2, which leaves
  // rId3 for the styles.
  const varaqBandlari = varaqlar.map(
    (v, i) => `<sheet name="${varaqNomi(v.nom)}" sheetId="${i + 1}" r:id="rId${i + 1}"/>`,
  );
  const qismlar: [string, string][] = [
    [
      "[Content_Types].xml",
      `<Types xmlns="${NS}/package/2006/content-types">` +
        '<Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/>' +
        `<Default Extension="xml" ContentType="application/xml"/>${turi("workbook.xml", "sheet.main")}` +
        `${turi("styles.xml", "styles")}${yollar.map((yol) => turi(yol, "worksheet")).join("")}</Types>`,
    ],
    ["_rels/.rels", boglanishlar([boglanish(1, "officeDocument", "xl/workbook.xml")])],
    [
      "xl/workbook.xml",
      `<workbook xmlns="${MAIN}" xmlns:r="${REL}"><sheets>${varaqBandlari.join("")}</sheets></workbook>`,
    ],
    [
      "xl/_rels/workbook.xml.rels",
      boglanishlar([
        ...yollar.map((yol, i) => boglanish(i + 1, "worksheet", yol)),
        boglanish(yollar.length + 1, "styles", "styles.xml"),
      ]),
    ],
    ["xl/styles.xml", uslublar(varaqlar.some((v) => (v.pulUstunlar?.length ?? 0) > 0))],
    ...varaqlar.map((v, i): [string, string] => [`xl/${yollar[i]}`, varaqXml(v)]),
  ];
  // Every part gets its XML declaration here, so the builders return only their root element.
  return zipStore(qismlar.map(([nom, matn]) => ({ nom, baytlar: utf8(BOSHI + matn) })));
}
