/*
 * Checks the payment plan against a seven-day window with totals worked out by hand, then the
 * switch for overdue payables and the input errors. A small builder makes the documents, so a case
 * shows little beyond direction, amount and due date.
 */
import { expect, test } from "vitest";
import { type RejaHujjati, tolovRejasi } from "./tolovRejasi";

const BUGUN = "2025-03-10";
const hujjat = (
  id: string,
  yonalish: RejaHujjati["yonalish"],
  qoldiqTiyin: number,
  muddat: string | null,
  nom = "Yem",
): RejaHujjati => ({ id, nom, kontragent: { id: "k", nom: "Ali" }, yonalish, qoldiqTiyin, muddat });

test("days, lines and the running balance", () => {
  // The window ends on 2025-03-17, so document 6 falls one day outside it; document 10 adds
  // nothing because its amount is zero.
  const reja = tolovRejasi(
    [
      hujjat("1", "BERILADIGAN", 100, "2025-03-17"),
      hujjat("2", "BERILADIGAN", 50, "2025-03-17"),
      hujjat("3", "BERILADIGAN", 500, "2025-03-17", "Joja"),
      hujjat("4", "OLINADIGAN", 10, "2025-03-17"),
      hujjat("5", "OLINADIGAN", 40, BUGUN),
      hujjat("6", "OLINADIGAN", 7, "2025-03-18"),
      hujjat("7", "BERILADIGAN", 30, "2025-03-09"),
      hujjat("8", "OLINADIGAN", 20, "2025-03-09"),
      hujjat("9", "OLINADIGAN", 3, null),
      hujjat("10", "OLINADIGAN", 0, null),
    ],
    BUGUN,
    7,
    1000,
  );
  // From 1000 the overdue 30 is paid first, then 40 comes in today, and on the 17th 10 comes in
  // and 650 goes out: 370. The overdue 20 and undated 3 of receipts stay out.
  expect(reja).toMatchObject({
    gacha: "2025-03-17",
    kutilganKirimTiyin: 50,
    rejadagiTolovTiyin: 680,
    kutiladiganQoldiqTiyin: 370,
    kechikkan: { kirimTiyin: 20, tolovTiyin: 30, soni: 2 },
    muddatsiz: { kirimTiyin: 3, tolovTiyin: 0, soni: 1 },
  });
  expect(reja.kunlar.map((k) => [k.sana, k.qoldiqKeyinTiyin])).toEqual([
    [BUGUN, 1010],
    ["2025-03-17", 370],
  ]);
  // Documents 1 and 2 share direction, party and name, so they merge into 150; "Joja" keeps a line
  // of its own.
  expect(reja.kunlar[1]?.qatorlar.map((q) => [q.tur, q.summaTiyin, q.hujjatIdlar])).toEqual([
    ["KIRIM", 10, ["4"]],
    ["TOLOV", 500, ["3"]],
    ["TOLOV", 150, ["1", "2"]],
  ]);
});

test("overdue payables may be left out; a bad entry fails the whole plan", () => {
  const kechikkan = [hujjat("1", "BERILADIGAN", 500, "2025-03-01")];
  expect(tolovRejasi(kechikkan, BUGUN, 0, 1000).kutiladiganQoldiqTiyin).toBe(500);
  expect(tolovRejasi(kechikkan, BUGUN, 0, 1000, false)).toMatchObject({
    kutiladiganQoldiqTiyin: 1000,
    rejadagiTolovTiyin: 0,
    kechikkan: { tolovTiyin: 500 },
  });
  expect(() => tolovRejasi([hujjat("1", "BERILADIGAN", -5, null)], BUGUN, 0, 0)).toThrow(
    "qoldiq manfiy bo'lmaydi (-5)",
  );
  // A zero amount doesn't excuse a malformed date, since checking comes before empty documents are
  // skipped.
  expect(() => tolovRejasi([hujjat("1", "BERILADIGAN", 0, "2025-02-30")], BUGUN, 0, 0)).toThrow(
    "muddat kaliti buzuq (2025-02-30)",
  );
  expect(() => tolovRejasi([], BUGUN, 1.5, 0)).toThrow("kun manfiy bo'lmagan butun son (1.5)");
});
