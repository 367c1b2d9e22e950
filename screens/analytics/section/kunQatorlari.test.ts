/*
 * Checks how the days of a section turn into list rows: which value the bar takes, when a norm is
 * shown and what is written on and under it.
 */
import { expect, test } from "vitest";
import type { AnalitikaBolimJavobi } from "@/data/analytics/javoblar";
import type { AnalitikaKuni } from "@/domain/core/turlar";
import { analitikaKunlari } from "@/testing/analitika";
import { bolimGrafigi } from "@/ui/charts/bolimGrafigi";
import { bolimKunQatorlari } from "./kunQatorlari";

/**
 * Every day gets 1000 living heads unless it says otherwise, which is where "1 000 tirikdan" comes
 * from.
 */
const bolim = (kalit: "suv" | "nobud", kunlar: Partial<AnalitikaKuni>[]): AnalitikaBolimJavobi => ({
  bolim: kalit,
  nom: "",
  birlik: kalit === "suv" ? "l" : "bosh",
  holatlar: [],
  kunlar: analitikaKunlari(
    "2025-03-01",
    0,
    kunlar.map((kun) => ({ tirikBosh: 1000, ...kun })),
  ),
});

const qatorlari = (b: AnalitikaBolimJavobi) =>
  bolimKunQatorlari(b, bolimGrafigi(b, "kun")).qatorlar.map((q) => [q.qiymat, q.meyor, q.matn, q.ostki]);

test("per head a finished day stands against its norm; today shows what was given so far, and no norm", () => {
  // The input runs from the oldest day to today, the expected rows the other way round.
  const kunlar = [{ jami: 250, boshga: 250, meyor: 240 }, { meyor: 245 }];
  expect(qatorlari(bolim("suv", [...kunlar, { jami: 90.5, boshga: 91, meyor: 250, bugunmi: true }]))).toEqual(
    [
      [91, null, "90,5 l", null],
      [null, 245, null, null],
      [250, 240, "250 ml", "250 l jami"],
    ],
  );
  // No day has a value per head, so the total is used and the norm of 250 is dropped.
  expect(qatorlari(bolim("suv", [{ jami: 90.5, meyor: 250 }]))).toEqual([[90.5, null, "90,5 l", null]]);
  expect(qatorlari(bolim("nobud", [{ jami: 3, meyor: 10 }]))).toEqual([
    [3, null, "3 bosh", "1\u00a0000 tirikdan"],
  ]);
});
