/*
 * Tests the money rules from the class of a single movement up to period totals, the activity
 * statement, the outflow structure and the journal. Movements are plain objects from small
 * builders, and period flows go through `oqim`, which plugs the real classifier into the totals.
 * Worked examples pin single figures, while a property test checks that the separate reports agree
 * with one another on random movements.
 */
import fc from "fast-check";
import { describe, expect, test } from "vitest";
import { CASH_DOC_TURLARI, oqimTasnifi, PUL_HUJJAT_TURLARI, pulChiqimSatri, pulFaoliyati } from "./pulHujjat";
import { jurnalAmallari, jurnalKunlari, jurnalQidiruvMosmi, jurnalSummaOraligidami } from "./pulJurnali";
import {
  chiqimTarkibi,
  type PulHarakati,
  pulDavrOqimi,
  pulFaoliyatOqimi,
  pulFaoliyatRoyxati,
} from "./pulOqimi";

/**
 * The last argument can override the first three as well, since it is spread after them.
 */
const harakat = (
  turi: PulHarakati["turi"],
  hujjatTuri: string | null,
  summaTiyin: number,
  qolgani: Partial<PulHarakati> = {},
): PulHarakati => ({ turi, hujjatTuri, summaTiyin, ...qolgani });

/**
 * `pulDavrOqimi` knows no document kinds itself; the class comes from this callback, here the
 * `tur` that `oqimTasnifi` returns.
 */
const oqim = (boshi: number, harakatlar: PulHarakati[]) =>
  pulDavrOqimi(boshi, harakatlar, (h) => oqimTasnifi(h.hujjatTuri, h.turi, h.cashDocTuri).tur);

describe("classes of money movements", () => {
  // Columns are the document kind, direction, cash document kind, expected activity and expected
  // outflow row. A kind going the wrong way is unclassified, not an error. The "constructor" row
  // guards the lookup: a plain object inherits that name, so a bare property read would find
  // something.
  test.each([
    ["SALE_PAYMENT", "KIRIM", null, "ASOSIY", null],
    ["SALE_PAYMENT", "CHIQIM", null, "TASNIFLANMAGAN", "TASNIFLANMAGAN"],
    ["BOSHLANGICH", "KIRIM", null, "ICHKI", null],
    ["BOSHLANGICH", "CHIQIM", null, "TASNIFLANMAGAN", "TASNIFLANMAGAN"],
    ["CASH_DOC", "CHIQIM", "OTKAZMA", "ICHKI", null],
    ["CASH_DOC", "CHIQIM", "EGA_OLISH", "MOLIYA", "EGA_OLDI"],
    ["CASH_DOC", "CHIQIM", "EGA_KIRITISH", "MOLIYA", "TASNIFLANMAGAN"],
    ["CASH_DOC", "CHIQIM", null, "TASNIFLANMAGAN", "TASNIFLANMAGAN"],
    ["constructor", "CHIQIM", null, "TASNIFLANMAGAN", "TASNIFLANMAGAN"],
    ["SALE_RETURN", "CHIQIM", null, "ASOSIY", "MIJOZGA_QAYTARILDI"],
  ] as const)("%s %s %s", (tur, turi, cashDocTuri, faoliyat, satr) => {
    expect([pulFaoliyati(tur, turi, cashDocTuri), pulChiqimSatri(tur, turi, cashDocTuri)]).toEqual([
      faoliyat,
      satr,
    ]);
  });

  test("expenses are split by category, investments only where they can be", () => {
    const satr = (toifa: string | null, ota: string | null) =>
      pulChiqimSatri("XARAJAT", "CHIQIM", null, toifa, ota);
    // A cash shortage gets its own row although its parent is the general category, a salary bonus
    // is recognised with its parent `expense.salary`, and an expense without a category stays in
    // the category row.
    expect([
      satr("expense.other.kassa_kamomad", "expense.other"),
      satr("expense.salary.bonus", "expense.salary"),
      satr(null, null),
    ]).toEqual(["KASSA_KAMOMAD", "XODIM", "XARAJAT_TOIFA"]);
    expect(pulFaoliyati("PURCHASE", "CHIQIM", null, true)).toBe("INVESTITSIYA");
    // The investment flag is refused with an error on other kinds instead of being ignored, even
    // when the kind is null.
    for (const tur of ["SALE_PAYMENT", "CASH_DOC", null]) {
      expect(() => pulFaoliyati(tur, "KIRIM", "OTKAZMA", true)).toThrow(
        `investitsiya bayrog'i faqat xarid/xarajat turlarida (${tur})`,
      );
    }
  });
});

