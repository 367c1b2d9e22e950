/*
 * Checks the owner's capital and loan figures for a period, the grouping of document kinds and the
 * two refusals of a repayment.
 */
import { expect, test } from "vitest";
import { egaGuruhi, egaHisobi, egaQarzQaytarishXatosi, egaQarzSanaXatosi } from "./ega";

test("capital counts within the period, the loan balance from the beginning", () => {
  const harakat = (turi: string, sana: string, summaTiyin: number) => ({ turi, sana, summaTiyin });
  // The period is February. The January loan is outside it but still counts in the balance, 1000 -
  // 400 = 600; the March repayment comes after the end and counts nowhere. Movements on the first
  // and last day are included.
  const harakatlar = [
    harakat("EGA_QARZ_KIRITISH", "2025-01-01", 1000),
    harakat("EGA_OLISH", "2025-01-01", 70),
    harakat("EGA_KIRITISH", "2025-02-01", 50),
    harakat("EGA_QARZ_QAYTARISH", "2025-02-28", 400),
    harakat("EGA_QARZ_QAYTARISH", "2025-03-01", 300),
    harakat("OTKAZMA", "2025-02-02", 9),
  ];
  expect(egaHisobi(harakatlar, "2025-02-01", "2025-02-28")).toEqual({
    kapital: { kiritilganTiyin: 50, olinganTiyin: 0, sofTiyin: 50 },
    qarz: { olinganTiyin: 0, qaytarilganTiyin: 400, qoldiqTiyin: 600 },
  });
  // The amount is checked first, so even an unknown kind dated after the period throws.
  expect(() => egaHisobi([harakat("X", "2030-01-01", -1)], "2025-02-01", "2025-02-28")).toThrow(
    "egaHisobi: summa butun musbat tiyin emas (-1)",
  );
  expect([egaGuruhi("EGA_OLISH"), egaGuruhi("EGA_QARZ_KIRITISH"), egaGuruhi("OTKAZMA")]).toEqual([
    "KAPITAL",
    "QARZ",
    null,
  ]);
});

test("a repayment may not exceed the loan", () => {
  expect([egaQarzQaytarishXatosi(100, 100), egaQarzSanaXatosi(100, 100)]).toEqual([null, null]);
  // An overpaid balance of -200 is shown as 0.
  expect(egaQarzQaytarishXatosi(-200, 100)).toBe(
    "Egadan qarz qoldigʻi 0 so'm — ortigʻini «Kapital olish» bilan",
  );
  expect(egaQarzSanaXatosi(100, 101)).toBe(
    "Bu sanagacha egadan olingan qarz qoldigʻi 1 so'm — qaytarish sanasi qarz olingan sanadan oldin boʻlmasin",
  );
});
