/*
 * Builds the one-day block of a batch from a fixture of round numbers and compares its roads,
 * leftovers, warnings and texts with figures that can be worked out by hand. The fixture's profit
 * rows are typed in and don't follow the sale lines, so a case that changes the sales can't expect
 * them to agree with the day profit. That agreement is held by the property test, which takes its
 * days and profits from `kunlikTannarx` and `kunFoydalari` and feeds both sides the same random
 * sales.
 */
import fc from "fast-check";
import { describe, expect, test } from "vitest";
import { kunQosh } from "@/domain/core/sana";
import { kunFoydalari, kunlikTannarx } from "./partiyaPuli";
import {
  type KunSavdoQatori,
  lotQoldiqOgohi,
  type SavdoKunPartiyaMalumoti,
  savdoKunHisobotMatnlari,
  savdoKunPartiyaBloki,
  tovuqYoliFarqi,
} from "./savdoKuni";

const SANA = "2025-03-10";
/**
 * 200 kg of carcass for 300,000,000 tiyin, from a lot slaughtered on the same day by batch b1,
 * which puts the line on the meat road.
 */
const qator = (x: Partial<KunSavdoQatori> = {}): KunSavdoQatori => ({
  sana: SANA,
  turi: "GOSHT",
  qism: "GOSHT",
  lot: { broilerBatchId: "b1", bosh: 100, sana: SANA },
  broilerBatchId: null,
  miqdorMing: 200_000,
  vaznMing: null,
  bosh: null,
  summaTiyin: 300_000_000,
  chegirmaTiyin: null,
  foizChegirmaTiyin: null,
  chegirmaFoiz: null,
  mahsulot: null,
  ...x,
});
/**
 * The figures agree with one another: 100 heads at 2,500,000 cost 250,000,000, slaughter adds
 * 10,000,000, and sales of 300,000,000 leave 40,000,000. Overriding one field breaks that
 * agreement unless its partners change too.
 */
const malumot = (x: Partial<SavdoKunPartiyaMalumoti> = {}): SavdoKunPartiyaMalumoti => ({
  oraliq: { dan: SANA, gacha: SANA },
  kunlar: [{ sana: SANA, hodisa: { soyildi: 100, sotildi: 0 } }],
  foydalar: [
    {
      boshTannarxTiyin: 2_500_000,
      chiqqanTannarxTiyin: 260_000_000,
      foydaTiyin: 40_000_000,
      sofSavdoTiyin: 300_000_000,
      soyimTiyin: 10_000_000,
    },
  ],
  qatorlar: [qator()],
  partiyaId: "b1",
  qaytarishlar: [],
  pulKorinadi: true,
  hujjatBosh: 100,
  lotQoldiqKg: 0,
  ...x,
});
const blok = (x?: Partial<SavdoKunPartiyaMalumoti>) => savdoKunPartiyaBloki("B-1", malumot(x));

describe("the meat road", () => {
  test("one average bird", () => {
    // Of the 40,000,000 discount, 30,000,000 comes from the percent and lowers the billed weight
    // from 200 to 180 kg. The other 10,000,000 stands apart as 100,000 a head.
    const b = blok({
      qatorlar: [qator({ chegirmaTiyin: 40_000_000, foizChegirmaTiyin: 30_000_000, chegirmaFoiz: 10 })],
    });
    // The price per kilogram is 270,000,000 over 180 kg, so the percent discount leaves it at the
    // list price of 1,500,000. Profit is 2,600,000 − 2,500,000 − 100,000 = 0.
    expect(b.goshtYoli).toMatchObject({
      boshTannarxTiyin: 2_500_000,
      yalpiKg: 2,
      hisobKg: 1.8,
      chegirmaFoiz: 10,
      narxKgTiyin: 1_500_000,
      karkasTiyin: 2_700_000,
      qoshimchaChegirmaTiyin: 100_000,
      sotuvTiyin: 2_600_000,
      soyimTiyin: 100_000,
      foydaTiyin: 0,
    });
    expect(blok().goshtYoli!.jami.foydaTiyin).toBe(40_000_000);
    expect(tovuqYoliFarqi(blok())).toBe(0);
  });

  test("slaughter documents that don't match hide the figures of a bird, not the totals", () => {
    const ogoh = "So'yish hujjatlari 98 bosh, jo'ja chiqimi 100 bosh";
    // The road is taken out under its own name because its `ogohlar` must repeat the block's
    // `ogoh` word for word.
    const { goshtYoli, ...b } = blok({ hujjatBosh: 98 });
    expect(b.ogoh).toBe(ogoh);
    expect(goshtYoli).toMatchObject({
      boshTannarxTiyin: 2_500_000,
      yalpiKg: null,
      sotuvTiyin: null,
      foydaTiyin: null,
      ogohlar: [ogoh],
      jami: { foydaTiyin: 40_000_000 },
    });
  });

  test("meat still in stock hides the kilograms and makes the profit provisional", () => {
    // The sum is 0.30000000000000004 in floating point, so this also proves that the text rounds
    // it to 0,3. The price survives because it needs only what was sold, not the weight of a whole
    // bird.
    const b = blok({ lotQoldiqKg: 0.1 + 0.2 });
    expect([b.dastlabki, b.goshtYoli!.yalpiKg, b.goshtYoli!.narxKgTiyin]).toEqual([
      "Foyda dastlabki — 0,3 kg go'sht hali omborda",
      null,
      1_500_000,
    ]);
    expect(lotQoldiqOgohi(0)).toBeNull();
  });
});

