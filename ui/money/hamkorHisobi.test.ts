import { expect, test } from "vitest";
import { hamkorTuriNishon, jamiSonOlchami, pulJamiOlchami } from "./hamkorHisobi";

test.each([
  [["—"], undefined, 26],
  [["12 345 678"], undefined, 26],
  [["0", "123 456 789"], undefined, 22],
  [["98 765 432,10"], undefined, 19],
  [["123 456 789 012"], undefined, 17],
  [["1 234 567 890 123 456"], undefined, 15],
  [["1 000"], 20, 19],
  [["1 000"], 10, 10],
])("totals of %j stand in size %#", (matnlar, engKatta, olcham) =>
  expect(jamiSonOlchami(matnlar, engKatta)).toBe(olcham),
);

test("a hidden total takes no part in the size", () => {
  expect([pulJamiOlchami([null, 500_000_000]), pulJamiOlchami([])]).toEqual([26, 26]);
  expect(hamkorTuriNishon("IKKALASI")).toEqual({ matn: "Ikkalasi", turi: "ogohlantirish" });
});
