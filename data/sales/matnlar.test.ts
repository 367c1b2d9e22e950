/*
 * Pins exact outputs of the sales tab's request paths, chips, prices, discounts and edit history.
 * Expectations are largely literal strings, so a changed space, minus sign or rounding fails here.
 * The customer's documents come from the shared fixture, whose current day is fixed, while other
 * tests cast partial objects to reach the branches for absent and null fields. No test changes
 * shared state, so their order doesn't matter.
 */
import { expect, test } from "vitest";
import type { MijozHujjati, SavdoKunHujjati, SavdoTarixi, TarixIzi } from "./javoblar";
import {
  heroKgYolagi,
  hisobKgMatni,
  hujjatChiplari,
  hujjatHolatChipi,
  hujjatKgPlitkalari,
  hujjatPulChegirmasi,
  hujjatSarlavhasi,
  kgNarxSatrlari,
  mijozHeroManbai,
  narxBirligiMatni,
} from "./mijozMatnlari";
import { fixtureHujjatlari, SAVDO_MIJOZ_FIXTURE } from "./mijozNamunasi";
import {
  hujjatChegirmaMatni,
  hujjatNarxMatni,
  kunChipEni,
  kunChiplari,
  kunChipMatni,
  sarlavhaOsti,
  ulushFoizMatni,
} from "./savdoMatnlari";
import { tahrirChipiMatni, tarixQiymatMatni, tarixVaqtMatni, tarixYozuvlari } from "./tarixMatnlari";
import { savdoKunSorovi, savdoMijozSorovi, savdoXulosaSorovi } from "./yollar";

test("paths carry only what is set", () => {
  expect(savdoXulosaSorovi(null, { tur: "butun" })).toBe("/savdo/xulosa");
  const davr = { tur: "oraliq", dan: "2026-03-01", gacha: "2026-03-05" } as const;
  expect(savdoXulosaSorovi("b", davr)).toBe("/savdo/xulosa?partiya=b&dan=2026-03-01&gacha=2026-03-05");
  expect(savdoKunSorovi(null, "2026-03-05")).toBe("/savdo/kun?sana=2026-03-05");
  // The id is encoded, or its slash would split the path. A start without an end adds no range.
  expect(savdoMijozSorovi({ id: "a/b", dan: "2026-03-01" })).toBe("/savdo/mijoz/a%2Fb");
});

test("the day strip and its subtitle", () => {
  // 29 February 2024 is a Thursday and 5 March 2025 a Wednesday. Month 13 fails the range check
  // and gives the dash.
  expect(["2024-02-29", "2025-03-05", "2025-13-01"].map(kunChipMatni)).toEqual([
    { kun: "29", hafta: "pa" },
    { kun: "5", hafta: "ch" },
    { kun: "—", hafta: "" },
  ]);
  // A row of zero width keeps the least chip width. At 300, floor(306 / 48) = 6 chips, each (300 −
  // 5 × 6) / 6 = 45 wide.
  expect([0, 300].map((en) => kunChipEni(en, 42, 6))).toEqual([42, 45]);
  // The index serves as the day's number, and 0 turns into null, so the first day has none.
  const kunlar = ["2025-01-10", "2025-02-10", "2025-02-11"].map((sana, i) => ({ sana, kun: i || null }));
  expect(kunChiplari(kunlar)).toEqual([
    { kun: "10", osti: "yan", yorliq: "10 ju, yanvar" },
    { kun: "10", osti: "fev", yorliq: "10 du, 1-kun, fevral" },
    { kun: "11", osti: "se", yorliq: "11 se, 2-kun, fevral" },
  ]);
  // Without January the strip lies within one month, so the weekday returns and the month leaves
  // the label.
  expect(kunChiplari(kunlar.slice(1))[0]).toEqual({ kun: "10", osti: "du", yorliq: "10 du, 1-kun" });
  const partiya = { id: "b", kod: "B-7", kun: 35 };
  const butun = { dan: "2025-02-06", gacha: "2025-03-12", matn: "butun partiya" };
  expect(sarlavhaOsti(partiya, butun, null)).toBe("B-7 · butun partiya · 35-kun");
  expect(sarlavhaOsti(partiya, butun, { sana: "2025-03-05", kun: 28 })).toBe("B-7 · 5-mart · 28-kun");
  expect(sarlavhaOsti(null, null, null)).toBe("butun davr");
  // 62.5 rounds up to 63, and shares outside 0 to 1 are clamped before rounding.
  expect([0.625, 0.624, 1.7, -0.2, null].map(ulushFoizMatni)).toEqual(["63%", "62%", "100%", "0%", "—"]);
});

