/*
 * Checks the shape test for a batch's money answer, and how gaps in a cost record turn into nulls
 * and a reason to show.
 */
import { expect, test } from "vitest";
import { type HisobotTannarxi, pulV2mi, tannarxQismlari, tannarxYoqSababi } from "./partiyaPulJavobi";

test("an answer of another shape is no money data", () => {
  const qismlar = ["foyda", "jojalar", "tannarx", "yem", "xarajat", "sotildi", "qolgan", "qarz", "oxirida"];
  const pul = { kun: 3, kunlar: [], ...Object.fromEntries(qismlar.map((q) => [q, {}])) };
  expect(pulV2mi(pul)).toBe(true);
  // `qarz: null` matters because `typeof null` is "object" too.
  for (const buzuq of [null, "pul", { ...pul, kun: "3" }, { ...pul, kunlar: {} }, { ...pul, qarz: null }])
    expect(pulV2mi(buzuq)).toBe(false);
});

const TANNARX: HisobotTannarxi = { jojaTiyin: 5, yemTiyin: null, xizmatTiyin: 1, umumiyUlushTiyin: 2 };

// A null `xaridTiyin` outranks a missing chick price, and the feed price is the last resort. An
// absent `xaridTiyin` counts as 0 instead.
test.each<[Partial<HisobotTannarxi>, object, string]>([
  [{}, { joja: 5, xarid: 0 }, "Noma'lum — yem narxi yo'q"],
  [{ jojaNarxKiritilmagan: true }, { joja: null, xarid: 0 }, "Jo'ja narxi kiritilmagan"],
  [
    { xaridTiyin: null, jojaNarxKiritilmagan: true },
    { joja: null, xarid: null },
    "Noma'lum — xarid qaytarishi xato",
  ],
  [{ xaridTiyin: null, xaridXato: "B-7: qaytarish" }, { joja: 5, xarid: null }, "B-7: qaytarish"],
])("cost parts with %j", (ozgarish, qismlar, sabab) => {
  expect(tannarxQismlari({ ...TANNARX, ...ozgarish })).toMatchObject(qismlar);
  expect(tannarxYoqSababi({ ...TANNARX, ...ozgarish })).toBe(sabab);
});
