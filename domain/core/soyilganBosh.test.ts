/*
 * Covers the day's slaughtered heads, the grams of by-product per bird that follow from them, and
 * the texts made of both. Lots are built by a helper whose default is a sold sale of 100 birds
 * from batch p1, so a case spells out just what differs.
 */
import { expect, test } from "vitest";
import {
  kunBoshTanla,
  kunSoyilganBosh,
  qismAnalitikaKunSarlavha,
  qismAnalitikaQatorMatn,
  qismAnalitikasi,
  qismBoshMaydoni,
  qismKgBoshG,
  type SoyishLoti,
  soyildiBoshXatosi,
} from "./soyilganBosh";

const lot = (id: string, ustiga: Partial<SoyishLoti> = {}): SoyishLoti => ({
  id,
  sana: "2024-05-10",
  bosh: 100,
  usul: "SAVDO",
  holat: "SOTILDI",
  broilerBatchId: "p1",
  ...ustiga,
});

test("heads slaughtered in a day", () => {
  expect(kunBoshTanla(120, 30)).toEqual({ bosh: 150, manba: "SAVDO", savdo: 120, qolda: 30 });
  expect(kunBoshTanla(0, 30)).toMatchObject({ bosh: 30, manba: "QOLDA" });
  // Neither a fraction nor a negative is a count, so both become 0, and a total of 0 is reported
  // as null.
  expect(kunBoshTanla(12.5, -3)).toEqual({ bosh: null, manba: null, savdo: 0, qolda: 0 });
  const lotlar = [
    lot("a"),
    lot("b", { holat: "OCHIQ" }),
    lot("c", { usul: "QOLDA", bosh: 7 }),
    lot("d", { usul: "TAROZI" }),
  ];
  // Sales give 100 from lot a plus the 5 passed in. Lot b isn't sold yet, and d has a method that
  // is counted on neither side.
  expect(kunSoyilganBosh(lotlar, 5)).toMatchObject({ savdo: 105, qolda: 7 });
});

test.each([
  [null, "So'yilgan bosh sonini kiriting"],
  [2.5, "So'yilgan bosh butun son bo'lsin"],
  [0, "So'yilgan bosh 0 dan katta bo'lsin"],
  [1_000_001, "So'yilgan bosh juda katta (≤ 1 000 000)"],
  [1_000_000, null],
])("typed heads %s", (bosh, xato) => expect(soyildiBoshXatosi(bosh)).toBe(xato));

test("a by-product line is spread over the heads of its slaughter", () => {
  const qator = {
    qism: "JIGAR",
    lotId: "t1",
    kg: 8,
    savdoSoyishIds: ["s1"],
    kunBosh: kunBoshTanla(400, 0),
    taroziSoyishlar: [
      { id: "t1", bosh: 200 },
      { id: "t2", bosh: 0 },
    ],
  };
  // 8 kg over the 200 birds of t1 is 40 g each; through the sale s1 the same 8 kg is spread over
  // the day's 400 birds, 20 g each.
  expect(qismBoshMaydoni(qator)).toEqual({ bosh: 200, manba: "LOT", kgBoshG: 40 });
  expect(qismBoshMaydoni({ ...qator, lotId: "s1" })).toEqual({ bosh: 400, manba: "SAVDO", kgBoshG: 20 });
  for (const yoq of [{ lotId: "t2" }, { lotId: null }, { qism: "GOSHT" }]) {
    expect(qismBoshMaydoni({ ...qator, ...yoq })).toBeNull();
  }
  expect(qismKgBoshG("JIGAR", "12,5", 250)).toBe(50);
});

test("by-products of a batch by day", () => {
  const lotlar = [
    lot("a"),
    lot("b"),
    lot("c", { broilerBatchId: null, sana: "2024-05-11", holat: "OCHIQ" }),
    lot("d", { broilerBatchId: "p2" }),
    lot("e", { usul: "TAROZI" }),
  ];
  const q = (qism: string, lotId: string | null, kg: string) => ({ qism, lotId, kg });
  const qatorlar = [
    q("YANGI", "a", "1"),
    q("JIGAR", "a", "5"),
    q("JIGAR", "b", "2,5"),
    q("GOSHT", "a", "100"),
    q("OYOQ", "c", "3"),
    q("JIGAR", "d", "9"),
    q("JIGAR", "e", "9"),
    q("JIGAR", null, "9"),
  ];
  // On 10 May the heads are those of a, b and d, though d belongs to another batch: 7.5 kg over
  // 300 birds is 25 g. The lines of d and e and the one without a lot drop out. Lot c is still
  // open, so its day has weights but no heads. YANGI isn't a known product and sorts last,
  // although it was entered first.
  expect(qismAnalitikasi(lotlar, qatorlar, "p1")).toEqual([
    {
      sana: "2024-05-11",
      bosh: null,
      manba: null,
      partiya: [],
      partiyasiz: [{ qism: "OYOQ", kg: "3", kgBoshG: null }],
    },
    {
      sana: "2024-05-10",
      bosh: 300,
      manba: "SAVDO",
      partiya: [
        { qism: "JIGAR", kg: "7.5", kgBoshG: 25 },
        { qism: "YANGI", kg: "1", kgBoshG: 3 },
      ],
      partiyasiz: [],
    },
  ]);
});

test("by-products in words", () => {
  const kun = { sana: "2024-03-07", bosh: 120, manba: "QOLDA" } as const;
  expect(qismAnalitikaKunSarlavha(kun)).toBe("07.03 · kun jami 120 bosh (chiqim: so'yildi)");
  expect(qismAnalitikaKunSarlavha({ ...kun, bosh: null })).toBe("07.03 · so'yilgan bosh kiritilmagan");
  expect(qismAnalitikaQatorMatn({ qism: "JIGAR", kg: "7.5", kgBoshG: 85 })).toEqual({
    nom: "Jigar",
    qiymat: "7,5 kg · 0,085 kg/bosh",
  });
  // reckoned by the server
  const kg = String(0.1 + 0.2);
  // The sum is 0.30000000000000004, so the text must be rounded; 2.5 g is 0.0025 kg and rounds up
  // to 0,003.
  expect(qismAnalitikaQatorMatn({ qism: "JIGAR", kg, kgBoshG: 2.5 }).qiymat).toBe("0,3 kg · 0,003 kg/bosh");
});
