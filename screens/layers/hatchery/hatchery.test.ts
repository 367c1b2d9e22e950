import { describe, expect, test } from "vitest";
import type { InkubatsiyaMalumotnomasi } from "@/data/hatchery/javoblar";
import type { InkubatsiyaKorinishi } from "@/data/layers/javoblar";
import { hodisaMatni, jarayonSsot, manbalarMatni, vaqtMatn } from "./jarayon";
import { manbaMaydonlari, manbaXatosi, qoyishManbalari, tanlanganManbalar } from "./qoyishManbalari";

describe("sources of a setting", () => {
  const rezerv = { id: "7", lotokGuruhi: "A", miqdor: 250, apparat: "Inkubator 1" };
  const m: InkubatsiyaMalumotnomasi = {
    naslliLotlar: [
      { id: "1", kod: "L-1", poda: "O-03", qoldiq: 0, rezervlar: [rezerv, { ...rezerv, id: "8" }] },
      { id: "2", kod: "L-2", poda: null, qoldiq: 500, rezervlar: [{ ...rezerv, id: "9" }] },
    ],
    mijozQabullari: [{ id: "1", lot: "MX-7", mijoz: "Anvar", qoldiq: 40 }],
    apparatlar: [],
  };
  const oz = qoyishManbalari(m, "OZ");
  const yozilgan = (sonlar: Record<string, string>) =>
    Object.fromEntries(oz.map((x) => [x.kalit, { ...x, matn: sonlar[x.kalit] ?? "" }]));

  test("reserves come before the lot's free eggs, an empty lot gives only its reserves", () => {
    expect(oz.map((x) => x.kalit)).toEqual(["R:7", "R:8", "R:9", "L:2"]);
    expect(qoyishManbalari(m, "MIJOZ").map((x) => x.kalit)).toEqual(["M:1"]);
  });

  test("what was typed goes out with the id as text; what doesn't read or is 0 doesn't", () => {
    const sonlar = { "R:7": "120", "R:8": "12,5", "R:9": "0", "L:2": "1 00" };
    expect(tanlanganManbalar(manbaMaydonlari(oz, yozilgan(sonlar)))).toEqual({
      tana: [
        { rezervId: "7", miqdor: 120 },
        { eggLotId: "2", miqdor: 100 },
      ],
      sonlar: [120, 100],
      jami: 220,
    });
    expect(["", "250", "251", "12,5"].map((matn) => manbaXatosi({ maks: 250, matn }))).toEqual([
      null,
      null,
      "Ko'pi bilan 250",
      "Butun son kiriting",
    ]);
  });

  test("a source that is used up meanwhile keeps the eggs typed for it, and none else its field", () => {
    const maydonlar = manbaMaydonlari([oz[3]!], yozilgan({ "R:7": "120", "L:2": "500" }));
    expect(maydonlar.map((x) => [x.kalit, x.matn, manbaXatosi(x)])).toEqual([
      ["L:2", "500", null],
      ["R:7", "120", "Ko'pi bilan 0"],
    ]);
  });
});

describe("texts of a setting", () => {
  const korinish = (jarayon: object) => ({ jarayon }) as InkubatsiyaKorinishi;
  const eski = { bosqichNomi: "Inkubatsiya", keyingiVazifa: "Ovoskop" };

  test.each([
    [{}, "Inkubatsiya", "Ovoskop"],
    [
      { holatMatni: "Chiqarish yozilmagan", muddatiOtgan: true, muddatOtganKun: 12 },
      "Chiqarish yozilmagan · +12 kun",
      "Ovoskop",
    ],
    [{ holatMatni: "Tekshirildi", muddatiOtgan: true, muddatOtganKun: null }, "Tekshirildi", "Ovoskop"],
    [
      { holatMatni: "Tekshirildi", keyingiQadam: { matn: "Ko'chirish · bugun" } },
      "Tekshirildi",
      "Ko'chirish · bugun",
    ],
  ])("%j", (yangi, bosqichNomi, keyingiVazifa) => {
    expect(jarayonSsot(korinish({ ...eski, ...yangi })).jarayon).toMatchObject({
      bosqichNomi,
      keyingiVazifa,
    });
  });

  test("sources, instants and readings", () => {
    const manba = { id: "1", mijozLot: "M-7", onaPoda: null, tuxumPartiya: null, miqdor: 1, lotoklar: "" };
    const oziniki = { ...manba, mijozLot: null, onaPoda: "O-03", tuxumPartiya: "L-1" };
    expect([[], [manba, manba], [oziniki], [{ ...manba, mijozLot: null }]].map(manbalarMatni)).toEqual([
      "Ma'lumot yo'q",
      "Mijoz loti M-7 va lotlar",
      "O-03 · L-1",
      "Manba",
    ]);
    expect(["2024-12-31T19:00:00.000Z", "buzuq"].map(vaqtMatn)).toEqual(["01.01.2025 · 00:00", "—"]);
    const muhit = { id: "1", vaqt: "", turi: "MUHIT", haroratC: "37.5", aylantirish: "TEKSHIRILDI" };
    expect(hodisaMatni(muhit)).toBe("Muhit (qo'lda): 37,5 °C · —% · aylantirish tekshirildi");
  });
});
