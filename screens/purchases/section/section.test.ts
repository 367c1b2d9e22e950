/*
 * Checks the wording, order and routes of the purchases and expenses section through its plain
 * functions, without drawing anything. The builders q and e fill in a row or a document, and each
 * case overrides only the fields it is about. The tables pin down rounding and the order of
 * statuses; the later tests follow documents through joining and grouping, and tiles to their
 * routes.
 */
import { expect, test } from "vitest";
import {
  elementHolati,
  type HujjatElementi,
  kategoriyaNomi,
  korinadiganKategoriyalar,
  toifaHolati,
  ulushMatni,
  type XaridXarajatQatori,
} from "@/data/purchases/xaridXarajat";
import { hujjatChipi, hujjatGuruhlari, hujjatSarlavhasi, sahifaQosh } from "./hujjatlar";
import { kategoriyaManzili, plitkaManzili, xarajatPlitkaManzili } from "./manzillar";

/**
 * Writes a no-break space as "_" in expected texts, where it would otherwise look like a common
 * space.
 */
const uzilmas = (matn: string) => matn.replaceAll("_", "\u00a0");
/**
 * A category row with one tiyin spent and nothing owed. The cast lets it leave out fields the
 * cases don't read.
 */
const q = (y: Partial<XaridXarajatQatori>) =>
  ({
    kalit: "SARF",
    nom: "Sarf material",
    tiyin: 1,
    qarzTiyin: 0,
    ortiqchaTiyin: 0,
    ...y,
  }) as XaridXarajatQatori;
/**
 * By default a purchase with neither debt nor overpayment, which reads as paid.
 */
const e = (y: Partial<HujjatElementi>) =>
  ({ id: "1", manba: "XARID", sana: "2026-03-05", qarzTiyin: 0, ortiqchaTiyin: 0, ...y }) as HujjatElementi;

// Shares stay within 0% and 100%, and a zero whole gives 0%. Below ten percent one decimal is
// kept: 994 of 10,000 is 9.94%, so "9,9%", while 995 is 9.95% and rounds up to "10%". 1 of 2000 is
// 0.05% and rounds to "0,1%"; 1 of 3000 falls below that and reads "<0,1%".
test.each([
  [5, 0, "0%"],
  [150, 100, "100%"],
  [1, 2000, "0,1%"],
  [1, 3000, "<0,1%"],
  [994, 10_000, "9,9%"],
  [995, 10_000, "10%"],
  [125, 1000, "13%"],
  [null, 10, "0%"],
])("%j of %j is %s", (qism, butun, matn) => expect(ulushMatni(qism, butun)).toBe(matn));

test("a category: without money it's left out, hidden money keeps the order", () => {
  // Null is not zero: rows with hidden sums stay in their given order, while a zero row is dropped
  // and the others go largest first.
  const yopiq = [q({ nom: "a", tiyin: null }), q({ nom: "b", tiyin: null })];
  expect(korinadiganKategoriyalar(yopiq)).toEqual(yopiq);
  expect(
    korinadiganKategoriyalar([q({ tiyin: 0 }), q({ tiyin: 1 }), q({ tiyin: 5 })]).map((x) => x.tiyin),
  ).toEqual([5, 1]);
  // Both names come from the key and the side, not from the row's own nom, which is "Sarf
  // material" in both rows.
  expect([kategoriyaNomi(q({}), "XARID"), kategoriyaNomi(q({ kalit: "ESKI" }), "XARAJAT")]).toEqual([
    "Sarf",
    "Eski yozuvlar",
  ]);
  // 125,000,000 tiyin are 1,250,000 so'm. The overdue part is shown even though the whole debt is
  // null.
  expect(toifaHolati(q({ muddatOtganQarzTiyin: 125_000_000, qarzTiyin: null } as never))).toEqual({
    matn: uzilmas("muddati o'tgan 1_250_000"),
    qizil: true,
  });
});

test.each([
  [{ qabulHolati: "KUTILMOQDA", qarzTiyin: 500 }, "kutilmoqda", "Kutilmoqda"],
  [{ qarzTiyin: 500, muddatOtgan: true }, "muddati o'tgan 5", "Muddati o'tgan"],
  [{ qarzTiyin: 500, muddat: "2026-03-09" }, "qarz 5", "Qarz · 9-mar gacha"],
  [{ ortiqchaTiyin: 500 }, "avans 5", "Avans 5"],
  [{}, "to'langan", "To'langan"],
  // Hidden sums: neither paid nor owed
  [{ qarzTiyin: null, ortiqchaTiyin: null }, undefined, undefined],
])("a document %j reads %s", (y, holat, chip) => {
  // Both readers must agree on the status, though one gives the sum where the other gives the due
  // date. The optional access turns a null result into the undefined of the table.
  expect(elementHolati(e(y))?.matn).toBe(holat);
  expect(hujjatChipi(e(y))?.matn).toBe(chip);
});

test("documents: pages without repeats, days with titles", () => {
  // a and b share the id "1" and differ only in manba, so the joined list keeps both only if the
  // key looks at more than the id. b stands in both pages and must come out once.
  const [a, b, c] = [e({}), e({ manba: "TASHISH" }), e({ id: "2", sana: "2026-03-04" })];
  const { elementlar, keyingi } = sahifaQosh(
    { elementlar: [a, b], keyingi: "1" },
    { elementlar: [b, c], keyingi: null },
  );
  expect([elementlar, keyingi]).toEqual([[a, b, c], null]);
  expect(hujjatGuruhlari(elementlar, "2026-03-05").map((g) => g.sarlavha)).toEqual([
    "BUGUN · 5-MAR",
    "4-MAR",
  ]);
  const xarajat = { manba: "XARAJAT", toifaNomi: "Kommunal" } as const;
  expect(["Gaz ", " ", "Kommunal"].map((sarlavha) => hujjatSarlavhasi({ ...xarajat, sarlavha }))).toEqual([
    "Kommunal › Gaz",
    "Kommunal",
    "Kommunal",
  ]);
});

test("routes: only feed and chicks have forms of their own; wages need no sub-category", () => {
  expect(["YEM", "JOJA", "DORI"].map((k) => plitkaManzili(k, "b"))).toEqual([
    { nom: "yemXaridi", bogBatchId: "b" },
    { nom: "tovuqSoni", batchId: "b" },
    { nom: "yangiXarid", bogBatchId: "b", turi: "DORI" },
  ]);
  // With no sub-categories, wages still open their form with a null toifaId, while any other
  // category has to ask first.
  const toifa = { id: "t", nom: "T", templateKey: null, ikonka: null, quyi: [] };
  expect(xarajatPlitkaManzili({ ...toifa, oylikmi: true }, "b")).toMatchObject({
    nom: "oylikYozish",
    toifaId: null,
  });
  expect(xarajatPlitkaManzili({ ...toifa, oylikmi: false }, "b").nom).toBe("quyiTanlov");
  // A missing kod and a null kod mean different things to the route, so the key itself is checked.
  expect("kod" in kategoriyaManzili(q({}), "XARID", "b")).toBe(false);
  expect(kategoriyaManzili(q({}), "XARID", "b", null)).toMatchObject({ kod: null });
});
