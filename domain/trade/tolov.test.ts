/*
 * These tests cover money moving against debts and accounts: spreading a payment over open
 * documents, recognising the server's refusal, checking a transfer, and warning of a short
 * balance. Amounts are in tiyin, while the messages show soʻm, so 20000 over the debt reads as
 * 200. A property test checks that no tiyin is lost or made up in the spread.
 */
import fc from "fast-check";
import { describe, expect, test } from "vitest";
import { MINUS } from "@/domain/core/matn";
import {
  kassaMinusOgohi,
  mablagYetarliXatosi,
  mijozQarzdanOrtiqmi,
  otkazmaXatosi,
  taminotchiTolovPrevyu,
  tolovPrevyu,
} from "./tolov";

/**
 * The open debt is 800 in all; the closed document in the middle must be skipped by the spread and
 * refused when ticked.
 */
const qarzlar = [
  { id: "A", qarzTiyin: 300 },
  { id: "yopiq", qarzTiyin: 0 },
  { id: "B", qarzTiyin: 500 },
];
const juftlar = (taqsimot: { id: string; summaTiyin: number }[]) =>
  taqsimot.map((q) => `${q.id}${q.summaTiyin}`).join(" ");

describe("a payment over open documents", () => {
  // Ticking B for 600 pays its 500 first and leaves 100 for A, and ticking it twice changes
  // nothing. At 850 the 50 beyond the debt becomes the advance.
  test.each<[number, string | string[] | null, string, number, number]>([
    [600, null, "A300 B300", 0, 200],
    [600, "B", "B500 A100", 0, 200],
    [600, ["B", "B", "A"], "B500 A100", 0, 200],
    [800, null, "A300 B500", 0, 0],
    [850, null, "A300 B500", 50, 0],
  ])("%d with %j ticked", (summa, tanlangan, taqsimot, avansTiyin, qoladiTiyin) => {
    const prevyu = tolovPrevyu(qarzlar, summa, true, tanlangan);
    expect({ ...prevyu, taqsimot: juftlar(prevyu.taqsimot) }).toEqual({
      xato: null,
      taqsimot,
      avansTiyin,
      qoladiTiyin,
    });
  });

  // Several faults share one shape of answer: no spread, no advance, and the whole debt still
  // open. A fractional amount is refused like a missing one.
  test.each([
    [0, null, "To'lov summasini kiriting"],
    [1.5, null, "To'lov summasini kiriting"],
    [100, "yopiq", "Tanlangan hujjat bo'yicha ochiq qarz yo'q"],
    [100, "C", "Tanlangan hujjat bo'yicha ochiq qarz yo'q"],
    [20800, null, "To'lov qarzdan 200 so'm ko'p — ortiqchasini avans sifatida yozishni tanlang"],
  ])("%d with %j ticked is refused, the debt stays", (summa, tanlangan, xato) => {
    expect(tolovPrevyu(qarzlar, summa, false, tanlangan)).toEqual({
      xato,
      taqsimot: [],
      avansTiyin: 0,
      qoladiTiyin: 800,
    });
  });

  test("a supplier takes no advance", () => {
    expect(taminotchiTolovPrevyu(qarzlar, 600, null)).toEqual(tolovPrevyu(qarzlar, 600, true, null));
    // The payment is first spread as if an advance were allowed, closing all 800; the refusal then
    // has to add that 800 back to what is left.
    expect(taminotchiTolovPrevyu(qarzlar, 20800, null)).toEqual({
      xato: "Qarzdan ko'p — summani qarz miqdorigacha kamaytiring (ortiqcha: 200 so'm)",
      taqsimot: [],
      avansTiyin: 0,
      qoladiTiyin: 800,
    });
  });

  // Negative and zero debts are generated too. They count as nothing owed, hence the `Math.max` in
  // the expected total.
  test("payment = closed debt + advance; debt = closed + left", () => {
    fc.assert(
      fc.property(
        fc.array(fc.integer({ min: -1000, max: 1e12 })),
        fc.integer({ min: 1, max: 1e13 }),
        (summalar, tolov) => {
          const hujjatlar = summalar.map((qarzTiyin, i) => ({ id: String(i), qarzTiyin }));
          const { taqsimot, avansTiyin, qoladiTiyin } = tolovPrevyu(hujjatlar, tolov, true, null);
          const yopilgan = taqsimot.reduce((jami, q) => jami + q.summaTiyin, 0);
          expect(yopilgan + avansTiyin).toBe(tolov);
          expect(yopilgan + qoladiTiyin).toBe(summalar.reduce((jami, q) => jami + Math.max(0, q), 0));
        },
      ),
    );
  });
});

test("the server's refusal of a payment above the debt is known by code or wording", () => {
  // The text comes from the preview itself, so a change to its wording that breaks the recognition
  // fails here.
  const xabar = tolovPrevyu(qarzlar, 900, false, null).xato;
  expect(mijozQarzdanOrtiqmi("MIJOZ_QARZDAN_ORTIQ", null)).toBe(true);
  expect(mijozQarzdanOrtiqmi("NOTOGRI", xabar)).toBe(true);
  expect([mijozQarzdanOrtiqmi("NOTOGRI", "Summa noto'g'ri"), mijozQarzdanOrtiqmi("NOTOGRI", 5)]).toEqual([
    false,
    false,
  ]);
  // The wording counts only together with the code "NOTOGRI"; under another code the same text is
  // not taken for this refusal.
  expect(mijozQarzdanOrtiqmi("BOSHQA", xabar)).toBe(false);
});

test("transfers report the first fault", () => {
  // Each row below breaks this valid transfer, some in two places, to show which check comes
  // first.
  const togri = { manbaId: "a", manzilId: "b", summaTiyin: 5, komissiyaTiyin: 0 };
  expect(
    [
      togri,
      { ...togri, manbaId: null, manzilId: null },
      { ...togri, manzilId: null },
      { ...togri, manzilId: "a", summaTiyin: 0 },
      { ...togri, summaTiyin: null, komissiyaTiyin: -1 },
      { ...togri, komissiyaTiyin: 0.5 },
    ].map(otkazmaXatosi),
  ).toEqual([
    null,
    "Qayerdan — hisobni tanlang",
    "Qayerga — hisobni tanlang",
    "Manba va manzil hisob bir xil bo'lmaydi",
    "Summa 0 dan katta bo'lsin",
    "Komissiya manfiy bo'lmaydi",
  ]);
});

test("accounts short of money", () => {
  // 300 out of 100 leaves -200 tiyin, shown as -2 so'm.
  expect(kassaMinusOgohi(300, 100)).toBe("Kassada 1 so'm bor — saqlansa -2 so'm bo'ladi (minus)");
  expect([kassaMinusOgohi(100, 100), kassaMinusOgohi(0, -5), kassaMinusOgohi(100, null)]).toEqual([
    null,
    null,
    null,
  ]);
  // This text carries the plain hyphen, unlike the money texts that use the true minus sign.
  expect(kassaMinusOgohi(100, 0)).not.toContain(MINUS);
  // The same shortage is no error when the account may go below zero.
  expect([mablagYetarliXatosi(300, 100, false), mablagYetarliXatosi(300, 100, true)]).toEqual([
    "2 soʻm yetishmayapti",
    null,
  ]);
});