test("the live road warns of heads and weights that don't fit", () => {
  const tirik = qator({
    turi: "TIRIK",
    qism: null,
    lot: null,
    broilerBatchId: "b1",
    bosh: 40,
    vaznMing: null,
  });
  // The profit row still carries 10,000,000 of slaughter cost though no head was slaughtered. With
  // no meat road to bear it, the cost has to turn up among the leftovers.
  const b = blok({
    kunlar: [{ sana: SANA, hodisa: { soyildi: 0, sotildi: 50 } }],
    hujjatBosh: 0,
    qatorlar: [tirik],
  });
  expect(b.goshtYoli).toBeNull();
  expect(b.qoldiq.yolsizSoyimTiyin).toBe(10_000_000);
  expect(b.tirikYoli!.ogohlar).toEqual([
    "Tirik sotuv 40 bosh, jo'ja chiqimi 50 bosh",
    "40 bosh tirik sotuvda vazn yozilmagan",
  ]);
});

test("what is on no road stands apart, in groups", () => {
  const mahsulot = (id: string, nom: string) => ({ id, nom, birlik: "KG" });
  // The two Jigar lines share a product and merge into one row. The lot slaughtered on the 9th
  // lies outside the one-day range and goes to O. The sale on the 12th counts on the batch's last
  // day, the 11th, which is also outside, so it appears nowhere.
  const b = blok({
    qatorlar: [
      qator({ lot: null, mahsulot: mahsulot("p1", "Jigar") }),
      qator({ lot: null, mahsulot: mahsulot("p1", "Jigar") }),
      qator({ lot: { broilerBatchId: "b1", bosh: 5, sana: "2025-03-09" } }),
      qator({ turi: "TIRIK", broilerBatchId: "b2" }),
      qator({ turi: "TUXUM", mahsulot: mahsulot("p2", "Anor") }),
      qator({ sana: "2025-03-12" }),
    ],
    kunlar: [
      { sana: "2025-03-09", hodisa: { soyildi: 0, sotildi: 0 } },
      { sana: SANA, hodisa: { soyildi: 100, sotildi: 0 } },
      { sana: "2025-03-11", hodisa: { soyildi: 0, sotildi: 0 } },
    ],
    foydalar: Array(3).fill(malumot().foydalar[0]),
  });
  // Groups come in the order Z, X, O, and inside a group a row without a name sorts as empty text,
  // ahead of Anor.
  expect(b.qoldiq.qatorlar.map((q) => [q.toplam, q.nom, q.miqdorMing, q.tiyin])).toEqual([
    ["Z", "Jigar", 400_000, 600_000_000],
    ["X", null, 200_000, 300_000_000],
    ["X", "Anor", 200_000, 300_000_000],
    ["O", null, 200_000, 300_000_000],
  ]);
  expect(b.qoldiq.boshsizGosht.yalpiE7).toBe(4_000_000_000);
});

test("hidden money is null everywhere, heads and masses stay", () => {
  const b = blok({ pulKorinadi: false, lotQoldiqKg: 5, hujjatBosh: 99 });
  // Searching the serialised block catches every key that ends in "tiyin" at any depth, so a money
  // field added later is covered without touching this test.
  const pullar = JSON.stringify(b).match(/"\w*[tT]iyin":[^,}]+/g)!;
  expect(pullar.filter((x) => !x.endsWith(":null"))).toEqual([]);
  expect([b.soyildi, b.dastlabki, b.goshtYoli!.jami.yalpiE7]).toEqual([100, null, 2_000_000_000]);
  expect(b.ogoh).not.toBeNull();
});

