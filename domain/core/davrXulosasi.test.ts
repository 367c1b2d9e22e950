/*
 * Checks the summaries shown for a period: a broiler batch's result, hatchery totals, egg laying,
 * a table by day and a CSV row. The cases concentrate on incomplete data: a figure that can't be
 * worked out is null, and zero is kept for a counted zero. Expected numbers are round, so each can
 * be recomputed by hand from the input beside it.
 */
import { expect, test } from "vitest";
import {
  broylerSamaradorligi,
  csvQator,
  inkubatorJamlanma,
  kunlarJadvali,
  qoldiqlarYigindisi,
  tuxumchilikDavri,
} from "./davrXulosasi";

test("a broiler batch's result names what it lacks", () => {
  // 12 000 kg of feed over 7500 kg live weight is 1.6, and 100 dead of 4000 is 2.5%. The release
  // of 0 heads has no weight, yet nothing is reported as lacking.
  const b = {
    chiqarishlar: [
      { bosh: 3000, tirikVaznKg: 7500 },
      { bosh: 0, tirikVaznKg: null },
    ],
    tirikQoldi: 0,
    yemKg: 12_000,
    nobud: 100,
    keldi: 4000,
  };
  expect(broylerSamaradorligi(b)).toEqual({ fcr: 1.6, tirikVaznKg: 7500, nobudUlush: 2.5, yetishmaydi: [] });
  const chiqarishlar = [...b.chiqarishlar, { bosh: 200, tirikVaznKg: null }];
  expect(broylerSamaradorligi({ ...b, chiqarishlar, tirikQoldi: 5, yemKg: null })).toMatchObject({
    fcr: null,
    tirikVaznKg: null,
    yetishmaydi: [
      "200 bosh chiqarishning tirik vazni yozilmagan",
      "5 bosh hali chiqarilmagan — natija dastlabki",
      "Yem sarfi kiritilmagan",
    ],
  });
  // Null means the number of live birds is unknown, which is itself reported; 0 means that the
  // batch is fully released.
  expect(broylerSamaradorligi({ ...b, tirikQoldi: null }).yetishmaydi).toEqual(["Tirik bosh noma'lum"]);
});

test("hatchery: only counted fertility counts", () => {
  const p = { qoyilgan: 1000, uruglangan: 900, chiqqanJami: 810, soglom: 800, saralangan: 10 };
  const baho = { ...p, uruglanganBahoMi: true, chiqqanJami: 790 };
  // The fourth batch has no healthy count, so it is in progress and stays out of the 3000 eggs
  // set. Only the first has counted fertility: 810 / 900 gives 90, while 2400 / 3000 gives 80.
  expect(inkubatorJamlanma([p, baho, { ...p, uruglangan: null }, { ...p, soglom: null }])).toMatchObject({
    partiyalar: 3,
    jarayonda: 1,
    qoyilgan: 3000,
    uruglangan: 900,
    uruglangandanChiqish: 90,
    soglomChiqish: 80,
    uruglanishQamrovi: { aniq: 1, baho: 1, yoq: 1 },
  });
  expect(inkubatorJamlanma([baho])).toMatchObject({ uruglangan: null, uruglangandanChiqish: null });
});

test("layers over a period", () => {
  const kun = { butun: 900, singan: 60, brak: 40, tovuqSoni: 1250 };
  // 2000 eggs from 1250 hens over 2 days is 80%, and 250 of feed is 1.25 per ten eggs. The cost is
  // divided by the 1800 usable eggs, not by all 2000.
  expect(tuxumchilikDavri([kun, kun], 250, 1_800_000)).toEqual({
    kunlar: 2,
    jami: 2000,
    yaroqli: 1800,
    singanBrak: 200,
    tuxumdorlik: 80,
    yem10: 1.25,
    tannarxDona: 1000,
  });
  expect(tuxumchilikDavri([], 250, 5)).toMatchObject({ tuxumdorlik: null, yem10: null, tannarxDona: null });
});

test("a day without an entry is not a day with none", () => {
  // The recorded 0 counts as an entry, while the date absent from the map becomes null and adds to
  // `yozilmagan`.
  const sonlar = new Map([["2025-03-01", 0]]);
  expect(kunlarJadvali(["2025-03-01", "2025-03-02"], sonlar)).toEqual({
    qatorlar: [
      { sana: "2025-03-01", dona: 0 },
      { sana: "2025-03-02", dona: null },
    ],
    jami: 0,
    yozilgan: 1,
    yozilmagan: 1,
  });
  expect([qoldiqlarYigindisi([]), qoldiqlarYigindisi([1, null])]).toEqual([0, null]);
});

test("a spreadsheet runs none of the texts", () => {
  // Risky openings get an apostrophe, even behind a tab or carriage return, whereas the number -5
  // stays as it is. Inner quotes are doubled, so the semicolon after one doesn't split the cell.
  expect(csvQator(["=A1", "\t=A1", "\r=A1", "@x", -5, null, 'a"b;'])).toBe(
    `"'=A1";"'\t=A1";"'\r=A1";"'@x";"-5";"";"a""b;"`,
  );
});
