/*
 * Checks how a sale line finds its source and its slaughter batch, and what texts and request
 * bodies come out of that. Small factories build sources and lines, and one shared list of sources
 * feeds most of the tests. Its quantities are tied to the expected results: changing the live
 * heads of a batch, or adding a second receiptless source of a part, shifts expectations far from
 * the fixture.
 */
import { expect, test } from "vitest";
import { kgBoshMatn, qismBoshHujjatMatn, qismKunBoshMatn, soyishQatorMatni } from "./kgBoshMatni";
import { joriyGoshtBoshi, kirimsizQatorTanasi, kirimsizXatosi } from "./kirimsizSotuv";
import {
  joriyBilanToldir,
  kirimsizgaOtkaz,
  manbalarniTartibla,
  manbaSotiladimi,
  PARTIYA_TANLANMAGAN,
  PARTIYASIZ,
  partiyaTanlagichKorinadimi,
  partiyaTanlovQiymati,
  partiyaVariantlari,
  type SavdoManbasi,
  type SavdoQatori,
  savdoPartiyaBirligi,
  soyishPartiyasi,
} from "./savdoManbasi";

/**
 * With boshMing null a source counts as having nothing free, so it sells only if it is receiptless
 * or a MAHSULOT.
 */
const manba = (id: string, turi: SavdoManbasi["turi"], x: Partial<SavdoManbasi> = {}): SavdoManbasi => ({
  id,
  turi,
  nom: id,
  izoh: "",
  boshMing: null,
  ...x,
});
/**
 * soyishPartiya stays absent here rather than null, because joriyBilanToldir fills in a batch only
 * when the field is undefined.
 */
const qator = (turi: SavdoQatori["turi"], x: Partial<SavdoQatori> = {}): SavdoQatori => ({
  kalit: "q1",
  turi,
  manbaId: null,
  miqdor: "",
  vazn: "",
  narxBirligi: "KG",
  narx: "",
  chegirmaFoiz: "",
  ...x,
});

const karkas = manba("gk", "GOSHT", { kirimsiz: true, qism: "GOSHT" });
const jigar = manba("jk", "GOSHT", { kirimsiz: true, qism: "JIGAR" });
const ombordagi = manba("jo", "GOSHT", { qism: "JIGAR", boshMing: 2500 });
/**
 * Quantities are in thousandths: this is 60 heads, and with the 40 of the next source batch b1 has
 * 100.
 */
const tirik1 = manba("t1", "TIRIK", { broilerBatchId: "b1", boshMing: 60_000 });
const tirik2 = manba("t2", "TIRIK", { broilerBatchId: "b1", boshMing: 40_000 });
const tovuq = manba("tt", "TIRIK", { flockId: "p1", boshMing: 10_000 });
const xoroz = manba("tx", "TIRIK", { flockId: "p1", boshMing: 1000 });
/**
 * Receiptless meat is scattered among the rest on purpose for the ordering check: it must move to
 * the front while both groups keep their inner order.
 */
const MANBALAR = [ombordagi, tirik1, karkas, tirik2, jigar, tovuq, xoroz];
const b1 = { id: "b1", turi: "BROYLER" };

test("sources: what sells, in which order, from which batch", () => {
  expect(manbalarniTartibla(MANBALAR).map((m) => m.id)).toEqual(["gk", "jk", "jo", "t1", "t2", "tt", "tx"]);
  expect([karkas, ombordagi, manba("x", "TUXUM"), manba("y", "MAHSULOT")].map(manbaSotiladimi)).toEqual([
    true,
    true,
    false,
    true,
  ]);
  // The flock sources carry no broilerBatchId and give no option; the two sources of b1 share one.
  expect(partiyaVariantlari(MANBALAR).map((v) => [v.id, v.izoh])).toEqual([
    [PARTIYASIZ, "tirik bosh ayrilmaydi"],
    ["b1", "tirik 60 bosh"],
  ]);
  // A sent batch that still has a live source isn't listed twice; one without any is appended last
  // under a general name.
  const sotuvdagi = (id: string) => partiyaVariantlari(MANBALAR, id).map((v) => v.matn);
  expect([sotuvdagi("b1"), sotuvdagi("ketgan")]).toEqual([
    ["Partiyasiz", "t1"],
    ["Partiyasiz", "t1", "Sotuvdagi partiya"],
  ]);
});

