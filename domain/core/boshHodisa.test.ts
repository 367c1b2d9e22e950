import { describe, expect, test } from "vitest";
import {
  boshKunJamiMatn,
  boshManfiyKuni,
  boshTarixi,
  boshTarixKunlari,
  broylerBalansi,
  broylerHodisalardan,
  kunBoshiTirikBosh,
  sanaOxiriTovuqSoni,
  tarixQisqartmasi,
  tarixYigindisi,
} from "./boshHodisa";
import type { BoshHodisasi, BoshHodisaTuri } from "./turlar";

const h = (turi: string, bosh: number, kun: number, lahza = 0, jins?: string): BoshHodisasi => ({
  turi: turi as BoshHodisaTuri,
  bosh,
  sana: `2025-03-${String(kun).padStart(2, "0")}`,
  lahza,
  jins,
});
const kelish = { keldi: 1000, sana: "2025-03-01", lahza: 0 };
// Out of order on purpose: the 2nd of March holds a loss before the move that follows it.
const hodisalar = [
  h("NOBUD", 0, 5),
  h("KOCHIRILIB_KELDI", 100, 2, 20),
  h("NOBUD", 30, 2, 10),
  h("SARALANDI", 5, 1, 1),
  h("TIRIK_SOTILDI", 900, 4),
];

describe("balans", () => {
  test("culled heads count once, inside the dead ones", () => {
    const jamlar = broylerHodisalardan(1000, hodisalar);
    expect(jamlar).toMatchObject({ keldi: 1000, nobud: 35, saralandi: 5, kochirilibKeldi: 100 });
    expect(broylerBalansi(jamlar)).toMatchObject({ kirim: 1100, chiqim: 935, tirikBosh: 165, togrimi: true });
  });

  test("a negative balance names its figures; unknown parts make it unknown, absent ones don't", () => {
    const jamlar = { keldi: 1000, nobud: 30, tirikSotildi: 900, soyildi: 100 };
    expect(broylerBalansi(jamlar)).toMatchObject({
      tirikBosh: -30,
      nobudUlush: 3,
      togrimi: false,
      ogohlantirishlar: ["Tirik bosh manfiy (-30). Chiqim (1030) kirimdan (1000) ko'p — qaydni tekshiring."],
    });
    expect(broylerBalansi({ ...jamlar, saralandi: null })).toMatchObject({ tirikBosh: null, togrimi: false });
  });

  test.each([
    [h("constructor", 1, 1), "Noma'lum bosh hodisasi: constructor"],
    [h("NOBUD", 1.5, 1), "Bosh noto'g'ri: 1.5"],
  ])("a broken event throws", (hodisa, xato) => {
    expect(() => broylerHodisalardan(1, [hodisa])).toThrow(xato);
    expect(() => boshTarixi(null, [hodisa])).toThrow(xato);
  });
});

describe("tarix", () => {
  test("runs by day and moment, newest first, and keeps 0 free of a sign", () => {
    const qatorlar = boshTarixi(kelish, hodisalar);
    expect(qatorlar.map((q) => [q.turi, q.ozgarish, q.oldin, q.keyin])).toEqual([
      ["NOBUD", 0, 165, 165],
      ["TIRIK_SOTILDI", -900, 1065, 165],
      ["KOCHIRILIB_KELDI", 100, 965, 1065],
      ["NOBUD", -30, 995, 965],
      ["SARALANDI", -5, 1000, 995],
      ["KELDI", 1000, null, 1000],
    ]);
    expect(boshTarixi({ ...kelish, keldi: 0 }, [h("NOBUD", 2, 1)])).toMatchObject([
      { oldin: null, keyin: -2 },
    ]);
    expect(tarixYigindisi(qatorlar).natija).toBe(165);
  });

  test("live heads at the start of a day", () => {
    const boshida = kunBoshiTirikBosh(kelish, hodisalar);
    const kunlar = ["2025-02-28", "2025-03-01", "2025-03-02", "2025-03-03", "2025-03-04", "2025-04-01"];
    expect(kunlar.map(boshida)).toEqual([null, 1000, 995, 1065, 1065, 165]);
    expect(kunBoshiTirikBosh(null, [h("NOBUD", 1, 3)])("2025-03-03")).toBeNull();
  });

  test("only a day that ends below zero is reported", () => {
    const tushib = [h("SOYILDI", 1001, 2, 1), h("KOCHIRILIB_KELDI", 1, 2, 2)];
    expect(boshManfiyKuni(kelish, tushib)).toBeNull();
    expect(boshManfiyKuni(kelish, [...tushib, h("NOBUD", 3, 6), h("NOBUD", 3, 7)])).toEqual({
      sana: "2025-03-06",
      tirik: -3,
    });
  });

  test("hens of a past day leave roosters and unknown kinds out", () => {
    const keyingi = [
      h("NOBUD", 5, 3),
      h("KOCHIRILIB_KELDI", 20, 4),
      h("NOBUD", 7, 4, 0, "XOROZ"),
      h("?", 9, 4),
    ];
    expect(sanaOxiriTovuqSoni(100, keyingi, "2025-03-02")).toBe(85);
    expect(sanaOxiriTovuqSoni(100, keyingi, "2025-03-04")).toBe(100);
    expect(sanaOxiriTovuqSoni(10, keyingi, "2025-03-02")).toBeNull();
  });

  test("days with their totals in the order of the kinds", () => {
    const kunlar = boshTarixKunlari(
      boshTarixi(kelish, hodisalar),
      { dan: "2025-03-01", gacha: "2025-03-02" },
      "2025-03-01",
      1,
    );
    expect(kunlar.map((k) => [k.sana, k.partiyaKuni, boshKunJamiMatn(k.jami, String)])).toEqual([
      ["2025-03-02", 2, "chiqim 30 · ko'chirib keldi 100"],
      ["2025-03-01", 1, "keldi 1000 · saralandi 5"],
    ]);
  });

  test("folds only when at least two rows disappear", () => {
    const qatorlar = Array.from({ length: 7 }, (_, i) => ({ turi: i < 5 ? "NOBUD" : "SOYILDI", bosh: i }));
    expect(tarixQisqartmasi(qatorlar.slice(1))).toMatchObject({ yashirin: null, pastki: null });
    expect(tarixQisqartmasi(qatorlar)).toEqual({
      yuqori: qatorlar.slice(0, 4),
      yashirin: {
        soni: 2,
        turlar: [
          { turi: "NOBUD", bosh: 4 },
          { turi: "SOYILDI", bosh: 5 },
        ],
      },
      pastki: qatorlar[6],
    });
  });
});
