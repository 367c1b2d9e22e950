import { describe, expect, test } from "vitest";
import { type AnalitikaBolimi, analitikaTanlovidan, sorovDavri, tanlovOraligi } from "./analitika";
import { analitikaKunlari, analitikaXulosasi, farqMatni } from "./analitikaKunlari";
import { analitikaKunHolatlari, kechagidanFoiz, meyorTolishi, meyorTolishiKeyin } from "./meyorHolati";
import { miqdorMatn } from "./miqdor";
import type { AnalitikaKuni } from "./turlar";

const XATO = { xato: "dan va gacha: YYYY-MM-DD (ikkalasi birga)" };

describe("period", () => {
  test.each([
    ["2024-05-10", "2024-05-01", { tur: "oraliq", dan: "2024-05-01", gacha: "2024-05-10" }],
    ["", undefined, { tur: "butun" }],
    ["2024-05-10", "", XATO],
    ["2024-5-1", "2024-05-10", XATO],
  ])("chosen from %j to %j", (dan, gacha, tanlov) => {
    expect(analitikaTanlovidan(dan, gacha)).toEqual(tanlov);
  });

  const fevral = { davr: "2024-02", dan: "2024-02-01", gacha: "2024-02-29" };
  test.each([
    [{}, fevral],
    [{ davr: "2024-13" }, fevral],
    [{ davr: "2023-02" }, { davr: "2023-02", dan: "2023-02-01", gacha: "2023-02-28" }],
    [
      { dan: "", gacha: "" },
      { davr: "hammasi", dan: null, gacha: null },
    ],
    [{ dan: "2024-02-02" }, XATO],
    [
      { dan: "2024-03-20", gacha: "2024-03-01" },
      { davr: "2024-03-01..2024-03-20", dan: "2024-03-01", gacha: "2024-03-20" },
    ],
  ])("asked for with %j", (sorov, davr) => expect(sorovDavri(sorov, "2024-02-17")).toEqual(davr));

  const birlik = { boshi: "2024-03-01", birinchiYozuv: "2024-02-27" };
  const oraliq = (dan: string, gacha: string) => ({ tur: "oraliq", dan, gacha }) as const;
  test.each([
    [{ tur: "butun" } as const, birlik, { dan: "2024-02-27", gacha: "2024-05-17" }],
    [
      { tur: "butun" } as const,
      { boshi: "2024-06-01", birinchiYozuv: null },
      { dan: "2024-05-17", gacha: "2024-05-17" },
    ],
    [oraliq("2024-01-01", "2024-02-01"), birlik, null],
    [oraliq("2024-05-01", "2024-06-01"), birlik, { dan: "2024-05-01", gacha: "2024-05-17" }],
  ])("cut to the unit's life: %j", (tanlov, hayot, natija) => {
    expect(tanlovOraligi(tanlov, "2024-05-17", hayot)).toEqual(natija);
  });
});

describe("day rows", () => {
  const manba = { birlik: "kun", boshlangan: "2024-05-01", boshlangichYosh: 1 } as const;
  const yozuv = (sana: string, miqdor: number) => ({ sana, miqdor, lahza: 0 });
  const kunlar = (bolim: AnalitikaBolimi, ...yozuvlar: ReturnType<typeof yozuv>[]) =>
    analitikaKunlari(yozuvlar, { dan: "2024-05-10", gacha: "2024-05-12" }, manba, "2024-05-12", {
      bolim,
      tirikBosh: () => 1000,
      broyler: { nasl: "Ross 308" },
    });

  test("compare with the day before the range and leave gaps empty", () => {
    const qatorlar = kunlar("yem", yozuv("2024-05-09", 10.4), yozuv("2024-05-10", 12.5));
    expect(qatorlar[0]).toEqual({
      sana: "2024-05-10",
      yosh: 10,
      jami: 12.5,
      soni: 1,
      farq: 2.1,
      bugunmi: false,
      tirikBosh: 1000,
      boshga: 13,
      boshgaFarq: 3,
      foiz: null,
      meyor: 48,
    });
    expect(qatorlar.slice(1)).toMatchObject([
      { jami: null, soni: 0, farq: null, boshga: null, boshgaFarq: null, bugunmi: false },
      { jami: null, bugunmi: true },
    ]);
    expect(analitikaXulosasi(qatorlar)).toEqual({ jami: 12.5, kiritilganKun: 1, kiritilmaganKun: 2 });
  });

  test("mortality has a percent, and nothing per head", () => {
    expect(kunlar("nobud", yozuv("2024-05-10", 2))[0]).toMatchObject({ foiz: 0.2, boshga: null, meyor: 10 });
  });
});

