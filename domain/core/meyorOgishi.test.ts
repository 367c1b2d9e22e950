/*
 * Checks the wording and the signed text of deviations in percent and in degrees, including a
 * difference too small to show, which must read as on the norm, and the cases that give null.
 */
import { expect, test } from "vitest";
import { meyorOgishi } from "./meyorOgishi";

test.each([
  [106.2, 100, "foiz", "me'yordan yuqori", "+6,2%"],
  [80, 100, "foiz", "me'yordan past", "−20,0%"],
  // rounds to nothing
  [99.96, 100, "foiz", "me'yorda", "0,0%"],
  [28, 26, "gradus", "me'yordan yuqori", "+2 °C"],
  [24.333333333333332, 26, "gradus", "me'yordan past", "−1,67 °C"],
  [26, 26, "gradus", "me'yorda", "0 °C"],
] as const)("%d against %d in %s", (qiymat, meyor, tur, soz, matn) => {
  expect(meyorOgishi(qiymat, meyor, tur)).toMatchObject({ soz, matn });
});

test("without a norm there is no deviation", () => {
  expect([meyorOgishi(5, null, "gradus"), meyorOgishi(5, 0, "foiz")]).toEqual([null, null]);
});
