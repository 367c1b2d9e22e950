/*
 * Checks the vaccination rules as plain inputs and expected outputs: the suggested water, vial and
 * neutraliser amounts, the timetable, the state transitions and the history record. No state is
 * shared between the cases. Moments are small millisecond numbers, so the expected times can be
 * worked out by hand.
 */
import { expect, test } from "vitest";
import {
  flakonSoni,
  NEYTRALLOVCHILAR,
  neytrallovchiMiqdoriG,
  qolganMs,
  vaksinaAralashmaYozuvi,
  vaksinaOtish,
  vaksinaTaklifi,
  vaksinaVaqtlari,
} from "./vaksina";

// Half a litre shows the rounding: 1005 × 30 / 100 = 301.5 stays exact in `litr`, while `qollash`
// becomes 302. Without yesterday's water, 12.5 × 21 × 2 = 525. Zero heads give null even though
// yesterday's water is known.
test.each([
  [1200, 10_000, 20, { litr: 360, asos: "KECHA", izoh: "Kecha 1\u00a0200 l × 30%", qollash: 360 }],
  [1005, null, null, { litr: 301.5, asos: "KECHA", izoh: "Kecha 1\u00a0005 l × 30%", qollash: 302 }],
  [null, 12_500, 21, { litr: 525, asos: "ZAXIRA", izoh: "12,50 ming bosh × 21 kun × 2", qollash: 525 }],
  [1200, 0, 20, null],
  [null, null, 20, null],
])("water for %s l yesterday, %s heads of %s days", (suv, bosh, yosh, taklif) => {
  expect(vaksinaTaklifi(suv, bosh, yosh)).toEqual(taklif);
});

// One dose over four full vials needs a fifth: 10 001 / 2500 rounds up to 5.
test("vials, neutraliser and times", () => {
  expect([10_001, 10_000, 0].map((n) => flakonSoni(n, 2500))).toEqual([5, 4, 0]);
  expect(flakonSoni(10, 0)).toBeNull();
  expect(NEYTRALLOVCHILAR.map((n) => neytrallovchiMiqdoriG(400, n))).toEqual([40, 50, 1000]);
  expect(vaksinaVaqtlari(0, 60, 120)).toEqual({ suvToxtadi: 0, beriladi: 3_600_000, gacha: 10_800_000 });
  expect(vaksinaVaqtlari(0, 0, 120)).toBeNull();
  expect([qolganMs(5, 2), qolganMs(5, 9)]).toEqual([3, 0]);
});

// The third column is the next state when the step is allowed, otherwise the refusal text. YANGI
// stands for a state the switch doesn't know.
test.each([
  ["SUVSIZ", "BERISH", "ICHILMOQDA"],
  ["SUVSIZ", "BEKOR", "BEKOR"],
  ["ICHILMOQDA", "ICHILDI", "ICHILMOQDA"],
  ["ICHILMOQDA", "TUGATISH", "TUGADI"],
  ["SUVSIZ", "ICHILDI", "Avval vaksinani bering"],
  ["ICHILMOQDA", "BERISH", "Vaksina allaqachon berilgan"],
  ["ICHILMOQDA", "BEKOR", "Vaksina suvga solingan, jarayonni bekor qilib bo'lmaydi"],
  ["TUGADI", "BERISH", "Bu vaksina jarayoni allaqachon yakunlangan"],
  ["BEKOR", "BERISH", "Bu vaksina jarayoni bekor qilingan"],
  ["YANGI", "BERISH", "Vaksina jarayoni o'zgargan, yangilang"],
])("%s, %s: %s", (holat, amal, natija) => {
  const otish = vaksinaOtish(holat, amal);
  expect(otish.ok ? otish.keyingi : otish.xato).toBe(natija);
});

test("leaves a record in the water history", () => {
  const yozuv = vaksinaAralashmaYozuvi({
    sana: "2024-05-01",
    vaqt: "08:00",
    lahza: 1,
    vaksinaNom: "Klon 30",
    flakonSoni: 4,
    flakonDoza: 2500,
    litr: 360,
    neytNom: "Sut kukuni",
    neytGramm: 900,
  });
  expect(yozuv).toMatchObject({ turi: "VAKSINA", bekor: false });
  expect(yozuv.aralashma).toEqual([
    {
      nom: "Klon 30",
      dozaMatn: "4 flakon, 1 tasi 2\u00a0500 doza",
      miqdor: null,
      birlik: null,
      bakLitr: 360,
    },
    { nom: "Sut kukuni", dozaMatn: null, miqdor: 900, birlik: "g", bakLitr: 360 },
  ]);
});
