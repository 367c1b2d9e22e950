import { expect, test } from "vitest";
import { ekranMatni } from "./ekranMatni";

test("the display shrinks, and then keeps the end that is being typed", () => {
  expect(ekranMatni("12,5", 300, 44)).toEqual({ matn: "12,5", olcham: 44 });
  expect(ekranMatni("12345,678 × 12,5", 300, 44).olcham).toBeLessThan(44);
  const uzun = ekranMatni("12345,678 × 12345,678 × 12345,678 ÷ 99,125", 300, 44);
  expect(uzun).toMatchObject({ matn: expect.stringMatching(/^….*÷ 99,125$/), olcham: 22 });
});
