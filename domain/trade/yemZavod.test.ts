import { describe, expect, test } from "vitest";
import {
  bpFoizMatn,
  type IshlabChiqarish,
  ishlabChiqarishBalansi,
  retseptNormallashtir,
  retseptSolishtir,
  xomashyoQiymati,
} from "./yemZavod";

test.each([
  [1250, "12,5%"],
  [1205, "12,05%"],
  [1200, "12%"],
  [5, "0,05%"],
  [-50, "\u22120,5%"],
  [123_456, "1234,56%"],
])("%d bp is %s", (bp, matn) => expect(bpFoizMatn(bp)).toBe(matn));

describe("recipe", () => {
  const retsept = (...foizlar: (number | null)[]) =>
    foizlar.map((foizReja, i) => ({ productId: `p${i}`, foizReja }));
  test.each([
    [retsept(60, 39.5), "Jami 99,5% — 100% bo'lishi kerak (0,5% yetmaydi)"],
    [retsept(60, 40.25), "Jami 100,25% — 100% bo'lishi kerak (0,25% ortiqcha)"],
    [retsept(12.345, 87.655), "Foiz 0,01 aniqlikda kiritilsin"],
    [retsept(null), "Foiz kiritilmagan"],
    [[...retsept(50), ...retsept(50)], "Xomashyo retseptda ikki marta yozilgan"],
  ])("refused %#", (r, xato) => expect(() => retseptNormallashtir(r)).toThrow(xato));

  test("exactly the limit is allowed, strangers come last", () => {
    const normal = retseptNormallashtir(retsept(60, 40));
    const fakt = (...kg: number[]) => kg.map((x, i) => ({ productId: `p${i}`, kgGramm: BigInt(x) * 1000n }));
    expect(retseptSolishtir(normal, fakt(620, 380))).toMatchObject({
      qatorlar: [{ farqBp: 200 }, { farqBp: -200 }],
      ogohlar: [],
    });
    expect(retseptSolishtir(normal, fakt(621, 379)).ogohlar).toHaveLength(2);
    expect(retseptSolishtir(normal, fakt(600, 390, 10)).qatorlar[2]).toEqual({
      productId: "p2",
      rejaBp: 0,
      faktBp: 100,
      farqBp: 100,
      chegaradanOshdi: false,
    });
  });
});

describe("production run", () => {
  const ish: IshlabChiqarish = {
    xomashyo: [
      { productId: "a", kgGramm: 600_000n, havza: { gramm: 1_000_000n, qiymatTiyin: 4_000_000n } },
      { productId: "b", kgGramm: 400_000n, havza: { gramm: 1_000_000n, qiymatTiyin: 2_500_000n } },
    ],
    yem: [
      { productId: "x", kgGramm: 660_000n },
      { productId: "y", kgGramm: 330_000n },
    ],
    kapital: [{ tiyin: 100_000n }],
    yoqotishGramm: 10_000n,
    retsept: null,
  };

  test("values the feed to the tiyin", () => {
    const n = ishlabChiqarishBalansi(ish);
    expect(n).toMatchObject({ jamiQiymatTiyin: 3_500_000n, retseptFarqi: null, ogohlar: [] });
    expect(n.xomashyoQatorlari.map((q) => q.qiymatTiyin)).toEqual([2_400_000n, 1_000_000n]);
    expect(n.yemQatorlari.map((q) => q.qiymatTiyin)).toEqual([2_333_333n, 1_166_667n]);
    const havza = { gramm: 3n, qiymatTiyin: 1n };
    expect([xomashyoQiymati(1n, havza), xomashyoQiymati(2n, havza)]).toEqual([0n, 1n]);
  });

  test("warns of a large loss", () => {
    const yem = [{ productId: "x", kgGramm: 850_000n }];
    expect(ishlabChiqarishBalansi({ ...ish, yem, yoqotishGramm: 150_000n }).ogohlar).toEqual([
      { tur: "YOQOTISH_KOP", yoqotishBp: 1500, chegaraBp: 1000 },
    ]);
  });

  test.each<[Partial<IshlabChiqarish>, string, string]>([
    [{ yoqotishGramm: null }, "YOQOTISH_KIRITILMAGAN", "0 yozing"],
    [
      { yoqotishGramm: 10_500n },
      "Z2_BALANS",
      "Xomashyo − yo'qotish ≠ yem: -500 g farq — yo'qotish qatoriga yozing",
    ],
    [
      { xomashyo: [{ ...ish.xomashyo[0]!, havza: null, kgGramm: 1_000_000n }] },
      "NARXSIZ_KIRIM",
      "Narxli kirim yo\u2018q",
    ],
    [{ yem: [ish.yem[0]!, ish.yem[0]!] }, "YEM_TAKROR", "ikki marta"],
  ])("refused %#", (ozgarish, kod, matn) => {
    const xato = expect.objectContaining({ kod, message: expect.stringContaining(matn) });
    expect(() => ishlabChiqarishBalansi({ ...ish, ...ozgarish })).toThrow(xato);
  });
});
