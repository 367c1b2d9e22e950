/*
 * Pins down calendar days, Tashkent time, ages, date filters, the month grid and the reading of
 * timestamps. Days are text keys and instants are UTC milliseconds; Tashkent is five hours ahead,
 * so many cases sit at 19:00 UTC, its midnight. Day arithmetic is also compared with the built-in
 * Date on random instants.
 */
import fc from "fast-check";
import { describe, expect, test } from "vitest";
import { isoLahza, istalganLahza, serverLahzasi, soatMatni } from "./lahza";
import {
  datedanSanaKalit,
  davrSanaSharti,
  kalendarOylari,
  kunBoshiLahza,
  kunFarqi,
  kunOxiriLahza,
  kunQosh,
  mahalliySoat,
  oraliqBosish,
  sanaKaliti,
  sanaKalitMi,
  sanaMatn,
  sanaMatndan,
  sanaVaqtdanDate,
  soatKiritish,
  soatMinutMi,
  yoshHafta,
  yoshKun,
} from "./sana";

const utc = (matn: string) => Date.parse(matn);

test("only real calendar days are keys", () => {
  // 2000 is a leap year because 400 divides it; 1900, among the refused below, is not.
  expect(["2024-02-29", "2000-02-29", "0000-02-29"].every(sanaKalitMi)).toBe(true);
  for (const x of [
    "2023-02-29",
    "1900-02-29",
    "2024-2-09",
    "2024-13-01",
    "2024-04-31",
    "2024-01-01T00:00",
    20240101,
    null,
  ]) {
    expect(sanaKalitMi(x), String(x)).toBe(false);
  }
  // Both arguments are bad and the message names the second.
  expect(() => kunFarqi("x", "2023-02-29")).toThrow("Sana noto'g'ri: 2023-02-29");
});

test("day arithmetic agrees with the language's own calendar", () => {
  expect([kunFarqi("2024-02-28", "2024-03-01"), kunFarqi("2024-03-01", "2024-02-28")]).toEqual([2, -2]);
  expect([kunQosh("2024-12-31", 1), kunQosh("2024-03-01", -1)]).toEqual(["2025-01-01", "2024-02-29"]);
  fc.assert(
    fc.property(
      fc.integer({ min: -62167219200000, max: 253402300799999 }),
      fc.integer({ min: -99, max: 99 }),
      (ms, n) => {
        const sana = datedanSanaKalit(ms);
        // The first ten characters are the date just for years 0000 to 9999; beyond them the ISO
        // text takes a sign and six digits, so the range above must stay within.
        expect(sana).toBe(new Date(ms).toISOString().slice(0, 10));
        // Skips the years 0000 and 9999, where a step of up to 99 days could leave the four-digit
        // years.
        if (sana > "0001" && sana < "9999") expect(kunFarqi(sana, kunQosh(sana, n))).toBe(n);
      },
    ),
  );
});

test("the day turns at Tashkent midnight", () => {
  expect(sanaKaliti(utc("2024-05-31T18:59:59Z"))).toBe("2024-05-31");
  expect(sanaKaliti(utc("2024-05-31T19:00:00Z"))).toBe("2024-06-01");
  expect(mahalliySoat(utc("2024-05-31T23:30:00Z"))).toBe("04:30");
  expect(kunBoshiLahza("2024-06-01")).toBe(utc("2024-05-31T19:00:00Z"));
  // The end of a day is the next midnight, to be used as an exclusive bound.
  expect(kunOxiriLahza("2024-06-01")).toBe(utc("2024-06-01T19:00:00Z"));
  expect(() => sanaKaliti(Number.NaN)).toThrow(RangeError);
});

test("ages", () => {
  // The third argument is the age on arrival: ten days later, 1 becomes 11.
  expect([yoshKun("2024-01-01", "2024-01-11", 1), yoshKun("2024-01-02", "2024-01-01", 1)]).toEqual([
    11,
    null,
  ]);
  // Weeks count from 1, so the seventh day is still week 1 and the eighth opens week 2.
  expect(
    ["2024-01-01", "2024-01-07", "2024-01-08", "2023-12-31"].map((s) => yoshHafta("2024-01-01", s)),
  ).toEqual([1, 1, 2, null]);
});

test("day texts and filter conditions", () => {
  expect([sanaMatn("2024-06-01"), sanaMatn("2024-06-31"), sanaMatn(null)]).toEqual(["01.06.2024", "—", "—"]);
  expect([" 1.6.2024 ", "31.02.2024", "1.6.24"].map(sanaMatndan)).toEqual(["2024-06-01", null, null]);
  // With one end missing there is no condition at all, not a half-open one.
  expect(davrSanaSharti("2024-06-01", null)).toEqual([]);
  // Both days are included, so the upper bound is the midnight after the second. These are UTC
  // midnights, unlike those of kunBoshiLahza.
  expect(davrSanaSharti("2024-06-01", "2024-06-02", "kun")).toEqual([
    { kun: { gte: utc("2024-06-01T00:00:00Z"), lt: utc("2024-06-03T00:00:00Z") } },
  ]);
});

