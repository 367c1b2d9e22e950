import { expect, test } from "vitest";
import type { Buyurtma, BuyurtmaQatori } from "@/data/sales/buyurtmaJavoblari";
import type { SavdoMalumotnomasi } from "@/data/sales/javoblar";
import { BOSH_BUYURTMA, buyurtmaHisobi, buyurtmaTanasi } from "./buyurtmaHisobi";
import { holatNishoni, kunNishoni, qatorQiymati } from "./buyurtmaMatnlari";
import {
  BOSH_TOPSHIRISH,
  type TopshirishKiritmasi,
  topshirishHisobi,
  topshirishTaklifi,
  topshirishTanasi,
} from "./topshirish";

const TUXUM = {
  id: "TX",
  turi: "TUXUM",
  nom: "Tuxum",
  boshMing: 5000,
  izoh: "dona",
  productId: "t",
} as const;
const GOSHT = {
  id: "LOT",
  turi: "GOSHT",
  nom: "Lot",
  boshMing: 90_000,
  izoh: "kg",
  productId: "g",
  lotId: "l",
};
const PODA = {
  id: "P",
  turi: "TIRIK",
  nom: "T-7",
  boshMing: 900_000,
  izoh: "bosh",
  flockId: "f",
  jins: "XOROZ",
};
const d = {
  mijozlar: [],
  manbalar: [TUXUM, GOSHT, PODA],
  kassalar: [{ id: "naqd", nom: "Naqd", qoldiqTiyin: null }],
  kelgusiJojalar: [{ id: "i1", kod: "INK-1", chiqishRejaSana: "2026-01-10" }],
} as unknown as SavdoMalumotnomasi;

test.each([
  [{ tanlovId: "TX", miqdor: "5" }, { tayyor: true }],
  [
    { tanlovId: "TX", miqdor: "6" },
    { tayyor: false, miqdorXatosi: "Bo'sh qoldiq 5" },
  ],
  [{ tanlovId: "TX", miqdor: "2,5" }, { tayyor: false }],
  [{ tanlovId: "KELGUSI:i1", miqdor: "99999" }, { tayyor: true }],
  [{ tanlovId: "TX", miqdor: "5", narx: "0" }, { tayyor: false }],
  [{ tanlovId: "TX", miqdor: "5", avans: "12,345" }, { tayyor: false }],
  [
    { tanlovId: "TX", miqdor: "5", avans: "100" },
    { tayyor: true, kassaId: "naqd" },
  ],
  [
    { tanlovId: "KELGUSI:i1", miqdor: "999999999999999", narx: "999999999999" },
    { tayyor: false, narxXatosi: "Summa juda katta" },
  ],
])("a new order of %j", (farq, kutilgan) => {
  const k = { ...BOSH_BUYURTMA, mijozId: "m", narx: "1000", sana: "2026-01-01", ...farq };
  expect(buyurtmaHisobi(k, d)).toMatchObject(kutilgan);
});

test("what an order sends: decimals with a point, heads of live birds, no account without an advance", () => {
  const tanasi = (farq: object) => {
    const k = { ...BOSH_BUYURTMA, mijozId: "m", narx: "1000", sana: "2026-01-01", ...farq };
    return buyurtmaTanasi(k, buyurtmaHisobi(k, d));
  };
  expect(tanasi({ tanlovId: "LOT", miqdor: "12,345", avans: "0" })).toMatchObject({
    avansTiyin: 0,
    kassaId: null,
    qatorlar: [{ turi: "GOSHT", productId: "g", lotId: "l", miqdor: "12.345", narxTiyin: 100_000 }],
  });
  expect(tanasi({ tanlovId: "P", miqdor: "7" })).toMatchObject({
    avansTiyin: null,
    qatorlar: [{ turi: "TIRIK", flockId: "f", jins: "XOROZ", bosh: "7", narxBirligi: "BOSH" }],
  });
  expect(tanasi({ tanlovId: "KELGUSI:i1", miqdor: "7" }).qatorlar).toEqual([
    { turi: "JOJA", incubationBatchId: "i1", miqdor: "7", narxTiyin: 100_000 },
  ]);
});