test("prices and discounts of a day's document", () => {
  // The cast leaves kgNarxTiyin out, and its absence leads to sotilganNarxTiyin: 100 tiyin, or 1
  // so'm.
  const h = { turi: "GOSHT", sotilganNarxTiyin: 100, kgFoiz: null } as SavdoKunHujjati;
  expect(hujjatNarxMatni({ ...h, kgNarxTiyin: 2_850_050 })).toBe("28\u00a0500,50/kg");
  // null is the server's answer, an absent field isn't
  expect([hujjatNarxMatni({ ...h, kgNarxTiyin: null }), hujjatNarxMatni(h)]).toEqual([null, "1/kg"]);
  expect(hujjatChegirmaMatni({ ...h, kgFoiz: 2.5, chegirmaFoiz: 3 })).toBe("−2,5 %");
  expect([3.333, 0.04].map((chegirmaFoiz) => hujjatChegirmaMatni({ ...h, chegirmaFoiz }))).toEqual([
    "−3,3%",
    null,
  ]);
});

test("a customer's documents, paid, late and not yet due", () => {
  // Documents arrive newest first, the reverse of the fixture's declaration. That of 12 March:
  // 45.5 kg × 34 000 = 1 547 000, less 2.5% = 1 508 325.
  const [yangi, kech, tolangan] = fixtureHujjatlari(null);
  expect([yangi, kech, tolangan].map((h) => hujjatChiplari(h!).map((c) => c.matn))).toEqual([
    ["qarz 1\u00a0508\u00a0325", "muddat 26.03"],
    ["qarz 1\u00a0360\u00a0000", "muddat o'tdi 2 kun"],
    ["to'langan · 05.03"],
  ]);
  // paid by an advance: the due date may still stand
  expect(hujjatHolatChipi({ ...kech!, qarzTiyin: 0 }).matn).toBe("To'landi");
  expect(hujjatSarlavhasi(kech!)).toBe("S-0008 · 08.03 · Go'sht");
  expect(hujjatKgPlitkalari(tolangan!)).toMatchObject({ olingan: "120", hisob: "117,6", foiz: "−2 %" });
  const kun = mijozHeroManbai(SAVDO_MIJOZ_FIXTURE, "2026-03-05");
  expect(kgNarxSatrlari(kun, true)).toMatchObject([{ miqdor: "120 kg", bog: "×" }]);
  expect([narxBirligiMatni(3_400_000, "KG"), narxBirligiMatni(null, "KG")]).toEqual(["so'm/kg", ""]);
});

test("a customer's weights: on the scale, billed, and unknown", () => {
  // An answer without umumiy leaves hisobKgE7 undefined, which hides the bar; null in the next
  // case shows it as undetermined.
  const m = { ...mijozHeroManbai({ jami: { kg: 100 } } as never, null), goshtKg: 100, tirikKg: 0 };
  expect(heroKgYolagi(m)).toBeNull();
  expect(heroKgYolagi({ ...m, hisobKgE7: null })).toMatchObject({ tarozida: "100", aniqlanmadi: true });
  expect(heroKgYolagi({ ...m, hisobKgE7: 975_000_000, chegirmaKgE7: 25_000_000 })).toMatchObject({
    hisobga: "97,5",
    chegirma: "−2,5 kg chegirma",
    chegirmaUlush: 0.025,
  });
  expect(hisobKgMatni(975_000_000.4)).toBe("≈97,5");
  // Money by weight seldom comes out even
  const narxlar = [{ turi: "GOSHT", kg: 3, narxTiyin: 3_400_000.33 }];
  expect(kgNarxSatrlari({ ...m, narxlar }, false)).toMatchObject([{ narxSon: "34\u00a0000" }]);
  expect(mijozHeroManbai({ kunlar: [] } as never, "2026-03-05")).toMatchObject({ yoq: true, sofTiyin: 0 });
});

