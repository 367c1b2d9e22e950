/*
 * Checks the quantities, the summaries by day and customer, and the customer's page on small sales
 * worked out by hand. The builders q and h give a plain line and a plain unpaid sale, and each
 * test overrides just the fields it is about. The expected ages and delays rest on the batch and
 * the current day fixed in davr, so changing those moves results in several tests.
 */
import { describe, expect, test } from "vitest";
import {
  aniqMiqdorMatn,
  hisobKgYigma,
  hujjatMiqdori,
  hujjatTurMiqdorMatni,
  qatorHisobKgE7,
  type SavdoHujjati,
  type SavdoHujjatQatori,
  savdoKgXulosasi,
} from "./hujjatMiqdori";
import { savdoMijozSahifasi, savdoMijozTafsiloti, savdoMijozToliq } from "./mijozSavdosi";
import {
  SAVDO_NAQD_ID,
  type SavdoDavri,
  savdoKunHujjatlari,
  savdoKunlari,
  savdoOraliqMatni,
  savdoXulosasi,
} from "./savdoXulosasi";

/**
 * The plain line is 100 kg of meat at 1000 tiyin, which makes its sum of 100,000. Overrides don't
 * recompute the sum, so a test that changes the quantity keeps 100,000 unless it sets another.
 */
const q = (x: Partial<SavdoHujjatQatori> = {}): SavdoHujjatQatori => ({
  turi: "GOSHT",
  nom: "Go'sht",
  miqdor: "100",
  qaytarilganMiqdor: "0",
  bosh: null,
  vaznKg: null,
  narxTiyin: 1000,
  narxBirligi: "KG",
  summaTiyin: 100_000,
  chegirmaFoiz: null,
  foizChegirmaTiyin: null,
  ...x,
});
/**
 * Ten birds of 25 kg in all, four of them returned: six tenths of the weight and of the money
 * remain.
 */
const tirik = q({
  turi: "TIRIK",
  nom: "Tirik tovuq",
  miqdor: "10",
  qaytarilganMiqdor: "4",
  bosh: 10,
  vaznKg: "25",
  narxBirligi: "BOSH",
  chegirmaFoiz: 5,
  summaTiyin: 50_000,
});
const h = (x: Partial<SavdoHujjati> = {}): SavdoHujjati => ({
  id: "s1",
  raqam: "S-001",
  sana: "2025-03-02",
  holat: "FAOL",
  mijozId: "m1",
  jamiTiyin: 100_000,
  qaytarilganTiyin: 0,
  tolanganTiyin: 0,
  qaytganPulTiyin: 0,
  muddat: null,
  qatorlar: [q()],
  ...x,
});
/**
 * The batch is 1 day old on 20 February, so 1 March is its day 10 and the current day, 10 March,
 * its day 19.
 */
const davr: SavdoDavri = {
  rejim: "tanlangan",
  oraliq: { dan: "2025-03-01", gacha: "2025-03-03" },
  partiya: { id: "b1", kod: "B-1", boshi: "2025-02-20", boshlangichYosh: 1 },
  bugun: "2025-03-10",
};
const mijozlar = ["m1", "m2", "m3"].map((id) => ({ id, ism: `Mijoz ${id}`, telefon: "+998" }));