const qator = (q: Partial<BuyurtmaQatori>): BuyurtmaQatori => ({
  id: "q",
  turi: "TUXUM",
  nom: "Tuxum",
  miqdor: 1500,
  topshirilgan: 300,
  bekorMiqdor: 0,
  narxTiyin: 150_000,
  narxBirligi: "DONA",
  kelgusi: false,
  ...q,
});
const buyurtma = (qatorlar: BuyurtmaQatori[], yana: Partial<Buyurtma> = {}) =>
  ({ holat: "QISMAN", qatorlar, qolganAvansTiyin: 0, qoldiqTiyin: 180_000_000, ...yana }) as Buyurtma;
const hisob = (b: Buyurtma, k: Partial<TopshirishKiritmasi>, partiyaYoq = false) =>
  topshirishHisobi(
    b,
    { ...BOSH_TOPSHIRISH, qabulQiluvchi: "Ali", ...k },
    { kassalar: d.kassalar, partiyaYoq },
  );

test("a delivery suggests all that is open, keeps what was typed, and splits the money", () => {
  const b = buyurtma([qator({}), qator({ id: "k", turi: "JOJA", kelgusi: true })]);
  const taklif = topshirishTaklifi(BOSH_TOPSHIRISH, b);
  expect(taklif).toMatchObject({ miqdorlar: { q: "1200" }, olinadi: "1800000" });
  expect(hisob(b, taklif)).toMatchObject({ tayyor: false, summaTiyin: 180_000_000 });
  expect(hisob(b, { ...taklif, qabulQiluvchi: "Ali" })).toMatchObject({
    tayyor: true,
    kassaId: "naqd",
    bolinish: { qarzTiyin: 0 },
  });
  // Emptied is typed, too: neither the goods nor the money come back with the sheet
  for (const q of ["5", ""]) {
    const yozilgan = { ...taklif, miqdorlar: { q }, olinadi: "" };
    expect(topshirishTaklifi(yozilgan, b)).toEqual(yozilgan);
  }
  // the advance pays first: what is asked for beyond the rest is refused
  const avansli = { ...b, qolganAvansTiyin: 100_000_000 };
  expect(hisob(avansli, { miqdorlar: { q: "1200" }, olinadi: "800000" })).toMatchObject({ tayyor: true });
  expect(hisob(avansli, { miqdorlar: { q: "1200" }, olinadi: "800001" })).toMatchObject({ tayyor: false });
  expect(hisob(b, { miqdorlar: { q: "1200" } }, true).tayyor).toBe(false);
});

test("live birds by the kilogram are worth what they weigh", () => {
  const b = buyurtma([qator({ turi: "TIRIK", narxBirligi: "KG", narxTiyin: 3_200_000 })]);
  expect(hisob(b, { miqdorlar: { q: "100" } }).qatorlar[0]?.xato).toBe("Kg narxlashda tirik vazn majburiy");
  const k = { ...BOSH_TOPSHIRISH, qabulQiluvchi: " Ali ", miqdorlar: { q: "100" }, vaznlar: { q: "250,5" } };
  const h = hisob(b, k);
  expect(h.summaTiyin).toBe(801_600_000);
  expect(topshirishTanasi(k, h, null)).toEqual({
    qabulQiluvchi: "Ali",
    tolanganTiyin: 0,
    kassaId: null,
    qatorlar: [{ lineId: "q", miqdor: "100", vaznKg: "250.5" }],
  });
  expect(hisob(b, { miqdorlar: { q: "1201" }, vaznlar: { q: "9" } }).qatorlar[0]?.xato).toBe(
    "Buyurtmadan ko'p topshirib bo'lmaydi (qoladi 1200)",
  );
});

test("what several deliveries add up to is no exact decimal", () => {
  const gosht = qator({ turi: "GOSHT", narxBirligi: "KG", miqdor: 1, topshirilgan: 0.1 + 0.2 });
  expect(topshirishTaklifi(BOSH_TOPSHIRISH, buyurtma([gosht])).miqdorlar).toEqual({ q: "0,7" });
  expect(qatorQiymati(gosht)).toBe("0,3/1 kg");
});

test("badges", () => {
  expect([-3, 0, 1, 5, null].map((n) => kunNishoni(n)?.matn)).toEqual([
    "3 kun o'tdi",
    "Bugun",
    "Ertaga",
    "5 kun",
    undefined,
  ]);
  expect(holatNishoni({ holat: "TOPSHIRILDI", qatorlar: [{ bekorMiqdor: 2 }] }).matn).toBe(
    "Topshirildi · qisman bekor",
  );
  expect(qatorQiymati(qator({ bekorMiqdor: 200 }))).toBe("300 topshirildi · 200 bekor");
});
