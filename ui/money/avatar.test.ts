/*
 * Pins the initials and the colour index of sample names, so that a change to the hash or to the
 * word rules fails here.
 */
import { expect, test } from "vitest";
import { pulAvatarBoshHarf, pulAvatarRangIndeksi } from "./avatar";

// An unclosed bracket drops the rest of the name, and the leading mark of "ʻamal" is a modifier
// letter, which the initials skip.
test.each([
  ["", "", 5],
  ["a", "A", 3],
  ["abc", "A", 4],
  ["Bank", "B", 3],
  ["Kassa", "K", 0],
  ["kassa", "K", 0],
  ["Asosiy kassa", "AK", 2],
  ["Ferma kassasi", "FK", 0],
  ["Kapital bank hisobi", "KB", 0],
  ["1-bino kassasi", "BK", 3],
  ["2024 yil hisobi", "YH", 4],
  ["Ferma (eski)", "F", 5],
  ["Kassa [eski", "K", 5],
  ["ʻamal daftari", "AD", 5],
  ["  KASSA ", "K", 0],
  ["Yem {eski] (2024) doʻkoni", "YD", 4],
])("%j: %s, colour %i", (nom, harflar, rang) => {
  expect(pulAvatarBoshHarf(nom)).toBe(harflar);
  expect(pulAvatarRangIndeksi(nom)).toBe(rang);
});
