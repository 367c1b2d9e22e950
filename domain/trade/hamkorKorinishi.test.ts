/*
 * Pins down how purchase kinds, apostrophes and day texts are shown, and how a cash count is
 * settled. Tables feed the pure functions inputs with awkward edges: ties, negative sums, unknown
 * kinds, malformed days. The last test takes a difference through its starting state to the
 * question of who may decide on the act.
 */
import { expect, test } from "vitest";
import { kunOyMatn, pulApostrof, xaridHujjatTuri, xaridTuriNomi } from "./hamkorKorinishi";
import { kassaFarqi, koribChiqaOladimi, yangiAktHolati } from "./kassaTekshiruvi";

test("only apostrophes inside words become letters", () => {
  expect(pulApostrof("to'g\u2019ri 'so\u2018z' 5'a")).toBe("to\u02bbg\u02bbri 'so\u02bbz' 5'a");
  expect([xaridTuriNomi("JOJA"), xaridTuriNomi("?")]).toEqual(["Jo\u02bbja", "Boshqa"]);
});

test.each([
  ["YEM", [["DORI", 9]], "YEM"],
  [
    null,
    [
      ["JIHOZ", 100],
      ["DORI", 100],
    ],
    "DORI",
  ],
  [null, [["SARF_MATERIAL", -5]], "SARF"],
  [null, [["?", 1]], "BOSHQA"],
  [null, [], "BOSHQA"],
] as const)("purchase of kind %s with %j is %s", (turi, qatorlar, kutilgan) => {
  // The equal sums of 100 show that a tie isn't settled by line order: DORI wins though its line
  // comes second.
  const q = qatorlar.map(([mahsulotTuri, summaTiyin]) => ({ mahsulotTuri, summaTiyin }));
  expect(xaridHujjatTuri(turi, q)).toBe(kutilgan);
});

test.each([
  ["2025-03-05", false, "5 mart"],
  ["2025-12-31", true, "31 dekabr 2025"],
  ["2025-13-01", false, "—"],
  ["2025-3-5", false, "—"],
  [null, false, "—"],
])("day %s", (sana, yil, matn) => expect(kunOyMatn(sana, yil)).toBe(matn));

test("a cash count", () => {
  expect(kassaFarqi(1_000_000, 1_050_000)).toBe(-50_000);
  expect(() => kassaFarqi(0.5, 0)).toThrow(RangeError);
  expect([yangiAktHolati(0, false), yangiAktHolati(1, false), yangiAktHolati(1, true)]).toEqual([
    "TASDIQLANDI",
    "KUTILMOQDA",
    "TASDIQLANDI",
  ]);
  const akt = {
    holat: "KUTILMOQDA",
    farqTasdiqlayOladi: true,
    boshqaTasdiqlovchiBor: true,
    qoldiqKoradi: true,
    sanaganId: "a",
    userId: "a",
  };
  // The person who counted is the one asking, and another approver exists, so the act has to wait
  // for that other person.
  expect(koribChiqaOladimi(akt)).toBe(false);
  expect(koribChiqaOladimi({ ...akt, boshqaTasdiqlovchiBor: false })).toBe(true);
  expect(koribChiqaOladimi({ ...akt, userId: "b" })).toBe(true);
  expect(koribChiqaOladimi({ ...akt, userId: "b", qoldiqKoradi: false })).toBe(false);
});
