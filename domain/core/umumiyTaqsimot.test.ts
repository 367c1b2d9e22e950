/*
 * Checks how a month's shared expenses are split over its days and then over the batches by live
 * heads. Money of days without live heads waits for the next batch that has some, even in a later
 * month. The tests go from the head count of one batch, through months that are refused, to whole
 * runs of months, and end with a property test that no tiyin is lost or made up.
 */
import fc from "fast-check";
import { describe, expect, test } from "vitest";
import { kunlikTirikBosh, type OyBirligi, oyKunlari, type UmumiyOy, umumiyTaqsimot } from "./umumiyTaqsimot";

const birlik = (id: string, boshlangich: number, boshqa: Partial<OyBirligi> = {}): OyBirligi => ({
  id,
  boshlangich,
  tugash: null,
  hodisalar: [],
  ...boshqa,
});
const oy = (
  davr: string,
  jamiTiyin: number,
  birliklar: OyBirligi[] = [],
  xato: string | null = null,
): UmumiyOy => ({
  davr,
  jamiTiyin,
  birliklar,
  xato,
});
const h = (turi: string, bosh: number, sana: string) => ({ turi, bosh, sana });
const natija = (oylar: UmumiyOy[]) => {
  const { birlik: b, kutilmoqdaTiyin, xato } = umumiyTaqsimot(oylar);
  // Each batch becomes a pair: its share of the days it was alive, then the money it took over
  // from empty days.
  return {
    ...Object.fromEntries(Array.from(b, ([id, u]) => [id, [u.kunlik, u.tanaffus]])),
    kutilmoqdaTiyin,
    xato,
  };
};

test("who comes or goes on a day still counts on it", () => {
  const kunlar = ["2025-03-01", "2025-03-02", "2025-03-03"];
  // The 5 that arrive on the 2nd count that same day, 10 + 5 = 15, while the 3 dead leave the
  // count only on the 3rd, giving 12. The batch ends on the 2nd, so the 3rd is 0 unless `tugash`
  // is null. The last event changes no count.
  const b = birlik("a", 10, {
    tugash: "2025-03-02",
    hodisalar: [h("KELDI", 5, kunlar[1]!), h("NOBUD", 3, kunlar[1]!), h("KOCHIRILDI", 99, "?")],
  });
  expect(kunlikTirikBosh(b, kunlar)).toEqual([10, 15, 0]);
  expect(kunlikTirikBosh({ ...b, tugash: null }, kunlar)).toEqual([10, 15, 12]);
});

// "toString" exists on ordinary objects by inheritance, so a plain lookup in a table of event
// kinds would find it; it must be refused as unknown.
test.each([
  [oy("2025-3", 1), "Davr noto'g'ri: 2025-3"],
  [oy("2025-03", 1.5), "2025-03: umumiy xarajat jami noto'g'ri (1.5)"],
  [
    oy("2025-03", 1, [birlik("b", 1), birlik("a", 1)]),
    "2025-03: birliklar id tartibida emas yoki takrorlangan (a)",
  ],
  [oy("2025-03", 1, [birlik("a", -1)]), "2025-03: a: boshlang'ich bosh noto'g'ri (-1)"],
  [
    oy("2025-03", 1, [birlik("a", 1, { hodisalar: [h("toString", 1, "2025-03-01")] })]),
    "2025-03: a: noma'lum bosh hodisasi «toString»",
  ],
  [
    oy("2025-03", 1, [birlik("a", 1, { hodisalar: [h("NOBUD", 1, "2025-04-01")] })]),
    "2025-03: a: hodisa oy tashqarisida (2025-04-01)",
  ],
  [
    oy("2025-03", 1, [birlik("a", 1, { hodisalar: [h("NOBUD", 4, "2025-03-05")] })]),
    "2025-03: a: 2025-03-05 kuni oxirida tirik bosh manfiy (-3) — hodisalar izchil emas",
  ],
])("an unusable month says why %#", (buzuq, xato) => expect(oyKunlari(buzuq)).toEqual({ xato }));

describe("umumiyTaqsimot", () => {
  test("by live heads, day by day", () => {
    // 100 over 31 days is 3 each with 7 left over, and the first seven days get one more.
    const kunlar = oyKunlari(oy("2025-03", 100));
    expect("kunlar" in kunlar && kunlar.kunlar.map((k) => k.tiyin)).toEqual([
      ...Array(7).fill(4),
      ...Array(24).fill(3),
    ]);
    // Each day carries 1000, split 250 to 750 by heads, and 31 such days give 7750 and 23,250.
    expect(natija([oy("2025-03", 31_000, [birlik("a", 100), birlik("b", 300)])])).toEqual({
      a: [7750, 0],
      b: [23_250, 0],
      kutilmoqdaTiyin: 0,
      xato: null,
    });
  });

  test("empty days wait for the next batch, over the end of the month too", () => {
    // April has 10 a day. The batch lives from the 11th to the 20th and bears 100, takes over
    // March's 31 and the 100 of April's first ten days, and leaves the last ten days' 100 waiting.
    const keldi = birlik("a", 0, { hodisalar: [h("KELDI", 50, "2025-04-11")], tugash: "2025-04-20" });
    expect(natija([oy("2025-03", 31), oy("2025-04", 300, [keldi])])).toEqual({
      a: [100, 131],
      kutilmoqdaTiyin: 100,
      xato: null,
    });
  });

  test("a bad month makes unknown what it touches and nothing else", () => {
    // What the bad month left waiting is unknown, so `b`, the next batch, has an unknown second
    // figure. It takes over all that waited, which is why `c` is fully known again.
    const buzuq = oy("2025-03", 31, [birlik("a", 5)], "buzuq");
    expect(
      natija([buzuq, oy("2025-04", 300, [birlik("b", 5)]), oy("2025-05", 31, [birlik("c", 5)])]),
    ).toEqual({
      a: [null, null],
      b: [300, null],
      c: [31, 0],
      kutilmoqdaTiyin: 0,
      xato: "buzuq",
    });
    expect(natija([buzuq]).kutilmoqdaTiyin).toBeNull();
  });

  test("every tiyin reaches a batch or is still waiting", () => {
    // Days stop at 28 to be valid in every month, and batches of 0 heads produce empty days.
    const birliklar = fc.array(fc.tuple(fc.integer({ min: 0, max: 9999 }), fc.integer({ min: 1, max: 28 })), {
      maxLength: 3,
    });
    const oylar = fc.array(fc.tuple(fc.integer({ min: 0, max: 10 ** 12 }), birliklar), { maxLength: 4 });
    fc.assert(
      fc.property(oylar, (xs) => {
        // Batches are numbered anew each month, so the ids are in order within a month, and the
        // same id in several months gathers its shares.
        const kirim = xs.map(([jami, bs], i) =>
          oy(
            `2025-0${i + 1}`,
            jami,
            bs.map(([bosh, kun], j) =>
              birlik(String(j), bosh, { tugash: `2025-0${i + 1}-${String(kun).padStart(2, "0")}` }),
            ),
          ),
        );
        const { birlik: ulushlar, kutilmoqdaTiyin } = umumiyTaqsimot(kirim);
        const berildi = Array.from(ulushlar.values()).reduce((s, u) => s + u.kunlik! + u.tanaffus!, 0);
        expect(berildi + kutilmoqdaTiyin!).toBe(xs.reduce((s, [jami]) => s + jami, 0));
      }),
    );
  });
});
