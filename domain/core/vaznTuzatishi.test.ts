import { describe, expect, test } from "vitest";
import {
  type VaznOlchovi,
  vaznBekorHolati,
  vaznIzMatni,
  vaznOlchovSatri,
  vaznOrtachaG,
  vaznOrtachaMatni,
  vaznTahrirBoshlangich,
  vaznTuzatishHolati,
} from "./vaznTuzatishi";

type Olchov = Pick<VaznOlchovi, "usul" | "olchanganBosh" | "jamiVaznKg" | "tortishlar">;
const guruh: Olchov = { usul: "GURUH", olchanganBosh: 10, jamiVaznKg: 12.5, tortishlar: [] };
const tortishlar = [1.2, 1.3, 1.25].map((kg, i) => ({ tartib: i + 4, kg }));
const yakka: Olchov = { usul: "YAKKA", olchanganBosh: 3, jamiVaznKg: 3.75, tortishlar };

/** As a server that keeps decimals sends it. */
const matnli: Olchov = {
  ...yakka,
  jamiVaznKg: "3.750",
  tortishlar: tortishlar.map(({ tartib, kg }) => ({ tartib, kg: kg.toFixed(3) })),
};

const tuzat = (olchov: Olchov, ozgarish: object = {}) =>
  vaznTuzatishHolati({ ...vaznTahrirBoshlangich(olchov), olchov, sabab: " abc ", ...ozgarish });

describe("a correction", () => {
  test("sends what changed, with the numbers it was made against", () => {
    const holat = tuzat(guruh, { jami: "12,6" });
    const oldingi = { olchanganBosh: 10, jamiVaznKg: 12.5 };
    expect(holat).toMatchObject({ tayyor: true, xato: null, turi: null });
    expect(holat.tana).toEqual({ jamiVaznKg: 12.6, oldingi, sabab: "abc" });
    expect(vaznOlchovSatri(holat.keyin!)).toBe("12,6 kg · 10 bosh · 1,26 kg");
    expect(tuzat(guruh, { bosh: "9" }).tana).toEqual({ olchanganBosh: 9, oldingi, sabab: "abc" });
  });

  test("of single weighings lists them all; their number is the heads", () => {
    const holat = tuzat(yakka, { tortishlar: ["0,1", "0,2", "1,25"], bosh: "99" });
    expect(holat.keyin).toMatchObject({ bosh: 3, jamiKg: 1.55 });
    expect(holat.tana).toEqual({
      tortishlar: [
        { tartib: 4, kg: 0.1 },
        { tartib: 5, kg: 0.2 },
        { tartib: 6, kg: 1.25 },
      ],
      oldingi: { olchanganBosh: 3, jamiVaznKg: 3.75 },
      sabab: "abc",
    });
    // the total stays, two birds change places
    expect(tuzat(yakka, { tortishlar: ["1,3", "1,2", "1,25"] }).tayyor).toBe(true);
    expect(tuzat({ ...yakka, usul: "GURUH" }, { bosh: "30" }).tana).toMatchObject({ olchanganBosh: 30 });
  });

  test.each<[Olchov, object, string, string]>([
    [guruh, { jami: "12,50" }, "ozgarmadi", "Sonlar o'sha-o'sha — hech narsa o'zgarmadi"],
    [matnli, {}, "ozgarmadi", "Sonlar o'sha-o'sha — hech narsa o'zgarmadi"],
    [guruh, { jami: "12,6", sabab: " ab " }, "sabab", "Nima xato ketganini yozing (kamida 3 harf)"],
    [guruh, { bosh: "10,5" }, "qiymat", "Bosh: Butun son kiriting"],
    [guruh, { bosh: "" }, "qiymat", "Necha bosh tortildi — yozing"],
    [guruh, { bosh: "0" }, "qiymat", "O'lchangan bosh 0 dan katta bo'lsin"],
    [guruh, { jami: "1,2345" }, "qiymat", "Jami kg: Ko'pi bilan 3 xona kasr"],
    [guruh, { jami: " " }, "qiymat", "Jami necha kg — yozing"],
    [guruh, { jami: "0" }, "qiymat", "Jami vazn 0 dan katta bo'lsin"],
    [yakka, { tortishlar: ["1", "0", "1"] }, "qiymat", "2-tortish 0 dan katta bo'lsin"],
    [yakka, { tortishlar: ["1", "", "1"] }, "qiymat", "2-tortish bo'sh qoldi"],
    [yakka, { tortishlar: ["1", "x", "1"] }, "qiymat", "2-tortish: Faqat son kiriting"],
  ])("refusal %#", (olchov, ozgarish, turi, xato) => {
    expect(tuzat(olchov, ozgarish)).toMatchObject({ tayyor: false, turi, xato, tana: null });
  });
});

test("a void needs a reason of one letter", () => {
  expect([" ", "a".repeat(301), "x "].map((sabab) => vaznBekorHolati(sabab))).toEqual([
    { tayyor: false, xato: "Nega o'chirayotganingizni yozing", tana: null },
    { tayyor: false, xato: "Bekor qilish sababi noto'g'ri", tana: null },
    { tayyor: true, xato: null, tana: { sabab: "x" } },
  ]);
});

test.each([
  ["BEKOR", null, "12.5", null, "12,5 kg edi — o'chirildi"],
  ["BEKOR", null, null, null, "— edi — o'chirildi"],
  ["TUZATISH", "olchanganBosh", "10", "12", "Bosh: 10 → 12"],
  ["TUZATISH", "jamiVaznKg", "1200.5", 7, "Jami: 1 200,5 kg → 7 kg"],
  ["TUZATISH", "tortishlar", "[1.2,1.3]", "[1.2,1.4]", "Tortishlar: 1,2 · 1,3 → 1,2 · 1,4"],
  ["TUZATISH", "tortishlar", null, "[1.23456]", "Tortishlar:  → —"],
  ["TUZATISH", "joy", "ESHIK", null, "ESHIK → —"],
])("history of %s %s", (turi, maydon, oldingi, yangi, matn) => {
  expect(vaznIzMatni({ turi, maydon, oldingi, yangi })).toBe(matn);
});

test("the mean is shown from its unrounded grams", () => {
  expect([vaznOrtachaMatni(vaznOrtachaG(1, 0)), vaznOrtachaMatni(999.6), vaznOrtachaMatni(1254.9)]).toEqual([
    "—",
    "1,00 kg",
    "1,25 kg",
  ]);
});
