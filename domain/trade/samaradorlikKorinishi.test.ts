/*
 * Vitest cases for how meat yield per feed is worded, with and without masses after deductions.
 * They check which mass and which percent end up in the formula, and what is shown when a mass is
 * missing.
 */
import { expect, test } from "vitest";
import { rejimKorinish, type SamaradorlikYozuvi, samaradorlikKorinish } from "./samaradorlikKorinishi";

const YOQ = { foiz: null, sabab: "Go'sht chiqishi hali tasdiqlanmagan" };
/**
 * The percent of 35 differs from 850 ÷ 2400 on purpose: the formula must show 35,42, worked out
 * from the masses.
 */
const ODDIY: SamaradorlikYozuvi = {
  yemMing: 2_400_000,
  olinganMing: 850_000,
  sotilganMing: 400_000,
  olingan: { foiz: 35, sabab: null },
  sotilgan: { foiz: 16.5, sabab: null },
};
/**
 * These masses are in ten-millionths of a kilogram: 840 kg left after 10 kg of deductions.
 */
const HISOBLI = { ...ODDIY, olinganHisobE7: 8_400_000_000, chegirmaE7: 100_000_000 };

test("the formula ends in the percent shown: worked out here, or the server's after deductions", () => {
  expect(samaradorlikKorinish(ODDIY)).toMatchObject({
    olinganNom: "Olingan go'sht",
    tafsilot: null,
    formula: "850 kg ÷ 2,4 t × 100 = 35,42%",
  });
  expect(samaradorlikKorinish(HISOBLI)).toMatchObject({
    olinganNom: "Olingan go'sht (chegirmadan keyin)",
    olingan: "840 kg",
    tafsilot: "yalpi 850 kg · chegirma 10 kg",
    formula: "840 kg ÷ 2,4 t × 100 = 35%",
  });
  expect(samaradorlikKorinish({ ...HISOBLI, chegirmaE7: 0 }).tafsilot).toBeNull();
});

test("sold meat as the basis; a missing mass has no formula", () => {
  // No sold mass after deductions is given, so the plain 400 kg is shown, with the given 16,5 and
  // not the 16,67 that the masses would make.
  expect(rejimKorinish(HISOBLI, true)).toEqual({
    gosht: "400 kg",
    goshtYoq: false,
    boshqa: "840 kg",
    boshqaYoq: false,
    formula: "400 kg ÷ 2,4 t × 100 = 16,5%",
  });
  const yoq = { ...HISOBLI, olinganMing: null, olinganHisobE7: null, olingan: YOQ };
  expect(rejimKorinish(yoq, false)).toMatchObject({ goshtYoq: true, boshqaYoq: false, formula: null });
});
