import { describe, expect, test } from "vitest";
import { miqdorMatn } from "./miqdor";
import {
  bekorTolovMatni,
  kunJamiKeyin,
  nobudTahrirOldiXatosi,
  nobudTasirNeytral,
  yemOmborTasiri,
  yozuvAmalHolati,
  yozuvAmalKartalari,
  yozuvAmalSorovi,
  yozuvFormaXatolari,
  yozuvIzKorinishi,
  yozuvQatorBezagi,
} from "./yozuvAmali";

const kg = (x: number) => `${miqdorMatn(x)} kg`;

test("a void record and a closed one offer nothing, a corrected one both", () => {
  const vakolat = { tahrir: true, bekor: true };
  // Object.values relies on key order, so the pairs read as correct first, void second.
  const kartalar = (ochiq: boolean, holat: string, v = vakolat) =>
    Object.values(yozuvAmalKartalari({ vakolat: v, ochiq, holat }));
  expect(kartalar(true, "TUZATILGAN")).toEqual([true, true]);
  expect(kartalar(true, "AMALDAGI", { tahrir: false, bekor: true })).toEqual([false, true]);
  // Joins both pairs, so all four flags have to be false.
  expect([...kartalar(true, "BEKOR"), ...kartalar(false, "AMALDAGI")]).not.toContain(true);
});

describe("the form", () => {
  // The base is a valid correction from 12.5 to 13 with up to three decimals; each row below
  // overrides only what it tests.
  const forma = { joriy: 12.5, matn: "13", sabab: "xato yozilgan", kasr: 3 } as const;
  type Ozgarish = Partial<Parameters<typeof yozuvAmalHolati>[0]>;
  /** What is typed → whether it is ready, and what stands under the value and under the reason. */
  const koring = (o: Ozgarish, sababTegildi = true) => {
    // The override is spread last so that a row can also replace the mode, even with null.
    const holat = { ...forma, rejim: "tahrir" as const, ...o };
    const { tayyor, xato } = yozuvAmalHolati(holat);
    const xatolar = yozuvFormaXatolari({ ...holat, xato, sababTegildi });
    return [tayyor, xatolar.qiymat, xatolar.sabab];
  };

  // Being ready and showing an error are separate: an empty value or an untouched blank reason
  // blocks the form silently. "12,50" equals 12.5 by value and so counts as unchanged. A block
  // matters only in its own mode and puts no text under the fields. A reason may have 300
  // characters but not 301.
  test.each<[Ozgarish, boolean, ...ReturnType<typeof koring>]>([
    [{}, true, true, null, null],
    [{ matn: "12,50" }, true, false, "Yangi qiymat oldingisi bilan bir xil", null],
    [{ matn: "1,2345", sabab: "" }, false, false, "Ko'pi bilan 3 xona kasr", null],
    [{ matn: "", sabab: "" }, true, false, null, null],
    [{ sabab: " " }, false, false, null, null],
    [{ sabab: " " }, true, false, null, "Nima xato ketganini yozing"],
    [{ qoshimcha: () => "ko'p" }, true, false, "ko'p", null],
    [{ tahrirTosigi: "yopiq", ochirishTosigi: null }, true, false, null, null],
    [{ ochirishTosigi: "yopiq" }, true, true, null, null],
    [{ rejim: "ochirish", matn: "", sabab: "a".repeat(300) }, true, true, null, null],
    [{ rejim: "ochirish", sabab: "a".repeat(301) }, true, false, null, "Bekor qilish sababi noto'g'ri"],
    [{ rejim: "ochirish", sabab: "" }, false, false, null, null],
    [{ rejim: "ochirish", sabab: "" }, true, false, null, "Nega o'chirilganini yozing"],
    [{ rejim: "ochirish", ochirishTosigi: "kassa yopiq" }, true, false, null, null],
    [{ rejim: null }, true, false, null, null],
  ])("%j, reason touched: %j", (ozgarish, tegildi, ...kutilgan) => {
    expect(koring(ozgarish, tegildi)).toEqual(kutilgan);
  });

  test("requests", () => {
    // The spaces around the reason are there to show that it is trimmed in both kinds of request.
    const amal = { yoli: "/x/1", joriy: 10, qiymat: 12, sabab: " xato " };
    expect(yozuvAmalSorovi({ ...amal, rejim: "ochirish" })).toEqual({
      yol: "/x/1/bekor",
      tana: { sabab: "xato" },
    });
    expect(yozuvAmalSorovi({ ...amal, rejim: "tahrir" })).toEqual({
      yol: "/x/1/tuzatish",
      tana: { oldingi: 10, qiymat: 12, sabab: "xato" },
    });
    // A custom body builder replaces the default body entirely, so the old value is no longer
    // sent.
    const tuzatishTanasi = (haroratC: number, sabab: string) => ({ haroratC, sabab });
    expect(yozuvAmalSorovi({ ...amal, rejim: "tahrir", tuzatishTanasi }).tana).toEqual({
      haroratC: 12,
      sabab: "xato",
    });
  });
});

