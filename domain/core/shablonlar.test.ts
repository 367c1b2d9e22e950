/*
 * Pins the template tables by their counts and a few exact names, then checks the cleaning,
 * comparing and icon rules on edge cases.
 */
import { expect, test } from "vitest";
import {
  nomTozala,
  toifaIkonkasiniTekshir,
  toifaNomiTeng,
  toifaNomiTozala,
  XARAJAT_SHABLONLARI,
  xaridShablonlari,
} from "./shablonlar";

test("tables are whole and keep their own apostrophes", () => {
  expect(XARAJAT_SHABLONLARI.flatMap((g) => g.quyi)).toHaveLength(33);
  // Adding or removing a product means changing these counts; a kind without products gives an
  // empty list, not an error.
  expect(["DORI", "SARF_MATERIAL", "JIHOZ", "YEM"].map((t) => xaridShablonlari(t).length)).toEqual([
    39, 27, 34, 0,
  ]);
  const nomi = (kalit: string) =>
    XARAJAT_SHABLONLARI.flatMap((g) => [g, ...g.quyi]).find((s) => s.templateKey === kalit)?.nom;
  // Escapes keep the two curly marks apart, U+2019 here and U+2018 below, which look alike in an
  // editor.
  expect(nomi("expense.repair")).toBe("Ta\u2019mirlash");
  expect(nomi("expense.utility.coal")).toBe("Ko\u2018mir");
  expect(xaridShablonlari("SARF_MATERIAL")[2]).toEqual({
    turi: "SARF_MATERIAL",
    guruh: "To'shama",
    nom: "Sholi po'chog'i",
    birlik: "KG",
  });
});

test("names are cleaned before they are measured and compared", () => {
  expect(nomTozala("  Ko'k \u00a0 choy\u200b ")).toBe("Ko'k choy");
  expect(nomTozala("bir\tikki")).toBe("birikki");
  expect(toifaNomiTozala(" \u200b ")).toEqual({ ok: false, xato: "Nomni kiriting" });
  // a letter and its combining mark are one unit
  expect(toifaNomiTozala("e\u0301".repeat(40))).toMatchObject({ ok: true });
  // One over the limit; the 40 accented letters above pass because each pair is composed into one
  // character before counting.
  expect(toifaNomiTozala("a".repeat(41))).toEqual({ ok: false, xato: "Nom 40 belgidan oshmasin" });
  expect(toifaNomiTeng(" IJARA", "ijara ")).toBe(true);
});

test.each([
  ["bird", { ok: true, ikonka: "bird" }],
  ["", { ok: true, ikonka: null }],
  ["Bird", { ok: false, xato: "Ikonka ro'yxatdan tanlanadi" }],
])("icon %j", (qiymat, kutilgan) => expect(toifaIkonkasiniTekshir(qiymat)).toEqual(kutilgan));
