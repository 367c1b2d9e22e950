/*
 * Fixes the rules for the remainder of a purchase: its size per line in thousandths, when it may
 * be cancelled, what a cancellation sends, and the key a form opens with. The functions take plain
 * values and return their results, so no test depends on another.
 */
import { expect, test } from "vitest";
import {
  formaBogKaliti,
  qatorQoldigiMing,
  qoldiqBekorMumkinmi,
  qoldiqBekorSababXatosi,
  qoldiqBekorTanasi,
} from "./xaridQoldigi";

// Each quantity is rounded to thousandths before subtracting, so 0.3, 0.1 and 0.2 give 300 − 100 −
// 200 = 0.
test.each([
  [{ miqdor: 10, qabulMiqdor: 4 }, 6000],
  [{ miqdor: 10, qabulMiqdor: 4, bekorMiqdor: null }, 6000],
  [{ miqdor: 10, qabulMiqdor: 4, bekorMiqdor: 6 }, 0],
  [{ miqdor: 5, qabulMiqdor: 6 }, 0],
  [{ miqdor: 0.3, qabulMiqdor: 0.1, bekorMiqdor: 0.2 }, 0],
])("what is left of %j is %i", (qator, kutilgan) => expect(qatorQoldigiMing(qator)).toBe(kutilgan));

test("a remainder is cancelled with a reason, while something is still to come", () => {
  const xarid = { qabulHolati: "QISMAN", qatorlar: [{ miqdor: 1, qabulMiqdor: 0.5 }] };
  expect(qoldiqBekorMumkinmi(xarid, true)).toBe(true);
  expect(qoldiqBekorMumkinmi(xarid, false)).toBe(false);
  expect(qoldiqBekorMumkinmi({ ...xarid, qabulHolati: "QABUL" }, true)).toBe(false);
  // The state is still QISMAN here, but no line has anything left, so an open state alone does not
  // allow it.
  expect(qoldiqBekorMumkinmi({ ...xarid, qatorlar: [{ miqdor: 1, qabulMiqdor: 1 }] }, true)).toBe(false);
  expect(qoldiqBekorSababXatosi("   ")).toBe("Qoldiqni bekor qilish sababini yozing");
  expect(qoldiqBekorSababXatosi("kelmaydi")).toBeNull();
  expect(qoldiqBekorTanasi(" kelmaydi ", "  ")).toEqual({ sabab: "kelmaydi", izoh: null });
});

test("an expense form starts on the batch of the purchase tab, unless it is for another kind of unit", () => {
  expect(formaBogKaliti("UMUMIY", "b1", undefined)).toBe("UMUMIY");
  expect(formaBogKaliti(undefined, "b1", undefined)).toBe("BROYLER:b1");
  expect(formaBogKaliti(undefined, "b1", "TUXUMCHI")).toBeNull();
  expect(formaBogKaliti(undefined, null, "BROYLER")).toBeNull();
});
