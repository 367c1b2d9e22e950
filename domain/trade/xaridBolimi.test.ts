/*
 * Checks how purchases and chick transport are divided into sections and summed up in totals,
 * weekly columns, newest entries and supplier debts. Three builders supply complete records, so a
 * test names only the fields it is about. Fixed examples pin down rounding, week numbers and
 * names. A property test then feeds in arbitrary amounts and requires the summary, the split parts
 * and the invariant check to agree. The last tests cover the expense row, the percentage text and
 * product lookups.
 */
import fc from "fast-check";
import { describe, expect, test } from "vitest";
import {
  hujjatTurUlushi,
  type XaridHujjati,
  type XaridQatori,
  type XaridXulosaKirimi,
  xarajatXaridQatori,
  xaridBolimInvariantXatosi,
  xaridBolimXulosasi,
  xaridFoizMatni,
  xaridInvestitsiyami,
  xaridKategoriyaElementlari,
  xaridTolanganFoizi,
  yemShabloniNomBilan,
} from "./xaridBolimi";

/**
 * By default the document is fully received and fully paid, so it carries no debt until a test
 * overrides the money. The overrides are spread last and win.
 */
const hujjat = (id: string, qabulTiyin: number, boshqa: Partial<XaridHujjati> = {}): XaridHujjati => ({
  id,
  raqam: null,
  sana: "2025-03-01",
  supplierId: "s",
  taminotchi: "Olim",
  turi: null,
  jamiTiyin: qabulTiyin,
  qabulTiyin,
  qaytarilganTiyin: 0,
  tolanganTiyin: qabulTiyin,
  qaytganPulTiyin: 0,
  qabulHolati: "QABUL",
  muddat: null,
  ...boshqa,
});
/**
 * Received in full with nothing returned, so the line is worth its whole sum when sections are
 * weighed.
 */
const qator = (
  purchaseId: string,
  mahsulotTuri: string | null,
  summaTiyin: number,
  nom = "x",
): XaridQatori => ({
  purchaseId,
  mahsulotTuri,
  mahsulotNomi: nom,
  miqdor: "2",
  qabulMiqdor: "2",
  summaTiyin,
  qaytganTiyin: 0,
  birlik: "KG",
});
/**
 * With neither a start nor a range, week 1 begins on the earliest document's day and the chart
 * runs to the last day.
 */
const kirim = (k: Partial<XaridXulosaKirimi>): XaridXulosaKirimi => ({
  hujjatlar: [],
  qatorlar: [],
  tashishlar: [],
  oraliq: null,
  oxiri: "2025-03-10",
  bugun: "2025-03-10",
  ...k,
});

describe("sections of one document", () => {
  // In the second row lines worth 2 and 1 divide 100 into 67 and 33. A line of document b is
  // ignored for document a, and a JOJA document stays whole whatever its lines say.
  test.each([
    [
      "YEM",
      1_000_000,
      [qator("a", "YEM", 600_000), qator("a", "DORI", 400_000)],
      { YEM: 600_000, DORI: 400_000 },
    ],
    [null, 100, [qator("a", "DORI", 2), qator("a", "YEM", 1)], { YEM: 33, DORI: 67 }],
    ["YEM", 50, [qator("b", "DORI", 1)], { YEM: 50 }],
    ["JOJA", 50, [qator("a", "YEM", 1)], { JOJA: 50 }],
    [null, 50, [], { BOSHQA: 50 }],
    // nothing was received: the largest line decides, and a line that can't be priced counts 0
    [null, 0, [qator("a", "JIHOZ", 5), { ...qator("a", "DORI", 9), miqdor: "0" }], { JIHOZ: 0 }],
  ])("kind %s, %d", (turi, qabulTiyin, qatorlar, kutilgan) => {
    expect(Object.fromEntries(hujjatTurUlushi(hujjat("a", qabulTiyin, { turi }), qatorlar))).toEqual(
      kutilgan,
    );
  });

  test("debt follows the shares, paid is what is left", () => {
    // A refund of 1 with nothing paid makes the net payment −1 and the debt 101. The equal shares
    // split that into 51 and 50, so the paid parts are 50 − 51 = −1 and 50 − 50 = 0.
    const h = hujjat("a", 100, { tolanganTiyin: 0, qaytganPulTiyin: 1 });
    const qatorlar = [qator("a", "YEM", 5, "Start"), qator("a", "DORI", 5, "Yod")];
    const bolaklar = xaridKategoriyaElementlari(kirim({ hujjatlar: [h], qatorlar }));
    expect(
      bolaklar.map((b) => [b.tur, b.tiyin, b.qarzTiyin, b.tolanganTiyin, b.mahsulotlar[0]?.nom]),
    ).toEqual([
      ["YEM", 50, 51, -1, "Start"],
      ["DORI", 50, 50, 0, "Yod"],
    ]);
  });
});

