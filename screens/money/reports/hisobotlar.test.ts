import { expect, test } from "vitest";
import type { PulOqimiJavobi, RejaQatoriJavobi } from "@/data/money/javoblar";
import { chiqimBelgisi } from "./chiqimIkonkasi";
import { pulOqimPdf, pulOqimXlsx } from "./oqimHujjati";
import { kechikkanMatn, muddatsizMatn, rejaQatorManzili, rejaQatorNomi } from "./rejaMatnlari";

test.each([
  ["XARAJAT:yem", " truck ", { mci: "truck-outline" }],
  ["XARAJAT:yem", "bird", { mci: "bird" }],
  ["XARAJAT:yem", "toString", "pricetag-outline"],
  ["XODIM", "", "people-outline"],
  ["BOSHQA", "truck", "layers-outline"],
])("the picture of %s with the server's %j", (kalit, ikonka, belgi) =>
  expect(chiqimBelgisi(kalit, ikonka)).toEqual(belgi),
);

const oqim: PulOqimiJavobi = {
  dan: "2024-03-01",
  gacha: "2024-03-31",
  boshQoldiqTiyin: null,
  kirimTiyin: 123_456,
  chiqimTiyin: 0,
  sofTiyin: 123_456,
  yakuniyQoldiqTiyin: null,
};
const matnlar = { davrMatn: "1–31 mart 2024", hisobMatn: "<b>Kassa</b>" };

test("the flow on paper and in the workbook: exact, escaped, a withheld sum in neither", () => {
  const pdf = pulOqimPdf(oqim, matnlar);
  const html = pdf.format === "PDF" ? pdf.html.replaceAll("\u00a0", " ") : "";
  expect(html).toContain("1–31 mart 2024 · &lt;b&gt;Kassa&lt;/b&gt;");
  expect(html).toContain('<tr class="qalin oxiri"><td>Davr oxiri</td><td class="summa">—</td></tr>');
  expect(html).toContain('<td>Kirim</td><td class="summa">+1 234,56</td>');

  const xlsx = pulOqimXlsx(oqim, matnlar);
  const varaq = xlsx.format === "XLSX" ? new TextDecoder().decode(xlsx.baytlar) : "";
  expect(varaq).toMatch(/<c r="B5" s="\d"><v>1234.56<\/v><\/c>/);
  expect(varaq).not.toContain('r="B8"');
});

const qator = (q: Partial<RejaQatoriJavobi>): RejaQatoriJavobi => ({
  tur: "TOLOV",
  nom: "Xarid",
  hujjatSoni: 1,
  summaTiyin: 100,
  kontragent: { id: "t1", nom: "Yemchi" },
  ...q,
});

test("a row of the plan leads to its partner, and to no employee", () => {
  expect(rejaQatorManzili(qator({}))).toEqual({ nom: "hamkor", kind: "t", id: "t1" });
  expect(rejaQatorManzili(qator({ tur: "KIRIM" }))).toEqual({ nom: "pulQarzMijoz", mijozId: "t1" });
  for (const q of [{ nom: "Oylik" }, { kontragent: { id: "xodim:1", nom: "Olim" } }, { kontragent: null }])
    expect(rejaQatorManzili(qator(q))).toBeNull();
  expect([rejaQatorNomi(qator({})), rejaQatorNomi(qator({ nom: "Yemchi" }))]).toEqual([
    "Xarid • Yemchi",
    "Yemchi",
  ]);
});

test("what is overdue, and what has no day", () => {
  const jami = { soni: 1, kirimTiyin: 0, tolovTiyin: 1_300_000 };
  expect(kechikkanMatn(jami)?.replaceAll("\u00a0", " ")).toBe(
    "Muddati oʻtgan: toʻlov 13 000 soʻm (rejadagi toʻlovga kirgan)",
  );
  expect([kechikkanMatn({ ...jami, tolovTiyin: 0 }), kechikkanMatn({ ...jami, soni: 0 })]).toEqual([
    null,
    null,
  ]);
  expect(muddatsizMatn({ kirimTiyin: null, tolovTiyin: 100 })?.replaceAll("\u00a0", " ")).toBe(
    "Muddatsiz: toʻlov 1 soʻm — rejaga kirmagan",
  );
});