describe("cash flow of a period", () => {
  test("transfers and opening balances are no income", () => {
    // The opening balance becomes 1000 + 50 = 1050. Income is 7 + 20 = 27 and the outflow 5, while
    // the two transfers of 100 cancel out, so the close is 1050 + 27 − 5 = 1072. Six rows count as
    // eight movements because one stands for three.
    const natija = oqim(1000, [
      harakat("CHIQIM", "CASH_DOC", 100, { cashDocTuri: "OTKAZMA" }),
      harakat("KIRIM", "CASH_DOC", 100, { cashDocTuri: "OTKAZMA" }),
      harakat("KIRIM", "BOSHLANGICH", 50),
      harakat("KIRIM", "CASH_DOC", 7, { cashDocTuri: "EGA_KIRITISH" }),
      harakat("KIRIM", "SALE_PAYMENT", 20, { soni: 3 }),
      harakat("CHIQIM", "SALE_PAYMENT", 5),
    ]);
    expect(natija).toMatchObject({
      boshQoldiqTiyin: 1050,
      kirimTiyin: 27,
      chiqimTiyin: 5,
      egaKiritishTiyin: 7,
      tasniflanmaganChiqimTiyin: 5,
      tasniflanmaganSoni: 1,
      yakuniyQoldiqTiyin: 1072,
      harakatSoni: 8,
    });
    // one kind with movements of two classes is unclassified as a whole
    expect(natija.turBoyicha.map(({ kalit, tasnif, soni }) => [kalit, tasnif, soni])).toEqual([
      ["BOSHLANGICH", "BOSHLANGICH", 1],
      ["CASH_DOC:EGA_KIRITISH", "EGA", 1],
      ["CASH_DOC:OTKAZMA", "OTKAZMA", 2],
      ["SALE_PAYMENT", "TASNIFLANMAGAN", 4],
    ]);
  });

  // Kinds and directions are combined freely, so impossible pairs and missing kinds are covered
  // too. With amounts up to 1e12, thousands of movements still sum exactly as safe integers.
  const istalgan = fc.record({
    turi: fc.constantFrom("KIRIM" as const, "CHIQIM" as const),
    hujjatTuri: fc.constantFrom(...Object.keys(PUL_HUJJAT_TURLARI), null),
    cashDocTuri: fc.constantFrom(...Object.keys(CASH_DOC_TURLARI), null),
    summaTiyin: fc.integer({ min: 0, max: 1e12 }),
  });

  test("every movement reaches the closing balance, and every outflow of the statement its group", () => {
    // `topN` runs from 0 to 4, so the runs include folding all the groups that may be folded as
    // well as folding few or none.
    fc.assert(
      fc.property(fc.array(istalgan), fc.nat(4), (harakatlar, topN) => {
        // The expected net is added up here by direction alone, without any class, so a movement
        // lost by the classification would show as a difference.
        const sof = harakatlar.reduce((j, h) => j + (h.turi === "KIRIM" ? h.summaTiyin : -h.summaTiyin), 0);
        const davr = oqim(500, harakatlar);
        expect(davr.yakuniyQoldiqTiyin).toBe(500 + sof);
        // These agree because both leave internal moves out of the net: the period flow keeps
        // transfers and opening balances apart, the statement just counts them.
        expect(pulFaoliyatOqimi(harakatlar).sofTiyin).toBe(davr.sofTiyin);
        const tarkib = chiqimTarkibi(harakatlar, { topN });
        // This holds with the owner's outflows included, which is the default; with `egaKiradi:
        // false` the structure may be smaller.
        expect(tarkib.jamiTiyin).toBe(davr.chiqimTiyin);
        expect(tarkib.guruhlar.reduce((j, g) => j + g.summaTiyin, 0)).toBe(tarkib.jamiTiyin);
      }),
    );
  });

  test("unclassified money has a row only when there is some", () => {
    // The three activities keep their rows even when they are empty.
    expect(pulFaoliyatRoyxati(pulFaoliyatOqimi([])).map((q) => q.kalit)).toEqual([
      "ASOSIY",
      "INVESTITSIYA",
      "MOLIYA",
    ]);
    expect(pulFaoliyatRoyxati(pulFaoliyatOqimi([harakat("KIRIM", null, 5)])).at(-1)).toMatchObject({
      nom: "Tasniflanmagan",
      kirimTiyin: 5,
    });
  });

  test("bad movements are refused", () => {
    // Expected messages are matched as substrings of the thrown error, and each bad value appears
    // in its message.
    expect(() => oqim(0, [harakat("KIRIM", null, 0.5)])).toThrow(
      "summa: tiyin butun son bo'lishi shart (0.5)",
    );
    expect(() => oqim(0, [harakat("KIRIM", null, -5)])).toThrow(
      "summa manfiy bo'lmaydi — yo'nalish `turi` da (-5)",
    );
    // The cast gets an unknown direction past the type checker, as data from outside could do at
    // run time.
    expect(() => oqim(0, [harakat("X" as "KIRIM", null, 5)])).toThrow("noma'lum turi: X");
    expect(() => oqim(0, [harakat("KIRIM", null, 5, { soni: 0 })])).toThrow(
      "soni musbat butun son bo'lishi shart (0)",
    );
    // The structure counts each item as one movement, so it refuses a row that stands for three.
    expect(() => chiqimTarkibi([harakat("CHIQIM", null, 5, { soni: 3 })])).toThrow(
      "guruhlangan harakat (soni 3) faqat pulDavrOqimi uchun",
    );
  });
});

