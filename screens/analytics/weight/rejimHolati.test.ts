/*
 * Follows the mode's state through a press, an answer and a reload without drawing anything, by
 * feeding each step's result into the next.
 */
import { expect, test } from "vitest";
import {
  REJIM_BOSHLANGICH,
  rejimBosish,
  rejimKorinishi,
  rejimMuvaffaqiyat,
  rejimServerKeldi,
  rejimXato,
} from "./rejimHolati";

test("a switched mode holds while the page still tells the old one", () => {
  const bosildi = rejimBosish("HAFTALIK", REJIM_BOSHLANGICH, "HAR_KUNI", false)!;
  expect(rejimKorinishi("HAFTALIK", bosildi)).toBe("HAR_KUNI");
  // The target differs from the mode shown, so it is the busy flag alone that stops this press.
  expect(rejimBosish("HAFTALIK", bosildi, "HAFTALIK", true)).toBeNull();

  // The answer names no mode, so the one asked for is taken as confirmed.
  const saqlandi = rejimMuvaffaqiyat({ korinish: {} }, "HAR_KUNI");
  // The older mode doesn't match the confirmed one, which therefore stays.
  const eskiJavob = rejimServerKeldi(saqlandi, "HAFTALIK");
  expect(rejimKorinishi("HAFTALIK", eskiJavob)).toBe("HAR_KUNI");
  expect(rejimBosish("HAFTALIK", eskiJavob, "HAR_KUNI", false)).toBeNull();
  const yangiJavob = rejimServerKeldi(eskiJavob, "HAR_KUNI");
  // From here on a change made on another phone shows
  expect(rejimKorinishi("HAFTALIK", yangiJavob)).toBe("HAFTALIK");
});

test("after a refusal the server's mode is back", () => {
  const bosildi = rejimBosish("HAFTALIK", REJIM_BOSHLANGICH, "HAR_KUNI", false)!;
  expect(rejimKorinishi("HAFTALIK", rejimXato(bosildi))).toBe("HAFTALIK");
  // Here the answer does name a mode, and it wins over the one asked for.
  const boshqasi = rejimMuvaffaqiyat({ korinish: { partiya: { vaznRejimi: "HAFTALIK" } } }, "HAR_KUNI");
  expect(boshqasi.tasdiq).toBe("HAFTALIK");
});
