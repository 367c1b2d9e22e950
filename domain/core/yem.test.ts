import { describe, expect, test } from "vitest";
import {
  keyingiYemFazasi,
  partiyaJoriyYemi,
  partiyaSoyishKuni,
  type YemTuri,
  yemFazasiKalit,
  yemOraligi,
  yemTuriFazasi,
} from "./yemFazasi";
import {
  berishFoizi,
  istemolPasayishi,
  partiyaYemIstemoli,
  silosSsenariylari,
  yemTurBalansi,
} from "./yemIstemoli";
import {
  yemMeyoriDavomli,
  yemPrognozHolati,
  yemPrognozKun,
  yemTugashSana,
  yemTuzatishKoef,
  yemZaxiraMatni,
} from "./yemPrognozi";

describe("forecast by the norm", () => {
  const partiya = { tirikBosh: 1000, yoshBugun: 5, meyorG: [100] };

  test.each([
    [250, 1, 0, 2.5, 100],
    [250, 1.2, 0, 2.083, 120],
    [250, 1, 20, 2.083, 120],
    [200, 1, 0, 2, 100],
    [36_500, 1, 0, 365, 100],
    [36_499.9, 1, 0, 364.999, 100],
    [-5, 1, 0, 0, 100],
  ])("%d kg, factor %d, %d kg extra: %d days", (kg, koef, qoshimcha, kun, bugungiSarfKg) => {
    expect(yemPrognozKun(kg, [partiya], undefined, koef, qoshimcha)).toEqual({ kun, bugungiSarfKg });
  });

  test("unknown stock, and batches that eat nothing", () => {
    expect(yemPrognozKun(null, [partiya])).toBeNull();
    expect(yemPrognozKun(10, [{ ...partiya, yoshBugun: -1 }])).toBeNull();
    const bosh = [{ ...partiya, tirikBosh: 0 }];
    expect(yemPrognozHolati(null, bosh)).toEqual({ kun: null, bugungiSarfKg: 0, ehtiyojYoq: true });
    expect(yemPrognozHolati(120, bosh, undefined, 1, 50)).toEqual({
      kun: 2.4,
      bugungiSarfKg: 50,
      ehtiyojYoq: false,
    });
    expect(yemPrognozHolati(10, [])).toBeNull();
  });

  test("a norm reaches back over empty days and on past its table", () => {
    const jadval = [null, null, 20, null, 40, null];
    expect([0, 3, 5, 6, 2.5].map((yosh) => yemMeyoriDavomli(jadval, yosh))).toEqual([20, 40, null, 40, null]);
  });

  test("factor, end date and texts", () => {
    const koef = (faktKg: number | null, meyorKg = 100) => yemTuzatishKoef([{ faktKg, meyorKg }]);
    expect([90, 300, 10, null].map((f) => koef(f))).toEqual([0.9, 1.5, 0.5, 1]);
    expect([2.5, -1, null].map((k) => yemTugashSana("2024-06-09", k))).toEqual(["2024-06-11", null, null]);
    expect(yemZaxiraMatni(" ", 3.7, "2024-06-09")).toBe("Yem 3 kunga yetadi (09.06)");
    expect(yemZaxiraMatni("Rost", -2, null)).toBe("Rost 0 kunga yetadi");
  });
});

