/*
 * Checks the refusals for deleting and correcting a feed receipt, the list of changes, the reach
 * of a price change and the lowest stock. The refusal tables start from a state that passes and
 * override a few fields, so a row with two obstacles shows which one is reported first.
 */
import { expect, test } from "vitest";
import {
  YEM_KIRIM_TAHRIR_MATNI as BEKOR,
  lotsizQoldiqMinimumi,
  YEM_KIRIM_TUZAT_MATNI as TUZAT,
  type YemKirimBekorHolati,
  type YemKirimTuzatHolati,
  yemKirimBekorTosigi,
  yemKirimOzgarishlari,
  yemKirimTuzatXatosi,
  yemSarfTasiri,
} from "./yemKirimTahriri";

const asos = { qabulHolati: "QABUL", bogYopiq: false, qaytarilganTiyin: 0, omborBor: true, yopiqSarf: false };
/**
 * Quantities are in thousandths of a kilogram: 1_000_000 is 1000 kg.
 */
const q = (qoldiqMing: number | null, kerakMing: number) => ({ qoldiqMing, kerakMing });

// In the 600 kg case the first line lacks 600_000 and the second has 100_000 to spare, which does
// not offset it. Stock of −100_000 counts as 0, so 50 kg is missing, not 150. An unknown stock
// outranks a shortage already found.
test.each<[Partial<YemKirimBekorHolati>, string | null]>([
  [{ qabulHolati: "QISMAN", bogYopiq: true }, BEKOR.QABUL_EMAS],
  [
    { qatorlar: [q(400_000, 1_000_000), q(600_000, 500_000)], yopiqSarf: true },
    "Bu kirimdan 600 kg yem sarflangan — avval sarf yozuvlarini tuzating yoki o'chiring",
  ],
  [
    { qatorlar: [q(-100_000, 50_000)] },
    "Bu kirimdan 50 kg yem sarflangan — avval sarf yozuvlarini tuzating yoki o'chiring",
  ],
  [{ qatorlar: [q(0, 50_000), q(null, 1)] }, BEKOR.QOLDIQ_NOMALUM],
  [{ yopiqSarf: true }, BEKOR.YOPIQ_PARTIYA],
  [{}, null],
])("deleting a receipt %#", (holat, xato) => {
  expect(yemKirimBekorTosigi({ ...asos, qatorlar: [], ...holat })).toBe(xato);
});

/**
 * Passes as it stands: the new total equals what was paid. 2_000_000 received and 1_500_000 left
 * means 500 kg are gone.
 */
const tuzat: YemKirimTuzatHolati = {
  ...asos,
  faqatIzoh: false,
  qattiqOzgarish: false,
  yangiMing: 2_000_000,
  qabulMing: 2_000_000,
  qoldiqMing: 1_500_000,
  yangiJamiTiyin: 100,
  tolanganTiyin: 100,
  taminotchiOzgardi: false,
  narxTasiri: true,
};
// The quantity may fall to 600_000 but not to 400_000, as 500_000 is gone. Stock above the
// received quantity means nothing is gone, so even 1 passes.
test.each<[Partial<YemKirimTuzatHolati>, string | null]>([
  [{ bogYopiq: true, faqatIzoh: true }, null],
  [{ bogYopiq: true }, TUZAT.BOG_YOPIQ],
  [{ qaytarilganTiyin: 1, qattiqOzgarish: true }, BEKOR.QAYTARISH_BOR],
  [{ yangiMing: 600_000 }, null],
  [{ yangiMing: 400_000 }, "Kirimdan 500 kg sarflangan/qaytarilgan — miqdor undan kam bo'lmaydi"],
  [{ yangiMing: 1, qoldiqMing: 2_500_000 }, null],
  [{ yangiMing: 1, qoldiqMing: null }, TUZAT.QOLDIQ_NOMALUM],
  [{ yangiJamiTiyin: 99 }, "To'langan 1 so'm — summani undan kam qilib bo'lmaydi. Avval to'lovni qaytaring"],
  [{ taminotchiOzgardi: true }, TUZAT.TAMINOTCHI_TOLOVLI],
  [{ yopiqSarf: true }, TUZAT.YOPIQ_PARTIYA],
])("correcting a receipt %#", (holat, xato) =>
  expect(yemKirimTuzatXatosi({ ...tuzat, ...holat })).toBe(xato),
);

test("a change of unit alone is a change of quantity", () => {
  const kirim = {
    miqdor: 2,
    birlik: "kg",
    narxTiyin: 5,
    jamiTiyin: 10,
    supplierId: null,
    muddat: null,
    izoh: null,
  } as const;
  expect(yemKirimOzgarishlari(kirim, { ...kirim, birlik: "t", izoh: "x" })).toEqual([
    { maydon: "miqdor", oldingi: "2 kg", yangi: "2 t" },
    { maydon: "izoh", oldingi: null, yangi: "x" },
  ]);
});

// The receipt is of 2024-03-15, so its month starts on 2024-03-01. The first batch ate before that
// and closed before the receipt, hence untouched. The others fail on one point each: eaten on the
// month's first day, closed on the receipt's day, no closing date.
test.each([
  ["2024-02-20", "2024-03-10", false],
  ["2024-03-01", "2024-03-10", true],
  ["2024-02-20", "2024-03-15", true],
  ["2024-02-20", null, true],
])("feed eaten on %s in a batch closed on %s", (sana, yopilganSana, yopiq) => {
  const partiyalar = new Map([
    ["a", { bosqich: "YOPILDI", yopilganSana }],
    ["b", { bosqich: "BOQILDI", yopilganSana: null }],
  ]);
  const podalar = new Map([["b", { holat: "OCHIQ" }]]);
  const sarf = (broilerBatchId: string | null, flockId: string | null) => ({ broilerBatchId, flockId, sana });
  // Batch "b" is listed twice but counts once, flock "b" counts separately, and the use without
  // either id is ignored: 2 in all.
  const sarflar = [sarf("a", null), sarf("b", null), sarf("b", null), sarf(null, "b"), sarf(null, null)];
  expect(yemSarfTasiri("2024-03-15", sarflar, partiyalar, podalar)).toEqual({ yopiq, ochiq: 2 });
});

test("the lowest stock from a day on", () => {
  // Out of order on purpose for the running balance: by day it goes 5, 2, 6. From the 2nd on the
  // lowest is 2; after the last movement the closing 6 stands.
  const harakatlar = [
    { sana: "2025-03-03", turi: "KIRIM", miqdor: "4" },
    { sana: "2025-03-01", turi: "KIRIM", miqdor: "5" },
    { sana: "2025-03-02", turi: "CHIQIM", miqdor: "3" },
  ] as const;
  expect(lotsizQoldiqMinimumi(harakatlar, "2025-03-02")).toBe(2000);
  expect(lotsizQoldiqMinimumi(harakatlar, "2025-04-01")).toBe(6000);
  // A negative quantity makes the balance unknown.
  expect(lotsizQoldiqMinimumi([...harakatlar, { ...harakatlar[0], miqdor: "-1" }], "2025-03-02")).toBeNull();
});
