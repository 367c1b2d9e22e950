/*
 * Vitest cases for the state, age and wording of debts, with today fixed by a constant or passed
 * as a literal. They pin the day limits at which a debt changes state or age band, the full sort
 * order of debtors, and the sums over a list of documents. Settled documents with odd dates are
 * mixed in to show that they have no influence.
 */
import { expect, test } from "vitest";
import {
  engYaqinTolov,
  mijozQarzHolati,
  muddatOtganmi,
  type QarzdorQatori,
  qarzdorSaralash,
  qarzHolati,
  qarzHolatiMatni,
  qarzJamlanmasi,
  qarzYoshi,
} from "./qarzMuddati";

const BUGUN = "2025-03-10";

// Day 7 is still due soon and day 8 is not. 30 February isn't a real date, so it is treated like a
// missing one.
test.each([
  ["2025-03-10", "YAQIN", 0, "bugun"],
  ["2025-03-17", "YAQIN", 7, "7 kun qoldi"],
  ["2025-03-18", "YANGI", 8, "8 kun qoldi"],
  ["2025-03-09", "KECHIKDI", 1, "1 kun o'tdi"],
  ["2025-02-30", "MUDDATSIZ", null, "muddatsiz"],
  [null, "MUDDATSIZ", null, "muddatsiz"],
])("due %s", (muddat, holat, kun, matn) => {
  const natija = qarzHolati(muddat, BUGUN);
  expect(natija).toEqual({ holat, kun });
  expect(qarzHolatiMatni(natija)).toBe(matn);
});

test("the due date's year shows only when it isn't this one", () => {
  const holat = { holat: "YAQIN", kun: 3, muddat: "2026-01-05" } as const;
  // Without today's date there is nothing to compare the year with, so it is left out.
  expect([
    qarzHolatiMatni(holat, "2025-12-31"),
    qarzHolatiMatni(holat, "2026-01-02"),
    qarzHolatiMatni(holat),
  ]).toEqual(["3 kun qoldi · 05.01.26", "3 kun qoldi · 05.01", "3 kun qoldi · 05.01"]);
});

test("debtors by urgency, then debt, then name", () => {
  const q = (id: string, holat: QarzdorQatori["holat"], kun: number | null, qarzTiyin = 1, ism = "a") => ({
    id,
    holat,
    kun,
    qarzTiyin,
    ism,
  });
  // Longest overdue first, then soonest due; equal days fall to the larger debt, then the name,
  // where "B" precedes "a", then the id.
  const kutilgan = [
    q("1", "KECHIKDI", 9),
    q("2", "KECHIKDI", 2),
    q("3", "YAQIN", 0),
    q("4", "YAQIN", 5, 7),
    q("5", "YAQIN", 5, 1, "B"),
    q("6", "YAQIN", 5, 1, "a"),
    q("7", "YAQIN", 5, 1, "a"),
    q("8", "MUDDATSIZ", null, 5),
    q("9", "MUDDATSIZ", null, 4),
  ];
  // Starting from the reversed list means a tie left undecided would keep the wrong order and
  // fail.
  expect([...kutilgan].reverse().sort(qarzdorSaralash)).toEqual(kutilgan);
});

test("a customer is as late as the earliest open due date", () => {
  const hujjat = (qarzTiyin: number, muddat: string | null) => ({ qarzTiyin, muddat });
  // The document with 0 owed has the earliest date but is ignored; the undated one still counts,
  // so the total is 50 + 20 + 5 = 75.
  const hujjatlar = [
    hujjat(50, "2025-03-30"),
    hujjat(20, "2025-03-08"),
    hujjat(0, "2025-01-01"),
    hujjat(5, null),
  ];
  expect(mijozQarzHolati(hujjatlar, BUGUN)).toEqual({
    holat: "KECHIKDI",
    kun: 2,
    qarzTiyin: 75,
    kechikkanTiyin: 20,
    engYaqinMuddat: "2025-03-08",
  });
  // Nothing is owed, so the answer comes before the unreadable date is looked at.
  expect(muddatOtganmi("2025-01-01", 0, "buzuq")).toBe(false);
  // 8 March has already passed, so the next payment is 30 March with 50 + 7.
  expect(engYaqinTolov([...hujjatlar, hujjat(7, "2025-03-30")], BUGUN)).toEqual({
    sana: "2025-03-30",
    summaTiyin: 57,
  });
  expect(engYaqinTolov([hujjat(20, "2025-03-08")], BUGUN)).toBeNull();
});

test("a debt list split by state and by age adds up to the same total", () => {
  // The ages are 7, 8, 30, 31 and -1 days; a document dated tomorrow falls in the youngest band.
  expect(
    ["2025-03-03", "2025-03-02", "2025-02-08", "2025-02-07", "2025-03-11"].map((s) => qarzYoshi(s, BUGUN)),
  ).toEqual(["K0_7", "K8_30", "K8_30", "K30", "K0_7"]);
  const hujjat = (qarzTiyin: number, sana: string, muddat: string | null) => ({ qarzTiyin, sana, muddat });
  // Each debt is a different power of ten, so every sum shows which documents went into it. The
  // settled one has a broken date that must not throw.
  expect(
    qarzJamlanmasi(
      [
        hujjat(1, "2025-03-09", "2025-03-09"),
        hujjat(10, "2025-03-01", "2025-03-12"),
        hujjat(100, "2025-01-01", "2025-05-01"),
        hujjat(1000, "2025-01-01", null),
        hujjat(0, "buzuq", null),
      ],
      BUGUN,
    ),
  ).toEqual({
    jamiTiyin: 1111,
    kechikdiTiyin: 1,
    yaqinTiyin: 10,
    yangiTiyin: 100,
    muddatsizTiyin: 1000,
    joyidaTiyin: 1100,
    yosh: { K0_7: 1, K8_30: 10, K30: 1100 },
    hujjatSoni: 4,
  });
  expect(() => qarzJamlanmasi([hujjat(0.5, BUGUN, null)], BUGUN)).toThrow(
    "tiyin butun son bo'lishi shart (0.5)",
  );
  expect(() => qarzYoshi("2025-02-30", BUGUN)).toThrow("qarzYoshi: hujjat sanasi kaliti buzuq (2025-02-30)");
});
