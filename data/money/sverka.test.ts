/*
 * Checks the texts and paths of cash counts: local time, the question before booking, the outcome
 * and the query.
 */
import { expect, test } from "vitest";
import { oyDavri, partiyaDavri } from "@/domain/trade/pulDavri";
import type { KassaAktiJavobi } from "./javoblar";
import { aktIzohi, mahalliyKun, soatDaqiqa, sverkaTasdiqIzohi, sverkaYoli } from "./sverka";

test("the time of a count is the phone's, not Tashkent's", () => {
  // Built from local parts (month 2 is March), so the round trip through UTC holds in whatever
  // zone the test runs.
  const lahza = new Date(2024, 2, 5, 9, 7);
  expect([mahalliyKun(lahza.toISOString()), soatDaqiqa(lahza.toISOString())]).toEqual([
    "2024-03-05",
    "09:07",
  ]);
  expect(soatDaqiqa("kecha")).toBe("");
});

// Null means an unknown difference, so it still asks, without an amount; only 0 asks nothing.
test.each([
  [0, null],
  [null, "Farq kassaga yoziladi. Tasdiqlaysizmi?"],
  [-1_234_50, "Farq 1 234,50 soʻm kamomad sifatida yoziladi. Tasdiqlaysizmi?"],
  [500_000, "Farq 5 000 soʻm kassaga kirim sifatida yoziladi. Tasdiqlaysizmi?"],
])("what is asked before a difference of %s is booked", (farq, matn) =>
  expect(sverkaTasdiqIzohi(farq)?.replaceAll("\u00a0", " ") ?? null).toBe(matn),
);

test("a hidden difference isn't called a match", () => {
  // The cast is enough because `aktIzohi` reads just these three fields.
  const akt = { holat: "TASDIQLANDI", farqTiyin: null, xodim: "Olim" } as KassaAktiJavobi;
  expect(aktIzohi(akt)).toBe("Tasdiqlangan");
  expect(aktIzohi({ ...akt, farqTiyin: 0 })).toBe("Mos keldi • Olim");
});

test("the list's query", () => {
  expect(sverkaYoli("h 1", oyDavri("2024-02"))).toBe(
    "/pul/sverka?hisobId=h%201&dan=2024-02-01&gacha=2024-02-29",
  );
  expect(sverkaYoli(undefined, partiyaDavri("p1"))).toBe("/pul/sverka?partiyaId=p1");
});
