/*
 * Pins down how the figures of several farms are joined: plain sums, money, sales, revenue, cash,
 * feed and debts. Most cases put a farm with a missing figure beside sound ones and expect the
 * complete total to be null while the known data stay readable. toMatchObject compares only the
 * fields that a case is about.
 */
import { expect, test } from "vitest";
import { holdingJamla, holdingPulJamla } from "./jamlanma";
import { holdingPulXulosasi, type XojalikPuli } from "./pulXulosasi";
import { holdingQarzXulosasi, type MijozQarzHujjati, mijozlarniTelefonBoyichaGuruhla } from "./qarzXulosasi";
import { holdingSavdoXulosasi, holdingTushum } from "./savdoXulosasi";
import { holdingYemXulosasi, type YemQatori } from "./yemXulosasi";

test("a sum is whole only when no farm that it applies to is missing", () => {
  // Farm b says "bor" but holds NaN, so it counts as missing: it is in jami (3) and not in
  // kiritgan (2), and only 10 + 2.5 reach malum. The figure doesn't apply to d, which stays out of
  // jami.
  expect(
    holdingJamla([
      { farmId: "a", holat: "bor", qiymat: 10 },
      { farmId: "b", holat: "bor", qiymat: Number.NaN },
      { farmId: "c", holat: "bor", qiymat: 2.5 },
      { farmId: "d", holat: "taalluqsiz" },
    ]),
  ).toEqual({ malum: 12.5, toliq: null, kiritgan: 2, jami: 3, nomalumXojaliklar: ["b"] });
  // With no farm that it applies to, nothing is missing, so the total is a whole 0 and not null.
  expect(holdingJamla([{ farmId: "d", holat: "taalluqsiz" }])).toMatchObject({ toliq: 0, jami: 0 });
  const pul = (...tiyinlar: number[]) =>
    holdingPulJamla(tiyinlar.map((tiyin, i) => ({ farmId: `${i}`, tiyin })));
  expect(pul(1500, -300).toliq).toBe(1200);
  expect(pul(1500, 12.5)).toEqual({ toliq: null, xatoXojaliklar: ["1"] });
  // After the -5 the sum would fit again, but the bound is checked after each addition, so the
  // step past it throws.
  expect(() => pul(Number.MAX_SAFE_INTEGER, 1, -5)).toThrow(
    "holdingPulJamla: yig'indi xavfsiz chegaradan oshdi",
  );
  // Repeats are looked for before the states are read, so even two rows that would be skipped are
  // refused.
  const ikkita = [1, 2].map(() => ({ farmId: "a", holat: "taalluqsiz" as const }));
  expect(() => holdingJamla(ikkita)).toThrow("holdingJamla: xo'jalik takrorlandi (a)");
});

test("a farm without money figures empties the group's totals, and keeps the others' rows", () => {
  const savdo = { yalpiTiyin: 1000, qaytarishTiyin: 200, tushganTiyin: 500 };
  expect(
    holdingSavdoXulosasi([
      { farmId: "a", savdo },
      { farmId: "b", savdo: null },
    ]),
  ).toMatchObject({
    sofTiyin: null,
    toliq: false,
    xatoXojaliklar: ["b"],
    xojalikBoyicha: [{ sofTiyin: 800 }, {}],
  });
  // Income that nobody has classified doesn't make the farm's revenue unknown
  const tushum = { sofTiyin: 5, boshqaKirimTiyin: 1 };
  expect(holdingTushum([{ farmId: "a", tushum }])).toMatchObject({
    sofTiyin: 5,
    nomalumKirimTiyin: null,
    nomalumKirimSoni: null,
    xatoXojaliklar: [],
  });
  // A negative bank balance is valid: 10 - 4 gives the 6 of cash. The 6 of debt is 1 + 2 + 3 over
  // its kinds.
  const pul: XojalikPuli = {
    naqdTiyin: 10,
    bankTiyin: -4,
    taminotchiAvansTiyin: 0,
    taminotchiQarzi: { PURCHASE: 1, EXPENSE: 2, OPENING: 3 },
  };
  expect(holdingPulXulosasi([{ farmId: "a", pul }])).toMatchObject({
    kassaQoldigiTiyin: { jami: 6 },
    taminotchiQarziTiyin: { jami: 6, turBoyicha: { EXPENSE: 2 } },
    toliq: true,
  });
  // One negative advance spoils the farm's whole money record: its cash comes out null too, though
  // that figure is sound.
  expect(holdingPulXulosasi([{ farmId: "a", pul: { ...pul, taminotchiAvansTiyin: -1 } }])).toMatchObject({
    kassaQoldigiTiyin: { jami: null, xojalikBoyicha: [{ naqd: null }] },
  });
});

