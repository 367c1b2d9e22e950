/*
 * Runs the two document formats end to end: a made-up three-day answer goes through hujjatYasa,
 * and the assertions read the finished HTML or the sheet XML unzipped from the workbook bytes. The
 * helper javob gives each section default days, which a test overrides by section and day. The
 * last day is today, so its values must stay out of the totals and carry no colour.
 */
import { strFromU8, unzipSync } from "fflate";
import { expect, test } from "vitest";
import { ANALITIKA_BOLIMLARI, type AnalitikaBolimi } from "@/domain/core/analitika";
import { kunQosh } from "@/domain/core/sana";
import type { AnalitikaKuni } from "@/domain/core/turlar";
import type { HujjatManbasi } from "../export/eksport";
import { hujjatYasa } from "./hujjat";
import type { HujjatRanglari } from "./hujjatSahifasi";
import type { AnalitikaJavobi } from "./javoblar";

/**
 * Reading any colour gives the same hex text, so the fixture needs no list of colour names.
 */
const RANGLAR = new Proxy({}, { get: () => "#123456" }) as HujjatRanglari;
/**
 * Date counts months from zero, so this is 3 March at 09:05 local time; vaqtMatni reads local
 * parts too, so the expected text does not depend on the time zone. Both names hold characters
 * that HTML has to escape.
 */
const KONTEKST = { xojalik: "A & B <1>", kim: "O'ktam", vaqt: new Date(2025, 2, 3, 9, 5) };

/** Three days from 1 March on, the last of them today. */
function javob(kunlar: Partial<Record<AnalitikaBolimi, Partial<AnalitikaKuni>[]>>, meyor: number | null) {
  const bolimlar = ANALITIKA_BOLIMLARI.map(({ kalit: bolim, nom, birlik }) => ({
    bolim,
    nom,
    birlik,
    holatlar: [null, "sariq" as const, "qizil" as const],
    kunlar: [0, 1, 2].map((i) => ({
      sana: kunQosh("2025-03-01", i),
      yosh: i,
      jami: null,
      soni: 0,
      farq: null,
      bugunmi: i === 2,
      tirikBosh: 1000,
      boshga: null,
      boshgaFarq: null,
      foiz: null,
      meyor,
      ...kunlar[bolim]?.[i],
    })),
  }));
  return {
    tanlov: { tur: "butun" },
    dan: "2025-03-01",
    gacha: "2025-03-03",
    bugun: "2025-03-03",
    bolimlar,
    yoshBirlik: "kun",
    nasl: "Ross 308",
    meyorManba: null,
    partiya: { kod: "K-7", xona: null, yoshKun: 2, kunlikQaydKutiladi: true },
  } satisfies AnalitikaJavobi;
}

const matni = (mazmun: HujjatManbasi) =>
  (mazmun.format === "PDF" ? mazmun.html : "").replaceAll("\u00a0", " ");
const SUV = { suv: [{ jami: 12.3 }, { jami: 45.6 }, { jami: 500 }] };

test("a page: names as they were typed, totals without today, no colour on today", () => {
  const d = javob({ ...SUV, harorat: [{ jami: 29.5 }, { jami: 31 }, { jami: 35 }] }, 20);
  const { nom, mazmun } = hujjatYasa(d, "PDF", KONTEKST, RANGLAR);
  const html = matni(mazmun);
  expect(nom).toBe("K-7_2025-03-01_2025-03-03");
  expect(html).toContain("<b>A &amp; B &lt;1&gt;</b>");
  expect(html).toContain("03.03.2025 09:05 · O&#39;ktam");
  // 12.3 + 45.6 = 57.9, and a norm of 20 on each of the two finished days makes 40; today's 500 is
  // left out.
  expect(html).toContain(`bugunsiz</td><td>57,9</td><td class="norma">40</td>`);
  // By holatlar 31 is yellow and 35 is red, but 35 falls on today. The legend has its own xavf
  // mark on another element, hence the td in the patterns.
  expect(html.match(/<td class="ogoh">31<\/td>/g)).toHaveLength(1);
  expect(html).not.toContain('<td class="xavf">');
});

test("a workbook: plain numbers, norms only where there are any, the water's sheet only with rows", () => {
  const varaqlar = (d: AnalitikaJavobi) => {
    const { mazmun } = hujjatYasa(d, "XLSX", KONTEKST, RANGLAR);
    const fayllar = unzipSync(mazmun.format === "XLSX" ? mazmun.baytlar : new Uint8Array());
    return Object.keys(fayllar)
      .filter((nom) => nom.includes("worksheets/"))
      .map((nom) => strFromU8(fayllar[nom]!));
  };
  const [kunlar, manbalar, ...yana] = varaqlar(javob(SUV, null));
  // D is the first column after age, date and live heads; row 6 comes after the heading, three
  // days and an empty row.
  expect(kunlar).toContain('<c r="D6" s="1"><v>57.9</v></c>');
  expect(kunlar).not.toContain("norma");
  expect(manbalar).toContain("Me'yor yo'q (poda)");
  expect(yana).toEqual([]);

  const suv = { sana: "2025-03-01", vaqt: "08:00", turi: "TOZA", bakLitr: 200, nom: "Vitamin <C>" };
  const suvli = { ...javob(SUV, 20), suvAralashma: [{ ...suv, doza: null, miqdor: 0.5, birlik: "g" }] };
  expect(varaqlar(suvli)).toHaveLength(3);
  expect(varaqlar(suvli)[0]).toContain("Suv norma, l");
  expect(matni(hujjatYasa(suvli, "PDF", KONTEKST, RANGLAR).mazmun)).toContain("Vitamin &lt;C&gt;");
});