describe("quantities", () => {
  test("a returned share takes heads and live weight with it", () => {
    // 10 − 4 leaves 6 heads, and 25 kg × 6/10 is 15 kg, or 15,000 thousandths. The eggs add to the
    // pieces and not to the weight.
    expect(
      hujjatMiqdori({ qatorlar: [tirik, q({ turi: "TUXUM", narxBirligi: "DONA", miqdor: "30" })] }),
    ).toEqual({
      bosh: 6,
      kgMing: 15_000,
      donaMing: 30_000,
      goshtMing: 0,
      tirikMing: 15_000,
    });
  });

  test("billed weight", () => {
    const gosht = {
      yalpiMing: 100_000,
      qaytganMing: 20_000,
      chegirmaFoiz: 5,
      turi: "GOSHT",
      narxBirligi: "KG",
    };
    // 100 kg less 20 kg returned is 80 kg, or 800,000,000 in units of 1e-7 kg. Five percent of it
    // is 40,000,000, which leaves 760,000,000 to bill.
    expect(qatorHisobKgE7(gosht)).toEqual({
      yalpiE7: 800_000_000,
      chegirmaE7: 40_000_000,
      hisobE7: 760_000_000,
    });
    // Birds priced by the head keep their full weight, whatever percent the line holds.
    expect(qatorHisobKgE7({ ...gosht, turi: "TIRIK", narxBirligi: "BOSH" })!.chegirmaE7).toBe(0);
    // a third of the birds came back: the net weight is no whole number
    const ulushli = qatorHisobKgE7({ ...gosht, yalpiMing: 10_000, qaytganMing: 10_000 / 3 })!;
    expect(ulushli.chegirmaE7).toBeCloseTo(ulushli.yalpiE7 * 0.05, 3);
    // One line with 5.555 percent leaves both sums null for the whole list, instead of a sum over
    // the other line.
    expect(hisobKgYigma([h({ qatorlar: [q(), q({ chegirmaFoiz: 5.555 })] })])).toEqual({
      hisobKgE7: null,
      chegirmaKgE7: null,
    });
  });

  test("net price of a kilogram, meat first", () => {
    const qatorlar = [
      q({ turi: "MAHSULOT", miqdor: "0" }),
      { ...tirik, chegirmaTiyin: 5000 },
      q({ chegirmaTiyin: 20_000 }),
    ];
    // Meat: 100,000 − 20,000 is 80,000 over 100 kg, so 800. Live birds: 50,000 − 5,000 is 45,000,
    // six tenths of it is 27,000, and over 15 kg that makes 1800. The product has no weight, so
    // its price is null and not a division by zero.
    expect(savdoKgXulosasi([h({ qatorlar })])).toMatchObject({
      jamiKg: 115,
      narxlar: [
        { turi: "GOSHT", kg: 100, sofTiyin: 80_000, narxTiyin: 800 },
        { turi: "TIRIK", kg: 15, sofTiyin: 27_000, narxTiyin: 1800 },
        { turi: "MAHSULOT", kg: 0, narxTiyin: null },
      ],
    });
  });

  test("texts", () => {
    // Rounding is to three decimals and trailing zeros go: 20 / 3 gives 6,667, while 12.0004 and
    // 1000.00049 end up as whole numbers.
    expect([1234.5, 20 / 3, 12.0004, 1000.00049].map(aniqMiqdorMatn)).toEqual([
      "1 234,5",
      "6,667",
      "12",
      "1\u00a0000",
    ]);
    // The total of 37.8 kg isn't printed, since its two parts are.
    expect(hujjatTurMiqdorMatni({ goshtKg: 12.5, bosh: 10, tirikKg: 25.3, kg: 37.8, dona: 30 })).toBe(
      "Go'sht 12,5 kg · Tirik 10 bosh / 25,3 kg · 30 dona",
    );
  });
});

