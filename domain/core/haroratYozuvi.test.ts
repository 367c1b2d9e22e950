/*
 * Checks the texts that people see for a single measurement, for a day and for a value being
 * typed. Two complete fixtures, olchov and kun, describe the normal case, and the tests override
 * single fields to reach the others.
 */
import { expect, test } from "vitest";
import {
  type HaroratKunJavobi,
  type HaroratOlchovi,
  haroratIzKorinishi,
  haroratJamiMatn,
  haroratKiritishNatijasi,
  haroratKunKartasi,
  haroratMeyorBelgisi,
  haroratTarixKorinishi,
  haroratTuzatishTekshiruvi,
} from "./haroratYozuvi";

/**
 * The day measured and the day written differ on purpose, so the tests show which of them appears.
 * The deviation fits the values: 23.5 − 25 = −1.5.
 */
const olchov: HaroratOlchovi = {
  id: "1",
  haroratC: 23.5,
  asliC: 21,
  sana: "2025-03-04",
  yozilganSana: "2025-03-05",
  yozilganSoat: "08:30",
  kochirilgan: false,
  bekor: false,
  tuzatilgan: true,
  yonalish: "sovuq",
  ogish: -1.5,
  holat: "sariq",
  meyorC: 25,
  kim: null,
  yoshKun: 12,
  izohBor: true,
  fotoSoni: 2,
  izlar: [],
};
/**
 * The mean has more than two decimals here, to show that rounding happens before the norm is
 * subtracted: 34.02 − 32 = 2.02.
 */
const kun: HaroratKunJavobi = {
  agregat: { ortacha: 34.016666, min: 33, max: 35, soni: 3 },
  meyorC: 32,
  yoshKun: 3,
  oraliq: { pastC: 30, yuqoriC: 34 },
  holat: "sariq",
  yonalish: "issiq",
  tashqariSoni: 1,
};

test("a measurement's row", () => {
  expect(haroratTarixKorinishi(olchov)).toMatchObject({
    qiymat: "23,5 °C",
    qiymatMatni: "21 → 23,5 °C",
    oqish:
      "Harorat 21 → 23,5 °C, tuzatilgan, Sovuq −1,5 °C, 05.03.2025 08:30, 12-kun, noma'lum, izoh bor, 2 ta foto",
  });
  // tuzatilgan is still true here, but without a first value there is no arrow and no label.
  // Voiding removes the deviation, and a record that was taken over shows its own day without a
  // time.
  expect(haroratTarixKorinishi({ ...olchov, asliC: null, bekor: true, kochirilgan: true })).toMatchObject({
    qiymatMatni: "23,5 °C",
    tuzatilgan: null,
    bekor: "o'chirilgan",
    ogish: null,
    vaqt: "04.03.2025",
    kochirilgan: "kunlik qayddan",
  });
  expect(haroratTarixKorinishi({ ...olchov, yonalish: "issiq", ogish: 2 }).ogish?.soz).toBe("Issiq +2 °C");
  // oldingi is taken out because a temperature change carries its old value in oldingiC.
  const { oldingi: _, ...iz } = {
    id: "i",
    raqam: 1,
    turi: "TUZATISH",
    oldingi: null,
    sabab: "s",
    kim: "Ali",
    yozilganSana: "2025-03-05",
    yozilganSoat: "09:00",
    oldingiC: 21,
    yangiC: 23.5,
  };
  expect(haroratIzKorinishi(iz).ozgarish).toBe("21 → 23,5 °C");
  // The two calls differ only in bekor: a voided measurement is neutral even though it lies
  // outside the norm.
  expect([
    haroratMeyorBelgisi({ meyorC: 25, bekor: true, ogish: true }).holat,
    haroratMeyorBelgisi({ meyorC: 25, bekor: false, ogish: true }).holat,
  ]).toEqual(["neytral", "ogish"]);
});

test("a day, with a mean that wasn't rounded and without any measurement", () => {
  expect(haroratKunKartasi(kun)).toEqual({
    ortacha: "34,02 °C",
    statlar: [
      { nom: "Eng past", qiymat: "33 °C" },
      { nom: "Eng yuqori", qiymat: "35 °C" },
      { nom: "Marta", qiymat: "3" },
    ],
    meyor: "Me'yor (3-kun): 32 °C",
    oraliq: "30–34 °C",
    holat: "sariq",
    holatSozi: "Issiq +2,02 °C",
    tashqari: "me'yordan tashqari 1 o'lchov",
  });
  // kun still has the state "sariq", but with no aggregate there is nothing to colour, so holat
  // has to be null.
  expect(haroratKunKartasi({ ...kun, agregat: null, yoshKun: null, tashqariSoni: 0 })).toMatchObject({
    ortacha: "—",
    meyor: "Me'yor: 32 °C",
    holat: null,
    holatSozi: null,
    tashqari: null,
  });
  // A value with a count of 0 is shown without the count, and only a missing value reads
  // "kiritilmagan".
  expect([
    haroratJamiMatn({ haroratC: null, haroratSoni: 0 }),
    haroratJamiMatn({ haroratC: 24.5, haroratSoni: 0 }),
    haroratJamiMatn({ haroratC: 24.466666, haroratSoni: 3 }),
  ]).toEqual(["kiritilmagan", "24,5 °C", "24,47 °C · 3 marta"]);
});

test("the value being typed against the norm", () => {
  // 30.2 lies 1.8 below the norm of 32, within the band of 2 degrees, so it gets a word without a
  // number.
  const qiymatlar = [null, 29.5, 30.2, 34.01].map((c) => haroratKiritishNatijasi(c, kun)?.qiymat);
  expect(qiymatlar).toEqual(["—", "Sovuq −2,5 °C", "Norma", "Issiq +2,01 °C"]);
  expect(haroratKiritishNatijasi(30, kun)?.pastSatr).toBe("oraliq 30–34 °C");
  expect(haroratKiritishNatijasi(30, { ...kun, meyorC: null })).toBeNull();
  // "285" is 28.5 typed without its decimal sign; the range check catches it.
  expect(haroratTuzatishTekshiruvi(28.5, "285", "x").xato).toBe("Harorat −40…60 °C oralig'ida bo'lsin");
});
