/*
 * Checks how purchases and expenses are grouped into category rows, and what is then read from
 * that result: lists, pages, a check of the totals and a copy with the sums hidden. Each test
 * builds its input with kirim, passes it to xaridXarajatHisobi and hands the result, or its
 * xulosa, to the other functions. The current day is part of the input, so overdue cases do not
 * change with the clock.
 */
import { describe, expect, test } from "vitest";
import {
  hujjatlarRoyxati,
  hujjatlarSahifasi,
  ichiTanla,
  type XarajatHujjati,
  type XaridXarajatKirimi,
  xaridXarajatHisobi,
  xaridXarajatInvariantXatosi,
  xaridXarajatYopiq,
} from "./xaridXarajat";

const xarajat = (
  id: string,
  toifaId: string | null,
  boshqa: Partial<XarajatHujjati> = {},
): XarajatHujjati => ({
  id,
  raqam: null,
  sana: "2025-03-01",
  expenseCategoryId: toifaId,
  toifaNomi: "Eski nom",
  izoh: null,
  tolovUsullari: [],
  muddat: null,
  ulushMatni: null,
  kimga: null,
  summaTiyin: 100,
  shuDavrTiyin: 100,
  tolanganTiyin: 100,
  ...boshqa,
});
const toifa = (id: string, parentId: string | null, nom: string, templateKey: string | null = null) => ({
  id,
  parentId,
  nom,
  templateKey,
  ikonka: null,
});
/**
 * The categories form a tree three levels deep, t over t1 over t2, with j also under t and k on
 * its own. Tests refer to them by these ids.
 */
const kirim = (
  hujjatlar: XarajatHujjati[],
  xaridlar: Partial<XaridXarajatKirimi["xarid"]> = {},
): XaridXarajatKirimi => ({
  xarid: { hujjatlar: [], qatorlar: [], tashishlar: [], bugun: "2025-03-10", ...xaridlar },
  xarajat: {
    toifalar: [
      toifa("t", null, "Transport"),
      toifa("t1", "t", "Tashish"),
      toifa("t2", "t1", "Uchinchi qavat"),
      toifa("j", "t", "Jo'ja tashishi", "expense.transport.joja"),
      toifa("k", null, "Kommunal"),
    ],
    hujjatlar,
  },
});
/**
 * The due date is before the bugun set in kirim, so a purchase from here is overdue as soon as
 * tolanganTiyin is below 100.
 */
const xarid = (id: string, tolanganTiyin: number, sana = "2025-03-02") => ({
  id,
  raqam: "X-1",
  sana,
  supplierId: null,
  taminotchi: null,
  turi: null,
  jamiTiyin: 100,
  qabulTiyin: 100,
  qaytarilganTiyin: 0,
  tolanganTiyin,
  qaytganPulTiyin: 0,
  qabulHolati: "QABUL",
  muddat: "2025-03-05",
});
const qator = (purchaseId: string, mahsulotTuri: string, mahsulotNomi: string) => ({
  purchaseId,
  mahsulotTuri,
  mahsulotNomi,
  miqdor: "1234.5",
  qabulMiqdor: "1234.5",
  summaTiyin: 50,
  qaytganTiyin: 0,
  birlik: "KG",
});

test("expenses go to their top category, and to the old row where there is none", () => {
  const natija = xaridXarajatHisobi(
    kirim([
      xarajat("a", "t1", {
        summaTiyin: 1000,
        shuDavrTiyin: 600,
        tolanganTiyin: 700,
        tolovUsullari: ["Naqd"],
      }),
      xarajat("b", "t2", { izoh: " ", tolanganTiyin: 0 }),
      xarajat("c", null, { izoh: "Choy" }),
      xarajat("d", "k", { summaTiyin: 0, shuDavrTiyin: 0, tolanganTiyin: 0 }),
    ]),
  );
  const ichi = (kalit: string) =>
    ichiTanla(natija, "XARAJAT", kalit)?.elementlar.map((e) => [e.sarlavha, e.izoh]);
  // Document a has no note, so its payment method stands in, followed by "Qarz" because 300 of its
  // 1000 is unpaid.
  expect(ichi("t")).toEqual([["Tashish", "Naqd, Qarz"]]);
  // A category on the third level lands in the old row just like a missing one. The blank note of
  // b counts as none, while the note of c serves as its title.
  expect(ichi("ESKI")).toEqual([
    ["Uchinchi qavat", "Qarz"],
    ["Choy", "—"],
  ]);
  // An empty list, not undefined: the group of k can still be selected, though its only document
  // is all zeros and it gets no row in kategoriyalar below.
  expect(ichi("k")).toEqual([]);
  // The total adds shuDavrTiyin, 600 + 100 + 100, whereas debt is summaTiyin less what was paid,
  // 300 + 100. Paid is 700 + 100, so paid and debt together need not equal the total.
  expect(natija.xulosa.xarajat).toMatchObject({ jamiTiyin: 800, qarzTiyin: 400, tolanganTiyin: 800 });
  expect(natija.xulosa.xarajat.kategoriyalar.map((q) => [q.kalit, q.kesilgan])).toEqual([
    ["t", true],
    ["ESKI", false],
  ]);
  expect(xaridXarajatInvariantXatosi(natija.xulosa)).toBeNull();
  // j is the one category here with a templateKey; an expense under it stops the whole
  // calculation, and the error names the category and the document number.
  expect(() => xaridXarajatHisobi(kirim([xarajat("x", "j", { raqam: 7 })]))).toThrow(
    "Jo'ja tashishi (7) xarajat",
  );
});