test("time of day", () => {
  // Without a colon the split comes after two digits, so "930" becomes "93:0" and not 9:30. A
  // typed colon keeps its place, as in "1:23", and digits past the minutes are dropped.
  expect(["0930", "930", "12:345", "9", "a1:b2:3"].map(soatKiritish)).toEqual([
    "09:30",
    "93:0",
    "12:34",
    "9",
    "1:23",
  ]);
  expect(["23:59", "24:00", "9:30", "12:60"].map(soatMinutMi)).toEqual([true, false, false, false]);
  // The clock time is taken as UTC; a caller that means Tashkent time subtracts the offset itself,
  // as vazifaMuddati does.
  expect(sanaVaqtdanDate("2024-06-01", "09:30")).toBe(utc("2024-06-01T09:30:00Z"));
  expect(() => sanaVaqtdanDate("2024-06-01", "9:30")).toThrow("Sana/vaqt noto'g'ri: 2024-06-01 9:30");
});

test("month grids start on Monday and mark the range", () => {
  const oylar = kalendarOylari("2023-12-30", "2024-02-02");
  // The third number is the count of blank cells before the 1st: 1 December 2023 is a Friday, so
  // four.
  expect(oylar.map((oy) => [oy.yil, oy.oy, oy.boshBosh, oy.kunlar.length])).toEqual([
    [2023, 12, 4, 31],
    [2024, 1, 0, 31],
    [2024, 2, 3, 29],
  ]);
  const kunlar = oylar.flatMap((oy) => oy.kunlar);
  // 2 days of December, 31 of January and 2 of February.
  expect(kunlar.filter((k) => k.yoqilgan)).toHaveLength(35);
  expect(kunlar.filter((k) => k.bugunmi).map((k) => k.sana)).toEqual(["2024-02-02"]);
  expect(kalendarOylari("2024-02-02", "2024-01-30")).toEqual([]);
});

test("two taps pick a range in either order", () => {
  expect(oraliqBosish(null, "2024-05-10")).toEqual({ tur: "kutilmoqda", boshi: "2024-05-10" });
  expect(oraliqBosish("2024-05-10", "2024-05-03")).toEqual({
    tur: "tayyor",
    dan: "2024-05-03",
    gacha: "2024-05-10",
  });
});

describe("isoLahza", () => {
  test.each(["2024-05-31T19:00:00Z", "2024-05-31T19:00:00.5+05:00", "1969-12-31T23:59:59.123-03:30"])(
    "%s",
    (matn) => {
      expect(isoLahza(matn)).toBe(Date.parse(matn));
    },
  );
  // A text without a zone names no single instant. Missing seconds, a small z and six fraction
  // digits are refused too, though the server reader below is looser.
  test.each([
    "2024-02-30T00:00:00Z",
    "2024-02-01T24:00:00Z",
    "2024-02-01T10:00:00",
    "2024-02-01T10:00Z",
    "2024-02-01T10:00:00z",
    "2024-02-01T10:00:00.123456Z",
    "2024-02-01",
    0,
  ])("refuses %s", (matn) => expect(isoLahza(matn)).toBeNull());

  // Microseconds are cut to milliseconds, and a space or a short offset is accepted, but a zone is
  // still required. An empty second column stands for null.
  test.each([
    ["2024-05-31T19:00:00.123456Z", "2024-05-31T19:00:00.123Z"],
    ["2024-05-31 19:00+0500", "2024-05-31T14:00:00Z"],
    ["2024-05-31T19:00:07-03", "2024-05-31T22:00:07Z"],
    ["2024-05-31T19:00:00", ""],
    ["2024-02-30T19:00Z", ""],
  ])("of the server %s is %s", (matn, utcda) =>
    expect(serverLahzasi(matn)).toBe(utcda ? Date.parse(utcda) : null),
  );

  test.each([
    ["2024-05-31T19:00:00.123456+05", "19:00"],
    ["Fri, 31 May 2024 14:00:00 GMT", "19:00"],
    ["kecha", ""],
    [undefined, ""],
  ])("the clock of %s shows %j", (matn, soat) => {
    // The offset is in minutes: 14:00 GMT plus 300 is 19:00.
    expect(soatMatni(matn, 300)).toBe(soat);
    expect(istalganLahza(matn) === null).toBe(soat === "");
  });
});
