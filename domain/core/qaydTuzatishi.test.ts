/*
 * Checks the rules for correcting a saved daily value: the first failing check gives the message,
 * and the difference comes in thousandths, 12.75 - 12.5 being 250.
 */
import { expect, test } from "vitest";
import { tuzatishMaydonNomi, tuzatishMaydonRuxsati, tuzatishTekshiruvi } from "./qaydTuzatishi";

test.each([
  ["12,5", 12.75, "xato", null, 250],
  ["12.5", 12, "xato", null, -500],
  ["12.5", 12.5, "xato", "Yangi qiymat oldingisi bilan bir xil", 0],
  [null, null, "", "Bu qiymat hali kiritilmagan — tuzatish emas, kunlik qayd orqali kiriting", 0],
  ["0", null, "", "To'g'ri qiymatni kiriting", 0],
  // other screens ask with exactly these for the wording of a missing reason
  ["0", 1, "", "Tuzatish sababini yozing", 0],
])("%j corrected to %j", (eski, yangi, sabab, xato, farqMing) => {
  expect(tuzatishTekshiruvi(eski, yangi, sabab)).toEqual({ xato, farqMing });
});

test("fields that are no longer, or never were, correctable", () => {
  // An unknown name comes back unchanged. "constructor" exists on every plain object, so a bare
  // property lookup would return a function here.
  expect(["yemKg", "haroratC", "izoh", "constructor"].map(tuzatishMaydonNomi)).toEqual([
    "Yem",
    "Harorat",
    "izoh",
    "constructor",
  ]);
  expect(["yemKg", "haroratC", "constructor"].map(tuzatishMaydonRuxsati)).toEqual(["yem.tahrir", null, null]);
});
