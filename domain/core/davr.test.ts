/*
 * Pins down the results of `./davr`: month keys, quick date ranges, day-based shares of a monthly
 * sum, expense totals, payment states and category shares. Today's date is passed in as an
 * argument, so no case depends on the clock. Fixed examples cover the edges, and one property test
 * cuts a month at random days and requires the pieces to add up to the whole. Refusals are
 * compared by their exact text, so rewording a message in the code breaks these cases.
 */
import fc from "fast-check";
import { describe, expect, test } from "vitest";
import {
  davrKalitMi,
  davrMatn,
  davrOraligi,
  davrQosh,
  davrUlushiTiyin,
  oraliqOylari,
  oraliqUlushMatni,
  oraliqXatosi,
  oylikQatori,
  tezDavr,
  tezDavrQaysi,
  toifaTaqsimoti,
  tolovHolatMatni,
  tolovTekshir,
  xarajatJami,
  xarajatJamiXatosi,
} from "./davr";
import { kunQosh } from "./sana";

test("months", () => {
  // The year may be any four digits, so "0999-12" passes, while the month needs two digits from 01
  // to 12.
  expect(["2024-00", "2024-13", "2024-1", "0999-12"].map(davrKalitMi)).toEqual([false, false, false, true]);
  expect([davrMatn("2024-03"), davrMatn("hammasi")]).toEqual(["Mart 2024", "hammasi"]);
  expect([davrOraligi("2024-02").gacha, davrOraligi("2023-02").gacha]).toEqual(["2024-02-29", "2023-02-28"]);
  expect([davrQosh("2024-01", -1), davrQosh("2024-11", 3)]).toEqual(["2023-12", "2025-02"]);
  // One day is enough for a month to be listed: February is here for its 1st alone.
  expect(oraliqOylari("2024-11-15", "2025-02-01")).toEqual(["2024-11", "2024-12", "2025-01", "2025-02"]);
  expect(oraliqOylari("2024-03-05", "2024-03-20")).toEqual(["2024-03"]);
  expect(() => davrOraligi("2024-13")).toThrow("Davr noto'g'ri: 2024-13");
});

test("quick periods and the range check", () => {
  // Seven days with today counted, so the range starts six days back and crosses the leap day.
  expect(tezDavr("HAFTA", "2024-03-03")).toEqual({ dan: "2024-02-26", gacha: "2024-03-03" });
  expect(tezDavr("OTGAN_OY", "2024-01-15")).toEqual({ dan: "2023-12-01", gacha: "2023-12-31" });
  // on the 1st "this month" is today
  expect(tezDavrQaysi("2024-03-01", "2024-03-01", "2024-03-01")).toBe("BUGUN");
  // "This month" would have to end today, on the 15th, so a range ending on the 2nd matches no
  // quick period.
  expect(tezDavrQaysi("2024-03-01", "2024-03-02", "2024-03-15")).toBeNull();
  expect(oraliqXatosi("2024-03-02", "2024-03-01", "2024-01-01")).toBe(
    "Tugash sanasi boshlanishdan oldin bo'lmaydi",
  );
  expect(oraliqXatosi("2024-03-01", "2024-03-02", "2024-03-01")).toBe("Kelajak sana tanlanmaydi");
  expect(oraliqXatosi("2024-03-01", "2024-03-01", "2024-03-01")).toBeNull();
});

describe("a month's amount over a range", () => {
  test("by days", () => {
    // 2900 over 29 days is 100 a day. The running total is 2000 by the 20th and 900 by the 9th,
    // which leaves 1100 for 11 days.
    expect(davrUlushiTiyin(2900n, "2024-02", "2024-02-10", "2024-02-20")).toBe(1100n);
    expect(davrUlushiTiyin(2900n, "2024-02", "2024-03-01", "2024-03-20")).toBe(0n);
    expect(davrUlushiTiyin(2900n, "2024-02", "2023-01-01", "2025-01-01")).toBe(2900n);
    expect(oraliqUlushMatni("2024-02", "2024-02-10", "2024-02-20")).toBe("11/29 kun");
    expect(oraliqUlushMatni("2024-02", "2024-02-01", "2024-02-29")).toBeNull();
  });

  test("adds up however the month is cut", () => {
    fc.assert(
      fc.property(
        fc.bigInt({ min: -(10n ** 15n), max: 10n ** 15n }),
        fc.uniqueArray(fc.integer({ min: 1, max: 29 }), { maxLength: 6 }),
        (oylik, kesimlar) => {
          // April has 30 days, so 0 and 30 close the list of cuts. A cut at 10 gives the pieces
          // 1–10 and 11–30 April: each begins the day after the previous one ends.
          const chegaralar = [0, ...kesimlar.sort((a, b) => a - b), 30];
          const ulushlar = chegaralar
            .slice(1)
            .map((oxir, i) =>
              davrUlushiTiyin(
                oylik,
                "2024-04",
                kunQosh("2024-04-01", chegaralar[i]!),
                kunQosh("2024-03-31", oxir),
              ),
            );
          // Rounding each piece on its own could miss the amount by a few units; `toBe` on bigints
          // allows no such drift.
          expect(ulushlar.reduce((a, b) => a + b, 0n)).toBe(oylik);
        },
      ),
    );
  });
});

