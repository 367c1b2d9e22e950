/*
 * Checks the meat-for-feed percent of batches and their totals, the reasons given when there is
 * none, and the texts for masses and formulas. The `partiya` builder gives a finished batch with
 * 1500.5 kg of feed and 700.25 kg of meat.
 */
import { describe, expect, test } from "vitest";
import {
  foizdanUlush,
  GOSHT_OLINMAGAN_SABABI,
  massaMatn,
  massaMatnE7,
  type SamaradorlikPartiyasi,
  samaradorlik,
  samaradorlikFoizMatn,
  samaradorlikFormulasi,
  samaradorlikFormulasiE7,
  sotuvChegirmaE7,
} from "./goshtSamaradorligi";

const partiya = (p: Partial<SamaradorlikPartiyasi> = {}): SamaradorlikPartiyasi => ({
  id: "1",
  kod: "B-1",
  yemSarflari: ["1000", "500.5"],
  goshtKirimlari: ["700.25"],
  sotuvlar: [],
  omborHarakatlari: [],
  boqishDavomEtadi: false,
  ...p,
});
const sotuv = { miqdorMing: 120_000, qaytarilganMing: 20_000, foiz: 10 };
const tirikSotilgan = partiya({ kod: "B-2", goshtKirimlari: null });

describe("samaradorlik", () => {
  test("meat for the feed, billed kilograms only", () => {
    // Of 120 kg sold 20 came back, so 10% is taken off 100 kg: 10 kg, or 100,000,000 in E7. That
    // leaves 690.25 kg of the meat obtained and 90 kg of the meat sold to set against the feed.
    const { qatorlar, jami, yakuniymi } = samaradorlik([partiya({ sotuvlar: [sotuv] })]);
    expect(qatorlar[0]).toMatchObject({
      yemMing: 1_500_500,
      olinganMing: 700_250,
      sotilganMing: 100_000,
      chegirmaE7: 100_000_000,
      olinganHisobE7: 6_902_500_000,
      omborMing: 0,
    });
    expect(jami.olingan.foiz).toBeCloseTo(46.0013, 4);
    expect(jami.sotilgan.foiz).toBeCloseTo(5.998, 4);
    expect(yakuniymi).toBe(true);
  });

  // An empty feed list means nothing was entered, while "0" is an entered zero; each has its own
  // reason. Missing meat is explained by whether the batch is still being fed.
  test.each([
    [tirikSotilgan, GOSHT_OLINMAGAN_SABABI],
    [{ ...tirikSotilgan, boqishDavomEtadi: true }, "Go'sht chiqishi hali tasdiqlanmagan"],
    [partiya({ yemSarflari: [] }), "Yem sarfi kiritilmagan — foiz hisoblanmaydi"],
    [partiya({ yemSarflari: ["0"] }), "Sarflangan yem 0 — foiz hisoblanmaydi"],
  ])("says why there is no percent (%#)", (p, sabab) => {
    expect(samaradorlik([p]).qatorlar[0]!.olingan).toEqual({ foiz: null, sabab });
  });

  test("the totals name the batches that have no percent", () => {
    // B-1 is still being fed but has meat, so only B-2 is named. The feed of both still adds up, 2
    // × 1,500,500, while one unknown meat figure makes that total unknown.
    const { jami, joriyPartiyalar, yakuniymi } = samaradorlik([
      partiya({ boqishDavomEtadi: true }),
      tirikSotilgan,
    ]);
    expect(jami.olingan).toEqual({ foiz: null, sabab: `B-2: ${GOSHT_OLINMAGAN_SABABI}` });
    expect([jami.olinganMing, jami.yemMing, joriyPartiyalar, yakuniymi]).toEqual([
      null,
      3_001_000,
      ["B-1"],
      false,
    ]);
    expect(samaradorlik([])).toMatchObject({
      jami: { yemMing: null, sotilgan: { sabab: "Partiya tanlanmagan" } },
      yakuniymi: false,
    });
  });

  test("an impossible percent is a fault of the data, not a zero", () => {
    // The 100000 in the message is the quantity after returns.
    expect(() => sotuvChegirmaE7([{ ...sotuv, foiz: 5.555 }])).toThrow(
      "Samaradorlik: sotuv kg chegirmasi noto'g'ri (yalpi 100000, foiz 5.555)",
    );
  });
});

test("texts", () => {
  // Tonnes begin at 1,000,000 thousandths, so 999,999 stays in kilograms. Trailing zeros are
  // dropped, and the minus is the typographic sign, not a hyphen.
  expect([123_456, 12_345_600, 1_250_000, 999_999, -1500, 0, null].map(massaMatn)).toEqual([
    "123,456 kg",
    "12,3456 t",
    "1,25 t",
    "999,999 kg",
    "\u22121,5 kg",
    "0 kg",
    "Ma'lumot yo'q",
  ]);
  expect([123_456_789, 25_005_000_000].map(massaMatnE7)).toEqual(["12,3456789 kg", "2,5005 t"]);
  expect([45.678, 45.6, 45, null].map(samaradorlikFoizMatn)).toEqual([
    "45,68%",
    "45,6%",
    "45%",
    "Ma'lumot yetarli emas",
  ]);
  // Both scales must give the same text: 7,002,500,000 in E7 is the same 700.25 kg.
  const formula = "700,25 kg ÷ 1,5005 t × 100 = 46,67%";
  expect(samaradorlikFormulasi(700_250, 1_500_500)).toBe(formula);
  expect(samaradorlikFormulasiE7(7_002_500_000, 1_500_500)).toBe(formula);
  expect(samaradorlikFormulasi(700_250, 0)).toBeNull();
  expect([150, -5, 40, null].map(foizdanUlush)).toEqual([1, 0, 0.4, null]);
});