describe("summary", () => {
  test("weeks, names and debts", () => {
    const k = kirim({
      boshi: "2025-03-01",
      hujjatlar: [
        hujjat("a", 100, { sana: "2025-02-28", turi: "JOJA" }),
        hujjat("b", 70, { sana: "2025-03-08", tolanganTiyin: 0, supplierId: null, taminotchi: null }),
        hujjat("c", 30, { tolanganTiyin: 0, supplierId: null, taminotchi: null, muddat: "2025-03-09" }),
      ],
      qatorlar: ["p", "q", "r", "q", "s"].map((nom) => qator("b", "JIHOZ", 1, nom)),
      tashishlar: [
        {
          id: "t",
          raqam: 1,
          sana: "2025-02-27",
          supplierId: "s",
          taminotchi: "Olim",
          summaTiyin: 10,
          tolanganTiyin: 15,
          muddat: null,
        },
      ],
    });
    // The total is 100 + 70 + 30 + 10 = 210 and 115 is paid, which is 54.7% and is cut to 54. The
    // transport, paid 15 for 10, gives the excess of 5, which does not reduce the debt of 100.
    const x = xaridBolimXulosasi(k);
    expect(xaridBolimInvariantXatosi(x)).toBeNull();
    expect(x.hero).toMatchObject({
      jamiTiyin: 210,
      qarzTiyin: 100,
      ortiqchaTiyin: 5,
      foiz: 54,
      hujjatSoni: 4,
    });
    // Days before the start share column 0, here 100 + 10. March 1 is day 0 of week 1, and March
    // 8, seven days on, opens week 2.
    expect(x.grafik.ustunlar.map((u) => [u.nom, u.joja, u.boshqa])).toEqual([
      ["Kelishgacha", 110, 0],
      ["1-hafta", 0, 30],
      ["2-hafta", 0, 70],
    ]);
    // Newest first. Four different names shorten to two and a count, the repeated q counting once;
    // a document with no kind and no lines gets the general name.
    expect(x.oxirgi.map((e) => e.nom)).toEqual(["p, q +2", "Xarid", "Jo'ja xaridi", "Jo'ja tashishi"]);
    // Both documents without a supplier fall into one entry, which takes the only due date among
    // them. That date is the day before today, so it is overdue.
    expect(x.qarzlar).toEqual([
      {
        supplierId: null,
        nom: "Ta'minotchisiz",
        qarzTiyin: 100,
        hujjatSoni: 2,
        muddat: "2025-03-09",
        muddatOtgan: true,
      },
    ]);
  });

  test("a document between the start and the range keeps its column", () => {
    const x = xaridBolimXulosasi(
      kirim({
        boshi: "2025-01-01",
        oraliq: { dan: "2025-01-29", gacha: "2025-02-04" },
        hujjatlar: [hujjat("a", 5, { sana: "2025-01-16" })],
      }),
    );
    // January 16 is 15 days after the start, so week 3, while the range lies wholly in week 5. The
    // chart starts at week 3 and fills the empty weeks between.
    expect(x.grafik.ustunlar.map((u) => [u.hafta, u.jamiTiyin])).toEqual([
      [3, 5],
      [4, 0],
      [5, 0],
    ]);
  });

  test("one listed twice keeps its section, one without an id ends", () => {
    // The cast puts in an id that the type forbids. No line matches it, so its 7 falls to BOSHQA.
    const idsiz = { ...hujjat("", 7), id: undefined as unknown as string };
    const x = xaridBolimXulosasi(
      kirim({ hujjatlar: [hujjat("a", 5), hujjat("a", 5), idsiz], qatorlar: [qator("a", "DORI", 5)] }),
    );
    // Both copies of document a must get its line back, giving DORI 5 + 5; otherwise the second
    // copy would have no lines and land in BOSHQA.
    expect(x.turlar.filter((t) => t.tiyin > 0).map((t) => [t.kalit, t.tiyin])).toEqual([
      ["DORI", 10],
      ["BOSHQA", 7],
    ]);
  });

  test("every sum agrees, whatever the documents hold", () => {
    // The four amounts of a document are drawn independently, so returns may exceed receipts and
    // refunds may exceed payments. Negative net amounts are therefore covered too.
    const tiyin = fc.integer({ min: 0, max: 10 ** 12 });
    const turi = fc.constantFrom("YEM", "DORI", "SARF_MATERIAL", "JIHOZ", null);
    const hujjatlar = fc.array(
      fc.record({
        pul: fc.tuple(tiyin, tiyin, tiyin, tiyin),
        turi: fc.constantFrom("JOJA", "YEM", null),
        kun: fc.integer({ min: 10, max: 28 }),
        qatorlar: fc.array(fc.tuple(turi, tiyin), { maxLength: 4 }),
      }),
      { maxLength: 6 },
    );
    fc.assert(
      fc.property(hujjatlar, (hs) => {
        // Days run from 10 to 28 around a start on the 12th and a range of the 20th to the 25th,
        // so documents fall before the start, inside the range and after it.
        const k = kirim({
          hujjatlar: hs.map(({ pul: [qabul, qaytdi, tolandi, pulQaytdi], turi: t, kun }, i) =>
            hujjat(String(i), qabul, {
              turi: t,
              sana: `2025-03-${kun}`,
              qaytarilganTiyin: qaytdi,
              tolanganTiyin: tolandi,
              qaytganPulTiyin: pulQaytdi,
            }),
          ),
          qatorlar: hs.flatMap((h, i) => h.qatorlar.map(([t, summa]) => qator(String(i), t, summa))),
          oraliq: { dan: "2025-03-20", gacha: "2025-03-25" },
          boshi: "2025-03-12",
        });
        const x = xaridBolimXulosasi(k);
        expect(xaridBolimInvariantXatosi(x)).toBeNull();
        const bolaklar = xaridKategoriyaElementlari(k);
        const jami = (m: "tiyin" | "qarzTiyin" | "ortiqchaTiyin" | "tolanganTiyin") =>
          bolaklar.reduce((s, b) => s + b[m], 0);
        // The summary adds documents up directly while the parts come from splitting each one, so
        // equal totals show that the split loses no tiyin.
        expect([jami("tiyin"), jami("qarzTiyin"), jami("ortiqchaTiyin"), jami("tolanganTiyin")]).toEqual([
          x.hero.jamiTiyin,
          x.hero.qarzTiyin,
          x.hero.ortiqchaTiyin,
          x.hero.tolanganTiyin,
        ]);
        // the same lines, each document's in its own order but documents mixed, among another batch's
        const aralash = [0, 1, 2, 3].flatMap((n) =>
          hs.flatMap((h, i) => h.qatorlar.slice(n, n + 1).map(([t, summa]) => qator(String(i), t, summa))),
        );
        // The foreign line comes first, so the quick pass over ordered lines cannot finish and the
        // lines have to be grouped by document. The result must be the same, with nothing from the
        // foreign line.
        expect(xaridBolimXulosasi({ ...k, qatorlar: [qator("begona", "DORI", 7), ...aralash] })).toEqual(x);
      }),
    );
  });
});

