/*
 * Runs each typed text through the stored form, the displayed form and the completeness check
 * together.
 */
import { expect, test } from "vitest";
import { telefonMatn, telefonNormal, telefonTogrimi } from "./telefon";

test.each([
  ["90 000-00-00", "+998900000000", "+998 90 000 00 00", true],
  ["+998 (90) 000 00 00", "+998900000000", "+998 90 000 00 00", true],
  ["998900000000", "+998900000000", "+998 90 000 00 00", true],
  // operator 99: the national number itself begins with the country code's digits
  ["99 812 34 56", "+998998123456", "+998 99 812 34 56", true],
  ["+998 12 345 6", "+998123456", "+998 12 345 6", false],
  ["90000000", "+99890000000", "+998 90 000 00 0", false],
  ["", "+998", "+998", false],
  ["9989000000001", "+9989000000001", "+998 90 000 00 00", false],
])("%j", (yozilgan, normal, matn, togri) => {
  // The display cuts off after twelve digits, so a number with thirteen looks whole there; the
  // stored form keeps the extra digit and telefonTogrimi refuses it.
  expect([telefonNormal(yozilgan), telefonMatn(yozilgan), telefonTogrimi(yozilgan)]).toEqual([
    normal,
    matn,
    togri,
  ]);
});
