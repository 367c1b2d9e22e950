/*
 * Checks the calculation of a meat sale from weighings, along with two form helpers: which batch
 * stays chosen and whether a slaughter fee is complete.
 */
import { expect, test } from "vitest";
import { goshtSotuviHisobi } from "./goshtSotuvi";
import { formadagiTanlov, soyishXarajatiTayyormi } from "./soyishFormasi";

const tortish = (mahsulot: string, sofKg: number, holat = "FAOL") => ({ mahsulot, sofKg, holat });
const asos = {
  mahsulot: "GOSHT",
  qoldiqKg: 50,
  narxTiyin: 4_500_050,
  rejim: "TOLIQ",
  olinganTiyin: null,
} as const;

// Each row overrides parts of `asos`. 2.5 kg at 4,500,050 tiyin gives 11,250,125. The float sum
// 0.1 + 0.2 is rounded to 300 thousandths on both sides, so it doesn't exceed the lot. The price
// 9e15 is still an exact integer, but 40 times it is not, so there is no total.
test.each([
  [
    "a cancelled weighing doesn't count",
    [tortish("GOSHT", 2.5), tortish("GOSHT", 9, "BEKOR")],
    {},
    2500,
    11_250_125,
  ],
  ["a half tiyin goes up", [tortish("GOSHT", 0.5)], { narxTiyin: 1 }, 500, 1],
  ["a sum with a float's tail", [tortish("GOSHT", 0.1 + 0.2)], { qoldiqKg: 0.1 + 0.2 }, 300, 1_350_015],
  ["another part lies on the scale", [tortish("JIGAR", 3), tortish("GOSHT", 2)], {}, 0, null],
  ["a price beyond all counting", [tortish("GOSHT", 40)], { narxTiyin: 9e15 }, 40_000, null],
])("meat sale: %s", (_nom, tortishlar, qism, sotuvMing, jamiTiyin) => {
  const hisob = goshtSotuviHisobi({ ...asos, ...qism, tortishlar });
  expect(hisob).toMatchObject({ sotuvMing, jamiTiyin, lotdanOrtiq: null });
});

test("more than the lot holds is told, with what it holds", () => {
  // One gram too many: 50,001 against 50,000 thousandths. The result is the lot's kilograms, not
  // the excess.
  expect(goshtSotuviHisobi({ ...asos, tortishlar: [tortish("GOSHT", 50.001)] }).lotdanOrtiq).toBe(50);
});

test("a batch that is no longer offered isn't replaced by another one", () => {
  const [a, b] = [{ id: "a" }, { id: "b" }];
  expect(formadagiTanlov([a, b], null, "b")).toBe(b);
  expect(formadagiTanlov([b], null)).toBe(b);
  // A chosen id that is gone gives null, even though the preferred "b" is available.
  expect(formadagiTanlov([b], "a", "b")).toBeNull();
});

// An empty fee is complete without an amount, but a typed 0 is not. The same 5000 needs an account
// for OZ and none for XIZMAT.
test.each([
  ["", null, "OZ", null, true],
  ["0", 0, "XIZMAT", null, false],
  ["5000", 500_000, "OZ", null, false],
  ["5000", 500_000, "XIZMAT", null, true],
] as const)("fee %j (%s tiyin) of %s from account %s: %s", (matn, tiyin, ijrochi, kassaId, tayyor) => {
  expect(soyishXarajatiTayyormi({ matn, tiyin, ijrochi, kassaId })).toBe(tayyor);
});