test("feed: the farm that runs out first, and the stock of each kind", () => {
  const q = (farmId: string, kun: number | null, yana: Partial<YemQatori> = {}): YemQatori => ({
    farmId,
    kun,
    nom: farmId,
    tur: "START",
    havza: "1",
    qoldiqKg: 10,
    yetadi: false,
    yemKamMi: kun === null ? null : kun < 5,
    hisoblanadimi: true,
    ...yana,
  });
  const x = holdingYemXulosasi([
    q("a", 4),
    q("b", 2),
    q("c", 9),
    q("d", null, { qoldiqKg: null }),
    q("e", 1, { hisoblanadimi: false }),
    q("f", 1, { yetadi: true }),
  ]);
  const idlar = (royxat: YemQatori[]) => royxat.map((y) => y.farmId).join("");
  // b with 2 days left comes before a with 4. Farm f has only 1 day, but yetadi puts it with c.
  expect([x.chegaradanPast, x.yetadi, x.nomalum, x.hisoblanmaydi].map(idlar)).toEqual(["ba", "cf", "d", "e"]);
  expect(x.engKam?.farmId).toBe("b");
  // The stock of e and f counts here too: five rows of 10 make 50, and d's unknown weight keeps
  // toliq null.
  expect(x.kgTurBoyicha).toMatchObject([{ tur: "START", kg: { malum: 50, toliq: null } }]);
});

test("debts: today's are due, yesterday's overdue, oldest customer first; one phone is one person", () => {
  const h = (mijozId: string | null, qarzTiyin: number, muddat: string | null): MijozQarzHujjati => ({
    farmId: "a",
    tur: "SALE",
    qarzTiyin,
    muddat,
    mijozId,
    mijozNom: mijozId ?? "",
  });
  // Against 2026-03-10, 5 + 7 + 3 = 15 is overdue, the 4 of that day lifts the due sum to 19, and
  // the undated 2 enters only muddatsizTiyin and the total of 21.
  const hujjatlar = [
    h("m", 5, "2026-03-09"),
    h("m", 7, "2026-03-01"),
    h("n", 3, "2026-02-01"),
    h("n", 4, "2026-03-10"),
    h(null, 2, null),
  ];
  const x = holdingQarzXulosasi(hujjatlar, "2026-03-10");
  expect(x).toMatchObject({
    jamiTiyin: 21,
    muddatiOtganTiyin: 15,
    muddatiKelganTiyin: 19,
    muddatsizTiyin: 2,
    muddatiOtganMijoz: [
      { mijozId: "n" },
      { mijozId: "m", qarzTiyin: 12, engEskiMuddat: "2026-03-01", hujjatSoni: 2 },
    ],
  });
  expect(() => holdingQarzXulosasi([h("m", -1, null)], "2026-03-10")).toThrow("manfiy qarz (-1)");
  // Two spellings of one number meet in one group. Null and a text without digits get a group
  // each, so customers without a usable phone aren't merged.
  const telefonlar = ["90 123 45 67", "+998-90-123-45-67", null, "yo'q"].map((telefon) => ({ telefon }));
  expect(mijozlarniTelefonBoyichaGuruhla(telefonlar).map((g) => [g.telefon, g.qatorlar.length])).toEqual([
    ["+998901234567", 2],
    [null, 1],
    [null, 1],
  ]);
});
