/*
 * Fixes the rules for cancelling money documents: which reasons are accepted, which documents are
 * refused and with what message, and what a cancellation does to accounts, debts and advances. The
 * refusal table varies one cancellable movement, so a row shows just what differs from it. Helpers
 * from `yozuvHolati` are tested alongside, because they judge reasons and the state of records
 * too.
 */
import { describe, expect, test } from "vitest";
import { bekorSababXatosi, tahrirAmallariKorinadi, yozuvHolati } from "@/domain/core/yozuvHolati";
import {
  BEKOR_ESKI_GURUH,
  BEKOR_HUJJAT_ORQALI,
  BEKOR_MIJOZSIZ_SOTUV,
  type BekorKonteksti,
  bekorMumkinmi,
  bekorQoldiqManfiymi,
  bekorSababiXatosi,
  bekorTasiri,
  partiyaYopiqXabari,
} from "./bekor";

// Two functions with nearly the same name are tested here, `bekorSababiXatosi` and
// `bekorSababXatosi`; they word their refusals differently.
test("reasons", () => {
  // Has 302 characters, but 300 once trimmed, which is just allowed; the "a" put before the
  // trimmed text makes 301.
  const uzun = ` ${"a".repeat(300)} `;
  expect([uzun, `a${uzun.trim()}`, "  ", 5, "bir\nikki", "a\u0007"].map((s) => bekorSababiXatosi(s))).toEqual(
    [
      null,
      "Sabab 300 belgidan oshmasin",
      "Bekor qilish sababini yozing",
      "Bekor qilish sababini yozing",
      null,
      "Sababda ruxsat etilmagan belgi bor",
    ],
  );
  expect(bekorSababiXatosi("", "Qayta ochish")).toBe("Qayta ochish sababini yozing");
  expect([uzun, `a${uzun.trim()}`, "  ", null].map(bekorSababXatosi)).toEqual([
    null,
    "Bekor qilish sababi noto'g'ri",
    "Bekor qilish sababini kiriting",
    "Bekor qilish sababini kiriting",
  ]);
});

test("closed batches", () => {
  // One "?" replaces the whole message, even beside a code that was found.
  expect([[], ["A-12", "B-3"], ["A-12", "?"]].map(partiyaYopiqXabari)).toEqual([
    null,
    "Partiya A-12, B-3 yopilgan — avval partiyani qayta oching",
    "Partiya topilmadi",
  ]);
});

describe("may a money document be cancelled", () => {
  // Passes every check as it stands, so a refusal in the table comes from the fields that its row
  // overrides.
  const harakat: BekorKonteksti = {
    bekor: false,
    cheklangan: false,
    bolakTurlari: ["SALE_PAYMENT"],
    birlik: "HARAKAT",
    guruhSoni: 1,
    cashDocTuri: null,
    komissiyaTiyin: null,
    mijozsizSotuvTolovi: false,
    keyingiSverka: false,
    bogliqHujjat: false,
  };
  // Neither a movement nor a payment, so it takes the path of cash documents, where `cashDocTuri`
  // and the commission decide.
  const otkazma: Partial<BekorKonteksti> = {
    birlik: "CASH_DOC",
    bolakTurlari: ["CASH_DOC"],
    cashDocTuri: "OTKAZMA",
  };

  // Rows with two obstacles pin the order of the checks: already cancelled comes before the house
  // limit, that before missing movements, and a sale without a customer before a later cash check.
  test.each<[Partial<BekorKonteksti>, string | null]>([
    [{}, null],
    [{ bekor: true, cheklangan: true }, "Hujjat allaqachon bekor qilingan"],
    [{ cheklangan: true, bolakTurlari: [] }, "Xona cheklovi bor xodim pul hujjatini bekor qila olmaydi"],
    [{ bolakTurlari: [] }, "Pul harakati topilmadi"],
    [{ guruhSoni: 2, bolakTurlari: ["XARAJAT"] }, BEKOR_ESKI_GURUH],
    [{ bolakTurlari: ["XARAJAT"] }, BEKOR_HUJJAT_ORQALI],
    [{ birlik: "TOLOV", bolakTurlari: ["XARAJAT"] }, null],
    [{ birlik: "TOLOV", bolakTurlari: ["XARAJAT", null] }, BEKOR_HUJJAT_ORQALI],
    [{ ...otkazma, komissiyaTiyin: 0 }, null],
    [{ ...otkazma, komissiyaTiyin: 1 }, "Komissiyali oʻtkazma bekor qilinmaydi — yangi tuzatish kiriting"],
    [
      { ...otkazma, cashDocTuri: "BOSHLANGICH" },
      "Boshlangʻich qoldiq bekor qilinmaydi — yangi tuzatish kiriting",
    ],
    [{ ...otkazma, cashDocTuri: "EGA_QARZ_KIRITISH" }, BEKOR_HUJJAT_ORQALI],
    [{ ...otkazma, bolakTurlari: ["CASH_DOC", "XARAJAT"] }, BEKOR_HUJJAT_ORQALI],
    [{ mijozsizSotuvTolovi: true, keyingiSverka: true }, BEKOR_MIJOZSIZ_SOTUV],
    [{ keyingiSverka: true }, "Bu yozuvdan keyin kassa tekshiruvi qilingan — yangi tuzatish kiriting"],
    [{ bogliqHujjat: true }, "Bu toʻlovga bogʻliq keyingi hujjat bor (qaytarish) — yangi tuzatish kiriting"],
  ])("%j", (farqi, sabab) => {
    expect(bekorMumkinmi({ ...harakat, ...farqi })).toEqual({ ok: sabab === null, sabab });
  });
});