describe("colours", () => {
  /** Days of a section with these totals, and today after them. */
  const kunlar = (jamilar: (number | null)[], ustiga: Partial<AnalitikaKuni> = {}): AnalitikaKuni[] =>
    [...jamilar, 1].map((jami, i) => {
      const oldingi = jamilar[i - 1] ?? null;
      return {
        sana: `2024-05-0${i + 1}`,
        yosh: i,
        jami,
        soni: 1,
        farq: jami === null || oldingi === null ? null : jami - oldingi,
        bugunmi: i === jamilar.length,
        tirikBosh: null,
        boshga: null,
        boshgaFarq: null,
        foiz: null,
        meyor: null,
        ...ustiga,
      };
    });

  test.each([
    ["yem", [100, 94, 89], [null, "sariq", "qizil"]],
    ["yem", [100, 98, 98], [null, "kulrang", "yashil"]],
    ["suv", [100, 98, 98], [null, "kulrang", "sariq"]],
    ["suv", [100, 101, 101], [null, "yashil", "yashil"]],
    ["yem", [0, 5, null, 5], [null, null, null, null]],
  ] as const)("%s of %j", (bolim, jamilar, ranglar) => {
    expect(analitikaKunHolatlari(bolim, kunlar([...jamilar]))).toEqual([...ranglar, null]);
  });

  test("per head where that is known, whatever the totals say", () => {
    // fewer birds ate less in total but more each
    const kun = kunlar([50], { boshga: 110, boshgaFarq: 10, farq: -50 })[0]!;
    expect(kechagidanFoiz(kun)).toBe(10);
    expect(analitikaKunHolatlari("yem", [kun])).toEqual(["yashil"]);
  });

  test.each([
    [1, 1000, "yashil"],
    [1, 700, "sariq"],
    [2, 1000, "qizil"],
    [2, 0, null],
  ])("%i dead of %i: %s", (nobud, tirikBosh, rang) => {
    expect(analitikaKunHolatlari("nobud", kunlar([nobud], { tirikBosh, meyor: 10 }))).toEqual([rang, null]);
  });
});

test.each([
  [meyorTolishi("yem", 8, 10), { eni: 80, foiz: 80, holat: "jarayonda" }],
  [meyorTolishi("yem", 11.5, 10), { eni: 100, foiz: 115, holat: "sariq" }],
  [meyorTolishi("yem", 10.9, 10), { eni: 100, foiz: 109, holat: "yashil" }],
  [meyorTolishi("nobud", 0.5, 1), { eni: 50, foiz: 50, holat: "yashil" }],
  [meyorTolishi("nobud", 1.2, 1), { eni: 100, foiz: 120, holat: "qizil" }],
  [meyorTolishi("yem", 8, 0), null],
  [meyorTolishi("suv", 1e24, 10), null],
  [meyorTolishiKeyin("suv", null, 9, 10), { eni: 90, foiz: 90, holat: "yashil" }],
  [meyorTolishiKeyin("suv", 9, null, 10), null],
])("norm bar %#", (natija, kutilgan) => expect(natija).toEqual(kutilgan));

test.each([
  [null, "l", "—"],
  [0, "l", "= 0 l"],
  [2, "", "▲ +2"],
  [-1.5, "kg", "▼ −1,5 kg"],
])("change %s", (farq, birlik, matn) => expect(farqMatni(farq, birlik, miqdorMatn)).toBe(matn));