test.each<[SavdoQatori["soyishPartiya"], string | null, string | null, boolean]>([
  [undefined, null, PARTIYASIZ, false],
  ["", null, "", false],
  [PARTIYASIZ, null, PARTIYASIZ, false],
  [PARTIYA_TANLANMAGAN, null, null, true],
  ["b1", "b1", "b1", false],
])("batch choice %j", (soyishPartiya, partiya, belgilangan, korinadi) => {
  // With a single variant the picker stays hidden, except while a choice is still owed: then it
  // must show, or the user couldn't settle it.
  expect([
    soyishPartiyasi({ soyishPartiya }),
    partiyaTanlovQiymati({ soyishPartiya }),
    partiyaTanlagichKorinadimi({ soyishPartiya }, true, 1),
  ]).toEqual([partiya, belgilangan, korinadi]);
});

// The limit is inclusive: 60 + 40 heads let 100 pass and stop 101. A batch with no live source in
// the list sets no limit, and for a part other than the carcass even unreadable heads are ignored.
test.each<[string, Partial<SavdoQatori>, SavdoManbasi, string | null]>([
  ["from stock", { soyilganBosh: "x" }, ombordagi, null],
  ["no heads", {}, karkas, null],
  ["half a head", { soyilganBosh: "1,5" }, karkas, "Butun son kiriting"],
  ["heads of a liver don't count", { soyilganBosh: "x", soyishPartiya: "b1" }, jigar, null],
  ["no batch yet", { soyishPartiya: PARTIYA_TANLANMAGAN }, karkas, "Partiyani tanlang"],
  ["all live heads, over both sources", { soyilganBosh: "100", soyishPartiya: "b1" }, karkas, null],
  ["one too many", { soyilganBosh: "101", soyishPartiya: "b1" }, karkas, "Partiyada tirik 100 bosh bor"],
  ["a batch without sources", { soyilganBosh: "101", soyishPartiya: "b2" }, karkas, null],
])("meat without a receipt: %s", (_nom, x, m, xato) => {
  expect(kirimsizXatosi(qator("GOSHT", x), m, MANBALAR)).toBe(xato);
});

test("what is sent of such a line, or why it isn't", () => {
  const tana = (x: Partial<SavdoQatori>, m = karkas) => kirimsizQatorTanasi(qator("GOSHT", x), m);
  expect(tana({ soyilganBosh: "12", soyishPartiya: "b1" })).toEqual({
    kirimsiz: true,
    qism: "GOSHT",
    soyilganBosh: 12,
    broilerBatchId: "b1",
  });
  // Only the carcass carries heads, so the liver drops its 12, and the mark for no batch is sent
  // as null, never as its own text.
  expect(tana({ soyilganBosh: "12", soyishPartiya: PARTIYASIZ }, jigar)).toMatchObject({
    soyilganBosh: null,
    broilerBatchId: null,
  });
  expect(() => tana({ soyishPartiya: PARTIYA_TANLANMAGAN })).toThrow("Partiyani tanlang");
  expect(() => tana({}, manba("g", "GOSHT", { kirimsiz: true }))).toThrow("Go'sht qismini tanlang");
});

