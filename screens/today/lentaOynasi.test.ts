/*
 * Checks the arithmetic of the week strip without drawing it: the opening position, growth at both
 * ends, and bringing a day into view. The tests share one window around a fixed day and turn
 * offsets back into dates, so that they compare what a user would see.
 */
import { expect, test } from "vitest";
import { haftaBoshi } from "@/data/tasks/tasma";
import { kunFarqi, kunQosh } from "@/domain/core/sana";
import {
  boshlangichOfset,
  boshlangichOraliq,
  fokusOfseti,
  kengaytir,
  kengaytirish,
  koringanKunlar,
  kunQadami,
  lentaOyi,
  oraliqniQamra,
} from "./lentaOynasi";

/**
 * A Thursday, so its week runs from 2026-03-02 to 2026-03-08.
 */
const BUGUN = "2026-03-05";
const ENI = 360;
/**
 * Seven chips and six gaps of 4 fill 360: (360 - 24) / 7 = 48, and 48 + 4 = 52.
 */
const QADAM = 52;
const oraliq = boshlangichOraliq(BUGUN);
/**
 * Eight weeks lie before the current one: 56 days * 52 = 2912.
 */
const bosh = boshlangichOfset(BUGUN, oraliq, QADAM);
const koringan = (x: number, o = oraliq) => {
  const { birinchi, oxirgi } = koringanKunlar(x, ENI, QADAM, o.soni);
  return [kunQosh(o.bosh, birinchi), kunQosh(o.bosh, oxirgi)];
};

test("the strip opens on the current week, which fills it", () => {
  expect([kunQadami(ENI), bosh]).toEqual([QADAM, 2912]);
  expect(koringan(bosh)).toEqual(["2026-03-02", "2026-03-08"]);
  // One step to the left shows March 1 to 7, still a single month.
  expect(lentaOyi(oraliq, bosh - QADAM, ENI, QADAM)).toBe("Mart 2026");
  expect(kengaytirish(bosh, ENI, oraliq.soni, QADAM)).toBeNull();
});

test("days are added two weeks before either end, and the visible ones stay", () => {
  const chekka = 14 * QADAM;
  // The window has 17 weeks, 119 days: 119 * 52 - 360 - 728 = 5100. From this offset on, 14 days
  // or fewer remain on the right.
  const oxiri = oraliq.soni * QADAM - ENI - chekka;
  const tomon = (x: number) => kengaytirish(x, ENI, oraliq.soni, QADAM);
  expect([chekka + 1, chekka, oxiri - 1, oxiri].map(tomon)).toEqual([null, "chap", null, "ong"]);
  for (const yon of ["chap", "ong"] as const) {
    const osgan = kengaytir(oraliq, yon);
    // Growth on the left moves the old days by 28 steps, growth on the right by none; with that
    // added, the same dates are in sight.
    expect(koringan(chekka + osgan.siljish * QADAM, osgan.oraliq)).toEqual(koringan(chekka));
  }
});

test.each(["2025-03-05", "2026-03-05", "2027-08-01"])(
  "%s is brought into view with room around it",
  (kun) => {
    const { oraliq: yangi, siljish } = oraliqniQamra(oraliq, kun);
    expect(kunFarqi(yangi.bosh, oraliq.bosh)).toBe(siljish);
    const joy = kunFarqi(yangi.bosh, haftaBoshi(kun));
    expect(joy).toBeGreaterThanOrEqual(14);
    // The week itself takes 7 days and `joy` those before it; what is left lies after it.
    expect(yangi.soni - 7 - joy).toBeGreaterThanOrEqual(14);
    const x = fokusOfseti(bosh + siljish * QADAM, kun, yangi, QADAM, ENI);
    expect(koringan(x, yangi)[0]).toBe(haftaBoshi(kun));
  },
);

test("a day that is wholly in view moves nothing; one that is cut off brings its week", () => {
  const x = bosh + 10;
  // At 2922 the chip of March 3 starts at 2964 and is whole, while that of March 2 starts at 2912
  // and has lost 10 pixels.
  expect(fokusOfseti(x, "2026-03-03", oraliq, QADAM, ENI)).toBe(x);
  expect(fokusOfseti(x, "2026-03-02", oraliq, QADAM, ENI)).toBe(bosh);
});
