/*
 * Tests the export from its pure parts up to saving: workbook bytes, CSV parsing and escaping,
 * file names, then the remembered folder and the time limit. The storage tests run on a fake that
 * is reset before each test, so no folder or file carries over.
 */
import { strFromU8, unzipSync } from "fflate";
import { beforeEach, expect, test } from "vitest";
import { fayl } from "@/platform/fayl";
import { fayllar } from "@/testing/fayllar";
import { soat } from "@/testing/soat";
import { eksportSaqla, hujjatTayyorla, saqlanganPapka, VaqtTugadi, vaqtChegarasi } from "./eksport";
import { csvKataklari, formulasiz, hisobotHtml } from "./hisobotSahifasi";
import { faylNomi, papkaNomi, takrorsizNom } from "./nomlar";
import { ustunHarfi, xlsxBaytlari } from "./xlsx";

beforeEach(() => fayllar.nolla());

test("a workbook", () => {
  const baytlar = xlsxBaytlari([
    {
      nom: "Mart/Aprel: [jami]",
      sarlavha: ["Kun", 5],
      qatorlar: [
        ["Oʻn <b> & \u0001ʼ\n", 0.1 + 0.2, Number.NaN, 1e21],
        [null, "a", 123456789012345680],
      ],
      enlar: [10],
      qalin: [1],
      pulUstunlar: [1, 2],
    },
  ]);
  // The workbook is a zip, so its parts are unpacked and compared as text.
  const qismlar = unzipSync(baytlar);
  expect(Object.keys(qismlar)).toHaveLength(6);
  const oqi = (nom: string) => strFromU8(qismlar[nom] as Uint8Array);
  expect(oqi("xl/workbook.xml")).toContain('name="Mart Aprel   jami "');
  expect(oqi("xl/styles.xml")).toContain('<cellXfs count="4">');
  const varaq = oqi("xl/worksheets/sheet1.xml");
  // Shows what the writer does with awkward cells: the control character is dropped, NaN and null
  // leave no cell, and 0.1 + 0.2 becomes 0.3. `qalin: [1]` counts data rows from zero, so it lands
  // on sheet row 3, below the header.
  for (const katak of [
    '<c r="A1" s="1" t="inlineStr"><is><t xml:space="preserve">Kun</t></is></c><c r="B1" s="1"><v>5</v></c>',
    'preserve">Oʻn &lt;b&gt; &amp; ʼ\n</t>',
    '<c r="B2" s="2"><v>0.3</v></c><c r="D2"><v>1e+21</v></c>',
    '<row r="3"><c r="B3" s="1" t="inlineStr">',
    '<c r="C3" s="3"><v>123456789012346000</v></c>',
  ])
    expect(varaq).toContain(katak);
  // There is no zero digit in column letters: 25 is Z, 26 is AA, and 702 is the first with three.
  expect([0, 25, 26, 701, 702].map(ustunHarfi)).toEqual(["A", "Z", "AA", "ZZ", "AAA"]);
  expect(() => xlsxBaytlari([])).toThrow("kamida bitta varaq");
});

test("a report's CSV, read and printed", () => {
  // The byte order mark is dropped, quotes protect separators and line breaks, and an empty line
  // is a row with one empty cell.
  expect(csvKataklari('\ufeffa;"b;""\n"\r\n\nc')).toEqual([["a", 'b;"\n'], [""], ["c"]]);
  expect(csvKataklari("a\nb\n")).toHaveLength(2);
  expect(() => csvKataklari('a;"b')).toThrow("Hisobot faylidagi katak yopilmagan");
  const rang = { matn: "", urgu: "", chiziq: "", sahifa: "", urguYumshoq: "" };
  expect(hisobotHtml("<x>", "<script>'", rang)).toContain("<td>&lt;script&gt;&#39;</td>");
});

test("a formula among the texts stays a text", () => {
  // Builds input and expected text from one template, with only the four prefixes differing.
  // Numbers, a phone number and "-2 (ikki)" must come through without an apostrophe.
  const csv = (...boshi: string[]) =>
    `\ufeff${boshi[0]}=1;-5,5;+998901234567;"${boshi[1]}=a;=b"\r\n${boshi[2]}@x;-2 (ikki);${boshi[3]}+cmd|' /c'!A0\n`;
  expect(formulasiz(csv("", "", "", ""))).toBe(csv("'", "'", "'", "'"));
  expect(formulasiz(";;=1")).toBe(";;'=1");
});

test("names of files and folders", () => {
  expect([faylNomi("Hisobot 2024/03.CSV", "PDF"), faylNomi("Oʻtgan ой", "XLSX")]).toEqual([
    "Hisobot_2024_03.pdf",
    "Oʻtgan_ой.xlsx",
  ]);
  const tree = "content://com.android.externalstorage.documents/tree/primary%3ADocuments%2FHisobotlar";
  expect([papkaNomi(tree), papkaNomi("a/%E0%A4%A"), papkaNomi("")]).toEqual(["Hisobotlar", "%E0%A4%A", ""]);
  // Taken names are compared without regard to case, and a leading dot doesn't start an extension.
  expect([takrorsizNom("a.csv", ["A.CSV", "a (2).csv"]), takrorsizNom(".profile", [".profile"])]).toEqual([
    "a (3).csv",
    ".profile (2)",
  ]);
});

test("saving: the folder is remembered once it took a file, forgotten when it no longer does", async () => {
  const hujjat = await hujjatTayyorla("Kun", { format: "XLSX", baytlar: new Uint8Array([1]) });
  expect(await eksportSaqla(hujjat)).toEqual({ holat: "saqlandi", yol: "papka/Kun.xlsx" });
  expect(await eksportSaqla(hujjat)).toEqual({ holat: "saqlandi", yol: "papka/Kun (2).xlsx" });
  // `fayl` is shared by the tests, so its methods are put back whether or not the save succeeds.
  const asl = { ...fayl };
  Object.assign(fayl, { papkagaYoz: () => Promise.reject(new Error("yo'q")), papkaTanla: async () => null });
  expect(await eksportSaqla(hujjat).finally(() => Object.assign(fayl, asl))).toEqual({ holat: "bekor" });
  expect(await saqlanganPapka()).toBeNull();
});

test("a document that takes too long is given up", async () => {
  // The expectation is attached before the clock moves; otherwise the rejection would come with no
  // handler.
  const kutish = expect(vaqtChegarasi(new Promise(() => {}))).rejects.toBeInstanceOf(VaqtTugadi);
  await soat.sur(20_000);
  await kutish;
});