describe("summaries", () => {
  test("days, with or without the empty ones", () => {
    const kunlar = savdoKunlari([h({ tolanganTiyin: 40_000 })], davr.oraliq, davr.partiya, "har-kun");
    // 40,000 paid of 100,000 is a share of 0.4. Days without sales have a null share, not zero.
    expect(kunlar.map((k) => [k.sana, k.kun, k.belgi, k.hujjat, k.ulush])).toEqual([
      ["2025-03-01", 10, "YOQ", 0, null],
      ["2025-03-02", 11, "QARZ", 1, 0.4],
      ["2025-03-03", 12, "YOQ", 0, null],
    ]);
    // The documents come out of date order and one lies outside the range: the result must be
    // sorted and cut to the period.
    const tashqarida = [h({ sana: "2025-03-03" }), h(), h({ sana: "2025-04-01" })];
    expect(savdoKunlari(tashqarida, davr.oraliq, null, "hujjatli").map((k) => k.sana)).toEqual([
      "2025-03-02",
      "2025-03-03",
    ]);
  });

  test("customers: debtors first, sales without a customer last, cancelled ones left out", () => {
    const xulosa = savdoXulosasi(
      [
        h({ mijozId: null, tolanganTiyin: 20_000 }),
        h({ mijozId: "m1", tolanganTiyin: 120_000 }),
        h({ mijozId: "m2", jamiTiyin: 50_000 }),
        h({ mijozId: "m3", jamiTiyin: 90_000, tolanganTiyin: 40_000, sana: "2025-03-03" }),
        h({ mijozId: "yot", jamiTiyin: 1 }),
        h({ mijozId: "m2", holat: "STORNO", jamiTiyin: 900_000 }),
      ],
      mijozlar,
      davr,
    );
    // m3 and m2 owe the same 50,000, so the larger net sales put m3 first. The sale without a
    // customer owes 80,000, more than either, and still comes last.
    expect(xulosa.mijozlar.map((m) => [m.id, m.ism, m.qarzTiyin, m.holat])).toEqual([
      ["m3", "Mijoz m3", 50_000, "QARZ"],
      ["m2", "Mijoz m2", 50_000, "QARZ"],
      ["yot", "—", 1, "QARZ"],
      ["m1", "Mijoz m1", 0, "TOLANGAN"],
      ["naqd", "Mijozsiz (naqd)", 80_000, "NAQD"],
    ]);
    // m1 paid 120,000 for 100,000; the extra 20,000 tiyin is reported as 200 so'm although other
    // customers still owe money.
    expect(xulosa.jami).toMatchObject({ hujjat: 5, ogoh: "To'langan summa savdodan oshgan (200 so'm)" });
    expect(xulosa.partiya).toEqual({ id: "b1", kod: "B-1", kun: 19 });
  });

  test("returns above the sales make the net unknown and say so first", () => {
    // Returns exceed the sale by one tiyin. For the overpayment the net counts as zero, so the
    // single tiyin paid is all extra.
    const jami = savdoXulosasi([h({ qaytarilganTiyin: 100_001, tolanganTiyin: 1 })], [], davr).jami;
    expect(jami).toMatchObject({
      sofTiyin: null,
      ulush: null,
      ogoh: "Qaytarish savdodan oshgan — ma'lumot tekshirilsin; To'langan summa savdodan oshgan (0,01 so'm)",
    });
  });

  test("one day's documents", () => {
    const { jami, hujjatlar } = savdoKunHujjatlari(
      [
        h({
          mijozId: "yot",
          muddat: "2025-03-08",
          qatorlar: [
            q({ chegirmaFoiz: 5, chegirmaTiyin: 15_000 }),
            q({ turi: "JOJA", narxBirligi: "DONA", summaTiyin: 200_000, nom: "" }),
          ],
        }),
        h({ holat: "STORNO", versiya: 3 }),
      ],
      mijozlar,
      "2025-03-02",
      davr,
    );
    expect(jami.hujjat).toBe(1);
    // The chicks have the larger sum and give the kind and name, while the prices come from the
    // meat: (100,000 − 15,000) / 100 kg is 850. kgFoiz is the percent of the meat line, but
    // chegirmaFoiz is 15,000 of the 300,000 of both lines; they merely agree at 5.
    expect(hujjatlar[0]).toMatchObject({
      mijoz: "—",
      turi: "JOJA",
      nom: "—",
      kgNarxTiyin: 1000,
      sotilganNarxTiyin: 850,
      kgFoiz: 5,
      chegirmaFoiz: 5,
      holat: { kalit: "KECHIKDI", kun: 2 },
    });
    // Nothing was paid on this sale, yet being cancelled it owes nothing and so reads as TOLANGAN.
    expect(hujjatlar[1]).toMatchObject({
      bekor: true,
      qarzTiyin: 0,
      holat: { kalit: "TOLANGAN" },
      versiya: 3,
    });
  });

  test("the period in words", () => {
    // The mode \"butun\" outranks the range, which is still set in the last two cases.
    expect([
      savdoOraliqMatni(davr),
      savdoOraliqMatni({ ...davr, oraliq: { dan: "2025-03-01", gacha: "2025-03-01" } }),
      savdoOraliqMatni({ ...davr, oraliq: null }),
      savdoOraliqMatni({ ...davr, rejim: "butun" }),
      savdoOraliqMatni({ ...davr, rejim: "butun", partiya: null }),
    ]).toEqual(["01.03.2025 – 03.03.2025", "01.03.2025", "ma'lumot yo'q", "butun partiya", "butun davr"]);
  });
});

