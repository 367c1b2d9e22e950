/*
 * Checks how temperatures are rounded, judged against a norm and summed up by day and period,
 * mostly at edges where one hundredth of a degree changes the outcome.
 */
import { expect, test } from "vitest";
import {
  haroratKiritishXatosi,
  haroratKunAgregati,
  haroratKunlari,
  haroratOlchovBahosi,
  haroratOraligi,
  haroratStatistikasi,
  haroratYuzdanBir,
} from "./harorat";

// Math.round would take −3612.5 up to −3612; here the half goes away from zero, to −3613. The
// −0.004 case also guards against negative zero, since toBe tells 0 from −0. The last case is
// typed text with a decimal comma.
test.each([
  [36.125, 3613],
  [36.124, 3612],
  [-36.125, -3613],
  [-0.004, 0],
  ["-0,005", -1],
])("%s degrees are %i hundredths", (harorat, yuzdan) => expect(haroratYuzdanBir(harorat)).toBe(yuzdan));

// Both limits are inclusive, so 34.01 and 36.01 are the first values past them. Subtracting 32
// from 33.3 in floating point wouldn't give exactly 1.3.
test.each([
  [34, 2, "yashil", "norma"],
  [34.01, 2.01, "sariq", "issiq"],
  [36, 4, "sariq", "issiq"],
  [36.01, 4.01, "qizil", "issiq"],
  [27.99, -4.01, "qizil", "sovuq"],
  [33.3, 1.3, "yashil", "norma"],
])("%d against 32", (harorat, ogish, holat, yonalish) => {
  expect(haroratOlchovBahosi(harorat, 32)).toEqual({ ogish, holat, yonalish });
});

test("green band and typing range", () => {
  expect(haroratOraligi(30)).toEqual({ pastC: 28, yuqoriC: 32 });
  // The range is checked after rounding: 60.004 becomes 60.00 and passes, 60.005 becomes 60.01 and
  // fails.
  expect([60.004, -40, 60.005, -40.005].map((h) => haroratKiritishXatosi(h) === null)).toEqual([
    true,
    true,
    false,
    false,
  ]);
});

test("summary of a day's readings", () => {
  expect(haroratKunAgregati([30, 31, 31])).toEqual({ ortacha: 30.67, min: 30, max: 31, soni: 3 });
  const kunlar = haroratKunlari([
    { sana: "2024-05-02", haroratC: -1.5 },
    { sana: "2024-05-01", haroratC: 20 },
    { sana: "2024-05-02", haroratC: -1.505 },
  ]);
  expect([...kunlar.keys()]).toEqual(["2024-05-02", "2024-05-01"]);
  // The readings are −150 and −151 hundredths; their mean of −150.5 goes away from zero to −151.
  expect(kunlar.get("2024-05-02")?.ortacha).toBe(-1.51);
});

test("a period leaves today out and gives the earlier of equal extremes", () => {
  const kun = (sana: string, jami: number | null, bugunmi = false) => ({ sana, jami, bugunmi });
  expect(
    haroratStatistikasi([
      kun("2024-05-04", 9, true),
      kun("2024-05-03", 20),
      kun("2024-05-01", 20),
      kun("2024-05-02", null),
    ]),
  ).toEqual({
    dan: "2024-05-01",
    gacha: "2024-05-03",
    kunSoni: 3,
    kiritilmagan: 1,
    ortacha: 20,
    min: { qiymat: 20, sana: "2024-05-01" },
    maks: { qiymat: 20, sana: "2024-05-01" },
  });
  // A past day without a reading still makes a period, only with null figures. With nothing but
  // today there is no period, so the result is null.
  expect(haroratStatistikasi([kun("2024-05-01", null), kun("2024-05-02", 9, true)])).toMatchObject({
    kunSoni: 1,
    ortacha: null,
    min: null,
  });
  expect(haroratStatistikasi([kun("2024-05-04", 9, true)])).toBeNull();
});