test("cancelling moves the money back and restores debts and advances", () => {
  const bolak = (hisobId: string, turi: "KIRIM" | "CHIQIM", hujjatTuri: string, summaTiyin: number) => ({
    hisobId,
    turi,
    hujjatTuri,
    summaTiyin,
  });
  // Account A gets -50000 + 20000 + 7 + 100 - 1 = -29894. The last part, an incoming PURCHASE,
  // matches no debt or advance, so it moves the account alone.
  const tasir = bekorTasiri([
    bolak("A", "KIRIM", "SALE_PAYMENT", 50000),
    bolak("B", "KIRIM", "CUSTOMER_ADVANCE", 300),
    bolak("A", "CHIQIM", "SUPPLIER_ADVANCE", 20000),
    bolak("A", "CHIQIM", "PURCHASE", 7),
    bolak("A", "CHIQIM", "CUSTOMER_ADVANCE_REFUND", 100),
    bolak("A", "KIRIM", "PURCHASE", 1),
  ]);
  // The customer's advance is -300 for the advance taken back, +100 for the refund undone.
  expect(tasir).toEqual({
    hisoblar: [
      { hisobId: "A", tiyin: -29894 },
      { hisobId: "B", tiyin: -300 },
    ],
    mijozQarziTiyin: 50000,
    mijozAvansiTiyin: -200,
    taminotchiQarziTiyin: 7,
    taminotchiAvansiTiyin: -20000,
  });
  // A balance of 29894 ends at exactly 0, which is allowed, and 29893 ends at -1. Account B has no
  // known balance, so its -300 isn't judged.
  expect(
    [29894, 29893].map((qoldiq) => bekorQoldiqManfiymi(tasir.hisoblar, new Map([["A", qoldiq]]))),
  ).toEqual([false, true]);
  // The amount is checked before the kind, so even an unknown kind throws on a negative sum.
  expect(() => bekorTasiri([bolak("A", "KIRIM", "X", -1)])).toThrow("summa notoʻgʻri: -1");
});

test("state of a record by its history", () => {
  const tuzatish = { maydon: "bosh" };
  // A "bekor" entry outranks an edit in the history, and a cancellation date is enough without any
  // history.
  expect([
    yozuvHolati([], null),
    yozuvHolati([tuzatish]),
    yozuvHolati([tuzatish, { maydon: "bekor" }]),
    yozuvHolati([], "2025-01-01"),
  ]).toEqual(["AMALDAGI", "TUZATILGAN", "BEKOR", "BEKOR"]);
  expect([
    tahrirAmallariKorinadi({ vakolat: true, ochiq: true, bekor: false }),
    tahrirAmallariKorinadi({ vakolat: true, ochiq: true, bekor: true }),
  ]).toEqual([true, false]);
});