describe("phases", () => {
  const yem = (productId: string, templateKey: string | null, fazaKalit: string | null = null): YemTuri => ({
    productId,
    nom: productId,
    templateKey,
    fazaKalit,
  });
  const start = yem("start", "feed.broyler.start");
  const rost = yem("rost", null, "feed.broyler.grow");
  const finish = yem("finish", "feed.broyler.finish");
  const tuxum = yem("tuxum", "feed.tuxumchi.layer", "feed.broyler.grow");

  test("the feed that a batch eats now", () => {
    expect(yemTuriFazasi(tuxum)).toBeNull();
    const joriy = (yosh: number, yemlar: YemTuri[], oxirgi: string | null) =>
      partiyaJoriyYemi(yosh, yemlar, oxirgi)?.productId ?? null;
    expect(joriy(15, [start, tuxum, rost], "start")).toBe("rost");
    expect(joriy(15, [start, tuxum], "start")).toBe("start");
    expect(joriy(15, [tuxum], null)).toBe("tuxum");
    expect(joriy(15, [start, tuxum], null)).toBeNull();
    expect(joriy(24, [rost, yem("rost2", "feed.broyler.grow")], "rost2")).toBe("rost2");
  });

  test("the ages at which it eats a feed", () => {
    expect(yemOraligi(30, "rost", finish, 38)).toEqual({ dan: 25, gacha: 38 });
    expect(yemOraligi(5, null, rost, 20)).toEqual({ dan: 11, gacha: 20 });
    expect(yemOraligi(30, "tuxum", tuxum, 38)).toEqual({ dan: 30, gacha: 38 });
    expect(yemOraligi(30, null, tuxum, 38)).toBeNull();
    expect([partiyaSoyishKuni(45), partiyaSoyishKuni(42), partiyaSoyishKuni(30, 35)]).toEqual([52, 42, 35]);
    expect(keyingiYemFazasi(yemFazasiKalit("feed.broyler.finish")!)).toBeNull();
  });
});

describe("consumption", () => {
  const kunlar = (...faktlar: (number | null)[]) => faktlar.map((faktKg) => ({ faktKg, meyorKg: 100 }));
  test.each([
    [kunlar(100, 100, 100, 100, 80, 80, 80), 15, { oldingi: 1, oxirgi: 0.8, foiz: 20, pasaydi: true }],
    [kunlar(100, 100, 90, 90, 90), 15, { oldingi: 1, oxirgi: 0.9, foiz: 10, pasaydi: false }],
    [kunlar(80, 80, 100, 100, 100), 15, { oldingi: 0.8, oxirgi: 1, foiz: -25, pasaydi: false }],
    [kunlar(100, 100, 100, 100, null, null, 80), 15, null],
    [kunlar(80, 80, 80), 15, null],
  ])("drop %#", (qatorlar, chegara, pasayish) => {
    expect(istemolPasayishi(qatorlar, chegara)).toEqual(pasayish);
  });

  test("scenarios stay within the bounds of the factor", () => {
    const pasayish = { oldingi: 1.7, oxirgi: 0.4, foiz: 76.5, pasaydi: true };
    expect(silosSsenariylari(1.1, pasayish)).toEqual({ tiklansa: 1.5, hozirgi: 0.5 });
    expect(silosSsenariylari(1.1, { ...pasayish, pasaydi: false })).toEqual({ tiklansa: 1.1, hozirgi: 1.1 });
  });

  test("where the stock of a feed went", () => {
    const h = (turi: "KIRIM" | "CHIQIM", hujjatTuri: string, miqdor: number) => ({
      turi,
      hujjatTuri,
      miqdor,
    });
    expect(
      yemTurBalansi([
        h("KIRIM", "PURCHASE", 1200),
        h("CHIQIM", "PURCHASE_BEKOR", 200),
        h("CHIQIM", "FEED_USE", 300),
        h("KIRIM", "FEED_USE_BEKOR", 50),
        h("CHIQIM", "TRANSFER", 20),
      ]),
    ).toEqual({ olindiKg: 1000, berildiKg: 250, chiqarildiKg: 20, qoldiqKg: 730 });
    expect([berishFoizi(2, 3), berishFoizi(5, 0)]).toEqual([66.7, null]);
  });

  test("per bird, while the heads of every feeding are known", () => {
    const q = (productId: string, kg: string, tirik: number | null) => ({ productId, kg, tirik });
    const { turlar, jami } = partiyaYemIstemoli([
      q("2", "120", 1000),
      q("2", "130", 1000),
      q("1", "0", null),
      q("1", "50", 0),
    ]);
    expect([...turlar]).toEqual([
      ["2", { kg: 250, gBosh: 250 }],
      ["1", { kg: 50, gBosh: null }],
    ]);
    expect(jami).toEqual({ kg: 300, gBosh: null });
  });
});