test("outflow structure: categories sum under their parent, small groups fold, the owner's stay", () => {
  // Both fuel categories share one parent, and the first has no name, so the group has to take its
  // name from the second.
  const xarajat = (summa: number, toifaKalit: string, toifaNom: string | null) =>
    harakat("CHIQIM", "XARAJAT", summa, { toifaKalit, otaToifaKalit: "expense.fuel", toifaNom });
  const harakatlar = [
    xarajat(10, "expense.fuel.gas", null),
    xarajat(20, "expense.fuel.coal", "Ko'mir"),
    harakat("CHIQIM", "PURCHASE", 500),
    harakat("CHIQIM", "XODIM_AVANS", 30),
    harakat("CHIQIM", "CASH_DOC", 5, { cashDocTuri: "EGA_OLISH" }),
    harakat("KIRIM", "SALE_PAYMENT", 900),
  ];
  const qisqa = (n: ReturnType<typeof chiqimTarkibi>) =>
    n.guruhlar.map((g) => `${g.nom} ${g.summaTiyin}/${g.soni}`);
  // Fuel is 10 + 20 = 30 from two movements. It ties with the staff group at 30 and comes first by
  // its key. The incoming 900 is no outflow and is left out.
  expect(qisqa(chiqimTarkibi(harakatlar))).toEqual([
    "Yetkazib beruvchilar 500/1",
    "Ko'mir 30/2",
    "Xodimlarga 30/1",
    "Ega oldi 5/1",
  ]);
  // The limit of 1 applies to the groups that may be folded: the suppliers stay, the owner's group
  // stays regardless, and 30 + 30 = 60 from three movements is folded. The folded row stands last
  // although 60 is more than 5.
  const tor = chiqimTarkibi(harakatlar, { topN: 1 });
  expect(qisqa(tor)).toEqual(["Yetkazib beruvchilar 500/1", "Ega oldi 5/1", "Boshqa guruhlar 60/3"]);
  expect(tor.boshqaIchida).toEqual(["XARAJAT:expense.fuel", "XODIM"]);
  // 500 + 30 + 30 = 560, without the owner's 5.
  expect(chiqimTarkibi(harakatlar, { egaKiradi: false }).jamiTiyin).toBe(560);
});

