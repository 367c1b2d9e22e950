/*
 * Checks the balances after a transfer, and that each is null when a figure it needs is unknown.
 */
import { expect, test } from "vitest";
import { otkazmaNatija } from "./otkazmaNatija";

const kassa = { id: "k", qoldiqTiyin: 100_000 };
const bank = { id: "b", qoldiqTiyin: 300_000 };

test("the commission leaves the first account and reaches none", () => {
  expect(otkazmaNatija(kassa, bank, 50_000, 2000)).toEqual({ qolar: 48_000, bolar: 350_000 });
  expect(otkazmaNatija(kassa, bank, 50_000, null)).toEqual({ qolar: null, bolar: 350_000 });
  // A transfer onto the same account gives no figures at all.
  expect(otkazmaNatija(kassa, kassa, 50_000, 0)).toEqual({ qolar: null, bolar: null });
  expect(otkazmaNatija({ ...kassa, qoldiqTiyin: null }, null, 1, 0)).toEqual({ qolar: null, bolar: null });
});