test("roads and the rest add up to the profit of the days, whatever was sold when", () => {
  // Days run from the 8th to the 14th while the batch lives from the 9th to the 13th, so records
  // also fall before its first day and after its last.
  const kun = fc.nat(6).map((n) => kunQosh("2025-03-08", n));
  const savdo = fc.record({
    sana: kun,
    turi: fc.constantFrom("GOSHT", "TIRIK", "TUXUM"),
    qism: fc.constantFrom("GOSHT", "JIGAR"),
    lot: fc.option(fc.record({ broilerBatchId: fc.constantFrom("b1", "b2"), bosh: fc.nat(3), sana: kun })),
    broilerBatchId: fc.constantFrom("b1", null),
    summaTiyin: fc.nat(1e9),
    chegirmaTiyin: fc.option(fc.nat(1e6)),
  });
  const chiqim = fc.record({
    sana: kun,
    bosh: fc.nat(40),
    tur: fc.constantFrom("soyildi", "sotildi", "kochdi"),
  });
  const pul = fc.record({ sana: kun, tiyin: fc.nat(1e7) });
  fc.assert(
    fc.property(
      fc.array(savdo, { maxLength: 6 }),
      fc.array(chiqim, { maxLength: 5 }),
      fc.array(pul, { maxLength: 3 }),
      fc.array(pul, { maxLength: 3 }),
      kun,
      (savdolar, chiqimlar, soyimlar, qaytarishlar, dan) => {
        // 77,777,777 of feed doesn't divide evenly among the birds, which forces fractional costs
        // per head.
        const kunlar = kunlikTannarx({
          boshlangan: "2025-03-09",
          bugun: "2025-03-13",
          kirimlar: [{ sana: "2025-03-09", bosh: 300, tiyin: 300_000_000, tur: "joja" }],
          chiqimlar: chiqimlar as { sana: string; bosh: number; tur: "soyildi" }[],
          nobudlar: [],
          xarajatlar: [{ sana: "2025-03-10", tur: "yem", tiyin: 77_777_777 }],
          davriy: [],
          qaydBor: () => true,
        });
        const qatorlar = savdolar.map((s) => qator(s));
        // Net sales for the profit rows are built from the same lines and refunds that the block
        // receives, with refunds negative here but positive in `qaytarishlar`.
        const sofSavdo = [
          ...qatorlar.map((q) => ({ sana: q.sana, tiyin: q.summaTiyin - (q.chegirmaTiyin ?? 0) })),
          ...qaytarishlar.map((q) => ({ sana: q.sana, tiyin: -q.tiyin })),
        ];
        const b = blok({
          oraliq: { dan, gacha: "2025-03-13" },
          kunlar,
          foydalar: kunFoydalari(kunlar, soyimlar, sofSavdo).qatorlar,
          qatorlar,
          qaytarishlar,
        });
        // The tolerance absorbs floating-point remainders of those fractions. A range that starts
        // on the 14th holds no day of the batch, so the difference is unknown rather than 0.
        if (dan <= "2025-03-13") expect(tovuqYoliFarqi(b)).toBeCloseTo(0, 3);
        else expect(tovuqYoliFarqi(b)).toBeNull();
      },
    ),
  );
});

test("header texts", () => {
  const sotuv = { hujjat: 3, sofTiyin: 100_000 };
  // Amounts are in tiyin, 100 to a so'm: 2,500,000 prints as 25 000, with a no-break space between
  // the digit groups.
  expect(savdoKunHisobotMatnlari({ partiya: blok(), pulKorinadi: true, sotuv, partiyasizBosh: 4 })).toEqual({
    soyildi: "100 bosh",
    sotildi: null,
    tannarx: "25\u00a0000 so'm",
    sotuv: "3 ta · 1\u00a0000 so'm",
    partiyasiz: "Partiyasiz so'yish: 4 bosh — tannarx yo'q",
    foyda: "400\u00a0000 so'm",
  });
  expect(savdoKunHisobotMatnlari({ partiya: null, pulKorinadi: false, sotuv, partiyasizBosh: 0 })).toEqual({
    soyildi: "0 bosh",
    sotildi: null,
    tannarx: "—",
    sotuv: "3 ta",
    partiyasiz: null,
    foyda: "—",
  });
});