test("a purchase over two sections is listed once, overdue as a whole", () => {
  const natija = xaridXarajatHisobi(
    kirim([], {
      hujjatlar: [xarid("a", 40)],
      qatorlar: [
        { ...qator("a", "YEM", "Start"), miqdor: "9,5", qabulMiqdor: "9,5" },
        qator("a", "DORI", "Yod"),
        { ...qator("a", "DORI", "Tuz"), qabulMiqdor: "0.12345" },
      ],
    }),
  );
  expect(natija.guruhlar.filter((g) => g.elementlar.length > 0).map((g) => g.qator.kalit)).toEqual([
    "YEM",
    "DORI",
  ]);
  // One entry of 100, not one per section, with the debt 100 − 40 = 60. The two DORI lines give
  // the name "Dori" once, a decimal comma is read like a point, and the quantity 0.12345 is shown
  // as a dash.
  expect(hujjatlarRoyxati(natija, "XARID", null)).toMatchObject([
    {
      tiyin: 100,
      tolanganTiyin: 40,
      qarzTiyin: 60,
      toifaNomi: "Yem, Dori",
      izoh: "Start · 9,5 kg, Yod · 1 234,5 kg, Tuz · — kg",
      sarlavha: "Ta'minotchisiz",
      muddatOtgan: true,
    },
  ]);
  expect(xaridXarajatInvariantXatosi(natija.xulosa)).toBeNull();
  // A header sum one tiyin away from its categories is reported as text, not thrown.
  expect(
    xaridXarajatInvariantXatosi({ ...natija.xulosa, xarid: { ...natija.xulosa.xarid, ortiqchaTiyin: 1 } }),
  ).toBe("xarid: Σ kategoriya avansi ≠ avans");
});

describe("pages", () => {
  // a purchase and a chick delivery may bear one id
  const tashish = { ...xarid("2", 0), summaTiyin: 10, sana: "2025-03-02" };
  const natija = xaridXarajatHisobi(
    kirim([], { hujjatlar: ["1", "2", "3"].map((id) => xarid(id, 100)), tashishlar: [tashish] }),
  );

  test("paging meets every document once and ends", () => {
    const korilgan: string[] = [];
    let keyingi: string | null = null;
    // The bound ends the loop even if the cursor never becomes null. Length and set are both
    // checked below, since a repeat shows in the first and a skipped document in the second.
    for (let i = 0; i < 10; i++) {
      const sahifa = hujjatlarSahifasi(natija, "XARID", null, { keyingi, limit: 1 });
      if (sahifa === "KURSOR_YOQ") throw new Error(sahifa);
      korilgan.push(...sahifa.elementlar.map((e) => `${e.manba}:${e.id}`));
      keyingi = sahifa.keyingi;
      if (keyingi === null) break;
    }
    expect(korilgan).toHaveLength(4);
    expect(new Set(korilgan)).toEqual(new Set(["XARID:1", "XARID:2", "XARID:3", "TASHISH:2"]));
  });

  // The cursor names the last document already seen. A bare id works like the prefixed one, and an
  // unknown id returns a marker instead of the first page.
  test.each([
    ["3", { keyingi: "TASHISH:2" }],
    ["XARID:3", { keyingi: "TASHISH:2" }],
    ["9", "KURSOR_YOQ"],
  ])("cursor %s", (keyingi, kutilgan) => {
    const sahifa = hujjatlarSahifasi(natija, "XARID", null, { keyingi, limit: 1 });
    if (typeof kutilgan === "string") expect(sahifa).toBe(kutilgan);
    else expect(sahifa).toMatchObject({ elementlar: [{ id: "2" }] });
  });
});

test("hidden sums leave no order by amount behind", () => {
  const { xulosa } = xaridXarajatHisobi(
    kirim([
      xarajat("a", "t", { summaTiyin: 900, shuDavrTiyin: 900 }),
      xarajat("b", "k"),
      // only a paid sum: the row disappears with the money
      xarajat("c", null, { summaTiyin: 5, shuDavrTiyin: 0, tolanganTiyin: 5 }),
    ]),
  );
  // Rows stand by amount: 900, 100 and 0.
  expect(xulosa.xarajat.kategoriyalar.map((q) => q.nom)).toEqual([
    "Transport",
    "Kommunal",
    "Toifasiz (eski yozuvlar)",
  ]);
  const yopiq = xaridXarajatYopiq(xulosa);
  // Now they stand by name, which puts Kommunal first; keeping the old order would still tell
  // which sum is larger.
  expect(yopiq.xarajat.kategoriyalar.map((q) => [q.nom, q.tiyin])).toEqual([
    ["Kommunal", null],
    ["Transport", null],
  ]);
  // Searching the whole serialized result also catches a sum left in a nested field: 900 is the
  // largest row and 1000 the total.
  expect(JSON.stringify(yopiq)).not.toMatch(/900|1000/);
});
