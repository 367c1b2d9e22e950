/*
 * Pins down how a batch's cost is carried from day to day and what leaves with birds that die, are
 * sold or are moved. Most cases start from one small batch built by `kirim` and override a few of
 * its fields, so expected figures can be worked out by hand. A property test then checks that
 * value is conserved under random deaths, sales and expenses. The last tests cover profit per day,
 * figures per head and texts.
 */
import fc from "fast-check";
import { describe, expect, test } from "vitest";
import {
  davriyUlushlar,
  type KunlikTannarxKirimi,
  kunFoydalari,
  kunlikTannarx,
  kunlikTannarxXulosa,
  partiyaBoluvchiBosh,
  partiyaPulBoshiga,
  pulMuhrFarqMatni,
} from "./partiyaPuli";

/**
 * Counts from zero: `kun(0)` is 1 March and `kun(5)` is 6 March.
 */
const kun = (n: number) => `2025-03-${String(n + 1).padStart(2, "0")}`;
/**
 * By default 1000 chicks for 5 000 000 and a service of 1 000 000 cost 6000 a head over six days.
 * An override replaces a whole list and doesn't add to it.
 */
const kirim = (k: Partial<KunlikTannarxKirimi> = {}): KunlikTannarxKirimi => ({
  boshlangan: kun(0),
  bugun: kun(5),
  kirimlar: [{ sana: kun(0), bosh: 1000, tiyin: 5_000_000, tur: "joja" }],
  chiqimlar: [],
  nobudlar: [],
  xarajatlar: [{ sana: kun(0), tur: "xizmat", tiyin: 1_000_000 }],
  davriy: [],
  qaydBor: () => true,
  ...k,
});

test("shares of a periodic expense add up", () => {
  // A period that ends before it starts puts everything on its start day.
  expect(davriyUlushlar(kun(4), kun(2), 100)).toEqual([{ sana: kun(4), tiyin: 100 }]);
  const ulushlar = davriyUlushlar(kun(0), kun(2), 100);
  expect(ulushlar.map((u) => u.sana)).toEqual([kun(0), kun(1), kun(2)]);
  // 100 doesn't divide by three, so the rounding must still leave an exact total.
  expect(ulushlar[0]!.tiyin + ulushlar[1]!.tiyin + ulushlar[2]!.tiyin).toBe(100);
});

