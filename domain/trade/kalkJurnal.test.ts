/*
 * Exercises three readings of a calculator journal: the check that rebuilds it before sending, the
 * history in words, and the replay that finds the terms behind a confirmed total. The check stops
 * at the first bad event. The other two take events as they are and keep state on the way: the
 * last percent of a line, or its open weighings.
 */
import { describe, expect, test } from "vitest";
import { type KalkHodisasi, kalkJurnalKorinishi, kalkJurnalTekshir, kalkKgIfodalari } from "./kalkJurnal";

const t = "2025-03-01T20:30:07.120Z";
/**
 * An undefined v or n leaves the key out, while a null v stays in. The cast lets a test build
 * events that the type forbids.
 */
const h = (a: string, v?: string | null, n?: string, m = "kg", q: string | null = "s1") =>
  ({ t, q, m, a, ...(v !== undefined && { v }), ...(n !== undefined && { n }) }) as KalkHodisasi;

describe("check before sending", () => {
  test("passes whole journals and rebuilds the events", () => {
    expect(kalkJurnalTekshir([])).toEqual({ xato: null, jurnal: [] });
    const { jurnal } = kalkJurnalTekshir([
      { a: "tasdiq", m: "bosh", q: null, t: "2025-03-01T05:00:00+05:00" },
    ]);
    // Compared as text because toEqual ignores key order: the keys come back as t, q, m, a
    // whatever order they arrived in.
    expect(JSON.stringify(jurnal)).toBe(
      '[{"t":"2025-03-01T05:00:00+05:00","q":null,"m":"bosh","a":"tasdiq"}]',
    );
    expect(kalkJurnalTekshir(Array(5000).fill(h("qosh", "1"))).xato).toBeNull();
  });

  const { q: _, ...kalitsiz } = h("qosh");
  test.each([
    [{ ...h("qosh"), x: 1, t: "?" }, "noma'lum maydon «x»"],
    [null, "obyekt bo'lsin"],
    [{ ...h("qosh"), t: "2025-03-01T20:30:07.123456Z" }, "vaqt noto'g'ri"],
    [{ ...h("qosh"), t: "2025-03-01T20:30:07z" }, "vaqt noto'g'ri"],
    [h("qosh", "1", undefined, "suv"), "maydon noto'g'ri"],
    [h("constructor"), "amal noto'g'ri"],
    [h("tasdiq", "5", undefined, "foiz"), "foiz maydonida bu amal yo'q"],
    [h("foiz", "5"), "kg maydonida foiz amali yo'q"],
    [h("qator_ochirildi", undefined, undefined, "bosh"), "bosh maydonida bu amal yo'q"],
    [kalitsiz, "qator kaliti noto'g'ri"],
    [{ ...h("qosh"), v: null }, "qiymat noto'g'ri"],
    [h("qosh", "<b>"), "qiymat noto'g'ri"],
    [h("qosh", "1", "1".repeat(121)), "natija noto'g'ri"],
  ])("%j: %s", (hodisa, xato) => {
    expect(kalkJurnalTekshir([h("qosh", "1"), hodisa])).toEqual({
      xato: `Kalkulyator jurnali 2-hodisa: ${xato}`,
      jurnal: null,
    });
  });

  test("refuses what is no journal", () => {
    expect(kalkJurnalTekshir({}).xato).toBe("Kalkulyator jurnali ro'yxat bo'lsin");
    // The length is checked before the events, or the zeros would be refused as event 1.
    expect(kalkJurnalTekshir(Array(5001).fill(0)).xato).toBe("Kalkulyator jurnali 5000 hodisadan oshmasin");
  });
});