// Of 80 000 tiyin, 50 000 from percents leaves 30 000, or 300 so'm. An equal sum leaves nothing to
// add, and zero keeps the whole discount under its plain name.
test.each([
  [50_000, { nom: "Qo'shimcha chegirma", qiymat: "−300" }],
  [80_000, null],
  [0, { nom: "Chegirma", qiymat: "−800" }],
])("a discount of which the lines' percents make %i", (foizChegirmaTiyin, kutilgan) => {
  const qatorlar = [{ turi: "GOSHT", narxBirligi: "KG", foizChegirmaTiyin }] as MijozHujjati["qatorlar"];
  expect(hujjatPulChegirmasi({ chegirma: { tiyin: 80_000, foiz: null }, qatorlar })).toEqual(kutilgan);
});

test("an edit and the fields that it changed are one entry of the history", () => {
  const iz = (maydon: string, versiya: number, i: Partial<TarixIzi> = {}): TarixIzi => ({
    maydon,
    versiya,
    yorliq: "Narx",
    tur: "tiyin",
    oldingi: "500000",
    yangi: "400000",
    kim: "Botir",
    qachon: "2026-10-19T04:30:00.000Z",
    sabab: "xato",
    ...i,
  });
  // Five traces and two versions fold into three entries, newest first. The edit carries the
  // surplus of version 2: 200 tiyin, written as 2.
  const tarix: SavdoTarixi = {
    raqam: "S-0001",
    izlar: [
      iz("bekor", 1),
      iz("tahrir", 1),
      iz("narxTiyin", 2),
      iz("x", 2, { tur: "tizim" }),
      iz("bekor", 2),
    ],
    versiyalar: [
      { versiya: 1, kim: "Botir", yaratildi: "2026-10-18T04:30:00.000Z", jamiTiyin: 1000, ortiqcha: null },
      {
        versiya: 2,
        kim: "Botir",
        yaratildi: "2026-10-19T04:30:00.000Z",
        jamiTiyin: 800,
        ortiqcha: { summaTiyin: 200, usul: "QAYTARISH", kassaId: "k" },
      },
    ],
  };
  const yozuvlar = tarixYozuvlari(tarix, () => "Kassa");
  expect(yozuvlar.map((y) => [y.turi, y.farqlar.length, y.ortiqcha])).toEqual([
    ["bekor", 0, null],
    ["tahrir", 1, "Ortiqcha 2 → kassadan qaytarildi (Kassa)"],
    ["yaratildi", 0, null],
  ]);
  // 04:30 UTC reads 09:30, five hours ahead, and the role is lowercased.
  expect(tarixVaqtMatni({ ...yozuvlar[1]!, rol: "Menejer" })).toBe("19.10 · 09:30 · menejer");
});

// Unreadable values don't throw: a bad date becomes a dash, while a bad amount and broken JSON
// come back as they were.
test.each([
  ["foiz", "2.5", "2,5 %"],
  ["sana", "abc", "—"],
  ["tiyin", "abc", "abc"],
  ["matn", '{"nom":"Jigar","miqdor":"2.50"}', "Jigar 2,5"],
  ["matn", "{}", "—"],
  ["matn", "{buzuq", "{buzuq"],
])("a changed %s %j reads %j", (tur, matn, kutilgan) => {
  expect(tarixQiymatMatni(tur, matn)).toBe(kutilgan);
});

test("the mark of an edited document", () => {
  expect(tahrirChipiMatni({ versiya: 1, tahrirSana: "2026-10-18" })).toBeNull();
  expect(tahrirChipiMatni({ versiya: 2, tahrirSana: "2026-10-18" })).toBe("tahrirlangan · 18.10");
  // 20:00 UTC is already 01:00 of the next day five hours ahead, while a bare date isn't shifted.
  expect(tahrirChipiMatni({ versiya: 2, tahrirSana: "2026-10-18T20:00:00Z" })).toBe("tahrirlangan · 19.10");
});