describe("kunlikTannarx", () => {
  test("the dead leave their cost to the others, the sold take theirs along", () => {
    const kunlar = kunlikTannarx(
      kirim({
        nobudlar: [{ sana: kun(1), bosh: 100 }],
        chiqimlar: [{ sana: kun(2), bosh: 300, tur: "soyildi" }],
      }),
    );
    // After 100 deaths the same 6 000 000 rests on 900 birds; the 300 slaughtered leave at that
    // price, so it doesn't change for the rest.
    const birBosh = 6_000_000 / 900;
    expect(kunlar.map((k) => k.tannarxTiyin)).toEqual([6000, birBosh, birBosh, birBosh, birBosh, birBosh]);
    expect(kunlar[2]).toMatchObject({ tirik: 600, chiqdiTiyin: 300 * birBosh });
  });

  const hammasiKetdi = [{ sana: kun(2), bosh: 1000, tur: "sotildi" as const }];
  const tozalash = (n: number) => ({ sana: kun(n), tur: "xizmat", tiyin: 70 });

  test("cleaning an emptied house is a cost of the last birds sold", () => {
    const kunlar = kunlikTannarx(
      kirim({ chiqimlar: hammasiKetdi, xarajatlar: [tozalash(4), tozalash(5)], bugun: kun(6) }),
    );
    // Both cleanings of 70 go back to day 2, when the last birds were sold. `kochirmaTiyin` shows
    // the shift as 140 there and -70 on each paying day, so it sums to zero.
    expect(kunlar.map((k) => [k.chiqdiTiyin, k.kochirmaTiyin, k.yoqotishTiyin])).toEqual([
      [0, 0, 0],
      [0, 0, 0],
      [5_000_140, 140, 0],
      [0, 0, 0],
      [0, -70, 0],
      [0, -70, 0],
      [0, 0, 0],
    ]);
    expect(kunlar[3]).toMatchObject({ tirik: 0, tannarxTiyin: null });
  });

  test("when the last birds died, what they held and what follows is lost", () => {
    const kunlar = kunlikTannarx(
      kirim({
        chiqimlar: [{ sana: kun(1), bosh: 500, tur: "sotildi" }],
        nobudlar: [{ sana: kun(2), bosh: 500 }],
        xarajatlar: [tozalash(4)],
      }),
    );
    // Half the value left with the sale on day 1. The other 2 500 000 is lost with the last
    // deaths, and the later 70 is lost on its own day.
    expect(kunlar.map((k) => k.yoqotishTiyin)).toEqual([0, 0, 2_500_000, 0, 70, 0]);
    expect(kunlikTannarxXulosa(kunlar)).toMatchObject({
      chiqdiJamiTiyin: 2_500_000,
      yoqotishJamiTiyin: 2_500_070,
    });
  });

  test("an unknown price stays unknown, a missing record makes an estimate of every later day", () => {
    const nomalum = kunlikTannarx(kirim({ xarajatlar: [{ sana: kun(1), tur: "yem", tiyin: null }] }));
    expect(nomalum.map((k) => [k.tannarxTiyin, k.taxminiy])).toEqual([
      [5000, false],
      ...Array(5).fill([null, true]),
    ]);
    const taxminiy = kunlikTannarx(kirim({ qaydBor: (sana) => sana !== kun(3) })).map((k) => k.taxminiy);
    // Only day 3 lacks a record, yet the mark stays on the days after it.
    expect(taxminiy).toEqual([false, false, false, true, true, true]);
    const joja = kunlikTannarx(kirim({ jojaNomalum: true, chiqimlar: hammasiKetdi }));
    // Only the day on which birds leave turns null; where none leave, 0 is still certain.
    expect(joja.map((k) => k.chiqdiTiyin)).toEqual([0, 0, null, 0, 0, 0]);
  });

  test("early records count on the first day, later ones and early shares not at all", () => {
    const kunlar = kunlikTannarx(
      kirim({
        kirimlar: [{ sana: "2025-02-20", bosh: 10, tiyin: 100, tur: "tashish" }],
        xarajatlar: [tozalash(9)],
        davriy: [{ dan: "2025-02-28", gacha: kun(0), tiyin: 50 }],
        bugun: kun(1),
      }),
    );
    // The ten birds that came before the start count on day 0 with their 100. Half of the periodic
    // 50 falls on the day before the start and is dropped, so (100 + 25) / 10 = 12.5. The cleaning
    // on day 9 lies after `bugun` and is ignored.
    expect(kunlar.map((k) => [k.tirik, k.tannarxTiyin, k.xarajatTafsiloti.umumiy])).toEqual([
      [10, 12.5, 25],
      [10, 12.5, 0],
    ]);
    expect(kunlikTannarx(kirim({ bugun: "2025-02-28" }))).toEqual([]);
  });

  test("no value appears or disappears, whoever dies or leaves", () => {
    // 0 and 1 bring in the extremes: nobody leaves, or the house is emptied at once.
    const ulush = fc.constantFrom(0, 0.1, 1);
    const kunlar = fc.array(fc.tuple(ulush, ulush, fc.integer({ min: 0, max: 10 ** 9 })), { maxLength: 6 });
    fc.assert(
      fc.property(kunlar, (ks) => {
        const k = { nobudlar: [] as { sana: string; bosh: number }[], chiqimlar: [] as typeof hammasiKetdi };
        let tirik = 1000;
        for (const [i, [oldi, ketdi]] of ks.entries()) {
          const nobud = Math.round(tirik * oldi);
          // Sales are drawn from those who outlived the day's deaths, so `tirik` can't go below
          // zero.
          const sotildi = Math.round((tirik - nobud) * ketdi);
          k.nobudlar.push({ sana: kun(i), bosh: nobud });
          k.chiqimlar.push({ sana: kun(i), bosh: sotildi, tur: "sotildi" });
          tirik -= nobud + sotildi;
        }
        const xarajatlar = ks.map(([, , tiyin], i) => ({ sana: kun(i), tur: "xarid", tiyin }));
        const natija = kunlikTannarx(kirim({ ...k, xarajatlar }));
        // At most six days are generated, so index 5 is the last one. An emptied house has a null
        // cost per head, hence the branch.
        const qoldi = tirik > 0 ? natija[5]!.tannarxTiyin! * tirik : 0;
        const ketgan = natija.reduce((s, n) => s + n.chiqdiTiyin! + n.yoqotishTiyin, 0);
        const kirgan = 5_000_000 + xarajatlar.reduce((s, x) => s + x.tiyin, 0);
        // Compares a ratio, since a fixed tolerance would suit neither small sums nor billions
        // with fractions.
        expect((qoldi + ketgan) / kirgan).toBeCloseTo(1, 9);
      }),
    );
  });
});