test("the purchase row of an expense breakdown splits a given amount, sign and all", () => {
  const k = kirim({
    hujjatlar: [hujjat("a", 3), hujjat("b", 7, { turi: "YEM" })],
    qatorlar: [qator("a", "YEM", 1), qator("a", "DORI", 2)],
  });
  const satr = (m: ReadonlyMap<string, number> | null) => {
    const { jamiTiyin, turlar } = xarajatXaridQatori(k, m);
    return [jamiTiyin, ...turlar.map((t) => [t.kalit, t.tiyin, t.hujjatSoni])];
  };
  // The −90 follows the line values 1 and 2, giving −30 and −60. Document b is not in the map, so
  // it gets 0 and is not counted.
  expect(satr(new Map([["a", -90]]))).toEqual([-90, ["YEM", -30, 1], ["DORI", -60, 1]]);
  // Without given amounts each document spreads its own: YEM gets 1 + 7 from two documents and
  // DORI gets 2 from one.
  expect(satr(null)).toEqual([10, ["YEM", 8, 2], ["DORI", 2, 1]]);
});

test("paid percent never claims 100 while something is owed", () => {
  const foiz = (paid: number, qarz: number) => xaridFoizMatni(xaridTolanganFoizi(1000, paid, qarz), paid);
  // 999 of 1000 is cut down to 99, and a full payment with 1 still owed is held at 99. Half a
  // percent shows as "<1%", while a negative payment is raised to 0.
  expect([foiz(999, 1), foiz(1000, 0), foiz(1000, 1), foiz(5, 995), foiz(0, 1000), foiz(-5, 1)]).toEqual([
    "99%",
    "100%",
    "99%",
    "<1%",
    "0%",
    "0%",
  ]);
  // A total of zero has no percentage, so a dash is shown and nothing is divided by zero.
  expect(xaridFoizMatni(xaridTolanganFoizi(0, 0, 0), 0)).toBe("—");
});

test("products", () => {
  // An empty list of products must not count as equipment, and a YEM document never does, whatever
  // its lines hold.
  expect([
    xaridInvestitsiyami(null, ["JIHOZ"]),
    xaridInvestitsiyami(null, []),
    xaridInvestitsiyami("YEM", ["JIHOZ"]),
  ]).toEqual([true, false, false]);
  // A bare name takes the first group that has it. Letter case, the kind of apostrophe and the dot
  // after the group make no difference, and an unknown name finds nothing.
  expect(
    ["start", "ona poda o'sish", "Tuxumchi · Jo`ja", "Rost 2"].map(
      (n) => yemShabloniNomBilan(n)?.templateKey,
    ),
  ).toEqual(["feed.broyler.start", "feed.ona-poda.grow", "feed.tuxumchi.chick", undefined]);
});