describe("history in words", () => {
  test("rows carry Tashkent time, the field and the result", () => {
    expect(kalkJurnalKorinishi([h("ochir", "13", "12,5")])).toEqual([
      { vaqt: "01:30:07", maydon: "Kg", matn: "\u232b 13", natija: "12,5", chizilgan: true },
    ]);
    expect(kalkJurnalKorinishi([{ ...h("tozala"), t: "?" }])[0]).toMatchObject({ vaqt: "?", matn: "C" });
  });

  // A sum is made only from plain terms: 12,5 + 13 is 12500 + 13000 thousandths, so 25,5, while a
  // 5×3 among them gives null. A trailing plus is dropped first.
  test.each([
    [h("qosh", "12,5", "12,5 + 13"), "+ 12,5", "25,5"],
    [h("qosh", "12,5"), "12,5", null],
    [h("qosh", "2", "5\u00d73 + 2"), "+ 2", null],
    [h("qosh", "5,25", "10 + 5,25 +"), "+ 5,25", "15,25"],
    [h("qosh", "500", "1\u00a0000 + 500"), "+ 500", "1 500"],
    [h("ayir"), "\u2212", null],
    [h("tasdiq", "40", undefined, "bosh"), "Tayyor: 40 bosh", null],
    [h("tasdiq", ""), "Tayyor", null],
    [h("qator_ochirildi", undefined, " 12,5 "), "Qator o'chirildi · 12,5 kg", null],
  ])("%j", (hodisa, matn, natija) => {
    expect(kalkJurnalKorinishi([hodisa])[0]).toMatchObject({ matn, natija });
  });

  test("a changed percent names the one before it, line by line", () => {
    const foiz = (v: string, q: string, n?: string) => h("foiz", v, n, "foiz", q);
    // Line b keeps its own percent, so the second 5 of a is no change. A cleared percent is
    // remembered as empty text and shows as 0 in the next change.
    const qatorlar = kalkJurnalKorinishi([
      foiz("5", "a", "1 000"),
      foiz("7", "b"),
      foiz("5", "a"),
      foiz("", "a"),
      foiz("3", "a"),
    ]);
    expect(qatorlar.map((q) => q.matn)).toEqual([
      "Foiz: 5 %",
      "Foiz: 7 %",
      "Foiz: 5 %",
      "Foiz: 5 % → yo'q",
      "Foiz: 0 % → 3 %",
    ]);
    expect(qatorlar[0]!.natija).toBe("1 000 so'm");
  });
});

describe("confirmed sums", () => {
  const hadlar = (...hodisalar: KalkHodisasi[]) =>
    kalkKgIfodalari(hodisalar).map((i) => [
      i.hadlar.join("+"),
      i.tortishlar.map((x) => (x.ochirilgan ? `(${x.had})` : x.had)).join(" "),
      i.jamiSon,
    ]);
  const ikkita = [h("qosh", "10"), h("qosh", "12")];

  // The terms make 22. Confirming 25.5 adds the missing 3,5; the lower 20 and the unreadable 12×2
  // replace both terms; an empty total leaves them as they are.
  test.each([
    ["22", ["10+12", "10 12", 22]],
    ["25.5", ["10+12+3,5", "10 12 3,5", 25.5]],
    ["20", ["20", "20", 20]],
    ["12×2", ["12×2", "12×2", null]],
    ["", ["10+12", "10 12", null]],
    // As a server may write a value that there isn't
    [null, ["10+12", "10 12", null]],
  ])("10 and 12 confirmed as «%s»", (jami, kutilgan) => {
    expect(hadlar(...ikkita, h("tasdiq", jami))).toEqual([kutilgan]);
  });

  test("taking back removes the last equal weighing, clearing all of them", () => {
    // The search runs from the end: it passes 12 and strikes the second 10, leaving 10 + 12 = 22.
    expect(hadlar(h("qosh", "10"), ...ikkita, h("ochir", "10"), h("tasdiq", "22"))).toEqual([
      ["10+12", "10 (10) 12", 22],
    ]);
    expect(hadlar(...ikkita, h("tozala"), h("qosh", "7"), h("tasdiq", "7"))).toEqual([
      ["7", "(10) (12) 7", 7],
    ]);
  });

  test("one block a line and field, in the order of the first confirmation, with the latest total", () => {
    const bosh = (a: string, v: string) => h(a, v, undefined, "bosh");
    // A confirmation closes the open terms, so the later 2 stands alone. It replaces the block of
    // 1 in place, as a Map keeps the position of a key that is set again. The empty confirmation
    // without terms makes no block.
    expect(
      kalkKgIfodalari([
        h("qosh", "1"),
        h("tasdiq", "1"),
        bosh("tasdiq", "40"),
        h("tasdiq", "", undefined, "kg", null),
        h("tasdiq", "2"),
      ]).map((i) => [i.q, i.m, i.jami]),
    ).toEqual([
      ["s1", "kg", "2"],
      ["s1", "bosh", "40"],
    ]);
  });
});