test("the selected unit fills in what a line lacks", () => {
  const toldir = (q: SavdoQatori, birlik: typeof b1 | null) => joriyBilanToldir(q, MANBALAR, birlik);
  expect(toldir(qator("GOSHT"), b1)).toMatchObject({ manbaId: "gk", soyishPartiya: "b1" });
  // Null is a choice already made, so b1 must not replace it, while the missing source is still
  // filled in by part.
  expect(toldir(qator("GOSHT", { qism: "JIGAR", soyishPartiya: null }), b1)).toMatchObject({
    manbaId: "jk",
    soyishPartiya: null,
  });
  // A batch without live sources isn't taken over.
  expect(toldir(qator("GOSHT"), { id: "b2", turi: "BROYLER" }).soyishPartiya).toBeNull();
  const toliq = qator("GOSHT", { manbaId: "jo", soyishPartiya: "b9" });
  // two sexes of one flock
  const poda = qator("TIRIK");
  // Flock p1 matches two live sources, so neither is picked and the line stays without one.
  expect([toldir(toliq, b1), toldir(poda, { id: "p1", turi: "ONA_PODA" })]).toEqual([toliq, poda]);
  // Identity matters here, not just equality: a line with nothing to fill in comes back as the
  // same object.
  expect(toldir(toliq, b1)).toBe(toliq);
  expect(joriyBilanToldir(poda, [tirik1, tovuq], b1).manbaId).toBe("t1");

  // The part comes from the current source, not from the line, so the liver lot leads to the
  // receiptless liver and the quantity is kept.
  const otgan = kirimsizgaOtkaz(qator("GOSHT", { manbaId: "jo", miqdor: "3" }), MANBALAR);
  expect(otgan).toMatchObject({ manbaId: "jk", miqdor: "3" });
  expect(kirimsizgaOtkaz(qator("GOSHT", { manbaId: "jk" }), MANBALAR)).toBeNull();
  // The carcass is no substitute for liver, so there is nothing to switch to.
  expect(kirimsizgaOtkaz(qator("GOSHT", { manbaId: "jo" }), [ombordagi, karkas])).toBeNull();

  const birliklar = [{ id: "p1", turi: "ONA_PODA" }, b1];
  // An unknown sheet batch falls through to the selected unit, and without either the first unit
  // is taken.
  expect([
    savdoPartiyaBirligi(birliklar, "yoq", "b1"),
    savdoPartiyaBirligi(birliklar, null, null)?.id,
    savdoPartiyaBirligi([], null, "b1"),
  ]).toEqual([b1, "p1", null]);
});

test("weights per head", () => {
  expect([
    kgBoshMatn("12,5", "5"),
    kgBoshMatn("12,5", "0"),
    kgBoshMatn("", "5"),
    kgBoshMatn("1", "x"),
  ]).toEqual(["≈ 2,5 kg/bosh", null, null, null]);
  const savat = [
    qator("GOSHT", { manbaId: "gk", soyilganBosh: "30" }),
    qator("GOSHT", { manbaId: "gk", soyilganBosh: "x" }),
    qator("GOSHT", { manbaId: "jk", soyilganBosh: "7" }),
  ];
  // Only readable heads on carcass lines count: 30 here, with the unreadable text and the liver's
  // 7 left out.
  const joriyGoshtBosh = joriyGoshtBoshi(savat, MANBALAR);
  const kun = { qism: "JIGAR", miqdor: "5", serverKun: { savdo: 20, qolda: 0 }, joriyGoshtBosh };
  // Turns no-break spaces into plain ones and drops word joiners, so that the expected texts can
  // be typed normally.
  const matn = (m: string | null) => m?.replace(/\u00a0/g, " ").replace(/\u2060/g, "") ?? null;
  // 20 heads from the server and 30 from the sheet make 50, and 5 kg over 50 heads is 0,1 kg.
  expect(matn(qismKunBoshMatn({ ...kun, sana: "2025-03-07" }))).toBe(
    "≈ 0,1 kg/bosh · kun jami 50 bosh (07.03)",
  );
  expect(matn(qismKunBoshMatn({ ...kun, serverKun: { savdo: 0, qolda: 10 }, joriyGoshtBosh: 0 }))).toBe(
    "≈ 0,5 kg/bosh · kun jami 10 bosh · chiqim: so'yildi",
  );
  // No text for the whole carcass, without the server's day, or when the day has no heads to
  // divide by.
  expect([
    qismKunBoshMatn({ ...kun, qism: "GOSHT" }),
    qismKunBoshMatn({ ...kun, serverKun: null }),
    qismKunBoshMatn({ ...kun, serverKun: { savdo: 0, qolda: 0 }, joriyGoshtBosh: 0 }),
  ]).toEqual([null, null, null]);
  expect(matn(qismBoshHujjatMatn({ bosh: 40, manba: "LOT", kgBoshG: 120 }))).toBe(
    "≈ 0,12 kg/bosh · so'yish 40 bosh",
  );
  const soyish = { kod: "B-1", bosh: 1200, kgBoshG: 2100 };
  // An omitted name falls back to the code, while null means no batch; zero heads leave out the
  // weight, and a liver line shows the name alone.
  expect(
    [
      soyishQatorMatni(soyish),
      soyishQatorMatni({ ...soyish, bosh: 0 }, null),
      soyishQatorMatni(soyish, "Katta xona", "JIGAR"),
    ].map(matn),
  ).toEqual(["B-1 · 1 200 bosh · ≈ 2,1 kg/bosh", "Partiyasiz · bosh yozilmagan", "Katta xona"]);
});