test("the expense total and its refusals", () => {
  expect(xarajatJami("BOSHIGA", { miqdor: 1000, birlikNarxTiyin: 2500 })).toBe(2500000);
  expect([xarajatJami("REYS", { birlikNarxTiyin: 2500 }), xarajatJami("JAMI", { jamiTiyin: 7 })]).toEqual([
    null,
    7,
  ]);
  // The product is 1e17, past the largest exactly held integer of about 9e15, so it is refused
  // instead of rounded.
  expect(() => xarajatJami("BOSHIGA", { miqdor: 1e8, birlikNarxTiyin: 1e9 })).toThrow("Summa juda katta");
  // Each input gets past the check before it and fails the next, which fixes the order in which
  // messages appear.
  expect([
    xarajatJamiXatosi("JAMI", {}),
    xarajatJamiXatosi("JAMI", { jamiTiyin: 0 }),
    xarajatJamiXatosi("BOSHIGA", { birlikNarxTiyin: 1 }),
    xarajatJamiXatosi("REYS", { miqdor: 1.5 }),
    xarajatJamiXatosi("REYS", { miqdor: 1 }),
    xarajatJamiXatosi("REYS", { miqdor: 1, birlikNarxTiyin: 0 }),
    xarajatJamiXatosi("REYS", { miqdor: 1, birlikNarxTiyin: 1 }),
  ]).toEqual([
    "Summa kiritilmagan",
    "Summa 0 dan katta bo'lsin",
    "Bosh soni kiritilmagan",
    "Reys soni 0 dan katta butun son bo'lsin",
    "Narx kiritilmagan",
    "Narx 0 dan katta bo'lsin",
    null,
  ]);
});

// Zero is a valid answer meaning nothing was paid, while null means that no answer was given.
// Overpaying by 20000 tiyin is reported as 200 so'm.
test.each([
  [100000, null, 0, "TOLANDI"],
  [40000, null, 60000, "QISMAN"],
  [0, null, 100000, "TOLANMADI"],
  [120000, "Qarzdan ko'p — summani qarz miqdorigacha kamaytiring (ortiqcha: 200 so'm)", null, null],
  [-1, "To'lov manfiy bo'lmaydi", null, null],
  [null, "To'langan summani kiriting yoki «To'lanmadi»ni tanlang", null, null],
])("100 000 due and %j paid", (tolangan, xato, qarzTiyin, holat) => {
  expect(tolovTekshir(100000, tolangan)).toEqual({ xato, qarzTiyin, holat });
});

test("shares of categories, pay lines, payment states", () => {
  const toifa = (kalit: string, summaTiyin: number | null) => ({ kalit, summaTiyin });
  // The unknown sum stays out of the total of 400, so the shares are 300/400 and 100/400, and
  // `toliqmi` turns false.
  const taqsimot = toifaTaqsimoti([toifa("a", 300), toifa("b", null), toifa("c", 100)]);
  expect([taqsimot.jamiTiyin, taqsimot.toliqmi, taqsimot.qatorlar.map((q) => q.ulush)]).toEqual([
    400,
    false,
    [75, null, 25],
  ]);
  expect(oylikQatori(500, 700)).toMatchObject({ qolganTiyin: 0, avansTiyin: 200 });
  expect(oylikQatori(700, 500)).toMatchObject({ qolganTiyin: 200, avansTiyin: 0 });
  // Every plain object inherits "constructor", so a bare property lookup would return a function
  // here instead of undefined.
  expect([tolovHolatMatni("QISMAN"), tolovHolatMatni("constructor")]).toEqual(["Qisman to'landi", undefined]);
});
