/*
 * Checks the arithmetic behind a money page's compact header and bottom actions on plain numbers,
 * so no page has to be drawn. Cases sit next to the values where an answer flips, and a bare
 * object with `props` serves as the title element.
 */
import { expect, test } from "vitest";
import {
  pulCtaKlaviaturaBoshliq,
  pulKompaktKorinadimi,
  pulKompaktNomi,
  pulKompaktOrqa,
  pulKompaktOstona,
  pulOynaSiljishi,
} from "./sahifaHisobi";

test.each([
  // title's top, bottom, name line; the last offset without the header and the first with it
  ["no name line told", 8, 120, null, 75, 76],
  ["name at the very top", 8, 60, 0, 0, 1],
  ["name under a row of buttons", 8, 112, 52, 15, 16],
])("the compact header shows in time: %s", (_, tepa, past, nom, yoq, bor) => {
  // With no name line the title's end counts: 120 - 44 = 76, so 75 is still too early. In the
  // second row 8 + 0 - 44 is negative and is raised to 1, which keeps the header away from an
  // unscrolled page.
  const ostona = pulKompaktOstona(tepa, past, nom);
  expect([yoq, bor].map((y) => pulKompaktKorinadimi(y, ostona))).toEqual([false, true]);
});

test("a title that isn't laid out yet brings no compact header", () => {
  expect(pulKompaktKorinadimi(500, pulKompaktOstona(0, 0, null))).toBe(false);
});

test("the compact header repeats what the title was given", () => {
  const onPress = () => {};
  const sarlavha = { props: { sarlavha: " Pul ", orqa: { matn: "Yana", onPress } } };
  expect([pulKompaktNomi(sarlavha), pulKompaktOrqa(sarlavha)]).toEqual([" Pul ", { matn: "Yana", onPress }]);
  for (const boshqa of [undefined, "Pul", {}, { props: { sarlavha: "  ", orqa: { onPress } } }])
    expect([pulKompaktNomi(boshqa), pulKompaktOrqa(boshqa)]).toEqual([null, null]);

  // Without `orqa` the way back comes from `onOrtga`, and the absent `orqaMatn` turns into an
  // empty text.
  const sozlama = { sarlavha: "Kassa\ntekshiruvi", onOrtga: onPress };
  expect(pulKompaktNomi({ props: sozlama })).toBe("Kassa tekshiruvi");
  expect(pulKompaktOrqa({ props: sozlama })).toEqual({ matn: "", onPress });
  expect(pulKompaktOrqa({ props: { ...sozlama, forma: true } })).toBeNull();
});

test("the bottom actions end 14 above the keyboard", () => {
  // The status bar's 24 is added first: 624 + 14 + 14 - 610 = 42.
  const boshliq = pulCtaKlaviaturaBoshliq(600 + pulOynaSiljishi(true, 0, 24), 14, 610);
  expect(boshliq).toBe(42);
  // lifted by as much as the padding grew, the next measurement changes nothing
  expect(pulCtaKlaviaturaBoshliq(624 - (boshliq - 14), boshliq, 610)).toBe(boshliq);
  expect(pulCtaKlaviaturaBoshliq(300, 14, 610)).toBe(0);
  expect([pulOynaSiljishi(true, 30, 24), pulOynaSiljishi(true, 0, undefined)]).toEqual([0, 0]);
});
