import { expect, test } from "vitest";
import type { XaridHujjatiQatori } from "@/data/purchases/javoblar";
import { qatorQabuli, qatorQaytishi, standartQabul } from "./hujjatHisobi";
import { BOSH_TOLOV, qabulTolovi, qatorlarJami } from "./qabulTolovi";
import { boshQator, qabulQiymati, qatorHisobi, xaridTanasi, YANGI_TAMINOTCHI_ID } from "./xaridHisobi";

const mahsulotlar = [
  { id: "kg", nom: "Un", turi: "YEM", birlik: "KG" },
  { id: "dona", nom: "Igna", turi: "DORI", birlik: "DONA" },
];
const hisob = (productId: string | null, miqdor: string, narx: string) =>
  qatorHisobi({ ...boshQator(1, productId), miqdor, narx }, mahsulotlar);

test.each([
  ["kg", "0,005", "1", { summaTiyin: 1, miqdor: "0.005" }],
  ["kg", "0", "1", { summaTiyin: null, miqdorXatosi: null }],
  ["kg", "2", "0", { summaTiyin: null }],
  ["kg", "1,2345", "1", { summaTiyin: null, miqdorXatosi: "Ko'pi bilan 3 xona kasr" }],
  ["dona", "1,5", "1", { summaTiyin: null, miqdorXatosi: "Butun son kiriting" }],
  ["dona", "999999999", "999999999", { summaTiyin: null, narxXatosi: "Summa juda katta" }],
  ["dona", "1", "999999999999999", { summaTiyin: null, narxXatosi: "Summa juda katta" }],
])("a line of %s: %s at %s", (id, miqdor, narx, kutilgan) =>
  expect(hisob(id, miqdor, narx)).toMatchObject(kutilgan),
);

test("what came of a new line: a share of its sum, never more than was ordered", () => {
  const q = { ...hisob("dona", "3", "1"), summaTiyin: 100 };
  expect(["2", "1", "0", "4", "", "x"].map((m) => qabulQiymati(q, m))).toEqual([67, 33, 0, null, null, null]);
  expect(qatorlarJami([1, null]).summaTiyin).toBeNull();
  expect(qatorlarJami([Number.MAX_SAFE_INTEGER, 1]).xato).toBe("Summa juda katta");
});

test("the body names one supplier, and a batch only when there is one", () => {
  const asos = { sana: "2025-03-01", batchId: null, omborId: "o", qabul: null };
  const qatorlar = [hisob("kg", "1,5", "2")];
  expect(
    xaridTanasi({ ...asos, qatorlar, taminotchiId: YANGI_TAMINOTCHI_ID, yangiTaminotchi: " Ali " }),
  ).toEqual({
    yangiTaminotchi: "Ali",
    sana: "2025-03-01",
    warehouseId: "o",
    qabul: null,
    qatorlar: [{ productId: "kg", miqdor: "1.5", narxTiyin: 200 }],
  });
  expect(
    xaridTanasi({ ...asos, qatorlar, batchId: "b", taminotchiId: "t", yangiTaminotchi: "Ali" }),
  ).toMatchObject({ supplierId: "t", bog: { turi: "BROYLER", id: "b" } });
});

const qator = (q: Partial<XaridHujjatiQatori>): XaridHujjatiQatori => ({
  id: "q",
  nom: "Un",
  birlik: "KG",
  miqdor: 3,
  qabulMiqdor: 0,
  qaytarilganMiqdor: 0,
  summaTiyin: 100,
  narxTiyin: 33,
  narxBirligi: null,
  lotKod: null,
  ...q,
});

test("receipts and returns one after another add up to the line's sum", () => {
  expect([0, 1, 2].map((qabulMiqdor) => qatorQabuli(qator({ qabulMiqdor }), "1").tiyin)).toEqual([
    33, 34, 33,
  ]);
  const qaytgan = [0, 33, 67].map((qaytarilganSummaTiyin, qaytarilganMiqdor) =>
    qatorQaytishi(qator({ qabulMiqdor: 3, qaytarilganMiqdor, qaytarilganSummaTiyin }), "1"),
  );
  expect(qaytgan.map((q) => q.tiyin)).toEqual([33, 34, 33]);
});

test("the remainder is the default and the limit; a line received beyond its order breaks nothing", () => {
  const ochiq = qator({ miqdor: 1010, qabulMiqdor: 4, bekorMiqdor: 1 });
  expect(standartQabul(ochiq)).toBe("1005");
  expect(qatorQabuli(ochiq, "1006")).toEqual({ xato: "Qolgan 1 005", tiyin: null });
  // a sum of the server's may trail decimals
  const qisman = qator({ miqdor: 10, qabulMiqdor: 1.1 + 2.2, qaytarilganMiqdor: 0.1 + 0.2 });
  expect([standartQabul(qisman), qatorQabuli(qisman, "6,7").xato, qatorQaytishi(qisman, "3").xato]).toEqual([
    "6,7",
    null,
    null,
  ]);
  const ortiq = qator({ miqdor: 5, qabulMiqdor: 6 });
  expect(qatorQabuli(ortiq, standartQabul(ortiq))).toEqual({ xato: null, tiyin: 0 });
  expect(qatorQaytishi(ortiq, "6")).toEqual({ xato: null, tiyin: 100 });
  expect(qatorQaytishi({ ...ortiq, qaytarilganMiqdor: 5, qaytarilganSummaTiyin: 100 }, "1").tiyin).toBe(0);
  expect(qatorQaytishi(qator({ qabulMiqdor: 10, qaytarilganMiqdor: 4, miqdor: 10 }), "7").xato).toBe(
    "Xariddan ko'p qaytarib bo'lmaydi (mumkin: 6 kg)",
  );
});

test.each([
  [{ tolov: "" }, 1, false],
  [{ tolov: "0" }, 2, true],
  [{ tolov: "5" }, 2, false],
  [{ tolov: "5", kassaId: "k0" }, 2, true],
  [{ tolov: "5" }, 1, true],
  [{ tolov: "11" }, 1, false],
  [{ tolov: "0", transport: "3" }, 1, false],
  [{ tolov: "0", transport: "3", tashuvchi: "Ali" }, 1, true],
  [{ tolov: "0", transport: "x", tashuvchi: "Ali" }, 1, false],
])("ready with %j and %i accounts: %j", (matnlar, soni, tayyor) => {
  const kassalar = Array.from({ length: soni }, (_, i) => ({ id: `k${i}` }));
  const m = { qiymatTiyin: 1000, kassalar, tolovRuxsati: true };
  expect(qabulTolovi({ ...BOSH_TOLOV, ...matnlar }, m).tayyor).toBe(tayyor);
  if (!("transport" in matnlar))
    expect(qabulTolovi({ ...BOSH_TOLOV, ...matnlar }, { ...m, tolovRuxsati: false })).toMatchObject({
      tayyor: true,
      tolanganTiyin: 0,
      qarz: { qarzTiyin: 1000 },
    });
});

test("goods still come in from a supplier who holds money after a return", () => {
  const oldingi = { qabulTiyin: 5000, tolanganTiyin: 5000, qaytarilganTiyin: 4000, qaytganPulTiyin: 0 };
  const m = { qiymatTiyin: 1000, oldingi, kassalar: [{ id: "k" }], tolovRuxsati: true };
  const tayyor = (tolov: string) => qabulTolovi({ ...BOSH_TOLOV, tolov }, m).tayyor;
  expect([tayyor("0"), tayyor("1")]).toEqual([true, false]);
});