describe("money journal", () => {
  test("a voided movement counts in its day but not in its sums", () => {
    const kun = (sana: string, summaTiyin: number, bekor = false) => ({
      sana,
      summaTiyin,
      turi: "KIRIM" as const,
      bekor,
    });
    // The voided 9 raises the count of its day to 2 and the overall count to 3, but the sums stay
    // at 5 and 12. The later day comes first although it was given second.
    expect(jurnalKunlari([kun("2025-01-01", 5), kun("2025-01-02", 7), kun("2025-01-01", 9, true)])).toEqual({
      kunlar: [
        { sana: "2025-01-02", soni: 1, kirimTiyin: 7, chiqimTiyin: 0, sofTiyin: 7 },
        { sana: "2025-01-01", soni: 2, kirimTiyin: 5, chiqimTiyin: 0, sofTiyin: 5 },
      ],
      jami: { soni: 3, kirimTiyin: 12, chiqimTiyin: 0, sofTiyin: 12 },
    });
  });

  // The amount is 1500 soʻm. Separators are dropped before digits are compared, so "1 500" and
  // "1.500" both find it, while "15" is too short to be tried as an amount. Different apostrophes,
  // letter case and surplus spaces must not matter, and an empty search matches.
  test.each([
    ["1 500", true],
    ["1.500", true],
    ["15", false],
    ["  toʻxta  ", true],
    ["TO`XTA", true],
    ["", true],
    ["yo'q", false],
  ])("search %j", (qidiruv, mos) => {
    expect(jurnalQidiruvMosmi(qidiruv, { summaTiyin: 150000, nom: null, kontragent: "To’xta  aka" })).toBe(
      mos,
    );
  });

  test("amount bounds are included", () => {
    // Equal bounds accept exactly that amount, and a null bound leaves its side open.
    expect([
      jurnalSummaOraligidami(5, 5, 5),
      jurnalSummaOraligidami(5, 6, null),
      jurnalSummaOraligidami(5, null, 4),
    ]).toEqual([true, false, false]);
  });

  test("records join one action by its id, or while they follow each other on one basis", () => {
    const yozuv = (id: string, vaqtMs: number, asos: string | null, amalId: string | null = null) => ({
      id,
      vaqtMs,
      asos,
      amalId,
    });
    // The window runs from the previous record, not from the first: c comes 8500 ms after a but
    // 4500 after b, so it joins. d comes 5001 ms after c and starts a new action. f joins e by
    // action id despite the time between them, and g and h have no basis, so they stay alone.
    const amallar = jurnalAmallari([
      yozuv("c", 8500, "x"),
      yozuv("a", 0, "x"),
      yozuv("b", 4000, "x"),
      yozuv("d", 13501, "x"),
      yozuv("e", 1, null, "amal"),
      yozuv("f", 99999, "x", "amal"),
      yozuv("g", 2, null),
      yozuv("h", 2, null),
    ]);
    // Actions stand in the order of their earliest records, so d, at 13501, comes last.
    expect(amallar.map((amal) => amal.map((y) => y.id).join(""))).toEqual(["abc", "ef", "g", "h", "d"]);
  });
});
