/*
 * Pins down how periods are labelled, dated and ordered, including periods that the builders would
 * not make themselves. The three periods below serve both the label table and the month test.
 * Today's date is always passed in, so the results don't depend on the clock.
 */
import { expect, test } from "vitest";
import {
  davrOyi,
  davrYorligi,
  hammasiDavri,
  kunDavri,
  oyDavri,
  partiyaDavri,
  partiyaTartibi,
} from "./pulDavri";

const mart = oyDavri("2024-03");
const kun = kunDavri("2024-03-05");
const b12 = partiyaDavri("p1");

test.each([
  [mart, "2024-12-31", "Mart"],
  [mart, "2025-01-01", "Mart 2024"],
  [mart, null, "Mart 2024"],
  [kun, "2024-03-05", "5 mart"],
  [kun, "xato", "5 mart 2024"],
  [b12, "2024-03-05", "B-12 partiya"],
  [partiyaDavri("boshqa"), "2024-03-05", "Partiya"],
  [hammasiDavri(), "2024-03-05", "Barcha partiyalar"],
  // a route can bring anything
  [{ ...kun, dan: null }, "2024-03-05", "Kun"],
  [{ ...mart, dan: null }, "2024-03-05", "Oy"],
  [{ ...mart, dan: "2024-13-01" }, "2025-03-05", "Oy"],
])("%j on %s: %s", (davr, bugun, matn) =>
  expect(davrYorligi(davr, [{ id: "p1", kod: "B-12", faol: true }], bugun, "Barcha partiyalar")).toBe(matn),
);

test("only a dated period tells its month", () => {
  // Only `kun` and `mart` hold a valid date in a dated mode; the other four fall back to the
  // second argument, giving "2026-07".
  const oylar = [kun, mart, b12, hammasiDavri(), null, { ...mart, dan: "2024-13-01" }].map((d) =>
    davrOyi(d, "2026-07-15"),
  );
  expect(oylar).toEqual(["2024-03", "2024-03", "2026-07", "2026-07", "2026-07", "2026-07"]);
});

test("refuses a day and a batch that don't exist", () => {
  expect(() => kunDavri("2024-02-30")).toThrow("Sana notoʻgʻri: 2024-02-30");
  expect(() => partiyaDavri(" ")).toThrow("Partiya tanlanmagan");
});

test("open batches first, each group in its order", () => {
  // Upper case marks an open batch here, so B and D must move ahead without being sorted.
  const royxat = ["a", "B", "c", "D"].map((kod) => ({ kod, faol: kod === kod.toUpperCase() }));
  expect(partiyaTartibi(royxat).map((p) => p.kod)).toEqual(["B", "D", "a", "c"]);
});