test("moved birds take their value away without a sale", () => {
  const kunlar = kunlikTannarx(
    kirim({
      chiqimlar: [
        { sana: kun(1), bosh: 100, tur: "sotildi" },
        { sana: kun(1), bosh: 300, tur: "kochdi" },
      ],
      xarajatlar: [],
    }),
  );
  const pul = (n: number, tiyin: number) => ({ sana: kun(n), tiyin });
  const { qatorlar, sotilganTannarxTiyin } = kunFoydalari(
    kunlar,
    [pul(1, 1000)],
    [pul(1, 700_000), pul(20, 9)],
  );
  // 100 × 5000 plus 1000 for slaughter makes 501 000, and 700 000 less that is 199 000. The 300
  // moved birds appear neither in `bosh` nor in the cost.
  expect(qatorlar[1]).toEqual({
    sana: kun(1),
    bosh: 100,
    boshTannarxTiyin: 5000,
    chiqqanTannarxTiyin: 501_000,
    soyimTiyin: 1000,
    sofSavdoTiyin: 700_000,
    foydaTiyin: 199_000,
  });
  // The sale of day 20 lies past the last day and lands in the last row.
  expect(qatorlar[5]).toMatchObject({ sofSavdoTiyin: 9, foydaTiyin: 9 });
  expect(sotilganTannarxTiyin).toBe(501_000);
  expect(kunFoydalari(kunlar, [], [], { jojaNomalum: true })).toMatchObject({ sotilganTannarxTiyin: null });
});

test("texts and figures per head", () => {
  expect([partiyaBoluvchiBosh(900, 50, 7), partiyaBoluvchiBosh(null, 50, 7)]).toEqual([957, null]);
  // No heads gives null instead of a division by zero.
  expect(partiyaPulBoshiga(0, 5, 5)).toEqual({ tannarxBoshTiyin: null, yemBoshKg: null });
  expect(partiyaPulBoshiga(4, 10, null)).toEqual({ tannarxBoshTiyin: 2.5, yemBoshKg: null });
  const farq = { yopilgandagiFoydaTiyin: 100_000, hozirgiFoydaTiyin: null };
  // 100 000 tiyin is 1000 so'm, grouped with a non-breaking space.
  expect(pulMuhrFarqMatni(farq)).toBe("Yopilgandagi foyda 1\u00a0000 so'm, hozirgi noma'lum");
  expect(pulMuhrFarqMatni({ ...farq, umumiyKech: true, xaridKech: true })).toMatch(
    / — yopilgandan keyin shu oyga .*; yopilgandan keyin tannarx /,
  );
});