describe("a customer's page", () => {
  const tolov = (saleId: string | null, summaTiyin: number, sana: string, avans = false) => ({
    saleId,
    summaTiyin,
    sana,
    avans,
    usul: "NAQD",
  });

  test("payments, returns and what came out of the advance", () => {
    const sahifa = savdoMijozTafsiloti(
      [
        h({ tolanganTiyin: 100_000 }),
        h({ id: "s2", raqam: "S-002", tolanganTiyin: 50_000, qatorlar: [q(), tirik] }),
        h({ id: "s3", mijozId: null }),
        h({ id: "s4", holat: "STORNO" }),
      ],
      [
        tolov("s2", 30_000, "2025-03-05"),
        tolov("s2", 40_000, "2025-03-04"),
        tolov("s1", 9, "2025-03-09", true),
      ],
      [{ saleId: "s1", pulTiyin: 10_000, avansTiyin: 5_000 }],
      mijozlar[0]!,
      davr,
      new Set(["s1"]),
      new Set(["s1", "s2"]),
    );
    // The advance payment of 9 March is later but doesn't count as the last payment.
    expect(sahifa.oxirgiTolovSana).toBe("2025-03-05");
    // For s2 the listed payments make 70,000 against 50,000 paid, hence −20,000 and the warning;
    // they are listed oldest first. For s1 the advance payment isn't listed, and 100,000 paid plus
    // 10,000 and 5,000 of the return make 115,000.
    expect(sahifa.hujjatlar).toMatchObject([
      {
        id: "s2",
        tolovlar: [{ tiyin: 40_000 }, { tiyin: 30_000 }],
        avansdanTiyin: -20_000,
        ogoh: "To'lovlar ro'yxati hujjat to'lovidan katta — hujjatni tekshiring",
        tahrirMumkin: true,
        kgTahrirMumkin: false,
        kalkBor: false,
      },
      { id: "s1", tolovlar: [], avansdanTiyin: 115_000, ogoh: null, kgTahrirMumkin: true, kalkBor: true },
    ]);
    expect(sahifa.kunlar).toMatchObject([{ sana: "2025-03-02", hujjat: 2, goshtKg: 200, tirikKg: 15 }]);
  });

  test("sales without a customer have a page too; a given page is taken as it is", () => {
    const hujjatlar = [h({ mijozId: null }), h({ id: "s2" }), h({ id: "s3", holat: "STORNO" })];
    const naqd = { id: SAVDO_NAQD_ID, ism: "?", telefon: "?" };
    const sahifa = savdoMijozTafsiloti(hujjatlar, [], [], naqd, davr);
    // Only s1 has no customer. The name and phone passed in are replaced by the fixed ones.
    expect([sahifa.mijoz.ism, sahifa.mijoz.telefon, sahifa.hujjatlar.map((x) => x.id)]).toEqual([
      "Mijozsiz (naqd)",
      null,
      ["s1"],
    ]);
    const xulosa = { ...savdoMijozToliq([], davr), oxirgiTolovSana: null };
    const berilgan = savdoMijozSahifasi(hujjatlar, [], [], mijozlar[0]!, davr, xulosa);
    // With a ready summary the documents aren't filtered again: even the cancelled one and the one
    // without a customer stay.
    expect(berilgan.hujjatlar.map((x) => x.id)).toEqual(["s1", "s2", "s3"]);
  });
});
