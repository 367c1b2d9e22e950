/*
 * Exercises the health journal, task dates, reminders, chick ages and the opening figures of a
 * flock. Dates are YYYY-MM-DD texts, which sort as the calendar does, and "today" is passed in, so
 * the results don't depend on the clock.
 */
import { describe, expect, test } from "vitest";
import {
  boshlangichBoshXatosi,
  boshlangichYosh,
  eslatmaVaqti,
  faolCheklov,
  jojaKuniSana,
  keyingiVazifaSanasi,
  salomatlikXatosi,
  sanaJojaKuni,
  vazifaBajarsaBoladimi,
  vazifaHolati,
  vazifaSanasi,
} from "./salomatlik";

/**
 * A valid record that each case spoils in one field. Its restriction ends on the day of the
 * record, which is still allowed.
 */
const yozuv = {
  turi: "VAKSINA",
  vosita: "ND",
  mutaxassis: "Ali",
  cheklovTugashi: "2024-05-03",
  sana: "2024-05-03",
};

test("journal records and their restrictions", () => {
  expect(
    [
      {},
      { turi: "constructor" },
      { vosita: "  " },
      { mutaxassis: null },
      { cheklovTugashi: "2024-05-02" },
    ].map((x) => salomatlikXatosi({ ...yozuv, ...x })),
  ).toEqual([
    null,
    "Turini tanlang",
    "Vosita / izohni kiriting",
    "Mutaxassisni kiriting",
    "Cheklov tugashi yozuv sanasidan oldin bo'lmaydi",
  ]);
  const tugashlar = ["2024-05-01", null, "2024-05-09", "2024-05-04"];
  // A restriction holds through its last day, so 9 May still counts on 9 May. The later, shorter
  // one of 4 May doesn't replace it.
  expect(["2024-05-03", "2024-05-09", "2024-05-10"].map((bugun) => faolCheklov(tugashlar, bugun))).toEqual([
    "2024-05-09",
    "2024-05-09",
    null,
  ]);
});

describe("tasks", () => {
  test("state and repetition", () => {
    const bugun = "2024-05-03";
    expect(vazifaHolati("BAJARILDI", "2024-05-01", bugun)).toBe("BAJARILDI");
    expect(["2024-05-02", bugun].map((muddat) => vazifaHolati("OCHIQ", muddat, bugun))).toEqual([
      "KECHIKDI",
      "OCHIQ",
    ]);
    // "YOQ" has a step of 0 and an unknown repetition has none; both mean no next task.
    expect(["HAFTALIK", "KUNLIK", "YOQ", "?"].map((x) => keyingiVazifaSanasi("2024-12-28", x))).toEqual([
      "2025-01-04",
      "2024-12-29",
      null,
      null,
    ]);
  });

  test("a task may be done on its day in Tashkent, not before", () => {
    // 20:30 UTC is 01:30 the next day in Tashkent. The impossible date and NaN give null instead
    // of an error.
    expect(["2024-05-03T20:30:00Z", "2024-02-30T10:00:00Z", Number.NaN].map(vazifaSanasi)).toEqual([
      "2024-05-04",
      null,
      null,
    ]);
    expect(
      ["2024-05-03", "2024-05-04", "2024-5-3"].map((muddat) => vazifaBajarsaBoladimi(muddat, "2024-05-03")),
    ).toEqual([true, false, false]);
  });

  test("reminders", () => {
    // 1440 minutes is one day. A null lead means no reminder, unlike 0, which means at the due
    // time itself.
    expect(eslatmaVaqti("2024-05-04T09:00:00.000Z", 1440)).toBe("2024-05-03T09:00:00.000Z");
    expect([eslatmaVaqti("2024-05-04T09:00:00Z", null), eslatmaVaqti("ertaga", 0)]).toEqual([null, null]);
  });
});

test("chick days and dates", () => {
  // The batch arrives aged 1, so day 1 is the arrival date and day 10 is nine days later. Day 0
  // lies before arrival, and 121 is over the limit of 120.
  expect([1, 10, 0, 121].map((kun) => jojaKuniSana("2024-05-01", 1, kun))).toEqual([
    "2024-05-01",
    "2024-05-10",
    null,
    null,
  ]);
  // The limit of 120 doesn't apply in this direction: 365 days plus the arrival age gives 366.
  expect(["2024-05-10", "2024-04-30", "2025-05-01"].map((s) => sanaJojaKuni("2024-05-01", 1, s))).toEqual([
    10,
    null,
    366,
  ]);
});

// For layers a male count of 0 passes but null doesn't; for broilers null is the normal case, as
// the first number holds all heads.
test.each([
  ["TUXUMCHI", 5000, 0, null],
  ["TUXUMCHI", 5000, 20, "Tuxumchi podada xo'roz hisobi yuritilmaydi"],
  ["TUXUMCHI", null, 0, "Urg'ochi boshni kiriting"],
  ["BROYLER", 5000, null, null],
  ["BROYLER", 5000, 1, "Broylerda jins ajratilmaydi — jami boshni kiriting"],
  ["BROYLER", 1.5, null, "Bosh soni noto'g'ri"],
  ["ONA_PODA", 0, 0, "Jami bosh 0 dan katta bo'lsin"],
  ["ONA_PODA", 10, null, "Erkak boshni kiriting (bo'lmasa 0)"],
  ["ONA_PODA", 10, -1, "Erkak bosh noto'g'ri"],
])("opening heads of %s: %j and %j", (yonalish, urgochi, erkak, xato) => {
  expect(boshlangichBoshXatosi(yonalish, urgochi, erkak)).toBe(xato);
});

test("opening age", () => {
  expect([null, "2024-05-01", "2024-05-03"].map((sana) => boshlangichYosh(sana, "2024-05-02"))).toEqual([
    { xato: null, kun: null },
    { xato: null, kun: 1 },
    { xato: "Chiqish sanasi hisob sanasidan keyin bo'lmaydi", kun: null },
  ]);
});