test("the history tells what changed, also of figures that the server left unrounded", () => {
  const iz = { raqam: 2, sabab: "s", kim: "Ali", yozilganSana: "2025-03-05", yozilganSoat: "08:30" };
  const korinish = (turi: string, oldingi: number | string | null, yangi: number | string | null) =>
    yozuvIzKorinishi({ ...iz, turi, oldingi, yangi }, (x) => `${x} kg`);
  // The old value arrives as a string and is still formatted as a number; in a correction only the
  // new value goes through the unit formatter.
  expect(korinish("TUZATISH", "1200.5", 7)).toEqual({
    sarlavha: "2 · Tuzatildi",
    ozgarish: "1 200,5 → 7 kg",
    sabab: "s",
    kimQachon: "Ali · 05.03.2025 08:30",
  });
  // The old figure is cut to three decimals, and a missing new value becomes a dash without a
  // unit.
  expect(korinish("TUZATISH", 1.83333333, null).ozgarish).toBe("1,833 → —");
  expect([korinish("BEKOR", 5, null).ozgarish, korinish("BEKOR", null, null).ozgarish]).toEqual([
    "5 kg edi",
    "— edi",
  ]);
  expect(yozuvIzKorinishi({ ...iz, kim: null, turi: "", oldingi: 1, yangi: 2 }, kg).kimQachon).toMatch(
    /^noma'lum/,
  );
  // "constructor" is inherited by every plain object, so a careless lookup by key would find
  // something for it.
  expect(["BEKOR", "TUZATILGAN", "constructor"].map(yozuvQatorBezagi)).toEqual([
    { chizilgan: true, belgi: "o'chirilgan" },
    { chizilgan: false, belgi: "tuzatilgan" },
    { chizilgan: false, belgi: null },
  ]);
});

test("effects on the day, the heads, the stock and the debt", () => {
  // The old amount leaves the day's total and the new one joins it: 10.2 − 0.1 + 0.3 = 10.4. An
  // unknown total counts as 0.
  expect([kunJamiKeyin(10.2, 0.1, 0.3), kunJamiKeyin(null, 5, 0)]).toEqual([10.4, -5]);
  // sums of the server
  expect([kunJamiKeyin(12.1 + 0.2, 0.1 + 0.2, 0), yemOmborTasiri(0.1 + 0.2, 0.5, kg)]).toEqual([
    12,
    "ombordan 0,2 kg olinadi",
  ]);
  // Raising 2 deaths to 6 takes 4 more from 3 live heads, which gives −1. Raising them to 5 leaves
  // exactly 0 and is allowed.
  expect([nobudTahrirOldiXatosi(3, 2, 6), nobudTahrirOldiXatosi(3, 2, 5)]).toEqual([
    "Tirik boshdan ko'p: tirik 3 bosh → −1 bo'lib qoladi",
    null,
  ]);
  // Voiding a death or lowering the number is neutral; raising it from 4 to 5 isn't.
  expect([
    nobudTasirNeytral("ochirish", 1, null),
    nobudTasirNeytral("tahrir", 5, 4),
    nobudTasirNeytral("tahrir", 4, 5),
  ]).toEqual([true, true, false]);
  // Stock moves against the record: feeding 48.5 instead of 50 returns 1.5, and an unchanged
  // amount has no effect to tell.
  expect([yemOmborTasiri(50, 48.5, kg), yemOmborTasiri(1, 1.2, kg), yemOmborTasiri(5, 5, kg)]).toEqual([
    "omborga 1,5 kg qaytadi",
    "ombordan 0,2 kg olinadi",
    null,
  ]);
  const tolov = (bekor: boolean, tiyin: number | null) => bekorTolovMatni(bekor, tiyin, (x) => `${x} t`);
  // A refund of 0 or null leaves out the amount, and without a cancelled debt there is no text
  // even for 500.
  expect([tolov(true, 0), tolov(true, null), tolov(false, 500), tolov(true, 500)]).toEqual([
    "Qarz bekor qilindi",
    "Qarz bekor qilindi",
    null,
    "Qarz bekor qilindi · 500 t qaytarildi",
  ]);
});
